import { Component, createRef, type ReactNode } from 'react'
import {
  nativeShareManager,
  type ShareCallback,
  type SharePicture,
  type ShareRecord,
  type ShareType
} from '../../foundation/bridge/nativeShareManager'
import type { BaseModalProps } from './BaseModal'
import { pickerPressType, SharePickerModal } from './SharePickerModal'
import { type PostPress, postPressType, SharePosterModal } from './SharePosterModal'

/** What a screen builds for one share. */
export type ShareContent = ShareRecord

export const shareMode = { CARD_AND_POSTER: 0, POSTER_ONLY: 1 } as const

export interface ShareDialogProps extends BaseModalProps {
  /** Builds the content and calls back. The kind is 0 for the moments, 1 or nothing for a friend. */
  getShareObj?: (callback: (content?: ShareContent) => void, kind?: 0 | 1) => void
  /** Calls back with the drawn poster or its address, or with nothing while it isn't ready. */
  getSavePosterObj?: (callback: (poster?: SharePicture) => void) => void
  onShareResult?: ShareCallback
  onSaveResult?: (success: boolean, message?: string) => void
  /** What the moments get where the host can send it; otherwise they get the poster. */
  shareTimeLineType?: 'html' | 'video'
  hideModal?: () => void
  hint?: ReactNode
  children?: ReactNode
}

/** Milliseconds in which the screen draws what its owner changed for the share, before the poster is captured. */
const BEFORE_SHARE = 48
const BEFORE_SAVE = 300

/** Leads through a share. The screen draws the poster, builds the content, and closes the sheet when it hears the result. */
export class ShareDialog extends Component<ShareDialogProps> {
  private readonly picker = createRef<SharePickerModal>()
  private readonly poster = createRef<SharePosterModal>()

  show(mode: (typeof shareMode)[keyof typeof shareMode]) {
    if (mode === shareMode.CARD_AND_POSTER) {
      this.picker.current?.show()
      this.poster.current?.hide()
    } else if (mode === shareMode.POSTER_ONLY) {
      this.picker.current?.hide()
      this.poster.current?.show()
    }
  }

  hide() {
    this.picker.current?.hide()
    this.poster.current?.hide()
  }

  private share(send: (content?: ShareContent) => void, kind?: 0 | 1) {
    this.props.getShareObj?.((content) => setTimeout(send, BEFORE_SHARE, content), kind)
  }

  private readonly shareCard = (content?: ShareContent) =>
    nativeShareManager.shareCard(content, this.props.onShareResult)

  private readonly shareTimeLine = (content?: ShareContent) =>
    nativeShareManager.shareTimeLineWithCustom(this.props.shareTimeLineType, content, this.props.onShareResult)

  private readonly savePoster = (poster?: SharePicture) =>
    nativeShareManager.savePosterToAlbum(poster, this.props.onSaveResult)

  private readonly onPickerPress = (type: ShareType) => {
    if (type === pickerPressType.WX_MINI) this.share(this.shareCard, 1)
    else if (type === pickerPressType.IMAGE) this.show(shareMode.POSTER_ONLY)
  }

  private readonly onPostPress = (type: PostPress) => {
    if (type === postPressType.SHARE_WX_MINI) this.share(this.shareCard)
    else if (type === postPressType.SHARE_TIMELINE) this.share(this.shareTimeLine, 0)
    else if (type === postPressType.SAVE) {
      this.props.getSavePosterObj?.((poster) => setTimeout(this.savePoster, BEFORE_SAVE, poster))
    }
  }

  override render() {
    const { hideModal, hint, onDismiss, children } = this.props
    return (
      <>
        <SharePickerModal ref={this.picker} onPickerPress={this.onPickerPress} />
        <SharePosterModal
          ref={this.poster}
          hideModal={hideModal}
          hint={hint}
          onDismiss={onDismiss}
          onPostPress={this.onPostPress}
        >
          {children}
        </SharePosterModal>
      </>
    )
  }
}
