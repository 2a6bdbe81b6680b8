/*
 * Wraps the poster in a share dialog and answers what the dialog asks: which view to save, and
 * which card to share. Both answers go through getSavePosterObj, which changes the hint before it
 * hands over the view. The result callbacks put the hint back, close the dialog and show a toast,
 * whether the attempt went well or not. Code and card come from the page's store, portrait and
 * name from loginStore.
 */
import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { NativeShareTarget, type ShareCallback } from '../../foundation/bridge/nativeShareManager'
import { ShareDialog, type ShareDialogProps, shareMode } from '../../kit/modal/ShareDialog'
import { toastShareResult } from '../../kit/poster/PosterSheet'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import type { View } from '../../toolkit'
import { InvitePoster } from './InvitePoster'
import type { InviteStore } from './InviteStore'

/** The poster speaks to the distributor on the screen, and to the friend once it is a picture. */
const hints = { onScreen: '保存后可在微信识别', captured: '长按二维码识别' }

/** The invitation's poster, and the three ways to pass it on. */
@observer
export class InviteSheet extends Component<{ store: InviteStore }, { hint: string }> {
  override state = { hint: hints.onScreen }

  private readonly dialog = createRef<ShareDialog>()
  private readonly poster = createRef<View>()

  readonly show = () => this.dialog.current?.show(shareMode.POSTER_ONLY)
  private readonly hide = () => this.dialog.current?.hide()

  /** Without its code the poster leads nowhere, and nothing is handed over. */
  private readonly getSavePosterObj = (reply: (poster?: View | null) => void) => {
    // The reply is made all the same, only empty, so that the dialog gets its answer and can end
    // the attempt with a message.
    if (!this.props.store.codeUrl) return reply()
    // The reply waits for setState's callback, because only then does the mounted poster carry the
    // new hint. An earlier reply could capture the old wording.
    this.setState({ hint: hints.captured }, () => reply(this.poster.current))
  }

  /**
   * The card is read from the store at this moment, so a gift pack that came after the sheet was
   * opened still counts. The poster's view goes along as imageUri.
   */
  private readonly getShareObj: ShareDialogProps['getShareObj'] = (reply) =>
    this.getSavePosterObj((poster) => reply(poster ? { ...this.props.store.card, imageUri: poster } : undefined))

  /**
   * Shared by both results. If the hint stayed as it was, the poster would speak to the friend the
   * next time it is opened on the screen.
   */
  private finish() {
    this.setState({ hint: hints.onScreen })
    this.hide()
  }

  private readonly onSaveResult = (ok: boolean, message = '') => {
    this.finish()
    Toast.show(ok ? '保存成功！' : `保存失败，${message}`)
  }

  private readonly onShareResult: ShareCallback = (ok, info) => {
    // typeof null is 'object' too, hence the ?. behind the check. An info without a target leads
    // to no click report, but the sheet still closes and the toast still comes.
    const target = typeof info === 'object' ? info?.shareTarget : undefined
    if (target === NativeShareTarget.WX_FRIEND) reportClick(categoryConf.INVITE_WECHAT, { type: 0 })
    if (target === NativeShareTarget.WX_TIMELINE) reportClick(categoryConf.INVITE_CIRCLE, { type: 1 })
    this.finish()
    toastShareResult(ok, info)
  }

  override render() {
    const { userInfo } = loginStore
    return (
      <ShareDialog
        ref={this.dialog}
        getShareObj={this.getShareObj}
        getSavePosterObj={this.getSavePosterObj}
        onShareResult={this.onShareResult}
        onSaveResult={this.onSaveResult}
      >
        <InvitePoster
          ref={this.poster}
          headImg={userInfo?.headImg}
          nickname={userInfo?.nickName}
          codeUrl={this.props.store.codeUrl}
          hint={this.state.hint}
          onClose={this.hide}
        />
      </ShareDialog>
    )
  }
}
