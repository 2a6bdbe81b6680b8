/*
 * Puts carts in order on the phone and checks totals, requests and the shop's records against each
 * other. Small helpers find a line's controls by the name of its goods, and `swipes` opens a line
 * by finger or by mouse from the point that `middleOf` returns. Tests set up the cart directly in
 * the shop before the page opens, and some change it behind the page's back later. Totals are
 * compared to the fen, since promotions, selection and quantity all act on them.
 */
import type { Locator, Page } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { api, portable } from '../simulator/services/catalog'
import { serve, succeed } from '../simulator/services/route'
import { goods } from '../simulator/services/samples/goods'
import { specialGoods } from '../simulator/services/samples/specialGoods'
import { campaignIds } from '../simulator/services/shop/campaigns'
import { addToCart, cartOf, changeCartLine, piecesInCart, removeFromCart } from '../simulator/services/shop/cart'
import { shoppers } from '../simulator/services/shop/customers'
import { skuOf } from '../simulator/services/shop/goods'
import { drag } from './drag'
import { openPhone, openScene, world } from './phone'

const { member, regular } = shoppers
const { fridge, washer, blender, detergent, heater } = goods

// The coupon on offer would slide over the lines at a moment of its own.
beforeEach(() => void world.replace(serve(portable.COUPON_RECOMMEND_BY_IDENTITY, () => succeed(null))))

/**
 * A dialog can repeat a word of the page beneath it, such as the one for deleting, so the last
 * visible match is taken as the topmost.
 */
const text = (page: Page, words: string) => page.getByText(words, { exact: true }).filter({ visible: true }).last()
const box = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true })
/**
 * The same controls are found in every line. The way leads from the checkbox, which bears the name
 * of the goods, to its parent and from there to the control.
 */
const control = (page: Page, name: string, label: string) =>
  box(page, name).locator('..').getByLabel(label, { exact: true })
const expectTotal = (page: Page, total: number) => text(page, `合计：¥${total}`).waitFor()

async function middleOf(thing: Locator) {
  // Hovering scrolls the thing into view and waits until it stands still, so the box measured next
  // is its final one. It also leaves the mouse there, which the mouse swipe relies on.
  await thing.hover()
  const { x = 0, y = 0, width = 0, height = 0 } = (await thing.boundingBox()) ?? {}
  return { x: x + width / 2, y: y + height / 2 }
}

const swipes = {
  finger: (page: Page, from: { x: number; y: number }) => drag(page, from, { x: -60 }),
  // Starts with the button going down and no move before it: the pointer is already in place from
  // `middleOf`.
  async mouse(page: Page, { x, y }: { x: number; y: number }) {
    await page.mouse.down()
    await page.mouse.move(x - 60, y, { steps: 6 })
    await page.mouse.up()
  }
}

test.each([
  ['as a tab, with a finger', 'ShoppingCartPage.tab', 'finger'],
  ['as a screen, with a mouse', 'ShoppingCartPage', 'mouse']
] as const)('a shopper puts the cart in order and settles it %s', async (_how, scene, hand) => {
  const page = await openScene(scene, { userId: member.userId })
  await expectTotal(page, 4605.2)
  await text(page, '去结算').click()
  // The selected goods belong to two sellers, so settling is refused until the second seller is
  // deselected.
  await text(page, '所选商家不能同时结算，请分开下单').waitFor()
  await box(page, '澜朵生活馆').click()
  await expectTotal(page, 4499)

  await control(page, blender.name, '增加数量').click()
  await text(page, '已满2件，已减54.9元').waitFor()
  // The press also brings the blender into the total, which held only the fridge at 4499 before.
  // Two blenders cost 1098, less 54.9 for the promotion: 4499 + 1098 − 54.9 = 5542.1.
  await expectTotal(page, 5542.1)
  await text(page, '换促销').click()
  await text(page, '满2000元返100元券').click()
  await text(page, '确定').click()
  // The other promotion takes nothing off this total, so the 54.9 comes back: 4499 + 1098 = 5597.
  // Without the fridge, 1098 remains below.
  await expectTotal(page, 5597)

  await swipes[hand](page, await middleOf(text(page, fridge.name)))
  await text(page, '删除').click()
  await expectTotal(page, 1098)

  await text(page, '编辑').click()
  await box(page, washer.name).click()
  await box(page, detergent.name).click()
  await text(page, '删除').click()
  await text(page, '确定删除所选商品').waitFor()
  // The first press asks for confirmation, this one answers it; both buttons bear the same word
  // and the dialog's is the last.
  await text(page, '删除').click()
  await box(page, '澜朵生活馆').waitFor({ state: 'detached' })
  await text(page, '清空').click()
  await text(page, '删除').click()
  await text(page, '失效列表').waitFor({ state: 'detached' })
  expect(cartOf(member).map(({ skuId }) => skuId)).toEqual([blender.skuId, specialGoods.preSaleDeposit.skuId])

  // The number is still in the field, and belongs to the order all the same.
  await control(page, blender.name, '数量').fill('3')
  await text(page, '去结算').click()
  await expect.poll(() => world.requests(portable.ORDER_PREVIEW).length).toBeGreaterThan(0)
  // The request carries the quantity that was just typed and also the promotion chosen above, so
  // neither is lost on the way to the order.
  expect(world.requests(portable.ORDER_PREVIEW)[0]?.body).toMatchObject({
    purchases: [{ skuId: blender.skuId, quantity: 3, campaignId: campaignIds.rebate }]
  })
})

