/*
 * Checks that an action begun while nobody is signed in isn't carried out for whoever signs in
 * next. One shopper starts the shop, the host then loses its user, and a login opens. The action
 * starts while that login waits for a choice, and another shopper is chosen. No request may have
 * reached the action's endpoint by the end.
 */
import { screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { allowWarning } from '../../simulator/complaints'
import { startShop, world } from '../../simulator/renderScene'
import { api, portable } from '../../simulator/services/catalog'
import { couponKinds } from '../../simulator/services/samples/couponKinds'
import { shoppers } from '../../simulator/services/shop/customers'
import { VideoPageStore } from '../content/video/VideoPageStore'
import { lotteryService } from '../games/lottery/lotteryService'
import { TopicBattleStore } from '../games/topic/TopicBattleStore'
import { LancoinLotteryStore } from '../games/treasureHunt/LancoinLotteryStore'
import { LanCoinExchangeStore } from '../membership/coins/exchange/LanCoinExchangeStore'
import { RefundLogisticsStore } from '../orders/aftersales/RefundLogisticsStore'
import { loginStore } from '../shell/login/loginStore'

const { member, regular } = shoppers

/**
 * The phone number and the parcel code go in through the store, since `submit` is called with
 * neither.
 */
function sendParcel() {
  const parcel = new RefundLogisticsStore()
  parcel.updatePhone('13800010001')
  parcel.updateLogisticsCode('SF1000200030')
  return parcel.submit('SH1', [], [])
}

test.each<[string, () => Promise<unknown>, Parameters<typeof world.requests>[0]]>([
  [
    'spend coins on a coupon',
    () =>
      new LanCoinExchangeStore().submitExchange(couponKinds.forCoins.cmpnId, {
        onSuccess: vi.fn(),
        exchangeAgain: vi.fn()
      }),
    portable.GET_COUPON
  ],
  ['ask whether coins pay for a chance', () => lotteryService.hasCoins(1), portable.CHECK_PLUS_POINTS],
  ['send goods back', sendParcel, api.POST_REFUND_EXPRESS_INFO],
  ['like a video', () => new VideoPageStore().refreshCollect(true, 1), api.VIDEO_COLLECT],
  [
    'like an argument',
    () => new TopicBattleStore().toggleLike(1, { isGood: false, goodNum: 0 }),
    portable.GET_CMS_TOPIC_CLICK_LIKE
  ],
  ['set a reminder', () => new LancoinLotteryStore().fetchSubScribeMessage('1'), portable.SUBSCRIBE_MESSAGE]
])('who signs in next does not %s for the last shopper', async (_what, act, endpoint) => {
  // The pattern is anchored at both ends, so only a warning of exactly this text is let through.
  allowWarning(/^BaseStoreError$/)
  const { host, press } = await startShop({ user: member.userId })
  // The shop may have begun with an answer that was on its way to the test before. It asks again once it has slid in.
  await vi.waitFor(() => expect(loginStore.userInfo?.userId).toBe(member.userId))
  // From here the host has no user, so the login below has to ask for one.
  host.change({ userId: '' })
  const login = loginStore.checkLogin({ autoPull: true })
  await screen.findByText('陈家明')
  // The order matters: the action must start after the choice is on the screen and before it is
  // made.
  const work = act()
  await press('陈家明')
  await Promise.all([login, work])
  // Both are compared at once, because an empty list would prove little if the second shopper had
  // not been signed in.
  expect([loginStore.userInfo?.userId, world.requests(endpoint)]).toEqual([regular.userId, []])
})
