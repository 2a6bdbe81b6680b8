/*
 * Runs the scheme stores against a simulated shop and checks what they show, ask and save. `open`
 * starts the shop and loads a scheme, and its helpers edit or look up goods in the space that is
 * shown. The tests of overlapping work hold a request back with `world.hang`, let something newer
 * happen, then release it and see which of the two counts. Requests are counted from the start of
 * the shop, so `asked` takes a running total.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { startShop, world } from '../../../simulator/renderScene'
import { portable } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { schemesOf } from '../../../simulator/services/routes/schemes'
import { type Good, goods } from '../../../simulator/services/samples/goods'
import { setCategories } from '../../../simulator/services/samples/purchaseSets'
import { shoppers } from '../../../simulator/services/shop/customers'
import { IdentityTypes } from '../../foundation/enums/IdentityEnums'
import { PurchaseSchemeSelectProductStore } from '../page/add/PurchaseSchemeSelectProductStore'
import { PurchaseSchemeStore, type SchemeOptions } from './PurchaseSchemeStore'
import { skusOf } from './schemeLists'

const { fridges, laundry, aircons, air } = setCategories
/**
 * `vi.waitFor` tries again until the look stops throwing. By default it gives up after a second,
 * which leaves room for the half second that an estimate waits.
 */
const soon = <Result>(look: () => Result) => vi.waitFor(look)
const asked = (endpoint: string, times: number) => soon(() => expect(world.requests(endpoint)).toHaveLength(times))

/**
 * Loads a scheme for a user, or for a visitor where `user` is null.
 */
async function open(options: SchemeOptions, user: string | null = '10001') {
  const { host } = await startShop({ user })
  const store = new PurchaseSchemeStore()
  // Closing stops the estimate, so no timer that is still waiting fires after the test has ended.
  onTestFinished(() => store.close())
  await store.getInitDetail(options)
  const set = ({ categoryId }: { categoryId: number }, { skuId }: Good, quantity: number) =>
    store.updateSkuAfterOperate({ categoryId, skuId, type: 'change', quantity })
  // Looks only among the categories that are shown, so in a scheme with spaces the answer depends
  // on the selected one.
  const row = ({ skuId }: Good) => skusOf(store.categoryList).find((sku) => sku.skuId === skuId)
  return { host, store, set, row }
}

/**
 * Goes the way of the dialogs: the categories on offer, then the products of one, a tick, and the
 * ticked ones into the scheme.
 */
async function add(store: PurchaseSchemeStore, categoryId: number, { skuId }: Good) {
  const products = new PurchaseSchemeSelectProductStore()
  // A category that the scheme lacks takes its name from this list, so it has to be there before
  // `addCategorySku`.
  await store.fetchCategoryList()
  await products.fetchProductList(categoryId, store.categoryList)
  products.updateSku({ skuId, type: 'check', quantity: 1, status: true })
  store.addCategorySku(categoryId, products.selectProductList)
}

test('a member gets their own estimate, though the membership could not be read when the scheme opened', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const mend = world.refuse(portable.GET_MEMBERSHIP_BASE_INFO)
  await open({ sId: 13 })
  // The membership can be read again before the estimate's wait is over, so the estimate's own
  // question about it gets an answer.
  mend()
  await asked(portable.ORDER_PREVIEW, 1)
  expect(world.requests(portable.ORDER_PREVIEW)[0]?.body.identity).toBe(IdentityTypes.ZODA)
})

