/*
 * Drives the unlimited coupon page in the simulator and checks what an activation does to the
 * balance and where the page's links lead. Each test sets up a failure or delay in `world` before
 * the press it should affect, presses a label, and waits for the outcome. Request counts are
 * compared beside the visible text, because a press that is ignored and one that sends a second
 * request can look alike on screen. The clock is moved by hand between presses of the same button.
 */
import { screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api, portable } from '../../../simulator/services/catalog'
import { shoppers } from '../../../simulator/services/shop/customers'
import { balanceOf } from '../../../simulator/services/shop/unlimitedBalance'
import { CryptoUtil } from '../../foundation/util/CryptoUtil'

/**
 * Opens the page as user 10002, for whom these tests expect a plan worth 300 and a balance of 0.
 */
const openWithPlan = (prepare?: () => void) => renderScene('UnlimitedActivityAreaPage', { user: '10002', prepare })

/** A button ignores a second press that follows at once. */
const later = () => vi.setSystemTime(Date.now() + 1000)

/**
 * The query matches an element by its own text, which is the sign alone, while `textContent` also
 * takes in nested elements. So "￥" finds the element and "￥300" is what gets compared.
 */
const showsBalance = (text: string) => vi.waitFor(() => expect(screen.getByText('￥').textContent).toBe(text))

test('an activation can be tried again without the time, and runs once however often it is pressed', async () => {
  const { press } = await openWithPlan()
  await screen.findByText('300')
  await showsBalance('￥0')
  world.refuse(api.GET_TIMESTAMP, { once: true })
  const times = () => world.requests(api.GET_TIMESTAMP).length
  // Counted after the page has settled, so that requests made while opening it do not blur the
  // sums below.
  const before = times()
  await press('立即激活')
  await vi.waitFor(() => expect(times()).toBe(before + 1))
  // The button has to be enabled again first, or the next press would be lost and the retry never
  // tested.
  await vi.waitFor(() => expect(screen.getByText('立即激活').closest('[aria-disabled="true"]')).toBeNull())

  // Holding the reply back keeps the activation under way while the button is pressed once more.
  const release = world.hang(api.INFINITE_ACTIVATE)
  later()
  await press('立即激活')
  await vi.waitFor(() => expect(world.requests(api.INFINITE_ACTIVATE)).toHaveLength(1))
  // With the clock moved on, the press is no longer a quick repeat, so what stops it must be the
  // running activation.
  later()
  await press('立即激活')
  release()
  await screen.findByText('激活成功')
  await showsBalance('￥300')
  // One time request for the refused try and one for the successful one. A third would mean that
  // the last press had started another activation.
  expect(times()).toBe(before + 2)
})

test('a plan that was activated without a reply shows in the balance', async () => {
  const { press } = await openWithPlan()
  await showsBalance('￥0')
  world.loseReply(api.INFINITE_ACTIVATE)
  await press('立即激活')
  await showsBalance('￥300')
})

test('a wrong signature credits nothing and closes the popup', async () => {
  // Kept before the spy is set, since the mock calls it. Looking it up on `CryptoUtil` inside the
  // mock would call the mock itself without end.
  const encrypt = CryptoUtil.encryptDESModeECB
  vi.spyOn(CryptoUtil, 'encryptDESModeECB').mockImplementation((text) => encrypt(text, 'otherkey'))
  const { press } = await openWithPlan()
  await press('立即激活')
  await screen.findAllByText('签名校验失败')
  await vi.waitFor(() => expect(screen.queryByText('暂不激活')).toBeNull())
  // Read from the simulated shop rather than the screen, so a stale display cannot hide a credit.
  expect(balanceOf(shoppers.regular)).toBe(0)
})

test('the received coupons open on the tab that lists the unlimited ones', async () => {
  const { press, opened } = await renderScene('UnlimitedActivityAreaPage')
  await press('已领无门槛券')
  await opened('NewCouponListPage')
  // The first list request is the one checked, so opening on another tab and switching afterwards
  // would fail.
  await vi.waitFor(() => expect(world.requests(portable.GET_COUPON_LIST)[0]?.query.couponType).toBe('11'))
})

test('the header stands without a layout, and leads to the movements', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press, opened, reports } = await renderScene('UnlimitedActivityAreaPage', {
    // Refused in `prepare`, because the page asks for its layout while it opens.
    prepare: () => world.refuse(api.GET_WIDGET_CONFIG)
  })
  await screen.findByText('加载失败，请重新加载')
  await showsBalance('￥258')
  expect(screen.queryByText('立即激活')).toBeNull()
  await press('258')
  await opened('PointsDetailPage')
  // The same value is expected on showing and on hiding. Matching against an array also fixes its
  // length, so a further report in this category would fail.
  const value = { balanceplan: 6588, featurepage_id: 9283 }
  await vi.waitFor(() =>
    expect(reports.filter(({ category }) => category.endsWith('activity-infinity'))).toMatchObject([
      { category: 'show-tovramall-activity-infinity', value },
      { category: 'hide-tovramall-activity-infinity', value }
    ])
  )
  await press('支出')
  await screen.findByText('券编号：LD71081000112')
  screen.getByText('30')
})
