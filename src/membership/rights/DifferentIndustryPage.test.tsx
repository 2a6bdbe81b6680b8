/*
 * Plays the page of a partner right against simulated services, from the first read to the order
 * preview. Each test opens the page through renderScene, with stock, orders or replies put in
 * place beforehand where it needs them, and then presses as a shopper would. The outcome is read
 * from the texts, the scene on top, the requests and the reported events. Replies held back with
 * world.hang let a test act while a call is still running.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { describe, expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { portable } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { type PartnerRight, partnerRights } from '../../../simulator/services/samples/partnerRights'
import { coinsOf } from '../../../simulator/services/shop/coins'
import { shoppers } from '../../../simulator/services/shop/customers'
import { closeOrder, placeOrder } from '../../../simulator/services/shop/orderSteps'
import { type Order, ordersOf } from '../../../simulator/services/shop/orders'
import { lockStock } from '../../../simulator/services/shop/partnerRights'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'

const { regular } = shoppers
const { topUp, coffee } = partnerRights
const CHECK = portable.DIFFERENT_RIGHT_JUMP
/**
 * Fits the exchange button at any price, but not the grey one of a right that is off the shelf.
 */
const BUTTON = /元兑换$/

/**
 * Opens the page for a signed-in shopper. The layoutId 7 comes back as featurepage_id in the
 * reports.
 */
const open = ({ campaignId }: PartnerRight, prepare?: () => void) =>
  renderScene('DifferentIndustryPage', { params: { campaignId, layoutId: 7 }, user: regular.userId, prepare })

const sees = (text: string) => screen.findByText(text)

async function typeNumber(value: string) {
  fireEvent.change(await screen.findByPlaceholderText('请输入充值手机号'), {
    target: { value }
  })
}

test('one check runs at a time, and the number that it checked is the one that is ordered', async () => {
  const { press, opened, top } = await open(topUp)
  const answer = world.hang(CHECK)
  await typeNumber('13800010001')
  await press(BUTTON)
  // The check must be on its way before the number changes, or 139 would be the one that is
  // checked.
  await vi.waitFor(() => expect(world.requests(CHECK)).toHaveLength(1))
  // Were the second press let through, 139 would fail the format check and show 手机号格式不正确, which
  // the last line rules out.
  await typeNumber('139')
  vi.setSystemTime(Date.now() + 1000)
  await press(BUTTON)
  answer()
  await sees('确认要给手机号13800010001充值30元吗')
  await press('确定')
  await opened('GroupPurchaseOrderPreview')
  expect(top().params).toMatchObject({ rechargeAccount: '13800010001', campaignId: '7403', plusPoints: 20 })
  expect([world.requests(CHECK).length, screen.queryByText('手机号格式不正确')]).toEqual([1, null])
})

// Codes 1, 3 and 7 open a dialog, the others a toast without a button. An undefined last column
// means that no event of the pop kind is expected, as for code 1.
test.each([
  [1, '我知道了', undefined],
  [3, '攒澜币', { confirm_type: 2 }],
  [7, '我知道了', { confirm_type: 1 }],
  [4, undefined, { toast_type: 2 }],
  [6, undefined, { toast_type: 4 }],
  [9, undefined, { toast_type: 1 }]
])('the check’s code %i shows its message, with the button %s, and reports %j', async (showType, button, extra) => {
  const { press, reports } = await open(coffee, () =>
    world.replace(serve(CHECK, () => succeed({ showType, msg: '暂时不行' })))
  )
  await press(BUTTON)
  await sees('暂时不行')
  expect(screen.queryByText(/^(我知道了|攒澜币)$/)?.textContent).toBe(button)
  const value = { featurepage_id: 7, equity_type: 3, equity_id: coffee.campaignId, ...extra }
  expect(reports.filter(({ category }) => category.startsWith('pop-'))).toMatchObject(extra ? [{ value }] : [])
  expect(reports.at(-1)?.category).toBe(categoryConf.CLICK_DIFFEREN_TINDUSTRT_DETAIL_RUSH)
})

// The lock is made before the page opens, so the first read already names the piece. An empty
// field is still refused.
test('a locked piece goes to the settlement without a check', async () => {
  let instanceId = 0
  const { press, opened, top } = await open(topUp, () => {
    instanceId = lockStock(regular, topUp)
  })
  await press(BUTTON)
  await sees('充值手机号不能为空')
  await typeNumber('13800010001')
  vi.setSystemTime(Date.now() + 1000)
  await press(BUTTON)
  await opened('GroupPurchaseOrderPreview')
  expect(top().params).toMatchObject({ hasSubmitQualification: 1, purchaseList: [{ instanceId }] })
  expect(world.requests(CHECK)).toEqual([])
})

