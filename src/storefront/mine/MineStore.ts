/*
 * Gathers what one mine page shows: the user's orders, coupons, service news, contact and birthday
 * gift, plus the tiles and a popup. initPage runs two independent paths: fetchData asks for the
 * signed-in user's parts one after another, while getMineSignInfo fills the entrance and tiles,
 * first from storage and then from the service. The user's parts go through show into one account
 * record, which the getters turn into entries, and initDate empties that record when the login
 * changes. Because the login can change during a wait, the user id is compared again before a part
 * is kept.
 */
import { action, observable, observableRef, runInAction } from 'mobx'
import { EventNames } from '../../foundation/bridge/EventNames'
import { plusCustomerService, sarvoMemberPopupType, sarvoMemberUpgradeStatus } from '../../foundation/enums/PlusEnums'
import { injected } from '../../foundation/inject/points'
import { checkRecords } from '../../foundation/net/checks'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { readKept } from '../../foundation/storage/readKept'
import { StorageKeyEnums } from '../../foundation/storage/storageKeys'
import { ReplyOrder } from '../../foundation/stores/latest'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import type { LoginResult } from '../../foundation/types'
import { EventEmitter } from '../../foundation/util/EventEmitter'
import { readJson } from '../../foundation/util/values'
import { pictures } from '../../settings'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { dismissGiftTip, hasBirthdayThisMonth, isGiftTipNew } from './birthday'
import { type MineEntry, orderEntries, orderLinks, type ServiceNews, serviceEntries, serviceLinks } from './mineEntries'
import type { MemberCardEntry, ServiceContact, ServiceNewsReply } from './mineRecords'

export const VISITOR_NAME = '立即登录'

const defaultTiles: MemberCardEntry[] = [
  { mainTitle: '赚澜币', subtitle: '连签3天翻倍赚', actionId: 113002, imgUrl: pictures.earnCoins, bgColor: '#3C3C40' },
  {
    mainTitle: '澜币兑换',
    subtitle: '1分钱兑100元话费',
    actionId: 102008,
    layoutId: 10869,
    imgUrl: pictures.spendCoins,
    bgColor: '#363639'
  }
]

const { NO_QUALIFICATION, UN_DISTRIBUT, HAVE_BEEN_ADDED } = plusCustomerService
/** Whether there is no contact to add. */
const judgeService = (status: number) => [NO_QUALIFICATION, UN_DISTRIBUT, HAVE_BEEN_ADDED].some((one) => one === status)

/** What the page shows of the signed-in user. */
interface Account {
  /** By the orders' status. */
  orderCounts?: ReadonlyMap<number, number>
  couponNumber?: number
  news?: ServiceNews
  contact?: ServiceContact
  hasBirthdayGift?: boolean
}

/**
 * Gives undefined when nobody is signed in. A signed-in user without an id still gets a string, so
 * callers compare with undefined.
 */
async function signedInUser() {
  const login = await loginStore.checkLogin()
  return login?.isLogin ? (login.userInfo.userId ?? '') : undefined
}

/**
 * Uses the same fallback for a missing id as signedInUser, so an id taken before a request still
 * matches afterwards. Comparing ids also catches a switch to another user, which isLogin alone
 * would miss.
 */
const isSignedIn = (userId: string) => loginStore.isLogin && (loginStore.userInfo?.userId ?? '') === userId

/** The data of one mine page. A load that fails leaves what is known. */
export class MineStore extends PortableBaseStore {
  /** While a pull refreshes the page. */
  @observable accessor isLoading: boolean | undefined
  @observableRef accessor memberCardList = defaultTiles
  /** A new record each time that the popup is due. `jumpPage` is the JSON text of an ActionInfo. */
  @observableRef accessor plusBirthdayPopupObj: { show?: boolean; jumpPage?: string } = {}
  @observableRef private accessor entrance: MemberCardEntry = {}
  /**
   * Replaced whole and not changed in place, since the reference is what is observed.
   */
  @observableRef private accessor account: Account = {}
  readonly serverNavList = serviceLinks
  /**
   * Lets overlapping runs of fetchData, such as a pull during the first load, be told apart.
   */
  private readonly accounts = new ReplyOrder()

