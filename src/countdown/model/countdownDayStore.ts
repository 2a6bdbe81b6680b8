import { action, actionBound, observable, observableRef, runInAction } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkCount } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { type Outcome, outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { noteChange } from '../../foundation/stores/changes'
import { latestGuard, ReplyOrder } from '../../foundation/stores/latest'
import type { MobBaseRes, Query, RequestOptions } from '../../foundation/types'
import { type Id, sameId } from '../../foundation/util/ids'
import { loginStore } from '../../shell/login/loginStore'
import { CountDownDayListHandler, type CountdownListItem } from './CountDownDayListHandler'
import { CountdownCode, type CountdownDay, type CountdownDayBody, type CountdownDevice } from './CountdownDay'
import { checkDay, checkDays, checkDevices } from './replyChecks'

declare global {
  interface ApiResults {
    COUNT_DOWN_LIST: CountdownDay[] | null
    GET_COUNT_DOWN_DETAIL: CountdownDay | null
    ADD_COUNT_DOWN: { id?: Id } | null
    GET_COUNT_DOWN_DEVICE: CountdownDevice[] | null
  }
}

/** The user's countdown days. They live on the server; the three ids tell the list what was done on another page. */
class CountdownDayStore extends BaseStore {
  @observableRef accessor countDownDaylist: CountdownListItem[] = []
  /** The first load of this visit has ended, in whatever way. */
  @observable accessor isInited = false
  @observable accessor isLoading = false
  @observable accessor detailsPageError = false
  /** The day that was asked for isn't this user's. */
  @observable accessor noUserdetailsError = false
  @observable accessor newAddListId: Id | null = null
  @observable accessor editId: Id | null = null
  @observable accessor deleteId: Id | null = null

  readonly countDownDaylistHandler = new CountDownDayListHandler()

  private readonly lists = new ReplyOrder()
  private readonly beginDetailLoad = latestGuard()

  /** Nothing is known of the list until the load that follows. */
  @action beginVisit() {
    this.isInited = false
    this.newAddListId = this.editId = this.deleteId = null
    this.emptyList()
  }

  @actionBound emptyList() {
    this.countDownDaylist = []
    this.errorMsg = null
  }

  @actionBound emptyNewId() {
    this.newAddListId = null
  }

  @actionBound emptyEditId() {
    this.editId = null
  }

  getSelectIdIndex() {
    return this.countDownDaylist.findIndex(({ id }) => sameId(id, this.newAddListId))
  }

  getEditIdIndex() {
    return this.countDownDaylist.findIndex(({ id }) => sameId(id, this.editId))
  }

  async getTimeStamp() {
    const { result } = await outcomeOf(httpClient.get(ApiCatalog.GET_TIMESTAMP, null, { check: checkCount }))
    return Number(result) || null
  }

  /** The whole list comes in one reply. A visitor has none. Answers false when a silent load has failed: then all stays. */
  async getCountDownList(options?: RequestOptions) {
    const mayShow = this.lists.ask()
    const asker = await loginStore.checkLogin()
    const outcome = asker?.isLogin
      ? await this.ask(httpClient.get(ApiCatalog.COUNT_DOWN_LIST, null, { check: checkDays, ...options }))
      : undefined
    if (options?.silent && outcome?.ok === false) return false
    const reader = outcome && (await loginStore.checkLogin({ quiet: true }))
    this.showList(mayShow, reader?.userInfo.userId === asker?.userInfo.userId ? outcome : undefined)
    return true
  }

  /** Answers nothing after a failure, which the two error flags then describe. */
  @action async getCountDownDetailDay(countDownId: Id) {
    const isLatest = this.beginDetailLoad()
    this.detailsPageError = false
    this.noUserdetailsError = false
    const { result, code } = await this.ask(
      httpClient.get(ApiCatalog.GET_COUNT_DOWN_DETAIL, { countDownId }, { check: checkDay })
    )
    if (!isLatest()) return undefined
    runInAction(() => {
      this.detailsPageError = !result
      this.noUserdetailsError = code === CountdownCode.NOT_THIS_USERS
    })
    return result ?? undefined
  }

  async addCountDownDay(body: CountdownDayBody) {
    const { ok, code, result } = await this.change(httpClient.post(ApiCatalog.ADD_COUNT_DOWN, null, body))
    runInAction(() => {
      this.newAddListId = result?.id ?? this.newAddListId
    })
    return { ok, code, id: result?.id }
  }

  async upCountDownDay(body: CountdownDayBody & { countDownId: Id }) {
    const { ok, code } = await this.change(httpClient.post(ApiCatalog.UPDATE_COUNT_DOWN_DETAIL, null, body))
    runInAction(() => {
      if (ok) this.editId = body.countDownId
    })
    return { ok, code }
  }

  async deleteCountDownDay(query: { countDownId: Id }) {
    const { ok } = await this.change(httpClient.delete(ApiCatalog.DELETE_COUNT_DOWN, query))
    if (!ok) return false
    runInAction(() => {
      this.deleteId = query.countDownId
      this.editId = null
    })
    return true
  }

  getCountDownDev(query?: Query) {
    return this.ask(httpClient.get(ApiCatalog.GET_COUNT_DOWN_DEVICE, query, { check: checkDevices }))
  }

  /** Answers nothing after a failure, which isn't the same as a family without a refrigerator. */
  async getCountDownDevList() {
    const { ok, result } = await this.getCountDownDev()
    return ok ? (result ?? []) : undefined
  }

  @action private async ask<Reply extends { mobBaseRes: MobBaseRes }>(call: Promise<Reply>) {
    this.isLoading = true
    const outcome = await outcomeOf(call)
    runInAction(() => {
      this.isLoading = false
    })
    return outcome
  }

  /** Without a reply none of the three ids can tell the list, though the change may have been made. */
  private async change<Reply extends { mobBaseRes: MobBaseRes }>(call: Promise<Reply>) {
    const outcome = await this.ask(call)
    if (outcome.kind === 'noReply') noteChange('countdownDays')
    return outcome
  }

  /** Without an outcome there is nothing to show: nobody is signed in, or not the one who asked. */
  @action private showList(
    mayShow: (isGood: boolean) => boolean,
    outcome?: Outcome<MobBaseRes<CountdownDay[] | null>>
  ) {
    this.isInited = true
    if (!mayShow(outcome?.ok !== false)) return
    this.countDownDaylist = this.countDownDaylistHandler.getCountDownList(outcome?.result)
    if (outcome?.ok === false) this._handleError(outcome.error)
    else this.errorMsg = null
  }
}

export const countdownDayStore = new CountdownDayStore()
