/*
 * Drives the whole details page against a simulated shop and checks what the shopper sees, where
 * the page leads and what the shop has recorded. A test usually arranges failures or held replies
 * in prepare, which takes effect before the page loads, and releases them later through the
 * function that world.hang, world.fail or world.refuse returned. Stored copies are placed in the
 * page's cache to test what happens before the server has answered. Purchases mostly take two
 * presses: one on the bar, which opens the sheet, and one in the sheet, which confirms.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api, portable } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { productOf } from '../../../simulator/services/routes/products'
import { goods } from '../../../simulator/services/samples/goods'
import { specialGoods } from '../../../simulator/services/samples/specialGoods'
import { campaignIds } from '../../../simulator/services/shop/campaigns'
import { cartOf, piecesInCart } from '../../../simulator/services/shop/cart'
import { kinds, unusedCouponsOf } from '../../../simulator/services/shop/coupons'
import { shoppers } from '../../../simulator/services/shop/customers'
import { payOrder } from '../../../simulator/services/shop/orderSteps'
import { ordersOf } from '../../../simulator/services/shop/orders'
import { DAY } from '../../../simulator/services/world'
import { shoppingCartCountStore } from '../../checkout/cart/shoppingCartCountStore'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { couponStatus } from '../../foundation/enums/CouponEnums'
import { orderStatusTypes } from '../../foundation/enums/OrderEnums'
import { productStatus } from '../../foundation/enums/ProductEnums'
import { storageUtil } from '../../foundation/storage/storageUtil'
import { noteChange } from '../../foundation/stores/changes'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportAppState } from '../../toolkit/appState'

const user = shoppers.regular.userId

test('a typed count is cut to the stock and goes into the cart with the chosen SKU, and the presses are reported', async () => {
  const { skuId, spuId } = goods.kettle
  const cream = specialGoods.creamKettle
  const { press, reports } = await renderScene('DetailsPage', { user, params: { skuId } })
  await press('加入购物车')
  await press('奶油白')
  screen.getByText('仅剩5件')
  // Returns what the field holds after the change, which may differ from what was typed.
  const typed = (value: string) => {
    fireEvent.change(screen.getByLabelText('购买数量'), { target: { value } })
    return (screen.getByLabelText('购买数量') as HTMLInputElement).value
  }
  // Only the lower bound is applied while typing: -3 becomes 1, but 999 stays although 5 are left.
  // The cut to 5 shows after the next press.
  expect([typed('-3'), typed('999')]).toEqual(['1', '999'])
  await press('加入购物车')
  await screen.findByText('已添加至购物车')
  screen.getByText('奶油白，5件')
  // The badge counts the pieces of the whole cart, not just the 5 added here.
  await screen.findByText(String(piecesInCart(shoppers.regular)))
  expect(cartOf(shoppers.regular).find((line) => line.skuId === cream.skuId)?.quantity).toBe(5)

  // Leaves out exposures and reports of other pages, so that the rest can be compared in full and
  // in order.
  const told = reports.filter(
    ({ category }) => category.includes('tovramall-productdetails') && !category.startsWith('expose')
  )
  // The first press on the cart button is still told with the old SKU and click_tab 1; the one
  // that confirms has the cream SKU and click_tab 2.
  expect(told.map(({ category, value }) => [category, value])).toEqual([
    ['show-tovramall-productdetails', { sku_id: skuId, spu_id: spuId }],
    [categoryConf.DETAIL_ADD_CART, { sku_id: skuId, spu_id: spuId, click_tab: 1 }],
    [categoryConf.DETAIL_SWITCH_SKU, { sku_id: skuId, spu_id: spuId, switch_sku_id: cream.skuId }],
    [categoryConf.DETAIL_ADD_CART, { sku_id: cream.skuId, spu_id: spuId, click_tab: 2 }]
  ])
})

test('a deposit that has closed since the page loaded is explained, and the page moves on', async () => {
  const { skuId } = specialGoods.preSaleDeposit
  const { press, top } = await renderScene('DetailsPage', { user, params: { skuId } })
  await press('立即预定')
  screen.getByText('数量 x1')
  // The page keeps the product it has loaded while the shop's clock moves on, so the deposit phase
  // ends behind its back.
  world.clock.advance(3 * DAY)
  await press('立即购买')
  await screen.findByText('很遗憾，已过定金付款时间')
  await press('我知道了')
  // The ordinary buttons and price replace those of the pre-sale, without a change of page.
  await screen.findByText('加入购物车')
  await screen.findByText('预估到手单价')
  expect(top().scene).toBe('DetailsPage')
})

test.each([
  ['deposit', shoppers.regular, specialGoods.preSaleDeposit, '立即预定', { purchaseList: [{ campaignId: 5302 }] }],
  ['balance', shoppers.member, specialGoods.preSaleBalance, '立即购买', { orderCode: expect.any(String) }]
])(
  'a press asks again for a pre-sale’s record that was lost: %s',
  async (_name, { userId }, { skuId }, button, params) => {
    vi.spyOn(console, 'warn').mockReturnValue()
    const prepare = () => {
      // Only the first request for the record fails. The page thus opens without it, and the
      // purchase can succeed only if the record is asked for again.
      world.fail(api.PRE_SALE_PRODUCT_INFO, { once: true })
      for (const order of ordersOf(shoppers.member))
        if (order.status === orderStatusTypes.ORDER_BALANCE_TO_BE_PAID) payOrder(order)
    }
    const { press, opened, top } = await renderScene('DetailsPage', { user: userId, params: { skuId }, prepare })
    await press(button)
    await press('立即购买')
    await opened('GroupPurchaseOrderPreview')
    // A partial match: the deposit must arrive with its campaign, the balance with an order code,
    // whatever else is passed along.
    expect(top().params).toMatchObject(params)
  }
)

test.each([
  [1, '商品已下架'],
  [undefined, '程序员加紧修复中']
])('from page %s, a product that fails says so and leads to the search', async (fromPage, words) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const prepare = () => world.refuse(api.PRODUCT_DETAIL)
  // The product is refused in both rows; only fromPage differs, and with it the words.
  const { press, opened } = await renderScene('DetailsPage', { params: { fromPage }, prepare })
  await screen.findByText(words)
  await press('搜索商品')
  await opened('SearchHomePage')
})

test('a product whose reply is lost can be loaded again, and is when the shopper returns', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  // A placeholder, because the real function exists only once prepare has run inside renderScene.
  let mend = () => {}
  const prepare = () => {
    mend = world.fail(api.PRODUCT_DETAIL)
  }
  const { press, opened } = await renderScene('DetailsPage', { user, params: { fromPage: 1 }, prepare })
  await press('重新加载')
  // The first load and the retry must both have gone out before the shopper leaves. Both are lost,
  // so it is the return that loads the product.
  await vi.waitFor(() => expect(world.requests(api.PRODUCT_DETAIL)).toHaveLength(2))
  act(() => NavigationHelper.open('SearchHomePage'))
  await opened('SearchHomePage')
  // Lifted while another page is on top, just before the return.
  mend()
  act(() => NavigationHelper.pop())
  await screen.findByText('加入购物车')
})

test('a stored product whose refresh is lost has price, address and buttons of its shopper, and a way to refresh', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { skuId, plusPrice } = goods.fridge
  let mend = () => {}
  const prepare = () => {
    // Stored under the key where the page looks for a known SKU, so there is something to show
    // although the reply is lost.
    storageUtil.cache(['goodsDetailSkuV2', skuId], productOf({ skuId }))
    mend = world.fail(api.PRODUCT_DETAIL)
  }
  const { press } = await renderScene('DetailsPage', { user: shoppers.member.userId, params: { skuId }, prepare })
  await screen.findByText('加入购物车')
  await screen.findByText('有货')
  // The member's price, worked out for this shopper over the stored copy.
  await screen.findAllByText(String(plusPrice))
  mend()
  await press('刷新')
  // The tip above the buttons waits for the server's word.
  await screen.findByText(/^本商品可用/)
  // The button to refresh has done its work and goes with the server's product in place.
  expect(screen.queryByLabelText('刷新')).toBeNull()
})

test('a known product has the price with its coupon although the first reply about that was lost', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { skuId } = goods.fridge
  let answer = () => {}
  const prepare = () => {
    storageUtil.cache(['goodsDetailSkuV2', skuId], productOf({ skuId }))
    // The product's reply is held back, so that the first coupon request fails while only the
    // stored copy is on show.
    answer = world.hang(api.PRODUCT_DETAIL)
    world.fail(api.GET_DETAILPAGE_COUPON_RECOMMEND, { once: true })
  }
  await renderScene('DetailsPage', { user, params: { skuId }, prepare })
  await screen.findByText('预估到手¥4599起')
  answer()
  // The lookahead refuses 4599, the price without a coupon, and accepts another: ¥4499 would
  // match, ¥4599 doesn't.
  await screen.findByText(/^预估到手¥(?!4599)/)
})

/** Shows the stored copy, while the reply is on its way. */
async function openCopy({ skuId }: { skuId: number }, copy = productOf({ skuId })) {
  let answer = () => {}
  const prepare = () => {
    storageUtil.cache(['goodsDetailSkuV2', skuId], copy)
    answer = world.hang(api.PRODUCT_DETAIL)
  }
  const shop = await renderScene('DetailsPage', { user, params: { skuId }, prepare })
  // A pre-sale's text waits a second, as a copy has no record of it.
  await screen.findByText(/，1件$/, {}, { timeout: 5000 })
  // The row of the chosen specification ends in its count; a press on it opens the sheet.
  await shop.press(/，1件$/)
  // The variable is read here, after prepare has filled it. Spread any earlier, it would still be
  // the empty function.
  return { ...shop, answer }
}

