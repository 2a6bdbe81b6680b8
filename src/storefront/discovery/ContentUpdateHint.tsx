import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { Animated, type AnimatedValue, StyleSheet, Text } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'

const HEIGHT = getPt(56)

/** Says how many contents are new. `fade` runs from 0, shown, to 1, gone. */
export function ContentUpdateHint({ count, fade }: { count: number; fade: AnimatedValue }) {
  const opacity = fade.interpolate({ inputRange: [0, 1], outputRange: [1, 0] })
  const height = fade.interpolate({ inputRange: [0, 1], outputRange: [HEIGHT, 0] })
  return (
    <Animated.View style={[styles.place, { opacity, height }]}>
      <Gradient
        colors={[Colors.color_5FD1DB, Colors.brand]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.pill}
      >
        <Text style={styles.words}>{readable`为你精选${count}条内容`}</Text>
      </Gradient>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: NavBarStyles.General.TotalNavHeight + getPt(92),
    left: 0,
    right: 0,
    zIndex: 1,
    alignItems: 'center',
    overflow: 'hidden',
    pointerEvents: 'none'
  },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: getPt(212),
    height: HEIGHT,
    paddingHorizontal: getPt(20),
    borderRadius: HEIGHT / 2
  },
  words: { fontSize: FontSizes.f22, color: Colors.white }
})
