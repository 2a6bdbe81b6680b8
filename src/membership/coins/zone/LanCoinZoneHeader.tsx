/*
 * Draws the top of the coin zone: the balance, the rules tab, a warning about expiring coins if
 * there is one, and the sign-in card. It keeps no state; the values and the press handlers come
 * from the parent, and whatever concerns sign-ins passes through to SignInProgressCard. Until the
 * parent says it is ready, a skeleton picture stands in for everything.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { numberStyle } from '../../../kit/images/BrandFonts'
import { pictures } from '../../../settings'
import arrow from '../../../sources/icons/arrow-right.svg'
import warning from '../../../sources/icons/warning.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { Gradient } from '../../../toolkit/Gradient'
import { RulesTab } from '../RulesTab'
import { SignInProgressCard, type SignInProgressCardProps } from './SignInProgressCard'

interface LanCoinZoneHeaderProps extends SignInProgressCardProps {
  /**
   * Leaving it out counts as not ready.
   */
  isReady?: boolean
  /** Undefined until it is known. */
  userCoin?: number
  /** The warning of coins that will expire. */
  outDateDec?: string
  /**
   * The coin, the number and the arrow form one button that calls this.
   */
  tapCoinDetail: () => void
  tapCoinRule: () => void
}

/**
 * Has to stay a six-digit hex colour, because the header appends '00' to it to get the same colour
 * fully transparent.
 */
export const ZONE_COLOR = Colors.brand

export function LanCoinZoneHeader(props: LanCoinZoneHeaderProps) {
  // `strip` is what remains for the sign-in card. A new prop meant for the header must be named
  // here, or it is passed on to the card as well.
  const { isReady, userCoin, outDateDec, tapCoinDetail, tapCoinRule, ...strip } = props
  if (!isReady) return <Image source={pictures.coinZoneSkeleton} style={styles.skeleton} />
  // The gradient and the picture lie behind the content, since they are drawn first and positioned
  // absolutely. The colour is solid for 40% of the height, about 182 of 456 units, then fades out.
  // An unknown balance shows '--', but 0 shows as 0.
  return (
    <View>
      <Gradient colors={[ZONE_COLOR, ZONE_COLOR, `${ZONE_COLOR}00`]} locations={[0, 0.4, 1]} style={styles.ground} />
      <Image source={pictures.coinZoneGround} style={styles.ground} />
      <View style={styles.top}>
        <TouchableOpacity style={styles.balanceLine} onPress={tapCoinDetail}>
          <Image source={pictures.coin} style={styles.coin} />
          <Text style={[styles.balance, numberStyle]}>{userCoin ?? '--'}</Text>
          <Image source={arrow} style={styles.arrow} />
        </TouchableOpacity>
        <Text style={styles.caption}>澜币当钱花</Text>
        <RulesTab text="规则" style={styles.rules} onPress={tapCoinRule} />
      </View>
      {outDateDec && (
        <View style={styles.warning}>
          <Image source={warning} style={styles.warningIcon} />
          <Text style={styles.warningText}>{outDateDec}</Text>
        </View>
      )}
      <SignInProgressCard {...strip} />
    </View>
  )
}

/**
 * The block at the top has a fixed height: of 176 units, 20 are padding and 84 the balance line,
 * which leaves 72 for the caption.
 */
const styles = StyleSheet.create({
  skeleton: { width: getPt(750), height: getPt(600) },
  ground: { position: 'absolute', width: getPt(750), height: getPt(456) },
  top: { alignItems: 'flex-start', height: getPt(176), paddingTop: getPt(20), paddingLeft: getPt(40) },
  balanceLine: { flexDirection: 'row', alignItems: 'center', gap: getPt(10), height: getPt(84) },
  coin: { width: getPt(52), height: getPt(52) },
  balance: { fontSize: FontSizes.f68, color: Colors.white },
  arrow: { width: getPt(28), height: getPt(28), tintColor: Colors.white },
  caption: { fontSize: FontSizes.f24, color: Colors.white },
  rules: { position: 'absolute', top: getPt(38), right: 0 },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(8),
    marginHorizontal: getPt(20),
    marginBottom: getPt(20),
    paddingHorizontal: getPt(20),
    paddingVertical: getPt(14),
    borderRadius: getPt(16),
    backgroundColor: Colors.color_FFF7E5
  },
  warningIcon: { width: getPt(28), height: getPt(28) },
  warningText: { flex: 1, fontSize: FontSizes.f22, color: Colors.color_CE8333 }
})
