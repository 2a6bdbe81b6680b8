import { act, fireEvent, render, screen } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { layout } from '../../../simulator/services/samples/layoutRecords'
import { picturePair } from '../../../simulator/services/samples/widgets/pictures'
import { EventNames } from '../../foundation/bridge/EventNames'
import { httpClient } from '../../foundation/net/httpClient'
import { storageUtil } from '../../foundation/storage/storageUtil'
import type { ServerReply } from '../../foundation/types'
import { identityStore } from '../../shell/identity/identityStore'
import { type PageLife, PageLifeEnums, PageTimeStampContext } from '../../shell/page/PageLifeComponent'
import { AppRouter } from '../../shell/router/AppRouter'
import { deviceEvents } from '../../toolkit/events'
import type { LayoutReply } from '../model/layoutReply'
import { WidgetContainer } from './WidgetContainer'

/** The test decides when the service answers. */
let answer: (code: number, result?: LayoutReply) => Promise<void>
let copy: LayoutReply | undefined

beforeEach(() => {
  vi.useFakeTimers()
  copy = undefined
  vi.spyOn(httpClient, 'get').mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = (code, result) =>
          act(async () => resolve({ mobBaseRes: { code, result: structuredClone(result) } } as ServerReply<never>))
      })
  )
  vi.spyOn(storageUtil, 'cache').mockResolvedValue(undefined)
  vi.spyOn(storageUtil, 'load').mockImplementation(async () => copy && { mobBaseRes: { code: 100, result: copy } })
  vi.spyOn(identityStore, 'getNewbieType').mockResolvedValue(true)
  vi.spyOn(identityStore, 'getPlusMemberType').mockResolvedValue({ memberInfo: null, isPlusMember: false })
})

const page = (title: string, popupId?: number) =>
  layout({ layoutId: 9, tabName: title, shareInfo: { title }, popupId, widgets: [picturePair] })

const step = (type: PageLife) => act(() => deviceEvents.emit(EventNames.PAGE_LIFE, { time: 1, type }))

test('the page learns what the stored copy says, and what has changed since', async () => {
  copy = page('旧', 41)
  const told = vi.fn()
  const activatePopup = vi.fn()
  const setLoading = vi.fn()
  const owner = { setTitle: told, activatePopup, setLoading }
  const { rerender } = render(<WidgetContainer layoutId={9} {...owner} />)
  await act(async () => {})
  rerender(<WidgetContainer layoutId={9} {...owner} />)
  expect([told.mock.calls, activatePopup.mock.calls]).toEqual([[['旧']], []])
  await act(() => vi.advanceTimersByTimeAsync(180))
  expect(activatePopup.mock.calls).toEqual([[41]])

  await answer(100, page('新', 42))
  expect(told.mock.calls).toEqual([['旧'], ['新']])
  expect(setLoading).toHaveBeenLastCalledWith(false)
})

test('screens open for signed-in users alone while the page shows', () => {
  const intercepts = new Set<string>()
  vi.spyOn(AppRouter, 'pushIntercept').mockImplementation((key) => void intercepts.add(key))
  vi.spyOn(AppRouter, 'cleanPushIntercept').mockImplementation((key) => void intercepts.delete(key))
  const { unmount } = render(
    <PageTimeStampContext value={1}>
      <WidgetContainer />
      <WidgetContainer />
    </PageTimeStampContext>
  )
  const seen = [intercepts.size]
  for (const type of [PageLifeEnums.ON_HIDE, PageLifeEnums.ON_SHOW]) {
    step(type)
    seen.push(intercepts.size)
  }
  unmount()
  expect([...seen, intercepts.size]).toEqual([2, 0, 2, 0])
})

test('a page without widgets says why, and loads again', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  render(<WidgetContainer layoutId={9} />)
  for (const [code, text] of [
    [500, '加载失败，请重新加载'],
    [100, '什么都没有']
  ] as const) {
    await answer(code, layout({ layoutId: 9, widgets: [] }))
    expect(screen.getByText(text)).toBeTruthy()
    fireEvent.click(screen.getByText('重新加载'))
    expect(screen.queryByText(text)).toBeNull()
  }
})
