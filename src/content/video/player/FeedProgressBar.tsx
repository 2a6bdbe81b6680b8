/*
 * Draws the played share of a video and lets a finger on the strip choose another place. A touch
 * or move goes through choose, which shows the chosen time instead of the playing one; release
 * hands that time to onSlideEnd, and rest then returns to the playing time. One timer serves both
 * waits, so each step must clear it before it sets the next.
 */
import { PureComponent } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { pad2 } from '../../../foundation/util/time'
import { StyleSheet, Text, View } from '../../../toolkit'
import { ScrubArea } from '../../../toolkit/ScrubArea'
import { screen } from '../../../toolkit/screen'

/** The black strip below the video. The bar runs along its top edge. */
export const BOTTOM_SPACE = getPt(66) + screen.bottomInset

/** Positions and lengths are in seconds. */
interface FeedProgressBarProps {
  duration: number
  currentTime: number
  onSlideChange: () => void
  onSlideEnd: (seconds: number) => void
  /** True from the first touch until a moment after the last. */
  changeImmersionStatus: (isImmersed: boolean) => void
}

interface FeedProgressBarState {
  touching: boolean
  /**
   * Counts only while touching is true; otherwise the bar follows currentTime.
   */
  dragStatusPlayTime: number
}

/** A finger that rests this long has chosen its place. */
const CHOSEN_AFTER = 500
/**
 * Keeps the chosen time on view for a moment after the release, before the bar follows currentTime
 * again.
 */
const READOUT_STAYS = 300

/**
 * 125.7 seconds give 02:05. There are no hours: the minutes simply run on past 59.
 */
const clockOf = (seconds: number) => `${pad2(Math.floor(seconds / 60))}:${pad2(Math.floor(seconds % 60))}`

/** How far the video has come. A finger on the strip chooses another place. */
export class FeedProgressBar extends PureComponent<FeedProgressBarProps, FeedProgressBarState> {
  override state = { touching: false, dragStatusPlayTime: 0 }
  private endTimer?: ReturnType<typeof setTimeout>
  /** The finger may let go before its last move is drawn. */
  private chosen = 0

  override componentWillUnmount() {
    // A pending release or rest would otherwise still call the parent after the bar has gone.
    clearTimeout(this.endTimer)
  }

  private choose(seconds: number) {
    clearTimeout(this.endTimer)
    this.chosen = seconds
    this.setState({ touching: true, dragStatusPlayTime: seconds })
  }

  private readonly touch = () => {
    // A second touch during the readout's last moment goes on from the chosen place, as
    // currentTime may not have caught up with it yet.
    this.choose(this.state.touching ? this.chosen : this.props.currentTime)
    this.props.changeImmersionStatus(true)
  }

  private readonly move = (share: number) => {
    // After a rest the same finger may move on without a new touch, so immersion is announced
    // again. This is asked before choose sets touching.
    if (!this.state.touching) this.props.changeImmersionStatus(true)
    this.choose(share * this.props.duration)
    this.props.onSlideChange()
    // choose has just cleared the timer, so every move starts the 500 ms afresh and only a finger
    // at rest gets there.
    this.endTimer = setTimeout(this.release, CHOSEN_AFTER)
  }

  private readonly release = () => {
    // When the finger lifts soon after a move, the timer set by that move must not release a
    // second time.
    clearTimeout(this.endTimer)
    this.props.onSlideEnd(this.chosen)
    this.endTimer = setTimeout(this.rest, READOUT_STAYS)
  }

  private readonly rest = () => {
    // Answers the true sent by touch or move. If touching is already false, that has been
    // answered.
    if (this.state.touching) this.props.changeImmersionStatus(false)
    this.setState({ touching: false })
  }

  override render() {
    const { duration, currentTime } = this.props
    const { touching, dragStatusPlayTime } = this.state
    const seconds = touching ? dragStatusPlayTime : currentTime
    // A duration of 0 would give no usable share, and a time past the end would make the rest
    // negative. At 30 of 120 seconds the parts grow by 0.25 and 0.75, which always add up to the
    // full width.
    const share = duration > 0 ? Math.min(1, seconds / duration) : 0
    return (
      <>
        {touching && (
          <View style={styles.readout}>
            <Text style={styles.time}>{clockOf(seconds)}</Text>
            <Text style={styles.slash}>/</Text>
            <Text style={[styles.time, styles.faint]}>{clockOf(duration)}</Text>
          </View>
        )}
        <ScrubArea
          role="slider"
          aria-label="播放进度"
          aria-valuenow={Math.floor(seconds)}
          aria-valuemax={duration}
          onScrubStart={this.touch}
          onScrub={this.move}
          onScrubEnd={this.release}
          style={styles.strip}
        >
          <View style={[styles.bar, touching && styles.heldBar]}>
            <View style={[styles.played, { flexGrow: share }]} />
            {touching && <View style={styles.thumb} />}
            <View style={[styles.rest, { flexGrow: 1 - share }]} />
          </View>
        </ScrubArea>
      </>
    )
  }
}

/** A finger aims at the bar, and lands above it as often as below. */
export const BAR_REACH = getPt(24)

/**
 * The strip reaches BAR_REACH above the black space, and the bar's top margin of the same size
 * brings it back down to that edge. The thumb's negative margins let both parts of the bar run on
 * beneath its round sides.
 */
const styles = StyleSheet.create({
  strip: { position: 'absolute', bottom: 0, width: '100%', height: BOTTOM_SPACE + BAR_REACH },
  bar: { flexDirection: 'row', alignItems: 'center', height: getPt(4), marginTop: BAR_REACH },
  heldBar: { height: getPt(8) },
  played: { height: '100%', backgroundColor: '#73F4FF' },
  rest: { height: '100%', backgroundColor: 'rgba(216, 216, 216, 0.3)' },
  thumb: {
    zIndex: 1,
    width: getPt(20),
    height: getPt(20),
    marginHorizontal: getPt(-4),
    borderRadius: getPt(10),
    backgroundColor: Colors.white
  },
  readout: {
    position: 'absolute',
    bottom: BOTTOM_SPACE,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: getPt(20),
    width: '100%',
    height: getPt(302),
    pointerEvents: 'none'
  },
  time: { fontSize: getPt(44), fontWeight: '500', fontVariant: ['tabular-nums'], color: Colors.white },
  slash: { fontSize: getPt(24), color: Colors.white, opacity: 0.5 },
  faint: { opacity: 0.5 }
})
