/*
 * Draws the plain price row on white: the regular price, the PLUS price label and the number sold.
 * The last two appear only for a value other than 0.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { Price } from '../../../kit/cards/Price'
import { StyleSheet, Text, View } from '../../../toolkit'
import { PlusPriceLabel } from '../../components/PlusPriceLabel'

interface OrdinaryPriceSectionProps {
  oriPrice?: number
  plusPrice?: number
  salesNum?: number
  onPriceLabelPress?: () => void
}

/**
 * The conditions are ternaries ending in null, since a bare && on a number would hand the 0 itself
 * on as a child. The label receives the press handler unchanged.
 */
export function OrdinaryPriceSection({ oriPrice, plusPrice, salesNum, onPriceLabelPress }: OrdinaryPriceSectionProps) {
  return (
    <View style={styles.section}>
      <Price value={oriPrice} size={52} signSize={32} style={styles.price} />
      {plusPrice ? <PlusPriceLabel plusPrice={plusPrice} onPriceLabelPress={onPriceLabelPress} /> : null}
      {salesNum ? <Text style={styles.sold}>{readable`已售${salesNum}`}</Text> : null}
    </View>
  )
}

/**
 * With its automatic margin the sales figure stays at the right end, whether or not the label is
 * drawn.
 */
const styles = StyleSheet.create({
  section: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: getPt(16),
    paddingHorizontal: getPt(32),
    paddingTop: getPt(24),
    backgroundColor: Colors.white
  },
  price: { fontWeight: '600' },
  sold: { marginLeft: 'auto', fontSize: getPt(26), color: Colors.text.tipsGray }
})
