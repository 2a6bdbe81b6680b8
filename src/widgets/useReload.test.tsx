/*
 * Mounts a widget that uses useReload beside the real page footer, and settles its loads by hand
 * to see when the footer's text appears and when a new head causes another load.
 */
import { act, render, screen } from '@testing-library/react'
import { observable, runInAction } from 'mobx'
import { expect, onTestFinished, test, vi } from 'vitest'
import { PageActions, PageContext } from '../layout/container/PageActions'
import { PageFooter } from '../layout/container/PageFooter'
import type { WidgetStore } from '../layout/store/WidgetStore'
import { useReload } from './useReload'

test('the foot of a page waits for its widgets, and a new layout repeats only what has failed', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  // With deep off the box compares by identity, so each new empty object counts as a change.
  const head = observable.box({}, { deep: false })
  const store = {
    widgetList: [],
    get headerInfoObj() {
      return head.get()
    }
  } as unknown as WidgetStore
  let answer = (_isLoaded: boolean) => {}
  const load = vi.fn(
    () =>
      new Promise<boolean>((resolve) => {
        // Each load replaces answer, so it always settles the latest one.
        answer = resolve
      })
  )
  const Widget = () => {
    useReload(load)
    return null
  }
  render(
    <PageContext value={new PageActions(store, () => {})}>
      <Widget />
      <PageFooter store={store} />
    </PageContext>
  )
  const newLayout = () => runInAction(() => head.set({}))
  // The failed first load is repeated, making two; the second succeeds, so the next head leaves
  // the count at two.
  for (const [isLoaded, loads] of [
    [false, 2],
    [true, 2]
  ] as const) {
    expect(screen.queryByText('没有更多内容')).toBeNull()
    await act(async () => answer(isLoaded))
    expect(screen.getByText('没有更多内容')).toBeTruthy()
    newLayout()
    await act(() => vi.runAllTimersAsync())
    expect(load).toHaveBeenCalledTimes(loads)
  }
})
