/*
 * Draws the bar at the foot of the product page in two forms, one for ordinary sales and one for
 * pre-sales, and a tip that floats above it. Both forms wrap their buttons in Bar, which adds the
 * notice strip and the entries for service and cart. The buttons don't buy anything themselves:
 * they call openSpecificationDialog with the type of operation. Availability comes from hasStock
 * and the texts and flags of ButtonConfig, so the bars keep no state.
 */
import type { ReactNode } from 'react'
import { CartCountIcon } from '../../checkout/cart/CartCountIcon'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { Price } from '../../kit/cards/Price'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { GradientButton } from '../../kit/controls/GradientButton'
import { BaseImage } from '../../kit/images/BaseImage'
import { pictures } from '../../settings'
import serviceIcon from '../../sources/icons/customer-service.svg'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import { screen } from '../../toolkit/screen'
import { type OperationType, operationType } from '../tables'
import type { BottomTipUiObj, ButtonConfig } from '../viewModels'
import { memberButtons, plainButtons } from './buttonLooks'

/**
 * ButtonConfig brings the texts and flags of the buttons; the fields here add the region's stock
 * and the ways out of the bar.
 */
export interface FooterBarProps extends ButtonConfig {
  /** The SKU can be delivered to the shopper's region. */
  hasStock: boolean
  onlineService: () => void
  /** Told before the cart opens. */
  goShoppingCart: () => void
  /**
   * The type tells the dialog what was pressed: ADD_TO_CART or BUY_NOW.
   */
  openSpecificationDialog: (type: OperationType) => void
}

/**
 * Includes the inset at the bottom of the screen. The bar is padded by the same inset, so its
 * content keeps 132 units above it. Read once when the module loads.
 */
export const BAR_HEIGHT = getPt(132) + screen.bottomInset

const APRICOT = '#FFF4E3'

/** The notice, and the entries beside the buttons. */
function Bar({ children, ...props }: FooterBarProps & { children: ReactNode }) {
  // disabledText goes before the notice about the region, so a product that is both disabled and
  // out of stock gives its own reason. showPlusUI changes the icons and the lower colour of the
  // background.
  const { disabledText, hasStock, showPlusUI, onlineService, goShoppingCart } = props
  return (
    <>
      {(disabledText || !hasStock) && (
        <View style={styles.strip}>
          <Text style={styles.stripText}>{disabledText || '当前地区无货'}</Text>
        </View>
      )}
      <Gradient colors={[Colors.white, showPlusUI ? '#FFF7F3' : Colors.white]} style={styles.bar}>
        <CenterTouchable style={styles.entry} onPress={onlineService}>
          <BaseImage source={showPlusUI ? pictures.memberBarService : serviceIcon} size={getPt(48)} />
          <Text style={styles.entryText}>客服</Text>
        </CenterTouchable>
        <View style={styles.cart}>
          <CartCountIcon
            showTips
            iconSize={getPt(48)}
            iconLink={showPlusUI ? pictures.memberBarCart : undefined}
            onGoCart={goShoppingCart}
          />
        </View>
        <View style={styles.buttons}>{children}</View>
      </Gradient>
    </>
  )
}

/**
 * The cart button can be missing, and the buy button then takes the whole width, as both have flex
 * 1.
 */
export function DetailsFooterBar(props: FooterBarProps & { attractPrice?: number; estimatedBuyPrice?: number }) {
  // Both prices are compared with undefined, so a price of 0 still gets its second line, while a
  // missing one leaves it empty.
  const { buttonText, isShowAdd, hasStock, attractPrice, estimatedBuyPrice, openSpecificationDialog } = props
  // The same flag picks the icons in Bar, so buttons and entries change to the member look
  // together.
  const looks = props.showPlusUI ? memberButtons : plainButtons
  // Lack of stock disables both buttons, whereas disabledAdd and disabledBuy act on one each: a
  // product may be bought but not put in the cart. disabledText by itself changes the strip, not
  // the buttons.
  const shape = { containerStyle: styles.button, subTextStyle: styles.secondLine }
  return (
    <Bar {...props}>
      {isShowAdd && (
        <GradientButton
          {...looks.add}
          {...shape}
          desc="加入购物车"
          subDes={attractPrice === undefined ? '' : readable`活动期¥${attractPrice}起`}
          enable={hasStock && !props.disabledAdd}
          onPress={() => openSpecificationDialog(operationType.ADD_TO_CART)}
        />
      )}
      <GradientButton
        {...looks.buy}
        {...shape}
        desc={buttonText}
        subDes={estimatedBuyPrice === undefined ? '' : readable`预估到手¥${estimatedBuyPrice}起`}
        enable={hasStock && !props.disabledBuy}
        onPress={() => openSpecificationDialog(operationType.BUY_NOW)}
      />
    </Bar>
  )
}

