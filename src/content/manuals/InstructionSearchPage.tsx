/*
 * A page for finding manuals, with the search history and a fixed set of popular words under the
 * search box. Typing is left to the search bar; words that stand ready, whether from the history,
 * the popular list or the page's props, are put into it through its take method. Only words sent
 * with the search key are handed to the history. The page's statistics share one helper that adds
 * the type of the manuals.
 */
import { createRef } from 'react'
import { StorageKeyEnums } from '../../foundation/storage/storageKeys'
import { getPt } from '../../foundation/theme/Theme'
import { ChipsTitle, WordChips } from '../../kit/search/WordChips'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { ScrollView, StyleSheet, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { ContentSearchHistoryView } from '../search/ContentSearchHistoryView'
import { KeyedSearchHistoryStore } from '../search/KeyedSearchHistoryStore'
import { SHORTEST_WORD, searchStyles } from '../search/searchParts'
import { InstructionSearchBar } from './InstructionSearchBar'
import { OF_MANUALS } from './manualActions'

const searchHotSpotData = ['空调', '冰箱', '净水器', '洗烘机', '油烟机', '晾衣架']

/**
 * The type comes first in the object, so a value with its own type would replace it.
 */
const report = (key: string, action: string, value?: object) => reportEvent(key, action, { type: OF_MANUALS, ...value })
const reportCancel = () => report(categoryConf.CLICK_CONTENT_SEARCH_CANCEL_BUTTON, 'click', { position: 1 })

/**
 * Cancelling is counted before the page is popped.
 */
function onCancel() {
  reportCancel()
  NavigationHelper.pop()
}

/** Finds the manual of any product by its name. `keyWord` is searched at once. */
class InstructionSearchPage extends BasePage<{ keyWord?: string }> {
  private readonly bar = createRef<InstructionSearchBar>()
  private readonly history = new KeyedSearchHistoryStore({ storageKey: StorageKeyEnums.MY_SEARCH_HISTORY_INSTRUCTION })

  /**
   * The work waits for afterInteractions, and take is called through the ref, so the search bar
   * has to be mounted by then. The word's length is checked after trimming, but the word is passed
   * on untrimmed: three spaces count as 0, while ' ab ' counts as 2 and keeps its spaces.
   */
  override onLoad() {
    super.onLoad()
    this.afterInteractions(() => {
      this.history.fetchHistory()
      const word = String(this.props.keyWord ?? '')
      if (word.trim().length >= SHORTEST_WORD) this.bar.current?.take(word)
    })
  }

  override reportPageShow() {
    report(categoryConf.SHOW_CONTENT_SEARCH, 'show')
  }

  override reportPageHide() {
    report(categoryConf.HIDE_CONTENT_SEARCH, 'hide')
  }

  /** The statistics count a ready word as clearing the box. The history stays as it is. */
  private readonly onlySearch = (word: string) => {
    // take answers false when the word is already in the box, so tapping the same word twice is
    // counted once.
    if (this.bar.current?.take(word)) reportCancel()
  }

  override renderPageContent() {
    return (
      <View style={searchStyles.page}>
        <InstructionSearchBar
          ref={this.bar}
          onSearch={this.history.addHistory}
          onCancelPress={onCancel}
          onClearInput={reportCancel}
        >
          <ScrollView bounces={false} keyboardShouldPersistTaps="always" contentContainerStyle={styles.sections}>
            <ContentSearchHistoryView
              store={this.history}
              onSearch={this.onlySearch}
              onPressDelBtn={() => report(categoryConf.POP_RODIZEDEZ_CONTENT_DELETE_DIALOG, 'pop')}
              onCloseAlert={(position) =>
                report(categoryConf.CLOSE_RODIZEDEZ_CONTENT_DELETE_DIALOG, 'close', { position })
              }
            />
            <View>
              <ChipsTitle>热门搜索</ChipsTitle>
              <WordChips words={searchHotSpotData} hotCount={3} onPress={this.onlySearch} />
            </View>
          </ScrollView>
        </InstructionSearchBar>
      </View>
    )
  }
}

export default defineScene(InstructionSearchPage)

/**
 * The bottom padding replaces the general one on that side and adds the screen's inset: with an
 * inset of 20 it is getPt(32) + 20, which keeps the last words clear of the screen's edge.
 */
const styles = StyleSheet.create({
  sections: { gap: getPt(56), padding: getPt(32), paddingBottom: getPt(32) + screen.bottomInset }
})
