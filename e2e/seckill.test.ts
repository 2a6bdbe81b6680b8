/*
 * Plays flash sales against services whose clock the test sets: the opening of a sale, an unpaid
 * order, a sale for members and the venue with its slots. The services and the phone each have a
 * clock, and letPass moves both by the same time, so a difference between them stays as it was.
 * Results are checked on the screen, in the order records and in the number of requests.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { api, portable } from '../simulator/services/catalog'
import { goods } from '../simulator/services/samples/goods'
import { seckillOffers } from '../simulator/services/samples/offers'
import { shoppers } from '../simulator/services/shop/customers'
import { ordersOf } from '../simulator/services/shop/orders'
import { piecesLeft, QUALIFICATION_LASTS, seckillOf } from '../simulator/services/shop/seckills'
import { MINUTE } from '../simulator/services/world'
import { orderStatusTypes } from '../src/foundation/enums/OrderEnums'
import { drag } from './drag'
import { moveClock, openScene, quiet, world } from './phone'

const { regular, member } = shoppers

const text = (page: Page, words: string | RegExp) =>
  page.getByText(words, { exact: true }).filter({ visible: true }).last()

/** For the services and the phone alike. A reply that came between the two would tell the phone of a time yet to come. */
async function letPass(page: Page, milliseconds: number) {
  await quiet(page)
  world.clock.advance(milliseconds)
  await moveClock(page, milliseconds)
}

/**
 * Waits for the exact sum before it pays, so a wrong price fails here and not at the payment.
 */
async function goToPay(page: Page, price: number) {
  await text(page, `应付：¥${price}`).waitFor()
  await quiet(page)
  await text(page, '去支付').click()
}

test('on a phone that is a minute fast the sale opens by the server’s clock, and is bought and paid', async () => {
  const { campaignId, price, count } = seckillOffers.projector
  const campaign = seckillOf(campaignId)
  const loads = () => world.requests(portable.SECKILL_INITDATA).length
  // Only the services go back, before the phone opens, which leaves the phone 60 seconds ahead of
  // them.
  world.clock.advance(-MINUTE)
  const page = await openScene('SecKillDetailPage.coming')
  await text(page, '即将开抢').waitFor()

  // The phone's own clock is past the start now. The page has looked at it by the time that a timer of two seconds runs.
  await letPass(page, campaign.beginTime - world.clock.now() - 50_000)
  // The services are now 50 seconds before the start, and the phone, 60 ahead, is 10 seconds past
  // it.
  await page.evaluate(() => new Promise((done) => setTimeout(done, 2000)))
  await quiet(page)
  // One load and an unchanged button: the phone's clock alone has neither opened the sale nor made
  // the page ask again.
  expect([loads(), await text(page, '即将开抢').count()]).toEqual([1, 1])

  // Everyone asks in that second, and the first answer is a refusal.
  world.refuse(portable.SECKILL_INITDATA, { once: true })
  // The time left is worked out again from the services' clock, which brings them exactly to the
  // start.
  await letPass(page, campaign.beginTime - world.clock.now())
  // The button can only appear if the page asks again after the refusal.
  await text(page, '立即抢购').click()
  await goToPay(page, price)
  await page.getByRole('button', { name: '支付成功', exact: true }).click()
  await text(page, new RegExp(`实付 ¥${price}`)).waitFor()
  expect(ordersOf(regular)[0]).toMatchObject({ status: orderStatusTypes.ORDER_WAIT_DELIVERY, paymentPrice: price })
  // One purchase request and one piece fewer show that nothing was bought twice.
  expect([world.requests(api.SNAPPEDPIMMEDIATELY).length, piecesLeft(campaign)]).toEqual([1, count - 1])
})

test('an order that is left unpaid is found from the product, and lapses with its qualification', async () => {
  const page = await openScene('SecKillDetailPage.unpaid')
  // The shine rests beyond the screen once it has crossed the button.
  await expect.poll(async () => (await page.getByTestId('shine').boundingBox())?.x).toBeGreaterThan(400)
  await text(page, '待付款').click()
  await goToPay(page, seckillOffers.champagneLock.price)
  await page.getByRole('button', { name: '取消支付', exact: true }).waitFor()
  // The last check reads the status from this same object, so it counts on the services changing
  // the order in place.
  const order = ordersOf(member)[0]

  const again = await openScene('SecKillDetailPage.unpaid')
  await text(again, '待付款').click()
  // It is enough that the code is in the document, visible or not. It proves that the product
  // leads to the order made before, not to a second one.
  await again.getByText(String(order?.orderCode)).waitFor({ state: 'attached' })
  await letPass(again, QUALIFICATION_LASTS)
  await again.getByLabel('返回').filter({ visible: true }).last().click()
  await text(again, '立即抢购').waitFor()
  expect(order?.status).toBe(orderStatusTypes.ORDER_CLOSE)
})

// Each row names the shopper, the button that is found after the login and a text behind it. One
// can buy at once and reaches the settlement, while the other is offered the membership first.
test.each([
  ['林晓雨', '立即抢购', /^应付：/],
  ['陈家明', '开通PLUS会员', '原价¥999/年']
])('a visitor who signs in as %s at a members’ sale looks again, and finds "%s"', async (name, button, behind) => {
  const page = await openScene('SecKillDetailPage.members', { userId: '' })
  await text(page, '开通PLUS会员').click()
  await page.getByText(name).click()
  // The sale is loaded again after the login, since the first answer was given to a visitor.
  await expect.poll(() => world.requests(portable.SECKILL_INITDATA).length).toBeGreaterThan(1)
  await quiet(page)
  expect(await page.evaluate(() => window.currentPageName)).toMatch(/^SecKillDetailPage/)
  await text(page, button).click()
  await text(page, behind).waitFor()
})

test('the venue turns to another slot, keeps it at a pull, and makes its poster', async () => {
  const page = await openScene('SeckillVenuesPage', { userId: '' })
  const coming = page.getByRole('tab').nth(1)
  await text(page, goods.miniWasher.name).waitFor()
  await coming.click()
  // The position is awaited, not just the presence: the slot counts as turned to once its product
  // begins left of 180 pixels.
  await expect.poll(async () => (await text(page, goods.projector.name).boundingBox())?.x).toBeLessThan(180)
  await drag(page, { x: 180, y: 250 }, { y: 300 })
  // The 8 includes the requests made before the pull.
  await expect.poll(() => world.requests(portable.SECKILL_VENUES_PRODUCT_LIST).length).toBe(8)
  expect(await coming.getAttribute('aria-selected')).toBe('true')

  await page.getByLabel('分享').click()
  await page.getByAltText('小程序码').waitFor()
  await quiet(page)
  await text(page, '保存到手机').click()
  await text(page, '保存成功！').waitFor()
  // A list of exactly one scene also shows that saving the poster asks for no second code.
  expect(world.requests(api.GET_MINI_CODE).map(({ body }) => body.scene)).toEqual(['actionID=105001&sourceChannel=3'])
})
