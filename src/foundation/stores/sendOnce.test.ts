/*
 * Checks how long, for whom and for which things `sendOnce` remembers a request whose reply was
 * lost. `attempt` sends one thing and tells whether it went out or the question came up instead;
 * the clock and the user are changed between attempts.
 */
import { expect, test, vi } from 'vitest'
import { startShop } from '../../../simulator/renderScene'
import { loginStore } from '../../shell/login/loginStore'
import { type Outcome, readOutcome } from '../net/outcome'
import { sendOnce } from './sendOnce'

const MINUTE = 60 * 1000
const lost = readOutcome(null)
const done = readOutcome({ code: 100, result: null })

/** Answers what was asked instead, or that it was sent. */
async function attempt(thing: string, reply: Outcome | Promise<Outcome> = done) {
  // The mocked box is never answered, so the question neither clears the mark nor sends again.
  const ask = vi.spyOn(globalThis, 'myAlert').mockReturnValue()
  const way = { text: '', open: () => {}, send: () => {} }
  const outcome = await sendOnce([thing], async () => reply, { message: 'again?', look: way, again: way })
  return outcome ? 'sent' : ask.mock.lastCall?.[0]
}

test('what may have been done is asked about for half an hour, whatever else is done meanwhile, and only with its user', async () => {
  const { host } = await startShop()
  await attempt('a', lost)
  vi.setSystemTime(Date.now() + 20 * MINUTE)
  // The clear answer for `b` removes only the mark of `b`; the one of `a` is 20 of its 30 minutes
  // old.
  expect([await attempt('b'), await attempt('a')]).toEqual(['sent', 'again?'])

  // The mark is stored under the user's code, so the second user isn't asked, and the first still
  // is after coming back.
  host.change({ userId: '10002' })
  await loginStore.checkLogin()
  expect(await attempt('a')).toBe('sent')
  host.change({ userId: '10001' })
  await loginStore.checkLogin()
  expect(await attempt('a')).toBe('again?')

  // 20 and 11 minutes make 31, just past the lifetime of the mark.
  vi.setSystemTime(Date.now() + 11 * MINUTE)
  expect(await attempt('a')).toBe('sent')
})

test('two that are sent side by side are both remembered', async () => {
  await startShop()
  await Promise.all([attempt('a', lost), attempt('b', lost)])
  expect([await attempt('a'), await attempt('b')]).toEqual(['again?', 'again?'])
})
