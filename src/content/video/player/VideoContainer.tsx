/*
 * Shows one video with its progress bar and turns touches on either into playing, liking and
 * seeking. The player's progress runs through onProgress into state.currentTime, which feeds the
 * bar, while a drag on the bar comes back through onSlideEnd and seek to the player. The seeking
 * flag links the two paths: while a finger drags, progress no longer moves the bar. Double taps
 * add hearts to the state, and each heart takes itself out again by a timer. Statistics go out on
 * mount, on unmount and at each play or pause.
 */
import { Component, createRef, type ReactNode, useEffect } from 'react'
import { getPt } from '../../../foundation/theme/Theme'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../../shell/statistics/statisticsReporter'
import { StyleSheet } from '../../../toolkit'
import { DoubleTapArea, type PressType, pressType, type TapLocation } from '../../../toolkit/DoubleTapArea'
import { Gradient } from '../../../toolkit/Gradient'
import { VectorAnimation } from '../../../toolkit/VectorAnimation'
import { HEART_STAYS, tapHeartAnimation } from '../animations'
import type { VideoItem } from '../VideoItem'
import { VIDEO_CONTENT } from '../videoReports'
import { BaseVideoPlayer } from './BaseVideoPlayer'
import { BOTTOM_SPACE, FeedProgressBar } from './FeedProgressBar'

export interface VideoContainerProps {
  video: VideoItem
  /**
   * While this is set, taps are ignored and the shown time goes back to 0.
   */
  posterOnly: boolean
  /** How the viewer came to this video, for the statistics. */
  playType: number
  /** A double tap. */
  clickLike: () => void
  changeImmersionStatus: (isImmersed: boolean) => void
  /** A finger has begun to move on the progress bar. */
  onSlideChange: () => void
  /**
   * Called before the player is moved to the chosen second.
   */
  onSlideEnd: () => void
  onVideoPlay: () => void
  /** Nothing plays any more, whatever the reason. */
  onVideoPause: () => void
  onEnd: () => void
  /** Lies over the video. A tap on it that no button takes is a tap on the video. */
  children?: ReactNode
}

interface Heart extends TapLocation {
  id: number
}

interface VideoContainerState {
  hearts: Heart[]
  currentTime: number
}

const playReport = { PLAY: 1, PAUSE: 2 }
const PRESS_BUFFER = 400
/**
 * Serves as the heart's width and height and, halved, as its offset from the tap, so that the
 * three stay in step.
 */
const HEART_SIZE = getPt(240)

function TapHeart({ heart, onOver }: { heart: Heart; onOver: (heart: Heart) => void }) {
  useEffect(() => {
    // The heart itself is passed on to onOver, because removeHeart finds it by identity. Both
    // dependencies must keep their identity between renders: an inline onOver would restart the
    // timer at every progress update.
    const timer = setTimeout(onOver, HEART_STAYS, heart)
    return () => clearTimeout(timer)
  }, [heart, onOver])
  // Centres the heart on the finger: with a size of 120, a tap at 200, 300 gives left 140 and top
  // 240.
  const place = { left: heart.locationX - HEART_SIZE / 2, top: heart.locationY - HEART_SIZE / 2 }
  return <VectorAnimation autoPlay source={tapHeartAnimation} style={[styles.heart, place]} />
}

/** The whole screen of one video: a tap pauses or plays, a double tap likes, the strip below seeks. */
export class VideoContainer extends Component<VideoContainerProps, VideoContainerState> {
  override state: VideoContainerState = { hearts: [], currentTime: 0 }
  private readonly player = createRef<BaseVideoPlayer>()
  private lastHeart = 0
  /**
   * True from the first movement on the bar until the finger lets go.
   */
  private seeking = false
  /** Outlasts the swipe that sets the bar back. */
  private playTime = 0

  override componentDidMount() {
    const { video, playType } = this.props
    reportEvent(categoryConf.EXPOSE_VIDEO_DETAILS, 'expose', {
      video_id: video.id,
      video_details: { play_type: playType },
      contentid: video.id,
      contenttype: VIDEO_CONTENT,
      tags: video.labels.map(({ name }) => name)
    })
  }

  override componentDidUpdate() {
    // The check of currentTime ends the cycle: the update that this setState causes finds 0 and
    // sets nothing more.
    if (this.props.posterOnly && this.state.currentTime) this.setState({ currentTime: 0 })
  }

