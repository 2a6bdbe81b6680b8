/*
 * Runs the cart page and its store against a simulated shop, and checks both what the shopper sees
 * and which requests reach the service. Some tests draw the whole scene, while those about timing
 * drive a bare store from `loadedStore`. Replies are held back with `world.hang` and let go in a
 * chosen order, so that races between loads, changes and a change of user happen the same way at
 * each run. Most numbers of requests are running totals, so an added or dropped request in the
 * store shifts the counts further down a test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { allowWarning } from '../../../simulator/complaints'
import { renderScene, startShop, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { goods } from '../../../simulator/services/samples/goods'
import { specialGoods } from '../../../simulator/services/samples/specialGoods'
import { campaignIds } from '../../../simulator/services/shop/campaigns'
import { addToCart, cartOf, changeCartLine } from '../../../simulator/services/shop/cart'
import { shoppers } from '../../../simulator/services/shop/customers'
import { skuOf } from '../../../simulator/services/shop/goods'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { loginStore } from '../../shell/login/loginStore'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import ShoppingCartScene from './ShoppingCartPage'
import { ShoppingCartStore } from './ShoppingCartStore'

const { member, regular, newcomer } = shoppers

// A rebate forms no sub-group, and the model says so.
beforeEach(() => allowWarning(/^没有这个活动类型 => 1901$/))
/**
 * Tests that make the service refuse or fail call this before the failure happens, because the
 * store then warns with this error.
 */
const allowFailures = () => allowWarning(/^BaseStoreError$/)

/**
 * The count is a total and has to match exactly. After `loadedStore` has fetched the cart once,
 * the next fetch is number 2.
 */
const asked = (endpoint: Parameters<typeof world.requests>[0], count: number) =>
  vi.waitFor(() => expect(world.requests(endpoint)).toHaveLength(count))

const field = async () => (await screen.findAllByLabelText<HTMLInputElement>('数量'))[0] as HTMLInputElement

/**
 * Both events are needed: the change event alone only alters what the field shows, and the blur
 * sends it.
 */
async function type(text: string) {
  fireEvent.change(await field(), { target: { value: text } })
  fireEvent.blur(await field())
}

const expectField = (value: string) => vi.waitFor(async () => expect((await field()).value).toBe(value))

async function loadedStore() {
  await startShop({ user: regular.userId })
  const store = new ShoppingCartStore()
  await store.getCart()
  // `getCart` doesn't wait for the price, so without this wait a test could start with the total
  // still at 0 and miscount the price requests.
  await vi.waitFor(() => expect(store.total.paymentPrice).toBe(1218.9))
  return store
}

test('in a tab the cart loads once, and again only when the user changes', async () => {
  const { host, reports } = await renderScene('ShoppingCartPage', { tab: 'RodizEdez_ShoppingCart' })
  await screen.findByText(goods.fridge.name)
  await loginStore.checkLogin()
  // The login check above announces an unchanged login, which must lead to no second load.
  await asked(api.PREVIEW_PRICE, 1)
  await asked(api.GET_CART_DETAIL, 1)
  expect(reports.filter(({ category }) => category === 'show-tovramall-shoppingcart')).toHaveLength(1)

  // Holding the reply keeps the skeleton on screen long enough to be found, which shows that the
  // first user's cart is gone before the second one's arrives.
  const release = world.hang(api.GET_CART_DETAIL)
  host.signIn(regular.userId)
  await loginStore.checkLogin()
  await screen.findByTestId('cart-skeleton')
  release()
  await screen.findByText(goods.heater.name)
  expect(screen.queryByText(goods.fridge.name)).toBeNull()
})

test('inside another page it has no way back, reports its place, and settles', async () => {
  const { reports, press, opened } = await startShop({ user: regular.userId })
  const cart = createRef<InstanceType<typeof ShoppingCartScene>>()
  const place = { categoryNew: 'shoppingcart', index: 3, identifier: NativeInterface.getIdentifier() }
  const { container } = render(<ShoppingCartScene ref={cart} hideBackIcon {...place} />)
  await screen.findByText('1218.9')
  expect(container.querySelector('[aria-label="返回"]')).toBeNull()

  act(() => cart.current?.onTabRouterHide())
  act(() => cart.current?.onTabRouterShow())
  // Hiding asks for nothing and showing loads again: one fetch at the start and one here make 2.
  await asked(api.GET_CART_DETAIL, 2)
  // The lengths have to agree as well, so the first drawing must not have reported a show of its
  // own.
  expect(reports.filter(({ category }) => category.endsWith('-shoppingcart'))).toMatchObject([
    { category: 'hide-tovramall-shoppingcart', value: { index: 3 } },
    { category: 'show-tovramall-shoppingcart', value: { index: 3 } }
  ])
  // The settlement refuses lines of more than one provider, so the selection is changed first.
  // Settling then waits for that change if it is still under way.
  fireEvent.click(screen.getByLabelText('澜朵生活馆'))
  await press('去结算')
  await opened('GroupPurchaseOrderPreview')
})

