import { actionBound, computed, observable, observableRef, runInAction } from 'mobx'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { pageParam } from '../../foundation/enums/ParentPageParam'
import { linkExtendsType } from '../../foundation/enums/WidgetEnums'
import type { StorageKey } from '../../foundation/inject/points'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { StorageUtilKeys } from '../../foundation/storage/storageKeys'
import { storageUtil } from '../../foundation/storage/storageUtil'
import { BaseListStore } from '../../foundation/stores/BaseListStore'
import { latestGuard } from '../../foundation/stores/latest'
import type { MobBaseRes } from '../../foundation/types'
import { lacksBuilders, loadRarerBuilders } from '../model/builders/loadBuilders'
import type { LayoutEnvelope, LayoutReply } from '../model/layoutReply'
import type {
  FloatIconInfo,
  HeadInfo,
  OperationInfo,
  RefreshInfo,
  ShareInfo,
  WidgetViewModel
} from '../model/viewModels'
import { WidgetHandler } from '../model/WidgetHandler'
import { ContentList, contentAmong } from './ContentList'
import { Extensions } from './Extensions'
import { LayoutAdapter } from './LayoutAdapter'
import { LazyStore } from './LazyStore'
import { LinkedLayout } from './LinkedLayout'
import { layoutQuery } from './layoutQuery'
import { getGuessLikeBusinessType, Recommendations } from './Recommendations'
import { widgetStores } from './widgetStores'

const PAGE_SIZE = 50
const WITH_GAPS = { keepGaps: true }

const guessLikeKey = linkExtendsType.GUESS_LIKE

interface LayoutRequest {
  /** Without one the service chooses by `tabType`. */
  layoutId?: number
  tabType?: number
  isPreview?: boolean
  /** Show the copy of the last time until the service answers. */
  useStorage?: boolean
}

/** What the widgets of the page read last want to have loaded. */
const needsOf = (handler: WidgetHandler) => ({
  skuIds: handler.getCouponUnlimitedSkuIds(),
  campaignIds: handler.getGroupPurchaseCampaignIds()
})

type Needs = ReturnType<typeof needsOf>

/** The layout of one page: its widgets, what it tells the page, and the lists that grow below it. */
export class WidgetStore extends BaseListStore<WidgetViewModel> {
  @observable accessor layoutId: number | undefined
  @observableRef accessor shareObj: ShareInfo = {}
  @observableRef accessor headerInfoObj: HeadInfo = {}
  @observable accessor tabName = ''
  @observableRef accessor operationInfo: OperationInfo = {}
  @observableRef accessor floatIconObj: FloatIconInfo = {}
  @observable accessor popupId: number | undefined
  /** Colours of the refresh header. */
  @observableRef accessor refreshInfo: RefreshInfo = {}
  hasDeviceWidget = false
  /** The coupon last pressed to exchange coins for: fewer may be left when the shopper comes back. */
  couponDefId?: string
  /** A widget needs to know the shopper's membership as it is now. */
  forceUpdateIdentify = false

  private readonly coupons = new LazyStore(() => widgetStores.CouponUnlimitedStore?.())
  private readonly groups = new LazyStore(() => widgetStores.GroupPurchaseItemStore?.())
  private readonly exchanges = new LazyStore(() => widgetStores.LanCoinExchangeListStore?.())
  private readonly device = new LazyStore(() => widgetStores.deviceWidgetStore?.())

  override readonly listAdapter = new LayoutAdapter(this)
  private readonly begin = latestGuard()
  private shownKey?: string
  private keepsLong = false
  /** It is read once more when the builders of its rarer widgets have come. */
  private shownCopy?: LayoutEnvelope
  private firstPage?: Promise<void>
  /** What tags have opened below a stored copy is no older than the answer that follows. Only a pull makes it so. */
  private isPulled = false

  private readonly extensions = new Extensions()
  /** What the chosen tag opens. Nothing on a page without tags. */
  private tabExtendsType?: string
  /** A linked layout may answer before the first page, which starts the widgets' stores anew. */
  private linkedNeeds: Needs[] = []
  /** The list of the layout's own content widget. It has no end: no further widgets are loaded. */
  @observableRef private accessor content: ContentList | undefined

  constructor(readonly handler = new WidgetHandler()) {
    super()
  }

