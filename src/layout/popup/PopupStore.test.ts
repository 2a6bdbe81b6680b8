/*
 * Tests which popup a campaign shows, to whom and how often, and how the service's answers are
 * taken. Storage is an in-memory IndexedDB that lasts through the file, so tests are kept apart by
 * campaign id. The clock and the user's identity are set before each test, to a member who is no
 * newcomer, and single tests change them.
 */
import 'fake-indexeddb/auto'
import { runInAction } from 'mobx'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { IdentityTypes } from '../../foundation/enums/IdentityEnums'
import { AbstractHttp, HttpInjector } from '../../foundation/inject/points'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import '../../foundation/storage/StorageImpl'
import type { FetchRequest } from '../../foundation/types'
import { identityStore } from '../../shell/identity/identityStore'
import { type PopupConfig, type PopupEntry, PopupStore } from './PopupStore'

/**
 * The Date constructor takes local time and gives milliseconds, while campaigns count in seconds.
 * The day and hour are local too, which matters for the limit of once a day.
 */
const seconds = (day: number, hour = 0) => new Date(2026, 4, day, hour).getTime() / 1000

/**
 * Raised before each test, so that no test meets the showings stored for an earlier one.
 */
let campaignId = 0

/**
 * By default an entry suits every user of these tests and has no limit on its showings; a test
 * overrides only what it is about.
 */
const entry = (more: Partial<PopupEntry> = {}): PopupEntry => ({
  idx: 1,
  showUserType: 100,
  showFrequency: 0,
  popupImageUrl: 'a.png',
  jumpPage: '{"actionID":1}',
  ...more
})

const campaign = (more: Partial<PopupConfig> = {}): PopupConfig => ({
  campaignId,
  currentTime: seconds(10, 23),
  beginTime: seconds(1),
  endTime: seconds(20),
  popups: [entry()],
  ...more
})

beforeEach(() => {
  campaignId += 1
  // Matches the campaign's currentTime, 23 o'clock on day 10, so the device and the service agree
  // on the time.
  vi.setSystemTime(seconds(10, 23) * 1000)
  vi.spyOn(console, 'debug').mockImplementation(() => {})
  vi.spyOn(identityStore, 'getNewbieType').mockResolvedValue(false)
  vi.spyOn(identityStore, 'getPlusMemberType').mockResolvedValue({ memberInfo: null, isPlusMember: true })
  runInAction(() => {
    identityStore.newbieType = IdentityTypes.NORMAL
    identityStore.plusMemberType = IdentityTypes.ZODA
  })
})

afterEach(() => vi.useRealTimers())

const members = entry({ idx: 3, showUserType: 2, popupImageUrl: 'members.png' })

// Both ends of the period belong to it: the campaign shows at exactly beginTime and endTime, but
// not one second outside. Of several pictures, idx 2 is tried first but is for non-members, so idx
// 3 wins over idx 4, though it stands later in the list.
test.each<[string, Partial<PopupConfig>, string | false]>([
  ['in its first second', { currentTime: seconds(1) }, 'a.png'],
  ['before it', { currentTime: seconds(1) - 1 }, false],
  ['in its last second', { currentTime: seconds(20) }, 'a.png'],
  ['after it', { currentTime: seconds(20) + 1 }, false],
  ['without an end', { endTime: null }, 'a.png'],
  ['for newcomers', { popups: [entry({ showUserType: 0 })] }, false],
  ['for nobody', { popups: [entry({ showUserType: undefined })] }, false],
  ['without pictures', { popups: [] }, false],
  [
    'with several pictures, the first that is for the user',
    { popups: [entry({ idx: 4 }), members, entry({ idx: 2, showUserType: 1 })] },
    'members.png'
  ]
])('a campaign %s', async (_name, more, picture) => {
  const expected = picture
    ? { show: true, campaignId, popupImageUrl: picture, jumpPage: '{"actionID":1}' }
    : { show: false }
  expect(await new PopupStore().canShowPopup(campaign(more))).toEqual(expected)
})

