/*
 * Fetches picture, attributes and name of goods by SKU id and gathers them in one observable map.
 * `requestSkuImg` sends the ids, and its answer goes either to `learn` or to the error handling of
 * the base store. The single exported instance shares the map with everything that imports it.
 */
import { action, observableRef } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkRecords } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'

interface SkuImageRecord {
  id: number
  mainImg: string
  specification: string
  name: string
}

declare global {
  interface ApiResults {
    REQUEST_SKU_IMAGE: SkuImageRecord[] | null
  }
}

interface SkuImage {
  img: string
  attrs: string
  name: string
}

/** How goods look that a refund or an invoice names only by their SKU id. What it has learned stays for the run. */
class SkuImgStore extends BaseStore {
  @observableRef accessor skuImageObj: Readonly<Record<number | string, SkuImage | undefined>> = {}

  async requestSkuImg(skuIds: (number | string)[]) {
    if (skuIds.length === 0) return
    const call = httpClient.post(ApiCatalog.REQUEST_SKU_IMAGE, null, { skuIds }, { check: checkRecords })
    const { ok, result, error } = await outcomeOf(call)
    if (ok) this.learn(result ?? [])
    else this._handleError(error)
  }

  @action private learn(skus: SkuImageRecord[]) {
    this._cleanError()
    // A SKU that is known already keeps its first entry, even if the service now tells another
    // name.
    const entries = skus
      .filter(({ id }) => !this.skuImageObj[id])
      .map(({ id, mainImg, specification, name }) => [id, { img: mainImg, attrs: specification, name }])
    // Only the reference is observed, so new entries need a new object. With nothing new the old
    // one stays, and observers are not woken.
    if (entries.length > 0) this.skuImageObj = { ...this.skuImageObj, ...Object.fromEntries(entries) }
  }
}

export const skuImgStore = new SkuImgStore()
