/*
 * Runs the stores of a product page against a simulated shop, and checks what the shopper sees
 * when replies come late, fail, or belong to another SKU or region. A test usually opens a page,
 * then changes the shop's data, clock or replies, and calls the page's own methods to see which
 * values stay and which give way. Much of the loading isn't awaited by the method that starts it,
 * so such results are polled for, while a plain expectation right after a call checks what holds
 * before the reply.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { startShop, world } from '../../../simulator/renderScene'
import { api, portable } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { productOf } from '../../../simulator/services/routes/products'
import { couponKinds } from '../../../simulator/services/samples/couponKinds'
import { goods } from '../../../simulator/services/samples/goods'
import { specialGoods } from '../../../simulator/services/samples/specialGoods'
import { changeAddress, removeAddress } from '../../../simulator/services/shop/addresses'
import { campaigns } from '../../../simulator/services/shop/campaigns'
import { shoppers } from '../../../simulator/services/shop/customers'
import { confirmBalance, payOrder } from '../../../simulator/services/shop/orderSteps'
import { ordersOf } from '../../../simulator/services/shop/orders'
import { DAY } from '../../../simulator/services/world'
import { storageUtil } from '../../foundation/storage/storageUtil'
import { addressStore } from '../../orders/address/addressStore'
import { errorTypeEnum, pageViewType } from '../tables'
import { ProductPageStores } from './ProductPageStores'
import { buyNow } from './purchase'

const { fridge } = goods
const { silverFridge } = specialGoods
const tibet = { fullDivisionName: '西藏自治区 拉萨市 城关区 ', divisionCode: '540102' }

/**
 * Price expectations need the reaction that hands the best coupon to the product, since nothing
 * else here calls setCouponInfo. It is stopped through onTestFinished, so this has to be called
 * while a test is running.
 */
function newStores() {
  const stores = new ProductPageStores()
  onTestFinished(stores.estimatedBuyPriceStore.followBestCoupon())
  return { stores, store: stores.detailsStore, coupons: stores.detailsCouponStore }
}

async function open(skuId: number, options?: Parameters<typeof startShop>[0]) {
  await startShop({ user: shoppers.regular.userId, ...options })
  const made = newStores()
  await made.store.fetchData({ skuId })
  // Not awaited: a test starts as soon as there is a button and an address, while offers, coupons
  // or stock may still be under way. What depends on those has to be waited for separately.
  made.stores.loadAroundProduct()
  await vi.waitFor(() => expect(made.store.uiObj?.buttonConfig.isShow && made.store.currentAddress).toBeTruthy())
  return made
}

test('the stored copy shows at once, a choice made on it outlasts the reply, and it outlasts a failure', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  await startShop()
  const ids = { spuId: fridge.spuId }
  await storageUtil.cache(['goodsDetailSpuV2', fridge.spuId], productOf(ids))
  const { store } = newStores()
  // The product's reply is held until answer() is called, so the SKU that appears before then can
  // only come from the stored copy.
  const answer = world.hang(api.PRODUCT_DETAIL)
  const loading = store.fetchData(ids)
  await vi.waitFor(() => expect(store.presentSku).toBe(fridge.skuId))
  expect([store.isDataInit, store.isTrueData]).toEqual([true, false])
  // The id goes in as text, but the store takes over skuId from the product's own record, so the
  // number is expected below.
  store.updateSelectedSkuItem(String(silverFridge.skuId))
  answer()
  expect(await loading).toBe(true)
  expect([store.presentSku, store.uiObj?.priceUiObj.oriPrice]).toEqual([silverFridge.skuId, silverFridge.price])

  const sound = productOf(ids)
  const nameless = sound?.skuTradeInfos?.map((sku) => ({ ...sku, skuId: null as never }))
  // Neither an empty list nor SKUs without an id can replace the product. The load still answers
  // true, because the earlier one stays on show, and the failure is told by hasFailed and
  // errorType.
  for (const skuTradeInfos of [[], nameless]) {
    world.replace(serve(api.PRODUCT_DETAIL, () => succeed({ ...sound, skuTradeInfos })))
    expect([await store.fetchData(ids), store.hasFailed]).toEqual([true, true])
    expect([store.errorType, store.presentSku]).toEqual([errorTypeEnum.INTERFACE, silverFridge.skuId])
    expect(store.uiObj).toBeDefined()
  }
  await vi.waitFor(() => expect(world.requests(portable.SET_ALARM)[0]?.body).toContain('商品详情页初始化失败'))
})

