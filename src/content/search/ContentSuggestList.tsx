/*
 * Shows words to search for while the shopper types, as a panel over its parent. Each change of
 * the typed word goes to a store that belongs to this component and waits for a pause before it
 * asks the service. The observer redraws the panel when the store's list changes, and a tap on a
 * row hands its word to the owner.
 */
import { observer } from 'mobx-react'
import { useCallback, useEffect, useState } from 'react'
import { checkTexts } from '../../foundation/net/checks'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { PagedListView } from '../../kit/lists/PagedListView'
import { SuggestionRow } from '../../kit/search/SuggestionList'
import { StyleSheet, View } from '../../toolkit'
import type { ListRow } from '../../toolkit/List'
import { SearchHomeStore } from './SearchHomeStore'

declare global {
  interface PortableApiResults {
    GET_CONTENT_ACTUAL_SEARCH_LIST: string[] | null
  }
}

interface ContentSuggestListProps {
  /** What the shopper has typed. */
  actualWord: string
  onItemTap: (word: string) => void
}

const createStore = () =>
  new SearchHomeStore<string>({ GET_LIST_URL: PortableApiCatalog.GET_CONTENT_ACTUAL_SEARCH_LIST, check: checkTexts })

/**
 * The index tells apart a word that comes twice: 锅 at 0 and at 3 gives 锅_0 and 锅_3.
 */
const keyOf = (word: string, index: number) => `${word}_${index}`

/** Covers its parent while there are words that go on from the typed one. */
export const ContentSuggestList = observer(function ContentSuggestList(props: ContentSuggestListProps) {
  const { actualWord, onItemTap } = props
  const [store] = useState(createStore)
  // An empty word clears the list at once; any other starts the store's pause of 200 ms again.
  useEffect(() => store.fetchSearchKeyList(actualWord), [store, actualWord])
  // The bound method is itself the cleanup, so unmounting stops a word that still waits.
  useEffect(() => store.clearSearchKeyList, [store])
  const renderItem = useCallback(
    ({ item }: ListRow<string>) => <SuggestionRow word={item} keyword={actualWord} onPress={onItemTap} />,
    [actualWord, onItemTap]
  )
  if (!actualWord || store.hasFailed || store.dataList.length === 0) return null
  return (
    <View style={styles.panel}>
      <PagedListView
        list={store}
        renderItem={renderItem}
        keyExtractor={keyOf}
        keepsRowsOnError
        loadingText="正在加载…"
        keyboardShouldPersistTaps="always"
        contentContainerStyle={styles.rows}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, backgroundColor: Colors.white },
  rows: { paddingHorizontal: getPt(32) }
})
