import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from '../../toolkit'
import { CenterTouchable } from './CenterTouchable'

interface StepButtonProps {
  sign: string
  label: string
  size: number
  borderRadius: number
  disabled?: boolean
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  onPress: () => void
}

/** Beside a slider: takes one step per press, however fast they come. */
export function StepButton({ sign, label, size, borderRadius, disabled, style, textStyle, onPress }: StepButtonProps) {
  return (
    <CenterTouchable
      throttleDisabled
      accessibilityLabel={label}
      disabled={disabled}
      style={[styles.button, { width: size, height: size, borderRadius }, disabled && styles.disabled, style]}
      onPress={onPress}
    >
      <Text style={[styles.sign, textStyle]}>{sign}</Text>
    </CenterTouchable>
  )
}

const styles = StyleSheet.create({
  button: { backgroundColor: Colors.text.tovraGreen20 },
  disabled: { opacity: 0.5 },
  sign: { fontSize: getPt(40), color: Colors.brand }
})
