/*
 * Lays a guide of several steps over the page. `show` asks the store to start one, and the
 * observed `render` follows the store's config and step. Each press goes to `toNext`; after the
 * last step the store clears its config and nothing is drawn.
 */
import { observer } from 'mobx-react'
import { Component } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { Image, StyleSheet, TouchableOpacity, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import { GuideImgStore } from './GuideImgStore'
import type { GuideType } from './guideConfig'

/** Explains the page on a dimmed picture of it. A press anywhere goes on. */
@observer
export class SchemeGuideOverlay extends Component {
  private readonly guideImgStore = new GuideImgStore()

  /**
   * Returns before a guide is up: the store first waits for the login and the kept mark, and
   * starts nothing where the mark is found.
   */
  show(type: GuideType) {
    this.guideImgStore.showGuide(type)
  }

  override render() {
    const { currentConfig, currentStep, toNext } = this.guideImgStore
    // Both are undefined before a guide starts and after it ends. With three steps, the third
    // press brings `step` to 3, which has no entry.
    if (!currentConfig || !currentStep) return null
    const { background, footer } = currentConfig
    const { url, width, height, top, left } = currentStep
    // Only `top` takes in the status bar, as the background picture is pushed down by the same
    // height; the two would drift apart otherwise. A top of 406 becomes getPt(406) +
    // statusBarHeight.
    const place = {
      width: getPt(width),
      height: getPt(height),
      top: getPt(top) + screen.statusBarHeight,
      left: getPt(left)
    }
    return (
      <TouchableOpacity
        throttleDisabled
        accessibilityLabel="下一步"
        style={[styles.cover, { backgroundColor: background.backgroundColor }]}
        onPress={toNext}
      >
        <Image source={background.url} style={[styles.background, { height: getPt(background.height) }]} />
        <View style={styles.foot}>
          <Image source={footer} style={styles.footer} />
        </View>
        <View style={styles.mask} />
        <Image source={url} resizeMode="contain" style={[styles.step, place]} />
      </TouchableOpacity>
    )
  }
}

/**
 * The order of the children matters with these styles: the mask comes after the background and the
 * footer and dims them, while the step's picture comes after the mask and stays bright.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  background: { width: getPt(750), marginTop: screen.statusBarHeight },
  foot: { position: 'absolute', bottom: 0, paddingBottom: screen.bottomInset, backgroundColor: Colors.white },
  footer: { width: getPt(750), height: getPt(254) },
  mask: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  step: { position: 'absolute' }
})
