/*
 * Checks when a video is drawn at all, and how a countdown moves between running and over.
 */
import { act, render, screen } from '@testing-library/react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { CountDownWidget } from './CountDownWidget'
import { VideoWidget } from './VideoWidget'

const video = { id: 'a', videoUrl: 'a.mp4', playType: 1, aspectRatio: 2, videoWidth: 710, videoHeight: 355 }

// Each row changes one thing in a video that is otherwise drawn.
test.each([
  [{}, true],
  [{ aspectRatio: undefined }, false],
  [{ aspectRatio: Number.POSITIVE_INFINITY }, false],
  [{ aspectRatio: -2 }, false],
  [{ playType: 3 }, false]
])('a video with %o is drawn: %s', (change, isDrawn) => {
  const { container } = render(<VideoWidget {...video} {...change} />)
  expect(container.hasChildNodes()).toBe(isDrawn)
})

test('a countdown gives way to its last picture or to nothing, and runs again for a later end', () => {
  // Has to come before the first Date.now, so that the end time and the timers follow the same
  // false clock.
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const times = { endTime: Date.now() + 3000, countingImg: 'counting.png' }
  const { container, rerender } = render(<CountDownWidget {...times} endImg="over.png" />)
  const shown = () => [container.querySelector('img')?.getAttribute('src'), screen.queryByRole('timer') !== null]
  expect(shown()).toEqual(['counting.png', true])
  // Goes 1000 past the end. Within act, the drawing that the timer asks for is done before the
  // next check.
  act(() => vi.advanceTimersByTime(4000))
  expect(shown()).toEqual(['over.png', false])
  rerender(<CountDownWidget {...times} />)
  expect(shown()).toEqual([undefined, false])
  // The clock now stands 4000 after the start, and the new end is a minute later than that.
  rerender(<CountDownWidget {...times} endTime={Date.now() + 60_000} />)
  expect(shown()).toEqual(['counting.png', true])
})
