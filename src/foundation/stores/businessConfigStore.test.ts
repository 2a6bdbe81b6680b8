/*
 * Runs the business config store against a mocked `fetch` and checks both the answers and the
 * exact queries sent. A test calls `start` for a store that has asked nothing yet, then sets the
 * replies and reads the recorded queries through `askedFor`. The mock outlives the module resets,
 * so its calls and replies are cleared before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { FetchRequest, ServerReply } from '../types'

const fetch = vi.fn<(request: FetchRequest) => Promise<ServerReply>>()
const askedFor = () => fetch.mock.calls.map(([{ queryString }]) => queryString)

/**
 * The page size is the length of the text: 10 for the first code, 1 for the comma and 13 for the
 * second make 24.
 */
const both = { codes: 'SAME_STYLE,LOGIN_LANDING', pageNum: 1, pageSize: 24 }
const onlyLanding = { codes: 'LOGIN_LANDING', pageNum: 1, pageSize: 13 }
const onlyStyle = { codes: 'SAME_STYLE', pageNum: 1, pageSize: 10 }
const landing = { busiCode: 'LOGIN_LANDING', jsonStr: '{"newImg":"a"}' }
const success = (content: unknown): ServerReply => ({ mobBaseRes: { code: 100, result: { content } } })

async function start() {
  // The store is one object per module load and keeps its entries and `isInit`; without the reset
  // a later test would start with the answers of an earlier one.
  vi.resetModules()
  // Imported after the reset, so that the mock goes into the same module instance that the store
  // loads below.
  const { AbstractHttp, HttpInjector } = await import('../inject/points')
  HttpInjector.inject(
    class extends AbstractHttp {
      static override fetch = fetch as typeof AbstractHttp.fetch
    }
  )
  return (await import('./businessConfigStore')).businessConfigStore
}

beforeEach(() => fetch.mockReset())

test('the first question asks for everything, later ones only for what is missing', async () => {
  const store = await start()
  fetch.mockResolvedValue(success([landing]))
  expect(await store.getBusinessConfig('LOGIN_LANDING')).toEqual(landing)
  expect(await store.getBusinessConfig('LOGIN_LANDING')).toEqual(landing)
  expect(askedFor()).toEqual([both])

  // Both entries have the same `busiCode`, and the merge lets the later one win.
  const newer = { ...landing, jsonStr: '{}' }
  fetch.mockResolvedValue(success([landing, newer]))
  expect(await store.getBusinessConfig('LOGIN_LANDING', true)).toEqual(newer)
  // A reply without the code leaves no trace of it in the map, so the second round asks again.
  for (const _time of [1, 2]) expect(await store.getBusinessConfig('SAME_STYLE')).toBe(undefined)
  // None of these reaches `fetch`: an empty array joins to an empty text, and an object isn't a
  // text.
  for (const nothing of [undefined, '', [], {} as never]) await store.fetchData(nothing)
  expect(askedFor()).toEqual([both, onlyLanding, onlyStyle, onlyStyle])
})

// `{}` gives NaN, which is neither 3 nor 1 and so means false. Text that isn't JSON makes the
// parser throw, as does the empty text that replaces a missing one, and the store answers null.
test.each([
  ['{"v":1}', { sortBySameType: true }],
  ['{"v":"1"}', { sortBySameType: true }],
  ['{"v":2}', { sortBySameType: false }],
  ['{}', { sortBySameType: false }],
  ['{"v":3}', {}],
  ['nonsense', null],
  [undefined, null]
])('the setting %s sorts products as %j', async (jsonStr, expected) => {
  const store = await start()
  fetch.mockResolvedValue(success([{ busiCode: 'SAME_STYLE', jsonStr }]))
  expect(await store.getBusinessConfig('SAME_STYLE')).toEqual(expected)
})

test('failures are silent, and everything is asked for until a reply has come', async () => {
  const store = await start()
  fetch.mockRejectedValueOnce(new Error('offline'))
  fetch.mockResolvedValueOnce({ mobBaseRes: { code: 500, result: null } })
  // Content that isn't a list still counts as a reply: the third call sets `isInit` but stores
  // nothing, so the fourth asks for its code alone.
  fetch.mockResolvedValue(success('unreadable'))
  for (const _time of [1, 2, 3, 4]) expect(await store.getBusinessConfig('LOGIN_LANDING')).toBe(undefined)
  expect(askedFor()).toEqual([both, both, both, onlyLanding])
  expect(fetch.mock.lastCall?.[0].others).toEqual({ silent: true })
  expect(store.errorMsg).toBe(null)
})
