/*
 * Checks what the request log keeps and what the error alarm sends. The log tests call
 * `RequestLog` directly and read the shared `consoleLogInfos`, which they empty with `clean()` so
 * that no record reaches the next test. The alarm tests run against a fake login and a fake HTTP
 * class, which read `user` and `code` when they are called and collect what was sent in
 * `requests`. A test therefore sets these variables first and reports afterwards.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { keyValueStore } from '../../toolkit/keyValueStore'
import { AbstractHttp, AbstractLogin, HttpInjector, LoginInjector } from '../inject/points'
import type { FetchRequest, LoginCheckOptions, UserInfo } from '../types'
import { ApiCatalog } from './ApiCatalog'
import { AlarmUtil } from './errorAlarm'
import { maskToken } from './maskToken'
import { consoleLogInfos, RequestLog } from './RequestLog'

/**
 * The slash makes the encoded form, `secret%2F1`, differ from the plain one, so both have to be
 * masked.
 */
const token = 'secret/1'

test('the log keeps requests only where the switch is stored', async () => {
  vi.spyOn(keyValueStore, 'get').mockResolvedValue('false')
  await RequestLog.addRequestInfo('1', '/a', { urlParams: {}, headers: {} }, 0)
  expect(consoleLogInfos).toEqual([])
  // The stored switch still reads `false`, so the record that follows comes from this call alone.
  RequestLog.setEnable(true)
  await RequestLog.addRequestInfo('1', '/a', { urlParams: {}, headers: {} }, 0)
  expect(consoleLogInfos).toHaveLength(1)
  RequestLog.clean()
  expect(consoleLogInfos).toEqual([])
})

test.each<[string, string, string, boolean]>([
  ['an ordinary call', '/a?t=secret%2F1', 'comment', true],
  ['a call with card numbers', ApiCatalog.WITHDRAWAL_APPLY, '', false],
  ['a picture of an identity card', ApiCatalog.UPLOAD_FILE_TENCENT, 'identity', false]
])('no token and no card number stands in the log: %s', async (_name, url, busiType, keepsContent) => {
  RequestLog.setEnable(true)
  RequestLog.clean()
  const body = JSON.stringify({ token, card: '6222' })
  await RequestLog.addRequestInfo('1', url, { urlParams: { token, busiType }, headers: { from: token }, body }, 0)
  await RequestLog.addResponseInfo('1', { headers: {}, data: { card: '6222', token } }, 0)
  const text = JSON.stringify(consoleLogInfos.map((record) => record.toJson()))
  expect(text).not.toMatch(/secret/)
  expect(text).toContain(`"token":"***","busiType":"${busiType}"`)
  // The number stands in both the body and the answer: `false` means that it is gone from both.
  expect(text.includes('6222')).toBe(keepsContent)
})

// Replacing the token in the finished text would also hit `skuId`; the number has to survive
// beside the masked address.
test('a token of digits leaves numbers alone', () =>
  expect(maskToken({ skuId: 12, url: '/a?token=12' }, '12')).toEqual({ skuId: 12, url: '/a?token=***' }))

let user: UserInfo
let requests: FetchRequest[]
let code: number

beforeEach(() => {
  user = {}
  requests = []
  code = 100
  LoginInjector.inject(
    new (class extends AbstractLogin {
      override checkLogin({ callBack }: LoginCheckOptions) {
        callBack?.({ isLogin: Boolean(user.token), userInfo: user, result: 'NO_CHANGE' })
      }
    })()
  )
  HttpInjector.inject(
    class extends AbstractHttp {
      static override async fetch(request: FetchRequest) {
        requests.push(request)
        // The request is recorded before the line breaks, so a failed attempt still counts in
        // `requests`.
        if (code === 0) throw new Error('broken line')
        return { mobBaseRes: { code } } as never
      }
    }
  )
})

/**
 * An object that holds itself makes `JSON.stringify` throw, which leads the alarm to its fallback
 * text.
 */
const cycle: Record<string, unknown> = {}
cycle.self = cycle

test.each<[string, UserInfo, unknown, RegExp]>([
  [
    'a guest',
    {},
    { page: 'details' },
    /^端: APP; {4}登录态: 未登录; {4}系统\/版本: .*; {4}报错信息: {"page":"details"}$/
  ],
  [
    'a user',
    { token, userId: '7', nickName: '小雨' },
    { url: `/a?token=${token}` },
    /^端: APP; {4}userId: 7; {4}昵称: 小雨; .*token=\*\*\*/
  ],
  ['data without a JSON text', {}, cycle, /报错信息（转换失败）: \[object Object\]$/]
])('an alarm tells what is needed to find the case: %s', async (_name, who, data, text) => {
  user = who
  const arrived = vi.fn()
  await AlarmUtil.report({ data, callBack: arrived })
  expect(requests).toMatchObject([{ method: 'post', queryString: { robotId: 2 }, body: expect.stringMatching(text) }])
  expect(arrived).toHaveBeenCalledTimes(1)
})

test('an alarm that does not get through disturbs nobody', async () => {
  const arrived = vi.fn()
  await AlarmUtil.report()
  await AlarmUtil.report({ data: null })
  expect(requests).toEqual([])
  // The loop assigns the shared `code`: 0 makes the fetch throw, 500 comes back as an answer.
  // Neither may reject `report` or call back.
  for (code of [0, 500]) await AlarmUtil.report({ data: {}, callBack: arrived })
  expect(requests).toHaveLength(2)
  expect(arrived).not.toHaveBeenCalled()
})
