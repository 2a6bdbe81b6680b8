/*
 * Checks the coupon handlers through their public methods: the cards they draw, the links they
 * choose, the tabs, the product summary and the settlement. Almost every case starts from
 * `coupon()` and changes only the fields it is about. Each test makes its own handler, because
 * handlers remember pages, times and tabs between calls. Times are passed in as `NOW`, so no
 * result depends on the real clock.
 */
import { describe, expect, test } from 'vitest'
import { pictures } from '../../settings'
import { audienceRefusal } from './audience'
import { CheckoutCouponHandler, type PreviewCouponRecord } from './CheckoutCouponHandler'
import { CouponHandler } from './CouponHandler'
import type { CouponRecord } from './couponRecords'
import { type CouponPlan, DetailsCouponHandler } from './DetailsCouponHandler'
import { NewCouponHandler, tabKinds } from './NewCouponHandler'

const DAY = 86_400_000
/**
 * Months count from 0, so this is 1 June 2030, 09:05 local time, the start that the expected texts
 * show.
 */
const NOW = new Date(2030, 5, 1, 9, 5).getTime()

/**
 * A field given as `undefined` overrides the default too; that is how a row takes the end time
 * away.
 */
const coupon = (change: CouponRecord = {}): CouponRecord => ({
  couponId: 7,
  cmpnId: 70,
  code: 'C7',
  type: '1106',
  name: '券',
  des: '说明',
  couponAmount: 10,
  satisfyAmount: 99,
  status: 0,
  beginTime: NOW,
  endTime: NOW + 3 * DAY,
  ...change
})

