import { actionBound, observable, observableRef, runInAction } from 'mobx'
import { EventNames } from '../../foundation/bridge/EventNames'
import {
  FetchTimer,
  GradeName,
  IdentityTypes,
  UserGradeName,
  UserGradeType
} from '../../foundation/enums/IdentityEnums'
import { injected } from '../../foundation/inject/points'
import { outcomeOf, readOutcome } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { StorageKeyEnums } from '../../foundation/storage/storageKeys'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import type { LoginResult, UserInfo } from '../../foundation/types'
import { EventEmitter } from '../../foundation/util/EventEmitter'
import { serverNow } from '../../foundation/util/serverNow'
import { loginStore } from '../login/loginStore'

const DAY = 24 * 60 * 60 * 1000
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

interface MemberAnswer {
  memberInfo: PlusMemberInfo | null
  isPlusMember: boolean
}

/** Who the signed-in user is to the shop: prices, coupons and rights depend on it. */
class IdentityStore extends PortableBaseStore {
  @observable accessor newbieType: number = VISITOR
  @observable accessor plusMemberType: number = VISITOR
  @observableRef accessor plusMemberInfo: PlusMemberInfo | null = null
  @observable accessor getPointsToday = 0
  @observable accessor userGradeName: string | null = UserGradeName[ORDIARY_USER] ?? null

  /** Whose identity this is. */
  private userCode?: string
  /** Until then a fetched membership is not asked for again. */
  private freshUntil = 0

  constructor() {
    super()
    EventEmitter.addListener<LoginResult>(EventNames.CHECK_LOGIN_STATE_RESULT, this.follow)
  }

  /** True until it is known that the user has bought something. */
  get isNewbie() {
    return this.newbieType !== NORMAL
  }
  get isPlusMember() {
    return this.plusMemberType === ZODA || this.plusMemberType === PRE_PLUS
  }
  get plusMemberLevel() {
    return this.plusMemberInfo?.grade ?? null
  }
  get userGradeType() {
    if (this.plusMemberType === TOVRA_MEMBER) return TOVRA_USER
    return this.isPlusMember ? PLUS_USER : ORDIARY_USER
  }

  /** Brings the membership up to date. Unless forced, a current one or one fetched just now is not asked for again. */
  @actionBound async getPlusMemberType(
    force = false,
    callback?: (answer: MemberAnswer) => void
  ): Promise<MemberAnswer> {
    try {
      const login = await loginStore.checkLogin()
      if (!login?.isLogin) this.showVisitor()
      else {
        this.adopt(login.userInfo)
        if (force || this.needsMembership()) await this.fetchMembership(login.userInfo)
      }
    } catch {
      this.forgetMembership()
    }
    const answer = { memberInfo: this.plusMemberInfo, isPlusMember: this.isPlusMember }
    if (typeof callback === 'function') callback(answer)
    return answer
  }

  /** Answers whether the user has never bought anything, as far as is known. */
  @actionBound async getNewbieType(callback?: (isNewbie: boolean) => void) {
    const isNewbie = await this.findNewbie()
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

  /** Nothing that is known of one user may be shown to the next. */
  private adopt({ userCode }: UserInfo) {
    if (userCode !== this.userCode) this.reset(userCode)
  }

  @actionBound private reset(userCode?: string) {
    this.userCode = userCode
    this.newbieType = VISITOR
    this.forgetMembership()
  }

  @actionBound private forgetMembership() {
    this.freshUntil = 0
    this.getPointsToday = 0
    this.showMembership(VISITOR, null)
  }

  @actionBound private showVisitor() {
    this.userCode = undefined
    this.showMembership(VISITOR, null)
    this.userGradeName = null
  }

  @actionBound private showMembership(type: number, info: PlusMemberInfo | null) {
    this.plusMemberType = type
    this.plusMemberInfo = info
    this.userGradeName = UserGradeName[this.userGradeType] ?? null
  }

  private needsMembership() {
    const { expireTime } = this.plusMemberInfo ?? {}
    const isCurrent = Boolean(expireTime) && Number(expireTime) / 1000 >= Math.round(serverNow() / 1000)
    return !this.plusMemberInfo || !(isCurrent || Date.now() < this.freshUntil)
  }

  /** A failure leaves what is known. */
  private async fetchMembership({ userCode, token }: UserInfo) {
    this.freshUntil = 0
    const { ok, result } = await outcomeOf(
      injected.http.fetch({ url: PortableApiCatalog.GET_MEMBERSHIP_BASE_INFO, queryString: { platform: 3, token } })
    )
    if (!ok || userCode !== this.userCode) return
    this.freshUntil = Date.now() + FetchTimer * 1000
    if (!result || !Object.values<unknown>(IdentityTypes).includes(result.status)) return
    runInAction(() => {
      this.showMembership(result.status, { ...result, gradeName: GradeName[result.grade ?? -1] ?? '' })
      this.getPointsToday = result.getPointsToday ?? 0
    })
  }

  private async findNewbie() {
    let asked = this.userCode
    let type: number = VISITOR
    try {
      const login = await loginStore.checkLogin()
      if (!login?.isLogin) return true
      this.adopt(login.userInfo)
      asked = this.userCode
      type = (await this.hasBought(login.userInfo)) ? NORMAL : NEW
    } catch {}
    if (asked === this.userCode)
      runInAction(() => {
        this.newbieType = type
      })
    return this.isNewbie
  }

  /** Who has bought once has done so for ever: a yes is kept on the device, a no is asked again. */
  private async hasBought({ userCode, userId = '' }: UserInfo) {
    const key = [StorageKeyEnums.IS_CONSUMED, userId]
    if (await injected.storage.get({ key, invalidFunc: () => undefined })) return true
    const reply = await injected.http.fetch({
      url: PortableApiCatalog.USER_TAG_LIST_QUERY,
      queryString: { platform: 1, tagList: [1] }
    })
    const answer = Boolean(readOutcome(reply).result)
    if (userCode === this.userCode) injected.storage.set({ key, content: answer, during: 180 * DAY })
    return answer
  }
}

export const identityStore = new IdentityStore()
