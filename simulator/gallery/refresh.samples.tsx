/*
 * Shows the pull-to-refresh layout with its header around two kinds of scrolling content. A pull
 * makes the layout call `refresh`, which starts the header and sets a timer in place of a real
 * request. When the timer ends the header is told to stop, and its `onFinish` then releases the
 * layout. The header and the layout are therefore closed in that order, through two refs.
 */
import { useEffect, useRef } from 'react'
import { RefreshHeader, type RefreshHeaderProps } from '../../src/kit/status/RefreshHeader'
import { ScrollView, StyleSheet, Text, View } from '../../src/toolkit'
import { List } from '../../src/toolkit/List'
import { RefreshLayout, type RefreshLayoutProps, type RefreshLayoutRef } from '../../src/toolkit/RefreshLayout'
import type { Samples } from './Gallery'

const rows = Array.from({ length: 30 }, (_, row) => `第 ${row + 1} 件商品`)
/**
 * Takes its text as `item`, so it can be used both as an element and directly as the `renderItem`
 * of a `List`.
 */
const Row = ({ item }: { item: string }) => <Text style={styles.row}>{item}</Text>

/** Loads for a moment, like a screen. */
function Refreshing({
  children,
  header,
  ...layout
}: Omit<RefreshLayoutProps, 'onRefresh'> & { header?: RefreshHeaderProps }) {
  const place = useRef<RefreshLayoutRef>(null)
  const shown = useRef<RefreshHeader>(null)
  const loading = useRef<ReturnType<typeof setTimeout>>(undefined)
  // The effect does nothing on mounting and returns a cleanup, which stops the timer if the sample
  // goes away within the 1500 ms. Clearing before the first pull is harmless, as `clearTimeout`
  // ignores undefined.
  useEffect(() => () => clearTimeout(loading.current), [])
  const refresh = () => {
    shown.current?.startRefresh()
    loading.current = setTimeout(() => shown.current?.stopRefresh(), 1500)
  }
  // Props from the caller are spread last, so `header` can override the defaults. `onRefresh` is
  // left out of the accepted type because this component supplies its own.
  return (
    <View style={styles.screen}>
      <RefreshLayout ref={place} onRefresh={refresh} {...layout}>
        <RefreshHeader ref={shown} headerFlag onFinish={() => place.current?.stopRefresh()} {...header} />
        {children}
      </RefreshLayout>
    </View>
  )
}

export default {
  'RefreshHeader, dark, around a ScrollView': () => (
    <Refreshing>
      <ScrollView>
        {rows.map((row) => (
          <Row key={row} item={row} />
        ))}
      </ScrollView>
    </Refreshing>
  ),
  'RefreshHeader, light, around a List below a bar': () => (
    <Refreshing
      maxRefreshHeaderOffset={250}
      refreshContentOffset={44}
      header={{ animationTheme: 'light', headerBgColor: '#00A4B4', barHeightPercent: 1 }}
    >
      <List data={rows} renderItem={Row} />
    </Refreshing>
  )
} satisfies Samples

const styles = StyleSheet.create({
  screen: { height: 400, marginHorizontal: 12, overflow: 'hidden', borderRadius: 8, backgroundColor: '#F6F7F8' },
  row: { height: 44, paddingHorizontal: 12, lineHeight: 44, backgroundColor: '#fff' }
})
