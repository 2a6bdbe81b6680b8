/*
 * Draws the three filter tabs of a coin list and passes on which one was pressed. It keeps no
 * state: the mark moves only when the owner hands the new type back as selectedType.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import { StyleSheet, Text, View } from '../../../toolkit'
import { staysAtTop } from '../../../toolkit/ScrollView'
import { filterTypes } from './TovraCoinListStore'

/**
 * The values come from the list's store, so the tabs and the list can't disagree on them.
 */
const filterList = [
  { label: '全部', type: filterTypes.ALL },
  { label: '获得', type: filterTypes.EARNED },
  { label: '消耗', type: filterTypes.SPENT }
]

/**
 * The bar below is styled with this same value, so whoever reckons with the exported height gets
 * the real one.
 */
export const FILTER_HEIGHT = getPt(88)

interface TovraCoinFilterProps {
  selectedType: number
  isRounded: boolean
  /**
   * Called for the chosen tab as well when it is pressed again, so the owner must cope with an
   * unchanged type.
   */
  changeFilter: (type: number) => void
}

/** In a list it moves up with the rows, and stays at the top. */
export function TovraCoinFilter({ selectedType, isRounded, changeFilter }: TovraCoinFilterProps) {
  return (
    <View role="tablist" style={[styles.bar, staysAtTop, isRounded && styles.rounded]}>
      {filterList.map(({ label, type }) => {
        const isChosen = type === selectedType
        return (
          <CenterTouchable
            key={type}
            role="tab"
            aria-selected={isChosen}
            style={styles.tab}
            onPress={() => changeFilter(type)}
          >
            <Text style={[styles.label, isChosen && styles.chosen]}>{label}</Text>
            {isChosen && <View style={styles.mark} />}
          </CenterTouchable>
        )
      })}
    </View>
  )
}

/**
 * The white ground and the zIndex keep rows that scroll beneath the bar from showing through. The
 * mark is placed absolutely, so a label doesn't shift when its tab is chosen.
 */
const styles = StyleSheet.create({
  bar: { zIndex: 2, flexDirection: 'row', height: FILTER_HEIGHT, backgroundColor: Colors.white },
  rounded: { borderTopLeftRadius: getPt(28), borderTopRightRadius: getPt(28) },
  tab: { flex: 1 },
  label: { fontSize: FontSizes.f28, color: Colors.text.tipsGray },
  chosen: { fontWeight: '500', color: Colors.text.titleGray },
  mark: {
    position: 'absolute',
    bottom: getPt(8),
    width: getPt(16),
    height: getPt(8),
    borderRadius: getPt(4),
    backgroundColor: Colors.brand
  }
})
