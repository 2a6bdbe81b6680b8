/*
 * Takes shoppers through their coupons: the list with its tabs and sort orders, the exchange of
 * codes, the way from a coupon to its goods, and the history. What the cards show is read from the
 * page, what was asked is read from the requests the simulated world has recorded, and coupons are
 * granted directly in the shop. Since lists of other tabs are in the page too, amountsOn keeps
 * only the cards that lie within the screen.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { portable } from '../simulator/services/catalog'
import { grantCoupon, unusedCouponsOf } from '../simulator/services/shop/coupons'
import { shoppers } from '../simulator/services/shop/customers'
import { drag } from './drag'
import { openDesk, openScene, world } from './phone'

const text = (page: Page, words: string) => page.getByText(words, { exact: true }).last()

/** The amounts on the cards of the tab that shows. The lists of the other tabs stand beside the screen. */
const amountsOn = (page: Page) =>
  page.getByTestId('coupon').evaluateAll((cards) =>
    cards
      .filter((card) => {
        // On a screen 375 wide, a card from 387 to 738 belongs to the next tab and is left out. A
        // width of 0 means the card is not displayed.
        const { left, right, width } = card.getBoundingClientRect()
        return width > 0 && left >= 0 && right <= innerWidth
      })
      .map((card) => card.textContent?.match(/^¥([\d.]+)/)?.[1] ?? '赠品')
  )

/** A press that follows another at once is ignored, so the shopper presses until it has been taken. */
const pressUntil = (press: () => Promise<void>, isTaken: () => boolean | Promise<boolean>) =>
  expect.poll(async () => (await isTaken()) || press().then(() => false), { interval: 450 }).toBe(true)

/**
 * Serves for good and bad codes alike, as the field goes away in both cases. The caller checks the
 * message that follows.
 */
async function exchange(page: Page, code: string) {
  const field = page.getByPlaceholder('请输券码')
  await pressUntil(
    () => text(page, '兑换优惠券').tap(),
    () => field.isVisible()
  )
  await field.tap()
  await field.pressSequentially(code)
  await text(page, '确定').tap()
  await field.waitFor({ state: 'detached' })
  // The code must reach the service just as it was typed.
  expect(world.requests(portable.EXCHANGE_COUPON).at(-1)?.query.redeemCode).toBe(code)
}

test('a shopper changes tab and order, exchanges a bad and a good code, and looks at the history', async () => {
  const page = await openScene('NewCouponListPage')
  // Holds no amounts: each matcher called on it starts polling anew.
  const amounts = expect.poll(() => amountsOn(page))
  await amounts.toContain('80')
  await text(page, '即将过期').tap()
  await expect.poll(async () => (await amountsOn(page))[0]).toBe('5.5')
  // Accepts both hours, since the clock on the card may already have run from 05:00:00 to
  // 04:59:59.
  await page.getByText(/^剩 0[45]:\d\d:\d\d$/).waitFor()
  await page.getByText('直减券', { exact: true }).first().tap()
  await amounts.toEqual(['20', '5.5'])
  // Choosing a kind must keep the sort order chosen before, so the last request carries both.
  expect(world.requests(portable.GET_COUPON_LIST).at(-1)?.query).toMatchObject({ couponType: '1104', sortType: '1' })

  await exchange(page, 'NOTHING')
  await text(page, '兑换码无效').waitFor()
  await exchange(page, 'landuo30')
  await text(page, '兑换成功!').waitFor()
  // The new coupon comes first. The 80 behind it was absent from the chosen kind, so the list is
  // no longer narrowed to that.
  await expect.poll(async () => (await amountsOn(page)).slice(0, 2)).toEqual(['30', '80'])
  expect(unusedCouponsOf(shoppers.member)[0]?.name).toBe('兑换码专享30元券')

  await text(page, '优惠券使用记录').tap()
  await text(page, '已过期').tap()
  // Each tab of the history asks with its own status. The order of the requests and any others
  // among them do not matter.
  await expect
    .poll(() => world.requests(portable.GET_COUPON_LIST).map(({ query }) => query.status))
    .toEqual(expect.arrayContaining(['1', '-1']))
  await expect.poll(async () => (await amountsOn(page)).slice(-5)).toEqual(['100', '80', '20', '6', '赠品'])
})

test.each([
  ['冰箱焕新满4000减600', 7104, 'me-coupon-productlis'],
  ['智能音箱无门槛券', 7108, 'productdetails-infinity']
])('"使用" on %s opens its goods', async (name, cmpnId, scene) => {
  // Granted before the page opens, so that the first load of the list already holds it. The user
  // id below has to belong to the same shopper.
  grantCoupon(shoppers.regular, cmpnId)
  const { phone, runAction, reports } = await openDesk({ userId: '10002' })
  await runAction({ actionID: 108002 })
  await phone.getByTestId('coupon').filter({ hasText: name }).getByText('使用', { exact: true }).click()
  await expect.poll(async () => (await reports(new RegExp(`^show-tovramall-${scene}`))).length).toBe(1)
})

test('the history loads anew at a pull, and comes to rest again', async () => {
  const page = await openScene('CouponListPage')
  const loads = () => world.requests(portable.GET_COUPON_LIST).filter(({ query }) => query.status === '1').length
  const first = page.getByTestId('coupon').first()
  // Two such lines mean that both lists of the history have loaded to their end, so the pull
  // starts from a settled page.
  await expect.poll(() => page.getByText('没有更多优惠券了').count()).toBe(2)
  await first.tap()
  const restsAt = await first.boundingBox()
  await drag(page, { x: 180, y: 250 }, { y: 300 })
  // One load at the opening and one for the pull.
  await expect.poll(loads).toBe(2)
  await expect.poll(() => first.boundingBox()).toEqual(restsAt)
})
