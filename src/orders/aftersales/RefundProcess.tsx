/*
 * Draws three ticked steps in a row over a thin track. It takes nothing but a style, so the steps
 * look the same whatever the refund's state, and the caller decides when to show it.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import tick from '../../sources/icons/selected.svg'
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from '../../toolkit'

const steps = ['提交申请', '商家处理', '退款成功']

/** The way that a paid refund has come. */
export function RefundProcess({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={style}>
      <View style={styles.steps}>
        <View style={styles.track} />
        {steps.map((step) => (
          <View key={step} style={styles.step}>
            <Image source={tick} style={styles.tick} />
            <Text style={styles.name}>{step}</Text>
          </View>
        ))}
      </View>
    </View>
  )
}

/**
 * Sets the size of the tick and the height of the track: half of 36 less 2 is 16, so a track 4
 * high has its middle at 18, the middle of the tick.
 */
const TICK = getPt(36)
/**
 * Half the width of one column, about 16.67% with three steps. Used as inset on both sides, it
 * runs the track from the middle of the first tick to that of the last.
 */
const HALF_STEP = `${50 / steps.length}%` as const

const styles = StyleSheet.create({
  steps: { flexDirection: 'row' },
  track: {
    position: 'absolute',
    top: TICK / 2 - getPt(2),
    left: HALF_STEP,
    right: HALF_STEP,
    height: getPt(4),
    backgroundColor: Colors.color_AFE6EA
  },
  step: { flex: 1, alignItems: 'center', gap: getPt(12) },
  tick: { width: TICK, height: TICK },
  name: { fontSize: FontSizes.f24, color: Colors.text.contentGrayLight }
})
