/*
 * Runs the widget against a simulated shop and checks joining, reminders and loading. `showHunt`
 * starts the shop for one shopper, renders the hunt and returns helpers for pressing and for
 * reading the statistics. The tests then break, delay or lose single replies through `world`, and
 * compare the screen with what the simulated service has recorded. Only the last test uses the
 * store without the widget.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react'
import { describe, expect, test, vi } from 'vitest'
import { allowWarning } from '../../../simulator/complaints'
import { startShop, world } from '../../../simulator/renderScene'
import { api, portable } from '../../../simulator/services/catalog'
import { huntIds } from '../../../simulator/services/samples/treasureHunts'
import { coinsOf } from '../../../simulator/services/shop/coins'
import { shoppers } from '../../../simulator/services/shop/customers'
import { entriesOf, remindersOf } from '../../../simulator/services/shop/treasureHunts'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { nativeShareManager } from '../../foundation/bridge/nativeShareManager'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { type PageLife, PageLifeEnums, PageTimeStampContext } from '../../shell/page/PageLifeComponent'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { deviceEvents } from '../../toolkit/events'
import { LancoinLotteryStore } from './LancoinLotteryStore'
import { LancoinLotteryWidget } from './LancoinLotteryWidget'

const { member, regular, newcomer } = shoppers
/**
 * Goes into the page's context as well as into the events of `step`, so that the two match.
 */
const PAGE = 7
const joins = () => world.requests(portable.GET_CREATEPLUSPOINTLOCK).map(({ query }) => query)
const step = (type: PageLife) => act(() => void deviceEvents.emit(EventNames.PAGE_LIFE, { time: PAGE, type }))

/** Without a value the host doesn't say. */
const setNotifications = (isOn?: boolean) =>
  vi
    .spyOn(NativeInterface, 'getMessageCenterSettingParam')
    .mockImplementation((tell) =>
      tell?.(isOn === undefined ? undefined : { mainSwitch: true, itemSettings: { campaginMessage: isOn } })
    )

/**
 * `prepare` is handed to `startShop`, which is awaited before rendering. Faults that should hit
 * the first load belong there.
 */
async function showHunt(clusterId: number, { userId }: { userId: string }, prepare?: () => void) {
  const shop = await startShop({ user: userId, prepare })
  render(
    <PageTimeStampContext value={PAGE}>
      <LancoinLotteryWidget clusterId={String(clusterId)} layoutId={5} module_name="夺宝" />
    </PageTimeStampContext>
  )
  const pressProduct = async (place: number) => {
    // Waits for the products to load. The search stays within one card, since the reminder bar's
    // text ends in the same two characters; the pattern fits both the free and the paid button.
    const card = (await screen.findAllByTestId('hunt-product'))[place] as HTMLElement
    // Puts the clock a second ahead, so that two presses in one test don't fall on the same
    // moment.
    vi.setSystemTime(Date.now() + 1000)
    await act(async () => {})
    fireEvent.click(within(card).getByText(/夺宝$/))
  }
  const clicks = () => shop.reports.filter(({ category }) => category.includes('treasure_hunt'))
  return { ...shop, pressProduct, clicks }
}

