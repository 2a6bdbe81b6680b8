/*
 * Runs a real `SearchStore` against a mocked http class and checks what it sends and what it
 * keeps. The injected `Http` passes requests to one shared `fetch` mock, so a test sets its
 * answers there and reads the calls back from it. Fake timers replace the typing pause.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { AbstractHttp, HttpInjector } from '../../foundation/inject/points'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import type { FetchRequest } from '../../foundation/types'
import { SearchStore } from './SearchStore'

const fetch = vi.fn<(request: FetchRequest) => Promise<unknown>>()

class Http extends AbstractHttp {
  static override fetch = fetch as typeof AbstractHttp.fetch
}

/**
 * Wraps a result in the envelope that the store unwraps, so the tests name only the payload.
 */
const success = (result: unknown) => ({ mobBaseRes: { code: 100, result } })
const { SEARCH_SUGGEST_WORD, SEARCH_PRODUCT } = PortableApiCatalog

beforeEach(() => {
  HttpInjector.inject(Http)
  fetch.mockReset()
  vi.useFakeTimers()
  // Vitest runs a function returned from `beforeEach` as the clean-up after the test.
  return () => vi.useRealTimers()
})

test('suggestions belong to the last word, whatever comes late', async () => {
  const store = new SearchStore()
  // Requests stay open until the test calls the resolver filed under their word, so answers can
  // come in any order.
  const answers: Record<string, (words: string[]) => void> = {}
  fetch.mockImplementation(
    ({ queryString }) =>
      new Promise((resolve) => {
        answers[String(queryString?.word)] = (words) => resolve(success(words))
      })
  )
  const type = async (word: string, pause = 100) => {
    store.fetchSearchKeyList(word)
    await vi.advanceTimersByTimeAsync(pause)
  }
  // 60 ms is shorter than the pause of 100, so 冰箱 replaces 冰 before a request goes out. The next
  // two words each wait the full 100 and are sent.
  await type('冰', 60)
  await type('冰箱')
  await type('洗衣')
  // The newer word is answered first; the late answer for the older one must not replace its list.
  answers.洗衣?.(['洗衣机'])
  answers.冰箱?.(['冰箱 家用'])
  // Advancing by 0 moves no time on, but lets the promise callbacks run.
  await vi.advanceTimersByTimeAsync(0)
  expect(store.recommendWordList).toEqual(['洗衣机'])
  expect(fetch.mock.calls.map(([{ url, queryString }]) => [url, queryString])).toEqual([
    [SEARCH_SUGGEST_WORD, { word: '冰箱' }],
    [SEARCH_SUGGEST_WORD, { word: '洗衣' }]
  ])

  // The empty word sends no request but still counts as the last one, so the answer for 空调 is
  // dropped.
  await type('空调')
  await type('')
  answers.空调?.(['空调 一级能效'])
  await vi.advanceTimersByTimeAsync(0)
  expect(store.recommendWordList).toEqual([])
})

// Only a missing size falls back to 35, and 0 stays 0. A size that arrives as text is expected to
// go out as 10.
test.each([
  [undefined, 35],
  [0, 0],
  ['20' as unknown as number, 10]
])('a search of size %s asks for %s products', async (pageSize, rowsPerPage) => {
  const store = new SearchStore()
  fetch.mockResolvedValue(success({ spuList: [{ spuId: 1 }], total: 123456 }))
  await store.searchProduct({
    queryStr: '冰箱',
    sortFiled: 'minPrice',
    sortType: 'asc',
    req: { hasStock: 1 },
    pageSize
  })
  expect(fetch).toHaveBeenCalledWith({
    method: 'post',
    url: SEARCH_PRODUCT,
    queryString: { queryStr: '冰箱', platForm: 2, sortFiled: 'minPrice', sortType: 'asc', currentPage: 1, rowsPerPage },
    body: { hasStock: 1, currentPage: 1, rowsPerPage },
    others: { modalLoading: true }
  })
  expect([store.total, store.dataList]).toEqual(['12万+', [{ spuId: 1 }]])
})

test('filters are new for a new word, and stay while some are in force', async () => {
  const store = new SearchStore()
  fetch.mockResolvedValueOnce(success({ productAttrs: [{ attrName: '颜色', attrValue: ['白', '灰'] }] }))
  await store.fetchFilterList('冰箱', false)
  // `isFiltered` returns before any request, so this call neither fetches nor clears the groups.
  await store.fetchFilterList('冰箱', true)
  expect(fetch).toHaveBeenCalledTimes(1)
  expect(store.productAttrs).toEqual([
    {
      attrName: '颜色',
      attrValue: [
        { title: '白', isActive: false },
        { title: '灰', isActive: false }
      ]
    }
  ])
})

// The known words stay in both cases; the difference is the error, which an empty list doesn't set
// and a null result does.
test('an answer without words leaves those that are known, and one without a list is a failure', async () => {
  const store = new SearchStore()
  fetch.mockResolvedValueOnce(success(['空调'])).mockResolvedValueOnce(success([]))
  await store.fetchHotSpotList()
  await store.fetchHotSpotList()
  expect([store.searchHotSpot, store.isHotLoading]).toEqual([['空调'], false])
  expect(store.errorMsg).toBeNull()

  vi.spyOn(console, 'warn').mockReturnValue()
  fetch.mockResolvedValueOnce(success(null))
  await store.fetchHotSpotList()
  expect([store.searchHotSpot, store.errorMsg]).toEqual([['空调'], '数据错误'])
})
