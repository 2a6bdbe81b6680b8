/*
 * Plays visits to the seckill page against simulated services and checks what is shown, which
 * requests go out and which scene opens. Answers are held back, refused or replaced for single
 * endpoints, before the page opens where its first requests matter. The number of requests to
 * SECKILL_LIMITING tells whether a press got as far as the gate.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../../simulator/renderScene'
import { api, portable } from '../../../../simulator/services/catalog'
import { serve, succeed } from '../../../../simulator/services/route'
import { type Offer, seckillOffers as offers } from '../../../../simulator/services/samples/offers'
import { addressesOf } from '../../../../simulator/services/shop/addresses'
import { shoppers } from '../../../../simulator/services/shop/customers'
import { QUALIFICATION_LASTS, seckillOf } from '../../../../simulator/services/shop/seckills'
import { nativeShareManager } from '../../../foundation/bridge/nativeShareManager'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'

const { member, regular } = shoppers

/**
 * `prepare` is for what must be in place before the first requests of the page. A null user is a
 * visitor who isn't signed in.
 */
const open = ({ campaignId }: Offer, user: string | null, prepare?: () => void) =>
  renderScene('SecKillDetailPage', { params: { campaignId }, user, prepare })

/**
 * Waits for the text to appear and fails if it doesn't, or if more than one element has it.
 */
const sees = (text: string | RegExp) => screen.findByText(text)

test('the button waits for nothing around the product, and a chosen address outlasts a reload', async () => {
  const { campaignId, good } = offers.miniWasher
  const around = [portable.GET_ADVERTISING_LIST, portable.PRODUCT_DESCRIPTION, portable.GET_PRODUCT_CONTENT_PICTURES]
  let answers: (() => void)[] = []
  // All three requests around the product are left hanging, so the button seen below can't have
  // waited for them.
  const { press, opened, top, reports } = await open(offers.miniWasher, member.userId, () => {
    answers = around.map((endpoint) => world.hang(endpoint))
  })
  await sees('立即抢购')
  for (const answer of answers) answer()
  const [first, other] = addressesOf(member)
  // Pressing the address in use opens the list, where the other one is then chosen.
  await press(new RegExp(String(first?.address)))
  await press(new RegExp(String(other?.address)))

  // Holds for one answer: the first press is turned away at the gate, and the second gets through.
  world.replace(
    serve(api.SECKILL_LIMITING, () => succeed({ status: 1 })),
    { once: true }
  )
  await press('立即抢购')
  await sees('当前秒杀商品太火爆了，请稍后重试')
  act(() => NavigationHelper.pop())
  // One request from the opening and one from showing again. The second is the reload that the
  // chosen address has to outlast.
  await vi.waitFor(() => expect(world.requests(portable.SECKILL_INITDATA)).toHaveLength(2))

  vi.setSystemTime(Date.now() + 1000)
  await press('立即抢购')
  await opened('GroupPurchaseOrderPreview')
  // The address chosen before the reload must be the one handed to the order.
  expect(top().params).toMatchObject({
    purchaseList: [{ skuId: good.skuId, quantity: 1, campaignId }],
    initialAddress: { id: other?.id },
    ...{ campaignId, idx: 1, middlePageType: '1', isStaticInstanceId: true, fromCart: 0 }
  })
  act(() => NavigationHelper.pop())
  expect(top().scene).toBe('SecKillDetailPage')
  // Finds the first report of a category; undefined if there was none.
  const told = (key: string) => reports.find(({ category }) => category === key)?.value
  expect([categoryConf.SECKILL_BUY, categoryConf.SECKILL_PRODUCT_DETAIL_HIDE].map(told)).toEqual([
    { act_id: campaignId },
    { act_id: campaignId }
  ])
})

test('a sale for everybody opens while the membership is slow', async () => {
  let answer = () => {}
  const { press } = await open(offers.miniWasher, member.userId, () => {
    answer = world.hang(portable.GET_MEMBERSHIP_BASE_INFO)
  })
  // The membership is still unanswered here, so the request at the gate shows that this press
  // didn't depend on it.
  await press('立即抢购')
  await vi.waitFor(() => expect(world.requests(api.SECKILL_LIMITING)).toHaveLength(1))
  // Lets the held request finish, so that none is left hanging when the test ends.
  answer()
})

test('a member buys in a sale for members while their membership is slow', async () => {
  let answer = () => {}
  const { press } = await open(offers.wineCabinet, member.userId, () => {
    answer = world.hang(portable.GET_MEMBERSHIP_BASE_INFO)
  })
  // The button offers buying while the membership is unknown. The press then waits for the answer,
  // which confirms the same button, and goes on to the gate.
  await press('立即抢购')
  answer()
  await vi.waitFor(() => expect(world.requests(api.SECKILL_LIMITING)).toHaveLength(1))
})

