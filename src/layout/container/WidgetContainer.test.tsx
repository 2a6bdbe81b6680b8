/*
 * Tests the page as a whole, with the service, the stored copy and the identity calls replaced by
 * mocks. Each test renders a WidgetContainer, optionally puts a reply in `copy` to play the stored
 * one, and then calls `answer` to settle the latest request. Timers are fake, so the delay before
 * the popup passes only when a test advances it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { observable, runInAction } from 'mobx'
import type { ReactNode } from 'react'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { layout } from '../../../simulator/services/samples/layoutRecords'
import { brands, picturePair } from '../../../simulator/services/samples/widgets/pictures'
import { EventNames } from '../../foundation/bridge/EventNames'
import { httpClient } from '../../foundation/net/httpClient'
import { storageUtil } from '../../foundation/storage/storageUtil'
import type { ServerReply } from '../../foundation/types'
import { identityStore } from '../../shell/identity/identityStore'
import { type PageLife, PageLifeEnums, PageTimeStampContext } from '../../shell/page/PageLifeComponent'
import { AppRouter } from '../../shell/router/AppRouter'
import { deviceEvents } from '../../toolkit/events'
import type { LayoutReply } from '../model/layoutReply'
import { renderers } from './renderers'
import { WidgetContainer } from './WidgetContainer'

/** The test decides when the service answers. */
let answer: (code: number, result?: LayoutReply) => Promise<void>
/**
 * What storage holds. It is read when the page loads, so a test sets it before rendering.
 */
let copy: LayoutReply | undefined

beforeEach(() => {
  vi.useFakeTimers()
  copy = undefined
  vi.spyOn(httpClient, 'get').mockImplementation(
    () =>
      new Promise((resolve) => {
        // Each request replaces `answer`, so after a retry it settles the new request and no
        // longer the old one. The clone keeps the page from changing the test's own reply object.
        answer = (code, result) =>
          act(async () => resolve({ mobBaseRes: { code, result: structuredClone(result) } } as ServerReply<never>))
      })
  )
  vi.spyOn(storageUtil, 'cache').mockResolvedValue(undefined)
  // Without a copy this gives undefined, as if nothing had been stored.
  vi.spyOn(storageUtil, 'load').mockImplementation(async () => copy && { mobBaseRes: { code: 100, result: copy } })
  vi.spyOn(identityStore, 'getNewbieType').mockResolvedValue(true)
  vi.spyOn(identityStore, 'getPlusMemberType').mockResolvedValue({ memberInfo: null, isPlusMember: false })
})

const page = (title: string, popupId?: number) =>
  layout({ layoutId: 9, tabName: title, shareInfo: { title }, popupId, widgets: [picturePair] })

/**
 * Sends a time of 1, the same number that the test below gives to PageTimeStampContext.
 */
const step = (type: PageLife) => act(() => deviceEvents.emit(EventNames.PAGE_LIFE, { time: 1, type }))

// Drawing the page again with equal props must not repeat the title, so '旧' is told once before
// the service answers. The popup waits for the full 180 ms and then takes 41 from the stored copy,
// as 42 hasn't arrived yet.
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
  expect(screen.queryByText('没有更多内容'), 'the layout is still on its way').toBeNull()
  await act(() => vi.advanceTimersByTimeAsync(180))
  expect(activatePopup.mock.calls).toEqual([[41]])

  await answer(100, page('新', 42))
  expect(told.mock.calls).toEqual([['旧'], ['新']])
  expect(setLoading).toHaveBeenLastCalledWith(false)
  screen.getByText('没有更多内容')
})

test('the page loads anew for another layout only', async () => {
  const { rerender } = render(<WidgetContainer layoutId={9} />)
  // The first 9 repeats the id already rendered and adds no request; 10 and the first NaN add one
  // each. The second NaN adds none, although NaN !== NaN.
  const loads = [9, 10, Number.NaN, Number.NaN].map((layoutId) => {
    rerender(<WidgetContainer layoutId={layoutId} />)
    return vi.mocked(httpClient.get).mock.calls.length
  })
  expect(loads).toEqual([1, 2, 3, 3])
})

// Two pages at once show that each registers under a key of its own: with a shared key the set
// would hold one entry instead of two. Hiding and unmounting both bring it back to 0.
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

/** Draws the name of a brand as it comes. */
function drawBrands(draw: (name: ReactNode) => ReactNode = (name) => name) {
  // The table of renderers is shared by the whole module, so the real one is put back when the
  // test ends, even if it fails.
  const before = renderers.BRAND_ENDORSEMENT
  renderers.BRAND_ENDORSEMENT = ({ displayStyle }) => <p>{draw(displayStyle)}</p>
  onTestFinished(() => void Object.assign(renderers, { BRAND_ENDORSEMENT: before }))
}

/**
 * Names are `unknown` so that a test can pass an object such as `{ a: 1 }`, which React refuses to
 * draw as a child and throws on.
 */
function brandPage(...names: unknown[]) {
  const reply = layout({ layoutId: 9, widgets: names.map(() => brands) })
  // The attributes are replaced, not written into, because the widgets all come from the same
  // sample.
  for (const [place, record] of reply.widgets.entries())
    record.attrs = { ...record.attrs, displayStyle: names[place] as string }
  return reply
}

// `refreshEnable={false}` leaves out the footer, whose text would otherwise be part of
// `textContent`. The second brand still shows, so the failure stays within its own row.
test('a widget that throws leaves its place empty until fresh data come', async () => {
  const reported = vi.spyOn(console, 'error').mockImplementation(() => {})
  drawBrands()
  copy = brandPage({ a: 1 }, '乙')
  const { container } = render(<WidgetContainer layoutId={9} refreshEnable={false} />)
  await act(async () => {})
  expect([container.textContent, reported.mock.calls.length > 0]).toEqual(['乙', true])
  await answer(100, brandPage('甲', '乙'))
  expect(container.textContent).toBe('甲乙')
})

test('a page that cannot be drawn waits for the fresh layout, and offers a retry if that fails too', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  drawBrands()
  // This failure sits in the list's header, outside the boundaries of the rows, so the whole page
  // falls back. `Head` reads the variable at each draw, which lets the test mend it before the
  // retry.
  let head: unknown = { a: 1 }
  const Head = () => head as ReactNode
  copy = brandPage('甲')
  const { container } = render(<WidgetContainer layoutId={9} refreshEnable={false} listHeaderComponent={<Head />} />)
  await act(async () => {})
  expect(container.textContent).toBe('')
  await answer(100, brandPage('甲'))
  head = '头'
  fireEvent.click(screen.getByText('重新加载'))
  await answer(100, brandPage('甲'))
  expect(container.textContent).toBe('头甲')
})

// The box is read inside the renderer and no prop changes, so the 2 can appear only if the
// renderer itself observes what it reads.
test('a renderer is drawn anew when what it reads has changed', async () => {
  const left = observable.box(3)
  drawBrands(() => left.get())
  const { container } = render(<WidgetContainer layoutId={9} refreshEnable={false} />)
  await answer(100, brandPage('甲'))
  act(() => runInAction(() => left.set(2)))
  expect(container.textContent).toBe('2')
})

test('a page without widgets says why, and loads again', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  render(<WidgetContainer layoutId={9} />)
  // Both replies have no widgets, so the text depends on the code alone. The retry at the end of
  // the first round starts the request that the second round answers.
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
