/*
 * Draws one bought item as a row: picture, name, price paid and quantity, with room below for
 * whatever the caller adds.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { BaseImage } from '../../kit/images/BaseImage'
import { StyleSheet, Text, View } from '../../toolkit'

interface ProtectedGoodsProps {
  name: string
  imgUrl: string
  paymentPrice: number
  quantity: number
  /** Stands level with the foot of the picture. */
  children?: ReactNode
}

/**
 * The column is as tall as the picture, and `space-between` pushes `children` to its foot. The
 * name is cut at two lines of 40, so it takes at most 80 of the picture's 160 and leaves the rest
 * to them.
 */
export function ProtectedGoods({ name, imgUrl, paymentPrice, quantity, children }: ProtectedGoodsProps) {
  return (
    <View style={styles.row}>
      <BaseImage source={imgUrl} size={getPt(160)} style={styles.picture} />
      <View style={styles.column}>
        <View style={styles.row}>
          <Text numberOfLines={2} style={[styles.text, styles.name]}>
            {name}
          </Text>
          <View style={styles.figures}>
            <Text style={styles.text}>{readable`¥${paymentPrice}`}</Text>
            <Text style={styles.count}>{readable`x${quantity}`}</Text>
          </View>
        </View>
        {children}
      </View>
    </View>
  )
}

/**
 * `row` serves twice, around the picture and around the name, so a change to its gap moves both.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: getPt(24) },
  picture: { borderRadius: getPt(8) },
  column: { flex: 1, justifyContent: 'space-between' },
  text: { fontSize: FontSizes.f28, lineHeight: getPt(40), color: Colors.text.titleGray },
  name: { flex: 1 },
  figures: { alignItems: 'flex-end', gap: getPt(8) },
  count: { fontSize: FontSizes.f24, color: Colors.text.tipsGray }
})
