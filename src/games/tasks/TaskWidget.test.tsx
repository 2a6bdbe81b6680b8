/*
 * Tests the task widget against a simulated shop: folding, reloading, reporting a task, and buying
 * a lottery chance with coins. Most tests draw the widget through `showTasks`, press its texts and
 * then compare the requests, reports and events with what the simulated shop has booked. The store
 * alone is used where the order of two loads matters, and `openTask` is called directly for the
 * choice between toast, jump and mini-program. Requests are held back, refused or robbed of their
 * reply to reach the states between a press and its answer.
 */
import { act, render, screen } from '@testing-library/react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { startShop, world } from '../../../simulator/renderScene'
import { portable } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { GAMES_PAGE, TURNTABLE } from '../../../simulator/services/samples/lotteries'
import { taskSet, tasks } from '../../../simulator/services/samples/tasks'
import { coinsOf } from '../../../simulator/services/shop/coins'
import { shoppers } from '../../../simulator/services/shop/customers'
import { chancesOf } from '../../../simulator/services/shop/lotteryChances'
import { appConf } from '../../foundation/bridge/appConf'
import * as host from '../../foundation/bridge/callHost'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { EVENT_NAME } from '../../foundation/enums/EventEmitterEnums'
import { TaskType } from '../../foundation/enums/WidgetEnums'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { identityStore } from '../../shell/identity/identityStore'
import { Toast } from '../../shell/overlay/Toast'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportAppState } from '../../toolkit/appState'
import { deviceEvents } from '../../toolkit/events'
import { openTask } from './openTask'
import { TaskStore } from './TaskStore'
import { TaskWidget } from './TaskWidget'

const { regular, newcomer } = shoppers
const loads = () => world.requests(portable.GET_TASKLIST)
const lines = () => screen.queryAllByTestId('task')
/**
 * Narrows the service's answer to some of the sample tasks. They keep the order of the sample,
 * whatever the order of the ids.
 */
const listOnly = (...ids: number[]) =>
  world.replace(serve(portable.GET_TASKLIST, () => succeed(taskSet.filter(({ taskId }) => ids.includes(taskId)))))

async function showTasks(user: string, prepare?: () => void) {
  const shop = await startShop({ user, prepare })
  // With one row folded, every longer list starts with a single line and the control to unfold it.
  const widget = (more = {}) => <TaskWidget taskSetId="8101" layoutId={GAMES_PAGE} isFold foldRow={1} {...more} />
  const { rerender } = render(widget())
  // The refresh control is drawn only with a loaded list that has rows, so a test goes on after
  // the first load.
  await screen.findByText('刷新任务状态')
  // Each redraw starts from the base props again, so a prop that is left out is gone and does not
  // keep its last value.
  return { ...shop, redraw: (more: object) => rerender(widget(more)) }
}

/**
 * Listens for the event that tells lotteries to count their chances again, and stops at the end of
 * the test, so that one test does not hear another.
 */
function hearChances() {
  const heard = vi.fn()
  onTestFinished(deviceEvents.addListener(EVENT_NAME.LOTTERYDRAW_WIDGET, heard).remove)
  return heard
}

test('the list unfolds, stays so through a refresh, and folds when its length changes', async () => {
  const { pressAll, reports } = await showTasks(regular.userId)
  expect(lines()).toHaveLength(1)
  await pressAll('更多任务', '未开始')
  await screen.findByText('当前任务未开始，去看看其他任务')
  await pressAll('刷新任务状态')
  await screen.findByText('刷新成功')
  expect(lines()).toHaveLength(taskSet.length)
  // Two tasks instead of the whole set: the other length folds the list, which brings the text for
  // unfolding back.
  listOnly(tasks.visit.taskId, tasks.buySpin.taskId)
  await pressAll('刷新任务状态')
  await screen.findByText('更多任务')
  // The three presses in their order: unfold, a task that has not started, refresh. A press that
  // only shows a toast is reported too. The cut leaves out the second refresh.
  expect(reports.filter(({ category }) => category.includes('_task_')).slice(0, 3)).toMatchObject([
    { category: categoryConf.CLICK_TASK_BUTTON_UNFOLD, value: { taskcollection_id: '8101' } },
    { category: categoryConf.CLICK_TASK_BUTTON_TODO, value: { taskid: 8108 } },
    { category: categoryConf.CLICK_TASK_BUTTON_UPDATE }
  ])
})

test('it loads again after a refresh of the layout, a return to the page and a return to the app', async () => {
  const { redraw } = await showTasks(regular.userId)
  redraw({ refreshFlag: 1 })
  redraw({ refreshFlag: 1, routerBackRefreshCount: 1 })
  redraw({})
  redraw({ refreshFlag: 1, routerBackRefreshCount: 1 })
  act(() => reportAppState('background'))
  act(() => reportAppState('active'))
  // The first load and one for each of the three occasions in the title. Dropping both counters
  // and setting the same ones again is not expected to add a load.
  await vi.waitFor(() => expect(loads()).toHaveLength(4))
})

test('the load that was asked for last wins, and a failed one keeps the rows', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  await startShop()
  const store = new TaskStore()
  // Only the first request is held, so the second one overtakes it and the first answer arrives
  // when it is already outdated.
  const release = world.hang(portable.GET_TASKLIST, { once: true })
  const slow = store.fetchTaskListData(1)
  await vi.waitFor(() => expect(loads()).toHaveLength(1))
  await store.fetchTaskListData(8101)
  release()
  await slow
  world.refuse(portable.GET_TASKLIST)
  // Without an id this asks for set 8101 again. It is refused, and the rows of the load before
  // must still be there.
  await store.fetchTaskListData()
  expect(store.taskList).toHaveLength(taskSet.length)
})

