/*
 * Drives the attribution reporter from matching the device to reporting, with the HTTP client's
 * `get` replaced by a scripted one. Each test gets a fresh instance through `start`, which plays
 * out the match made at construction and notes each request as 'match' or as its action number.
 * The fake timers also move the clock, which decides when a match has grown too old.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { HostModule } from '../../toolkit/hostModules'

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(console, 'debug').mockImplementation(() => {})
})
afterEach(() => vi.useRealTimers())

const settle = () => vi.advanceTimersByTimeAsync(0)
const phone = { oaid: 'o1', imei: '8600' }
const refused = { mobBaseRes: { code: 500, desc: '', result: null } }
const matched = (result: object) => ({ mobBaseRes: { code: 100, desc: '', result } })

/** A freshly started shop on a device with these identifiers. What it tells the service is noted in order. */
async function start(identifiers: Partial<HostModule>, ...answers: unknown[]) {
  // The reporter is one instance, built on import, and reads the device while it is built. So the
  // old modules are dropped, and the identifiers and the spy are in place before its import.
  vi.resetModules()
  const { NativeModules } = await import('../../toolkit/hostModules')
  NativeModules.DEZoduROR = identifiers as HostModule
  const { httpClient } = await import('../../foundation/net/httpClient')
  const { ApiCatalog } = await import('../../foundation/net/ApiCatalog')
  const { reportAppState } = await import('../../toolkit/appState')
  const told: unknown[] = []
  vi.spyOn(httpClient, 'get').mockImplementation(async (url, query) => {
    const isMatch = url === ApiCatalog.JUDGE_ADAPTDEVICE
    told.push(isMatch ? 'match' : query?.actionType)
    const answer = isMatch ? answers.shift() : 'noted'
    // An `undefined` among the answers, or a list that has run out, makes the request fail.
    if (answer === undefined) throw new Error('offline')
    return answer as never
  })
  const { adAttributionReporter } = await import('./adAttributionReporter')
  await settle()
  return {
    heard: () => told.splice(0),
    async report(callback?: () => void) {
      adAttributionReporter.handleLogReport(179, callback)
      await settle()
    },
    async leaveFor(milliseconds: number) {
      reportAppState('background')
      await vi.advanceTimersByTimeAsync(milliseconds)
      reportAppState('active')
    }
  }
}

test('a device without identifiers for advertisements tells nothing', async () => {
  const { heard, report } = await start({ idfa: '00000000-0000-0000-0000-000000000000', oaid: '' })
  await report()
  expect(heard()).toEqual([])
})

test('a matched device reports its first start and second day once, and then what the shopper does', async () => {
  const { heard, report } = await start(phone, matched({ matchRes: 1, activeRes: 1, secondStayRes: 1 }))
  expect(heard()).toEqual(['match', 0, 6])
  const callback = vi.fn()
  await report(callback)
  expect(heard()).toEqual([179])
  expect(callback).toHaveBeenCalledExactlyOnceWith('noted')
})

test('a device that no advertisement brought reports nothing', async () => {
  const { heard, report } = await start(phone, matched({ matchRes: 0, activeRes: 1 }))
  const callback = vi.fn()
  await report(callback)
  expect(heard()).toEqual(['match'])
  expect(callback).not.toHaveBeenCalled()
})

test('a device is matched anew after failures and after more than 20 seconds in the background', async () => {
  const yes = matched({ matchRes: 1 })
  // The match at the start fails, the first report gets a refusal and sends no action, the second
  // is matched and sends 179. The last answer is left for the rematch.
  const { heard, report, leaveFor } = await start(phone, undefined, refused, yes, yes)
  await report()
  await report()
  expect(heard()).toEqual(['match', 'match', 'match', 179])
  await leaveFor(20_000)
  await report()
  expect(heard()).toEqual([179])
  // Exactly 20,000 ms kept the match, one more does not. Coming back only marks it as old; the
  // request waits for the next report.
  await leaveFor(20_001)
  expect(heard()).toEqual([])
  await report()
  expect(heard()).toEqual(['match', 179])
})
