import { action, observable, observableRef, runInAction } from 'mobx'
import type { StorageKey } from '../../../foundation/inject/points'
import { staleWhileRevalidate } from '../../../foundation/storage/staleWhileRevalidate'
import { BaseStore } from '../../../foundation/stores/BaseStore'
import { latestGuard } from '../../../foundation/stores/latest'
import { sameByJson } from '../../../foundation/util/values'

/** One level of the catalogue: the stored copy at once, then the service's list. Only a success is stored. */
export class CatalogList<Item> extends BaseStore {
  /** Without a value until there is a copy or a reply. */
  @observableRef accessor items: Item[] | undefined
  /** Without a value until the first load. */
  @observable accessor isLoading: boolean | undefined
  private readonly begin = latestGuard()
  private key?: string

  /** The reply of a load that another has overtaken is still stored under its own key. */
  @action async load(key: StorageKey, fetch: () => Promise<Item[] | null | undefined>) {
    const isLatest = this.begin()
    if (String(key) !== this.key) this.items = undefined
    this.key = String(key)
    this.isLoading = true
    this._cleanError()
    try {
      await staleWhileRevalidate(
        key,
        async () => (await fetch()) ?? [],
        (items) => isLatest() && this.show(items)
      )
    } catch (error) {
      if (isLatest()) this._handleError(error)
    }
    runInAction(() => {
      if (isLatest()) this.isLoading = false
    })
  }

  @action private show(items: Item[]) {
    if (!sameByJson(items, this.items)) this.items = items.filter(Boolean)
  }
}
