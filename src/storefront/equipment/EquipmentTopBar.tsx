/*
 * Draws the bar of the equipment tab, which learns of a scroll in two ways: `offsetY` drives
 * opacity and colours as an animated value, while `getScrollViewChange` takes plain numbers for
 * the title and the status bar. What the left side shows is decided by a `TopBarTitle`, whose
 * observable `tabType` redraws this observer; the first widget reaches it through `setTabType`.
 * The family's name is asked from the host, after a change event or a choice in the popup, and
 * kept in state. Both popups are drawn along with the bar and opened through refs.
 */
import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { readJson } from '../../foundation/util/values'
import { BaseImage } from '../../kit/images/BaseImage'
import { CountBadge } from '../../kit/status/CountBadge'
import { pictures, shopStaffGroupId } from '../../settings'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import addIcon from '../../sources/icons/add-circle.svg'
import arrowDown from '../../sources/icons/arrow-down.svg'
import serviceIcon from '../../sources/icons/customer-service.svg'
import messageIcon from '../../sources/icons/message.svg'
import {
  Animated,
  type AnimatedColor,
  type AnimatedValue,
  StyleSheet,
  statusBar,
  TouchableOpacity,
  View
} from '../../toolkit'
import { deviceEvents, type Subscription } from '../../toolkit/events'
import { deviceWidgetStore } from '../../widgets/device/deviceWidgetStore'
import { AddDeviceMenu } from './AddDeviceMenu'
import { type Family, FamilyListPopup } from './FamilyListPopup'
import { TopBarTabType, TopBarTitle } from './TopBarTitle'

interface EquipmentTopBarProps {
  /** How far the page has been scrolled; negative while it is pulled down. */
  offsetY: AnimatedValue
  /** The negative offset at which the bar has faded away. */
  refreshY: number
  layoutId?: number
  /**
   * Missing points are drawn as `--`, while 0 stays 0.
   */
  points?: number
  /**
   * Missing or empty, it gives way to the picture `memberCardAvatar`.
   */
  headImg?: string
  userGradeName?: string | null
  /**
   * Gets the laid-out height, the status bar's part included, at the first layout and after
   * changes.
   */
  topBarheightChange: (height: number) => void
}

interface EquipmentTopBarState {
  unreadMsg: number
  familyName: string
  /**
   * Known once the host has answered a press on the family's name; until then the popup marks no
   * row.
   */
  familyId?: number
  familyList?: Family[]
}

/** Points, whatever the screen's width. */
const DARK_SIGNS_FROM = 60
/**
 * Here the bar is opaque white and its writing black. Halfway, at 150, the writing is mid grey and
 * a clear background has reached an alpha of 0.5.
 */
const WHITE_AT = 300

/** The bar of the equipment tab: the current family, and the ways to messages, customer service and new devices. */
@observer
export class EquipmentTopBar extends Component<EquipmentTopBarProps, EquipmentTopBarState> {
  override state: EquipmentTopBarState = { unreadMsg: 0, familyName: '' }
  private readonly title = new TopBarTitle()
  private readonly families = createRef<FamilyListPopup>()
  private readonly addMenu = createRef<AddDeviceMenu>()
  /**
   * Kept out of the state, since only the status bar depends on it and a change needs no redraw.
   */
  private hasDarkSigns = false
  private familyChanges?: Subscription

  override componentDidMount() {
    // This only listens. The name stays empty until `refreshFamily` runs, be it through this
    // event, the popup or a caller.
    this.familyChanges = deviceEvents.addListener(EventNames.FAMILY_LIST_MODIFY, this.refreshFamily)
  }

  override componentWillUnmount() {
    this.familyChanges?.remove()
  }

  setUnreadMsg(unreadMsg: number) {
    this.setState({ unreadMsg })
  }

  /**
   * An arrow field, so that the listener and the popup can be given it unbound. It ignores the
   * name that the popup passes and asks the host again; a missing name becomes an empty one.
   */
  readonly refreshFamily = () =>
    NativeInterface.getFamilyName((_success, familyName = '') => this.setState({ familyName }))

