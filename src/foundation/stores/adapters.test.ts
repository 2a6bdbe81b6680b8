/*
 * Joins lists to the layers around them: a store with a `ListAdapter` over a stubbed `http.send`,
 * the arguments both adapters hand to their services, and a store that has no adapter. The store
 * passes calls and state through `getListAdapter`, so the paging seen here is that of `PagedList`.
 * `succeedWithPage` answers from one array, which the test changes to play a change at the
 * service.
 */
import { expect, test, vi } from 'vitest'
import { succeedWithPage } from '../../../simulator/services/route'
import { http } from '../../toolkit/http'
import { AbstractHttp, HttpInjector } from '../inject/points'
import { httpClient } from '../net/httpClient'
import type { FetchRequest, ServerReply } from '../types'
import { BaseListStore } from './BaseListStore'
import { ListAdapter } from './ListAdapter'
import type { Reply } from './PagedList'
import { PortableListAdapter } from './PortableListAdapter'

const pick = (reply: Reply) => reply.result.list
const reply: ServerReply = { mobBaseRes: { code: 100, result: { list: [1], totalPageNum: 9 } } }

class NumberStore extends BaseListStore<number> {
  readonly adapter = new ListAdapter<number>(this)
  override getListAdapter() {
    return this.adapter
  }
}

test('a list store pages, refreshes, fails and recovers', async () => {
  const all = Array.from({ length: 25 }, (_item, index) => index)
  let isOnline = true
  vi.spyOn(http, 'send').mockImplementation(async ({ method, url }) => {
    if (!isOnline) throw new Error('offline')
    const query = Object.fromEntries(new URL(url, 'http://shop').searchParams)
    const text = JSON.stringify(
      succeedWithPage(all, { method, path: url, query, queryLists: {}, headers: {}, body: null })
    )
    return { status: 200, headers: {}, text }
  })
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const store = new NumberStore()
  // With an adapter the fields come from it, so isLoading is undefined before the first load, not
  // the false of a store without one.
  expect([store.isLoading, store.dataList, store.listError]).toEqual([undefined, [], null])

  await store.adapter.fetchDataList('/numbers?kind=odd', 10, null, pick)
  isOnline = false
  await store.loadMore()
  // Page 2 fails after pageNum was raised, so the list steps back to 1 and the next call can try
  // page 2 again.
  expect([store.dataList.length, store.netWorkFail, store.canLoadMore]).toEqual([10, true, true])
  expect(store.listError).toEqual(new Error('offline'))

  isOnline = true
  // 25 items end with page 3, so the third call must add nothing.
  for (const _page of [2, 3, 4]) await store.loadMore()
  expect(store.dataList).toEqual(all)
  expect([store.netWorkFail, store.canLoadMore, store.listError]).toEqual([false, false, null])
  all.unshift(-1)
  await store.refreshList()
  expect([store.dataList[0], store.dataList.length, store.canLoadMore]).toEqual([-1, 10, true])
})

test('the two adapters put the page where their services look for it', async () => {
  const get = vi.spyOn(httpClient, 'get').mockResolvedValue(reply)
  const post = vi.spyOn(httpClient, 'post').mockResolvedValue(reply)
  const options = { modalLoading: true }
  const own = new ListAdapter(null, 'currentPage', 'rows')
  await own.fetchDataList('a', 0, { id: 1 }, pick, options)
  await own.fetchDataListByPost('b', 20, { id: 1 }, { word: '冰箱' }, pick, options)
  // A size of 0 becomes the default of 10. By post the page goes into the body, and the params
  // aren't sent.
  expect(get.mock.calls).toEqual([['a', { id: 1, currentPage: 1, rows: 10 }, options]])
  expect(post.mock.calls).toEqual([['b', {}, { word: '冰箱', currentPage: 1, rows: 20 }, options]])

  const fetch = vi.fn(async (_request: FetchRequest) => reply)
  const portable = new PortableListAdapter()
  // No service is injected yet, so `send` gives undefined: loading ends, with neither an error nor
  // a change to canLoadMore. This has to run before `HttpInjector.inject`.
  await portable.fetchDataListByPost('b', 20)
  expect([portable.isLoading, portable.netWorkFail, portable.errorMsg, portable.canLoadMore]).toEqual([
    false,
    undefined,
    null,
    true
  ])

  HttpInjector.inject(
    class extends AbstractHttp {
      static override fetch = fetch as typeof AbstractHttp.fetch
    }
  )
  // The text '20' doesn't count as a size, so 10 is sent. The totalPageNum of 9 in the reply lets
  // page 2 follow.
  await portable.fetchDataListByPost('b', '20' as never, { id: 1 }, { word: '冰箱' }, pick, options)
  await portable.fetchMoreList()
  const paging = (pageNum: number) => ({ pageNum, pageSize: 10 })
  expect(fetch.mock.calls.flat()).toEqual(
    [1, 2].map((page) => ({
      method: 'post',
      url: 'b',
      queryString: { id: 1, ...paging(page) },
      body: { word: '冰箱', ...paging(page) },
      others: options
    }))
  )
})

test('a list store without an adapter has an empty list that does nothing', async () => {
  const store = new BaseListStore()
  await Promise.all([store.loadMore(), store.refreshList()])
  const { listError, dataList, isLoading, pageNum, canLoadMore, netWorkFail } = store
  // These are the fallbacks given to `stateOf`; even pageNum is false here, not a number.
  expect([dataList, listError, isLoading, pageNum, canLoadMore, netWorkFail]).toEqual([
    [],
    false,
    false,
    false,
    false,
    false
  ])
})
