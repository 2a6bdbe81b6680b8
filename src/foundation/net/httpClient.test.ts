/*
 * Runs `httpClient` against simulated services and a simulated host on a fake clock. `beforeEach`
 * signs in `person` and resets the shared state: `shopper` and `renewals` decide which user and
 * token the host reports, `refresh` how it answers a wish for a new token, and `toasts` and
 * `marks` hold what the user would see. A test either lets the simulated services answer or fixes
 * the reply with `answerWith`. Calls go through `settle`, which moves the clock until they have
 * ended.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type Person, people, tokenOf } from '../../../simulator/people'
import { outdateToken } from '../../../simulator/services/tokens'
import { connectServices } from '../../../simulator/testServices'
import { loginStateManager } from '../../shell/login/loginStateManager'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { deviceEvents } from '../../toolkit/events'
import { NativeModules } from '../../toolkit/hostModules'
import { type HttpResponse, http } from '../../toolkit/http'
import { network } from '../../toolkit/network'
import { EventNames } from '../bridge/EventNames'
import { NativeInterface } from '../bridge/NativeInterface'
import { HttpImpl } from '../inject/HttpImpl'
import { LoginInjector } from '../inject/points'
import type { Query, RequestOptions } from '../types'
import { CryptoUtil } from '../util/CryptoUtil'
import { isServerTimeKnown, noteServerTime } from '../util/serverNow'
import { ApiCatalog } from './ApiCatalog'
import { checkAmounts } from './checkAmounts'
import { checkCount, checkRecords, checkTexts } from './checks'
import { httpClient } from './httpClient'
import { encodeQuery } from './query'
import './requestSigning'

// With `spy` the real functions keep working, but tests can read their calls and replace a single
// answer.
vi.mock('../util/serverNow', { spy: true })

const [person, other] = people as [Person, Person]
const address = ApiCatalog.GET_TIMESTAMP
const ONE_DAY = 86_400_000

let today = Date.parse('2026-01-01')
let shopper: Person
/**
 * The number at the end of the host's token: 0 gives `U10001.0` for `person`. Undefined means that
 * nobody is signed in.
 */
let renewals: number | undefined
let refreshes: number
/**
 * What the host does when asked for a new token. Tests replace it to let the host refuse, keep the
 * old token or stay silent.
 */
let refresh: () => void
let toasts: string[]
/** Shows of the overlay that nothing has hidden yet. */
const marks = new Set<unknown>()
let sent: ReturnType<typeof connectServices>

/**
 * Read afresh whenever the host is asked, so assigning `shopper` or `renewals` is enough to change
 * the user.
 */
const user = () => (renewals === undefined ? {} : { ...shopper, token: tokenOf(shopper, renewals) })
/**
 * The host answers a refresh with this event, not with a return value; 0 stands for success.
 */
const refreshed = (errorCode: number) => deviceEvents.emit(EventNames.TOKEN_REFRESH, { errorCode })