test('a task on this very page is reported at once, and the lotteries hear of the chance', async () => {
  const heard = hearChances()
  const { press, top } = await showTasks(regular.userId)
  await press('去完成')
  await screen.findByText('已完成')
  // The layout of the page goes along as `pageId`, as a text because it travels in the query.
  expect(world.requests(portable.TOPIC_PAGE_TASK)).toMatchObject([{ query: { pageId: String(GAMES_PAGE) } }])
  expect(heard.mock.calls).toEqual([[{ defId: TURNTABLE }]])
  expect(top().scene).toBe('MiddlePage')
})

test('an exchange costs its coins once, plays the reward, and then tells the lotteries and reloads', async () => {
  const heard = hearChances()
  const { pressAll } = await showTasks(regular.userId, () => listOnly(tasks.buySpin.taskId))
  const release = world.hang(portable.PLUS_POINTS_LOTTERY)
  await pressAll('去完成')
  await screen.findByText('确定消耗20澜币兑换抽奖机会？')
  await pressAll('确定兑换')
  await vi.waitFor(() => expect(world.requests(portable.PLUS_POINTS_LOTTERY)).toHaveLength(1))
  // The clock is set up anew before the answer is released, so the timers that the answer starts
  // belong to this clock and can be moved on below.
  vi.useRealTimers()
  vi.useFakeTimers({ shouldAdvanceTime: true })
  release()
  expect((await screen.findByTestId('task-reward')).textContent).toBe('+1')
  // One chance costs 20 coins, and one purchase leaves 100 coins and 1 chance.
  expect([coinsOf(regular), chancesOf(regular, TURNTABLE)]).toEqual([100, 1])
  // These 2000 ms cover both delays of the store: 500 until the lotteries are told and 2000 until
  // the list loads again. The reward has to be over by then.
  await act(() => vi.advanceTimersByTimeAsync(2000))
  expect(heard.mock.calls).toEqual([[{ defId: TURNTABLE }]])
  expect(screen.queryByTestId('task-reward')).toBeNull()
  await vi.waitFor(() => expect(loads()).toHaveLength(2))
})

test('after an exchange whose answer was lost coins and chances are counted anew, and another is bought only on purpose', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const heard = hearChances()
  const { press, pressAll } = await showTasks(regular.userId, () => listOnly(tasks.buySpin.taskId))
  // The shop books this purchase and only its reply is lost, so the store cannot tell whether the
  // coins are gone.
  world.loseReply(portable.PLUS_POINTS_LOTTERY, { once: true })
  await pressAll('去完成', '确定兑换')
  await vi.waitFor(() => expect([heard.mock.calls.length, identityStore.coins]).toEqual([1, 100]))
  // The list is loaded 2000 ms after the exchange, which is longer than `waitFor` waits by
  // default.
  await vi.waitFor(() => expect(loads()).toHaveLength(2), { timeout: 3000 })
  await pressAll('去完成', '确定兑换')
  await screen.findByText(/澜币可能已经扣除/)
  // Still the numbers of the first purchase: the second attempt stops at the question and has
  // bought nothing yet.
  expect([coinsOf(regular), chancesOf(regular, TURNTABLE)]).toEqual([100, 1])
  await press('继续兑换')
  await screen.findByTestId('task-reward')
  // Going on at the question buys a second chance: 100 - 20 leaves 80 coins, and the chances go
  // from 1 to 2.
  expect([coinsOf(regular), chancesOf(regular, TURNTABLE)]).toEqual([80, 2])
})

// A refusal is a clear answer, so the store calls back with false and stops there, without the
// delayed event and reload.
test('a refused exchange is reported and plays nothing', async () => {
  const { pressAll, reports } = await showTasks(newcomer.userId, () => listOnly(tasks.buySpin.taskId))
  await pressAll('去完成', '确定兑换')
  await screen.findByText('澜币余额不足')
  await vi.waitFor(() => expect(reports.at(-1)?.category).toBe(categoryConf.CLICK_TASK_COIN_COSUME))
  expect(screen.queryByTestId('task-reward')).toBeNull()
})

// The task type needs the phone's app from 5.14.0 on, so 5.13.9 gets a toast and 5.14.0 itself may
// jump. In the last case the web page opens even on the old version, because that action is looked
// at before the host.
test.each<[{ isFridge?: boolean; version?: string }, number, unknown[]]>([
  [{ isFridge: true }, 100011, ['toast', '请使用手机app打开']],
  [{ version: '5.13.9' }, 100011, ['toast', '需要更新app版本才能使用哦～']],
  [{ version: '5.14.0' }, 100011, ['jump', 100011]],
  [{ version: '5.13.9' }, 100004, ['launch', '/pages/entryPage/entryPage?actionID=100004&sourceUrl=/a?b=1']]
])('on %j a task of the host with action %i', ({ isFridge = false, ...app }, actionID, expected) => {
  const { version } = appConf
  // `appConf` is one shared object, so the version is put back for the tests that follow.
  onTestFinished(() => void Object.assign(appConf, { version }))
  Object.assign(appConf, app)
  vi.spyOn(host, 'isFridge', 'get').mockReturnValue(isFridge)
  // All three ways out write to one list, so the comparison also proves that no second way was
  // taken.
  const done: unknown[] = []
  vi.spyOn(Toast, 'show').mockImplementation((text) => void done.push('toast', text))
  vi.spyOn(RouterMapper, 'jump').mockImplementation((action) => void done.push('jump', action?.actionID))
  vi.spyOn(NativeInterface, 'launchMiniProgram').mockImplementation((path) => void done.push('launch', path))
  openTask({ actionID, sourceUrl: '/a?b=1' }, TaskType.AUTH_PARTNER_ACCOUNT)
  expect(done).toEqual(expected)
})
