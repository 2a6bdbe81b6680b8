/*
 * Checks the price after a coupon, the way from the coupon's page to the settlement, the cases
 * that block buying, and the choice of a region. Most tests render the whole scene against the
 * simulated shop; the last drives the store alone, where requests are easier to count.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../../simulator/renderScene'
import { api, portable } from '../../../../simulator/services/catalog'
import { goods } from '../../../../simulator/services/samples/goods'
import { specialGoods } from '../../../../simulator/services/samples/specialGoods'
import { addressesOf } from '../../../../simulator/services/shop/addresses'
import { couponOf, unusedCouponsOf } from '../../../../simulator/services/shop/coupons'
import { shoppers } from '../../../../simulator/services/shop/customers'
import { DAY, HOUR } from '../../../../simulator/services/world'
import { couponStatus } from '../../../foundation/enums/CouponEnums'
import { noteChange } from '../../../foundation/stores/changes'
import type { DivisionItem } from '../../../orders/address/addressTypes'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { CouponDetailsStore, priceAfterCoupon } from './CouponDetailsStore'

/**
 * `left` is in milliseconds from now: a negative one gives a coupon that has already ended, and
 * `Infinity` one without an end.
 */
const couponFor = (skuId: number, left: number) => ({
  couponData: {
    ...{ skuId, received: true, couponAmount: 100, couponName: '无门槛券' },
    couponInvalidTime: left === Infinity ? null : Date.now() + left
  }
})

// The second row needs decimal arithmetic and a text as amount: plain 99.9 - 50.1 gives
// 49.800000000000004. The fourth stops at 0 instead of -21.
test.each([
  [299, 100, 199],
  [99.9, '50.1', 49.8],
  [99.5, 99.5, 0],
  [79, 100, 0],
  [79, undefined, undefined]
])('%s less a coupon of %s is %s', (price, amount, expected) => expect(priceAfterCoupon(price, amount)).toBe(expected))

// The five extra hours keep the count at one whole day however long the page takes to load.
// Without an end there is no countdown, so the coupon's name is awaited instead.
test.each([
  ['1天后失效', DAY + 5 * HOUR],
  ['无门槛券', Infinity]
])('a coupon’s own SKU is shown, and goes into the settlement with the coupon: %s', async (words, left) => {
  const { skuId } = specialGoods.creamKettle
  const params = couponFor(skuId, left)
  const { press } = await renderScene('CouponDetailsPage', { params })
  await screen.findByText(words)
  await screen.findByText('有货')
  // Replaced, so that the settlement doesn't open and only the arguments count. `toMatchObject`
  // allows further fields in them, but the outer list must hold exactly one call.
  const opening = vi.spyOn(NavigationHelper, 'open').mockReturnValue()
  await press('立即购买')
  const initialAddress = { id: addressesOf(shoppers.member)[0]?.id }
  expect(opening.mock.calls).toMatchObject([
    ['GroupPurchaseOrderPreview', { purchaseList: [{ skuId, quantity: 1, instanceId: -1 }], initialAddress, ...params }]
  ])
})

test.each([
  ['00:00:00后失效', goods.speaker, -HOUR],
  ['该商品已售罄, 正在补货中~', goods.freezer, DAY],
  ['该商品已下架', specialGoods.offShelf, DAY]
])('with "%s" nothing can be bought', async (words, { skuId }, left) => {
  const { press, reports } = await renderScene('CouponDetailsPage', { params: couponFor(skuId, left) })
  await screen.findByText(words)
  await press('立即购买')
  // `buy` reports its click even when the store refuses the order, so an empty list shows that the
  // handler never ran.
  expect(reports.filter(({ category }) => category.startsWith('click'))).toEqual([])
})

test('a coupon that has been spent buys nothing more, also while the page was covered', async () => {
  const [coupon] = unusedCouponsOf(shoppers.member)
  const { couponData } = couponFor(goods.speaker.skuId, DAY)
  const params = { couponData: { ...couponData, instanceId: coupon?.couponId } }
  const { opened } = await renderScene('CouponDetailsPage', { params })
  await screen.findByText('有货')
  expect(screen.queryByText('该优惠券已使用')).toBeNull()
  // Covers the page with the order list, runs `meanwhile` while it is covered, and waits until the
  // page is back.
  const visitOrders = async (meanwhile?: () => void) => {
    act(() => NavigationHelper.open('OrderListPage'))
    await opened('OrderListPage')
    act(() => meanwhile?.())
    act(() => NavigationHelper.pop())
    await opened('CouponDetailsPage')
  }
  const checks = () => world.requests(portable.GET_COUPON_STATUS).length
  // The failure has to be set up before the change is noted, as the change is what sets off the
  // next check.
  await visitOrders(() => {
    Object.assign(couponOf(shoppers.member, coupon?.couponId ?? 0), { status: couponStatus.COUPON_USE })
    world.fail(portable.GET_COUPON_STATUS, { once: true })
    noteChange('orders')
  })
  // One check at load and one after the change; the second fails and leaves the coupon unmarked.
  await vi.waitFor(() => expect(checks()).toBe(2))
  // Nothing changes during this visit, so the repeated check has to come from the return to the
  // page.
  await visitOrders()
  await screen.findByText('该优惠券已使用')
  expect(screen.getByText('立即购买').closest('[aria-disabled="true"]')).not.toBeNull()
})

test('a picked region stays at a later show and decides the stock; the present one asks nothing', async () => {
  await startShop()
  const region = (divisionCode: string) => [{ divisionCode, divisionName: '某区' }] as DivisionItem[]
  const store = new CouponDetailsStore()
  await act(() => store.fetchData(goods.fridge.skuId))
  await vi.waitFor(() => expect(world.requests(api.CAN_BE_SELLABLE)).toHaveLength(1))
  // This is the district already in use, so only the next call asks for stock: one request from
  // the load and one from here make two.
  store.updateRegion(region('310115'))
  store.updateRegion(region('540102'))
  await vi.waitFor(() => expect(store.hasStock).toBe(false))
  expect(world.requests(api.CAN_BE_SELLABLE)).toHaveLength(2)
  // The page calls this at a later show. It fetches the addresses anew, and the picked region must
  // outlast that.
  await store.initAddressData()
  expect([store.currentAddress, store.hasStock]).toEqual([{ fullDivisionName: '某区 ', divisionCode: '540102' }, false])
})