  /**
   * The title needs every offset, as it tells the direction from the one before. The status bar is
   * touched only when 60 is crossed: going from 59 to 60 sets dark signs, 61 does nothing, and 59
   * sets light ones again.
   */
  getScrollViewChange(y: number) {
    this.title.followScroll(y)
    const hasDarkSigns = y >= DARK_SIGNS_FROM
    if (hasDarkSigns === this.hasDarkSigns) return
    this.hasDarkSigns = hasDarkSigns
    this.setTopBarStyle()
  }

  /**
   * Works from the remembered side of the threshold, so it can also be called alone to restore the
   * style without a scroll.
   */
  setTopBarStyle() {
    statusBar.setStyle(this.hasDarkSigns ? 'dark-content' : 'light-content')
  }

  /**
   * Waits for the login state, because the member's card counts only for a signed-in user. The
   * title therefore measures from the offset at the time of the answer, not of the call. Without
   * an answer it stays as it is.
   */
  async setTabType(type: number, index: number) {
    const login = await loginStore.checkLogin()
    if (login) this.title.followFirstWidget(type, index, login.isLogin)
  }

  private report(category: string) {
    reportClick(category, { featurepage_id: this.props.layoutId })
  }

  private readonly onFamilyPress = () => {
    this.report(categoryConf.TAB_ACCESSORIES_HOME)
    NativeInterface.getFamilyList((_isLogin, familyId, text) => {
      // An older host opens its own page of families instead.
      if (text === undefined) return
      // Anything but an array is dropped with a toast. An empty array passes, and leaves the popup
      // with its management row alone.
      const list = readJson<Family[]>(text)
      const familyList = Array.isArray(list) ? list : undefined
      if (!familyList) Toast.show('发现了错误的家庭列表信息')
      // The popup is shown in the callback, when the new list and id have already reached it as
      // props.
      this.setState({ familyId, familyList }, () => this.families.current?.show())
    })
  }

  /**
   * Reports the press whether or not the visitor ends up signed in, unlike customer service, which
   * is reported only after a login.
   */
  private readonly onVisitorPress = async () => {
    await loginStore.checkLogin({ autoPull: true })
    this.report(categoryConf.TAB_ACCESSORIES_HOME)
  }

  private readonly onMessagePress = () => {
    NativeInterface.goToMessageCenter()
    this.report(categoryConf.TAB_ACCESSORIES_MSG)
  }

  private readonly onlineService = async () => {
    if (!(await loginStore.checkLogin({ autoPull: true }))?.isLogin) return
    this.report(categoryConf.TAB_ACCESSORIES_CUSSER)
    NativeInterface.openQYShopDetails({ staffGroupId: shopStaffGroupId })
  }

  private readonly onAddPress = () => {
    this.addMenu.current?.show()
    this.report(categoryConf.TAB_ACCESSORIES_ADD)
  }

  /**
   * Blends two colours over the first 300 points. Without the clamp, a pull below 0 or a longer
   * scroll would carry them beyond their ends.
   */
  private whileScrolled(atTop: string, further: string) {
    return this.props.offsetY.interpolate({
      inputRange: [0, WHITE_AT],
      outputRange: [atTop, further],
      extrapolate: 'clamp'
    })
  }

  private renderTitle(color: AnimatedColor) {
    const { tabType } = this.title
    const { isLogin } = loginStore
    const { headImg, userGradeName, points = '--' } = this.props
    const titleStyle = [styles.title, { color }]
    if (tabType === TopBarTabType.OTHER) return <Animated.Text style={titleStyle}>一站式全屋智能解决方案</Animated.Text>
    if (tabType === TopBarTabType.FAMILY)
      return (
        <TouchableOpacity style={styles.line} onPress={isLogin ? this.onFamilyPress : this.onVisitorPress}>
          <Animated.Text numberOfLines={1} style={[titleStyle, styles.familyName]}>
            {isLogin ? this.state.familyName : '未登录'}
          </Animated.Text>
          {isLogin && <Animated.Image source={arrowDown} style={[styles.arrow, { tintColor: color }]} />}
        </TouchableOpacity>
      )
    // Only the USER kind is left here. `tabType` can still say so after a logout, when there is no
    // member to show.
    if (!isLogin) return null
    return (
      <View style={styles.line}>
        <BaseImage source={headImg || pictures.memberCardAvatar} style={styles.avatar} />
        <Animated.Text style={titleStyle}>{userGradeName}</Animated.Text>
        <Animated.Text style={[styles.coins, { color }]}>{readable`  澜币${points}`}</Animated.Text>
      </View>
    )
  }

