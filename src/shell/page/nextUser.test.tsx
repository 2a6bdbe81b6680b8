/*
 * Changes the signed-in user while a page is open and checks what that page then shows, asks for
 * and reports. The user is switched through the simulated host, as a rule once a text of the first
 * user's page is there, so that there is something to lose. The outcome follows from what a scene
 * told `defineScene`: its page is drawn anew under a new key, gives way to the page below, or
 * starts without what the last user chose. Pages that are out of sight at the switch must wait
 * until they show.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { allowWarning } from '../../../simulator/complaints'
import { renderScene, world } from '../../../simulator/renderScene'
import { findSample } from '../../../simulator/scenes/samples'
import { api } from '../../../simulator/services/catalog'
import { goods } from '../../../simulator/services/samples/goods'
import { addressesOf } from '../../../simulator/services/shop/addresses'
import { shoppers } from '../../../simulator/services/shop/customers'
import { comesTo } from '../../../simulator/testSettlement'
import { middleType } from '../../checkout/purchase'
import { loginStore } from '../login/loginStore'
import { NavigationHelper } from '../router/NavigationHelper'

const { member, regular } = shoppers

test.each([
  ['an order', 'CommonOrderDetailPage', {}, /^林晓雨/, '订单不存在'],
  // The product page hands the chosen address on.
  ['a settlement', 'GroupPurchaseOrderPreview', { initialAddress: addressesOf(member)[1] }, /^林建国/, /^陈家明/],
  ['the wallet', 'MywalletPage', {}, '1200.18', '80.97']
] as const)('%s that stays open begins anew for the next user', async (_what, scene, params, last, next) => {
  // The last user's page may still ask for their order, which is refused.
  allowWarning(/^BaseStoreError/)
  const { host } = await renderScene(scene, { params })
  await screen.findByText(last)
  host.signIn(regular.userId)
  await screen.findAllByText(next)
  // Looked for only after the next user's text has come. A page that is still empty would pass
  // this check without proving anything.
  expect(screen.queryByText(last)).toBeNull()
})

/**
 * One fridge, bought straight from a product. It names nobody, so it may stay with the page when
 * the user changes.
 */
const purchaseList = [{ skuId: goods.fridge.skuId, quantity: 1 }]

test.each([
  ['a recharge', 'GroupPurchaseOrderPreview', { purchaseList, rechargeAccount: '13800010001' }],
  [
    'an order with a coupon for one product',
    'GroupPurchaseOrderPreview',
    { purchaseList, couponData: { instanceId: 1 } }
  ],
  ['the change of a countdown day', 'CountdownDayFormPage', { editData: { countDownId: 1703, name: '滤芯更换' } }],
  ['the change of an address', 'AddOrEditAddressPage', { isAdd: false, oId: addressesOf(member)[1]?.id }],
  ['the choice of an address', 'AddressManagerPage', { onSelectAddress() {} }],
  ['an invoice', 'InvoicePaperPage', findSample('InvoicePaperPage')?.params],
  ['a promoted order', 'PromotionOrderDetail', findSample('PromotionOrderDetail')?.params],
  ['the way of a parcel', 'LogisticsDetail', findSample('LogisticsDetail')?.params],
  ['a price protection', 'PriceProtectListFromPage', findSample('PriceProtectListFromPage')?.params]
] as const)('%s stays for its user, and gives way when another one signs in', async (_what, scene, params) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  // A list lies below, so that the page that gives way has one to lead back to.
  const { host, top, opened } = await renderScene('FansListPage')
  NavigationHelper.open(scene, params as object)
  await opened(scene)
  // An empty id is a signed-out host. Neither signing out nor the return of the same user counts
  // as a next user, so the page has to outlast both rounds.
  for (const user of ['', member.userId]) {
    host.change({ userId: user })
    await act(() => loginStore.checkLogin())
    // Gives work that the check has set off a turn to finish, so that a page that leaves a little
    // late is noticed below.
    await act(async () => {})
    expect(top().scene).toBe(scene)
  }
  host.signIn(regular.userId)
  // Has to be waited for: the page that takes the place pops itself only after the interactions,
  // and only while it is shown.
  await opened('FansListPage')
})

test('an order form is whole again when its user has signed out and in', async () => {
  allowWarning(/^BaseStoreError/)
  const { host } = await renderScene('GroupPurchaseOrderPreview')
  await comesTo('应付：¥2644.9')
  host.signIn('')
  // A visitor gets no price.
  await screen.findByText('加载失败，请重新加载')
  host.signIn(member.userId)
  await screen.findByText(/^林晓雨/)
  // The same sum as before the sign-out shows that the form has lost nothing it needs for its
  // price.
  await comesTo('应付：¥2644.9')
})

