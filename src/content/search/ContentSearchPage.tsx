/*
 * Takes a search word from the box, the history or the suggestions and opens the result page with
 * it. All three ways end in `search`, which reports the word, remembers it and jumps. Typed text
 * reaches the suggestion list late, through a throttle, while the hot list stands below the
 * history and also lends its first name to the box as a placeholder.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { StorageKeyEnums } from '../../foundation/storage/storageKeys'
import { getPt } from '../../foundation/theme/Theme'
import { SearchBar } from '../../kit/bars/SearchBar'
import { TrailingThrottle } from '../../kit/controls/TrailingThrottle'
import { ChipsTitle } from '../../kit/search/WordChips'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { exposureContainer, exposurePage } from '../../shell/statistics/exposure'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { HotSearchStore } from '../../storefront/discovery/HotSearchStore'
import { ScrollView, StyleSheet, View } from '../../toolkit'
import { keyboard } from '../../toolkit/keyboard'
import { screen } from '../../toolkit/screen'
import { ContentWidget } from '../../widgets/content/ContentWidget'
import { ContentSearchHistoryView } from './ContentSearchHistoryView'
import { ContentSuggestList } from './ContentSuggestList'
import { KeyedSearchHistoryStore } from './KeyedSearchHistoryStore'
import { acceptWord, reportOpening, searchStyles } from './searchParts'

interface ContentSearchPageProps {
  /** Shown in the empty box, and searched when that is sent empty. */
  keyword?: string
  /** 1 the discovery tab, 2 a label's page. */
  source?: number
}

const SEARCH_RESULT = 120011
/**
 * Tells the statistics which of the three ways a word came from.
 */
const positions = { history: 1, box: 2, suggestion: 3 }
const IN_HOT_LIST = 2

/**
 * Wrapped once at module level. Wrapping during a render would make a new component type each
 * time, and React would mount the whole content again.
 */
const Scroller = exposureContainer(ScrollView)

/** Where a shopper looks for articles, videos, topics and manuals. */
@observer
class ContentSearchPage extends BasePage<ContentSearchPageProps, { actualWord: string }> {
  /**
   * The word given to the suggestion list. It can lag behind the text in the box.
   */
  override state = { actualWord: '' }
  private readonly hotSearchStore = new HotSearchStore()
  private readonly history = new KeyedSearchHistoryStore({ storageKey: StorageKeyEnums.CONTENT_SEARCH_HISTORY })
  private readonly bar = createRef<SearchBar>()

  override onLoad() {
    super.onLoad()
    // The stored history and the hot list wait until running interactions are over, so that they
    // do not compete with the opening of the page.
    this.afterInteractions(() => {
      this.history.fetchHistory()
      this.hotSearchStore.fetchHotList()
    })
  }

  override onLaterShow() {
    super.onLaterShow()
    // The hot list is asked for again when the page is shown later, as `onLoad` made only the
    // first request.
    this.hotSearchStore.askAgain()
  }

  override reportPageShow() {
    this.afterInteractions(() => this.report(categoryConf.SHOW_CONTENT_SEARCH, 'show'))
  }

  override reportPageHide() {
    this.report(categoryConf.HIDE_CONTENT_SEARCH, 'hide')
  }

  private report(key: string, action: string, value?: object) {
    // `value` is spread last, so a `type` in it would replace the page's source.
    reportEvent(key, action, { type: this.props.source, ...value })
  }

  /**
   * The given keyword comes first, then the name of the first hot entry, then an empty text. An
   * empty keyword counts as missing, because `||` skips it.
   */
  private get placeholder() {
    return String(this.props.keyword || this.hotSearchStore.hotList[0]?.name || '')
  }

  private search(keyword: string, position: number) {
    this.report(categoryConf.CLICK_CONTENT_SEARCH_KEYWORD, 'click', { position, keyword })
    // Writes the word into the box, which matters for words from the history and the suggestions,
    // as they were not typed there.
    this.bar.current?._setKeyword(keyword)
    this.history.addHistory(keyword)
    // The scroller lets taps through while the keyboard is open, so the keyboard has to be closed
    // here.
    keyboard.dismiss()
    RouterMapper.jump({ actionID: SEARCH_RESULT, keyword, source: this.props.source })
  }

