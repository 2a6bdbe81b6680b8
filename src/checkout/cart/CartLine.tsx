/*
 * Renders one line of the cart as a `CartCommodityRow` and turns the row's presses into calls on
 * the store, with a click report sent first for deleting, changing the quantity and opening the
 * product. An invalid line gets nothing but a delete press. In edit mode the checkbox shows and
 * changes the mark for deletion instead of the selection for the order. The component is memoised,
 * and its comparison leaves the store out, so a new store alone does not draw the line again.
 */
import { memo } from 'react'
import { sameByJson } from '../../foundation/util/values'
import { Toast } from '../../shell/overlay/Toast'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { CartCommodityRow } from './CartCommodityRow'
import { openProduct } from './cartNavigation'
import type { CartCommodity, ValidCommodity } from './model/viewModel'
import { type QuantityChange, quantityChange } from './QuantityStepper'
import type { ShoppingCartStore } from './ShoppingCartStore'

/** The same for all lines, and for as long as their page lives. */
export interface CartLineOwner {
  store: ShoppingCartStore
  onChangeCampaign: (line: ValidCommodity) => void
  onNewcomerLimit: () => void
}

interface CartLineProps extends CartLineOwner {
  line: CartCommodity
  /**
   * Place of the line's group in the cart; marks for deletion are set under it.
   */
  groupIndex: number
  /** It has the price for newcomers. */
  isNew?: boolean
  isEditMode: boolean
  /** It is marked for deletion. */
  isMarked?: boolean
}

function reportQuantity(sku_id: number, updatenumber: number, kind: QuantityChange) {
  // A typed number is reported together with its value, a step only with the sku. Whatever is
  // neither TYPED nor REDUCE counts as an increase.
  if (kind === quantityChange.TYPED) reportClick(categoryConf.CART_MODIFY_NUMBER, { sku_id, updatenumber })
  else reportClick(kind === quantityChange.REDUCE ? categoryConf.CART_REDUCE : categoryConf.CART_INCREASE, { sku_id })
}

/** Every change builds the whole cart anew, so lines are compared by value. */
const isSameLine = ({ store: _before, ...a }: CartLineProps, { store: _now, ...b }: CartLineProps) => sameByJson(a, b)

/** What a line of the cart shows, and what its presses do. */
export const CartLine = memo(function CartLine(props: CartLineProps) {
  const { store, line, groupIndex, isNew, isEditMode, isMarked = false } = props
  const { skuId } = line
  const remove = () => {
    reportClick(categoryConf.CART_DELETE, { sku_id: skuId })
    store.removeItem(skuId)
  }
  // Returning here also narrows the type: below this point `line` is a `ValidCommodity`, which
  // `onChangeCampaign` requires.
  if (line.isInvalid) return <CartCommodityRow {...line} scrollEnabled={!isEditMode} onDeletePress={remove} />

  // Spread after the line, so these win over its own fields: a newcomer's line has a stock of 1
  // whatever stock the line brings.
  const terms = isNew
    ? { stock: 1, price: line.giftPrice, priceTag: '新人价', onQuantityOverFlow: props.onNewcomerLimit }
    : { price: line.showPrice, onQuantityOverFlow: () => Toast.show('超出库存') }
  return (
    <CartCommodityRow
      {...line}
      {...terms}
      checked={isEditMode ? isMarked : Boolean(line.checked)}
      scrollEnabled={!isEditMode}
      canChangeCampaign={!isNew && !isEditMode && (line.campaignIds?.length ?? 0) > 1}
      onQuantityChange={(quantity, kind) => {
        reportQuantity(skuId, quantity, kind)
        // The store's answer goes back to the row.
        return store.setProductQuantity(skuId, quantity)
      }}
      onItemSelectionPress={(isOn) =>
        isEditMode ? store.editSku(groupIndex, skuId, isOn) : store.setProductSelection(skuId, isOn)
      }
      onChangeCampaignPress={() => props.onChangeCampaign(line)}
      onItemPress={() => {
        reportClick(categoryConf.CART_TO_DETAIL, { sku_id: skuId })
        openProduct(skuId)
      }}
      onDeletePress={remove}
    />
  )
}, isSameLine)
