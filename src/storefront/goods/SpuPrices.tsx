/*
 * Lays out a product's prices as the foot of its card: a wrapping line with the price, the struck
 * one and the sales, then rows for the member price and the coins. It holds no state; SpuItemCard
 * hands its own props through, and the rows follow from those values alone. The member price and
 * the coins take a row just where they have a value, while hasMember adds an empty one.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { ThemeColors } from '../../foundation/theme/ThemeColors'
import { readable } from '../../foundation/util/unreadable'
import { Price } from '../../kit/cards/Price'
import type { SalesVolume } from '../../layout/model/viewModels'
import { pictures } from '../../settings'
import hotIcon from '../../sources/icons/hot.svg'
import { Image, StyleSheet, Text, View } from '../../toolkit'
import { MemberBadge, PricePill } from '../../widgets/products/PricePill'

type Yuan = number | string | null

export interface SpuPricesProps {
  price?: Yuan
  /** Struck through. */
  originPrice?: Yuan
  /** For ZODA members. */
  plusPrice?: Yuan
  /** What loyalty coins can pay. */
  plusDeductPrice?: Yuan
  /** Leaves room for the member price that a neighbour has. */
  hasMember?: boolean
  /** Only the number 0 is sold out. */
  stock?: number | string
  sales?: SalesVolume
}

/**
 * Used only for a plusPrice above 0. Number() turns null into 0 and undefined into NaN, and
 * neither passes that test: '12.5' gets the row, '0' doesn't.
 */
const PlusPriceRow = ({ plusPrice }: Pick<SpuPricesProps, 'plusPrice'>) => (
  <View style={styles.memberLine}>
    <Price value={plusPrice} size={22} signSize={18} style={styles.memberPrice} />
    <MemberBadge />
  </View>
)

/** The foot of a product's card. Its first line goes on in a second rather than show half a figure. */
export function SpuPrices(props: SpuPricesProps) {
  // The default stands in for undefined alone. A null price passes through it and takes the figure
  // off the card, while a missing one still renders Price with an empty value.
  const { price = '', originPrice, plusPrice, plusDeductPrice, hasMember, stock, sales } = props
  return (
    <View>
      <View style={styles.line}>
        {price !== null && (
          <Price value={price} size={32} signSize={24} style={[styles.price, stock === 0 && styles.soldOut]} />
        )}
        {originPrice ? <Price value={originPrice} size={24} isStruck /> : null}
        {sales?.num ? (
          <View style={styles.sales}>
            <Text style={styles.sold}>{readable`已售${sales.num}件`}</Text>
            {sales.hotIcon && <Image source={hotIcon} style={styles.hot} />}
          </View>
        ) : null}
      </View>
      {Number(plusPrice) > 0 && <PlusPriceRow plusPrice={plusPrice} />}
      {plusDeductPrice ? (
        <View style={styles.coins}>
          <PricePill icon={pictures.productCoin} text={readable`澜币可抵${plusDeductPrice}元`} />
        </View>
      ) : null}
      {hasMember && <View style={styles.memberLine} />}
    </View>
  )
}

/**
 * memberLine and coins share one height, so a row of coins and an empty member row take up equal
 * room.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: getPt(8) },
  price: { fontWeight: '500' },
  soldOut: { color: Colors.text.tipsGrayLight },
  sales: { flexDirection: 'row', alignItems: 'center' },
  sold: { fontSize: FontSizes.f22, color: Colors.text.tipsGray },
  hot: { width: getPt(26), height: getPt(26) },
  memberLine: { flexDirection: 'row', alignItems: 'center', height: getPt(32) },
  memberPrice: { fontWeight: '500', color: ThemeColors.tovraGoldenText3 },
  coins: { justifyContent: 'center', height: getPt(32) }
})
