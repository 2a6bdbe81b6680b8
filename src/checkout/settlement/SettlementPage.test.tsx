import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { type Good, goods } from '../../../simulator/services/samples/goods'
import { specialGoods } from '../../../simulator/services/samples/specialGoods'
import { addressesOf, changeAddress } from '../../../simulator/services/shop/addresses'
import { campaigns } from '../../../simulator/services/shop/campaigns'
import { coinsOf } from '../../../simulator/services/shop/coins'
import { grantCoupon, unusedCouponsOf } from '../../../simulator/services/shop/coupons'
import { shoppers } from '../../../simulator/services/shop/customers'
import { skuOf } from '../../../simulator/services/shop/goods'
import { amountDue, orderOf, ordersOf } from '../../../simulator/services/shop/orders'
import { world } from '../../../simulator/testWorld'
import { CampaignTypeEnums } from '../../foundation/enums/CampaignTypeEnums'
import { StorageKeyEnums } from '../../foundation/storage/storageKeys'
import { storageUtil } from '../../foundation/storage/storageUtil'
import { addressStore } from '../../orders/address/addressStore'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { checkoutOrderType, middleType } from '../purchase'
import type { SettlementProps } from './settlementProps'

const { member, regular, newcomer } = shoppers
const PREVIEW = api.GROUP_PURCHASE_ORDER_PREVIEW
const BALANCE = { orderCode: 'LD8801000105' }

const buying = ({ skuId }: Good, campaignId: number | null = null): SettlementProps => ({
  purchaseList: [{ skuId, quantity: 1, campaignId, instanceId: -1 }]
})

async function settle(params: SettlementProps, who = member, prepare?: () => void) {
  // The copy that an earlier test has read is still in memory.
  await storageUtil.remove(`${StorageKeyEnums.ADDRESS_LIST}-U${who.userId}`)
  const shop = await renderScene('GroupPurchaseOrderPreview', { params, user: who.userId, prepare })
  /** A button ignores a second press that follows at once. */
  const press = (name: string | RegExp) => {
    vi.setSystemTime(Date.now() + 1000)
    return shop.press(name)
  }
  const pay = async () => {
    await eventually(() => expect(canPay()).toBe(true))
    // A touchable learns that it is enabled in an effect, one turn after it is drawn so.
    await new Promise(setImmediate)
    await press('去支付')
  }
  return { ...shop, press, pay }
}

const eventually = (check: () => unknown) => vi.waitFor(check, { timeout: 10_000, interval: 10 })
const sees = (text: string | RegExp) => eventually(() => screen.getAllByText(text))
const canPay = () => !screen.getByText('去支付').closest('[aria-disabled="true"]')
const isTicked = (label: string) => screen.getByLabelText(label).getAttribute('aria-checked') === 'true'
const created = () => world.requests(api.CREAT_ORDER).map(({ body }) => body)
const atPayment = () => sees('向澜朵商城付款')
const hushFailures = () => vi.spyOn(console, 'warn').mockReturnValue()

/** The bar at the foot shows this, and the button beside it waits for nothing. */
const comesTo = (text: string) =>
  eventually(() => expect([screen.getByText(/^应付.*：$/).parentElement?.textContent, canPay()]).toEqual([text, true]))

test('the best coupon and the first gift are taken; a coupon that excludes promotions takes the gift away', async () => {
  const { press, pay, reports } = await settle(buying(goods.fridge), member, () => {
    grantCoupon(member, 7104)
    grantCoupon(member, 7102)
  })
  await comesTo('应付：¥4199')
  screen.getByText('赠品')
  expect(world.requests(PREVIEW).map(({ body }) => [body.name, body.coupons])).toEqual([
    [null, undefined],
    ['林晓雨', [null]],
    ['林晓雨', [null]]
  ])

  await press('优惠券')
  await press(/冰箱焕新满4000减600/)
  await sees('所选券与促销活动互斥，已为您切换价格')
  screen.getByText('(共省¥600)')
  await press('确定')
  await comesTo('应付：¥4399')
  screen.getByText('跟当前使用的优惠券互斥')
  expect(screen.queryByText('赠品')).toBeNull()

  await pay()
  await atPayment()
  expect(ordersOf(member)[0]).toMatchObject({ paymentPrice: 4399, couponDiscount: 600, gifts: [] })
  const valuesOf = (key: string) => reports.filter(({ category }) => category === key).map(({ value }) => value)
  const goods_info = [{ skuid: goods.fridge.skuId, quantity: 1 }]
  expect(valuesOf('show-tovramall-settlement')).toEqual([{ goods_info, coupon_id: null }])
  expect(valuesOf(categoryConf.SETTLE_TO_PAY)).toEqual([{ order_id: ordersOf(member)[0]?.orderCode, goods_info }])
})

