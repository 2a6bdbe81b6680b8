/*
 * Drives the settlement form through the simulated shop and checks that the amount on the form,
 * the amount of the order and the amount paid agree, or that the shopper is told when they don't.
 * A test opens a form with settle, whose optional last argument prepares the shop beforehand, and
 * waits with comesTo for the first amount. It then changes prices, coupons or replies behind the
 * form's back and presses on. That order matters: a change made before the first amount is shown
 * would already be part of it, and there would be no difference to find.
 */
import { screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { api, portable } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { goods } from '../../../simulator/services/samples/goods'
import { specialGoods } from '../../../simulator/services/samples/specialGoods'
import { unusedCouponsOf } from '../../../simulator/services/shop/coupons'
import { grantMembership, shoppers } from '../../../simulator/services/shop/customers'
import { skuOf } from '../../../simulator/services/shop/goods'
import { confirmBalance } from '../../../simulator/services/shop/orderSteps'
import { amountDue, orderOf, ordersOf } from '../../../simulator/services/shop/orders'
import { MINUTE } from '../../../simulator/services/world'
import {
  atPayment,
  buying,
  canPay,
  comesTo,
  created,
  eventually,
  hushFailures,
  PREVIEW,
  sees,
  settle
} from '../../../simulator/testSettlement'
import { world } from '../../../simulator/testWorld'

const { member, regular } = shoppers
const BALANCE = { orderCode: 'LD8801000105' }

/** Neither coupon nor offer goes with it. */
const makePlain = () => {
  // Writes to the simulated shop's own record, so the form learns of a later price only from its
  // next reply.
  skuOf(goods.slimFridge.skuId).price = 900
  world.refuse(api.GET_MEMBER_DISCOUNT_INFO)
}

// The form shows 900 while the shop already asks 950. The payment request list has to be empty
// while the question stands, and the single created order at the end proves that agreeing pays the
// order already made instead of placing a second one.
test('an order that costs more than the form has shown is paid only once the shopper agrees', async () => {
  hushFailures()
  const { press, pay } = await settle(buying(goods.slimFridge), regular, makePlain)
  await comesTo('应付：¥900')
  skuOf(goods.slimFridge.skuId).price = 950
  await pay()
  await sees(/页面显示¥900，订单实际需支付¥950/)
  expect(world.requests(api.CREAT_PAYORDER)).toEqual([])
  await press('继续支付')
  await atPayment()
  expect(created()).toHaveLength(1)
})

// Once the reply is replaced, the coin tick brings a preview without baseInfo. The form has only
// its old ¥900 to compare with the order's ¥950, so both figures must still turn up in the
// question.
test('where a preview brings no amounts the order can be made all the same, and what it costs is named', async () => {
  const { press, pay } = await settle(buying(goods.slimFridge), regular, makePlain)
  await comesTo('应付：¥900')
  world.replace(previewing())
  skuOf(goods.slimFridge.skuId).price = 950
  await press('使用澜币')
  await pay()
  await sees(/页面显示¥900，订单实际需支付¥950/)
})

// 899.9999999 differs from 900 by far less than 0.01 yuan. Payment is reached without pressing
// "继续支付", which shows that the comparison doesn't use the raw numbers.
test('a fraction of a fen is no other price', async () => {
  const { pay } = await settle(buying(goods.slimFridge), regular, makePlain)
  await comesTo('应付：¥900')
  const cashier = { orderExpiredTime: Infinity, paymentPrice: 899.9999999 }
  world.replace(serve(api.ACCESS_TO_CASH_REGISTER, () => succeed(undefined, cashier) as never))
  await pay()
  await atPayment()
})

// The form counts on a coupon of 80: 2899 - 80 = 2819. Confirming the balance directly in the shop
// leaves that coupon out, so 2899 is due by the time the shopper pays.
test('a balance that was fixed elsewhere without the coupon is named before it is paid', async () => {
  hushFailures()
  const { press, pay } = await settle(BALANCE, member)
  await comesTo('应付尾款：¥2819')
  confirmBalance(orderOf(member, BALANCE.orderCode))
  await pay()
  await sees(/页面显示¥2819，订单实际需支付¥2899/)
  await press('继续支付')
  await atPayment()
})

// The stock is gone before the form opens. The last preview must carry the division code of the
// address, and no order may have been created by the time the shortage is reported.
test('an order without coupons is checked with its address before it can be placed', async () => {
  hushFailures()
  const soldOut = () => {
    makePlain()
    skuOf(goods.slimFridge.skuId).stock = 0
  }
  const { pay } = await settle(buying(goods.slimFridge), regular, soldOut)
  await pay()
  await sees(/库存不足/)
  expect([created(), world.requests(PREVIEW).at(-1)?.body.divisionCode]).toEqual([[], '440106'])
})

test('so is a deposit', async () => {
  await settle(buying(specialGoods.preSaleDeposit, 5302), member)
  await comesTo('应付定金：¥200')
  expect(world.requests(PREVIEW).at(-1)?.body.name).toBe('林晓雨')
})

const skuInfoList = [{ skuId: 1, name: '冰箱', imgUrl: '', quantity: 1, originalPrice: 50, type: 1 }]
/**
 * Without amounts baseInfo is undefined, which stands for a preview that brings none. Given
 * amounts are spread last, so they win over the defaults, such as prodPrice 50.
 */
const previewing = (amounts?: object) =>
  serve(PREVIEW, () =>
    succeed({ baseInfo: amounts && { orderTypeEnum: 0, skuInfoList, prodPrice: 50, ...amounts } } as never, {
      submitAble: 1
    })
  )

test('a reply without an amount to pay is a failure, and a numeric text is an amount', async () => {
  hushFailures()
  const logged = vi.spyOn(console, 'error').mockReturnValue()
  // The setup callback runs inside settle, so this holder carries the undo function of the first
  // replacement out to the test body. It is called before the good reply is put in place.
  const mend = { current: () => {} }
  const { press } = await settle(buying(goods.slimFridge), regular, () => {
    makePlain()
    mend.current = world.replace(previewing({ paymentPrice: null }))
  })
  await sees('重新加载')
  expect(logged).toHaveBeenCalled()
  mend.current()
  world.replace(previewing({ paymentPrice: '56.75', deliveryFee: '6' }))
  await press('重新加载')
  await comesTo('应付：¥56.75')
  screen.getByText('¥6.00')
})

test('a form without goods can’t be paid', async () => {
  await settle({ purchaseList: [] }, regular)
  await sees('合计：')
  expect(canPay()).toBe(false)
})

/**
 * Ends the coupons in the shop's records at the simulated clock's present moment. The open form
 * isn't told, so it goes on showing the reduced amount.
 */
const endCoupons = (who = member) => {
  for (const coupon of unusedCouponsOf(who)) coupon.endTime = world.clock.now()
}

// The coupon is worth 80, so 1619 becomes 1699 once it is gone. The second payment has to go
// through without another refusal.
test.each([
  ['the order', false],
  ['a preview', true]
])(
  'a coupon that ends while the form is open is refused once by %s, and gone from then on',
  async (_by, isPreviewed) => {
    hushFailures()
    const { press, pay } = await settle(buying(goods.slimFridge), regular)
    await comesTo('应付：¥1619')
    endCoupons(regular)
    // The tick is pressed on and off again: this causes previews but leaves the coins as they
    // were, so the expected amount depends on the coupon alone. The wait in between lets the first
    // preview finish before the next press.
    if (isPreviewed) {
      await press('使用澜币')
      await eventually(() => expect(canPay()).toBe(true))
      await press('使用澜币')
    }
    await pay()
    await sees('优惠券已使用或已过期')
    if (isPreviewed) await press('确定')
    await comesTo('应付：¥1699')
    await pay()
    await atPayment()
    expect(ordersOf(regular)[0]?.paymentPrice).toBe(1699)
  }
)

test('a form that starts anew takes no press, also while it asks who is buying', async () => {
  hushFailures()
  const { pay } = await settle(buying(goods.slimFridge), regular)
  await comesTo('应付：¥1619')
  vi.setSystemTime(Date.now() + 2 * MINUTE)
  world.refuse(api.CREAT_ORDER, { once: true })
  // Held back before the payment is pressed, so the membership request that follows the refused
  // order stays open. The loading text can then be observed until answer() lets the reply through.
  const answer = world.hang(portable.GET_MEMBERSHIP_BASE_INFO)
  await pay()
  await sees(/系统繁忙/)
  await sees('正在加载...')
  answer()
  await comesTo('应付：¥1619')
  expect(screen.queryByText('正在加载...')).toBeNull()
})

test('a refused order leaves the shopper’s own choices as they were', async () => {
  hushFailures()
  const { press, pay } = await settle(buying(goods.mintFridge), regular)
  await comesTo('应付：¥4219')
  // The refusal holds for one request, so each call has to set it again before it pays.
  const refuse = async (desc: string) => {
    world.refuse(api.CREAT_ORDER, { desc, once: true })
    await pay()
    await sees(desc)
  }
  // Pressing the picked coupon drops it, and confirming hands back a choice without one: 4219 + 80
  // = 4299. The refusal afterwards must not bring the coupon back.
  await press('优惠券')
  await press(/全场满1000减80/)
  await press('确定')
  await comesTo('应付：¥4299')
  await refuse('请稍后再试')
  await comesTo('应付：¥4299')

  await press('开通会员')
  await comesTo('应付：¥3978')
  await refuse('系统繁忙')
  await comesTo('应付：¥3978')

  // Only a card that would be paid for twice is taken away.
  grantMembership(regular)
  // The shopper has become a member in the meantime. The form must drop the card and its offer by
  // itself, and the order that follows must carry no membership fee.
  await refuse('您已是会员')
  await eventually(() => expect([canPay(), screen.queryByLabelText('开通会员')]).toEqual([true, null]))
  await pay()
  await atPayment()
  expect(ordersOf(regular)[0]?.annualMembershipFee).toBe(0)
})

test.each([
  ['its submission', false],
  ['a preview', true]
])('a balance does without a coupon that %s finds to have ended', async (_by, isPreviewed) => {
  hushFailures()
  const { press, pay } = await settle(BALANCE, member)
  await comesTo('应付尾款：¥2819')
  endCoupons()
  // Confirming the unchanged chooser makes the form ask for a new preview, which finds the coupon
  // ended before anything is submitted. Otherwise the first submission finds it and a second one
  // follows, hence 1 or 2 requests below.
  if (isPreviewed) {
    await press('优惠券')
    await press('确定')
  } else await pay()
  await comesTo('应付尾款：¥2899')
  await pay()
  await atPayment()
  expect(amountDue(orderOf(member, BALANCE.orderCode))).toBe(2899)
  expect(world.requests(api.BALANCE_SUBMIT)).toHaveLength(isPreviewed ? 1 : 2)
})

// The chooser is confirmed without touching a coupon. The amount and the text of the member band
// must both stay, which shows that an untouched choice doesn't displace the coupon that comes with
// the card.
test('a confirmed chooser leaves the card its coupon', async () => {
  const { press } = await settle(buying(goods.mintFridge), regular)
  await comesTo('应付：¥4219')
  await press('开通会员')
  await comesTo('应付：¥3978')
  const band = screen.getByText(/会员本单已减/).textContent
  await press('优惠券')
  await press('确定')
  await comesTo('应付：¥3978')
  expect(screen.getByText(/会员本单已减/).textContent).toBe(band)
  expect(screen.queryByText('暂无可用')).toBeNull()
})

test('a gift without a name is given all the same', async () => {
  await settle(buying(goods.washer), member, () => Object.assign(skuOf(goods.kettle.skuId), { name: null }))
  await comesTo('应付：¥2619')
  screen.getByText('赠品')
})
