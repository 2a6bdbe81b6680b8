import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import { SearchBar, type SearchBarProps } from '../../kit/bars/SearchBar'
import { SuggestionList } from '../../kit/search/SuggestionList'
import { StyleSheet } from '../../toolkit'
import { SearchStore } from './SearchStore'

export type SearchSource = 'input' | 'recommend'

interface ProductSearchBarProps extends Omit<SearchBarProps, 'onSearch' | 'onClearPress' | 'showConfirmBtn'> {
  onSearch?: (word: string, source: SearchSource) => void
}

/** The search box at the head of a page. While the shopper types, its suggestions lie over the rest of that page. */
@observer
export class ProductSearchBar extends Component<ProductSearchBarProps, { typed: string }> {
  override state = { typed: '' }
  private readonly store = new SearchStore()
  private readonly bar = createRef<SearchBar>()

  override componentDidUpdate(before: ProductSearchBarProps) {
    const { defaultValue = '' } = this.props
    // By itself the box offers to clear only a word that was typed.
    if (this.props.defaultValue !== before.defaultValue) this.bar.current?._setKeyword(defaultValue)
  }

  override componentWillUnmount() {
    this.store.fetchSearchKeyList('')
  }

  _clearInput() {
    this.bar.current?._clearInput()
  }

  private readonly follow = (typed = '') => {
    this.setState({ typed })
    // The next word must not begin under the suggestions of the one that was deleted.
    if (!typed) this.store.clearSearchKeyList()
    this.store.fetchSearchKeyList(typed)
  }

  private readonly changeText = (text: string) => {
    this.follow(text)
    this.props.onChangeText?.(text)
  }

  private readonly takeSuggestion = (word: string) => {
    this.store.clearSearchKeyList()
    this.props.onSearch?.(word, 'recommend')
  }

  override render() {
    const { onSearch, style, ...bar } = this.props
    return (
      <>
        <SearchBar
          {...bar}
          ref={this.bar}
          style={[styles.bar, style]}
          onChangeText={this.changeText}
          onClearPress={this.follow}
          onSearch={(word = '') => onSearch?.(word, 'input')}
        />
        <SuggestionList
          words={this.store.recommendWordList}
          keyword={this.state.typed}
          onPress={this.takeSuggestion}
          style={[panelBelowSearchBar, styles.suggestions]}
        />
      </>
    )
  }
}

const { StatusBarHeight } = NavBarStyles.General

/** The white sheet that fills a page below the bar. */
export const panelBelowSearchBar = {
  ...StyleSheet.absoluteFill,
  top: StatusBarHeight + getPt(106),
  borderTopLeftRadius: getPt(24),
  borderTopRightRadius: getPt(24)
}

const styles = StyleSheet.create({
  bar: { paddingTop: StatusBarHeight },
  suggestions: { zIndex: 1 }
})
