import { colorPair, readAttributes, withoutGaps } from './attributes'
import { builders } from './builders'
import type { AnchorRange, LayoutContext, WidgetToBuild } from './builders/builder'
import { readContentList } from './contentItems'
import type { LayoutEnvelope, LayoutReply, WidgetRecord } from './layoutReply'
import { levelPrices } from './levelPrices'
import { onlyTexts, readPageParts, readShareInfo } from './pageParts'
import type { ContentSource, ShareInfo, WidgetBase, WidgetLogicEntry, WidgetViewModel } from './viewModels'
import { VisibleIslogin } from './WidgetVisibleHandler'
import {
  couponPackTypeConf,
  refreshableWidget,
  unCacheableWidget,
  videoTypeConf,
  widgetTypeConfig
} from './widgetTypes'

/** Logic entries by the ids and made-up keys of what can be pressed, beside what belongs to the whole layout. */
type LogicTable = Record<string, WidgetLogicEntry> & {
  shareInfo?: ShareInfo
  popupId?: number
  serviceTime?: number
  localTime?: number
}

const widgetsOf = (reply?: LayoutReply) => (reply?.widgets ?? []).filter(Boolean)

function readBase({ id, widgetType }: WidgetRecord, attrs: WidgetToBuild['attrs']): WidgetBase {
  const needsLogin = widgetType === widgetTypeConfig.PLUS_USER_CARD
  return {
    key: id,
    type: widgetType,
    wrapBackgroundColorList: withoutGaps(attrs.bk_gradient_color),
    visibleType: attrs.visibleType || '100',
    displayStyle: attrs.displayStyle,
    visibleLoginType: needsLogin ? VisibleIslogin.HAS_LOGIN : VisibleIslogin.DONT_LOGIN
  }
}

/** Turns a layout, page by page, into what its page draws and into what a press needs to know. */
export class WidgetHandler implements LayoutContext {
  static readonly widgetTypeConfig = widgetTypeConfig
  static readonly unCacheableWidget = unCacheableWidget
  static readonly refreshableWidget = refreshableWidget
  static readonly couponPackTypeConf = couponPackTypeConf
  static readonly videoTypeConf = videoTypeConf

  layoutId = 0
  widgetUIList: WidgetViewModel[] = []
  widgetOtherUIObj = readPageParts()
  widgetLogicObj: LogicTable = {}
  isLinked = false
  hasAffixWidget = false
  hasAnchorBarWidget = false
  hasProductTabAffixWidget = false
  /** What each entry of the anchor bar spans. */
  ceilingComponentConf: Record<string, AnchorRange> = {}
  /** Ids of the page analysed last. */
  couponUnlimitedSkuIds: number[] = []
  groupPurchaseCampaignIds: number[] = []
  contentUIObject: Partial<ContentSource> = {}
  linkContentUIObject: Record<string, ContentSource | undefined> = {}
  parentPageParams: Record<string, boolean> = {}
  firstPage = false
  /** How often each widget had been loaded again at the last load of the layout. */
  lastRefreshableFlag = new Map<number, number>()
  /** The same at this load, as far as its pages have come. */
  newRefreshableFlag = new Map<number, number>()

  getCacheWidgetListMini(list: WidgetViewModel[]) {
    const kept = list.filter(({ type }) => !unCacheableWidget.has(type))
    return kept.length ? kept : null
  }

  /** The copy of a first page to keep on the device, or nothing when none of it may be kept. */
  getCacheWidgetList(reply: LayoutEnvelope): LayoutEnvelope | null {
    const { mobBaseRes } = reply
    const widgets = widgetsOf(mobBaseRes.result).filter(({ widgetType }) => !unCacheableWidget.has(widgetType))
    if (!widgets.length) return null
    return structuredClone({ ...reply, mobBaseRes: { ...mobBaseRes, result: { ...mobBaseRes.result, widgets } } })
  }

  /** Starts a layout anew with its first page, fresh or from the stored copy. */
  setWidgetList(reply?: LayoutReply, isStorageDatum = false) {
    // Read first: a reply that can't be read leaves the layout that shows as it is.
    const { layoutId, popupId, systemTimeStamp: serviceTime } = reply ?? {}
    const { tabName } = onlyTexts(reply ?? {})
    const records = widgetsOf(reply)
    const pageParts = readPageParts(reply?.fixedWidgetInfo)
    const shareInfo = readShareInfo(reply?.shareInfo ?? {})
    this.widgetUIList = []
    this.widgetOtherUIObj = { ...pageParts, tabName: tabName || undefined, shareInfo }
    this.widgetLogicObj = { shareInfo, popupId, serviceTime, localTime: reply?.localTime ?? serviceTime } as LogicTable
    this.hasAffixWidget = false
    this.hasAnchorBarWidget = false
    this.hasProductTabAffixWidget = false
    this.ceilingComponentConf = {}
    this.firstPage = true
    this.layoutId = layoutId ?? this.layoutId
    return this._analysisWidgetList(records, isStorageDatum)
  }

