/*
 * Lists the gifts of an order in a tinted block, with two fixed notes below them on delivery and
 * return. GiftBlock takes the records as they are and hands each to Gift, which draws picture,
 * name, specifications and figures. A press on a gift opens the details page of its SKU.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { BaseImage } from '../../kit/images/BaseImage'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import type { OrderSkuRecord } from '../orderRecords'

export function GiftBlock({ gifts }: { gifts: OrderSkuRecord[] }) {
  // The caller renders this block without looking at the gifts, so an order without any must be
  // stopped here, or the notes would stand alone.
  if (gifts.length === 0) return null
  // The place in the list serves as key, so the same SKU may be given twice.
  return (
    <View style={styles.block}>
      {gifts.map((gift, place) => (
        <Gift key={place} {...gift} />
      ))}
      <View>
        <Text style={styles.grey}>·赠品发货以实际包裹信息为准</Text>
        <Text style={styles.grey}>·如需退回赠品，需将整单商品退回，请联系客服处理</Text>
      </View>
    </View>
  )
}

/**
 * The price paid is the fixed text ￥0, whatever the record says; originalPrice appears struck
 * through beside it. Missing specifications give no rows.
 */
function Gift({ skuId, imgUrl, name, specifications, originalPrice, quantity }: OrderSkuRecord) {
  return (
    <TouchableOpacity style={styles.gift} onPress={() => NavigationHelper.open('DetailsPage', { skuId })}>
      <BaseImage source={imgUrl} size={getPt(88)} needDefault style={styles.picture} />
      <View style={styles.words}>
        <View style={styles.line}>
          <Text style={styles.tag}>赠品</Text>
          <Text numberOfLines={1} style={styles.dark}>
            {name}
          </Text>
        </View>
        {specifications?.map((value, place) => (
          <Text key={place} numberOfLines={1} style={styles.grey}>
            {value}
          </Text>
        ))}
      </View>
      <View style={styles.figures}>
        <View style={styles.line}>
          <Text style={styles.dark}>￥0</Text>
          <Text style={[styles.grey, styles.struck]}>{readable`￥${originalPrice}`}</Text>
        </View>
        <Text style={styles.grey}>{readable`x${quantity}`}</Text>
      </View>
    </TouchableOpacity>
  )
}

/**
 * The name may shrink and is cut to one line, while the tag has flexShrink 0 and keeps its full
 * width. The column of words takes the room left between picture and figures.
 */
const styles = StyleSheet.create({
  block: { gap: getPt(16), padding: getPt(20), borderRadius: getPt(12), backgroundColor: Colors.color_F8F9F9 },
  gift: { flexDirection: 'row', gap: getPt(16) },
  picture: { borderRadius: getPt(8) },
  words: { flex: 1, gap: getPt(6) },
  figures: { alignItems: 'flex-end', gap: getPt(6) },
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(8) },
  tag: {
    flexShrink: 0,
    paddingHorizontal: getPt(8),
    borderRadius: getPt(6),
    fontSize: FontSizes.f20,
    color: Colors.priceRed,
    backgroundColor: Colors.color_FEE5E5
  },
  dark: { flexShrink: 1, fontSize: FontSizes.f24, color: Colors.text.titleGray },
  grey: { fontSize: FontSizes.f22, lineHeight: getPt(34), color: Colors.text.tipsGray },
  struck: { textDecorationLine: 'line-through' }
})