test('the coupon that comes before a known product’s reply is asked for once', async () => {
  const { answer } = await openCopy(goods.slimFridge)
  // The reply is still held, so this price rests on the stored copy and the coupon alone.
  await screen.findByText('预估到手¥1619起')
  answer()
  // Checked at once, the coupon count could be 1 simply because the page hadn't dealt with the
  // reply yet. Waiting for the welfare request gives it time to.
  await vi.waitFor(() => expect(world.requests(api.WELFARE_LIST)).toHaveLength(1))
  expect(world.requests(api.GET_DETAILPAGE_COUPON_RECOMMEND)).toHaveLength(1)
})

test('a purchase over a stored copy waits for the product, and tells that the deposit phase on show has ended', async () => {
  const copy = productOf(specialGoods.preSaleWaiting)
  // The copy is dated three days back, so by its own time the deposit phase is still running,
  // while the shop's reply will say otherwise.
  const { press, answer } = await openCopy(specialGoods.preSaleWaiting, { ...copy, timeStamp: Date.now() - 3 * DAY })
  await press('立即购买')
  // The purchase isn't decided on the copy: it waits, visibly, until the reply is released.
  await screen.findByText('正在加载...')
  answer()
  await screen.findByText('很遗憾，已过定金付款时间')
  expect(screen.queryByText('正在加载...')).toBeNull()
})

