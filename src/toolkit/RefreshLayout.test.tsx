/*
 * Plays a pull, a release and an unmount on fake timers, and checks after each one which offset
 * and release flag the owner heard last.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { RefreshLayout } from './RefreshLayout'

test('the owner learns whether a finger holds the pull, and that it is over when the layout goes', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const told = vi.fn()
  const { container, unmount } = render(
    <RefreshLayout onRefresh={() => {}} onRefreshHeaderOffsetChange={told}>
      <div style={{ overflowY: 'auto' }}>列表</div>
    </RefreshLayout>
  )
  Object.assign(container.firstElementChild as Element, { setPointerCapture: () => {} })
  const list = screen.getByText('列表')
  const finger = (clientY: number) => ({ isPrimary: true, clientX: 0, clientY })
  fireEvent.pointerDown(list, finger(0))
  for (const y of [10, 410]) fireEvent.pointerMove(list, finger(y))
  const [furthest, isReleased] = told.mock.lastCall ?? []
  expect([furthest > 0, isReleased]).toEqual([true, false])

  fireEvent.pointerUp(list, finger(410))
  // The glide takes 200 ms, so it is over by now. Nobody calls `stopRefresh`, which leaves the
  // header open at its refresh height.
  act(() => vi.advanceTimersByTime(300))
  expect(told.mock.lastCall).toEqual([expect.toSatisfy((offset) => offset > 0 && offset < furthest), true])
  unmount()
  // The last offset told wasn't 0, so the layout's cleanup reports the closing itself.
  expect(told.mock.lastCall).toEqual([0, true])
})