  /** The rows of the page. */
  @computed get widgetList(): WidgetViewModel[] {
    const { content, dataList } = this
    const own = content ? dataList.map((view) => content.fill(view)) : dataList
    const below = this.extensions.shown?.rows
    return own.length && below ? [...own, ...below] : own
  }

  /** Without a value until the first load. */
  get widgetLoading() {
    return this.extensions.chosen?.isLoading || this.content?.isLoading || this.isLoading
  }

  /** Only a stored copy shows, or the top of the page. */
  get awaitsLayout() {
    return this.isStorageDatum && !this.listError
  }

  /** In place of the chosen tag's list a retry shows. */
  get hasLostTag() {
    const { chosen, shown } = this.extensions
    return !shown && chosen?.hasFailed && !chosen.isLoading
  }

  get widgetCanLoadMore() {
    return (this.growing ?? this.listAdapter).canLoadMore
  }

  get couponUnlimitedStore() {
    return this.coupons.current
  }
  get groupPurchaseItemStore() {
    return this.groups.current
  }
  get couponUnlimited() {
    return this.couponUnlimitedStore?.coupons
  }
  get groupPurchaseItems() {
    return this.groupPurchaseItemStore?.groupPurchaseItems
  }

  /** Shows a layout. Whatever still arrives for the one before is dropped. */
  @actionBound fetchWidget({ layoutId, tabType, isPreview = false, useStorage = false }: LayoutRequest) {
    const key = [StorageUtilKeys.WIDGET_CONTAINER, layoutId || `nolayoutId${tabType ?? ''}`]
    if (this.shownKey && this.shownKey !== String(key)) this.clear()
    this.shownKey = String(key)
    this.layoutId = layoutId
    this.dropExtensions()

    const query = { ...layoutQuery(layoutId), tabType, isPreview }
    const page = [ApiCatalog.GET_WIDGET_CONFIG, PAGE_SIZE, query] as const
    const picker = (reply: MobBaseRes<LayoutReply>) => this.listPicker(reply, false, key)
    const isLatest = this.begin()
    const showForNow = (copy?: LayoutEnvelope) => {
      if (useStorage && isLatest())
        this.showCopy(copy, key, (views) => this.listAdapter.initDataList(...page, views, picker, WITH_GAPS))
    }
    if (useStorage) this.loadCopy(key, showForNow)
    // The top of the page doesn't wait for the builders of what stands further down.
    this.listAdapter.onWaiting = showForNow
    this.firstPage = this.listAdapter.fetchDataList(...page, picker, WITH_GAPS)
    return this.firstPage
  }

  /** Answers whether the layout is new. What its tags have opened is opened again then, and stays until it has loaded. */
  override async refreshList() {
    this.isPulled = true
    await this.listAdapter.pull()
    this.isPulled = false
    return !this.listError
  }

  /** For a layout that has become old: the shopper may be far down in one of its endless lists, and keeps the place. */
  override async renewList() {
    this.keepsLong = true
    const isNew = await this.listAdapter.renewDataList()
    this.keepsLong = false
    return isNew
  }

  override async loadMore() {
    const { firstPage } = this
    if (this.widgetLoading || this.hasLostTag) return
    // Behind a copy the first page may still be on its way.
    await firstPage
    if (firstPage !== this.firstPage || this.widgetLoading) return
    await (this.growing ? this.growing.loadMore() : this.listAdapter.fetchMoreList())
  }

  /** The layout itself has an error view with a retry. This is for what its widgets and tags have loaded. */
  override askAgain() {
    const { chosen } = this.extensions
    if (chosen && !chosen.rows) chosen.loadMore()
    this.initContentList()
    this.coupons.useIfLoaded((store) => store.askAgain())
    this.groups.useIfLoaded((store) => store.askAgain())
  }

  /** Takes the widgets out of one page of the layout. */
  @actionBound listPicker(reply: LayoutEnvelope['mobBaseRes'], isStored: boolean, key: StorageKey) {
    const { result } = reply
    const isFirst = this.pageNum === 1
    let views: WidgetViewModel[] = []
    if (result?.widgets?.length) {
      const copy = isFirst && !isStored && this.takeCopy(reply, result)
      views = isFirst ? this.readFirstPage(result, isStored) : this.readLaterPage(result)
      if (isFirst || !this.content) this.followContent(views)
      this.followDeviceWidget(views)
      // Only what could be read is kept.
      if (copy) storageUtil.cache(key, copy)
    }
    this.handleUpdateIdentify(this.handler.getParentParam())
    return views
  }

