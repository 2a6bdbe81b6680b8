/*
 * Plays both lotteries, the turntable and the egg machine, on a rendered page against simulated
 * services. `open` renders the page, fakes the clock and gives back the means to press, to draw
 * and to read the statistics. The tests then disturb single endpoints through `world` and look at
 * three things: what the shopper sees, which requests went out and how many coins are left. A
 * disturbance without `once` lasts until the function it returned is called, so the order of these
 * calls is part of each test.
 */
import { act, screen } from '@testing-library/react'
import { describe, expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api, portable } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { EGG_MACHINE, GAMES_PAGE, prizes, TURNTABLE } from '../../../simulator/services/samples/lotteries'
import { coinsOf } from '../../../simulator/services/shop/coins'
import { grantMembership, shoppers } from '../../../simulator/services/shop/customers'
import { addChances } from '../../../simulator/services/shop/lotteryChances'
import { setNextPrize } from '../../../simulator/services/shop/lotteryDraws'
import { EVENT_NAME } from '../../foundation/enums/EventEmitterEnums'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { reportAppState } from '../../toolkit/appState'
import { deviceEvents } from '../../toolkit/events'

const { member, regular, newcomer } = shoppers
const QUESTION = '确定消耗20澜币抽奖？'

const seen = (text: string | RegExp) => screen.findAllByText(text)
/**
 * Moves the faked clock, so it works only after `open` has installed it. The async form lets
 * promises settle between timers, and `act` has React apply what follows.
 */
const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time))
const asked = (endpoint: Parameters<typeof world.requests>[0], times: number) =>
  vi.waitFor(() => expect(world.requests(endpoint)).toHaveLength(times))

interface Opening {
  user?: string | null
  layoutId?: number
  prepare?: () => void
}

/**
 * The page loads on the real clock; timers are faked only once both lotteries are there.
 * `shouldAdvanceTime` keeps the faked clock moving with real time, or whatever waits on a timer
 * between two calls of `pass` would stand still.
 */
