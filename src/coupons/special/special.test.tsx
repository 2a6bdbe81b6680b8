/*
 * Tests the special page, its store and the browse box against a simulated shop. Page tests go
 * through renderScene, box tests through showBox, which starts the shop and renders the box alone.
 * What reached the server is read from `world.requests`, what the user sees from the screen. Where
 * a countdown runs on fake timers, they are switched on only after the first render, and
 * readBeforeRealTime ends them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../simulator/renderScene'
import { api, portable } from '../../../simulator/services/catalog'
import { tasks } from '../../../simulator/services/samples/tasks'
import type { Report } from '../../../simulator/testHost'
import { nativeShareManager } from '../../foundation/bridge/nativeShareManager'
import { EVENT_NAME } from '../../foundation/enums/EventEmitterEnums'
import { reportAppState } from '../../toolkit/appState'
import { deviceEvents } from '../../toolkit/events'
import { BrowseTaskBox, type BrowseTaskBoxProps } from './BrowseTaskBox'
import { LOOK_CHANGES_AT, SpecialPageStore } from './SpecialPageStore'

/**
 * Gives the queries of all task reports sent so far, so an empty list shows that none went out.
 */
const taskReports = () => world.requests(portable.TOPIC_PAGE_TASK).map(({ query }) => query)

test('a task without a type is a visit: it is reported at once, and its lottery hears of it', async () => {
  const heard = vi.fn()
  onTestFinished(deviceEvents.addListener(EVENT_NAME.LOTTERYDRAW_WIDGET, heard).remove)
  await renderScene('SpecialPage', { params: { taskId: tasks.visit.taskId, prizeType: 1, defId: 77 } })
  await screen.findByText('任务完成，获得2澜币')
  // Query values are text, hence '8101' and '4' although a number may have gone in.
  expect(taskReports()).toMatchObject([{ pageId: '9281', taskConfigId: '8101', type: '4' }])
  expect(heard.mock.calls).toEqual([[{ defId: 77 }]])
  expect(screen.queryByText(/再浏览/)).toBeNull()
})

test('a visitor reports no task, and shares a path without empty keys', async () => {
  const shareCard = vi.spyOn(nativeShareManager, 'shareCard').mockImplementation(vi.fn())
  // The `&` in the id tests the escaping: it has to arrive as `%26`, or the rest of the id would
  // be read as a key of its own.
  const { press } = await renderScene('SpecialPage', { user: null, params: { taskId: '8&1' } })
  await press('分享')
  await vi.waitFor(() => expect(shareCard).toHaveBeenCalled())
  expect(shareCard.mock.calls[0]?.[0]).toMatchObject({
    title: '厨房焕新',
    path: '/pages/entryPage/entryPage?sourceChannel=3&actionID=102008&layoutId=9281&taskId=8%261'
  })
  // The page has a task and treats it as a visit, yet without a user no request may go out.
  expect(taskReports()).toEqual([])
})

test('the cart icon of a slow layout gets its count', async () => {
  let release = () => {}
  // `shouldAdvanceTime` lets the fake timers run along with real time, so the waiting queries
  // below still end.
  vi.useFakeTimers({ shouldAdvanceTime: true, toFake: ['setTimeout', 'clearTimeout'] })
  await renderScene('SpecialPage', {
    prepare: () => {
      release = world.hang(api.GET_WIDGET_CONFIG)
    }
  })
  await vi.waitFor(() => expect(world.requests(api.GET_WIDGET_CONFIG)).not.toEqual([]))
  // Far longer than the 180 of CART_COUNT_DELAY: the count planned on load has come and gone
  // without an icon. The one more request expected below can then only stem from the icon's
  // arrival.
  await act(() => vi.advanceTimersByTimeAsync(1000))
  const counts = () => world.requests(api.GET_CART_AMOUNT).length
  const before = counts()
  release()
  await screen.findByLabelText('购物车')
  await vi.waitFor(() => expect(counts()).toBe(before + 1))
})

/** Time runs on until then: a login check whose timer is dropped would never end, in the following tests either. */
async function readBeforeRealTime(text: string) {
  // With fake timers on, `vi.waitFor` moves them forward at each try, so delays inside the pending
  // requests run out as well. `act` flushes the state changes that this causes.
  await act(() => vi.waitFor(() => screen.getByText(text)))
  await act(() => vi.waitFor(() => expect(vi.getTimerCount()).toBe(0)))
  vi.useRealTimers()
}

