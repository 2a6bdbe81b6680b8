/*
 * Runs the coupon page against a simulated shop, mostly as a whole scene, and a few times its
 * parts alone. The tests change coupons in the shop, hold back or fail single endpoints, and then
 * look at what the shopper sees and which requests were sent. Replies that are held back are
 * released by hand, which makes the order of events certain.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react'
import { createRef } from 'react'
import { expect, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../simulator/renderScene'
import { portable } from '../../../simulator/services/catalog'
import { grantCoupon, unusedCouponsOf } from '../../../simulator/services/shop/coupons'
import { shoppers } from '../../../simulator/services/shop/customers'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { couponStatus } from '../../foundation/enums/CouponEnums'
import { noteChange } from '../../foundation/stores/changes'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { NewCouponHandler } from '../records/NewCouponHandler'
import { CouponListStore } from './CouponListStore'
import { MessageReminderBar } from './MessageReminderBar'
import Scene from './NewCouponListPage'

const open = (prepare?: () => void) => renderScene('NewCouponListPage', { user: '10002', prepare })
/**
 * Waits for the name to appear and limits further searches to that card, since the captions on
 * cards repeat.
 */
const cardOf = (name: string) =>
  vi.waitFor(() => within(screen.getByText(name).closest('[data-testid=coupon]') as HTMLElement))
const use = async (name: string) => fireEvent.click((await cardOf(name)).getByText('使用'))
/**
 * The names in the order on screen, so a comparison checks the sorting as well as the content.
 */
const names = () => screen.queryAllByText(/^全场满/).map(({ textContent }) => textContent)
/**
 * Adds a second coupon to the one the shopper already holds, as sorting and folding need two.
 */
const holdTwo = () => void grantCoupon(shoppers.regular, 7102)
/**
 * Waits until the endpoint has had exactly this many requests since the start; earlier ones count
 * too.
 */
const asked = (endpoint: Parameters<typeof world.requests>[0], count: number) =>
  vi.waitFor(() => expect(world.requests(endpoint)).toHaveLength(count))

test('the latest order wins over a load under way, and only one card is unfolded', async () => {
  const { press } = await open(holdTwo)
  await cardOf('全场满1000减80')
  // Holds back just the next reply. The second order is answered at once and overtakes the first.
  const answer = world.hang(portable.GET_COUPON_LIST, { once: true })
  await press('即将过期')
  await asked(portable.GET_COUPON_LIST, 2)
  // The old cards must be gone while the new order loads.
  expect(names()).toEqual([])
  await press('金额大小')
  await vi.waitFor(() => expect(names()).toEqual(['全场满3000减300', '全场满1000减80']))
  // The overtaken reply comes in now and must leave the list as it is.
  await act(async () => answer())
  expect(names()).toEqual(['全场满3000减300', '全场满1000减80'])

  // Reads the four digits after "LD" from each visible number, which tells which cards are open.
  const unfolded = () => screen.queryAllByText(/券编号/).map(({ textContent }) => textContent?.match(/LD(\d{4})/)?.[1])
  // Opens the first card, then the second, which folds the first. The second is then closed by its
  // own button. The last step shows that a closed card is forgotten: if it were still remembered,
  // opening the first would unfold the second again.
  for (const [place, shown] of [
    [0, ['7102']],
    [1, ['7101']],
    [1, []],
    [0, ['7102']]
  ] as const) {
    fireEvent.click(screen.getAllByAltText('使用说明')[place] as HTMLElement)
    expect(unfolded()).toEqual(shown)
  }
})

