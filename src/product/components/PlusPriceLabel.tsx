/*
 * Draws a price and the picture of the ZODA member label as one row that can be pressed. The row
 * doesn't look at whether there is a price, so the label stands even without one, and it's up to
 * the caller to leave the component out.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { Price } from '../../kit/cards/Price'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, type ViewStyle } from '../../toolkit'

interface PlusPriceLabelProps {
  plusPrice?: number
  /**
   * Without it the row still has a press handler, which then does nothing.
   */
  onPriceLabelPress?: () => void
  style?: StyleProp<ViewStyle>
  /** Takes the place of the price's own colour. */
  priceColor?: StyleProp<TextStyle>
}

/** What ZODA members pay. */
export function PlusPriceLabel({ plusPrice, onPriceLabelPress, style, priceColor }: PlusPriceLabelProps) {
  // Later styles win in both lists, so `style` can replace parts of the row's own layout, its
  // height of 42 included.
  return (
    <TouchableOpacity style={[styles.row, style]} onPress={() => onPriceLabelPress?.()}>
      <Price value={plusPrice} size={30} signSize={24} style={[styles.price, priceColor]} />
      <BaseImage source={pictures.plusPriceLabel} accessibilityLabel="ZODA会员价" style={styles.label} />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: getPt(8), height: getPt(42) },
  price: { fontWeight: '500', color: Colors.color_3A3B3D },
  label: { width: getPt(62), height: getPt(24) }
})
