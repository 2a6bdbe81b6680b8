/*
 * Draws the first-level catalogues as a scrolling column of tabs, or grey bars while the list is
 * awaited. The caller owns the choice: `activeIndex` decides which tab is marked, and a press only
 * hands the tab back. On layout the column scrolls far enough down to bring the active tab into
 * view.
 */
import { useRef } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import { type LayoutChangeEvent, ScrollView, type ScrollViewRef, StyleSheet, Text, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import { placeholder } from '../CategoryCell'
import type { CatalogItem } from './CategoryStore'

interface SideBarTabViewProps {
  tabs: CatalogItem[]
  activeIndex: number
  /** Draws grey bars in place of the tabs. */
  showTemp: boolean
  onTabPress: (tab: CatalogItem) => void
}

/**
 * Shared by the tab style and the scroll sum below. The sum is right only while each tab has
 * exactly this height.
 */
const TAB_HEIGHT = getPt(92)

/** The first-level catalogues, one below the other. */
export function SideBarTabView({ tabs, activeIndex, showTemp, onTabPress }: SideBarTabViewProps) {
  const scroller = useRef<ScrollViewRef>(null)
  // A link may open the page on a tab that lies below the screen.
  const showActiveTab = ({ nativeEvent }: LayoutChangeEvent) => {
    // Puts the bottom edge of the view one tab below the active one. With room for 10 tabs and
    // index 12, y is (12 + 2) - 10 = 4 tabs, so tabs 4 to 13 show. Up to index 8 the result is
    // zero or less, and the column stays at the top.
    const y = (activeIndex + 2) * TAB_HEIGHT - nativeEvent.layout.height
    if (y > 0) scroller.current?.scrollTo({ y, animated: false })
  }
  const renderTab = (tab: CatalogItem, index: number) => {
    const isActive = index === activeIndex
    return (
      <CenterTouchable
        key={tab.catalogId}
        role="tab"
        aria-selected={isActive}
        style={styles.tab}
        onPress={() => onTabPress(tab)}
      >
        {isActive && <View style={styles.mark} />}
        <Text numberOfLines={1} style={[styles.name, isActive && styles.activeName]}>
          {tab.value}
        </Text>
      </CenterTouchable>
    )
  }
  // The scroll view mounts only when the bars go, so its first layout already has the tabs to
  // scroll to.
  return (
    <View style={styles.column}>
      {showTemp ? (
        Array.from({ length: 10 }, (_, index) => <View key={index} style={[placeholder, styles.bar]} />)
      ) : (
        <ScrollView
          ref={scroller}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.tabs}
          onLayout={showActiveTab}
        >
          {tabs.map(renderTab)}
        </ScrollView>
      )}
    </View>
  )
}

/**
 * A grey bar of 28 with margins of 32 above and below takes 92, the height of a tab, so nothing
 * shifts when the tabs replace the bars.
 */
const styles = StyleSheet.create({
  column: { width: getPt(160), borderRightWidth: StyleSheet.hairlineWidth, borderColor: Colors.divider.dividerGray },
  tabs: { paddingBottom: screen.bottomInset },
  tab: { height: TAB_HEIGHT },
  mark: {
    position: 'absolute',
    left: 0,
    width: getPt(6),
    height: getPt(36),
    borderRadius: getPt(3),
    backgroundColor: Colors.brand
  },
  name: { maxWidth: getPt(132), fontSize: FontSizes.f26, color: Colors.text.contentGrayLight },
  activeName: { fontSize: FontSizes.f30, fontWeight: 'bold', color: Colors.brand },
  bar: { height: getPt(28), marginVertical: getPt(32), marginHorizontal: getPt(28) }
})
