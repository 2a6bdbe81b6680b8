/*
 * Drives the category pages and their stores against a simulated shop, whose world can hold back,
 * refuse or replace a reply and keeps the requests for counting. To make a reply late, a test
 * hangs the first call, lets a second one overtake it, and then releases the first. The tests that
 * build the tab's store directly give it a handler of its own, because the default handler is
 * shared by the module and would still hold groups loaded by other stores. Scenes are driven by
 * visible text and judged by what is shown, opened, requested and reported.
 */
import { act, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { expect, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../simulator/renderScene'
import { api, portable } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { businessConfigStore } from '../../foundation/stores/businessConfigStore'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { CategoryStore } from './catalog/CategoryStore'
import CategoryTabScene from './tab/CategoryTabPage'
import { NewCategoryHandler } from './tab/NewCategoryHandler'
import { NewCategoryStore } from './tab/NewCategoryStore'

/**
 * Keeps console.warn quiet where a test provokes failures or odd input on purpose.
 */
const allowWarnings = () => vi.spyOn(console, 'warn').mockReturnValue()

test('groups and ad that come late are kept for their own category, and not shown under another', async () => {
  await startShop()
  const handler = new NewCategoryHandler()
  const store = new NewCategoryStore(handler)
  // Ad, first cell and skeleton are read together, so a mixture of two categories can't pass.
  const shown = () => [store.shownAd?.name, store.categorySubLvArr[0]?.children[0]?.name, store.showRightSkeleton]
  // With once, just the first request to each endpoint hangs, which is the one for 801, the
  // category selected first. Those for 803 are answered and overtake it.
  const releases = [api.GET_SUB_CATEGORY, api.GET_AD_INFO].map((endpoint) => world.hang(endpoint, { once: true }))
  await store.getLv1List()
  await vi.waitFor(() => expect(world.requests(api.GET_AD_INFO)).toHaveLength(1))
  store.lv1CategoryPress(803)
  await vi.waitFor(() => expect(shown()).toEqual(['微风空调节', '壁挂空调', false]))

  for (const release of releases) release()
  // The two keys are list and adImgObj: both late replies have been stored for 801.
  await vi.waitFor(() => expect(Object.keys(handler.getCategoryList(801))).toHaveLength(2))
  expect(shown()).toEqual(['微风空调节', '壁挂空调', false])
  store.lv1CategoryPress(801)
  // Nothing is awaited between the press and this check, so both the ad and the groups must come
  // from the handler.
  expect(shown()).toEqual(['云境冰箱', '多门冰箱', false])
  // The ad is asked for at each selection (801, 803, 801: three requests), the groups just where
  // none are held (801, 803: two).
  await vi.waitFor(() => expect(world.requests(api.GET_AD_INFO)).toHaveLength(3))
  expect(world.requests(api.GET_SUB_CATEGORY)).toHaveLength(2)
})

test('no failure lies over groups that an earlier load still brings', async () => {
  allowWarnings()
  await startShop()
  const store = new NewCategoryStore(new NewCategoryHandler())
  await store.getLv1List()
  await vi.waitFor(() => expect(store.categorySubLvArr).not.toEqual([]))
  const release = world.hang(api.GET_SUB_CATEGORY, { once: true })
  store.lv1CategoryPress(803)
  // The first request was for 801, the second is the hanging one for 803.
  await vi.waitFor(() => expect(world.requests(api.GET_SUB_CATEGORY)).toHaveLength(2))
  // Groups of 801 are held, so going back sends no request for them. 803 still has none, so the
  // next press on it asks again and is refused.
  store.lv1CategoryPress(801)
  world.refuse(api.GET_SUB_CATEGORY)
  store.lv1CategoryPress(803)
  await vi.waitFor(() => expect(store.subCategoryError).toBe(true))
  release()
  await vi.waitFor(() => expect(store.categorySubLvArr).not.toEqual([]))
  // The late groups don't reset the mark of the failed load. The error goes because it needs both
  // a failure and missing groups.
  expect(store.subCategoryError).toBe(false)
})

test('the tab shows an empty list and a damaged cell as failures, gets over both, and reports its presses', async () => {
  allowWarnings()
  // The app text is cut-off JSON. Parsing it throws while the groups are shaped, so the one cell
  // fails the whole reply.
  const damaged = [{ id: 1, name: '热门分类', children: [{ id: 1, name: '冰箱', app: '{' }] }]
  const { press, reports, opened, top } = await renderScene('NewCategoryPage', {
    tab: undefined,
    prepare() {
      world.replace(
        serve(api.GET_FIRST_CATEGORY, () => succeed({ categoryList: [] })),
        { once: true }
      )
      world.replace(
        serve(api.GET_SUB_CATEGORY, () => succeed(damaged)),
        { once: true }
      )
    }
  })
  // The handler rejects the empty first-level list, which puts a failure over both sides. This
  // retry brings the list but meets the damaged groups; the second retry loads the groups alone.
  await press('重新加载')
  await screen.findByText('冰箱冷柜')
  await screen.findByText('加载失败，请检查网络')
  await press('重新加载')
  await screen.findByText('多门冰箱')

  // Already selected, so this press must leave no report.
  await press('冰箱冷柜')
  await press('热水器')
  await press('沁泉系列')
  await opened('SearchResultPage')
  expect(top().params).toMatchObject({ keyword: '沁泉' })
  const origin = { category_page_id: 61, category_version_id: 12 }
  // An array in toMatchObject must also match in length, so a third click report would fail the
  // test.
  expect(reports.filter(({ category }) => category.startsWith('click'))).toMatchObject([
    { category: categoryConf.CATEGORY_CLASS_ONE, value: { ...origin, class_id: 805, class_name: '热水器' } },
    { category: categoryConf.CATEGORY_CLASS_THREE, value: origin }
  ])
})

const comingsAndGoings = (reports: { category: string }[]) =>
  reports.filter(({ category }) => category.endsWith('-tab-class'))

test('as a tab of the host it reports its load alone, and counts the cart when the shopper is back', async () => {
  const { press, opened, reports, host } = await renderScene('NewCategoryPage')
  await screen.findByText('多门冰箱')
  await press('搜索')
  await opened('SearchHomePage')
  const counts = () => world.requests(api.GET_CART_AMOUNT).length
  // Loading may have asked for the amount already, so the return is measured as a difference of
  // one.
  const before = counts()
  act(() => host.pressBack())
  await vi.waitFor(() => expect(counts()).toBe(before + 1))
  // The hide is the bridge's, before it asks the host for a view.
  expect(comingsAndGoings(reports)).toMatchObject([
    { category: 'show-tovramall-tab-class', value: { index: 4 } },
    { category: 'hide-tovramall-tab-class', value: null }
  ])
})

test('inside another page the tab has no way back, and reports its place as it goes and comes', async () => {
  const { reports } = await startShop()
  const tab = createRef<InstanceType<typeof CategoryTabScene>>()
  render(<CategoryTabScene ref={tab} hideBackIcon categoryNew="tab-class" index={2} />)
  await screen.findByText('多门冰箱')
  expect(screen.queryByLabelText('返回')).toBeNull()
  // No router drives the page here, so the test calls the two hooks itself through the reference.
  act(() => tab.current?.onTabRouterHide())
  act(() => tab.current?.onTabRouterShow())
  // A report made on loading would be a third one and come first; the page makes that one just
  // where isPureRN is false.
  await vi.waitFor(() => expect(comingsAndGoings(reports)).toHaveLength(2))
  expect(comingsAndGoings(reports)).toMatchObject([
    { category: 'hide-tovramall-tab-class', value: { index: 2 } },
    { category: 'show-tovramall-tab-class', value: { index: 2 } }
  ])
})

test('the catalogue stores late children under their own parent, and no failure over them', async () => {
  allowWarnings()
  await startShop()
  const store = new CategoryStore()
  const first = () => store.lv2.items?.[0]?.value
  const release = world.hang(api.GET_CATEGORY, { once: true })
  const slow = store.getLv2(1)
  await vi.waitFor(() => expect(world.requests(api.GET_CATEGORY)).toHaveLength(1))
  // The children of 3 arrive while those of 1 are held back, so the slow reply lands after the
  // choice has moved on.
  await store.getLv2(3)
  release()
  await slow
  expect(first()).toBe('壁挂空调')

  world.refuse(api.GET_CATEGORY)
  // The refusal is recorded, yet the children stored late for 1 stay in the list. The second round
  // checks that a repeated visit ends the same way.
  for (const _visit of [1, 2]) {
    await store.getLv2(1)
    expect([first(), store.lv2.errorMsg, store.lv2.isLoading]).toEqual(['多门冰箱', '数据错误', false])
  }
})

test('the picture of the catalogue opens its special page', async () => {
  const { press, top } = await renderScene('CategoryPage')
  await press('热销推荐')
  await vi.waitFor(() => expect(top()).toMatchObject({ scene: 'SpecialPage', params: { layoutId: 6770 } }))
})

test('an unknown catalogue marks the first tab and is empty; a tab leads on to its products', async () => {
  allowWarnings()
  const { press, opened, top } = await renderScene('CategoryPage', { params: { catalogId: 999 } })
  await screen.findByText('新品即将上架，敬请期待')
  expect(screen.getByRole('tab', { selected: true }).textContent).toBe('冰箱冷柜')

  await press('热水器')
  // Refused once, so the product page opens on its failure and the retry succeeds.
  world.refuse(api.GET_SPU_BY_CATEGORY, { once: true })
  await press('燃气热水器')
  await opened('SubCategoryPage')
  expect(top().params).toMatchObject({ lv1CategoryId: 5, lv1CategoryDesc: '热水器', lv2CategoryId: 5002 })
  await press('重新加载')
  // The closing anchor makes ¥2299 followed by ¥2499 the very last text of the card.
  expect((await screen.findByText(/零冷水燃气热水器/)).closest('[data-testid=spu]')?.textContent).toMatch(/¥2299¥2499$/)
  expect(world.requests(api.GET_SPU_BY_CATEGORY).at(-1)?.query).toMatchObject({
    catalogId: '5002',
    plateForm: '2',
    sortBySameType: 'true'
  })
})

test('the products of a catalogue don’t wait for the setting of their order', async () => {
  businessConfigStore.businessConfig.clear()
  let answer = () => {}
  // Hung without once, the setting stays unanswered until answer is called, which happens after
  // the products have been found.
  const prepare = () => {
    answer = world.hang(portable.GET_BUSINESS_CONFIG_LIST)
  }
  await renderScene('SubCategoryPage', { params: { lv1CategoryId: 5, lv2CategoryId: 5002 }, prepare })
  await screen.findByText(/零冷水燃气热水器/)
  answer()
})