test('what comes late for one SKU or region never shows for another', async () => {
  const { stores, store, coupons } = await open(fridge.skuId)
  await vi.waitFor(() =>
    expect(store.uiObj?.plusCardUiObj.isShow && coupons.bestCoupon && coupons.showCouponList).toBeTruthy()
  )
  const slow = [api.GET_MEMBER_DISCOUNT_INFO, api.GET_DETAILPAGE_COUPON_RECOMMEND, api.GET_DETAILPAGE_RECOMMEND_COUPON]
  // Held back before the switch, so that what shows right after it can only be what is kept under
  // the new SKU. Anything left of the first one would appear in the two expectations that follow.
  const answers = [...slow, api.GET_DETAILPAGE_COUPON, api.GET_ADVERTISING_LIST].map((endpoint) => world.hang(endpoint))
  stores.updateSelectedSkuItem(silverFridge.skuId)
  expect([store.uiObj?.plusCardUiObj.isShow, coupons.bestCoupon, coupons.coupons]).toEqual([false, undefined, []])
  expect([store.adUiObj?.textAdText, stores.estimatedBuyPriceStore.estimatedBuyPrice]).toEqual([
    undefined,
    silverFridge.reduced
  ])
  for (const answer of answers) answer()
  await vi.waitFor(() => expect(stores.estimatedBuyPriceStore.estimatedBuyPrice).toBe(4499))

  const home = store.currentAddress
  const answerStock = world.hang(api.CAN_BE_SELLABLE)
  store.updateAddress(tibet)
  // The change of address has already asked for stock. This second question goes under the same
  // key and gives a promise to wait for. Home is chosen again before the answer, which is
  // therefore kept for 540102 and leaves hasStock true.
  const forTibet = store.fetchStock()
  if (home) store.updateAddress(home)
  answerStock()
  await forTibet
  expect(store.hasStock).toBe(true)
  store.updateAddress(tibet)
  // No waiting here: the answer that came while home was in use was kept under the SKU and Tibet's
  // division code, and shows as soon as that region is chosen again.
  expect(store.hasStock).toBe(false)
  await stores.refreshShopper()
  // Compared by identity: loading the address list again must not replace a region that the
  // shopper chose.
  expect(store.currentAddress).toBe(tibet)
})

test('when the address in use has been deleted, stock is asked for the one that takes its place', async () => {
  const { stores, store } = await open(fridge.skuId, { user: shoppers.member.userId })
  const remote = addressStore.getAddressById(100012)
  if (remote) store.updateAddress(remote)
  await vi.waitFor(() => expect(store.hasStock).toBe(false))
  // With a new division code, the address that takes over has no stock answer kept under its key.
  // That is why hasStock falls back to true once the list is loaded, and turns false only after
  // refreshShopper has asked.
  changeAddress(shoppers.member, 100010, { divisionCode: '540103' })
  removeAddress(shoppers.member, 100012)
  await addressStore.fetchList(true)
  expect(store.hasStock).toBe(true)
  await stores.refreshShopper()
  await vi.waitFor(() => expect([store.currentAddress?.id, store.hasStock]).toEqual([100010, false]))
})

test('a pre-sale is bought one at a time, whatever was chosen before', async () => {
  // Only the second SKU joins the campaign, so 3 is chosen on ordinary goods first. The store
  // keeps that 3, but count answers 1 while a pre-sale is on show, and the purchase gets quantity
  // 1.
  const prepare = () => campaigns.current.find(({ campaignId }) => campaignId === 5302)?.skuIds.push(silverFridge.skuId)
  const { stores, store } = await open(fridge.skuId, { prepare })
  store.updateCount(3)
  stores.updateSelectedSkuItem(silverFridge.skuId)
  await vi.waitFor(() => expect(store.uiObj?.buttonConfig.buttonText).toBe('立即预定'))
  expect((await buyNow(store)).action).toEqual({
    actionID: 102002,
    purchaseList: [{ skuId: silverFridge.skuId, quantity: 1, campaignId: 5302, instanceId: -1 }],
    isStaticInstanceId: true,
    fromCart: 0,
    initialAddress: store.currentAddress
  })
})

