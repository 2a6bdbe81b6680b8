/*
 * Drives the identity store through sign-ins, sign-outs and replies that the tests hold back and
 * release in an order of their choice. `PendingHttp` parks requests in `open`, `announce` changes
 * the login and broadcasts it, and `answerAll` or a single `answer` lets replies through. One
 * store serves the whole run, and a yes to having bought is kept in storage, so tests that check
 * the newcomer answer use user ids of their own.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type Person, people, tokenOf } from '../../../simulator/people'
import { coinsOf } from '../../../simulator/services/shop/coins'
import { connectServices } from '../../../simulator/testServices'
import { EventNames } from '../../foundation/bridge/EventNames'
import { HttpImpl } from '../../foundation/inject/HttpImpl'
import { AbstractHttp, AbstractLogin, HttpInjector, LoginInjector } from '../../foundation/inject/points'
import '../../foundation/storage/StorageImpl'
import type { FetchRequest, LoginCheckOptions, LoginResult, ServerReply, UserInfo } from '../../foundation/types'
import { EventEmitter } from '../../foundation/util/EventEmitter'
import { type IdentityFact, identityStore } from './identityStore'

type Answer = (reply: ServerReply | Error) => Promise<void>

/** What was asked and not answered yet. */
let open: { token: unknown; isMembership: boolean; answer: Answer }[] = []
let login: LoginResult

/**
 * Advancing by nothing moves no clock, but lets promises that are ready to go on do so.
 */
const settle = async () => {
  await vi.advanceTimersByTimeAsync(0)
}

class PendingHttp extends AbstractHttp {
  static override fetch({ queryString }: FetchRequest) {
    // The token is noted when the request goes out, which later tells whose question it was. The
    // store sends `platform` 3 only with the membership query; the tag query has 1.
    return new Promise<never>((resolve, reject) => {
      const answer: Answer = (reply) => {
        if (reply instanceof Error) reject(reply)
        else resolve(reply as never)
        // Whoever awaits an answer goes on only after the store has had its turn to take the reply
        // in.
        return settle()
      }
      open.push({ token: login.userInfo.token, isMembership: queryString?.platform === 3, answer })
    })
  }
}

LoginInjector.inject(
  new (class extends AbstractLogin {
    /**
     * Answers at once with the current `login`, so assigning that variable is enough to change who
     * is signed in.
     */
    override checkLogin({ callBack }: LoginCheckOptions) {
      callBack?.(login)
    }
  })()
)

const success = (result: unknown): ServerReply => ({ mobBaseRes: { code: 100, result } })
const refusal: ServerReply = { mobBaseRes: { code: 500, result: null } }
const user = (id: string): UserInfo => ({ userId: id, userCode: `U${id}`, token: `token ${id}` })

/**
 * The login is replaced before the event goes out, so a listener that asks for it gets the new
 * one. Without a user there is no token, hence no login.
 */
function announce(result: LoginResult['result'], userInfo: UserInfo = {}) {
  login = { isLogin: Boolean(userInfo.token), userInfo, result }
  EventEmitter.emit(EventNames.CHECK_LOGIN_STATE_RESULT, login)
}

/** Answers what is open: the membership and whether the user has bought before. */
async function answerAll(membership: ServerReply | Error, hasBought: ServerReply | Error = success(false)) {
  // The list is swapped first, so requests that come up while these are answered wait in the new
  // one.
  const asked = open
  open = []
  for (const { isMembership, answer } of asked) await answer(isMembership ? membership : hasBought)
}

async function signIn(id: string) {
  announce('CHANGE_TO_LOGIN', user(id))
  // The store waits this long after a sign-in before it asks. The membership question is then
  // open, and the tag question too unless a yes is kept for this user.
  await vi.advanceTimersByTimeAsync(48)
}

const identity = () => {
  const { newbieType, isNewbie, plusMemberType, isPlusMember, plusMemberLevel, plusMemberInfo } = identityStore
  const { getPointsToday, userGradeType, userGradeName } = identityStore
  return [
    [newbieType, isNewbie],
    [plusMemberType, isPlusMember, plusMemberLevel, plusMemberInfo],
    [getPointsToday, userGradeType, userGradeName]
  ]
}
/**
 * A user who is signed in but unanswered for: `isPlusMember` is undefined and there is no grade
 * name. A visitor, below, is known to be no member and has one.
 */
