import { actionBound, observable, observableRef, runInAction, when } from 'mobx'
import { EventNames } from '../../foundation/bridge/EventNames'
import {
  FetchTimer,
  GradeName,
  IdentityTypes,
  PlusMemberType,
  UserGradeName,
  UserGradeType
} from '../../foundation/enums/IdentityEnums'
import { injected } from '../../foundation/inject/points'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { StorageKeyEnums } from '../../foundation/storage/storageKeys'
import { latestGuard, ReplyOrder } from '../../foundation/stores/latest'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import type { LoginResult, RequestOptions, UserInfo } from '../../foundation/types'
import { EventEmitter } from '../../foundation/util/EventEmitter'
import { serverNow } from '../../foundation/util/serverNow'
import { DAY } from '../../foundation/util/time'
import { loginStore } from '../login/loginStore'

/** A press that waits for an answer shows the loading mark. */
const COVERED = { modalLoading: true }
/** For so long the membership service may not know what another one has granted. */
const GRANT_DELAY = 10_000
/** Pages that asked for the login are answered before the identity is fetched. */
const FETCH_DELAY = 48

const { VISITOR, NEW, NORMAL, ZODA, PRE_PLUS, TOVRA_MEMBER } = IdentityTypes
const { ORDIARY_USER, TOVRA_USER, PLUS_USER } = UserGradeType

/** The membership as the service sends it. */
interface MembershipRecord {
  status: number
  grade?: number | null
  /** The member's own, as the membership card shows them. */
  nickName?: string
  headImg?: string
  getPointsToday?: number
  /** Balance of coins. */
  points?: number
  /** End of the membership, milliseconds since the epoch. */
  expireTime?: number | null
  [other: string]: unknown
}

export interface PlusMemberInfo extends MembershipRecord {
  gradeName: string
}

declare global {
  interface PortableApiResults {
    GET_MEMBERSHIP_BASE_INFO: MembershipRecord | null
  }
}

/** Whether the user has bought before, and the membership with its grade and coins: two services, two answers. */
export type IdentityFact = 'newbie' | 'membership'

interface Shopper {
  isNewbie: boolean
  isPlusMember: boolean
  coins: number
}

interface MemberAnswer {
  memberInfo: PlusMemberInfo | null
  isPlusMember?: boolean
}

const askWhetherBought = (others?: RequestOptions) =>
  outcomeOf(
    injected.http.fetch({
      url: PortableApiCatalog.USER_TAG_LIST_QUERY,
      queryString: { platform: 1, tagList: [1] },
      others
    })
  )

/** Who the signed-in user is to the shop: prices, coupons and rights depend on it. */
class IdentityStore extends PortableBaseStore {
  @observable accessor newbieType: number = VISITOR
  @observable accessor plusMemberType: number = VISITOR
  @observableRef accessor plusMemberInfo: PlusMemberInfo | null = null
  @observable accessor getPointsToday = 0
  @observable accessor userGradeName: string | null = UserGradeName[ORDIARY_USER] ?? null

  /** The user has just been granted a membership that isn't known yet. */
  @observable accessor isJoining = false

  /** Whose identity this is. Nobody's: a visitor's. */
  @observable private accessor userCode: string | undefined
  /** What the services have answered about them. */
  @observableRef private accessor answered: Partial<Record<IdentityFact, true>> = {}
  /** Until then a fetched membership is not asked for again. */
  private freshUntil = 0
  private readonly beginJoining = latestGuard()
  private readonly memberships = new ReplyOrder()
  private readonly tags = new ReplyOrder()

  constructor() {
    super()
    EventEmitter.addListener<LoginResult>(EventNames.CHECK_LOGIN_STATE_RESULT, this.follow)
  }

