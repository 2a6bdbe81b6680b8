import { actionBound, computed, observable, observableRef, runInAction } from 'mobx'
import { portParams } from '../../../foundation/enums/LancoinZoneEnums'
import { injected } from '../../../foundation/inject/points'
import { checkCount } from '../../../foundation/net/checks'
import { outcomeOf } from '../../../foundation/net/outcome'
import { PortableApiCatalog } from '../../../foundation/net/PortableApiCatalog'
import { latestGuard } from '../../../foundation/stores/latest'
import { oneAtATime } from '../../../foundation/stores/oneAtATime'
import { PortableBaseStore } from '../../../foundation/stores/PortableBaseStore'
import { serverNow } from '../../../foundation/util/serverNow'
import { calendarOf, type MonthSignRecord, monthOf } from './signDays'

interface MonthSignInfo {
  list?: (MonthSignRecord | null)[] | null
  totalSignPoints?: number
}

declare global {
  interface PortableApiResults {
    GET_MONTH_SIGN_INFO: MonthSignInfo | null
  }
  interface ApiResults {
    GET_SIGNIN_REMINDER: number | null
  }
}

const { trigger, settingType } = portParams

function checkMonth(result: unknown) {
  const { list, totalSignPoints } = result as MonthSignInfo
  if (!Array.isArray(list ?? [])) throw new TypeError('No list of sign-ins')
  checkCount(totalSignPoints ?? 0)
}

/** One month of sign-ins, and the reminder. A failed load leaves what is known. */
export class CalendarModalStore extends PortableBaseStore {
  /** Undefined until they have been read. */
  @observable accessor totalSignPoints: number | undefined
  @observable accessor signInRemind = false
  /** Any time in the month that shows. */
  @observable private accessor time: number | undefined
  @observableRef private accessor records: (MonthSignRecord | null)[] = []

  private readonly beginMonth = latestGuard()
  private readonly beginReminder = latestGuard()

  @computed get yearAndMonth() {
    return this.time === undefined ? '' : monthOf(this.time)
  }

  @computed get calendarUIList() {
    return this.time === undefined ? null : calendarOf(this.time, this.records)
  }

  get isSetRemindLoading() {
    return this.setSignInReminder.isRunning
  }

  /** The days are there at once, their sign-ins follow. A month that is known is asked for again only with `force`. */
  @actionBound checkByShowModal(time = serverNow(), force = false) {
    if (monthOf(time) !== this.yearAndMonth) {
      this.time = time
      this.records = []
    } else if (!force) return
    this.getMonthSignInfo()
    this.querySignInReminder()
  }

  async getMonthSignInfo() {
    if (!this.yearAndMonth) return
    const isLatest = this.beginMonth()
    // The place of a record says which sign-in of the month it is, so gaps count.
    const others = { check: checkMonth, keepGaps: true }
    const { result } = await outcomeOf(injected.http.fetch({ url: PortableApiCatalog.GET_MONTH_SIGN_INFO, others }))
    if (!result || !isLatest()) return
    runInAction(() => {
      this.totalSignPoints = result.totalSignPoints ?? 0
      this.records = result.list ?? []
    })
  }

  readonly setSignInReminder = oneAtATime(async (onChanged?: (isOn: boolean) => void) => {
    const isOn = !this.signInRemind
    const queryString = { trigger, setting: isOn ? settingType.SET_UP : settingType.NOT_SET }
    const { ok } = await outcomeOf(
      injected.http.fetch({ url: PortableApiCatalog.SET_SIGNIN_REMINDER, method: 'put', queryString })
    )
    if (!ok) return
    // A reading that is still on its way tells how it was before.
    this.beginReminder()
    this.showReminder(isOn)
    onChanged?.(isOn)
  })

  private async querySignInReminder() {
    const isLatest = this.beginReminder()
    const { result } = await outcomeOf(
      injected.http.fetch({ url: PortableApiCatalog.GET_SIGNIN_REMINDER, queryString: { trigger } })
    )
    if (result && isLatest()) this.showReminder(result === settingType.SET_UP)
  }

  @actionBound private showReminder(isOn: boolean) {
    this.signInRemind = isOn
  }
}