test('ten quick presses on a slow network all count, and the total is right to the fen', async () => {
  const { name } = specialGoods.descaler
  // With the heater deselected the total is that of the descaler alone.
  changeCartLine(regular, heater.skuId, { selected: false })
  const page = await openScene('ShoppingCartPage', { userId: regular.userId, kind: 'fridge' })
  await expectTotal(page, 19.9)
  // Requests for a new quantity stay unanswered until `release` is called. Five presses fall into
  // that time and five come after it, so late answers must not set the quantity back.
  const release = world.hang(api.SET_CART_ITEM_QUANTITY)
  for (let press = 1; press <= 10; press++) {
    await control(page, name, '增加数量').click()
    if (press === 5) release()
  }
  // One piece and ten presses make 11: 11 × 19.9 = 218.9, less 32.83 is 186.07. Carried in
  // floating point without rounding, such a sum could show stray digits.
  await expectTotal(page, 186.07)
  await text(page, '已满3件，已减32.83元').waitFor()
  // The field and the shop's record have to agree, as either could lag behind the other.
  expect([await control(page, name, '数量').inputValue(), cartOf(regular)[1]?.quantity]).toEqual(['11', 11])
})

test('an open line closes at a press and in edit mode, and the home page’s icon follows the cart', async () => {
  removeFromCart(regular, [specialGoods.descaler.skuId])
  const page = await openPhone({ userId: regular.userId })
  await page.getByRole('button', { name: '购物车' }).last().click()
  const line = page.locator('[data-view="RodizEdez_ShoppingCart"]').getByText(heater.name)
  // Both ways are tried on a line that has been swiped open. It counts as closed when its checkbox
  // is back at 10 pixels from the left.
  for (const close of [
    () => control(page, heater.name, '增加数量').tap({ force: true }),
    () => text(page, '编辑').tap()
  ]) {
    await swipes.finger(page, await middleOf(line))
    await text(page, '删除').hover()
    await close()
    await expect.poll(async () => (await box(page, heater.name).boundingBox())?.x).toBe(10)
  }
  // The press on the plus button only closed the open line; had it counted as well, there would be
  // two pieces.
  expect(piecesInCart(regular)).toBe(1)

  await control(page, heater.name, '数量').fill('27')
  await page.keyboard.press('Enter')
  await expect.poll(() => piecesInCart(regular)).toBe(27)
  await page.getByRole('button', { name: '首页' }).click()
  await page.locator('[data-view="RodizEdez_Home"]').getByLabel('购物车').getByText('27').waitFor()
})

test('a long cart goes back to its top, and a pull there fetches what was changed elsewhere', async () => {
  // Goods without stock are passed over, so the cart grows by at most sixteen lines, enough to
  // scroll.
  for (const { skuId } of Object.values(goods).slice(0, 16)) if (skuOf(skuId).stock) addToCart(regular, skuId)
  const page = await openScene('ShoppingCartPage', { userId: regular.userId })
  const provider = box(page, '澜朵自营')
  await provider.hover()
  const restsAt = await provider.boundingBox()
  const isAtRest = () => expect.poll(() => provider.boundingBox()).toEqual(restsAt)
  await text(page, '全程无忧服务').scrollIntoViewIfNeeded()
  await page.getByLabel('回到顶部').tap()
  await isAtRest()

  // Removed in the shop only, the heater stays on the screen until the pull fetches the cart
  // again.
  removeFromCart(regular, [heater.skuId])
  await drag(page, { x: 180, y: 250 }, { y: 300 })
  await box(page, heater.name).waitFor({ state: 'detached' })
  await isAtRest()
})
