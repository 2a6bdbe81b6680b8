/*
 * Checks which popup the home page shows, in what order, and when it holds back. What is shown
 * goes into one list, filled by stubs on the popups and on the statistics: the layout's popup as
 * its id, the upgrade notice as a word, a login greeting as its reported category. The clock is
 * faked and page events are sent by hand, so the tests can step through the manager's start delay
 * of 800 ms and its retries of 300 ms.
 */
import { render } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { people, tokenOf } from '../../../simulator/people'
import { connectServices } from '../../../simulator/testServices'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import '../../foundation/inject/HttpImpl'
import '../../foundation/storage/StorageImpl'
import { MarketingPopup } from '../../layout/popup/MarketingPopup'
import { loginStore } from '../../shell/login/loginStore'
import { type PageLife, PageLifeEnums, PageTimeStampContext } from '../../shell/page/PageLifeComponent'
import { CatogoryEntry, statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { deviceEvents } from '../../toolkit/events'
import { HomePopupManager } from './HomePopupManager'
import { MemberUpgradePopup } from './MemberUpgradePopup'

const PAGE = 7
const POPUP = 4101

let shown: unknown[] = []
let isScreenFree = true
let questions = 0

/** Who is signed in, and whether this has just happened. */
function signIn(userId?: string, isNews = false) {
  const who = people.find((one) => one.userId === userId)
  const userInfo = who ? { ...who, token: tokenOf(who, 0) } : {}
  const result = isNews ? EventNames.LOGIN_STATE_CHANGE_TO_LOGIN : EventNames.LOGIN_STATE_NO_CHANGE
  // The first check alone brings the news of a login; later ones say that nothing has changed.
  // Otherwise the greeting would be due again at the second show.
  let isFirst = true
  vi.spyOn(loginStore, 'checkLogin').mockImplementation(async () => {
    const change = isFirst ? result : EventNames.LOGIN_STATE_NO_CHANGE
    isFirst = false
    return { isLogin: Boolean(who), userInfo, result: change }
  })
}

const take = (type: PageLife) => deviceEvents.emit(EventNames.PAGE_LIFE, { time: PAGE, type })
/**
 * The async form lets promises settle between timers, which the manager needs since it awaits
 * between its delays.
 */
const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds)

const open = () =>
  render(
    <PageTimeStampContext value={PAGE}>
      <HomePopupManager layoutId={1} popupId={POPUP} />
    </PageTimeStampContext>
  )

beforeEach(() => {
  shown = []
  isScreenFree = true
  questions = 0
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  connectServices()
  vi.spyOn(MemberUpgradePopup.prototype, 'show').mockImplementation(() => void shown.push('upgrade'))
  // A number is the layout's popup. A greeting comes as an object and succeeds at once, so that
  // the manager reports it and no longer owes it.
  vi.spyOn(MarketingPopup.prototype, 'activatePopup').mockImplementation(function (this: MarketingPopup, request) {
    if (typeof request === 'number') shown.push(request)
    else this.props.successCallback?.()
  })
  vi.spyOn(statisticsReporter, 'report').mockImplementation(({ category }) => void shown.push(category))
  vi.spyOn(NativeInterface, 'canTakeModal').mockImplementation((callback) => {
    questions += 1
    callback?.(isScreenFree)
  })
  // Vitest runs the returned function after each test.
  return () => vi.useRealTimers()
})

const { SHOW_RODIZEDEZ_INDEX_NEWBIE_POP_UP: welcome, SHOW_RODIZEDEZ_INDEX_EQUIPMENT_POP_UP: devices } = CatogoryEntry

test.each<[string, string | undefined, boolean, unknown[]]>([
  ['a visitor', undefined, false, [POPUP]],
  ['a member who was signed in before', '10001', false, [POPUP]],
  ['a shopper whose purchases elsewhere have earned something', '10002', false, ['upgrade', POPUP]],
  ['a newcomer who has just signed in', '10003', true, [welcome, POPUP]],
  ['a shopper who has just signed in and owns a device to add', '10001', true, [devices, POPUP]]
])('%s sees one popup at a time, the most personal first', async (_who, userId, isNews, expected) => {
  signIn(userId, isNews)
  open()
  // 790 ms is just short of the start delay, and the 100 ms that follow lead past it.
  await pass(790)
  expect(shown).toEqual([])
  await pass(100)
  expect(shown).toEqual(expected.slice(0, 1))
  take(PageLifeEnums.ON_HIDE)
  take(PageLifeEnums.ON_LATER_SHOW)
  await pass(1000)
  // The second show brings the second popup; where just one is expected, the layout's popup comes
  // twice.
  expect(shown.slice(0, 2)).toEqual(expected.length > 1 ? expected : [POPUP, POPUP])
})

test('the host is asked for the screen again and again, until it says yes or the page hides', async () => {
  signIn()
  isScreenFree = false
  open()
  // Asked at 800, 1100 and 1400 ms: three times within 1500.
  await pass(1500)
  expect([questions, shown]).toEqual([3, []])
  take(PageLifeEnums.ON_HIDE)
  await pass(3000)
  expect(questions).toBe(3)
  take(PageLifeEnums.ON_LATER_SHOW)
  // The question 800 ms after the return is still refused; the retry at 1100 ms finds the screen
  // free.
  await pass(900)
  isScreenFree = true
  await pass(300)
  expect(shown).toEqual([POPUP])
})
