/*
 * Holds the coin balance, the loaded movements and the chosen filter for the coin list page.
 * Movements go through the list adapter, which works on this store, and are regrouped by month
 * whenever they change. The balance has its own request and its own error flag, so either part can
 * fail without touching the other.
 */
import { actionBound, computed, observable } from 'mobx'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { checkPage } from '../../../foundation/net/checks'
import { httpClient } from '../../../foundation/net/httpClient'
import { outcomeOf } from '../../../foundation/net/outcome'
import { BaseListStore } from '../../../foundation/stores/BaseListStore'
import { ListAdapter } from '../../../foundation/stores/ListAdapter'
import { expiryTip } from '../expiryTip'
import { checkBalance, type PointsEntry, pointsType } from '../points'
import { handleLancoinListByMonth } from './monthLines'

const PAGE_SIZE = 10

export const filterTypes = { ALL: 2, EARNED: 1, SPENT: -1 } as const

/** The balance of coins and their movements. */
export class TovraCoinListStore extends BaseListStore<PointsEntry> {
  override readonly listAdapter = new ListAdapter<PointsEntry>(this)

  /** Undefined until the balance has been read. */
  @observable accessor tovraCoin: number | undefined
  /** The balance could not be read. */
  @observable accessor dataError = false
  @observable accessor outDateDec: string | undefined
  /**
   * Typed as number, since the literal type of ALL would refuse the other filters.
   */
  @observable accessor selectedType: number = filterTypes.ALL

  /**
   * Groups the whole list and not page by page, so entries of a later page join a month that is
   * already there.
   */
  @computed get dataListOwnDate() {
    return handleLancoinListByMonth(this.dataList)
  }

  /**
   * The filter is stored before the request goes out, and a call without an argument repeats it:
   * after a call with -1 fails, a plain call sends -1 again.
   */
  @actionBound fetchTovraCoinList(type = this.selectedType) {
    this.selectedType = type
    return this.listAdapter.fetchDataList(
      ApiCatalog.MEMBER_GET_POINTS_DETAIL,
      PAGE_SIZE,
      { pointsType: pointsType.COINS, type },
      ({ result, currentTime }) => {
        // A reply without a list leaves the earlier tip in place.
        if (result?.list) this.outDateDec = expiryTip(currentTime)
        return result?.list
      },
      { check: checkPage }
    )
  }

  async fetchTovraCoinInfo() {
    // Takes the error away while a new attempt runs.
    this.handleDataError(false)
    const { result } = await outcomeOf(
      httpClient.get(ApiCatalog.MEMBER_GET_POINTS_BALANCE, { pointsType: pointsType.COINS }, { check: checkBalance })
    )
    // Compares with null and not for truth, because a balance of 0 is valid. The service may also
    // send text, so '3680' becomes 3680.
    if (result == null) this.handleDataError(true)
    else this.handleTovraCoinResponse(Number(result))
  }

  @actionBound private handleTovraCoinResponse(balance: number) {
    this.dataError = false
    this.tovraCoin = balance
  }

  /**
   * Leaves `tovraCoin` alone, so a balance read earlier survives a failed refresh.
   */
  @actionBound private handleDataError(flag: boolean) {
    this.dataError = flag
  }
}
