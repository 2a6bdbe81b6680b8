/*
 * Makes up a distributor's orders from fixed baskets and buyers. The same place gives the same
 * basket, buyer and code, and all amounts are summed from the goods through the money helpers.
 */
import { minus, plus, savedAt, sumOf, times } from '../shop/money'
import { type Good, goods } from './goods'

const buyers = ['王思远', '李雨桐', '张子涵', '刘家的小厨房和两只爱睡觉的橘猫日常', '杨嘉怡']

const baskets: [Good, quantity: number][][] = [
  [[goods.washer, 1]],
  [
    [goods.cooker, 1],
    [goods.kettle, 2]
  ],
  [[goods.fridge, 1]],
  [[goods.aircon, 2]],
  [[goods.miniWasher, 1]],
  [[goods.airFryer, 1]]
]

/** A distributor earns 3 % of what was paid. */
const LEFT_TO_THE_SHOP = 0.97

/** An order of a fan. Its place in the list decides about buyer and goods. */
export function promotedOrder(place: number, dealPhaseDesc: string, createdTime: number) {
  // Baskets repeat after six places and buyers after five, so a pair returns after 30. Place 7 has
  // basket 1, a cooker and two kettles, and buyer 2.
  const basket = baskets[place % baskets.length] ?? []
  const total = (amount: (good: Good) => number) => sumOf(basket, ([good, quantity]) => times(amount(good), quantity))
  const prodPrice = total(({ price }) => price)
  // A good without `reduced` falls back to its price and adds no discount.
  const discount = total(({ price, reduced = price }) => minus(price, reduced))
  const deliveryFee = total((good) => good.deliveryFee ?? 0)
  const installFee = total((good) => good.installFee ?? 0)
  const paymentPrice = minus(plus(prodPrice, deliveryFee, installFee), discount)
  const skuInfoList = basket.map(([{ skuId, name, img, specs, price }, quantity]) => ({
    skuId,
    name,
    imgUrl: img,
    specifications: Object.values(specs),
    quantity,
    originPrice: price
  }))
  const amounts = { prodPrice, deliveryFee, discount, installFee, paymentPrice }
  // Codes fall as places rise: place 7 gives TG26008993.
  return {
    buyerName: buyers[place % buyers.length],
    profit: savedAt(paymentPrice, LEFT_TO_THE_SHOP),
    order: { orderCode: `TG${26009000 - place}`, createdTime, dealPhaseDesc, skuInfoList, ...amounts }
  }
}
