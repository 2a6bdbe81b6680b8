/*
 * Draws one day of the list as a coloured card with its title, date and number of days, and opens
 * its details on a press. It also tells the list how to centre a row. Height and gap are shared by
 * the fixed style, the growing entry and the centring, so a change of the card's size reaches all
 * three.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { numberStyle } from '../../../kit/images/BrandFonts'
import { pictures } from '../../../settings'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import { Animated, type AnimatedValue, Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import type { CountdownListItem } from '../../model/CountDownDayListHandler'
import { CountdownTimeStatus } from '../../model/CountdownDay'

const HEIGHT = getPt(158)
/**
 * The gap is part of the row's own height, under the card, so it grows in together with the row.
 */
const GAP = getPt(20)

/** Where the list goes to have this row in the middle of the screen. */
export const centreRow = (index: number) => ({ index, animated: true, viewOffset: (screen.height - HEIGHT) / 2 })

/**
 * Height, opacity and position all hang on one value and so can't drift apart. Halfway, at 0.5,
 * the row has half its full height, is half transparent and sits 25 above its place.
 */
function growingWith(entry: AnimatedValue) {
  const between = (...outputRange: number[]) => entry.interpolate({ inputRange: [0, 1], outputRange })
  return { height: between(0, HEIGHT + GAP), opacity: entry, transform: [{ translateY: between(-50, 0) }] }
}

/** With `entry` the row grows in as that goes from 0 to 1. */
export function DayRow({ day, entry }: { day: CountdownListItem; entry?: AnimatedValue }) {
  // The id is all that is handed on; the details page gets no copy of the row's texts.
  const open = () => {
    NavigationHelper.open('CountdownDayDetailsPage', { countDownId: day.id })
    reportClick(categoryConf.CLICK_COUNTDOWN_EVENT, { event_id: day.id })
  }
  // The growing style comes second to override the fixed height. Once `entry` is gone the fixed
  // height applies, which equals the grown one, so nothing jumps.
  return (
    <Animated.View style={[styles.place, entry && growingWith(entry)]}>
      <TouchableOpacity style={[styles.card, { backgroundColor: day.bgColor }]} onPress={open}>
        {day.timeStatus === CountdownTimeStatus.TODAY && (
          <Image source={pictures.countdownTodayDecoration} style={styles.decoration} />
        )}
        <View style={[styles.bar, { backgroundColor: day.leftBgColor || undefined }]} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.title}>{`${day.newTitle} ${day.tips}`}</Text>
          <Text numberOfLines={1} style={styles.date}>{`${day.bottomTip}：${day.times}`}</Text>
        </View>
        <View style={styles.count}>
          <Text style={styles.days}>{day.days}</Text>
          <Text style={styles.unit}>天</Text>
        </View>
        {day.isTop === 1 && <Text style={styles.pinned}>置顶</Text>}
      </TouchableOpacity>
    </Animated.View>
  )
}

/**
 * The place cuts off what exceeds it, or the card would show at full height while its row is still
 * growing.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'center', height: HEIGHT + GAP, overflow: 'hidden' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    width: getPt(710),
    height: HEIGHT,
    paddingRight: getPt(28),
    borderRadius: getPt(16),
    overflow: 'hidden'
  },
  decoration: { position: 'absolute', right: 0, bottom: 0, width: getPt(220), height: HEIGHT },
  bar: { width: getPt(8), height: getPt(64), borderTopRightRadius: getPt(8), borderBottomRightRadius: getPt(8) },
  texts: { flex: 1, gap: getPt(10), marginLeft: getPt(24), marginRight: getPt(16) },
  title: { fontSize: getPt(30), lineHeight: getPt(40), fontWeight: '600', color: Colors.text.titleGray },
  date: { fontSize: getPt(24), color: Colors.text.tipsGray },
  count: { flexDirection: 'row', alignItems: 'baseline', gap: getPt(6) },
  days: { ...numberStyle, fontSize: getPt(56), color: Colors.text.titleGray },
  unit: { fontSize: getPt(24), color: Colors.text.tipsGray },
  pinned: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: getPt(16),
    borderBottomLeftRadius: getPt(16),
    fontSize: getPt(20),
    lineHeight: getPt(34),
    color: Colors.white,
    backgroundColor: Colors.brand
  }
})
