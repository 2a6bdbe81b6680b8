/*
 * Shows the countdown components side by side under different colours, themes and time spans. The
 * end times are computed once, when the module is evaluated, and spread into the components as an
 * `endTime` prop, so clocks that share a span end at the same instant. Reopening a sample doesn't
 * restart its clock; loading the module again does.
 */
import { Colors } from '../../src/foundation/theme/Colors'
import { CountDownBoxes } from '../../src/kit/countdown/CountDownBoxes'
import { CountDownDigits } from '../../src/kit/countdown/CountDownDigits'
import { CountdownTimer } from '../../src/kit/countdown/CountdownTimer'
import { Toast } from '../../src/shell/overlay/Toast'
import { StyleSheet, Text, View } from '../../src/toolkit'
import type { Samples } from './Gallery'

const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE

/**
 * Gives an object rather than a number so that it can be spread straight into a countdown's props.
 */
const endIn = (milliseconds: number) => ({ endTime: Date.now() + milliseconds })
/**
 * `minutes` is 75 minutes, so it starts at 1 hour 15. `days` is three days and five minutes, which
 * keeps the day count at 3 for the first five minutes. `moment` runs out 8 seconds after loading.
 */
const [minutes, days, year, moment] = [endIn(75 * MINUTE), endIn(3 * DAY + 5 * MINUTE), endIn(365 * DAY), endIn(8000)]

export default {
  'CountDownDigits: a day and more, hundreds of days, seconds in a colour of their own': () => (
    <View style={styles.box}>
      <CountDownDigits {...days} borderColor="#4E4E4E" textColor="#fff" />
      <CountDownDigits {...year} borderColor="#4E4E4E" textColor="#fff" />
      <CountDownDigits {...minutes} borderColor="#4E4E4E" textColor="#fff" secondBg="#EE3333" />
    </View>
  ),
  'CountDownBoxes: dark, golden, red': () => (
    <View>
      <View style={[styles.box, { backgroundColor: Colors.brand }]}>
        <CountDownBoxes {...days} />
      </View>
      <View style={[styles.box, { backgroundColor: '#3A3B3D' }]}>
        <CountDownBoxes {...days} theme="golden" />
      </View>
      <View style={styles.box}>
        <CountDownBoxes {...minutes} theme="red" onTimerEnd={() => Toast.show('结束')} />
      </View>
    </View>
  ),
  'the last seconds': () => (
    <View style={styles.box}>
      <CountDownDigits {...moment} borderColor="#EE3333" textColor="#fff" onTimerEnd={() => Toast.show('活动已结束')} />
      <CountdownTimer
        {...moment}
        onInterval={({ h, m, s }) => <Text>{`剩余时间：${h}时${m}分${s}秒`}</Text>}
        onTimeEnd={() => Toast.show('时间到')}
      />
    </View>
  )
} satisfies Samples

const styles = StyleSheet.create({ box: { gap: 12, padding: 12, backgroundColor: '#fff' } })
