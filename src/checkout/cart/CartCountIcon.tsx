import { observer } from 'mobx-react'
import { Component } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CountBadge } from '../../kit/status/CountBadge'
import { RouterMapper } from '../../shell/action/RouterMapper'
import cart from '../../sources/icons/cart.svg'
import {
  Image,
  type ImageSource,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity
} from '../../toolkit'
import { shoppingCartCountStore } from './shoppingCartCountStore'

interface CartCountIconProps {
  /** Called before the cart opens. */
  onGoCart?: () => void
  /** Writes below the icon what it is. */
  showTips?: boolean
  /** "black", or any other value for a white icon. */
  iconType?: string
  iconSize?: number
  /** Takes the place of the icon. */
  iconLink?: ImageSource
  iconStyle?: StyleProp<ImageStyle>
}

const SHOPPING_CART = 102007

/** Leads to the cart and says how much lies in it. Its page asks through a reference for the count: `getCount`. */
@observer
export class CartCountIcon extends Component<CartCountIconProps> {
  getCount() {
    shoppingCartCountStore.getCount()
  }

  readonly goShoppingCart = () => {
    this.props.onGoCart?.()
    RouterMapper.jump({ actionID: SHOPPING_CART })
  }

  override render() {
    const { showTips, iconType = 'black', iconSize = getPt(56), iconLink, iconStyle } = this.props
    const size = { width: iconSize, height: iconSize }
    const tint = !iconLink && { tintColor: iconType === 'black' ? Colors.text.titleGray : Colors.white }
    return (
      <TouchableOpacity style={styles.box} accessibilityLabel="购物车" onPress={this.goShoppingCart}>
        <Image source={iconLink ?? cart} style={[size, tint, iconStyle]} />
        {showTips && <Text style={styles.tips}>购物车</Text>}
        <CountBadge count={shoppingCartCountStore.count} most={Number.POSITIVE_INFINITY} />
      </TouchableOpacity>
    )
  }
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', width: getPt(72), height: getPt(72) },
  tips: { fontSize: FontSizes.f20, color: Colors.text.titleGray }
})
