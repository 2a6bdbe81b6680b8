/*
 * Plays a shopper on the exchange page against a simulated service, and checks what each outcome
 * costs, says and offers. The tests press buttons by their text, then compare the simulated
 * account, the requests sent and the page on top. Replies can be lost or held back, which shows
 * how the page treats a claim whose end it doesn't know.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../../simulator/renderScene'
import { portable } from '../../../../simulator/services/catalog'
import { couponKinds } from '../../../../simulator/services/samples/couponKinds'
import { bookCoins, coinsOf } from '../../../../simulator/services/shop/coins'
import { shoppers } from '../../../../simulator/services/shop/customers'
import { identityStore } from '../../../shell/identity/identityStore'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'

const { member, regular } = shoppers

const sees = (text: string) => screen.findAllByText(text)
/**
 * Waits for the balance the page judges by, which reaches identityStore later than the simulated
 * account changes.
 */
const knowsBalance = (points: number) => vi.waitFor(() => expect(identityStore.plusMemberInfo?.points).toBe(points))

test('a claim whose answer is lost has cost its coins, and the next one is judged by what is left', async () => {
  const { press, opened, top } = await renderScene('CreditsExchangePage', {
    user: member.userId,
    // Books the difference, so the balance is 20 whatever the sample had: from 50 coins it books
    // -30.
    prepare: () => bookCoins(member, { name: '购物抵扣', points: 20 - coinsOf(member) })
  })
  await knowsBalance(20)
  vi.spyOn(console, 'warn').mockReturnValue()
  world.loseReply(portable.GET_COUPON)
  await press('立即兑换')
  await press('确定兑换')
  await press('重新加载')
  // The coupon costs 18, so 20 - 18 = 2: the claim was booked although its reply never came, and
  // the balance was fetched anew.
  await knowsBalance(2)

  await press('立即兑换')
  await press('确定兑换')
  await sees('你还需要16个澜币才可兑换')
  // Still the one request from before: the 18 - 2 = 16 missing coins were found without sending a
  // second claim.
  expect(world.requests(portable.GET_COUPON)).toHaveLength(1)
  vi.setSystemTime(Date.now() + 1000)
  await press('我要攒澜币')
  await opened('LanCoinZonePage')
  expect(top().params).toMatchObject({ source: 4 })
})

test('a coupon that may have been exchanged is exchanged again only on purpose, also from a new page', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press, pressAll, opened, top } = await renderScene('CreditsExchangePage', { user: member.userId })
  const before = coinsOf(member)
  // Only the first reply is lost, so that the second claim can be seen to succeed.
  world.loseReply(portable.GET_COUPON, { once: true })
  await pressAll('立即兑换', '确定兑换')
  await sees('加载失败，请重新加载')
  const { params } = top()
  // The page is replaced and opened again with the same params, so the warning below can't depend
  // on the state of the first page.
  act(() => NavigationHelper.open('MiddlePage', { type: 'replace' }))
  await opened('MiddlePage')
  act(() => NavigationHelper.open('CreditsExchangePage', params as object))
  await opened('CreditsExchangePage')
  await pressAll('立即兑换', '确定兑换')
  await sees('之前的兑换没有收到结果，澜币可能已经扣除。请先查看澜币明细，以免重复兑换')
  // One claim has been paid so far. The question comes before the second is sent.
  expect(coinsOf(member)).toBe(before - 18)
  await press('继续兑换')
  await sees('兑换成功')
  expect(coinsOf(member)).toBe(before - 36)
})

test('coins that are not counted yet are no missing coins', async () => {
  let answer = () => {}
  const prepare = () => {
    answer = world.hang(portable.GET_MEMBERSHIP_BASE_INFO)
  }
  const { press } = await renderScene('CreditsExchangePage', { user: member.userId, prepare })
  await press('立即兑换')
  await press('确定兑换')
  // The membership, and the balance with it, is still on its way. An unknown balance must not be
  // taken for 0 coins; once the answer is there, the same press goes on to succeed.
  expect(screen.queryByText(/个澜币才可兑换$/)).toBeNull()
  answer()
  await sees('兑换成功')
})

test('a coupon that has run out costs nothing, and the button comes back', async () => {
  const params = { couponDefId: couponKinds.runOutForCoins.cmpnId }
  const { press } = await renderScene('CreditsExchangePage', { user: regular.userId, params })
  await knowsBalance(120)
  await press('立即兑换')
  await press('确定兑换')
  await sees('优惠券已抢光')
  await sees('立即兑换')
  expect([coinsOf(regular), screen.queryByText('兑换成功')]).toEqual([120, null])
})

test('a prize for members offers the membership in place of a claim', async () => {
  const params = { couponDefId: couponKinds.membersForCoins.cmpnId, applyUser: '3', layoutId: 7 }
  const { press, opened, reports } = await renderScene('CreditsExchangePage', { user: regular.userId, params })
  await press('立即兑换')
  await press('确定兑换')
  await press('开通PLUS会员')
  await opened('PlusMemberCenterPage')
  // The audience is checked before the claim, so nothing was sent.
  expect(world.requests(portable.GET_COUPON)).toEqual([])
  expect(reports).toContainEqual(
    expect.objectContaining({
      category: categoryConf.CLOSE_LAN_COIN_EXCHANGE_PRIZE_OPEN_PLUS,
      value: { featurepage_id: 7, prize_type: 1, prize_id: params.couponDefId }
    })
  )
})
