/*
 * Checks how a text is cut into runs; brackets around the typed ones let a single string show
 * every boundary.
 */
import { expect, test } from 'vitest'
import { matchedRuns } from './MatchedText'

test.each([
  ['冰箱 冰柜', '箱冰', '[冰箱] [冰]柜'],
  ['Air 空调', 'ai', 'A[i]r 空调'],
  ['😀😁', '😁', '😀[😁]'],
  ['冰箱', '', '冰箱']
])('in "%s" the typed "%s" marks %s', (text, keyword, expected) => {
  const runs = matchedRuns(text, keyword).map((run) => (run.isTyped ? `[${run.text}]` : run.text))
  expect(runs.join('')).toBe(expected)
})
