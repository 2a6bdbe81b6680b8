import { actionBound, computed, observable, observableRef } from 'mobx'
import { portParams } from '../../../foundation/enums/LancoinZoneEnums'
import { injected, StorageInstanceGetter } from '../../../foundation/inject/points'
import { checkCount, checkRecords, checkTexts } from '../../../foundation/net/checks'
import { outcomeOf } from '../../../foundation/net/outcome'
import { PortableApiCatalog } from '../../../foundation/net/PortableApiCatalog'
import { StorageKeyEnums } from '../../../foundation/storage/storageKeys'
import { ReplyOrder } from '../../../foundation/stores/latest'
import { oneAtATime } from '../../../foundation/stores/oneAtATime'
import { PortableBaseStore } from '../../../foundation/stores/PortableBaseStore'
import { pause } from '../../../foundation/util/pause'
import { serverNow } from '../../../foundation/util/serverNow'
import { DAY } from '../../../foundation/util/time'
import { identityStore } from '../../../shell/identity/identityStore'
import { expiryTip } from '../expiryTip'
import { monthOf, type SignDayItem, type SignRewardInfo, signDayOf } from './signDays'

interface SignPageInfo {
  /** The days signed this month. */
  continueDays?: number
  signRewardInfoResps?: SignRewardInfo[] | null
  /** Today is signed. */
  signed: boolean
  beatPercentage?: number
  layoutId?: number
  signRuleDesc?: string[] | null
}

declare global {
  interface PortableApiResults {
    GET_SIGN_PAGE_INFO: SignPageInfo | null
    USER_SIGNIN: { result: boolean; remark?: string } | null
  }
}

/** The services need a moment until balance and page know of a sign-in. */
const REFRESH_DELAY = 800
/** Outlives every month. */
const MONTH_LIFETIME = 32 * DAY

const { signType } = portParams

function checkSignPage(result: unknown) {
  if (typeof result !== 'object' || Array.isArray(result)) throw new TypeError('No sign-in page')
  const page = result as SignPageInfo
  checkCount(page.continueDays ?? 0)
  checkRecords(page.signRewardInfoResps ?? [])
  checkTexts(page.signRuleDesc ?? [])
}

/** The sign-ins of this month. Loading them signs the shopper in for today. */
export class LanCoinZoneStore extends PortableBaseStore {
  @observable accessor isMainLoading: boolean | undefined
  /** Whether the last load succeeded; without a value until the first has ended. */
  @observable accessor isInitSign: boolean | undefined
  @observable accessor continueDays = 0
  /** The percentage of users who have signed in less. */
  @observable accessor defeatQuantity = 0
  @observableRef accessor signInfoList: SignDayItem[] | null = null
  @observable accessor layoutId: number | undefined
  @observableRef accessor signRuleDesc: string[] | undefined
  @observable accessor currentTime: number | undefined
  private readonly pages = new ReplyOrder()

  @computed get userCoin() {
    return identityStore.coins
  }

  @computed get outDateDec() {
    return expiryTip(this.currentTime)
  }

  async fetchSignInfo(onLoaded?: () => void) {
    const mayShow = this.pages.ask()
    this.setLoading(true)
    const { ok, result, envelope, error } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.GET_SIGN_PAGE_INFO,
        queryString: { signType },
        others: { check: checkSignPage }
      })
    )
    if (!mayShow(Boolean(result))) return
    if (!ok || !result) return this.fail(error ?? 'fetchSignInfo Error')
    this.show(result, envelope.currentTime)
    onLoaded?.()
    if (!result.signed) this.onSignIn()
  }

  /** The calendar opens by itself once a month. A month in which it could not open yet is not used up. */
  async checkToAutoShowCalendar(canOpen: () => boolean) {
    const storage = StorageInstanceGetter.getInstance()
    if (!storage) return false
    const key = StorageKeyEnums.AUTO_SHOW_CALENDAR_MODAL
    const month = monthOf(this.currentTime ?? serverNow())
    try {
      if ((await storage.get({ key, invalidFunc: () => undefined })) === month || !canOpen()) return false
      await storage.set({ key, content: month, during: MONTH_LIFETIME })
      if (canOpen()) return true
      await storage.remove(key)
    } catch {
      // Unable to remember, it would open at every visit.
    }
    return false
  }

  /** The reload is part of the guarded work: should it still find today unsigned, it starts no further sign-in. */
  private readonly onSignIn = oneAtATime(async () => {
    const { result: answer } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.USER_SIGNIN,
        method: 'put',
        queryString: { signType },
        others: { modalLoading: true, needEncrypt: true }
      })
    )
    if (!answer || (answer.remark && !answer.result)) return
    await pause(REFRESH_DELAY)
    identityStore.getPlusMemberType(true)
    await this.fetchSignInfo()
  })

  @actionBound private show(page: SignPageInfo, serverTime?: number) {
    this.continueDays = page.continueDays ?? 0
    this.defeatQuantity = page.beatPercentage ?? 0
    this.signInfoList = (page.signRewardInfoResps ?? []).map(signDayOf)
    this.layoutId = page.layoutId
    this.signRuleDesc = page.signRuleDesc ?? undefined
    this.currentTime = serverTime
    this.isInitSign = true
    this.isMainLoading = false
    this._cleanError()
  }

  @actionBound private fail(error: unknown) {
    this.isInitSign = false
    this.isMainLoading = false
    this._handleError(error)
  }

  @actionBound private setLoading(isLoading: boolean) {
    this.isMainLoading = isLoading
  }
}
