import { act, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { renderScene, startShop, world } from '../../../simulator/renderScene'
import { portable } from '../../../simulator/services/catalog'
import { tasks } from '../../../simulator/services/samples/tasks'
import { nativeShareManager } from '../../foundation/bridge/nativeShareManager'
import { EVENT_NAME } from '../../foundation/enums/EventEmitterEnums'
import { deviceEvents } from '../../toolkit/events'
import { BrowseTaskBox, type BrowseTaskBoxProps } from './BrowseTaskBox'
import { LOOK_CHANGES_AT, SpecialPageStore } from './SpecialPageStore'

const taskReports = () => world.requests(portable.TOPIC_PAGE_TASK).map(({ query }) => query)

test('a task without a type is a visit: it is reported at once, and its lottery hears of it', async () => {
  const heard = vi.fn()
  onTestFinished(deviceEvents.addListener(EVENT_NAME.LOTTERYDRAW_WIDGET, heard).remove)
  await renderScene('SpecialPage', { params: { taskId: tasks.visit.taskId, prizeType: 1, defId: 77 } })
  await screen.findByText('任务完成，获得2澜币')
  expect(taskReports()).toMatchObject([{ pageId: '9281', taskConfigId: '8101', type: '4' }])
  expect(heard.mock.calls).toEqual([[{ defId: 77 }]])
  expect(screen.queryByText(/再浏览/)).toBeNull()
})

test('a visitor reports no task, and shares a path without empty keys', async () => {
  const shareCard = vi.spyOn(nativeShareManager, 'shareCard').mockImplementation(vi.fn())
  const { press } = await renderScene('SpecialPage', { user: null, params: { taskId: '8&1' } })
  await press('分享')
  await vi.waitFor(() => expect(shareCard).toHaveBeenCalled())
  expect(shareCard.mock.calls[0]?.[0]).toMatchObject({
    title: '厨房焕新',
    path: '/pages/entryPage/entryPage?sourceChannel=3&actionID=102008&layoutId=9281&taskId=8%261'
  })
  expect(taskReports()).toEqual([])
})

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

async function showBox(props: BrowseTaskBoxProps) {
  const shop = await startShop()
  const box = createRef<BrowseTaskBox>()
  render(<BrowseTaskBox ref={box} pageId={5} taskType={6} prizeType={2} prizeCount={5} {...props} />)
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] })
  const play = (seconds: number) =>
    act(() => {
      box.current?.goToStart()
      vi.advanceTimersByTime(seconds * 1000)
    })
  return { ...shop, box, play }
}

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
  vi.useRealTimers()
  await screen.findByText('任务完成，获得5澜币')
  expect(taskOver).toHaveBeenCalledOnce()
  expect(taskReports()).toHaveLength(1)
})

test.each([
  ['no task', undefined],
  ['a task that the service refuses', 1]
])('a box with %s says so and leads nowhere', async (_name, taskConfigId) => {
  const onTaskBoxPress = vi.fn()
  const { play, press } = await showBox({ taskConfigId, onTaskBoxPress })
  play(10)
  vi.useRealTimers()
  await screen.findByText('获取奖励失败')
  await press('查看奖励')
  expect(onTaskBoxPress).not.toHaveBeenCalled()
})
