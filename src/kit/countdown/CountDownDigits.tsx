import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'
import { Clock, DigitBox } from './Clock'
import { type CountDownTimes, useCountDown } from './useCountDown'

interface CountDownDigitsProps extends CountDownTimes {
  textColor?: string
  /** Ground of the boxes. */
  borderColor?: string
  /** Ground of the seconds, where it differs. */
  secondBg?: string
  /** Colour of "天" and the colons, where it differs from the ground. */
  dayFontColor?: string
}

/** Days, hours, minutes and seconds in boxes of the caller's colours. */
export function CountDownDigits({ textColor, borderColor, secondBg, dayFontColor, ...times }: CountDownDigitsProps) {
  const left = useCountDown(times)
  const box = [styles.box, { backgroundColor: borderColor }]
  const digits = [styles.digits, { color: textColor }]
  const between = [styles.between, { color: dayFontColor || borderColor }]
  return (
    <View role="timer" style={styles.row}>
      {left && left.day > 0 ? (
        <>
          <DigitBox value={left.day} box={box} digits={digits} />
          <Text style={between}>天</Text>
        </>
      ) : null}
      <Clock
        left={left}
        box={box}
        secondBox={secondBg ? { backgroundColor: secondBg } : undefined}
        digits={digits}
        colon={between}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  box: {
    // Only hundreds of days need more.
    minWidth: getPt(40),
    height: getPt(36),
    paddingHorizontal: getPt(3),
    borderRadius: getPt(6)
  },
  digits: { fontSize: FontSizes.f26 },
  between: { marginHorizontal: getPt(6), fontSize: FontSizes.f24 }
})
