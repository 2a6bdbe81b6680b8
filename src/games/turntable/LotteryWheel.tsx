/*
 * Draws the prizes as a disc that turns idly, rolls to a given angle or rests there. The angle in
 * state decides which: rollToDeg sets it and calls back after the stop, and reset removes it.
 * Which prize is won is not decided here; the owner starts a draw through onRollPress and comes
 * back with the angle.
 */
import { Component } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { ThrottleUtil } from '../../foundation/util/ThrottleUtil'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { BaseImage } from '../../kit/images/BaseImage'
import { Toast } from '../../shell/overlay/Toast'
import { StyleSheet, Text, View } from '../../toolkit'
import { endlessTurn, gentleChange } from '../../toolkit/animated'
import type { LotteryPrize } from '../lottery/lotteryRecords'
import { getAngle, WheelSlot } from './WheelSlot'

interface LotteryWheelProps {
  /** Clockwise from the top. */
  lotteryList: LotteryPrize[]
  lotteryBtnImg?: string
  /** The diameter and the gap between two sectors, in points. */
  size?: number
  itemBorder?: number
  lanCoinText?: string
  isAutoRotate?: boolean
  onItemPress?: (prize: LotteryPrize, index: number) => void
  onRollPress?: () => void
}

interface LotteryWheelState {
  /** Where the wheel rolls to, or rests. Without it the wheel idles. */
  angle?: number
}

export const WHEEL_SIZE = 570

/**
 * Used both for the eased turn and for the timer in rollToDeg, so that the wheel counts as playing
 * just as long as it visibly rolls.
 */
const ROLL_TIME = 2000
/** The shopper sees where the wheel has stopped before anything covers it. */
const REST_TIME = 500
const IDLE_TURN_TIME = 30_000

const RollResult = {
  SUCCESS: '抽奖成功',
  ERROR_ROLLING: '正在抽奖中...',
  ERROR_ID: '奖品id不合法，请联系客服',
  ERROR_ITEM: '奖品内容或奖品数错误，请联系客服',
  ERROR_INDEX: '奖品位置不合法，请联系客服'
} as const

/** The disc of prizes, and the button in its middle. */
export class LotteryWheel extends Component<LotteryWheelProps, LotteryWheelState> {
  static RollResult = RollResult
  static getAngle = getAngle
  /**
   * Also asked by the widget before it renders the turntable, so both go by the same least number.
   */
  static validItems = (list: unknown[]) => list.length >= 2

  override state: LotteryWheelState = {}

  private isPlaying = false
  /**
   * Holds the timer of the roll and then that of the rest, so one clearTimeout stops whichever is
   * pending.
   */
  private timer?: ReturnType<typeof setTimeout>

  override componentWillUnmount() {
    clearTimeout(this.timer)
  }

  /**
   * The angle is absolute, not added to the present one: 1327.5 means three turns and 247.5
   * degrees more. A refusal calls back at once with false. A roll calls back with true after 2000
   * + 500 ms, unless a reset, an unmount or a newer roll comes first, in which case its callback
   * is dropped.
   */
  rollToDeg(angle: number | undefined, callback: (isRolled: boolean, text: string) => void) {
    const refuse = (text: string) => {
      console.debug(text)
      callback(false, text)
    }
    if (!LotteryWheel.validItems(this.props.lotteryList)) return refuse(RollResult.ERROR_ITEM)
    // Zero is a valid angle, hence the comparison with undefined instead of a test for a falsy
    // value.
    if (angle === undefined || angle < 0) return refuse(RollResult.ERROR_INDEX)
    this.isPlaying = true
    this.setState({ angle })
    clearTimeout(this.timer)
    this.timer = setTimeout(() => {
      this.isPlaying = false
      this.timer = setTimeout(() => callback(true, RollResult.SUCCESS), REST_TIME)
    }, ROLL_TIME)
  }

  /**
   * Has to come between two draws. As angles are absolute, a second roll to the same prize would
   * otherwise change nothing and the wheel would stand still. The rolling style goes together with
   * the angle, so the return to 0 is not another roll.
   */
  reset() {
    clearTimeout(this.timer)
    this.isPlaying = false
    this.setState({ angle: undefined })
  }

  /**
   * The handler is looked up in the props at the time of the press, so a new onRollPress is used
   * without building the throttle again.
   */
  private readonly roll = ThrottleUtil.throttle(1000, () => this.props.onRollPress?.())

  /**
   * Only the draw is throttled. A press during a roll gets its toast each time, which is why the
   * touchable's own throttle is switched off below.
   */
  private readonly press = () => (this.isPlaying ? Toast.show(RollResult.ERROR_ROLLING) : this.roll())

  override render() {
    const { lotteryList, lotteryBtnImg, lanCoinText, isAutoRotate = true, onItemPress } = this.props
    const { size = getPt(WHEEL_SIZE), itemBorder = getPt(6) } = this.props
    const { angle } = this.state
    // The idle turn sits on the outer view and the roll on the inner one. Once an angle is set the
    // outer view loses its turn and stands upright, so that the inner angle alone decides which
    // prize is at the top.
    const isIdling = angle === undefined && isAutoRotate && LotteryWheel.validItems(lotteryList)
    const turn = { transform: [{ rotate: `${angle ?? 0}deg` }] }
    return (
      <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
        <View style={[StyleSheet.absoluteFill, isIdling && styles.idling]}>
          <View testID="wheel" style={[StyleSheet.absoluteFill, angle !== undefined && styles.rolling, turn]}>
            {lotteryList.map((prize, index) => (
              <WheelSlot
                key={`${index}-${prize.prizeId}`}
                {...{ prize, index, size, itemBorder }}
                count={lotteryList.length}
                onPress={onItemPress && (() => onItemPress(prize, index))}
              />
            ))}
          </View>
        </View>
        <CenterTouchable role="button" throttleDisabled style={[styles.button, styles.round]} onPress={this.press}>
          <BaseImage source={lotteryBtnImg} style={[styles.button, styles.buttonPicture]} />
          <Text style={styles.draw}>抽奖</Text>
          {lanCoinText ? <Text style={styles.coins}>{lanCoinText}</Text> : null}
        </CenterTouchable>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  idling: endlessTurn(IDLE_TURN_TIME),
  rolling: gentleChange('transform', ROLL_TIME, 'cubic-bezier(0.2, 0.6, 0.25, 1)'),
  button: { width: getPt(200), height: getPt(200) },
  round: { borderRadius: getPt(100) },
  buttonPicture: { position: 'absolute' },
  draw: { fontSize: getPt(44), lineHeight: getPt(52), fontWeight: 'bold', color: Colors.white },
  coins: { fontSize: FontSizes.f22, color: Colors.white, opacity: 0.8 }
})