test('a popup for non-members stays away from who may be a member', async () => {
  // A visitor gets the popup for non-members. Once isPlusMember is undefined, membership is
  // unknown and the popup is held back.
  identityStore.plusMemberType = IdentityTypes.VISITOR
  const config = campaign({ popups: [entry({ showUserType: 1 })] })
  expect(await new PopupStore().canShowPopup(config)).toMatchObject({ show: true })
  vi.spyOn(identityStore, 'isPlusMember', 'get').mockReturnValue(undefined)
  expect(await new PopupStore().canShowPopup(config)).toEqual({ show: false })
})

// The expected values are for the same evening, the next midnight and day 19, after one counted
// showing on day 10. The entry with idx 2 has no limit but must not step in when the one with idx
// 1 is used up.
test.each<[string, number, boolean[]]>([
  ['always', 0, [true, true, true]],
  ['once a day', 1, [false, true, true]],
  ['once in the campaign', 2, [false, false, false]]
])('a popup that shows %s', async (_name, showFrequency, expected) => {
  // The service sends the entries in an order of its own.
  const popups = [entry({ idx: 2 }), entry({ showFrequency })]
  const check = async (day: number, hour: number, more = {}) => {
    const currentTime = seconds(day, hour)
    vi.setSystemTime(currentTime * 1000)
    // A new store for each check means that the count has to come from storage and not from the
    // instance.
    const store = new PopupStore()
    const config = campaign({ popups, currentTime, ...more })
    // A deep copy, since a sort of the popups in place would also change an array that a shallow
    // copy shares.
    const before = structuredClone(config)
    const { show } = await store.canShowPopup(config)
    expect(config, "the page's own record stays as it was").toEqual(before)
    return { show, store }
  }
  const first = await check(10, 23)
  expect(first.show).toBe(true)
  expect((await check(10, 23)).show, 'a check alone does not count').toBe(true)
  // Counts through the store that made the check, as the popup does after showing.
  await first.store.setPopupCachedData(campaignId)
  // From 23 o'clock to midnight is only one hour, yet a popup for once a day shows again: the
  // calendar day counts, not 24 hours.
  expect([(await check(10, 23)).show, (await check(11, 0)).show, (await check(19, 0)).show]).toEqual(expected)
  // Moving the end from day 20 to day 21 is enough to make the stored count void, even for once in
  // the campaign.
  expect((await check(19, 0, { endTime: seconds(21) })).show, 'a changed campaign starts over').toBe(true)
})

test('the service is asked for one campaign, or for the one that applies, and its failures stay unseen', async () => {
  const result = campaign()
  // Used up one by one: a good answer, one without a campaign, an error code and an empty reply.
  // The fifth call finds none left and throws.
  const replies = [{ code: 100, result }, { code: 100, result: null }, { code: 500 }, undefined]
  const fetch = vi.fn(async (_request: FetchRequest) => {
    if (!replies.length) throw new Error('offline')
    return { mobBaseRes: replies.shift() }
  })
  HttpInjector.inject(
    class extends AbstractHttp {
      static override fetch = fetch as never
    }
  )
  const store = new PopupStore()
  const answers = []
  // Asked one after another, so that each id meets its own reply. The id 0 is treated like no id
  // and asks for the campaign that applies.
  for (const id of [7, 0, undefined, 7, 7]) answers.push(await store.fetchPopupData(id))
  // The error code, the empty reply and the thrown error all end as undefined, so callers need no
  // catch of their own.
  expect(answers).toEqual([expect.objectContaining({ show: true }), undefined, undefined, undefined, undefined])
  expect(fetch.mock.calls.slice(0, 3).map(([{ url, queryString }]) => [url, queryString?.popupId])).toEqual([
    [PortableApiCatalog.POPUP_INFO_BY_ID, 7],
    [PortableApiCatalog.POPUP_INFO, undefined],
    [PortableApiCatalog.POPUP_INFO, undefined]
  ])
})
