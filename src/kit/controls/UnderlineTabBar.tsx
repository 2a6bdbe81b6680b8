import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt, Theme } from '../../foundation/theme/Theme'
import {
  type LayoutChangeEvent,
  ScrollView,
  type ScrollViewRef,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle
} from '../../toolkit'

export interface UnderlineTabBarProps {
  labels: string[]
  current: number
  onPress: (index: number) => void
  /** Draws a tab in place of its label. */
  renderTab?: (index: number, isActive: boolean) => ReactNode
  activeColor?: string
  inactiveColor?: string
  tabLabelStyle?: StyleProp<TextStyle>
  tabBarUnderlineStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
}

/** Labels side by side, with a marker that slides under the current one. Where they don't fit, they scroll. */
export function UnderlineTabBar(props: UnderlineTabBarProps) {
  const { labels, current, onPress, renderTab, tabLabelStyle, tabBarUnderlineStyle, style } = props
  const { activeColor = Colors.contentGray, inactiveColor = Colors.text.A3A3A3 } = props
  const bar = useRef<ScrollViewRef>(null)
  const [widths, setWidths] = useState<number[]>([])
  const width = widths[current]
  // The platform tells of a tab that has grown, but not of those that had to make room.
  const start = widths.slice(0, current).reduce((sum, one) => sum + one, 0)
  const middle = width === undefined ? undefined : start + width / 2

  useEffect(() => {
    if (middle !== undefined) bar.current?.scrollTo({ x: middle - Theme.devices.width / 2 })
  }, [middle])

  const measure =
    (index: number) =>
    ({ nativeEvent }: LayoutChangeEvent) =>
      setWidths((before) => Object.assign(before.slice(), { [index]: nativeEvent.layout.width }))
  return (
    <ScrollView ref={bar} horizontal role="tablist" style={[styles.bar, style]} contentContainerStyle={styles.tabs}>
      {labels.map((label, index) => {
        const isActive = index === current
        const color = isActive ? activeColor : inactiveColor
        return (
          <TouchableOpacity
            key={index}
            role="tab"
            aria-selected={isActive}
            style={styles.tab}
            onLayout={measure(index)}
            onPress={() => onPress(index)}
          >
            {renderTab?.(index, isActive) ?? <Text style={[styles.label, { color }, tabLabelStyle]}>{label}</Text>}
          </TouchableOpacity>
        )
      })}
      {middle !== undefined && (
        <View style={[styles.track, { transform: [{ translateX: middle }] }]}>
          <View style={[styles.marker, tabBarUnderlineStyle]} />
        </View>
      )}
    </ScrollView>
  )
}

const HEIGHT = getPt(88)

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0, height: HEIGHT, backgroundColor: Colors.white },
  tabs: { minWidth: '100%' },
  // Equal shares, but none too narrow for its label.
  tab: {
    flexGrow: 1,
    flexBasis: 0,
    minWidth: 'max-content',
    alignItems: 'center',
    justifyContent: 'center',
    height: HEIGHT
  } as unknown as ViewStyle,
  label: { marginHorizontal: getPt(24), fontSize: FontSizes.f28 },
  // Without a width, a marker of any size stays in the middle.
  track: {
    position: 'absolute',
    left: 0,
    bottom: getPt(8),
    alignItems: 'center',
    width: 0,
    pointerEvents: 'none',
    transitionProperty: 'transform',
    transitionDuration: '200ms'
  } as ViewStyle,
  marker: {
    width: getPt(16),
    height: getPt(8),
    borderRadius: getPt(4),
    backgroundColor: Colors.brand
  }
})