describe('the shopper’s own coupons', () => {
  // `toMatchObject` compares only the fields a row names. The rows around `DAY` fix the limit:
  // exactly one day left counts down, one millisecond more does not, and neither does an end that
  // is reached.
  test.each<[CouponRecord, object]>([
    [{}, { amountRules: '满99元可用', limitTimeDesc: '2030.06.01 09:05 - 2030.06.04 09:05', des: '说明\n券编号：C7' }],
    [{ couponAmount: '12.50' }, { couponAmountObj: { integer: '12', decimals: '.50' }, largeTag: false }],
    [
      { couponAmount: 100, satisfyAmount: 0 },
      { largeTag: '大额神券', amountRules: '无金额门槛' }
    ],
    [{ endTime: NOW + DAY }, { countDown: true, couponTag: pictures.couponEndsSoon }],
    [{ endTime: NOW + DAY + 1 }, { countDown: false, couponTag: '' }],
    [{ endTime: NOW }, { countDown: false, couponTag: '' }],
    [{ endTime: undefined }, { countDown: false, couponTag: '', limitTimeDesc: '2030.06.01 09:05起' }],
    [{ type: '1110' }, { countDown: true, couponTypeDesc: '无门槛券' }],
    [
      { type: '1107', applyUser: '3' },
      { styleType: 'unuseDelivery_plus', plusTag: pictures.couponMember, newTag: false }
    ],
    [
      { type: '1112', satisfyAmount: 0, excludeTargetId: [-1] },
      { amountRules: '任意金额可用', btnDesc: '使用' }
    ],
    [
      { type: '1112', excludeTargetId: [101] },
      { btnDesc: '查看', des: '说明\n可兑换数：1件\n券编号：C7' }
    ]
  ])('%j is drawn as %j', (change, card) => {
    expect(new NewCouponHandler().getCurrCouponList({ list: [coupon(change)] }, NOW)).toMatchObject([card])
  })

  // The first reply sets the time to two days after `NOW`. The second is older and must not
  // replace it: the coupon ends after three days, so one day is left and it counts down. Measured
  // from `NOW` it would not.
  test('old gift coupons are left out, and an overtaken reply does not turn the time back', () => {
    const handler = new NewCouponHandler()
    expect(handler.getCurrCouponList({ list: [coupon({ type: '1109' })] }, NOW + 2 * DAY)).toEqual([])
    expect(handler.getCurrCouponList({ list: [coupon()] }, NOW)).toMatchObject([{ countDown: true }])
  })

  const list = (skuId: number[], title: string) => ({ actionID: 108004, couponId: 7, skuId, title })
  const gift = (skuId: number[], not: string) => ({
    ...list(skuId, `以下商品下单时${not}可使用该赠品券兑换赠品`),
    headerName: '赠品券'
  })
  // What a type 1110 link hands to the product page: `skuId` is the first target, `couponDefId`
  // the coupon's `code`, and the rest comes from the defaults of `coupon()`.
  const couponData = {
    ...{ couponInvalidTime: NOW + 3 * DAY, skuId: 5, instanceId: 7, received: true },
    ...{ couponDefId: 'C7', couponAmount: 10, couponName: '券', couponDesc: '说明' }
  }
  // The rows follow the order of the decisions: type 1110 first, then a single target SKU, then
  // gifts, then the other coupons. The last two differ only in the threshold, which changes the
  // title from '满99减10' to '10元'.
  test.each<[CouponRecord, object | undefined]>([
    [
      { type: '1110', targetSkuId: [5, 6] },
      { actionID: 103005, skuId: 5, couponData }
    ],
    [{ type: '1110', targetSkuId: [] }, undefined],
    [
      { type: '1112', targetSkuId: [5], excludeTargetId: [9] },
      { actionID: 102001, skuId: 5 }
    ],
    [{ type: '1112', excludeTargetId: [-1] }, { actionID: 100008 }],
    [{ type: '1112', excludeTargetId: [101, 102] }, gift([101, 102], '不')],
    [{ type: '1112', targetSkuId: [5, 6] }, gift([5, 6], '')],
    [{ targetSkuId: [5, 6], excludeTargetId: [9] }, { actionID: 100008 }],
    [{ targetSkuId: [5, 6] }, list([5, 6], '限时促销：以下商品可使用满99减10的优惠券')],
    [{ targetSkuId: [5, 6], satisfyAmount: 0 }, list([5, 6], '限时促销：以下商品可使用10元优惠券')]
  ])('%j leads to %j', (change, link) => {
    const handler = new NewCouponHandler()
    handler.handleCouponList({ list: [coupon(change)] })
    // An end equal to the present moment has not passed yet, and `null` means no end, so both must
    // give the same link.
    for (const endTime of [NOW, null]) expect(handler.getLinkType({ id: 7, status: 0, endTime }, NOW)).toEqual(link)
  })

  // Each row spoils one thing in a status that would otherwise lead somewhere: spent or overdue by
  // `status`, ended a millisecond ago, or an id that the list never held.
  test.each([{ status: -1 }, { status: 1 }, { endTime: NOW - 1 }, { id: 8 }])(
    'a status of %j leads nowhere',
    (change) => {
      const handler = new NewCouponHandler()
      handler.handleCouponList({ list: [coupon()] })
      expect(handler.getLinkType({ id: 7, status: 0, endTime: NOW, ...change }, NOW)).toBeUndefined()
    }
  )

  test('an order keeps the type, a type starts with the first order, and the same again changes nothing', () => {
    const handler = new NewCouponHandler()
    // The arguments are indexes, the results are service codes: type index 1 is 1106, order index
    // 0 is 1.
    expect(handler.setInitSelectedKey([1, 0]).requestParams).toEqual({ couponType: 1106, sortType: 1 })
    expect(handler.changeSelectedTab(2, tabKinds.SORT)?.params).toEqual({ couponType: 1106, sortType: 3 })
    expect(handler.changeSelectedTab(2, tabKinds.TYPE)?.params).toEqual({ couponType: 1104, sortType: 1 })
    // Index 2 is already chosen and index 5 lies beyond the list; both answer `undefined`, so a
    // caller has nothing to request.
    expect([2, 5].map((index) => handler.changeSelectedTab(index, tabKinds.TYPE))).toEqual([undefined, undefined])
  })

  test('the history is grey and stamped, and keeps the pages of its tab', () => {
    const handler = new CouponHandler()
    handler.setSelectedTab(1)
    const page = (nowPage: number, change: CouponRecord) =>
      handler.getCurrCouponList({ nowPage, list: [coupon(change)] })
    page(1, { status: 1, applyUser: '2' })
    // Two cards come back for the second page, the first page's included, since a tab's pages add
    // up.
    expect(page(2, { status: -1, type: '1110', applyUser: '3' })).toMatchObject([
      { couponTag: pictures.couponUsed, newTag: pictures.couponNewcomerGrey, styleType: 'normal', showUseBtn: false },
      { couponTag: pictures.couponExpired, styleType: 'normal_plus', countDown: false, hasUsed: true }
    ])
    // Page 1 starts the list over, hence one card and not three.
    expect(page(1, { excludeTargetId: [-1], targetSkuId: [5] })).toHaveLength(1)
    // The link comes from the record received last for id 7. Here -1 among the exclusions
    // outweighs the single target SKU, which would lead to a product in `NewCouponHandler`.
    expect(handler.getLinkType({ id: 7, status: 0, endTime: NOW }, NOW)).toEqual({ actionID: 107000 })
  })
})

