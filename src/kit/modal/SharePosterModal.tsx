import type { ReactNode } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import friend from '../../sources/icons/share-friend.svg'
import save from '../../sources/icons/share-save.svg'
import timeline from '../../sources/icons/share-timeline.svg'
import { StyleSheet, View } from '../../toolkit'
import { BaseModal } from './BaseModal'
import { BottomPanel } from './BottomPanel'
import { CloseButton } from './CloseButton'
import { Picker } from './Picker'

export const postPressType = {
  SAVE: 'save',
  /** The poster to a friend. No button sends it. */
  SHARE_WX: 'share-wx',
  SHARE_TIMELINE: 'share-timeline',
  SHARE_WX_MINI: 'share-wx-mini'
} as const

export type PostPress = (typeof postPressType)[keyof typeof postPressType]

interface SharePosterModalProps {
  onPostPress?: (type: PostPress) => void
  /** With it there is a close button. */
  hideModal?: () => void
  /** Stands above the ways. */
  hint?: ReactNode
  /** The poster. */
  children?: ReactNode
}

/** Shows a poster, and under it what can be done with it. */
export class SharePosterModal extends BaseModal<SharePosterModalProps> {
  override renderModalContent() {
    const { onPostPress, hideModal, hint, children } = this.props
    const report = (type: PostPress) => () => onPostPress?.(type)
    return (
      <View style={styles.window}>
        <View style={[styles.window, styles.poster]}>{children}</View>
        <BottomPanel>
          {hint}
          <Picker
            iconSize={getPt(80)}
            ways={[
              { desc: '微信好友', img: friend, onPress: report(postPressType.SHARE_WX_MINI) },
              { desc: '微信朋友圈', img: timeline, onPress: report(postPressType.SHARE_TIMELINE) },
              { desc: '保存到手机', img: save, onPress: report(postPressType.SAVE) }
            ]}
          />
          {hideModal && <CloseButton onPress={hideModal} />}
        </BottomPanel>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  // Presses beside the poster reach the dimmed ground.
  window: { flex: 1, pointerEvents: 'box-none' },
  poster: { alignItems: 'center', justifyContent: 'center' }
})
