/*
 * Tests the injected services against replaced host functions, client methods and transport, with
 * the simulator's services connected anew before each test. What callbacks and toasts report is
 * collected in lists and compared as a whole, so a missing, doubled or misplaced report fails the
 * test too.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { people, tokenOf } from '../../../simulator/people'
import { connectServices } from '../../../simulator/testServices'
import { Toast } from '../../shell/overlay/Toast'
import { NativeModules } from '../../toolkit/hostModules'
import { type HttpResponse, http } from '../../toolkit/http'
import * as imagePicker from '../../toolkit/imagePicker'
import { NativeInterface } from '../bridge/NativeInterface'
import { httpClient } from '../net/httpClient'
import type { FetchRequest, Query } from '../types'
import { EnvImpl } from './EnvImpl'
import { HttpImpl } from './HttpImpl'
import { ImageUploadImpl } from './ImageUploadImpl'
import { PayImpl } from './PayImpl'
import { AbstractLogin, type ImageChooseRequest, LoginInjector, type PayRequest } from './points'

/**
 * The default of type never keeps undefined out of the type of `shopper`; it adds no other person.
 */
const [shopper = people[0] as never] = people

let toasts: string[]
beforeEach(() => {
  connectServices()
  toasts = []
  // The mock reads the variable at each call, so it writes to the list of the running test.
  vi.spyOn(Toast, 'show').mockImplementation((text) => toasts.push(text))
  vi.stubGlobal('showGlobalLoading', () => {})
  const userInfo = { ...shopper, token: tokenOf(shopper, 0) }
  LoginInjector.inject(
    Object.assign(new AbstractLogin(), {
      // Answers at once as a signed-in user with an unchanged login. The empty default lets it be
      // called without options.
      checkLogin: ({ callBack }: Parameters<AbstractLogin['checkLogin']>[0] = {}) =>
        callBack?.({ isLogin: true, userInfo, result: 'NO_CHANGE' })
    })
  )
})

// The last row has a number that no environment carries and shows the fallback to production.
test.each([
  ['3', 'pre'],
  ['4', 'sit'],
  ['1', 'prod'],
  ['9', 'prod']
])('the host runs in environment %s: %s', (number, name) => {
  vi.spyOn(NativeInterface, 'getRuntimeEnv').mockReturnValue(number)
  expect(EnvImpl.get().NAME).toBe(name)
})

test.each<[string, Partial<FetchRequest>, unknown[]]>([
  ['a get without a method', { queryString: { a: 1, b: '', c: null } }, ['get', { a: 1 }]],
  ['a post without a body', { method: 'post' }, ['post', undefined, {}]],
  ['a put with a body', { method: 'put', body: { a: 1 } }, ['put', undefined, { a: 1 }]],
  ['a raw text', { method: 'post', body: 'text', others: { rowBody: true } }, ['post', undefined, 'text']],
  ['an unknown method', { method: 'patch' as never }, []]
])('a portable request becomes a call of the client: %s', async (_name, request, expected) => {
  const calls: unknown[] = []
  for (const method of ['get', 'post', 'put'] as const)
    vi.spyOn(httpClient, method).mockImplementation(async (_url: string, query?: Query | null, ...more: unknown[]) => {
      // The options come last and are cut off here, to be checked on their own below. A get has
      // nothing else after its query, so it leaves ['get', { a: 1 }].
      calls.push(method, query, ...more.slice(0, -1))
      expect(more.at(-1)).toMatchObject({ headers: { own: '1' } })
      return undefined as never
    })
  await HttpImpl.fetch({ url: '/a', header: { own: '1' }, ...request })
  expect(calls).toEqual(expected)
  // Empty values must be gone from the caller's own record, not just from what the client got.
  // Rows without a query are compared as an empty record.
  expect(request.queryString ?? {}).not.toHaveProperty('b')
})

/**
 * Six megabytes lie between the default limit of 5 and the 7 that some rows ask for, so the result
 * shows which limit was applied.
 */
const picked = { uri: 'blob:x#photo.JPG', width: 3, height: 4, type: 'image/jpeg', fileSize: 6 * 1024 * 1024 }
const image = { width: 3, height: 4, type: 'image/jpeg', filePath: picked.uri }

test.each<[string, imagePicker.PickerAnswer, Partial<ImageChooseRequest>, unknown]>([
  ['a picture within its limit', picked, { maxSize: 7 }, [image]],
  ['a picture that is too large', picked, { maxSize: '7' as never }, 'too large'],
  ['a kind that is not accepted', { ...picked, uri: 'blob:x#photo.gif' }, {}, 'failed'],
  ['nothing', { didCancel: true }, {}, 'failed']
])('the user picks %s', async (_name, answer, request, expected) => {
  vi.spyOn(imagePicker, 'pickImage').mockResolvedValue(answer)
  const callbacks = { failCallBack: () => outcomes.push('failed'), overLimitCallBack: () => outcomes.push('too large') }
  // The callbacks above may name this list before its declaration, since they run later.
  const outcomes: unknown[] = []
  await ImageUploadImpl.rnImgChoose({ ...request, ...callbacks, succCallBack: (images) => outcomes.push(images) })
  // Exactly one callback must have run, and once.
  expect(outcomes).toEqual([expected])
})