test.each(['accepted', 'refused'])('a correction of campaigns that is %s leaves a full cart', async (outcome) => {
  await renderScene('ShoppingCartPage', {
    prepare: () => {
      // A campaign that doesn't fit the line makes the store send a correction as soon as the cart
      // has loaded.
      changeCartLine(member, goods.washer.skuId, { campaignId: 1 })
      if (outcome === 'accepted') return
      allowFailures()
      world.refuse(api.SET_CAMPAIGNS)
    }
  })
  const box = await screen.findByLabelText(goods.washer.name)
  // An accepted correction selects the line too. After a refusal the cart is drawn as it came,
  // with the line not selected.
  expect(box.getAttribute('aria-checked')).toBe(String(outcome === 'accepted'))
  expect(world.requests(api.SET_CAMPAIGNS)[0]?.body).toMatchObject([
    { skuId: goods.washer.skuId, campaignId: campaignIds.rebate, userCode: loginStore.userInfo?.userCode }
  ])
})

test('the field shows what would be bought: after a refusal, a failed selection, too much and too little', async () => {
  allowFailures()
  await renderScene('ShoppingCartPage', { user: regular.userId })
  // The refused 5 never reaches the cart, so the field falls back to 1 when the answer comes.
  world.refuse(api.SET_CART_ITEM_QUANTITY, { once: true })
  await type('5')
  await asked(api.SET_CART_ITEM_QUANTITY, 1)
  await expectField('1')

  // Setting a quantity takes two requests. Here the quantity is accepted and only the selection
  // after it fails, so the cart must still show 3. Two more heaters at 1199 raise 1218.9 to
  // 3616.9.
  world.fail(api.SET_CART_ITEM_SELECTION, { once: true })
  await type('3')
  await screen.findByText('3616.9')
  await expectField('3')

  await type('999')
  await screen.findByText('超出库存')
  // The 120 has to be on its way before the next value is typed. If it were still waiting in the
  // queue, the newer change of the same line would replace it and it would never be sent.
  await asked(api.SET_CART_ITEM_QUANTITY, 3)
  await type('-2')
  await screen.findByText('请左滑删除商品')
  await screen.findByText('1218.9')
  expect(world.requests(api.SET_CART_ITEM_QUANTITY).map(({ query }) => query.quantity)).toEqual(['5', '3', '120', '1'])
})

test('a cart that could not be loaded is not called empty, and loads on request', async () => {
  allowFailures()
  const { press } = await renderScene('ShoppingCartPage', {
    user: regular.userId,
    // Only the first load fails, so the press on the retry button gets a real cart.
    prepare: () => world.fail(api.GET_CART_DETAIL, { once: true })
  })
  await screen.findByText('加载失败，请重新加载')
  await press('重新加载')
  await screen.findByText(goods.heater.name)
})

test('a newcomer settles one piece at the newcomers’ price, and no more', async () => {
  const { press, reports } = await renderScene('ShoppingCartPage', {
    user: newcomer.userId,
    prepare: () => {
      addToCart(newcomer, goods.kettle.skuId)
      addToCart(newcomer, goods.speaker.skuId)
    }
  })
  await screen.findByText('348')
  await press('去结算')
  await screen.findByText('新人专享商品只能选择一件哦')
  // The check for newcomers comes before the click is reported, so a refused attempt must leave no
  // trace in the statistics.
  expect(reports.map(({ category }) => category)).not.toContain('click-tovramall-shoppingcart-topay')
})

test('a line that costs nothing says so', async () => {
  const prepare = () => {
    skuOf(goods.heater.skuId).reduced = 0
  }
  await renderScene('ShoppingCartPage', { user: regular.userId, prepare })
  const name = await screen.findByText(goods.heater.name)
  // The pattern wants the 0 right after the sign and at the very end, so neither a price such as
  // ¥10 nor a missing one passes.
  expect(name.parentElement?.parentElement?.textContent).toMatch(/¥0$/)
})

