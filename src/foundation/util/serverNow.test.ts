/*
 * Moves the phone's two clocks together or apart and checks that `serverNow` keeps to what the
 * replies told. The steps of the first test build on each other, so their order matters.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { noteServerTime, serverNow, thisMoment } from './serverNow'

const SECOND = 1000
const HOUR = 3600 * SECOND

// The module keeps the last reply's clock. After the reset a dynamic import gets a fresh copy that
// has heard nothing.
beforeEach(() => {
  vi.resetModules()
  vi.useFakeTimers({ now: Date.UTC(2030, 0), toFake: ['Date', 'performance', 'setTimeout'] })
  return () => void vi.useRealTimers()
})
const pass = (time: number) => vi.advanceTimersByTime(time)
/**
 * Moves `Date` alone; `performance` stays, as it may during sleep.
 */
const setPhone = (by: number) => vi.setSystemTime(Date.now() + by)

test('the server’s time runs on, whatever becomes of the phone’s clock', () => {
  expect(serverNow()).toBe(Date.now())

  const start = Date.UTC(2026, 0)
  noteServerTime(start)
  pass(SECOND)
  expect(serverNow() - start).toBe(SECOND)

  setPhone(-24 * HOUR)
  pass(SECOND)
  expect(serverNow() - start).toBe(2 * SECOND)
  // One millisecond ahead of the running clock, so it is accepted and both clocks are read afresh.
  // Otherwise the 24 hours set back would swallow the 8 hours of sleep below.
  noteServerTime(start + 2 * SECOND + 1)

  // Only the phone's clock runs on while it sleeps. A reply that waited meanwhile brings an old time.
  const [asked, askedAt] = [serverNow(), thisMoment()]
  setPhone(8 * HOUR)
  noteServerTime(asked, askedAt)
  expect(serverNow() - asked).toBe(8 * HOUR)

  setPhone(24 * HOUR)
  // This request left just now, so being 24 hours late can't be blamed on the way: the reply wins.
  noteServerTime(asked + 8 * HOUR)
  expect(serverNow() - asked).toBe(8 * HOUR)

  for (const nonsense of [undefined, Number.NaN, 1_767_225_600, '2026-01-01']) noteServerTime(nonsense)
  expect(serverNow() - asked).toBe(8 * HOUR)
})

test.each([
  ['ahead', 24 * HOUR],
  ['behind', -24 * HOUR]
])('of the first replies on a phone that is %s a slow one brings no old time', async (_name, by) => {
  const clock = await import('./serverNow')
  const server = Date.now() - by
  const askedAt = clock.thisMoment()
  pass(SECOND)
  clock.noteServerTime(server + SECOND, askedAt)
  pass(20 * SECOND)
  // The clock is 20 seconds past this reply, but 21 have gone by since the request, so the reply
  // is merely old and the clock stays.
  clock.noteServerTime(server + SECOND, askedAt)
  expect(clock.serverNow() - server).toBe(21 * SECOND)
})
