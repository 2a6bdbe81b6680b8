/*
 * Shows the state of the order's coupons in one row and opens the chooser from it. couponRowOf
 * settles which case applies and what the row says, and that kind then decides the colour, the
 * member mark, the arrow and whether the row can be pressed.
 */
import type { CheckoutCouponItem } from '../../../coupons/records/CheckoutCouponHandler'
import { readable } from '../../../foundation/util/unreadable'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import { Text } from '../../../toolkit'
import { OfferLabel } from '../member/MemberInfoItem'
import { Arrow, MemberMark, Row, texts } from '../rows/parts'
import { CouponChooser, type CouponChooserProps } from './CouponChooser'
import { type CouponRowFacts, couponRowOf } from './couponChoice'

interface CouponSectionProps extends CouponRowFacts, Omit<CouponChooserProps, 'list'> {
  availableCoupons?: CheckoutCouponItem[]
  showMemberOpenCardStatus?: number
  /** What the coupon takes off that comes with the member card. */
  couponAmount?: number | null
}

/** The coupon line of an order form. */
export function CouponSection(props: CouponSectionProps) {
  const { availableCoupons, carriageCoupons, goodsCoupons, currentCoupon, stackable, onCouponSelected } = props
  const { kind, text } = couponRowOf(props)
  // Null and undefined give no label, whereas 0 is a number and does give a text.
  const offer = typeof props.couponAmount === 'number' ? readable`开卡立减¥${props.couponAmount}` : undefined

  // The sheet gets the values of the moment it is opened. A "fixed" row never gets here, but a row
  // saying "暂无可用" does, and the chooser then shows its empty state if there are no coupons.
  const choseCoupon = () => {
    const given = { carriageCoupons, goodsCoupons, currentCoupon, stackable, onCouponSelected }
    showModal(<CouponChooser list={availableCoupons} {...given} />, { position: 'bottom' })
    reportClick(categoryConf.SETTLE_COUPON)
  }
  return (
    <Row
      label="优惠券"
      tag={<OfferLabel status={props.showMemberOpenCardStatus} text={offer} />}
      onPress={kind === 'fixed' ? undefined : choseCoupon}
    >
      {kind === 'member' && <MemberMark />}
      <Text style={kind === 'none' ? texts.grey : texts.red}>{text}</Text>
      {kind !== 'fixed' && <Arrow />}
    </Row>
  )
}
