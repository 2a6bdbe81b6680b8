/*
 * Puts a title with tag, rule and link above the products of a campaign, and a thin line below
 * them. It doesn't know how a product looks: the caller's `renderProduct` draws each one.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'
import { CartCampaignTag } from './CartCampaignTag'
import { CartLink } from './CartLink'
import type { CartCommodity, CartSubGroup } from './model/viewModel'

interface CartCampaignGroupViewProps extends Pick<CartSubGroup, 'campaingn' | 'tag' | 'name' | 'rightText'> {
  products: CartCommodity[]
  isEditMode?: boolean
  /**
   * Leaves out the line below the products.
   */
  noLine?: boolean
  /**
   * Goes straight to `map`, so the element that it returns needs its own `key`.
   */
  renderProduct: (line: CartCommodity) => ReactNode
  onCoudanPress?: () => void
}

/** The lines of one campaign, under its rule. Without `campaingn` the lines stand alone. */
export function CartCampaignGroupView(props: CartCampaignGroupViewProps) {
  // Edit mode takes away just the link of the title; tag and name stay. A group without a campaign
  // still gets its closing line unless `noLine` is set.
  const { campaingn, tag, name, rightText, products, isEditMode, noLine, renderProduct, onCoudanPress } = props
  return (
    <View>
      {campaingn && (
        <View style={styles.title}>
          <CartCampaignTag desc={tag} />
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {!isEditMode && <CartLink text={rightText} color={Colors.priceRed} onPress={onCoudanPress} />}
        </View>
      )}
      {products.map(renderProduct)}
      {!noLine && <View style={styles.divider} />}
    </View>
  )
}

/**
 * Title and divider share the insets of 80 on the left and 24 on the right. Change them together,
 * or the line no longer starts below the tag.
 */
const styles = StyleSheet.create({
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(12),
    height: getPt(66),
    paddingTop: getPt(32),
    paddingLeft: getPt(80),
    paddingRight: getPt(24)
  },
  name: { flex: 1, fontSize: FontSizes.f24, color: Colors.text.contentGray },
  divider: {
    height: StyleSheet.hairlineWidth,
    marginTop: getPt(8),
    marginLeft: getPt(80),
    marginRight: getPt(24),
    backgroundColor: Colors.divider.dividerGray
  }
})
