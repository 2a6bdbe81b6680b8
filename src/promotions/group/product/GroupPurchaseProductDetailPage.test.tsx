/*
 * Runs the product page of a group purchase against a simulated backend, from the first press to
 * the settlement, the queue or a message. Most tests open the scene through one helper, which
 * spies on navigation so that the screens asked for can be compared as calls. Replies are hung,
 * refused or replaced to force a particular order of events, and timers are faked where polling or
 * countdowns matter. Two tests leave out the page and call the handler or the admission checks
 * directly.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../../simulator/renderScene'
import { api, portable } from '../../../../simulator/services/catalog'
import { serve, succeed } from '../../../../simulator/services/route'
import { queueOf } from '../../../../simulator/services/routes/groups'
import { groupOffers } from '../../../../simulator/services/samples/groupOffers'
import { shoppers } from '../../../../simulator/services/shop/customers'
import { HOUR } from '../../../../simulator/services/world'
import { identityStore } from '../../../shell/identity/identityStore'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportAppState } from '../../../toolkit/appState'
import { pressBackKey } from '../../../toolkit/backKey'
import { askToJoin, askToOpen } from './admission'
import { GroupPurchaseProductDetailHandler } from './GroupPurchaseProductDetailHandler'

const { humidifier, humidifierForFive, fan, dehumidifier, sterilizer, waterDispenser } = groupOffers
const SETTLEMENT = 'GroupPurchaseOrderPreview'
const OPEN = /^¥.* 发起拼团$/

/**
 * Advances the faked timers inside act, so the state changes they cause are rendered before the
 * next expectation.
 */
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))

/** The screens that it opens are only noted, unless `opens` names them. */
async function openProduct({ campaignId } = humidifier, { user = '10002', prepare = () => {}, opens = [''] } = {}) {
  const scene = await renderScene('ProductDetail', { user, params: { campaignId }, prepare })
  await screen.findByText('单独购买')
  // Taken before the spy is installed. Calling NavigationHelper.open inside the mock would run the
  // mock again without end.
  const real = NavigationHelper.open
  const open = vi.spyOn(NavigationHelper, 'open').mockImplementation((...call) => {
    if (opens.includes(call[0])) real(...call)
  })
  return { ...scene, open }
}

/**
 * A new group is written as -1 in the purchase list but as null beside it. For group 8102 both
 * places hold 8102.
 */
const settlementOf = ({ campaignId, good }: typeof humidifier, groupId?: number) => [
  SETTLEMENT,
  {
    purchaseList: [{ skuId: good.skuId, quantity: 1, campaignId, instanceId: groupId ?? -1 }],
    campaignId,
    instanceId: groupId ?? null
  }
]

/** The settlement is asked for before the window that led there is drawn away. */
const isGone = (text: string) => vi.waitFor(() => expect(screen.queryByText(text)).toBeNull())

// The click must carry 6112, the campaign of the chosen size, although the page was opened with
// another one. The later join goes by the campaign of the group, so the size chosen before has no
// influence on it.
test('a group is opened in the chosen size, and joined in its own', async () => {
  const { press, open, reports } = await openProduct()
  await press(OPEN)
  await press('5人团 ¥229.5')
  await press('确认开团')
  await vi.waitFor(() => expect(open.mock.calls).toEqual([settlementOf(humidifierForFive)]))
  expect(reports.find(({ category }) => category === categoryConf.PINTUAN_BUY)?.value).toEqual({ act_id: 6112 })

  await isGone('确认开团')
  await press('去拼团')
  await screen.findByText(/^仅剩个名额，03:1\d:\d\d后结束$/)
  await press('参与拼团')
  await vi.waitFor(() => expect(open.mock.calls[1]).toEqual(settlementOf(humidifier, 8102)))
  await isGone('参与拼团')
})

test('a size that is chosen while an old page loads anew stays chosen', async () => {
  const { press, open } = await openProduct()
  await press(OPEN)
  // Holds the second reply back, which leaves a span in which a size can be pressed while the
  // reload is still under way.
  const release = world.hang(api.GROUP_PURCHASE_PRODUCT_DETAIL)
  await act(async () => {
    reportAppState('background')
    vi.setSystemTime(Date.now() + HOUR)
    reportAppState('active')
  })
  await vi.waitFor(() => expect(world.requests(api.GROUP_PURCHASE_PRODUCT_DETAIL)).toHaveLength(2))
  await press('5人团 ¥229.5')
  // Spied on before the release, so the test can wait until the late reply has been read.
  // Confirming earlier would not show whether that reply overwrites the choice.
  const read = vi.spyOn(GroupPurchaseProductDetailHandler.prototype, 'handleGroupInit')
  release()
  await vi.waitFor(() => expect(read).toHaveBeenCalled())
  await press('确认开团')
  await vi.waitFor(() => expect(open.mock.calls).toEqual([settlementOf(humidifierForFive)]))
})

