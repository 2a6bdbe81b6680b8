/*
 * Checks how WidgetActionMapper turns configured links into actions and which of them it carries
 * out itself. RouterMapper's `jump` and the phone's `dial` are mocks, so a case ends at what they
 * were given. The coupon case goes further, through the receiver that the first import registers,
 * down to injected fakes for requests and hints.
 */
import '../../app/couponReceiver'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { AbstractHint, AbstractHttp, HintInjector, HttpInjector } from '../../foundation/inject/points'
import type { ActionInfo, FetchRequest, WidgetLink } from '../../foundation/types'
import { searchPlaceholder } from '../../settings'
import { dial } from '../../toolkit/system'
import { loginStore } from '../login/loginStore'
import { RouterMapper } from './RouterMapper'
import { WidgetActionMapper } from './WidgetActionMapper'

// Vitest moves this above the imports, so the mapper gets the mocked `dial` as well.
vi.mock(import('../../toolkit/system'))

beforeEach(() => {
  vi.spyOn(RouterMapper, 'jump').mockReturnValue(undefined)
})
afterEach(() => vi.mocked(dial).mockReset())

const webPage = 'https://shop.example/act?id=1'

// Undefined as the last value means that no jump may happen. Codes are read as decimal, so `010`
// gives 10. `picture` has no entry of its own, so its link is parsed, and text that isn't JSON is
// taken as an address. A bare `7` is valid JSON but has neither an action nor an address.
test.each<[string, WidgetLink | ActionInfo, ActionInfo | undefined]>([
  ['a product', { type: 'product', link: '123' }, { actionID: 102016, skuId: 123 }],
  [
    'a category',
    { type: 'categorylist', firstCateCode: '010', firstCateName: '冰箱', secondCateCode: '11' },
    { actionID: 107001, lv1CategoryId: 10, lv1CategoryDesc: '冰箱', lv2CategoryId: 11 }
  ],
  [
    'a search',
    { type: 'searchresult', link: '洗衣机' },
    { actionID: 102004, keyword: '洗衣机', placeholder: searchPlaceholder }
  ],
  [
    'a picture with an action',
    { type: 'picture', link: '{"actionID":102008,"layoutId":88,"type":"x"}' },
    { actionID: 102008, layoutId: 88, type: 'x' }
  ],
  ['a picture with an address', { type: 'picture', link: webPage }, { actionID: 100005, url: webPage }],
  ['a record with an address', { link: `{"url":"${webPage}"}` }, { actionID: 100005, url: webPage }],
  ['a finished action', { actionID: 108002, from: 1 }, { actionID: 108002, from: 1 }],
  ['an action with a link of its own', { actionID: 102017, link: 'pages/a' }, { actionID: 102017, link: 'pages/a' }],
  ['a picture without a link', { type: 'picture', link: '' }, undefined],
  ['a link to a bare number', { link: '7' }, undefined],
  ['a link type that leads nowhere', { type: 'gather', link: '7' }, undefined],
  ['an action that does nothing', { actionID: 100000 }, undefined]
])('%s', async (_name, link, action) => {
  await new WidgetActionMapper().jump(link)
  // Comparing the whole call list also proves that the action is the single argument, leaving the
  // router's default overrides in force.
  expect(vi.mocked(RouterMapper.jump).mock.calls).toEqual(action ? [[action]] : [])
})

test('shares its owner and dials numbers', async () => {
  const onShareAction = vi.fn()
  const mapper = new WidgetActionMapper({ onShareAction })
  await mapper.jump({ actionID: 102015 })
  await mapper.jump({ actionID: 100010, number: '400-123' })
  expect(onShareAction).toHaveBeenCalledOnce()
  expect(dial).toHaveBeenCalledExactlyOnceWith('400-123')
  expect(RouterMapper.jump).not.toHaveBeenCalled()
})

test('receives a coupon for a signed-in user only', async () => {
  // `asked` collects the requested addresses and `said` the hints shown.
  const [asked, said]: [string[], string[]] = [[], []]
  HttpInjector.inject(
    class extends AbstractHttp {
      static override async fetch<Reply>({ url }: FetchRequest) {
        asked.push(url)
        // The reply that the receiver takes as success.
        return { mobBaseRes: { code: 100, result: null } } as Reply
      }
    }
  )
  HintInjector.inject(
    class extends AbstractHint {
      static override toast = (text: string) => said.push(text)
    }
  )
  // The first press meets a declined login, the second a signed-in user.
  vi.spyOn(loginStore, 'signIn').mockResolvedValueOnce(undefined).mockResolvedValueOnce({ userId: '10001' })
  const mapper = new WidgetActionMapper()
  await mapper.jump({ type: 'coupon', link: '55' })
  expect(asked).toEqual([])
  await mapper.jump({ type: 'coupon', link: '55' })
  // One request over both presses, with the coupon's number as a path segment.
  expect(asked).toEqual([expect.stringContaining('/55/')])
  expect(said).toEqual(['领取成功'])
})
