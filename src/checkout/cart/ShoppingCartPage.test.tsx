import { fireEvent, screen } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { goods } from '../../../simulator/services/samples/goods'
import { campaignIds } from '../../../simulator/services/shop/campaigns'
import { addToCart, cartOf, changeCartLine } from '../../../simulator/services/shop/cart'
import { shoppers } from '../../../simulator/services/shop/customers'
import { loginStore } from '../../shell/login/loginStore'
import { ShoppingCartStore } from './ShoppingCartStore'

const { member, regular, newcomer } = shoppers

// Refusals are logged, and so is every campaign that forms no sub-group.
beforeEach(() => void vi.spyOn(console, 'warn').mockReturnValue())

const asked = (endpoint: Parameters<typeof world.requests>[0], count: number) =>
  vi.waitFor(() => expect(world.requests(endpoint)).toHaveLength(count))

const field = async () => (await screen.findAllByLabelText<HTMLInputElement>('数量'))[0] as HTMLInputElement

async function type(text: string) {
  fireEvent.change(await field(), { target: { value: text } })
  fireEvent.blur(await field())
}

const expectField = (value: string) => vi.waitFor(async () => expect((await field()).value).toBe(value))

async function loadedStore() {
  await startShop({ user: regular.userId })
  const store = new ShoppingCartStore()
  await store.getCart()
  await vi.waitFor(() => expect(store.total.paymentPrice).toBe(1218.9))
  return store
}

test('in a tab the cart loads once, and again only when the user changes', async () => {
  const { host, reports } = await renderScene('ShoppingCartPage', { tab: 'RodizEdez_ShoppingCart' })
  await screen.findByText(goods.fridge.name)
  await loginStore.checkLogin()
  await asked(api.PREVIEW_PRICE, 1)
  await asked(api.GET_CART_DETAIL, 1)
  expect(reports.filter(({ category }) => category === 'show-tovramall-shoppingcart')).toHaveLength(1)

  const release = world.hang(api.GET_CART_DETAIL)
  host.signIn(regular.userId)
  await loginStore.checkLogin()
  await screen.findByTestId('cart-skeleton')
  release()
  await screen.findByText(goods.heater.name)
  expect(screen.queryByText(goods.fridge.name)).toBeNull()
})

test.each(['accepted', 'refused'])('a correction of campaigns that is %s leaves a full cart', async (outcome) => {
  await renderScene('ShoppingCartPage', {
    prepare: () => {
      changeCartLine(member, goods.washer.skuId, { campaignId: 1 })
      if (outcome === 'refused') world.refuse(api.SET_CAMPAIGNS)
    }
  })
  const box = await screen.findByLabelText(goods.washer.name)
  expect(box.getAttribute('aria-checked')).toBe(String(outcome === 'accepted'))
  expect(world.requests(api.SET_CAMPAIGNS)[0]?.body).toMatchObject([
    { skuId: goods.washer.skuId, campaignId: campaignIds.rebate, userCode: loginStore.userInfo?.userCode }
  ])
})

test('the field shows what would be bought: after a refusal, a failed selection, too much and too little', async () => {
  await renderScene('ShoppingCartPage', { user: regular.userId })
  world.refuse(api.SET_CART_ITEM_QUANTITY, { once: true })
  await type('5')
  await asked(api.SET_CART_ITEM_QUANTITY, 1)
  await expectField('1')

  world.fail(api.SET_CART_ITEM_SELECTION, { once: true })
  await type('3')
  await screen.findByText('3616.9')
  await expectField('3')

  await type('999')
  await screen.findByText('超出库存')
  await asked(api.SET_CART_ITEM_QUANTITY, 3)
  await type('-2')
  await screen.findByText('请左滑删除商品')
  await screen.findByText('1218.9')
  expect(world.requests(api.SET_CART_ITEM_QUANTITY).map(({ query }) => query.quantity)).toEqual(['5', '3', '120', '1'])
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
  expect(reports.map(({ category }) => category)).not.toContain('click-tovramall-shoppingcart-topay')
})

test('a total that was overtaken is dropped, and so is one that comes when nothing is selected', async () => {
  const store = await loadedStore()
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
  await store.setProductSelection(goods.heater.skuId, true)
  expect(store.total.paymentPrice).toBe(4815.9)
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
  await store.removeItem(goods.heater.skuId)
  release()
  await late
  expect([store.getSkuList().length, cartOf(regular).length]).toEqual([1, 1])

  release = world.hang(api.GET_CART_DETAIL, { once: true })
  late = store.getCart()
  await asked(api.GET_CART_DETAIL, 4)
  store.clear()
  release()
  await late
  expect([store.cartListObj, store.total.paymentPrice]).toEqual([null, 0])
})
