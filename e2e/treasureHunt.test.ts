/*
 * Follows visitors who sign in halfway through a treasure hunt or a coin task, and checks that
 * they can go on from there. Presses go through the page, while coins, entries and requests are
 * read from the simulator behind it. Held replies and a clock that can be moved stand in for a
 * slow network and for days of waiting.
 */
import { expect, test } from 'vitest'
import { portable } from '../simulator/services/catalog'
import { GAMES_PAGE } from '../simulator/services/samples/lotteries'
import { coinsOf } from '../simulator/services/shop/coins'
import { shoppers } from '../simulator/services/shop/customers'
import { entriesOf } from '../simulator/services/shop/treasureHunts'
import { DAY } from '../simulator/services/world'
import { moveClock, openScene, quiet, world } from './phone'
import { press, text } from './presses'

const { regular } = shoppers

test('a visitor signs in, joins a hunt once however impatient, and finds the winning code in the records', async () => {
  const page = await openScene('SpecialPage.hunts', { userId: '' })
  const firstProduct = page.getByTestId('hunt-product').first()
  await firstProduct.getByText('首次免费夺宝').tap()
  await text(page, '陈家明').tap()
  await firstProduct.getByText('立即夺宝').waitFor()
  await quiet(page)
  // The login alone must not ask for coins. Counting doesn't wait, so the page has to be quiet
  // before a 0 means anything.
  expect(await page.getByText('确定参与').count()).toBe(0)

  await firstProduct.getByText('立即夺宝').tap()
  await text(page, '确定消耗50澜币参与该商品夺宝？').waitFor()
  // Holds back the reply, so that a second press can fall while the first request is still under
  // way.
  const release = world.hang(portable.GET_CREATEPLUSPOINTLOCK)
  await text(page, '确定参与').tap()
  await expect.poll(() => world.requests(portable.GET_CREATEPLUSPOINTLOCK).length).toBe(1)
  // Past the loading cover, as a press that came before it would be.
  await moveClock(page, 1000)
  // A tap would land on the cover, so the click is sent straight to the button.
  await firstProduct.getByText('立即夺宝').dispatchEvent('click')
  release()
  await text(page, '开心收下').waitFor()
  const code = String(entriesOf(regular).get(83060)?.code)
  await text(page, code).waitFor()
  await press(page, '开心收下')
  await firstProduct.getByText('当前兑奖码数量：1').waitFor()
  expect(await page.getByText('确定参与').count()).toBe(0)
  // One entry costs 50 coins and leaves 70. A second would have left 20 and shown a second
  // request.
  expect([coinsOf(regular), world.requests(portable.GET_CREATEPLUSPOINTLOCK).length]).toEqual([70, 1])

  world.clock.advance(3 * DAY)
  await press(page, '活动已结束，待开奖，查看历史中奖记录')
  await text(page, `兑奖码：${code}`).waitFor()
  await page.getByLabel('返回').last().tap()
  await firstProduct.getByText('中奖结果').tap()
  await text(page, '陈家明').waitFor()
})

test('a visitor lands on all hunts, and sees their own after signing in', async () => {
  const page = await openScene('LancoinLotteryActivityListPage', { userId: '' })
  // Lists lie side by side, so the left edge tells which one is in view. Without a record there is
  // no box, and the poll goes on.
  await expect.poll(async () => (await page.getByTestId('hunt-record').first().boundingBox())?.x).toBeLessThan(20)
  await press(page, '我参与的')
  await press(page, '去登录')
  await text(page, '陈家明').tap()
  await text(page, '兑奖码数量：1').waitFor()
  await text(page, '没有更多内容了').waitFor()
})

test('a task goes on after the login, earns its coins on another page, and is done when the shopper is back', async () => {
  const page = await openScene('SpecialPage', { userId: '', params: { layoutId: GAMES_PAGE } })
  await press(page, '更多任务')
  const task = page.getByTestId('task').filter({ hasText: '看看厨房焕新专场' })
  await task.getByText('去完成').tap()
  await text(page, '陈家明').tap()
  await expect.poll(() => coinsOf(regular)).toBe(122)
  await quiet(page)
  await page.getByLabel('返回').last().tap()
  // A locator searches anew at each use, so this reads the task as it is drawn after the return.
  await task.getByText('已完成').waitFor()
})
