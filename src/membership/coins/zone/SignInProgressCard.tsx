/*
 * Shows the month's sign-in progress: a line on what comes next, the count, a row of day cells and
 * a line for sharing the result. The figures arrive as props, and sharing and the calendar are
 * handed back to the owner through callbacks. A tap on a day is handled here, by a jump or a
 * toast. The card is memoised with its own comparison, so new props cause a render only when
 * sameByJson finds a difference.
 */
import { memo } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { serverNow } from '../../../foundation/util/serverNow'
import { readable } from '../../../foundation/util/unreadable'
import { sameByJson } from '../../../foundation/util/values'
import { pictures } from '../../../settings'
import { readJumpRecord } from '../../../shell/action/jumpRecord'
import { RouterMapper } from '../../../shell/action/RouterMapper'
import { Toast } from '../../../shell/overlay/Toast'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import shareIcon from '../../../sources/icons/share.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { SignDayCell } from './SignDayCell'
import { getSignInText, type SignDayItem } from './signDays'

export interface SignInProgressCardProps {
  /**
   * Null until the first load has succeeded; the row then has no cells.
   */
  signInfoList: SignDayItem[] | null
  continueDays: number
  defeatQuantity: number
  /**
   * Undefined before the first load or if the reply carried no time; serverNow() then stands in.
   */
  currentTime?: number
  /**
   * Functions have no form in JSON, so a callback that changes alone can go unnoticed by the
   * comparison. Pass callbacks that stay the same.
   */
  btnShare: () => void
  showCalenDarModal: () => void
}

/**
 * Reached only from days with canClick set, since SignDayCell disables the others.
 */
function jumpLottery({ result: isSigned, actionURL, jumpBanTips }: SignDayItem) {
  // A day not yet signed and a signed day without a target both end here with the day's own hint,
  // and no click is reported.
  if (!isSigned || !actionURL) return Toast.show(jumpBanTips)
  reportClick(categoryConf.CLICK_RODIZEDEZ_TASK_SIGN_PROGRESSCARD, { jump_instruction: actionURL })
  const action = readJumpRecord(actionURL)
  // The click has been reported by now. If the record cannot be turned into an action, the tap has
  // no further effect.
  if (action) RouterMapper.jump(action)
}

/** The strip of this month's sign-ins and rewards. */
export const SignInProgressCard = memo(function SignInProgressCard(props: SignInProgressCardProps) {
  // The title depends on count and date together: 3 sign-ins on the 21st of a 31-day month promise
  // the surprise gift after 4 more days, as 7 - 3 = 4.
  const { signInfoList, continueDays, defeatQuantity, currentTime, btnShare, showCalenDarModal } = props
  const openCalendar = () => {
    showCalenDarModal()
    reportClick(categoryConf.CLICK_RODIZEDEZ_TASK_SIGN_BUTTON_CALENDAR, {})
  }
  return (
    <View style={styles.card}>
      <View style={styles.titleLine}>
        <Text style={styles.title}>{getSignInText(continueDays, currentTime ?? serverNow())}</Text>
        <TouchableOpacity hitSlop={getPt(20)} style={styles.link} onPress={openCalendar}>
          <Image source={pictures.signCalendar} style={styles.icon} />
          <Text style={styles.calendar}>签到日历</Text>
        </TouchableOpacity>
      </View>
      <Text style={styles.count}>{readable`登录即领签到礼，本月已累计签到${continueDays}天`}</Text>
      <View style={styles.days}>
        {signInfoList?.map((day, place) => (
          <SignDayCell key={place} day={day} onPress={() => jumpLottery(day)} />
        ))}
      </View>
      <TouchableOpacity style={[styles.link, styles.shareLine]} onPress={btnShare}>
        <Text style={styles.share}>
          成功打败<Text style={styles.percentage}>{readable`${defeatQuantity}%`}</Text>的用户，分享我的成就
        </Text>
        <Image source={shareIcon} style={[styles.icon, styles.shareIcon]} />
      </TouchableOpacity>
    </View>
  )
}, sameByJson)

const INSET = getPt(28)

/**
 * The share line reuses `link` for its row layout and `icon` for the picture's size, so a change
 * to either also alters the calendar link.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: getPt(710),
    paddingTop: INSET,
    borderRadius: getPt(24),
    backgroundColor: Colors.white
  },
  titleLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: INSET },
  title: { fontSize: FontSizes.f32, fontWeight: 'bold', color: Colors.text.titleGray },
  link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: getPt(6) },
  icon: { width: getPt(30), height: getPt(30) },
  calendar: { fontSize: FontSizes.f24, color: Colors.brand },
  count: { marginTop: getPt(8), paddingHorizontal: INSET, fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  days: { flexDirection: 'row', justifyContent: 'space-around', marginTop: getPt(12), paddingHorizontal: getPt(22) },
  shareLine: {
    height: getPt(84),
    marginTop: getPt(24),
    marginHorizontal: INSET,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.divider.dividerGray
  },
  share: { fontSize: FontSizes.f24, color: Colors.text.contentGrayLight },
  percentage: { color: Colors.priceRed },
  shareIcon: { tintColor: Colors.text.contentGrayLight }
})
