/*
 * Plays a topic battle from the shopper's side and compares the screen with the simulator's own
 * state. The tests and the page work on the same simulator, so a side or an argument can be stored
 * directly, and a like can be read back without the screen. Waits for visible texts keep the
 * presses from running ahead of the page.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { api } from '../simulator/services/catalog'
import { steps } from '../simulator/services/desk/topics'
import { topics } from '../simulator/services/samples/topics'
import { shoppers } from '../simulator/services/shop/customers'
import { addArgument, type Battle, findBattle } from '../simulator/services/shop/topics'
import { openScene, quiet, world } from './phone'
import { addPicture } from './pictures'
import { press, text } from './presses'

/**
 * Screens left underneath may hold a button with the same label, so hidden ones are dropped and
 * the last match is taken.
 */
const button = (page: Page, label: string) => page.getByLabel(label, { exact: true }).filter({ visible: true }).last()
const card = (page: Page, opinion: string) => page.getByTestId('argument').filter({ hasText: opinion })

/** Long lists draw only what is near, and load more on the way. */
const scrollTo = (page: Page, target: ReturnType<typeof text>) =>
  expect
    .poll(async () => {
      // The wheel acts on whatever lies under the pointer, so the pointer has to be over the list
      // first.
      await page.mouse.move(180, 500)
      await page.mouse.wheel(0, 1200)
      // Counting doesn't wait, so each poll scrolls another 1200 pixels until exactly one match is
      // drawn.
      return target.count()
    })
    .toBe(1)

test('a shopper finds a battle, takes a side, argues with a picture, likes an argument and shares the poster', async () => {
  const { id, answers, opinions } = topics.running
  const page = await openScene('DiscoveryPage', { version: '5.9.0' })
  // By its cover: the title also rolls through the search box.
  await page.locator(`img[src*="tone=${id}"]`).tap()
  await text(page, '距结束剩').waitFor()
  await quiet(page)
  await text(page, answers[1]).tap()
  await text(page, '去发表论点').tap()

  await page.getByPlaceholder('论点有理有据').fill('三只碗，两分钟。')
  await addPicture(page)
  await text(page, '提交').tap()
  await text(page, '提交成功').waitFor()
  // The side taken was answers[1], the second one, so the new argument has to lead list 2.
  const own = page.getByTestId('topic_comment_list_2').getByTestId('argument').first()
  await own.getByText('三只碗，两分钟。').waitFor()
  expect(await own.getByLabel('查看第1张图片').locator('img').getAttribute('src')).toContain('uploads/topic-1.png')

  const other = card(page, opinions[0][1] ?? '')
  await other.getByLabel('点赞').tap()
  await other.getByText('101').waitFor()
  // The page could raise the number by itself. The simulator must hold the like too, on one
  // argument of the whole battle.
  expect(findBattle(id)?.arguments.filter(({ likedBy }) => likedBy.has('10001'))).toHaveLength(1)

  await button(page, '分享到朋友圈').tap()
  await text(page, '分享图已生成').waitFor()
  await page.getByAltText('小程序码').waitFor()
  expect(world.requests(api.GET_MINI_CODE).at(-1)?.body.scene).toBe(`sourceChannel=3&actionID=120004&articleId=${id}`)
  await text(page, '微信朋友圈').tap()
  await text(page, '发送').tap()
  await text(page, '分享成功！').waitFor()

  await scrollTo(page, text(page, '我是个有底线的杠精'))
  await card(page, opinions[0].at(-1) ?? '').waitFor()
})

test('whoever has argued for the winning side draws a prize and stands among the winners', async () => {
  const { newcomer } = shoppers
  const battle = findBattle(topics.running.id) as Battle
  // Side 1 and the argument are stored before the page opens, and the steps that follow run on
  // that state.
  battle.sides.set(newcomer.userId, 1)
  addArgument(battle, newcomer, { opinion: '省水', images: [] })
  for (const end of steps(newcomer)) end.run()

  const page = await openScene('TopicBattlePage', newcomer)
  await press(page, '立即抽奖')
  await text(page, '剩余抽奖机会1次').waitFor()
  await press(page, '抽奖')
  await text(page, '获得了80元优惠券').waitFor()
  await button(page, '关闭').tap()
  await button(page, '返回').tap()
  await text(page, '站队胜利！你已抽奖成功').waitFor()
  await press(page, '中奖名单公示中，去看看')
  await page.getByTestId('winner').filter({ hasText: '+80元优惠券' }).getByAltText('我').waitFor()
})

test('on the refrigerator a shopper reads the result of an ended battle and all its winners', async () => {
  const page = await openScene('TopicBattlePage.ended', { kind: 'fridge', userId: '10002' })
  await text(page, '站队胜利！你已抽奖成功').waitFor()
  await quiet(page)
  await text(page, '中奖名单公示中，去看看').tap()
  await text(page, `恭喜红队"${topics.ended.answers[0]}"获胜！`).waitFor()
  await page.getByTestId('winner').filter({ hasText: '陈家明' }).getByAltText('我').waitFor()
  // Counting starts at 0, so this is the 23rd winner: the count stays 0 until that many are drawn,
  // then becomes 1.
  await scrollTo(page, page.getByTestId('winner').nth(22))
})
