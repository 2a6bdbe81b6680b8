/*
 * Marks the page by a bar that slides along a track with one segment for each page. The animated
 * value left outlives the renders, so each slide begins where the bar stands at that moment, even
 * in the middle of an earlier one.
 */
import { memo, useEffect, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { Animated, Easing, StyleSheet, View } from '../../toolkit'
import type { IndicatorProps } from './indicators'

const SEGMENT = getPt(24)

/** A bar that slides along a track. */
export const ScrollBarIndicator = memo(function ScrollBarIndicator(props: IndicatorProps) {
  const { current, total, activeColor, inactiveColor, indicatorContainerStyle } = props
  const [left] = useState(() => new Animated.Value(0))
  useEffect(() => {
    Animated.timing(left, { toValue: current * SEGMENT, duration: 300, easing: Easing.ease }).start()
  }, [left, current])

  if (!(total > 0)) return null
  const width = total * SEGMENT
  // Half the width as a negative margin centres the track, since its left edge stands at 50%:
  // three segments of 12 px give a width of 36 and a margin of -18.
  const track = { width, marginLeft: -width / 2, ...(inactiveColor && { backgroundColor: inactiveColor }) }
  const color = activeColor && { backgroundColor: activeColor }
  return (
    <View style={[styles.track, track, indicatorContainerStyle]}>
      <Animated.View style={[styles.bar, color, { left }]} />
    </View>
  )
})

const styles = StyleSheet.create({
  track: {
    position: 'absolute',
    left: '50%',
    bottom: getPt(24),
    zIndex: 1,
    height: getPt(6),
    backgroundColor: '#EBEEEF'
  },
  bar: { position: 'absolute', width: SEGMENT, height: '100%', backgroundColor: Colors.brand }
})
