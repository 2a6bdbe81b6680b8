/*
 * Shows one video inline or over the whole screen and keeps the state that both share. A press
 * goes through btnPressEvt to play(), paused() or full screen; the state then mounts, pauses or
 * removes the VideoView, whose callbacks bring loading, position, end and failure back into the
 * state. Box and full screen mount separate views, so currentTime carries the position from one to
 * the other. Players hear of each other through VIDEO_PLAY. The meter runs beside the state:
 * startPlay starts it, and stopPlay reads it for the report and for onPause.
 */
import { Component, createRef } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { EventNames } from '../../foundation/bridge/EventNames'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { sameByJson } from '../../foundation/util/values'
import { Toast } from '../../shell/overlay/Toast'
import { type StyleProp, StyleSheet, type ViewStyle } from '../../toolkit'
import { DoubleTapArea, type PressType, pressType } from '../../toolkit/DoubleTapArea'
import { deviceEvents, type Subscription } from '../../toolkit/events'
import { screen } from '../../toolkit/screen'
import { VideoView, type VideoViewRef } from '../../toolkit/VideoView'
import { BaseImage } from '../images/BaseImage'
import { FullScreenVideo } from './FullScreenVideo'
import { InlineControls } from './InlineControls'
import { PlayTimeMeter, reportPlayTime } from './PlayTimeMeter'

type VideoId = string | number

export interface VideoPlayerProps {
  videoId?: VideoId
  videoUrl?: string
  videoCoverUrl?: string
  /** With one of them the seconds watched are reported. */
  spuId?: string
  skuId?: string
  videoWidth?: number
  videoHeight?: number
  style?: StyleProp<ViewStyle>
  /** Starts by itself, without sound. */
  auto?: boolean
  /**
   * Comes only when loading is newly set: not while paused, at the end or already loading.
   */
  onLoadStart?: () => void
  /** Positions and lengths are in seconds. */
  onLoad?: (info: { duration: number }) => void
  /**
   * Silent while the slider is held.
   */
  onProgress?: (info: { currentTime: number }) => void
  /**
   * Comes when a video ends outside full screen and when the full-screen box is closed; both pass
   * false.
   */
  onVideoClose?: (isFullScreen: boolean) => void
  onPlay?: (play: { id?: VideoId }) => void
  /**
   * After a video that played to its end stopTime is 0, because the position is reset first.
   */
  onPause?: (pause: { id?: VideoId; stopTime: number }) => void
  onFullScreen?: (change: { id?: VideoId; isFullScreen: boolean }) => void
}

interface VideoPlayerState {
  showVideoCover: boolean
  muted: boolean
  paused: boolean
  isLoadingVideo: boolean
  currentTime: number
  duration: number
  isPlayingEnd: boolean
  fullScreen: boolean
  showVideControl: boolean
  /** No video is loaded. */
  releaseVideo: boolean
}

/**
 * In milliseconds.
 */
const CONTROLS_STAY = 3000
/** A low window has less room. */
const FULL_SCREEN_HEIGHT = Math.min(getPt(1124), screen.height)

/** A video with a cover. It plays in its box or fills the screen, and gives way to every other video that starts. */
export class VideoPlayer extends Component<VideoPlayerProps, VideoPlayerState> {
  /**
   * `auto` is read here once, so a later change of the prop does nothing. Without it no view is
   * mounted before play(), and nothing loads.
   */
  override state: VideoPlayerState = {
    showVideoCover: true,
    muted: true,
    paused: !this.props.auto,
    isLoadingVideo: false,
    currentTime: 0,
    duration: 0,
    isPlayingEnd: false,
    fullScreen: false,
    showVideControl: false,
    releaseVideo: !this.props.auto
  }

  private readonly view = createRef<VideoViewRef>()
  private readonly meter = new PlayTimeMeter()
  private subscription?: Subscription
  /**
   * True while this player sends VIDEO_PLAY, so that its own listener doesn't release the video it
   * is starting.
   */
  private isAnnouncing = false
  private isSeeking = false
  private isWarnedOfData = false
  private controlsTimer?: ReturnType<typeof setTimeout>
  private replayTimer?: ReturnType<typeof setTimeout>

  override componentDidMount() {
    // currentTime stays when another video takes over, so the next play() loads this one again and
    // goes on from there.
    this.subscription = deviceEvents.addListener(EventNames.VIDEO_PLAY, () => {
      if (!this.isAnnouncing) this.paused(true)
    })
  }

  /** New callbacks alone draw nothing. */
  override shouldComponentUpdate(props: VideoPlayerProps, state: VideoPlayerState) {
    // JSON leaves functions out. The handlers look up this.props when they run, so the newest
    // callbacks are called even after a skipped render.
    return !sameByJson([props, state], [this.props, this.state])
  }

  override componentWillUnmount() {
    this.subscription?.remove()
    clearTimeout(this.controlsTimer)
    clearTimeout(this.replayTimer)
  }

  play() {
    this.setState({ paused: false, releaseVideo: false, isPlayingEnd: false })
    this.startPlay()
  }

