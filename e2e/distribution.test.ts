/*
 * Follows a distributor from fans and orders through identity check and withdrawal to a saved
 * invitation, in one run. The test acts on two sides: it presses through the screens, and it sets
 * or reads the distributor's records in the simulated shop. The order matters, as money can be
 * withdrawn only after the identity is approved, and each screen is left before the next words are
 * looked for.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { shoppers } from '../simulator/services/shop/customers'
import { balanceOf, distributorOf, NO_APPLICATION, reviewIdentity } from '../simulator/services/shop/distributors'
import { minus } from '../simulator/services/shop/money'
import { statusConf } from '../src/distribution/wallet/authenticationStatus'
import { openPhone } from './phone'
import { field, press, text } from './presses'

const who = shoppers.member

async function pressAll(page: Page, ...words: string[]) {
  for (const one of words) await press(page, one)
}

/** Sees these words on the screen in front, and goes back from it. */
async function seeAndLeave(page: Page, words: string) {
  // Waiting until the words are gone keeps the next step from finding them on the screen that is
  // just leaving. They must therefore not occur on the screen behind it.
  await text(page, words).waitFor()
  await page.keyboard.press('Escape')
  await text(page, words).waitFor({ state: 'detached' })
}

async function addPhoto(page: Page, side: string) {
  // A corner of the current screen serves as the photo, so no picture file is needed.
  const buffer = await page.screenshot({ clip: { x: 0, y: 0, width: 160, height: 100 } })
  await page.getByLabel(`上传${side}`).click()
  // The wait for the chooser begins before the click, or its event could pass unnoticed.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByText('从相册选择').click()])
  await chooser.setFiles({ name: 'card.png', mimeType: 'image/png', buffer })
  await page.getByLabel(`删除${side}`).waitFor()
}

async function withdraw(page: Page, amount: string) {
  await press(page, '立即提现')
  await field(page, '提现金额').fill(amount)
  // Confirms the bank the picker offers, then takes the province before the city, which belongs to
  // it.
  await pressAll(page, '开户行', '确认', '所属地区', '广东省', '佛山市')
  await page.getByRole('checkbox', { name: '同意' }).tap()
  await press(page, '申请提现')
}

test('a distributor looks at fans and orders, proves their name, withdraws and saves an invitation', async () => {
  // The wallet asks for the identity check only while there is no application.
  distributorOf(who).identity = NO_APPLICATION
  const balance = balanceOf(who)
  const page = await openPhone()
  await page.locator('.host-tabs').getByRole('button', { name: '我的' }).click()
  await pressAll(page, '推广中心', '我的粉丝')
  await seeAndLeave(page, '贡献收益')
  await pressAll(page, '推广订单', '交付分仓发货')
  await seeAndLeave(page, '订单编号：')
  await seeAndLeave(page, '预估收益：')

  await pressAll(page, '我的钱包', '立即提现', '立即验证')
  await field(page, '真实姓名').fill('林晓雨')
  await field(page, '身份证号').fill('310115199203150028')
  await addPhoto(page, '身份证正面')
  await addPhoto(page, '身份证反面')
  await press(page, '立即认证')
  await text(page, '您的实名认证正在审核中').waitFor()
  // Approves in the shop's records what the page has just sent in. The number then shows its first
  // 4 and last 10 digits, with the 4 between them hidden.
  reviewIdentity(who, statusConf.APPROVED)
  await seeAndLeave(page, '3101****9203150028')

  await withdraw(page, '120.5')
  await text(page, '提现申请成功').waitFor()
  await press(page, '我知道了')
  // Worked out from the balance read before the withdrawal.
  await text(page, String(minus(balance, 120.5))).waitFor()
  await text(page, '申请提现').waitFor({ state: 'detached' })
  await press(page, '提现记录')
  await text(page, '进行中').waitFor()
  // Leaves the records first, and then the wallet beneath them.
  await seeAndLeave(page, '+120.5')
  await seeAndLeave(page, '账户余额 (元)')

  await press(page, '邀请好友')
  await page.getByAltText('邀请码').waitFor()
  // A portrait may lie on a server that lets nobody read it.
  await page.route(/portrait/, (route) =>
    route.request().resourceType() === 'fetch' ? route.abort() : route.fallback()
  )
  // Only fetches of a portrait fail, while image elements still load it. The invitation has to be
  // saved all the same.
  await pressAll(page, '邀请好友', '保存到手机')
  await text(page, '保存成功！').waitFor()
  expect(await page.evaluate(() => window.host?.album.length)).toBe(1)
})
