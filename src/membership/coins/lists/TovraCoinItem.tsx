/*
 * Draws the two kinds of line in a coin list, the heading of a month and a single movement. Both
 * depend on their props alone. The amount and the time are turned into text by signedAmount and
 * timeOf, so a change of format belongs there and not in the row.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { BrandFonts } from '../../../kit/images/BrandFonts'
import { pictures } from '../../../settings'
import { Image, StyleSheet, Text, View } from '../../../toolkit'
import { signedAmount } from '../../grades/ValueList'
import type { PointsEntry } from '../points'
import { timeOf } from './monthLines'

/**
 * The line height of 92 gives the heading its height and centres the text in it, without any
 * padding.
 */
export const TovraCoinMonthTitle = ({ name }: { name: string }) => <Text style={styles.month}>{name}</Text>

/**
 * A long name is cut after two lines. The order number takes a line only if there is one; the
 * explicit null keeps an empty or zero id from being rendered itself.
 */
export function TovraCoinItem({ entry }: { entry: PointsEntry }) {
  return (
    <View style={styles.entry}>
      <Image source={pictures.coin} style={styles.icon} />
      <View style={styles.line}>
        <View style={styles.subject}>
          <Text numberOfLines={2} style={styles.name}>
            {entry.name}
          </Text>
          {entry.orderId ? <Text style={styles.small}>{readable`订单号：${entry.orderId}`}</Text> : null}
        </View>
        <View style={styles.figures}>
          <Text style={[styles.amount, BrandFonts.TovraBold]}>{signedAmount(entry.points)}</Text>
          <Text style={styles.small}>{timeOf(entry)}</Text>
        </View>
      </View>
    </View>
  )
}

/**
 * Shared by headings and rows, so that their left edges line up.
 */
const INSET = getPt(32)

/**
 * The hairline belongs to `line`, not to `entry`, so it starts after the icon, at 32 + 40 + 20 =
 * 92 design units. `subject` takes the width that the figures leave, which makes a long name wrap
 * instead of pushing the amount away.
 */
const styles = StyleSheet.create({
  month: {
    paddingLeft: INSET,
    fontSize: FontSizes.f28,
    lineHeight: getPt(92),
    color: Colors.text.tipsGray,
    backgroundColor: Colors.white
  },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(20),
    paddingHorizontal: INSET,
    backgroundColor: Colors.white
  },
  icon: { width: getPt(40), height: getPt(40) },
  line: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(16),
    paddingVertical: getPt(22),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.divider.dividerGray
  },
  subject: { flex: 1, gap: getPt(12) },
  name: { fontSize: FontSizes.f28, color: Colors.text.titleGray },
  small: { fontSize: FontSizes.f24, color: Colors.text.tipsGrayLight },
  figures: { alignItems: 'flex-end' },
  amount: { fontSize: FontSizes.f48, lineHeight: getPt(60), fontWeight: 'bold', color: Colors.priceRed }
})