  /** With `release` the video goes, too, and nobody hears of the pause. */
  paused(release = false) {
    if (release) {
      this.setState({ paused: true, releaseVideo: true, showVideoCover: true, isLoadingVideo: false })
      this.meter.stop()
    } else {
      this.setState({ paused: true })
      this.stopPlay()
    }
  }

  seek(seconds: number) {
    this.view.current?.seek(seconds)
  }

  controlsPlaying(after?: () => void) {
    if (this.state.paused) this.play()
    else this.paused()
    // The empty update queues `after` behind the change made above, so it reads the new `paused`.
    if (after) this.setState({}, after)
  }

  private startPlay() {
    const { videoId, videoUrl = '', onPlay } = this.props
    this.meter.start()
    // This covers only listeners that are called inside emit; one called later would find the flag
    // false again.
    this.isAnnouncing = true
    deviceEvents.emit(EventNames.VIDEO_PLAY, { videoId, url: videoUrl })
    this.isAnnouncing = false
    onPlay?.({ id: videoId })
  }

  private stopPlay() {
    const { videoId, spuId = '', skuId = '', onPause } = this.props
    const seconds = this.meter.stop()
    // With no time from the meter both the report and onPause are left out; 0 seconds leave out
    // only the report.
    if (seconds === undefined) return
    if (seconds > 0 && (spuId || skuId)) reportPlayTime(spuId, skuId, seconds)
    onPause?.({ id: videoId, stopTime: this.state.currentTime })
  }

  /**
   * Inline, a single press starts a paused video but takes a playing one to full screen; a double
   * press switches between play and pause.
   */
  private readonly btnPressEvt = (type: PressType) => {
    const { fullScreen, paused } = this.state
    if (fullScreen) this.pressFullScreen(type)
    else if (type === pressType.DOUBLE_CLICK) this.controlsPlaying()
    else if (paused) this.play()
    else {
      // fullScreen removes the inline view and mounts another, so the cover fills the box until
      // load() hides it.
      this.setState(
        { fullScreen: true, showVideoCover: true, showVideControl: true, isPlayingEnd: false },
        this.setControlsTimer
      )
      this.props.onFullScreen?.({ id: this.props.videoId, isFullScreen: true })
    }
  }

  private pressFullScreen(type: PressType) {
    // An old timer would soon hide the controls that this press may bring up.
    clearTimeout(this.controlsTimer)
    // After the end a press on the picture is ignored; onReplay starts the video again.
    if (this.state.isPlayingEnd) return
    if (type === pressType.SINGLE_CLICK)
      return this.setState({ showVideControl: !this.state.showVideControl }, this.setControlsTimer)
    this.controlsPlaying(() => {
      this.setState({ showVideControl: true }, () => {
        // A paused video keeps its controls, a playing one loses them after CONTROLS_STAY.
        if (!this.state.paused) this.setControlsTimer()
      })
    })
  }

  private readonly setControlsTimer = () => {
    clearTimeout(this.controlsTimer)
    if (!this.state.showVideControl) return
    this.controlsTimer = setTimeout(() => this.setState({ showVideControl: false }), CONTROLS_STAY)
  }

  private controlsLoading(after?: () => void) {
    const { isLoadingVideo, isPlayingEnd, paused } = this.state
    // A seek in a paused or finished video may buffer, too, and must not bring up the loading
    // sign.
    if (!isLoadingVideo && !isPlayingEnd && !paused) this.setState({ isLoadingVideo: true }, after)
  }

  private readonly loadStart = () => this.controlsLoading(() => this.props.onLoadStart?.())
  private readonly buffer = () => this.controlsLoading()

  private readonly load = (info: { duration: number }) => {
    this.setState({ isLoadingVideo: false, showVideoCover: false, duration: info.duration })
    // A fresh view knows nothing of the old position. Whoever enters full screen 12 seconds in
    // gets a new view, which is sent to 12 here.
    this.seek(this.state.currentTime)
    this.props.onLoad?.(info)
  }

  private readonly progress = (info: { currentTime: number }) => {
    // Positions that arrive during a slide would pull the slider away from the finger.
    if (!this.isSeeking) {
      this.setState({ currentTime: info.currentTime })
      this.props.onProgress?.(info)
    }
    this.setState({ isLoadingVideo: false })
    const { CELLULAR, UNKNOWN } = appConf.NETWORK_TYPE
    // One warning lasts until end() clears the flag, so a replay warns again. An unknown network
    // is treated like a cellular one.
    if (this.isWarnedOfData || ![CELLULAR, UNKNOWN].includes(appConf.network.networkType)) return
    this.isWarnedOfData = true
    Toast.show('当前正在使用非WiFi播放，注意流量消耗哦')
  }

  /** Back to the cover: a press on the play button loads the video anew. */
  private readonly fail = () => {
    Toast.show('加载失败！请检查网络')
    this.paused(true)
  }

