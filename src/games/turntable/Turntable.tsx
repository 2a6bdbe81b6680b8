/*
 * Lays out the wheel with its rules, records and winners, and takes a draw through its stages. A
 * press goes to the store, which answers with an angle; the wheel rolls there, and showResult then
 * opens the card for a prize or a toast for a blank. Both ways lead to endDraw, which frees the
 * wheel and the store for the next draw.
 */
import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt, Theme } from '../../foundation/theme/Theme'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { Toast } from '../../shell/overlay/Toast'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, Text, View } from '../../toolkit'
import { openRecords } from '../lottery/jumps'
import { LotteryDialog } from '../lottery/LotteryDialog'
import { LotteryRuleModal } from '../lottery/LotteryRuleModal'
import type { LotteryDrawInfo } from '../lottery/lotteryRecords'
import { blankTexts } from '../lottery/prizes'
import { LotteryBarrage } from './LotteryBarrage'
import { closedBy, LotteryResultModal } from './LotteryResultModal'
import { LotteryWheel, WHEEL_SIZE } from './LotteryWheel'
import type { WidgetLotteryDrawStore } from './WidgetLotteryDrawStore'

interface TurntableProps {
  store: WidgetLotteryDrawStore
  lotteryId?: string
  layoutId?: number
}

/** How long the wheel rests on a blank. */
const BLANK_TIME = 2000

/** The wheel with all that stands around it, and a draw from the roll to its end. */
@observer
export class Turntable extends Component<TurntableProps> {
  /**
   * The only public ref, since the widget refreshes the winners through it.
   */
  readonly barrage = createRef<LotteryBarrage>()
  private readonly wheel = createRef<LotteryWheel>()
  private readonly rules = createRef<LotteryRuleModal>()
  private readonly result = createRef<LotteryResultModal>()
  private blankTimer?: ReturnType<typeof setTimeout>

  /**
   * The store belongs to the widget and can outlive this component, so a draw cut short must not
   * leave its status set there. The pending blank timer goes too.
   */
  override componentWillUnmount() {
    this.endDraw()
  }

  private get place() {
    return { featurepage_id: this.props.layoutId, act_id: this.props.lotteryId }
  }

  /**
   * The press alone does not move the wheel. It rolls when the store calls back with an angle.
   */
  private readonly draw = () =>
    this.props.store.lotteryDrawTap((angle) => this.wheel.current?.rollToDeg(angle, this.showResult))

  /**
   * Takes neither argument of the wheel's callback, so a refused roll goes the same way as a
   * finished one and its draw still comes to an end. What was won is read from the store.
   */
  private readonly showResult = () => {
    const { store } = this.props
    const prize = store.getCurrentLotteryInfo()
    // A draw without a prize type, or with type 0, is a blank, and so is one of which the store
    // has no info.
    if (prize?.prizeType) this.showPrize(prize)
    else this.showBlank(prize)
    store.getRestTimes()
  }

  /**
   * The draw stays open as long as the card does, since endDraw runs in the closing callback,
   * whichever way the card is closed. The reports share one value, so that they name the same
   * prize. Closing with the backdrop or the back key ends the draw but sends no report.
   */
  private showPrize(prize: LotteryDrawInfo) {
    const value = { ...this.place, prize_id: prize.prizeId, prize_type: prize.prizeType }
    this.result.current?.show(prize, (how) => {
      this.endDraw()
      if (how === closedBy.CROSS) reportEvent(categoryConf.LOTTERY_RESULT_CLOSE, 'close', value)
      if (how === closedBy.BUTTON) reportClick(categoryConf.LOTTERY_RESULT_SEARCH_CLICK, value)
    })
    reportEvent(categoryConf.LOTTERY_RESULT_POP, 'pop', value)
  }

  private showBlank(blank?: LotteryDrawInfo) {
    Toast.show(blank?.prizeId ? blankTexts.named : blankTexts.unnamed)
    // A toast gives no word of its end, so a timer ends the draw instead. From the start of the
    // roll a blank takes 2000 + 500 + 2000 = 4500 ms.
    this.blankTimer = setTimeout(this.endDraw, BLANK_TIME)
    reportEvent(categoryConf.LOTTERY_NOTHING_TOAST, 'show', { ...this.place, prize_id: blank?.prizeId })
  }

