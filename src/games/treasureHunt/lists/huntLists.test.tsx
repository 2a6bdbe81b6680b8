/*
 * Checks the hunt lists against a simulated shop: the activity store alone after startShop, and
 * whole pages through renderScene. Replies are changed through world, which can replace, refuse or
 * hold them back. What a page tells the statistics is read from reports, which the tests filter by
 * category or take the last of.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../../simulator/renderScene'
import { portable } from '../../../../simulator/services/catalog'
import { serve, succeed } from '../../../../simulator/services/route'
import { NativeInterface } from '../../../foundation/bridge/NativeInterface'
import { activityListTab } from '../../../foundation/enums/LancoinLotteryEnums'
import { pictures } from '../../../settings'
import { loginStore } from '../../../shell/login/loginStore'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportAppState } from '../../../toolkit/appState'
import { LancoinLotteryActivityListStore } from './LancoinLotteryActivityListStore'

const { MINE, ALL } = activityListTab

async function loaded(tab: typeof MINE | typeof ALL) {
  const store = new LancoinLotteryActivityListStore(tab)
  await store.getList()
  return store
}

/**
 * Reduces a row to its picture, or its text where it has no picture, and the text of its button if
 * it has one.
 */
const looksOf = ({ dataList }: LancoinLotteryActivityListStore) =>
  dataList.map(({ statusUrl, statusText, button }) => [statusUrl ?? statusText, button?.text])

test('each tab reads the states in its own numbers, and pages to its end', async () => {
  await startShop()
  // The first row is left out, and toEqual also demands that exactly five rows follow it.
  expect(looksOf(await loaded(MINE)).slice(1)).toEqual([
    ['待开奖', undefined],
    [pictures.huntStampWon, '联系客服兑奖'],
    [pictures.huntStampRedeemed, '中奖名单'],
    [pictures.huntStampLost, '中奖名单'],
    [pictures.huntStampExpired, '中奖名单']
  ])
  const all = await loaded(ALL)
  expect(looksOf(all).slice(6, 8)).toEqual([
    ['待开奖', undefined],
    [undefined, '中奖名单']
  ])
  await all.loadMore()
  expect([all.dataList.length, all.canLoadMore]).toEqual([15, false])
})

// An empty page is a valid end of the list, whereas a null result is an error even though the
// request itself succeeded.
test.each([
  [{ list: [], nowPage: 1, totalPageNum: 0 }, 'empty'],
  [null, 'error']
])('the reply %j ends the list as %s', async (result, status) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  await startShop()
  // Has to come before loaded, whose getList sends the request that this reply answers.
  world.replace(serve(portable.GET_LANCOIN_LOTTERY_ACTIVITY_LIST, () => succeed(result)))
  expect(await loaded(ALL)).toMatchObject({ status, canLoadMore: false })
})

test('a winner redeems in the mini-program', async () => {
  const launch = vi.spyOn(NativeInterface, 'launchMiniProgram').mockReturnValue()
  const { press, reports } = await renderScene('LancoinLotteryActivityListPage')
  await press('联系客服兑奖')
  expect(launch.mock.calls).toEqual([['/pages/entryPage/entryPage?actionID=102008&layoutId=13574']])
  expect(reports.at(-1)).toMatchObject({
    category: categoryConf.CLICK_TREASURE_HUNT_WINNER_BTN,
    value: { type_id: 2, act_id: 83040 }
  })
})

test('winners that could not be read are not "nobody has won"', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press } = await renderScene('LancoinLotteryWinnerListPage', {
    params: { campaignId: 83041 },
    // Only the first request is refused, so the press on reload below gets a real answer.
    prepare: () => world.refuse(portable.GET_LANCOIN_LOTTERY_WINNER_LIST, { once: true })
  })
  await screen.findByText('加载失败，请重新加载')
  // Asked only after the failure is on screen; during loading the text would be absent anyway and
  // the check would prove nothing.
  expect(screen.queryByText('暂无中奖')).toBeNull()
  await press('重新加载')
  await screen.findByText('暂无中奖')
  await screen.findByText('暂无数据')
})

test('the page turns to all hunts by itself unreported; the changes of tab that follow are reported', async () => {
  const { pressAll, reports } = await renderScene('LancoinLotteryActivityListPage', { user: null })
  // The page has to finish its own turn to this tab first, or the presses that follow might not be
  // changes of tab.
  await screen.findByRole('tab', { name: '全部', selected: true })
  await pressAll('我参与的', '全部')
  const changes = reports.filter(({ category }) => category === categoryConf.CLICK_TREASURE_HUNT_WINNER_TAB)
  // toMatchObject also compares the length of an array, so a report of the page's own turn would
  // make three entries and fail.
  expect(changes).toMatchObject([{ value: { type_id: 1 } }, { value: { type_id: 2 } }])
})

test('a visitor who signs in on another screen finds their hunts, though the visitor’s list is still on its way', async () => {
  let answer = () => {}
  const prepare = () => {
    // Only one request is held back; the later ones, such as that after signing in, are answered
    // as usual.
    answer = world.hang(portable.GET_LANCOIN_LOTTERY_ACTIVITY_LIST, { once: true })
  }
  const { host } = await renderScene('LancoinLotteryActivityListPage', { user: null, prepare })
  await vi.waitFor(() => expect(world.requests(portable.GET_LANCOIN_LOTTERY_ACTIVITY_LIST)).toHaveLength(2))
  host.signIn('10001')
  await act(async () => void (await loginStore.checkLogin()))
  await screen.findByText('联系客服兑奖')
  // Released only after the signed-in user's hunts were found, which proves that they did not wait
  // for it.
  answer()
})

test.each([
  ['LancoinLotteryActivityListPage', 'list', {}],
  ['LancoinLotteryWinnerListPage', 'details', { act_id: 83040 }]
] as const)('%s reports each show and hide, and its closing', async (scene, name, value) => {
  const { host, reports } = await renderScene(scene)
  act(() => reportAppState('background'))
  act(() => reportAppState('active'))
  act(() => host.views.closeAll())
  const steps = () => reports.filter(({ category }) => category.includes('_treasure_hunt_'))
  // Opening shows, the background hides, the active state shows again and closing hides. Each
  // change above has its own act, so that React settles one before the next begins.
  const expected = ['show', 'hide', 'show', 'hide'].map((action) => ({
    category: `${action}_rodizedez_treasure_hunt_Winner_${name}`,
    action_type: action,
    value
  }))
  await vi.waitFor(() => expect(steps()).toMatchObject(expected))
})