  get orderList() {
    return orderEntries.map((entry): MineEntry => {
      // An entry without a type, or whose status has no count yet, gets 0. A count of 99 stays 99,
      // and 100 becomes "99+".
      const count = (entry.type && this.account.orderCounts?.get(entry.type)) || 0
      return { ...entry, count: count > 99 ? '99+' : count }
    })
  }

  get orderNavList() {
    return orderLinks(this.account.couponNumber ?? 0)
  }

  get serverList() {
    const { news = {}, contact } = this.account
    // The flag stays false until a contact is loaded, and also when its status is one of the three
    // in judgeService.
    return serviceEntries(news, contact !== undefined && !judgeService(contact.status))
  }

  get serviceWechatParams() {
    return this.account.contact
  }

  /** The way to the birthday gift. */
  get upperRightEntrance() {
    return { ...this.entrance, visible: this.account.hasBirthdayGift === true }
  }

  get userPlusCartUiObj(): { nickName?: string; headImg?: string } {
    // Member details win over the plain login details. The visitor's name is left for when neither
    // can be had.
    return identityStore.plusMemberInfo ?? ((loginStore.isLogin && loginStore.userInfo) || { nickName: VISITOR_NAME })
  }

  /** Nothing that is known of one user may be shown to the next. */
  addLoginListener() {
    return EventEmitter.addListener<LoginResult>(EventNames.CHECK_LOGIN_STATE_RESULT, ({ result }) => {
      if (result !== EventNames.LOGIN_STATE_NO_CHANGE) this.initDate()
    })
  }

  async initPage() {
    await Promise.all([this.fetchData(), this.getMineSignInfo()])
  }

  @action async pullRefresh() {
    this.isLoading = true
    try {
      await this.initPage()
    } finally {
      // The action around pullRefresh covers only the code before the first await, so this later
      // change needs its own. In finally, it also ends the loading state after a failure.
      runInAction(() => {
        this.isLoading = false
      })
    }
  }

  async fetchData() {
    // Taken before the first wait, so it stands for the moment when this run began.
    const mayShow = this.accounts.ask()
    const userId = await signedInUser()
    if (userId === undefined) return this.initDate()
    // The loads are arrow fields, so they keep their this when called from the list.
    const loads = [this.getOrderInfo, this.getCouponNumber, this.getExclusive, this.getService]
    try {
      for (const load of loads) {
        const part = await load(userId)
        // For an undefined part, show merges nothing but still compares the user. If either test
        // fails the run ends, without the remaining loads or the popup query.
        if (!mayShow(Boolean(part)) || !this.show(userId, part)) return
      }
    } catch (error) {
      return this._handleError(error)
    }
    await this.queryPlusBirthdayPopupShow(userId)
  }

  /** Members get a gift in the month of their birthday. Answers whether its entrance shows. */
  async getUserBirthdayInfo() {
    const userId = await signedInUser()
    if (userId === undefined) return false
    // A failed lookup is logged and becomes undefined, just like an unknown date. The method then
    // answers false but leaves an earlier hasBirthdayGift as it was.
    const isThisMonth = await hasBirthdayThisMonth(userId).catch(console.warn)
    if (isThisMonth === undefined) return false
    const hasBirthdayGift = isThisMonth && identityStore.isPlusMember
    return this.show(userId, { hasBirthdayGift }) && hasBirthdayGift
  }

  async showBirthdayGiftNewTip() {
    const userId = await signedInUser()
    return userId !== undefined && isGiftTipNew(userId).catch(() => false)
  }

