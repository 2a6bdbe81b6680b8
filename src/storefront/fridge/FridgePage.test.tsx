/*
 * Runs the refrigerator's home in the simulator and checks what a user or the host would notice:
 * the tabs' labels, the reports of visits and the stack of screens. Each test renders a scene,
 * drives it by presses, host calls or router actions, and waits for the outcome. The simulator's
 * import stands first because modules are evaluated in order, and the later ones have to find it
 * set up.
 */
import '../../../simulator/onFridge'
import { act, screen, within } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { allowWarning } from '../../../simulator/complaints'
import { renderScene, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { loginStore } from '../../shell/login/loginStore'
import { NavigationHelper } from '../../shell/router/NavigationHelper'

/**
 * Without an argument it gives all tabs, with `true` the chosen one. Hidden tabs are included, so
 * it also works while another screen covers the home.
 */
const labels = (selected?: boolean) =>
  within(screen.getByTestId('fridge-tabs'))
    .queryAllByRole('tab', { selected, hidden: true })
    .map(({ textContent }) => textContent)

test('the service names the tabs, their places decide the pages, and each way back finds its tab', async () => {
  // Three names instead of the usual five tabs. The last is new, yet being third it still opens
  // the cart, which is reported with index 3, counted from 1.
  const menu = ['商城', '逛逛', '车'].map((name) => ({ name }))
  const prepare = () => world.replace(serve(api.GET_LIST_NAV_MENU, () => succeed(menu)))
  const { press, reports } = await renderScene('FridgePage', { prepare, user: '10003' })
  await press('车')
  expect(labels()).toEqual(['商城', '逛逛', '车'])
  await vi.waitFor(() =>
    expect(reports).toContainEqual(
      expect.objectContaining({ category: 'show-tovramall-shoppingcart', value: { index: 3 } })
    )
  )
  // Each round returns to the second tab from a different one, with a modal open that has to
  // vanish.
  for (const other of ['商城', '车']) {
    act(() => myAlert('配送至'))
    act(NativeInterface.backToShopCategory)
    await vi.waitFor(() => expect(labels(true)).toEqual(['逛逛']))
    expect(screen.queryByText('配送至'), 'a modal goes with its tab').toBeNull()
    vi.setSystemTime(Date.now() + 1000)
    await press(other)
    expect(labels(true)).toEqual([other])
  }
})

test('each tab reports that it comes, and that it is left, whatever leads to the next one', async () => {
  const { press, reports, opened } = await renderScene('FridgePage', { user: '10003' })
  // Keeps only the reports of tabs coming and going: `show-tovramall-shoppingcart` with index 3
  // becomes `show shoppingcart 3`. Other categories don't match and drop out.
  const visits = () =>
    reports.flatMap(({ category, value }) => {
      const [, step, name] = /^(show|hide)-tovramall-(tab-index|tab-class|shoppingcart)$/.exec(category) ?? []
      return step ? [`${step} ${name} ${(value as { index: number }).index}`] : []
    })
  const expected: string[] = []
  // Adds to the steps so far and compares the whole history, so a doubled or misplaced report
  // fails as well as a missing one.
  const comes = async (...steps: string[]) => {
    expected.push(...steps)
    await vi.waitFor(() => expect(visits()).toEqual(expected))
  }
  await comes('show tab-index 1')
  await press('购物车')
  await comes('hide tab-index 1', 'show shoppingcart 3')
  act(NativeInterface.backToShopCategory)
  await comes('hide shoppingcart 3', 'show tab-class 2')
  NavigationHelper.open('TestPage')
  await opened('TestPage')
  await comes('hide tab-class 2')
  act(NativeInterface.backToShopHome)
  // The home first comes back with the tab it had, and changes to the named one a frame later, so
  // the old tab is shown and left once more.
  await comes('show tab-class 2', 'hide tab-class 2', 'show tab-index 1')
})

test('another user starts the shop anew, whatever lies over its home, and a logout ends it', async () => {
  // With the menu refused, the default tabs remain, and the coupon tab can be pressed.
  const prepare = () => world.refuse(api.GET_LIST_NAV_MENU)
  const { host, press, opened } = await renderScene('FridgePage', { prepare })
  await press('优惠券')
  NavigationHelper.open('TestPage')
  await opened('TestPage')
  // The key tells a new screen from the old one, which may bear the same name.
  const first = NavigationHelper.router?.top?.key
  host.change({ userId: '10002' })
  await act(() => loginStore.checkLogin())
  await vi.waitFor(() => expect(labels(true)).toEqual(['首页']))
  expect(NavigationHelper.router?.top?.key).not.toBe(first)

  // What the home is still asking for is refused from here on.
  allowWarning(/BaseStoreError/)
  host.change({ userId: '' })
  await act(() => loginStore.checkLogin())
  await screen.findByText('重新打开应用')
})

/**
 * Route names from the bottom of the stack to its top.
 */
const stack = () => NavigationHelper.router?.navigation.routes.map(({ routeName }) => routeName)

test.each([
  [117001, 'DiscoveryPage'],
  [116002, 'ServicePage']
] as const)(
  'action %d opens a tab that the refrigerator lacks over its home, with a way back',
  async (actionID, scene) => {
    const { press, opened } = await renderScene('FridgePage')
    NavigationHelper.open('TestPage')
    await opened('TestPage')
    RouterMapper.jump({ actionID })
    await opened(scene)
    expect(stack()).toEqual(['FridgePage', scene])
    await press('返回')
    await opened('FridgePage')
  }
)

test.each([
  ['the cart, which the layout of the home refuses to visitors', '首页', 102007, 'ShoppingCartPage'],
  ['the orders', '分类', 102006, 'OrderListPage']
] as const)('who signs in for %s gets it, and below it the home made anew', async (_name, tab, actionID, scene) => {
  const { pressAll, press, opened } = await renderScene('FridgePage', { user: null })
  // Leaves the first tab and, for the cart, returns to it. For the orders both presses name the
  // same tab, and the second changes nothing.
  await pressAll('分类', tab)
  const home = NavigationHelper.router?.top?.key
  RouterMapper.jump({ actionID })
  await press('陈家明')
  // Signing in replaces the home at the bottom, while the screen that was asked for stays above
  // it.
  await vi.waitFor(() => expect(NavigationHelper.router?.navigation.routes[0]?.key).not.toBe(home))
  await opened(scene)
  expect(stack()).toEqual(['FridgePage', scene])
  act(() => NavigationHelper.pop())
  // The new home was given the old one's tab index.
  await vi.waitFor(() => expect(labels(true)).toEqual([tab]))
})

test('the action that opens the home goes back to the one that is there', async () => {
  const { press, opened } = await renderScene('FridgePage')
  // Starts from another tab, so that the return has to change the tab as well as the stack.
  await press('分类')
  NavigationHelper.open('TestPage')
  await opened('TestPage')
  RouterMapper.jump({ actionID: 102012 })
  await vi.waitFor(() => expect(labels(true)).toEqual(['首页']))
  expect(stack()).toEqual(['FridgePage'])
})

test('a menu without entries leaves the tabs as they are', async () => {
  await renderScene('FridgePage', { prepare: () => world.replace(serve(api.GET_LIST_NAV_MENU, () => succeed([]))) })
  expect(labels()).toEqual(['首页', '分类', '购物车', '优惠券', '订单'])
})

test('whoever was sent straight to a group gets home by its button, not out of the shop', async () => {
  // This scene starts without a home below it, so the button has to open one.
  const { press, opened } = await renderScene('ProductDetail')
  await press('首页')
  await opened('FridgePage')
})
