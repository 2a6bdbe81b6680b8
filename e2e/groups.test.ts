/*
 * Takes group purchases through the browser, from the queue and the payment to a full or an
 * expired group, and checks how the row of recommendations settles after a touch. The tests press
 * through the pages and at the same time reach into the simulator's `world`, which can hold an
 * answer back, move the clock on and count requests. Where a page can't show enough, the stored
 * group orders are read as well.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { api } from '../simulator/services/catalog'
import { groupOffers } from '../simulator/services/samples/groupOffers'
import { shoppers } from '../simulator/services/shop/customers'
import { groupOrdersOf } from '../simulator/services/shop/groups'
import { DAY } from '../simulator/services/world'
import { drag } from './drag'
import { openScene, quiet, world } from './phone'

const { member, regular } = shoppers
const { campaignId, good } = groupOffers.waterDispenser
/** Pixels from one recommendation to the next. */
const CARD_STEP = 150

/**
 * Takes the last visible match, because Playwright refuses to click a locator that matches several
 * elements, and the same words may also stand in a view below.
 */
const text = (page: Page, words: string | RegExp) =>
  page.getByText(words, { exact: true }).filter({ visible: true }).last()
const press = (page: Page, words: string | RegExp) => text(page, words).click()

/**
 * Expects that the group has just been asked for. The queue text must be seen first, then the
 * price, and the page must be quiet before the press. The last button is the answer of the
 * payment, which the test gives itself.
 */
async function queueAndPay(page: Page) {
  await text(page, /还有\d人，请耐心等待/).waitFor()
  await text(page, '应付：¥999').waitFor()
  await quiet(page)
  await press(page, '去支付')
  await page.getByRole('button', { name: '支付成功', exact: true }).click()
}

const cardOf = (page: Page, name: string) => page.getByTestId('group-order').filter({ hasText: name }).first()

test('one shopper opens a group, another joins it through the queue, and both find it successful', async () => {
  const opener = await openScene('ProductDetail', { userId: regular.userId, params: { campaignId } })
  await press(opener, '发起拼团')
  await queueAndPay(opener)
  await cardOf(opener, good.name).getByText('邀请好友拼团').click()
  await text(opener, '一定要邀请好友参加拼团才能成功哦！').waitFor()

  const friend = await openScene('ProductDetail', { kind: 'ios', userId: member.userId, params: { campaignId } })
  await friend.getByTestId('group').filter({ hasText: '陈家明' }).getByText('去拼团').click()
  // The pattern takes 23:50:00 to 23:59:59, so a group with a day to run passes as long as less
  // than ten minutes of it are gone.
  await text(friend, /仅剩1个名额，23:5\d:\d\d后结束/).waitFor()
  await press(friend, '参与拼团')
  await queueAndPay(friend)
  await text(friend, '拼团成功，待发货').waitFor()

  for (const page of [opener, friend]) {
    await press(page, '我的拼团')
    await cardOf(page, good.name).getByText('拼团成功').waitFor()
  }
  // `toMatchObject` also compares the length of arrays, so this demands exactly one group order
  // with two members, the opener first.
  expect(groupOrdersOf(regular)).toMatchObject([
    { group: { members: [{ name: '陈家明' }, { name: '林晓雨' }] }, order: { paymentPrice: 999 } }
  ])
})

test('an unpaid order is paid at the refrigerator, and its group reads as failed once its time is over', async () => {
  const { name } = groupOffers.dehumidifier.good
  const page = await openScene('MyGroupPurchaseOrder', { kind: 'fridge', userId: member.userId })
  await cardOf(page, name).getByText('去支付').click()
  await press(page, '立即支付')
  await text(page, '- ¥250.00').waitFor()
  await press(page, '立即支付')
  await page.getByLabel('付款二维码').waitFor()
  await page.evaluate(() => window.host?.scanCode())
  await cardOf(page, name).getByText('邀请好友拼团').waitFor()
  // 立即支付 is pressed twice on the way, but just one pay order may be created.
  expect(world.requests(api.CREAT_PAYORDER)).toHaveLength(1)

  // The list loads at the payment and at the return; the second answer must not come from the next day.
  await quiet(page)
  // A whole day passes at once, so the group runs out with a member missing. The detail that is
  // opened next has to read as failed, and so does the card in the list.
  world.clock.advance(DAY)
  await cardOf(page, name).getByText('邀请好友拼团').click()
  await text(page, /^失败时间：/).waitFor()
  await press(page, '我的拼团')
  await cardOf(page, name).getByText('拼团失败').click()
  await text(page, '拼团失败，已退款').waitFor()
})

test('a turn that comes under another view of the shop leaves that view alone, and leads on at the return', async () => {
  const page = await openScene('ProductDetail', { userId: regular.userId, params: { campaignId } })
  // The answer of the queue hangs until `release` is called, which leaves time to open another
  // view over the waiting one.
  const release = world.hang(api.QUEUE)
  await press(page, '发起拼团')
  await text(page, /请耐心等待/).waitFor()
  await page.evaluate(() => window.host?.views.open(JSON.stringify({ actionID: 101001 })))
  await text(page, '无订单记录').waitFor()
  release()
  // The queue's view is covered, so its text can be waited for as attached but not as visible.
  // After the return the same view must lead on to the checkout.
  await page.getByText('还有0人，请耐心等待……').waitFor({ state: 'attached' })

  await page.getByLabel('返回').filter({ visible: true }).last().click()
  await text(page, '应付：¥999').waitFor()
})

test('the recommendations snap to the nearest card when the finger has gone', async () => {
  const page = await openScene('GroupPurchaseDetail')
  const row = page.getByTestId('recommendations')
  await row.waitFor()
  await quiet(page)
  // The row also moves on by itself, so only its first move after the touch counts.
  const watch = await row.evaluateHandle((node) => ({
    top: node.getBoundingClientRect().top,
    snap: new Promise<{ from: number; to: number }>((resolve) =>
      node.addEventListener('touchend', () =>
        Object.assign(node, { scroll: ({ left = 0 }) => resolve({ from: node.scrollLeft, to: left }) })
      )
    )
  }))
  await drag(page, { x: 340, y: (await watch.evaluate(({ top }) => top)) + 60 }, { x: -280 })
  // The promise sits inside an object, so `evaluateHandle` came back without waiting for it. It
  // resolves at the first `scroll` call after the touch, which is recorded instead of carried out.
  // A row let go at 290 must aim for round(290 / 150) * 150 = 300.
  const { from, to } = await watch.evaluate(({ snap }) => snap)
  expect(from).toBeGreaterThan(CARD_STEP)
  expect(to).toBe(Math.round(from / CARD_STEP) * CARD_STEP)
})
