import { appConf } from '../../foundation/bridge/appConf'
import { nativeShareManager } from '../../foundation/bridge/nativeShareManager'
import { withQuery } from '../../foundation/net/query'
import { loginStore } from '../../shell/login/loginStore'

/** A share as the services describe it. */
export interface ShareInfo {
  shareTitle?: string
  shareDesc?: string
  desc?: string
  shareImg?: string
}

export class ShareUtil {
  /** Shares a card that opens this page of the mini-program and names who shared it. */
  static async share(info: ShareInfo | null | undefined, path: string, extraQuery?: string) {
    const answer = await loginStore.checkLogin()
    if (!info) return
    const sharer = answer?.isLogin ? answer.userInfo : undefined
    const address = withQuery(path, {
      sharedBy: sharer?.userCode,
      sharedUserId: sharer?.userId,
      sourceChannel: appConf.sourceChannel
    })
    const { shareTitle, shareImg } = info
    nativeShareManager.shareCard({
      title: shareTitle,
      desc: info.shareDesc || info.desc || '',
      hdImageUri: shareImg,
      imageUri: shareImg,
      path: extraQuery ? `${address}&${extraQuery}` : address
    })
  }
}
