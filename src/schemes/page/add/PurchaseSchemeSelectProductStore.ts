import { action, observableRef } from 'mobx'
import { latestGuard } from '../../../foundation/stores/latest'
import { PortableBaseStore } from '../../../foundation/stores/PortableBaseStore'
import { identityStore } from '../../../shell/identity/identityStore'
import { isBuyable, quantityAfter, readProduct, type SchemeSku } from '../../store/SchemeSkuUtil'
import { categoryStatusConfig, type SkuChange, skuChangeConfig } from '../../store/schemeConfig'
import { type SchemeCategory, skusOf } from '../../store/schemeLists'
import { askProducts } from '../../store/schemeRequests'

/** "dropped": a newer load has begun since, or the dialog has been closed. */
type ProductLoad = 'published' | 'offline' | 'failed' | 'dropped'

/** The products of one category that could be added to a scheme, and which of them are ticked. */
export class PurchaseSchemeSelectProductStore extends PortableBaseStore {
  @observableRef accessor addProductList: SchemeSku[] = []
  private readonly begin = latestGuard()

  get selectProductList() {
    return this.addProductList.filter(({ check }) => check)
  }

  /** Offers what can be bought and isn't in that category of `categorySelectedList` yet. */
  async fetchProductList(categoryId: number, categorySelectedList: SchemeCategory[]): Promise<ProductLoad> {
    const isLatest = this.begin()
    const reply = await askProducts(categoryId, { modalLoading: true })
    if (!isLatest()) return 'dropped'
    if (!reply) return 'failed'
    const held = skusOf(categorySelectedList.filter((one) => one.categoryId === categoryId)).map(({ skuId }) => skuId)
    const products = (reply.products ?? []).map((product) => readProduct(product, identityStore))
    this.offer(products.filter((sku) => isBuyable(sku) && !held.includes(sku.skuId)))
    return reply.categoryStatus === categoryStatusConfig.PUBLISHED ? 'published' : 'offline'
  }

  readonly updateSku = (change: SkuChange) => {
    const changed = (sku: SchemeSku) =>
      change.type === skuChangeConfig.CHECK
        ? { ...sku, check: change.status }
        : { ...sku, quantity: quantityAfter(sku.quantity, change) }
    this.offer(this.addProductList.map((sku) => (sku.skuId === change.skuId ? changed(sku) : sku)))
  }

  reset() {
    this.begin()
    this.offer([])
  }

  @action private offer(products: SchemeSku[]) {
    this.addProductList = products
  }
}
