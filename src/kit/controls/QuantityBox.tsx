import { useEffect, useRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import minus from '../../sources/icons/minus.svg'
import plus from '../../sources/icons/plus.svg'
import { Image, type ImageSource, StyleSheet, View } from '../../toolkit'
import { TextInput } from '../../toolkit/TextInput'
import { CenterTouchable } from './CenterTouchable'

interface QuantityBoxProps {
  value: number
  /** Minus or plus is drawn grey. What a press on it does is still the owner's affair. */
  isAtLeast?: boolean
  isAtMost?: boolean
  /** Holds for the two buttons; the field stays open. */
  disabled?: boolean
  onReduce: () => void
  onIncrease: () => void
  /** The whole number that the text begins with, or 0. */
  onType: (value: number) => void
  /** The field has been left, or has gone. */
  onBlur: () => void
}

interface StepProps {
  icon: ImageSource
  label: string
  /** Where no field is. */
  outside: 'left' | 'right'
  isAtLimit?: boolean
  disabled?: boolean
  onPress: () => void
}

function Step({ icon, label, outside, isAtLimit, disabled, onPress }: StepProps) {
  return (
    <CenterTouchable
      throttleDisabled
      accessibilityLabel={label}
      hitSlop={{ top: getPt(16), bottom: getPt(16), [outside]: getPt(28) }}
      disabled={disabled}
      style={styles.step}
      onPress={onPress}
    >
      <Image source={icon} style={[styles.icon, isAtLimit && styles.greyed]} />
    </CenterTouchable>
  )
}

/** A list drops the row that is scrolled out of sight, and no event tells that its field has been left. */
function useLeave(onLeave: () => void) {
  const field = useRef({ onLeave, isFocused: false })
  field.current.onLeave = onLeave
  const setFocused = (isFocused: boolean) => {
    field.current.isFocused = isFocused
  }
  useEffect(
    () => () => {
      if (field.current.isFocused) field.current.onLeave()
    },
    []
  )
  return setFocused
}

/** A number to type, between minus and plus. */
export function QuantityBox(props: QuantityBoxProps) {
  const { value, isAtLeast, isAtMost, disabled, onReduce, onIncrease, onType, onBlur } = props
  const setFocused = useLeave(onBlur)
  return (
    <View style={styles.box}>
      <Step icon={minus} label="减少数量" outside="left" isAtLimit={isAtLeast} disabled={disabled} onPress={onReduce} />
      <TextInput
        accessibilityLabel="数量"
        value={String(value)}
        inputMode="numeric"
        enterKeyHint="done"
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={6}
        style={[styles.field, { width: getPt(Math.max(56, 22 + 15 * String(value).length)) }]}
        onChangeText={(text) => onType(Math.max(Number.parseInt(text, 10) || 0, 0))}
        onFocus={() => setFocused(true)}
        onBlur={() => {
          setFocused(false)
          onBlur()
        }}
      />
      <Step
        icon={plus}
        label="增加数量"
        outside="right"
        isAtLimit={isAtMost}
        disabled={disabled}
        onPress={onIncrease}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', height: getPt(44), borderRadius: getPt(6), backgroundColor: Colors.background },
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
