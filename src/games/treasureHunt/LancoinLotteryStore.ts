import { action, observable, observableRef, runInAction } from 'mobx'
import { LancoinLotteryStatus } from '../../foundation/enums/WidgetEnums'
import { injected } from '../../foundation/inject/points'
import { checkRecords } from '../../foundation/net/checks'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { latestGuard } from '../../foundation/stores/latest'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import type { Id } from '../../foundation/util/ids'
import { askBalance } from '../../membership/coins/points'
import { TemplateID } from '../../settings'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { type HuntTerms, huntRowOf, type LancoinLotteryItem, type LancoinLotteryRow } from './huntRows'
import { TemplateType } from './TemplateType'

/** The products of one hunt. They share its state and its end. */
interface LancoinLotteryCluster extends HuntTerms {
  limitType?: number
  endTimeStamp?: number
  nowTimeStamp?: number
  plusPointsLootList?: LancoinLotteryItem[] | null
}

export interface LancoinLotteryParticipant {
  userId?: Id
  nickName?: string
  imgUrl?: string
}

export interface LancoinLotteryJoinResult {
  /** The shopper's lot in the draw. */
  code?: Id
  lotteryTime?: string | number
}

declare global {
  interface PortableApiResults {
    GET_QUERYPLUSPOINTSLOOTLIST: LancoinLotteryCluster | null
    GET_CREATEPLUSPOINTLOCK: LancoinLotteryJoinResult | null
    GET_LANCOIN_LOTTERY_PART_LIST: LancoinLotteryParticipant[] | null
    HAS_SUBSCRIBE_MESSAGE: boolean | null
    SUBSCRIBE_MESSAGE: boolean | null
  }
}

/** The `limitType` of a hunt in which a shopper may join for one product only. */
const ONLY_ONE = 2

/** How often the shopper has joined a hunt in this run. The first join is free for all hunts together. */
const joins = observable.box(0)

const checkCluster = (result: unknown) => checkRecords((result as LancoinLotteryCluster).plusPointsLootList ?? [])

/** One treasure hunt: coins buy a code for a product, and the codes are drawn when the hunt has ended. */
export class LancoinLotteryStore extends PortableBaseStore {
  @observableRef accessor participationList: LancoinLotteryParticipant[] = []
  @observable accessor showOnlyOne = true
  @observable accessor status: number | undefined
  @observable accessor endTimeStamp: number | undefined
  @observable accessor tovraCoin = 0
  /** The user who is known to have asked for the reminder. */
  @observable private accessor subscriber: Id | undefined
  @observableRef private accessor items: LancoinLotteryItem[] = []
  @observableRef private accessor terms: HuntTerms = {}
  /** The joins before the items were asked for. */
  @observable private accessor joinsBefore = 0
  clusterId?: Id
  private readonly begin = latestGuard()
  private readonly beginParticipants = latestGuard()

  get startSubscribe() {
    return this.subscriber !== undefined && this.subscriber === loginStore.userInfo?.userId
  }

  /** The next join is free. Another hunt of the page may have used that up since this one was read. */
  get neverJoin() {
    return Boolean(this.terms.neverJoin) && this.joinsBefore === joins.get()
  }

  get lancoinLotteryList(): LancoinLotteryRow[] {
    const terms = { ...this.terms, neverJoin: this.neverJoin }
    return this.items.map((item) => huntRowOf(item, terms))
  }

  /** Without an id it loads the hunt that was asked for last. */
  async fetchLancoinLotteryListData(clusterId?: Id) {
    if (clusterId) this.clusterId = clusterId
    const isLatest = this.begin()
    const joinsBefore = joins.get()
    const { kind, result, error } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.GET_QUERYPLUSPOINTSLOOTLIST,
        queryString: { clusterId: this.clusterId },
        others: { check: checkCluster }
      })
    )
    if (!isLatest()) return
    if (kind === 'noReply') return this._handleError(error)
    this._cleanError()
    if (!result) return
    this.show(result, joinsBefore)
    this.checkSubscribeMessage()
    this.getParticipationList()
  }

  @action private show(cluster: LancoinLotteryCluster, joinsBefore: number) {
    // A join whose reply was lost shows only here.
    if (this.neverJoin && !cluster.neverJoin) joins.set(joins.get() + 1)
    this.status = cluster.status
    this.endTimeStamp = cluster.endTimeStamp
    this.showOnlyOne = cluster.limitType === ONLY_ONE
    this.terms = cluster
    this.joinsBefore = joinsBefore
    this.items = cluster.plusPointsLootList ?? this.items
  }

  private async getParticipationList() {
    const isLatest = this.beginParticipants()
    const list = this.status === LancoinLotteryStatus.DOING ? await this.askParticipants() : []
    if (list && isLatest()) runInAction(() => (this.participationList = list))
  }

  private async askParticipants() {
    const { ok, result } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.GET_LANCOIN_LOTTERY_PART_LIST,
        queryString: { clusterId: this.clusterId },
        others: { check: checkRecords }
      })
    )
    return ok ? (result ?? []) : undefined
  }

  /** Answers whether `tovraCoin` is now the shopper's balance. */
  async getPoint() {
    const outcome = await askBalance()
    if (outcome?.ok) runInAction(() => (this.tovraCoin = Number(outcome.result) || 0))
    return Boolean(outcome?.ok)
  }

  /** Ends when the hunt has been read again. `onResult` is not called when the service's answer never came. */
  async payPointsLottery(
    campaignId: Id,
    firstJoin = false,
    onResult?: (result: LancoinLotteryJoinResult | null | false) => void
  ) {
    const { kind, ok, result } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.GET_CREATEPLUSPOINTLOCK,
        queryString: { campaignId, firstJoin },
        others: { modalLoading: true, needEncrypt: true }
      })
    )
    if (kind !== 'noReply') onResult?.(ok && result)
    if (ok) runInAction(() => joins.set(joins.get() + 1))
    // The shopper may have joined, and paid, without an answer too.
    if (kind !== 'refusal') identityStore.getPlusMemberType(true)
    await this.fetchLancoinLotteryListData()
  }

  private async checkSubscribeMessage() {
    if (this.status !== LancoinLotteryStatus.NOT_STARTED) return
    const login = await loginStore.checkLogin()
    if (!login?.isLogin) return
    const { userId } = login.userInfo
    const { result } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.HAS_SUBSCRIBE_MESSAGE,
        method: 'post',
        body: { userId, bizNo: this.clusterId, msgType: TemplateType[TemplateID.LANCOIN_LOTTERY_UNSTART] },
        others: { silent: true }
      })
    )
    if (result) this.noteSubscriber(userId)
  }

  /** For a shopper who is signed in. */
  async fetchSubScribeMessage(templateId: string) {
    const { userId, token } = loginStore.userInfo ?? {}
    const { kind, result } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.SUBSCRIBE_MESSAGE,
        method: 'post',
        queryString: { token },
        // The host's notifications deliver the reminder, so the service gets the template's type alone.
        body: [{ userId, bizNo: this.clusterId, templateId: '', msgType: TemplateType[templateId] }],
        others: { rowBody: true }
      })
    )
    if (kind === 'noReply') return
    if (result) this.noteSubscriber(userId)
    injected.hint.toast(result ? '开启提醒成功' : '开启提醒失败')
  }

  @action private noteSubscriber(userId?: Id) {
    this.subscriber = userId
  }
}
