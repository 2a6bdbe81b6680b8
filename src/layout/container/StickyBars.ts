import { actionBound, computed, observable } from 'mobx'
import { createRef } from 'react'
import { linkExtendsType } from '../../foundation/enums/WidgetEnums'
import { getPt } from '../../foundation/theme/Theme'
import { ThrottleUtil } from '../../foundation/util/ThrottleUtil'
import { categoryConf } from '../../shell/statistics/categoryConf'
import type { LayoutChangeEvent } from '../../toolkit'
import type { ListRef } from '../../toolkit/List'
import { screen } from '../../toolkit/screen'
import type {
  TabProductView,
  TagBarItem,
  TagBarView,
  WidgetBase,
  WidgetMarks,
  WidgetViewModel
} from '../model/viewModels'
import { type PageActions, rowKey } from './PageActions'
import type { AnchorBarRef, TabProductRef, TagBarRef, WidgetBindings } from './renderer'

const LABEL_PAUSE = 500
/** What a bar stands over lies this far below its lower edge, so that nothing shows between them. */
const OVERLAP = 2

export interface StickyBarsOptions {
  /** The tag that is chosen at first. */
  tabIndex?: number
  /** What lies over the top of the page, in percent of the screen: a widget below it isn't in view. */
  viewAreaCoveragePercentThreshold?: number
  /** Another widget is the first one in view. */
  equipementPageWidgetChange?: (type: number, row: number) => void
  /** Where a list of products comes to rest when one of its tabs is pressed in the copy: 0 is the top of the screen. */
  affixNavViewPostion?: number
}

/**
 * The tag bar, the tabs over a list of products and the anchor bar. Once one is scrolled away, a copy of it lies over the
 * top of the page. The tag bar chooses what grows below the page; the anchor bar leads to its sections, and follows them.
 */
export class StickyBars {
  readonly list = createRef<ListRef>()
  readonly tagBarCopy = createRef<TagBarRef>()
  readonly anchorBarCopy = createRef<AnchorBarRef>()
  /** Index of the first widget in view. */
  @observable accessor currentFirstIndex = -1
  /** What the page puts above its widgets is in view: no bar may lie over it. */
  @observable accessor isHeaderVisible = false

  private readonly tagBars = new Map<string, TagBarRef>()
  private readonly tabProducts = new Map<string, TabProductRef>()
  /** The chosen tag or tab, by the row of its widget. */
  private readonly chosen = new Map<string, number>()
  private firstType?: number
  private anchorBar: AnchorBarRef | null = null
  private affixWidgetHeight = 0

  constructor(
    private readonly page: PageActions,
    /** What the page gave last. */
    public options: StickyBarsOptions
  ) {}

  private get rows() {
    return this.page.store.widgetList
  }

  /** How much of the page lies under the bar at its top. */
  private get covered() {
    return ((this.options.viewAreaCoveragePercentThreshold ?? 0) / 100) * screen.height
  }

  /** The widget whose bar lies over the top of the page: the nearest one that has been reached. */
  @computed private get stuckBar() {
    if (this.isHeaderVisible) return undefined
    const reached = this.rows.slice(0, this.currentFirstIndex + 1)
    const first = reached.at(-1)
    return first?.desc === 'tabProduct' ? first : reached.findLast(hasLastingBar)
  }

  /** The widget whose tags the copy at the top shows. */
  get stuckTags() {
    return this.stuckBar?.desc === 'anchorBar' ? undefined : this.stuckBar
  }

  get isAnchorBarStuck() {
    return this.stuckBar?.desc === 'anchorBar'
  }

  /** Another layout takes the place of this one. */
  @actionBound reset() {
    this.currentFirstIndex = -1
    this.affixWidgetHeight = 0
  }

  @actionBound showHeader(isVisible: boolean) {
    this.isHeaderVisible = isVisible
  }

  /** The page has moved, or has other widgets. */
  @actionBound follow() {
    const row = this.list.current?.rowAt(this.covered) ?? -1
    const view = this.rows[row]
    if (view && (row !== this.currentFirstIndex || view.type !== this.firstType)) {
      this.currentFirstIndex = row
      this.firstType = view.type
      this.options.equipementPageWidgetChange?.(view.type, row)
    }
    this.followSections()
  }

  chosenIn(view: WidgetMarks & WidgetBase) {
    return this.chosen.get(rowKey(view)) ?? 0
  }

  /** The page has loaded anew: what the chosen tag had opened is gone. */
  reopenTag() {
    for (const bar of this.tagBars.values()) bar.triggle()
  }

  tagBarProps(view: WidgetBase & WidgetMarks & TagBarView, row: number): WidgetBindings['TAG_BAR'] {
    const key = rowKey(view)
    return {
      ref: hold(this.tagBars, key),
      defaultCurrent: this.options.tabIndex,
      onPressAgain: this.openAgain,
      onItemPress: (index, tag) => {
        const isOther = this.chosen.has(key) && this.chosen.get(key) !== index
        this.chosen.set(key, index)
        if (this.stuckTags && rowKey(this.stuckTags) === key) this.tagBarCopy.current?.triggerPress(index)
        // What the tag opens begins right below the copy.
        if (isOther && this.currentFirstIndex >= row) this.scrollTo(row, this.covered - getPt(OVERLAP), false)
        this.openTag(tag)
      }
    }
  }