test('a browse task begins with the first scroll, and each of its steps is in the statistics', async () => {
  vi.spyOn(nativeShareManager, 'shareCard').mockImplementation(vi.fn())
  const params = { layoutId: 9282, taskId: 8102, taskType: 5, prizeType: 2, afterComplete: 3 }
  const { press, reports } = await renderScene('SpecialPage', { params })
  await press('分享')
  const [widget] = await screen.findAllByText(/扫拖/)
  // `Date` is faked too, because the countdown goes by the clock and not by the number of ticks.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  // Five seconds without a scroll must leave the full 10s, which shows that the countdown has not
  // begun.
  act(() => void vi.advanceTimersByTime(5000))
  screen.getByText('10s')
  // One of the boxes around the widget is the scroller.
  for (let box = widget?.parentElement; box; box = box.parentElement) fireEvent.scroll(box)
  act(() => void vi.advanceTimersByTime(10_000))
  await readBeforeRealTime('任务完成，获得10澜币')
  await press('查看奖励')

  const value = { featurepage_id: params.layoutId }
  const expected = [
    { category: 'pop_rodizedez_task_browse_timer', action_type: 'pop', value },
    { category: 'show-tovramall-featurepage', action_type: 'show', value },
    { category: 'click-rodizEdez-Thematic-share', value: null },
    {
      category: 'pop-tovramall-lancoin-browse-products-countdown',
      action_type: 'click',
      value: { ...value, browse_times: 3 }
    },
    {
      category: 'click_rodizedez_task_browse_timer',
      value: { ...value, jump_instruction: expect.stringContaining('103001') }
    },
    { category: 'hide-tovramall-featurepage', action_type: 'hide', value }
  ]
  // Other reports may come in between and are left out. The comparison then demands the same
  // number of reports in the same order.
  const isExpected = ({ category }: Report) => expected.some((report) => report.category === category)
  await vi.waitFor(() => expect(reports.filter(isExpected)).toMatchObject(expected))
})

test('on a page that is too short to scroll a browse task begins with the first touch', async () => {
  await renderScene('SpecialPage', { params: { layoutId: 9282, taskId: 8102, taskType: 5, prizeType: 2 } })
  // Fired on a widget, the event bubbles up to the page's outer View, which listens for it. Timers
  // are real here, so 9s appears after a second of waiting.
  fireEvent.touchStart((await screen.findAllByText(/扫拖/))[0] as HTMLElement)
  await screen.findByText('9s')
})

// Type 0 stays black and without a picture however far it is scrolled. For type 2 the second look
// begins one step past the threshold, not on it. The last three columns are gathered in `look`.
test.each([
  [0, LOOK_CHANGES_AT + 1, '#000000', 'dark-content', undefined],
  [2, LOOK_CHANGES_AT, '#ffffff', 'light-content', 'first.png'],
  [2, LOOK_CHANGES_AT + 1, '#000000', 'dark-content', 'second.png']
])('a bar of type %i at %i has the title in %s', (actionBarType, offset, ...look) => {
  const store = new SpecialPageStore()
  const pictures = { initialBackgroundImg: 'first.png', targetBackgroundImg: 'second.png' }
  store.setOperationInfo({ actionBarType, initialIconColor: '#ffffff', targetIconColor: '#000000', ...pictures })
  store.followScroll(offset)
  expect([store.titleColor, store.statusBarStyle, store.titleBGImg]).toEqual(look)
})

/**
 * `props` is spread last, so a test can replace the defaults. `play` calls goToStart before each
 * stretch of time, as a scrolling page would.
 */
async function showBox(props: BrowseTaskBoxProps) {
  const shop = await startShop()
  const box = createRef<BrowseTaskBox>()
  render(<BrowseTaskBox ref={box} pageId={5} taskType={6} prizeType={2} prizeCount={5} {...props} />)
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  const play = (seconds: number) =>
    act(() => {
      box.current?.goToStart()
      vi.advanceTimersByTime(seconds * 1000)
    })
  return { ...shop, box, play }
}

// Of 10 seconds, 2 + 2 are played, so 6 remain, and the second start must not begin anew. The 30
// seconds after goToStop do not count. The last 20 come after the end and must not bring a second
// report.
test('the box counts on after a pause, and reports once', async () => {
  const taskOver = vi.fn()
  const { box, play } = await showBox({ taskConfigId: tasks.watchVideo.taskId, taskOver })
  play(2)
  play(2)
  box.current?.goToStop()
  act(() => void vi.advanceTimersByTime(30_000))
  screen.getByText('6s')
  play(6)
  screen.getByText('查看奖励')
  play(20)
  await readBeforeRealTime('任务完成，获得5澜币')
  expect(taskOver).toHaveBeenCalledOnce()
  expect(taskReports()).toHaveLength(1)
})

test('time in the background counts, on the clock of the device whatever the server says', async () => {
  const { play } = await showBox({ taskConfigId: tasks.watchVideo.taskId })
  // Puts the server an hour ahead; a countdown that used its time would be over at once.
  world.clock.advance(3600 * 1000)
  const leaveFor = (seconds: number) => {
    reportAppState('background')
    // Moves the clock without firing timers, as for an app that sleeps in the background: 10 - 2 -
    // 3 - 1 leaves the 4s below.
    vi.setSystemTime(Date.now() + seconds * 1000)
    reportAppState('active')
  }
  play(2)
  leaveFor(3)
  play(1)
  screen.getByText('4s')
  leaveFor(60)
  play(1)
  await readBeforeRealTime('任务完成，获得5澜币')
  expect(taskReports()).toHaveLength(1)
})

test.each([
  ['no task', undefined],
  ['a task that the service refuses', 1]
])('a box with %s says so and leads nowhere', async (_name, taskConfigId) => {
  const onTaskBoxPress = vi.fn()
  const { play, press } = await showBox({ taskConfigId, onTaskBoxPress })
  // The countdown runs out in both cases; only the reward fails, and the press afterwards must not
  // reach the callback.
  play(10)
  await readBeforeRealTime('获取奖励失败')
  await press('查看奖励')
  expect(onTaskBoxPress).not.toHaveBeenCalled()
})