test('a balance that was paid meanwhile is not paid again, nor offered', async () => {
  const { skuId } = specialGoods.preSaleBalance
  const owed = () => ordersOf(shoppers.member).filter(({ lines }) => lines[0]?.sku.skuId === skuId)
  // The other reservation is paid already.
  const prepare = () => {
    for (const order of owed().slice(1)) payOrder(order)
  }
  const { stores, store, coupons } = await open(skuId, { user: shoppers.member.userId, prepare })
  await vi.waitFor(() => expect(store.detailsViewType).toBe(pageViewType.PRE_SALE_GOODS))
  const [order] = owed()
  if (!order) throw new Error('The sample member owes this balance')
  expect((await buyNow(store)).action?.orderCode).toBe(order.orderCode)
  confirmBalance(order)
  payOrder(order)
  // While this fails, the old record stays and still names the paid balance, but the SKU is noted
  // as missed. prepareBuying therefore asks once more, fails again, and buying ends in a message
  // instead of a second payment.
  const mend = world.fail(api.PRE_SALE_PRODUCT_INFO)
  await stores.refreshShopper()
  await stores.prepareBuying()
  expect(await buyNow(store)).toMatchObject({ message: { desc: '活动异常，请联系客服' } })
  mend()
  const refreshing = stores.refreshShopper()
  // Read before the refresh has ended: the old record keeps the button as it was until the new
  // reply is there.
  expect(store.uiObj?.buttonConfig.buttonText).toBe('立即支付')
  await refreshing
  expect(store.uiObj?.buttonConfig.buttonText).toBe('立即购买')
  // Its coupons are those of ordinary goods again.
  await vi.waitFor(() =>
    expect(coupons.recommendCouponList.map(({ cmpnId }) => cmpnId)).toContain(couponKinds.newcomer.cmpnId)
  )
})

test('a pre-sale is asked about again when the shopper returns to its SKU', async () => {
  const prepare = () => campaigns.current.find(({ campaignId }) => campaignId === 5302)?.skuIds.push(fridge.skuId)
  const { stores, store } = await open(fridge.skuId, { prepare })
  // Read now, because the button's text is derived afresh at each reading and will have changed
  // after the clock moves.
  const reserved = store.uiObj?.buttonConfig.buttonText
  stores.updateSelectedSkuItem(silverFridge.skuId)
  world.clock.advance(3 * DAY)
  // A record is already kept for this SKU, yet it has to be asked for again. The handler's time is
  // the later of the product's and the record's time stamps, so the page doesn't notice three days
  // passing without a new reply.
  stores.updateSelectedSkuItem(fridge.skuId)
  await vi.waitFor(() => expect([reserved, store.uiObj?.buttonConfig.buttonText]).toEqual(['立即预定', '立即购买']))
})

test('a coupon from before a pre-sale that allows none is not taken off its balance', async () => {
  const { skuId } = specialGoods.preSaleComing
  const prepare = () => {
    const preSale = campaigns.current.find(({ campaignId }) => campaignId === 5301)?.preSale
    if (preSale) preSale.allowsCoupons = false
  }
  const { stores, store } = await open(skuId, { prepare })
  // This price makes sure that the coupon plan is there before the pre-sale begins. Later no new
  // plan is loaded, as initCouponData returns early without allowCoupon, so the old one remains in
  // its store and must be left out of the sum: the balance stays 5399.
  await vi.waitFor(() => expect(stores.estimatedBuyPriceStore.estimatedBuyPrice).toBe(5699))
  world.clock.advance(2 * DAY)
  await stores.refreshShopper()
  expect([store.uiObj?.priceUiObj.balance, stores.estimatedBuyPriceStore.estimatedBalance]).toEqual([5399, 5399])
})

test('receiving takes one from the stock, refusals close a coupon, and a plan without result changes nothing', async () => {
  const { stores, coupons } = await open(fridge.skuId)
  const { cmpnId, stock } = couponKinds.fridges
  // Looked up anew for each expectation, so that it reads the list as it is after the latest
  // receipt or refusal.
  const card = () => coupons.recommendCouponList.find((one) => one.cmpnId === cmpnId)
  await vi.waitFor(() => expect(card() && coupons.bestCoupon).toBeTruthy())
  expect(await coupons.receiveCoupon(cmpnId)).toBe(true)
  expect([card()?.stock, card()?.disabled]).toEqual([stock - 1, undefined])
  // The second receipt is refused: the card closes, but the stock that the first one lowered is
  // not lowered again. The refusal with code 1203 below brings it to 0 instead.
  expect(await coupons.receiveCoupon(cmpnId)).toBe(false)
  expect(card()).toMatchObject({ stock: stock - 1, disabled: true })
  world.refuse(portable.GET_COUPON, { code: 1203 })
  await coupons.receiveCoupon(cmpnId)
  expect(card()?.stock).toBe(0)

  const { bestCoupon } = coupons
  // The request succeeds but carries no result. The plan from before has to stay, down to the same
  // coupon object.
  world.replace(serve(api.GET_DETAILPAGE_COUPON_RECOMMEND, () => succeed(null)))
  await stores.prepareBuying()
  expect(coupons.bestCoupon).toBe(bestCoupon)
})