  private readonly end = () => {
    this.isWarnedOfData = false
    // The slider goes with the controls, perhaps from under the finger.
    this.isSeeking = false
    // The callback waits for the new state, so stopPlay() passes on stopTime 0. The view stays
    // mounted, ready for a replay.
    this.setState({ currentTime: 0, isPlayingEnd: true, paused: true, releaseVideo: false }, () => {
      this.seek(0)
      if (this.state.fullScreen) this.setState({ showVideControl: false })
      else this.props.onVideoClose?.(false)
      this.stopPlay()
    })
  }

  private readonly controlsMuted = () => this.setState({ muted: !this.state.muted })

  private readonly controlsSlide = (seconds: number) => {
    // Holds until onSlideEnd, or until end() if the video finishes first. Without the timer the
    // controls stay during the slide.
    this.isSeeking = true
    clearTimeout(this.controlsTimer)
    this.seek(seconds)
  }

  private readonly onSlideEnd = (seconds: number) => {
    this.isSeeking = false
    this.setControlsTimer()
    this.seek(seconds)
    // progress() left the position alone during the slide, so it is set by hand; a view mounted
    // next would otherwise seek to the old one.
    this.setState({ currentTime: seconds })
    this.startPlay()
  }

  private readonly leaveFullScreen = () => {
    // `paused` is untouched, so a playing video goes on in the box once its new view has loaded.
    this.setState({ fullScreen: false })
    this.props.onFullScreen?.({ id: this.props.videoId, isFullScreen: false })
  }

  private readonly controlsReset = () => {
    // play() clears isPlayingEnd. It waits for the current event to finish, and until then
    // pressFullScreen still ignores presses.
    this.replayTimer = setTimeout(() => this.play(), 0)
  }

  private readonly closeVideoBox = () => {
    // Has to come before the reset below, since onPause is given currentTime. A video already
    // paused isn't told of again.
    if (!this.state.paused) this.stopPlay()
    // Unlike paused(true) this also sets the position to 0, so the next play() starts from the
    // beginning.
    this.setState({
      fullScreen: false,
      paused: true,
      releaseVideo: true,
      showVideoCover: true,
      isLoadingVideo: false,
      currentTime: 0
    })
    this.props.onVideoClose?.(false)
  }

  /**
   * Box and full screen share one ref. They never show their views together, so seek() reaches the
   * one that is mounted.
   */
  private renderVideo(size: ViewStyle) {
    const { paused, muted } = this.state
    return (
      <VideoView
        ref={this.view}
        source={this.props.videoUrl}
        paused={paused}
        muted={muted}
        onLoadStart={this.loadStart}
        onLoad={this.load}
        onProgress={this.progress}
        onBuffer={this.buffer}
        onEnd={this.end}
        onError={this.fail}
        onStartRefused={() => this.paused()}
        style={size}
      />
    )
  }

  /**
   * videoWidth counts here, too, but videoHeight only for the box.
   */
  private renderFullScreen() {
    const { isLoadingVideo, isPlayingEnd, showVideControl, paused, currentTime, duration, muted } = this.state
    const { videoWidth = screen.width, style } = this.props
    return (
      <FullScreenVideo
        style={style}
        isLoading={isLoadingVideo}
        isAtEnd={isPlayingEnd}
        showControls={showVideControl}
        btnPress={this.btnPressEvt}
        onReplay={this.controlsReset}
        onClose={this.closeVideoBox}
        isPlaying={!paused}
        currentTime={currentTime}
        duration={duration}
        muted={muted}
        disabled={isPlayingEnd}
        onPlay={() => this.controlsPlaying()}
        onSlideChange={this.controlsSlide}
        onSlideEnd={this.onSlideEnd}
        onMuted={this.controlsMuted}
        onFullScreen={this.leaveFullScreen}
      >
        {this.renderVideo({ width: videoWidth, height: FULL_SCREEN_HEIGHT })}
      </FullScreenVideo>
    )
  }

  override render() {
    // Without sizes the box is a square as wide as the screen.
    const { videoWidth = screen.width, videoHeight = screen.width, videoCoverUrl, style } = this.props
    const { fullScreen, releaseVideo, showVideoCover, isLoadingVideo, paused, muted, currentTime, duration } =
      this.state
    // The box is drawn in full screen as well, with at most the cover in it, so the page around it
    // keeps its layout.
    const size = { width: videoWidth, height: videoHeight }
    return (
      <>
        <DoubleTapArea btnPress={this.btnPressEvt} style={[styles.box, size, style]}>
          {!fullScreen && !releaseVideo && this.renderVideo(size)}
          {showVideoCover && videoCoverUrl ? <BaseImage source={videoCoverUrl} style={styles.cover} /> : null}
          {!fullScreen && (
            <InlineControls
              isLoading={isLoadingVideo}
              isPaused={paused}
              isMuted={muted}
              isReleased={releaseVideo}
              currentTime={currentTime}
              duration={duration}
              onPlay={() => this.play()}
              onMuted={this.controlsMuted}
            />
          )}
        </DoubleTapArea>
        {fullScreen && this.renderFullScreen()}
      </>
    )
  }
}

const styles = StyleSheet.create({
  box: { backgroundColor: Colors.color_000000_99 },
  cover: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' }
})
