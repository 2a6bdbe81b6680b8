/*
 * Drives the view with a real store whose HTTP calls are answered by hand, so each state between
 * request and reply can be looked at. `show` renders the list and starts the first load, then
 * `answer` or `refuse` settles the pending request. The tests compare the store's status together
 * with the visible text, since the same status can be drawn in different ways.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { httpClient } from '../../foundation/net/httpClient'
import { BaseListStore } from '../../foundation/stores/BaseListStore'
import { ListAdapter } from '../../foundation/stores/ListAdapter'
import type { Reply } from '../../foundation/stores/PagedList'
import { PagedListView, type PagedListViewProps } from './PagedListView'

type Row = { name: string }

class RowStore extends BaseListStore<Row> {
  override readonly listAdapter = new ListAdapter<Row>(this)
}

function show(props?: Partial<PagedListViewProps<Row>>) {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  // Replaced at each request, so `answer` and `refuse` settle the latest one; a test has to
  // trigger a load before it replies again.
  let reply = (_mobBaseRes: Reply) => {}
  vi.spyOn(httpClient, 'get').mockImplementation(
    () =>
      new Promise((resolve) => {
        reply = (mobBaseRes) => resolve({ mobBaseRes })
      })
  )
  const list = new RowStore()
  const { container } = render(
    <PagedListView
      list={list}
      renderItem={({ item }) => <i>{item.name}</i>}
      placeholder="…"
      empty={{ desc: '空' }}
      endText="完"
      {...props}
    />
  )
  // The load stays pending until a reply comes. `void` keeps its promise from `act`, which would
  // otherwise turn asynchronous.
  act(() => void list.listAdapter.fetchDataList('rows', 2, null, ({ result }: Reply) => result))
  return {
    container,
    seen: () => [list.status, container.textContent],
    loadMore: () => act(() => void list.loadMore()),
    answer: (...names: (string | null)[]) =>
      act(async () => reply({ code: 100, result: names.map((name) => name && { name }) })),
    refuse: () => act(async () => reply({ code: 500, result: null }))
  }
}

/**
 * The error text and the label of its button, joined by `textContent`.
 */
const FAILED = '加载失败，请重新加载重新加载'

test('a list goes from its first load through its pages to its end, past a hole in a reply', async () => {
  const { seen, answer, loadMore } = show()
  expect(seen()).toEqual(['loading', '…'])
  // The hole counts towards the page but is not drawn: two entries leave more to load, while the
  // single "b" later ends the list.
  await answer('a', null)
  expect(seen()).toEqual(['ready', 'a'])
  loadMore()
  expect(seen()).toEqual(['loadingMore', 'a加载中…'])
  await answer('b')
  expect(seen()).toEqual(['ready', 'ab完'])
})

test('a failure offers a retry, and only a reply without rows is empty', async () => {
  const { seen, answer, refuse } = show()
  await refuse()
  expect(seen()).toEqual(['error', FAILED])
  // `getByText` matches the whole text of an element, so this finds the button and not the longer
  // message.
  fireEvent.click(screen.getByText('重新加载'))
  expect(seen()).toEqual(['loading', '…'])
  await answer()
  expect(seen()).toEqual(['empty', '空'])
})

// With the rows kept, the footer is only an empty place because more can still be loaded; hence
// "ab" without the end text.
test.each([
  [false, FAILED],
  [true, 'ab']
])('a later page fails where keepsRowsOnError is %s', async (keepsRowsOnError, text) => {
  const { seen, answer, refuse, loadMore } = show({ keepsRowsOnError })
  await answer('a', 'b')
  loadMore()
  await refuse()
  expect(seen()).toEqual(['error', text])
})

test('a screen brings its own error text, retry and empty view', async () => {
  const onRefresh = vi.fn()
  // The given `error` has no `onBtnPress`, so the default one remains and calls `onRefresh`
  // instead of the store. The mock loads nothing, which is why the status is still "error" after
  // the click.
  const { seen, refuse } = show({ error: { desc: '没有取到订单' }, onRefresh })
  await refuse()
  fireEvent.click(screen.getByText('重新加载'))
  expect([...seen(), onRefresh.mock.calls.length]).toEqual(['error', '没有取到订单重新加载', 1])

  const other = show({ renderEmpty: () => '去逛逛' })
  await other.answer()
  expect(other.seen()).toEqual(['empty', '去逛逛'])
})

test.each([
  [true, false],
  ['spinner', true]
] as const)('pull %s loads the first page anew; the rows stay down meanwhile: %s', async (pull, staysDown) => {
  // Lets `isDown` skip 300 ms of movement at once. Real timers return even when an expectation
  // fails.
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const { container, seen, answer } = show({ pull })
  await answer('a')
  const box = Object.assign(container.firstElementChild as Element, { setPointerCapture: () => {} })
  const isDown = async () => {
    await act(() => vi.advanceTimersByTimeAsync(300))
    return (box.firstElementChild as HTMLElement).style.transform !== 'translateY(0px)'
  }
  const row = screen.getByText('a')
  const finger = (clientY: number) => ({ isPrimary: true, clientX: 0, clientY })
  fireEvent.pointerDown(row, finger(0))
  for (const y of [10, 410]) fireEvent.pointerMove(row, finger(y))
  fireEvent.pointerUp(row, finger(410))
  // With `true` the rows are released without waiting for the load, so they are back up while the
  // status is still "loading". With "spinner" the load is awaited first.
  expect([seen()[0], await isDown()]).toEqual(['loading', staysDown])
  await answer('b')
  // The new first page replaces "a", and with one row instead of two it is also the last.
  expect([...seen(), await isDown()]).toEqual(['ready', 'b完', false])
})