describe('joining', () => {
  test('the first time is free and reads no balance; it uses up a hunt that allows one product', async () => {
    const { pressProduct, press, clicks } = await showHunt(huntIds.onlyOne, newcomer)
    await pressProduct(0)
    await screen.findByText('确认免费参与该商品夺宝？')
    await press('确定参与')
    await screen.findByText('通知已开启，开奖后会第一时间通知你')
    screen.getByText(String(entriesOf(newcomer).get(83060)?.code))
    await press('开心收下')
    await screen.findByText('不可参与')
    // The values come from the query string, which is why the number and the flag are compared as
    // text.
    expect(joins()).toMatchObject([{ campaignId: '83060', firstJoin: 'true' }])
    expect(world.requests(api.MEMBER_GET_POINTS_BALANCE)).toEqual([])
    const value = { act_id: 83060, module_name: '夺宝', featurepage_id: 5 }
    // The order counts as well: the answer to the dialog is reported before the closing of the
    // result card.
    expect(clicks()).toMatchObject([
      { category: categoryConf.CLICK_TREASURE_HUNT_BUTTON, value: { ...value, type_id: 7 } },
      { category: categoryConf.CLICK_TREASURE_HUNT_POPUP_FREE, value: { ...value, type_id: 2 } },
      { category: categoryConf.CLICK_TREASURE_HUNT_POPUP_SUCCEED, value: { ...value, type_id: 1 } }
    ])
  })

  // Both widgets have a store of their own but share the count of joins. An answered join raises
  // it directly. After a lost answer the reload does so, when it finds that the hunt's free join
  // is gone. The second hunt isn't loaded again, yet its recorded count no longer matches, and its
  // buttons change.
  test.each([
    ['that was answered', undefined],
    ['whose answer was lost', () => world.loseReply(portable.GET_CREATEPLUSPOINTLOCK)]
  ])('a join %s was the only free one, also on a page that shows several hunts', async (_name, disturb) => {
    const { pressProduct, press } = await showHunt(huntIds.onlyOne, newcomer, disturb)
    render(<LancoinLotteryWidget clusterId={String(huntIds.running)} />)
    await vi.waitFor(() => expect(screen.getAllByText('首次免费夺宝')).toHaveLength(5))
    await pressProduct(0)
    await press('确定参与')
    await vi.waitFor(() => expect(screen.getAllByText('立即夺宝')).toHaveLength(3))
    expect(screen.queryByText('首次免费夺宝')).toBeNull()
  })

  test('it stays free when the join has never reached the service', async () => {
    allowWarning(/^BaseStoreError$/)
    const { pressProduct, press } = await showHunt(huntIds.running, newcomer)
    await pressProduct(0)
    world.fail(portable.GET_CREATEPLUSPOINTLOCK, { once: true })
    // The reload after the join has to fail too, so that the store keeps what it knew before.
    const mend = world.fail(portable.GET_QUERYPLUSPOINTSLOOTLIST)
    const loads = world.requests(portable.GET_QUERYPLUSPOINTSLOOTLIST).length
    await press('确定参与')
    // Only when the reload has been sent may `mend` end the fault. Earlier, the reload could
    // succeed and the test would no longer show that the old state is enough.
    await vi.waitFor(() => expect(world.requests(portable.GET_QUERYPLUSPOINTSLOOTLIST)).toHaveLength(loads + 1))
    mend()
    await pressProduct(0)
    await press('确定参与')
    await vi.waitFor(() => expect(entriesOf(newcomer).size).toBe(1))
    expect(joins().map(({ firstJoin }) => firstJoin)).toEqual(['true', 'true'])
  })

  // False and undefined lead to the same card, because the join flow takes any answer that isn't
  // truthy as notifications being off.
  test.each([[false], [undefined]])('with notifications %j the code shows and offers the settings', async (isOn) => {
    setNotifications(isOn)
    const openSettings = vi.spyOn(NativeInterface, 'goToMessageCenterSetting').mockReturnValue()
    const { pressProduct, press } = await showHunt(huntIds.running, regular)
    await pressProduct(0)
    await screen.findByText('已有澜币120')
    await press('确定参与')
    await press('提醒我开奖')
    expect(openSettings).toHaveBeenCalledOnce()
    // The balance was 120 before the join, so the product has cost 20.
    expect(coinsOf(regular)).toBe(100)
  })

  test('a balance that could not be read is no lack of coins; a real lack leads to where they are earned', async () => {
    const { pressProduct, press } = await showHunt(huntIds.running, regular)
    const jump = vi.spyOn(RouterMapper, 'jump').mockReturnValue()
    // Fails for one read only, so the second press gets the real balance.
    world.fail(api.MEMBER_GET_POINTS_BALANCE, { once: true })
    await pressProduct(0)
    await screen.findByText('网络异常，请重试或联系客服')
    // Lets pending work finish, or a dialog that opens by mistake could appear after the check for
    // its absence.
    await act(async () => {})
    expect(screen.queryByText(/已有澜币/)).toBeNull()
    await pressProduct(1)
    // 80 missing with 120 at hand means that this product costs 200.
    await screen.findByText('你还需80.0个澜币才可参与该商品夺宝')
    await press('去赚澜币')
    expect(jump.mock.calls).toEqual([[{ actionID: 113002 }]])
    expect(joins()).toEqual([])
  })

  test('a refused join shows no code, and the hunt is read again', async () => {
    const { pressProduct, press } = await showHunt(huntIds.running, regular)
    await pressProduct(0)
    await screen.findByText('已有澜币120')
    // The hunt ends while the dialog is open. It has a little over 2 days and 5 hours left, as the
    // countdown test below shows, so 55 hours are enough.
    world.clock.advance(55 * 60 * 60 * 1000)
    await press('确定参与')
    await screen.findByText('活动已结束，待开奖，查看历史中奖记录')
    expect(screen.queryByText('兑奖码')).toBeNull()
  })

  test('a join whose answer was lost shows as joined, and can’t be paid again', async () => {
    const { pressProduct, press } = await showHunt(huntIds.running, regular)
    await pressProduct(0)
    await screen.findByText('已有澜币120')
    world.loseReply(portable.GET_CREATEPLUSPOINTLOCK)
    await press('确定参与')
    // Compares the service's balance with the app's own. The app's is correct only because it is
    // also read again after a join without an answer.
    await vi.waitFor(() => expect([coinsOf(regular), identityStore.coins]).toEqual([100, 100]))
    await screen.findByText('去邀请')
  })

  test('an invitation shares the card of its product', async () => {
    // The mock reports a failed share at once, which brings the toast that the test waits for.
    const share = vi.spyOn(nativeShareManager, 'shareCard').mockImplementation((_card, tell) => tell?.(false, ''))
    const { pressAll } = await showHunt(huntIds.running, member)
    // The first press is on the product's card, the second on the popup that it opens.
    await pressAll('去邀请', '邀请微信好友助力')
    await screen.findByText('分享失败')
    expect(share.mock.calls[0]?.[0]?.path).toBe(
      '/pages/entryPage/entryPage?actionID=127003&clusterId=8301&campaignId=83012&instanceId=583012'
    )
  })
})

