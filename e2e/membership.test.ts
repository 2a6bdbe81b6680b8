/*
 * Buys, cancels and redeems the membership card, and reads the page of rights at four grades.
 * `orderCard` goes from the offer to the payment, and each test then gives the payment's answer or
 * has the code scanned. Afterwards the page must have followed, and in some tests the simulator is
 * asked whether the customer is a member or has a new order.
 */
import type { Page } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { portable } from '../simulator/services/catalog'
import { serve, succeed } from '../simulator/services/route'
import { isMember, shoppers } from '../simulator/services/shop/customers'
import { growthOf, reachNextGrade } from '../simulator/services/shop/growth'
import { ordersOf } from '../simulator/services/shop/orders'
import { drag } from './drag'
import { openScene, quiet, world } from './phone'

const { regular, newcomer } = shoppers

// The coupon on offer would slide over the product at a moment of its own.
beforeEach(() => void world.replace(serve(portable.COUPON_RECOMMEND_BY_IDENTITY, () => succeed(null))))

/**
 * The last visible match is taken, since words may be repeated in views that lie below and a click
 * needs a single element.
 */
const text = (page: Page, words: string | RegExp) =>
  page.getByText(words, { exact: true }).filter({ visible: true }).last()
const press = (page: Page, words: string | RegExp) => text(page, words).click()
const pressLabel = (page: Page, label: string) => page.getByLabel(label).filter({ visible: true }).last().click()
const answerHost = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** The card whose title stands in the left half of the screen is the one in view. */
const cardInView = (page: Page, title: string) =>
  expect.poll(async () => Math.abs(((await text(page, title).boundingBox())?.x ?? -999) - 75)).toBeLessThan(25)

/**
 * Leaves the payment open for the caller to answer. The price has to be there and the page quiet
 * before the press, so that it doesn't hit a checkout that is still loading.
 */
async function orderCard(page: Page) {
  await press(page, '立即开卡')
  await text(page, '应付：¥199').waitFor()
  await quiet(page)
  await press(page, '去支付')
}

test('a customer buys the card, and finds the centre changed and member prices in the shop', async () => {
  const page = await openScene('PlusMemberCenterPage.offer')
  // The left edge of the title must lie between 50 and 100 pixels. A title without a box counts as
  // -999, which is 1074 away from 75, so the poll goes on.
  await cardInView(page, '普通会员')
  await quiet(page)
  await drag(page, { x: 300, y: 150 }, { x: -220 })
  await cardInView(page, '澜朵会员')
  await expect.poll(() => page.getByText(/当前已解锁/).count()).toBe(0)

  await orderCard(page)
  await answerHost(page, '支付成功')
  await text(page, '恭喜您PLUS会员年卡开通成功').waitFor()
  await press(page, '确定')
  await text(page, '欢迎加入澜朵PLUS会员').waitFor()
  await pressLabel(page, '关闭')
  await cardInView(page, 'PLUS会员')
  await text(page, '当前已解锁8项权益').waitFor()
  // `count()` looks once without waiting. It is sound here because the unlocked rights have
  // already been seen.
  expect(await page.getByText('立即开卡').count()).toBe(0)

  await press(page, /小扫 X3/)
  await text(page, '会员价').waitFor()
})

test('a card that is bought from a privilege’s page gives way to the centre', async () => {
  // Counted beforehand, so that the check doesn't depend on the orders this customer starts with.
  const before = ordersOf(regular).length
  const page = await openScene('MembershipPrivilegesPage', { kind: 'ios' })
  await orderCard(page)
  await answerHost(page, '支付成功')
  await text(page, '恭喜您PLUS会员年卡开通成功').waitFor()
  // The checkout may close a moment after the message appears, hence the poll.
  await expect.poll(() => page.getByText('去支付').count()).toBe(0)
  expect(ordersOf(regular)).toHaveLength(before + 1)
})

test('a cancelled payment leads back to the offer, and the refrigerator pays by code', async () => {
  const phone = await openScene('PlusMemberCenterPage.offer')
  await orderCard(phone)
  await answerHost(phone, '取消支付')
  await text(phone, '原价¥999/年').waitFor()
  await expect.poll(() => phone.getByText('去支付').count()).toBe(0)
  expect(isMember(regular)).toBe(false)

  // Another customer pays here, as the first must still be without a membership after cancelling.
  const fridge = await openScene('PlusMemberCenterPage.offer', { kind: 'fridge', userId: newcomer.userId })
  await orderCard(fridge)
  await fridge.getByLabel('付款二维码').waitFor()
  await fridge.evaluate(() => window.host?.scanCode())
  await text(fridge, '实付 ¥199').waitFor()
  expect(isMember(newcomer)).toBe(true)
})

test('a code is redeemed, and the centre follows although the dialog is closed from beside it', async () => {
  const page = await openScene('PlusMemberCenterPage.offer', { userId: newcomer.userId })
  await text(page, '原价¥999/年').waitFor()
  await press(page, '兑换')
  await page.getByPlaceholder('请输入会员兑换码').fill('PLUS30')
  await page.getByRole('dialog').getByText('兑换', { exact: true }).click()
  await text(page, '成功兑换PLUS体验会员').waitFor()
  // Taps close to the left edge of the screen, beside the dialog, instead of using a button in it.
  // The centre must load the new membership after this way of closing too.
  await page.touchscreen.tap(8, 400)
  await text(page, '升级礼包').waitFor()
  await text(page, /^\d{4}\.\d\d\.\d\d到期$/).waitFor()
  expect(await page.getByText('原价¥999/年').count()).toBe(0)
})

// A row holds the grade, the message about the way up, the freight right to press and the words
// below that right. The amount in a message is what is still missing for the next grade; the
// highest grade has none.
test.each([
  [0, '再获取2000成长值升级为白银会员', '升级点亮', '升级享有'],
  [1, '再获取8000成长值升级为黄金会员', '120元/年', '已享有'],
  [2, '再获取20000成长值升级为白金会员', '240元/年', '已享有'],
  [3, '恭喜您！已经达到了澜朵商城最高的会员等级', '360元/年', '已享有']
])('grade %d shows its way up, its rights and its growth value', async (grade, message, freight, footer) => {
  // Climbs one grade at a time and asks again after each step. For grade 0 the loop does nothing.
  while (growthOf(newcomer).grade < grade) reachNextGrade(newcomer)
  const page = await openScene('MemberRightsPage', { userId: newcomer.userId })
  await text(page, message).waitFor()
  await press(page, freight)
  await text(page, /包含白银会员/).waitFor()
  await text(page, footer).waitFor()
  await page.getByRole('tab', { name: '专属福利' }).click()
  await text(page, '消费累计达标的会员享有VIP专属福利活动').waitFor()
  await pressLabel(page, '返回')
  await press(page, '当前成长值')
  // Grade 0 has gained nothing, so its list is empty. The higher ones have all passed the first
  // step, which takes 2000.
  await text(page, grade ? '+2000' : '暂无成长值明细').waitFor()
})