test('a dropped coupon and a dropped gift stay out of the order, and a closed chooser changes nothing', async () => {
  const { press, pay } = await settle(buying(goods.washer))
  await comesTo('应付：¥2619')
  await press('优惠券')
  await press(/20元无门槛券/)
  await press('关闭')
  await press('优惠券')
  await press(/全场满1000减80/)
  await press('确定')
  await comesTo('应付：¥2699')
  screen.getByText('4张可用')
  await press('赠品券兑换')
  await press(/恒温电水壶赠品券/)
  await press('确定')
  await pay()
  await atPayment()
  expect(ordersOf(member)[0]).toMatchObject({ paymentPrice: 2699, couponIds: [], gifts: [] })
})

test('the card brings its prices, coupon and coins, and leaves the plain coin tick as it was', async () => {
  const { press, pay } = await settle(buying(goods.mintFridge), regular)
  await comesTo('应付：¥4219')
  await press('使用澜币')
  await comesTo('应付：¥4099')
  await press('开通会员')
  await comesTo('应付：¥3978')
  expect(screen.getByText(/会员本单已减/).textContent).toBe('会员本单已减￥520, 再享8大权益')
  await press('使用澜币')
  await comesTo('应付：¥4098')

  await press('开通会员')
  await comesTo('应付：¥4099')
  expect(isTicked('使用澜币')).toBe(true)
  await press('开通会员')
  await pay()
  await atPayment()
  expect(ordersOf(regular)[0]).toMatchObject({ paymentPrice: 4098, annualMembershipFee: 199 })
  expect(coinsOf(regular)).toBe(120)
})

test('a coupon that excludes promotions drops the card', async () => {
  const { press } = await settle(buying(goods.mintFridge), regular, () => grantCoupon(regular, 7104))
  await comesTo('应付：¥4299')
  await press('开通会员')
  await comesTo('应付：¥3978')
  await press('优惠券')
  await press(/冰箱焕新满4000减600/)
  await press('确定')
  await comesTo('应付：¥3699')
  expect(isTicked('开通会员')).toBe(false)
})

test.each([
  ['a newcomer at a newcomer’s price', newcomer, buying(goods.cooker, 5001), false],
  ['a regular under the same campaign', regular, buying(goods.cooker, 5001), true],
  ['goods that nobody ships', regular, buying(specialGoods.warranty), false],
  ['a pre-sale', regular, buying(specialGoods.preSaleDeposit, 5302), false]
])('whether the card is offered: %s', async (_name, who, params, isOffered) => {
  await settle({ ...params, initialAddress: { address: '木棉路21号', divisionCode: '440106' } }, who)
  await eventually(() => expect(canPay()).toBe(true))
  expect(screen.queryByText('开通会员专享') !== null).toBe(isOffered)
})

test('the button waits for the preview, and an overtaken preview is dropped', async () => {
  const { press } = await settle(buying(goods.slimFridge))
  await comesTo('应付：¥1619')
  const asked = world.requests(PREVIEW).length
  const release = world.hang(PREVIEW, { once: true })
  await press('使用澜币')
  await eventually(() => expect(world.requests(PREVIEW)).toHaveLength(asked + 1))
  expect(canPay()).toBe(false)
  await press('使用澜币')
  await eventually(() => expect(world.requests(PREVIEW)).toHaveLength(asked + 2))
  release()
  await comesTo('应付：¥1619')
  expect(isTicked('使用澜币')).toBe(false)
})

test('after a failed preview the retry shows the price with the coins that are ticked', async () => {
  hushFailures()
  const { press } = await settle(buying(goods.slimFridge), regular, () => {
    skuOf(goods.slimFridge.skuId).price = 900
    world.refuse(api.GET_MEMBER_DISCOUNT_INFO)
  })
  await comesTo('应付：¥900')
  world.fail(PREVIEW, { once: true })
  await press('使用澜币')
  await press('重新加载')
  await comesTo('应付：¥850')
})

