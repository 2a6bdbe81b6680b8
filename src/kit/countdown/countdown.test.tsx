/*
 * Mounts the countdown components under fake timers and compares their text and the number of end
 * calls with figures worked out by hand. The phone starts at LOCAL and the server an hour later,
 * and ends are given relative to SERVER, so counting by the phone's clock would show an hour too
 * much. Within a test time adds up: each step starts where the last pass left the clock.
 */
import { act, render } from '@testing-library/react'
import type { PropsWithChildren } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { EventNames } from '../../foundation/bridge/EventNames'
import { noteServerTime } from '../../foundation/util/serverNow'
import { type PageLife, PageLifeEnums, PageTimeStampContext } from '../../shell/page/PageLifeComponent'
import { deviceEvents } from '../../toolkit/events'
import { CountDownBoxes } from './CountDownBoxes'
import { CountDownDigits } from './CountDownDigits'
import { CountdownTimer } from './CountdownTimer'

const SECOND = 1000
const HOUR = 3600 * SECOND
/** The server's clock is an hour ahead of the phone's. */
const LOCAL = Date.UTC(2026, 0, 1)
const SERVER = LOCAL + HOUR

// The fake time must be set first, because the server's time is noted against the phone's clock of
// that moment. The returned function runs after each test.
beforeEach(() => {
  vi.useFakeTimers({ now: LOCAL })
  noteServerTime(SERVER)
  return () => vi.useRealTimers()
})
/**
 * The act wrapper lets React apply the state set by the ticks before the text is read.
 */
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))

const until = (left: number) => ({ endTime: SERVER + left })

test.each([
  ['a day, an hour, a minute and a second', 25 * HOUR + 61 * SECOND, '1天01:01:01'],
  ['less than a minute', 59 * SECOND, '00:00:59'],
  ['nothing', -HOUR, '00:00:00']
])('both boxed countdowns show %s', (_name, left, shown) => {
  // Both are mounted at the same moment, so they must agree to the second; a time already past
  // stops at zero and shows no day.
  for (const Countdown of [CountDownBoxes, CountDownDigits])
    expect(render(<Countdown {...until(left)} />).container.textContent).toBe(shown)
})

test('the end is told once when it has come, and a second later where that was so from the start', async () => {
  const [end, over, never] = [vi.fn(), vi.fn(), vi.fn()]
  render(<CountDownBoxes {...until(1500)} onTimerEnd={end} />)
  render(<CountDownBoxes {...until(0)} onTimerEnd={over} />)
  // Without an end time the hook's effect returns early, so nothing ever calls this one.
  render(<CountDownBoxes onTimerEnd={never} />)
  const told = () => [end, over, never].map((heard) => heard.mock.calls.length)
  await pass(999)
  expect(told()).toEqual([0, 0, 0])
  // 1499 ms have passed: the first end is still 1 ms away, while the one that was over from the
  // start has had its second.
  await pass(500)
  expect(told()).toEqual([0, 1, 0])
  // Five more seconds show that neither end is told again.
  await pass(5 * SECOND)
  expect(told()).toEqual([1, 1, 0])
})

test('it follows a new end and every later reply, and is over at once when the phone wakes after the end', async () => {
  const end = vi.fn()
  const { container, rerender, unmount } = render(<CountDownDigits {...until(HOUR)} onTimerEnd={end} />)
  rerender(<CountDownDigits {...until(2 * HOUR)} onTimerEnd={end} />)
  expect(container.textContent).toBe('02:00:00')

  // The phone's time hasn't moved, so the server's clock jumps ten minutes: 7200 - 600 - 1 = 6599
  // seconds, which is 01:49:59 after the next tick.
  noteServerTime(SERVER + 600 * SECOND)
  await pass(SECOND)
  expect(container.textContent).toBe('01:49:59')

  // This run has already counted, so the tick that finds the end also tells it, without the extra
  // second.
  vi.setSystemTime(LOCAL + 8 * HOUR)
  await pass(SECOND)
  expect([container.textContent, end.mock.calls.length]).toEqual(['00:00:00', 1])
  unmount()
  expect(vi.getTimerCount()).toBe(0)
})

