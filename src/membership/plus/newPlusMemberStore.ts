import { observableRef, runInAction } from 'mobx'
import { IdentityTypes, PlusMemberType } from '../../foundation/enums/IdentityEnums'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkRecords } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { ReplyOrder } from '../../foundation/stores/latest'
import { serverNow } from '../../foundation/util/serverNow'
import { formatTimeStampToDate } from '../../foundation/util/time'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import {
  NewPlusMemberHandler,
  type PlusMemberConfig,
  type PlusMemberDetail,
  type PlusPackage,
  type PlusPackageReply
} from './NewPlusMemberHandler'

declare global {
  interface ApiResults {
    GET_PLUS_MEMBER_CONF: PlusMemberConfig | null
    GET_PLUS_PACKAGE: PlusPackageReply | null
  }
}

interface MemberStatus {
  /** One of PlusMemberType. */
  status: number
  /** For ZODA members only. */
  detail?: PlusMemberDetail
}

interface StatusQuery {
  /** Acts as if the identity had changed. */
  force?: boolean
  /** A change fetches configuration and package anew. */
  refreshLinks?: boolean
}

/** What the last query found, and about whom. */
interface Standing {
  userCode?: string
  identity: number
  status: number
  detail: Partial<PlusMemberDetail>
}

const { PLUS_COMMON } = PlusMemberType
const UNKNOWN: Standing = { identity: IdentityTypes.VISITOR, status: PLUS_COMMON, detail: {} }
const handler = new NewPlusMemberHandler()

/** A package is kept, so one that can't be drawn would spoil every later visit too. */
function checkPackage(result: unknown) {
  const { price, skuId, unlockedNumber, openSuccessGiftList, ...lists } = handler.getUserPlusPackage(result as object)
  for (const list of Object.values(lists)) checkRecords(list)
}

export const askForPackage = (query?: { type: number }) =>
  outcomeOf(httpClient.get(ApiCatalog.GET_PLUS_PACKAGE, query, { check: checkPackage }))

/**
 * The shopper's ZODA membership, and what the shop offers its members. Every query settles, with nothing after a
 * failure. Configuration and package stay until newer ones come, also past a sign-out.
 */
class NewPlusMemberStore extends BaseStore {
  @observableRef accessor config: PlusMemberConfig = {}
  @observableRef accessor plusPackage: PlusPackage | undefined
  @observableRef private accessor found = UNKNOWN

  /** The date on which the package came. Its price may change overnight. */
  private packageDate?: string
  /** JSON text of the identity at the last query. */
  private lastIdentity?: string
  private readonly configs = new ReplyOrder()
  private readonly packages = new ReplyOrder()

  /** One user's card and coins never show to the next. Nothing listens for that, so the store may be loaded late. */
  private get standing() {
    return this.found.userCode === loginStore.userInfo?.userCode ? this.found : UNKNOWN
  }

  /** One of IdentityTypes, as it was at the last change. */
  get userStatus() {
    return this.standing.identity
  }

  /** One of PlusMemberType. */
  get userPlusStatus() {
    return this.standing.status
  }

  get userPlusDetail() {
    return this.standing.detail
  }

  get isMember() {
    return identityStore.isPlusMember
  }

  get upgradeSaveLayoutId() {
    return this.config.upgradeLayoutId ?? 0
  }

  async queryUserInfoStatus({ force = false, refreshLinks = true }: StatusQuery = {}) {
    const login = await loginStore.checkLogin()
    return login?.isLogin ? this.queryUser(force, refreshLinks) : this.queryVisitor(force, refreshLinks)
  }

  /** The one that is kept, else a fresh one. */
  async getRightsList() {
    return Object.keys(this.config).length ? this.config : this.fetchConfig()
  }

  get hasTodaysPackage() {
    return Boolean(this.plusPackage) && this.packageDate === formatTimeStampToDate(serverNow())
  }

  /** The one that is kept, else a fresh one. Yesterday's shows until today's has come. */
  async getPlusPackage() {
    const fresh = this.hasTodaysPackage ? undefined : this.fetchPackage()
    return this.plusPackage ?? fresh
  }

  async fetchConfig() {
    const mayShow = this.configs.ask()
    // A layout belongs to a status by its place in the list.
    const call = httpClient.get(ApiCatalog.GET_PLUS_MEMBER_CONF, null, { keepGaps: true })
    const { ok, result, desc, error } = await outcomeOf(call)
    if (!ok) {
      this._handleError(desc || error)
      return undefined
    }
    if (!mayShow()) return this.config
    runInAction(() => {
      this.config = result ?? {}
      this._cleanError()
    })
    return this.config
  }

  /** A refusal is no error of the screens: they do without a package. */
  async fetchPackage() {
    const mayShow = this.packages.ask()
    const { ok, kind, result, error } = await askForPackage()
    this.packageDate = ok ? formatTimeStampToDate(serverNow()) : undefined
    if (kind === 'noReply' && !this.plusPackage) this._handleError(error)
    if (!ok) return undefined
    if (!mayShow()) return this.plusPackage
    runInAction(() => {
      this.plusPackage = handler.getUserPlusPackage(result)
      this._cleanError()
    })
    return this.plusPackage
  }

  /** A visitor doesn't wait for configuration and package. */
  private queryVisitor(force: boolean, refreshLinks: boolean): MemberStatus {
    const hasChanged = this.noteIdentity() || force
    if (hasChanged && refreshLinks) this.refreshLinks()
    return { status: PLUS_COMMON }
  }

  private async queryUser(force: boolean, refreshLinks: boolean): Promise<MemberStatus | undefined> {
    const { memberInfo, isPlusMember } = await identityStore.getPlusMemberType(true)
    const hasChanged = this.noteIdentity() || force
    if (!memberInfo) {
      this._handleError(new Error('the membership is not known'))
      return undefined
    }
    const { memberStatus, cardDetail } = handler.getUserPlusDetail({
      ...memberInfo,
      expiredTime: memberInfo.expireTime
    })
    if (hasChanged) {
      runInAction(() => {
        this.found = {
          userCode: loginStore.userInfo?.userCode,
          identity: identityStore.plusMemberType,
          status: isPlusMember ? memberStatus : PLUS_COMMON,
          detail: { ...cardDetail }
        }
      })
      if (refreshLinks) await this.refreshLinks()
    }
    return { status: this.userPlusStatus, detail: isPlusMember ? cardDetail : undefined }
  }

  /** Answers whether it differs from that of the last query. */
  private noteIdentity() {
    const before = this.lastIdentity
    const { plusMemberType, plusMemberInfo } = identityStore
    this.lastIdentity = JSON.stringify([loginStore.userInfo?.userCode, plusMemberType, plusMemberInfo])
    return this.lastIdentity !== before
  }

  private async refreshLinks() {
    await this.fetchConfig()
    await this.fetchPackage()
  }
}

export const newPlusMemberStore = new NewPlusMemberStore()