test('a restricted address stops the order, also one that was edited into the area, until another is chosen', async () => {
  const { press, pay } = await settle(buying(goods.washer))
  await comesTo('应付：¥2619')
  const inUse = addressStore.defaultAddress
  if (inUse) await act(() => addressStore.editAddress({ ...inUse, divisionCode: '540102' }))
  await sees('暂不支持配送')
  expect(canPay()).toBe(false)

  await press('修改地址')
  await press('林建国')
  await pay()
  await atPayment()
  expect(ordersOf(member)[0]?.receiver).toMatchObject({ name: '林建国', divisionCode: '330106' })
})

test('who has no address adds one on the way to the invoice', async () => {
  const { press, opened, top } = await settle(buying(goods.humidifier), newcomer)
  await press('发票')
  expect(canPay()).toBe(false)
  await press('去完善')
  await opened('AddOrEditAddressPage')
  const place = { divisionCode: '440106', fullDivisionName: '广东省 广州市 天河区', address: '木棉路1号' }
  await act(async () => {
    const added = await addressStore.addAddress({ name: '周', phone: '13800010003', type: 1, ...place })
    ;(top().params as { onEndEditing: (address: unknown) => void }).onEndEditing(added)
    NavigationHelper.pop()
  })
  await sees('开具发票')
  await comesTo('应付：¥299')
  expect(world.requests(PREVIEW).at(-1)?.body).toMatchObject({ name: '周', divisionCode: '440106' })
})

test('the chosen address outlasts the deletion of others, but not its own', async () => {
  const initialAddress = { ...addressesOf(member)[1] }
  const { press, opened, top } = await settle({ ...buying(goods.slimFridge), initialAddress })
  await comesTo('应付：¥1619')
  await press('林建国')
  await opened('AddressManagerPage')
  const { onSelectAddress } = top().params as { onSelectAddress: (address: null) => void }
  await act(async () => onSelectAddress(null))
  await comesTo('应付：¥1619')
  expect(world.requests(PREVIEW).at(-1)?.body.name).toBe('林建国')

  addressesOf(member).splice(0)
  await act(() => addressStore.fetchList(true))
  await act(async () => onSelectAddress(null))
  await eventually(() => expect(world.requests(PREVIEW).at(-1)?.body.name).toBeNull())
  expect(canPay()).toBe(false)
})

test('an address whose region has changed is asked to be updated', async () => {
  const { press, opened, top } = await settle(buying(goods.slimFridge), regular, () =>
    changeAddress(regular, 100020, { divisionCode: '440199' })
  )
  await press('立即更新')
  await opened('AddOrEditAddressPage')
  expect(top().params).toMatchObject({ isAdd: false, oId: 100020 })
})

test('an unlimited coupon goes with the first request and with the order, and cannot be changed', async () => {
  const { couponId = 0 } = unusedCouponsOf(member).find(({ cmpnId }) => cmpnId === 7108) ?? {}
  const couponData = { instanceId: couponId, couponAmount: 100 }
  const { press, pay } = await settle({ ...buying(goods.speaker), couponData })
  await comesTo('应付：¥199')
  expect(world.requests(PREVIEW)[0]?.body.purchases).toMatchObject([{ campaignId: -1, instanceId: couponId }])
  await press('-100')
  expect(screen.queryByText(/可用优惠券/)).toBeNull()
  await pay()
  await atPayment()
  expect(ordersOf(member)[0]).toMatchObject({ paymentPrice: 199, couponIds: [couponId] })
})

test('a failed cashier is read again for the same order; other choices make another', async () => {
  const { press, pay } = await settle(buying(goods.slimFridge), regular, () => {
    skuOf(goods.slimFridge.skuId).price = 900
    world.refuse(api.ACCESS_TO_CASH_REGISTER)
  })
  const cashiers = () => world.requests(api.ACCESS_TO_CASH_REGISTER).map(({ path }) => path)
  for (const count of [1, 2]) {
    await pay()
    await eventually(() => expect(cashiers()).toHaveLength(count))
  }
  expect([created().length, new Set(cashiers()).size]).toEqual([1, 1])
  await eventually(() => expect(canPay()).toBe(true))
  await press('使用澜币')
  await pay()
  await eventually(() => expect(new Set(cashiers()).size).toBe(2))
})