describe('the reminder', () => {
  test('the bar subscribes at once, and the next user has not subscribed', async () => {
    const { press, pressAll, host } = await showHunt(huntIds.coming, regular)
    await press('提醒我夺宝')
    await screen.findByText('已开启提醒')
    expect(world.requests(portable.SUBSCRIBE_MESSAGE)[0]?.body).toEqual([
      { userId: regular.userId, bizNo: '8302', templateId: '', msgType: 9 }
    ])
    await pressAll('未开始', '我知道了')
    expect(screen.queryByText('开启提醒失败')).toBeNull()
    // Nothing resets the subscription. The store compares the subscriber's id with the current
    // user's, so the bar offers the reminder again once the login has changed.
    await act(async () => {
      host.change({ userId: newcomer.userId })
      await loginStore.checkLogin()
    })
    screen.getByText('提醒我夺宝')
  })

  test('a host without notifications says where there are some', async () => {
    setNotifications(undefined)
    const { press } = await showHunt(huntIds.coming, regular)
    await press('提醒我夺宝')
    await screen.findByText('请使用手机app打开')
  })

  test('one that was asked for earlier is found', async () => {
    // The reminder exists at the service before the first load, and the store asks for it after
    // loading a hunt that hasn't started.
    await showHunt(huntIds.coming, regular, () => remindersOf(regular).add(huntIds.coming))
    await screen.findByText('已开启提醒')
  })

  test.each([
    [true, '开启提醒成功'],
    [false, '开启提醒失败']
  ])('back from the settings with notifications %j: %s', async (isOn, toast) => {
    setNotifications(false)
    const openSettings = vi.spyOn(NativeInterface, 'goToMessageCenterSetting').mockReturnValue()
    const { pressAll, clicks } = await showHunt(huntIds.coming, regular)
    await pressAll('提醒我夺宝', '去开启')
    expect(openSettings).toHaveBeenCalledOnce()
    expect(clicks()).toMatchObject([{ value: { type_id: 2, popup_type: 3 } }])
    // Replaces the answer of the same spy, as if the shopper had changed the setting meanwhile.
    // The event below stands for the return to the page.
    setNotifications(isOn)
    step(PageLifeEnums.ON_LATER_SHOW)
    await screen.findByText(toast)
    // The toast alone could mislead, so the service's record is checked too.
    expect(remindersOf(regular).has(huntIds.coming)).toBe(isOn)
  })
})

test('after a failed first load the next show brings products and countdown', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  // The fault lasts for one request, so the load that the page event starts gets through.
  await showHunt(huntIds.running, regular, () => world.fail(portable.GET_QUERYPLUSPOINTSLOOTLIST, { once: true }))
  await screen.findByText('网络异常，请重试或联系客服')
  step(PageLifeEnums.ON_SHOW)
  // Both 5 and 6 hours pass, as the sample's remaining time lies close to the full hour.
  expect((await screen.findByRole('timer')).textContent).toMatch(/^2天0[56]/)
})

test('of two loads the one that was asked for last wins', async () => {
  await startShop()
  const store = new LancoinLotteryStore()
  const release = world.hang(portable.GET_QUERYPLUSPOINTSLOOTLIST, { once: true })
  const slow = store.fetchLancoinLotteryListData(huntIds.running)
  // The first request must have been sent before the second load starts, or `hang` with `once`
  // could hold the wrong one.
  await vi.waitFor(() => expect(world.requests(portable.GET_QUERYPLUSPOINTSLOOTLIST)).toHaveLength(1))
  await store.fetchLancoinLotteryListData(huntIds.drawn)
  release()
  // The late reply has to be processed before the check. Had it been applied, the products of the
  // running hunt would replace those of the drawn one.
  await slow
  expect(store.lancoinLotteryList.map(({ id }) => id)).toEqual([83040, 83041])
})
