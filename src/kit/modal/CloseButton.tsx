import { getPt } from '../../foundation/theme/Theme'
import icon from '../../sources/icons/close.svg'
import { type StyleProp, StyleSheet, type ViewStyle } from '../../toolkit'
import { CenterTouchable } from '../controls/CenterTouchable'
import { BaseImage } from '../images/BaseImage'

interface CloseButtonProps {
  onPress: () => void
  /** How far around the cross a touch still counts. */
  hitSlop?: number
  style?: StyleProp<ViewStyle>
}

/** The cross in the top right corner of a panel. */
export function CloseButton({ onPress, hitSlop = getPt(20), style }: CloseButtonProps) {
  return (
    <CenterTouchable accessibilityLabel="关闭" hitSlop={hitSlop} style={[styles.corner, style]} onPress={onPress}>
      <BaseImage source={icon} size={getPt(48)} />
    </CenterTouchable>
  )
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: getPt(32), right: getPt(32) }
})
