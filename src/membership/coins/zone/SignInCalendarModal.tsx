/*
 * Shows the sign-in month in a centred popup, with the points earned in a band on top, a switch
 * for the reminder and a grid of days. The page opens it through showModal, which lets
 * CalendarModalStore check its data first, and calls refresh when the number of sign-ins changes.
 * What is drawn comes from that store; the popup keeps no month of its own.
 */
import { signDayType } from '../../../foundation/enums/LancoinZoneEnums'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { BrandFonts } from '../../../kit/images/BrandFonts'
import { BaseModal } from '../../../kit/modal/BaseModal'
import { RingedClose } from '../../../kit/modal/RingedClose'
import { LoadingView } from '../../../kit/status/LoadingView'
import { pictures } from '../../../settings'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import ticked from '../../../sources/icons/selected.svg'
import unticked from '../../../sources/icons/unselected.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { Gradient } from '../../../toolkit/Gradient'
import { CalendarModalStore } from './CalendarModalStore'
import type { CalendarCell, DayType } from './signDays'

/**
 * Sunday comes first, and the cells follow in the same wrapping row, so calendarUIList must begin
 * with a blank for each weekday before the 1st: six for a month that starts on a Saturday.
 */
const weekdays = ['日', '一', '二', '三', '四', '五', '六']

const icons: Record<DayType, string> = {
  [signDayType.COMMON]: pictures.coin,
  [signDayType.DOUBLE]: pictures.signCoinBubble,
  [signDayType.SEVEN]: pictures.signRedPacket,
  [signDayType.LOTTERY]: pictures.signLottery,
  [signDayType.SEVEN_LOTTERY]: pictures.signSevenLottery,
  [signDayType.DOUBLE_LOTTERY]: pictures.signDoubleLottery
}

/**
 * Draws one of three forms: nothing for a filler cell, whose dateNum is not above 0, a bare number
 * for a day without a sign-in, or icon and points. A cell without a dayType gets the common coin.
 */
function Day({ dateNum, result, lastDayOfMonth, points, dayType = signDayType.COMMON }: CalendarCell) {
  // The last day of the month is let through even when unsigned, because the wheel waits there: an
  // open 31st shows its icon with 待领取 in grey, while an open 12th shows just 12.
  if (!result && !lastDayOfMonth)
    return (
      <View style={styles.place}>
        {dateNum > 0 && <Text style={[styles.date, BrandFonts.TovraBold]}>{dateNum}</Text>}
      </View>
    )
  return (
    <View accessibilityLabel={readable`${dateNum}日`} style={styles.place}>
      <Image source={icons[dayType]} style={styles.icon} />
      <Text style={[styles.points, result && styles.earned]}>{points}</Text>
    </View>
  )
}

/** The month with the days on which the shopper signed in. */
export class SignInCalendarModal extends BaseModal {
  /**
   * Spreads the base defaults first, since a static defaultProps replaces the inherited one as a
   * whole; only the position differs.
   */
  static override defaultProps = { ...BaseModal.defaultProps, contentPosition: BaseModal.contentPosition.CENTER }

  private readonly store = new CalendarModalStore()

  showModal(time?: number, force?: boolean) {
    // The store hears of the opening before the popup shows. `time` may be undefined if the page
    // has no server time yet.
    this.store.checkByShowModal(time, force)
    this.show()
  }

  /** For a sign-in that came after the month was loaded. */
  refresh() {
    this.store.getMonthSignInfo()
  }

  private readonly closeModal = () => this.hide()

  /**
   * The click is reported from the store's callback, so its status is the one the store hands
   * over, 1 for on and 0 for off, and not the one drawn when the shopper tapped.
   */
  private readonly setSignInReminder = () =>
    this.store.setSignInReminder((isOn) =>
      reportClick(categoryConf.CLICK_RODIZEDEZ_TASK_SIGN_POPUP_BUTTON_REMINDER, { status: isOn ? 1 : 0 })
    )