  /**
   * An arrow function, because setTimeout calls it without its object. It may run more than once:
   * clearing an old or missing timer does nothing.
   */
  private readonly endDraw = () => {
    clearTimeout(this.blankTimer)
    this.wheel.current?.reset()
    this.props.store.setLotteryStatus(false)
  }

  private readonly showRules = () => {
    this.rules.current?.show()
    reportClick(categoryConf.LOTTERY_RULE_CLICK, this.place)
  }

  private readonly showRecords = () => {
    openRecords({ campaignId: this.props.lotteryId })
    reportClick(categoryConf.LOTTERY_RECORD_CLICK, this.place)
  }

  /**
   * As an observer this renders again when the observable values it reads from the store change.
   * The dialog's ref belongs to the store, which can thus reach the dialog without this component.
   */
  override render() {
    const { store, lotteryId, layoutId } = this.props
    return (
      <View style={styles.stage}>
        <LotteryBarrage ref={this.barrage} campaignId={lotteryId} speed={3000} style={styles.barrage} />
        <LotteryWheel
          ref={this.wheel}
          lotteryList={store.prizeList}
          lotteryBtnImg={store.lotteryBtnImg}
          lanCoinText={store.lanCoinText}
          onRollPress={this.draw}
        />
        <CenterTouchable role="button" hitSlop={RULES_REACH} style={styles.rules} onPress={this.showRules}>
          <BaseImage source={pictures.wheelRules} size={getPt(28)} />
          <Text style={styles.rulesText}>规则</Text>
        </CenterTouchable>
        {store.restDes ? <Text style={styles.chances}>{store.restDes}</Text> : null}
        <CenterTouchable role="button" activeOpacity={0.9} style={styles.records} onPress={this.showRecords}>
          <BaseImage source={pictures.wheelRecordsButton} style={styles.recordsPicture} />
          <Text style={styles.recordsText}>我的中奖记录</Text>
        </CenterTouchable>
        <LotteryDialog ref={store.dialog} />
        <LotteryRuleModal ref={this.rules} ruleList={store.ruleStr} />
        <LotteryResultModal ref={this.result} lotteryId={lotteryId} layoutId={layoutId} />
      </View>
    )
  }
}

/**
 * There is no reach to the right, since the button already touches that edge of the stage, which
 * is as wide as the device.
 */
const RULES_REACH = { top: getPt(20), bottom: getPt(20), left: getPt(20) }
/**
 * The button and its picture share place and size, so the picture fills the button and lies
 * outside the flow of its text.
 */
const RECORDS = { position: 'absolute', width: getPt(320), height: getPt(88) } as const

/**
 * The stage is only as high as the wheel, and the rest hangs outside it by negative offsets. The
 * chances end 134 below the stage and the records button begins 262 - 88 = 174 below it, which
 * leaves 40 between them; a change to one offset has to keep that gap.
 */
const styles = StyleSheet.create({
  stage: { alignItems: 'center', width: Theme.devices.width, height: getPt(WHEEL_SIZE), marginVertical: 'auto' },
  barrage: { position: 'absolute', top: -getPt(120) },
  rules: {
    position: 'absolute',
    top: -getPt(50),
    right: 0,
    flexDirection: 'row',
    gap: getPt(6),
    width: getPt(114),
    height: getPt(42),
    borderTopLeftRadius: getPt(21),
    borderBottomLeftRadius: getPt(21),
    backgroundColor: 'rgba(0, 0, 0, 0.28)'
  },
  rulesText: { fontSize: FontSizes.f24, color: Colors.white },
  chances: { position: 'absolute', bottom: -getPt(134), fontSize: FontSizes.f28, color: Colors.white },
  records: { ...RECORDS, bottom: -getPt(262) },
  recordsPicture: RECORDS,
  recordsText: { marginBottom: getPt(6), fontSize: FontSizes.f30, fontWeight: '500', color: '#8C4919' }
})