/**
 * One wide button with the number ordered on the left and the deposit or other price line on the
 * right.
 */
export function PreSaleFooterBar(props: FooterBarProps) {
  // totalOrder may be undefined, and then its half and the divider go and the button text has the
  // full width. A count of 0 is still shown.
  const { buttonText, totalOrder, preDec, price, hasStock, disabledText, openSpecificationDialog } = props
  // Here a disabledText blocks the button too, unlike in DetailsFooterBar, where separate flags do
  // it.
  const isBlocked = !hasStock || Boolean(disabledText)
  // showPlusUI comes after the spread, so it overrides the prop: a pre-sale bar has the plain look
  // for members as well.
  return (
    <Bar {...props} showPlusUI={false}>
      <TouchableOpacity
        activeOpacity={0.9}
        disabled={isBlocked}
        style={styles.button}
        onPress={() => openSpecificationDialog(operationType.BUY_NOW)}
      >
        <Gradient
          colors={[Colors.color_5FD1DB, Colors.brand]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={[styles.wide, isBlocked && styles.blocked]}
        >
          {totalOrder === undefined ? null : (
            <>
              <Text style={[styles.half, styles.onButton]}>{readable`已定${totalOrder}件`}</Text>
              <View style={styles.divider} />
            </>
          )}
          <View style={styles.half}>
            <Text style={styles.onButton}>{buttonText}</Text>
            <Text style={[styles.onButton, styles.secondLine]}>{readable`${preDec} ¥${price}`}</Text>
          </View>
        </Gradient>
      </TouchableOpacity>
    </Bar>
  )
}

/** Floats over the page, on top of the bar that follows it. */
export function DetailsBottomTip({ dec, reduceAmountDes }: Omit<BottomTipUiObj, 'isShowTip'>) {
  // The amount is an addition to the text, so without dec nothing is drawn, even when an amount is
  // given.
  if (!dec) return null
  // A long text shrinks and is cut to one line, which leaves the amount beside it readable.
  return (
    <View style={[styles.strip, styles.floating]}>
      <Text numberOfLines={1} style={[styles.stripText, styles.shrinks]}>
        {dec}
      </Text>
      {reduceAmountDes ? <Price sign="￥" value={reduceAmountDes} size={30} signSize={22} /> : null}
    </View>
  )
}

const centredRow = { flexDirection: 'row', alignItems: 'center' } as const

/**
 * In floating, a bottom of 100% sets the tip's lower edge on the upper edge of its parent, so it
 * takes no room in the layout. It lets touches through to the page beneath.
 */
const styles = StyleSheet.create({
  strip: {
    ...centredRow,
    justifyContent: 'center',
    height: getPt(62),
    paddingHorizontal: getPt(24),
    backgroundColor: APRICOT
  },
  floating: { position: 'absolute', right: 0, bottom: '100%', left: 0, pointerEvents: 'none' },
  stripText: { fontSize: FontSizes.f24, color: Colors.color_8C4919 },
  shrinks: { flexShrink: 1 },
  bar: {
    ...centredRow,
    height: BAR_HEIGHT,
    paddingLeft: getPt(12),
    paddingRight: getPt(24),
    paddingBottom: screen.bottomInset,
    boxShadow: '0 -1px 0 rgba(0, 0, 0, 0.04)'
  },
  entry: { width: getPt(92), height: getPt(88) },
  entryText: { fontSize: FontSizes.f20, color: Colors.text.titleGray },
  cart: { marginHorizontal: getPt(10) },
  buttons: { flex: 1, flexDirection: 'row', gap: getPt(12), marginLeft: getPt(12) },
  button: { flex: 1 },
  secondLine: { fontSize: FontSizes.f20, fontWeight: 'normal' },
  wide: { ...centredRow, height: getPt(88), borderRadius: getPt(6) },
  blocked: { opacity: 0.5 },
  half: { flex: 1 },
  divider: { width: StyleSheet.hairlineWidth, height: getPt(48), backgroundColor: Colors.white },
  onButton: { fontSize: FontSizes.f28, textAlign: 'center', color: Colors.white }
})
