/*
 * Drives PagedList through a subclass that sends nothing: each request is stored with the two
 * functions that settle its promise, so a test fixes which reply comes first and what it holds.
 * `load` starts a request, answers the newest one and waits until the list has taken it in.
 * Requests are never removed, so an index into `requests` counts from the start of the test.
 */
import { autorun } from 'mobx'
import { beforeEach, expect, test, vi } from 'vitest'
import type { Query, ServerReply } from '../types'
import { PagedList, type Reply } from './PagedList'

/** The test decides when each request is answered. */
class TestList extends PagedList<string> {
  readonly requests: (Query & { url: string; answer: (reply: unknown) => void; fail: (error: unknown) => void })[] = []

  protected send(url: string, paging: Query) {
    return new Promise<ServerReply>((answer, fail) => {
      // Paging is spread after the params and lands beside the url, so a test reads
      // `request.pageNum` directly. The cast allows replies of the wrong shape.
      this.requests.push({ url, ...this.params, ...paging, answer: answer as never, fail })
    })
  }

  get state() {
    const { dataList, pageNum, canLoadMore, isLoading, netWorkFail } = this
    return { length: dataList.length, pageNum, canLoadMore, isLoading, netWorkFail }
  }
}

const page = (length: number, name = 'item') => Array.from({ length }, (_item, index) => `${name} ${index}`)
const success = (list: string[], totals = {}) => ({ mobBaseRes: { code: 100, result: { list, ...totals } } })
const refusal = { mobBaseRes: { code: 500, desc: '系统繁忙', result: null } }
const pick = (reply: Reply) => reply.result?.list

/**
 * `start` has to send its request before it first waits, or `at(-1)` would answer an older one.
 */
async function load(list: TestList, reply: unknown, start = () => list.fetchMoreList()) {
  const done = start()
  list.requests.at(-1)?.answer(reply)
  await done
}

let list: TestList
const fetchList = (url = 'list', params?: Query) => list.fetchDataList(url, 10, params, pick)

beforeEach(() => {
  list = new TestList()
})

// Columns: the length of each page, the totals in every reply, the state at the end. When the list
// ends behind page 1, pageNum steps back: 10, 10 and 5 items reach a totalCount of 25 on page 3,
// so it ends at 2. A totalPageNum of 2 outweighs a totalCount of 3 that is already reached.
test.each([
  ['a short page ends the list', [10, 3], {}, { length: 13, pageNum: 1, canLoadMore: false }],
  ['a full page may have a next one', [10], {}, { length: 10, pageNum: 1, canLoadMore: true }],
  ['the last of three pages', [10, 10, 10], { totalPageNum: 3 }, { length: 30, pageNum: 2, canLoadMore: false }],
  ['the number of pages counts first', [3], { totalPageNum: 2, totalCount: 3 }, { pageNum: 1, canLoadMore: true }],
  ['the total is reached', [10, 10, 5], { totalCount: 25, count: 99 }, { pageNum: 2, canLoadMore: false }],
  ['a short page before the total', [10, 5], { totalCount: 25 }, { pageNum: 2, canLoadMore: true }],
  ['a total of nothing', [10], { totalPageNum: null, totalCount: 0 }, { pageNum: 1, canLoadMore: false }],
  ['the count stands in for a total', [10, 2], { count: 12 }, { pageNum: 1, canLoadMore: false }],
  ['a service without a list', [], undefined, { length: 0, pageNum: 1, canLoadMore: false }]
])('paging: %s', async (_name, lengths, totals, expected) => {
  const [first = 0, ...more] = lengths
  // Without totals the reply has no result, which counts as an empty page: 0 items are fewer than
  // 10, so the list ends.
  await load(list, totals ? success(page(first), totals) : { mobBaseRes: { code: 100 } }, fetchList)
  for (const length of more) await load(list, success(page(length), totals))
  expect(list.requests.map((request) => request.pageNum)).toEqual([1, 2, 3].slice(0, more.length + 1))
  expect(list.state).toMatchObject({ ...expected, isLoading: false, netWorkFail: false })
})

test('a refresh starts at page 1 again, and redraws nothing when nothing is new', async () => {
  await load(list, success(page(10)), fetchList)
  const drawn = vi.fn()
  autorun(() => drawn(list.dataList))
  await load(list, success(page(10)), () => list.refreshDataList())
  // The autorun draws once when it is made. The refresh brings equal items, so `show` keeps the
  // old array and MobX has no change to report.
  expect(drawn).toHaveBeenCalledTimes(1)

  await load(list, success(page(2)))
  expect(list.state).toMatchObject({ length: 12, canLoadMore: false })
  await load(list, success(page(10, 'new')), () => list.refreshDataList())
  expect(list.state).toMatchObject({ length: 10, pageNum: 1, canLoadMore: true })
})

