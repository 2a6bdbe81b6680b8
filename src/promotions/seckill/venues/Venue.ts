/*
 * Joins the slots with a products store for each and loads them in two steps: first the slots,
 * then the products of all slots side by side. `isLoading` and `hasFailed` sum up both steps, so a
 * page can treat the venue as one thing.
 */
import { observable, observableRef, runInAction } from 'mobx'
import type { RequestOptions } from '../../../foundation/types'
import type { SlotHeader, VenueTab } from './SecKillVenuesHandler'
import { SeckillVenuesStore } from './SeckillVenuesStore'

export interface Slot extends VenueTab {
  header?: SlotHeader
  products: SeckillVenuesStore
}

/** The slots with the products of each. */
export class Venue {
  readonly store = new SeckillVenuesStore()
  @observableRef accessor slots: Slot[] = []
  @observable private accessor productLoads = 0

  get isLoading() {
    return this.store.isLoading !== false || this.productLoads > 0
  }

  /** One failed slot is enough. */
  get hasFailed() {
    return Boolean(this.store.errorMsg) || this.slots.some(({ products }) => products.errorMsg)
  }

  /** Answers as `fetchTabList` does, without waiting for the products. */
  async load(options?: RequestOptions) {
    const answer = await this.store.fetchTabList(options)
    // After a failure the earlier slots stay. An empty answer goes on from here and clears them.
    if (!answer && !this.store.isEmpty) return undefined
    const slots = (this.store.tabList ?? []).map((tab) => ({
      ...tab,
      header: this.store.getVenueObjById(tab.clusterId),
      products: this.productsOf(tab.clusterId) ?? new SeckillVenuesStore()
    }))
    runInAction(() => {
      this.slots = slots
    })
    for (const slot of slots) this.loadProducts(slot, options)
    return answer
  }

  /** A slot's products stay until the new ones are there. */
  private productsOf(id: number) {
    const products = this.slots.find(({ clusterId }) => clusterId === id)?.products
    // A store with an error is given up for a new one, so the old error doesn't outlast the retry.
    return products?.errorMsg ? undefined : products
  }

  private async loadProducts({ clusterId, header, products }: Slot, options?: RequestOptions) {
    if (!header?.status) return
    // A count rather than a flag, because the slots load at the same time and the first to finish
    // must not end the loading.
    runInAction(() => this.productLoads++)
    await products.fetchProductList(clusterId, header.status, options)
    runInAction(() => this.productLoads--)
  }
}
