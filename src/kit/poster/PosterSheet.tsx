/*
 * Wraps `ShareDialog` in its poster mode and connects its requests to the page's callbacks. When a
 * way is chosen, the sheet reports it, asks the page for content unless the poster is to be saved,
 * and passes on the mounted poster view as the image. Results come back as toasts. The poster is
 * drawn in the same render that reads the login store, so a sign-in redraws it with the new name
 * and portrait.
 */
import { observer } from 'mobx-react'
import { Component, createRef, type ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { StyleSheet, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { type ShareContent, ShareDialog, type ShareDialogProps, shareMode } from '../modal/ShareDialog'
import { POSTER_HEIGHT, type PosterProps } from './PosterFrame'

/**
 * 'save' needs no content: it takes the poster alone, which is why `getContent` excludes it.
 */
export type ShareWay = 'friend' | 'moments' | 'save'

export interface PosterSheetProps extends Pick<ShareDialogProps, 'shareTimeLineType' | 'onDismiss' | 'hint'> {
  /** The picture of the code, once it has arrived. */
  codeUrl?: string
  /**
   * Nickname and portrait are undefined while the store holds no user, and `codeUrl` until the
   * code has arrived, so a poster must be able to draw without them.
   */
  renderPoster: (poster: PosterProps) => ReactNode
  /** What a friend or the moments get. The sheet adds the poster. */
  getContent: (way: Exclude<ShareWay, 'save'>) => ShareContent
  /**
   * Called before the content is asked for, at the choice and not at the success of a share.
   */
  onWayChosen?: (way: ShareWay) => void
}

/**
 * The kind that `ShareDialog` gives for the moments. Any other, undefined included, is taken for a
 * friend.
 */
const TO_MOMENTS = 0

/**
 * A failure shows the answer only if it is a non-empty string; an object or '' gives 分享失败.
 */
export function toastShareResult(success: boolean, answer?: unknown) {
  Toast.show(success ? '分享成功！' : (typeof answer === 'string' && answer) || '分享失败')
}

/** A poster in the name of whoever is signed in, the three ways to pass it on, and the toasts that end them. */
@observer
export class PosterSheet extends Component<PosterSheetProps> {
  private readonly dialog = createRef<ShareDialog>()
  /**
   * Refers to the inner view. The scale that fits the poster to the screen sits on the view around
   * it.
   */
  private readonly poster = createRef<View>()

  readonly show = () => this.dialog.current?.show(shareMode.POSTER_ONLY)
  readonly hide = () => this.dialog.current?.hide()

  /** Without its code a poster leads nowhere. */
  private get finishedPoster() {
    // Read at the moment of the press, so a code that arrives while the sheet is open still
    // counts.
    return this.props.codeUrl ? this.poster.current : undefined
  }

  private readonly getShareObj: ShareDialogProps['getShareObj'] = (callback, kind) => {
    const way = kind === TO_MOMENTS ? 'moments' : 'friend'
    this.props.onWayChosen?.(way)
    // The image comes after the spread, so it replaces any `imageUri` from the page, even with
    // undefined while the code is absent.
    callback({ ...this.props.getContent(way), imageUri: this.finishedPoster })
  }

  private readonly getSavePosterObj: ShareDialogProps['getSavePosterObj'] = (callback) => {
    this.props.onWayChosen?.('save')
    callback(this.finishedPoster)
  }

  private readonly onShareResult: ShareDialogProps['onShareResult'] = (success, answer) => {
    // The sheet closes after a failure too, before the toast appears. The result of saving leaves
    // it open.
    this.hide()
    toastShareResult(success, answer)
  }

  override render() {
    const { codeUrl, renderPoster, shareTimeLineType, onDismiss, hint } = this.props
    const { userInfo } = loginStore
    return (
      <ShareDialog
        ref={this.dialog}
        {...{ shareTimeLineType, onDismiss }}
        hint={hint ?? <Text style={styles.heading}>分享到</Text>}
        hideModal={this.hide}
        getShareObj={this.getShareObj}
        getSavePosterObj={this.getSavePosterObj}
        onShareResult={this.onShareResult}
        onSaveResult={(success, message = '') => Toast.show(success ? '保存成功！' : `保存失败，${message}`)}
      >
        <View style={styles.fitted}>
          <View ref={this.poster}>
            {renderPoster({ codeUrl, nickname: userInfo?.nickName, headImg: userInfo?.headImg })}
          </View>
        </View>
      </ShareDialog>
    )
  }
}

/** What a low screen leaves for the poster above the ways. */
const ROOM = screen.height - screen.statusBarHeight - screen.bottomInset - getPt(440)

/**
 * The poster shrinks but never grows: with room for 651 units and a height of 814 + 80 - 26 = 868,
 * the scale is 0.75. The room is worked out once, when the module loads.
 */
const styles = StyleSheet.create({
  fitted: { transform: [{ scale: Math.min(1, ROOM / POSTER_HEIGHT) }] },
  heading: {
    paddingTop: getPt(34),
    fontSize: getPt(30),
    fontWeight: '500',
    textAlign: 'center',
    color: Colors.text.titleGray
  }
})
