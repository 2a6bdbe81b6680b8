/*
 * Lets the shopper set a count by typing or with a minus and a plus button. The field is
 * controlled: count comes from the parent, and every change goes back through a callback, with
 * typing, leaving and stepping kept apart so that the parent can treat them differently.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { StyleSheet, View } from '../../toolkit'
import { TextInput } from '../../toolkit/TextInput'

interface SkuCountFieldProps {
  count: number
  /**
   * At 0 or below the text can't be edited and the plus is disabled.
   */
  stock: number
  /** A count that is still being typed, and that the field was left. */
  onType: (count: number) => void
  onLeave: () => void
  /**
   * Gets the new count, not the difference: from 3, plus reports 4 and minus reports 2.
   */
  onStep: (count: number) => void
}

/**
 * The sign is drawn, not written: one stroke makes the minus, and a second one turned upright
 * makes it a plus.
 */
function Step({ isPlus, disabled, onPress }: { isPlus?: boolean; disabled: boolean; onPress: () => void }) {
  const stroke = [styles.stroke, disabled && styles.faint]
  return (
    <CenterTouchable
      throttleDisabled
      accessibilityLabel={isPlus ? '增加数量' : '减少数量'}
      disabled={disabled}
      hitSlop={getPt(12)}
      style={styles.step}
      onPress={onPress}
    >
      <View style={stroke} />
      {isPlus && <View style={[stroke, styles.upright]} />}
    </CenterTouchable>
  )
}

/** A count between one and the stock, to type or to step through. */
export function SkuCountField({ count, stock, onType, onLeave, onStep }: SkuCountFieldProps) {
  // Typed text becomes a whole number of at least 1: an empty field gives NaN and so 1, "0" gives
  // 1, "-5" is lifted to 1, and "12a" gives 12. Six characters allow up to 999999, and the stock
  // is not applied to typed counts here; it bounds the plus button.
  return (
    <View style={styles.row}>
      <Step disabled={count <= 1} onPress={() => onStep(count - 1)} />
      <TextInput
        accessibilityLabel="购买数量"
        value={String(count)}
        readOnly={stock <= 0}
        inputMode="numeric"
        enterKeyHint="done"
        autoCapitalize="none"
        autoCorrect={false}
        selectTextOnFocus
        maxLength={6}
        style={styles.field}
        onChangeText={(text) => onType(Math.max(Number.parseInt(text, 10) || 1, 1))}
        onBlur={onLeave}
      />
      <Step isPlus disabled={count >= stock} onPress={() => onStep(count + 1)} />
    </View>
  )
}

const box = { height: getPt(64), borderRadius: getPt(6), backgroundColor: Colors.background }

/**
 * Both strokes are taken out of the flow, so they lie over each other and cross in the middle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: getPt(6) },
  step: { ...box, width: getPt(72) },
  field: { ...box, width: getPt(120), textAlign: 'center', color: Colors.text.titleGray },
  stroke: {
    position: 'absolute',
    width: getPt(24),
    height: getPt(3),
    borderRadius: getPt(2),
    backgroundColor: Colors.text.titleGray
  },
  upright: { transform: [{ rotate: '90deg' }] },
  faint: { backgroundColor: Colors.color_C8C8C8 }
})
