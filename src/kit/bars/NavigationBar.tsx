import { Component, type ReactElement, type ReactNode } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt, Theme } from '../../foundation/theme/Theme'
import backArrow from '../../sources/icons/back.svg'
import {
  Animated,
  type AnimatedColor,
  type AnimatedStyle,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle
} from '../../toolkit'
import { LoadingIcon } from '../status/LoadingIcon'
import { goBack } from './goBack'

export interface NavigationBarProps {
  title?: string
  /** The title may take all that one button on each side leaves. */
  hasWideTitle?: boolean
  /** Shows the load indicator beside the title. */
  loading?: boolean
  needLeftButton?: boolean
  /** Takes the place of the back button; from a function it may be of any size. */
  leftButton?: ReactElement | (() => ReactNode)
  rightButton?: ReactNode
  /** Takes the place of title and load indicator. */
  titleView?: ReactNode
  onLeftPress?: () => void
  noLine?: boolean
  /** "dark", "light" or the colour of arrow and title, which may be animated. */
  theme?: string | AnimatedColor
  iconType?: string
  style?: AnimatedStyle<ViewStyle>
}

const colors: Record<string, string | undefined> = { dark: Colors.white, light: Colors.black }

export const barColor = (theme?: string | AnimatedColor) =>
  (typeof theme === 'string' ? (colors[theme] ?? theme) : theme) || undefined

/** The title bar of a screen. One with several loads may count them through a reference with `setLoading`. */
export class NavigationBar extends Component<NavigationBarProps, { loads: number }> {
  override state = { loads: 0 }

  setLoading = (loading = false) => this.setState(({ loads }) => ({ loads: Math.max(0, loads + (loading ? 1 : -1)) }))

  /** All that a press on the back button does, for a screen that draws a button of its own. */
  readonly onPressLeft = () => {
    hideGlobalLoading(true)
    const { onLeftPress = this._defaultPressLeft } = this.props
    onLeftPress()
  }

  readonly _defaultPressLeft = goBack

  private renderLeft(color: ReturnType<typeof barColor>) {
    const { leftButton, needLeftButton = true } = this.props
    if (typeof leftButton === 'function') return leftButton()
    if (leftButton || !needLeftButton) return <View style={styles.side}>{leftButton}</View>
    return (
      <TouchableOpacity style={styles.side} hitSlop={backReach} accessibilityLabel="返回" onPress={this.onPressLeft}>
        <Animated.Image source={backArrow} resizeMode="contain" style={[styles.arrow, { tintColor: color }]} />
      </TouchableOpacity>
    )
  }

  private renderTitle(color: ReturnType<typeof barColor>) {
    const { title, hasWideTitle, titleView, loading, iconType = 'black' } = this.props
    if (titleView) return titleView
    return (
      <>
        {(loading || this.state.loads > 0) && (
          <LoadingIcon iconType={iconType} style={title ? styles.loading : undefined} />
        )}
        <Animated.Text
          numberOfLines={1}
          style={[styles.title, hasWideTitle && styles.wideTitle, color ? { color } : undefined]}
        >
          {title}
        </Animated.Text>
      </>
    )
  }

  override render() {
    const { theme = 'light', noLine, rightButton, style } = this.props
    const color = barColor(theme)
    return (
      <Animated.View style={[styles.bar, noLine ? styles.joined : styles.line, theme === 'dark' && styles.dark, style]}>
        <View style={styles.middle}>{this.renderTitle(color)}</View>
        {this.renderLeft(color)}
        {rightButton || <View style={styles.side} />}
      </Animated.View>
    )
  }
}

/** A back button takes touches around it too. */
export const backReach = {
  top: getPt(50),
  left: getPt(50),
  right: getPt(50),
  bottom: getPt(30)
}

const { StatusBarHeight, TotalNavHeight } = NavBarStyles.General

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: Theme.devices.width,
    height: TotalNavHeight,
    paddingTop: StatusBarHeight,
    paddingLeft: getPt(28),
    paddingRight: getPt(24),
    backgroundColor: Colors.grayBg
  },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Colors.lineBorder },
  // Reaches a point under what follows: where a point isn't a whole number of pixels, the page would shine through
  // between the bar and a head of the same colour.
  joined: { height: TotalNavHeight + 1, marginBottom: -1, paddingBottom: 1 },
  dark: { backgroundColor: Colors.black },
  middle: {
    ...StyleSheet.absoluteFill,
    top: StatusBarHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none'
  },
  title: {
    maxWidth: Theme.devices.width / 2,
    fontSize: FontSizes.f34,
    fontWeight: '500',
    textAlign: 'center',
    color: Colors.color_2C2C2C
  },
  wideTitle: { maxWidth: Theme.devices.width - getPt(220) },
  // It takes no room: the title would move.
  loading: { marginLeft: -getPt(47), marginRight: getPt(11) },
  side: { justifyContent: 'center', width: getPt(56), height: getPt(56) },
  arrow: { width: getPt(56), height: getPt(56) }
})