const nobodyYet = [
  [-10, true],
  [-10, undefined, null, null],
  [0, 1, null]
]
const visitor = [
  [-10, true],
  [-10, false, null, null],
  [0, 1, '普通用户']
]

beforeEach(() => {
  vi.useFakeTimers({ now: 1_700_000_000_000 })
  HttpInjector.inject(PendingHttp)
  open = []
  // The store outlives each test, so a sign-out makes it forget the user of the one before.
  announce('CHANGE_TO_LOGOUT')
})
afterEach(() => vi.useRealTimers())

test('a sign-in brings the identity 48 ms later, a sign-out takes it away', async () => {
  announce('CHANGE_TO_LOGIN', user('1'))
  await vi.advanceTimersByTimeAsync(47)
  expect(open).toEqual([])
  await vi.advanceTimersByTimeAsync(1)
  expect(open.length).toBe(2)
  const member = { status: 1, grade: 1, getPointsToday: 25, points: 3680 }
  await answerAll(success(member), success(true))
  expect(identity()).toEqual([
    [-12, false],
    [1, true, 1, { ...member, gradeName: '年卡会员' }],
    [25, 3, 'PLUS会员']
  ])
  // `follow` acts only on a change to login or to logout, so this event resets nothing.
  announce('NO_CHANGE', user('1'))
  expect(identityStore.isPlusMember).toBe(true)
  announce('CHANGE_TO_LOGOUT')
  expect(identity()).toEqual(visitor)
})

// Statuses 77 and the text '1' are not among the identity types, which are compared without
// conversion. They still count as an answer, so the user is known to be no member, but no record
// is stored and the type stays -10.
test.each([
  [2, [2, true, '体验会员', 'PLUS会员']],
  [6, [6, false, '体验会员', '澜朵会员']],
  [5, [5, false, '体验会员', '普通用户']],
  [77, [-10, false, undefined, '普通用户']],
  ['1', [-10, false, undefined, '普通用户']]
])('the status %j of the membership service', async (status, expected) => {
  await signIn('1')
  await answerAll(success({ status, grade: 3 }))
  const { plusMemberType, isPlusMember, plusMemberInfo, userGradeName } = identityStore
  expect([plusMemberType, isPlusMember, plusMemberInfo?.gradeName, userGradeName]).toEqual(expected)
})

test('nothing of one user is shown to the next', async () => {
  await signIn('4')
  await answerAll(success({ status: 1, points: 3680 }))
  identityStore.getPlusMemberType(true)
  identityStore.getNewbieType()
  await settle()
  // Both questions belong to user 4. Setting them aside keeps them apart from those of user 5.
  const late = open
  open = []
  expect(late.length).toBe(2)

  await signIn('5')
  expect(identity()).toEqual(nobodyYet)
  // The sign-in of user 5 has dropped the questions asked before it, so neither the membership nor
  // the yes may show up.
  for (const { isMembership, answer } of late) await answer(success(isMembership ? { status: 1, points: 3680 } : true))
  expect(identity()).toEqual(nobodyYet)
  expect(open.map(({ token }) => token)).toEqual(['token 5', 'token 5'])
  await answerAll(success({ status: 5 }))
  expect([identityStore.plusMemberType, identityStore.isNewbie]).toEqual([5, true])
})

// The elapsed time counts from the reply. A reply stays fresh for 60,000 ms, and the last of these
// already asks again. An end 900 seconds after the start of the clock still covers 600 seconds,
// long after that minute, but not 901. Status 77 leaves no record, so nothing holds the next
// question back. The refusal at the end shows that a failure keeps the known record.
test.each([
  ['right after a reply', { status: 5 }, 59_999, false, 0],
  ['a minute later', { status: 5 }, 60_000, false, 1],
  ['at once when forced', { status: 5 }, 0, true, 1],
  ['while the membership lasts', { status: 1, expireTime: 1_700_000_900_000 }, 600_000, false, 0],
  ['when it has run out', { status: 1, expireTime: 1_700_000_900_000 }, 901_000, false, 1],
  ['when the record is missing', { status: 77 }, 0, false, 1]
])('the membership is asked for again or not: %s', async (_name, result, elapsed, force, requests) => {
  await signIn('1')
  await answerAll(success(result))
  await vi.advanceTimersByTimeAsync(elapsed)
  const answer = identityStore.getPlusMemberType(force)
  await settle()
  expect(open.length).toBe(requests)
  await answerAll(refusal)
  expect((await answer).memberInfo?.status).toBe(result.status === 77 ? undefined : result.status)
})