test('a total that was overtaken is dropped, and so is one that comes when nothing is selected', async () => {
  const store = await loadedStore()
  // The load has made price request 1. Quantity 2 makes request 2 and quantity 3 request 3, both
  // held back, and only quantity 4 gets its total at once: 1218.9 + 3 × 1199 = 4815.9.
  const releaseFirst = world.hang(api.PREVIEW_PRICE, { once: true })
  await store.setProductQuantity(goods.heater.skuId, 2)
  await asked(api.PREVIEW_PRICE, 2)
  const releaseSecond = world.hang(api.PREVIEW_PRICE, { once: true })
  await store.setProductQuantity(goods.heater.skuId, 3)
  await asked(api.PREVIEW_PRICE, 3)
  await store.setProductQuantity(goods.heater.skuId, 4)
  await vi.waitFor(() => expect(store.total.paymentPrice).toBe(4815.9))

  // A released reply arrives before that of any later request.
  releaseFirst()
  // The heater is selected already, so this changes no amount. Waiting for it only makes sure that
  // the released reply has come in.
  await store.setProductSelection(goods.heater.skuId, true)
  expect(store.total.paymentPrice).toBe(4815.9)
  // With nothing selected the store sets the total to 0 without a request, and the held reply for
  // quantity 3 must not replace it.
  await store.setAllSelection(false)
  releaseSecond()
  await store.getCart()
  expect(store.total.paymentPrice).toBe(0)
})

test('a late cart brings back neither a deleted line nor a user who has gone', async () => {
  const store = await loadedStore()
  let release = world.hang(api.GET_CART_DETAIL, { once: true })
  let late = store.getCart()
  await asked(api.GET_CART_DETAIL, 2)
  // The removal is accepted while the cart is being fetched, so that reply is out of date and the
  // store fetches again. This is request 3, which is why the next load below waits for number 4.
  await store.removeItem(goods.heater.skuId)
  release()
  await late
  // One of two lines is left, in the store as well as at the service.
  expect([store.getSkuList().length, cartOf(regular).length]).toEqual([1, 1])

  release = world.hang(api.GET_CART_DETAIL, { once: true })
  late = store.getCart()
  await asked(api.GET_CART_DETAIL, 4)
  store.clear()
  release()
  await late
  expect([store.cartListObj, store.total.paymentPrice]).toEqual([null, 0])
})

test('what one user had begun reaches neither the next one’s cart nor their screen', async () => {
  const store = await loadedStore()
  const releaseCart = world.hang(api.GET_CART_DETAIL)
  const releaseChange = world.hang(api.SET_CART_ITEM_QUANTITY)
  // The load and the quantity hang at the service, while the removal still waits in the queue
  // behind the quantity.
  const begun = [store.getCart(), store.setProductQuantity(goods.heater.skuId, 2), store.removeItem(goods.heater.skuId)]
  await asked(api.SET_CART_ITEM_QUANTITY, 1)
  store.clear()
  releaseCart()
  releaseChange()
  await Promise.all(begun)
  // The quantity was sent, but its reply comes after `clear` and must not lead on to the
  // selection. The removal was still waiting and is never sent.
  expect([world.requests(api.SET_CART_ITEM_SELECTION), world.requests(api.DELETE_CART_ITEM)]).toEqual([[], []])
  // Else the next one would read that their cart is empty.
  expect([store.isInit, store.isLoading]).toEqual([false, false])
})

// Each row gives the text to press, the scene it opens inside the app, and the action and
// parameters that the host gets instead when the cart is a tab.
describe.each([
  ['a line', goods.heater.name, 'DetailsPage', 102016, { skuId: goods.heater.skuId }],
  ['pre-sale goods', '去看看', 'DetailsPage', 102016, { skuId: specialGoods.preSaleDeposit.skuId }],
  ['a provider', '去凑单', 'NewCategoryPage', 100007, {}],
  ['a campaign', '再逛逛', 'BargainByQuantityListPage', 106000, { campaignId: campaignIds.supplies }],
  ['the offer of membership', '了解会员', 'PlusMemberCenterPage', 113000, {}]
])('the link of %s', (_of, text, scene, actionID, params) => {
  const user = regular.userId
  // Both lines are added for all rows, so each link is looked for in the same cart.
  const prepare = () => {
    addToCart(regular, specialGoods.descaler.skuId)
    addToCart(regular, specialGoods.preSaleDeposit.skuId)
  }

  test('opens its screen', async () => {
    const { press } = await renderScene('ShoppingCartPage', { user, prepare })
    // The spy stands in for the real navigation, so the test ends at the call and no other screen
    // is loaded.
    const open = vi.spyOn(NavigationHelper, 'open').mockReturnValue()
    await press(text)
    await vi.waitFor(() => expect(open).toHaveBeenCalledOnce())
    const [opened, given = {}] = open.mock.calls[0] ?? []
    expect([opened, given]).toMatchObject([scene, params])
  })

  test('asks the host for a view, in a tab', async () => {
    const { host, press } = await renderScene('ShoppingCartPage', { user, prepare, tab: 'RodizEdez_ShoppingCart' })
    const open = vi.spyOn(host.views, 'open').mockReturnValue()
    await press(text)
    await vi.waitFor(() => expect(open).toHaveBeenCalledOnce())
    // The host gets a single JSON text. It is compared whole, so a parameter too many fails here,
    // whereas the test above lets extra ones pass.
    expect(JSON.parse(open.mock.calls[0]?.[0] ?? '')).toEqual({ actionID, ...params })
  })
})
