/*
 * Drives the product list scenes against simulated services and checks what the shopper sees as
 * well as what was sent. Each test renders a scene by name, and world then makes single endpoints
 * hang, fail or refuse, or lists the requests they received. The assertions wait for a text or a
 * request count before they go on, because loading and rendering are asynchronous.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { allowWarning } from '../../../simulator/complaints'
import { renderScene, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { campaignIds, findCampaign } from '../../../simulator/services/shop/campaigns'
import { clock } from '../../../simulator/services/world'

const cartButtons = () => screen.queryAllByLabelText('加入购物车')

test('the latest order wins over a load under way, and one that fails shows neither old rows nor an empty list', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press } = await renderScene('CouponProductListPage', {
    params: { skuId: [300101, 300113] },
    // The first load never gets its answer here, so it is still under way when the second order is
    // chosen.
    prepare: () => world.hang(api.GET_COUPON_PRODUCT_LIST, { once: true })
  })
  const bodies = () => world.requests(api.GET_COUPON_PRODUCT_LIST).map(({ body }) => body)
  // The first request must have gone out before the tap, or there would be no load to overtake.
  await vi.waitFor(() => expect(bodies()).toHaveLength(1))
  await press('最新')
  await screen.findByText('没有更多商品了')
  expect(bodies()).toMatchObject([
    { skuIds: [300101, 300113], plateForm: 2, sortField: 'showPrice', sortType: 'asc', pageNum: 1, pageSize: 10 },
    { sortField: 'updatedTime', sortType: 'desc', isFilterClick: true }
  ])
  expect(bodies()[1]).not.toHaveProperty('orderBy')

  world.fail(api.GET_COUPON_PRODUCT_LIST, { once: true })
  await press('价格')
  await screen.findByText('加载失败，请重新加载')
  await press('重新加载')
  // The two rows are the two SKUs asked for. The last body shows that the reload repeats the price
  // order that failed, not the newest-first order that worked before it.
  await vi.waitFor(() => expect(cartButtons()).toHaveLength(2))
  expect(bodies().at(-1)).toMatchObject({ sortField: 'showPrice', sortType: 'asc' })
})

async function search(value: string) {
  const field = await screen.findByRole('searchbox')
  fireEvent.change(field, { target: { value } })
  fireEvent.keyDown(field, { key: 'Enter' })
}

test('a coupon without goods says so, and after a search that nothing was found', async () => {
  const { press } = await renderScene('CouponProductListPage', { params: { skuId: [] } })
  await screen.findByText('暂无相关商品~')
  await press('搜索')
  await search('冰箱')
  await screen.findByText('没有找到相关商品，换个关键词试试吧~')
  const { body } = world.requests(api.GET_COUPON_PRODUCT_LIST).at(-1) ?? {}
  expect(body).toMatchObject({ skuName: '冰箱', sortField: 'showPrice', isFilterClick: false })
  expect(body).not.toHaveProperty('sortType')
})

test.each([
  ['BargainByQuantityListPage', api.GET_BARGAIN_LIST],
  ['RebateByPriceListPage', api.GET_REBATE_BY_PRICE_LIST]
] as const)('searches without hits do not end the campaign of %s', async (scene, endpoint) => {
  const { press, sent } = await renderScene(scene)
  await vi.waitFor(() => expect(cartButtons()).not.toEqual([]))
  await press('搜索')
  // The second search follows one that already found nothing, so an empty list alone must not
  // count as the campaign's end. The first load is request 1, hence index + 2: the searches bring
  // the count to 2 and then 3.
  for (const [index, word] of ['没有的', '也没有'].entries()) {
    await search(word)
    await vi.waitFor(() => expect(world.requests(endpoint)).toHaveLength(index + 2))
    // Waits for what the sent calls returned, inside act, so that the replies are rendered.
    // Otherwise the check for the missing toast could pass merely because no reply had come yet.
    await act(() => Promise.all(sent.mock.results.map(({ value }) => value)))
  }
  screen.getByText('没有找到相关商品，换个关键词试试吧~')
  expect(screen.queryByText('活动已结束或该活动没有商品')).toBeNull()
})

test.each([
  [
    'CouponProductListPage',
    { couponTypeDesc: '满减券' },
    'me-coupon-productlis',
    { coupon_id: 1000102, type_id: '满减券' }
  ],
  ['BargainByQuantityListPage', {}, 'activity-discount', { act_id: 5101 }],
  ['RebateByPriceListPage', {}, 'activity-rebate', { act_id: 5201 }]
] as const)('%s names what it lists in its statistics', async (scene, params, name, value) => {
  // The sample cart holds goods of a rebate, for which the cart has no texts.
  allowWarning(/^没有这个活动类型 => 1901$/)
  const { press, reports } = await renderScene(scene, { params })
  await press('去购物车')
  // toMatchObject also compares the length of an array, so exactly one show and one hide must be
  // reported, in that order.
  await vi.waitFor(() =>
    expect(reports.filter(({ category }) => category.endsWith(name))).toMatchObject([
      { category: `show-tovramall-${name}`, value },
      { category: `hide-tovramall-${name}`, value }
    ])
  )
})

test('a piece that was refused leaves the subtotal as it was', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press } = await renderScene('BargainByQuantityListPage', { user: '10003' })
  await screen.findByText('快去选购商品参加促销活动吧')
  world.refuse(api.ADD_CART_WITH_CAMPAIGN)
  await press('加入购物车')
  // followAdding keeps this text for a refusal; a network failure has another.
  await screen.findByText('添加失败，请重试或联系客服！')
  screen.getByText('快去选购商品参加促销活动吧')
})

test('a rebate whose time runs out asks anew, and takes its cart buttons away', async () => {
  // setTimeout stays real, and shouldAdvanceTime lets the faked clock run along with real time, so
  // the awaited queries don't stall.
  vi.useFakeTimers({ shouldAdvanceTime: true, toFake: ['setInterval', 'clearInterval', 'Date'] })
  await renderScene('RebateByPriceListPage', {
    prepare: () => Object.assign(findCampaign(campaignIds.rebate) ?? {}, { endTime: clock.now() + 60_000 })
  })
  await screen.findByText(/满2000元返100元优惠券/)
  expect(cartButtons()).toHaveLength(3)
  // The end lies 60 seconds ahead, so 62 seconds pass it with a little to spare.
  vi.advanceTimersByTime(62_000)
  await screen.findByText('客官您来晚了一步，活动已经结束啦~')
  expect(cartButtons()).toEqual([])
})
