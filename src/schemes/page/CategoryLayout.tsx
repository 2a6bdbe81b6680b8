/*
 * Lays a scheme out as one scrolling list: banner, tabs, one block for each category, and a
 * footer. Control runs both ways between the tabs and the list. Pressing a tab scrolls the list to
 * its category, and scrolling moves the mark on the tabs, both by way of the same offset between
 * row and category index. Each scroll offset is also passed to the owner.
 */
import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import type { ScrollEvent } from '../../toolkit'
import { List, type ListRef, type ListRow } from '../../toolkit/List'
import type { PurchaseSchemeStore } from '../store/PurchaseSchemeStore'
import type { SchemeCategory } from '../store/schemeLists'
import { CategoriesEnd } from './CategoriesEnd'
import { ANCHOR_BAR_HEIGHT, SchemeAnchorBar, type TabChange } from './rows/SchemeAnchorBar'
import { SchemeCategoryBlock } from './rows/SchemeCategoryBlock'
import type { SchemeActions } from './SchemeActions'
import { SchemeBanners } from './SchemeBanners'

export interface SchemeLayoutProps {
  store: PurchaseSchemeStore
  actions: SchemeActions
  onScroll: (offset: number) => void
}

/** The set for the banner, all categories for the tabs, then each category for its block. */
type Row = PurchaseSchemeStore['set'] | SchemeCategory[] | SchemeCategory

/**
 * The set is row 0 and the tabs are row 1, so category i is row i + 2.
 */
const FIRST_CATEGORY = 2
/** A category that was scrolled to lies this far under the tabs. */
const SLACK = 2
/** The category at this height is the one that the tabs mark. The gap under a block counts for the next. */
const READING_LINE = ANCHOR_BAR_HEIGHT + getPt(20) + SLACK

/**
 * Only a category has skuList; what is neither an array nor has that field is the set.
 */
const keyOf = (row: Row) => {
  if (Array.isArray(row)) return 'SchemeAnchorBar'
  return 'skuList' in row ? String(row.categoryId) : 'BannerNewWidget'
}
const stickyTop = (row: Row) => (Array.isArray(row) ? 0 : undefined)

/** A scheme as one list of categories, under tabs that follow it. */
@observer
export class CategoryLayout extends Component<SchemeLayoutProps> {
  private readonly list = createRef<ListRef>()
  private readonly tabs = createRef<SchemeAnchorBar>()
  private readonly actions = this.props.actions

  goToTop() {
    this.list.current?.scrollToOffset({ offset: 0, animated: true })
  }

  /**
   * The tab with newIndex 3 scrolls to row 5. The row's top stops 2 above the bar's lower edge and
   * so above READING_LINE, which lets the scroll that follows mark the same tab, as long as the
   * list can scroll that far.
   */
  private readonly onTabChange = (change: TabChange) => {
    this.actions.onTabChange(change)
    const index = change.newIndex + FIRST_CATEGORY
    this.list.current?.scrollToIndex({ index, animated: true, viewOffset: ANCHOR_BAR_HEIGHT - SLACK })
  }

  private readonly onScroll = ({ nativeEvent }: ScrollEvent) => {
    this.props.onScroll(nativeEvent.contentOffset.y)
    // Over the banner or the tabs themselves the difference is negative, and the first tab stays
    // marked: row 1 gives -1, then 0.
    const row = this.list.current?.rowAt(READING_LINE) ?? 0
    this.tabs.current?.setIndex(Math.max(row - FIRST_CATEGORY, 0))
  }

  private readonly addCategory = () => this.actions.addCategory()

  private readonly renderRow = ({ item }: ListRow<Row>) => {
    if (Array.isArray(item)) {
      // The row stays in the data even when nothing is drawn for it, so the category offset holds.
      if (item.length === 0) return null
      return (
        <SchemeAnchorBar ref={this.tabs} itemList={item} onTabChange={this.onTabChange} onAddPress={this.addCategory} />
      )
    }
    if ('skuList' in item) return <SchemeCategoryBlock category={item} actions={this.actions} />
    const { swiperList, discountBtnImg } = item
    return <SchemeBanners {...{ swiperList, discountBtnImg }} height={getPt(324)} actions={this.actions} />
  }

  override render() {
    const { set, categoryList } = this.props.store
    return (
      <List<Row>
        ref={this.list}
        data={[set, categoryList, ...categoryList]}
        renderItem={this.renderRow}
        keyExtractor={keyOf}
        stickyTop={stickyTop}
        bounces={false}
        ListFooterComponent={<CategoriesEnd isEmpty={categoryList.length === 0} onAdd={this.addCategory} />}
        onScroll={this.onScroll}
      />
    )
  }
}