const option = {
  campaignId: 1,
  name: '水壶',
  currentPrice: 9,
  originalPrice: 19,
  groupPersonCount: 3,
  grouponType: '1'
}

// The reply has no prodInfo, so the SKU stays null. Admission still passes, and the order step
// ends in the message instead of opening a screen.
test('a product that cannot be ordered says so', async () => {
  const grouponDefinitionList = [{ ...option, campaignId: fan.campaignId, beginTime: 1, endTime: null }]
  const withoutSku = () => succeed(undefined, { currentTime: 2, grouponDefinitionList })
  const prepare = () => void world.replace(serve(api.GROUP_PURCHASE_PRODUCT_DETAIL, withoutSku))
  const { press, open } = await openProduct(fan, { prepare })
  await press(OPEN)
  await screen.findByText('开团失败，请联系客服')
  expect(open).not.toHaveBeenCalled()
})

// Goes straight to the handler: the campaign began at 1, the time is 2 and the end is null, so the
// button is enabled and does not count.
test('a campaign without an end can be joined', () => {
  const grouponDefinitionList = [{ ...option, beginTime: 1, endTime: null }]
  const view = new GroupPurchaseProductDetailHandler().handleGroupInit({ currentTime: 2, grouponDefinitionList })
  expect(view.bottomGroupButton).toEqual({ hasCount: false, disable: false })
})

// The scene has to be the same afterwards, which shows that the modal used up the key press.
test('the back key closes the choice of a size, not the page', async () => {
  const { press, top } = await openProduct()
  await press(OPEN)
  await screen.findByText('确认开团')
  act(() => void pressBackKey())
  expect(screen.queryByText('确认开团')).toBeNull()
  expect(top().scene).toBe('ProductDetail')
})

test('one attempt runs at a time, and its answer opens nothing once the shopper has gone on', async () => {
  const { press, open, opened } = await openProduct(humidifier, { opens: ['MyGroupPurchaseOrder'] })
  const release = world.hang(api.VALID_JOIN_GROUP)
  await press('去拼团')
  await press('参与拼团')
  // Moves the clock on by a second, so the second press is not simultaneous with the first while
  // the first check still hangs.
  vi.setSystemTime(Date.now() + 1000)
  await press('参与拼团')
  await vi.waitFor(() => expect(world.requests(api.VALID_JOIN_GROUP)).not.toEqual([]))
  NavigationHelper.open('MyGroupPurchaseOrder')
  await opened('MyGroupPurchaseOrder')
  release()
  await screen.findAllByText('无订单记录')
  // One request proves that the second press started nothing. The single open call is the test's
  // own move to the orders, so the late answer added none.
  expect([world.requests(api.VALID_JOIN_GROUP).length, open.mock.calls.length]).toEqual([1, 1])
})

test('who may not open a group is told so, or led to the membership, and nothing is asked', async () => {
  const { press, open } = await openProduct(sterilizer, { opens: ['ProductDetail'] })
  // The newcomer check reads this fact, so the test waits until it is known to be false before
  // pressing.
  await vi.waitFor(() => expect(identityStore.isNewbie).toBe(false))
  await press(OPEN)
  await screen.findByText('该团仅限新用户参与，您已经不是新用户!')

  NavigationHelper.open('ProductDetail', { campaignId: dehumidifier.campaignId })
  await press('开通PlUS会员')
  await vi.waitFor(() => expect(open).toHaveBeenLastCalledWith('PlusMemberCenterPage'))
  // Covers both refusals: neither the newcomer group nor the members' group got as far as the
  // check on the server.
  expect(world.requests(api.VALID_CREATE_GROUP)).toEqual([])
})

test('a member opens a group for members while their membership is slow', async () => {
  let answer = () => {}
  // The hang must be in place before the scene renders, because the page asks for the identity
  // while loading. The release function is therefore handed out through the outer variable.
  const prepare = () => {
    answer = world.hang(portable.GET_MEMBERSHIP_BASE_INFO)
  }
  const { press, open } = await openProduct(dehumidifier, { user: shoppers.member.userId, prepare })
  await press(OPEN)
  answer()
  await vi.waitFor(() => expect(open.mock.calls).toEqual([settlementOf(dehumidifier)]))
})

