/*
 * Runs the coupon stores against a simulated shop, whose `world` records requests and can replace,
 * delay or fail answers. The cases cover single claims, packs shared between pages, unlimited
 * coupons and exchange counts. Many of them turn on timing: a second press, an answer that comes
 * late, or a change of user in between.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { startShop, world } from '../../../simulator/renderScene'
import { api, portable } from '../../../simulator/services/catalog'
import { serve } from '../../../simulator/services/route'
import { goods } from '../../../simulator/services/samples/goods'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { CouponUnlimitedStore } from './CouponUnlimitedStore'
import { LanCoinExchangeListStore } from './LanCoinExchangeListStore'
import { CouponPackHandler } from './pack/CouponPackHandler'
import { couponPackStore } from './pack/CouponPackMemoryStore'
import { CouponPackWidgetStore } from './pack/CouponPackWidgetStore'
import { WidgetCouponStore } from './WidgetCouponStore'

/**
 * Keys count up from `firstKey`, so the same coupons can stand on two pages under different keys.
 */
const itemsOf = (ids: number[], firstKey = 1) =>
  ids.map((couponId, index) => ({ key: firstKey + index, couponId, hasReceived: false }))
const marks = (store: WidgetCouponStore) => store.dataList.map(({ hasReceived }) => hasReceived)
/**
 * Waits until the endpoint has been asked `count` times in all, which tells a test that a request
 * is on its way before it goes on.
 */
const sent = (endpoint: Parameters<typeof world.requests>[0], count = 1) =>
  vi.waitFor(() => expect(world.requests(endpoint)).toHaveLength(count))

// The pack store is shared by the whole module, so a pack claimed in one test would otherwise
// count as claimed in the next.
beforeEach(() => couponPackStore.couponPackInfo.clear())

test.each([
  [{ code: 100, desc: '领取成功' }, true, '领取成功'],
  [{ code: 100 }, true, ''],
  [{ code: 1203, desc: '优惠券已抢光' }, false, '优惠券已抢光'],
  [{ code: 500 }, false, '接口错误，请联系客服']
])('a claim answered %j: held is %s', async (mobBaseRes, isHeld, words) => {
  await startShop({ user: '10002' })
  const toast = vi.spyOn(Toast, 'show')
  world.replace(serve(portable.GET_COUPON, () => ({ mobBaseRes }) as never))
  const store = new WidgetCouponStore()
  await store.getCouponDetails(itemsOf([7101, 7102]), [7101, 7102])
  // The second call finds the coupon still being claimed and returns at once, so a single request
  // is expected below.
  await Promise.all([store.earnCoupon(7102), store.earnCoupon(7102)])
  // 7101 is already held by this user, hence the fixed true. The toast is called even for a
  // success without words, with an empty text.
  expect([marks(store), toast.mock.lastCall?.[0]]).toEqual([[true, isHeld], words])
  expect(world.requests(portable.GET_COUPON).map(({ query }) => query.redeemCode)).toEqual(['7102'])
})

test('marks that were asked for before a claim do not undo it, in whatever order the coupons stand', async () => {
  await startShop({ user: '10003' })
  const store = new WidgetCouponStore()
  await store.getCouponDetails(itemsOf([7101, 7102]), [7101, 7102])
  const release = world.hang(api.GET_RECEIVED_LIST)
  const reload = store.getCouponDetails(itemsOf([7102, 7101]), [7102, 7101])
  // The first load made one request and the held-back reload is the second. It must have left
  // before the claim: `askHeld` forgets earlier claims when it starts, and lays those made
  // meanwhile over the answer.
  await sent(api.GET_RECEIVED_LIST, 2)
  await store.earnCoupon(7102)
  release()
  await reload
  expect(marks(store)).toEqual([true, false])
})

