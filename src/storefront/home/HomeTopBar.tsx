/*
 * Draws the bar over the home page, with slogan, search box, cart and messages, and reshapes it as
 * the page scrolls. Height, fading and the place of the search box are interpolated from offsetY,
 * so they need no render. The ground runs on a value of its own, because it switches at a limit
 * instead of following the finger. The page steers the rest through a ref, which is why several
 * methods are public.
 */
import { Component, createRef } from 'react'
import { CartCountIcon } from '../../checkout/cart/CartCountIcon'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { Colors } from '../../foundation/theme/Colors'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import type { WidgetLink } from '../../foundation/types'
import { BaseImage } from '../../kit/images/BaseImage'
import { CountBadge } from '../../kit/status/CountBadge'
import { WidgetActionMapper } from '../../shell/action/WidgetActionMapper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import message from '../../sources/icons/message.svg'
import {
  Animated,
  type AnimatedStyle,
  type AnimatedValue,
  Image,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle
} from '../../toolkit'
import { SearchEntryBar } from '../search/SearchEntryBar'

export interface HomeSlogan {
  image: string
  link: WidgetLink
}

interface HomeTopBarProps {
  /** How far the page has been scrolled; negative while it is pulled down. */
  offsetY: AnimatedValue
  /** The negative offset at which the bar has faded away. */
  refreshY: number
  /**
   * Asked at the moment of a press, as the layout may come after the bar.
   */
  getLayoutId: () => number | undefined
  style?: AnimatedStyle<ViewStyle>
}

interface HomeTopBarState {
  unreadMsg: number
  slogan?: HomeSlogan
}

const { StatusBarHeight, NavBarHeight, TotalNavHeight } = NavBarStyles.General

/** The bar over the home page. It has two rows at first; while the page is scrolled up they become one. */
export class HomeTopBar extends Component<HomeTopBarProps, HomeTopBarState> {
  override state: HomeTopBarState = { unreadMsg: 0 }
  private readonly cart = createRef<CartCountIcon>()
  private readonly widgetActionMapper = new WidgetActionMapper()
  /** 0 is a bar without a ground, 1 a filled one. */
  private readonly ground = new Animated.Value(1)
  /**
   * Begins in step with ground, whose 1 is a filled bar; were they to differ, the first call could
   * be taken for no change.
   */
  private currentFix = true

  setUnreadMsg(unreadMsg: number) {
    if (unreadMsg !== this.state.unreadMsg) this.setState({ unreadMsg })
  }

  getCount() {
    this.cart.current?.getCount()
  }

  readonly setSlogan = (slogan: HomeSlogan) => {
    if (slogan.image !== this.state.slogan?.image) this.setState({ slogan })
  }

  setBgColorFix(fixed: boolean) {
    // The page calls this with each scroll event. Without this return the animation of 100 ms
    // would start anew each time.
    if (fixed === this.currentFix) return
    this.currentFix = fixed
    Animated.timing(this.ground, { toValue: fixed ? 1 : 0, duration: 100 }).start()
  }

  private report(category: string, featurepage_id?: number | string) {
    reportClick(category, { featurepage_id })
  }

  private readonly onSloganPress = () => {
    const { slogan } = this.state
    if (!slogan) return
    this.report(categoryConf.HOMEPAGE_SLOGAN, slogan.link.link)
    this.widgetActionMapper.jump(slogan.link)
  }

  private readonly onSearchPress = () => this.report(categoryConf.SEARCH_FROM_INDEX, this.props.getLayoutId())

  private readonly onMessagePress = () => {
    NativeInterface.goToMessageCenter()
    this.report(categoryConf.HOMEPAGE_NOTICE, this.props.getLayoutId())
  }

  private readonly goShoppingCart = () => reportClick(categoryConf.HOMEPAGE_SHOPPING_CAR)

