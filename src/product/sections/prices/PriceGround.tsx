/*
 * Provides the shared band for campaign prices, along with the countdown and the text styles that
 * stand on it. A section wraps its content in PriceGround and picks from onGround; Deadline uses
 * the same styles, so the texts match across the campaigns.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { CountDownBoxes } from '../../../kit/countdown/CountDownBoxes'
import type { CountDownTimes } from '../../../kit/countdown/useCountDown'
import { BaseImage } from '../../../kit/images/BaseImage'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from '../../../toolkit'

interface PriceGroundProps {
  picture: string
  /** Keeps the white texts legible until the picture has arrived. */
  color: string
  /** In design units. */
  height: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** The coloured band behind the price of a campaign. */
export function PriceGround({ picture, color, height, style, children }: PriceGroundProps) {
  return (
    <View style={[styles.band, { height: getPt(height), backgroundColor: color }, style]}>
      <BaseImage source={picture} resizeMode="stretch" style={styles.picture} />
      {children}
    </View>
  )
}

/**
 * Everything but the text is handed on to the countdown boxes. The corner style pushes the whole
 * block to the right when the band is laid out as a row.
 */
export function Deadline({ text, ...times }: CountDownTimes & { text?: string }) {
  return (
    <View style={onGround.corner}>
      <Text style={onGround.small}>{text}</Text>
      <CountDownBoxes theme="dark" {...times} />
    </View>
  )
}

/** What stands on such a band. */
export const onGround = StyleSheet.create({
  white: { color: Colors.white },
  small: { fontSize: getPt(20), lineHeight: getPt(28), color: Colors.white },
  faint: { color: 'rgba(255, 255, 255, 0.8)' },
  corner: { alignItems: 'flex-end', gap: getPt(2), marginLeft: 'auto' },
  rounded: { borderBottomLeftRadius: getPt(24), borderBottomRightRadius: getPt(24) }
})

/**
 * The picture lies at zIndex -1, behind the children, and the band's zIndex of 0 keeps it in front
 * of the band's own colour.
 */
const styles = StyleSheet.create({
  band: { zIndex: 0, paddingHorizontal: getPt(32), overflow: 'hidden' },
  picture: { ...StyleSheet.absoluteFill, zIndex: -1, width: '100%', height: '100%' }
})