test('a reply that a newer one has overtaken changes nothing, and one before a failure counts', async () => {
  await signIn('6')
  const [membership, tag] = open
  identityStore.getPlusMemberType(true)
  identityStore.getNewbieType()
  await settle()
  const newer = open.slice(2)
  await newer[0]?.answer(success({ status: 1, points: 20 }))
  await newer[1]?.answer(success(true))
  await membership?.answer(success({ status: 5, points: 3680 }))
  await tag?.answer(success(false))
  expect([identityStore.isPlusMember, identityStore.coins, identityStore.isNewbie]).toEqual([true, 20, false])

  await signIn('7')
  // The four requests of user 6 are answered but still listed, so they are cut off to leave those
  // of user 7.
  open = open.slice(4)
  identityStore.getPlusMemberType(true)
  await settle()
  // A failed reply is left before its place in the order is looked at, so the older question can
  // still deliver its 7 coins.
  await open.at(-1)?.answer(refusal)
  await open[0]?.answer(success({ status: 5, points: 7 }))
  expect(identityStore.coins).toBe(7)
})

test('a press learns what it asks for, or that nobody can say, and asks only for what isn’t known', async () => {
  await signIn('8')
  await answerAll(refusal, new Error('offline'))
  // The number of replies is also the number of requests expected: with none given, `known` must
  // answer from what the store has.
  const ask = async (facts: IdentityFact[], ...replies: (ServerReply | Error)[]) => {
    const answer = identityStore.known(...facts)
    await settle()
    expect(open.length).toBe(replies.length)
    const asked = open
    open = []
    for (const [index, reply] of replies.entries()) await asked[index]?.answer(reply)
    return answer
  }
  expect(await ask([])).toBeDefined()
  expect(await ask(['membership'], refusal)).toBeUndefined()
  expect(await ask(['newbie'], new Error('offline'))).toBeUndefined()
  expect(await ask(['membership'], success({ status: 1, points: 3680 }))).toMatchObject({
    isPlusMember: true,
    coins: 3680
  })
  // The membership is known from the step before, so the one request is for the tag.
  expect(await ask(['membership', 'newbie'], success(true))).toEqual({
    isNewbie: false,
    isPlusMember: true,
    coins: 3680
  })
  expect(await ask(['membership', 'newbie'])).toBeDefined()
  announce('CHANGE_TO_LOGOUT')
  // A visitor has nothing to look up: `known` answers with a newcomer's values and sends no
  // request.
  expect(await ask(['membership', 'newbie'])).toEqual({ isNewbie: true, isPlusMember: false, coins: 0 })
})

test('whoever has no membership yet is known to be no member', async () => {
  await signIn('9')
  await answerAll(success(null))
  // `null` is a successful answer, unlike a refusal, so the membership counts as known and isn't
  // asked for again.
  expect(await identityStore.known('membership')).toMatchObject({ isPlusMember: false, coins: 0 })
  expect(open).toEqual([])
})

test('a membership that never comes is waited for ten seconds, and a sign-out ends the wait', async () => {
  await signIn('12')
  await answerAll(success({ status: 5 }))
  // `awaitMembership` sets `isJoining` before it first pauses, so `mayBuyCard` is already false
  // when it is read here.
  const wait = () => {
    identityStore.awaitMembership()
    return identityStore.mayBuyCard
  }
  expect(wait()).toBe(false)
  for (let second = 0; second < 9; second++) {
    await vi.advanceTimersByTimeAsync(1000)
    await answerAll(success({ status: 5 }))
  }
  expect(identityStore.mayBuyCard).toBe(false)
  await vi.advanceTimersByTimeAsync(1000)
  expect(identityStore.mayBuyCard).toBe(true)

  expect(wait()).toBe(false)
  // The reset on sign-out clears `isJoining`, which ends the wait and its timer. Questions already
  // sent are discarded below, so any found 5 seconds later would be new ones.
  announce('CHANGE_TO_LOGOUT')
  await settle()
  open = []
  await vi.advanceTimersByTimeAsync(5000)
  expect([identityStore.mayBuyCard, open]).toEqual([true, []])
})

