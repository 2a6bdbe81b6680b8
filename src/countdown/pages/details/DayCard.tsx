import type { Ref } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { numberStyle } from '../../../kit/images/BrandFonts'
import { Image, StyleSheet, Text, View } from '../../../toolkit'
import type { CountdownDetails } from '../../model/CountDownDetailsHandler'

/** In design units. `titleTop`, `countTop` and `dateTop` are where the picture has room for each. */
export const cardLooks = {
  big: { width: 750, height: 909, inset: 96, titleTop: 120, countTop: 290, dateTop: 700, dateHeight: 130, font: 1 },
  shared: { width: 536, height: 860, inset: 44, titleTop: 80, countTop: 240, dateTop: 640, dateHeight: 110, font: 0.82 }
}

/** More digits than three have to be smaller to fit. */
const countSize = (days: unknown) => Math.min(220, 760 / String(days).length)

interface DayCardProps {
  /** Without a day the card is empty. */
  day?: CountdownDetails
  look: keyof typeof cardLooks
  ref?: Ref<View>
}

/** A day as a leaf of a calendar: on its page, or as the picture that is shared. */
export function DayCard({ day, look, ref }: DayCardProps) {
  const { width, height, inset, titleTop, countTop, dateTop, dateHeight, font } = cardLooks[look]
  const size = { width: getPt(width), height: getPt(height) }
  if (!day)
    return (
      <View style={[size, styles.empty]}>
        <View style={styles.blank} />
      </View>
    )
  const picture = look === 'big' ? day.bgImg : day.shareBg
  const band = (top: number, bottom: number) => [
    styles.band,
    { top: getPt(top), height: getPt(bottom - top), paddingHorizontal: getPt(inset) }
  ]
  const sized = (fontSize: number) => ({ fontSize: getPt(fontSize * font) })
  const color = day.color || Colors.text.titleGray
  return (
    <View ref={ref} style={[size, !picture && styles.plain]}>
      {picture ? <Image source={picture} fadeDuration={0} style={size} /> : null}
      <View style={band(titleTop, countTop)}>
        <Text numberOfLines={2} style={[styles.title, sized(42)]}>{`${day.name ?? ''} ${day.tips}`}</Text>
      </View>
      <View style={band(countTop, dateTop)}>
        <Text style={[numberStyle, { color, lineHeight: getPt(250 * font) }, sized(countSize(day.days))]}>
          {day.days}
        </Text>
        <Text style={[styles.unit, { color }, sized(34)]}>DAYS</Text>
      </View>
      <View style={band(dateTop, dateTop + dateHeight)}>
        <Text style={[styles.date, sized(28)]}>{`${day.bottomTip}：${day.times}`}</Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  empty: { paddingTop: getPt(70), paddingBottom: getPt(79), paddingHorizontal: getPt(56) },
  blank: { flex: 1, borderRadius: getPt(32), backgroundColor: Colors.white },
  // A day of an unknown status has no picture, and its title is white.
  plain: { backgroundColor: Colors.color_C8C8C8 },
  band: { position: 'absolute', left: 0, right: 0, alignItems: 'center', justifyContent: 'center' },
  // A long title breaks at its blank, not within the status.
  title: {
    alignSelf: 'stretch',
    fontWeight: 'bold',
    textAlign: 'center',
    color: Colors.white,
    wordBreak: 'keep-all'
  } as object,
  unit: { alignSelf: 'stretch', fontWeight: 'bold', letterSpacing: getPt(6), textAlign: 'center' },
  date: { alignSelf: 'stretch', textAlign: 'center', color: Colors.text.contentGrayLight }
})