test('the queue can be left, outlasts a refusal, and leads on once when the turn has come', async () => {
  const { press, open, opened, host } = await openProduct(waterDispenser, { opens: ['Queue'] })
  // Faked after the page has loaded. Promises and timeouts keep running for real, while intervals
  // and the date follow pass.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'], shouldAdvanceTime: true })
  const settlements = () => open.mock.calls.filter(([scene]) => scene === SETTLEMENT)
  await press(OPEN)
  await opened('Queue')
  act(host.pressBack)
  await opened('ProductDetail')
  // It asks until it has slid out.
  await vi.waitFor(() => expect(screen.queryByText(/请耐心等待/)).toBeNull())
  await pass(4000)
  // Four seconds after leaving, neither a queue request nor a settlement may have been made.
  expect([world.requests(api.QUEUE), settlements()]).toEqual([[], []])

  await press(OPEN)
  await opened('Queue')
  await pass(2000)
  await screen.findByText('5')
  // Refuses a single request. The message appears while the last known number, 5, stays on the
  // screen.
  world.refuse(api.QUEUE, { once: true, desc: '排队的人太多了' })
  await pass(2000)
  await screen.findByText('排队的人太多了')
  screen.getByText('5')

  queueOf(shoppers.regular).ahead = 0
  // Lets time run on while the answer hangs, then releases it. Exactly one settlement may follow
  // from the turn.
  const release = world.hang(api.QUEUE)
  await pass(4000)
  release()
  await opened('ProductDetail')
  await vi.waitFor(() => expect(settlements()).toEqual([settlementOf(waterDispenser)]))
})

test('a turn that comes under a page of the host waits for the return', async () => {
  const { press, open, opened, host, top } = await openProduct(waterDispenser, { opens: ['Queue'] })
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'], shouldAdvanceTime: true })
  await press(OPEN)
  await opened('Queue')
  // Covers the app with a page of the host, so the queue is the top scene but not visible to the
  // shopper.
  act(() => host.views.cover(true))
  queueOf(shoppers.regular).ahead = 0
  await pass(2000)
  await screen.findByText('0')
  // The one open call so far is the queue itself. The turn has been read, as the 0 shows, yet
  // nothing moves until the cover is gone.
  expect([top().scene, open.mock.calls.length]).toEqual(['Queue', 1])

  act(() => host.views.cover(false))
  await vi.waitFor(() => expect(open.mock.calls.slice(1)).toEqual([settlementOf(waterDispenser)]))
  expect(top().scene).toBe('ProductDetail')
})

test('a group whose time runs out loads the list once more, and one whose time is over does not', async () => {
  // The first load gives a group with 1500 left and the next one gives 0. Running out causes the
  // second request; the 0 then yields no end time, so the remaining passes must not cause a third.
  const times = [1500, 0]
  const rows = () => succeed([{ groupId: 1, creatorName: '王思远', lackNum: 1, restTime: times.shift() ?? 0 }])
  const prepare = () => {
    world.replace(serve(api.CURRENT_GROUP_PURCHASE_LIST, rows))
    vi.useFakeTimers({ shouldAdvanceTime: true })
  }
  await openProduct(fan, { prepare })
  await screen.findByText('查看团')
  for (const _ of [1, 2, 3, 4]) await pass(4000)
  expect(world.requests(api.CURRENT_GROUP_PURCHASE_LIST)).toHaveLength(2)
})

test('a reply that cannot be read ends in the error view, whose retry loads the product', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  // A string stands where the list of campaigns belongs. The replacement serves once, so the retry
  // gets the usual product.
  const broken = () => succeed(undefined, { currentTime: 1, grouponDefinitionList: 'x' as never })
  const prepare = () => void world.replace(serve(api.GROUP_PURCHASE_PRODUCT_DETAIL, broken), { once: true })
  const { press } = await renderScene('ProductDetail', { prepare })
  await press('重新加载')
  await screen.findByText('5人拼团·已拼13825人')
})

// Columns are the wish, the code, the server's text and the expected message. The same code can
// differ by wish: 1205 gives the general failure when opening, but says that the group is full
// when joining.
test.each([
  ['open', 1201, '没货了', '场面太火爆，商品库存告急，正在努力为您抢库存中，请稍后重试！'],
  ['open', 1202, '活动已结束', '活动已结束'],
  ['open', 1205, '名额已满', '开团失败，请联系客服'],
  ['open', 100, '', '开团失败，请联系客服'],
  ['join', 1205, '', '本团名额已满，可参加其它拼团'],
  ['join', 1203, '该团已结束', '该团已结束'],
  ['join', 1209, '不行', expect.stringMatching(/^您之前已成功参与过超级拼团/)],
  ['join', 100, '', '参团失败，请联系客服']
])('the check to %s answers %i "%s" without a flag', async (wish, code, desc, message) => {
  await openProduct(fan)
  world.refuse(wish === 'open' ? api.VALID_CREATE_GROUP : api.VALID_JOIN_GROUP, { code, desc })
  const admission = await act(() => (wish === 'open' ? askToOpen(fan.campaignId) : askToJoin(8121)))
  expect(admission).toEqual({ next: 'alert', message })
})
