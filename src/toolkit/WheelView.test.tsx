/*
 * Drives the wheel through scroll and touch events under fake timers, to check when it reports an
 * entry and when it takes its owner's position. `turn` sets the scroll position before it fires
 * the event, because the wheel reads its row from there.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { WheelView } from './WheelView'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

const entries = (count: number) => Array.from({ length: count }, (_none, key) => ({ key, value: `row ${key}` }))
const wait = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds))
const wheel = () => screen.getByRole('spinbutton')
/**
 * Has to match the wheel's default row height, or a turn to row 5 at 220 would count as another
 * row.
 */
const ROW_HEIGHT = 44

function turn(row: number) {
  wheel().scrollTop = row * ROW_HEIGHT
  fireEvent.scroll(wheel())
}

test('a wheel reports an entry once, when neither finger nor momentum moves it', () => {
  const reported = vi.fn()
  function Owner() {
    const [index, setIndex] = useState(2)
    return (
      <WheelView
        data={entries(20_000)}
        activeIndex={index}
        onActiveChange={(next) => {
          reported(next)
          setIndex(next)
        }}
      />
    )
  }
  render(<Owner />)
  expect(wheel().scrollTop).toBe(2 * ROW_HEIGHT)
  fireEvent.touchStart(wheel())
  turn(5)
  wait(1000)
  expect(reported).not.toHaveBeenCalled()
  fireEvent.touchEnd(wheel())
  wait(119)
  turn(19_990)
  wait(120)
  // The same position as the recorded rest, so no timer starts and nothing is reported twice.
  turn(19_990)
  wait(1000)
  expect(reported.mock.calls).toEqual([[19_990]])
  screen.getByText('row 19990')
})

test('new entries put a resting wheel where its owner says, and leave a turning one alone', () => {
  const reported = vi.fn()
  const draw = (count: number, index: number) => (
    <WheelView data={entries(count)} activeIndex={index} onActiveChange={reported} />
  )
  const { rerender } = render(draw(31, 30))
  rerender(draw(28, 27))
  fireEvent.scroll(wheel())
  wait(1000)
  expect([wheel().scrollTop, reported.mock.calls]).toEqual([27 * ROW_HEIGHT, []])

  turn(10)
  rerender(draw(12, 11))
  expect(wheel().scrollTop).toBe(10 * ROW_HEIGHT)
  wait(120)
  expect(reported.mock.calls).toEqual([[10]])

  rerender(draw(12, 10))
  // Moved to 220 before any scroll event, while the rest is still 440: the redraw with an
  // unchanged place must leave it there.
  wheel().scrollTop = 5 * ROW_HEIGHT
  rerender(draw(12, 10))
  fireEvent.scroll(wheel())
  wait(120)
  expect(reported.mock.calls).toEqual([[10], [5]])
})
