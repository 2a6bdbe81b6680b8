/*
 * Draws a small outlined text button and passes each press to its owner through `onPress`; it
 * holds no state and does no copying itself.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, TouchableOpacity } from '../../toolkit'

/** The small button behind an order number or a waybill number. */
export function CopyButton({ onPress }: { onPress: () => void }) {
  // The box is 36 units high, so the `hitSlop` of 40 lets presses just outside the border count
  // too.
  return (
    <TouchableOpacity role="button" activeOpacity={0.6} hitSlop={getPt(40)} style={styles.button} onPress={onPress}>
      <Text style={styles.text}>复制</Text>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  button: {
    justifyContent: 'center',
    height: getPt(36),
    paddingHorizontal: getPt(14),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.text.tipsGrayLight,
    borderRadius: getPt(6)
  },
  text: { fontSize: FontSizes.f20, color: Colors.text.contentGrayLight }
})
