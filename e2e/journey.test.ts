/*
 * Leads one shopper from a search through payment, delivery, review and refund, and then hands the
 * device to another user. After the main stages `expectCounts` compares the screens, always from
 * the host's tabs, where `leaveAll` returns to. What the staff would do runs directly in the
 * simulator. Each stage builds on the order that the stage before has left, so the steps can't be
 * swapped.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { portable } from '../simulator/services/catalog'
import { deskStepsOf } from '../simulator/services/deskSteps'
import { serve, succeed } from '../simulator/services/route'
import { goods } from '../simulator/services/samples/goods'
import { customerOf, shoppers } from '../simulator/services/shop/customers'
import { ordersOf } from '../simulator/services/shop/orders'
import { refundsOf, sendBack } from '../simulator/services/shop/refunds'
import { signIn } from '../simulator/services/shop/signIns'
import { expectCounts } from './counts'
import { openPhone, world } from './phone'
import { field, press, text } from './presses'

const { regular, newcomer } = shoppers

/** Somebody behind the shop does the next step of the newest order. */
function atTheDesk(action: string) {
  const about = [ordersOf(regular)[0]?.orderCode, refundsOf(regular)[0]?.code].filter(Boolean)
  const step = deskStepsOf(regular).find(
    (one) => one.action === action && about.some((code) => one.subject.includes(`${code}`))
  )
  if (!step) throw new Error(`Nobody can do this now: ${action}`)
  step.run()
}

const openTab = (page: Page, name: string) => page.locator('.host-tabs').getByRole('button', { name }).click()

const openSearch = (page: Page) => page.getByLabel('搜索', { exact: true }).filter({ visible: true }).tap()

/** Until the host's tabs are back. */
async function leaveAll(page: Page) {
  // Closes one view per round and looks again, since the number of open views differs from stage
  // to stage.
  while (!(await page.locator('.host-tabs').isVisible())) await page.evaluate(() => window.host?.views.close())
}

test('from the search to the refund every screen counts the same, and the next user finds nothing of it', async () => {
  // The coupon on offer and the popups for these two would come at moments of their own.
  world.replace(serve(portable.COUPON_RECOMMEND_BY_IDENTITY, () => succeed(null)))
  customerOf(regular).upgrade = undefined
  // The coin centre signs them in, and its coin would come while another screen is read.
  for (const who of [regular, newcomer]) signIn(who)

  const page = await openPhone({ userId: '' })
  await openSearch(page)
  // Nothing presses the input first, so the search page has to focus it by itself.
  await page.locator('input:focus').fill('轻澜')
  await page.keyboard.press('Enter')
  await page.getByTestId('spu').filter({ hasText: goods.washer.name }).tap()
  await press(page, '立即购买')
  await press(page, '立即购买')
  await press(page, '陈家明')
  await text(page, '应付：¥2619').waitFor()
  await page.getByLabel('使用澜币').tap()
  // The coins take 100 yuan off: 2619 - 100 = 2519. The same amount must stand on the page after
  // the payment.
  await text(page, '应付：¥2519').waitFor()
  await press(page, '去支付')
  await page.getByRole('button', { name: '支付成功', exact: true }).click()
  await text(page, '实付 ¥2519').waitFor()
  await press(page, '返回首页')
  await expectCounts(page, regular)

  // `atTheDesk` reads the open steps anew each time, so the delivery can be found after the
  // shipping has run.
  for (const step of ['发货', '送达']) atTheDesk(step)
  await expectCounts(page, regular)

  await openTab(page, '我的')
  await press(page, '待收货')
  for (const words of ['确认收货', '确定', '已完成']) await press(page, words)
  // The first stands in the tab "全部", the last in "已完成".
  const cards = page.getByTestId(`order-${ordersOf(regular)[0]?.orderCode}`)
  await cards.last().getByText('立即评价').tap()
  await page.getByRole('checkbox', { name: '5星' }).tap()
  await field(page, '评价内容').fill('洗得干净，声音也小')
  await press(page, '提交')
  await cards.last().getByText('追加评价').waitFor()
  await leaveAll(page)
  await expectCounts(page, regular)

  await openTab(page, '我的')
  await press(page, '全部订单')
  await cards.first().getByText(goods.washer.name).tap()
  for (const words of ['申请售后', '我要退货退款', '退款原因', '其他', '确认', '提交']) await press(page, words)
  await text(page, '请等待商家处理').waitFor()
  await leaveAll(page)
  await expectCounts(page, regular)

  atTheDesk('同意')
  const [refund] = refundsOf(regular)
  // Between the desk's two steps the goods have to travel back. `sendBack` does this part for the
  // shopper without going through the screens.
  if (refund) sendBack(refund, { company: '四海快递', waybill: 'SH20260001', remark: '', pictureIds: [] })
  atTheDesk('收货退款')
  await expectCounts(page, regular)

  await openTab(page, '我的')
  await page.getByLabel('设置', { exact: true }).tap()
  // Signs out, asks for the sign-in and picks the other user, all inside dialogs; the order is
  // that of the presses.
  for (const name of ['退出登录', '登录', /周沐阳/])
    await page.getByRole('dialog').getByRole('button', { name }).click()
  await page.getByRole('dialog', { name: '设置' }).getByLabel('返回').click()
  await expectCounts(page, newcomer)
  await page.evaluate(() => window.host?.runAction('{"actionID":108001}'))
  await text(page, '新增收货地址').waitFor()
  // `count()` doesn't wait, so the page must have been seen to load before an absent name means
  // anything.
  expect(await page.getByText('陈家明').count()).toBe(0)
  await leaveAll(page)
  await openTab(page, '首页')
  await openSearch(page)
  // Their words stay on the device.
  await text(page, '轻澜').waitFor()
}, 600_000)
