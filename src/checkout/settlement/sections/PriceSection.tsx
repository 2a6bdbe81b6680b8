/*
 * Draws the part of the checkout form that leads from the goods' amount to the total. The amounts
 * are read from the settlement's store, and presses on coupons and coins go back to the
 * settlement's handlers. MemberDiscount, Coupons and Coins observe the store themselves, so a
 * changed tick or amount redraws the pieces that read it. PriceSection sets their order and
 * decides by the kind of purchase which of them appear.
 */
import { observer } from 'mobx-react'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { pictures } from '../../../settings'
import { StyleSheet, Text } from '../../../toolkit'
import { CouponSection } from '../coupons/CouponSection'
import { MemberInfoItem } from '../member/MemberInfoItem'
import { PreSaleStepInfo } from '../presale/PreSaleStepInfo'
import { CoinDeductionRow } from '../rows/CoinDeductionRow'
import { PriceRows, TotalRow } from '../rows/PriceRows'
import { MySectionBox, Row, SECTION_INSET, texts } from '../rows/parts'
import type { Settlement } from '../Settlement'

interface Props {
  settlement: Settlement
}

/**
 * With the card on offer, the amount that must be a number depends on the tick: the order's
 * vipDiscount once the card is chosen, the offer's plusDisCount before. For a plusDisCount of 30
 * and no tick, the left label reads 开卡立减¥30 and showNoUse is set.
 */
const MemberDiscount = observer(({ settlement }: Props) => {
  const { order, offer } = settlement.store
  const { vipDiscount, userIdentity } = order
  const { showMemberOpenCardStatus, isShown, isChosen, info } = offer
  const row = { name: '会员优惠', rightLabel: vipDiscount, showPlusIcon: true, showMemberOpenCardStatus }
  // The service may count who buys the card as a member already, and the saving is still only one.
  if (isShown && typeof (isChosen ? vipDiscount : info.plusDisCount) === 'number')
    return <MemberInfoItem {...row} leftLabel={readable`开卡立减¥${info.plusDisCount}`} showNoUse={!isChosen} />
  // Also reached when the card is on offer but its amount is missing. An absent vipDiscount
  // becomes NaN here, which is not above 0, so no row is drawn.
  return userIdentity === 1 && Number(vipDiscount) > 0 ? <MemberInfoItem {...row} /> : null
})

const Coupons = observer(({ settlement }: Props) => {
  const { order, offer, coupons } = settlement.store
  return (
    <CouponSection
      availableCoupons={coupons.orderAvailableCoupons}
      carriageCoupons={coupons.carriageCoupons}
      goodsCoupons={coupons.goodsCoupons}
      stackable={coupons.stackable}
      currentCouponType={coupons.currentCouponType}
      currentCoupon={settlement.selectCouponList}
      couponData={settlement.purchase.couponData}
      actualCouponDiscount={order.actualCouponDiscount}
      couponAmount={offer.info.couponAmount}
      showMemberOpenCardStatus={offer.showMemberOpenCardStatus}
      onCouponSelected={settlement.onCouponManualSelected}
    />
  )
})

/**
 * The two rows have separate ticks: useLanCoin without the card, useMemberCoin with it.
 */
const Coins = observer(({ settlement }: Props) => {
  const { order, offer, useLanCoin, useMemberCoin } = settlement.store
  const amount = order.virtualCurrencyAmount
  // The shopper's own coins come first while the card isn't chosen, even if it is on offer. With
  // an amount of 5 this row shows; choosing the card swaps it for the member row below, with 5 at
  // the right.
  if (amount > 0 && !offer.isChosen)
    return <CoinDeductionRow amount={amount} selected={useLanCoin} onChange={settlement.onCoinsChange} />
  if (!offer.isShown || typeof offer.info.availableCoins !== 'number') return null
  // Without coins to use, an offer of 8 still shows 开卡立减¥8, with 0 at the right. The clamp keeps a
  // negative amount off the screen.
  return (
    <MemberInfoItem
      name="澜币"
      showMemberOpenCardStatus={offer.showMemberOpenCardStatus}
      leftLabel={readable`开卡立减¥${offer.info.availableCoins}`}
      rightLabel={Math.max(amount, 0)}
      showNoUse={!offer.isChosen}
      showPlusIcon
      showCheckIcon
      useMemberCoin={useMemberCoin}
      onSelectChange={settlement.onMemberCoinsChange}
    />
  )
})

/** How the amount to pay comes about. */
export const PriceSection = observer(({ settlement }: Props) => {
  const { isPreSale, isThirdParty, hasOrderCode, purchase } = settlement
  const { order } = settlement.store
  // Governs the coupons too, but an order code brings those back: paying the balance of a pre-sale
  // takes coupons and no coins, while its deposit takes neither.
  const takesCoins = !isPreSale && !isThirdParty
  const steps = isPreSale && <PreSaleStepInfo preSaleData={order.preSaleData} hasOrderCode={hasOrderCode} />
  return (
    <MySectionBox padding={SECTION_INSET} paddingT={getPt(12)} paddingB={getPt(12)}>
      <PriceRows lines={order.orderPreviewInfo} under={{ 商品金额: steps }} />
      <MemberDiscount settlement={settlement} />
      {(takesCoins || hasOrderCode) && <Coupons settlement={settlement} />}
      {takesCoins && <Coins settlement={settlement} />}
      <PriceRows lines={{ ...order.discountList, ...order.giftGoodsDiscountList }} isDiscount />
      {isThirdParty && <Row icon={pictures.orderCoin} label={readable`使用澜币${purchase.plusPoints}个`} />}
      <TotalRow amount={order.baseInfoPaymentPrice} />
      {isPreSale && <Text style={[texts.note, styles.later]}>(若有额外优惠，优惠将在付尾款时使用)</Text>}
    </MySectionBox>
  )
})

const styles = StyleSheet.create({ later: { marginBottom: getPt(12), textAlign: 'right' } })
