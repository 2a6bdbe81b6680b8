import { type Id, sameId } from '../../foundation/util/ids'
import { toYuan } from '../../foundation/util/money'
import type { RefundableGoods, RefundableSku, RefundPurchaseLine } from './refundRecords'

/** One SKU of a refund, as every after-sales screen shows it. */
export interface RefundGoodsEntry {
  key: Id
  name?: string
  count: number
  mainImg?: string
  specification: string
}

type NamedLine = Pick<RefundPurchaseLine, 'skuId' | 'quantity' | 'skuName' | 'productUrl' | 'specification'>

export const goodsEntryOf = (line: NamedLine): RefundGoodsEntry => ({
  key: line.skuId,
  name: line.skuName,
  count: line.quantity,
  mainImg: line.productUrl,
  specification: line.specification?.join(' ') ?? ''
})

export const totalCountOf = (goods: readonly { count: number }[]) => goods.reduce((sum, { count }) => sum + count, 0)

const openItemsOf = (sku: RefundableSku) => (sku.skuItemList ?? []).filter(({ serviceOrderId }) => !serviceOrderId)

/**
 * What a new application covers: every item of the order that belongs to no refund yet, or of one SKU. The amount is in
 * yuan.
 */
export function refundableOf(goods: RefundableGoods, skuId?: Id) {
  const skuList = (goods.skuList ?? []).filter((sku) => !skuId || sameId(sku.skuId, skuId))
  const items = skuList.flatMap(openItemsOf)
  const fen = items.reduce((sum, item) => sum + Number(item.paymentPrice ?? 0) + Number(item.deliveryPrice ?? 0), 0)
  return {
    goods: skuList
      .filter((sku) => openItemsOf(sku).length > 0)
      .map((sku) => goodsEntryOf({ ...sku, skuName: sku.name })),
    itemIds: items.map(({ vmOrderSkuItemId }) => vmOrderSkuItemId),
    amount: toYuan(fen)
  }
}
