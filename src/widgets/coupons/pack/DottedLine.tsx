/*
 * Draws a row or column of round dots, whose number comes from the length alone and not from the
 * density.
 */
import { useState } from 'react'
import { getPt } from '../../../foundation/theme/Theme'
import { StyleSheet, View } from '../../../toolkit'

const gaps = { loose: 10, compact: 5, medium: 2 }

interface DottedLineProps {
  density?: keyof typeof gaps
  color?: string
  /** The length in points: a line with a width lies, any other stands. */
  width?: number
  height?: number
}

export function DottedLine({ density = 'medium', color = 'black', width = 0, height = 0 }: DottedLineProps) {
  // One dot for every two points, so 71 gives 35; what runs past the length is cut off. Counted at
  // the first render only, so a later change of length leaves the number as it is. Width wins over
  // height.
  const [count] = useState(Math.trunc((width || height) / 2))
  return (
    <View style={[styles.line, { gap: getPt(gaps[density]) }, width ? { width, flexDirection: 'row' } : { height }]}>
      {Array.from({ length: count }, (_none, index) => (
        <View key={index} style={[styles.dot, { backgroundColor: color }]} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { overflow: 'hidden' },
  dot: { width: getPt(2), height: getPt(2), borderRadius: getPt(2) }
})
