/*
 * Draws a floating box that counts ten seconds of browsing, reports the finished task and shows
 * the reward. The page drives it through `goToStart` and `goToStop`; every tick stores the seconds
 * left, which is where the next start resumes. At the end `finish` stops the clock, fills the bar
 * and reports, and the answer brings the reward's animation and the jump that a press opens.
 * `returnToApp` marks a running count and `isOver` a completed one, so neither can begin twice.
 */
import { Component } from 'react'
import { prizeType as prizeTypes } from '../../foundation/enums/WidgetEnums'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CountDownUtil, type TimeData } from '../../foundation/util/CountDownUtil'
import type { Id } from '../../foundation/util/ids'
import { TimeUtil } from '../../foundation/util/TimeUtil'
import { readable } from '../../foundation/util/unreadable'
import { type TaskReportResult, TaskStore } from '../../games/tasks/TaskStore'
import { pictures } from '../../settings'
import { readJumpRecord } from '../../shell/action/jumpRecord'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { Toast } from '../../shell/overlay/Toast'
import {
  Animated,
  Easing,
  Image,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle
} from '../../toolkit'
import type { Subscription } from '../../toolkit/events'

export interface BrowseTaskBoxProps {
  /** One of prizeType. */
  prizeType?: Id
  prizeCount?: Id
  /** The layout or the article that is browsed. */
  pageId?: Id
  taskConfigId?: Id
  /** One of TaskType. */
  taskType?: Id
  defId?: Id
  /**
   * Called when the seconds are over, without waiting for the report's answer.
   */
  taskOver?: () => void
  /**
   * Called with the unparsed text before the box itself jumps, even if the text then yields no
   * action.
   */
  onTaskBoxPress?: (jumpConfig: string) => void
  onShow?: () => void
  style?: StyleProp<ViewStyle>
}

const TASK_SECONDS = 10
const TRACK_WIDTH = getPt(116)
const REWARD_MOVES_FOR = 500
const REWARD_LEAVES_AT = 3500

/** Rewards who looks at a page for ten seconds. The page says when they count: `goToStart` and `goToStop`. */
export class BrowseTaskBox extends Component<BrowseTaskBoxProps, { seconds: number }> {
  override state = { seconds: TASK_SECONDS }
  private readonly taskStore = new TaskStore()
  /** On the device's clock: a correction of the server's is no time spent here. */
  private readonly countDown = new CountDownUtil(() => Date.now())
  /**
   * The bar's width, from 0 to `TRACK_WIDTH`.
   */
  private readonly fill = new Animated.Value(0)
  /** 0 is to come, 1 shows, 2 has gone. */
  private readonly reward = new Animated.Value(0)
  /** There while the seconds count. */
  private returnToApp?: Subscription
  /**
   * One animation covers all the seconds left, so ticks must not start another while it runs.
   */
  private isBarRunning = false
  private rewardTimer?: ReturnType<typeof setTimeout>
  /**
   * Set once and never cleared: after the end `goToStart` does nothing, and the task is reported
   * once per mounted box.
   */
  private isOver = false
  private taskJumpConfig?: string

  override componentDidMount() {
    this.props.onShow?.()
  }

  /**
   * Both timers have to go, or they would still fire for a box that is no longer there.
   */
  override componentWillUnmount() {
    this.goToStop()
    clearTimeout(this.rewardTimer)
  }

  goToStart() {
    if (this.returnToApp || this.isOver) return
    // Timers rest in the background.
    this.returnToApp = TimeUtil.addListener(TimeUtil.keys.SHOWN_ONLY, () => {
      // The bar halts first, so that the next tick starts it again with a duration that fits the
      // seconds really left.
      this.stopBar()
      this.countDown.refreshTimer()
    })
    // The end is worked out anew on each start: stopped at 6 seconds, it lies 6 seconds ahead,
    // however long the pause was.
    this.countDown.initTimer(Date.now() + this.state.seconds * 1000, this.tick)
  }

  /**
   * Can be called when nothing runs. Dropping the subscription is also what lets `goToStart` work
   * again.
   */
  goToStop() {
    this.countDown.clearTimer()
    this.stopBar()
    this.returnToApp?.remove()
    this.returnToApp = undefined
  }

  private stopBar() {
    // Writing back the width it has now holds the bar where it is; a later run goes on from there.
    this.fill.setValue(this.fill.read())
    this.isBarRunning = false
  }

  private readonly tick = ({ s, isEnd }: TimeData) => {
    const seconds = Number(s)
    this.setState({ seconds })
    // Comes after the state is set, so the box already shows 0 seconds and its closing lines when
    // the task is reported.
    if (isEnd) return this.finish()
    if (this.isBarRunning) return
    this.isBarRunning = true
    // With 10 seconds left the bar takes 10,000 ms for the whole track; resumed at 6, it takes
    // 6,000 ms for what remains.
    Animated.timing(this.fill, { toValue: TRACK_WIDTH, duration: seconds * 1000, easing: Easing.linear }).start()
  }

