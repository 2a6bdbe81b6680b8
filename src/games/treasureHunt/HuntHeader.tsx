/*
 * Picks the strip above a hunt's products by the hunt's status: a reminder, a countdown with news
 * of participants, a link to the winners, or nothing. The store supplies the data and the layout's
 * look the colours, with a default wherever the look leaves one out. The exported header and the
 * running part are observers, so both follow the store; the ticker and the reminder get plain
 * props. Presses go out through the two callbacks.
 */
import { observer } from 'mobx-react'
import { LancoinLotteryStatus } from '../../foundation/enums/WidgetEnums'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CountDownDigits } from '../../kit/countdown/CountDownDigits'
import { BaseImage } from '../../kit/images/BaseImage'
import type { LancoinLotteryView } from '../../layout/model/viewModels'
import arrow from '../../sources/icons/arrow-right.svg'
import defaultAvatar from '../../sources/icons/default-avatar.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { Pager } from '../../toolkit/Pager'
import { isOver } from './huntRows'
import type { LancoinLotteryParticipant, LancoinLotteryStore } from './LancoinLotteryStore'

export interface HuntHeaderProps {
  hunt: LancoinLotteryStore
  /** The colours and pictures that the layout's editor has chosen. */
  look: Partial<LancoinLotteryView>
  onPressHeader: () => void
  onPressWraningBar: () => void
}

/**
 * Passed to the pager as its autoplay time.
 */
const TURN_TIME = 2000

/**
 * The pager turns by itself and can't be scrolled by hand. The index is part of the key, since one
 * user may be in the list more than once. In a narrow line the name shrinks and is cut, while the
 * words after it stay whole.
 */
function Ticker({ participants, color }: { participants: LancoinLotteryParticipant[]; color: string }) {
  return (
    <Pager vertical loop autoplay={TURN_TIME} scrollEnabled={false} style={styles.ticker}>
      {participants.map(({ userId, nickName, imgUrl }, index) => (
        <View key={`${index} ${userId}`} style={styles.participant}>
          <BaseImage source={imgUrl || defaultAvatar} size={getPt(32)} style={styles.avatar} />
          <Text numberOfLines={1} style={[styles.small, styles.cut, { color }]}>
            {nickName}
          </Text>
          <Text style={[styles.small, styles.whole, { color }]}>已参加夺宝</Text>
        </View>
      ))}
    </Pager>
  )
}

/**
 * An observer of its own: the lists it reads are tracked here, so a new participant redraws this
 * part and not the header around it.
 */
const Running = observer(function Running({ hunt, look }: Pick<HuntHeaderProps, 'hunt' | 'look'>) {
  const { showOnlyOne, participationList } = hunt
  const hasParticipants = participationList.length > 0
  // The news line is left out altogether when there is neither a tip nor a participant, so no
  // empty strip of its height remains. The bar has either the chosen picture or, without one, a
  // translucent shade.
  return (
    <>
      {(showOnlyOne || hasParticipants) && (
        <View style={styles.news}>
          {showOnlyOne && (
            <View style={[styles.tip, { backgroundColor: look.remindBgColor || Colors.transparent20 }]}>
              <Text style={[styles.small, { color: look.remindTextColor || Colors.white }]}>
                本场活动每人仅限参与1个商品夺宝哦
              </Text>
            </View>
          )}
          {hasParticipants && <Ticker participants={participationList} color={look.bgTextColor || Colors.white} />}
        </View>
      )}
      <View style={[styles.bar, !look.countDownImg && styles.shaded]}>
        {look.countDownImg ? <Image source={look.countDownImg} resizeMode="stretch" style={styles.barGround} /> : null}
        <Text style={[styles.label, { color: look.countDownTextColor || Colors.white }]}>离结束还剩下</Text>
        <CountDownDigits
          endTime={hunt.endTimeStamp}
          textColor={look.countDownNumberColor || Colors.priceRed}
          borderColor={look.countDownBorderColor || Colors.white}
        />
      </View>
    </>
  )
})