  override componentWillUnmount() {
    reportEvent(categoryConf.FADE_VIDEO_DETAILS, 'fade', { video_id: this.props.video.id, play_time: this.playTime })
  }

  replay() {
    this.seek(0)
    this.player.current?.play()
  }

  /**
   * Moves the player and the bar together, so the bar needn't wait for the next progress.
   */
  private seek(currentTime: number) {
    this.player.current?.seek(currentTime)
    this.setState({ currentTime })
  }

  private readonly btnPressEvt = (type: PressType, location: TapLocation) => {
    // A single tap is told late: the feed may have moved on by then.
    if (this.props.posterOnly) return
    if (type === pressType.SINGLE_CLICK) return this.player.current?.controlsPlaying()
    // The growing id gives each heart its own key, so quick double taps show several hearts at
    // once.
    const heart = { ...location, id: ++this.lastHeart }
    // clickLike runs as the callback of setState, once the heart is in the state.
    this.setState(({ hearts }) => ({ hearts: [...hearts, heart] }), this.props.clickLike)
  }

  private readonly removeHeart = (over: Heart) =>
    this.setState(({ hearts }) => ({ hearts: hearts.filter((heart) => heart !== over) }))

  private readonly onProgress = (currentTime: number) => {
    // Recorded during a drag too, as the video may play on under the finger.
    this.playTime = currentTime
    if (!this.seeking) this.setState({ currentTime })
  }

  private readonly onSlideChange = () => {
    // The parent hears of a drag once: later movements find seeking already true.
    if (!this.seeking) this.props.onSlideChange()
    this.seeking = true
  }

  private readonly onSlideEnd = (seconds: number) => {
    this.seeking = false
    this.props.onSlideEnd()
    this.seek(seconds)
  }

  private reportPlay(type: number) {
    reportClick(categoryConf.CLICK_VIDEO_DETAILS_PLAY, { video_id: this.props.video.id, type })
  }

  private readonly onPlay = () => {
    this.props.onVideoPlay()
    this.reportPlay(playReport.PLAY)
  }

  private readonly onPause = () => {
    this.props.onVideoPause()
    this.reportPlay(playReport.PAUSE)
  }

  private readonly onEnd = () => {
    // Fills the bar to its end, even if the last progress came short of the full length.
    this.setState({ currentTime: this.props.video.videoTime })
    this.props.onEnd()
  }

  /**
   * The player's onRelease goes straight to onVideoPause, so a release tells the parent without a
   * pause in the statistics. A height that scales to 0 becomes undefined and sets no limit.
   */
  override render() {
    const { video, posterOnly, onVideoPause, changeImmersionStatus, children } = this.props
    const { hearts, currentTime } = this.state
    return (
      <>
        <DoubleTapArea bufferTime={PRESS_BUFFER} btnPress={this.btnPressEvt} style={styles.area}>
          <BaseVideoPlayer
            ref={this.player}
            videoId={video.id}
            videoUrl={video.videoUrl}
            poster={video.imgUrl}
            posterOnly={posterOnly}
            maxHeight={getPt(video.videoHeight) || undefined}
            onProgress={this.onProgress}
            onPlay={this.onPlay}
            onPause={this.onPause}
            onRelease={onVideoPause}
            onEnd={this.onEnd}
          />
          <Gradient colors={shade} style={styles.shade} />
          {children}
          {hearts.map((heart) => (
            <TapHeart key={heart.id} heart={heart} onOver={this.removeHeart} />
          ))}
        </DoubleTapArea>
        <FeedProgressBar
          duration={video.videoTime}
          currentTime={currentTime}
          onSlideChange={this.onSlideChange}
          onSlideEnd={this.onSlideEnd}
          changeImmersionStatus={changeImmersionStatus}
        />
      </>
    )
  }
}

/** White words can be read on any video, and its lower edge fades into the strip. */
const shade = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.3)', 'rgba(0, 0, 0, 0.65)', 'rgba(0, 0, 0, 1)']

/**
 * The shade and the hearts take no touches, so a tap on them still reaches the area below.
 */
const styles = StyleSheet.create({
  area: { flex: 1, marginBottom: BOTTOM_SPACE },
  shade: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: getPt(600),
    // A refrigerator's screen is short: half of the video would lie in the dark.
    maxHeight: '45%',
    pointerEvents: 'none'
  },
  heart: { position: 'absolute', width: HEART_SIZE, height: HEART_SIZE, pointerEvents: 'none' }
})
