/*
 * Runs the feed on a fake clock against a source that answers without delay, and checks when
 * winners show, when each list is asked for again and what a stop prevents. Each wait counts from
 * the step before, so changing one shifts those after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ParticipantFeed, type ParticipantSource, participantStatus } from './ParticipantFeed'
import type { Participant } from './ParticipantInfoHandler'

const { VIEWING, WON } = participantStatus
const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds)

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/**
 * Both lists get the same users. `asked` gives the number of calls, viewers first and winners
 * second.
 */
function feedOf(users: Participant[], more?: Partial<ParticipantSource>) {
  const ask = vi.fn(async (_status: number) => ({ kind: 'result', ok: true, result: users }))
  const feed = new ParticipantFeed({ ask, winnerSuffix: ' 中了', ...more })
  const asked = () => [VIEWING, WON].map((list) => ask.mock.calls.filter(([status]) => status === list).length)
  return { feed, asked }
}

test('winners come a minute apart and are then asked for again, also after a restart', async () => {
  const { feed, asked } = feedOf([{ nickname: '甲', headImg: 'a.png' }, { nickname: '乙' }])
  const shown = () => [feed.winnerData[0]?.suffixStr, feed.progress.read()]
  feed.initData()
  await pass(1000)
  feed.initData()
  await pass(2000)
  expect([feed.viewerData, ...shown()]).toEqual([['a.png'], '甲 中了', 1])
  // The clock is now at 70,400 ms. The second winner took over at 8,500, the next round began at
  // 68,500, and the line enters at 70,500, so `progress` is still 0.
  await pass(5500 + 61_900)
  expect(shown()).toEqual(['乙 中了', 0])
  await pass(2100)
  expect(shown()).toEqual(['乙 中了', 1])
  await pass(5500 + 59_000)
  expect(asked()).toEqual([2, 2])
  await pass(1100)
  expect(asked()).toEqual([2, 3])
  await pass(170_000)
  expect(asked()[0]).toBe(3)
})

test.each([
  [{ waitsForWinners: true }, 3],
  [{}, 1],
  [{ waitsForWinners: true, canHaveWinners: () => false }, 0]
])('with %j and no winner, they are asked for %i times in two minutes', async (more, times) => {
  const { feed, asked } = feedOf([], more)
  feed.initData()
  // With `waitsForWinners` the calls fall at 0, 60,000 and 120,000 ms.
  await pass(120_000)
  expect(asked()).toEqual([1, times])
})

test('a reply that comes after the stop starts nothing', async () => {
  const { feed } = feedOf([{ nickname: '甲', headImg: 'a.png' }])
  feed.initData()
  feed.clearAction()
  await pass(0)
  expect([vi.getTimerCount(), feed.winnerData]).toEqual([0, []])
})
