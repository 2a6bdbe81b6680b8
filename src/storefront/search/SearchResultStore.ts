import { action, computed, observableRef } from 'mobx'
import { identityStore } from '../../shell/identity/identityStore'
import { SearchStore } from './SearchStore'
import { searchCards } from './searchCards'
import type { SearchParams } from './searchRecords'

type PageInfo = Pick<SearchParams, 'sortFiled' | 'sortType' | 'req'>

/** The results of one word, in the order and with the filter that the shopper has chosen last. */
export class SearchResultStore extends SearchStore {
  @observableRef accessor pageInfo: PageInfo = { sortFiled: 'general', sortType: 'asc' }

  constructor(private readonly queryStr: string) {
    super()
  }

  @computed get cards() {
    const { isNewbie, isPlusMember } = identityStore
    const isStockOnly = Boolean(this.pageInfo.req?.hasStock)
    return searchCards(this.dataList.filter(Boolean), { isNewbie, isPlusMember, isStockOnly })
  }

  /** Loads the first page. Whatever is still on its way gives way to it. */
  @action search(change?: PageInfo) {
    this.pageInfo = { ...this.pageInfo, ...change }
    return this.searchProduct({ queryStr: this.queryStr, ...this.pageInfo })
  }
}
