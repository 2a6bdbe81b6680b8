/*
 * Drives the settlement form from the outside against a simulated shop: it presses what stands on
 * the screen, then checks the price shown, the requests sent and the order stored. The callback
 * given to `settle` prepares coupons, addresses or failing services before the form loads. Where
 * no shopper is named, `member` buys. A change on the form is priced by a new preview, so a test
 * waits with `comesTo` for the expected sum before its next step; without that it could act on the
 * price before the change.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene } from '../../../simulator/renderScene'
import { api, portable } from '../../../simulator/services/catalog'
import { goods } from '../../../simulator/services/samples/goods'
import { specialGoods } from '../../../simulator/services/samples/specialGoods'
import {
  type Address,
  addAddress,
  addressesOf,
  changeAddress,
  removeAddress
} from '../../../simulator/services/shop/addresses'
import { bookCoins, coinsOf } from '../../../simulator/services/shop/coins'
import { couponsOf, grantCoupon, unusedCouponsOf } from '../../../simulator/services/shop/coupons'
import { shoppers } from '../../../simulator/services/shop/customers'
import { skuOf } from '../../../simulator/services/shop/goods'
import { ordersOf } from '../../../simulator/services/shop/orders'
import { MINUTE } from '../../../simulator/services/world'
import {
  atPayment,
  buying,
  canPay,
  comesTo,
  created,
  eventually,
  hushFailures,
  isTicked,
  PREVIEW,
  sees,
  settle
} from '../../../simulator/testSettlement'
import { world } from '../../../simulator/testWorld'
import { addressStore } from '../../orders/address/addressStore'
import type { AddressRecord } from '../../orders/address/addressTypes'
import { identityStore } from '../../shell/identity/identityStore'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'

const { member, regular, newcomer } = shoppers

// The sums show which coupon is in force. 4399 is what remains of 4999 after the 600 of the
// excluding coupon, while the form's own choice comes to 4199, since there the promotion and the
// gift still count. The larger coupon is thus not the better one.
test('the best coupon and the first gift are taken; a coupon that excludes promotions takes the gift away', async () => {
  const { press, pay, reports } = await settle(buying(goods.fridge), member, () => {
    grantCoupon(member, 7104)
    grantCoupon(member, 7102)
  })
  await comesTo('应付：¥4199')
  screen.getByText('赠品')
  // The form is priced before an address is known, so the first request has no name and no
  // coupons. The address then brings two more. An additional preview on opening the form would
  // break this list.
  expect(world.requests(PREVIEW).map(({ body }) => [body.name, body.coupons])).toEqual([
    [null, undefined],
    ['林晓雨', [null]],
    ['林晓雨', [null]]
  ])

  await press('优惠券')
  await press(/冰箱焕新满4000减600/)
  // The hint and the saving appear while the chooser is still open; the sum on the form is checked
  // after 确定.
  await sees('所选券与促销活动互斥，已为您切换价格')
  screen.getByText('(共省¥600)')
  await press('确定')
  await comesTo('应付：¥4399')
  screen.getByText('跟当前使用的优惠券互斥')
  expect(screen.queryByText('赠品')).toBeNull()

  await pay()
  await atPayment()
  expect(ordersOf(member)[0]).toMatchObject({ paymentPrice: 4399, couponDiscount: 600, gifts: [] })
  // Reports are compared by category as whole lists, so one that is sent twice fails as well.
  // `coupon_id` is null although a coupon was in use: the page fills it from its `instanceId`
  // prop, not from the choice on the form.
  const valuesOf = (key: string) => reports.filter(({ category }) => category === key).map(({ value }) => value)
  const goods_info = [{ skuid: goods.fridge.skuId, quantity: 1 }]
  expect(valuesOf('show-tovramall-settlement')).toEqual([{ goods_info, coupon_id: null }])
  expect(valuesOf(categoryConf.SETTLE_TO_PAY)).toEqual([{ order_id: ordersOf(member)[0]?.orderCode, goods_info }])
})

// Opens and confirms the gift chooser while the coupon rules gifts out, then changes to a coupon
// that allows them. If that confirmation were kept as a refusal of the gift, 赠品 would not come
// back.
test('a look at gifts that the coupon excludes doesn’t keep the next one away', async () => {
  const { press } = await settle(buying(goods.fridge), member, () => {
    grantCoupon(member, 7104)
    grantCoupon(member, 7102)
  })
  await comesTo('应付：¥4199')
  for (const step of ['优惠券', /冰箱焕新满4000减600/, '确定']) await press(step)
  await comesTo('应付：¥4399')
  for (const step of ['赠品券兑换', '确定', '优惠券', /全场满1000减80/, '确定']) await press(step)
  await sees('赠品')
})

// Pressing the coupon that is already taken drops it: 2619 becomes 2699, the 80 of that coupon.
// The coins then take off 100, which gives 2599. The first visit to the chooser picks another
// coupon but ends with 关闭, so it must leave no trace in these sums.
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
  await press('使用澜币')
  await comesTo('应付：¥2599')
  await pay()
  await atPayment()
  // Empty lists show that the dropped coupon and gift were not put back by the preview that
  // followed the coin tick.
  expect(ordersOf(member)[0]).toMatchObject({ paymentPrice: 2599, couponIds: [], gifts: [] })
})

// With a better coupon already in use the card would save nothing, so its general slogan has to
// stand here in place of the 会员本单已减 text that the next test reads.
test('the card promises no saving where its coupon takes the place of a better one', async () => {
  await settle(buying(goods.fridge), regular, () => grantCoupon(regular, 7102))
  await comesTo('应付：¥4299')
  screen.getByText('开卡立享会员8大权益')
})

// There are two coin ticks, one for the plain price and one for the price with the card. The plain
// tick takes 4219 to 4099. With the card the form shows 3978, and unticking there gives 4098, 120
// more. Without the card it is 4099 again, so the plain tick has survived.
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
  // The card is taken once more before paying. Its own tick is still off, hence 4098 and a balance
  // of 120 coins that nothing was spent from.
  await press('开通会员')
  await pay()
  await atPayment()
  expect(ordersOf(regular)[0]).toMatchObject({ paymentPrice: 4098, annualMembershipFee: 199 })
  expect(coinsOf(regular)).toBe(120)
})

// The service behind the card's offer is held back until `answer` is called. Meanwhile a coupon of
// 20 is chosen, which gives 1679. The late answer may add the offer to the screen but must not
// choose a coupon anew, so the same sum is expected again afterwards.
test('a purchase doesn’t wait for a late offer of the card, and a coupon chosen meanwhile stays chosen', async () => {
  let answer = () => {}
  const { press } = await settle(buying(goods.slimFridge), regular, () => {
    grantCoupon(regular, 7301)
    answer = world.hang(api.GET_MEMBER_DISCOUNT_INFO)
  })
  await eventually(() => expect(world.requests(api.GET_MEMBER_DISCOUNT_INFO)).toHaveLength(1))
  // What stands above the offer doesn't wait for it.
  screen.getByText(goods.slimFridge.name)
  await press('优惠券')
  await press(/20元无门槛券/)
  await press('确定')
  await comesTo('应付：¥1679')
  answer()
  await sees('开通会员专享')
  await comesTo('应付：¥1679')
})

// The card brings 4299 down to 3978. The excluding coupon is then worth 600 off 4299, which is
// 3699, and that sum holds without the card, so its tick has to go.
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
  // Payment needs an address, so a shopper without one gets a copy of the regular's under another
  // name. Otherwise the wait for the button below would not end.
  await settle(params, who, () => {
    if (addressesOf(who).length === 0) addAddress(who, { ...(addressesOf(regular)[0] as Address), name: '周小满' })
  })
  // The button is awaited first because a missing offer proves nothing while the form is still
  // loading.
  await eventually(() => expect(canPay()).toBe(true))
  expect(screen.queryByText('开通会员专享') !== null).toBe(isOffered)
})

// Two quick presses on the coins send two previews, of which the first is held and answers last.
// Its price has the coins taken off, the later one has not. If the late answer were accepted, the
// form would show a sum that doesn't match its tick.
test('the button waits for the preview, and an overtaken preview is dropped', async () => {
  const { press } = await settle(buying(goods.slimFridge))
  await comesTo('应付：¥1619')
  const asked = world.requests(PREVIEW).length
  // With `once` just the next preview hangs; the one after it is answered at once and so overtakes
  // it.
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

test.each([
  ['is priced', PREVIEW],
  ['asks who is buying', portable.GET_MEMBERSHIP_BASE_INFO]
])('who leaves a form that slowly %s meets no loading mark on the next screen', async (_step, service) => {
  // The form is opened from another screen so that closing it leaves one behind it, where a stray
  // loading mark would show.
  const { host, opened } = await renderScene('MineNewPage', { user: regular.userId })
  await eventually(() => expect(identityStore.isPlusMember).toBe(false))
  // By then the membership is asked for again.
  vi.setSystemTime(Date.now() + 2 * MINUTE)
  const asked = world.requests(service).length
  const answer = world.hang(service)
  host.runAction(JSON.stringify({ actionID: 102002, ...buying(goods.tv) }))
  await opened('GroupPurchaseOrderPreview')
  // Makes sure that the held request is under way before the form is closed; otherwise there would
  // be no late answer to test.
  await eventually(() => expect(world.requests(service).length).toBeGreaterThan(asked))
  act(() => host.views.close())
  await eventually(() => expect(screen.queryByText('填写订单')).toBeNull())
  // The spy is set after the form has gone, so the form's own loading mark doesn't count. The
  // second of waiting below gives a belated one time to appear.
  const cover = vi.spyOn(globalThis, 'showGlobalLoading')
  answer()
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)))
  expect(cover).not.toHaveBeenCalled()
})

// The preview that should price the coin tick fails once. The tick must outlive the failure: the
// retry shows 850, which is 900 less 50 for the coins, and not the 900 from before the press.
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

// Taking 120 coins from the regular leaves none to spend, so the sum rises from 1569 to 1619.
// Giving them back lowers it again without another press on the tick. The order is then checked
// for 1569, so that the sum shown and the sum paid agree.
test('coins that a preview makes usable again are in its price, since the order will spend them', async () => {
  const { press, pay } = await settle(buying(goods.slimFridge), regular)
  await comesTo('应付：¥1619')
  await press('使用澜币')
  await comesTo('应付：¥1569')
  for (const points of [-120, 120]) {
    bookCoins(regular, { name: '调整', points })
    // Confirming the chooser without a change is enough to have the order priced again, and that
    // is how the form learns of the new balance.
    await press('优惠券')
    await press('确定')
    await comesTo(points < 0 ? '应付：¥1619' : '应付：¥1569')
  }
  await pay()
  await atPayment()
  expect(ordersOf(regular)[0]?.paymentPrice).toBe(1569)
})

// The coupon in use disappears from the service behind the form's back. A retry that sent it again
// would fail again. Instead the coupon's 80 is lost and the coins still take off 50, so 1619
// becomes 1649.
test('a coupon that the service no longer knows does not spoil the retry', async () => {
  hushFailures()
  const { press } = await settle(buying(goods.slimFridge), regular)
  await comesTo('应付：¥1619')
  couponsOf(regular).splice(0)
  await press('使用澜币')
  await press('重新加载')
  await comesTo('应付：¥1649')
})

test('an address that is corrected after it was chosen is ordered as corrected', async () => {
  // A copy, so that the form starts with the address as it was and has to find the correction in
  // the address store by its id.
  const initialAddress = { ...addressesOf(member)[1] }
  const { pay } = await settle({ ...buying(goods.slimFridge), initialAddress })
  await comesTo('应付：¥1619')
  const chosen = addressStore.getAddressById(initialAddress.id)
  if (chosen) await act(() => addressStore.editAddress({ ...chosen, address: '桂雨路61号' }))
  await sees('浙江省 杭州市 西湖区 桂雨路61号')
  await pay()
  await atPayment()
  expect(ordersOf(member)[0]?.receiver).toMatchObject({ name: '林建国', address: '桂雨路61号' })
})

// The address in use is moved into the restricted area by an edit, not by a new choice. The form
// must therefore price it again on the edit, show the dialog and lock the button.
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

// The invoice needs an address, so pressing its row leads to a dialog first. Once the address is
// there, the form presses the row again by itself; that is why 开具发票 appears without another press
// here.
test('who has no address adds one on the way to the invoice', async () => {
  const { press, opened, top } = await settle(buying(goods.humidifier), newcomer)
  await press('发票')
  expect(canPay()).toBe(false)
  await press('去完善')
  await opened('AddOrEditAddressPage')
  const place = { divisionCode: '440106', fullDivisionName: '广东省 广州市 天河区', address: '木棉路1号' }
  // Plays the part of the address page: store the address, hand it to the callback from the page's
  // params, go back. It is stored first because the form counts an address only while it is in the
  // address book.
  await act(async () => {
    const added = await addressStore.addAddress({ name: '周', phone: '13800010003', type: 1, ...place })
    ;(top().params as { onEndEditing: (address: unknown) => void }).onEndEditing(added)
    NavigationHelper.pop()
  })
  await sees('开具发票')
  await comesTo('应付：¥299')
  expect(world.requests(PREVIEW).at(-1)?.body).toMatchObject({ name: '周', divisionCode: '440106' })
})

// The form was opened with an address of its own. When that is removed and the list is fetched
// anew, the form falls back to another from the book, and the order goes there.
test('an address counts only while it is in the address book, whoever has brought it', async () => {
  const initialAddress = { ...addressesOf(member)[1] }
  const { pay } = await settle({ ...buying(goods.slimFridge), initialAddress })
  await comesTo('应付：¥1619')
  screen.getByText('浙江省 杭州市 西湖区 桂雨路16号 云栖苑3幢501')
  removeAddress(member, 100011)
  await act(() => addressStore.fetchList(true))
  await sees('上海市 上海市 浦东新区 海棠路88弄6号1202室')
  await pay()
  await atPayment()
  expect(ordersOf(member)[0]?.receiver?.name).toBe('林晓雨')
})

// The invoice remembers which address it goes to, not a copy of its text, so an edit made after
// the dialog was closed still reaches the order. When that address drops out, the receiver of the
// goods takes its place.
test('a paper invoice goes to its own address as that reads now, and with the goods once it is deleted', async () => {
  const { press, pay, opened } = await settle(buying(goods.slimFridge))
  for (const step of ['发票', '增值税专用发票']) await press(step)
  const company = {
    公司名称: '木棉',
    纳税人识别码: '91440101MA5AAAAA1B',
    单位地址: '木棉路1号',
    电话号码: '13800010001',
    开户银行: '木棉银行',
    银行账号: '6200'
  }
  for (const [label, value] of Object.entries(company))
    fireEvent.change(screen.getByLabelText(label), { target: { value } })
  await press('其他地址')
  await opened('AddressManagerPage')
  await press('林建国')
  await opened('GroupPurchaseOrderPreview')
  await press('确定')
  await eventually(() => expect(screen.queryByText('其他地址')).toBeNull())

  const own = addressStore.addressList.find(({ name }) => name === '林建国') as AddressRecord
  // Presses pay and returns the request this produced. Counting beforehand keeps it from returning
  // the request of an earlier attempt.
  const order = async () => {
    const count = created().length
    await pay()
    await eventually(() => expect(created()).toHaveLength(count + 1))
    return created().at(-1)
  }
  await act(() => addressStore.editAddress({ ...own, address: '桂雨路61号' }))
  // The refusal keeps the form open, so a second order can be tried from the same state after the
  // address has changed.
  world.refuse(api.CREAT_ORDER, { once: true })
  expect(await order()).toMatchObject({ name: '林晓雨', invoiceAddress: '浙江省杭州市西湖区桂雨路61号' })
  await act(() => addressStore.editAddress({ ...own, status: 0 }))
  expect(await order()).toMatchObject({ name: '林晓雨', invoiceReceiver: '林晓雨' })
  await atPayment()
})

// The address handed in is not in this shopper's book, so it is passed over in favour of the
// shopper's own.
test('an address of someone else is not ordered to', async () => {
  await settle({ ...buying(goods.slimFridge), initialAddress: { ...addressesOf(regular)[0] } })
  await comesTo('应付：¥1619')
  expect(world.requests(PREVIEW).at(-1)?.body.name).toBe('林晓雨')
})

test('where no address could be loaded the form leads to their list, whose retry brings them', async () => {
  hushFailures()
  const { press, opened } = await settle(buying(goods.slimFridge), member, () =>
    world.refuse(portable.ADDRESS_LIST_MS, { once: true })
  )
  // The first refusal was used up by the form. This second one hits the address list itself, so
  // that its retry is tested too.
  world.refuse(portable.ADDRESS_LIST_MS, { once: true })
  await press('选择收货地址')
  await opened('AddressManagerPage')
  await press('重新加载')
  await press('林建国')
  await comesTo('应付：¥1619')
  expect(world.requests(PREVIEW).at(-1)?.body.name).toBe('林建国')
})

// Both the addresses and the preview fail once. A single retry has to ask for both, since the
// expected price depends on an address as well.
test('the retry of the form loads the addresses too', async () => {
  hushFailures()
  const { press } = await settle(buying(goods.slimFridge), member, () => {
    world.fail(portable.ADDRESS_LIST_MS, { once: true })
    world.fail(PREVIEW, { once: true })
  })
  await press('重新加载')
  await comesTo('应付：¥1619')
})

test('an address whose region has changed is asked to be updated', async () => {
  const { press, opened, top } = await settle(buying(goods.slimFridge), regular, () =>
    changeAddress(regular, 100020, { divisionCode: '440199' })
  )
  await press('立即更新')
  await opened('AddOrEditAddressPage')
  expect(top().params).toMatchObject({ isAdd: false, oId: 100020 })
})

// The street is missing from the data altogether. The form shows -- in its place and still prices
// the order.
test('an address without a street leaves the form as it is', async () => {
  await settle(buying(goods.slimFridge), regular, () => changeAddress(regular, 100020, { address: null as never }))
  await comesTo('应付：¥1619')
  screen.getByText('广东省 广州市 天河区 --')
})

// The coupon comes with the page's params, not from the chooser. It has to be in the very first
// request, or the form would open with a price without it.
test('an unlimited coupon goes with the first request and with the order, and cannot be changed', async () => {
  const { couponId = 0 } = unusedCouponsOf(member).find(({ cmpnId }) => cmpnId === 7108) ?? {}
  const couponData = { instanceId: couponId, couponAmount: 100 }
  const { press, pay } = await settle({ ...buying(goods.speaker), couponData })
  await comesTo('应付：¥199')
  expect(world.requests(PREVIEW)[0]?.body.purchases).toMatchObject([{ campaignId: -1, instanceId: couponId }])
  // Pressing the row must not open a chooser, so no heading with usable coupons may follow.
  await press('-100')
  expect(screen.queryByText(/可用优惠券/)).toBeNull()
  await pay()
  await atPayment()
  expect(ordersOf(member)[0]).toMatchObject({ paymentPrice: 199, couponIds: [couponId] })
})