async function open(button: string, { layoutId = GAMES_PAGE, ...options }: Opening) {
  vi.spyOn(console, 'warn').mockReturnValue()
  const shop = await renderScene('SpecialPage', { ...options, params: { layoutId } })
  await seen('我的中奖记录')
  await screen.findByLabelText('扭蛋')
  vi.useFakeTimers({ shouldAdvanceTime: true, toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  return {
    ...shop,
    jump: vi.spyOn(RouterMapper, 'jump').mockImplementation(vi.fn()),
    // Puts 2100 ms of faked time before every press, so that two draws in a row never follow
    // closely on each other.
    async draw() {
      await pass(2100)
      await shop.press(button)
    },
    told: (about: RegExp) => shop.reports.map(({ category }) => category).filter((name) => about.test(name))
  }
}

// Each test in this block runs once for either lottery, on a page that holds both. Where the two
// behave differently, `button` tells which one is meant.
describe.each([
  { name: 'the turntable', button: '抽奖', defId: TURNTABLE, oneLeft: '剩余抽奖机会1次' },
  { name: 'the egg machine', button: '扭蛋', defId: EGG_MACHINE, oneLeft: '剩余1次机会' }
])('$name', ({ button, defId, oneLeft }) => {
  // In the first case the chance is bought but the draw fails; in the second the purchase goes
  // through and only its reply is missing. Either way the shopper has paid and must not be asked
  // to pay again.
  test.each([
    ['whose draw is refused', () => world.refuse(api.LOTTERY_DRAW, { once: true })],
    ['whose receipt is lost', () => world.loseReply(portable.PLUS_POINTS_LOTTERY, { once: true })]
  ])('a bought chance %s is not sold again, even while it can’t be counted', async (_name, disturb) => {
    const { draw, press } = await open(button, { user: regular.userId, prepare: disturb })
    const coins = coinsOf(regular)
    await draw()
    await seen(QUESTION)
    // From here no count comes through. The purchase makes the old count of 0 void, so the next
    // press has to ask again (`counts + 2`) and, without an answer, must neither sell nor draw.
    // After `mend` a press finds the paid chance: one coin check and 20 coins in all.
    const mend = world.fail(api.GET_LOTTERY_REST_TIMES)
    const counts = world.requests(api.GET_LOTTERY_REST_TIMES).length
    await press('确定抽奖')
    await asked(api.GET_LOTTERY_REST_TIMES, counts + 1)
    await draw()
    await asked(api.GET_LOTTERY_REST_TIMES, counts + 2)
    await pass(100)
    mend()
    await draw()
    await vi.waitFor(() => expect(world.requests(api.GET_LOTTERY_REST_TIMES).length).toBeGreaterThan(counts + 2))
    await pass(3000)
    await seen('恭喜你')
    expect(world.requests(portable.CHECK_PLUS_POINTS)).toHaveLength(1)
    expect(coinsOf(regular)).toBe(coins - 20)
  })

  // Three presses end in the question: with a count of 0, with a new count refused, and with one
  // that hangs. Only the fourth finds the granted chance, hence three coin checks and one draw.
  test('a chance that was granted after the last count is used before coins; without a new count these still pay', async () => {
    const { draw, press } = await open(button, { user: regular.userId })
    await draw()
    await press('我再想想')
    const mend = world.refuse(api.GET_LOTTERY_REST_TIMES)
    await draw()
    await press('我再想想')
    mend()
    const release = world.hang(api.GET_LOTTERY_REST_TIMES)
    // 5000 ms is as long as `findDrawGate` waits for the new count. Then the old 0 decides and the
    // question comes. That reading is silent, so its failure may show no message.
    await draw()
    await pass(5000)
    await press('我再想想')
    release()
    expect(screen.queryByText('系统繁忙，请稍后再试')).toBeNull()

    addChances(regular, defId)
    await draw()
    await asked(api.LOTTERY_DRAW, 1)
    expect(world.requests(portable.CHECK_PLUS_POINTS)).toHaveLength(3)
  })

  // The check fails once, which says nothing about the coins, so the dialog about too few may not
  // open. The second press gets a real answer.
  test('a failed coin check opens no dialog; too few coins lead to the coin zone', async () => {
    const prepare = () => world.fail(portable.CHECK_PLUS_POINTS, { once: true })
    const { draw, press, jump } = await open(button, { user: newcomer.userId, prepare })
    await draw()
    await seen('网络异常，请重试或联系客服')
    await pass(100)
    expect(screen.queryByText('你的澜币数量不足喔')).toBeNull()
    await draw()
    await press('去赚澜币')
    expect(jump.mock.calls).toEqual([[{ actionID: 113002 }]])
  })

  test('second thoughts cost nothing, and the next press counts', async () => {
    const { draw, press } = await open(button, { user: regular.userId })
    await draw()
    await press('我再想想')
    await draw()
    await seen(QUESTION)
    expect(world.requests(portable.PLUS_POINTS_LOTTERY)).toEqual([])
  })

  test('the question waits below the screen that has come meanwhile, and goes with its page', async () => {
    const { draw } = await open(button, { user: regular.userId })
    // Looks by role, which passes over a dialog on a hidden screen, whereas `seen` finds text
    // there too. That is how the question can be present and yet not asked.
    const isAsked = () => screen.queryAllByRole('dialog').some((dialog) => dialog.textContent?.includes(QUESTION))
    const check = world.hang(portable.CHECK_PLUS_POINTS)
    await draw()
    await asked(portable.CHECK_PLUS_POINTS, 1)
    act(() => void NavigationHelper.open('LotteryChanceListPage'))
    await vi.waitFor(() => expect(NavigationHelper.router?.top?.routeName).toBe('LotteryChanceListPage'))
    await act(async () => check())
    await seen(QUESTION)
    expect(isAsked()).toBe(false)
    act(() => NavigationHelper.pop())
    await vi.waitFor(() => expect(isAsked()).toBe(true))
    // `replace` takes away the page on which the lottery stands, and the open question must go
    // with it without buying anything.
    act(() => void NavigationHelper.open('LotteryChanceListPage', { type: 'replace' }))
    await vi.waitFor(() => expect(screen.queryByText(QUESTION)).toBeNull())
    expect(world.requests(portable.PLUS_POINTS_LOTTERY)).toEqual([])
  })

  test('a granted chance shows; a blank and the end of the prizes both leave the button working', async () => {
    const { draw } = await open(button, { user: newcomer.userId })
    addChances(newcomer, defId)
    // The event carries the id as a string and makes the page count again. The chance added after
    // it goes without an event: two draws follow, and each needs one.
    act(() => deviceEvents.emit(EVENT_NAME.LOTTERYDRAW_WIDGET, { defId: String(defId) }))
    await seen(oneLeft)
    addChances(newcomer, defId)
    setNextPrize(newcomer, defId, prizes.blank)
    await draw()
    await asked(api.LOTTERY_DRAW, 1)
    await pass(button === '抽奖' ? 2600 : 1300)
    await seen('好运离你越来越近了')
    expect(screen.queryByText('恭喜你')).toBeNull()
    // 1200 is `PRIZES_EXHAUSTED`. That this message comes at all proves that the blank before it
    // has left the button working.
    world.refuse(api.LOTTERY_DRAW, { code: 1200 })
    await draw()
    await seen('奖品已经抽完了，下次早点来哟')
  })

  test('before its time nothing is drawn', async () => {
    // The chance is given so that a lack of chances can't be what stops the draw. The turntable
    // then says that the campaign hasn't begun; the egg machine shows no such message.
    const prepare = () => addChances(member, defId + 2)
    const { draw } = await open(button, { layoutId: 9291, prepare })
    await seen(/正在浏览$/)
    await draw()
    await pass(100)
    expect(screen.queryAllByText('活动暂未开始，敬请期待~')).toHaveLength(button === '抽奖' ? 1 : 0)
    expect(world.requests(api.LOTTERY_DRAW)).toEqual([])
  })
})

test('the turntable’s card leads to won coins, and its steps are in the statistics', async () => {
  const prepare = () => setNextPrize(member, TURNTABLE, prizes.manyCoins)
  const { draw, press, jump, told } = await open('抽奖', { prepare })
  await draw()
  await asked(api.LOTTERY_DRAW, 1)
  await pass(100)
  // This second press falls into the running turn, 100 ms after the draw was asked for. It brings
  // a notice and a report of its own, which is why the list below has four steps in this order.
  await press('抽奖')
  await seen('正在抽奖中...')
  await pass(2500)
  await press('去查看')
  expect(jump.mock.calls).toEqual([[{ actionID: 102008, layoutId: 11254 }]])
  expect(told(/turntable/)).toEqual([
    'click-tovramall-turntable-drawbutton',
    'click-tovramall-turntable-drawbutton-running',
    'pop-tovramall-turntable-result',
    'click-tovramall-turntable-result-jumpbutton'
  ])
})

// While the membership can't be read, the shopper may be neither turned away as an outsider nor
// let in. Once it can, the message about exhausted prizes shows that the press has got past the
// audience check.
test('a member is let into the members’ lottery once their membership can be read', async () => {
  let mend = () => {}
  const prepare = () => {
    addChances(member, 8207)
    mend = world.refuse(portable.GET_MEMBERSHIP_BASE_INFO)
  }
  const { draw } = await open('抽奖', { layoutId: 9293, prepare })
  await draw()
  await seen('系统繁忙，请稍后再试')
  expect([screen.queryByText('仅限Plus会员可参与抽奖'), world.requests(api.LOTTERY_DRAW)]).toEqual([null, []])
  mend()
  await draw()
  await seen('奖品已经抽完了，下次早点来哟')
})

test('who has just become a member elsewhere is let into the members’ lottery', async () => {
  const { draw, press } = await open('抽奖', {
    user: regular.userId,
    layoutId: 9293,
    prepare: () => addChances(regular, 8207)
  })
  await draw()
  await press('我知道了')
  grantMembership(regular)
  // The known answer, no member, is asked again before a refusal. When that fails it still holds,
  // so the shopper sees the refusal and no message about the service; the next press reads the new
  // membership.
  const mend = world.refuse(portable.GET_MEMBERSHIP_BASE_INFO)
  await draw()
  await seen('仅限Plus会员可参与抽奖')
  expect(screen.queryByText('系统繁忙，请稍后再试')).toBeNull()
  await press('我知道了')
  mend()
  await draw()
  await seen('奖品已经抽完了，下次早点来哟')
})

test('a capsule can’t be closed before it is open, at any draw', async () => {
  const prepare = () => addChances(member, EGG_MACHINE, 2)
  const { draw, press, told } = await open('扭蛋', { prepare })
  // Stops the clock from running along with real time, so that the times below are exact.
  // `vi.waitFor` moves a faked clock by its interval at each check; 10 ms keeps the moment at
  // which the capsule is found precise.
  vi.setTimerTickMode('manual')
  for (const prize of ['恒温电水壶', '80元优惠券']) {
    await draw()
    await vi.waitFor(() => screen.getByText(`抽中${prize}!`), { interval: 10 })
    // At 1300 ms a press on the close button must do nothing; after 1400 ms more it must work. The
    // second round makes sure that the wait starts afresh with each draw.
    await pass(1300)
    await press('关闭')
    expect(screen.queryByText(`抽中${prize}!`)).not.toBeNull()
    await pass(1400)
    await press('关闭')
    expect(screen.queryByText('恭喜你')).toBeNull()
  }
  // Two of each, although the button was pressed four times: the early presses report no close.
  expect(told(/gashapon_popup/).map((name) => name.split('_')[0])).toEqual(['pop', 'close', 'pop', 'close'])
})

test('the code of an opened capsule stays although the campaign has ended meanwhile, and the machine goes after it', async () => {
  const prepare = () => {
    addChances(member, EGG_MACHINE)
    setNextPrize(member, EGG_MACHINE, prizes.kettle)
  }
  const { draw, press } = await open('扭蛋', { prepare })
  await draw()
  await seen('复制兑奖码')
  await pass(4000)
  world.replace(serve(api.LOTTERY_INIT, () => succeed(null)))
  const loads = world.requests(api.LOTTERY_INIT).length
  act(() => reportAppState('background'))
  act(() => reportAppState('active'))
  // Both lotteries on the page load anew, so at least two more requests have to go out before the
  // result is looked at.
  await vi.waitFor(() => expect(world.requests(api.LOTTERY_INIT).length).toBeGreaterThan(loads + 1))
  await pass(100)
  // The press needs the capsule to be there still. Only when it is closed may the machine, whose
  // campaign now comes back as null, disappear.
  await press('关闭')
  await vi.waitFor(() => expect(screen.queryByLabelText('扭蛋')).toBeNull())
})

test('the code that the wheel has brought stays although one prize is left, too few for a wheel', async () => {
  const prepare = () => {
    addChances(member, TURNTABLE)
    setNextPrize(member, TURNTABLE, prizes.kettle)
  }
  const { draw } = await open('抽奖', { prepare })
  await draw()
  await pass(10_000)
  await seen('兑奖码')
  // Both lotteries get this same reply. With a single prize the wheel can't be drawn any more, but
  // the code already won has to outlast that.
  world.replace(serve(api.LOTTERY_INIT, () => succeed({ defId: TURNTABLE, prizeInfoList: [{ prizeId: 1 }] })))
  const counts = world.requests(api.GET_LOTTERY_REST_TIMES).length
  act(() => reportAppState('background'))
  act(() => reportAppState('active'))
  // Of the wheel and of the egg machine.
  await asked(api.GET_LOTTERY_REST_TIMES, counts + 2)
  await pass(100)
  // `getByText` throws when it finds nothing, so this line is the check itself.
  screen.getByText('兑奖码')
})

test('a reload that brings nonsense leaves the machine and the wheel', async () => {
  await open('抽奖', {})
  const complaint = vi.spyOn(console, 'error').mockReturnValue()
  // A string where a list belongs; `as never` gets it past the types. The spy keeps the expected
  // complaints out of the output and, by their number, tells when the reload has been dealt with.
  world.replace(serve(api.LOTTERY_INIT, () => succeed({ defId: 1, prizeInfoList: 'none' as never })))
  act(() => reportAppState('background'))
  act(() => reportAppState('active'))
  await vi.waitFor(() => expect(complaint).toHaveBeenCalledTimes(3))
  await act(async () => {})
  screen.getByLabelText('扭蛋')
  screen.getByText('剩余抽奖机会3次')
})