// The page was first read for a visitor, so the locked piece and the unpaid order can only come
// from the read that follows the sign-in.
describe('a visitor who signs in at the button', () => {
  async function signIn(prepare?: () => void) {
    const shop = await renderScene('DifferentIndustryPage', {
      params: { campaignId: topUp.campaignId },
      user: null,
      prepare
    })
    await typeNumber('13800010001')
    await shop.press(BUTTON)
    await shop.press('陈家明')
    return shop
  }

  test('goes on with the same number', async () => {
    const { press, opened, top, reports } = await signIn()
    await sees('确认要给手机号13800010001充值30元吗')
    // Each report reads the membership anew: it was 4 when the page showed, and must be known
    // before 确定 for the last report to carry 1.
    await vi.waitFor(() => expect(identityStore.plusMemberInfo).not.toBeNull())
    await press('确定')
    await opened('GroupPurchaseOrderPreview')
    expect(top().params).toMatchObject({ rechargeAccount: '13800010001' })
    const reported = (key: string) => reports.find(({ category }) => category === key)?.value
    expect(reported(categoryConf.SHOW_DIFFEREN_TINDUSTRT_DETAIL)).toMatchObject({ membership: 4 })
    expect(reported(categoryConf.CLICK_DIFFEREN_TINDUSTRT_DETAIL_CONFIRM_DEFINE)).toMatchObject({ membership: 1 })
  })

  test('buys the piece that is locked for them', async () => {
    let instanceId = 0
    const { opened, top } = await signIn(() => {
      instanceId = lockStock(regular, topUp)
    })
    await opened('GroupPurchaseOrderPreview')
    expect(top().params).toMatchObject({ hasSubmitQualification: 1, purchaseList: [{ instanceId }] })
  })

  test('is led to their unpaid order', async () => {
    const lines = [{ skuId: topUp.good.skuId, quantity: 1, campaignId: topUp.campaignId }]
    const { opened, top } = await signIn(() => placeOrder(regular, { lines }))
    await opened('CommonOrderDetailPage')
    expect(top().params).toMatchObject({ orderCode: ordersOf(regular)[0]?.orderCode })
  })
})

test('an unpaid order is opened in place of a second one, until it is closed and its coins are back', async () => {
  const lines = [{ skuId: topUp.good.skuId, quantity: 1, campaignId: topUp.campaignId }]
  const { press, opened, top } = await open(topUp, () => placeOrder(regular, { lines }))
  const order = ordersOf(regular)[0] as Order
  await press(BUTTON)
  await opened('CommonOrderDetailPage')
  expect([top().params, coinsOf(regular)]).toMatchObject([{ orderCode: order.orderCode }, 100])
  closeOrder(order, '不想要了')
  // The 20 coins of the order return: 100 + 20 = 120.
  expect(coinsOf(regular)).toBe(120)

  // The next press comes before the page has heard of that.
  const answer = world.hang(portable.DIFFERENT_RIGHT_INFO)
  // Coming back starts a second read, which hangs, so the store still holds the right with the
  // closed order's code.
  act(() => NavigationHelper.pop())
  await vi.waitFor(() => expect(world.requests(portable.DIFFERENT_RIGHT_INFO)).toHaveLength(2))
  vi.setSystemTime(Date.now() + 1000)
  await press(BUTTON)
  // Gives the press time to pass the sign-in and wait for the hanging read. Had it used the kept
  // right, it would have opened the order again.
  await loginStore.checkLogin()
  await act(async () => {})
  answer()
  await sees('充值手机号不能为空')
  expect(top().scene).toBe('DifferentIndustryPage')
})

// Null is no right at all. The second reply lacks plusPoints, which the store refuses, although
// the empty picture list is fine. Only the first read gets the bad reply, so the retry succeeds.
test.each([
  ['a right', null],
  ['its price', { imgUrls: [] }]
])('a good reply without %s is a failure that can be tried again', async (_name, right) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const nothing = serve(portable.DIFFERENT_RIGHT_INFO, () => succeed(right as null))
  const { press } = await open(topUp, () => world.replace(nothing, { once: true }))
  await press('重新加载')
  await sees('20澜币+8元兑换')
})
