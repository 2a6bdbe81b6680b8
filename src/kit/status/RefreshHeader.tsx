/*
 * Draws the top of a list that is pulled down: a bar whose height follows the finger, then up to
 * three animations in a row. The owner calls startRefresh and later stopRefresh through a ref.
 * From there a chain of timers leads from the opening animation through repeated loading rounds to
 * the closing one and onFinish. `refreshing` says whether data are still awaited, while the state
 * says what is drawn, so the two differ between stopRefresh and the end of the chain.
 */
import { Component, createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt, Theme } from '../../foundation/theme/Theme'
import { Animated, type AnimatedStyle, type StyleProp, StyleSheet, View, type ViewStyle } from '../../toolkit'
import type { RefreshHeaderPlace } from '../../toolkit/RefreshLayout'
import { prepareVectorAnimation, VectorAnimation, type VectorAnimationRef } from '../../toolkit/VectorAnimation'
import { BaseImage } from '../images/BaseImage'
import { refreshAnimations } from './refreshAnimations'

/**
 * Built once and shared by all headers. Bar and animations of a theme have the same colour, so one
 * passes into the other without a break.
 */
const themes = {
  dark: { color: Colors.brand, animations: refreshAnimations(Colors.brand) },
  light: { color: Colors.white, animations: refreshAnimations(Colors.white) }
}

export interface RefreshHeaderProps extends RefreshHeaderPlace {
  animationTheme?: keyof typeof themes
  /** Animations of the owner's own replace all three of the theme. Without one for the loading itself nothing plays. */
  animationBeforeRefresh?: object
  animationDuringRefresh?: object
  animationAfterRefresh?: object
  /**
   * Colours the bar only; the animations keep their own colours.
   */
  lineColor?: string
  /** Share of the header that the bar reaches at full pull. */
  barHeightPercent?: number
  headerBgColor?: string
  headerBgImg?: string
  /**
   * Heard only when an opening animation leads in to the loading one.
   */
  onStart?: () => void
  /** The last animation is over: time to close the header. */
  onFinish?: () => void
  style?: StyleProp<ViewStyle>
}

interface RefreshHeaderState {
  /** None: the bar shows. */
  animation?: object
  isLooping: boolean
}

/** Every animation has this time, however fast the data are. */
const STEP = 1000

/** A bar that grows with the pull, and then an animation until the data are there. */
export class RefreshHeader<Props extends RefreshHeaderProps = RefreshHeaderProps> extends Component<
  Props,
  RefreshHeaderState