test.each([
  ['photo.gif', picked.fileSize, '暂不支持gif类型图片，请重新选择'],
  ['photo.png', picked.fileSize, '图片过大，请重新选择']
])('without a callback the user reads why %s is refused', async (name, fileSize, text) => {
  vi.spyOn(imagePicker, 'pickImage').mockResolvedValue({ ...picked, uri: `blob:x#${name}`, fileSize })
  // An empty request leaves the default limit and no callbacks, so the toast is the only way to
  // tell the refusal.
  await ImageUploadImpl.rnImgChoose({})
  expect(toasts).toEqual([text])
})

async function upload(busiType: string, ...imgList: (typeof image)[]) {
  // No real file stands behind the address, so reading it is replaced by a small blob.
  vi.spyOn(imagePicker, 'readPickedFile').mockResolvedValue(new Blob(['picture']))
  const outcomes: unknown[] = []
  const succCallBack = (result: unknown[]) => outcomes.push(result)
  await ImageUploadImpl.upload({ busiType, imgList, succCallBack, failCallBack: () => outcomes.push('failed') })
  return outcomes
}

test('uploaded pictures come back with their sizes, those of a refund as file ids', async () => {
  const other = { ...image, width: 30, height: 40 }
  // The outer list holds the calls of the callback, the inner one its pictures: one call with two
  // items, each with the size of its own picture.
  expect(await upload('comment', image, other)).toMatchObject([
    [
      { url: expect.stringMatching(/\.JPG\?width=3&height=4$/) },
      { url: expect.stringMatching(/\?width=30&height=40$/) }
    ]
  ])
  // For this business type the ids from the second request replace the addresses.
  expect(await upload('refund', image, other)).toEqual([[70001, 70002]])
})

/**
 * Builds a responder in the shape of the transport's answer, with the content as JSON text as the
 * engine parses it.
 */
const reply = (content: object) => async () => ({ status: 200, headers: {}, text: JSON.stringify(content) })

// A refusal gives two toasts, a general one and the upload's own. A success with no item for the
// one picture fails silently, and a broken line gives the general network text alone.
test.each<[string, () => Promise<HttpResponse>, string[]]>([
  [
    'refused',
    reply({ mobBaseRes: { code: 500, desc: '' } }),
    ['接口错误，请重试或联系客服', '上传图片失败, 请联系客服']
  ],
  ['incomplete', reply({ mobBaseRes: { code: 100, result: [] } }), []],
  ['without a reply', () => Promise.reject(new Error('broken line')), ['网络异常，请重试或联系客服']]
])('an upload that is %s fails for its caller too', async (_name, respond, said) => {
  vi.spyOn(http, 'send').mockImplementation(respond)
  expect(await upload('comment', image)).toEqual(['failed'])
  expect(toasts).toEqual(said)
})

/**
 * A complete order; the rows below spread it and change a single field.
 */
const wechat = { type: 'WX', sign: 's', partnerid: 'p', prepayid: 'r', noncestr: 'n', timestamp: 't', packageStr: 'k' }

// Covers both ways of paying, a payment without a success callback, which must not be reported as
// failed, and incomplete orders, which end in a toast alone.
test.each<[string, Partial<PayRequest>, string, string[]]>([
  ['paid with Alipay', { type: 'ALI_APP', sign: 's' }, '9000', ['paid']],
  ['paid with WeChat', wechat, '0', ['paid']],
  ['cancelled', wechat, '-2', ['failed']],
  ['paid, though nobody asks for success', { ...wechat, successCB: undefined }, '0', []],
  ['incomplete', { ...wechat, noncestr: '' }, '0', ['微信支付入参错误']],
  ['without an order', { type: 'ALI_APP' }, '0', ['支付宝支付入参错误']]
])('a payment is %s', (_name, order, errNo, expected) => {
  const log: string[] = []
  // Both host functions get their callback as the last argument. It is answered at once with JSON
  // text, so the log is full when pay returns.
  const pay = (...given: unknown[]) => (given.at(-1) as (answer: string) => void)(JSON.stringify({ errNo }))
  Object.assign(NativeModules.DEZoduROR, { aliPay: pay, wechatPay: pay })
  PayImpl.pay({ type: '', successCB: () => log.push('paid'), failCB: () => log.push('failed'), ...order })
  expect([...log, ...toasts]).toEqual(expected)
})
