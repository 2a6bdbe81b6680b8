/*
 * Checks the event text that reaches the host's module, and how the advertisement mark and the
 * campaign get into it. The clock is set by hand, since event times and the mark's one-day life
 * depend on it. The first import puts an in-memory IndexedDB in place before the other modules
 * load. The mark stays in its module between tests, so those that expect an empty `mark_info` run
 * before the first one that sets it.
 */
import 'fake-indexeddb/auto'
import { beforeEach, expect, test, vi } from 'vitest'
import { NativeModules } from '../../toolkit/hostModules'
import { AdMarkUtil } from './AdMarkUtil'
import { CrmIdUtil } from './CrmIdUtil'
import { NewStatisticsEvent, statisticsReporter } from './statisticsReporter'

const DAY = 24 * 60 * 60 * 1000
const START = Date.parse('2024-06-18T08:00:00Z')

const reportEventV2 = vi.fn()
const reported = () => reportEventV2.mock.calls.map(([text]) => JSON.parse(text))

beforeEach(() => {
  // Only the date is faked: the in-memory database needs real timers to finish its work, and
  // awaited calls would hang without them.
  vi.useFakeTimers({ toFake: ['Date'], now: START })
  vi.spyOn(console, 'debug').mockImplementation(() => {})
  reportEventV2.mockReset()
  NativeModules.RADivuzuridORO = { reportEventV2 }
  CrmIdUtil.setCrmId()
})

test.each<[string, () => void, object | undefined]>([
  [
    'a page that shows',
    () => statisticsReporter.simpleShowReport('me'),
    { category: 'show-tovramall-me', value: null, action_type: 'show' }
  ],
  [
    'a page that shows with a value',
    () => statisticsReporter.simpleShowReport('tab', { index: 1 }),
    { category: 'show-tovramall-tab', value: { index: 1 }, action_type: 'show' }
  ],
  [
    'a page whose value is not known',
    () => statisticsReporter.simpleShowReport('tab', undefined),
    { category: 'show-tovramall-tab', action_type: 'show' }
  ],
  [
    'a page that hides',
    () => statisticsReporter.simpleHideReport('tab', 'me', { index: 1 }),
    { category: 'hide-tovramall-tab', value: { index: 1 }, action_type: 'hide' }
  ],
  [
    'a press',
    () => statisticsReporter.simpleClickReport('click-a'),
    { category: 'click-a', value: null, action_type: 'click' }
  ],
  [
    'an event without an action',
    () => statisticsReporter.report(new NewStatisticsEvent('pop-a', '', null, 7)),
    { category: 'pop-a', value: 7, action_type: 'click' }
  ],
  ['a press without a name', () => statisticsReporter.simpleClickReport(''), undefined]
])('reports %s', (_name, act, expected) => {
  act()
  // A value left out is sent as null, one passed as undefined is missing from the JSON text, and
  // an empty action becomes 'click'.
  expect(reported()).toEqual(
    expected ? [{ ...expected, bu: 'Kelbo', act_time: expect.any(Number), mark_info: [] }] : []
  )
})

test('two events that follow each other never have the same time', () => {
  vi.setSystemTime(START + 5)
  for (const name of ['a', 'b', 'c']) statisticsReporter.simpleClickReport(name)
  // The clock stands still at 5, so 'b' is moved on by one. 'c' may be 5 again, since it only has
  // to differ from 'b'.
  expect(reported().map((event) => event.act_time - START)).toEqual([5, 6, 5])
})

test('a value that has no JSON text does not stop the press', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const value: { self?: object } = {}
  // An object that holds itself makes JSON.stringify throw; the press has to end in a warning, not
  // in an exception.
  value.self = value
  statisticsReporter.report(new NewStatisticsEvent('click-a', 'click', null, value))
  expect(warn).toHaveBeenCalledOnce()
})

test('events carry the advertisement for a day, before the campaign', async () => {
  await AdMarkUtil.initAdRandom({ random: 'abc', channel: 'video' })
  CrmIdUtil.setCrmId('77')
  const marksAt = (time: number) => {
    vi.setSystemTime(time)
    statisticsReporter.simpleClickReport('click-a')
    return reported().at(-1).mark_info
  }
  // The mark holds while its time plus DAY is not below the clock, so exactly one day later it
  // still counts.
  expect(marksAt(START + DAY)).toEqual([{ mark_type: 'shorturl', mark_id: 'abc' }, { crmId: '77' }])
  expect(marksAt(START + DAY + 1)).toEqual([{ crmId: '77' }])
  expect(AdMarkUtil.getAdChannel()).toBeUndefined()
})

test.each([
  ['a code alone, which keeps the channel', 'new', ['new', 'video']],
  ['a record as text', '{"random":"new","channel":"post"}', ['new', 'post']],
  ['a record without a channel', { random: 'new' }, ['new', undefined]],
  ['a number, which is refused', '123', ['old', 'video']],
  ['a record without a code, which is refused', { channel: 'post' }, ['old', 'video']]
])('an advertisement is told by %s', async (_name, source, expected) => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  await AdMarkUtil.initAdRandom({ random: 'old', channel: 'video' })
  await AdMarkUtil.initAdRandom(source)
  // '123' parses to a number without `random`, which throws inside and leaves the old mark. 'new'
  // is no JSON, so it is taken as it is and keeps 'video'.
  expect([AdMarkUtil.getAdRandom(), AdMarkUtil.getAdChannel()]).toEqual(expected)
  expect(warn).toHaveBeenCalledTimes(expected[0] === 'old' ? 1 : 0)
})

test('an advertisement outlives a restart, and its day goes on', async () => {
  await AdMarkUtil.initAdRandom({ random: 'abc', channel: 'video' })
  vi.resetModules()
  const restarted = (await import('./AdMarkUtil')).AdMarkUtil
  // The fresh module holds nothing and loads the mark with its first time, START, so the day isn't
  // counted again from the restart.
  vi.setSystemTime(START + DAY)
  await restarted.initAdRandom()
  expect([restarted.getAdRandom(), restarted.getAdChannel()]).toEqual(['abc', 'video'])
  vi.setSystemTime(START + DAY + 1)
  expect(restarted.getAdRandom()).toBeUndefined()
})

test('a link that opens while the old advertisement is read wins', async () => {
  await AdMarkUtil.initAdRandom('old')
  const reading = AdMarkUtil.initAdRandom()
  // This sets the new mark before its first await, while the read still waits. The read then finds
  // the mark changed and drops what it loaded.
  const opening = AdMarkUtil.initAdRandom('new')
  await Promise.all([reading, opening])
  expect(AdMarkUtil.getAdRandom()).toBe('new')
})
