/*
 * Draws the grades as evenly spread columns of name, dot and starting value, over a track whose
 * white part shows how far the growth value has come. `countLineWidth` finds the two grades around
 * the value and goes on in proportion between them. Dots and white part are placed independently,
 * so they only agree while the sizes in the styles fit `LENGTH`.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'
import type { GradeInfo } from './growthService'

/**
 * From the centre of the first dot to that of the last. In a row 622 wide, which is what
 * `MemberGradeCard` leaves between its paddings, the 50 wide columns put these centres at 25 and
 * 597.
 */
const LENGTH = 572

/** Design units of the line that are reached. The way between two grades is equally long, whatever it costs. */
export function countLineWidth(growthValue: number, gradeList: Pick<GradeInfo, 'gradeValue'>[]) {
  // Nothing here sorts the list: it has to come in rising order of `gradeValue`.
  const starts = gradeList.map(({ gradeValue }) => gradeValue)
  if (starts.length < 2) return 0
  if (growthValue >= (starts.at(-1) ?? 0)) return LENGTH
  // Two equal starts in a row can't match, as no value is both at least and below the same number.
  // So `to - from` is never zero further down.
  const place = starts.findIndex((start, index) => start <= growthValue && growthValue < (starts[index + 1] ?? start))
  // The value lies below the first grade's start.
  if (place < 0) return 0
  const [from = 0, to = 0] = starts.slice(place)
  // With starts 0, 100, 300 and 700 and a value of 200, `place` is 1 and the result is 572 / 3 *
  // (1 + 100 / 200) = 286.
  return (LENGTH / (starts.length - 1)) * (place + (growthValue - from) / (to - from))
}

interface GradeProgressLineProps {
  growthValue: number
  currentGrade: number
  gradeList: GradeInfo[]
  lineColor: string
}

export function GradeProgressLine({ growthValue, currentGrade, gradeList, lineColor }: GradeProgressLineProps) {
  return (
    <View style={styles.line}>
      <View style={[styles.track, { backgroundColor: lineColor }]}>
        <View style={[styles.reached, { width: getPt(countLineWidth(growthValue, gradeList)) }]} />
      </View>
      {gradeList.map(({ grade, gradeName, gradeValue }) => (
        <View key={grade} style={styles.column}>
          <Text style={[styles.name, grade === currentGrade && styles.current]}>{gradeName}</Text>
          <View style={[styles.dot, grade > currentGrade && { backgroundColor: lineColor }]} />
          <Text style={styles.value}>{gradeValue}</Text>
        </View>
      ))}
    </View>
  )
}

/** Wider than its column, so that a long text doesn't push its dot off its place on the track. */
const label = { width: getPt(112), textAlign: 'center', color: Colors.white } as const

/**
 * The track's middle lies at 44 + 2 and a dot's at 40 + 6, both 46. The name keeps its height of
 * 40 when the current grade enlarges it, or that dot would leave the track.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between', marginTop: getPt(37) },
  track: { position: 'absolute', top: getPt(44), left: getPt(25), width: getPt(LENGTH), height: getPt(4) },
  reached: { height: '100%', backgroundColor: Colors.white },
  column: { alignItems: 'center', width: getPt(50) },
  name: { ...label, height: getPt(40), fontSize: FontSizes.f22, lineHeight: getPt(34) },
  current: { fontSize: FontSizes.f28, fontWeight: 'bold', lineHeight: getPt(30) },
  dot: { width: getPt(12), height: getPt(12), borderRadius: getPt(6), backgroundColor: Colors.white },
  value: { ...label, marginTop: getPt(4), fontSize: getPt(20), opacity: 0.8 }
})