  private renderButtons(tintColor: AnimatedColor) {
    // Only the messages carry a count; the other buttons fall back to 0.
    const buttons = [
      { label: '消息', icon: messageIcon, onPress: this.onMessagePress, count: this.state.unreadMsg },
      { label: '客服', icon: serviceIcon, onPress: this.onlineService },
      { label: '添加', icon: addIcon, onPress: this.onAddPress }
    ]
    return (
      <View style={styles.buttons}>
        {buttons.map(({ label, icon, onPress, count = 0 }) => (
          <TouchableOpacity key={label} accessibilityLabel={label} style={styles.button} onPress={onPress}>
            <Animated.Image source={icon} style={[styles.icon, { tintColor }]} />
            <CountBadge count={count} most={Infinity} />
          </TouchableOpacity>
        ))}
      </View>
    )
  }

  override render() {
    const { offsetY, refreshY, layoutId, topBarheightChange } = this.props
    const { familyId, familyList } = this.state
    const { hasDevice } = deviceWidgetStore
    // With `refreshY` at -80, an offset of -40 gives 0.5, and -80 or less gives 0. The input range
    // has to ascend, so `refreshY` must be negative.
    const opacity = offsetY.interpolate({ inputRange: [refreshY, 0], outputRange: [0, 1], extrapolate: 'clamp' })
    const backgroundColor = this.whileScrolled(hasDevice ? TINTED : CLEAR, WHITE)
    const color = this.whileScrolled(WHITE, BLACK)
    // Includes the status bar, whose height `paddingTop` keeps free of content.
    const height = StatusBarHeight + getPt(hasDevice ? 130 : 88)
    return (
      <View style={hasDevice ? styles.aboveList : styles.overList}>
        <Animated.View
          style={[styles.bar, { height, opacity, backgroundColor }]}
          onLayout={({ nativeEvent }) => topBarheightChange(nativeEvent.layout.height)}
        >
          {this.renderTitle(color)}
          {this.renderButtons(color)}
        </Animated.View>
        <FamilyListPopup ref={this.families} {...{ layoutId, familyId, familyList }} onFamilySet={this.refreshFamily} />
        <AddDeviceMenu ref={this.addMenu} layoutId={layoutId} />
      </View>
    )
  }
}

/**
 * Has to stand above `styles`, which reads it while the module loads; the class reads it only when
 * drawing.
 */
const { StatusBarHeight } = NavBarStyles.General
const TINTED = 'rgba(40, 190, 202, 0.3)'
const CLEAR = 'rgba(255, 255, 255, 0)'
const WHITE = 'rgba(255, 255, 255, 1)'
const BLACK = 'rgba(0, 0, 0, 1)'

/**
 * With devices the wrapper takes up room of its own, and its brand colour shows through the tinted
 * bar. Without them it is laid over the page.
 */
const styles = StyleSheet.create({
  aboveList: { backgroundColor: Colors.brand },
  overList: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: StatusBarHeight,
    paddingLeft: getPt(32),
    paddingRight: getPt(16)
  },
  line: { flexDirection: 'row', alignItems: 'center', height: getPt(88) },
  title: { fontSize: FontSizes.f34, fontWeight: '600' },
  familyName: { maxWidth: getPt(350) },
  arrow: { width: getPt(40), height: getPt(40), marginLeft: getPt(4) },
  avatar: { width: getPt(48), height: getPt(48), marginRight: getPt(12), borderRadius: getPt(24), overflow: 'hidden' },
  coins: { fontSize: FontSizes.f24 },
  buttons: { flexDirection: 'row', marginLeft: 'auto' },
  button: { marginLeft: getPt(8), padding: getPt(8) },
  icon: { width: getPt(56), height: getPt(56) }
})