  private finish() {
    this.isOver = true
    this.goToStop()
    // Must follow `goToStop`, which freezes the bar at its present width, perhaps just short of
    // the end.
    this.fill.setValue(TRACK_WIDTH)
    this.report()
    this.props.taskOver?.()
  }

  private report() {
    const { pageId, taskConfigId, taskType: type, prizeType, defId } = this.props
    const failFunc = () => Toast.show('获取奖励失败')
    // Without these three no request is sent, and the shopper sees the same message as for a
    // failed one.
    if (!pageId || !taskConfigId || !type) failFunc()
    else
      this.taskStore.reportBrowerTask({ pageId, taskConfigId, type, prizeType, defId, succFunc: this.take, failFunc })
  }

  private readonly take = ({ jumpConfig, prizeResult }: TaskReportResult) => {
    // Kept even when there is no prize, so that a press on the box can still lead on.
    this.taskJumpConfig = jumpConfig
    if (!prizeResult) return
    this.moveReward(1)
    // Counted from the start of the first move: that takes 500 ms, so the reward stands for 3,000
    // ms before it leaves.
    this.rewardTimer = setTimeout(() => this.moveReward(2), REWARD_LEAVES_AT)
  }

  private moveReward(toValue: number) {
    Animated.timing(this.reward, { toValue, duration: REWARD_MOVES_FOR, easing: Easing.linear }).start()
  }

  private readonly openReward = () => {
    // Nothing to open until the report has been answered, so earlier presses are ignored.
    if (!this.taskJumpConfig) return
    this.props.onTaskBoxPress?.(this.taskJumpConfig)
    const action = readJumpRecord(this.taskJumpConfig)
    if (action?.actionID) RouterMapper.jump(action)
  }

  private get isLottery() {
    // An `Id` may come as text, hence the conversion before comparing.
    return Number(this.props.prizeType) === prizeTypes.LOTTERY
  }

  private renderReward() {
    // One value drives both: from 0 to 1 the reward fades in while rising, from 1 to 2 it fades
    // out and rises by as much again.
    const inputRange = [0, 1, 2]
    const opacity = this.reward.interpolate({ inputRange, outputRange: [0, 1, 0] })
    const translateY = this.reward.interpolate({ inputRange, outputRange: [0, getPt(-26), getPt(-52)] })
    return (
      <Animated.View style={[styles.reward, { opacity, transform: [{ translateY }] }]}>
        <Image source={this.isLottery ? pictures.browseTaskLottery : pictures.browseTaskCoin} style={styles.prize} />
        <Text style={styles.prizeCount}>{readable`+${this.props.prizeCount ?? ''}`}</Text>
      </Animated.View>
    )
  }

  private renderLines() {
    const { seconds } = this.state
    const { prizeType, prizeCount } = this.props
    if (seconds <= 0)
      return (
        <>
          <Text style={styles.line}>任务完成</Text>
          <Text style={[styles.line, styles.highlight]}>查看奖励</Text>
        </>
      )
    // The line about the prize needs both its type and its count; lacking either, only the seconds
    // show.
    return (
      <>
        <Text style={styles.line}>
          再浏览<Text style={styles.highlight}>{`${seconds}s`}</Text>
        </Text>
        {prizeType && prizeCount ? (
          <Text
            numberOfLines={1}
            style={styles.line}
          >{readable`${this.isLottery ? '抽奖' : '澜币'}+${prizeCount}`}</Text>
        ) : null}
      </>
    )
  }

  override render() {
    return (
      <TouchableOpacity activeOpacity={1} style={[styles.box, this.props.style]} onPress={this.openReward}>
        <Image source={pictures.browseTaskGround} style={styles.ground} />
        <View style={styles.track}>
          <Animated.View style={[styles.fill, { width: this.fill }]} />
        </View>
        <View style={styles.lines}>{this.renderLines()}</View>
        {this.renderReward()}
      </TouchableOpacity>
    )
  }
}

/**
 * Shared by the box and its background picture, so that the two cover the same area.
 */
const size = { width: getPt(132), height: getPt(200) }

const styles = StyleSheet.create({
  box: { ...size, alignItems: 'center', justifyContent: 'flex-end' },
  ground: { ...StyleSheet.absoluteFill, ...size },
  track: {
    width: TRACK_WIDTH,
    height: getPt(9),
    borderRadius: getPt(5),
    overflow: 'hidden',
    backgroundColor: Colors.brand
  },
  fill: { height: '100%', backgroundColor: '#FFD45C' },
  lines: { alignItems: 'center', justifyContent: 'center', height: getPt(74) },
  line: { fontSize: FontSizes.f20, lineHeight: getPt(28), color: Colors.white },
  highlight: { fontWeight: 'bold', color: '#FFE58F' },
  reward: { position: 'absolute', top: getPt(-20), flexDirection: 'row', alignItems: 'center', pointerEvents: 'none' },
  prize: { width: getPt(40), height: getPt(40) },
  prizeCount: { marginLeft: getPt(4), fontSize: FontSizes.f28, fontWeight: 'bold', color: Colors.priceRed }
})
