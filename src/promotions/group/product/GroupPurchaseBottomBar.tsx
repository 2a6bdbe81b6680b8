/*
 * Draws the bar at the foot of a group product: home, buying alone, and opening a group. The last
 * place depends on the campaign: once it has ended, a grey field without a press stands there,
 * otherwise the group button with an optional countdown and a hint for those who aren't members.
 * The bar decides nothing about prices or rights; it gets them as props and reports presses and
 * the end of the countdown to its owner.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { twoDecimals } from '../../../foundation/util/money'
import type { Duration } from '../../../foundation/util/time'
import { readable } from '../../../foundation/util/unreadable'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import { CountdownTimer } from '../../../kit/countdown/CountdownTimer'
import home from '../../../sources/icons/home.svg'
import { Image, StyleSheet, Text, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import { clockText } from '../groupTexts'
import { BAR_HEIGHT } from '../parts/buttons'
import { looks, ORANGE } from '../parts/looks'
import { campaignStatusConfig } from './tables'

interface GroupPurchaseBottomBarProps {
  /**
   * Null counts as not ended, so the group button is drawn until the status is known.
   */
  campaignStatus: number | null
  /**
   * The countdown runs towards this moment, so it is the timer's end although it is the campaign's
   * start.
   */
  beginTime: number
  commonPrice: number | null
  groupPurchasePrice: number | null
  /** The button counts down to the start. */
  hasCount?: boolean
  disable?: boolean
  /** Only members open a group here, and the shopper is none. */
  needsMembership: boolean
  onTimeEnd: () => void
  /**
   * Also called when the button offers the membership, so the owner has to tell the two cases
   * apart.
   */
  onGroupPurchase: () => void
  onCommonBuy: () => void
  onHome: () => void
}

/**
 * Stands outside the component, so the timer gets the same function at every redraw. Days are
 * written separately, before the clock text.
 */
const drawCountdown = (left: Duration) => (
  <Text style={[styles.text, styles.small, looks.digits]}>{readable`${left.d}天 ${clockText(left)}`}</Text>
)

function GroupButton(props: GroupPurchaseBottomBarProps) {
  // A missing disable means disabled: the button stays grey and can't be pressed until the owner
  // passes false.
  const { hasCount, disable = true, needsMembership, beginTime, groupPurchasePrice, onTimeEnd } = props
  // The outer view is the frame for the bubble, which is placed against the button and not against
  // the whole bar. A countdown line of 32 units and the title of 38 make 70, which fits the bar's
  // 98.
  return (
    <View style={styles.rest}>
      <CenterTouchable
        role="button"
        activeOpacity={0.85}
        disabled={disable}
        style={[styles.rest, disable ? styles.grey : styles.red]}
        onPress={props.onGroupPurchase}
      >
        {hasCount && <CountdownTimer endTime={beginTime} onInterval={drawCountdown} onTimeEnd={onTimeEnd} />}
        <Text numberOfLines={1} style={styles.text}>
          {needsMembership ? '开通PlUS会员' : readable`¥${twoDecimals(groupPurchasePrice)} 发起拼团`}
        </Text>
      </CenterTouchable>
      {needsMembership && (
        <View style={styles.bubble}>
          <View style={styles.tail} />
          <Text style={styles.bubbleText}>仅PLUS会员专享，开通立即抢购</Text>
        </View>
      )}
    </View>
  )
}

export function GroupPurchaseBottomBar(props: GroupPurchaseBottomBarProps) {
  const { campaignStatus, commonPrice, onHome, onCommonBuy } = props
  // Buying alone stays possible in every state, also after the campaign has ended.
  return (
    <View style={styles.bar}>
      <CenterTouchable role="button" style={styles.home} onPress={onHome}>
        <Image source={home} style={styles.homeIcon} />
        <Text style={styles.homeText}>首页</Text>
      </CenterTouchable>
      <CenterTouchable role="button" activeOpacity={0.85} style={styles.alone} onPress={onCommonBuy}>
        <Text style={styles.text}>{readable`¥${twoDecimals(commonPrice)}`}</Text>
        <Text style={[styles.text, styles.small]}>单独购买</Text>
      </CenterTouchable>
      {campaignStatus === campaignStatusConfig.HAS_END ? (
        <View style={[styles.rest, styles.grey, styles.ended]}>
          <Text style={styles.text}>拼团结束</Text>
        </View>
      ) : (
        <GroupButton {...props} />
      )}
    </View>
  )
}

/**
 * Shared by the bubble and its tail, so that they look like one shape.
 */
const DARK = Colors.color_3A3B3D

/**
 * The bar grows by the bottom inset and pads it off, which keeps 98 units for the buttons. The
 * bubble's offset of 98 + 16 puts it 16 above the button, and without pointer events it lets
 * presses through to the page below. The tail is a square of 16 turned by 45 degrees: its centre
 * lies 1 unit above the bubble's lower edge and half its diagonal is about 11, so a tip of some 10
 * units sticks out.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: BAR_HEIGHT + screen.bottomInset,
    paddingBottom: screen.bottomInset,
    backgroundColor: Colors.white
  },
  home: { width: getPt(138), borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.divider.dividerGray },
  homeIcon: { width: getPt(45), height: getPt(45) },
  homeText: { fontSize: FontSizes.f20, color: Colors.text.contentGrayLight },
  alone: { width: getPt(275), backgroundColor: ORANGE },
  rest: { flex: 1 },
  red: { backgroundColor: Colors.priceRed },
  grey: { backgroundColor: Colors.text.tipsGrayLight },
  ended: { alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: FontSizes.f30, fontWeight: '500', lineHeight: getPt(38), color: Colors.white },
  small: { fontSize: FontSizes.f24, fontWeight: 'normal', lineHeight: getPt(32) },
  bubble: {
    position: 'absolute',
    right: getPt(16),
    bottom: BAR_HEIGHT + getPt(16),
    alignItems: 'center',
    width: getPt(384),
    borderRadius: getPt(28),
    backgroundColor: DARK,
    pointerEvents: 'none'
  },
  bubbleText: { fontSize: FontSizes.f22, lineHeight: getPt(56), color: Colors.color_FFD8C1 },
  tail: {
    position: 'absolute',
    right: getPt(144),
    bottom: getPt(-7),
    width: getPt(16),
    height: getPt(16),
    backgroundColor: DARK,
    transform: [{ rotate: '45deg' }]
  }
})
