/*
 * Shows a row of tabs, one per level reached, above the entries of the open level. It keeps no
 * state: the owner passes the choices made, the open level and its entries, and hears of presses
 * on tabs and entries. Storing a choice, opening the next level and fetching its entries are
 * therefore up to the owner. Without `entries` a spinner turns, while an empty array counts as
 * loaded and gives an empty list.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { LoadingIcon } from '../status/LoadingIcon'
import { CheckBox } from './CheckBox'

interface LevelEntry {
  /**
   * Compared with `===` to find the chosen entry, so the number 1 and the string '1' don't match.
   * It must be unique within a level.
   */
  key: string | number
  name: string
}

interface LevelPickerProps<Value> {
  /** The choice on each level so far. The level after them says "请选择". */
  chosen: LevelEntry[]
  levelCount: number
  /** The open level. */
  level: number
  /**
   * Gets the index of the pressed tab, counted from 0. The tab that is already open reports too.
   */
  onLevelPress: (level: number) => void
  /** What the open level offers. A spinner turns until it is there. */
  entries?: (LevelEntry & { value: Value })[]
  /**
   * Gets the entry's `value`, not its key, even when that entry is already the chosen one.
   */
  onChoose: (value: Value) => void
}

/** Chooses step by step: a province, one of its cities, one of its districts. */
export function LevelPicker<Value>(props: LevelPickerProps<Value>) {
  const { chosen, levelCount, level, onLevelPress, entries, onChoose } = props
  // The prompt stands for the first level without a choice, and the slice drops it once all levels
  // have one. With a `levelCount` of 3, one choice gives two tabs, and three choices give three
  // tabs without a prompt.
  const names = [...chosen.map(({ name }) => name), '请选择'].slice(0, levelCount)
  return (
    <>
      <View role="tablist" style={styles.levels}>
        {names.map((name, index) => (
          <TouchableOpacity
            key={index}
            role="tab"
            aria-selected={index === level}
            style={styles.level}
            onPress={() => onLevelPress(index)}
          >
            <Text numberOfLines={1} style={[styles.name, index === level && styles.openName]}>
              {name}
            </Text>
            {index === level && <View style={styles.mark} />}
          </TouchableOpacity>
        ))}
      </View>
      {entries ? (
        // Each level has a list of its own, which starts at its top.
        <ScrollView key={level} style={styles.list}>
          {entries.map((entry) => {
            // On the level still to be chosen `chosen[level]` is undefined, so no entry is marked.
            const isChosen = entry.key === chosen[level]?.key
            return (
              <TouchableOpacity
                key={entry.key}
                activeOpacity={0.6}
                style={styles.entry}
                onPress={() => onChoose(entry.value)}
              >
                <Text style={[styles.name, isChosen && styles.chosenName]}>{entry.name}</Text>
                {isChosen && <CheckBox checked accessibilityLabel={entry.name} />}
              </TouchableOpacity>
            )
          })}
        </ScrollView>
      ) : (
        <LoadingIcon style={styles.loading} />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  levels: {
    flexDirection: 'row',
    marginTop: getPt(16),
    paddingHorizontal: getPt(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.divider.dividerGray
  },
  level: {
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: getPt(96),
    paddingHorizontal: getPt(24)
  },
  mark: {
    position: 'absolute',
    bottom: getPt(8),
    width: getPt(16),
    height: getPt(8),
    borderRadius: getPt(4),
    backgroundColor: Colors.brand
  },
  name: { maxWidth: '100%', fontSize: FontSizes.f28, color: Colors.text.titleGray },
  openName: { fontWeight: '500' },
  chosenName: { color: Colors.brand },
  loading: { margin: 'auto' },
  list: { flex: 1 },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: getPt(88),
    paddingHorizontal: getPt(40)
  }
})