test('a SKU in two spaces is one line, and an edit is meant for the space that is shown', async () => {
  const { store, set } = await open({ sId: 13 })
  const line = async () => (await store.immediatelyBuy()).find(({ skuId }) => skuId === goods.aircon.skuId)?.quantity
  const counts = () => [store.totalValid, ...store.lists.spaceCategoryData.map(({ totalSkuNum }) => totalSkuNum)]
  set(aircons, goods.standAircon, 2)
  expect(store.isSchemeEdit()).toBe(true)
  // Back at the first quantity the lists have the same content as the saved ones, though they are
  // new objects.
  set(aircons, goods.standAircon, 1)
  expect(store.isSchemeEdit()).toBe(false)

  // The first space gets the air conditioner that the third already has one of. With 2 here the
  // line to buy counts 2 + 1 = 3, and the total is 6 + 3 + 2 + 1 + 1 + 0 = 13.
  await add(store, aircons.categoryId, goods.aircon)
  set(aircons, goods.aircon, 2)
  expect([await line(), counts()]).toEqual([3, [13, 6, 3, 2, 1, 1, 0]])
  store.onSpaceIdSelectChange(3)
  // Only the third space loses its piece: its count goes from 2 to 1, the line from 3 to 2 and the
  // total from 13 to 12. The category had no other SKU, so it goes too.
  store.deleteSku(aircons.categoryId, goods.aircon.skuId)
  expect([await line(), counts()]).toEqual([2, [12, 6, 3, 1, 1, 1, 0]])
  expect(store.categoryList.map(({ categoryId }) => categoryId)).toEqual([air.categoryId])
})

test('a reload after a login keeps the edits, with the prices and states of who has come', async () => {
  const { host, store, set, row } = await open({ sId: 13 }, null)
  store.onSpaceIdSelectChange(3)
  set(aircons, goods.aircon, 2)
  await add(store, laundry.categoryId, goods.dryer)
  const shown = () => [
    row(goods.aircon)?.activityPrice,
    row(goods.dryer)?.activityPrice,
    row(goods.humidifier)?.skuStatus
  ]
  // For the visitor the space counts 2 air conditioners and 1 dryer. The humidifier has a status,
  // so it is left out until the login makes it buyable and the count 4.
  expect([...shown(), store.selectedSpace?.totalSkuNum]).toEqual([2299, '', '特殊活动中', 3])

  host.change({ userId: '10001' })
  await store.reloadData()
  expect([...shown(), store.selectedSpace?.totalSkuNum]).toEqual([2199, 3599, '', 4])
  // With both edits undone the lists equal the newly read saved ones, so the reload has not mixed
  // edits into what counts as saved.
  set(aircons, goods.aircon, 1)
  store.deleteCategory(laundry.categoryId)
  expect(store.isSchemeEdit()).toBe(false)
})

test('a load that a save has overtaken asks again, for the saved scheme; a second save meanwhile is dropped', async () => {
  const { store, set, row } = await open({ sId: 12 }, '10002')
  set(fridges, goods.fridge, 3)
  // Only one request is held back, so the load that follows the save gets its answer at once.
  const release = world.hang(portable.PURCHASE_CATEGORY_DETAIL, { once: true })
  const reloaded = store.reloadData()
  // The first request came from `open`. The save starts once the second is out, which makes that
  // reply older than the save.
  await asked(portable.PURCHASE_CATEGORY_DETAIL, 2)
  // The second call finds the first still running and is dropped, so there is one scheme and it
  // bears the first name.
  await Promise.all([store.saveScheme('新家'), store.saveScheme('又一个')])
  release()
  await reloaded

  const [saved, ...others] = schemesOf(shoppers.regular)
  expect([store.title, store.programmeId, row(goods.fridge)?.quantity, others]).toEqual([
    '新家',
    saved?.programmeId,
    3,
    []
  ])
  expect(row(goods.freezer), 'what is sold out is saved too').toMatchObject({ quantity: 1 })
})

