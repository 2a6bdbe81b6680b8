/*
 * Draws a round outlined button with a cross, whose diameter the caller picks while the cross
 * keeps its size.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import cross from '../../../sources/icons/close.svg'
import { Image, type StyleProp, StyleSheet, type ViewStyle } from '../../../toolkit'

interface RingedCloseProps {
  /** In design units. */
  size: number
  /**
   * Applied after the ring's own styles, so it can override them, even the measured size.
   */
  style?: StyleProp<ViewStyle>
  onPress: () => void
}

/** The white close button on the darkened ground above a popup. */
export function RingedClose({ size, style, onPress }: RingedCloseProps) {
  // Serves as width and height; half of it as radius closes the border to a circle.
  const side = getPt(size)
  return (
    <CenterTouchable
      accessibilityLabel="关闭"
      hitSlop={getPt(20)}
      style={[styles.ring, { width: side, height: side, borderRadius: side / 2 }, style]}
      onPress={onPress}
    >
      <Image source={cross} style={styles.cross} />
    </CenterTouchable>
  )
}

const styles = StyleSheet.create({
  ring: { borderWidth: getPt(2), borderColor: Colors.white },
  cross: { width: getPt(32), height: getPt(32), tintColor: Colors.white }
})
