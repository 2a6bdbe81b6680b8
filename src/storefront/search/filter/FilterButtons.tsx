/*
 * Draws the reset and confirm buttons of the filter panel, with the number of products beside the
 * confirm label. It keeps no state: the number and the loading flag come in as props, and taps go
 * back to the owner.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { AccentGradient } from '../../../kit/cards/AccentGradient'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import { LoadingIcon } from '../../../kit/status/LoadingIcon'
import { StyleSheet, Text, View } from '../../../toolkit'
import { keepsFieldFocused } from '../../../toolkit/TextInput'

interface FilterButtonsProps {
  /** Without a value before the first count. */
  isCounting?: boolean
  /**
   * Text that is ready to be shown, such as '12万+', and not a number to calculate with.
   */
  total: string
  onReset: () => void
  onConfirm: () => void
}

/** They leave the focus in a price field: leaving it would start a count that nobody waits for. */
export function FilterButtons({ isCounting, total, onReset, onConfirm }: FilterButtonsProps) {
  // The confirm button shows only its label while `isCounting` is undefined, a spinner while it is
  // true and the number once it is false. The comparison with `false` matters, as `!isCounting`
  // would already show a number before the first count.
  return (
    <View style={styles.buttons}>
      <CenterTouchable {...keepsFieldFocused} style={[styles.button, styles.reset]} onPress={onReset}>
        <Text style={styles.resetText}>重置</Text>
      </CenterTouchable>
      <AccentGradient style={styles.button}>
        <CenterTouchable {...keepsFieldFocused} style={styles.confirm} onPress={onConfirm}>
          <Text style={styles.confirmText}>确定</Text>
          {isCounting && <LoadingIcon iconType="white" />}
          {isCounting === false && <Text style={styles.count}>{readable`(${total}件商品)`}</Text>}
        </CenterTouchable>
      </AccentGradient>
    </View>
  )
}

/**
 * The gradient has the size of the button, and `confirm` fills it, so that its whole area takes
 * the tap.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: getPt(24) },
  button: { width: getPt(278), height: getPt(88), borderRadius: getPt(44) },
  reset: { borderWidth: StyleSheet.hairlineWidth, borderColor: Colors.color_C8C8C8 },
  resetText: { fontSize: FontSizes.f30, color: Colors.text.titleGray },
  confirm: { flex: 1, flexDirection: 'row', gap: getPt(8) },
  confirmText: { fontSize: FontSizes.f30, color: Colors.white },
  count: { fontSize: FontSizes.f24, color: Colors.white }
})
