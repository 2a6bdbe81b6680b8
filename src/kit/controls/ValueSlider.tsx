import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'
import { SVSlider, type SVSliderProps } from './SVSlider'

export interface ValueSliderProps extends SVSliderProps {
  value: number
  /** A small unit at the upper or the lower end of the number. */
  unitType?: 'up' | 'down'
  /** Colour of the number and its unit. */
  numColor?: string
  /** Stands above the number. */
  children?: ReactNode
}

/** A slider under its value in big digits: the body of the slider dialogs. */
export function ValueSlider({ unitType, numColor = Colors.contentGray, children, ...slider }: ValueSliderProps) {
  const color = { color: numColor }
  return (
    <View style={styles.box}>
      {children}
      <View style={styles.value}>
        <Text style={[styles.number, color]}>{slider.value}</Text>
        <View style={[styles.beside, unitType && styles[unitType]]}>
          <Text style={[styles.unit, unitType && styles.small, color]}>{slider.unit}</Text>
        </View>
      </View>
      <SVSlider {...slider} />
    </View>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', paddingVertical: getPt(56), paddingHorizontal: getPt(72) },
  value: { marginTop: getPt(50), marginBottom: getPt(42) },
  number: { fontSize: getPt(78) },
  // Takes no room, so that the number stays in the middle.
  beside: { position: 'absolute', top: 0, bottom: 0, left: '100%', justifyContent: 'center' },
  up: { justifyContent: 'flex-start' },
  down: { justifyContent: 'flex-end' },
  unit: { marginVertical: getPt(16), fontSize: FontSizes.f64, opacity: 0.8, whiteSpace: 'nowrap' } as object,
  small: { fontSize: FontSizes.f32 }
})