test('a timer draws nothing in its last second and tells its end a second late, unless its screen has gone', async () => {
  const end = vi.fn()
  const draw = (left: number) => (
    <CountdownTimer {...until(left)} onInterval={({ m, s }) => `${m}:${s}`} onTimeEnd={end} />
  )
  // 2000 ms are two seconds and are drawn; one second later only one is left, which counts as the
  // last.
  const { container, rerender, unmount } = render(draw(2000))
  expect(container.textContent).toBe('0:2')
  await pass(SECOND)
  expect(container.textContent).toBe('')

  // One second has gone, so 61 are left. The new end also replaces the first one, which therefore
  // is never told.
  rerender(draw(62 * SECOND))
  expect(container.textContent).toBe('1:1')
  // Now exactly at the end: nothing is drawn any more, but the call waits for the added second.
  await pass(61 * SECOND)
  expect([container.textContent, end.mock.calls.length]).toEqual(['', 0])
  await pass(SECOND)
  expect(end).toHaveBeenCalledTimes(1)

  // This end would be told two seconds from now, but unmounting clears the timer.
  rerender(draw(64 * SECOND))
  unmount()
  await pass(5 * SECOND)
  expect(end).toHaveBeenCalledTimes(1)
})

/**
 * The number in the context and the one in the events have to match, since it ties an event to its
 * page.
 */
const Page = ({ children }: PropsWithChildren) => <PageTimeStampContext value={7}>{children}</PageTimeStampContext>
const take = (type: PageLife) => act(async () => deviceEvents.emit(EventNames.PAGE_LIFE, { time: 7, type }))

test('it rests while its page is hidden, and tells an end of that time once, after the return', async () => {
  const end = vi.fn()
  const { container } = render(<CountDownDigits {...until(HOUR)} onTimerEnd={end} />, { wrapper: Page })
  await take(PageLifeEnums.ON_HIDE)
  expect(vi.getTimerCount()).toBe(0)
  // No tick runs in these ten minutes; the time is worked out from the clock on the return, so 50
  // minutes are left.
  await pass(600 * SECOND)
  await take(PageLifeEnums.ON_LATER_SHOW)
  expect(container.textContent).toBe('00:50:00')

  await take(PageLifeEnums.ON_HIDE)
  await pass(HOUR)
  expect(end).not.toHaveBeenCalled()
  await take(PageLifeEnums.ON_LATER_SHOW)
  // The first value after a return never tells the end, even at zero. It follows with the next
  // tick.
  expect([container.textContent, end.mock.calls.length]).toEqual(['00:00:00', 0])
  await pass(5 * SECOND)
  // Hiding and showing starts a new run, but the told end is kept in a ref across runs, so it
  // isn't told again.
  await take(PageLifeEnums.ON_HIDE)
  await take(PageLifeEnums.ON_LATER_SHOW)
  await pass(5 * SECOND)
  expect(end).toHaveBeenCalledTimes(1)
})

test('it counts on once a reply says that the phone’s clock was ahead', async () => {
  const end = vi.fn()
  const { container } = render(<CountDownDigits {...until(HOUR)} onTimerEnd={end} />)
  vi.setSystemTime(LOCAL + 24 * HOUR)
  await pass(5 * SECOND)
  expect(container.textContent).toBe('00:00:00')

  // The reply puts the server 5 seconds after the start, before the end that was already told.
  // That forgets the telling and starts the count again at 3600 - 5 = 3595 seconds.
  act(() => noteServerTime(SERVER + 5 * SECOND))
  expect([container.textContent, end.mock.calls.length]).toEqual(['00:59:55', 1])
  await pass(HOUR)
  expect(end).toHaveBeenCalledTimes(2)
})

/** The servers' clocks differ by five seconds. */
const hearBoth = (since = 0) =>
  act(() => {
    // The slower server speaks first, so the later reply moves the clock forward again. A count
    // that followed it would end at once.
    for (const seconds of [5, 10]) noteServerTime(SERVER + since + seconds * SECOND)
  })

test('an end that was early for one of two servers is told once more, when it has come there too', async () => {
  const end = vi.fn()
  render(<CountDownDigits {...until(10 * SECOND)} onTimerEnd={end} />)
  await pass(10 * SECOND)
  // The end was told at 10 seconds, but one server is only at 5. The count goes on by that slower
  // clock and has about five seconds to go.
  hearBoth()
  await pass(4 * SECOND)
  expect(end).toHaveBeenCalledTimes(1)
  await pass(HOUR)
  // By now even the slower server is far past the end, so this second setback must not open it
  // again.
  hearBoth(HOUR)
  await pass(HOUR)
  expect(end).toHaveBeenCalledTimes(2)
})

test('an end that was early is told again after the return, if the page was hidden meanwhile', async () => {
  const end = vi.fn()
  render(<CountDownDigits {...until(10 * SECOND)} onTimerEnd={end} />, { wrapper: Page })
  await pass(10 * SECOND)
  await take(PageLifeEnums.ON_HIDE)
  // While hidden, the setback only forgets that the end was told. Counting starts with the return,
  // which finds the end reached and tells it a second later.
  hearBoth()
  await take(PageLifeEnums.ON_LATER_SHOW)
  await pass(HOUR)
  expect(end).toHaveBeenCalledTimes(2)
})
