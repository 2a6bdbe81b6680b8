/*
 * Checks the hour tabs at three levels: what the handler shows at a given time, what it answers to
 * a tick after a long sleep, and how the store runs its clock around late replies. The cases share
 * one list of coupons, placed by the hour on a fixed day. The store runs on fake timers with login
 * and network mocked, and real timers return after each case.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { injected } from '../../../foundation/inject/points'
import { httpClient } from '../../../foundation/net/httpClient'
import { loginStore } from '../../../shell/login/loginStore'
import { CouponTimingHandler, status } from './CouponTimingHandler'
import { CouponTimingStore } from './CouponTimingStore'

/**
 * Months count from zero, so this is 5 March, local time. Fractions are allowed: at(11.75) is a
 * quarter to twelve.
 */
const at = (hour: number) => new Date(2030, 2, 5).getTime() + hour * 3_600_000
const coupon = (couponDefId: number, from: number, until: number) => ({
  couponDefId,
  beginTimeStamp: at(from),
  endTimeStamp: at(until)
})
/**
 * This coupon and the next two must leave no trace: no expected text names hour 13 or 12.
 */
const endsBeforeItBegins = coupon(8, 13, 9)
const withoutEnd = { ...coupon(7, 12, 13), endTimeStamp: undefined }
const withoutTimes = { couponDefId: 9 }
/**
 * The list is out of order, while the tabs are expected by rising start.
 */
const goodCoupons = [coupon(4, 20, 22), coupon(1, 10, 12), coupon(2, 11, 11.5), coupon(3, 14, 15)]
const couponDefList = [...goodCoupons, endsBeforeItBegins, withoutEnd, withoutTimes]
const { COMMON, NOSTART, TIMEOUT, RECEIVED } = status

afterEach(() => void vi.useRealTimers())

// Three tabs are the most expected at once: at 9.5 the one for 20 is left out. At 11 the tab for
// 10 gives way although coupon 1 runs until 12, and it does not return at 11.75, when coupon 2 is
// over. At 23 nothing is left to come, so the last tab stays with a coupon that has timed out.
test.each([
  [9.5, '05日10点即将开抢 05日11点即将开抢 05日14点即将开抢', NOSTART],
  [10, '05日10点热抢中 05日11点即将开抢 05日14点即将开抢', COMMON],
  [11, '05日11点热抢中 05日14点即将开抢 05日20点即将开抢', COMMON],
  [11.75, '05日14点即将开抢 05日20点即将开抢', NOSTART],
  [21, '05日20点热抢中', undefined],
  [23, '05日20点热抢中', TIMEOUT]
])('at %d o’clock the tabs are %s', (hour, texts, firstStatus) => {
  const handler = new CouponTimingHandler()
  handler.getCouponPackUiObj({ couponDefList })
  const tabs = handler.getNowSelctList(at(hour))
  expect(tabs.map((tab) => tab.tabText + tab.tabStatusText).join(' ')).toBe(texts)
  expect(tabs[0]?.itemList[0]?.itemStatus).toBe(firstStatus)
})

test.each([
  ['through the start of the first hour', 9.5, 10.5, '05日10点热抢中'],
  ['through all of the first hour', 9.5, 12.5, '05日14点即将开抢'],
  ['through the start of the second hour', 10.5, 14.5, '05日14点热抢中'],
  ['through all of the second hour', 10.25, 11.75, '05日14点即将开抢']
])('a phone that slept %s shows the right tabs at the next tick', (_name, before, after, text) => {
  const handler = new CouponTimingHandler()
  handler.getCouponPackUiObj({ couponDefList })
  // The tabs from before the sleep get a single tick with the time after it. From 9.5 to 12.5
  // coupons 1 and 2 both begin and end unseen, and the rebuild must open with 14.
  const { next } = handler.getTick(handler.getNowSelctList(at(before)), at(after))
  const [first] = handler.getNowSelctList(at(after))
  expect([next, `${first?.tabText}${first?.tabStatusText}`]).toEqual(['rebuild', text])
})

function visitAt(time: number) {
  vi.useFakeTimers({ now: time })
  // A signed-out user spares the store the question about held coupons, so the mocked get only has
  // to serve the pack.
  vi.spyOn(loginStore, 'checkLogin').mockResolvedValue({ isLogin: false } as never)
  vi.spyOn(httpClient, 'get').mockResolvedValue({ mobBaseRes: { code: 100, result: { couponDefList } } } as never)
  return new CouponTimingStore()
}

test('one clock moves the tabs on, and a claim marks its own coupon wherever that stands by then', async () => {
  // The tabs start as 10, 11 and 14. The claim of coupon 3 is still open when the clock passes 11
  // and they become 11, 14 and 20, so the mark has to land on the second tab.
  const store = visitAt(at(11) - 2000)
  let answer = (_reply: unknown) => {}
  const reply = new Promise((resolve) => {
    answer = resolve
  })
  vi.spyOn(injected.http, 'fetch').mockReturnValue(reply as never)
  await store.reLoad(1)
  const claim = store.earnCoupon(3)
  await vi.advanceTimersByTimeAsync(2000)
  answer({ mobBaseRes: { code: 100 } })
  expect(await claim).toBe('claimed')
  expect(store.nowShowList.map(({ itemList }) => itemList[0]?.itemStatus)).toEqual([COMMON, RECEIVED, NOSTART])

  // This ends one second after 11:30, when coupon 2 runs out and the tabs are rebuilt with 14 in
  // front. The mark must outlive that rebuild, and a single timer shows that the earlier interval
  // was cleared.
  await vi.advanceTimersByTimeAsync(1_801_000)
  expect(store.couponList).toMatchObject([{ couponDefId: 3, itemStatus: RECEIVED }])
  expect(vi.getTimerCount()).toBe(1)
})

test('a reply that arrives after the widget has gone starts no clock', async () => {
  const store = visitAt(at(10))
  const load = store.reLoad(1)
  // The load is still waiting for the pack here, so its reply finds itself overtaken.
  store.stop()
  await load
  expect(vi.getTimerCount()).toBe(0)
})