> {
  override state: RefreshHeaderState = { isLooping: false }

  /**
   * Kept out of the state because it is read when a round ends and changes nothing that is drawn.
   */
  private refreshing = false
  private timer?: ReturnType<typeof setTimeout>
  private readonly player = createRef<VectorAnimationRef>()

  /** A finger that pulls leaves time to get ready. */
  override componentDidMount() {
    // The first movement removes the listener, so the preparation runs once for each mounted
    // header. Without currentPullHeight there is nothing to listen to.
    const pulls = this.props.currentPullHeight?.addListener(() => {
      pulls?.remove()
      prepareVectorAnimation()
    })
  }

  override componentWillUnmount() {
    // Otherwise the chain would go on and tell the owner of a finish after the header has gone.
    clearTimeout(this.timer)
  }

  startRefresh() {
    // A repeated call must not throw the running animation back to its beginning.
    if (this.refreshing) return
    this.refreshing = true
    const { before, during } = this.animations
    if (before && during) {
      this.play(before, false, this.playDuring)
      this.props.onStart?.()
    } else if (during) this.playDuring()
  }

  /** Takes effect when the round that plays is over. */
  stopRefresh() {
    this.refreshing = false
  }

  private get animations(): { before?: object; during?: object; after?: object } {
    const {
      animationBeforeRefresh,
      animationDuringRefresh,
      animationAfterRefresh,
      animationTheme = 'dark'
    } = this.props
    const own = { before: animationBeforeRefresh, during: animationDuringRefresh, after: animationAfterRefresh }
    // One animation of the owner's is enough to drop the whole theme, so that the two are never
    // mixed. An unknown theme has no animations.
    return Object.values(own).some(Boolean) ? own : (themes[animationTheme]?.animations ?? {})
  }

  private play(animation: object | undefined, isLooping: boolean, next: () => void) {
    // While the bar shows there is no player to call, so play() waits until the new state has been
    // drawn.
    this.setState({ animation, isLooping }, () => this.player.current?.play())
    // After stopRefresh a new start is accepted even though the old chain still runs. Its timer
    // has to go, or two chains would change the animation in turn.
    clearTimeout(this.timer)
    this.timer = setTimeout(next, STEP)
  }

  /**
   * Whether to go on is asked only at the end of a round. With an opening animation, rounds end
   * 2000, 3000 and so on milliseconds after the start; a stop at 2500 brings the closing animation
   * at 3000.
   */
  private readonly playDuring = () =>
    this.play(this.animations.during, true, () => (this.refreshing ? this.playDuring() : this.playAfter()))

  private playAfter() {
    const { after } = this.animations
    if (after) this.play(after, false, this.finish)
    else this.finish()
  }

  private readonly finish = () => {
    // The owner hears of the end while the last animation is still drawn. The reset comes before
    // the state is cleared, because the player disappears with it.
    this.props.onFinish?.()
    this.player.current?.reset()
    this.setState({ animation: undefined, isLooping: false })
  }

  private get height() {
    // A largest offset of 0 counts as not given, and refreshHeight takes over.
    return this.props.maxRefreshHeaderOffset || this.props.refreshHeight || 0
  }

  /** Subclasses add to it. */
  protected get containerStyle(): AnimatedStyle<ViewStyle>[] {
    const { maxRefreshHeaderOffset = 0, refreshHeight = 0, headerBgColor = Colors.transparent100, style } = this.props
    // Pushes the animation into the part that stays open while loading. With a largest offset of
    // 100 and a refreshHeight of 60, the padding is 40 and the animation is centred in the lowest
    // 60.
    const isLowered = this.state.animation && maxRefreshHeaderOffset >= refreshHeight
    // Later entries win: headerBgColor, even its default, beats a background in `style`, and what
    // a subclass appends beats both.
    return [
      styles.container,
      { height: this.height, paddingTop: isLowered ? maxRefreshHeaderOffset - refreshHeight : 0 },
      style,
      { backgroundColor: headerBgColor }
    ]
  }

  private renderBar() {
    const { animationTheme = 'dark', lineColor, barHeightPercent = 0.8, currentPullHeight } = this.props
    // For a height of 100 and a share of 0.8 the bar reaches 80 and the gap is 20. The bar starts
    // to grow after a pull of 20, and at full pull 10 remain free above and below it.
    const full = this.height * barHeightPercent
    const gap = this.height - full
    const height = currentPullHeight?.interpolate({
      inputRange: [gap, this.height],
      outputRange: [0, full],
      extrapolate: 'clamp'
    })
    const backgroundColor = lineColor ?? themes[animationTheme]?.color
    return <Animated.View style={[styles.bar, { bottom: gap / 2, height: height ?? 0, backgroundColor }]} />
  }

  override render() {
    const { animation, isLooping } = this.state
    const { headerBgImg } = this.props
    return (
      <Animated.View style={this.containerStyle}>
        {headerBgImg ? (
          <View style={styles.ground}>
            <BaseImage source={headerBgImg} style={styles.picture} />
          </View>
        ) : null}
        {animation ? (
          <VectorAnimation ref={this.player} source={animation} loop={isLooping} style={styles.animation} />
        ) : (
          this.renderBar()
        )}
      </Animated.View>
    )
  }
}

/**
 * The background picture stands on the lower edge, so whatever is too tall for the header is cut
 * off at the top.
 */
const styles = StyleSheet.create({
  container: { width: '100%', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  ground: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  picture: { width: Theme.devices.width },
  bar: { position: 'absolute', alignSelf: 'center', width: getPt(20), borderRadius: getPt(10) },
  animation: { width: getPt(100), height: getPt(100) }
})
