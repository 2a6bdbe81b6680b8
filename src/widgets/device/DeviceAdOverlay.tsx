/*
 * Shows an ad with a counting close button, fades it out and then removes it. The count and the
 * removal share one timer field: each tick sets the timeout for the next, and closing replaces it
 * with the one that hides the ad after the fade. Both the end of the count and a press on the
 * button lead to close, and unmounting clears whichever timeout is pending.
 */
import { Component } from 'react'
import { EventNames } from '../../foundation/bridge/EventNames'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../shell/statistics/statisticsReporter'
import { Animated, Image, StyleSheet, Text, TouchableOpacity, TouchableWithoutFeedback } from '../../toolkit'
import { deviceEvents } from '../../toolkit/events'

interface DeviceAdOverlayProps {
  layoutId?: number
  adImg: string
  adHeight: number
  onLoad: () => void
  onPress: () => void
  onAdHide: () => void
}

/**
 * The animation and the timeout that removes the ad both take this value, so the ad goes just as
 * it becomes invisible.
 */
export const AD_FADE_TIME = 1000

/** An ad that lies over the home map for seven seconds. */
export class DeviceAdOverlay extends Component<DeviceAdOverlayProps, { countDown: number; showAd: boolean }> {
  override state = { countDown: 7, showAd: true }
  private readonly adOpacity = new Animated.Value(1)
  private timer?: ReturnType<typeof setTimeout>
  /**
   * A plain field, so a second press finds it set at once, without waiting for a render.
   */
  private isClosing = false

  override componentDidMount() {
    this.tick(this.state.countDown)
    reportEvent(categoryConf.POP_ACCESSORIES_AD, 'pop', { featurepage_id: this.props.layoutId })
  }

  override componentWillUnmount() {
    clearTimeout(this.timer)
  }

  /**
   * The count travels as an argument, because setState may take effect later. Starting at 7, seven
   * timeouts of one second lead to 0, where close takes over and no further tick is set.
   */
  private tick(countDown: number) {
    this.setState({ countDown })
    if (countDown === 0) this.close()
    else this.timer = setTimeout(() => this.tick(countDown - 1), 1000)
  }

  private close() {
    this.isClosing = true
    // After a press the next tick is still pending. Left alone, it would count on to zero and
    // close the ad a second time.
    clearTimeout(this.timer)
    Animated.timing(this.adOpacity, { toValue: 0, duration: AD_FADE_TIME }).start()
    this.timer = setTimeout(() => this.setState({ showAd: false }), AD_FADE_TIME)
    // The parent and the listeners hear of the closing as the fade begins, not when it ends.
    this.props.onAdHide()
    deviceEvents.emit(EventNames.DEVICE_WIDGET_AD_HIDE)
  }

  private readonly pressClose = () => {
    // The button stays on screen during the fade, so it can still be pressed then.
    if (this.isClosing) return
    this.close()
    // Only a press is reported; a count that runs out calls close directly.
    reportClick(categoryConf.ACCESSORIES_AD_CLOSE, { featurepage_id: this.props.layoutId })
  }

  override render() {
    const { adImg, adHeight, onLoad, onPress } = this.props
    // The parent may keep this component mounted after the ad has gone, so it has to draw nothing
    // by itself.
    if (!this.state.showAd) return null
    return (
      <Animated.View style={[styles.layer, { height: adHeight, opacity: this.adOpacity }]}>
        <TouchableWithoutFeedback accessibilityLabel="广告" style={styles.fill} onPress={onPress}>
          <Image source={adImg} resizeMode="cover" style={styles.fill} onLoad={onLoad} />
        </TouchableWithoutFeedback>
        <TouchableOpacity style={styles.close} onPress={this.pressClose}>
          <Text style={styles.words}>关闭{this.state.countDown}</Text>
        </TouchableOpacity>
      </Animated.View>
    )
  }
}

/**
 * The close button starts below the full height of the navigation bar, since the ad itself reaches
 * up to the top of its parent.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
  close: {
    position: 'absolute',
    top: NavBarStyles.General.TotalNavHeight,
    right: getPt(24),
    alignItems: 'center',
    justifyContent: 'center',
    width: getPt(112),
    height: getPt(52),
    borderRadius: getPt(26),
    backgroundColor: Colors.transparent40
  },
  words: { fontSize: FontSizes.f24, color: Colors.white }
})