  private renderSlogan() {
    const { slogan } = this.state
    // The slogan has gone by the time the bar has shrunk to one row: at half of NavBarHeight its
    // opacity is 0.5.
    const opacity = this.follow([0, NavBarHeight], [1, 0])
    return (
      <Animated.View style={[styles.slogan, { opacity }]}>
        {slogan && (
          <TouchableOpacity accessibilityLabel="品牌介绍" onPress={this.onSloganPress}>
            <BaseImage source={slogan.image} style={styles.sloganImage} />
          </TouchableOpacity>
        )}
      </Animated.View>
    )
  }

  private renderButtons() {
    return (
      <View style={styles.buttons}>
        <CartCountIcon ref={this.cart} iconType="white" onGoCart={this.goShoppingCart} />
        <TouchableOpacity style={styles.message} accessibilityLabel="消息" onPress={this.onMessagePress}>
          <Image source={message} style={styles.messageIcon} />
          <CountBadge count={this.state.unreadMsg} />
        </TouchableOpacity>
      </View>
    )
  }

  /**
   * Clamping holds the end values outside the range. A pulled page has a negative offset, which
   * would otherwise make the bar higher than its two rows.
   */
  private follow(inputRange: number[], outputRange: number[]) {
    return this.props.offsetY.interpolate({ inputRange, outputRange, extrapolate: 'clamp' })
  }

  override render() {
    const { refreshY, style } = this.props
    // Offset 0 adds a whole NavBarHeight to TotalNavHeight, an offset of half a NavBarHeight adds
    // half, and from NavBarHeight on nothing is added.
    const height = this.follow([0, NavBarHeight], [TotalNavHeight + NavBarHeight, TotalNavHeight])
    // This range lies below 0, so only a pull fades the bar; scrolling up leaves it at 1.
    const opacity = this.follow([refreshY, 0], [0, 1])
    const backgroundColor = this.ground.interpolate({ inputRange: [0, 1], outputRange: [CLEAR, BAR_COLOR] })
    // The box makes room for the buttons: from an offset of getPt(55) on, its right edge stands at
    // getPt(188), which leaves them getPt(168) beside the margin.
    const right = this.follow([0, getPt(55)], [MARGIN, getPt(188)])
    // Beside the buttons the box is level with them.
    const bottom = this.follow([0, NavBarHeight], [MARGIN, (NavBarHeight - SEARCH_HEIGHT) / 2])
    return (
      <Animated.View style={[styles.bar, { height, opacity, backgroundColor }, style]}>
        {this.renderSlogan()}
        {this.renderButtons()}
        <Animated.View style={[styles.search, { right, bottom }]}>
          <SearchEntryBar onSearch={this.onSearchPress} />
        </Animated.View>
      </Animated.View>
    )
  }
}

const MARGIN = getPt(20)
const SEARCH_HEIGHT = getPt(64)
/**
 * The colour of BAR_COLOR with alpha 0, so the change runs through the alpha alone: halfway it is
 * 0.5, and no other tint shows.
 */
const CLEAR = 'rgba(0, 164, 180, 0)'
/** The shop's own, where the bar has a ground. */
export const BAR_COLOR = 'rgba(0, 164, 180, 1)'

/**
 * The bar clips what no longer fits while it shrinks to one row. The search box hangs on its
 * bottom edge and so rises with it until it stands beside the buttons.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  slogan: { position: 'absolute', top: StatusBarHeight, left: MARGIN, height: NavBarHeight, justifyContent: 'center' },
  sloganImage: { width: getPt(360), height: getPt(64) },
  buttons: {
    position: 'absolute',
    top: StatusBarHeight,
    right: MARGIN,
    flexDirection: 'row',
    alignItems: 'center',
    height: NavBarHeight
  },
  message: { alignItems: 'center', justifyContent: 'center', width: getPt(72), height: getPt(72) },
  messageIcon: { width: getPt(56), height: getPt(56), tintColor: Colors.white },
  search: {
    position: 'absolute',
    left: MARGIN,
    height: SEARCH_HEIGHT,
    borderRadius: SEARCH_HEIGHT / 2,
    backgroundColor: Colors.white
  }
})
