/*
 * Holds the data behind the groups section and its windows. The two list stores leave fetching and
 * paging to a ListAdapter and have the handler turn raw records into rows. The third store loads a
 * single group, with its members and the server's clock, for the window in which the shopper may
 * join it.
 */
import { observable, observableRef } from 'mobx'
import { ApiCatalog } from '../../../../foundation/net/ApiCatalog'
import { checkRecords } from '../../../../foundation/net/checks'
import { httpClient } from '../../../../foundation/net/httpClient'
import { outcomeOf } from '../../../../foundation/net/outcome'
import { BaseListStore } from '../../../../foundation/stores/BaseListStore'
import { ListAdapter } from '../../../../foundation/stores/ListAdapter'
import type { Query } from '../../../../foundation/types'
import { serverNow } from '../../../../foundation/util/serverNow'
import { GroupReplyStore } from '../../GroupReplyStore'
import type { GroupMemberInfo, OngoingGroupRecord } from '../../groupRecords'
import type { GroupPurchaseProductDetailHandler as Handler } from '../GroupPurchaseProductDetailHandler'

export interface OngoingGroup extends OngoingGroupRecord {
  /** When it closes. */
  endTime?: number
  /** The one that the list was loaded for. The shopper may have chosen another size since. */
  campaignId: number
}

/**
 * Derived from the handler, so a change to what it returns reaches the rows through the type
 * checker.
 */
export type WinnerRow = ReturnType<Handler['handleWinList']>[number]

const PAGE_SIZE = 10

export class CurrentGroupPurchaseListStore extends BaseListStore<OngoingGroup> {
  override readonly listAdapter = new ListAdapter<OngoingGroup>(this)

  constructor(private readonly handler: Handler) {
    super()
  }

  /**
   * Each row is stamped with the campaignId of this call. After a load for campaign 5, its rows
   * still say 5 even if the shopper has moved on to 6. A missing result counts as an empty list.
   */
  fetchList(campaignId: number, params: Query) {
    return this.listAdapter.fetchDataList(
      ApiCatalog.CURRENT_GROUP_PURCHASE_LIST(campaignId),
      PAGE_SIZE,
      params,
      ({ result }) =>
        this.handler.handleGroupList(result ?? [], serverNow()).map((group) => ({ ...group, campaignId })),
      { check: checkRecords }
    )
  }
}

export class LotteryWinnerListStore extends BaseListStore<WinnerRow> {
  override readonly listAdapter = new ListAdapter<WinnerRow>(this)

  constructor(private readonly handler: Handler) {
    super()
  }

  fetchList(campaignId: number) {
    // The reply wraps its rows in a list field here; a missing wrapper or list gives no rows.
    return this.listAdapter.fetchDataList(ApiCatalog.LOTTERY_WINNER_LIST, PAGE_SIZE, { campaignId }, ({ result }) =>
      this.handler.handleWinList(result?.list ?? [])
    )
  }
}

/** One group that the shopper thinks of joining. */
export class SpecificGroupPurchaseInfoStore extends GroupReplyStore {
  /**
   * Zero means that no reply has come yet, and the window shows its loading icon on that ground.
   */
  @observable accessor currentServerTime = 0
  @observable accessor groupRemainNumber = 0
  @observable accessor groupPayEndTime = 0
  @observableRef accessor groupMemberList: GroupMemberInfo[] = []

  async fetchData(groupId: number) {
    // A call during a running load is dropped and not queued.
    if (this.isLoading) return
    const call = httpClient.get(ApiCatalog.SPECIFIC_GROUP_PURCHASE_INFO(groupId))
    await this.load(outcomeOf(call), ({ currentTime, groupInfo, memberInfoList }) => {
      this.currentServerTime = currentTime
      // A reply without members keeps those already known.
      this.groupMemberList = memberInfoList ?? this.groupMemberList
      // The clock and the members are already updated by now; without groupInfo the places left
      // and the end time keep their former values.
      if (!groupInfo) return
      this.groupRemainNumber = groupInfo.remainingNumber
      this.groupPayEndTime = groupInfo.endTime
    })
  }
}
