/*
 * Works out what a basket would save if the member card were bought with it, and puts the card's
 * gift into an order that includes the card. The quote prices the goods twice, with and without
 * the card, and compares what is left to pay. It changes nothing, whereas addCardGift takes stock
 * and alters the order it is given.
 */
import type { OfferSku, PlusRightsItem } from '../../../src/checkout/settlement/store/records'
import { api } from '../catalog'
import type { Art } from '../drawings/picture'
import { type Route, type ServiceRequest, serve, succeed } from '../route'
import { couponKinds } from '../samples/couponKinds'
import { drawing } from '../samples/drawing'
import type { Good } from '../samples/goods'
import { specialGoods } from '../samples/specialGoods'
import { isMemberCard, skuOf, takeStock } from '../shop/goods'
import type { Line } from '../shop/linePrices'
import { minus, plus } from '../shop/money'
import type { Order } from '../shop/orders'
import { priceLines, usableCoupons } from '../shop/pricing'

const { memberCard, descaler: cardGift } = specialGoods

/**
 * The keys become the names shown, in the order in which they are written.
 */
const rights = (named: Record<string, Art>): PlusRightsItem[] =>
  Object.entries(named).map(([resourceMainName, art]) => ({ resourceMainName, icon: drawing(art, 120, 120, '', 4) }))

const offerSkuOf = ({ skuId, subType = 0, price, name, img }: Good): OfferSku => ({
  skuId,
  type: subType,
  price,
  skuName: name,
  mainImg: img
})

/** Who buys the card together with goods that are shipped finds its gift in the parcel. */
export function addCardGift(order: Order) {
  const gift = skuOf(cardGift.skuId)
  // No gift goes into an order without a receiver, since nothing is shipped, nor when the gift is
  // out of stock or no line is a member card.
  if (!order.receiver || gift.stock < 1 || !order.lines.some(({ sku }) => isMemberCard(sku))) return
  takeStock(gift.skuId, 1)
  // The order gets a copy, so later changes to the shop's SKU don't reach into it.
  order.gifts.push(structuredClone(gift))
}

/** What these goods would save with the card. Visitors may ask too. */
function memberDiscount({ user, body }: ServiceRequest) {
  const goods: Line[] = body.skuPurchaseBeans
  // The card joins as a line of its own, so the total below includes its price. A new array leaves
  // the request's goods as they were for the second quote.
  const withCard = [...goods, { skuId: memberCard.skuId, quantity: 1 }]
  const quote = priceLines(user, withCard, { coupons: [couponKinds.withCard], useCoins: true })
  const { vipDiscount, couponDiscount, usableCoins, paymentPrice } = quote
  // The card's coupon takes the place of the shopper's own, which may be worth more than all that the card saves.
  const withoutCard = priceLines(user, goods, { coupons: user && usableCoupons(user, goods).slice(0, 1) })
  // The card's price is taken off first, so that goods are compared with goods. If 899 is due
  // including a card of 99, the goods cost 800, which beats 850 without the card but not 800.
  const saves = minus(paymentPrice, memberCard.price) < withoutCard.paymentPrice
  // Amounts of zero go out as null. The total saving is also null when the card doesn't beat the
  // shopper's own coupon, though the single amounts are still given.
  return succeed({
    plusPrice: memberCard.price,
    couponDefId: couponDiscount ? couponKinds.withCard.cmpnId : null,
    plusDisCount: vipDiscount || null,
    couponAmount: couponDiscount || null,
    availableCoins: usableCoins || null,
    reduceAmount: saves ? plus(vipDiscount, couponDiscount, usableCoins) : null,
    skus: [memberCard, cardGift].map(offerSkuOf),
    memberShipPrivilegesBags: rights({ 开卡礼包: 'gift', 每月领券: 'coupon' }),
    memberShipPrivileges: rights({
      会员专价: 'flash',
      购物返币: 'coins',
      免费清洗: 'clean',
      延长保修: 'warranty',
      优先安装: 'install',
      专属客服: 'advice'
    })
  })
}

export const routes: Route[] = [serve(api.GET_MEMBER_DISCOUNT_INFO, memberDiscount)]
