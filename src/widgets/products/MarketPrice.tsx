/*
 * Shows a price with an optional second line, chosen by the product type: the retail price for
 * members, a coin pill for deductions or an empty spacer. The focused card of a carousel gets
 * larger, centred figures.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { Price } from '../../kit/cards/Price'
import { pictures } from '../../settings'
import { StyleSheet, Text, View } from '../../toolkit'
import { MemberBadge, PricePill } from './PricePill'

export interface MarketPriceProps {
  productType?: string
  priceRow1?: number | string
  /** The retail price as a text for a member's price, the coins for a deduction. */
  priceRow2?: number | string
  /** Leaves room for the second row that a neighbour has. */
  needMovePriceUI?: boolean
}

interface Props extends MarketPriceProps {
  isFocus: boolean
}

function SecondRow({ productType, priceRow2, needMovePriceUI, isFocus }: Props) {
  // Every kind of second line uses this height, 32 in focus and 28 otherwise, so neighbouring
  // cards stay level.
  const height = getPt(isFocus ? 32 : 28)
  if (productType === 'member')
    return (
      <Text numberOfLines={1} style={[styles.retail, { lineHeight: height }]}>
        {priceRow2}
      </Text>
    )
  // A deduction of 0 or a missing one leaves the text out, and the pill then shows just its coin.
  if (productType === 'deduction')
    return (
      <View style={[styles.pill, { height }]}>
        <PricePill icon={pictures.marketCoin} text={priceRow2 ? readable`澜币可抵${priceRow2}元` : undefined} />
      </View>
    )
  // Only a common price can hold the empty line. Other types get nothing here, even with
  // needMovePriceUI set.
  return productType === 'common' && needMovePriceUI ? <View style={{ width: '100%', height }} /> : null
}

/** One price and what makes it special, for the cards of carousels. */
export function MarketPrice(props: Props) {
  // The dark colour applies to a member's price and to any price in focus; the rest keep the
  // colour Price gives them.
  const { productType, priceRow1, isFocus } = props
  const isMember = productType === 'member'
  return (
    <View style={isFocus && styles.centred}>
      <View style={styles.row}>
        <Price
          value={priceRow1}
          size={isFocus ? 36 : 26}
          signSize={20}
          style={[styles.price, (isFocus || isMember) && styles.dark]}
        />
        {isMember && <MemberBadge />}
      </View>
      <SecondRow {...props} />
    </View>
  )
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  price: { flexShrink: 1 },
  dark: { color: Colors.text.titleGray },
  retail: { fontSize: FontSizes.f20, color: Colors.text.tipsGray },
  pill: { justifyContent: 'center' }
})
