/*
 * Lays out one free item: picture, description and, at the right, a zero price beside the
 * struck-out normal one with the count below. The caller supplies the description as children, so
 * different kinds of gift can share the layout.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { Price, type PriceProps } from '../../../kit/cards/Price'
import { BaseImage } from '../../../kit/images/BaseImage'
import { Image, StyleSheet, Text, View } from '../../../toolkit'
import { texts } from './parts'

interface GiftLineProps extends Pick<PriceProps, 'sign'> {
  /**
   * Without it the square keeps its size and shows its background colour, so lines with and
   * without a picture stay aligned.
   */
  picture?: string
  /** A mark over the picture's corner. */
  corner?: string
  /** What it would cost. */
  price: number
  /**
   * Printed as it is, so any sign or unit has to be part of the string.
   */
  count: string
  /** Its name, and what else describes it. */
  children: ReactNode
}

/** Goods that come for free with the order. */
export function GiftLine({ picture, corner, price, sign, count, children }: GiftLineProps) {
  // The children go straight into a View, so bare strings must come wrapped in a Text. The words
  // take whatever width the picture and the figures leave.
  return (
    <View style={styles.line}>
      <View style={styles.picture}>
        {picture ? <BaseImage source={{ uri: picture }} size={SIDE} /> : null}
        {corner && <Image source={corner} style={styles.corner} />}
      </View>
      <View style={styles.words}>{children}</View>
      <View style={styles.figures}>
        <View style={styles.prices}>
          <Price sign={sign} value={0} />
          <Price sign={sign} value={price} size={24} isStruck />
        </View>
        <Text style={texts.note}>{count}</Text>
      </View>
    </View>
  )
}

/**
 * Used by both the image and its frame. It must stay above `styles`, which reads it while the
 * module loads; the component reads it only when rendering.
 */
const SIDE = getPt(88)

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(16), marginBottom: getPt(24) },
  picture: {
    width: SIDE,
    height: SIDE,
    borderRadius: getPt(8),
    overflow: 'hidden',
    backgroundColor: Colors.background
  },
  corner: { position: 'absolute', width: getPt(58), height: getPt(23) },
  words: { flex: 1, gap: getPt(8) },
  figures: { alignItems: 'flex-end', gap: getPt(8) },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: getPt(8) }
})
