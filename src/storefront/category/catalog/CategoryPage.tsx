/*
 * Shows the first-level catalogues in a side bar and the children of the active one in a grid.
 * Once the opening interactions are over, the page loads the first level, and a reaction to the
 * store's active catalogue loads the second, so a press on a tab only has to change the store. A
 * failure of the first level replaces both columns, while one of the second stays in the right
 * column. A press on a child opens its products under the parent's name.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react'
import { Colors } from '../../../foundation/theme/Colors'
import { NavBarStyles } from '../../../foundation/theme/NavBarStyles'
import { getPt } from '../../../foundation/theme/Theme'
import type { Id } from '../../../foundation/util/ids'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { SearchBar } from '../../../kit/bars/SearchBar'
import { LoadFailure } from '../../../kit/status/LoadFailure'
import { RouterMapper } from '../../../shell/action/RouterMapper'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import categoryAd from '../../../sources/category-ad.svg'
import searchIcon from '../../../sources/icons/search.svg'
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import { TabFrame } from '../../tabs/TabFrame'
import { CategoryCell, CellPlaceholders } from '../CategoryCell'
import { NoGoodsYet } from '../statusViews'
import { type CatalogItem, CategoryStore } from './CategoryStore'
import { SideBarTabView } from './SideBarTabView'

interface CategoryPageProps {
  /** The first-level catalogue to open with. */
  catalogId?: Id
}

const SUB_CATEGORY = 107001
const goToSearch = () => RouterMapper.jump({ actionID: 102003 })
const onAdPress = () => RouterMapper.jump({ actionID: 102008, layoutId: 6770 })

/** The older catalogue: first-level catalogues on the left, the children of the chosen one on the right. */
@observer
class CategoryPage extends BasePage<CategoryPageProps> {
  private readonly store = new CategoryStore()

  override onLoad() {
    super.onLoad()
    // Set before anything loads, so a page opened with a catalogue asks for that one's children
    // and not first for those of the first in the list.
    this.store.setCurrentLv1(this.props.catalogId)
    this.afterInteractions(() => {
      this.store.getLv1()
      // With a given `catalogId` the active id is known already and the list's arrival won't
      // change it, so only `fireImmediately` gets its children loaded. Without one, the first run
      // may find no id and do nothing; the reaction runs again when the list supplies its first
      // item.
      this.schedule.keep(reaction(() => this.store.activeLv1, this.getLv2, { fireImmediately: true }))
    })
  }

  private readonly getLv2 = () => {
    const { activeLv1 } = this.store
    if (activeLv1) this.store.getLv2(activeLv1)
  }

  /**
   * The reaction runs only when the active id changes. Children that failed under an id that stays
   * the same therefore need their own reload here.
   */
  private readonly retry = () => {
    this.store.getLv1()
    if (this.store.lv2.errorMsg) this.getLv2()
  }

  private onLv2Press({ catalogId }: CatalogItem) {
    const { lv1, activeLv1, activeLv1Index } = this.store
    // An empty list has no item here, even when an id was chosen: the jump then takes the active
    // id and goes without a name.
    const parent = lv1.items?.[activeLv1Index]
    RouterMapper.jump({
      actionID: SUB_CATEGORY,
      lv1CategoryId: parent?.catalogId ?? activeLv1,
      lv1CategoryDesc: parent?.value,
      lv2CategoryId: catalogId
    })
  }

  private renderBar() {
    // Both headers lead to the same search: here a cover over the bar takes the press, below it is
    // an icon in the title bar.
    if (!this.isPureRN) return <SearchBar showCover style={styles.searchBar} onCoverPress={goToSearch} />
    const search = (
      <TouchableOpacity accessibilityLabel="搜索" hitSlop={getPt(50)} onPress={goToSearch}>
        <Image source={searchIcon} style={styles.searchIcon} />
      </TouchableOpacity>
    )
    return <NavigationBar title="分类" noLine style={styles.white} rightButton={search} />
  }

  private renderChildren(isWaiting: boolean) {
    const { items = [], isLoading, errorMsg } = this.store.lv2
    // `isWaiting` covers the time before the second level is asked for. Its `isLoading` is still
    // undefined then, and the missing list would pass for a catalogue without goods.
    if (isWaiting || isLoading)
      return (
        <View testID="placeholder" style={styles.grid}>
          <CellPlaceholders count={9} />
        </View>
      )
    // Asked before the length, since a failed first load leaves no items and would look like an
    // empty catalogue.
    if (errorMsg) return <LoadFailure onRetry={this.getLv2} contentContainerStyle={styles.status} />
    if (items.length === 0) return <NoGoodsYet contentContainerStyle={styles.status} />
    return (
      <ScrollView contentContainerStyle={styles.grid}>
        {items.map((item) => (
          <CategoryCell
            key={item.catalogId}
            name={item.value}
            picture={item.catalogPic}
            onPress={() => this.onLv2Press(item)}
          />
        ))}
      </ScrollView>
    )
  }

  private renderColumns() {
    const { lv1, activeLv1Index, setCurrentLv1 } = this.store
    if (lv1.errorMsg) return <LoadFailure onRetry={this.retry} style={styles.white} />
    // `isLoading` is undefined before the first load, true during one and false after it.
    // Comparing with false makes the time before the load count as waiting too.
    const isWaiting = lv1.isLoading !== false
    return (
      <View style={[styles.columns, styles.white]}>
        <SideBarTabView
          tabs={lv1.items ?? []}
          activeIndex={activeLv1Index}
          showTemp={isWaiting}
          onTabPress={({ catalogId }) => setCurrentLv1(catalogId)}
        />
        <View style={styles.right}>
          <TouchableOpacity accessibilityLabel="热销推荐" onPress={onAdPress}>
            <Image source={categoryAd} style={styles.ad} />
          </TouchableOpacity>
          {this.renderChildren(isWaiting)}
        </View>
      </View>
    )
  }

  override renderPageContent() {
    return (
      <TabFrame>
        {this.renderBar()}
        {this.renderColumns()}
      </TabFrame>
    )
  }
}

export default defineScene(CategoryPage)

/**
 * The grid's bottom padding adds the screen's inset to the usual gap, so the last row can be
 * scrolled clear of it.
 */
const styles = StyleSheet.create({
  white: { backgroundColor: Colors.white },
  searchBar: { paddingTop: NavBarStyles.General.StatusBarHeight },
  searchIcon: { width: getPt(56), height: getPt(56), tintColor: Colors.black },
  columns: { flex: 1, flexDirection: 'row', overflow: 'hidden' },
  right: { flex: 1, paddingTop: getPt(24), paddingHorizontal: getPt(32) },
  ad: { width: getPt(526), height: getPt(188), borderRadius: getPt(6) },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: getPt(44),
    paddingTop: getPt(44),
    paddingBottom: getPt(44) + screen.bottomInset
  },
  status: { paddingTop: getPt(100) }
})
