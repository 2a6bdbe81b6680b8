/*
 * Holds the text parts of a coupon card: the name at the top, the validity line at its foot and
 * the detail that unfolds below. None of them keeps state; the card passes in `checked` and the
 * press handler, and the handler's presence alone makes the validity line pressable. Gift coupons
 * get different content in both the name and the detail.
 */
import type { CouponLook } from '../../foundation/enums/CouponEnums'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { FoldArrow } from '../../kit/controls/FoldArrow'
import { CountDownText } from '../../kit/countdown/CountDownText'
import { BaseImage } from '../../kit/images/BaseImage'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import type { CouponViewItem } from '../records/couponRecords'
import { CONTROL_WIDTH } from './CouponControl'

interface LineProps {
  coupon: CouponViewItem
  isGift: boolean
}

/**
 * A gift shows its `amountRules` under the name and no product picture. For other coupons the
 * rules are not drawn here.
 */
export function CouponName({ coupon, look, isGift }: LineProps & { look: CouponLook }) {
  const { skuMainImg, couponTypeDesc, name, amountRules } = coupon
  // The badge is nested in the name's own Text, so it flows in line with it and counts towards the
  // two-line limit.
  return (
    <View style={styles.head}>
      {!isGift && skuMainImg ? <BaseImage source={skuMainImg} size={getPt(80)} style={styles.product} /> : null}
      <View style={styles.words}>
        <Text numberOfLines={2} style={[styles.name, look.couponNameStyle]}>
          {couponTypeDesc ? <Text style={[styles.badge, look.couponTypeStyle]}>{couponTypeDesc}</Text> : null}
          <Text>{name}</Text>
        </Text>
        {isGift && <Text style={[styles.giftRule, { color: look.couponTxtStyle.color }]}>{amountRules}</Text>}
      </View>
    </View>
  )
}

interface ValidityProps {
  coupon: CouponViewItem
  checked: boolean
  /** Without it the line has no arrow. */
  onPress?: () => void
}

function Time({ coupon: { countDown, endTime, limitTimeDesc } }: ValidityProps) {
  // Both values are needed; a countdown without an end time shows the fixed text instead.
  if (countDown && endTime) return <CountDownText endTime={endTime} style={styles.time} />
  return (
    <Text numberOfLines={1} style={styles.time}>
      {limitTimeDesc}
    </Text>
  )
}

export function CouponValidity(props: ValidityProps) {
  const { checked, onPress } = props
  // A plain view here leaves presses on the line to the card around it.
  if (!onPress)
    return (
      <View style={styles.validity}>
        <Time {...props} />
      </View>
    )
  // The line is low, so `hitSlop` lets presses slightly above it count as well. `aria-expanded`
  // tells assistive technology whether the detail is open.
  return (
    <TouchableOpacity
      throttleDisabled
      aria-expanded={checked}
      hitSlop={{ top: getPt(24) }}
      style={styles.validity}
      onPress={onPress}
    >
      <Time {...props} />
      <FoldArrow isOpen={checked} size={getPt(28)} accessibilityLabel="使用说明" />
    </TouchableOpacity>
  )
}

/** What unfolds below a card. */
export function CouponDetail({ coupon, isGift }: LineProps) {
  // The gift texts come before the coupon's own description, which is shown in either case. No
  // look is passed in here, so the gift badge brings its own fixed colour.
  return (
    <View style={styles.detail}>
      {isGift && (
        <>
          <Text style={styles.small}>
            <Text style={[styles.badge, styles.giftBadge]}>随单享赠品</Text>
            下单指定商品时可使用赠品券兑换赠品，赠品随单发货
          </Text>
          <Text style={styles.small}>部分商品不可使用该赠品券，实际以提交订单为准</Text>
        </>
      )}
      <Text style={styles.small}>{coupon.des}</Text>
    </View>
  )
}

/**
 * The name's right padding is 152 less 12, a little under the control column. The button is 108
 * wide and centred there, leaving 22 on each side, so the text still stops short of it. The
 * validity line is only as wide as its content, which keeps its press area small, and a long text
 * shrinks before the arrow is pushed out. The detail rounds its lower corners only, as it joins
 * the card above.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: getPt(12), paddingRight: CONTROL_WIDTH - getPt(12) },
  product: { borderRadius: getPt(8) },
  words: { flex: 1 },
  name: { fontSize: FontSizes.f26, lineHeight: getPt(38) },
  badge: {
    marginRight: getPt(8),
    paddingHorizontal: getPt(8),
    paddingVertical: getPt(2),
    borderRadius: getPt(4),
    fontSize: FontSizes.f20,
    color: Colors.white
  },
  giftBadge: { backgroundColor: Colors.priceRed },
  giftRule: { marginTop: getPt(6), fontSize: FontSizes.f22, lineHeight: getPt(30) },
  validity: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    height: getPt(46),
    paddingBottom: getPt(16)
  },
  time: { flexShrink: 1, fontSize: FontSizes.f20, color: Colors.text.tipsGray },
  detail: {
    marginHorizontal: getPt(8),
    paddingHorizontal: getPt(20),
    paddingVertical: getPt(16),
    borderBottomLeftRadius: getPt(12),
    borderBottomRightRadius: getPt(12),
    backgroundColor: Colors.color_FAFAFA
  },
  small: { fontSize: FontSizes.f22, lineHeight: getPt(36), color: Colors.text.tipsGray }
})
