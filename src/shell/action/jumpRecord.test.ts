/*
 * Pins down what `readJumpRecord` gets out of JSON text: the action inside `link`, or undefined
 * for unreadable input.
 */
import { expect, test } from 'vitest'
import { readJumpRecord } from './jumpRecord'

const action = { actionID: 102016, skuId: 7 }

// The third value is the result with `orItself`, where a record that is itself an action counts
// too.
test.each([
  [JSON.stringify({ link: JSON.stringify(action) }), action, action],
  [JSON.stringify(action), undefined, action],
  ['{"link":"{broken"}', undefined, undefined],
  ['{"link":"7"}', undefined, undefined],
  ['{broken', undefined, undefined],
  ['null', undefined, undefined],
  ['[]', undefined, undefined],
  [undefined, undefined, undefined]
])('%s', (text, target, withItself) => {
  expect(readJumpRecord(text)).toEqual(target)
  expect(readJumpRecord(text, { orItself: true })).toEqual(withItself)
})
