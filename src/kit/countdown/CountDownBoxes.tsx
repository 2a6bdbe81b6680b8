/*
 * Draws a row with the days as plain text and the rest of the time in boxes. The time props go
 * unchanged to useCountDown, whose state redraws the row with each new value; the theme prop only
 * picks colours and never touches the counting. The picked text colour goes to the day, the digits
 * and the colons alike, while the box style is laid over the fixed measures.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { StyleSheet, Text, View } from '../../toolkit'
import { Clock } from './Clock'
import { type CountDownTimes, useCountDown } from './useCountDown'

export interface CountDownBoxesProps extends CountDownTimes {
  /** "dark", "golden" or, for any other value, red on white. */
  theme?: string
}

const translucent = { backgroundColor: Colors.transparent20 }
const framed = { backgroundColor: Colors.white, borderWidth: getPt(1), borderColor: Colors.color_FEE5E5 }
/**
 * Kept out of the table because it is the fallback: any name without an entry there ends here.
 */
const red = { color: Colors.color_EE3333, box: framed }
const themes: Record<string, { color: string; box: object } | undefined> = {
  dark: { color: Colors.white, box: translucent },
  golden: { color: Colors.color_F1C8AF, box: translucent }
}

/** Days as a text, hours, minutes and seconds in boxes, for the grounds of campaigns. */
export function CountDownBoxes({ theme = 'dark', ...times }: CountDownBoxesProps) {
  // Undefined when there is no end time, so the day is left out and Clock has to cope with that.
  const left = useCountDown(times)
  const { color, box } = themes[theme] ?? red
  return (
    <View role="timer" style={styles.row}>
      {left && left.day > 0 ? <Text style={[styles.day, { color }]}>{readable`${left.day}天`}</Text> : null}
      <Clock
        left={left}
        box={[styles.box, box]}
        digits={[styles.digits, { color }]}
        colon={[styles.colon, { color }]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  day: { marginRight: getPt(8), fontSize: FontSizes.f22 },
  box: { width: getPt(45), height: getPt(32), borderRadius: getPt(6) },
  digits: { fontSize: FontSizes.f22 },
  colon: { marginHorizontal: getPt(4), fontSize: FontSizes.f24 }
})
