/*
 * Fetches suggested words when the bar is mounted, shows them by turns, and takes the current one
 * along when a press opens the search. RollingHints tells its turns through setPage, and a press
 * reads the word at that page. A failed fetch leaves the words undefined, which is the sign to ask
 * again at a later show of the page. The bar can be pressed all the while, with words or without.
 */
import { useEffect, useState } from 'react'
import { injected } from '../../foundation/inject/points'
import { checkTexts } from '../../foundation/net/checks'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { RollingHints } from '../../kit/bars/RollingHints'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { PageLifeEnums } from '../../shell/page/PageLifeComponent'
import { AppRouter } from '../../shell/router/AppRouter'
import { usePageStep } from '../../shell/usePageStep'
import search from '../../sources/icons/search.svg'
import { Image, type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from '../../toolkit'

declare global {
  interface PortableApiResults {
    SHADE_RECOMMEND_WORD: string[] | null
  }
}

interface SearchEntryBarProps {
  /** Called with the word on the screen, before the search opens. */
  onSearch?: (word?: string) => void
  style?: StyleProp<ViewStyle>
}

const SEARCH_HOME = 102003

/** Answers nothing after a failure. */
async function loadWords() {
  const call = injected.http.fetch({ url: PortableApiCatalog.SHADE_RECOMMEND_WORD, others: { check: checkTexts } })
  const { ok, result } = await outcomeOf(call)
  // A good reply of null becomes an empty list, so it counts as loaded and only a failure stays
  // undefined.
  return ok ? (result ?? []) : undefined
}

/** Looks like a search box, suggests one word after the other, and opens the search. */
export function SearchEntryBar({ onSearch, style }: SearchEntryBarProps) {
  const [words, setWords] = useState<string[]>()
  const [page, setPage] = useState(0)
  // The void makes load return undefined; useEffect would take a returned promise for a cleanup
  // function.
  const load = () => void loadWords().then(setWords)
  useEffect(load, [])
  // Asks again only while words is undefined. An empty list is an answer and is kept.
  usePageStep(PageLifeEnums.ON_LATER_SHOW, () => words ?? load())

  const open = () => {
    // Undefined while no words are loaded or the list is empty; the search then opens without a
    // placeholder.
    const placeholder = words?.[page]
    onSearch?.(placeholder)
    AppRouter.ignoreOnce()
    RouterMapper.jump({ actionID: SEARCH_HOME, placeholder })
  }
  return (
    <TouchableOpacity style={[styles.bar, style]} accessibilityLabel="搜索" onPress={open}>
      <Image source={search} style={styles.icon} />
      {words?.length ? (
        <RollingHints hints={words} onTurn={setPage} style={styles.words} textStyle={styles.text} />
      ) : null}
    </TouchableOpacity>
  )
}

/**
 * The radius of 32 is half the height of 64, which rounds both ends fully.
 */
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