  /** Shows the widgets as the handler has them now. */
  refreshWidgetListUI() {
    this.listAdapter.__setDataList(this.handler.getWidgetUIList())
  }

  /** What a press on a widget or an item leads to. A layout that a tag has opened may have the same ids. */
  getWidgetObj(key: number | string, isLinked?: boolean) {
    return (isLinked && this.extensions.shown?.getWidgetObj?.(key)) || this.handler.getWidgetLogicObj(key)
  }

  getLayoutId() {
    return this.layoutId
  }

  getParentParam() {
    return this.handler.getParentParam()
  }

  /** The tag bar says what its chosen tag opens, and then opens that. */
  setTabExtendsType(kind?: string) {
    if (kind) this.tabExtendsType = kind
  }

  initLinkLayout(layoutId: number | string) {
    // A tag may have the same number.
    return this.extensions.choose(`layout ${layoutId}`, () => new LinkedLayout(layoutId, this.addLinkedNeeds))
  }

  /** Every guess-you-like widget calls this when it is drawn, but below a tag bar the chosen tag decides. */
  initRecommend(isLinked?: boolean) {
    if (isLinked) return this.extensions.shown?.initRecommend?.()
    const isOfOtherTag = this.tabExtendsType && this.tabExtendsType !== linkExtendsType.GUESS_LIKE
    return isOfOtherTag ? undefined : this.extensions.choose(guessLikeKey, () => new Recommendations())
  }

  /** Opens the content list of a tag, or without one the list of the content widget that has just been drawn. */
  initContentList(tagId?: number | string) {
    if (tagId) return this.extensions.choose(tagId, () => new ContentList(this.handler.getContentUIObject(tagId)))
    this.content?.start()
    this.extensions.shown?.startLists?.()
  }

  getGuessLikeBusinessType = getGuessLikeBusinessType

  handleUpdateIdentify(parameters: Record<string, boolean>) {
    this.forceUpdateIdentify ||= Boolean(parameters[pageParam.FORCE_FETCH_IDENTITY])
  }

  /** The refresh header of a page with a device widget looks different for who has a device. */
  resetEquipmentPageRefreshInfo() {
    if (!this.hasDeviceWidget) return
    NativeInterface.getUserDeviceCount((isKnown, count = 0) => {
      if (isKnown === false) return
      this.device.use((store) =>
        runInAction(() => {
          if (this.hasDeviceWidget) this.refreshInfo = store.setRefreshInfo(count > 0)
        })
      )
    })
  }

  deviceWidgetAdHide() {
    this.device.use((store) => store.onAdHide())
    this.resetEquipmentPageRefreshInfo()
  }

  fetchLanCoinRemainData(couponIds: (number | string)[]) {
    this.exchanges.use((store) => store.fetchCouponDefInfo(couponIds))
  }

  getLanCoinExchangeListStore() {
    return this.exchanges.current
  }

  /** Its page has gone. */
  remove() {
    this.coupons.close((store) => store.remove())
    this.groups.close((store) => store.remove())
  }

  /** What grows when the shopper comes near the end. Nothing: the layout itself. */
  private get growing() {
    const { chosen } = this.extensions
    return chosen && (this.tabExtendsType || !this.content?.canLoadMore) ? chosen : this.content
  }

  /** The top of the page shows at once, the rarer widgets when their builders are there. */
  private async loadCopy(key: StorageKey, show: (copy?: LayoutEnvelope) => void) {
    this.isStorageDatum = true
    const copy = await storageUtil.load<LayoutEnvelope>(key, () => undefined)
    show(copy)
    if (!lacksBuilders(copy?.mobBaseRes?.result)) return
    await loadRarerBuilders()
    show(copy)
  }

