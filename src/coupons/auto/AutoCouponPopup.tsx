/*
 * Waits a moment after mounting, asks on phone channels whether there is a coupon, and takes its
 * banner from the offer to the claim. The store holds the coupon, and a reaction to its
 * `isOffered` calls `pop` or `onClose`, so a close, a claim and a change of user all reach the
 * parent the same way. The banner is mounted below the clipped area and slides up when its picture
 * is ready. Some claims start the wait again.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react'
import { Component } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { SourceChannel } from '../../foundation/bridge/SourceChannel'
import { getPt } from '../../foundation/theme/Theme'
import { loginStore } from '../../shell/login/loginStore'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from '../../toolkit'
import { AutoCouponBanner } from './AutoCouponBanner'
import { AutoCouponStore } from './AutoCouponStore'

interface AutoCouponPopupProps {
  /** The statistics name of the screen. */
  page: string
  layoutId?: number
  style?: StyleProp<ViewStyle>
  onPop?: () => void
  onClose?: () => void
}

const ASK_DELAY = 2000
const PHONES: number[] = [SourceChannel.ANDROID_MOBILE, SourceChannel.IOS_MOBILE]
/**
 * More than the banner's full height, which is 48 for the slogan, 160 for the card and 32 for the
 * margin, 240 in all. A taller banner would need a larger value to start hidden.
 */
const OUT_OF_SIGHT = getPt(250)

/** Slides up over the foot of a screen when the service has a coupon for whoever is there. */
@observer
export class AutoCouponPopup extends Component<AutoCouponPopupProps> {
  private readonly store = new AutoCouponStore(this.props.page)
  private readonly shift = new Animated.Value(OUT_OF_SIGHT)
  private timer?: ReturnType<typeof setTimeout>
  /** Set for as long as the banner is mounted. */
  private stopWatching?: () => void

  override componentDidMount() {
    // A reaction does not run for the first value, so mounting without an offer does not call
    // `onClose`.
    this.stopWatching = reaction(
      () => this.store.isOffered,
      (isOffered) => (isOffered ? this.pop() : this.props.onClose?.())
    )
    // Comes after the reaction is set, because `arm` does nothing without `stopWatching`.
    this.arm()
  }

  override componentWillUnmount() {
    clearTimeout(this.timer)
    this.stopWatching?.()
    // A claim may still be under way now; with this cleared, its callback can no longer start a
    // timer.
    this.stopWatching = undefined
  }

  private readonly arm = () => {
    if (!this.stopWatching || !PHONES.includes(appConf.sourceChannel)) return
    clearTimeout(this.timer)
    this.timer = setTimeout(() => this.store.fetchAutoCoupon(this.props.page), ASK_DELAY)
  }

  private report(key: string, action: string) {
    // The coupon's id outlives `resetSuccess`, so the close report can still name it.
    const { page, layoutId } = this.props
    reportEvent(key, action, {
      page_name: page,
      featurepage_id: layoutId ?? 'undefined',
      coupon_id: this.store.couponId
    })
  }

  private pop() {
    // An earlier offer left the shift at 0, and without this the next banner would show before its
    // picture is there.
    this.shift.setValue(OUT_OF_SIGHT)
    this.props.onPop?.()
    this.report(categoryConf.AUTO_COUPON_POP, 'pop')
  }

  private readonly slideIn = () => Animated.timing(this.shift, { toValue: 0, duration: 100 }).start()

  private readonly close = () => {
    this.store.resetSuccess()
    this.report(categoryConf.AUTO_COUPON_CLOSE, 'close')
  }

  /**
   * The banner is closed before anything is awaited, so a second press cannot send a second claim.
   * `wasVisitor` must be read before the sign-in, which changes the answer. A refused claim never
   * reaches the callback, so it does not lead to a new offer.
   */
  private readonly receive = async () => {
    this.report(categoryConf.AUTO_COUPON_CLICK, 'click')
    this.close()
    const wasVisitor = !loginStore.isLogin
    if (!(await loginStore.signIn())) return
    await this.store.earnCoupon((isReceived) => {
      // Whoever has only just signed in may have an offer of their own.
      if (!isReceived || wasVisitor) this.arm()
    })
  }

  override render() {
    const { couponId, isOffered, userIdentity, amount, name, rule } = this.store
    if (!couponId || !isOffered) return null
    return (
      <View style={[styles.place, this.props.style]}>
        <Animated.View style={[styles.banner, { transform: [{ translateY: this.shift }] }]}>
          <AutoCouponBanner
            {...{ userIdentity, amount, name, rule }}
            onReady={this.slideIn}
            onPress={this.receive}
            onClose={this.close}
          />
        </Animated.View>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  // Clipped, so that the banner comes from behind the bar below it.
  place: {
    position: 'absolute',
    bottom: 0,
    left: getPt(20),
    right: getPt(20),
    zIndex: 1000,
    overflow: 'hidden',
    pointerEvents: 'box-none'
  },
  banner: { marginBottom: getPt(32), pointerEvents: 'box-none' }
})