  override renderModalContent() {
    // totalSignPoints can be undefined. The band then stays empty but keeps its height, so the
    // card does not jump when the number arrives.
    const { totalSignPoints, yearAndMonth, signInRemind, calendarUIList, isSetRemindLoading } = this.store
    // With box-none the frame itself takes no touches, only its children do, so a tap beside the
    // close button reaches what lies beneath. The loading view is a sibling after the frame and
    // therefore covers the whole popup while the reminder is being set.
    return (
      <>
        <View pointerEvents="box-none" style={styles.frame}>
          <RingedClose size={48} style={styles.close} onPress={this.closeModal} />
          <View style={styles.card}>
            <Gradient colors={['#FFE9C4', '#FFFAF0']} style={styles.band}>
              {totalSignPoints !== undefined && (
                <>
                  <Image source={pictures.coin} style={styles.coin} />
                  <Text style={styles.total}>
                    签到累计澜币<Text style={styles.earned}>{totalSignPoints}</Text>个
                  </Text>
                </>
              )}
            </Gradient>
            <View style={styles.monthLine}>
              <Text style={[styles.month, BrandFonts.TovraBold]}>{yearAndMonth}</Text>
              <TouchableOpacity
                role="switch"
                aria-checked={signInRemind}
                hitSlop={getPt(20)}
                style={styles.reminder}
                onPress={this.setSignInReminder}
              >
                <Image source={signInRemind ? ticked : unticked} style={styles.tick} />
                <Text style={styles.reminderText}>签到提醒</Text>
              </TouchableOpacity>
            </View>
            <View style={styles.grid}>
              {weekdays.map((name) => (
                <Text key={name} style={styles.weekday}>
                  {name}
                </Text>
              ))}
              {calendarUIList?.map((cell, place) => (
                <Day key={place} {...cell} />
              ))}
            </View>
          </View>
        </View>
        {isSetRemindLoading && <LoadingView fillParent canBackgroundTouch={false} />}
      </>
    )
  }
}

/** A share of the row, because seven rounded widths may not fit into it. */
const COLUMN = '14.28%'

/**
 * Seven columns of 14.28% make 99.96% and fit; 14.29% would make 100.03% and push every Saturday
 * into the next row. Weekday names and day cells must share this width to stay aligned.
 */
const styles = StyleSheet.create({
  frame: { alignSelf: 'center', width: getPt(600) },
  close: { alignSelf: 'flex-end', marginBottom: getPt(24) },
  card: { paddingBottom: getPt(24), borderRadius: getPt(24), overflow: 'hidden', backgroundColor: Colors.white },
  band: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: getPt(12), height: getPt(104) },
  coin: { width: getPt(44), height: getPt(44) },
  total: { fontSize: FontSizes.f32, fontWeight: 'bold', color: Colors.color_8C4919 },
  monthLine: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: getPt(104),
    paddingHorizontal: getPt(36)
  },
  month: { fontSize: FontSizes.f40, fontWeight: 'bold', color: Colors.text.titleGray },
  reminder: { flexDirection: 'row', alignItems: 'center', gap: getPt(10) },
  tick: { width: getPt(30), height: getPt(30) },
  reminderText: { fontSize: FontSizes.f24, color: Colors.text.contentGrayLight },
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: getPt(13) },
  weekday: {
    width: COLUMN,
    paddingBottom: getPt(8),
    fontSize: FontSizes.f24,
    textAlign: 'center',
    color: Colors.text.tipsGray
  },
  place: { alignItems: 'center', justifyContent: 'center', width: COLUMN, height: getPt(100) },
  date: { fontSize: FontSizes.f32, fontWeight: 'bold', color: Colors.text.titleGray },
  icon: { width: getPt(52), height: getPt(52) },
  points: { fontSize: FontSizes.f20, color: Colors.text.tipsGray },
  earned: { color: Colors.color_F28100 }
})