test('a pack keeps the configured order, and its buttons follow what is held', () => {
  const handler = new CouponPackHandler()
  handler.setInitLogicObj(itemsOf([1, 2, 3, 4]), 7)
  // The answer has another order than the configured 1 to 4, gives one id as a text, lacks 4 and
  // brings an unknown 5.
  const couponDefList = [
    { couponDefId: 3, couponAmount: 6, satisfyAmount: 9, type: '1107', couponName: '运费券' },
    { couponDefId: '2', couponAmount: 0.5, satisfyAmount: 0 },
    { couponDefId: 1, couponAmount: 50, satisfyAmount: 199 },
    { couponDefId: 5 }
  ]
  // An answer without `hasRecived` gives null, while one with false is accepted and kept for the
  // update that follows.
  expect(handler.getCouponPackUiObj({ couponDefList })).toBeNull()
  handler.getCouponPackUiObj({ couponDefList, hasRecived: false })
  const { RECEIVED, DONE } = CouponPackHandler._statusImg
  // A count of 2 means held and usable, 0 means used up, and -1 leaves the coupon without a mark
  // or a press. The amount is split at the point: 0.5 becomes "0" and ".5", and 50 has an empty
  // right part.
  expect(handler.updateCouponPackUI({ 1: 2, 2: 0, 3: -1 })?.coupons).toMatchObject([
    { leftCouponAmount: '50', rightCouponAmount: '', couponName: '满199元可用', statusImg: RECEIVED, canPress: true },
    { leftCouponAmount: '0', rightCouponAmount: '.5', couponName: '无金额门槛', statusImg: DONE, canPress: false },
    { couponName: '运费券', statusImg: '', canPress: false }
  ])
  // The ids follow the configured order, without 4, which has no definition, and 5, which isn't
  // configured.
  expect(handler.getCouponReceivedParams()).toBe('1,2,3')
})

async function carePack(firstKey?: number) {
  const store = new CouponPackWidgetStore()
  await store.reLoad(itemsOf([7125, 7126], firstKey), 7203)
  return store
}

test.each(['refuse', 'fail'] as const)('a pack whose load ends with "%s" has failed', async (loss) => {
  await startShop()
  vi.spyOn(console, 'warn').mockReturnValue()
  world[loss](api.GET_COUPON_PACK_INFO)
  expect(await new CouponPackWidgetStore().reLoad(itemsOf([1]), 1)).toBe(false)
})

test('a claimed pack shows on another page without a request, with the links of that page', async () => {
  await startShop()
  const store = await carePack()
  // Loaded before the claim, so this store still shows the pack as unclaimed afterwards.
  const stale = await carePack()
  // Of two claims at once, the second answers false without a request.
  expect(await Promise.all([store.getCouponPackReceived(), store.getCouponPackReceived()])).toEqual([true, false])
  const other = await carePack(50)
  expect(await other.getCouponPackReceived()).toBe(true)
  expect(other.uiObj).toMatchObject({ hasReceived: true, coupons: [{ key: 50, canPress: true }, { key: 51 }] })
  const endpoints = [api.GET_COUPON_PACK_INFO, portable.GET_COUPON_PACK_RECEIVE, api.GET_RECEIVED_LIST]
  // Two requests for the pack come from the two loads before the claim. The third store adds none,
  // neither for its load nor for its claim.
  expect(endpoints.map((endpoint) => world.requests(endpoint).length)).toEqual([2, 1, 1])

  // With the shared memory emptied, the stale store has to ask the service, and its "already
  // claimed" must count as a success.
  couponPackStore.couponPackInfo.clear()
  expect([await stale.getCouponPackReceived(), stale.uiObj.hasReceived], '"already claimed"').toEqual([true, true])
})

// A claim has two steps, and the user may change during either one, so each is held back in turn.
test.each([
  ['the claim', portable.GET_COUPON_PACK_RECEIVE],
  ['the held coupons', api.GET_RECEIVED_LIST]
])('who signs in while %s is on its way gets no copy of the pack', async (_name, endpoint) => {
  const { host } = await startShop()
  const store = await carePack()
  const release = world.hang(endpoint)
  const claim = store.getCouponPackReceived()
  await sent(endpoint)
  host.change({ userId: '10002' })
  // Lets the login store notice the new user before the old user's answer is released.
  await loginStore.checkLogin()
  release()
  await claim
  expect((await carePack()).uiObj.hasReceived).toBe(false)
})

test('the stores of a page know the unlimited coupons of its products, and what is left to exchange', async () => {
  await startShop()
  const [unlimited, exchanges] = [new CouponUnlimitedStore(), new LanCoinExchangeListStore()]
  const { skuId } = goods.speaker
  unlimited.setCouponSkuIds([skuId, goods.cooker.skuId])
  // Two products are asked for but one record is expected, as the cooker has no such coupon.
  await vi.waitFor(() => expect([...unlimited.coupons.values()]).toMatchObject([{ skuId, received: true }]))
  unlimited.remove()

  await exchanges.fetchCouponDefInfo(['7105'])
  // The second call adds to the counts of the first. Ids go in as text or number and come out as
  // text keys, and a count of 0 is kept.
  await exchanges.fetchCouponDefInfo([7104])
  expect(Object.fromEntries(exchanges.couponDefRemainCount)).toEqual({ 7104: { remains: 36 }, 7105: { remains: 0 } })
})
