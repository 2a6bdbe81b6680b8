/*
 * Checks the exchange rules as plain functions, without a page: the product text and the first
 * obstacle.
 */
import { expect, test } from 'vitest'
import { obstacleTo, tipsOf } from './exchangeRules'

// Each row changes a coupon of 20 yuan. With exactly one product the service's own words win, as
// one text or several.
test.each([
  [{ type: '1106', includeSkuIds: null }, ['本商品为澜朵商城20元优惠券，订单满199元可用。']],
  [{ type: '1104', includeSkuIds: [1, 2] }, ['本商品为澜朵商城20元无门槛券，指定部分商品使用。']],
  [{ includeSkuIds: [1], usageDesc: '仅限冰箱' }, ['仅限冰箱']],
  [{ includeSkuIds: [1], usageDesc: ['一', '二'] }, ['一', '二']]
])('%j is described as %j', (change, text) => {
  expect(tipsOf({ redeemPoint: 18, couponAmount: 20, satisfyAmount: 199, ...change })[0]?.value).toEqual(text)
})

// The balance of 99.9 shows the rounding: plain floating point would leave slightly less than 0.1.
// An undefined audience is open to everyone.
test.each([
  ['1', { coins: 100 }, undefined],
  ['1', { coins: 99.9 }, { kind: 'tooFewCoins', shortfall: 0.1 }],
  [undefined, {}, { kind: 'tooFewCoins', shortfall: 100 }],
  ['2', {}, { kind: 'newcomersOnly' }],
  ['2', { isNewbie: true, coins: 100 }, undefined],
  ['3', {}, { kind: 'membersOnly' }],
  ['3', { isPlusMember: true, coins: 40 }, { kind: 'tooFewCoins', shortfall: 60 }]
])('a prize of 100 coins for audience %s and the shopper %j: %j', (applyUser, change, obstacle) => {
  const shopper = { isNewbie: false, isPlusMember: false, coins: 0, ...change }
  expect(obstacleTo({ applyUser, redeemPoint: 100 }, shopper)).toEqual(obstacle)
})
