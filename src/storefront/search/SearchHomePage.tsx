/*
 * Takes a word from the box, its suggestions, the history or the hot words, and brings them all to
 * search(), which reports it, adds it to the history and opens the result page. Words that were
 * not typed go through pick() first, which also puts them into the box. The history lives in the
 * shared searchHistoryStore, the hot words in a SearchStore of this page. ProductSearchBar has
 * another SearchStore for its suggestions, so the two don't mix.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { askInBox } from '../../foundation/util/askInBox'
import { goBack } from '../../kit/bars/goBack'
import { SearchHistory } from '../../kit/search/SearchHistory'
import { ChipsTitle, WordChips } from '../../kit/search/WordChips'
import { Toast } from '../../shell/overlay/Toast'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { prefetchScenes } from '../../shell/router/prefetchScenes'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { ScrollView, StyleSheet, View } from '../../toolkit'
import { keyboard } from '../../toolkit/keyboard'
import { screen } from '../../toolkit/screen'
import { ProductSearchBar, panelBelowSearchBar, type SearchSource } from './ProductSearchBar'
import { SearchStore } from './SearchStore'
import { searchHistoryStore } from './searchHistoryStore'

interface SearchHomeProps {
  /** Shown in the empty box, and searched when that is sent empty. */
  placeholder?: string
}

/** Where a shopper types a word, or picks one of the history or of the hot words. */
@observer
class SearchHomePage extends BasePage<SearchHomeProps, { defaultValue: string }> {
  /**
   * The last picked word, not what is being typed; ProductSearchBar writes it into the box when it
   * changes.
   */
  override state = { defaultValue: '' }
  private readonly store = new SearchStore()
  private readonly bar = createRef<ProductSearchBar>()

  override onLoad() {
    super.onLoad()
    searchHistoryStore.fetchHistory()
    // The history is asked for at once, while the hot words and the prefetch of the result page
    // wait for this callback.
    this.afterInteractions(() => {
      this.store.fetchHotSpotList()
      this.schedule.keep(prefetchScenes(['SearchResultPage']))
    })
  }

  override onLaterShow() {
    super.onLaterShow()
    this.store.askAgain()
  }

  private search(word: string, clickKey?: string) {
    // Reports the word as it came, before the placeholder can take its place: an empty box is
    // reported as an empty keyword even when a placeholder is then searched.
    reportClick(clickKey, { keyword: word })
    // With ?? an empty word would be kept and the placeholder never searched.
    const keyword = word || this.props.placeholder
    // With neither word nor placeholder the search ends here, before anything is added to the
    // history or opened.
    if (!keyword) return Toast.show('请输入搜索关键词')
    keyboard.dismiss()
    searchHistoryStore.addHistory(keyword)
    NavigationHelper.open('SearchResultPage', { keyword })
  }

  /** A word that wasn't typed goes into the box, for when the shopper comes back. */
  private pick(word: string, clickKey?: string) {
    if (word !== this.state.defaultValue) {
      this.bar.current?._clearInput()
      this.setState({ defaultValue: word })
    }
    // Passes the word itself and doesn't read the state, since setState may not have taken effect
    // yet.
    this.search(word, clickKey)
  }

  private readonly onBarSearch = (word: string, source: SearchSource) => {
    // A typed word is already in the box and goes straight to search. A suggestion has to be put
    // there, so it goes through pick, without a click key.
    if (source === 'input') this.search(word, categoryConf.SEARCH_SEARCH_BUTTON)
    else this.pick(word)
  }

  private readonly cancel = () => {
    reportClick(categoryConf.SEARCH_CANCEL)
    goBack()
  }

  private readonly askToDelete = async () => {
    // The history is cleared and the click reported only after a yes.
    if (!(await askInBox(alert2, '确定清空历史搜索吗？', { yes: '删除', no: '取消' }))) return
    reportClick(categoryConf.SEARCH_CLEAR_HISTORY)
    searchHistoryStore.cleanHistory()
  }

  private renderHotWords() {
    const { isHotLoading, errorMsg, searchHotSpot } = this.store
    // Compared with false and not just negated, so a state that is still undefined hides the
    // section as loading does. After an error the title goes too, and does not stand over an empty
    // space.
    if (isHotLoading !== false || errorMsg) return null
    return (
      <View>
        <ChipsTitle>热门推荐</ChipsTitle>
        <WordChips
          words={searchHotSpot}
          hotCount={3}
          onPress={(word) => this.pick(word, categoryConf.SEARCH_HOT_ITEM)}
        />
      </View>
    )
  }

  override renderPageContent() {
    // The panel and the suggestions take the same place through panelBelowSearchBar. The panel
    // comes later in the tree, so it is the zIndex of the suggestions that puts them on top. As
    // autoFocus can have the keyboard up from the start, taps must persist, or the first tap on a
    // word might only close the keyboard.
    return (
      <View style={styles.page}>
        <ProductSearchBar
          ref={this.bar}
          autoFocus
          placeholder={this.props.placeholder}
          defaultValue={this.state.defaultValue}
          onSearch={this.onBarSearch}
          onCancelPress={this.cancel}
        />
        <ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="always"
          style={[panelBelowSearchBar, styles.panel]}
          contentContainerStyle={styles.sections}
        >
          <SearchHistory
            words={searchHistoryStore.searchHistory}
            onSearch={(word) => this.pick(word, categoryConf.SEARCH_HISTORYITEM)}
            onDelete={this.askToDelete}
          />
          {this.renderHotWords()}
        </ScrollView>
      </View>
    )
  }
}

export default defineScene(SearchHomePage)

/**
 * The paddingBottom overrides the general padding on that side and adds the screen's bottom inset,
 * so the last words can scroll clear of it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  panel: { backgroundColor: Colors.white },
  sections: { gap: getPt(56), padding: getPt(32), paddingBottom: getPt(32) + screen.bottomInset }
})
