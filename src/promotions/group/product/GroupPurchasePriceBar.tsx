/*
 * Draws the product's name above a wrapping row of prices, an optional audience badge and the size
 * of the group. It keeps no state: what it shows follows from the props, with the badge looked up
 * by audience and the count of joined people left out before the start.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { twoDecimals } from '../../../foundation/util/money'
import { readable } from '../../../foundation/util/unreadable'
import { Price } from '../../../kit/cards/Price'
import { pictures } from '../../../settings'
import { Image, StyleSheet, Text, View } from '../../../toolkit'
import { audiences } from '../GroupPurchaseEnums'
import { INSET } from '../parts/looks'

/**
 * Both prices may be null and go through twoDecimals as they are, so that helper decides what an
 * absent price looks like.
 */
interface GroupPurchasePriceBarProps {
  name: string
  currentPrice: number | null
  originalPrice: number | null
  groupPersonCount: number
  participatePersonCount: number
  chiefTargetUserGroup: number
  unStart?: boolean
}

/**
 * The undefined in the value type makes the lookup admit that an audience may have no entry. Such
 * a group gets no badge and no gap in the row.
 */
const badges: Record<number, { source: string; width: number; label: string } | undefined> = {
  [audiences.NEWCOMERS]: { source: pictures.groupNewcomerBadge, width: getPt(94), label: '新人团' },
  [audiences.MEMBERS]: { source: pictures.groupMemberBadge, width: getPt(106), label: '会员团' }
}

export function GroupPurchasePriceBar(props: GroupPurchasePriceBarProps) {
  const { name, currentPrice, originalPrice, groupPersonCount, participatePersonCount, unStart } = props
  const badge = badges[props.chiefTargetUserGroup]
  // With a group size of 5 and 13825 participants the last text reads 5人拼团·已拼13825人. With unStart
  // set, it ends after 5人拼团.
  const joined = unStart ? '' : readable`·已拼${participatePersonCount}人`
  return (
    <View style={styles.bar}>
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      <View style={styles.prices}>
        <Price value={twoDecimals(currentPrice)} size={44} signSize={28} decimalSize={28} />
        <Text style={[styles.small, styles.struck]}>{readable`原价${twoDecimals(originalPrice)}`}</Text>
        {badge && (
          <Image
            source={badge.source}
            accessibilityLabel={badge.label}
            style={[styles.badge, { width: badge.width }]}
          />
        )}
        <Text style={[styles.small, styles.people]}>{readable`${groupPersonCount}人拼团${joined}`}</Text>
      </View>
    </View>
  )
}

/**
 * The automatic left margin of people takes up the free width, which pushes that text to the right
 * edge of whichever line it wraps to.
 */
const styles = StyleSheet.create({
  bar: {
    justifyContent: 'center',
    gap: getPt(16),
    minHeight: getPt(200),
    paddingHorizontal: INSET,
    paddingVertical: getPt(16),
    backgroundColor: Colors.white
  },
  name: { fontSize: FontSizes.f32, fontWeight: '500', lineHeight: getPt(44), color: Colors.text.titleGray },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: getPt(12) },
  small: { fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  struck: { textDecorationLine: 'line-through' },
  badge: { height: getPt(24), top: getPt(3) },
  people: { marginLeft: 'auto' }
})