test.each([
  [couponStatus.COUPON_OVERDUE, '你来晚啦，该优惠券已过期'],
  [couponStatus.COUPON_USE, '该优惠券已使用']
])('a coupon for members, and one that has the status %i meanwhile, open nothing', async (status, words) => {
  const { press, top } = await open(() => grantCoupon(shoppers.regular, 7302))
  await use('会员满500减60')
  await screen.findByText('该券仅限ZODA会员专享')
  // The members' coupon is refused before its status is asked for.
  expect(world.requests(portable.GET_COUPON_STATUS)).toEqual([])

  // Changes the shop behind the list's back, so the card still looks usable when it is pressed.
  for (const coupon of unusedCouponsOf(shoppers.regular)) coupon.status = status
  await use('全场满1000减80')
  await screen.findByText(words)
  await press('我知道了')
  // Confirming loads the list again, and by now no coupon is unused.
  await screen.findByText('没有相关优惠券')
  expect(top().scene).toBe('NewCouponListPage')
})

// Holds the membership reply until after the press. A check that took the missing answer for "no
// member" would show the refusal, and no status would be requested.
test('a member’s own coupon waits for a slow membership', async () => {
  let answer = () => {}
  const prepare = () => {
    answer = world.hang(portable.GET_MEMBERSHIP_BASE_INFO)
  }
  await renderScene('NewCouponListPage', { user: shoppers.member.userId, prepare })
  await use('会员满500减60')
  answer()
  await asked(portable.GET_COUPON_STATUS, 1)
  expect(screen.queryByText('该券仅限ZODA会员专享')).toBeNull()
})

test('a status that arrives after the shopper went on opens nothing', async () => {
  const { press, opened, top } = await open(() => grantCoupon(shoppers.regular, 7105))
  const answer = world.hang(portable.GET_COUPON_STATUS)
  // Spied on without a replacement, so the real jump still runs and has to decide for itself.
  const jump = vi.spyOn(RouterMapper, 'jump')
  await use('扫拖机器人200元券')
  await asked(portable.GET_COUPON_STATUS, 1)
  await press('优惠券使用记录')
  await opened('CouponListPage')
  answer()
  // Proves that the late reply was handled. Without this wait the last check could pass simply
  // because nothing had happened yet.
  await vi.waitFor(() => expect(jump.mock.lastCall?.[0]).toMatchObject({ actionID: 102001 }))
  await screen.findAllByText('没有相关优惠券')
  expect(top().scene).toBe('CouponListPage')
})

test('a coupon that an order has used is gone when the list shows again', async () => {
  const { press, opened } = await open(holdTwo)
  await cardOf('全场满1000减80')
  await press('优惠券使用记录')
  await opened('CouponListPage')
  for (const coupon of unusedCouponsOf(shoppers.regular).slice(0, 1)) coupon.status = couponStatus.COUPON_USE
  // Announced while the history page is on top, so the reload has to be made up for when the list
  // shows again.
  act(() => noteChange('orders'))
  act(() => NavigationHelper.pop())
  await opened('NewCouponListPage')
  await vi.waitFor(() => expect(names()).toEqual(['全场满1000减80']))
})

// The test announces no change here: choosing to see the history must do so itself, or the spent
// coupon would still stand there on return.
test('a spent coupon is gone when the shopper comes back from where it went', async () => {
  const { press, opened } = await open(holdTwo)
  await cardOf('全场满3000减300')
  for (const coupon of unusedCouponsOf(shoppers.regular).slice(0, 1)) coupon.status = couponStatus.COUPON_USE
  await use('全场满3000减300')
  await press('去查看')
  await opened('CouponListPage')
  act(() => NavigationHelper.pop())
  await opened('NewCouponListPage')
  await vi.waitFor(() => expect(names()).toEqual(['全场满1000减80']))
})

// The key and the button send the same code in one turn, and the endpoint fails. One request may
// go out, and afterwards the sheet is closed and the message stands in its place.
test('one exchange at a time, and one without a reply says so in words', async () => {
  const { press } = await open()
  await cardOf('全场满1000减80')
  world.fail(portable.EXCHANGE_COUPON)
  await press('兑换优惠券')
  const field = await screen.findByPlaceholderText('请输券码')
  fireEvent.change(field, { target: { value: 'LANDUO30' } })
  fireEvent.keyDown(field, { key: 'Enter' })
  // In the same turn, before the reply has closed the dialog.
  fireEvent.click(screen.getByText('确定'))
  await screen.findByText('请求失败,请重试')
  expect(world.requests(portable.EXCHANGE_COUPON)).toHaveLength(1)
  expect(screen.queryByPlaceholderText('请输券码')).toBeNull()
})

