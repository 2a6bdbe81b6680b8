/*
 * Draws a row of dots over the bottom of a swiper and lets the chosen one grow from the common
 * size. One animated value, growth, drives both its width and its colour: a change of current sets
 * it to 0 and runs it to 1. At the first drawing it is 1 already, so nothing moves.
 */
import { memo, useLayoutEffect, useRef, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { Animated, Easing, StyleSheet, View } from '../../toolkit'
import type { IndicatorProps } from './indicators'

const DOT = getPt(8)

/** One dot for each page; the chosen one is longer. */
export const DotIndicator = memo(function DotIndicator(props: IndicatorProps) {
  const { current, total, inactiveColor, indicatorContainerStyle } = props
  const [growth] = useState(() => new Animated.Value(1))
  const isDrawn = useRef(false)
  // Every newly chosen dot starts as small as the others.
  useLayoutEffect(() => {
    // Skipped at the first run. Being a layout effect, it resets the value before the browser
    // paints, or the new dot would flash at full length.
    if (isDrawn.current) {
      growth.setValue(0)
      Animated.timing(growth, { toValue: 1, duration: 300, easing: Easing.ease }).start()
    }
    isDrawn.current = true
  }, [growth, current])

  if (!(total > 0)) return null
  const chosen = {
    width: growth.interpolate({ inputRange: [0, 1], outputRange: [DOT, getPt(18)] }),
    backgroundColor: growth.interpolate({ inputRange: [0, 1], outputRange: ['#EBEEEF', Colors.brand] })
  }
  return (
    <View style={[styles.row, indicatorContainerStyle]}>
      {Array.from({ length: total }, (_, page) => {
        const look = [styles.dot, page === 0 && styles.first]
        // Without a colour the grey of styles.dot stays. The chosen dot doesn't take this one.
        const color = inactiveColor && { backgroundColor: inactiveColor }
        return <Animated.View key={page} style={[look, page === current ? chosen : color]} />
      })}
    </View>
  )
})

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: getPt(16),
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center'
  },
  dot: { width: DOT, height: DOT, marginLeft: getPt(12), borderRadius: DOT, backgroundColor: '#EBEEEF' },
  first: { marginLeft: 0 }
})
