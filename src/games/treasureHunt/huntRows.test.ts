/*
 * Checks the pure functions behind the hunt's rows and dialogs with tables of cases. Each case
 * builds a row from an item that has just the fields under test, so everything else falls back to
 * its default.
 */
import { expect, test } from 'vitest'
import { LancoinLotteryStatus } from '../../foundation/enums/WidgetEnums'
import { pictures } from '../../settings'
import { joinDetailOf, reminderDetailOf } from './confirmDetails'
import { huntRowOf } from './huntRows'

const { DRAFT, NOT_STARTED, DOING, TO_BE_AWARDED, AWARDED } = LancoinLotteryStatus

// The joined state decides before a ban does: with handInType 2 a joined shopper still waits for
// the draw. A handInType of 3 is neither of the known values, so even a joined shopper gets the
// button of a hunt that hasn't started.
test.each([
  // state, may join (1) or not (2), has joined, first time
  [DRAFT, 1, 0, false, '未开始', 1, false],
  [NOT_STARTED, 1, 0, true, '未开始', 1, false],
  [DOING, 1, 0, true, '首次免费夺宝', 7, true],
  [DOING, 1, 0, false, '立即夺宝', 2, true],
  [DOING, 1, 1, false, '待开奖', 3, false],
  [DOING, 2, 1, false, '待开奖', 3, false],
  [DOING, 2, 0, true, '不可参与', 4, false],
  [DOING, 3, 1, false, '未开始', 1, false],
  [TO_BE_AWARDED, 1, 1, false, '待开奖', 3, false],
  [TO_BE_AWARDED, 1, 0, false, '已结束', 5, false],
  [AWARDED, 2, 1, false, '中奖结果', 6, true],
  [AWARDED, 1, 0, false, '已结束', 5, false]
])('the button of %i %i %i %j is %s', (status, handInType, joinType, neverJoin, buttonDec, pointStatus, canPress) => {
  const row = huntRowOf({ id: 7, joinType }, { status, handInType, neverJoin })
  expect(row).toMatchObject({ buttonDec, pointStatus, canPress })
  // The toast text is what separates NOT_STARTED from DRAFT, whose buttons are otherwise alike.
  expect(Boolean(row.toastDec)).toBe(status === NOT_STARTED)
  expect(row.content).toEqual(buttonDec === '中奖结果' ? { actionID: 127002, campaignId: 7 } : undefined)
})

// 99999 is the last count written in full; from 100000 on the unit is 10000, so 1234567 becomes
// 123万+.
test.each([
  [99999, '99999'],
  [100000, '10万+'],
  [1234567, '123万+'],
  [undefined, '0']
])('%j shoppers are written as %s', (joinNum, text) => expect(huntRowOf({ id: 7, joinNum }, {}).joinNum).toBe(text))

// With 3 codes a friend can still be invited, with 4 the set is full. The stamp for a full set
// wins over the one for ended help, as the AWARDED case shows.
test.each([
  [DOING, 0, 0, false, false, undefined],
  [DOING, 1, 3, true, true, undefined],
  [DOING, 1, 4, true, false, pictures.huntAllCodes],
  [AWARDED, 1, 4, true, false, pictures.huntAllCodes],
  [TO_BE_AWARDED, 1, 2, true, false, pictures.huntHelpOver]
])('help in state %i, joined %i, with %i codes', (status, joinType, helpCodeNum, shows, canInvite, stamp) => {
  const row = huntRowOf({ id: 7, joinType, helpCodeNum }, { status })
  expect([row.showInviteProgress, row.canInvite, row.inviteProgressStatusImg]).toEqual([shows, canInvite, stamp])
})

test.each([
  [{ neverJoin: true, tovraCoin: 0 }, 'free', '参与后将不可参加本期其他夺宝活动'],
  [{ tovraCoin: 100, showOnlyOne: false }, 'enough', ''],
  [{ tovraCoin: 30 }, 'tooFewCoins', '你还需70.0个澜币才可参与该商品夺宝']
])('100 coins are asked of %j', (terms, offer, message) => {
  const row = huntRowOf({ id: 7, plusPoints: 100 }, {})
  // The case's terms are spread last, so they replace the defaults of a paid hunt with the
  // one-hunt warning.
  expect(joinDetailOf(row, { neverJoin: false, showOnlyOne: true, ...terms })).toMatchObject({ offer, message })
})

// The second case expects 3 because opener 2 is the warning bar; in the first, being subscribed
// makes the same opener irrelevant.
test.each([
  [true, true, 2, undefined],
  [false, true, 2, 3],
  [false, true, undefined, 2],
  [false, false, undefined, 1]
])('subscribed %j, notifications off %j, opener %j', (startSubscribe, needOpenSwitch, opener, pointType) => {
  expect(reminderDetailOf({ startSubscribe, needOpenSwitch, opener }).pointType).toBe(pointType)
})
