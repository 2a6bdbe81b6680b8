import { getPt } from '../../foundation/theme/Theme'
import icon from '../../sources/icons/close.svg'
import { type StyleProp, StyleSheet, type ViewStyle } from '../../toolkit'
import { CenterTouchable } from '../controls/CenterTouchable'
import { BaseImage } from '../images/BaseImage'

/** The cross in the top right corner of a panel. */
export function CloseButton({ onPress, style }: { onPress: () => void; style?: StyleProp<ViewStyle> }) {
  return (
    <CenterTouchable accessibilityLabel="关闭" hitSlop={getPt(20)} style={[styles.corner, style]} onPress={onPress}>
      <BaseImage source={icon} size={getPt(48)} />
    </CenterTouchable>
  )
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: getPt(32), right: getPt(32) }
})
