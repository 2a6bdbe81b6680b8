/*
 * Follows shoppers through the scheme page on a simulated shop: naming, saving, sharing, editing,
 * buying and adding categories. Presses go by the texts and labels on screen, and the outcome is
 * then checked in the visible texts, the schemes stored for a shopper, or the reports and requests
 * that went out. A refused or failed call is set up for one time only, so the same step can be
 * shown to work on the next try.
 */
import { fireEvent, screen, within } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../simulator/renderScene'
import { portable } from '../../../simulator/services/catalog'
import { schemesOf } from '../../../simulator/services/routes/schemes'
import { couponKinds } from '../../../simulator/services/samples/couponKinds'
import { goods } from '../../../simulator/services/samples/goods'
import { grantCoupon } from '../../../simulator/services/shop/coupons'
import { shoppers } from '../../../simulator/services/shop/customers'
import { comesTo } from '../../../simulator/testSettlement'
import { nativeShareManager } from '../../foundation/bridge/nativeShareManager'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import type { SchemeOptions } from '../store/PurchaseSchemeStore'
import { GuideImgStore } from './guide/GuideImgStore'

const seen = (text: string) => screen.findByText(text)
const quantities = () => screen.getAllByLabelText<HTMLInputElement>('数量')

/** Over another screen, so that it can be left. */
async function open(params: SchemeOptions, user: string | null = '10001') {
  const shop = await startShop({ user })
  const shareCard = vi.spyOn(nativeShareManager, 'shareCard').mockReturnValue()
  NavigationHelper.open('PurchaseSchemePage', params)
  await shop.opened('PurchaseSchemePage')
  await seen('保存方案')
  // Until a card has been shared, expect.unreachable throws and waitFor tries again.
  const shared = () => vi.waitFor(() => shareCard.mock.lastCall?.[0]?.path ?? expect.unreachable())
  const valuesOf = (key: string) => shop.reports.filter(({ category }) => category === key).map(({ value }) => value)
  return { ...shop, shareCard, shared, valuesOf }
}

test('the official set needs a name before it is shared, and is then the user’s own', async () => {
  const { pressAll, shared, opened } = await open({ sId: 12 }, '10002')
  await pressAll('分享')
  await seen('方案保存后才可分享，最多不超过8个字哦')
  fireEvent.change(screen.getByLabelText('方案名称'), { target: { value: '' } })
  // An empty name cannot be saved, and of the nine characters typed next just eight are kept.
  expect(screen.getByRole('button', { name: '保存' }).getAttribute('aria-disabled')).toBe('true')
  fireEvent.change(screen.getByLabelText('方案名称'), { target: { value: '一二三四五六七八九' } })
  await pressAll('保存')
  expect(await shared()).toMatch(
    /^\/pages\/entryPage\/entryPage\?actionID=124002&sId=12&pId=37&share=1&sharedBy=\w+&sharedUserId=10002$/
  )
  await seen('一二三四五六七八')

  // The shopper leaves with a change and the save is refused: the page has to stay open, so that
  // leaving can be tried a second time.
  world.refuse(portable.PURCHASE_SCHEME_EDIT, { once: true })
  await pressAll('增加数量', '返回', '保存')
  await seen('系统繁忙，请稍后再试')
  await pressAll('返回', '保存')
  await opened('MiddlePage')
  // Still one scheme: the second save changed the one that sharing had created, and its heater now
  // has quantity 2.
  expect(schemesOf(shoppers.regular)).toHaveLength(1)
  expect(schemesOf(shoppers.regular)[0]?.choices[4]?.skuList).toEqual([{ skuId: goods.heater.skuId, quantity: 2 }])
})

test('somebody else’s scheme is shared as it is, and saved as a new one', async () => {
  const { pressAll, shared, opened } = await open({ sId: 12, pId: 35 }, '10002')
  await pressAll('分享')
  expect(await shared()).toContain('&pId=35&')
  await pressAll('增加数量', '返回')
  await seen('你还没有保存方案哦')
  await pressAll('保存')
  await opened('MiddlePage')
  // Nothing was typed, so the copy has the default name, and without an edit request the original
  // is untouched.
  expect(schemesOf(shoppers.regular).map(({ name }) => name)).toEqual(['我的方案'])
  expect(world.requests(portable.PURCHASE_SCHEME_EDIT)).toEqual([])
})

// The last two columns are the heater's quantity in the original and the number of schemes that
// the other shopper then has. The owner's save edits the original, 2 and 0; somebody else's leaves
// it at 1 and makes one copy.
test.each([
  ['its owner', '林晓雨', 2, 0],
  ['somebody else', '陈家明', 1, 1]
])('a visitor who saves a user’s scheme signs in first: %s', async (_name, who, heaters, copies) => {
  const { pressAll } = await open({ sId: 12, pId: 35 }, null)
  await pressAll('增加数量', '保存方案', who)
  if (copies) {
    await seen('最多不超过8个字哦')
    await pressAll('保存')
    await seen('保存成功，您可在选择该方案的页面查看')
  } else await seen('编辑成功')
  const original = schemesOf(shoppers.member).find(({ programmeId }) => programmeId === 35)
  expect(original?.choices.at(-1)?.skuList?.[0]?.quantity).toBe(heaters)
  expect([schemesOf(shoppers.member), schemesOf(shoppers.regular)].map((list) => list.length)).toEqual([2, copies])
})