// The index of 3 must not select an order: the refused request and the one after the retry carry
// the same `couponType`.
test('inside the refrigerator’s home it starts on all coupons, and a failed load can be tried again', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press } = await renderScene('NewCouponListPage', {
    params: { index: 3, hideBackIcon: true },
    prepare: () => world.refuse(portable.GET_COUPON_LIST, { once: true })
  })
  await press('重新加载')
  await cardOf('全场满1000减80')
  expect(world.requests(portable.GET_COUPON_LIST).map(({ query }) => query.couponType)).toEqual(['11', '11'])
})

// Drawn directly and not through the router, so that the test itself calls the tab's show and hide
// through the ref.
test('inside the refrigerator’s home it reports its place there, and only when its tab comes and goes', async () => {
  const { reports } = await startShop({ user: '10002' })
  const scene = createRef<InstanceType<typeof Scene>>()
  const reported = () => reports.filter(({ category }) => category.endsWith('side-coupon'))
  render(<Scene ref={scene} index={3} hideBackIcon categoryNew="side-coupon" />)
  await cardOf('全场满1000减80')
  // Drawing and loading alone must not count as a visit.
  expect(reported()).toEqual([])
  scene.current?.onTabRouterShow()
  scene.current?.onTabRouterHide()
  await vi.waitFor(() =>
    expect(reported()).toMatchObject([
      { category: 'show-tovramall-side-coupon', value: { index: 3 } },
      { category: 'hide-tovramall-side-coupon', value: { index: 3 } }
    ])
  )
})

test('only a load that succeeds can say that there is no coupon', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  await startShop({ user: '10003' })
  const store = new CouponListStore(new NewCouponHandler())
  // Reads `noCoupon` right after the load has settled, whether it succeeded or not.
  const noCouponAfterLoad = () => act(() => store.fetchCouponList(0).then(() => store.noCoupon))
  world.refuse(portable.GET_COUPON_LIST, { once: true })
  // The entries are evaluated in order: before any load, after the refused one, and after the one
  // that succeeds with an empty list. Only the last may be true.
  expect([store.noCoupon, await noCouponAfterLoad(), await noCouponAfterLoad()]).toEqual([false, false, true])
  grantCoupon(shoppers.newcomer, 7102)
  expect(await noCouponAfterLoad()).toBe(false)
})

// Nothing reloads the page here; the coupons have to come from the list's own reaction to the
// sign-in.
test('a visitor is asked to sign in, and then sees their coupons', async () => {
  const { press } = await renderScene('NewCouponListPage', { user: null })
  await screen.findAllByText('请先登录')
  await press('陈家明')
  await cardOf('全场满1000减80')
})

test('the reminder shows while service messages are off, and remembers the day on which it was closed', async () => {
  // The items are text inside text, as the bar parses them in a second step. The main switch is
  // on, so `serviceMessage` alone calls for the reminder.
  const settings = JSON.stringify({ mainSwitch: true, itemSettings: JSON.stringify({ serviceMessage: false }) })
  const ask = vi.spyOn(NativeInterface, 'getMessageCenterSettingParam').mockImplementation((tell) => tell?.(settings))
  const { press } = await open()
  await screen.findByText('开启消息通知，接收优惠券过期提醒')
  await press('关闭')
  expect(screen.queryByText('去开启')).toBeNull()

  // Draws a fresh bar beside the page, which has to go by what was stored, not by state left over.
  const drawAgain = () => act(async () => void render(<MessageReminderBar userId="10002" />))
  await drawAgain()
  // Still the one call from the page: the stored day ended the check before the host was asked.
  expect(ask).toHaveBeenCalledTimes(1)
  // Moves the clock on by 24 hours, so the stored day no longer matches.
  vi.setSystemTime(Date.now() + 86_400_000)
  await drawAgain()
  await screen.findByText('去开启')
})
