/*
 * Takes orders through payment, delivery and deletion, on the phone and on the refrigerator. The
 * first test switches between two surfaces: `phone` is the shopper's screen, and `page` is the
 * desk around it, where the warehouse and the courier act. After each screen that is left, a wait
 * for its words to go keeps the next press from landing on it. The orders in the simulator confirm
 * what the lists show.
 */
import { expect, test } from 'vitest'
import { portable } from '../simulator/services/catalog'
import { serve, succeed } from '../simulator/services/route'
import { goods } from '../simulator/services/samples/goods'
import { cartOf } from '../simulator/services/shop/cart'
import { shoppers } from '../simulator/services/shop/customers'
import { ordersOf } from '../simulator/services/shop/orders'
import { orderStatusTypes } from '../src/foundation/enums/OrderEnums'
import { openDesk, openScene, quiet, world } from './phone'

const { regular, member } = shoppers
const { skuId } = goods.tv

test('an order is paid from the list, shipped, traced, confirmed, bought again and deleted', async () => {
  // The coupon on offer would slide over the buttons at a moment of its own.
  world.replace(serve(portable.COUPON_RECOMMEND_BY_IDENTITY, () => succeed(null)))
  const { page, phone, runAction } = await openDesk({ userId: regular.userId })
  // Searches inside the phone alone, so equal words at the desk around it don't count.
  const text = (words: string | RegExp) => phone.getByText(words, { exact: true }).filter({ visible: true }).last()
  const answerHost = (name: string) => phone.getByRole('button', { name, exact: true }).click()
  const leave = () => phone.getByLabel('返回').filter({ visible: true }).last().click()

  await runAction({ actionID: 102002, purchaseList: [{ skuId, quantity: 1 }] })
  // The first digit must not be 0, so a checkout that still shows ¥0 is waited out.
  await text(/^应付：¥[1-9]/).waitFor()
  await quiet(page)
  await text('去支付').click()
  // The order exists although its payment was cancelled. Closing the payment and confirming with
  // 放弃 leaves it unpaid in the list, from where it is paid next.
  await answerHost('取消支付')
  await text('确认支付').waitFor()
  await phone.getByLabel('关闭').filter({ visible: true }).last().click()
  await text('放弃').click()

  // Read after the checkout, when the new order stands first. The same object is looked at again
  // further down, so its status there is the one that the simulator has changed meanwhile.
  const [order] = ordersOf(regular)
  // Its first card stands in the tab "全部".
  const card = phone.getByTestId(`order-${order?.orderCode}`).first()
  await card.waitFor()
  await quiet(page)
  await card.getByText('去支付').click()
  await text('确认支付').click()
  await answerHost('支付成功')
  await text(/^实付 ¥/).waitFor()
  await leave()
  await text(/^实付 ¥/).waitFor({ state: 'detached' })

  await page.getByText('后台操作').click()
  // The order of the names matters: the courier can deliver what the warehouse has shipped. The
  // filter by order code leaves the steps of other orders alone.
  for (const name of ['仓库发货', '快递员送达'])
    await page.getByRole('listitem').filter({ hasText: order?.orderCode }).getByRole('button', { name }).click()
  await page.getByRole('button', { name: '快递员送达' }).waitFor({ state: 'detached' })

  await runAction({ actionID: 102006 })
  await card.waitFor()
  await quiet(page)
  await card.getByText('查看物流').click()
  await text('已签收').waitFor()
  await text('展开全部').click()
  await text('订单提交成功').waitFor()
  await leave()
  await text('包裹跟踪').waitFor({ state: 'detached' })

  await card.getByText('确认收货').click()
  await text('确定').click()
  await card.getByText('再次购买').click()
  await text('去结算').waitFor()
  // The status was changed by 确认收货, and buying again must have left it as it is.
  expect(order?.status).toBe(orderStatusTypes.ORDER_DONE)
  // Just the product and the quantity are compared; the other fields of the cart's entry may hold
  // anything.
  expect(cartOf(regular)).toContainEqual(expect.objectContaining({ skuId, quantity: 1 }))
  await leave()
  await text('去结算').waitFor({ state: 'detached' })

  await card.getByLabel('删除订单').click()
  await text('确定').click()
  // The other tabs keep their cards as they were.
  await card.getByLabel('删除订单').waitFor({ state: 'detached' })
  // `toContain` compares objects by identity, so it is this very record that has to be gone.
  expect(ordersOf(regular)).not.toContain(order)
})

test('on the refrigerator an order is paid from its detail by a code', async () => {
  const page = await openScene('CommonOrderDetailPage.unpaid', { kind: 'fridge' })
  await page.getByText('去支付').first().click()
  await page.getByLabel('付款二维码').waitFor()
  await page.evaluate(() => window.host?.scanCode())
  await page.getByText('实付 ¥1599').waitFor()
  // Checks the simulator too, since the page could show the amount without the order having moved
  // on.
  expect(ordersOf(member)[0]?.status).toBe(orderStatusTypes.ORDER_WAIT_DELIVERY)
})

test("paid in the refrigerator's home, an order is back in its list as paid, and its parcel can be followed", async () => {
  const page = await openScene('FridgePage', { kind: 'fridge', params: { index: 4 } })
  const card = (orderCode: string) => page.getByTestId(`order-${orderCode}`).first()
  const leave = () => page.getByLabel('返回', { exact: true }).click()
  await card('LD8801000100').getByText('去支付').click()
  await page.getByLabel('付款二维码').waitFor()
  await page.evaluate(() => window.host?.scanCode())
  await page.getByText('实付 ¥1599').waitFor()
  await quiet(page)
  await leave()
  await page.getByText('实付 ¥1599').waitFor({ state: 'detached' })
  // The list was loaded before the payment, so the card reads 待发货 only if the list has followed
  // it.
  await card('LD8801000100').getByText('待发货').waitFor()

  await page.getByRole('tab', { name: '待收货' }).click()
  // The order can have a card in the tab 全部 as well; the last one belongs to the tab just opened.
  await page.getByTestId('order-LD8801000112').last().getByText('查看物流').click()
  await page.getByText('2个包裹已发出').waitFor()
})

test('an order that is deleted from the menu of its detail leaves the screen', async () => {
  const page = await openScene('OrderListPage', { params: { index: 4 } })
  await page.getByText(goods.aircon.name).last().click()
  await page.getByLabel('更多', { exact: true }).click()
  await page.getByRole('dialog').getByText('删除订单').click()
  await page.getByText('确定', { exact: true }).click()
  await page.getByText('删除成功').waitFor()
  // The message alone isn't enough: the detail of the deleted order has to close by itself.
  await page.getByText('订单信息').waitFor({ state: 'detached' })
  expect(ordersOf(member).map(({ orderCode }) => orderCode)).not.toContain('LD8801000106')
})
