/*
 * Runs the automatic coupon offer against a simulated shop, both through the bare store and
 * through the mounted popup. `startShop` sets up the host and the services, and `world` records
 * requests and makes chosen ones fail or be refused. The tests check how often the service is
 * asked, who may claim, and that each offer opens and closes once for its parent.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { people } from '../../../simulator/people'
import { startShop, world } from '../../../simulator/renderScene'
import { portable } from '../../../simulator/services/catalog'
import { unusedCouponsOf } from '../../../simulator/services/shop/coupons'
import { shoppers } from '../../../simulator/services/shop/customers'
import { appConf } from '../../foundation/bridge/appConf'
import { SourceChannel } from '../../foundation/bridge/SourceChannel'
import { loginStore } from '../../shell/login/loginStore'
import { AutoCouponPopup } from './AutoCouponPopup'
import { AutoCouponStore } from './AutoCouponStore'

/**
 * The page types of the recommendation requests so far, in order. They are strings because they
 * are read back from the query.
 */
const askedTypes = () => world.requests(portable.COUPON_RECOMMEND_BY_IDENTITY).map(({ query }) => query.pageType)

/** Mounts the banner and lets its wait pass. */
function mount(props: Partial<AutoCouponPopup['props']> = {}) {
  // The spy has to be there before the render, since the popup starts its timer while mounting.
  const timers = vi.spyOn(globalThis, 'setTimeout')
  render(<AutoCouponPopup page="shoppingcart" {...props} />)
  // Only this timer is hurried: the host's answers need the real ones.
  const wait = timers.mock.calls.findIndex(([, delay]) => delay === 2000)
  // The real timer is cancelled and its callback run by hand, so it cannot fire a second time. If
  // the popup started no such timer, the index is -1, both lookups give undefined and nothing
  // runs.
  clearTimeout(timers.mock.results[wait]?.value)
  timers.mock.calls[wait]?.[0]()
}

test('it asks once a day for each user and screen; a refusal does not count', async () => {
  const { host } = await startShop()
  // A new store for each visit, so that only the mark in storage can hold back a request.
  const visit = (page: string) => new AutoCouponStore(page).fetchAutoCoupon(page)
  world.refuse(portable.COUPON_RECOMMEND_BY_IDENTITY, { once: true })
  // The first cart visit is refused and leaves no mark, the second asks again and is marked, the
  // third is held back. The other two screens have marks of their own, which makes four requests.
  for (const page of ['shoppingcart', 'shoppingcart', 'shoppingcart', 'tab-class', 'search-result']) await visit(page)
  expect(askedTypes()).toEqual(['1', '1', '2', '3'])

  host.change({ userId: '10002' })
  await act(async () => void (await loginStore.checkLogin()))
  await visit('tab-class')
  await visit('tab-class')
  // One millisecond more than 24 hours, enough for the mark of the last visit to lapse.
  vi.setSystemTime(Date.now() + 86_400_001)
  await visit('tab-class')
  expect(askedTypes().slice(4)).toEqual(['2', '2'])
})

test('a visitor who takes the coupon signs in and holds it', async () => {
  const { press, reports } = await startShop({ user: null })
  const [onPop, onClose] = [vi.fn(), vi.fn()]
  mount({ onPop, onClose })
  await screen.findByText('无门槛50')
  screen.getByText('新人专享')
  screen.getByText('全部商品可用,特殊除外')
  await press('领取优惠券')
  // The banner goes before the sign-in is finished, because the popup closes it first.
  expect(screen.queryByText('无门槛50')).toBeNull()
  await press(people.find(({ userId }) => userId === shoppers.newcomer.userId)?.nickName ?? '')
  await screen.findByText('领取成功')
  expect(unusedCouponsOf(shoppers.newcomer)).toMatchObject([{ cmpnId: 7103 }])
  expect([onPop.mock.calls.length, onClose.mock.calls.length]).toEqual([1, 1])
  // No `layoutId` was passed to `mount`, so the report carries the word 'undefined' as a string.
  const value = { page_name: 'shoppingcart', featurepage_id: 'undefined', coupon_id: 7103 }
  expect(reports.filter(({ category }) => category.includes('coupon-recommend'))).toMatchObject(
    ['pop', 'click', 'close'].map((action_type) => ({ action_type, value }))
  )
})

test('a coupon whose claim got no answer is offered again', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press } = await startShop({ prepare: () => void world.fail(portable.GET_COUPON, { once: true }) })
  mount()
  await press('领取优惠券')
  // The unanswered claim removed the daily mark and started the wait anew. `mount` hurried only
  // the first timer, so this banner comes from the second.
  await screen.findByLabelText('领取优惠券')
  await press('领取优惠券')
  await screen.findByText('领取成功')
})

test('a press claims nothing for somebody else who signs in then', async () => {
  // This runs after the shop has closed, when all that was on its way has ended.
  const prepare = () => onTestFinished(() => expect(world.requests(portable.GET_COUPON)).toEqual([]))
  const { host, press } = await startShop({ prepare })
  mount()
  const button = await screen.findByLabelText('领取优惠券')
  host.change({ userId: '' })
  // Fired directly, with nothing awaited since the host changed, so the press lands while the
  // first user's banner is still mounted.
  fireEvent.click(button)
  await press(people.find(({ userId }) => userId === shoppers.regular.userId)?.nickName ?? '')
  // Waits until the other user is really signed in; otherwise the empty list of claims could
  // merely mean that it was checked too early.
  await vi.waitFor(() => expect(loginStore.userInfo?.userId).toBe(shoppers.regular.userId))
})

test('a coupon goes with the user whom it was for', async () => {
  const { host } = await startShop()
  const [onPop, onClose] = [vi.fn(), vi.fn()]
  mount({ onPop, onClose })
  await screen.findByLabelText('领取优惠券')
  host.signIn('')
  await vi.waitFor(() => expect(screen.queryByLabelText('领取优惠券')).toBeNull())
  expect([onPop.mock.calls.length, onClose.mock.calls.length]).toEqual([1, 1])
})

test('the refrigerator never asks', async () => {
  await startShop()
  // The popup creates its own store, so the method is watched on the prototype, and before
  // mounting.
  const fetch = vi.spyOn(AutoCouponStore.prototype, 'fetchAutoCoupon')
  const { sourceChannel } = appConf
  // `appConf` is shared between tests, so the channel is put back.
  onTestFinished(() => void Object.assign(appConf, { sourceChannel }))
  Object.assign(appConf, { sourceChannel: SourceChannel.ANDROID_FRIDGE_X })
  mount()
  expect(fetch).not.toHaveBeenCalled()
})
