/*
 * Checks the member centre in a simulated shop, mostly by what a shopper reads and presses on the
 * rendered scene. A `prepare` callback bends the shop before the page loads: replies are refused,
 * delayed, lost or replaced, and where such a call returns a function, calling it lifts the
 * condition. Two tests go without the page: one draws CentreContent on its own, the other talks to
 * the centre's store alone. The package lives in newPlusMemberStore, which outlasts a page, so a
 * test that needs it absent must run first or clear it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../../simulator/renderScene'
import { api, portable } from '../../../../simulator/services/catalog'
import { serve, succeed } from '../../../../simulator/services/route'
import { customerOf, grantMembership, shoppers } from '../../../../simulator/services/shop/customers'
import { IdentityTypes, PlusMemberType, UserGradeType } from '../../../foundation/enums/IdentityEnums'
import { consoleLogInfos, RequestLog } from '../../../foundation/net/RequestLog'
import { DAY } from '../../../foundation/util/time'
import { identityStore } from '../../../shell/identity/identityStore'
import { reportAppState } from '../../../toolkit/appState'
import { newPlusMemberStore } from '../newPlusMemberStore'
import { CentreContent } from './CentreContent'
import { NewPlusMemberCenterStore } from './NewPlusMemberCenterStore'

const { regular } = shoppers
const user = regular.userId

// First: the package of an earlier test would still be kept.
test('without a package nothing is offered for ￥0, and a code is redeemed all the same, unlogged', async () => {
  RequestLog.isEnable().then(() => RequestLog.setEnable(true))
  onTestFinished(() => RequestLog.setEnable(false))
  const { press } = await renderScene('PlusMemberCenterPage', {
    user,
    prepare: () => world.refuse(api.GET_PLUS_PACKAGE)
  })
  await screen.findByText('更多权益即将推出 敬请期待')
  // Absence is judged only after an awaited text has shown that the page is drawn; before that the
  // check would pass on an empty screen.
  expect(screen.queryByText(/^限时/)).toBeNull()

  await press('兑换')
  fireEvent.change(await screen.findByPlaceholderText('请输入会员兑换码'), { target: { value: 'PLUS30' } })
  // The same label serves twice: the first press opens the dialog, this one submits the code typed
  // there.
  await press('兑换')
  await screen.findByText('成功兑换PLUS体验会员')
  screen.getByText('会员尊享 海量权益')
  const log = JSON.stringify(consoleLogInfos)
  // The request's name has to be in the log for the next check to mean anything, since an empty
  // log would lack the code as well.
  expect(log).toContain('activateMemberByCode')
  expect(log).not.toContain('PLUS30')
})

test('a member whose package could not be read isn’t told of 0 rights, and it is asked for again at the next show', async () => {
  const prepare = () => {
    // A package kept from before would supply a count and hide the refusal.
    newPlusMemberStore.plusPackage = undefined
    world.refuse(api.GET_PLUS_PACKAGE)
  }
  await renderScene('PlusMemberCenterPage', { prepare })
  await screen.findByText('专属权益')
  expect(screen.queryByText(/当前已解锁/)).toBeNull()
  world.replace(serve(api.GET_PLUS_PACKAGE, () => succeed({ unlockedNumber: 8 })))
  act(() => reportAppState('background'))
  act(() => reportAppState('active'))
  await screen.findByText('当前已解锁8项权益')
})

test('yesterday’s price of the card gives way to today’s, and stays until that has come', async () => {
  // The SKU belongs to the offer: with a price alone no 限时 text appears, as the test of the
  // package without a SKU shows.
  const sellFor = (price: number) => world.replace(serve(api.GET_PLUS_PACKAGE, () => succeed({ price, skuId: '1' })))
  const comeBack = () => {
    act(() => reportAppState('background'))
    act(() => reportAppState('active'))
  }
  await renderScene('PlusMemberCenterPage', {
    user,
    prepare: () => {
      newPlusMemberStore.plusPackage = undefined
      sellFor(99)
    }
  })
  await screen.findByText('限时 ￥99/年')
  // A day later the status is unchanged, so only the outdated package keeps initData from
  // returning early.
  vi.setSystemTime(Date.now() + DAY)
  const mend = world.fail(api.GET_PLUS_PACKAGE)
  const loads = world.requests(api.GET_PLUS_PACKAGE).length
  comeBack()
  // The old price is on screen before and after the failed request, so the request itself is
  // counted to know that it was made.
  await vi.waitFor(() => expect(world.requests(api.GET_PLUS_PACKAGE)).toHaveLength(loads + 1))
  await screen.findByText(/网络/)
  screen.getByText('限时 ￥99/年')
  mend()
  sellFor(199)
  comeBack()
  await screen.findByText('限时 ￥199/年')
})

test('a membership without an end isn’t said to be over', async () => {
  await renderScene('PlusMemberCenterPage', {
    prepare: () => Object.assign(customerOf(shoppers.member), { expireTime: undefined })
  })
  // The gifts' heading shows that the member's content is there, so a missing 到期 isn't just a page
  // still loading.
  await screen.findByText('升级礼包')
  expect(screen.queryByText(/到期/)).toBeNull()
})

test('the centre doesn’t wait for the customer service', async () => {
  let answer = () => {}
  const prepare = () => {
    answer = world.hang(api.PLUS_KEFU_INFO)
  }
  await renderScene('PlusMemberCenterPage', { prepare })
  await screen.findByText('升级礼包')
  // The contact's request is still open here, yet the rest of the page is complete; only the entry
  // that needs the contact is missing.
  expect(screen.queryByText('专属客服')).toBeNull()
  answer()
  await screen.findByText('专属客服')
})

test('whose card has run out is offered a new one, not the gifts of a member', async () => {
  await startShop({
    prepare: () => {
      customerOf(shoppers.member).membership = IdentityTypes.INVALIDATED_PLUS
    }
  })
  await newPlusMemberStore.queryUserInfoStatus({ force: true })
  const store = new NewPlusMemberCenterStore()
  // The page's reaction that picks the card isn't running here, so the card is chosen by hand.
  // Gifts are drawn for this level only.
  store.showCard(UserGradeType.PLUS_USER)
  const ignore = () => {}
  render(<CentreContent store={store} listRef={null} onScroll={ignore} onOpenPlusPress={ignore} children={null} />)
  screen.getByText('开卡大礼包')
  expect(screen.queryByText('升级礼包')).toBeNull()
})

test('the card’s button asks for a package that has no SKU again before it opens the order', async () => {
  let mend = () => {}
  const { press, opened } = await renderScene('PlusMemberCenterPage', {
    user: shoppers.newcomer.userId,
    prepare: () => {
      mend = world.replace(serve(api.GET_PLUS_PACKAGE, () => succeed({ price: 199 })))
    }
  })
  await screen.findByText('立即开卡')
  expect(screen.queryByText(/^限时/)).toBeNull()
  // From now on the shop sends the full package, but the page still holds the one without a SKU;
  // only a request made by the press can bring it.
  mend()
  await press('立即开卡')
  await opened('PlusOrderPreviewPage')
  await screen.findByText('ZODA会员年卡')
})

test('a free upgrade that got no reply can be tried again', async () => {
  const { press } = await renderScene('PlusMemberCenterPage', {
    user,
    prepare: () => {
      customerOf(regular).membership = IdentityTypes.TOBE_PLUS
      world.fail(api.ACTIVE_MEMBER, { once: true })
    }
  })
  await press('立即免费升级')
  // Without a reply the letter stays open, which is what makes the second press possible. Only the
  // first request fails.
  await screen.findByText(/网络/)
  vi.setSystemTime(Date.now() + 1000)
  await press('立即免费升级')
  await screen.findByText('升级成功')
  await screen.findByText('当前已解锁8项权益')
  expect(screen.queryByText('PLUS会员邀请函')).toBeNull()
})

// Neither row gets a success reply. In the first the code is redeemed but the answer is lost; in
// the second the membership is granted behind the page's back and the code is then refused.
test.each([
  ['a code whose reply was lost', 'PLUS30', () => world.loseReply(api.MEMBER_BY_CODE)],
  ['an earlier press, as the refusal of the next one shows', 'USED', () => grantMembership(regular, 30)]
])('a membership that came with %s is found, and no card offered', async (_name, code, grant) => {
  const { press } = await renderScene('PlusMemberCenterPage', { user })
  await screen.findAllByText('立即开卡')
  // Runs after the page has loaded for a non-member, so the page has to find the change by itself.
  grant()
  await press('兑换')
  fireEvent.change(await screen.findByPlaceholderText('请输入会员兑换码'), { target: { value: code } })
  await press('兑换')
  await screen.findByText('升级礼包')
  expect(screen.queryByText('立即开卡')).toBeNull()
  // The dialog may close a little after the gifts appear, so its absence is waited for.
  await vi.waitFor(() => expect(screen.queryByText('兑换会员')).toBeNull())
})

test('a free upgrade whose reply was lost takes its letter away', async () => {
  const { press } = await renderScene('PlusMemberCenterPage', {
    user,
    prepare: () => {
      customerOf(regular).membership = IdentityTypes.TOBE_PLUS
      world.loseReply(api.ACTIVE_MEMBER)
    }
  })
  // The lost reply leaves the letter open; it is the arrival of the membership, through
  // showMember, that closes it.
  await press('立即免费升级')
  await screen.findByText('当前已解锁8项权益')
  expect(screen.queryByText('PLUS会员邀请函')).toBeNull()
})

test('a membership that its service learns late is waited for, and no card is offered meanwhile', async () => {
  // Only timers are faked, not the date. shouldAdvanceTime lets them run on with real time,
  // without which the polling of findBy would stall.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'], shouldAdvanceTime: true })
  const { press } = await renderScene('PlusMemberCenterPage', { user })
  await screen.findAllByText('立即开卡')
  const asBefore = { status: IdentityTypes.NON_MEMBERS, points: 0 }
  const learn = world.replace(serve(portable.GET_MEMBERSHIP_BASE_INFO, () => succeed(asBefore)))
  await press('兑换')
  fireEvent.change(await screen.findByPlaceholderText('请输入会员兑换码'), { target: { value: 'PLUS30' } })
  await press('兑换')
  await screen.findByText('成功兑换PLUS体验会员')
  await act(() => vi.advanceTimersByTimeAsync(4000))
  // Four seconds on, the service still answers as for a non-member, and the offer must stay
  // hidden.
  expect(screen.queryByText('立即开卡')).toBeNull()
  learn()
  // The hang is set first and the one-time answer over it: the next question learns of the
  // membership, the one after stays open until `reload` is called.
  const reload = world.hang(portable.GET_MEMBERSHIP_BASE_INFO)
  const asMember = { status: IdentityTypes.ZODA, grade: PlusMemberType.EXPERIENCE_PLUS_MEMBER }
  world.replace(
    serve(portable.GET_MEMBERSHIP_BASE_INFO, () => succeed(asMember)),
    { once: true }
  )
  await act(() => vi.advanceTimersByTimeAsync(1000))
  // The moment between two sources: the identity knows the member already, while the page's own
  // status is still the old one.
  expect([identityStore.isPlusMember, screen.queryByText('立即开卡')]).toEqual([true, null])
  reload()
  await screen.findByText('升级礼包')
  expect(screen.queryByText('立即开卡')).toBeNull()
})

test('the customer-service dialog that was closed stays away until the seventh day after', async () => {
  await startShop()
  // Each visit makes a new store, so the pause has to be kept somewhere that outlasts the
  // instance.
  const visit = async (time: string) => {
    vi.setSystemTime(new Date(time))
    const store = new NewPlusMemberCenterStore()
    await store.queryUserInfoStatus(false)
    await store.findContact()
    expect(store.showPlusKefuIcon).toBe(true)
    const isDue = store.showPlusKefuModal
    if (isDue) store.pauseKefuModal()
    return isDue
  }
  // Calendar days count, not hours. Closed on the 5th at 15:00, the dialog is still away on the
  // 11th at 23:59, six days on, and due on the 12th at 00:01, though only 6 days and 9 hours have
  // passed.
  const visits = [await visit('2026-03-05T15:00'), await visit('2026-03-11T23:59'), await visit('2026-03-12T00:01')]
  expect(visits).toEqual([true, false, true])
})
