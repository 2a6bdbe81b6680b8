/*
 * Sends the app to the background and back, with or without a day in between, and checks that
 * pages load anew. The first table looks at what is shown, the second at requests that fail. A
 * failed reload must stay silent and be tried again at a later return, even if no more time has
 * passed.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api, portable } from '../../../simulator/services/catalog'
import { reportAppState } from '../../toolkit/appState'
import { Toast } from '../overlay/Toast'

const DAY = 86_400_000

/**
 * The clock moves between the two states, so the page finds the whole span gone when it is active
 * again.
 */
const comeBack = (time = 0) =>
  act(async () => {
    reportAppState('background')
    vi.setSystemTime(Date.now() + time)
    reportAppState('active')
  })

test.each([
  ['the home page', 'HomePage', '限量100件'],
  ['the venue of the seckills', 'SeckillVenuesPage', '抢购中'],
  ['the countdown days', 'CountdownDayPage', /就在今天哦/],
  ['a list', 'OrderListPage', '待支付定金'],
  ['an order to pay', 'OrderDetail', '待支付']
] as const)('a day in the background makes %s load anew', async (_name, scene, yesterday) => {
  await renderScene(scene)
  await screen.findAllByText(yesterday)
  await comeBack(DAY)
  await vi.waitFor(() => expect(screen.queryByText(yesterday)).toBeNull())
})

test.each([
  ['the time', 'HomePage', api.GET_TIMESTAMP],
  ['a layout', 'HomePage', api.GET_WIDGET_CONFIG],
  ['a list', 'OrderListPage', api.GET_ORDER_LIST],
  ['a list that covers the screen at first', 'NewCouponListPage', portable.GET_COUPON_LIST],
  ['the countdown days', 'CountdownDayPage', api.COUNT_DOWN_LIST],
  ['a coupon for coins', 'CreditsExchangePage', api.GET_LANCOIN_EXDETAIL],
  ['a product', 'DetailsPage', api.PRODUCT_DETAIL],
  ['the product of an unlimited coupon', 'CouponDetailsPage', api.PRODUCT_DETAIL],
  ['a product for groups', 'ProductDetail', api.GROUP_PURCHASE_PRODUCT_DETAIL],
  ['the open groups', 'ProductDetail', api.CURRENT_GROUP_PURCHASE_LIST],
  ['a group', 'GroupPurchaseDetail', api.GROUP_PURCHASE_DETAIL],
  ['the order of a group', 'OrderDetail', api.ORDER_DETAIL]
] as const)(
  '%s that can’t be loaded anew stays without a word, until the next show',
  async (_name, scene, endpoint) => {
    await renderScene(scene)
    const asked = () => world.requests(endpoint).length
    // A return without a gap comes first. The spies are set only after it, so they don't count
    // what the first load may show.
    await comeBack()
    await vi.waitFor(() => expect(asked()).toBeGreaterThan(0))
    const toast = vi.spyOn(Toast, 'show')
    const cover = vi.spyOn(globalThis, 'showGlobalLoading')
    const before = asked()
    // The endpoint fails from here until `mend` is called, which covers the reload after the day
    // away.
    const mend = world.fail(endpoint)
    await comeBack(DAY)
    await vi.waitFor(() => expect(asked()).toBeGreaterThan(before))
    mend()
    const failed = asked()
    // Repeated, as the failed attempt may not have settled at the first return. No time passes
    // here, so a new request shows that the page still counts as outdated.
    await vi.waitFor(async () => {
      await comeBack()
      expect(asked()).toBeGreaterThan(failed)
    })
    // Neither a toast nor the loading cover may have shown, during the failure or the retry.
    expect([toast.mock.calls, cover.mock.calls]).toEqual([[], []])
  }
)
