import { observer } from 'mobx-react'
import { useEffect, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { RollingHints } from '../../kit/bars/RollingHints'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { AppRouter } from '../../shell/router/AppRouter'
import search from '../../sources/icons/search.svg'
import { Image, type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from '../../toolkit'
import { SearchStore } from './SearchStore'

interface SearchEntryBarProps {
  /** Called with the word on the screen, before the search opens. */
  onSearch?: (word?: string) => void
  style?: StyleProp<ViewStyle>
}

const SEARCH_HOME = 102003

/** Looks like a search box, suggests one word after the other, and opens the search. */
export const SearchEntryBar = observer(function SearchEntryBar({ onSearch, style }: SearchEntryBarProps) {
  const [store] = useState(() => new SearchStore())
  const [page, setPage] = useState(0)
  useEffect(() => {
    store.fetchSearchBannerList()
  }, [store])

  const words = store.searchBannerList
  const open = () => {
    const placeholder = words[page]
    onSearch?.(placeholder)
    AppRouter.ignoreOnce()
    RouterMapper.jump({ actionID: SEARCH_HOME, placeholder })
  }
  return (
    <TouchableOpacity style={[styles.bar, style]} accessibilityLabel="搜索" onPress={open}>
      <Image source={search} style={styles.icon} />
      {words.length > 0 && <RollingHints hints={words} onTurn={setPage} style={styles.words} textStyle={styles.text} />}
    </TouchableOpacity>
  )
})

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: getPt(64),
    paddingHorizontal: getPt(20),
    borderRadius: getPt(32),
    overflow: 'hidden'
  },
  icon: { width: getPt(28), height: getPt(28), tintColor: Colors.gray },
  words: { flex: 1, height: '100%', marginLeft: getPt(12) },
  text: { color: Colors.gray }
})