  /** True until it is known that the user has bought something. */
  get isNewbie() {
    return this.newbieType !== NORMAL
  }
  /** Undefined until it is known. */
  get isPlusMember() {
    if (this.plusMemberType === ZODA || this.plusMemberType === PRE_PLUS) return true
    return this.userCode && !this.knows('membership') ? undefined : false
  }
  /** The balance, undefined until it is known. */
  get coins() {
    return this.userCode && !this.knows('membership') ? undefined : (this.plusMemberInfo?.points ?? 0)
  }
  /** Who is shopping needs no further question to be drawn. */
  get isKnown() {
    return this.userCode ? this.knows('newbie') && this.isPlusMember !== undefined : loginStore.isLogin === false
  }
  get plusMemberLevel() {
    return this.plusMemberInfo?.grade ?? null
  }
  /** Whoever has the year card, or has just got a membership, is offered none. */
  get mayBuyCard() {
    const holdsCard = this.isPlusMember && this.plusMemberLevel === PlusMemberType.YEAR_CARD_PLUS_MEMBER
    return !holdsCard && !this.isJoining
  }
  get userGradeType() {
    if (this.plusMemberType === TOVRA_MEMBER) return TOVRA_USER
    return this.isPlusMember ? PLUS_USER : ORDIARY_USER
  }

  /**
   * For a press that decides by who the shopper is. What isn't known yet is asked for; if it stays unknown, the shopper
   * has read so by then, and the press ends:
   *
   *     const shopper = await identityStore.known('membership')
   *     if (!shopper) return
   *
   * `factsFor` says what an offer's audience needs. Only the facts that were asked for are certain.
   */
  async known(...facts: IdentityFact[]): Promise<Shopper | undefined> {
    const isKnown = () => facts.every((fact) => this.knows(fact))
    const user = isKnown() ? undefined : await this.findUser()
    if (user) {
      const ask = { newbie: this.fetchNewbie, membership: this.fetchMembership }
      await Promise.all(facts.map((fact) => this.knows(fact) || ask[fact].call(this, user, COVERED)))
      // Whoever has pressed may have gone meanwhile: the next user's answers are not theirs.
      if (user.userCode !== this.userCode || !isKnown()) return undefined
    }
    return { isNewbie: this.isNewbie, isPlusMember: Boolean(this.isPlusMember), coins: this.coins ?? 0 }
  }

  /** Brings the membership up to date. Unless forced, a current one or one fetched just now is not asked for again. */
  @actionBound async getPlusMemberType(
    force = false,
    callback?: (answer: MemberAnswer) => void
  ): Promise<MemberAnswer> {
    const user = await this.findUser()
    if (!user) this.showVisitor()
    else if (force || this.needsMembership()) await this.fetchMembership(user)
    const answer = { memberInfo: this.plusMemberInfo, isPlusMember: this.isPlusMember }
    if (typeof callback === 'function') callback(answer)
    return answer
  }

  /** For a press that goes on without an answer too, so nobody reads of a failure. */
  async recheckMembership() {
    const user = await this.findUser()
    if (user) await this.fetchMembership(user, { silent: true })
  }

  /**
   * After the purchase or gift of a membership: asks until it is there, or lasts longer than the one before. Answers
   * whether it has come.
   */
  @actionBound async awaitMembership() {
    const isLatest = this.beginJoining()
    const { isPlusMember: wasMember, plusMemberInfo: last } = this
    this.isJoining = true
    const user = await this.findUser()
    const ask = () => user && this.fetchMembership(user, { silent: true })
    ask()
    const timer = setInterval(ask, 1000)
    const isThere = () =>
      this.isPlusMember === true && !(wasMember && this.plusMemberInfo?.expireTime === last?.expireTime)
    // A sign-out ends the joining too.
    await when(() => isThere() || !this.isJoining, { timeout: GRANT_DELAY }).catch(() => {})
    clearInterval(timer)
    runInAction(() => {
      if (isLatest()) this.isJoining = false
    })
    return isThere()
  }

  /** Answers whether the user has never bought anything, as far as is known. */
  @actionBound async getNewbieType(callback?: (isNewbie: boolean) => void) {
    const user = await this.findUser()
    if (user) await this.fetchNewbie(user)
    const isNewbie = !user || this.isNewbie
    if (typeof callback === 'function') callback(isNewbie)
    return isNewbie
  }