test('what a save has not taken along is still unsaved', async () => {
  const { store, set } = await open({ sId: 12, pId: 35 })
  set(laundry, goods.washer, 2)
  world.refuse(portable.PURCHASE_SCHEME_EDIT, { once: true })
  // A refused save leaves the saved lists as they were, so the edit still counts as unsaved.
  expect([await store.editScheme(), store.isSchemeEdit()]).toEqual([false, true])

  const release = world.hang(portable.PURCHASE_SCHEME_EDIT)
  const saving = store.editScheme()
  await asked(portable.PURCHASE_SCHEME_EDIT, 2)
  // The request already carries a quantity of 2. That is what becomes the saved state, so 3 is an
  // edit and going back to 2 is none.
  set(laundry, goods.washer, 3)
  release()
  expect([await saving, store.isSchemeEdit()]).toEqual([true, true])
  set(laundry, goods.washer, 2)
  expect(store.isSchemeEdit()).toBe(false)
})

test('only the latest price counts, and a failed one leaves none', async () => {
  const { store, set } = await open({ sId: 12, pId: 35 })
  const priced = (texts: object) => soon(() => expect(store.estimate.texts).toMatchObject(texts))
  // The first preview is held back, so that its reply comes after the one for the later quantity.
  const release = world.hang(portable.ORDER_PREVIEW, { once: true })
  await asked(portable.ORDER_PREVIEW, 1)
  set(laundry, goods.washer, 5)
  // Both changes fall within the estimate's wait, so the quantity of 5 is never sent and the total
  // stays at two previews.
  set(laundry, goods.washer, 2)
  // 2599 + 2 × 2699 + 1199, less 300 of the ladder, a coupon of 80 and 200 coins.
  const latest = {
    totalPrice: 8616,
    discountPrice: '预计优惠减: ¥1480',
    ladderDes: '再买2件凑单至16000元，即可再减500元'
  }
  await priced(latest)
  release()
  // A round trip of another request gives the released reply time to arrive and, being out of
  // date, to change nothing.
  await store.fetchCategoryList()
  expect([store.estimate.texts, store.estimate.isCalculating]).toEqual([latest, false])
  await asked(portable.ORDER_PREVIEW, 2)

  world.refuse(portable.ORDER_PREVIEW)
  set(laundry, goods.washer, 3)
  await priced({ totalPrice: '--', discountPrice: '', ladderDes: '' })
  // Each deletion publishes a new array, so the loop goes on over the one it began with. An empty
  // basket needs no preview, so the refusal no longer matters.
  for (const { categoryId } of store.categoryList) store.deleteCategory(categoryId)
  await priced({ totalPrice: 0, discountPrice: '快去选购商品参加套购活动吧' })
})

test('a scheme that cannot be read is a failed load', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { store } = await open({ sId: 12 })
  const broken = { setsId: 12, categorySkuList: [{ categoryId: 1, skuList: '无' }] }
  // The cast gets a reply of the wrong shape past the types: `skuList` is a text where a list
  // belongs.
  world.replace(serve(portable.PURCHASE_CATEGORY_DETAIL, () => succeed(broken as never)))
  expect([await store.reloadData(), store.showError]).toEqual([false, true])
})

test('of two loads of products the newer wins, and none outlasts its dialog', async () => {
  await startShop()
  const products = new PurchaseSchemeSelectProductStore()
  const release = world.hang(portable.PURCHASE_PRODUCT_BY_CATEGORY, { once: true })
  const first = products.fetchProductList(laundry.categoryId, [])
  // The hang is spent on the laundry request before the fridges are asked for.
  await asked(portable.PURCHASE_PRODUCT_BY_CATEGORY, 1)
  expect(await products.fetchProductList(fridges.categoryId, [])).toBe('published')
  release()
  expect(await first).toBe('dropped')
  const inStock = fridges.goods.filter(({ stock }) => stock > 0)
  expect(products.addProductList.map(({ skuId }) => skuId)).toEqual(inStock.map(({ skuId }) => skuId))

  const late = products.fetchProductList(laundry.categoryId, [])
  // Closing the dialog counts as something newer: the load on its way is dropped and the list
  // stays empty.
  products.reset()
  expect([await late, products.addProductList]).toEqual(['dropped', []])
})
