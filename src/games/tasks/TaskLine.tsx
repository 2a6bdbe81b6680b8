/*
 * Draws one task with its icon, name, progress, reward and button, and lets the gained reward rise
 * from the button. The parent holds the state: it passes the row, the press handler and
 * `showsReward`. Mounting `RisingReward` starts its animation, so the flag has to go off and on
 * again for another run.
 */
import { useEffect, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { Animated, Easing, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import type { TaskRow } from './taskRows'

/**
 * In milliseconds, the full length of the animation, standing and rising together.
 */
export const REWARD_TIME = 2000

/**
 * Makes both gradients run from left to right at mid-height.
 */
const sideways = { start: { x: 0, y: 0.5 }, end: { x: 1, y: 0.5 } }

/** Stands on the button for the first half of its time, then rises and fades. */
function RisingReward({ count }: { count: TaskRow['prizeCount'] }) {
  // The initializer function runs at mount alone, so the same animated value lasts through later
  // renders.
  const [progress] = useState(() => new Animated.Value(0))
  useEffect(() => {
    // Linear easing ties progress to time: 1 is reached after 1000 ms, the end of the standing
    // half, and 2 after 2000 ms.
    Animated.timing(progress, { toValue: 2, duration: REWARD_TIME, easing: Easing.linear }).start()
    // Puts progress back at 0, so that a new run of the effect starts from the button and not from
    // the faded end.
    return () => progress.setValue(0)
  }, [progress])
  // Full until progress 1, then falling to 0: at 1500 ms progress is 1.5 and opacity 0.5.
  const opacity = progress.interpolate({ inputRange: [0, 1, 2], outputRange: [1, 1, 0] })
  // The rise equals the button's height of 62, so the reward ends just above it. At progress 1.5
  // it has risen by 31.
  const translateY = progress.interpolate({ inputRange: [0, 1, 2], outputRange: [0, 0, -getPt(62)] })
  return (
    <Animated.View testID="task-reward" style={[StyleSheet.absoluteFill, { opacity, transform: [{ translateY }] }]}>
      <Gradient colors={['#FFC868', Colors.color_FFBE4E]} {...sideways} style={styles.button}>
        <BaseImage source={pictures.taskChance} size={getPt(36)} />
        <Text style={[styles.buttonText, styles.won]}>{readable`+${count ?? ''}`}</Text>
      </Gradient>
    </Animated.View>
  )
}

interface TaskLineProps {
  task: TaskRow
  showsReward: boolean
  onPress: () => void
}

/**
 * Optional parts are chosen with a ternary and null, since `&&` would leave a count of 0 to be
 * rendered as bare text outside a `Text`. The reward comes after the button and fills the same
 * box, so it covers the button while it stands.
 */
export function TaskLine({ task, showsReward, onPress }: TaskLineProps) {
  const { taskName, prizeNumDec, prizeCount, taskDesc } = task
  return (
    <View testID="task" style={styles.line}>
      <BaseImage source={task.taskPreIcon} size={getPt(64)} />
      <View style={styles.middle}>
        <View style={styles.row}>
          <Text numberOfLines={1} style={[styles.name, styles.cut]}>
            {taskName}
          </Text>
          {prizeNumDec ? <Text style={styles.progress}>{prizeNumDec}</Text> : null}
        </View>
        <View style={styles.row}>
          {prizeCount ? (
            <>
              <BaseImage source={task.prizeIcon} size={getPt(28)} />
              <Text style={styles.prize}>{readable`+${prizeCount}`}</Text>
            </>
          ) : null}
          {taskDesc ? (
            <Text numberOfLines={1} style={[styles.desc, styles.cut]}>
              {taskDesc}
            </Text>
          ) : null}
        </View>
      </View>
      <View>
        <TouchableOpacity hitSlop={getPt(20)} onPress={onPress}>
          <Gradient colors={task.buttonBg} {...sideways} style={[styles.button, { opacity: task.opacity }]}>
            <Text style={[styles.buttonText, { color: task.buttonDecColor }]}>{task.buttonDec}</Text>
          </Gradient>
        </TouchableOpacity>
        {showsReward && <RisingReward count={prizeCount} />}
      </View>
    </View>
  )
}

/**
 * `middle` has a fixed width and an automatic right margin, which pushes the button to the row's
 * right edge. `cut` lets long names and descriptions shrink, while `progress` keeps its full
 * width.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', height: getPt(132), paddingHorizontal: getPt(28) },
  middle: { width: getPt(418), marginLeft: getPt(24), marginRight: 'auto', gap: getPt(8) },
  row: { flexDirection: 'row', alignItems: 'center', gap: getPt(6) },
  cut: { flexShrink: 1 },
  name: { fontSize: FontSizes.f28, fontWeight: '500', color: Colors.text.titleGray },
  progress: { flexShrink: 0, fontSize: FontSizes.f26, color: Colors.text.contentGrayLight },
  prize: { marginRight: getPt(8), fontSize: FontSizes.f24, fontWeight: 'bold', color: Colors.color_FFAA2A },
  desc: { fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: getPt(4),
    width: getPt(120),
    height: getPt(62),
    borderRadius: getPt(8)
  },
  buttonText: { fontSize: FontSizes.f26, fontWeight: '500' },
  won: { color: Colors.white }
})
