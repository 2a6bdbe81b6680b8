/*
 * Runs the coin zone against the simulated shop, partly through its store alone and partly as a
 * page opened over another screen. The tests cover signing in, the calendar that opens by itself,
 * the reminder, sharing, the dialog that holds up a leaving, and a declined login. Most page tests
 * start from `openZone`; `world` delays, replaces or refuses replies and records requests, and the
 * device storage shows what was remembered.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { startShop, world } from '../../../../simulator/renderScene'
import { api, portable } from '../../../../simulator/services/catalog'
import { serve, succeed } from '../../../../simulator/services/route'
import { bookCoins } from '../../../../simulator/services/shop/coins'
import { shoppers } from '../../../../simulator/services/shop/customers'
import { signIn } from '../../../../simulator/services/shop/signIns'
import { nativeShareManager } from '../../../foundation/bridge/nativeShareManager'
import { storageUtil } from '../../../foundation/storage/storageUtil'
import { loginStore } from '../../../shell/login/loginStore'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { pressBackKey } from '../../../toolkit/backKey'
import { keyValueStore } from '../../../toolkit/keyValueStore'
import { LanCoinZoneStore } from './LanCoinZoneStore'

/**
 * The fallback answers undefined, which the tests read as nothing having been stored.
 */
const stored = (key: string) => storageUtil.load(key, () => undefined)
/**
 * `void` drops the result of the key press, and the async `act` lets the updates that follow
 * settle.
 */
const back = () => act(async () => void pressBackKey())

/** The zone over another screen, for a newcomer who has signed in today. */
async function openZone(prepare?: () => void) {
  const shop = await startShop({ user: '10003', prepare })
  // Comes before the page opens, so that its first load already finds the day signed.
  signIn(shoppers.newcomer)
  act(() => NavigationHelper.open('LanCoinZonePage'))
  await shop.opened('LanCoinZonePage')
  return shop
}

// The last number is the count of page loads: two come from the test itself, and a refusal without
// a reason adds one reload.
test.each([
  ['without a reason reloads once', { result: false }, 3],
  ['with a reason changes nothing', { result: false, remark: '账号异常' }, 2]
])('of two loads one signs in, and a refusal %s', async (_name, answer, loads) => {
  await startShop({ prepare: () => world.replace(serve(portable.USER_SIGNIN, () => succeed(answer))) })
  vi.useFakeTimers()
  const store = new LanCoinZoneStore()
  store.fetchSignInfo()
  store.fetchSignInfo()
  await vi.waitFor(() => expect(world.requests(portable.USER_SIGNIN)).not.toEqual([]))
  // Leaves five seconds for further sign-ins or reloads to turn up before they are counted.
  await act(() => vi.advanceTimersByTimeAsync(5000))
  expect(world.requests(portable.USER_SIGNIN)).toHaveLength(1)
  expect(world.requests(portable.GET_SIGN_PAGE_INFO)).toHaveLength(loads)
})

test('a load that began before today was signed does not take the day back', async () => {
  await startShop()
  const store = new LanCoinZoneStore()
  const page = (continueDays: number) =>
    serve(portable.GET_SIGN_PAGE_INFO, () => succeed({ signed: true, continueDays }))
  world.replace(page(3))
  const release = world.hang(portable.GET_SIGN_PAGE_INFO, { once: true })
  const late = store.fetchSignInfo()
  // The first request must be on its way before the reply is replaced, or the two loads could not
  // overlap.
  await vi.waitFor(() => expect(world.requests(portable.GET_SIGN_PAGE_INFO)).toHaveLength(1))
  world.replace(page(4))
  await store.fetchSignInfo()
  // The held request finishes last, after the newer load has set 4, and must not overwrite it.
  release()
  await late
  expect(store.continueDays).toBe(4)
})

test('the calendar opens by itself once a month, and not while another screen is on top', async () => {
  let answer = () => {}
  const { opened, press } = await openZone(() => {
    // Holds the first load back, so that another screen can cover the zone before the reply
    // arrives.
    answer = world.hang(portable.GET_SIGN_PAGE_INFO, { once: true })
  })
  await vi.waitFor(() => expect(world.requests(portable.GET_SIGN_PAGE_INFO)).toHaveLength(1))
  const visitList = async () => {
    act(() => NavigationHelper.open('TovraCoinListPage'))
    await opened('TovraCoinListPage')
  }
  await visitList()
  answer()
  await screen.findByText('澜币当钱花')
  expect(screen.queryByText('签到提醒')).toBeNull()
  // Nothing may be stored yet: a calendar that did not show must not use up the month's one
  // opening.
  expect(await stored('autoShowCalenDarModal')).toBeUndefined()

  await back()
  await screen.findByText('签到提醒')
  await press('关闭')
  // Nine days serve as a marker. Once that text shows, the reload after the return is done, and
  // the missing calendar is not just a late one.
  world.replace(
    serve(portable.GET_SIGN_PAGE_INFO, () => succeed({ signed: true, continueDays: 9 }, { currentTime: Date.now() })),
    { once: true }
  )
  await visitList()
  await back()
  await screen.findByText(/已累计签到9天/)
  expect(screen.queryByText('签到提醒')).toBeNull()

  // Thirty-two days are longer than any month, so the clock lands in a later one from whatever day
  // the test runs.
  world.clock.advance(32 * 24 * 60 * 60 * 1000)
  signIn(shoppers.newcomer)
  await visitList()
  await back()
  await screen.findByText('签到提醒')
})

