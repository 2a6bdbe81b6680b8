import { appConf } from '../../foundation/bridge/appConf'
import { nativeShareManager } from '../../foundation/bridge/nativeShareManager'
import { encodeQuery, withQuery } from '../../foundation/net/query'
import type { ActionInfo } from '../../foundation/types'
import { ENTRY_PAGE } from '../../shell/action/miniProgramPaths'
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

/** Shares a card that runs this action in the mini-program. */
export const shareAction = (info: ShareInfo | null | undefined, action: ActionInfo) =>
  ShareUtil.share(info, `/${ENTRY_PAGE}`, encodeQuery(action))
