/*
 * Offers two ways to share in a bottom panel and reports the type of the one pressed. The press
 * itself closes nothing: the owner decides in `onPickerPress` whether this sheet stays or gives
 * way to another. Subclasses can fill the places above and below the row.
 */
import type { ReactNode } from 'react'
import { NativeShareType, type ShareType } from '../../foundation/bridge/nativeShareManager'
import friend from '../../sources/icons/share-friend.svg'
import picture from '../../sources/icons/share-picture.svg'
import { BaseModal } from './BaseModal'
import { BottomPanel } from './BottomPanel'
import { Picker } from './Picker'

export const pickerPressType = NativeShareType

interface SharePickerModalProps {
  onPickerPress?: (type: ShareType) => void
}

/** Asks whether to share a card or a poster. */
export class SharePickerModal extends BaseModal<SharePickerModalProps> {
  /** Stands above the ways. */
  renderHeader(): ReactNode {
    return null
  }

  /** Stands under the ways. */
  renderFooter(): ReactNode {
    return null
  }

  override renderModalContent() {
    // Looks up `onPickerPress` at the press, not at the drawing, so the owner's latest handler is
    // called.
    const report = (type: ShareType) => () => this.props.onPickerPress?.(type)
    return (
      <BottomPanel>
        {this.renderHeader()}
        <Picker
          ways={[
            { desc: '微信好友', img: friend, onPress: report(pickerPressType.WX_MINI) },
            { desc: '分享图片', img: picture, onPress: report(pickerPressType.IMAGE) }
          ]}
        />
        {this.renderFooter()}
      </BottomPanel>
    )
  }
}
