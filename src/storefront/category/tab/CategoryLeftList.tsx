/*
 * Draws the column of first-level categories as tabs, with the selected one on a gradient pill,
 * and a skeleton of the same column for the time before the list is there. The selection belongs
 * to the caller: a press hands the whole entry up, and the mark moves when a new selectedKey comes
 * back down.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import type { Id } from '../../../foundation/util/ids'
import { AccentGradient } from '../../../kit/cards/AccentGradient'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import { ScrollView, StyleSheet, Text, View } from '../../../toolkit'
import { placeholder } from '../CategoryCell'
import type { CategoryLv1Entry } from './categoryRecords'

interface CategoryLeftListProps {
  selectedKey: Id
  categoryLv1Arr: CategoryLv1Entry[]
  onItemPress: (entry: CategoryLv1Entry) => void
}

export function CategoryLeftList({ selectedKey, categoryLv1Arr, onItemPress }: CategoryLeftListProps) {
  const renderEntry = (entry: CategoryLv1Entry) => {
    // Strict comparison: a key 1 and a selectedKey '1' would leave the row unmarked.
    const isSelected = entry.key === selectedKey
    // Both take the same style, so the name keeps its place when the selection moves. The change
    // of component makes React mount the pill and its text anew, so neither should hold state.
    const Pill = isSelected ? AccentGradient : View
    return (
      <CenterTouchable
        key={entry.key}
        role="tab"
        aria-selected={isSelected}
        style={styles.row}
        onPress={() => onItemPress(entry)}
      >
        <Pill style={styles.pill}>
          <Text numberOfLines={1} style={[styles.name, isSelected && styles.selectedName]}>
            {entry.name}
          </Text>
        </Pill>
      </CenterTouchable>
    )
  }
  return (
    <View style={styles.column}>
      <ScrollView showsVerticalScrollIndicator={false}>{categoryLv1Arr.map(renderEntry)}</ScrollView>
    </View>
  )
}

/**
 * The first row has the shape of a pill because the first category is the one selected by default.
 */
export const CategoryLeftSkeleton = () => (
  <View testID="placeholder" style={styles.column}>
    {Array.from({ length: 11 }, (_, index) => (
      <View key={index} style={styles.row}>
        <View style={[placeholder, index === 0 ? styles.pill : styles.bar]} />
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  column: { width: getPt(180), overflow: 'hidden' },
  row: { alignItems: 'center', justifyContent: 'center', height: getPt(96) },
  pill: {
    justifyContent: 'center',
    width: getPt(144),
    height: getPt(56),
    paddingHorizontal: getPt(6),
    borderRadius: getPt(28)
  },
  bar: { width: getPt(104), height: getPt(28) },
  name: { fontSize: FontSizes.f26, textAlign: 'center', color: Colors.text.contentGrayLight },
  selectedName: { fontWeight: '500', color: Colors.white }
})
