/*
 * Checks that `outcomeOf` sorts replies into a result, a refusal or no reply, whether the code
 * stands in an envelope or in the flat reply. Rows name only the fields that matter, since
 * `toMatchObject` ignores the rest.
 */
import { expect, test } from 'vitest'
import type { ServerReply } from '../types'
import { outcomeOf } from './outcome'

const refusal = { mobBaseRes: { code: 500, desc: '已售罄', result: 7 } }

// The first result is 0, so success has to depend on the code and not on a truthy result.
test.each([
  ['a result', { mobBaseRes: { code: 100, result: 0 } }, { kind: 'result', ok: true, result: 0 }],
  ['a flat result', { code: 100, result: [1] }, { kind: 'result', ok: true, result: [1] }],
  ['fields beside the code', { mobBaseRes: { code: 100, now: 5 } }, { ok: true, envelope: { now: 5 } }],
  ['a refusal', refusal, { kind: 'refusal', ok: false, code: 500, desc: '已售罄', error: refusal }],
  ['a flat refusal whose words are no text', { code: 1, desc: { zh: '错' } }, { kind: 'refusal', desc: undefined }],
  ['a reply without a code', { result: 1 }, { kind: 'noReply', ok: false }],
  ['an envelope that is no record', { mobBaseRes: 7 }, { kind: 'noReply', ok: false }],
  ['nothing', null, { kind: 'noReply', ok: false, error: new Error('no reply') }]
])('%s', async (_name, reply, expected) => {
  const outcome = await outcomeOf(Promise.resolve(reply as ServerReply | null))
  expect(outcome).toMatchObject(expected)
  // `refusal` carries a result of 7, which must not come through.
  if (!outcome.ok) expect(outcome.result).toBeUndefined()
})

test('a call that fails on its way does not reject', async () => {
  const error = new Error('offline')
  expect(await outcomeOf(Promise.reject(error))).toEqual({ kind: 'noReply', ok: false, error })
})
