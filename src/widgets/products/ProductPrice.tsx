import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { Price } from '../../kit/cards/Price'
import type { SalesVolume } from '../../layout/model/viewModels'
import { pictures } from '../../settings'
import hotIcon from '../../sources/icons/hot.svg'
import { Image, StyleSheet, Text, View } from '../../toolkit'
import { MemberBadge, PILL_HEIGHT, PricePill } from './PricePill'

export interface ProductPriceProps {
  /** The big price in yuan. */
  price?: number | string
  /** The big price is what is left after all discounts. */
  hasHandPriceLabel?: boolean
  /** 0 is sold out; absent counts as available. */
  stock?: number
  sales?: SalesVolume
  /** Price for ZODA members. */
  pricePlus?: number | string
  plusText?: string
  /** The pill starts with the ZODA label instead of the coin. */
  showPlusIcon?: boolean
  /** Leaves room for the second price that a neighbour has. */
  plusPlaceHolder?: boolean
  showSource?: string
  /** How many cards share a row. */
  numberOfRow?: number
}

/** What is paid. The parts go on in a second line rather than show half a figure. */
function MainRow(props: ProductPriceProps & { isSmall: boolean }) {
  const { price, hasHandPriceLabel, stock, numberOfRow, isSmall } = props
  const isWide = numberOfRow === 1 || numberOfRow === 2
  return (
    <View style={styles.row}>
      <Price
        value={price || undefined}
        size={isSmall ? 28 : 36}
        signSize={24}
        label={hasHandPriceLabel && <Text style={styles.label}>预估价</Text>}
        style={stock === 0 && styles.gray}
        figureStyle={isSmall ? styles.smallFigure : styles.figure}
      />
      {isWide && <Sales {...props} />}
    </View>
  )
}

function Sales({ stock, sales }: Pick<ProductPriceProps, 'stock' | 'sales'>) {
  if (!stock || !sales?.num) return null
  return (
    <View style={styles.sales}>
      <Text style={styles.sold}>{readable`已售${sales.num}`}</Text>
      {sales.hotIcon && <Image source={hotIcon} style={styles.hot} />}
    </View>
  )
}

/** The prices of a product, each in a line of its own, and how many were sold. */
export function ProductPrice(props: ProductPriceProps & { isSmall: boolean }) {
  const { pricePlus, plusText, showPlusIcon, plusPlaceHolder, showSource, numberOfRow, isSmall } = props
  return (
    <View style={[styles.area, !isSmall && styles.clipped]}>
      <MainRow {...props} />
      {pricePlus ? (
        <View style={styles.memberRow}>
          <Price value={pricePlus} size={24} style={styles.memberPrice} />
          <MemberBadge />
        </View>
      ) : null}
      {plusText ? (
        <PricePill icon={showPlusIcon ? pictures.memberLabel : pictures.productCoin} text={plusText} />
      ) : null}
      {!pricePlus && !plusText && plusPlaceHolder && <View style={styles.placeHolder} />}
      {numberOfRow === 3 && <Sales {...props} />}
      {numberOfRow === 2 && showSource ? (
        <Text numberOfLines={1} style={styles.source}>
          {showSource}
        </Text>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flexShrink: 1, rowGap: getPt(6) },
  // A button may stand beside it.
  clipped: { overflow: 'hidden' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: getPt(6) },
  label: { fontSize: FontSizes.f18, fontWeight: 'bold' },
  figure: { lineHeight: getPt(44) },
  smallFigure: { lineHeight: getPt(36) },
  gray: { color: Colors.text.tipsGray },
  sales: { flexDirection: 'row', alignItems: 'center' },
  sold: { fontSize: FontSizes.f20, color: Colors.text.tipsGray },
  hot: { width: getPt(26), height: getPt(26) },
  memberRow: { flexDirection: 'row', alignItems: 'center', height: PILL_HEIGHT },
  memberPrice: { fontWeight: '500', color: Colors.text.titleGray },
  source: { fontSize: FontSizes.f20, color: Colors.priceRed },
  placeHolder: { width: getPt(54), height: PILL_HEIGHT }
})