  private readonly submit = (typed?: string) => {
    // With an empty box and the placeholder "lamp", sending searches for "lamp". With no
    // placeholder either, the word is empty and `acceptWord` decides. Words from the history and
    // the suggestions skip that check.
    const word = typed || this.placeholder
    if (acceptWord(word, '请输入搜索关键字')) this.search(word, positions.box)
  }

  private readonly takeSuggestion = (word: string) => this.search(word, positions.suggestion)

  /**
   * Created once as a field, since the throttle has to keep its timing between key presses. One
   * made during a render would start afresh.
   */
  private readonly passOn = TrailingThrottle.throttle(500, (actualWord: string) => this.setState({ actualWord }), {
    toggleLastArg: true
  })

  /** An empty box loses its suggestions at once. */
  private readonly follow = (typed: string) => {
    // The empty text goes to the throttle too, so the last word it was given is not the one just
    // deleted. The direct `setState` then clears the suggestions without waiting for the 500 ms.
    this.passOn(typed)
    if (!typed) this.setState({ actualWord: '' })
  }

  private reportCancel() {
    this.report(categoryConf.CLICK_CONTENT_SEARCH_CANCEL_BUTTON, 'click', { position: 1 })
  }

  /**
   * Emptying the box is reported as the same event as leaving the page, with position 1. The
   * result page sends that event with position 2.
   */
  private readonly clear = () => {
    this.reportCancel()
    this.follow('')
  }

  private readonly cancel = () => {
    this.reportCancel()
    NavigationHelper.pop()
  }

  private renderHistory() {
    return (
      <ContentSearchHistoryView
        title="历史搜索"
        store={this.history}
        style={styles.history}
        onSearch={(word) => this.search(word, positions.history)}
        onExpand={(isExpand) =>
          this.report(categoryConf.CLICK_CONTENT_SEARCH_TOGGLE_BUTTON, 'click', { position: isExpand ? 1 : 2 })
        }
        onPressDelBtn={() => {
          // The history view calls this before it asks, so the press and the dialog's appearance
          // are reported together. Its closing is reported later, with 2 for deleted and 1 for
          // kept.
          this.report(categoryConf.CLICK_CONTENT_DELETE_BUTTON, 'click')
          this.report(categoryConf.POP_CONTENT_DELETE_DIALOG, 'pop')
        }}
        onCloseAlert={(position) => this.report(categoryConf.CLOSE_CONTENT_DELETE_DIALOG, 'close', { position })}
      />
    )
  }

  private renderHotList() {
    const { hotList, wrapperStyle } = this.hotSearchStore
    // Drops the heading as well, so no title stands above an empty section.
    if (hotList.length === 0) return null
    return (
      <>
        <View style={styles.hotTitle}>
          <ChipsTitle>热搜榜</ChipsTitle>
        </View>
        <View style={searchStyles.rows}>
          <ContentWidget
            itemList={hotList}
            firstLoadDone
            wrapperStyle={wrapperStyle}
            listKey={0}
            onItemPress={(id, kind) => reportOpening(IN_HOT_LIST, id, kind)}
          />
        </View>
      </>
    )
  }

  override renderPageContent() {
    return (
      <View style={searchStyles.page}>
        <SearchBar
          ref={this.bar}
          autoFocus
          placeholder={this.placeholder}
          onChangeText={this.follow}
          onSearch={this.submit}
          onClearPress={this.clear}
          onCancelPress={this.cancel}
        />
        <View style={searchStyles.body}>
          <Scroller keyboardShouldPersistTaps="always" contentContainerStyle={styles.sections}>
            {this.renderHistory()}
            {this.renderHotList()}
          </Scroller>
          <ContentSuggestList actualWord={this.state.actualWord} onItemTap={this.takeSuggestion} />
        </View>
      </View>
    )
  }
}

export default defineScene(exposurePage(ContentSearchPage))

const styles = StyleSheet.create({
  sections: { paddingBottom: screen.bottomInset },
  history: { padding: getPt(32) },
  hotTitle: { paddingTop: getPt(24), paddingHorizontal: getPt(32) }
})
