import { action, observable, observableRef, runInAction } from 'mobx'
import { injected } from '../../foundation/inject/points'
import { latestGuard } from '../../foundation/stores/latest'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import type { Id } from '../../foundation/util/ids'
import { entryPath } from '../../shell/action/miniProgramPaths'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { boughtLines } from './orderLines'
import { SchemeEstimate } from './SchemeEstimate'
import { SchemeListStore } from './SchemeListStore'
import { readProduct, type SchemeSku } from './SchemeSkuUtil'
import { categoriesOf, readLists, renewLists, savedListOf, skusOf } from './schemeLists'
import type { PurchaseScheme, PurchaseSet } from './schemeReplies'
import { askProducts, askScheme, askSet, sendEditedScheme, sendNewScheme } from './schemeRequests'
import { noSet, readSet } from './setDetails'

export interface SchemeOptions {
  /** The official set. */
  sId?: Id
  /** A user's scheme of that set. */
  pId?: Id
  share?: Id
}

/** One scheme as its page shows it: loaded, edited, priced, saved and bought. */
export class PurchaseSchemeStore extends SchemeListStore {
  @observableRef accessor set = noSet
  @observable accessor title = ''
  @observable accessor owner = true
  /** Until the first load has ended. */
  @observable accessor showSkeleton = true
  @observable accessor showError = false
  @observable accessor schemeDelete = false
  programmeId?: Id
  readonly estimate = new SchemeEstimate()

  private setsId?: Id
  private options?: SchemeOptions
  /** Who was signed in when the service told whose scheme it is. */
  private reader?: string
  private loading?: Promise<boolean>
  private readonly beginLoad = latestGuard()
  private saveOnItsWay?: Promise<unknown>
  private saves = 0
  private isClosed = false

  get isSaving() {
    return this.keep.isRunning
  }

  /** Only the user's own scheme can be written over. The official set and somebody else's become a new one. */
  get needsName() {
    return this.getIsOfficial() || !this.owner
  }

  /** A visitor may be the owner of a saved scheme, whose login has run out. */
  get isOwnerKnown() {
    return this.getIsOfficial() || (Boolean(this.reader) && this.reader === loginStore.userInfo?.userCode)
  }

  getSetsId() {
    return this.setsId
  }

  getIsNavBarBlack() {
    return this.set.isNavBarBlack
  }

  getIsOfficial() {
    return !this.programmeId
  }

  getIsBeShared() {
    return !this.owner && Boolean(this.options?.share)
  }

  /** Answers whether this load has put a scheme on the page. */
  getInitDetail(options: SchemeOptions) {
    this.loading = this.load(options)
    return this.loading
  }

  private async load(options: SchemeOptions): Promise<boolean> {
    this.options = options
    const isLatest = this.beginLoad()
    const saves = this.saves
    await identityStore.getPlusMemberType(true)
    await identityStore.getNewbieType()
    const reader = loginStore.userInfo?.userCode
    const [set, scheme, added] = await Promise.all([
      askSet(options.sId),
      askScheme({ programmeId: options.pId, setsId: options.sId, newUser: identityStore.isNewbie }),
      this.askAddedSkus()
    ])
    // The login that a save asks for also starts a load, whose reply may be older than the save.
    await this.saveOnItsWay
    if (!isLatest() || this.isClosed) return false
    if (saves !== this.saves) return this.reloadData()
    const isShown = this.take(set, scheme, added)
    if (isShown) this.reader = reader
    return isShown
  }

  async reloadData() {
    return this.options ? this.getInitDetail(this.options) : false
  }

  /** Before a scheme is written over or copied. Answers whether it is known now which of the two it will be. */
  async findOwner() {
    if (!this.isOwnerKnown && (await loginStore.signIn())) {
      // The page loads anew by itself when somebody has signed in.
      await this.loading
      if (!this.isOwnerKnown) await this.reloadData()
    }
    return this.isOwnerKnown
  }

  /** Saves a new scheme of the user's. Answers whether it is saved; so does `editScheme`. */
  saveScheme(programmeName: string) {
    return this.keep(async (categorySkuList) => {
      const programmeId = await sendNewScheme({ programmeName, setsId: this.setsId, categorySkuList })
      if (!programmeId) return false
      injected.hint.toast('保存成功，您可在选择该方案的页面查看')
      runInAction(() => {
        this.programmeId = programmeId
        this.options = { ...this.options, pId: programmeId }
        this.title = programmeName
        this.owner = true
      })
      return true
    })
  }

