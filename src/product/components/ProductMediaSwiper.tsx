/*
 * Swipes through a product's pictures, with the page of an optional video before them. While there
 * is a video address, a network subscription opens the video if the first connection told is WiFi;
 * otherwise the play button does, through the same `openVideo`. Opening draws the page first and
 * starts the player later through its ref, so pausing and withdrawing must also cancel
 * `pendingPlay`. A new address takes all of this down and begins again.
 */
import { Component, createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { sameByJson } from '../../foundation/util/values'
import { BaseImage } from '../../kit/images/BaseImage'
import { BaseSwiper, type BaseSwiperProps, type BaseSwiperRef } from '../../kit/swipers/BaseSwiper'
import { SwiperItem } from '../../kit/swipers/SwiperItem'
import { VideoPlayer } from '../../kit/video/VideoPlayer'
import { Toast } from '../../shell/overlay/Toast'
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from '../../toolkit'
import type { Subscription } from '../../toolkit/events'
import { runAfterInteractions } from '../../toolkit/interactions'
import { type NetworkState, network } from '../../toolkit/network'
import { screen } from '../../toolkit/screen'
import type { ProductIds } from './productIds'
import { VideoPlayButton } from './VideoPlayButton'

interface MediaItem {
  key: string | number
  img: string
}

export interface ProductMediaSwiperProps
  extends ProductIds,
    Pick<BaseSwiperProps, 'height' | 'autoplay' | 'interval' | 'indicatorProps'> {
  items?: MediaItem[]
  videoUrl?: string
  /** Length of the video, in seconds. */
  duration?: number
  /** Style of the whole area, which is a square as wide as the screen otherwise. */
  itemStyle?: StyleProp<ViewStyle>
  imgStyle?: StyleProp<ImageStyle>
  /** `index` counts the items, with or without a video before them. */
  onItemPress?: (pressed: { item: MediaItem; index: number }) => void
  onFullScreen?: (change: { isFullScreen: boolean }) => void
}

interface ProductMediaSwiperState {
  /**
   * Index of the swiper's page, not of the item: with the video open, 1 is the first picture,
   * without it the second.
   */
  current: number
  /** The video has a page of its own, before the pictures. */
  isVideoOpen: boolean
}

const warnOfDataUse = () => Toast.show('当前正在使用非WiFi播放, 注意流量消耗哦')

/** The pictures at the head of a product page, and its video, which starts by itself on WiFi. */
export class ProductMediaSwiper extends Component<ProductMediaSwiperProps, ProductMediaSwiperState> {
  override state = { current: 0, isVideoOpen: false }

  private readonly swiper = createRef<BaseSwiperRef>()
  private readonly player = createRef<VideoPlayer>()
  /**
   * Undefined until the network has told a type, which marks the first report after subscribing.
   */
  private connectionType?: NetworkState['type']
  private subscription?: Subscription
  private pendingPlay?: { cancel(): void }

  override componentDidMount() {
    this.offerVideo()
  }

  /** New callbacks alone draw nothing. */
  override shouldComponentUpdate(props: ProductMediaSwiperProps, state: ProductMediaSwiperState) {
    // React stores new props even if nothing is drawn. Handlers therefore have to read
    // `this.props` when they are called; a callback passed straight down could stay an old one.
    return !sameByJson([props, state], [this.props, this.state])
  }

  /** A pre-sale brings a video of its own, or none. */
  override componentDidUpdate({ videoUrl }: ProductMediaSwiperProps) {
    // Changes of state end up here too, and `closeVideo` sets state, so without this check the
    // updates would never stop.
    if (videoUrl === this.props.videoUrl) return
    // The order matters. A subscription may report at once and open the new video, so the old one
    // has to be withdrawn and closed before that, or the closing would undo the opening.
    this.withdrawVideo()
    this.closeVideo()
    this.offerVideo()
  }

  override componentWillUnmount() {
    this.withdrawVideo()
  }

  pausedVideo() {
    // A start that still waits would otherwise play the video after the pause.
    this.pendingPlay?.cancel()
    if (this.isPlaying) this.player.current?.paused()
  }

  private get isPlaying() {
    // Compared with false, so that a missing player counts as not playing.
    return this.player.current?.state.paused === false
  }

  private offerVideo() {
    if (!this.props.videoUrl) return
    this.subscription = network.subscribe(({ type }) => {
      const before = this.connectionType
      this.connectionType = type
      // WiFi opens the video only as the first report: 'cellular' and then 'wifi' leaves it
      // closed, so it doesn't start in the middle of browsing.
      if (type === 'wifi' && !before) this.openVideo()
      else if (type !== 'wifi' && this.isPlaying) warnOfDataUse()
    })
  }

  private withdrawVideo() {
    this.subscription?.remove()
    this.pendingPlay?.cancel()
    // Forgotten so that the next subscription's first report counts as a first one again and can
    // open its video.
    this.connectionType = undefined
  }

  private readonly openVideo = () => {
    // The subscription stores the type before it calls this, so an opening by itself doesn't warn,
    // while a press without WiFi does.
    if (this.connectionType !== 'wifi') warnOfDataUse()
    // The press may come on a later picture, but the video's page is put in at index 0.
    if (this.state.current !== 0) this.swiper.current?.scrollToIndex(0)
    // The player is mounted only once the new state is drawn, so its ref can't be used before this
    // callback.
    this.setState({ isVideoOpen: true }, () => {
      this.pendingPlay = runAfterInteractions(() => this.player.current?.play())
    })
  }

  private readonly closeVideo = () => this.setState({ isVideoOpen: false })

  private readonly turnTo = (current: number) => {
    // Page 0 is the video's own, so only turning to a page behind it pauses.
    if (current > 0) this.pausedVideo()
    this.setState({ current })
  }

  private renderVideo() {
    // The address is the player's key: another video gets a new player, not the old one with its
    // state.
    const { items, videoUrl, skuId, spuId } = this.props
    return (
      <VideoPlayer
        key={videoUrl}
        ref={this.player}
        auto
        videoUrl={videoUrl}
        videoCoverUrl={items?.[0]?.img}
        videoWidth={screen.width}
        videoHeight={screen.width}
        skuId={skuId?.toString()}
        spuId={spuId?.toString()}
        onVideoClose={this.closeVideo}
        onFullScreen={(change) => this.props.onFullScreen?.(change)}
      />
    )
  }

  /**
   * `index` comes from `items`, so the video's page doesn't shift it; the spoken label counts from
   * 1.
   */
  private readonly renderPicture = (item: MediaItem, index: number) => (
    <SwiperItem
      key={item.key}
      activeOpacity={1}
      accessibilityLabel={`商品图片${index + 1}`}
      onPress={() => this.props.onItemPress?.({ item, index })}
    >
      <BaseImage source={item.img} style={[styles.picture, this.props.imgStyle]} />
    </SwiperItem>
  )

  override render() {
    const { items = [], videoUrl, duration, itemStyle, indicatorProps = { type: 'page' } } = this.props
    const { height, autoplay, interval } = this.props
    // When the address disappears, one render comes before `componentDidUpdate` closes the video.
    // Asking for the address as well keeps the player out of that render.
    const hasVideoPage = Boolean(videoUrl) && this.state.isVideoOpen
    // On a picture both the indicator and the play button are shown, even with the video's page
    // still open.
    const showsVideo = hasVideoPage && this.state.current === 0
    return (
      <View style={[styles.area, itemStyle]}>
        <BaseSwiper
          ref={this.swiper}
          {...{ height, autoplay, interval, indicatorProps }}
          showIndicator={!showsVideo}
          onChange={this.turnTo}
        >
          {hasVideoPage && this.renderVideo()}
          {items.map(this.renderPicture)}
        </BaseSwiper>
        {videoUrl && !showsVideo ? <VideoPlayButton duration={duration} onPress={this.openVideo} /> : null}
      </View>
    )
  }
}

const styles = StyleSheet.create({
  area: { width: screen.width, height: screen.width, backgroundColor: Colors.white },
  picture: { width: '100%', height: '100%' }
})
