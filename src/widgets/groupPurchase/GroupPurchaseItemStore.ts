/*
 * Loads how far group purchases are, keyed by campaign id. Widgets hand in ids, the base class
 * keeps them together with the records, and each batch it asks for becomes one request here.
 */
import { injected } from '../../foundation/inject/points'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import type { GroupPurchaseItemStatus, Stamped } from '../../layout/store/widgetStores'
import { type Batch, BatchedRecordsStore } from '../BatchedRecordsStore'

declare global {
  interface PortableApiResults {
    GET_GROUP_ITEM_STATUS: Omit<GroupPurchaseItemStatus, keyof Stamped>[] | null
  }
}

/** How far the group purchases of one page are. */
export class GroupPurchaseItemStore extends BatchedRecordsStore<GroupPurchaseItemStatus> {
  get groupPurchaseItems() {
    return this.records
  }

  setCampaignIds(ids?: number[]) {
    this.setIds(ids)
  }

  concatCampaignIds(ids?: number[]) {
    this.concatIds(ids)
  }

  protected override async fetchBatch(ids: number[]): Promise<Batch<GroupPurchaseItemStatus>> {
    const { result, error, envelope } = await outcomeOf(
      injected.http.fetch({ url: PortableApiCatalog.GET_GROUP_ITEM_STATUS, queryString: { defIds: ids.join(',') } })
    )
    // A null result counts as a failure, while an empty array is a success without records.
    if (!Array.isArray(result)) return { error: error ?? envelope }
    // Empty entries go before campaignId is read, and Number gives numeric keys like the ids asked
    // for.
    return { records: result.filter(Boolean).map((status) => [Number(status.campaignId), status]) }
  }
}
