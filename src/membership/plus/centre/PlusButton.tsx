/*
 * Draws a pill-shaped button with one centred text and passes presses straight to onPress.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import { type StyleProp, StyleSheet, Text, type ViewStyle } from '../../../toolkit'

interface PlusButtonProps {
  text: string
  onPress: () => void
  /**
   * Applied after the button's own style, so a caller's value wins where both set the same
   * property. The dialogs use it for margins.
   */
  style?: StyleProp<ViewStyle>
}

/** The main button of the member centre's dialogs. */
export const PlusButton = ({ text, onPress, style }: PlusButtonProps) => (
  <CenterTouchable activeOpacity={0.85} style={[styles.button, style]} onPress={onPress}>
    <Text style={styles.text}>{text}</Text>
  </CenterTouchable>
)

/**
 * The radius is half the height, 44 of 88, which makes the ends round; change the two together.
 */
const styles = StyleSheet.create({
  button: { height: getPt(88), borderRadius: getPt(44), backgroundColor: Colors.color_3A3B3D },
  text: { fontSize: FontSizes.f30, fontWeight: '500', color: Colors.color_FFD8C1 }
})
