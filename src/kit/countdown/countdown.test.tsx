import { act, render } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { TimeUtil } from '../../foundation/util/TimeUtil'
import { reportAppState } from '../../toolkit/appState'
import { CountDownBoxes } from './CountDownBoxes'
import { CountDownDigits } from './CountDownDigits'
import { CountdownTimer } from './CountdownTimer'

const SECOND = 1000
const HOUR = 3600 * SECOND
/** The server's clock is an hour ahead of the phone's. */
const LOCAL = Date.UTC(2026, 0, 1)
const SERVER = LOCAL + HOUR

beforeEach(() => {
  vi.useFakeTimers({ now: LOCAL })
  return () => vi.useRealTimers()
})
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))

const until = (left: number) => ({ endTime: SERVER + left, serviceTime: SERVER, localTime: LOCAL })

test.each([
  ['a day, an hour, a minute and a second', 25 * HOUR + 61 * SECOND, '1天01:01:01'],
  ['less than a minute', 59 * SECOND, '00:00:59'],
  ['nothing', -HOUR, '00:00:00']
])('both boxed countdowns show %s', (_name, left, shown) => {
  for (const Countdown of [CountDownBoxes, CountDownDigits])
    expect(render(<Countdown {...until(left)} />).container.textContent).toBe(shown)
})

test('a countdown reports its end, and one that was over from the start reports it twice', async () => {
  const [end, over] = [vi.fn(), vi.fn()]
  render(<CountDownBoxes {...until(2 * SECOND)} onTimerEnd={end} />)
  render(<CountDownBoxes {...until(0)} onTimerEnd={over} />)
  expect([end, over].map((heard) => heard.mock.calls.length)).toEqual([0, 1])
  await pass(5 * SECOND)
  expect([end, over].map((heard) => heard.mock.calls.length)).toEqual([1, 2])
})

test('after a new end and a while in the background it agrees with the server', async () => {
  TimeUtil.injectTimestampFunc(async () => SERVER + 600 * SECOND)
  const { container, rerender, unmount } = render(<CountDownDigits {...until(HOUR)} />)
  rerender(<CountDownDigits {...until(2 * HOUR)} />)
  expect(container.textContent).toBe('02:00:00')

  reportAppState('background')
  reportAppState('active')
  await pass(0)
  expect(container.textContent).toBe('01:50:00')
  unmount()
  expect(vi.getTimerCount()).toBe(0)
})

test('a timer draws nothing in its last second and tells its end a second late, unless its screen has gone', async () => {
  const end = vi.fn()
  const draw = (milliseconds: number, dataIsCached = false) => (
    <CountdownTimer {...{ milliseconds, dataIsCached }} onInterval={({ m, s }) => `${m}:${s}`} onTimeEnd={end} />
  )
  const { container, rerender, unmount } = render(draw(1500))
  expect(container.textContent).toBe('0:1')
  await pass(SECOND)
  expect(container.textContent).toBe('')

  rerender(draw(61 * SECOND))
  expect(container.textContent).toBe('1:1')
  rerender(draw(0))
  expect(container.textContent).toBe('')
  await pass(62 * SECOND)
  expect(end).not.toHaveBeenCalled()
  await pass(SECOND)
  expect(end).toHaveBeenCalledTimes(1)

  rerender(draw(500))
  await pass(SECOND)
  unmount()
  await pass(SECOND)
  expect(end).toHaveBeenCalledTimes(1)
  expect(render(draw(5000, true)).container.textContent).toBe('')
})
