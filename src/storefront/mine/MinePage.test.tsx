/*
 * Tries the mine page against a simulated shop, in part through a MineStore alone and in part
 * through the rendered MineNewPage scene. Through world the tests replace, refuse or hang single
 * services and move the clock, then look at counts, tiles, the birthday and the reports sent.
 * Tests of the bare store begin with openStore, which starts the shop first.
 */
import { screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../simulator/renderScene'
import { portable } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { BIRTHDAY_GIFT_LAYOUT, birthdayOf } from '../../../simulator/services/shop/birthdays'
import { couponsOf } from '../../../simulator/services/shop/coupons'
import { shoppers } from '../../../simulator/services/shop/customers'
import { DAY } from '../../../simulator/services/world'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { MineStore } from './MineStore'

/**
 * The membership is loaded before the store is handed out, in the same order as on the page, which
 * awaits it before asking about the birthday.
 */
async function openStore(options?: Parameters<typeof startShop>[0]) {
  const shop = await startShop(options)
  await identityStore.getPlusMemberType(true)
  return { ...shop, store: new MineStore() }
}

const counts = (store: MineStore) => store.orderList.map(({ count }) => count)
/**
 * A count of 100 comes out as '99+' while 99 stays a number. The status may be a number or a
 * string: '9' finds its entry just as 1 does.
 */
const summary = succeed([
  { status: 1, count: 100 },
  { status: '9', count: 99 },
  { status: -4, count: 0 }
])

test('counts are shown capped, survive a failure, and go with their user', async () => {
  const { store, host } = await openStore()
  const listener = store.addLoginListener()
  // Only the first load gets this summary. The second is refused, so the counts expected after it
  // must be left from the first.
  world.replace(
    serve(portable.GET_ORDERSUMMARY_MINE, () => summary),
    { once: true }
  )
  await store.fetchData()
  world.refuse(portable.GET_ORDERSUMMARY_MINE)
  // Two coupons remain, and the second load has to show them although the order summary fails in
  // it.
  couponsOf(shoppers.member).length = 2
  await store.fetchData()
  expect([counts(store), store.orderNavList[0]?.number]).toEqual([['99+', 99, 0, 0, 0], 2])
  expect(await store.getUserBirthdayInfo()).toBe(true)

  host.change({ userId: '' })
  await loginStore.checkLogin()
  // The counts are cleared some time after the login check, so the test waits for them.
  await vi.waitFor(() => expect(counts(store)).toEqual([0, 0, 0, 0, 0]))
  expect([store.upperRightEntrance.visible, store.serverList[3]?.title]).toEqual([false, '在线客服'])
  listener.remove()
})

test('a reply for the user before is dropped', async () => {
  const { store, host } = await openStore()
  world.replace(
    serve(portable.GET_ORDERSUMMARY_MINE, async () => {
      // The user changes while the request is being answered, so the summary belongs to the former
      // shopper by the time it arrives.
      host.change(shoppers.regular)
      await loginStore.checkLogin()
      return summary
    })
  )
  await store.fetchData()
  expect(counts(store)).toEqual([0, 0, 0, 0, 0])
})

test('a pull during a load shows the newer counts, and they stay', async () => {
  const { store } = await openStore()
  const release = world.hang(portable.GET_ORDERSUMMARY_MINE, { once: true })
  const late = store.fetchData()
  // The first request must have gone out before the service is replaced, or it would get the new
  // summary instead of hanging.
  await vi.waitFor(() => expect(world.requests(portable.GET_ORDERSUMMARY_MINE)).toHaveLength(1))
  world.replace(serve(portable.GET_ORDERSUMMARY_MINE, () => summary))
  await store.pullRefresh()
  release()
  await late
  expect(counts(store)).toEqual(['99+', 99, 0, 0, 0])
})

test('the tiles come from the stored copy, and a list that is too short changes nothing', async () => {
  const { store } = await openStore()
  await store.initPage()
  world.replace(serve(portable.GET_MEMBERSETTING_MINE, () => succeed([{ mainTitle: '一' }, { mainTitle: '二' }])))
  // A new store shares no fields with the first, so the tiles have to reach it through storage.
  const next = new MineStore()
  await next.initPage()
  expect(next.memberCardList.map(({ subtitle }) => subtitle)).toEqual(['连签3天翻倍赚', '好券好物随心换'])
})

test("a final birthday is asked for once, and counts by the server's month", async () => {
  const { store } = await openStore()
  // With false as the answer the birthday is final: the three calls in this test make one request
  // to each of the two services.
  world.replace(serve(portable.CHECK_INFO_MODIFY, () => succeed(false)))
  expect([await store.getUserBirthdayInfo(), await store.getUserBirthdayInfo()]).toEqual([true, true])
  // No month is longer than 31 days, so 32 days lead out of the current one from any date.
  world.clock.advance(32 * DAY)
  await store.getUserBirthdayInfo()
  expect(store.upperRightEntrance.visible).toBe(false)
  expect([portable.CHECK_INFO_MODIFY, portable.USER_BASE_INFO].map((one) => world.requests(one).length)).toEqual([1, 1])
})

test('who is no member gets no gift in the month of the birthday', async () => {
  const { store } = await openStore({ user: shoppers.regular.userId })
  // Months count from 0, so this is the ninth of March next year.
  world.clock.set(new Date(new Date().getFullYear() + 1, 2, 9).getTime())
  expect(await store.getUserBirthdayInfo()).toBe(false)
})

test('on the birthday a popup leads to the gift', async () => {
  // setDate changes only the day and returns the timestamp, so the member's birthday has to fall
  // in the current month of the simulated clock.
  const prepare = () => world.clock.set(new Date().setDate(birthdayOf(shoppers.member)?.getDate() ?? 0))
  const { press, opened, top, reports } = await renderScene('MineNewPage', { prepare })
  await press('查看活动')
  await opened('SpecialPage')
  expect(top().params).toMatchObject({ layoutId: BIRTHDAY_GIFT_LAYOUT })
  expect(reports.findLast(({ category }) => category.endsWith('gifts_coins'))?.value).toEqual({
    layoutid: BIRTHDAY_GIFT_LAYOUT
  })
})

test("the member's dialog hands the contact to the mini-program, and tells of its close once", async () => {
  const { press, reports, host } = await renderScene('MineNewPage')
  await press('专属客服')
  // The dialog opens after a short delay, so its greeting is awaited before the second press,
  // which is meant for the dialog.
  await screen.findByText('Hi，林晓雨')
  await press('专属客服')
  await vi.waitFor(() => expect(JSON.stringify(host.pages.stack.at(-1)?.describe())).toContain('113004'))
  expect(reports.filter(({ category }) => category === 'close-tovramall-me-custservice')).toHaveLength(1)
})

test('who is signed in is never invited to, though the membership can’t be read', async () => {
  await renderScene('MineNewPage', { prepare: () => world.refuse(portable.GET_MEMBERSHIP_BASE_INFO) })
  await screen.findByText('林晓雨')
  await screen.findByText(/台智能设备$/)
  screen.getByText('当前澜币:--')
})

test('orders and devices are counted while the membership is slow', async () => {
  let answer = () => {}
  const prepare = () => {
    // The reply is held back until the devices are on screen and the orders have been requested.
    // If the page waited for the membership, the test would stop before answer is called.
    answer = world.hang(portable.GET_MEMBERSHIP_BASE_INFO)
  }
  await renderScene('MineNewPage', { prepare })
  await screen.findByText('3 台智能设备')
  await vi.waitFor(() => expect(world.requests(portable.GET_ORDERSUMMARY_MINE)).not.toEqual([]))
  answer()
  await screen.findByText('当前澜币:3680')
})

test('the tip about the gift stands until it is pressed', async () => {
  const { store } = await openStore()
  expect(await store.showBirthdayGiftNewTip()).toBe(true)
  await store.clickBirthdayGiftNewTip()
  // Asked of a new store, so the press must have been remembered outside the old one.
  expect(await new MineStore().showBirthdayGiftNewTip()).toBe(false)
})
