/*
 * Drives useDeadline with made-up replies under a fake clock and counts the calls. Each reply
 * carries the phone's time of its arrival, so the wait is the server's remaining time from that
 * moment on.
 */
import { renderHook } from '@testing-library/react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { useDeadline } from './useDeadline'

test('the end is told on the server’s millisecond, once for each reply that still lies before it', () => {
  vi.useFakeTimers({ now: 900_000 })
  onTestFinished(() => void vi.useRealTimers())
  const onTimerEnd = vi.fn()
  const reply = (serviceTime: number) => ({ endTime: 10_000, serviceTime, localTime: Date.now(), onTimerEnd })
  const endsAfter = (milliseconds: number) => {
    onTimerEnd.mockClear()
    vi.advanceTimersByTime(milliseconds)
    return onTimerEnd.mock.calls.length
  }
  const { rerender, unmount } = renderHook(useDeadline, { initialProps: reply(7500) })
  // 10,000 - 7500 leaves 2500 ms: silent at 2499, told at 2500, and not repeated.
  expect([2499, 1, 5000].map(endsAfter)).toEqual([0, 1, 0])
  rerender(reply(9700))
  expect([299, 1, 5000].map(endsAfter)).toEqual([0, 1, 0])
  // A reply exactly at the end starts no timer.
  rerender(reply(10_000))
  expect(endsAfter(5000)).toBe(0)
  rerender(reply(9000))
  unmount()
  expect(endsAfter(5000)).toBe(0)
})
