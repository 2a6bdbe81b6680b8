import { action, actionBound, observable, observableRef, runInAction } from 'mobx'
import { appConf } from '../../../foundation/bridge/appConf'
import { plusCustomerService } from '../../../foundation/enums/PlusEnums'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { httpClient } from '../../../foundation/net/httpClient'
import { outcomeOf } from '../../../foundation/net/outcome'
import { StorageUtilKeys } from '../../../foundation/storage/storageKeys'
import { storageUtil } from '../../../foundation/storage/storageUtil'
import { BaseStore } from '../../../foundation/stores/BaseStore'
import { DAY } from '../../../foundation/util/time'
import { identityStore } from '../../../shell/identity/identityStore'
import { loginStore } from '../../../shell/login/loginStore'
import type { ServiceContact } from '../../../storefront/mine/mineRecords'
import type { PlusLayoutEntry, PlusPrivilegeItem } from '../NewPlusMemberHandler'
import { askForPackage, newPlusMemberStore } from '../newPlusMemberStore'

export interface MemberCodeEntry {
  /** The code to redeem. */
  text: string
  /** The invitation code, which may be empty. */
  text2: string
}

interface PlusKefuParams extends ServiceContact {
  /** Where the pause of the dialog is kept for this user. */
  storageKey: string[]
}

declare global {
  interface ApiResults {
    /** Whether the user has been upgraded. */
    ACTIVE_MEMBER: unknown
    MEMBER_BY_CODE: { packageResps?: PlusPrivilegeItem[] | null; membershipName?: string | null } | null
  }
}

const { HAVE_BEEN_ADDED, HAVE_NOT_ADD, HAVE_DELETE } = plusCustomerService
const PLATFORM = 3
const PAUSE = 7 * DAY

/** What one member centre has loaded, and its calls. */
export class NewPlusMemberCenterStore extends BaseStore {
  /** Until the first request for the configuration has ended, and the first for the package. */
  @observable accessor baseDataInitialing = true
  @observable accessor hasShowSkeleton = true
  @observableRef accessor plusMemberTypes: (PlusLayoutEntry | null)[] = []
  /** The card in view, one of UserGradeType. */
  @observable accessor currentCardLevel: number = identityStore.userGradeType

  @observableRef accessor PlusKefuParams: PlusKefuParams | undefined
  @observable accessor showPlusKefuIcon = false
  /** The customer-service dialog is due to open by itself. */
  showPlusKefuModal = false

  /** Unknown until the first call. */
  @observable private accessor callsUnderWay: number | undefined

  get isLoading() {
    return this.callsUnderWay !== 0
  }

  get showSkeleton() {
    return this.hasShowSkeleton || this.baseDataInitialing
  }

  @actionBound showCard(cardLevel: number) {
    this.currentCardLevel = cardLevel
  }

  queryUserInfoStatus(force: boolean) {
    return this.whileLoading(() => newPlusMemberStore.queryUserInfoStatus({ force }))
  }

  async getRightsList() {
    const config = await this.whileLoading(() => newPlusMemberStore.getRightsList())
    runInAction(() => {
      this.baseDataInitialing = false
      if (config) this.plusMemberTypes = config.plusMemberTypes ?? []
    })
    return config
  }

  async getPlusPackage() {
    const plusPackage = await this.whileLoading(() => newPlusMemberStore.getPlusPackage())
    runInAction(() => {
      this.hasShowSkeleton = false
    })
    return plusPackage
  }

  /** The one that is kept, unless that has no card to sell. */
  async getCardOnSale() {
    const kept = newPlusMemberStore.plusPackage
    return kept?.skuId ? kept : this.whileLoading(() => newPlusMemberStore.fetchPackage())
  }

  /** The free upgrade of an invited user. Answers whether it was granted, and nothing without a reply. */
  async activeMember() {
    const { kind, result } = await outcomeOf(httpClient.put(ApiCatalog.ACTIVE_MEMBER, { platform: PLATFORM }))
    return kind === 'noReply' ? undefined : Boolean(result)
  }

  activateMemberByCode({ text: code, text2: inviteCode }: MemberCodeEntry) {
    const query = { code, inviteCode, sourceChannel: appConf.sourceChannel }
    return this.whileLoading(() => outcomeOf(httpClient.put(ApiCatalog.MEMBER_BY_CODE, query)))
  }

  /** The gifts that come with a card of this type; nothing after a failure. */
  async getOpenSuccessGiftListTip(type: number) {
    const { ok, result } = await this.whileLoading(() => askForPackage({ type }))
    return ok ? (result?.memberShipYearPrivileges ?? []) : undefined
  }

  /** The dialog stays away until the seventh day after today begins. */
  pauseKefuModal() {
    this.showPlusKefuModal = false
    if (!this.PlusKefuParams) return
    const { storageKey, status } = this.PlusKefuParams
    const lifetime = new Date().setHours(0, 0, 0, 0) + PAUSE - Date.now()
    storageUtil.save(storageKey, { expiredTime: lifetime, status }, lifetime)
  }

  /** A member's customer service, and whether its dialog is due. */
  async findContact() {
    if (!identityStore.isPlusMember) return
    const { result } = await outcomeOf(httpClient.get(ApiCatalog.PLUS_KEFU_INFO, { platform: PLATFORM }))
    if (!result) return
    const storageKey = [StorageUtilKeys.PLUS_SERVICE_ALERT, loginStore.userInfo?.userCode ?? '']
    const isMissing = result.status === HAVE_NOT_ADD || result.status === HAVE_DELETE
    if (isMissing && !(await storageUtil.load(storageKey).catch(() => undefined))) this.showPlusKefuModal = true
    runInAction(() => {
      this.PlusKefuParams = { ...result, storageKey }
      this.showPlusKefuIcon ||= isMissing || result.status === HAVE_BEEN_ADDED
    })
  }

  private async whileLoading<Answer>(call: () => Promise<Answer>) {
    this.countCalls(1)
    try {
      return await call()
    } finally {
      this.countCalls(-1)
    }
  }

  @action private countCalls(change: number) {
    this.callsUnderWay = (this.callsUnderWay ?? 0) + change
  }
}
