/*
 * Pins how host answers are read, as records or as JSON text, and how a message switch is derived
 * from them.
 */
import { expect, test } from 'vitest'
import { parseHostRecord, wantsMessages } from './parseHostRecord'

// The text "null" parses without an error and typeof calls the result an object, so it needs its
// own check.
test.each([
  ['a record', { a: 1 }, { a: 1 }],
  ['its JSON text', '{"a":1}', { a: 1 }],
  ['no JSON', '{', undefined],
  ['a text that is no record', '"a"', undefined],
  ['null', 'null', undefined]
])('the host hands over %s', (_name, answer, expected) => expect(parseHostRecord(answer)).toEqual(expected))

// Text within text is parsed twice, once for each level. toBe keeps a refusal (false) apart from a
// missing answer (undefined).
test.each([
  ['both switches on', { mainSwitch: true, itemSettings: { serviceMessage: true } }, true],
  ['texts within text', '{"mainSwitch":true,"itemSettings":"{\\"serviceMessage\\":true}"}', true],
  ['the main switch off', { mainSwitch: false, itemSettings: { serviceMessage: true } }, false],
  ['another kind only', { mainSwitch: true, itemSettings: { campaginMessage: true } }, false],
  ['no answer', undefined, undefined]
])('whether service messages are wanted: %s', (_name, answer, expected) =>
  expect(wantsMessages(answer, 'serviceMessage')).toBe(expected)
)
