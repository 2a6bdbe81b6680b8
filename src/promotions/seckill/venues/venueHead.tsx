/*
 * Supplies the upper part of the venue page: the title bar with cart and share buttons, the red
 * ground behind it, and the look of a slot's tab. The pieces hold no state. The page passes in the
 * look, the loading mark and the handlers, and it keeps the ref to the cart icon in order to ask
 * for the count itself.
 */
import type { Ref } from 'react'
import { CartCountIcon } from '../../../checkout/cart/CartCountIcon'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { MenuNavigationBar } from '../../../kit/bars/MenuNavigationBar'
import { BaseImage } from '../../../kit/images/BaseImage'
import { pictures } from '../../../settings'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import shareIcon from '../../../sources/icons/share.svg'
import { Image, StatusBar, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import type { VenueTab } from './SecKillVenuesHandler'

/**
 * Text, icons and status bar change together, so that they stay readable on either ground. A new
 * look needs all four values.
 */
const looks = {
  plain: { color: Colors.text.titleGray, backgroundColor: Colors.white, iconType: 'black', barStyle: 'dark-content' },
  onRed: { color: Colors.white, backgroundColor: Colors.transparent100, iconType: 'white', barStyle: 'light-content' }
} as const

interface VenueTitleBarProps {
  look: keyof typeof looks
  loading: boolean
  /**
   * Handed on to the icon, through which the page calls `getCount`.
   */
  cart: Ref<CartCountIcon>
  onShare: () => void
}

export function VenueTitleBar({ look, loading, cart, onShare }: VenueTitleBarProps) {
  const { color, backgroundColor, iconType, barStyle } = looks[look]
  // Made anew on each render, so the buttons follow the current look. The share handler is wrapped
  // so that it doesn't receive the press event.
  const renderButtons = () => (
    <View style={styles.buttons}>
      <CartCountIcon
        ref={cart}
        iconType={iconType}
        onGoCart={() => reportClick(categoryConf.SECKILL_VENUES_SHOPPINGCAR)}
      />
      <TouchableOpacity accessibilityLabel="分享" onPress={() => onShare()}>
        <Image source={shareIcon} style={[styles.share, { tintColor: color }]} />
      </TouchableOpacity>
    </View>
  )
  return (
    <>
      <StatusBar barStyle={barStyle} />
      <MenuNavigationBar
        noLine
        title="澜朵好物秒杀"
        {...{ loading, iconType }}
        theme={color}
        style={{ backgroundColor }}
        buttonList={[{ key: 1, getView: renderButtons }]}
      />
    </>
  )
}

/** Lies behind the title bar, the tabs and the first products. */
export function RedGround() {
  // Positioned absolutely, so it takes no room in the page. It must be drawn before the title bar
  // and the tabs in order to lie behind them.
  return (
    <View style={styles.ground}>
      <BaseImage source={pictures.venueTop} resizeMode="stretch" style={styles.top} />
      <View style={styles.middle} />
      <BaseImage source={pictures.venueBottom} resizeMode="stretch" style={styles.bottom} />
    </View>
  )
}

/**
 * Takes a whole slot spread into props but uses just its time and its state's name.
 */
export function SlotTab({ beginTime, clusterStatusName, isActive }: VenueTab & { isActive: boolean }) {
  return (
    <View style={styles.tab}>
      <Text style={styles.time}>{beginTime}</Text>
      <Text style={[styles.state, isActive && styles.activeState]}>{clusterStatusName}</Text>
    </View>
  )
}

/**
 * The middle piece is 2 taller than its share and pulls in 1 on each side, so the ground still
 * measures 260 + 644 + 80 = 984 in design units. The state's radius of 17 is half its line height
 * of 34, which rounds the ends of the active mark fully.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center', gap: getPt(12) },
  share: { width: getPt(56), height: getPt(56) },
  ground: { position: 'absolute', top: 0, right: 0, left: 0 },
  top: { width: '100%', height: getPt(260), backgroundColor: '#F64359' },
  // A point under both pictures, so that no line of the page shows between them.
  middle: { height: getPt(644) + 2, marginVertical: -1, backgroundColor: '#F64359' },
  bottom: { width: '100%', height: getPt(80) },
  tab: { alignItems: 'center', gap: getPt(4), paddingHorizontal: getPt(12) },
  time: { fontSize: getPt(36), lineHeight: getPt(46), fontWeight: '500', color: Colors.white },
  state: {
    paddingHorizontal: getPt(16),
    borderRadius: getPt(17),
    fontSize: FontSizes.f22,
    lineHeight: getPt(34),
    color: 'rgba(255, 255, 255, 0.8)'
  },
  activeState: { color: Colors.priceRed, backgroundColor: Colors.white }
})
