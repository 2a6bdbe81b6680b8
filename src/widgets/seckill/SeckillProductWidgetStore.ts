/*
 * Loads seckill products, either by campaign id or through the first venue, and turns them into
 * card records. Both ways pass each reply through `filterData`, which tells the shopper about a
 * problem and hands on the result. `fetchData` then stores the records, calls back and answers
 * whether there were any.
 */
import { observableRef, runInAction } from 'mobx'
import { injected } from '../../foundation/inject/points'
import { type Outcome, readOutcome } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { latestGuard } from '../../foundation/stores/latest'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import { type SeckillModuleProduct, type SeckillProductItem, WidgetHandlerSecKill } from './WidgetHandlerSecKill'

declare global {
  interface PortableApiResults {
    SECKILL_PRODUCT_BY_IDS: SeckillModuleProduct[] | null
  }
}

export class SeckillProductWidgetStore extends PortableBaseStore {
  @observableRef accessor dataList: SeckillProductItem[] = []
  private readonly begin = latestGuard()

  /**
   * Without campaigns, the products of the current venue. A request that fails on its way calls nobody. Answers whether
   * there are products.
   */
  async fetchData(campaignIds: string[] | undefined, onResult: (records?: SeckillProductItem[]) => void) {
    const isLatest = this.begin()
    try {
      // An empty list of ids counts as none and goes to the venues.
      const products = await (campaignIds?.length ? this.fetchDataByIds(campaignIds) : this.fetchDataByVenues())
      // Checked before the state is touched, so an overtaken answer changes nothing.
      if (!isLatest()) return true
      const records = WidgetHandlerSecKill.handleSeckillProductData(products)
      // Code after an await is outside any MobX action, so the change needs one of its own.
      runInAction(() => {
        this.dataList = records ?? []
      })
      // Also called without records when the reply held no products, which lets the caller keep
      // what it shows.
      onResult(records)
      return Boolean(records)
    } catch (error) {
      this._handleError(error)
      return false
    }
  }

  private async fetchDataByIds(campaignIds: string[]) {
    const queryString = { campaignIds: campaignIds.join(',') }
    const reply = await injected.http.fetch({ url: PortableApiCatalog.SECKILL_PRODUCT_BY_IDS, queryString })
    return this.filterData(readOutcome(reply))
  }

  private async fetchDataByVenues() {
    const venues = await injected.http.fetch({ url: PortableApiCatalog.SECKILL_VENUES_LIST })
    // Only the first venue counts. Without its cluster there is nothing to ask for, and undefined
    // ends as no products.
    const clusterId = this.filterData(readOutcome(venues))?.[0]?.clusterId
    if (!clusterId) return undefined
    const queryString = { clusterId }
    const reply = await injected.http.fetch({ url: PortableApiCatalog.SECKILL_VENUES_PRODUCT_LIST, queryString })
    return this.filterData(readOutcome(reply))
  }

  /**
   * It does not throw for these two kinds: the shopper gets a hint, and a missing result is
   * treated further on like an empty list.
   */
  private filterData<Envelope>({ kind, desc, result }: Outcome<Envelope>) {
    if (kind === 'noReply') injected.hint.toast('服务器出错, 请稍后再试~')
    if (kind === 'refusal' && desc) injected.hint.toast(desc)
    return result
  }
}
