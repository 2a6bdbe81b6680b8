/*
 * Checks the price estimate through its public results: the price, the terms of the formula and
 * whether the special price's saving shows. Cases lay a few factors over one base, a regular price
 * of 2299 for a shopper who is neither member nor newcomer, so a row names only what differs.
 * Separate tests cover a coupon that has not begun and the balance of a pre-sale.
 */
import { expect, test } from 'vitest'
import { pageViewType } from '../tables'
import { EstimatedBuyPriceHandler, type PriceFactors } from './EstimatedBuyPriceHandler'

/**
 * An explicit undefined also replaces a default, which is how a case takes the identity away.
 */
const estimateOf = (factors: Partial<PriceFactors>) =>
  new EstimatedBuyPriceHandler({ oriPrice: 2299, identity: { isPlus: false, isNew: false }, ...factors })

const coupon = (couponAmount: number, compatibleCoupon = true) => ({ couponAmount, satisfyAmount: 0, compatibleCoupon })
const special = { preferentialPrice: 1999 }
const member = { ...special, plusPrice: 1899, identity: { isPlus: true, isNew: false } }

// The terms are the formula's prices in order: 2299 − 300 − 100.1 gives 1898.9. The weaker coupon
// gives 2299 − 300 = 1999, a tie that the special price wins, while 400 off gives 1899 and takes
// its place.
test.each<[string, Partial<PriceFactors>, price: number | undefined, terms: number[], showsSaving?: boolean]>([
  ['nothing', {}, undefined, [2299, 0], undefined],
  ['a special price', special, 1999, [2299, 300], true],
  ['it, for nobody known', { ...special, identity: undefined }, undefined, [2299, 300], true],
  ['a coupon on top', { ...special, bestCoupon: coupon(100.1) }, 1898.9, [2299, 300, 100.1], true],
  ['a weaker coupon instead', { ...special, bestCoupon: coupon(300, false) }, 1999, [2299, 300], true],
  ['a stronger coupon instead', { ...special, bestCoupon: coupon(400, false) }, 1899, [2299, 400], false],
  ['a coupon to come', { ...special, attractCoupon: coupon(400, false) }, 1999, [2299, 300], true],
  ['a coupon above the price', { bestCoupon: coupon(3000) }, 0, [2299, 3000], undefined],
  ['a member’s price and a coupon', { ...member, bestCoupon: coupon(100) }, 1799, [1899, 100], undefined],
  [
    'a newcomer’s price, even 0',
    { ...member, newPrice: 0, identity: { isPlus: true, isNew: true }, bestCoupon: coupon(9) },
    undefined,
    [],
    undefined
  ]
])('with %s', (_name, factors, price, terms, showsSaving) => {
  const estimate = estimateOf(factors)
  expect(estimate.estimatedBuyPrice).toBe(price)
  expect(estimate.getFormulaList().map((term) => term.price)).toEqual(terms)
  expect(estimate.reductions?.couponShow).toBe(showsSaving)
})

test('a coupon to come has a price of its own', () => {
  expect(estimateOf({ ...special, attractCoupon: coupon(400, false) }).attractPrice).toBe(1899)
  expect(estimateOf({ ...special, attractCoupon: {} }).attractPrice).toBeUndefined()
})

test.each([
  [true, 750, ['厂商建议零售价', '预售优惠', '优惠券']],
  [false, 800, ['厂商建议零售价', '预售优惠']]
])('a balance with a coupon whose compatibility is %s', (isCompatible, balance, terms) => {
  // Only a compatible coupon comes off the balance: 800 − 50 = 750.
  const preSale = { detailsViewType: pageViewType.PRE_SALE_GOODS, balance: 800, promotion: 100 }
  const estimate = estimateOf({ ...preSale, bestCoupon: coupon(50, isCompatible) })
  expect(estimate.estimatedBalance).toBe(balance)
  expect(estimate.getFormulaList().map(({ desc }) => desc)).toEqual(terms)
})