describe('a product’s coupons', () => {
  // The first three are taken before delivery coupons drop out: of 1107, 1106, 1112 and the one
  // without a threshold, the fourth is cut and then 1107 removed, which leaves two texts.
  test('the summary has the first three without delivery coupons, and never mixes two SKUs', () => {
    const handler = new DetailsCouponHandler()
    const held = [coupon({ type: '1112' }), coupon({ satisfyAmount: 0 })]
    handler.handleRecommendCouponList([coupon({ type: '1107' }), coupon()], NOW, 1)
    expect(handler.handleUserCouponList({ nowPage: 1, list: held }, NOW, 1)).toMatchObject({
      showCouponList: [
        { key: 1, text: '满99减10' },
        { key: 2, text: '未知类型券' }
      ],
      showReceiveCouponIcon: true
    })
    // A further page only adds to the list, so the summary need not be drawn again.
    expect(handler.handleUserCouponList({ nowPage: 2, list: held }, NOW, 1)?.refreshShowCouponList).toBe(false)
    // For SKU 2 the offers of SKU 1 no longer count. That leaves the two held coupons, and no icon
    // for receiving.
    expect(handler.handleUserCouponList({ nowPage: 1, list: held }, NOW, 2)).toMatchObject({
      showCouponList: [{ text: '未知类型券' }, { text: '10无门槛' }],
      showReceiveCouponIcon: false
    })
  })

  test('held coupons are stamped and offers have a button; one that has not begun does not count down', () => {
    const handler = new DetailsCouponHandler()
    // One ends in three days, one in a millisecond, and one ends within the day but has not begun,
    // so it must not count down.
    const list = [coupon(), coupon({ endTime: NOW + 1 }), coupon({ beginTime: NOW + 1, endTime: NOW + 2 })]
    const held = handler.handleUserCouponList({ list }, NOW, 1)?.couponList
    const offers = handler.handleRecommendCouponList([coupon({ couponDefAvailableCount: 3 })], NOW, 1)?.couponList
    const cards = handler.getCouponUIList(offers, held)
    expect(cards).toMatchObject([
      { showUseBtn: true, couponTag: '', stock: 3 },
      { showUseBtn: false, couponTag: pictures.couponReceived, countDown: false },
      { couponTag: pictures.couponEndsSoon, countDown: true },
      { countDown: false }
    ])
    // All four records share `couponId` 7, yet their keys must differ, or the list would mix up
    // its rows.
    expect(new Set(cards.map(({ key }) => key)).size).toBe(4)
  })

  const terms = (couponAmount: number) => ({ couponAmount, satisfyAmount: 99, compatibleCoupon: true })
  const times = { beginTime: 1, endTime: 2 }
  // The id doubles as the amount, so `terms(2)` in a result shows that plan 2 was picked.
  const plan = (id: number, campaignStatus: number, hasReceived = false): CouponPlan => ({
    ...{ ...terms(id), ...times },
    ...{ couponDefId: id, campaignStatus, hasReceived }
  })
  const buying = { refreshAfterCouponPrice: false }
  // The number after the plans is the `type` argument; the same plan gives another status under 1
  // than under 2. In the row with three plans, plan 2 is the best coupon and plan 3, with
  // `campaignStatus` 1, the attractive one.
  test.each<[CouponPlan[] | undefined, number, object]>([
    [undefined, 2, { bestCouponStatus: 0 }],
    [[], 1, { bestCouponStatus: 5 }],
    [
      [plan(1, 2), plan(2, 2), plan(3, 1)],
      1,
      { bestCouponStatus: 4, bestCoupon: { ...terms(2), ...times }, attractCoupon: terms(3) }
    ],
    [[plan(1, 2, true)], 1, { bestCouponStatus: 4, bestCoupon: terms(1) }],
    [[plan(3, 1)], 2, { ...buying, bestCouponStatus: 3 }],
    [[plan(1, 2)], 2, { ...buying, bestCouponStatus: 1, couponId: 1 }],
    [[plan(1, 2, true)], 2, { ...buying, bestCouponStatus: 2, toastContent: '你已享有最佳优惠，请及时下单' }]
  ])('plan %#', (plans, type, result) => {
    // The values expected unless a row says otherwise; `result` is spread last and overrides them.
    const unchanged = { toastContent: '', refreshAfterCouponPrice: true }
    expect(new DetailsCouponHandler().handleCouponPlan(plans, type)).toEqual({ ...unchanged, ...result })
  })
})