beforeEach(async () => {
  // The client asks for a new token once a day: each test has a day of its own.
  today += 2 * ONE_DAY
  vi.useFakeTimers({ now: today })
  shopper = person
  renewals = 0
  refreshes = 0
  // The new token is in place before the event goes out, since a listener may ask for the user at
  // once.
  refresh = () => {
    renewals = 1
    refreshed(0)
  }
  toasts = []
  Object.assign(NativeModules.DEZoduROR, {
    getUserInfo: (_identifier: unknown, callback: (user: string) => void) => callback(JSON.stringify(user())),
    openLoginPage: () => {},
    refreshToken() {
      refreshes++
      refresh()
    }
  })
  marks.clear()
  // Each show adds its own end function and ending removes just that one, so `marks.size` counts
  // the overlays still open, and ending one twice does no harm.
  vi.stubGlobal('showGlobalLoading', () => {
    const end = () => marks.delete(end)
    marks.add(end)
    return end
  })
  vi.spyOn(Toast, 'show').mockImplementation((text) => toasts.push(text))
  LoginInjector.inject(loginStateManager)
  sent = connectServices()
  // The last test may have ended with somebody else.
  loginStore.checkLogin()
  // The check has to end before the test begins: `httpClient` compares the stored user with the
  // one it finds, and refuses a change when somebody else has come.
  await vi.runAllTimersAsync()
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/** Runs calls side by side to their end. */
async function settle<Reply>(...calls: Promise<Reply>[]) {
  // Handlers are attached before the clock moves, so a rejection on the way isn't reported as
  // unhandled. Awaiting the calls first would hang as soon as one of them waits for a timer.
  const outcomes = Promise.allSettled(calls)
  await vi.runAllTimersAsync()
  return outcomes
}

/**
 * Of a repeated name only the last value survives: `ids=2&ids=1` becomes `{ ids: '1' }`. No
 * request gives an empty record.
 */
const queryOf = (request?: { url: string }) => Object.fromEntries(new URLSearchParams(request?.url.split('?')[1]))
const lastSent = () => sent.mock.lastCall?.[0]
const tokensSent = () => sent.mock.calls.map(([request]) => queryOf(request).token)

/**
 * Every request gets this same reply, whatever its address or token.
 */
const answerWith = (reply: object) =>
  vi.spyOn(http, 'send').mockResolvedValue({ status: 200, headers: {}, text: JSON.stringify(reply) })

// The client's `token` and `sourceChannel` replace those of the caller, and a query already in the
// address stays in front. An undefined value drops out, null leaves the bare name, and a list
// repeats its name. Half a surrogate pair becomes the replacement character `%EF%BF%BD`, where a
// plain `encodeURIComponent` would throw.
test.each<[string, string, Query | null, string]>([
  ['no query of its own', '/a', null, '/a?sourceChannel=3&token=U10001.0'],
  ['an address with a query', '/a?userCode=7', { b: 1 }, '/a?userCode=7&b=1&sourceChannel=3&token=U10001.0'],
  ['an address with an open query', '/a?', {}, '/a?sourceChannel=3&token=U10001.0'],
  ['a token of the caller', '/a', { token: 'x' }, '/a?sourceChannel=3&token=U10001.0'],
  [
    'a list, an empty and a missing value',
    '/a',
    { ids: [1, 2], gone: undefined, none: null },
    '/a?ids=1&ids=2&none&sourceChannel=3&token=U10001.0'
  ],
  [
    'signs and half a character',
    '/a',
    { a: "冰 (1)!*'&\uD83D" },
    '/a?a=%E5%86%B0%20%281%29%21%2A%27%26%EF%BF%BD&sourceChannel=3&token=U10001.0'
  ]
])('sends the query: %s', async (_name, url, query, expected) => {
  const send = answerWith({})
  await settle(httpClient.get(url, query))
  expect(send.mock.lastCall?.[0].url).toBe(expected)
})

// The time may stand as `now` in the envelope or inside its `result`; from both places it has to
// reach `noteServerTime`.
test.each([
  ['beside the result', { now: 1_900_000_000_000 }],
  ['in the result of an order', { result: { now: 1_900_000_000_000 } }]
])('hears the server’s time %s', async (_place, envelope) => {
  answerWith({ mobBaseRes: { code: 100, ...envelope } })
  await settle(httpClient.get(address))
  expect(vi.mocked(noteServerTime).mock.lastCall?.[0]).toBe(1_900_000_000_000)
})

test('tells the services who asks, and leaves out what it does not know', async () => {
  // Spreading the common fields over the body replaces the value of `token` but leaves it in its
  // place, which is why it precedes `sourceChannel` in the expected text.
  await settle(httpClient.put(address, {}, { a: 1, token: 'x' }, { autoDataInBody: true }))
  expect(lastSent()?.body).toBe('{"a":1,"token":"U10001.0","sourceChannel":3}')
  // `rowBody` wins over `autoDataInBody`: the text has to go out untouched, as spreading it would
  // make a record of its letters.
  await settle(httpClient.post(address, {}, 'text', { autoDataInBody: true, rowBody: true }))
  expect(lastSent()?.body).toBe('text')
  await settle(httpClient.post(address, {}, { a: [1] }, { headers: { own: '1', 'v-d-region': 'x' } }))
  expect(lastSent()).toMatchObject({
    method: 'POST',
    body: '{"a":[1]}',
    headers: { own: '1', 'v-d-region': 'prod', 'v-d-user-id': '10001' }
  })
  // From here on a visitor asks. The client has no token to write over the caller's, so `x` stays,
  // and the user header is absent.
  renewals = undefined
  await settle(httpClient.get(address, { token: 'x' }))
  expect(queryOf(lastSent())).toEqual({ sourceChannel: '3', token: 'x' })
  expect(lastSent()?.headers).not.toHaveProperty('v-d-user-id')
})

const refusal = (code: number, desc = '') => ({ mobBaseRes: { code, desc } })

// A refusal still resolves, so every row expects a fulfilled call and differs only in what the
// user reads. Code 603 and flat replies are left to the caller. A missing code counts as a
// refusal, because it isn't 100.
test.each<[string, object, RequestOptions, string[]]>([
  ['success', refusal(100, 'fine'), {}, []],
  ['a failure that the caller shows', refusal(603, 'sold out'), {}, []],
  ['a refusal', refusal(500, '库存不足'), {}, ['库存不足']],
  ['a refusal without words', refusal(500), {}, ['接口错误，请重试或联系客服']],
  ['a refusal whose words are no text', { mobBaseRes: { code: 500, desc: {} } }, {}, ['接口错误，请重试或联系客服']],
  ['an envelope without a code', { mobBaseRes: { desc: '系统维护中' } }, {}, ['系统维护中']],
  ['a refusal that nobody wants to see', refusal(500, 'x'), { showToast: false }, []],
  ['a reply without an envelope', { code: 1 }, {}, []]
])('resolves with the reply of a server and says why it refused: %s', async (_name, reply, options, said) => {
  answerWith(reply)
  const [outcome] = await settle(httpClient.get(address, null, options))
  expect(outcome).toEqual({ status: 'fulfilled', value: reply })
  expect(toasts).toEqual(said)
})

const brokenLine = () => Promise.reject(new Error('broken line'))
/**
 * The transport succeeds here, and the text is valid JSON, yet a 502 has to count as a call
 * without a reply.
 */
const badGateway = async () => ({ status: 502, headers: {}, text: '{"message":"Bad gateway"}' })

// `showToast: false` quiets refusals only: the first row still expects a message. It takes
// `silent` to hide a failed transport.
test.each<[string, 'none' | 'wifi', () => Promise<HttpResponse>, RequestOptions, string[]]>([
  ['offline', 'none', brokenLine, { showToast: false }, ['当前网络环境较差，请稍后再试']],
  ['a gateway answers in its place', 'wifi', badGateway, {}, ['网络异常，请重试或联系客服']],
  ['a call that the user knows nothing of', 'wifi', brokenLine, { silent: true }, []]
])('a call without a reply fails after the user has read why: %s', async (_name, type, respond, options, said) => {
  vi.spyOn(network, 'read').mockResolvedValue({ type, effectiveType: '4g' })
  vi.spyOn(http, 'send').mockImplementation(respond)
  // The overlay of an order under way.
  showGlobalLoading()
  const outcomes = await settle(httpClient.get(address, null, options))
  expect(outcomes).toMatchObject([{ status: 'rejected' }])
  expect(toasts).toEqual(said)
  // The call has no overlay of its own, so its failure must leave the one of the order open.
  expect(marks.size).toBe(1)
})

test('an expired token is renewed once for all calls, and each is repeated with the new one', async () => {
  outdateToken('U10001.0')
  const body = { token: 'U10001.0' }
  // Both calls go out with the old token before either hears that it has run out, so they have to
  // share one refresh.
  const outcomes = await settle(httpClient.get(address), httpClient.post(address, null, body, { modalLoading: true }))
  expect(outcomes).toMatchObject([{ value: { mobBaseRes: { code: 100 } } }, { value: { mobBaseRes: { code: 100 } } }])
  expect(refreshes).toBe(1)
  expect(tokensSent()).toEqual(['U10001.0', 'U10001.0', 'U10001.1', 'U10001.1'])
  // The body carried the old token as well, and the repeat must replace it there, not just in the
  // query.
  expect(lastSent()?.body).toBe('{"token":"U10001.1"}')
  expect([marks.size, toasts]).toEqual([0, []])

  // The same day the host isn't asked again, though its user may have a newer token meanwhile.
  outdateToken('U10001.1')
  // One millisecond short of a full day after the start of the test, so the daily refresh is still
  // used up.
  vi.setSystemTime(today + ONE_DAY - 1)
  await settle(httpClient.get(address))
  // The requests rise from four to six while the refreshes stay at one, and now the user reads
  // that the login has run out.
  expect([refreshes, tokensSent().length]).toEqual([1, 6])
  expect(toasts).toEqual(['登录已过期，请重新登录'])

  refresh = () => {
    renewals = 2
    refreshed(0)
  }
  vi.setSystemTime(today + 2 * ONE_DAY)
  // `beforeEach` adds two days to `today`. Without this step the next test would start at the very
  // moment of this refresh, and its own refresh could be held back.
  today += 2 * ONE_DAY
  await settle(httpClient.get(address))
  expect([refreshes, tokensSent().at(-1)]).toEqual([2, 'U10001.2'])
})

// In the second row the host reports success but `renewals` is unchanged, so the token has to be
// compared, not the error code alone. In the third no event comes, and the calls must end all the
// same.
test.each<[string, () => void]>([
  ['the host says no', () => refreshed(-1)],
  ['the host gives the old token again', () => refreshed(0)],
  ['the host says nothing', () => {}]
])('a call is not repeated when its token stays old: %s', async (_name, answer) => {
  refresh = answer
  outdateToken('U10001.0')
  await settle(httpClient.get(address, null, { modalLoading: true }), httpClient.get(address))
  // One request for each call, hence no repeat; each call also shows its own message.
  expect(tokensSent()).toHaveLength(2)
  expect(toasts).toEqual(['登录已过期，请重新登录', '登录已过期，请重新登录'])
  expect(marks.size).toBe(0)
})

/** The host has no new token, signs the user out, and somebody signs in on its login page. */
function signInAgain(who: Person, meanwhile = () => {}) {
  // The page events below carry the same identifier, which ties them to this view.
  NativeInterface.setIdentifier('view')
  refresh = () => {
    renewals = undefined
    refreshed(-1)
  }
  // `meanwhile` runs after the view has gone and before anybody has signed in. The next person
  // arrives a second later on the fake clock, with a 3 in the token to tell it from earlier ones.
  const openLoginPage = () => {
    deviceEvents.emit(EventNames.RN_VIEW_WILL_DISAPPEAR, { identifier: 'view' })
    meanwhile()
    setTimeout(() => {
      shopper = who
      renewals = 3
      deviceEvents.emit(EventNames.RN_VIEW_DID_APPEAR, { identifier: 'view' })
    }, 1000)
  }
  Object.assign(NativeModules.DEZoduROR, { openLoginPage })
  outdateToken('U10001.0')
}

// A post counts as a change. For the same person it is repeated with `U10001.3`; for another it
// ends after the first request, with a message. The overlay closes either way.
test.each([
  ['keeps their call', person, ['U10001.0', 'U10001.3'], []],
  ['does not get the call of the last one', other, ['U10001.0'], ['登录已过期，请重新登录']]
])('whoever signs in after a token has run out %s', async (_name, who, tokens, said) => {
  signInAgain(who)
  await settle(httpClient.post(address, null, {}, { modalLoading: true }))
  expect([tokensSent(), toasts, marks.size]).toEqual([tokens, said, 0])
})

test('a visitor’s call goes out again as it was, whoever has signed in for it', async () => {
  signInAgain(person)
  renewals = undefined
  // Lets the store learn that nobody is signed in before the call starts.
  await settle(loginStore.checkLogin() as Promise<unknown>)
  const send = answerWith(refusal(100))
  // Only the first request is refused with 919; the next gets 100, so two requests mean exactly
  // one repeat.
  send.mockResolvedValueOnce({ status: 200, headers: {}, text: JSON.stringify(refusal(919)) })
  await settle(httpClient.get('/a'))
  // Neither address has a token, though `person` has signed in between the two.
  expect(send.mock.calls.map(([{ url }]) => url)).toEqual(Array(2).fill('/a?sourceChannel=3'))
})

test('what a user changes while the login page opens is not changed for the next one', async () => {
  const begun: Promise<unknown>[] = []
  signInAgain(other, () => {
    // The plain GET only reads and may go out. The PUT, the GET to be signed and the POST through
    // `HttpImpl` count as changes, and must fail if the user turns out to be another.
    begun.push(httpClient.get('/read'), httpClient.put('/change'), httpClient.get('/buy', {}, { needEncrypt: true }))
    begun.push(HttpImpl.fetch({ url: '/change', method: 'post', others: { autoDataInBody: true } }))
    // These calls may reject long before `allSettled` looks at them below; the empty handler keeps
    // that from being reported as unhandled.
    for (const call of begun) call.catch(() => {})
  })
  await settle(httpClient.get(address))
  // The call that opened the login page went out once, and of the four begun meanwhile only the
  // read was sent.
  expect(sent.mock.calls.map(([{ url }]) => url.split('?')[0])).toEqual([expect.stringMatching(/imest/), '/read'])
  // `{}` matches any outcome, as it doesn't matter here how the read ends.
  expect(await Promise.allSettled(begun)).toMatchObject([{}, ...Array(3).fill({ status: 'rejected' })])
})

test('a call speaks of one user, also while the host changes to another', async () => {
  let asked = 0
  Object.assign(NativeModules.DEZoduROR, {
    // Each question finds another user, so a call that asked twice would mix two of them.
    getUserInfo: (_identifier: unknown, callback: (user: string) => void) =>
      callback(JSON.stringify({ userId: ++asked, userCode: `U${asked}`, token: `U${asked}.0` }))
  })
  answerWith({})
  await settle(httpClient.get('/a'))
  const send = vi.mocked(http.send).mock.lastCall?.[0]
  // Rebuilds the token from the user header: a header of 3 belongs with `U3.0` in the query.
  expect(`U${send?.headers?.['v-d-user-id']}.0`).toBe(queryOf(send).token)
})

test.each([
  ['the same user', person, { token: 'x' }, 2],
  ['not for another one', other, {}, 1]
])('a request that needs a login is asked again after the next one: %s', async (_name, next, expected, times) => {
  // The first answer, an empty record, is the one that asks for a login; the second is what the
  // repeat gets.
  const request = vi.fn().mockReturnValueOnce({}).mockReturnValueOnce({ token: 'x' })
  const answer = httpClient.requestUtils.withLogin(request)(1, 2, 3)
  await vi.runAllTimersAsync()
  // Until the login event comes, the request must not be asked again.
  expect(request).toHaveBeenCalledTimes(1)
  shopper = next
  deviceEvents.emit(EventNames.LOGIN_TOKEN)
  await vi.runAllTimersAsync()
  expect(await answer).toEqual(expected)
  expect(request.mock.calls).toEqual(Array(times).fill([1, 2, 3]))
  // The rejection is a bare string, not an `Error`, so `toBe` can compare it.
  await expect(httpClient.requestUtils.withLogin('get' as never)()).rejects.toBe('方法类型错误')
})

test('a signed query carries the server time and a signature of all that is sent', async () => {
  await settle(httpClient.get(address, { name: '冰箱', ids: [2, 1] }, { encrypt: true }))
  const { url = '' } = lastSent() ?? {}
  // The signature can't cover itself, so it is taken out before the signed text is rebuilt.
  const { sign, ...signed } = queryOf({ url })
  expect(signed.timeStamp).toMatch(/^\d{13}$/)
  // `queryOf` kept only the last of the two ids, so the list is put back, in the caller's order.
  const text = encodeQuery({ ...signed, ids: [2, 1] })
  expect(url).toContain(text.slice(0, text.indexOf('sourceChannel')))
  expect(sign).toBe(CryptoUtil.encryptDESModeECB(text, 'shopsign'))

  const calls = sent.mock.calls.length
  await settle(httpClient.get(address, {}, { encrypt: true }))
  expect(sent.mock.calls.length, 'the time is known').toBe(calls + 1)

  // With the time unknown, the client first has to ask for it. That request is refused, so signing
  // fails and the call goes out without `timeStamp` and `sign`.
  vi.mocked(isServerTimeKnown).mockReturnValueOnce(false)
  vi.spyOn(http, 'send').mockResolvedValueOnce({ status: 200, headers: {}, text: JSON.stringify(refusal(500, 'x')) })
  await settle(httpClient.get(address, {}, { encrypt: true }))
  expect(queryOf(lastSent())).toEqual({ sourceChannel: '3', token: 'U10001.0' })
})

test('the signature headers cover body and query, as far as these have values', async () => {
  // The signature tells the length of the text, which ties the header to the text without a real
  // key.
  const getSignData = vi.fn(async (_identifier: unknown, text: string) => ({ SignData: `signed ${text.length}` }))
  Object.assign(NativeModules.DEZoduROR, { getSignData })
  const query = { userId: 9, empty: '', zero: 0, name: '冰箱' }
  await settle(httpClient.post(address, query, { b: 1 }, { needEncrypt: true }))
  const now = lastSent()?.headers?.['X-Timestamp'] ?? ''
  // The nonce is the timestamp without its first digit: 1767225600000 gives 767225600000. Body and
  // query follow on lines of their own, the query sorted by name and not encoded. `userId` and the
  // empty value are left out, while 0 counts as a value.
  const text = `${now}\n${now.slice(1)}\n{"b":1}\nname=冰箱&sourceChannel=3&token=U10001.0&zero=0\n`
  expect(getSignData.mock.lastCall?.[1]).toBe(text)
  expect(lastSent()?.headers).toMatchObject({
    'X-Nonce': now.slice(1),
    'X-Signature': `signed ${text.length}`,
    'X-APP-Id': 'tovra_app'
  })
  // What the signature leaves out is still sent.
  expect(queryOf(lastSent())).toMatchObject({ userId: '9', empty: '' })

  // When the host can't sign, the call goes out without the header instead of failing.
  getSignData.mockRejectedValueOnce(new Error('no key'))
  await settle(httpClient.get(address, {}, { needEncrypt: true }))
  expect(lastSent()?.headers).not.toHaveProperty('X-Signature')
})

// Only places in a list are dropped; a null field such as `b` stays. `keepGaps` leaves lists alone
// too, for callers that go by index.
test.each<[string, RequestOptions, unknown, unknown]>([
  ['go from lists of records, at any depth', {}, [null, { a: [{}, null], b: null }], [{ a: [{}], b: null }]],
  ['go from lists of texts', {}, { imgs: [null, 'poster'] }, { imgs: ['poster'] }],
  ['stay where the caller counts places', { keepGaps: true }, [null, {}], [null, {}]]
])('nulls %s', async (_name, options, result, expected) => {
  answerWith({ mobBaseRes: { code: 100, result } })
  expect(await settle(httpClient.get('/a', null, options))).toMatchObject([
    { value: { mobBaseRes: { result: expected } } }
  ])
})

// Numbers may come as digits in a text, and null or an empty text passes as an absent amount.
// `name` may be a record because it isn't an amount. A null result isn't handed to the check at
// all.
test.each<[string, RequestOptions['check'], unknown, boolean]>([
  ['a record for a list', checkRecords, { a: 1 }, false],
  ['a record among words', checkTexts, ['冰箱', { a: 1 }], false],
  ['a word for a count', checkCount, 'abc', false],
  ['a count in digits', checkCount, '3', true],
  ['a record for an amount, deep inside', checkAmounts, { lines: [{ price: { a: 1 } }] }, false],
  ['a word for an amount', checkAmounts, { paymentPrice: 'abc' }, false],
  ['amounts in digits or absent', checkAmounts, { price: '9.9', discount: null, plusPrice: '', name: {} }, true],
  ['no result', checkRecords, null, true]
])('a result is checked, and a misfit is told and logged: %s', async (_name, check, result, fits) => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  answerWith({ mobBaseRes: { code: 100, result } })
  const [outcome] = await settle(httpClient.get('/a', null, { check, modalLoading: true }))
  // A misfit rejects with one message and one log entry, and the overlay is gone in both cases.
  expect([outcome?.status, toasts.length, logged.mock.calls.length, marks.size]).toEqual(
    fits ? ['fulfilled', 0, 0, 0] : ['rejected', 1, 1, 0]
  )
})
