/*
 * Shows the place in a swiper as text in a pill at the lower right, "2/3" for current 1 and total
 * 3. It takes no notice of the indicator's colours.
 */
import { memo } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'
import type { IndicatorProps } from './indicators'

/** The number of the page and of all pages. */
export const PageIndicator = memo(function PageIndicator({ current, total, indicatorContainerStyle }: IndicatorProps) {
  // Written this way round, the test also catches NaN, so no pill appears for it.
  if (!(total > 0)) return null
  return (
    <View style={[styles.pill, indicatorContainerStyle]}>
      <Text style={styles.current}>{current + 1}</Text>
      <Text style={styles.total}>/{total}</Text>
    </View>
  )
})

/**
 * The pill is taken out of the layout and lies above the pages; the owner's container style comes
 * after it and can move it.
 */
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    right: getPt(32),
    bottom: getPt(32),
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: getPt(34),
    paddingHorizontal: getPt(12),
    borderRadius: getPt(28),
    overflow: 'hidden',
    backgroundColor: Colors.color_2C2C2C_20
  },
  current: { fontSize: FontSizes.f24, fontWeight: '600', color: Colors.white },
  // Smaller, so it would float above the line.
  total: { marginTop: getPt(6), fontSize: FontSizes.f18, color: Colors.white }
})
