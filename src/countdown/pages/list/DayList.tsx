import { type Ref, useCallback, useRef, useState } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { type Id, sameId } from '../../../foundation/util/ids'
import { NavigationBar, type NavigationBarProps } from '../../../kit/bars/NavigationBar'
import { NoMoreFooter } from '../../../kit/status/NoMoreFooter'
import { RefreshHeader } from '../../../kit/status/RefreshHeader'
import { pictures } from '../../../settings'
import { Animated, type AnimatedValue, Image, type ScrollEvent, StyleSheet } from '../../../toolkit'
import { List, type ListRef, type ListRow } from '../../../toolkit/List'
import { RefreshLayout, type RefreshLayoutRef } from '../../../toolkit/RefreshLayout'
import { screen } from '../../../toolkit/screen'
import type { CountdownListItem } from '../../model/CountDownDayListHandler'
import { DayRow } from './DayRow'

interface DayListProps {
  days: CountdownListItem[]
  listRef: Ref<ListRef>
  /** The day whose row grows in with `entry`. */
  newId: Id | null
  entry: AnimatedValue
  bar: Pick<NavigationBarProps, 'loading' | 'rightButton'>
  onRefresh: () => Promise<void>
}

export const TITLE = '倒数日'

const FADED_IN = getPt(375)
const FOOTER_FROM = 6
/** A pull shows more of the banner's sky. */
const BANNER_TOP = '#C9F1F4'

const keyOf = ({ id }: CountdownListItem, index: number) => String(id ?? `at ${index}`)

/** The days under their banner, and over them a title bar that turns white as they scroll. */
export function DayList({ days, listRef, newId, entry, bar, onRefresh }: DayListProps) {
  const layout = useRef<RefreshLayoutRef>(null)
  const header = useRef<RefreshHeader>(null)
  const [offset] = useState(() => new Animated.Value(0))
  const [hasTitle, setHasTitle] = useState(false)
  const [isRefreshing, setRefreshing] = useState(false)

  const follow = ({ nativeEvent: { contentOffset } }: ScrollEvent) => {
    offset.setValue(contentOffset.y)
    setHasTitle(contentOffset.y >= Math.round(FADED_IN / 2))
  }
  const refresh = async () => {
    header.current?.startRefresh()
    setRefreshing(true)
    await onRefresh()
    setRefreshing(false)
    header.current?.stopRefresh()
  }
  const renderDay = useCallback(
    ({ item }: ListRow<CountdownListItem>) => <DayRow day={item} entry={sameId(item.id, newId) ? entry : undefined} />,
    [newId, entry]
  )
  const backgroundColor = offset.interpolate({
    inputRange: [0, FADED_IN],
    outputRange: ['rgba(255, 255, 255, 0)', Colors.white],
    extrapolate: 'clamp'
  })
  return (
    <>
      <RefreshLayout ref={layout} style={styles.ground} onRefresh={refresh}>
        <RefreshHeader
          ref={header}
          headerFlag
          headerBgColor={BANNER_TOP}
          style={styles.refresh}
          onFinish={() => layout.current?.stopRefresh()}
        />
        <List
          ref={listRef}
          data={days}
          renderItem={renderDay}
          keyExtractor={keyOf}
          bounces={false}
          ListHeaderComponent={<Image source={pictures.countdownBanner} style={styles.banner} />}
          ListFooterComponent={days.length >= FOOTER_FROM ? <NoMoreFooter textVal="暂无更多内容" /> : null}
          contentContainerStyle={styles.content}
          onScroll={follow}
        />
      </RefreshLayout>
      {/* The bar's loading mark would turn inside the ring of a pull. */}
      <NavigationBar
        {...bar}
        loading={bar.loading && !isRefreshing}
        title={hasTitle ? TITLE : ''}
        noLine
        style={[styles.bar, { backgroundColor }]}
      />
    </>
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: Colors.background },
  // The list begins behind the status bar, and the turning ring has to stay clear of the notch.
  refresh: { paddingTop: getPt(40) + screen.statusBarHeight },
  banner: { width: getPt(750), height: getPt(434) },
  // The last row can be scrolled clear of the add button.
  content: { paddingBottom: getPt(180) + screen.bottomInset },
  bar: { position: 'absolute', top: 0, left: 0 }
})