  tabProductProps(view: WidgetBase & WidgetMarks & TabProductView): WidgetBindings['TAB_PRODUCT'] {
    const key = rowKey(view)
    return {
      ref: hold(this.tabProducts, key),
      onTabItemPress: (index, tab) => {
        this.chosen.set(key, index)
        if (tab) this.reportTab(this.page.of(view), tab.key)
      }
    }
  }

  readonly openAgain = () => this.page.store.askAgain()

  /** A press in the copy counts as one in the widget that it shows. */
  readonly pressTagBarCopy = (index: number, tag: TagBarItem) => {
    const { stuckTags: view } = this
    if (view?.desc === 'tagBar') this.tagBars.get(rowKey(view))?.triggerPress(index)
    if (view?.desc !== 'tabProduct') return
    this.tabProducts.get(rowKey(view))?.tabPress(index, tag)
    const { affixNavViewPostion = 0 } = this.options
    // The list of the new tab may be shorter: it has to be drawn first.
    requestAnimationFrame(() => this.scrollTo(this.rows.indexOf(view), affixNavViewPostion * screen.height, true))
  }

  anchorBarProps(): WidgetBindings['ANCHOR_BAR'] {
    return {
      ref: (bar) => {
        this.anchorBar = bar
        bar?.setSticked(this.isAnchorBarStuck)
      },
      onTabChange: this.openSection
    }
  }

  readonly openSection: WidgetBindings['ANCHOR_BAR']['onTabChange'] = (_previous, index, tabs) => {
    const { rows, page } = this
    const bar = rows.find((view) => view.desc === 'anchorBar')
    const place = bar && page.of(bar).entryOf(tabs[index]?.key ?? '').linkAnchorIndex
    if (place === undefined) return
    // Sections are counted within their layout, which a tag may have opened below the page.
    const row = place + rows.findIndex(({ linkLayoutId }) => linkLayoutId === bar?.linkLayoutId)
    if (row < rows.length) this.scrollTo(row, this.affixWidgetHeight - OVERLAP, true)
  }

  readonly measureAnchorBar = ({ nativeEvent }: LayoutChangeEvent) => {
    this.affixWidgetHeight = nativeEvent.layout.height
  }

  showAnchorBar(isStuck: boolean) {
    this.anchorBar?.setSticked(isStuck)
    this.anchorBarCopy.current?.setSticked(true)
    this.anchorBarCopy.current?.show(isStuck)
  }

  /** The anchor bar chooses the section that begins right below it. */
  private followSections() {
    if (!this.anchorBar) return
    const row = this.list.current?.rowAt(this.affixWidgetHeight + OVERLAP) ?? -1
    const view = this.rows[row]
    const index = view?.anchoredKey ? this.page.of(view).entryOf(view.anchoredKey).index : undefined
    if (index === undefined) return
    this.anchorBar?.setIndex(index)
    this.anchorBarCopy.current?.setIndex(index)
  }

  private openTag({ key, title, extendsType, linkLayoutId }: TagBarItem) {
    const { store } = this.page
    store.setTabExtendsType(extendsType)
    if (extendsType === linkExtendsType.GUESS_LIKE) store.initRecommend()
    if (extendsType === linkExtendsType.CONTENT) store.initContentList(key)
    if (extendsType === linkExtendsType.SPECIAL_PAGE && linkLayoutId) store.initLinkLayout(linkLayoutId)
    this.page.report(categoryConf.HOMEPAGE_INDEXNAVLABEL, { label_name: title })
  }

  private readonly reportTab = ThrottleUtil.debounce(LABEL_PAUSE, (page: PageActions, key: number) => {
    const { id, labelName, moduleName } = page.entryOf(key)
    if (id) page.report(categoryConf.PRODUCT_TAB_LABEL, { babel_name: labelName, module_name: moduleName })
  })

  private scrollTo(index: number, viewOffset: number, animated: boolean) {
    this.list.current?.scrollToIndex({ index, viewOffset, animated })
  }
}

type Bar<Desc extends WidgetViewModel['desc']> = Extract<WidgetViewModel, { desc: Desc }>

/** The tabs of a list of products go with the list, the other bars stay for the rest of the page. */
const hasLastingBar = (view: WidgetViewModel): view is Bar<'tagBar' | 'anchorBar'> =>
  view.desc === 'tagBar' || view.desc === 'anchorBar'

const hold =
  <Bar>(bars: Map<string, Bar>, key: string) =>
  (bar: Bar | null) => {
    if (bar) bars.set(key, bar)
    else bars.delete(key)
  }