// Columns: the pages before the one that goes wrong, its reply, the state after it. With 0 the
// list is refreshed, with 2 page 3 is asked for; a null reply stands for a rejected request. Only
// a refusal or a missing reply to page 1 clears the rows. The text 'abc' could be spread into
// three items, so it is `checkResult` that keeps it out.
test.each([
  ['refused page 1 empties the list', 0, refusal, { length: 0, pageNum: 1, canLoadMore: false, netWorkFail: false }],
  ['refused page 3 keeps it', 2, refusal, { length: 20, pageNum: 2, canLoadMore: true, netWorkFail: false }],
  ['failed page 1 keeps it', 0, null, { length: 20, pageNum: 1, canLoadMore: false, netWorkFail: true }],
  ['failed page 3 keeps it', 2, null, { length: 20, pageNum: 2, canLoadMore: true, netWorkFail: true }],
  ['unreadable page 3 keeps it', 2, success(5 as never), { length: 20, pageNum: 2, netWorkFail: true }],
  [
    'number for page 1 is no empty list',
    0,
    { mobBaseRes: { code: 100, result: 7 } },
    { length: 20, netWorkFail: true }
  ],
  ['text for page 1 is none either', 0, success('abc' as never), { length: 20, netWorkFail: true }],
  ['no reply is a failure too', 0, undefined, { length: 0, netWorkFail: false }]
])('a %s, and the next try recovers', async (_name, pagesBefore, reply, expected) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  await load(list, success(page(10)), fetchList)
  await load(list, success(page(10)))

  // Both methods are bound by `actionBound`, so they can be called without their list.
  const start = pagesBefore ? list.fetchMoreList : list.refreshDataList
  const done = start()
  if (reply === null) list.requests.at(-1)?.fail({ msg: 'offline' })
  else list.requests.at(-1)?.answer(reply)
  await done
  expect(list.state).toMatchObject({ ...expected, isLoading: false })
  expect(list.errorMsg).toEqual(reply === null ? 'offline' : reply === refusal ? refusal : expect.any(Error))

  // The same call asks for the same page again: behind two pages that makes 2 * 10 + 4 = 24 items.
  await load(list, success(page(4)), start)
  expect(list.requests.at(-1)?.pageNum).toBe(pagesBefore + 1)
  expect(list.state).toMatchObject({ length: pagesBefore * 10 + 4, netWorkFail: false })
  expect(list.errorMsg).toBe(null)
})

test.each([[[0, 1, 2]], [[0, 2, 1]], [[1, 0, 2]], [[1, 2, 0]], [[2, 0, 1]], [[2, 1, 0]]])(
  'the list shows what was asked for last, with replies in the order %j',
  async (order) => {
    await load(list, success(page(10, 'old')), fetchList)
    const loads = [list.fetchMoreList(), fetchList('list', { sort: 'price' }), fetchList('other')]
    const answers = [success(page(10, 'old page 2')), refusal, success(page(10, 'other'))]
    let isAnswered = false
    for (const index of order) {
      // Request 0 was the old first page, hence the shift by one. In the order 2, 0, 1 loading
      // ends with the first reply, and the later two must neither set an error nor add rows.
      list.requests[index + 1]?.answer(answers[index])
      await loads[index]
      isAnswered ||= index === 2
      expect(list.isLoading).toBe(!isAnswered)
    }
    expect(list.dataList).toEqual(page(10, 'other'))
    expect([list.pageNum, list.errorMsg]).toEqual([1, null])

    await load(list, success(page(1)))
    expect(list.requests.at(-1)).toMatchObject({ url: 'other', pageNum: 2 })
  }
)

test('while a page loads, the same request, a refresh and a next page send nothing', async () => {
  list.fetchMoreList()
  list.refreshDataList()
  expect(list.requests).toEqual([])

  fetchList('list', { id: 1 })
  // A new object with equal params is the same request, since `asked` compares JSON text. Both
  // calls wait for the page 1 that already runs.
  const again = [fetchList('list', { id: 1 }), list.refreshDataList()]
  list.fetchMoreList()
  expect(list.requests.length).toBe(1)
  list.requests[0]?.answer(success(page(10)))
  await Promise.race(again)
  expect(list.state).toMatchObject({ length: 10, pageNum: 1, isLoading: false })
})

test('a refresh takes the place of a later page under way', async () => {
  await load(list, success(page(10, 'old')), fetchList)
  const late = list.fetchMoreList()
  // The refresh finds pageNum at 2, so it can't join the running load and starts its own.
  await load(list, success(page(10, 'new')), () => list.refreshDataList())
  list.requests[1]?.answer(success(page(10, 'old page 2')))
  await late
  expect(list.dataList).toEqual(page(10, 'new'))
})

