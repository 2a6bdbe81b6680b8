/*
 * Floats a picture with a close button over a page and picks the picture by who the shopper is.
 * After mounting, and whenever pageOnShow runs, chooseLook asks the stores for the crowd and puts
 * it in the state. From there lookOf gives render its picture and goTo its link. Scroll offsets
 * come in from outside through setScrollY, which slides the icon aside with an animated value and
 * leaves the state alone.
 */
import { readBottomPadding } from '../../foundation/bridge/bottomPadding'
import { latestGuard } from '../../foundation/stores/latest'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { PageLifeComponent } from '../../shell/page/PageLifeComponent'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { Animated, Easing, StyleSheet, TouchableOpacity } from '../../toolkit'
import type { FloatIconInfo } from '../model/viewModels'
import { openAction } from '../openAction'

interface FloatIconProps {
  floatIconObj?: FloatIconInfo
  layoutId?: number
}

/** Who the shopper is to the icon, as its statistics tell it. */
const crowds = { VISITOR: 1, NEW_USER: 2, OLD_USER: 3 } as const
type Crowd = (typeof crowds)[keyof typeof crowds]

interface FloatIconState {
  paddingBottom: number
  /** Not known yet: nothing shows. */
  crowd?: Crowd
  /**
   * Nothing here sets it back to false, so a closed icon stays closed for as long as the instance
   * lives.
   */
  isClosed: boolean
}

/**
 * While the crowd is unknown both parts are undefined, and so is either part the layout leaves
 * out. Without a picture render draws nothing.
 */
const lookOf = (icon: FloatIconInfo = {}, crowd?: Crowd) => {
  if (crowd === crowds.VISITOR) return { picture: icon.touristImg, link: icon.touristJumpConfig?.link }
  if (crowd === crowds.NEW_USER) return { picture: icon.newUserImg, link: icon.newUserJumpConfig?.link }
  if (crowd === crowds.OLD_USER) return { picture: icon.oldUserImg, link: icon.oldUserJumpConfig?.link }
  return {}
}

/**
 * A visitor is settled by the login alone, without asking for the newbie type. For the others
 * getNewbieType has to finish before isNewbie is read; a falsy isNewbie counts as an old user.
 */
async function findCrowd(): Promise<Crowd> {
  const answer = await loginStore.checkLogin()
  if (!answer?.isLogin) return crowds.VISITOR
  await identityStore.getNewbieType()
  return identityStore.isNewbie ? crowds.NEW_USER : crowds.OLD_USER
}

/** How far the icon slides out of the screen. */
const HIDDEN_PART = getPt(116)

/** The picture that a layout lets float over its page. It makes room while the shopper scrolls down. */
export class FloatIcon extends PageLifeComponent<FloatIconProps, FloatIconState> {
  override state: FloatIconState = { paddingBottom: 0, isClosed: false }
  private readonly shift = new Animated.Value(0)
  private readonly begin = latestGuard()
  private isScrollingDown = false
  private offset = 0

  override componentDidMount() {
    super.componentDidMount()
    readBottomPadding().then((paddingBottom) => this.setState({ paddingBottom }))
    this.chooseLook()
  }

  /**
   * The shopper may have logged in or out while the page was covered. The former crowd stays in
   * the state until the new answer comes, so the icon does not blink.
   */
  override pageOnShow() {
    super.pageOnShow()
    this.chooseLook()
  }

  /** Through a reference: how far the page's list has been scrolled. */
  setScrollY(offset: number) {
    // An unchanged offset keeps the direction. For 0, 1, 2, 2, 1 the icon slides out at 1, rests
    // at both 2s and slides back at the last 1.
    const isScrollingDown = offset === this.offset ? this.isScrollingDown : offset > this.offset
    this.offset = offset
    // Without this return each scroll event would start another animation of one second.
    if (isScrollingDown === this.isScrollingDown) return
    this.isScrollingDown = isScrollingDown
    // The icon is 144 wide and sits 20 from the right edge, so a shift of 116 takes 96 of it off
    // the screen and leaves 48 to be seen.
    const toValue = isScrollingDown ? HIDDEN_PART : 0
    Animated.timing(this.shift, { toValue, duration: 1000, easing: Easing.inOut(Easing.ease) }).start()
  }

  private async chooseLook() {
    if (this.state.isClosed) return
    const isLatest = this.begin()
    const crowd = await findCrowd()
    // A slow earlier answer must not overwrite a later one, for example when the page is shown
    // again before the first check is done.
    if (isLatest()) this.setState({ crowd })
  }

  private report(category: string) {
    const value = { crowd: this.state.crowd, featurepage_id: this.props.layoutId }
    reportClick(category, value)
  }

  private readonly close = () => {
    this.setState({ isClosed: true })
    this.report(categoryConf.CLICK_RODIZEDEZ_INDEX_SMALL_ICON_CLOSE)
  }

  private readonly goTo = () => {
    const { link } = lookOf(this.props.floatIconObj, this.state.crowd)
    // The click is counted only if openAction reports success, so a missing or unreadable link
    // leaves no statistic.
    if (openAction(link)) this.report(categoryConf.CLICK_RODIZEDEZ_INDEX_SMALL_ICON)
  }

  override render() {
    const { paddingBottom, crowd, isClosed } = this.state
    const { picture } = lookOf(this.props.floatIconObj, crowd)
    if (!picture || isClosed) return null
    const place = { bottom: paddingBottom + getPt(152), transform: [{ translateX: this.shift }] }
    return (
      <Animated.View style={[styles.column, place]}>
        <TouchableOpacity style={styles.close} hitSlop={getPt(20)} accessibilityLabel="关闭" onPress={this.close}>
          <BaseImage source={{ uri: pictures.close }} size={getPt(40)} style={styles.closeIcon} />
        </TouchableOpacity>
        <TouchableOpacity accessibilityLabel="查看活动" onPress={this.goTo}>
          <BaseImage source={{ uri: picture }} size={getPt(144)} />
        </TouchableOpacity>
      </Animated.View>
    )
  }
}

const styles = StyleSheet.create({
  // Beside the close button it takes no presses from the page.
  column: { position: 'absolute', right: getPt(20), width: getPt(144), pointerEvents: 'box-none' },
  close: { alignSelf: 'flex-end' },
  closeIcon: { borderWidth: getPt(4), borderColor: Colors.white, borderRadius: getPt(20) }
})