test('a product that the shop has dropped since the stored copy isn’t bought', async () => {
  const copy = productOf(specialGoods.offShelf)
  // Makes the copy look purchasable although the shop has the product off the shelf.
  for (const sku of copy.skuTradeInfos) sku.status = productStatus.HOT_SALE
  const { press, answer, top } = await openCopy(specialGoods.offShelf, copy)
  const toast = vi.spyOn(Toast, 'show')
  await press('立即购买')
  await screen.findByText('正在加载...')
  answer()
  // The message is caught through the spy, and the shopper stays on the page instead of reaching
  // the order preview.
  await vi.waitFor(() => expect(toast).toHaveBeenCalledWith('该商品已下架'))
  expect(top().scene).toBe('DetailsPage')
})

test('a SKU that only the stored copy had isn’t bought as another one', async () => {
  const { skuId } = goods.slimFridge
  const copy = productOf({ skuId })
  // The slice is a separate array, so pushing to the original inside the loop doesn't prolong it:
  // exactly one SKU is added, under the id of a different product that the reply won't contain.
  for (const sku of copy.skuTradeInfos.slice(0, 1))
    copy.skuTradeInfos.push({ ...sku, skuId: goods.mintFridge.skuId, specification: '旧款' })
  const { press, answer, opened, top } = await openCopy(goods.slimFridge, copy)
  await press('旧款')
  await press('立即购买')
  await screen.findByText('正在加载...')
  answer()
  // The lost choice is told to the shopper; the purchase doesn't quietly go on with another SKU.
  await screen.findByText('没有相应sku数据')
  await press('立即购买')
  await press('立即购买')
  await opened('GroupPurchaseOrderPreview')
  // After that the page is back at the SKU it was opened with, and a new purchase takes that one.
  expect(top().params).toMatchObject({ purchaseList: [{ skuId }] })
})