  @actionBound private follow({ result, userInfo }: LoginResult) {
    if (result === EventNames.LOGIN_STATE_CHANGE_TO_LOGOUT) this.reset()
    if (result !== EventNames.LOGIN_STATE_CHANGE_TO_LOGIN) return
    this.adopt(userInfo)
    setTimeout(() => {
      this.getPlusMemberType(true)
      this.getNewbieType()
    }, FETCH_DELAY)
  }

  private knows(fact: IdentityFact) {
    return this.answered[fact] === true
  }

  private async findUser() {
    const login = await loginStore.checkLogin()?.catch(() => undefined)
    if (!login?.isLogin) return undefined
    this.adopt(login.userInfo)
    return login.userInfo
  }

  /** Nothing that is known of one user may be shown to the next. */
  private adopt({ userCode }: UserInfo) {
    if (userCode !== this.userCode) this.reset(userCode)
  }

  @actionBound private reset(userCode?: string) {
    this.userCode = userCode
    this.isJoining = false
    this.answered = {}
    this.newbieType = VISITOR
    this.tags.dropAll()
    this.memberships.dropAll()
    this.freshUntil = 0
    this.getPointsToday = 0
    this.showMembership(VISITOR, null)
  }

  @actionBound private showVisitor() {
    this.reset()
    this.userGradeName = null
  }

  @actionBound private showMembership(type: number, info: PlusMemberInfo | null) {
    this.plusMemberType = type
    this.plusMemberInfo = info
    this.userGradeName = (this.isPlusMember !== undefined && UserGradeName[this.userGradeType]) || null
  }

  private needsMembership() {
    const { expireTime } = this.plusMemberInfo ?? {}
    const isCurrent = Boolean(expireTime) && Number(expireTime) / 1000 >= Math.round(serverNow() / 1000)
    return !this.plusMemberInfo || !(isCurrent || Date.now() < this.freshUntil)
  }

  /** A failure leaves what is known. So does an answer without a membership: whoever has none yet is no member. */
  private async fetchMembership({ token }: UserInfo, others?: RequestOptions) {
    this.freshUntil = 0
    const isInOrder = this.memberships.ask()
    const { ok, result } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.GET_MEMBERSHIP_BASE_INFO,
        queryString: { platform: 3, token },
        others
      })
    )
    if (!ok || !isInOrder()) return
    this.freshUntil = Date.now() + FetchTimer * 1000
    runInAction(() => {
      this.answered = { ...this.answered, membership: true }
      if (!result || !Object.values<unknown>(IdentityTypes).includes(result.status))
        return this.showMembership(this.plusMemberType, this.plusMemberInfo)
      this.showMembership(result.status, { ...result, gradeName: GradeName[result.grade ?? -1] ?? '' })
      this.getPointsToday = result.getPointsToday ?? 0
    })
  }

  /**
   * Who has bought once has done so for ever: a yes is kept on the device, a no is asked again. A failure leaves what is
   * known, and a user of whom nothing is counts as a newcomer.
   */
  private async fetchNewbie({ userCode, userId = '' }: UserInfo, others?: RequestOptions) {
    const isInOrder = this.tags.ask()
    const key = [StorageKeyEnums.IS_CONSUMED, userId]
    const isKept = await injected.storage.get({ key, invalidFunc: () => undefined }).catch(() => undefined)
    const { ok, result } = isKept ? { ok: true, result: true } : await askWhetherBought(others)
    const isNews = ok ? isInOrder() : userCode === this.userCode && this.newbieType === VISITOR
    if (!isNews) return
    if (ok && !isKept) injected.storage.set({ key, content: Boolean(result), during: 180 * DAY })
    runInAction(() => {
      this.newbieType = result ? NORMAL : NEW
      if (ok) this.answered = { ...this.answered, newbie: true }
    })
  }
}

export const identityStore = new IdentityStore()