test('after a change at the service the first page is asked for anew, and the one under way no longer counts', async () => {
  const late = fetchList()
  // A plain refresh would wait for the page 1 under way. `reloadDataList` drops that one first, so
  // a second request goes out.
  await load(list, success(page(10, 'new')), () => list.reloadDataList())
  list.requests[0]?.answer(success(page(10, 'old')))
  await late
  expect(list.dataList).toEqual(page(10, 'new'))
})

test('after a change all pages on show load anew, and a failure is one of the list', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  for (const start of [fetchList, undefined]) await load(list, success(page(10)), start)
  const reload = list.reloadDataList()
  // 20 rows at 10 a page make two requests at once, behind the two of the setup.
  for (const request of list.requests.slice(2)) request.answer(success(page(10, 'new')))
  await reload
  expect(list.dataList).toEqual([...page(10, 'new'), ...page(10, 'new')])

  const failed = list.reloadDataList()
  for (const request of list.requests.slice(4)) request.answer(refusal)
  // Once both are refused, `reloadDataList` falls back to a refresh, a seventh request that goes
  // out only after the replies have been handled. Its refusal empties the list.
  await vi.waitFor(() => expect(list.requests.length).toBe(7))
  list.requests[6]?.answer(refusal)
  await failed
  expect(list.state).toMatchObject({ length: 0, pageNum: 1 })
})

test('a list that has become old brings all its pages at once, or stays as it was', async () => {
  for (const start of [fetchList, undefined]) await load(list, success(page(10), { totalCount: 25 }), start)
  const renew = async (...replies: unknown[]) => {
    const done = list.renewDataList()
    const asked = list.requests.slice(-replies.length)
    expect(asked.map(({ pageNum }) => pageNum)).toEqual([1, 2])
    // The second page comes first.
    for (const [index, request] of [...asked.entries()].reverse()) request.answer(replies[index])
    await done
  }
  const before = list.state
  // One refused page is enough to keep all the old rows, and no error is set.
  await renew(success(page(10, 'new')), refusal)
  expect([list.state, list.dataList[0], list.errorMsg]).toEqual([before, 'item 0', null])
  const renewal = renew(success(page(10, 'new'), { totalCount: 24 }), success(page(10, 'newer'), { totalCount: 24 }))
  // The shopper reaches the end meanwhile.
  const more = list.fetchMoreList()
  await renewal
  expect(list.dataList).toEqual([...page(10, 'new'), ...page(10, 'newer')])
  // `fetchMoreList` has waited for the renewal and now goes on, because 20 of 24 items are there.
  await vi.waitFor(() => expect(list.requests.at(-1)?.pageNum).toBe(3))
  list.requests.at(-1)?.answer(success(page(4)))
  await more
  expect(list.state).toMatchObject({ length: 24, canLoadMore: false })
})

test('a list of more than three pages loads anew after a change only', async () => {
  for (const start of [fetchList, undefined, undefined, undefined]) await load(list, success(page(10)), start)
  // 40 rows are more than 3 * 10, so the renewal answers true without a request. The reload has no
  // such limit and sends four.
  expect([await list.renewDataList(), list.requests.length]).toEqual([true, 4])
  list.reloadDataList()
  expect(list.requests.length).toBe(8)
})

test('a store may change what it sends between two pages', async () => {
  await load(list, success(page(10)), () => fetchList('list', { lastId: 0 }))
  // `params` is read at each request, so the new object counts from page 2 on.
  list.params = { lastId: 9 }
  await load(list, success(page(10)))
  expect(list.requests.map((request) => request.lastId)).toEqual([0, 9])
  expect(list.dataList.length).toBe(20)
})

test('a stored copy shows at once, and only the same first page may replace it', async () => {
  const showCopy = (url: string) => list.initDataList(url, 10, null, page(12, 'copy'), pick)
  const done = fetchList()
  // The copy matches the running request in method, url, size, params and body, so that one stays
  // under way and may replace it. Its 12 items fill a page of 10, hence canLoadMore.
  showCopy('list')
  expect(list.state).toMatchObject({ length: 12, canLoadMore: true, isLoading: false })
  list.fetchMoreList()
  expect(list.requests.length).toBe(1)
  list.requests[0]?.answer(success(page(10)))
  await done
  expect(list.dataList).toEqual(page(10))

  // The list stands at page 2 when the copy arrives, so that load is dropped; the copy of 'list 3'
  // then drops the load of 'list 2'. No late reply may touch the rows.
  const late = [list.fetchMoreList(), showCopy('list'), fetchList('list 2'), showCopy('list 3')]
  for (const request of list.requests) request.answer(success(page(10, 'late')))
  await Promise.all(late)
  expect(list.dataList).toEqual(page(12, 'copy'))

  list.__setDataList(page(11, 'shorter'))
  expect(list.dataList).toEqual(page(12, 'copy'))
  list.__setDataList(page(12, 'redrawn'))
  expect(list.dataList).toEqual(page(12, 'redrawn'))
})
