import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { ThemeColors } from '../../foundation/theme/ThemeColors'
import { pictures } from '../../settings'
import plusBadge from '../../sources/icons/plus-cart.svg'
import { Image, StyleSheet, Text, View } from '../../toolkit'

/** All second lines of a price are this high, so that the cards of a row stay level. */
export const PILL_HEIGHT = getPt(23)

interface PricePillProps {
  /** A picture of the content server. */
  icon: string
  text?: string
}

/** What coins or the membership take off a price. Where it is too long, the card's edge cuts the unit, not the figure. */
export function PricePill({ icon, text }: PricePillProps) {
  const isLabel = icon === pictures.memberLabel
  return (
    <View style={[styles.pill, !isLabel && styles.round]}>
      <Image source={icon} style={isLabel ? styles.label : styles.coin} />
      {text ? (
        <Text numberOfLines={1} style={styles.text}>
          {text}
        </Text>
      ) : null}
    </View>
  )
}

/** Stands behind a price that only ZODA members pay. */
export const MemberBadge = () => <Image source={plusBadge} style={styles.badge} />

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    height: PILL_HEIGHT,
    borderRadius: getPt(4),
    backgroundColor: Colors.color_FFF7E5
  },
  round: { borderRadius: PILL_HEIGHT / 2 },
  label: { width: getPt(50), height: getPt(24) },
  coin: { width: getPt(24), height: getPt(24) },
  text: {
    marginLeft: getPt(4),
    marginRight: getPt(8),
    fontSize: FontSizes.f18,
    lineHeight: PILL_HEIGHT,
    color: ThemeColors.color_A76500
  },
  badge: { width: getPt(54), height: getPt(20), marginLeft: getPt(6) }
})