test('the choice stays as it was confirmed while the coupon for the purchase is slow', async () => {
  const { skuId } = goods.fridge
  const { press, opened, top } = await renderScene('DetailsPage', { user, params: { skuId } })
  // Held only after the page has loaded, so the request that hangs is the one made by the
  // purchase.
  const answer = world.hang(portable.GET_COUPON)
  await press('立即购买')
  await press('增加数量')
  await press('立即购买')
  await vi.waitFor(() => expect(world.requests(portable.GET_COUPON)).toHaveLength(1))
  await press('珍珠白，2件')
  // The press on the row was ignored: if the sheet had opened, the other colour would be listed.
  expect(screen.queryByText('星河银')).toBeNull()
  answer()
  await opened('GroupPurchaseOrderPreview')
  // The quantity is the 2 that was confirmed, not the initial 1.
  expect(top().params).toMatchObject({ purchaseList: [{ skuId, quantity: 2 }] })
})

test('a price with a coupon goes once an order has used that', async () => {
  const prepare = () => {
    // With no stock of any kind left, no new coupon can be had, and the lower price rests on those
    // the shopper already holds.
    for (const kind of kinds.current) kind.stock = 0
  }
  const { opened } = await renderScene('DetailsPage', { user, params: { skuId: goods.fridge.skuId }, prepare })
  await screen.findByText(/^预估到手¥(?!4599)/)
  act(() => NavigationHelper.open('OrderListPage'))
  await opened('OrderListPage')
  // Changes the shop's records directly, as an order would. The page can't notice that by itself.
  for (const coupon of unusedCouponsOf(shoppers.regular)) coupon.status = couponStatus.COUPON_USE
  // Tells the app that orders have changed; the details page below is due to ask again when it
  // returns.
  act(() => noteChange('orders'))
  act(() => NavigationHelper.pop())
  await opened('DetailsPage')
  await screen.findByText('预估到手¥4599起')
})

test('a newcomer who confirms before the page knows them still gets the newcomer’s price', async () => {
  const { skuId } = goods.cooker
  let answer = () => {}
  const prepare = () => {
    // The answer to who is a newcomer is held back until the purchase has been confirmed.
    answer = world.hang(portable.USER_TAG_LIST_QUERY)
  }
  const { press } = await renderScene('DetailsPage', { user: shoppers.newcomer.userId, params: { skuId }, prepare })
  await press(/，1件$/)
  await press('加入购物车')
  answer()
  await screen.findByText('已添加至购物车')
  await vi.waitFor(() => expect(shoppingCartCountStore.count).toBe(1))
  // The campaign of the line proves that the purchase waited for the answer; the SKU alone
  // wouldn't.
  expect(cartOf(shoppers.newcomer)).toMatchObject([{ skuId, campaignId: campaignIds.newcomer }])
})

test('what one shopper wants doesn’t go into the cart of the next', async () => {
  let answer = () => {}
  const prepare = () => {
    answer = world.hang(portable.USER_TAG_LIST_QUERY)
    // This runs after the shop has closed, when all that was on its way has ended.
    onTestFinished(() => expect(cartOf(shoppers.newcomer)).toEqual([]))
  }
  const { host, press } = await renderScene('DetailsPage', { user, params: { skuId: goods.cooker.skuId }, prepare })
  await press(/，1件$/)
  await press('加入购物车')
  // The shopper changes while the confirmed purchase still waits for the tags of the first one.
  host.change({ userId: shoppers.newcomer.userId })
  await act(async () => void (await loginStore.checkLogin()))
  // Released only now, the wait ends under the new shopper, whose cart has to stay empty.
  answer()
})

test('who was taken for a newcomer after a failure still buys, at their own price', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  let mend = () => {}
  const prepare = () => {
    mend = world.refuse(portable.USER_TAG_LIST_QUERY)
  }
  const { press } = await renderScene('DetailsPage', { user, params: { skuId: goods.cooker.skuId }, prepare })
  await screen.findByText('加入购物车')
  // The tags can be had again before the purchase, which therefore learns that this shopper is a
  // regular.
  mend()
  await press('加入购物车')
  await press('加入购物车')
  await screen.findByText('已添加至购物车')
  // Other lines may lie in the cart already, so only the presence of the cooker is checked.
  expect(cartOf(shoppers.regular)).toContainEqual(expect.objectContaining({ skuId: goods.cooker.skuId }))
})