  editScheme() {
    return this.keep(async (categorySkuList) => {
      const { title: programmeName, setsId, programmeId } = this
      const isSaved = Boolean(await sendEditedScheme({ programmeName, setsId, programmeId, categorySkuList }))
      if (isSaved) injected.hint.toast('编辑成功')
      return isSaved
    })
  }

  getSelectedProduct() {
    return this.skuManager.buyable.map((sku) => ({ ...sku, jump: false }))
  }

  /** The lines for the settlement: none for a visitor who declines to sign in. */
  async immediatelyBuy() {
    return (await loginStore.signIn()) ? boughtLines(this.skuManager.buyable, this.set.campaignId) : []
  }

  /** Where the set offers a design of the home, for a user who is signed in. */
  async checkDesign() {
    return (await loginStore.signIn()) ? this.set.jumpConfig : undefined
  }

  getShareInfo() {
    const { userCode, userId } = loginStore.userInfo ?? {}
    const sharer = userCode ? { sharedBy: userCode, sharedUserId: userId } : {}
    return {
      title: this.set.shareInfo?.shareDesc ?? '',
      imageUrl: this.set.shareInfo?.shareImgUrl ?? '',
      path: entryPath(124002, { sId: this.setsId, pId: this.programmeId, share: 1, ...sharer })
    }
  }

  /** What the statistics hear of SKUs that were added to a category. */
  getSelectProductBuryingInfo(categoryId: number, skuList: SchemeSku[]) {
    if (!categoryId || skuList.length === 0) return null
    return {
      meal_id: this.setsId,
      tab_id: categoryId,
      tab_name: this.getCategoryNameById(categoryId),
      sku_id: skuList.map(({ skuId }) => skuId),
      ...(this.bySpace && { space_id: this.selectSpaceId })
    }
  }

  /** The page has gone. A save that is on its way still ends. */
  close() {
    this.isClosed = true
    this.estimate.stop()
  }

  protected override onListsChanged() {
    // A quantity that is still being typed when the page goes comes after it.
    if (this.isClosed) return
    const { campaignId, ladderList } = this.set
    this.estimate.calculate({ skus: this.skuManager.buyable, campaignId, ladderList })
  }

  /** What is edited while the request is on its way stays unsaved. */
  private readonly keep = oneAtATime(async (send: (list: ReturnType<typeof savedListOf>) => Promise<boolean>) => {
    if (!(await loginStore.signIn())) return false
    const { lists } = this
    const sending = send(savedListOf(lists)).then((isSaved) => {
      if (!isSaved) return false
      runInAction(() => {
        this.savedLists = lists
      })
      this.saves++
      return true
    })
    this.saveOnItsWay = sending
    return sending
  })

  /** The scheme's reply knows nothing of SKUs that were added and not yet saved: their categories tell their prices. */
  private async askAddedSkus() {
    const saved = skusOf(categoriesOf(this.savedLists)).map(({ skuId }) => skuId)
    const grown = categoriesOf(this.lists).filter(({ skuList }) => skuList.some(({ skuId }) => !saved.includes(skuId)))
    const replies = await Promise.all(grown.map(({ categoryId }) => askProducts(categoryId, { silent: true })))
    return replies.flatMap((reply) => reply?.products ?? []).map((product) => readProduct(product, identityStore))
  }

  @action private take(set?: PurchaseSet | null, scheme?: PurchaseScheme | null, added: SchemeSku[] = []) {
    this.showSkeleton = false
    this.showError = !set || !scheme
    if (!set || !scheme) return false
    this.schemeDelete = Boolean(scheme.schemeStatus)
    if (this.schemeDelete) return false

    this.set = readSet(set, this.set.swiperList)
    this.setsId = scheme.setsId
    this.programmeId = scheme.programmeId || undefined
    this.owner = Boolean(scheme.owner)
    this.title = this.getIsBeShared() ? '套购方案' : String(scheme.programmeName ?? '')

    const isEdited = this.isSchemeEdit()
    this.savedLists = readLists(scheme, identityStore)
    if (isEdited) this.showLists(renewLists(this.lists, [...skusOf(categoriesOf(this.savedLists)), ...added]))
    else {
      this.selectSpaceId = scheme.bySpace ? scheme.spaceCategorySkuList?.[0]?.spaceId : undefined
      this.showLists(this.savedLists)
    }
    return true
  }
}
