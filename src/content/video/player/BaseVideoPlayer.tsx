import { createRef, PureComponent } from 'react'
import { appConf } from '../../../foundation/bridge/appConf'
import { EventNames } from '../../../foundation/bridge/EventNames'
import { type Id, sameId } from '../../../foundation/util/ids'
import { LoadingIcon } from '../../../kit/status/LoadingIcon'
import { RoundButton } from '../../../kit/video/RoundButton'
import { pictures } from '../../../settings'
import { StyleSheet, View } from '../../../toolkit'
import { deviceEvents, type Subscription } from '../../../toolkit/events'
import { screen } from '../../../toolkit/screen'
import { VideoView, type VideoViewRef } from '../../../toolkit/VideoView'

interface BaseVideoPlayerProps {
  videoId: Id
  videoUrl: string
  poster: string
  /** Shows the cover and plays nothing. Without it the video starts by itself. */
  posterOnly: boolean
  /** In points; without one the video may fill the player. */
  maxHeight?: number
  /** In seconds. */
  onProgress: (currentTime: number) => void
  onPlay: () => void
  onPause: () => void
  /** It has given way to another video. */
  onRelease: () => void
  onEnd: () => void
}

const start = { paused: false, showLoading: false, isPlayingEnd: false, releaseVideo: false }

/** Shorter waits show no spinner. */
const LOADING_SHOWS_AFTER = 400

/** A video of the feed with its spinner and its play button. It gives way to every other video that starts. */
export class BaseVideoPlayer extends PureComponent<BaseVideoPlayerProps, typeof start> {
  override state = start
  private readonly view = createRef<VideoViewRef>()
  private subscription?: Subscription
  private loadingTimer?: ReturnType<typeof setTimeout>
  /** Where a video that has to load again goes on. */
  private currentTime = 0
  private isLoaded = false
  /** `onPlay` has been called, and `onPause` not since. */
  private isPeriodOpen = false

  override componentDidMount() {
    this.subscription = deviceEvents.addListener(EventNames.VIDEO_PLAY, this.someVideoPlay)
  }

  /** A video that has been left starts from its beginning the next time. */
  override componentDidUpdate(before: BaseVideoPlayerProps) {
    if (before.posterOnly || !this.props.posterOnly) return
    this.unload()
    this.currentTime = 0
    this.isPeriodOpen = false
    this.setState(start)
  }

  override componentWillUnmount() {
    this.subscription?.remove()
    clearTimeout(this.loadingTimer)
  }

  readonly play = () => {
    const { paused, releaseVideo, isPlayingEnd } = this.state
    if (isPlayingEnd) this.seek(0)
    // On Android a pause ends at the place that was last reported, which the bar shows.
    else if (paused && appConf.isAndroid) this.seek(this.currentTime)
    this.setState({ paused: false, releaseVideo: false })
    // One that isn't loaded starts when it is.
    if ((paused || releaseVideo) && this.isLoaded) this.startPlay()
  }

  readonly paused = () => {
    if (this.state.releaseVideo) return
    this.stopLoading()
    this.setState({ paused: true })
    this.stopPlay()
  }

  controlsPlaying() {
    if (this.state.paused || this.state.releaseVideo) this.play()
    else this.paused()
  }

  seek(seconds: number) {
    this.currentTime = seconds
    this.view.current?.seek(seconds)
    this.setState({ isPlayingEnd: false })
  }

  private startPlay() {
    const { videoId, videoUrl: url, onPlay } = this.props
    this.isPeriodOpen = true
    deviceEvents.emit(EventNames.VIDEO_PLAY, { videoId, url })
    onPlay()
  }

  private stopPlay() {
    if (!this.isPeriodOpen) return
    this.isPeriodOpen = false
    this.props.onPause()
  }

  private readonly someVideoPlay = (started?: { videoId?: Id }) => {
    if (sameId(started?.videoId, this.props.videoId) || this.props.posterOnly || this.state.paused) return
    this.unload()
    this.setState({ releaseVideo: true })
    this.props.onRelease()
  }

  private unload() {
    this.isLoaded = false
    this.stopLoading()
  }

  private readonly controlsLoading = () => {
    if (this.state.paused) return
    this.loadingTimer ??= setTimeout(() => this.setState({ showLoading: true }), LOADING_SHOWS_AFTER)
  }

  private stopLoading() {
    clearTimeout(this.loadingTimer)
    this.loadingTimer = undefined
    this.setState({ showLoading: false })
  }

  private readonly onBuffer = (isBuffering: boolean) => (isBuffering ? this.controlsLoading() : this.stopLoading())

  private readonly load = () => {
    this.isLoaded = true
    this.stopLoading()
    if (this.currentTime > 0) this.view.current?.seek(this.currentTime)
    if (!this.state.paused) this.startPlay()
  }

  private readonly progress = ({ currentTime }: { currentTime: number }) => {
    this.stopLoading()
    this.currentTime = currentTime
    this.props.onProgress(currentTime)
  }

  private readonly end = () => {
    this.currentTime = 0
    this.paused()
    this.setState({ isPlayingEnd: true }, this.props.onEnd)
  }

  /** The play button loads it anew. */
  private readonly onError = () => {
    this.unload()
    this.paused()
  }

  private renderControls() {
    const { paused, releaseVideo, isPlayingEnd, showLoading } = this.state
    if (showLoading) return <LoadingIcon iconType="white" accessibilityLabel="正在加载" />
    if (isPlayingEnd || !(paused || releaseVideo)) return null
    return <RoundButton icon={pictures.videoPlay} label="播放" size={96} iconSize={64} onPress={this.play} />
  }

  override render() {
    const { videoUrl, poster, posterOnly, maxHeight } = this.props
    const { paused, releaseVideo } = this.state
    const nearlyFills = maxHeight !== undefined && maxHeight > screen.height * 0.85
    return (
      <View style={[styles.player, nearlyFills && styles.fromTop]}>
        <VideoView
          ref={this.view}
          source={videoUrl}
          poster={poster}
          coverOnly={posterOnly || releaseVideo}
          paused={paused}
          onLoadStart={this.controlsLoading}
          onBuffer={this.onBuffer}
          onLoad={this.load}
          onProgress={this.progress}
          onEnd={this.end}
          onError={this.onError}
          onStartRefused={this.paused}
          style={[styles.video, { maxHeight }]}
        />
        {!posterOnly && <View style={styles.controls}>{this.renderControls()}</View>}
      </View>
    )
  }
}

const styles = StyleSheet.create({
  player: { flex: 1, justifyContent: 'center' },
  // A thin black band above the video would run through the status bar.
  fromTop: { justifyContent: 'flex-start' },
  video: { width: '100%', height: '100%' },
  controls: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' }
})
