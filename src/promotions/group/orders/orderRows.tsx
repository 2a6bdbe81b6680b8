/*
 * Holds the rows from which order screens are put together: a picture with texts, a product, an
 * amount and a list of labelled values. The product row is the picture row with a larger image and
 * a line for price and quantity in its free slot. The rows keep no state and draw just what they
 * are given.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { BaseImage } from '../../../kit/images/BaseImage'
import { joinSpecs } from '../../../orders/core/joinSpecs'
import type { OrderSkuRecord } from '../../../orders/orderRecords'
import { type ImageStyle, type StyleProp, StyleSheet, Text, View, type ViewStyle } from '../../../toolkit'
import { orderAmount } from '../groupTexts'
import { INSET, looks } from '../parts/looks'

interface IconInfoRowProps {
  imgSource?: string
  imgStyle?: StyleProp<ImageStyle>
  topInfo?: string
  bottomInfo?: string
  otherInfoView?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** A picture, and beside it up to two texts. */
export function IconInfoRow({ imgSource, imgStyle, topInfo, bottomInfo, otherInfoView, style }: IconInfoRowProps) {
  // Styles later in an array win, so the caller's imgStyle replaces the icon's 34 by 34 units, as
  // the product row does with 180 by 180. A missing or empty text draws nothing and so leaves no
  // gap in the column.
  return (
    <View style={[styles.row, style]}>
      <BaseImage source={imgSource} needDefault style={[styles.icon, imgStyle]} />
      <View style={styles.lines}>
        {topInfo ? (
          <Text numberOfLines={2} style={styles.text}>
            {topInfo}
          </Text>
        ) : null}
        {bottomInfo ? (
          <Text numberOfLines={2} style={styles.small}>
            {bottomInfo}
          </Text>
        ) : null}
        {otherInfoView}
      </View>
    </View>
  )
}

/**
 * Limited to the fields the row draws, so that a placeholder can be built without a whole order
 * record.
 */
export type ShownSku = Pick<OrderSkuRecord, 'name' | 'imgUrl' | 'specifications' | 'originalPrice' | 'quantity'>

export function OrderSkuRow({ sku }: { sku: ShownSku }) {
  // The price shown is the originalPrice of a single piece, with the quantity beside it and not
  // multiplied in.
  return (
    <IconInfoRow
      imgSource={sku.imgUrl}
      imgStyle={styles.picture}
      topInfo={sku.name}
      bottomInfo={joinSpecs(sku.specifications)}
      otherInfoView={
        <View style={styles.ends}>
          <Text style={styles.text}>{readable`¥${orderAmount(sku.originalPrice)}`}</Text>
          <Text style={styles.small}>X{sku.quantity}</Text>
        </View>
      }
      style={[styles.sku, looks.ruled]}
    />
  )
}

export function OrderAmountRow({ desc, price, extraFee }: Record<'desc' | 'price' | 'extraFee', string>) {
  // The price and the fee are nested in the label's Text, so the three run on as one piece of text
  // and can wrap together, while each keeps its own size and colour.
  return (
    <View style={[looks.line, styles.amount]}>
      <Text style={looks.label}>
        {desc}
        <Text style={[styles.price, styles.red]}>{price}</Text>
        <Text style={styles.small}>{extraFee}</Text>
      </Text>
    </View>
  )
}

/** Labels on the left, their values on the right. */
export function LabelledRows({ rows, isRed }: { rows: Record<string, string>; isRed?: boolean }) {
  // The rows come out in the order in which the labels were added to the object. Labels that look
  // like whole numbers would be moved to the front. As keys of one object they can't repeat, so
  // they also serve as React keys.
  return (
    <View style={[looks.block, styles.labelled]}>
      {Object.entries(rows).map(([label, value]) => (
        <View key={label} style={styles.ends}>
          <Text style={[looks.note, styles.label]}>{label}</Text>
          <Text style={[styles.value, isRed && styles.red]}>{value}</Text>
        </View>
      ))}
    </View>
  )
}

/**
 * The product row has a fixed height of 250 units and drops the vertical padding it would take
 * from the plain row. Its picture of 180 is centred, which leaves 35 above and below.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: getPt(24), padding: INSET },
  icon: { width: getPt(34), height: getPt(34) },
  lines: { flex: 1, gap: getPt(10) },
  text: { fontSize: FontSizes.f28, lineHeight: getPt(38), color: Colors.text.titleGray },
  small: { fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  sku: { height: getPt(250), paddingVertical: 0 },
  picture: { width: getPt(180), height: getPt(180), borderRadius: getPt(12) },
  ends: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  amount: { justifyContent: 'flex-end' },
  price: { fontSize: FontSizes.f32, fontWeight: 'bold' },
  red: { color: Colors.priceRed },
  labelled: { gap: getPt(20), padding: INSET },
  label: { color: Colors.text.contentGrayLight },
  value: { fontSize: FontSizes.f26, color: Colors.text.titleGray }
})
