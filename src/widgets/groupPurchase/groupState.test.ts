/*
 * Checks the state and the text of a group purchase at the edges of its time span and of the
 * count.
 */
import { expect, test } from 'vitest'
import { groupInfoText, groupStateOf } from './groupState'

test.each([
  [100, 7, 'NOT_STARTED', '3人团·即将开团'],
  [101, 0, 'BEGIN', '3人团'],
  [199, 9999, 'BEGIN', '3人团·已拼9999件'],
  [200, 10_000, 'END', '3人团·已拼1万+件'],
  [300, 25_000, 'END', '3人团·已拼2万+件']
])('stamped at %i with %i bought, a campaign from 100 to 200 is %s', (stampedAt, joinedCounts, state, text) => {
  const status = { campaignId: 1, beginTime: 100, endTime: 200, stampedAt, joinedCounts }
  expect([groupStateOf(status), groupInfoText('3人团', status)]).toEqual([state, text])
  // Without an end time a campaign that has begun stays open, so just the END rows change.
  expect(groupStateOf({ ...status, endTime: null })).toBe(state === 'END' ? 'BEGIN' : state)
})
