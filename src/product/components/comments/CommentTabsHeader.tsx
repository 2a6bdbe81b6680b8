/*
 * Draws the score line and, below it, a wrapping row of chips made from `tabList`. Which chip is
 * chosen is not kept here: a press just reports its status, and the mark moves when the caller
 * passes a list with other `selected` values.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import type { CommentTabItem } from '../../../orders/evaluations/CommentListHandler'
import type { EvaluateStatistics } from '../../../orders/evaluations/records'
import { getStarInfo } from '../../../orders/evaluations/stars'
import { StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { StarRow } from './StarRow'

interface CommentTabsHeaderProps {
  evaluateds: EvaluateStatistics
  tabList: CommentTabItem[]
  /**
   * Gets the `status` of the pressed tab, also when that tab is already chosen.
   */
  onTabPress: (status: number) => void
}

/**
 * The highest count written out in full: 9999 stays 9999, and 10000 becomes 9999+.
 */
const MOST_COUNTED = 9999

/** A product's score, and the kinds of evaluations to choose from. */
export function CommentTabsHeader({ evaluateds, tabList, onTabPress }: CommentTabsHeaderProps) {
  // A missing `favourRate` is written as 0%. `StarRow` draws nothing for an empty set of stars.
  return (
    <View style={styles.header}>
      <View style={styles.score}>
        <Text style={styles.title}>评分</Text>
        <StarRow stars={getStarInfo(evaluateds.score)} />
        <Text style={styles.rate}>{readable`${evaluateds.favourRate ?? 0}%好评`}</Text>
      </View>
      <View role="tablist" style={styles.chips}>
        {tabList.map(({ status, text, num, selected }) => (
          <TouchableOpacity
            key={status}
            role="tab"
            aria-selected={selected}
            style={[styles.chip, selected && styles.chosenChip]}
            onPress={() => onTabPress(status)}
          >
            <Text style={[styles.chipText, selected && styles.chosenText]}>
              {readable`${text}  ${num > MOST_COUNTED ? `${MOST_COUNTED}+` : num}`}
            </Text>
          </TouchableOpacity>
        ))}
      </View>
    </View>
  )
}

/**
 * An unchosen chip has a border too, in its own background colour. Choosing it changes colours but
 * not its size, so the row doesn't shift. A radius of 30 on a height of 60 gives round ends.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: getPt(32) },
  score: { flexDirection: 'row', alignItems: 'center', gap: getPt(16), height: getPt(112) },
  title: { fontSize: getPt(30), fontWeight: 'bold', color: Colors.text.titleGray },
  rate: { marginLeft: 'auto', fontSize: getPt(26), color: Colors.priceRed },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: getPt(20) },
  chip: {
    justifyContent: 'center',
    height: getPt(60),
    paddingHorizontal: getPt(28),
    borderWidth: getPt(2),
    borderColor: Colors.background,
    borderRadius: getPt(30),
    backgroundColor: Colors.background
  },
  chosenChip: { borderColor: Colors.brand, backgroundColor: Colors.color_F0FAFB },
  chipText: { fontSize: getPt(24), color: Colors.text.contentGray },
  chosenText: { color: Colors.brand }
})
