import { observableRef, runInAction } from 'mobx'
import { sarvoMemberUpgradeStatus as status } from '../../foundation/enums/PlusEnums'
import { injected, StorageInstanceGetter } from '../../foundation/inject/points'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { readKept } from '../../foundation/storage/readKept'
import { StorageKeyEnums } from '../../foundation/storage/storageKeys'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import { DAY } from '../../foundation/util/time'
import { loginStore } from '../../shell/login/loginStore'

/** What a shopper's purchases elsewhere have earned here. */
export interface MemberUpgradePopupInfo {
  status: number
  /** A value of MemberUpgradePopupType. */
  type: number
  /** Yuan spent. */
  amount?: number
  /** Share of it that comes back as coins. */
  returnPercentage?: number
  /** Coins. */
  points?: number
}

declare global {
  interface PortableApiResults {
    /** The mine page's popup names the layout of the birthday gift. */
    QUERY_SAR_VO_MEMBER_POPUPS: (MemberUpgradePopupInfo & { layoutId?: number }) | null
  }
}

const THIRTY_DAYS = 30 * DAY

const keyOf = (userId: string) => [StorageKeyEnums.SAR_VO_MEMBER_UPGRADE_POPUP, userId]

/** Knows whether the notice of the upgraded membership is due. Each shopper reads it once. */
export class MemberUpgradePopupStore extends PortableBaseStore {
  @observableRef accessor popupInfo: MemberUpgradePopupInfo | undefined

  /** Nothing when the service answers something else than yes or no. */
  async fetchPopupInfo(): Promise<boolean | undefined> {
    const login = await loginStore.checkLogin()
    const { userId = '' } = login?.userInfo ?? {}
    if (!login?.isLogin || (await readKept(keyOf(userId)))) return false
    const { result } = await outcomeOf(injected.http.fetch({ url: PortableApiCatalog.QUERY_SAR_VO_MEMBER_POPUPS }))
    return result ? this.handleResponse(result, userId) : false
  }

  private handleResponse(result: MemberUpgradePopupInfo, userId: string) {
    if (result.status === status.NOT_NEED_SHOW) return false
    const isDue = result.status === status.NEED_SHOW
    const storage = StorageInstanceGetter.getInstance()
    // What can't be remembered would come again with every visit.
    if (!storage || (!isDue && result.status !== status.HAS_SHOWN)) return undefined
    storage.set({ key: keyOf(userId), content: true, during: THIRTY_DAYS }).catch(() => {})
    if (isDue)
      runInAction(() => {
        this.popupInfo = result
      })
    return isDue
  }
}
