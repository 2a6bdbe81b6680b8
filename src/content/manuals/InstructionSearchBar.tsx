/*
 * Pairs a search box with a result list that follows the typing. Each change of the text goes
 * through one method, which stores the word and asks the list store for matches; the search key
 * merely marks the word as sent. That mark decides whether an empty result is announced. Results
 * lie in a panel over the children, which stay mounted beneath and show again when there is
 * nothing to render.
 */
import { observer } from 'mobx-react'
import { Component, createRef, type ReactNode } from 'react'
import { checkRecords } from '../../foundation/net/checks'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { Colors } from '../../foundation/theme/Colors'
import { SearchBar } from '../../kit/bars/SearchBar'
import { PagedListView } from '../../kit/lists/PagedListView'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { pictures } from '../../settings'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { StyleSheet, View } from '../../toolkit'
import { SearchHomeStore } from '../search/SearchHomeStore'
import { acceptWord, SHORTEST_WORD, searchStyles } from '../search/searchParts'
import { ManualRow, manualKeyOf } from './ManualRow'
import { SEARCH_HINT } from './manualActions'
import type { InstructionSkuItem } from './ProductListStore'

interface InstructionSearchBarProps {
  /** A word was sent with the keyboard's search key. */
  onSearch: (word: string) => void
  onCancelPress: () => void
  onClearInput: () => void
  /** Below the box, until results cover it. */
  children: ReactNode
}

const ONLINE_SERVICE = 125008

const nothingFound = {
  img: pictures.noManuals,
  desc: '没有找到你搜索的电子产品说明书',
  btnDesc: '咨询客服',
  onBtnPress: () => RouterMapper.jump({ actionID: ONLINE_SERVICE })
}

/** A search box that finds manuals while the shopper types. */
@observer
export class InstructionSearchBar extends Component<InstructionSearchBarProps, { keyword: string; isSent: boolean }> {
  /**
   * isSent goes back to false with each change of the text, so a half-typed word never brings up
   * the notice that nothing was found.
   */
  override state = { keyword: '', isSent: false }
  private readonly bar = createRef<SearchBar>()
  private readonly store = new SearchHomeStore<InstructionSkuItem>({
    GET_LIST_URL: PortableApiCatalog.GET_INSTRUCTION_LIST,
    check: checkRecords
  })

  override componentWillUnmount() {
    this.store.clearSearchKeyList()
  }

  /** Puts a ready word into the box and searches for it. Answers false where it stands there already. */
  take(word: string) {
    // The caller relies on this answer to leave a repeated tap on the same word uncounted.
    if (word === this.state.keyword) return false
    this.bar.current?._setKeyword(word)
    this.store.clearSearchKeyList()
    // This resets isSent, so the setState that sets it to true has to come after; the other way
    // round, the mark would be lost.
    this.follow(word)
    // A word that was chosen is as good as sent: the shopper is told when nothing fits it.
    this.setState({ isSent: true })
    return true
  }

  /**
   * A word below the minimum length is sent as an empty string, while the box and the state keep
   * what was typed. The length is taken without trimming, so spaces count here.
   */
  private readonly follow = (keyword: string) => {
    this.setState({ keyword, isSent: false })
    this.store.fetchSearchKeyList(keyword.length >= SHORTEST_WORD ? keyword : '')
  }

  private readonly clear = () => {
    this.follow('')
    this.props.onClearInput()
  }

  /** The results are those of the typing: nothing more is asked. */
  private readonly submit = (word = '') => {
    // A word that is turned down leaves isSent as it was and never reaches onSearch.
    if (!acceptWord(word, '请输入搜索关键词')) return
    this.setState({ isSent: true })
    this.props.onSearch(word)
  }

  /**
   * The order of the cases matters: a failure is looked at first, as its list may be empty too.
   * While a request is waiting, neither notice is shown. A false result means that no panel is
   * drawn. For example, a typed but unsent word with no matches leaves the children in view, and
   * sending it brings up the notice.
   */
  private renderResults() {
    const { keyword, isSent } = this.state
    const { dataList, status, isWaiting, hasFailed } = this.store
    const contentConf = { empty: () => nothingFound, httpError: () => ({ onBtnPress: () => this.store.refreshList() }) }
    if (hasFailed) return !isWaiting && <InvalidLayout status={statusType.HTTP_ERROR} contentConf={contentConf} />
    if (dataList.length === 0)
      return (
        isSent &&
        !isWaiting &&
        status === 'empty' && <InvalidLayout status={statusType.EMPTY} contentConf={contentConf} />
      )
    return (
      <PagedListView
        list={this.store}
        renderItem={({ item }) => <ManualRow item={item} place="search" keyword={keyword} />}
        keyExtractor={manualKeyOf}
        keepsRowsOnError
        loadingText="正在加载…"
        keyboardShouldPersistTaps="always"
      />
    )
  }

  /**
   * The results are worked out during render, so the observer tracks the store fields they read
   * and draws again when those change.
   */
  override render() {
    const results = this.renderResults()
    return (
      <>
        <SearchBar
          ref={this.bar}
          autoFocus
          placeholder={SEARCH_HINT}
          onChangeText={this.follow}
          onSearch={this.submit}
          onClearPress={this.clear}
          onCancelPress={this.props.onCancelPress}
        />
        <View style={searchStyles.body}>
          {this.props.children}
          {results && <View style={styles.panel}>{results}</View>}
        </View>
      </>
    )
  }
}

/**
 * The panel fills the body and needs its opaque background, or the children would show through
 * between the rows.
 */
const styles = StyleSheet.create({ panel: { ...StyleSheet.absoluteFill, backgroundColor: Colors.white } })
