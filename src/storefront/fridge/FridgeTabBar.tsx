/*
 * Draws the row of tabs below the refrigerator's pages. It keeps no state: the owner says which
 * tab is chosen, and hears of presses through `onTabPress`.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import type { FridgeTabItem } from './fridgeTabs'

interface FridgeTabBarProps {
  tabs: FridgeTabItem[]
  /**
   * The `type` of the chosen tab, counted from 0.
   */
  chosen: number
  /**
   * Called for the chosen tab too; `FridgePage` ignores that press.
   */
  onTabPress: (position: number) => void
}

/**
 * A tab is known by its `type`, not by its place in the array. `FridgePage` uses the number as a
 * position in its lists, so the two must agree, and no type may occur twice.
 */
export function FridgeTabBar({ tabs, chosen, onTabPress }: FridgeTabBarProps) {
  return (
    <View role="tablist" testID="fridge-tabs" style={styles.bar}>
      {tabs.map(({ value, type, img, checkedModeImg }) => (
        <TouchableOpacity
          key={type}
          role="tab"
          aria-selected={type === chosen}
          style={styles.tab}
          onPress={() => onTabPress(type)}
        >
          <View style={styles.icon}>
            <BaseImage source={type === chosen ? checkedModeImg : img} style={styles.icon} />
          </View>
          <Text numberOfLines={1} style={[styles.label, type === chosen && styles.chosen]}>
            {value}
          </Text>
        </TouchableOpacity>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.lineBorder,
    backgroundColor: Colors.white
  },
  tab: { flex: 1, alignItems: 'center', paddingVertical: getPt(10) },
  icon: { width: getPt(48), height: getPt(48) },
  label: { fontSize: FontSizes.f20, color: Colors.contentGray },
  chosen: { color: Colors.brand }
})