test('a member buys in a sale for members although their membership could not be read before', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  let mend = () => {}
  const { press } = await open(offers.wineCabinet, member.userId, () => {
    mend = world.refuse(portable.GET_MEMBERSHIP_BASE_INFO)
  })
  // The refused membership counts as unknown and not as absent, so the button isn't the one for
  // non-members.
  await sees('立即抢购')
  // From here on the endpoint answers again, and the press has to ask anew to learn of it.
  mend()
  await press('立即抢购')
  await vi.waitFor(() => expect(world.requests(api.SECKILL_LIMITING)).toHaveLength(1))
})

test('the gate may be asked again after a failure, and opens nothing for who has left it', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press, top } = await open(offers.miniWasher, regular.userId)
  // Refuses one request; the retry below meets the held answer instead.
  world.refuse(api.SECKILL_LIMITING, { once: true })
  await press('立即抢购')
  await sees('加载失败，请重新加载')
  const answer = world.hang(api.SECKILL_LIMITING)
  await press('重新加载')
  await vi.waitFor(() => expect(world.requests(api.SECKILL_LIMITING)).toHaveLength(2))
  // Set up after the gate has opened, so the spy records just what opens from now on.
  const opening = vi.spyOn(NavigationHelper, 'open')
  const reload = world.hang(portable.SECKILL_INITDATA)
  // Leaving the gate shows the page again, which starts the held reload.
  act(() => NavigationHelper.pop())
  answer()
  // The page's own reload is answered after the gate's.
  reload()
  // The participants are asked for after a campaign has loaded. A growing count therefore means
  // that the reload, answered after the gate, has been dealt with, and that "nothing opened" isn't
  // merely "not yet".
  const viewersAsked = world.requests(api.SEC_KILL_USER).length
  await vi.waitFor(() => expect(world.requests(api.SEC_KILL_USER).length).toBeGreaterThan(viewersAsked))
  expect([opening.mock.calls, top().scene]).toEqual([[], 'SecKillDetailPage'])
})

test('a qualification leads past the gate while it lasts, and then the sale is open again', async () => {
  const { press, opened, top } = await open(offers.champagneLock, member.userId)
  // The notice promises five minutes, so just after opening the minutes read 04.
  await sees(/^剩余 04:\d\d$/)
  await press('待付款')
  await opened('GroupPurchaseOrderPreview')
  // The empty list must match in length: no request went to the gate.
  expect([top().params, world.requests(api.SECKILL_LIMITING)]).toMatchObject([{ hasSubmitQualification: 1 }, []])
  act(() => NavigationHelper.pop())
  // Lets the reload after the return get as far as its participants before the clock jumps.
  await vi.waitFor(() => expect(world.requests(api.SEC_KILL_USER)).toHaveLength(4))

  // The services of a unit test read the phone's clock.
  vi.setSystemTime(Date.now() + QUALIFICATION_LASTS)
  await sees('立即抢购')
})

test('a sale opens although the first request of its start is never answered', async () => {
  await open(offers.projector, regular.userId)
  await sees('即将开抢')
  // Hangs the next campaign request alone. The page's own retry is a later request and gets an
  // answer.
  const answer = world.hang(portable.SECKILL_INITDATA, { once: true })
  vi.setSystemTime(seckillOf(offers.projector.campaignId).beginTime)
  await sees('立即抢购')
  // Releases the first request at last, once the button has been seen.
  answer()
})

test.each([
  ['即将开抢', offers.projector, '活动预热,敬请期待'],
  ['立即抢购', offers.coffeeMachine, '仅限新用户参与，请看看其他商品～']
])('"%s" only says why there is no buying', async (label, offer, hint) => {
  // The two buttons differ inside: the first is disabled, while the second passes its press to the
  // page, which has no scene to open for it.
  const { press, top } = await open(offer, regular.userId)
  await press(label)
  await sees(hint)
  expect([top().scene, world.requests(api.SECKILL_LIMITING)]).toEqual(['SecKillDetailPage', []])
})

test('a broken campaign can be loaded again, and a visitor shares it in nobody’s name', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  vi.spyOn(console, 'error').mockReturnValueOnce()
  const shared = vi.spyOn(nativeShareManager, 'shareCard').mockReturnValue(undefined as never)
  // A string has a length, so the handler takes it for a list with pictures; it has no `map`,
  // which the page calls while rendering.
  const broken = { campaignId: 1, commodity: { imgList: 'a.png' as never } }
  const { press } = await open(offers.projector, null, () =>
    world.replace(
      serve(portable.SECKILL_INITDATA, () => succeed(broken)),
      { once: true }
    )
  )
  await press('重新加载')
  await press('分享')
  await sees('正在浏览该商品')
  await vi.waitFor(() => expect(shared).toHaveBeenCalled())
  // The path names the action and the campaign, and nothing about who shared it.
  expect(shared.mock.calls[0]?.[0]?.path).toBe(
    '/pages/entryPage/entryPage?sourceChannel=3&actionID=105000&campaignId=6202'
  )
  expect(world.requests(api.SEC_KILL_USER).map(({ query }) => query.status)).toEqual(['1'])
})
