import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, View } from '../../toolkit'
import { endlessSweep } from '../../toolkit/sweep'

/** A gleam that crosses its parent every few seconds. The parent has to hide what overflows. */
export function Shine() {
  return (
    <View testID="shine" style={styles.carrier}>
      <View style={styles.band} />
    </View>
  )
}

const styles = StyleSheet.create({
  carrier: {
    ...StyleSheet.absoluteFill,
    ...endlessSweep({ beyond: 200, duration: 600, rest: 3000 }),
    justifyContent: 'center',
    pointerEvents: 'none'
  },
  band: {
    width: getPt(100),
    height: getPt(800),
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
    transform: [{ rotate: '60deg' }]
  }
})
