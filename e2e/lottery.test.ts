/*
 * Plays the wheel and the egg machine as shoppers do, impatient ones included. `world.hang` keeps
 * a request open while the button is pressed again, and the number of requests then tells whether
 * the second press went through. Prizes, coins and chances are set or read in the simulator and
 * compared with what the page shows.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { api, portable } from '../simulator/services/catalog'
import { EGG_MACHINE, prizes, TURNTABLE } from '../simulator/services/samples/lotteries'
import { coinsOf } from '../simulator/services/shop/coins'
import { shoppers } from '../simulator/services/shop/customers'
import { chancesOf } from '../simulator/services/shop/lotteryChances'
import { setNextPrize, winsOf } from '../simulator/services/shop/lotteryDraws'
import { moveClock, openScene, quiet, world } from './phone'
import { text } from './presses'

const { member, regular } = shoppers

/** The name that stands highest on the wheel, under the pointer. */
const underPointer = (page: Page) =>
  page.getByTestId('wheel').evaluate((wheel) => {
    const names = [...wheel.querySelectorAll('[dir]')]
    // The rectangles are measured on the screen with the wheel's rotation in them, so the name
    // with the smallest bottom edge is the one on top.
    return names.sort((a, b) => a.getBoundingClientRect().bottom - b.getBoundingClientRect().bottom)[0]?.textContent
  })

/** Presses once more, so long after the last press that no throttle would drop it. */
async function pressLater(page: Page, press: () => Promise<void>) {
  await moveClock(page, 5000)
  await press()
}

test('a task earns a spin, the wheel stops on the prize, and its code is in the records', async () => {
  // The prize is fixed before the draw, so the test knows where the wheel has to stop.
  setNextPrize(regular, TURNTABLE, prizes.speaker)
  const page = await openScene('SpecialPage.games', regular)
  await text(page, '剩余抽奖机会0次').waitFor()
  await page.getByText('去完成').first().tap()
  await text(page, '任务完成，获得1次抽奖机会').waitFor()
  await text(page, '剩余抽奖机会1次').waitFor()

  const release = world.hang(api.LOTTERY_DRAW)
  await text(page, '抽奖').tap()
  // The first request must have arrived before the next press, or the two couldn't be told apart.
  // As its answer still hangs, the second press falls into a running draw and must not send
  // another.
  await expect.poll(() => world.requests(api.LOTTERY_DRAW)).toHaveLength(1)
  await pressLater(page, () => text(page, '抽奖').tap())
  release()
  await text(page, '获得了智能音箱').waitFor()
  expect(await underPointer(page)).toBe('智能音箱')
  expect(world.requests(api.LOTTERY_DRAW)).toHaveLength(1)

  await text(page, '去查看').tap()
  await text(page, `兑奖码：${winsOf(regular)[0]?.prizeInfo.redeemCode}`).waitFor()
  await page.getByText(/发给在线客服/).waitFor()
})

test('impatient presses on a slow line buy one chance for the egg machine', async () => {
  // Noted before the page opens, as the price is checked against it at the end.
  const coins = coinsOf(member)
  const page = await openScene('SpecialPage.games')
  const twist = () => page.getByLabel('扭蛋', { exact: true }).tap()
  await page.getByLabel('扭蛋', { exact: true }).getByText('投入20澜币').last().waitFor()
  await quiet(page)
  const release = world.hang(portable.PLUS_POINTS_LOTTERY)
  await twist()
  await text(page, '确定抽奖').tap()
  await expect.poll(() => world.requests(portable.PLUS_POINTS_LOTTERY)).toHaveLength(1)
  await pressLater(page, twist)
  const capsules = page.getByTestId('capsules').locator('svg')
  // A movement could be over before a poll looks, so an observer leaves a mark in `sessionStorage`
  // at the first changed `transform`. It has to be in place before the answer is released.
  await capsules.evaluate((film) => {
    const noteMove = () => sessionStorage.setItem('capsules', 'moved')
    new MutationObserver(noteMove).observe(film, { subtree: true, attributeFilter: ['transform'] })
  })
  release()
  await expect.poll(() => page.evaluate(() => sessionStorage.getItem('capsules'))).toBe('moved')

  await text(page, '查看兑奖方式').tap()
  await text(page, `兑奖码：${winsOf(member)[0]?.prizeInfo.redeemCode}`).waitFor()
  expect(world.requests(portable.CHECK_PLUS_POINTS)).toHaveLength(1)
  // One chance was bought for 20 coins and used at once, so the balance is 20 lower and no chance
  // is left over.
  expect([coinsOf(member), chancesOf(member, EGG_MACHINE)]).toEqual([coins - 20, 0])
})

test('a visitor who signs in at the wheel spins with a chance of their own', async () => {
  const page = await openScene('SpecialPage.games', { userId: '' })
  // Without a user the page shows asterisks instead of a number.
  await text(page, '剩余**次机会').waitFor()
  await text(page, '抽奖').tap()
  await page.getByText('林晓雨').tap()
  // Nobody presses 抽奖 again after the sign-in: the press made before it has to carry on to the
  // prize.
  await text(page, '获得了80元优惠券').waitFor()
  await page.keyboard.press('Escape')
  await text(page, '恭喜你').waitFor({ state: 'detached' })
  await text(page, '剩余抽奖机会2次').waitFor()
  // This spin uses a chance that the shopper already has, so the coins must not be asked about.
  expect(world.requests(portable.CHECK_PLUS_POINTS)).toEqual([])
})