test('at the settlement only a goods coupon that is not stackable stands alone', () => {
  const handler = new CheckoutCouponHandler()
  const offered = (id: number, type: string, stackable: boolean): PreviewCouponRecord => ({
    ...{ id, cmpnId: 70, type, stackable, applyUser: '2' },
    attrs: { reduceAmount: 20, satisfyAmount: 0 }
  })
  const cards = handler.getCouponList([offered(1, '1107', false), offered(2, '1104', true), offered(3, '1106', false)])
  // The key joins the id 2 and the campaign 70.
  expect(cards[1]).toMatchObject({ key: '270', couponId: 2, couponAmount: 20, newTag: pictures.couponNewcomer })
  // A coupon without `attrs` still gets its card.
  expect(handler.getCouponList([{ ...offered(4, '1112', true), attrs: null }])).toHaveLength(1)
  // The first two cards are a delivery coupon that isn't stackable and a goods coupon that is, so
  // neither stands alone; only the third does.
  expect([cards, cards.slice(0, 2)].map((some) => handler.getCouponListHaveStackable(some))).toEqual([true, false])
  // Nothing chosen, two that may go together, an id without a card, and a choice that holds the
  // third coupon. Only the last gives true.
  const choices = [[], [1, 2], [9], [1, 3]]
  expect(choices.map((ids) => handler.getSelectCouponIfStackable(ids, cards))).toEqual([false, false, false, true])
})

// The numeric 3 must match as '3' does. Being new doesn't help with a members' offer, nor
// membership with one for new users.
test.each([
  ['1', false, false, undefined],
  ['2', true, false, undefined],
  ['2', false, true, '不可用'],
  [3, false, true, undefined],
  [3, true, false, '不可用']
])('audience %j, new: %s, member: %s is told %s', (audience, isNewbie, isPlusMember, text) => {
  expect(audienceRefusal(audience, '不可用', { isNewbie, isPlusMember })).toBe(text)
})
