/*
 * Loads the contents for the keyword it was opened with and shows them as a list, an empty layout
 * or an error layout. The keyword is fixed when the page is built. A new search means going back,
 * so a press anywhere on the search bar leaves the page. `renderBody` chooses from the store's
 * rows first and its `status` second.
 */
import { observer } from 'mobx-react'
import { contentListStyle } from '../../foundation/enums/WidgetEnums'
import { getPt } from '../../foundation/theme/Theme'
import { SearchBar } from '../../kit/bars/SearchBar'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { LoadingFooter } from '../../kit/status/LoadingFooter'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { exposureContainer, exposurePage } from '../../shell/statistics/exposure'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { ScrollView, StyleSheet, TouchableWithoutFeedback, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { ContentWidget } from '../../widgets/content/ContentWidget'
import { ContentSearchResultStore } from './ContentSearchResultStore'
import { reportOpening, searchStyles } from './searchParts'

interface ContentSearchResultPageProps {
  keyword?: string
  /** 1 the discovery tab, 2 a label's page. */
  source?: number
}

const DISCOVERY_TAB = 117001
/**
 * Marks openings from this list for `reportOpening`; the search page passes 2 for its hot list.
 */
const IN_RESULTS = 3

const Scroller = exposureContainer(ScrollView)

/**
 * Shown when a search finds nothing and also when the keyword is blank. Its button leads to the
 * discovery tab.
 */
const nothingFound = {
  desc: '暂无数据',
  btnDesc: '发现更多精彩内容',
  onBtnPress: () => RouterMapper.jump({ actionID: DISCOVERY_TAB })
}

/** The contents found for one word. Its search box only leads back to the search. */
@observer
class ContentSearchResultPage extends BasePage<ContentSearchResultPageProps> {
  private readonly searchResultStore = new ContentSearchResultStore()
  /**
   * `String` turns a keyword that arrives as a number into text, so that `trim` below works. A
   * missing one becomes an empty text.
   */
  private readonly keyword = String(this.props.keyword ?? '')

  override onLoad() {
    super.onLoad()
    this.afterInteractions(() => {
      // A blank keyword sends no request. `renderBody` tests the same condition and shows the
      // empty layout, since no status would ever arrive to end the waiting.
      if (this.keyword.trim()) this.fetchList()
    })
  }

  override reportPageShow() {
    this.afterInteractions(() => this.report(categoryConf.SHOW_CONTENT_SEARCH_RESULT, 'show'))
  }

  override reportPageHide() {
    this.report(categoryConf.HIDE_CONTENT_SEARCH_RESULT, 'hide')
  }

  private report(key: string, action: string, value?: object) {
    reportEvent(key, action, { type: this.props.source, ...value })
  }

  private readonly fetchList = () => this.searchResultStore.fetchList(this.keyword)
  private readonly loadMore = () => this.searchResultStore.loadMore()

  /**
   * Serves both the cancel button and the transparent layer over the bar, so either way one cancel
   * event is sent before the page goes.
   */
  private readonly leave = () => {
    this.report(categoryConf.CLICK_CONTENT_SEARCH_CANCEL_BUTTON, 'click', { position: 2 })
    NavigationHelper.pop()
  }

  private renderFooter() {
    // The end of the list is tested first. While more can come, the spinner shows during a load,
    // and an empty space of 98 holds the footer's place between loads.
    const { status, canLoadMore } = this.searchResultStore
    if (!canLoadMore) return <LoadingFooter showLoading={false} desc="没有更多内容" />
    return status === 'loadingMore' ? <LoadingFooter /> : <View style={styles.footerPlace} />
  }

  private renderBody() {
    const { status, dataList } = this.searchResultStore
    // Rows win over the status, so a failure while loading more leaves the found contents on the
    // screen.
    if (dataList.length > 0)
      return (
        <Scroller contentContainerStyle={styles.list}>
          <View style={searchStyles.rows}>
            <ContentWidget
              itemList={dataList}
              firstLoadDone
              wrapperStyle={contentListStyle.LIST}
              listKey={0}
              onItemPress={(id, kind) => reportOpening(IN_RESULTS, id, kind)}
              onEndReached={this.loadMore}
            />
          </View>
          {this.renderFooter()}
        </Scroller>
      )
    // Nothing is drawn while the first answer for a real keyword is awaited. For "lamp" the body
    // is blank until rows, `empty` or `error` come, whereas for "  " the empty layout shows at
    // once.
    if (status !== 'error' && status !== 'empty' && this.keyword.trim()) return null
    return (
      <InvalidLayout
        status={status === 'error' ? statusType.HTTP_ERROR : statusType.EMPTY}
        contentConf={{ empty: () => nothingFound, httpError: () => ({ onBtnPress: this.fetchList }) }}
      />
    )
  }

  /**
   * The touch layer comes after the bar and fills the same box, so it catches the presses and the
   * text cannot be edited here.
   */
  override renderPageContent() {
    return (
      <View style={searchStyles.page}>
        <View>
          <SearchBar defaultValue={this.keyword} showClearBtn={false} onCancelPress={this.leave} />
          <TouchableWithoutFeedback
            accessibilityLabel="返回搜索"
            style={StyleSheet.absoluteFill}
            onPress={this.leave}
          />
        </View>
        {this.renderBody()}
      </View>
    )
  }
}

export default defineScene(exposurePage(ContentSearchResultPage))

const styles = StyleSheet.create({
  list: { paddingBottom: screen.bottomInset },
  footerPlace: { height: getPt(98) }
})