  async clickBirthdayGiftNewTip() {
    const userId = await signedInUser()
    if (userId !== undefined) await dismissGiftTip(userId)
  }

  @action private initDate() {
    this.account = {}
  }

  /** Answers whether this user is still the signed-in one. */
  @action private show(userId: string, part?: Account) {
    if (!isSignedIn(userId)) return false
    // Fields missing from the part keep their value: with a couponNumber of 3, adding news leaves
    // the 3.
    this.account = { ...this.account, ...part }
    return true
  }

  private readonly getOrderInfo = async (): Promise<Account | undefined> => {
    const { result } = await outcomeOf(injected.http.fetch({ url: PortableApiCatalog.GET_ORDERSUMMARY_MINE }))
    // Status and count are made numbers because orderList looks counts up by a numeric type; a
    // status of "1" would otherwise miss the key 1.
    if (Array.isArray(result))
      return { orderCounts: new Map(result.map(({ status, count }) => [Number(status), Number(count)])) }
  }

  private readonly getCouponNumber = async (): Promise<Account | undefined> => {
    const { ok, result } = await outcomeOf(injected.http.fetch({ url: PortableApiCatalog.GET_COUPONCOUNT_MINE }))
    // Tests ok and not the result, because 0 coupons is a valid answer that must replace an older
    // number.
    if (ok) return { couponNumber: Number(result) || 0 }
  }

  private readonly getExclusive = async (): Promise<Account | undefined> => {
    const { result } = await outcomeOf(injected.http.fetch({ url: PortableApiCatalog.PLUS_KEFU_INFO }))
    if (result) return { contact: result }
  }

  private readonly getService = async (userId: string): Promise<Account | undefined> => {
    const url = PortableApiCatalog.WARRANTY_CARD_ADVICE_TIPS
    // Read without outcomeOf, so the reply's code is tested here and a rejected request ends in
    // the catch of fetchData.
    const reply = (await injected.http.fetch({ url, method: 'post', body: { customer_id: userId } })) as
      | ServiceNewsReply
      | undefined
    if (reply?.code === 0 && reply.data) return { news: reply.data }
  }

  private async queryPlusBirthdayPopupShow(userId: string) {
    const url = PortableApiCatalog.QUERY_SAR_VO_MEMBER_POPUPS
    const { result } = await outcomeOf(
      injected.http.fetch({ url, queryString: { popupType: sarvoMemberPopupType.MINE } })
    )
    // The user is compared again because the login may have changed during the request.
    if (result?.status !== sarvoMemberUpgradeStatus.NEED_SHOW || !isSignedIn(userId)) return
    const { layoutId } = result
    const jumpPage = layoutId ? JSON.stringify({ actionID: 102008, layoutId }) : undefined
    runInAction(() => {
      this.plusBirthdayPopupObj = { show: true, jumpPage }
    })
  }

  /** The copy of the last time stands until the service answers. */
  private async getMineSignInfo() {
    const key = StorageKeyEnums.MINE_MEMBERCARD_SETTING
    // Awaited before the request starts, so the stored copy can't overwrite the newer answer.
    this.handleMineCardInfo(readJson(await readKept<string>(key)))
    const { result } = await outcomeOf(
      injected.http.fetch({ url: PortableApiCatalog.GET_MEMBERSETTING_MINE, others: { check: checkRecords } })
    )
    if (!result) return
    this.handleMineCardInfo(result)
    injected.storage.set({ key, content: JSON.stringify(result) }).catch(console.warn)
  }

  @action private handleMineCardInfo(settings?: MemberCardEntry[]) {
    const [entrance, first, second] = Array.isArray(settings) ? settings : []
    // All three records are needed, or the present entrance and tiles stay. From A, B, C and D, A
    // becomes the entrance, B and C the tiles, and D is dropped.
    if (!entrance || !first || !second) return
    this.entrance = entrance
    this.memberCardList = [first, second]
  }
}