test('the last user’s order form asks for no price in the name of the next', async () => {
  const { host } = await renderScene('GroupPurchaseOrderPreview')
  await comesTo('应付：¥2644.9')
  host.signIn(regular.userId)
  await screen.findByText(/^陈家明/)
  await comesTo('应付：¥2644.9')
  // The sum is the same for both users and can't tell them apart. This refusal can: it would show
  // if the last user's coupon went into a request of the next.
  expect(screen.queryByText('优惠券不存在')).toBeNull()
})

test('the next user has to win the seckill that the last one has won', async () => {
  // The form opens as if the seckill were already won: `hasSubmitQualification` is what the next
  // user must not inherit.
  const won = { middlePageType: middleType.SECKILL, campaignId: 1, idx: 1, hasSubmitQualification: 1 }
  const { host, press } = await renderScene('GroupPurchaseOrderPreview', { params: { purchaseList, ...won } })
  host.signIn(regular.userId)
  await screen.findByText(/^陈家明/)
  await comesTo('应付：¥4519')
  // Refused only after the switch. The text below can appear only if the press on the pay button
  // asks for the seckill again instead of relying on the last user's win.
  world.refuse(api.SNAPPEDPIMMEDIATELY, { desc: '来晚一步，商品已被抢光' })
  await press('去支付')
  await screen.findAllByText('来晚一步，商品已被抢光')
})

test('under another screen the next user’s page waits for its turn, and leaves the back key to that screen', async () => {
  // What that screen still asks for the last user ends.
  allowWarning(/^BaseStoreError/)
  const { host, top, opened } = await renderScene('AuthenticationResultPage')
  const title = '您的实名认证审核已通过！'
  await screen.findByText(title)
  NavigationHelper.open('FansListPage')
  await opened('FansListPage')
  const asked = () => world.requests(api.QUERY_USERIDCARD_INFO).length
  // Counted once the other screen is in front, so that the first user's own requests don't blur
  // the comparison.
  const before = asked()
  host.signIn(regular.userId)
  await vi.waitFor(() => expect(screen.queryByText(title)).toBeNull())
  // The old text is gone, yet nothing new was asked: a covered scene draws nothing for the next
  // user until it appears.
  expect(asked()).toBe(before)
  act(host.pressBack)
  // The key has closed the list in front and not the page under it, which is now on top and may
  // begin.
  expect(top().scene).toBe('AuthenticationResultPage')
  await vi.waitFor(() => expect(asked()).toBeGreaterThan(before))
})

test('a tab behind another view begins anew for the next user when that view closes', async () => {
  const { host, opened } = await renderScene('MineNewPage')
  const tab = host.views.tab?.element
  await screen.findByText('林晓雨')
  // The padding that the page keeps free at its foot, or undefined while the tab draws nothing.
  const roomForTabBar = () => tab?.querySelector<HTMLElement>('[style*=padding-bottom]')?.style.paddingBottom
  const room = roomForTabBar()
  host.runAction(JSON.stringify({ actionID: 102001, skuId: goods.fridge.skuId }))
  await opened('DetailsPage')
  host.signIn(regular.userId)
  // Behind the other view the scene has `hasBegun` false and renders nothing, so the tab holds no
  // text of either user.
  await vi.waitFor(() => expect(tab?.textContent).toBe(''))
  act(() => host.views.close())
  // The other view still slides away.
  expect(tab?.textContent).not.toBe('')
  await screen.findByText('陈家明')
  // The page made on the return must leave as much room as the first one did.
  await vi.waitFor(() => expect(roomForTabBar()).toBe(room))
})

test('a tab reports the visits of one user and the next apart', async () => {
  const { host, reports } = await renderScene('MineNewPage')
  await screen.findByText('林晓雨')
  host.signIn(regular.userId)
  await screen.findByText('陈家明')
  const visits = reports.map(({ category }) => category).filter((category) => category.endsWith('-tovramall-me'))
  // Keeps a report that equals the one before it. Show, hide, show leaves an empty list, while
  // show, show would leave one entry. The first has no predecessor and drops out.
  expect(visits.filter((category, index) => category === visits[index - 1])).toEqual([])
  // An empty list would pass the check above, so at least three reports are asked for: a start,
  // its end and the next start.
  expect(visits.length).toBeGreaterThan(2)
})
