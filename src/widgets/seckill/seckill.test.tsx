/*
 * Checks the seckill looks and discounts as plain functions, then the countdown of one item and
 * the loading of the product widget on screen. The first tables call the handler with fixed times.
 * The widget tests run against the simulated shop, count calls of the store's `fetchData` and send
 * page events by hand to play the return to a page.
 */
import { act, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { startShop, world } from '../../../simulator/renderScene'
import { portable } from '../../../simulator/services/catalog'
import { goods } from '../../../simulator/services/samples/goods'
import { EventNames } from '../../foundation/bridge/EventNames'
import { noteServerTime } from '../../foundation/util/serverNow'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { PageLifeEnums, PageTimeStampContext } from '../../shell/page/PageLifeComponent'
import { deviceEvents } from '../../toolkit/events'
import { SecKillItem } from './SecKillItem'
import { SeckillProductWidget } from './SeckillProductWidget'
import { SeckillProductWidgetStore } from './SeckillProductWidgetStore'
import { WidgetHandlerSecKill } from './WidgetHandlerSecKill'

const HOUR = 3_600_000
/**
 * A full second, so adding up to 999 milliseconds stays within it.
 */
const NOW = Date.UTC(2026, 0)
/**
 * Starts `startsIn` milliseconds after NOW, lasts an hour and has stock; `more` replaces single
 * fields.
 */
const campaign = (startsIn: number, more = {}) => ({
  currStartTime: NOW + startsIn,
  currEndTime: NOW + startsIn + HOUR,
  remainStock: 5,
  ...more
})

// The rows stand on both sides of each limit: 73 against 72.5 hours, the very end against one
// second later, a null end against a set one. Sold out is tried with a campaign that is over as
// well, to show which of the two wins.
test.each([
  [campaign(73 * HOUR), { imgTitle: '3天后开抢' }],
  [campaign(72.5 * HOUR), { imgTitle: '72:30:01', titleValue: '后开抢', isTicking: true }],
  [campaign(0), { buttonValue: '去看看', isTicking: true }],
  [campaign(-HOUR), { buttonValue: '立即抢购', imgTitle: '火热抢购中' }],
  [campaign(-HOUR - 1000), { shadeValue: '已结束' }],
  [campaign(-HOUR - 1000, { currEndTime: null }), { buttonValue: '立即抢购' }],
  [campaign(-2 * HOUR, { remainStock: undefined }), { shadeValue: '已抢完' }],
  [campaign(0, { salePrice: 1999.9, seckillPrice: 1499 }), { straightCut: 500.9, straightCutFont: 18 }],
  [campaign(0, { seckillPrice: 49 }), { straightCut: 0 }]
])('%j shows %j', (record, expected) => {
  // The 999 milliseconds show that the time is cut to the second: otherwise campaign(0) would have
  // started and campaign(-HOUR) would be over.
  expect(WidgetHandlerSecKill.getSeckillDataList(record, NOW + 999)).toMatchObject(expected)
})

test.each([
  [75, 100, 7.5],
  [1499, 1999, 7.5],
  [70, 100, 7],
  [7, 100, 0.7],
  [70, 0, undefined],
  [70, undefined, undefined]
])('%d of %s is a discount of %s', (price, listPrice, discount) => {
  // `toBe` is exact, so a float tail that pushes 70 percent up to 71 would fail here.
  expect(WidgetHandlerSecKill._calculateDiscount(price, listPrice)).toBe(discount)
})

test('a campaign counts down to its start, runs then, and follows a new record', () => {
  // The clock is faked before the server's time is noted, so both start from NOW.
  vi.useFakeTimers({ now: NOW })
  noteServerTime(NOW)
  const { rerender } = render(<SecKillItem item={campaign(3000)} />)
  act(() => void vi.advanceTimersByTime(1000))
  screen.getByText('00:00:02后开抢')
  act(() => void vi.advanceTimersByTime(1000))
  // Two of the three seconds are gone. The one that is left already counts as running.
  screen.getByText('立即抢购')
  // A new object makes the item build its view again; the old one would stay on the running look.
  rerender(<SecKillItem item={campaign(-1000, { remainStock: 0 })} />)
  // Once on the button and once over the picture.
  expect(screen.getAllByText('已抢完')).toHaveLength(2)
  vi.useRealTimers()
})

test.each([
  ['configured campaigns', '1', 1],
  ['the current venue', '2', 2]
])('a product of %s opens its page; only a venue is loaded again afterwards', async (_name, recommendType, loads) => {
  const { press } = await startShop()
  // Replaced so that a press is recorded without leaving the widget.
  const jump = vi.spyOn(RouterMapper, 'jump').mockImplementation(vi.fn())
  // The spy still calls the real method, so the products load and the calls can be counted.
  const fetchData = vi.spyOn(SeckillProductWidgetStore.prototype, 'fetchData')
  const onOtherPress = vi.fn()
  const campaignIds = recommendType === '1' ? ['6205'] : []
  render(
    <PageTimeStampContext value={7}>
      <SeckillProductWidget {...{ recommendType, campaignIds, onOtherPress }} contrastType="1" />
    </PageTimeStampContext>
  )
  await press(goods.robot.name)
  expect(jump.mock.calls).toEqual([[{ actionID: 105000, campaignId: 6205 }]])
  // A press on a card must not count as a press on the block around it.
  expect(onOtherPress).not.toHaveBeenCalled()

  vi.spyOn(console, 'warn').mockReturnValue()
  // Refused only after the first load, so a second one brings no products and the last line can
  // show that the old ones stay.
  world.refuse(portable.SECKILL_VENUES_LIST)
  // The time has to match the context value above for the event to reach this page's widget.
  deviceEvents.emit(EventNames.PAGE_LIFE, { time: 7, type: PageLifeEnums.ON_LATER_SHOW })
  // Waits for the latest load to finish, so that a list wrongly emptied by it would be seen.
  await act(() => fetchData.mock.results.at(-1)?.value)
  expect(fetchData).toHaveBeenCalledTimes(loads)
  screen.getByText(goods.robot.name)
})

test('products that failed are asked for again when the page shows again', async () => {
  await startShop()
  vi.spyOn(console, 'warn').mockReturnValue()
  const fetchData = vi.spyOn(SeckillProductWidgetStore.prototype, 'fetchData')
  // Only the first request fails; the one after the page event succeeds.
  world.fail(portable.SECKILL_VENUES_LIST, { once: true })
  render(
    <PageTimeStampContext value={7}>
      <SeckillProductWidget />
    </PageTimeStampContext>
  )
  // The failed load must be over before the page event, or the check for an empty widget would
  // prove nothing.
  await act(() => fetchData.mock.results[0]?.value)
  expect(screen.queryByText(goods.robot.name)).toBeNull()
  deviceEvents.emit(EventNames.PAGE_LIFE, { time: 7, type: PageLifeEnums.ON_LATER_SHOW })
  await screen.findByText(goods.robot.name)
})
