/*
 * Loads one campaign's wins in pages and keeps which of them is folded open. Each page is checked,
 * then passes through `handleList`, which makes it fit for the cards.
 */
import { actionBound, observable } from 'mobx'
import { appConf } from '../../foundation/bridge/appConf'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { BaseListStore } from '../../foundation/stores/BaseListStore'
import { ListAdapter } from '../../foundation/stores/ListAdapter'
import type { Id } from '../../foundation/util/ids'
import type { LotteryWinningRecord, WinningPrizeInfo } from '../lottery/lotteryRecords'
import { checkWins } from '../lottery/lotteryService'
import { withShowName } from '../lottery/prizes'

/**
 * A win whose prize is certain to be there, so cards can read it without a null test; `handleList`
 * sees to that.
 */
export type Win = LotteryWinningRecord & { prizeInfo: WinningPrizeInfo }

const PAGE_SIZE = 15
const OWN_WINS = 1

/** What the shopper has won in one campaign. */
export class LotteryRecordListStore extends BaseListStore<Win> {
  override readonly listAdapter = new ListAdapter<Win>(this)

  /** The win whose fold-out the shopper has opened; null once they have closed it. */
  @observable private accessor chosenId: Id | null | undefined

  constructor(private readonly expandTheFirst = false) {
    super()
  }

  /**
   * Undefined means untouched, null means closed. With `expandTheFirst` and a first win 5, this
   * gives 5; pressing 5 stores null, so it stays closed, and pressing 7 gives 7.
   */
  get showAdditionId() {
    const isUntouched = this.chosenId === undefined
    return (isUntouched && this.expandTheFirst ? this.dataList[0]?.winningRecordId : this.chosenId) ?? null
  }

  @actionBound handleAddition(winningRecordId: Id) {
    this.chosenId = winningRecordId === this.showAdditionId ? null : winningRecordId
  }

  fetchList(campaignId: Id) {
    return this.listAdapter.fetchDataList(
      ApiCatalog.LOTTERY_RECORD_LIST(campaignId),
      PAGE_SIZE,
      { type: OWN_WINS, sourceChannel: appConf.sourceChannel },
      ({ result }) => this.handleList(result?.list ?? []),
      { encrypt: true, check: checkWins }
    )
  }

  handleList(list: (LotteryWinningRecord | null)[]): Win[] {
    // Null records and those without a prize drop out, so a page may yield fewer wins than it
    // brought.
    return list.flatMap((record) => (record?.prizeInfo ? { ...record, prizeInfo: withShowName(record.prizeInfo) } : []))
  }
}