  /** Adds a later page, and answers with its widgets alone. */
  concatWidgetList(reply?: LayoutReply) {
    const records = widgetsOf(reply)
    if (!records.length) return []
    this.firstPage = false
    return this._analysisWidgetList(records)
  }

  getWidgetUIList() {
    return this.widgetUIList
  }

  /** Parameters that the page has to apply to itself. */
  getParentParam() {
    return this.parentPageParams
  }

  getWidgetUIShareObj() {
    return this.widgetOtherUIObj.shareInfo
  }

  getWidgetUIOperationObj() {
    return this.widgetOtherUIObj.operationInfo
  }

  getWidgetUIHeaderObj() {
    return this.widgetOtherUIObj.headInfo
  }

  getWidgetUIFloatIconObj() {
    return this.widgetOtherUIObj.floatIconInfo
  }

  getWidgetUIRefershObj() {
    return this.widgetOtherUIObj.refreshInfo
  }

  getWidgetUITabName() {
    return this.widgetOtherUIObj.tabName
  }

  /** The entry of one key, or the whole table. */
  getWidgetLogicObj(): LogicTable
  getWidgetLogicObj(key: number | string): WidgetLogicEntry
  getWidgetLogicObj(key?: number | string) {
    return key ? (this.widgetLogicObj[key] ?? {}) : this.widgetLogicObj
  }

  getWidgetLogicServiceTime() {
    return this.widgetLogicObj.serviceTime
  }

  getWidgetLogicLocalTime() {
    return this.widgetLogicObj.localTime
  }

  getWidgetLogicShareObj() {
    return this.widgetLogicObj.shareInfo
  }

  getWidgetLogicPopupId() {
    return this.widgetLogicObj.popupId
  }

  _analysisWidgetList(records: WidgetRecord[], isStorageDatum = false) {
    this.couponUnlimitedSkuIds = []
    this.groupPurchaseCampaignIds = []
    if (!records.length) return []
    const views = records.map((record, position) => this.buildWidget(record, position, records, isStorageDatum))
    this.countReloads(isStorageDatum ? [] : views)
    this.widgetUIList = [...this.widgetUIList, ...views]
    this.markAnchoredWidgets()
    return views
  }

  private buildWidget(
    record: WidgetRecord,
    position: number,
    page: WidgetRecord[],
    isStorageDatum: boolean
  ): WidgetViewModel {
    const attrs = this._anaylsisAttrs(record.attrs)
    const base = readBase(record, attrs)
    const isStale = isStorageDatum && refreshableWidget.has(base.type)
    const view = isStale ? undefined : this.tryToBuild({ record, attrs, base, position, page })
    return view ? { ...base, ...view } : { ...base, desc: `empyt_${base.type}`, isEmpty: true }
  }

  /** One widget configured wrongly must not cost the shopper the rest of the page. */
  private tryToBuild(widget: WidgetToBuild) {
    try {
      return builders[widget.record.widgetType]?.(widget, this)
    } catch (error) {
      console.error(`A widget of type ${widget.record.widgetType} cannot be read:`, error)
      return undefined
    }
  }

  /** A widget that was there at the last load learns that it has to load its own data again. */
  private countReloads(views: WidgetViewModel[]) {
    if (this.firstPage) {
      this.lastRefreshableFlag = this.newRefreshableFlag
      this.newRefreshableFlag = new Map()
    }
    for (const view of views.filter(({ type }) => refreshableWidget.has(type))) {
      const last = this.lastRefreshableFlag.get(view.key)
      if (last !== undefined) view.refreshFlag = last + 1
      this.newRefreshableFlag.set(view.key, view.refreshFlag ?? 0)
    }
  }

  /** Runs after every page, since a range may reach into later ones. Where two overlap, the larger id wins. */
  private markAnchoredWidgets() {
    if (!this.hasAnchorBarWidget) return
    const bar = this.widgetUIList.find((view) => view.desc === 'anchorBar')
    const ids = bar?.itemList.map((entry) => entry.key) ?? []
    for (const id of ids.sort((a, b) => a - b)) {
      const range = this.ceilingComponentConf[id]
      if (!range) continue
      const { startNum, endNum } = range
      for (const view of this.widgetUIList.slice(startNum, endNum + 1)) view.anchoredKey = String(id)
      range.startNumKey = this.widgetUIList[startNum]?.key
      range.endNumKey = this.widgetUIList[endNum]?.key
    }
  }

  _getGradientColors = colorPair

  _anaylsisAttrs = readAttributes

  getAnchorConf() {
    return this.ceilingComponentConf
  }

  getCouponUnlimitedSkuIds() {
    return this.couponUnlimitedSkuIds
  }

  getGroupPurchaseCampaignIds() {
    return this.groupPurchaseCampaignIds
  }

  /** What loads the content list of a tag, or the layout's own. */
  getContentUIObject(tagId?: number | string) {
    return tagId ? this.linkContentUIObject[tagId] : this.contentUIObject
  }

  /** Handed on by itself, without its handler. */
  handleContentList = readContentList

  countMoveArray = levelPrices
}