/**
 * After subscribing, the button only changes its text and colours; it stays pressable and calls
 * the same handler.
 */
function ReminderBar({ isSubscribed, onPress }: { isSubscribed: boolean; onPress: () => void }) {
  return (
    <View style={[styles.bar, styles.reminder]}>
      <Text numberOfLines={1} style={styles.reminderText}>
        开启活动提醒，快人一步，参与夺宝活动
      </Text>
      <TouchableOpacity hitSlop={getPt(16)} style={[styles.button, isSubscribed && styles.muted]} onPress={onPress}>
        <Text style={[styles.buttonText, isSubscribed && styles.mutedText]}>
          {isSubscribed ? '已开启提醒' : '提醒我夺宝'}
        </Text>
      </TouchableOpacity>
    </View>
  )
}

/** Above the products: the reminder before the start, the countdown meanwhile, the way to the winners afterwards. */
export const HuntHeader = observer(function HuntHeader({ hunt, look, ...on }: HuntHeaderProps) {
  // The rest parameter gathers the two press callbacks as `on`.
  const { status } = hunt
  if (status === LancoinLotteryStatus.NOT_STARTED)
    return <ReminderBar isSubscribed={hunt.startSubscribe} onPress={on.onPressWraningBar} />
  // Without an end time there is nothing to count down to, so a hunt in DOING goes on to the
  // isOver test instead of starting a countdown.
  if (status === LancoinLotteryStatus.DOING && hunt.endTimeStamp) return <Running hunt={hunt} look={look} />
  // From here on the hunt is over, so the text below has two cases: AWARDED points to the
  // published winners, anything else says the draw is still to come.
  if (!isOver(status)) return null
  const color = look.resultTextColor || Colors.white
  return (
    <TouchableOpacity style={[styles.bar, styles.shaded]} onPress={on.onPressHeader}>
      <Text style={[styles.label, { color }]}>
        {status === LancoinLotteryStatus.AWARDED ? '中奖名单公示中，去查看' : '活动已结束，待开奖，查看历史中奖记录'}
      </Text>
      <Image source={arrow} style={[styles.arrow, { tintColor: color }]} />
    </TouchableOpacity>
  )
})

/**
 * Shared by the news line, the tip and the ticker, so the three keep the same height; half of it
 * rounds the tip's ends. It must precede the styles, which read it while the module loads.
 */
const LINE = getPt(44)

/**
 * The bar's picture fills it absolutely and comes first among the children, so the label and the
 * digits are painted over it.
 */
const styles = StyleSheet.create({
  news: { flexDirection: 'row', gap: getPt(16), height: LINE },
  tip: { justifyContent: 'center', paddingHorizontal: getPt(16), borderRadius: LINE / 2 },
  ticker: { flex: 1, height: LINE },
  participant: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  avatar: { marginRight: getPt(8), borderRadius: getPt(16) },
  small: { fontSize: FontSizes.f22 },
  cut: { flexShrink: 1 },
  whole: { flexShrink: 0 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: getPt(12),
    height: getPt(80),
    borderRadius: getPt(16)
  },
  shaded: { backgroundColor: Colors.transparent20 },
  barGround: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  label: { fontSize: FontSizes.f28, fontWeight: '500' },
  arrow: { width: getPt(28), height: getPt(28), marginLeft: -getPt(8) },
  reminder: { paddingLeft: getPt(24), paddingRight: getPt(16), backgroundColor: Colors.color_FFF7E5 },
  reminderText: { flex: 1, fontSize: FontSizes.f26, color: Colors.color_8C4919 },
  button: {
    justifyContent: 'center',
    height: getPt(52),
    paddingHorizontal: getPt(20),
    borderRadius: getPt(26),
    backgroundColor: Colors.color_FA4457
  },
  buttonText: { fontSize: FontSizes.f24, fontWeight: '500', color: Colors.white },
  muted: { backgroundColor: Colors.color_F5E8C9 },
  mutedText: { color: Colors.color_CE8333 }
})
