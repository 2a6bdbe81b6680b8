/*
 * Shows coupon cards, deduction labels, the automatic coupon banner and the price protection sheet
 * with made-up data. Card samples start from one usual coupon, lay their changes over it, pass the
 * result through `cardFace` and then add flags for the card itself. The price protection sample is
 * a component of its own because it needs a ref to open its sheet.
 */
import { useRef } from 'react'
import { AutoCouponBanner } from '../../src/coupons/auto/AutoCouponBanner'
import { CouponCardItem } from '../../src/coupons/card/CouponCardItem'
import { couponControls } from '../../src/coupons/card/CouponControl'
import { PlusDeductLabel } from '../../src/coupons/card/PlusDeductLabel'
import { PriceProtectPopup } from '../../src/coupons/priceProtect/PriceProtectPopup'
import type { CouponRecord } from '../../src/coupons/records/couponRecords'
import { cardFace } from '../../src/coupons/records/couponTexts'
import { placeKey, priceProtectStatus } from '../../src/foundation/enums/ProductEnums'
import { GradientButton } from '../../src/kit/controls/GradientButton'
import { pictures } from '../../src/settings'
import { StyleSheet, View } from '../../src/toolkit'
import type { Samples } from './Gallery'

const usual = { type: '1106', name: '全场满1000减80', couponAmount: 80, satisfyAmount: 1000 }
/**
 * The order of the spreads matters: `change` comes last inside `cardFace`, so it wins over the
 * usual values and the dates, and `showUseBtn` comes after the result, so it wins over whatever
 * `cardFace` returns. `card({ couponAmount: 1200 })` keeps the threshold of 1000 but shows 1200.
 * The end lies 1e9 ms ahead, about eleven and a half days.
 */
const card = (change: CouponRecord) => ({
  ...cardFace({ ...usual, beginTime: Date.now(), endTime: Date.now() + 1e9, ...change }),
  showUseBtn: true
})
/**
 * Fills the banner's handlers, so pressing or closing it changes nothing in this sample.
 */
const nothing = () => {}

/**
 * The sheet stays mounted beside the button and gets its texts through `show(info)` at the press,
 * not through props.
 */
function Protection() {
  const sheet = useRef<PriceProtectPopup>(null)
  const info = {
    priceProtectTime: '支付后30天内有效',
    protectDesc: '有效期内商城降价，可申请补差价',
    serviceStatus: priceProtectStatus.WORKING
  }
  return (
    <>
      <GradientButton desc="价格保护" onPress={() => sheet.current?.show(info)} />
      <PriceProtectPopup ref={sheet} placeKey={placeKey.ORDER_DETAIL} />
    </>
  )
}

/**
 * Flags written after `...card(...)` override what it returns, which is how the third card turns
 * `showUseBtn` off again.
 */
export default {
  'Price protection': Protection,
  'To receive, received and to choose': () => (
    <View style={styles.box}>
      <CouponCardItem
        type={couponControls.RECEIVE}
        coupon={{
          ...card({ applyUser: '2', couponAmount: 1200, name: '冰箱、洗衣机、空调指定型号焕新季新人专享大额优惠券' }),
          largeTag: '大额神券',
          stock: 36
        }}
      />
      <CouponCardItem type={couponControls.RECEIVE} coupon={{ ...card({}), robClear: true, disabled: true }} />
      <CouponCardItem coupon={{ ...card({}), showUseBtn: false, couponTag: pictures.couponReceived }} />
      <CouponCardItem type={couponControls.TICK} selected showDesc={false} coupon={card({ applyUser: '3' })} />
    </View>
  ),
  'Deduction labels': () => (
    <View style={[styles.box, styles.row]}>
      <PlusDeductLabel plusText="会员已省¥200" />
      <PlusDeductLabel plusText="澜币抵¥40" showPlusIcon={false} showLanCoin />
    </View>
  ),
  'The automatic coupon': () => (
    <View style={styles.banner}>
      <AutoCouponBanner
        userIdentity="2"
        amount={50}
        name="无门槛50"
        rule="全部商品可用,特殊除外"
        onPress={nothing}
        onClose={nothing}
      />
    </View>
  )
} satisfies Samples

const styles = StyleSheet.create({
  box: { gap: 10, padding: 12, backgroundColor: '#fff' },
  row: { flexDirection: 'row' },
  banner: { padding: 10 }
})