test('the reminder changes and is reported only when the service agrees; each share is reported once', async () => {
  const shareCard = vi.spyOn(nativeShareManager, 'shareCard').mockImplementation(vi.fn())
  // Just the first change of the reminder is refused; the second press goes through.
  const { press, reports } = await openZone(() => world.refuse(api.SET_SIGNIN_REMINDER, { once: true }))
  await press('签到提醒')
  await screen.findByText('系统繁忙，请稍后再试')
  // The switch stays off, as it follows the service's answer and not the press.
  await screen.findByRole('switch', { checked: false })
  vi.setSystemTime(Date.now() + 1000)
  await press('签到提醒')
  await screen.findByRole('switch', { checked: true })
  await press('关闭')
  await press(/分享我的成就/)
  await press('分享')
  // One card comes from the achievement button and one from the share button.
  await vi.waitFor(() => expect(shareCard).toHaveBeenCalledTimes(2))
  expect(shareCard.mock.calls[0]?.[0]).toMatchObject({
    title: '我已经连签1天，打败了33%用户。快来和我一起赚澜币兑豪礼~',
    path: expect.stringMatching(/&actionID=113002&shareUserId=10003&source=2$/)
  })
  // Two presses of the reminder leave a single report, since the refused one is not counted. The
  // array must match in length too.
  expect(reports.filter(({ category }) => category.startsWith('click'))).toMatchObject([
    { category: categoryConf.CLICK_RODIZEDEZ_TASK_SIGN_POPUP_BUTTON_REMINDER, value: { status: 1 } },
    { category: categoryConf.LANCOIN_SIGNIN, value: { consecutive_days: 1 } },
    { category: categoryConf.LANCOIN_SHARE, value: { consecutive_days: 1 } }
  ])
})

test('coins that were won on another screen show at the return, and each step is reported', async () => {
  const { press, opened, reports } = await openZone()
  await press('关闭')
  await press('规则')
  await press('确定')
  act(() => NavigationHelper.open('TovraCoinListPage'))
  await opened('TovraCoinListPage')
  // Booked while the list covers the zone, so the new total can show only if the return reads the
  // balance again: 776 and the 1 from the sign-in make 777.
  bookCoins(shoppers.newcomer, { name: '抽奖', points: 776 })
  await back()
  await opened('LanCoinZonePage')
  await screen.findByText('777')
  await back()
  await press('明天再来')
  await opened('MiddlePage')
  // Neither the order nor further reports matter here, just that these were sent.
  expect(reports.map(({ category }) => category)).toEqual(
    expect.arrayContaining([
      categoryConf.LANCOIN_SHOW,
      categoryConf.POP_RODIZEDEZ_TASK_SIGN_POPUP_CALENDAR,
      categoryConf.CLOSE_RODIZEDEZ_TASK_SIGN_POPUP_CALENDAR,
      categoryConf.LANCOIN_RULE,
      categoryConf.LANCOIN_HIDE,
      categoryConf.LANCOIN_LANCOIN_QUIT,
      categoryConf.LANCOIN_LANCOIN_RETAIN,
      categoryConf.LANCOIN_LANCOIN_RETAIN_CRUEL_LEAVE
    ])
  )
})

test('the first leaving of a day is held up, the next is not', async () => {
  // An earlier day is on record, so today's first leaving is still to be held up.
  await storageUtil.save('lancoinPopup', '2020-01-01')
  const { press, opened, top } = await openZone()
  await press('关闭')
  await back()
  await press('继续玩玩')
  // Staying closes the dialog but keeps the zone on top; the next back goes straight through.
  expect(top().scene).toBe('LanCoinZonePage')
  await back()
  await opened('MiddlePage')
})

test.each([
  ['from the error view', () => world.refuse(portable.GET_SIGN_PAGE_INFO), '重新加载'],
  [
    'when the device keeps nothing',
    () => vi.spyOn(keyValueStore, 'set').mockRejectedValue(new Error('full')),
    '签到日历'
  ]
])('back leaves at once %s', async (_name, prepare, shown) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { opened } = await openZone(prepare)
  // Back is pressed only after the expected view is there, since the state of the page decides
  // whether the leaving is held up.
  await screen.findByText(shown)
  await back()
  await opened('MiddlePage')
  // A leaving that was not held up must not be recorded as the day's first.
  expect(await stored('lancoinPopup')).toBeUndefined()
})

// The last column is the screen that remains after the login is declined: the zone gives way to
// the one below it, while CheckInPage stays.
test.each([
  ['LanCoinZonePage', portable.GET_SIGN_PAGE_INFO, 'MiddlePage'],
  ['CheckInPage', api.MEMBER_GET_POINTS_BALANCE, 'CheckInPage']
] as const)('%s doesn’t tell a visitor to sign in who has just declined', async (scene, endpoint, left) => {
  const { host, opened } = await startShop({ user: null })
  act(() => NavigationHelper.open(scene))
  await screen.findByText('陈家明')
  // Backing out of the host's login is how the visitor declines.
  act(() => host.pressBack())
  await opened(left)
  // This and the empty `act` give a late request or message the chance to appear before the test
  // states that there is none.
  await loginStore.checkLogin()
  await act(async () => {})
  expect([world.requests(endpoint), screen.queryByText('请先登录')]).toEqual([[], null])
})
