/*
 * Draws a pill of tabs and reports the place of a pressed one. It keeps no selection of its own:
 * the highlight moves only when the caller passes a new `selected`.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import { StyleSheet, Text, View } from '../../../toolkit'
import { Gradient } from '../../../toolkit/Gradient'

interface PickerTabsProps {
  /**
   * Each title is also its tab's React key, so no two may be equal.
   */
  titles: string[]
  /**
   * A position in `titles`, counted from 0. A number outside the list highlights no tab.
   */
  selected: number
  /** Hears a press on the selected tab too. */
  onPress: (place: number) => void
}

/**
 * Runs from left to right at half height. It is rendered before the title, so the text lies on
 * top.
 */
const fill = { colors: [Colors.color_5FD1DB, Colors.brand], start: { x: 0, y: 0.5 }, end: { x: 1, y: 0.5 } }

/** The tabs above the wheels of a picker. */
export const PickerTabs = ({ titles, selected, onPress }: PickerTabsProps) => (
  <View role="tablist" style={styles.pill}>
    {titles.map((title, place) => (
      <CenterTouchable
        key={title}
        role="tab"
        aria-selected={place === selected}
        style={styles.tab}
        onPress={() => onPress(place)}
      >
        {place === selected && <Gradient {...fill} style={styles.fill} />}
        <Text style={[styles.title, place === selected && styles.selected]}>{title}</Text>
      </CenterTouchable>
    ))}
  </View>
)

const styles = StyleSheet.create({
  pill: { flexDirection: 'row', marginTop: getPt(44), borderRadius: getPt(36), backgroundColor: Colors.color_F3F4F5 },
  tab: { width: getPt(206), height: getPt(72) },
  fill: { ...StyleSheet.absoluteFill, borderRadius: getPt(36) },
  title: { fontSize: getPt(28), color: Colors.text.contentGrayLight },
  selected: { fontWeight: '600', color: Colors.white }
})