test('a row is stepped, typed and deleted, and the changes can be left behind', async () => {
  const { pressAll, valuesOf, opened, shareCard } = await open({ sId: 12, pId: 35 })
  const type = (value: string) => {
    fireEvent.change(quantities()[2] as HTMLElement, { target: { value } })
    fireEvent.blur(quantities()[2] as HTMLElement)
  }
  // Three entries give two reports, 12 and 1: an entry that leaves the quantity as it was is not
  // reported, and the emptied field becomes 1.
  for (const value of ['12台', '12', '']) type(value)
  // From 1 up to 2 and back to 1; the next step down asks whether to delete instead of going to 0.
  await pressAll('增加数量', '减少数量', '减少数量')
  await seen('确认删除该商品')
  await pressAll('确定')
  await seen('立即购买(2件商品)')
  expect(screen.queryByText('热水器')).toBeNull()
  const of = (num: number) => ({ meal_id: 12, num, sku_id: goods.heater.skuId })
  const keys = [
    categoryConf.REVISE_GOODS_SET_MEAL,
    categoryConf.INCREASE_GOODS_SET_MEAL,
    categoryConf.REDUCE_GOODS_SET_MEAL
  ]
  expect(keys.map(valuesOf)).toEqual([[of(12), of(1)], [of(2)], [of(1)]])

  // Saving is declined both on the way to sharing and on the way out, so neither a card nor an
  // edit request may appear.
  await pressAll('分享', '不保存', '返回', '不保存')
  await opened('MiddlePage')
  expect([shareCard.mock.calls, world.requests(portable.PURCHASE_SCHEME_EDIT)]).toEqual([[], []])
})

test('the iPhone’s swipe, which asks nothing, rests while there is something to save', async () => {
  const { pressAll } = await open({ sId: 12, pId: 35 })
  const isPaused = () => NavigationHelper.router?.isSwipeBackPaused
  expect(isPaused()).toBe(false)
  await pressAll('增加数量')
  expect(isPaused()).toBe(true)
  await pressAll('保存方案')
  await seen('编辑成功')
  // The pause is lifted only when the save has taken effect, which may be a moment after the
  // message.
  await vi.waitFor(() => expect(isPaused()).toBe(false))
})

test('the settlement comes to the amount that the scheme has named, though the best coupon excludes the ladder', async () => {
  // A coupon of 9000 that does not stack competes with the ladder discount. The page's total is
  // read first and must come back as the amount due.
  const prepare = () =>
    void Object.assign(grantCoupon(shoppers.regular, couponKinds.over3000.cmpnId), {
      stackable: false,
      couponAmount: 9000
    })
  const { press, opened } = await renderScene('PurchaseSchemePage', { user: '10002', params: { sId: 12 }, prepare })
  const findTotal = () => /¥\d+/.exec(screen.getByText(/^合计/).textContent)?.[0] ?? expect.unreachable()
  const total = await vi.waitFor(findTotal)
  await press(/^立即购买/)
  await opened('GroupPurchaseOrderPreview')
  await comesTo(`应付：${total}`)
})

test('a category is added in two steps, which outlast a failure and a visit to a product', async () => {
  const { pressAll, opened, valuesOf } = await open({ sId: 13 })
  world.refuse(portable.PURCHASE_PRODUCT_BY_CATEGORY, { once: true })
  await pressAll('书房(0)', '去添加', '净水')
  await seen('获取失败，请重试')
  await pressAll('净水', `选择${goods.waterPurifier.name}`, goods.waterDispenser.name)
  await opened('DetailsPage')
  // The popup has to be out of the way while the product's page is open, and comes back by itself
  // at the same step after the pop.
  expect(screen.queryByText('上一步')).toBeNull()
  NavigationHelper.pop()
  await seen('上一步')
  await opened('PurchaseSchemePage')
  fireEvent.click(within(screen.getByRole('dialog')).getAllByLabelText('增加数量')[0] as HTMLElement)
  await pressAll('确定')
  // One product with quantity 2: the tab counts pieces, while the report names the product once.
  await seen('书房(2)')
  expect(valuesOf(categoryConf.ADD_TAB_GOODS_SET_MEAL)).toEqual([
    { meal_id: 13, space_id: 6, tab_id: 809, tab_name: '净水', sku_id: [goods.waterPurifier.skuId] }
  ])
})

test('a category that is off line can only be deleted', async () => {
  const { pressAll } = await open({ sId: 12 })
  await pressAll('添加商品', '确定删除')
  await seen('删除成功！')
  expect(screen.queryByText('往季精选')).toBeNull()
})

test('a retry after a failed load is the first show', async () => {
  const prepare = () => void world.fail(portable.PURCHASE_ACTIVITY_DETAIL, { once: true })
  const { press, reports } = await renderScene('PurchaseSchemePage', { prepare })
  await seen('加载失败，请重新加载')
  expect(screen.queryByLabelText('分享')).toBeNull()
  await press('重新加载')
  await screen.findByLabelText('下一步')
  // The failed load reports no show, so the retry has to yield exactly one.
  expect(reports.filter(({ category }) => category === categoryConf.SHOW_SET_MEAL).map(({ value }) => value)).toEqual([
    { meal_id: 12, type: 1, meal_name: '家电焕新套购', display_type: 1 }
  ])
})

test('each guide starts once for each user, finished or not', async () => {
  const { host } = await startShop()
  const starts = async (type: 'SPACE' | 'CATEGORY') => {
    // A new store for every start shows that what was seen is remembered outside the instance, by
    // user and by type.
    const guide = new GuideImgStore()
    await guide.showGuide(type)
    return guide.currentStep !== undefined
  }
  expect([await starts('SPACE'), await starts('SPACE'), await starts('CATEGORY')]).toEqual([true, false, true])
  host.change({ userId: '10002' })
  expect(await starts('SPACE')).toBe(true)
})
