/*
 * Draws a small outlined button, in the brand colour or, when plain, with a grey border and title.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { StyleSheet, Text } from '../../toolkit'

/**
 * The handler is wrapped so that it's called without the touch event. Plain styles come second in
 * the arrays, since later styles override earlier ones.
 */
export function RefundButton({ title, isPlain, onPress }: { title: string; isPlain?: boolean; onPress: () => void }) {
  return (
    <CenterTouchable role="button" style={[styles.button, isPlain && styles.plain]} onPress={() => onPress()}>
      <Text style={[styles.text, isPlain && styles.plainText]}>{title}</Text>
    </CenterTouchable>
  )
}

/**
 * The height is fixed and the width follows the title plus its padding.
 */
const styles = StyleSheet.create({
  button: {
    height: getPt(62),
    paddingHorizontal: getPt(24),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.brand,
    borderRadius: getPt(6)
  },
  plain: { borderColor: Colors.text.tipsGrayLight },
  text: { fontSize: FontSizes.f24, color: Colors.brand },
  plainText: { color: Colors.text.titleGray }
})
