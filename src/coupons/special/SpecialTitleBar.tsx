import { observer } from 'mobx-react'
import type { Ref } from 'react'
import { CartCountIcon } from '../../checkout/cart/CartCountIcon'
import { actionBarTypeEnum } from '../../foundation/enums/WidgetEnums'
import { Colors } from '../../foundation/theme/Colors'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import { MenuNavigationBar } from '../../kit/bars/MenuNavigationBar'
import shareIcon from '../../sources/icons/share.svg'
import { Animated, type AnimatedValue, Image, StyleSheet, TouchableOpacity } from '../../toolkit'
import { LOOK_CHANGES_AT, type SpecialPageStore } from './SpecialPageStore'

export const MAX_PULL = getPt(500)

interface SpecialTitleBarProps {
  store: SpecialPageStore
  /** How far the page is scrolled; below 0 while it is pulled down. */
  offset: AnimatedValue
  cartIcon: Ref<CartCountIcon>
  onGoCart: () => void
  onShare: () => void
}

function groundOf({ barType, operationInfo }: SpecialPageStore, offset: AnimatedValue) {
  const { initialBackgroundColor: initial, targetBackgroundColor: target } = operationInfo
  if (barType !== actionBarTypeEnum.BGCOLOR || !initial || !target) return Colors.transparent100
  try {
    return offset.interpolate({
      inputRange: [0, LOOK_CHANGES_AT],
      outputRange: [initial, target],
      extrapolate: 'clamp'
    })
  } catch {
    // An editor's slip in a colour must not cost the whole page.
    return Colors.white
  }
}

/** Lies over the layout. One with a look of its own gives way to the refresh header as soon as the page is pulled. */
export const SpecialTitleBar = observer(function SpecialTitleBar(props: SpecialTitleBarProps) {
  const { store, offset, cartIcon, onGoCart, onShare } = props
  const { titleColor, titleBGImg, isPlain } = store
  const tint = { tintColor: titleColor }
  const cart = { key: 'cart', getView: () => <CartCountIcon ref={cartIcon} iconStyle={tint} onGoCart={onGoCart} /> }
  const share = {
    key: 'share',
    getView: () => (
      <TouchableOpacity accessibilityLabel="分享" style={styles.share} onPress={onShare}>
        <Image source={shareIcon} style={[styles.icon, tint]} />
      </TouchableOpacity>
    )
  }
  const opacity = offset.interpolate({ inputRange: [getPt(-10), 0], outputRange: [0, 1], extrapolate: 'clamp' })
  return (
    <Animated.View style={[styles.overlay, !isPlain && { opacity }]}>
      {titleBGImg ? (
        <Image source={titleBGImg} style={[styles.picture, store.isScrolledOn && styles.scrolledPicture]} />
      ) : null}
      <MenuNavigationBar
        title={store.title}
        loading={store.isLoading}
        theme={titleColor}
        noLine
        buttonList={[...(store.operationInfo.showCart ? [cart] : []), ...(store.canShare ? [share] : [])]}
        style={{ backgroundColor: groundOf(store, offset) }}
      />
    </Animated.View>
  )
})

const styles = StyleSheet.create({
  overlay: { position: 'absolute', top: 0, left: 0, height: NavBarStyles.General.TotalNavHeight, overflow: 'hidden' },
  // Its lower edge meets the widgets, as that of the same picture in the refresh header does.
  picture: { position: 'absolute', bottom: 0, width: getPt(750), height: MAX_PULL },
  scrolledPicture: { height: Math.max(LOOK_CHANGES_AT, NavBarStyles.General.TotalNavHeight) },
  share: { marginLeft: getPt(16) },
  icon: { width: getPt(56), height: getPt(56) }
})