test('a membership that is granted during an earlier wait is waited for as long', async () => {
  await signIn('13')
  await answerAll(success({ status: 5 }))
  const answers = [identityStore.awaitMembership()]
  await vi.advanceTimersByTimeAsync(9000)
  answers.push(identityStore.awaitMembership())
  // The first wait gives up at 10,000 ms and answers false. It is no longer the latest, so it
  // leaves `isJoining` alone, and at 11,000 ms the second, begun at 9,000, still runs.
  await vi.advanceTimersByTimeAsync(2000)
  expect(identityStore.mayBuyCard).toBe(false)
  await answerAll(success({ status: 1 }))
  expect(await Promise.all(answers)).toEqual([false, true])
  expect(identityStore.isJoining).toBe(false)
})

test('a press of a user who has gone learns nothing of the next one', async () => {
  await signIn('10')
  await answerAll(refusal, refusal)
  const press = identityStore.known('membership')
  await settle()
  const late = open
  open = []
  await signIn('11')
  await answerAll(success({ status: 1, points: 3680 }))
  for (const { answer } of late) await answer(success({ status: 5 }))
  // `known` compares the user it asked for with the current one, so the press gets nothing,
  // although a membership is known by now: that of user 11.
  expect(await press).toBeUndefined()
  expect(identityStore.coins).toBe(3680)
})

test('whoever has bought is not asked again, everybody else is', async () => {
  const ask = async (reply?: ServerReply | Error) => {
    const answer = identityStore.getNewbieType()
    await settle()
    expect(open.length).toBe(reply ? 1 : 0)
    if (reply) await answerAll(refusal, reply)
    return [await answer, identityStore.newbieType]
  }
  // Set without an event, so the questions that follow a sign-in don't mix into the counts. The
  // store adopts the user when it first checks the login.
  login = { isLogin: true, userInfo: user('3'), result: 'NO_CHANGE' }
  expect(await ask(refusal)).toEqual([true, -11])
  expect(await ask(success(false))).toEqual([true, -11])
  expect(await ask(new Error('offline'))).toEqual([true, -11])
  expect(await ask(success(true))).toEqual([false, -12])
  // A yes is kept for 180 days, so a day before the end it is still read from storage and nothing
  // is sent.
  await vi.advanceTimersByTimeAsync(179 * 24 * 60 * 60 * 1000)
  expect(await ask()).toEqual([false, -12])
})

test.each([
  [0, { isPlusMember: true, isNewbie: false, userGradeName: 'PLUS会员' }],
  [1, { isPlusMember: false, isNewbie: false, userGradeName: '普通用户' }],
  [2, { isPlusMember: false, isNewbie: true, userGradeName: '普通用户' }]
])('the services know sample person %i', async (index, expected) => {
  const who = people[index] as Person
  connectServices()
  // These requests go to the simulated services and aren't held back. `beforeEach` puts
  // `PendingHttp` in again for the next test.
  HttpInjector.inject(HttpImpl)
  announce('CHANGE_TO_LOGIN', { ...who, token: tokenOf(who, 0) })
  await vi.advanceTimersByTimeAsync(48)
  const { isPlusMember, isNewbie, userGradeName, plusMemberInfo } = identityStore
  expect({ isPlusMember, isNewbie, userGradeName }).toEqual(expected)
  const { nickName, headImg } = who
  expect(plusMemberInfo).toMatchObject({ points: coinsOf(who), nickName, headImg })
})

test('a visitor is told so, through the callback or the promise', async () => {
  const callBack = vi.fn()
  expect(await identityStore.getPlusMemberType(true, callBack)).toEqual({ memberInfo: null, isPlusMember: false })
  expect(await identityStore.getNewbieType(callBack)).toBe(true)
  expect(callBack.mock.calls).toEqual([[{ memberInfo: null, isPlusMember: false }], [true]])
  // Even a forced question sends nothing for a visitor. It also clears the grade name, which a
  // sign-out by itself leaves at '普通用户'.
  expect([identityStore.userGradeName, open.length]).toEqual([null, 0])
})
