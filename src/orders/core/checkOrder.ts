/*
 * Checks an order's amounts, its address and its four lists of goods lines, in that order, and
 * stops at the first fault.
 */
import { checkAmounts } from '../../foundation/net/checkAmounts'
import { checkAddress, checkRecords } from '../../foundation/net/checks'
import type { OrderRecord } from '../orderRecords'

/** Throws at an order that no screen could draw. */
export function checkOrder(order: OrderRecord) {
  checkAmounts(order)
  checkAddress(order)
  const { orderSkuInfoList, skuInfoList, giftInfoList, equalitySkuList } = order
  for (const lines of [orderSkuInfoList, skuInfoList, giftInfoList, equalitySkuList]) {
    checkRecords(lines ?? [])
    // Missing or null specifications pass as an empty list, but a bare string throws.
    if (lines?.some(({ specifications }) => !Array.isArray(specifications ?? [])))
      throw new TypeError('No list of specifications')
  }
}
