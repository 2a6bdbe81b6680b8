/*
 * Draws the top of the option sheet: picture, price, number sold, chosen specification and, for a
 * well-liked product, a line of praise. The offer props decide the looks: a newcomer price
 * replaces the SKU's own price and rules out the estimate, while the PLUS label and the praise
 * depend on their own values. Nothing is kept here; a tap on the picture goes to the parent.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { Price } from '../../kit/cards/Price'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { PlusPriceLabel } from '../components/PlusPriceLabel'
import type { SkuChoice } from '../viewModels'

/** From this share of good evaluations on, in percent, the sheet boasts of it. */
const PRAISE_FROM = 80

/**
 * All fields are optional, and a missing one takes its part of the header away.
 */
export interface SkuOffer {
  /**
   * Undefined means no newcomer price; 0 is a real price and is shown as ¥0.
   */
  newPrice?: number
  /**
   * Unlike newPrice, a 0 here is treated as no price, and the label is left out.
   */
  plusPrice?: number
  /** What is estimated, and at how much. */
  estimatedText?: string
  /**
   * Needs estimatedText beside it to be shown; 0 is shown as a price.
   */
  estimatedPrice?: number
  /**
   * In percent, not as a fraction: 80 brings the line of praise, 79 does not, and a missing rate
   * counts as 0.
   */
  favourRate?: number
}

interface SkuHeaderProps extends SkuOffer {
  /**
   * Its price is the fallback for newPrice, and its salesNum and specification are shown as they
   * are.
   */
  sku: SkuChoice
  onPicturePress: () => void
}

/**
 * The picture lies behind the text, absolutely placed at the same size as the tag, so the text
 * stays centred on it.
 */
function NewcomerTag() {
  return (
    <View style={styles.tag}>
      <BaseImage source={pictures.skuNewcomerTag} resizeMode="stretch" style={styles.tagGround} />
      <Text style={styles.tagText}>新人价</Text>
    </View>
  )
}

/**
 * Text and price come as a pair. With only one of them the pill would be half a sentence, so
 * nothing is drawn.
 */
function Estimate({ estimatedText, estimatedPrice }: SkuOffer) {
  if (!estimatedText || estimatedPrice === undefined) return null
  return (
    <Gradient colors={['#F54656', '#F63455']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.pill}>
      <Text style={styles.pillText}>
        预估{estimatedText}
        <Price value={estimatedPrice} size={30} signSize={22} style={styles.pillPrice} />起
      </Text>
    </Gradient>
  )
}

/** The chosen SKU with its picture and its price for this shopper. */
export function SkuHeader({ sku, onPicturePress, ...offer }: SkuHeaderProps) {
  // The price shown is newPrice ?? sku.price. For a newPrice of 0 and a price of 199 that gives 0;
  // with || it would wrongly give 199.
  const { newPrice, plusPrice, favourRate = 0 } = offer
  // Tests for undefined and not for truth, so a newcomer who pays nothing still gets the tag and
  // no estimate.
  const isForNewcomers = newPrice !== undefined
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <TouchableOpacity accessibilityLabel="查看大图" activeOpacity={0.9} onPress={onPicturePress}>
          <BaseImage source={sku.specificationImg} needDefault size={getPt(168)} style={styles.picture} />
        </TouchableOpacity>
        <View style={styles.facts}>
          <View style={styles.prices}>
            <Price value={newPrice ?? sku.price} size={44} signSize={28} />
            {plusPrice ? <PlusPriceLabel plusPrice={plusPrice} /> : null}
            {isForNewcomers && <NewcomerTag />}
            <Text style={styles.sold}>{readable`已售${sku.salesNum}`}</Text>
          </View>
          {!isForNewcomers && <Estimate {...offer} />}
          <Text numberOfLines={1} style={styles.chosen}>
            已选：{sku.specification}
          </Text>
        </View>
      </View>
      {favourRate >= PRAISE_FROM && (
        <View style={styles.praise}>
          <BaseImage source={pictures.thumbUp} size={getPt(28)} />
          <Text style={styles.praiseText}>{readable`恭喜！该商品好评率高达${favourRate}%`}</Text>
        </View>
      )}
    </View>
  )
}

/**
 * The const assertion keeps 'row' and 'center' as literal types; as plain strings they would not
 * fit the style types once spread below.
 */
const centredRow = { flexDirection: 'row', alignItems: 'center' } as const

/**
 * The right margin of prices keeps a long row clear of the cross, and the row wraps instead of
 * running under it.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: getPt(32), paddingTop: getPt(40), gap: getPt(24) },
  row: { flexDirection: 'row', gap: getPt(24) },
  picture: { borderRadius: getPt(12) },
  facts: { flex: 1, justifyContent: 'flex-end', gap: getPt(10) },
  // The cross stands at its right.
  prices: { ...centredRow, flexWrap: 'wrap', columnGap: getPt(12), marginRight: getPt(52) },
  sold: { fontSize: FontSizes.f22, color: Colors.text.tipsGray },
  tag: { alignItems: 'center', justifyContent: 'center', width: getPt(84), height: getPt(32) },
  tagGround: { position: 'absolute', width: getPt(84), height: getPt(32) },
  tagText: { fontSize: FontSizes.f20, color: Colors.white },
  pill: {
    ...centredRow,
    alignSelf: 'flex-start',
    height: getPt(48),
    paddingHorizontal: getPt(20),
    borderRadius: getPt(24)
  },
  pillText: { fontSize: FontSizes.f22, color: Colors.white },
  pillPrice: { marginHorizontal: getPt(4), color: Colors.white },
  chosen: { fontSize: FontSizes.f24, color: Colors.text.contentGrayLight },
  praise: {
    ...centredRow,
    gap: getPt(10),
    height: getPt(56),
    paddingHorizontal: getPt(20),
    borderRadius: getPt(8),
    backgroundColor: Colors.color_FFF7E5
  },
  praiseText: { fontSize: FontSizes.f24, color: Colors.color_F28100 }
})
