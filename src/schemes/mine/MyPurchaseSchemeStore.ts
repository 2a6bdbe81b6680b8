/*
 * Keeps the user's saved schemes for a page to observe: loads them, removes them and gets the info
 * for sharing one. The three requests go through one private method that clears the error and
 * counts what is under way. The visible list is derived from the last loaded list minus the
 * removed ids, so loads and removals may finish in either order.
 */
import { action, observable, observableRef, runInAction } from 'mobx'
import { injected } from '../../foundation/inject/points'
import { checkRecords } from '../../foundation/net/checks'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { latestGuard } from '../../foundation/stores/latest'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import type { FetchRequest } from '../../foundation/types'
import { timeText } from '../../foundation/util/timeText'
import type { SchemeShareInfo } from '../store/schemeReplies'
import { resultOf } from '../store/schemeRequests'

export interface MySchemeItem {
  programmeId: number
  /** The official set that it was made from. */
  setsId: number
  programmeName?: string
  /** A time from the service, its text in the store. */
  updateTime?: number | string
  selectedTotalSkuNum?: number
}

declare global {
  interface PortableApiResults {
    MY_SCHEME_LIST: MySchemeItem[] | null
    REMOVE_SCHEME: boolean | null
    PACKAGE_SHARE_INFO: SchemeShareInfo | null
  }
}

/** The shopper reads the message, then sees the card go. */
const REMOVAL_DELAY = 600

/** The schemes that the user has saved. */
export class MyPurchaseSchemeStore extends PortableBaseStore {
  @observable accessor isError = false
  @observableRef private accessor loaded: MySchemeItem[] | undefined
  /** A list that was asked for before a deletion still has the scheme. */
  @observableRef private accessor removedIds: number[] = []
  /**
   * A count and not a flag, since a removal can run beside a fetch; loading ends when the last one
   * is answered.
   */
  @observable private accessor requests = 0
  private readonly shareInfoObj = new Map<number, SchemeShareInfo>()
  private readonly begin = latestGuard()

  get list() {
    return (this.loaded ?? []).filter(({ programmeId }) => !this.removedIds.includes(programmeId))
  }

  get isInitData() {
    return this.loaded !== undefined
  }

  get isLoading() {
    return this.requests > 0
  }

  async fetchList() {
    const isLatest = this.begin()
    const list = await this.ask({ url: PortableApiCatalog.MY_SCHEME_LIST, others: { check: checkRecords } })
    // A newer fetch has begun, so this reply must touch neither the list nor the error.
    if (!isLatest()) return
    runInAction(() => {
      // A failed fetch sets the error and leaves the earlier list in place. In a good one, a time
      // that gives no text becomes '--'.
      this.isError = !list
      if (list)
        this.loaded = list.map((item) => ({
          ...item,
          updateTime: timeText(item.updateTime, 'YYYY-MM-DD hh:mm') || '--'
        }))
    })
  }

  async getShareInfo(setsId: number) {
    const request = { url: PortableApiCatalog.PACKAGE_SHARE_INFO, queryString: { comboId: setsId } } as const
    // Keyed by set, so two schemes made from one set share a single reply. Only a reply with
    // content is kept; after a failure the next call asks again.
    const info = this.shareInfoObj.get(setsId) ?? (await this.ask({ ...request, others: { barLoading: true } }))
    if (info) this.shareInfoObj.set(setsId, info)
    else injected.hint.toast('获取分享信息失败')
    return info
  }

  async remove(programmeId: number) {
    const url = PortableApiCatalog.REMOVE_SCHEME
    const isRemoved = await this.ask({ url, method: 'post', queryString: { programmeId } })
    injected.hint.toast(isRemoved ? '删除成功' : '删除失败')
    if (isRemoved) setTimeout(() => this.drop(programmeId), REMOVAL_DELAY)
  }

  @action private drop(programmeId: number) {
    // A new array is needed, because a reference observable does not notice a push.
    this.removedIds = [...this.removedIds, programmeId]
  }

  private async ask<Url extends string>(request: FetchRequest<Url>) {
    runInAction(() => {
      this.isError = false
      this.requests++
    })
    const result = await resultOf(request)
    runInAction(() => this.requests--)
    return result
  }
}
