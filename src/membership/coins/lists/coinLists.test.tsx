/*
 * Checks the coin lists at three levels: the grouping by month as a plain function, two list pages
 * rendered against the simulated shop, and the coupon store without any page. Failures are set up
 * through `world`, which also records the requests that the assertions count.
 */
import { act, screen } from '@testing-library/react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../../simulator/renderScene'
import { api } from '../../../../simulator/services/catalog'
import { serve, succeed } from '../../../../simulator/services/route'
import { EventNames } from '../../../foundation/bridge/EventNames'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { deviceEvents } from '../../../toolkit/events'
import { LanCoinCouponStore } from '../centre/LanCoinCouponStore'
import { handleLancoinListByMonth } from './monthLines'

test('an entry joins its month, also after other months', () => {
  // Date counts months from 0, hence the subtraction: 6 becomes 5, which is June.
  const entry = (name: string, month: number) => ({ name, points: 1, date: new Date(2024, month - 1, 1).getTime() })
  // June, May, June: 'c' must join 'a' under the first title, not open a second June.
  const lines = handleLancoinListByMonth([entry('a', 6), entry('b', 5), entry('c', 6)])
  expect(lines.map(({ name }) => name)).toEqual(['2024年6月', 'a', 'c', '2024年5月', 'b'])
})

test('a balance without a reply raises the bar, and a failed list is asked for again with its filter', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press } = await renderScene('TovraCoinListPage', {
    // Just the first balance request fails, so the refresh below can succeed.
    prepare: () => world.fail(api.MEMBER_GET_POINTS_BALANCE, { once: true })
  })
  await screen.findByText('--')
  await press('刷新')
  await screen.findByText('3680')
  expect(screen.queryByTestId('status-dataError')).toBeNull()

  await screen.findByText('+25')
  // The refusal meets the request that the change of filter sends, and the retry carries no filter
  // of its own.
  world.refuse(api.MEMBER_GET_POINTS_DETAIL, { once: true })
  await press('消耗')
  await press('重新加载')
  await screen.findByText('订单号：LD8800900312')
  // Two negative amounts and no '+25' prove that the retry still asked for what was spent.
  expect(screen.getAllByText(/^[+-]\d+$/).map((amount) => amount.textContent)).toEqual(['-100', '-30'])
})

test('a balance of nothing is no error', async () => {
  await renderScene('TovraCoinListPage', { user: '10003' })
  await screen.findByText('暂无澜币明细')
  // A balance of 0 taken for a failure would raise the error bar, which the next line rules out.
  expect(world.requests(api.MEMBER_GET_POINTS_BALANCE)).toHaveLength(1)
  expect(screen.queryByTestId('status-dataError')).toBeNull()
})

test('the older list opens on the tab that is asked for, and says once that it goes', async () => {
  const { press, opened } = await startShop()
  const heard = vi.fn()
  const subscription = deviceEvents.addListener(EventNames.COMPONENT_WILL_UNMUONT, heard)
  onTestFinished(() => subscription.remove())
  act(() => NavigationHelper.open('LanCoinDetailListPage', { index: 2 }))
  await opened('LanCoinDetailListPage')
  await screen.findAllByText('-100')
  expect(screen.getByRole('tab', { selected: true }).textContent).toBe('支出')
  await press('返回')
  // The whole list of calls is compared, so a second announcement would fail the test.
  await vi.waitFor(() => expect(heard.mock.calls).toEqual([[{ page: 'LanCoinDetailListPage', params: {} }]]))
})

test('a later page of coupons names the last one before it, and an empty page is the end', async () => {
  const coupon = { couponName: '券', redeemPoint: 1, couponAmount: 2, totalJoinCount: 0 }
  // The ids run from 501 to 510, so the second request must carry 510 as `currentId`.
  const ten = Array.from({ length: 10 }, (_, place) => ({ ...coupon, couponDefId: 501 + place }))
  await startShop()
  world.replace(serve(api.GET_LANCOIN_COUPON, ({ query }) => succeed(query.pageNum === '1' ? ten : [])))
  const store = new LanCoinCouponStore()
  await store.fetchCouponList()
  await store.loadMore()
  // The page before was empty, so this call must send nothing.
  await store.loadMore()
  // Matching an array also checks its length: a third request would fail here.
  expect(world.requests(api.GET_LANCOIN_COUPON).map(({ query }) => query)).toMatchObject([
    { dataStatus: '1', pageNum: '1', rows: '10' },
    { dataStatus: '0', currentId: '510', pageNum: '2', rows: '10' }
  ])
})