test('an order that the preview forbids is not sent, and one that is sold out meanwhile leads back', async () => {
  const sku = () => skuOf(goods.slimFridge.skuId)
  const { press, pay } = await settle(buying(goods.slimFridge), member, () => Object.assign(sku(), { stock: 0 }))
  await pay()
  await sees(/库存不足/)
  expect(created()).toEqual([])
  await press('确定')

  sku().stock = 1
  await press('使用澜币')
  await comesTo('应付：¥1569')
  sku().stock = 0
  await pay()
  await sees('返回修改')
})

test('a deposit needs the agreement, and accepting it in the tip ticks it and orders', async () => {
  const { press, pay } = await settle(buying(specialGoods.preSaleDeposit, 5302))
  await comesTo('应付定金：¥200')
  await pay()
  await press('我知道了')
  expect([created(), isTicked('同意预售服务协议')]).toEqual([[], false])
  await pay()
  await press('同意并继续下单')
  await atPayment()
  expect([created().length, isTicked('同意预售服务协议')]).toEqual([1, true])
})

test('a balance takes the best coupon, creates no order, and is paid although it was submitted before', async () => {
  hushFailures()
  const { press, pay } = await settle(BALANCE, member, () =>
    world.refuse(api.PREASALE_ORDER_PREVIEW, { desc: '', once: true })
  )
  await press('重新加载')
  await comesTo('应付尾款：¥2819')
  world.fail(api.ACCESS_TO_CASH_REGISTER, { once: true })
  await pay()
  await sees('网络异常，请重试或联系客服')
  await pay()
  await atPayment()
  expect([created(), amountDue(orderOf(member, BALANCE.orderCode))]).toEqual([[], 2819])
})

test('a seckill is won once, and only then ordered', async () => {
  const seckill = { ...buying(goods.tv, 9001), campaignId: 9001, middlePageType: middleType.SECKILL, idx: 2 }
  const { press, pay } = await settle(seckill, regular, () => {
    const times = { beginTime: 0, endTime: Infinity }
    const { SECKILL: type } = CampaignTypeEnums
    campaigns.current.push({ campaignId: 9001, type, name: '秒杀', skuIds: [goods.tv.skuId], price: 1999, ...times })
  })
  await comesTo('应付：¥1999')
  expect(screen.queryByText('开通会员专享')).toBeNull()
  world.refuse(api.SNAPPEDPIMMEDIATELY, { desc: '人太多了', once: true })
  await pay()
  await press('确定')
  expect(created()).toEqual([])

  world.replace(serve(api.SNAPPEDPIMMEDIATELY, () => succeed({ resultCode: 1 })))
  world.refuse(api.CREAT_ORDER, { desc: '请稍后再试', once: true })
  await pay()
  await sees('请稍后再试')
  await pay()
  await atPayment()
  expect([world.requests(api.SNAPPEDPIMMEDIATELY).length, ordersOf(regular)[0]?.paymentPrice]).toEqual([2, 1999])
})

test('a partner’s right is ordered from its locked stock', async () => {
  const right = { campaignId: '77', productType: 5, plusPoints: 300, rechargeAccount: '13800010001' }
  const purchaseList = [{ skuId: specialGoods.warranty.skuId, quantity: 1, campaignId: '77', instanceId: -1 }]
  const { pay } = await settle({ ...right, purchaseList }, member, () => {
    const skuInfoList = [{ skuId: 1, name: '话费', imgUrl: '', quantity: 1, originalPrice: 50, type: 2 }]
    const baseInfo = {
      orderTypeEnum: checkoutOrderType.THIRD_CHARGE_ORDER,
      prodPrice: 50,
      paymentPrice: 20,
      skuInfoList
    }
    world.replace(serve(PREVIEW, () => succeed({ baseInfo })))
    world.replace(serve(api.DIFFERENT_RIGHT_LOCKSTOCK, () => succeed(4242)))
  })
  await sees('300澜币+¥20')
  expect(['优惠券', '发票', '延迟发货'].filter((row) => screen.queryByText(row))).toEqual([])
  await pay()
  await atPayment()
  expect(created()).toMatchObject([
    {
      purchases: [{ instanceId: 4242, campaignInfoList: [{ campaignId: '77', instanceId: 4242 }] }],
      rechargeAccount: '13800010001',
      address: null
    }
  ])
})
