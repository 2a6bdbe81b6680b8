import { isBuyable, type SchemeSku } from './SchemeSkuUtil'

/** The total of each SKU over all categories and spaces of a scheme. Its other fields are those of its first row. */
export class SkuManager {
  private readonly totals = new Map<number, SchemeSku>()

  get skuInfo(): ReadonlyMap<number, SchemeSku> {
    return this.totals
  }

  /** What an order of the scheme holds, by rising id. */
  get buyable() {
    return [...this.totals.values()].filter((sku) => isBuyable(sku) && sku.quantity).sort((a, b) => a.skuId - b.skuId)
  }

  setSkuData(skuId: number, sku: SchemeSku) {
    if (this.totals.has(skuId)) this.addSkuQuantity(skuId, sku.quantity)
    else this.totals.set(skuId, sku)
  }

  setSkuDataByGroup(skus: SchemeSku[]) {
    for (const sku of skus) this.setSkuData(sku.skuId, sku)
  }

  removeSkuByGroup(skus: SchemeSku[]) {
    for (const { skuId, quantity } of skus) this.reduceSkuQuantity(skuId, quantity)
  }

  addSkuQuantity(skuId: number, count: number) {
    const total = this.totals.get(skuId)
    if (total) this.totals.set(skuId, { ...total, quantity: total.quantity + count })
  }

  reduceSkuQuantity(skuId: number, count: number) {
    const total = this.totals.get(skuId)
    if (total && total.quantity <= count) this.totals.delete(skuId)
    else this.addSkuQuantity(skuId, -count)
  }

  updateSkuQuantity(skuId: number, before: number, after: number) {
    this.addSkuQuantity(skuId, after - before)
  }

  reset() {
    this.totals.clear()
  }
}
