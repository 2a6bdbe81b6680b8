/*
 * Draws the top of the group page according to the group's status. `GroupStatusBox` turns the
 * status number into a type, picks the component for that type from `contents` and passes it all
 * its props, of which each takes what it needs. Nothing is kept here: the countdown's end and the
 * buttons call back to the page, which loads, shares or opens the lottery.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import type { Duration } from '../../../foundation/util/time'
import { readable } from '../../../foundation/util/unreadable'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import { CountdownTimer } from '../../../kit/countdown/CountdownTimer'
import failIcon from '../../../sources/icons/group-fail.svg'
import successIcon from '../../../sources/icons/group-success.svg'
import { Image, StyleSheet, Text, View } from '../../../toolkit'
import { groupPurchaseStatus, groupTypes } from '../GroupPurchaseEnums'
import { timeLeftText, timeLine } from '../groupTexts'
import { INSET, looks } from '../parts/looks'
import type { GroupView } from './groupView'

interface GroupStatusBoxProps {
  group: GroupView
  onTimeEnd: () => void
  onShare: () => void
  onLottery: () => void
}

function Title({ icon, text, isGrey }: { icon?: string; text: string; isGrey?: boolean }) {
  return (
    <View style={styles.titleLine}>
      {icon && <Image source={icon} style={styles.icon} />}
      <Text style={[styles.title, isGrey && styles.grey]}>{text}</Text>
    </View>
  )
}

function Button({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <CenterTouchable role="button" activeOpacity={0.85} style={styles.button} onPress={onPress}>
      <Text style={styles.buttonText}>{title}</Text>
    </CenterTouchable>
  )
}

/**
 * Kept outside the component, so the countdown gets the same function on every render.
 */
const drawTime = (left: Duration) => <Text style={[styles.title, styles.time, looks.digits]}>{timeLeftText(left)}</Text>

function GoingOn({ group, onTimeEnd, onShare }: GroupStatusBoxProps) {
  // Whether a countdown appears is decided by two times from the service, not by the device's
  // clock. An end equal to or before the server time, or one still unknown at 0, shows none. When
  // the countdown ends, the page loads the group again to learn its new status.
  const { groupPayEndTime: endTime, currentServerTime } = group
  return (
    <>
      {endTime > currentServerTime && <CountdownTimer endTime={endTime} onInterval={drawTime} onTimeEnd={onTimeEnd} />}
      <Text style={styles.hint}>
        还差<Text style={styles.red}>{readable`${group.groupRemainNumber}人`}</Text>
        ，点击右上角发送给好友
      </Text>
      <Button title={group.creatorFlag ? '一定要邀请好友参加拼团才能成功哦！' : '帮ta邀请更多好友'} onPress={onShare} />
    </>
  )
}

/**
 * The lottery button needs both the group type and a lottery id: a lottery group whose reply has
 * no id gets none. The time is tested with a ternary, since `&&` would hand a 0 on to be drawn
 * outside a text.
 */
function Success({ group: { groupSuccTime, groupType, lotteryId }, onLottery }: GroupStatusBoxProps) {
  return (
    <>
      <Title icon={successIcon} text="拼团成功，待发货" />
      {groupSuccTime ? <Text style={styles.hint}>{timeLine('拼团时间：', groupSuccTime)}</Text> : null}
      {groupType === groupTypes.YIFEN && lotteryId ? <Button title="马上参加抽奖 >" onPress={onLottery} /> : null}
    </>
  )
}

/**
 * The state has no failure time of its own, so the end time stands in for it.
 */
function Failure({ group }: GroupStatusBoxProps) {
  return (
    <>
      <Title icon={failIcon} text="拼团失败" isGrey />
      <Text style={styles.hint}>{timeLine('失败时间：', group.groupPayEndTime)}</Text>
    </>
  )
}

/**
 * Accepts the props it ignores so that it can be used like the other three.
 */
const WaitingForPayment = (_props: GroupStatusBoxProps) => <Title text="待支付" isGrey />

/**
 * Needs an entry for each `type` in `groupPurchaseStatus`, because the box renders what it finds
 * here without a fallback.
 */
const contents = { GOING_ON: GoingOn, SUCCESS: Success, FAIL: Failure, WAIT_PAY: WaitingForPayment }

/** How the group stands. Of a status that the shop doesn't know it says nothing. */
export function GroupStatusBox(props: GroupStatusBoxProps) {
  const status = groupPurchaseStatus[props.group.groupStatus]
  if (!status) return null
  // The capital matters: JSX takes a lower-case name for a built-in element.
  const Content = contents[status.type]
  return (
    <View style={styles.box}>
      <Content {...props} />
    </View>
  )
}

/**
 * In `drawTime`, `time` follows `title` and so replaces its font size. The button's radius of 42
 * is half its height of 84, which makes its ends round.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: getPt(20),
    paddingTop: getPt(56),
    paddingBottom: getPt(24),
    paddingHorizontal: INSET
  },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: getPt(12) },
  icon: { width: getPt(40), height: getPt(40) },
  title: { fontSize: FontSizes.f36, fontWeight: 'bold', color: Colors.text.titleGray },
  time: { fontSize: FontSizes.f56 },
  grey: { color: Colors.text.tipsGray },
  hint: { fontSize: FontSizes.f26, color: Colors.text.contentGrayLight },
  red: { color: Colors.priceRed },
  button: {
    width: getPt(600),
    height: getPt(84),
    marginTop: getPt(16),
    borderRadius: getPt(42),
    backgroundColor: Colors.priceRed
  },
  buttonText: { fontSize: FontSizes.f28, fontWeight: '500', color: Colors.white }
})
