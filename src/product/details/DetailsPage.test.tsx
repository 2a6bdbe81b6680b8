import { fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { goods } from '../../../simulator/services/samples/goods'
import { specialGoods } from '../../../simulator/services/samples/specialGoods'
import { cartOf, piecesInCart } from '../../../simulator/services/shop/cart'
import { shoppers } from '../../../simulator/services/shop/customers'
import { DAY } from '../../../simulator/services/world'
import { categoryConf } from '../../shell/statistics/categoryConf'

const user = shoppers.regular.userId

test('a typed count is cut to the stock and goes into the cart with the chosen SKU, and the presses are reported', async () => {
  const { skuId, spuId } = goods.kettle
  const cream = specialGoods.creamKettle
  const { press, reports } = await renderScene('DetailsPage', { user, params: { skuId } })
  await press('加入购物车')
  await press('奶油白')
  screen.getByText('仅剩5件')
  fireEvent.change(screen.getByLabelText('购买数量'), { target: { value: '999' } })
  await press('加入购物车')
  await screen.findByText('已添加至购物车')
  screen.getByText('奶油白，5件')
  await screen.findByText(String(piecesInCart(shoppers.regular)))
  expect(cartOf(shoppers.regular).find((line) => line.skuId === cream.skuId)?.quantity).toBe(5)

  const told = reports.filter(
    ({ category }) => category.includes('tovramall-productdetails') && !category.startsWith('expose')
  )
  expect(told.map(({ category, value }) => [category, value])).toEqual([
    ['show-tovramall-productdetails', { sku_id: skuId, spu_id: spuId }],
    [categoryConf.DETAIL_ADD_CART, { sku_id: skuId, spu_id: spuId, click_tab: 1 }],
    [categoryConf.DETAIL_SWITCH_SKU, { sku_id: skuId, spu_id: spuId, switch_sku_id: cream.skuId }],
    [categoryConf.DETAIL_ADD_CART, { sku_id: cream.skuId, spu_id: spuId, click_tab: 2 }]
  ])
}, 30_000)

test('a deposit that has closed since the page loaded is explained, and the page moves on', async () => {
  const { skuId } = specialGoods.preSaleDeposit
  const { press, top } = await renderScene('DetailsPage', { user, params: { skuId } })
  await press('立即预定')
  screen.getByText('数量 x1')
  world.clock.advance(3 * DAY)
  await press('立即购买')
  await screen.findByText('很遗憾，已过定金付款时间')
  await press('我知道了')
  await screen.findByText('加入购物车')
  await screen.findByText('预估到手单价')
  expect(top().scene).toBe('DetailsPage')
})

test.each([
  [1, '商品已下架'],
  [undefined, '程序员加紧修复中']
])('from page %s, a product that fails says so and leads to the search', async (fromPage, words) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const prepare = () => world.refuse(api.PRODUCT_DETAIL)
  const { press, opened } = await renderScene('DetailsPage', { params: { fromPage }, prepare })
  await screen.findByText(words)
  await press('搜索商品')
  await opened('SearchHomePage')
})
