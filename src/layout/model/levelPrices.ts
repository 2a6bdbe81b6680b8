import type { CommodityItem } from './viewModels'

/** What one card of the list has, the others leave room for. */
export function levelPrices(items: CommodityItem[]) {
  const hasSecondPrice = (item: CommodityItem) => Boolean(item.plusVIPPrice || item.plusVIPDeduction)
  const someSecondPrice = items.some(hasSecondPrice)
  const someDeletedPrice = items.some((item) => item.deletePrice)
  return items.map((item) => ({
    ...item,
    ...(someSecondPrice && !hasSecondPrice(item) && { needMovePriceUI: true }),
    ...(someDeletedPrice && !item.deletePrice && { deletePriceHolder: true })
  }))
}