test('a product with a newcomer’s price can be bought while nobody can say who is one', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  // Unlike in the test before, the refusal is never lifted: the purchase has to get through
  // without an answer.
  const prepare = () => void world.refuse(portable.USER_TAG_LIST_QUERY)
  const { press, opened } = await renderScene('DetailsPage', { user, params: { skuId: goods.cooker.skuId }, prepare })
  await press('立即购买')
  await press('立即购买')
  await opened('GroupPurchaseOrderPreview')
  await screen.findByText('应付：')
})

test.each([
  ['a newcomer', shoppers.newcomer, goods.cooker.newcomerPrice],
  ['a regular', shoppers.regular, goods.cooker.price]
])('the customer service is told what %s pays', async (_name, { userId }, price) => {
  const { skuId, name } = goods.cooker
  const told = vi.spyOn(NativeInterface, 'openQYShopDetails')
  const { press, reports } = await renderScene('DetailsPage', { user: userId, params: { skuId } })
  await press('客服')
  // The ids and the price travel as strings, so numbers from the samples are converted before the
  // comparison.
  const card = { price: String(price), title: name, actionID: '102016', skuId: String(skuId), userId }
  // Exactly one call is expected, with the price that applies to this shopper and not one for
  // everybody.
  await vi.waitFor(() => expect(told).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(card)))
  expect(reports.map(({ category }) => category)).toContain(
    categoryConf.CLICK_RODIZEDEZ_PRODUCTDETAILS_CUSTOMER_SERVICE
  )
})

test('what failed around the product is asked for again when the page shows again', async () => {
  // Pairs of an endpoint and the text that appears once its reply has come; adding a pair covers
  // another block.
  const around = [
    [api.PRODUCT_DESCRIPTION, '商品详情'],
    [api.PROD_EVALUATE_STATISTICS, /%好评$/],
    [api.GET_DETAILPAGE_RECOMMEND_COUPON, '领券'],
    [api.GET_ARTICLE_INFO, '好物测评']
  ] as const
  vi.spyOn(console, 'warn').mockReturnValue()
  const { sent } = await renderScene('DetailsPage', {
    user,
    // Each endpoint is refused once, so that a second request can succeed.
    prepare: () => around.forEach(([endpoint]) => void world.refuse(endpoint, { once: true }))
  })
  await vi.waitFor(() => {
    for (const [endpoint] of around) expect(world.requests(endpoint)).toHaveLength(1)
  })
  // Waits until the requests sent so far have settled. Without this the texts could be absent
  // merely because their replies were still on the way.
  await act(() => Promise.all(sent.mock.results.map(({ value }) => value)))
  for (const [, text] of around) expect(screen.queryByText(text)).toBeNull()
  // Going to the background and back makes the page show again, without leaving it.
  act(() => reportAppState('background'))
  act(() => reportAppState('active'))
  for (const [, text] of around) await screen.findByText(text)
})

test('an advertisement is reported, and leads on where it has a link', async () => {
  // The link is JSON within JSON: content is parsed to get link, and link is parsed to get the
  // action.
  const link = JSON.stringify({ actionID: 102016, skuId: goods.vacuum.skuId })
  const picture = {
    id: 2,
    adTitle: '图',
    adContent: goods.vacuum.img,
    appJumpUrl: { content: JSON.stringify({ link }) }
  }
  const slots = [
    { adType: 5, adResult: [{ id: 1, adTitle: '字', adContent: '没有链接' }] },
    { adType: 6, adResult: [picture] }
  ]
  const prepare = () => world.replace(serve(api.GET_ADVERTISING_LIST, () => succeed(slots)))
  const { press, reports } = await renderScene('DetailsPage', { user, prepare })
  await screen.findByText(/,会员预计立减$/)
  // Replaced by a stub, so that the press on the picture is recorded but doesn't leave the page.
  const jump = vi.spyOn(RouterMapper, 'jump').mockResolvedValue(undefined)
  await press('没有链接')
  await press('图')
  // Two presses give one jump, as the text has no link. Both presses are still reported below.
  expect(jump.mock.calls).toMatchObject([[{ actionID: 102016, skuId: goods.vacuum.skuId }]])
  expect(reports.filter(({ category }) => category.includes('-ads-'))).toMatchObject([
    { category: categoryConf.PRODUCT_DETAIL_TEXT_AD, value: { 'ads-id': 1, 'ads-title': '字' } },
    { category: categoryConf.PRODUCT_DETAIL_IMG_AD, value: { 'ads-id': 2, 'ads-title': '图' } }
  ])
})
