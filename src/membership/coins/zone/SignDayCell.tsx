/*
 * Draws one day of the sign-in strip: a badge above, a coloured tile with icon and points, and the
 * day's name below. The kind of day picks the icon, the colour and the badge through a lookup
 * table, while the signed and past flags change the tick and the fading on top of that. The cell
 * decides nothing about a tap beyond canClick and leaves the action to its caller.
 */
import { signDayType } from '../../../foundation/enums/LancoinZoneEnums'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { pictures } from '../../../settings'
import { Image, StyleSheet, Text, type TextStyle, TouchableOpacity, View } from '../../../toolkit'
import { Gradient } from '../../../toolkit/Gradient'
import type { DayType, SignDayItem } from './signDays'

/** `icon` is that of a day to come. A day with a prize is red. */
const looks: Record<DayType, { icon: string; hasPrize?: boolean; isDoubled?: boolean }> = {
  [signDayType.COMMON]: { icon: pictures.coin },
  [signDayType.DOUBLE]: { icon: pictures.signCoinBubble, isDoubled: true },
  [signDayType.SEVEN]: { icon: pictures.signGift, hasPrize: true },
  [signDayType.LOTTERY]: { icon: pictures.signLottery, hasPrize: true },
  [signDayType.SEVEN_LOTTERY]: { icon: pictures.signSevenLottery, hasPrize: true },
  [signDayType.DOUBLE_LOTTERY]: { icon: pictures.signLottery, hasPrize: true, isDoubled: true }
}

/**
 * An unsigned DOUBLE_LOTTERY day worth 1 point shows the badge, the lottery picture on red, a
 * small +1 and a red name. Once signed, the picture becomes the prize tick and the name turns
 * grey.
 */
export function SignDayCell({ day, onPress }: { day: SignDayItem; onPress: () => void }) {
  // Signed and past are independent: `result` swaps the icon, `past` halves the badge's opacity
  // and lays a veil over the tile.
  const { dayType, dayText, points, result: isSigned, past, canClick } = day
  // The table is a Record over DayType, so the compiler demands an entry for a new type and no
  // fallback is needed here.
  const { icon, hasPrize, isDoubled } = looks[dayType]
  const signedIcon = hasPrize ? pictures.signPrizeTick : pictures.signTick
  return (
    <View style={styles.cell}>
      <View style={[styles.badgePlace, past && styles.faded]}>
        {isDoubled && (
          <>
            <Text style={styles.badge}>翻倍</Text>
            <View style={styles.pointer} />
          </>
        )}
      </View>
      <TouchableOpacity
        accessibilityLabel={`${dayText}，${isSigned ? '已签到' : '未签到'}`}
        disabled={!canClick}
        onPress={onPress}
      >
        <Gradient colors={hasPrize ? ['#FF8A6B', '#F5404B'] : [Colors.color_5FD1DB, Colors.brand]} style={styles.tile}>
          <Image source={isSigned ? signedIcon : icon} style={styles.icon} />
          <Text style={[styles.points, hasPrize && styles.small]}>{readable`+${points}`}</Text>
          {past && <View style={styles.veil} />}
        </Gradient>
      </TouchableOpacity>
      <Text style={[styles.day, hasPrize && styles.small, hasPrize && !isSigned && styles.awaited]}>{dayText}</Text>
    </View>
  )
}

const RED = Colors.color_FF4E57

/**
 * badgePlace keeps its height without a badge, so that all tiles stand on one line. The pointer is
 * made of borders alone: transparent sides, no bottom and a red top leave a triangle pointing
 * down, twice 7 units wide and 7 high.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'center', width: getPt(84) },
  badgePlace: { alignItems: 'center', height: getPt(40) },
  faded: { opacity: 0.5 },
  badge: {
    paddingHorizontal: getPt(12),
    borderRadius: getPt(14),
    fontSize: FontSizes.f18,
    lineHeight: getPt(28),
    color: Colors.white,
    backgroundColor: RED
  },
  pointer: { borderWidth: getPt(7), borderBottomWidth: 0, borderColor: 'transparent', borderTopColor: RED },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(84),
    height: getPt(92),
    borderRadius: getPt(14),
    overflow: 'hidden'
  },
  icon: { width: getPt(46), height: getPt(46) },
  points: { fontSize: FontSizes.f22, lineHeight: getPt(28), fontWeight: '500', color: Colors.white },
  small: { fontSize: FontSizes.f18 },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: Colors.color_FFFFFF_50 },
  // The name of one prize is wider than its cell, that of two takes a second line.
  day: {
    width: getPt(112),
    marginTop: getPt(10),
    fontSize: FontSizes.f22,
    lineHeight: getPt(30),
    textAlign: 'center',
    color: Colors.text.tipsGray,
    wordBreak: 'keep-all'
  } as TextStyle,
  awaited: { color: RED }
})
