import type { TimeData } from '../../foundation/util/CountDownUtil'
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from '../../toolkit'

interface DigitBoxProps {
  value?: string | number
  box: StyleProp<ViewStyle>
  digits: StyleProp<TextStyle>
}

export function DigitBox({ value, box, digits }: DigitBoxProps) {
  return (
    <View style={[styles.box, box]}>
      <Text style={[styles.digits, digits]}>{value}</Text>
    </View>
  )
}

interface ClockProps extends Omit<DigitBoxProps, 'value'> {
  left?: TimeData
  secondBox?: StyleProp<ViewStyle>
  colon: StyleProp<TextStyle>
}

/** Hours, minutes and seconds in boxes. */
export function Clock({ left, box, secondBox, digits, colon }: ClockProps) {
  return (
    <>
      <DigitBox value={left?.dayAfterH} box={box} digits={digits} />
      <Text style={colon}>:</Text>
      <DigitBox value={left?.m} box={box} digits={digits} />
      <Text style={colon}>:</Text>
      <DigitBox value={left?.s} box={[box, secondBox]} digits={digits} />
    </>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  // The boxes don't tremble while they count.
  digits: { fontVariant: ['tabular-nums'] }
})
