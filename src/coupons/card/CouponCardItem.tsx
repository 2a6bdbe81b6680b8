/*
 * Builds a coupon card from its value, name, control and validity line, after working out once
 * what these share: the look, and whether it is a gift or gold. Its own state is whether the
 * detail is unfolded, beside a tag that stays the same while it is mounted. Presses go to the
 * parent's callbacks together with the coupon.
 */
import { useState } from 'react'
import { type CouponLook, couponType, styleConfObj } from '../../foundation/enums/CouponEnums'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { serverNow } from '../../foundation/util/serverNow'
import { BaseImage } from '../../kit/images/BaseImage'
import { nextTimeStamp } from '../../shell/page/BasePage'
import {
  type ImageSource,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle
} from '../../toolkit'
import { Gradient } from '../../toolkit/Gradient'
import type { CouponViewItem } from '../records/couponRecords'
import { CouponControl, type CouponControlProps } from './CouponControl'
import { CouponDetail, CouponName, CouponValidity } from './CouponLines'
import { CouponValue } from './CouponValue'

/**
 * The type parameter lets a list pass its own richer record and get the same type back in the
 * callbacks. The picked props go on to `CouponControl` unchanged.
 */
export interface CouponCardItemProps<Coupon extends CouponViewItem = CouponViewItem>
  extends Pick<CouponControlProps, 'type' | 'selected' | 'showBtn'> {
  coupon: Coupon
  /** Whether the validity line unfolds the detail. */
  showDesc?: boolean
  /** Takes the place of the coupon's own stamp. */
  customCouponTag?: ImageSource
  customCouponTagStyle?: StyleProp<ImageStyle>
  /** A gift coupon shows `leftImgSrc` in place of an amount. */
  nowCouponType?: string
  leftImgSrc?: string | null
  style?: StyleProp<ViewStyle>
  onItemPress?: (coupon: Coupon) => void
  /** The button was pressed. `isEnd`: the countdown has run out. */
  handleCoupon?: (coupon: Coupon, isEnd: boolean) => void
  /** The detail was folded or unfolded. `tag` tells this card from others, `toggle` turns it over again. */
  onCheck?: (tag: number, toggle: () => void) => void
}

/**
 * Runs from right to left, so the first colour lies at the right edge.
 */
const GoldGround = ({ colors }: { colors: string[] }) => (
  <Gradient colors={colors} start={{ x: 1, y: 0.5 }} end={{ x: 0, y: 0.5 }} style={StyleSheet.absoluteFill} />
)

/**
 * Without an end time a countdown never runs out, and at exactly `endTime` it already has. The
 * time is read at the press and not taken from the displayed text, which may lag behind.
 */
const hasRunOut = ({ countDown, endTime }: CouponViewItem) => Boolean(countDown && endTime && endTime <= serverNow())

/** A coupon as every list of the shop draws it. */
export function CouponCardItem<Coupon extends CouponViewItem>(props: CouponCardItemProps<Coupon>) {
  const { coupon, type, selected, showBtn, showDesc = true, onItemPress } = props
  const [checked, setChecked] = useState(false)
  // Passed as a function, so it is called for the first render only and the tag survives later
  // ones.
  const [tag] = useState(nextTimeStamp)

  // An unknown `styleType` gets the normal look.
  const look: CouponLook = styleConfObj[coupon.styleType] ?? styleConfObj.normal
  const isGift = props.nowCouponType === couponType.COUPON_GIFT2
  // A used coupon loses its gold ground and its plus tag, and then falls back to `newTag` if it
  // has one.
  const isGold = Boolean(coupon.plusTag && !coupon.hasUsed)
  const audienceTag = (isGold && coupon.plusTag) || coupon.newTag
  const stamp = props.customCouponTag || coupon.couponTag
  // Works from the current state and not from the rendered one, so a parent may keep it and call
  // it much later.
  const toggle = () => setChecked((was) => !was)
  const turnOver = () => {
    toggle()
    // The parent gets the bare `toggle` and not `turnOver`, so folding this card from outside does
    // not call `onCheck` again.
    props.onCheck?.(tag, toggle)
  }

  // The gold ground comes first to lie beneath the content. Tags and stamp come last to lie above
  // it, in a layer that lets presses through to the button. With no amount on the left, the lines
  // need a margin of their own.
  const body = (
    <View style={[styles.body, look.itemStyle, checked && styles.unfolded]}>
      {isGold && look.itemPlusStyle && <GoldGround colors={look.itemPlusStyle} />}
      {coupon.couponAmountObj && <CouponValue {...{ coupon, look, isGift }} giftPicture={props.leftImgSrc} />}
      <View style={[styles.lines, !coupon.couponAmountObj && styles.linesAlone]}>
        <CouponName {...{ coupon, look, isGift }} />
        {coupon.showUseBtn && (
          <CouponControl
            {...{ coupon, look, isGold, type, selected, showBtn }}
            onPress={() => props.handleCoupon?.(coupon, hasRunOut(coupon))}
          />
        )}
        <CouponValidity {...{ coupon, checked }} onPress={showDesc ? turnOver : undefined} />
      </View>
      <View pointerEvents="none" style={StyleSheet.absoluteFill}>
        {audienceTag ? <BaseImage source={audienceTag} style={styles.audience} /> : null}
        {stamp ? <BaseImage source={stamp} style={[styles.stamp, props.customCouponTagStyle]} /> : null}
      </View>
    </View>
  )
  // The detail stands outside the touchable, so a press on it does not count as a press on the
  // card.
  return (
    <View testID="coupon" style={props.style}>
      {onItemPress ? <TouchableOpacity onPress={() => onItemPress(coupon)}>{body}</TouchableOpacity> : body}
      {checked && <CouponDetail {...{ coupon, isGift }} />}
    </View>
  )
}

/**
 * The fixed height keeps cards even whatever their text, and `overflow` cuts the gold ground and
 * the tags to the rounded corners.
 */
const styles = StyleSheet.create({
  body: {
    flexDirection: 'row',
    height: getPt(180),
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: getPt(12),
    overflow: 'hidden',
    backgroundColor: Colors.color_FAFAFA
  },
  unfolded: { backgroundColor: Colors.color_F6F6F5, opacity: 0.8 },
  lines: { flex: 1, justifyContent: 'space-between', paddingTop: getPt(26) },
  linesAlone: { marginLeft: getPt(30) },
  audience: { position: 'absolute', top: 0, left: 0, width: getPt(104), height: getPt(38) },
  stamp: { position: 'absolute', top: 0, right: 0, width: getPt(100), height: getPt(100) }
})