  /** A copy gives way to the service's answer, also to one that came first. */
  private showCopy(copy: LayoutEnvelope | undefined, key: StorageKey, show: (views: WidgetViewModel[]) => void) {
    const isShown = copy === this.shownCopy && this.dataList.length > 0
    const isWanted = this.isStorageDatum && (this.isLoading || this.netWorkFail || isShown)
    if (!isWanted || !Array.isArray(copy?.mobBaseRes?.result?.widgets)) return
    try {
      runInAction(() => show(this.listPicker(copy.mobBaseRes, true, key)))
      this.shownCopy = copy
    } catch (error) {
      console.warn('The stored layout cannot be read:', error)
    }
  }

  private takeCopy(reply: LayoutEnvelope['mobBaseRes'], result: LayoutReply) {
    result.localTime = Date.now()
    return this.handler.getCacheWidgetList({ mobBaseRes: reply })
  }

  private readFirstPage(result: LayoutReply, isStored: boolean) {
    const { handler } = this
    const views = handler.setWidgetList(result, isStored)
    this.isStorageDatum = isStored
    this.layoutId = result.layoutId ?? this.layoutId
    this.takePageParts()
    const isReload = this.isPulled || this.keepsLong
    if (isReload) this.extensions.expire({ keepsLong: this.keepsLong })
    const opener = this.tabExtendsType ? 'tagBar' : 'guesslike'
    if (!views.some((view) => view.desc === opener)) this.forgetTag()
    this.setNeeds(needsOf(handler))
    for (const needs of this.linkedNeeds) this.addNeeds(needs)
    if (isReload) this.linkedNeeds = []
    return views
  }

  private followContent(views: WidgetViewModel[]) {
    const content = contentAmong(views, this.handler, this.content)
    if (!(content && this.keepsLong && this.content?.isLong)) this.content = content
  }

  private readLaterPage(result: LayoutReply) {
    // It marks widgets of earlier pages, and of those the list may have kept an equal copy.
    this.handler.widgetUIList = this.dataList
    const views = this.handler.concatWidgetList(result)
    this.addNeeds(needsOf(this.handler))
    return views
  }

  /** A layout without such widgets loads no store for them, but empties one that is there. */
  private setNeeds({ skuIds, campaignIds }: Needs) {
    this.coupons[skuIds.length ? 'use' : 'useIfLoaded']((store) => store.setCouponSkuIds(skuIds))
    this.groups[campaignIds.length ? 'use' : 'useIfLoaded']((store) => store.setCampaignIds(campaignIds))
  }

  /** What further widgets need, of this layout or of one that a tag has opened. */
  private addNeeds({ skuIds, campaignIds }: Needs) {
    if (skuIds.length) this.coupons.use((store) => store.concatCouponSkuIds(skuIds))
    if (campaignIds.length) this.groups.use((store) => store.concatCampaignIds(campaignIds))
  }

  private readonly addLinkedNeeds = (handler: WidgetHandler) => {
    const needs = needsOf(handler)
    this.linkedNeeds.push(needs)
    this.addNeeds(needs)
    this.handleUpdateIdentify(handler.getParentParam())
  }

  private followDeviceWidget(views: WidgetViewModel[]) {
    this.hasDeviceWidget = views.some((view) => view.desc === 'device')
    if (this.hasDeviceWidget) {
      this.device.use((store) => store.setDeviceWidgetConfig(views))
      this.resetEquipmentPageRefreshInfo()
    } else this.refreshInfo = this.handler.getWidgetUIRefershObj()
  }

  private takePageParts() {
    const { handler } = this
    this.shareObj = handler.getWidgetLogicShareObj() ?? {}
    this.headerInfoObj = handler.getWidgetUIHeaderObj()
    this.floatIconObj = handler.getWidgetUIFloatIconObj()
    this.tabName = handler.getWidgetUITabName() ?? ''
    this.operationInfo = handler.getWidgetUIOperationObj()
    this.popupId = handler.getWidgetLogicPopupId()
  }

  /** A refreshed layout may have lost its tag bar, and with it what a tag has opened. */
  private forgetTag() {
    this.tabExtendsType = undefined
    this.dropExtensions()
  }

  private dropExtensions() {
    this.extensions.reset()
    this.linkedNeeds = []
  }

  private clear() {
    this.listAdapter.clear()
    this.handler.setWidgetList()
    this.takePageParts()
    this.refreshInfo = {}
    this.hasDeviceWidget = false
    this.content = undefined
    this.forgetTag()
  }
}
