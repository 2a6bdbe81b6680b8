import { useState } from 'react'
import { latestGuard } from '../../foundation/stores/latest'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { Toast } from '../../shell/overlay/Toast'
import minus from '../../sources/icons/minus.svg'
import plus from '../../sources/icons/plus.svg'
import { Image, type ImageSource, StyleSheet, View } from '../../toolkit'
import { TextInput } from '../../toolkit/TextInput'

export const quantityChange = { REDUCE: 1, TYPED: 2, INCREASE: 3 } as const
export type QuantityChange = (typeof quantityChange)[keyof typeof quantityChange]

export interface QuantityStepperProps {
  quantity: number
  /** Without it the quantity can't be stepped up. */
  stock?: number
  /** The wish shows until the answer comes, and then `quantity` again. */
  onQuantityChange: (quantity: number, kind: QuantityChange) => Promise<unknown>
  /** More than the stock was wanted. */
  onQuantityOverFlow: () => void
}

interface StepProps {
  icon: ImageSource
  label: string
  isAtLimit: boolean
  disabled?: boolean
  onPress: () => void
}

function Step({ icon, label, isAtLimit, disabled, onPress }: StepProps) {
  return (
    <CenterTouchable
      throttleDisabled
      accessibilityLabel={label}
      hitSlop={{ top: getPt(16), bottom: getPt(16) }}
      disabled={disabled}
      style={styles.step}
      onPress={onPress}
    >
      <Image source={icon} style={[styles.icon, isAtLimit && styles.greyed]} />
    </CenterTouchable>
  )
}

/** `disabled` holds for the two buttons; the field stays open. */
export function QuantityStepper(props: QuantityStepperProps & { disabled?: boolean }) {
  const { quantity, stock, disabled, onQuantityChange, onQuantityOverFlow } = props
  const [begin] = useState(latestGuard)
  const [wished, setWished] = useState<number>()
  const [typed, setTyped] = useState<number>()
  const known = wished ?? quantity
  const shown = typed ?? known

  function withinLimits(wanted: number) {
    if (stock && wanted > stock) {
      onQuantityOverFlow()
      return stock
    }
    if (wanted < 1) Toast.show('请左滑删除商品')
    return Math.max(wanted, 1)
  }

  async function change(wanted: number, kind: QuantityChange) {
    setTyped(undefined)
    if (wanted === known) return
    const allowed = withinLimits(wanted)
    const isLatest = begin()
    setWished(allowed)
    await onQuantityChange(allowed, kind)
    if (isLatest()) setWished(undefined)
  }

  const reduce = () => shown > 1 && change(shown - 1, quantityChange.REDUCE)
  const increase = () => shown < (stock ?? 0) && change(shown + 1, quantityChange.INCREASE)
  const isAtStock = stock !== undefined && shown >= stock
  return (
    <View style={styles.stepper}>
      <Step icon={minus} label="减少数量" isAtLimit={shown <= 1} disabled={disabled} onPress={reduce} />
      <TextInput
        accessibilityLabel="数量"
        value={String(shown)}
        inputMode="numeric"
        enterKeyHint="done"
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={6}
        style={[styles.field, { width: getPt(Math.max(56, 22 + 15 * String(shown).length)) }]}
        onChangeText={(text) => setTyped(Number.parseInt(text, 10) || 0)}
        onBlur={() => change(shown, quantityChange.TYPED)}
      />
      <Step icon={plus} label="增加数量" isAtLimit={isAtStock} disabled={disabled} onPress={increase} />
    </View>
  )
}

const styles = StyleSheet.create({
  stepper: { flexDirection: 'row', height: getPt(44), borderRadius: getPt(6), backgroundColor: Colors.background },
  step: { width: getPt(52) },
  icon: { width: getPt(28), height: getPt(28), tintColor: Colors.text.titleGray },
  greyed: { tintColor: Colors.color_C8C8C8 },
  field: {
    borderLeftWidth: getPt(2),
    borderRightWidth: getPt(2),
    borderColor: Colors.white,
    fontSize: FontSizes.f24,
    textAlign: 'center',
    color: Colors.text.titleGray
  }
})
