import { expect, onTestFinished, test, vi } from 'vitest'
import { noteServerTime, serverNow } from './serverNow'

const SECOND = 1000
const HOUR = 3600 * SECOND

test('the server’s time runs on, whatever becomes of the phone’s clock', () => {
  vi.useFakeTimers({ now: Date.UTC(2030, 0), toFake: ['Date', 'performance', 'setTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  const pass = (time: number) => vi.advanceTimersByTime(time)
  const setPhone = (by: number) => vi.setSystemTime(Date.now() + by)
  expect(serverNow()).toBe(Date.now())

  const start = Date.UTC(2026, 0)
  noteServerTime(start)
  pass(SECOND)
  expect(serverNow() - start).toBe(SECOND)

  setPhone(-24 * HOUR)
  pass(SECOND)
  expect(serverNow() - start).toBe(2 * SECOND)
  noteServerTime(start + 2 * SECOND + 1)

  // Only the phone's clock runs on while it sleeps. A reply that waited meanwhile brings an old time.
  const asked = serverNow()
  setPhone(8 * HOUR)
  noteServerTime(asked, asked)
  expect(serverNow() - asked).toBe(8 * HOUR)

  setPhone(24 * HOUR)
  noteServerTime(asked + 8 * HOUR)
  expect(serverNow() - asked).toBe(8 * HOUR)

  for (const nonsense of [undefined, Number.NaN, 1_767_225_600, '2026-01-01']) noteServerTime(nonsense)
  expect(serverNow() - asked).toBe(8 * HOUR)
})
