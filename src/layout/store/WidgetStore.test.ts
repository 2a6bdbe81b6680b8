/*
 * Drives a WidgetStore while the HTTP client and the device storage are replaced by promises that
 * each test settles by hand. Every request and every storage read is queued in the order in which
 * it was made, so a test can let answers, failures and stored copies arrive in whatever order it
 * wants to examine. Replies still pass through the real handler and builders. The helpers wait for
 * pending promise callbacks after each answer, so the expectations see the store at rest. Later
 * tests press tags through small helpers and look at the rows below the page.
 */
import { autorun, reaction } from 'mobx'
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { item, layout, widget } from '../../../simulator/services/samples/layoutRecords'
import { appConf } from '../../foundation/bridge/appConf'
import * as host from '../../foundation/bridge/callHost'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { httpClient } from '../../foundation/net/httpClient'
import { storageUtil } from '../../foundation/storage/storageUtil'
import type { Query } from '../../foundation/types'
import type { LayoutReply } from '../model/layoutReply'
import '../model/builders/rarer'
import { WidgetHandler } from '../model/WidgetHandler'
import { WidgetStore } from './WidgetStore'
import { widgetStores } from './widgetStores'

type Drafts = Parameters<typeof layout>[0]['widgets']

interface Waiting {
  query: Query
  succeed(result: unknown): Promise<void>
  refuse(): Promise<void>
  fail(): Promise<void>
}

/** The test decides when the service answers, and when the device has found the copy. */
const requests: Waiting[] = []
/**
 * In the order of the load calls. Calling find without a copy stands for a device that has none.
 */
const reads: { key: string; find(copy?: LayoutReply): Promise<void> }[] = []
const kept = vi.fn()

/** Long enough for everything that waits for an answer. */
const settle = () => new Promise<void>((resolve) => setImmediate(resolve))

/**
 * Serves both get and post. The third argument is the body of a post, but the options of a get, so
 * options such as keepGaps turn up in the recorded query too. That is why queries of layouts are
 * compared in part and those of articles in full.
 */
function ask(_url: string, query?: Query | null, body?: unknown) {
  return new Promise<never>((resolve, reject) => {
    const answer = (code: number, result: unknown) => {
      // Cloned because several tests send one fixture more than once, and a change made while
      // reading it must not reach the next answer.
      resolve({ mobBaseRes: { code, result: structuredClone(result) } } as never)
      // Awaiting an answer therefore also awaits what the store does with it.
      return settle()
    }
    requests.push({
      query: { ...query, ...(body as object) },
      succeed: (result) => answer(100, result),
      refuse: () => answer(500, null),
      fail: () => {
        reject(new Error('offline'))
        return settle()
      }
    })
  })
}

let store: WidgetStore
let stopDrawing: () => void

// The arrays are emptied in place because the mocks and helpers hold on to these very arrays.
beforeEach(() => {
  requests.length = 0
  reads.length = 0
  kept.mockClear()
  vi.spyOn(httpClient, 'get').mockImplementation(ask)
  vi.spyOn(httpClient, 'post').mockImplementation(ask)
  // The key becomes a string, so an array of two parts is recorded as the parts joined by a comma,
  // such as "specialPage,12".
  vi.spyOn(storageUtil, 'cache').mockImplementation(async (key, copy) => kept(String(key), copy))
  // A read stays open until the test calls find, which makes it possible to let the copy arrive
  // after the service's answer.
  vi.spyOn(storageUtil, 'load').mockImplementation(
    (key) =>
      new Promise<never>((resolve) => {
        const find = (copy?: LayoutReply) => {
          resolve((copy && { mobBaseRes: { code: 100, result: structuredClone(copy) } }) as never)
          return settle()
        }
        reads.push({ key: String(key), find })
      })
  )
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  store = new WidgetStore()
  // Keeps the list observed, as a page on the screen would. MobX caches computed values and reuses
  // their results only while something observes them.
  stopDrawing = autorun(() => void store.widgetList)
})

// Without this the autorun would go on following the store of a finished test.
afterEach(() => stopDrawing())

/** Hands down stores of widgets for one test, and answers the names of those that have been loaded. */
function deliver(stores: Partial<Record<keyof typeof widgetStores, object>>) {
  const loaded: string[] = []
  for (const [name, delivered] of Object.entries(stores)) {
    // A name is noted when the loader is called, not when it is handed down, so the tests can tell
    // whether a store was wanted at all.
    const load = async () => {
      loaded.push(name)
      return delivered
    }
    Object.assign(widgetStores, { [name]: load })
    // The registry is shared by the whole file, so a loader left behind would reach the next test.
    onTestFinished(() => void Object.assign(widgetStores, { [name]: undefined }))
  }
  return loaded
}

/**
 * The total matches the widgets given here unless overridden. A test that then sends a slice of
 * them keeps the full total, which is how it announces further pages.
 */
const page = (layoutId: number, widgets: Drafts, more: Partial<LayoutReply> = {}): LayoutReply => ({
  ...layout({ layoutId, widgets }),
  totalCount: widgets.length,
  ...more
})
const brands = (count = 1) => Array.from({ length: count }, () => widget('BRAND_ENDORSEMENT', '品牌'))

/** The layouts that the widgets on the screen belong to: a widget's id begins with its layout's. */
const shown = () => [...new Set(store.widgetList.map(({ key }) => Math.floor(key / 1000)))]
/**
 * The latest request by default. Negative places count from the end, so -2 is the one before it,
 * and 0 is the oldest since the array was last emptied.
 */
const request = (place = -1) => requests.at(place) as Waiting

/**
 * The copy holds layout 1 and the answer layout 2, so the ids on the screen tell which of the two
 * has won.
 */
const events = {
  copy: () => reads[0]?.find(page(1, brands())),
  answer: () => request().succeed(page(2, brands(2))),
  refusal: () => request().refuse(),
  failure: () => request().fail()
}

// A refusal is an answer: it removes the copy that is showing and keeps out one that is found
// later. A lost connection says nothing about the layout, so the copy stays, or may still fill the
// empty page.
test.each<[keyof typeof events, number[], keyof typeof events, number[]]>([
  ['copy', [1], 'answer', [2]],
  ['answer', [2], 'copy', [2]],
  ['copy', [1], 'failure', [1]],
  ['failure', [], 'copy', [1]],
  ['copy', [1], 'refusal', []],
  ['refusal', [], 'copy', []]
])('first the %s shows %j, then the %s %j', async (first, afterFirst, second, afterSecond) => {
  store.fetchWidget({ layoutId: 1, useStorage: true })
  expect([reads.length, requests.length], 'both are asked in the same step').toEqual([1, 1])
  await events[first]()
  expect(shown()).toEqual(afterFirst)
  await events[second]()
  expect(shown()).toEqual(afterSecond)
  // One request in total: neither a failure nor a refusal is followed by a retry of its own.
  expect([requests.length, store.widgetLoading]).toEqual([1, false])
})

test('a copy found late does not take the place of an answer that is being refreshed', async () => {
  store.fetchWidget({ layoutId: 1, useStorage: true })
  await request().succeed(page(2, brands()))
  // The refresh is left unanswered, so the store is loading again when the old copy turns up.
  // Loading must stay true, and layout 2 must stay on the screen.
  store.refreshList()
  await reads[0]?.find(page(1, brands()))
  expect([shown(), store.widgetLoading]).toEqual([[2], true])
})

test('another layout takes the place of the first, whatever still arrives for that one', async () => {
  store.fetchWidget({ layoutId: 1, useStorage: true })
  await request().succeed(page(1, brands(), { shareInfo: { title: '旧' }, popupId: 7 }))
  expect([store.shareObj.title, store.popupId]).toEqual(['旧', 7])

  store.fetchWidget({ layoutId: 2, useStorage: true })
  // Everything of layout 1 goes in the same step as the new request, including the title for
  // sharing and the popup id, before anything has arrived for layout 2.
  expect([shown(), store.widgetLoading, store.shareObj.title, store.popupId]).toEqual([[], true, undefined, undefined])
  store.fetchWidget({ layoutId: 3, useStorage: true })
  // Layout 1 was kept rightly. Clearing the record lets the last expectation prove that the late
  // answer for layout 2 is not.
  kept.mockClear()
  // Index 1 belongs to layout 2 in both queues, while the store has already moved on to layout 3.
  // Neither its copy nor its answer may show or end the loading.
  await reads[1]?.find(page(2, brands()))
  await request(1).succeed(page(2, brands()))
  expect([shown(), store.widgetLoading, store.layoutId]).toEqual([[], true, 3])

  await reads[2]?.find(page(3, brands()))
  expect(shown()).toEqual([3])
  await request().fail()
  expect([shown(), kept.mock.calls]).toEqual([[3], []])
})

// Each row gives what is asked for, the state of the device, the storage key and the part of the
// query that matters.
test.each<[string, object, Partial<typeof appConf> & { isFridge?: boolean }, string, Query]>([
  ['a layout on a phone', { layoutId: 12 }, {}, 'specialPage,12', { layoutId: 12, navbarType: 5, isPreview: false }],
  ['a tab page', { tabType: 6 }, {}, 'specialPage,nolayoutId6', { tabType: 6 }],
  ['on iOS', { layoutId: 12 }, { isiOS: true, version: '5.1.0' }, 'specialPage,12', { appVersion: '5.1.0' }],
  ['on the refrigerator', { layoutId: 12 }, { isFridge: true }, 'specialPage,12', { navbarType: 6 }]
])('%s is asked for and kept', async (_name, asked, { isFridge = false, ...app }, key, query) => {
  const before = { ...appConf }
  Object.assign(appConf, app)
  vi.spyOn(host, 'isFridge', 'get').mockReturnValue(isFridge)
  store.fetchWidget({ ...asked, useStorage: true })
  // The settings go back before anything is awaited. The iOS row thus also proves that the query
  // is put together within fetchWidget itself.
  Object.assign(appConf, before)
  expect(request().query).toMatchObject({ pageNum: 1, pageSize: 50, ...query })
  expect(reads[0]?.key).toBe(key)

  // Without fake timers this changes the date alone, so settle still gets its real setImmediate.
  vi.setSystemTime(5000)
  await request().succeed(page(12, [...brands(), widget('GUESSLIKE', '猜你喜欢')]))
  const result = { localTime: 5000, widgets: [{ widgetName: '品牌' }] }
  expect(kept.mock.calls).toEqual([[key, { mobBaseRes: expect.objectContaining({ result: expect.anything() }) }]])
  // Arrays must match in length here. Two widgets were sent and one is expected, so the
  // guess-you-like widget is left out of the copy. The time of arrival, 5000, is stored with it.
  expect(kept.mock.calls[0]?.[1]).toMatchObject({ mobBaseRes: { result } })
  vi.useRealTimers()
})

test('what cannot be read is not kept, and keeps nothing else away', async () => {
  const unreadable = page(3, brands(), { fixedWidgetInfo: 7 as never })
  store.fetchWidget({ layoutId: 1, useStorage: true })
  // The copy fails first, and the good answer behind it must still show. It is the single write
  // that is expected at the end.
  await reads[0]?.find(unreadable)
  await request().succeed(page(2, brands(), { popupId: 4 }))
  expect([shown(), kept.mock.calls.length]).toEqual([[2], 1])

  store.refreshList()
  await request().succeed(unreadable)
  // A linked layout that can't be read must neither disturb the page above it nor leave the store
  // loading.
  store.initLinkLayout(3)
  await request().succeed(unreadable)
  expect([shown(), kept.mock.calls.length, store.widgetLoading]).toEqual([[2], 1, false])
})

test('what the page draws itself is a text or nothing', async () => {
  const odd = { a: 1 } as never
  const fixedWidgetInfo = [99, 100, 101].map((type) => ({
    type,
    properties: { sloganImg: odd, imgUrl: odd, touristImg: odd, buttonName: '客服' }
  }))
  store.fetchWidget({ layoutId: 1 })
  await request().succeed(page(1, brands(), { tabName: odd, shareInfo: { title: odd }, fixedWidgetInfo }))
  const { tabName, shareObj, headerInfoObj, operationInfo, floatIconObj } = store
  // Searching the serialised values for the key of the odd object finds it wherever it slipped
  // through, however deep. The button name below shows that a good text in the same record
  // survives.
  expect(JSON.stringify([tabName, shareObj, headerInfoObj, operationInfo, floatIconObj])).not.toContain('"a"')
  expect(operationInfo.hoverButtonName).toBe('客服')
})

test('behind a stored copy the next page waits for the first', async () => {
  const widgets = brands(60)
  const all = page(1, widgets)
  const part = (from: number, to: number) => ({ ...all, widgets: all.widgets?.slice(from, to) })
  store.fetchWidget({ layoutId: 1, useStorage: true })
  await reads[0]?.find(part(0, 50))
  // The copy counts as a finished first page for the user: nothing appears to load, although the
  // service has yet to answer.
  expect([store.widgetList.length, store.widgetLoading, store.widgetCanLoadMore]).toEqual([50, false, true])
  // Two wishes for more while page 1 is still under way. They are put off rather than sent, and
  // together lead to one request for page 2.
  store.loadMore()
  store.loadMore()
  await settle()
  expect(requests.length).toBe(1)

  await request().succeed(part(0, 50))
  expect(requests.map(({ query }) => query.pageNum)).toEqual([1, 2])
  await request().succeed(part(50, 60))
  // Comparing all ids in order shows that the answer replaced the 50 widgets of the copy instead
  // of being added to them.
  expect(store.widgetList.map(({ key }) => key)).toEqual(all.widgets?.map(({ id }) => id))
  expect(store.widgetCanLoadMore).toBe(false)
})

test('a refresh takes the place of a next page, and a pull on a stored copy sees its end', async () => {
  const all = page(1, brands(60))
  const first = { ...all, widgets: all.widgets?.slice(0, 50) }
  store.fetchWidget({ layoutId: 1, useStorage: true })
  await reads[0]?.find(first)
  store.refreshList()
  // The first request is still open, so the refresh joins it: loading becomes visible, but no
  // second request goes out.
  expect([store.widgetLoading, requests.length]).toEqual([true, 1])
  await request().succeed(first)
  expect(store.widgetLoading).toBe(false)

  store.loadMore()
  await settle()
  store.refreshList()
  // Index 2 is the refresh and index 1 the next page that it replaced. The late page must not be
  // appended to layout 3.
  await request(2).succeed(page(3, brands()))
  await request(1).succeed({ ...all, widgets: all.widgets?.slice(50) })
  expect([shown(), requests.length, store.widgetLoading]).toEqual([[3], 3, false])
})

test('a wish for more ends with the layout that it was for', async () => {
  // Both layouts announce 60 widgets and send 50, so layout 2 could load more. That no third
  // request follows shows that the wish was not carried over.
  const long = (layoutId: number) => page(layoutId, brands(50), { totalCount: 60 })
  store.fetchWidget({ layoutId: 1, useStorage: true })
  await reads[0]?.find(long(1))
  store.loadMore()
  store.fetchWidget({ layoutId: 2 })
  await request(1).succeed(long(2))
  await request(0).succeed(long(1))
  expect([shown(), requests.length]).toEqual([[2], 2])
})

test('an anchor bar marks earlier widgets, also when the list has kept them through a refresh', async () => {
  const anchors = widget('ANCHOR_BAR', '楼层', {}, [item({ title: '一楼', startNum: 3, endNum: 7 })])
  const all = page(1, [...brands(5), anchors, ...brands(4)])
  store.fetchWidget({ layoutId: 1 })
  // The first five widgets come without the anchor bar, which arrives on the second page and has
  // to reach back to them.
  await request().succeed({ ...all, widgets: all.widgets?.slice(0, 5) })
  store.refreshList()
  await request().succeed({ ...all, widgets: all.widgets?.slice(0, 5) })
  store.loadMore()
  await settle()
  await request().succeed({ ...all, widgets: all.widgets?.slice(5) })
  const marked = store.widgetList.flatMap((view, index) => (view.anchoredKey ? [index] : []))
  // The bar counts from 1 and the list from 0, so 3 to 7 become 2 to 6. Indexes 2 to 4 came with
  // the first page, 5 is the bar itself and 6 follows it.
  expect(marked).toEqual([2, 3, 4, 5, 6])
})

const tagBar = widget('TAG_BAR', '标签', {}, [item({ parTitle: '猜你喜欢' }), item({ parTitle: '文章', config: '2' })])
/**
 * The second tag of the bar, when the bar is the first widget of layout 1. In the test with a
 * single tag, that one is 1002.
 */
const articleTag = 1003

/** What the tag bar does when a tag is pressed. */
const press = {
  layout(layoutId: number) {
    store.setTabExtendsType('SpecialPage')
    store.initLinkLayout(layoutId)
  },
  recommendations() {
    store.setTabExtendsType('guessLike')
    store.initRecommend()
    // Recommendations await the login before they send anything, so their request is not in the
    // queue until then. The other two kinds are asked for in the same step.
    return settle()
  },
  articles() {
    store.setTabExtendsType('content')
    store.initContentList(articleTag)
  }
}

async function openTaggedPage() {
  store.fetchWidget({ layoutId: 1 })
  await request().succeed(page(1, [tagBar]))
  // From here on index 0 is the first request that a tag causes.
  requests.length = 0
}

/**
 * The ids start at 0 in each call, so pages repeat them. GrowingList appends without looking for
 * duplicates, and 20 followed by 12 counts as 32.
 */
const goods = (count: number) => ({ prodSkuRecommendResps: Array.from({ length: count }, (_, skuId) => ({ skuId })) })
/**
 * Leaving the total out makes a list of articles open-ended until an empty page comes.
 */
const articles = (count: number, totalCount?: number | null) => ({
  list: Array.from({ length: count }, (_, id) => ({ id })),
  totalCount
})
/** How many products or articles the last row has. */
const itemCount = () => {
  const row = store.widgetList.at(-1)
  return row?.desc === 'guesslike' || row?.desc === 'content' ? row.itemList?.length : undefined
}

test('what arrives for a tag shows only while that tag is chosen', async () => {
  await openTaggedPage()
  press.layout(2)
  press.layout(3)
  await request(1).succeed(page(3, brands()))
  expect(shown()).toEqual([1, 3])
  // Layout 2 answers after layout 3 was chosen. It is remembered but not shown, and its total of 2
  // leaves one widget still to come.
  await request(0).succeed(page(2, brands(), { totalCount: 2 }))
  expect(shown()).toEqual([1, 3])

  press.articles()
  expect([shown(), store.widgetLoading], 'the list before stays until then').toEqual([[1, 3], true])
  press.layout(2)
  expect([shown(), store.widgetLoading, requests.length], 'what is there shows at once').toEqual([[1, 2], false, 3])
  await request().succeed(articles(3))
  // The articles came while layout 2 was chosen. Pressing their tag afterwards shows all three
  // without a fourth request.
  expect(shown()).toEqual([1, 2])
  press.articles()
  expect([itemCount(), requests.length]).toEqual([3, 3])

  press.layout(2)
  store.refreshList()
  // The page has come anew, so the lists opened before are out of date. Layout 2 is asked for once
  // more, and its old rows bridge the wait.
  await request().succeed(page(1, [tagBar]))
  press.layout(2)
  expect([shown(), store.widgetLoading], 'after a pull it loads anew, and stays until then').toEqual([[1, 2], true])
  await request().succeed(page(2, [...brands(), tagBar]))
  // The tag bar of the page, plus the brand and the second tag bar of the renewed layout.
  expect(store.widgetList.length).toBe(3)
})

test('the answer that follows a stored copy leaves the lists that tags have opened meanwhile', async () => {
  store.fetchWidget({ layoutId: 1, useStorage: true })
  await reads[0]?.find(page(1, [tagBar]))
  press.layout(2)
  // The latest request is the tag's, while index 0 is still the page's own first request.
  await request().succeed(page(2, brands()))
  await request(0).succeed(page(1, [tagBar]))
  press.layout(3)
  await request().succeed(page(3, brands()))
  press.layout(2)
  // Three requests are the page, layout 2 and layout 3. An answer that merely confirms a stored
  // copy is no pull, so layout 2 was not asked for again.
  expect([shown(), requests.length]).toEqual([[1, 2], 3])
})

const losses = ['refuse', 'fail'] as const

test.each(losses)('a pull that ends with "%s" leaves the page as it was', async (loss) => {
  const all = page(1, brands(130))
  // With 130 widgets the pages hold 50, 50 and 30.
  const part = (pageNum: number) => ({ ...all, widgets: all.widgets?.slice(50 * pageNum - 50, 50 * pageNum) })
  const pull = () => {
    const isFresh = store.refreshList()
    // The last request is the one that refreshList has just made, so the loss hits the pull and
    // not a page that was under way.
    return request()
      [loss]()
      .then(() => isFresh)
  }
  const more = async () => {
    store.loadMore()
    await settle()
  }
  store.fetchWidget({ layoutId: 1 })
  await request().succeed(part(1))
  await more()
  await request().succeed(part(2))
  await more()
  // Page 3 has been asked for and is still open when the pull takes its place.
  expect(await pull(), 'a pull in place of a page under way').toBe(false)
  expect([store.widgetList.length, store.widgetCanLoadMore]).toEqual([100, true])

  await more()
  // The pull had started again at page 1. Its failure must restore the page number too, or widgets
  // would be loaded twice.
  expect(request().query.pageNum).toBe(3)
  await request().succeed(part(3))
  await pull()
  // At the end of the list the failed pull must not reopen it.
  expect([store.widgetList.length, store.widgetCanLoadMore]).toEqual([130, false])

  store.fetchWidget({ layoutId: 2, useStorage: true })
  await reads[0]?.find(page(2, brands()))
  await request().fail()
  await pull()
  expect(shown(), 'a stored copy').toEqual([2])
})

test.each(losses)('a pull that ends with "%s" leaves what tags and widgets have opened', async (loss) => {
  await openTaggedPage()
  await press.recommendations()
  await request().succeed(goods(20))
  store.loadMore()
  await settle()
  await request().succeed(goods(12))
  store.refreshList()
  await request()[loss]()
  expect([itemCount(), store.widgetCanLoadMore]).toEqual([32, true])
  store.loadMore()
  await settle()
  // Two pages were loaded, so the third starts at (3 - 1) * 20 = 40, although there are 32
  // products. The failed pull has not reset the count.
  expect(request().query.num).toBe(40)
})

test('a tag whose list has failed is asked for again, and one that has come is not', async () => {
  await openTaggedPage()
  press.layout(2)
  // The first page of the tag is lost, which is what askAgain looks for. Once the list is there a
  // further call sends nothing.
  await request().fail()
  store.askAgain()
  expect(requests.length).toBe(2)
  await request().succeed(page(2, brands()))
  store.askAgain()
  expect([shown(), requests.length]).toEqual([[1, 2], 2])
})

test('the products of one tag never stand under another whose list has failed, but its own from before a pull do', async () => {
  await openTaggedPage()
  press.layout(2)
  await request().succeed(page(2, brands()))
  press.layout(3)
  // While layout 3 loads, the rows of layout 2 may stand in for it. When it is refused they have
  // to go, since they belong to another tag.
  expect([shown(), store.hasLostTag]).toEqual([[1, 2], false])
  await request().refuse()
  expect([shown(), store.hasLostTag]).toEqual([[1], true])
  // The first page counts as failed until an answer comes, so layout 2 does not return during the
  // second attempt. The sign of the loss goes at once, though.
  store.askAgain()
  expect([shown(), store.hasLostTag]).toEqual([[1], false])
  await request().succeed(page(3, brands()))
  expect([shown(), store.hasLostTag]).toEqual([[1, 3], false])

  // The second round matters: by then the latest list of layout 3 has failed and has no rows, so
  // the rows must be handed on from the list before that one.
  for (const _pull of [1, 2]) {
    store.refreshList()
    await request().succeed(page(1, [tagBar]))
    press.layout(3)
    await request().fail()
    expect([shown(), store.hasLostTag]).toEqual([[1, 3], false])
  }
})

test('a guess-you-like widget of an opened layout gets its own products, below the last of the widgets there', async () => {
  await openTaggedPage()
  press.layout(2)
  const all = page(2, [widget('GUESSLIKE', '猜你喜欢'), ...brands(11)])
  await request().succeed({ ...all, widgets: all.widgets?.slice(0, 10) })
  store.initRecommend(true)
  await settle()
  await request().succeed(goods(20))
  // The tag bar and the ten widgets so far. The 20 products are loaded but wait, because the
  // layout has announced 12 widgets.
  expect(store.widgetList.length, 'widgets are still to come').toBe(11)
  store.loadMore()
  await settle()
  await request().succeed({ ...all, widgets: all.widgets?.slice(10) })
  // The tag bar, 12 widgets and the row of products make 14. From here loading more means more
  // products, starting at 20.
  expect([store.widgetList.length, itemCount(), store.widgetCanLoadMore]).toEqual([14, 20, true])
  store.loadMore()
  await settle()
  expect(request().query.num).toBe(20)
  await request().succeed(goods(3))
  expect(itemCount()).toBe(23)
})

test('a layout that has become old loads anew, but for the endless list in which the shopper is far down', async () => {
  await openTaggedPage()
  await press.recommendations()
  await request().succeed(goods(20))
  const renew = async () => {
    store.renewList()
    await request().succeed(page(1, [tagBar]))
    // Only what the tag asks for afterwards is to be counted.
    requests.length = 0
    await press.recommendations()
  }
  await renew()
  // After one page the list is not long, so it was asked for anew and now has 19 products instead
  // of 20.
  await request().succeed(goods(19))
  store.loadMore()
  await settle()
  await request().succeed(goods(12))
  await renew()
  // The second page made it long: 19 and 12 are still there, and pressing the tag sends nothing.
  expect([itemCount(), requests.length]).toEqual([31, 0])
})

test('an old layout comes anew with all its pages, or stays', async () => {
  const all = page(1, brands(60))
  const parts = [all.widgets?.slice(0, 50), all.widgets?.slice(50)].map((widgets) => ({ ...all, widgets }))
  store.fetchWidget({ layoutId: 1 })
  await request().succeed(parts[0])
  store.loadMore()
  await settle()
  await request().succeed(parts[1])
  // The failure comes first, so that it meets an untouched list. The success then shows that the
  // same list can still be renewed.
  for (const end of ['fail', 'succeed'] as const) {
    const before = store.headerInfoObj
    const renewal = store.renewList()
    // The first page is the last request but one, so both pages have to be under way before either
    // has answered.
    await request(-2).succeed(parts[0])
    await request()[end](parts[1])
    // A lost page discards the whole renewal, even though the first page had arrived: the header
    // object is still the same one, and no error is reported.
    expect([await renewal, store.headerInfoObj !== before]).toEqual(end === 'fail' ? [false, false] : [true, true])
    expect([store.widgetList.length, store.widgetCanLoadMore, store.listError]).toEqual([60, false, null])
  }
})

test('a pull while a tag loads is not over before the page has answered', async () => {
  await openTaggedPage()
  press.layout(2)
  // Loading is already true when the reaction starts, so it records changes from then on. A false
  // followed by a true would mean that the sign flickered between the two answers.
  const seen: unknown[] = []
  const stop = reaction(
    () => store.widgetLoading,
    (isLoading) => seen.push(isLoading)
  )
  store.refreshList()
  // Index 0 is the tag's request. The pull is still open and must keep the store loading.
  await request(0).succeed(page(2, brands()))
  expect(seen).toEqual([])
  await request().succeed(page(1, [tagBar]))
  expect(seen).toEqual([false])
  stop()
})

test('a linked layout keeps its campaigns and coupons when it answers before the refreshed page', async () => {
  const ids = { campaigns: [] as number[], skus: [] as number[] }
  const loaded = deliver({
    GroupPurchaseItemStore: {
      // Copied, because the other function pushes into this array and would otherwise alter the
      // one that was passed in.
      setCampaignIds: (set: number[]) => Object.assign(ids, { campaigns: [...set] }),
      concatCampaignIds: (more: number[]) => ids.campaigns.push(...more)
    },
    CouponUnlimitedStore: {
      setCouponSkuIds: (set: number[]) => Object.assign(ids, { skus: [...set] }),
      concatCouponSkuIds: (more: number[]) => ids.skus.push(...more)
    }
  })
  await openTaggedPage()
  expect(loaded, 'no store loads before a layout needs it').toEqual([])
  // Every layout has one of each, with its own id.
  for (const getIds of ['getGroupPurchaseCampaignIds', 'getCouponUnlimitedSkuIds'] as const)
    vi.spyOn(WidgetHandler.prototype, getIds).mockImplementation(function (this: WidgetHandler) {
      return [this.layoutId]
    })
  // The second round also shows that the ids of layout 2 are gone when layout 3 takes its place.
  for (const linked of [2, 3]) {
    store.refreshList()
    press.layout(linked)
    await request().succeed(page(linked, brands()))
    // The page answers last. If setting its ids simply replaced what is there, those of the linked
    // layout, already handed over, would be lost.
    await request(-2).succeed(page(1, [tagBar]))
    expect(ids).toEqual({ campaigns: [1, linked], skus: [1, linked] })
  }
  // Each store was loaded once, although several layouts needed it.
  expect(loaded).toHaveLength(2)
})

test('a layout that arrives after its page has gone starts no store', async () => {
  const loaded = deliver({ CouponUnlimitedStore: { setCouponSkuIds: () => {} } })
  // Gives the layout a reason to load the store. Without it the test would pass even if the
  // removal had no effect.
  vi.spyOn(WidgetHandler.prototype, 'getCouponUnlimitedSkuIds').mockReturnValue([7])
  store.fetchWidget({ layoutId: 1 })
  store.remove()
  await request().succeed(page(1, brands()))
  expect(loaded).toEqual([])
})

test('each linked layout grows by itself and answers for its own widgets', async () => {
  const link = (layoutId: number) =>
    widget('PICTURE', `图${layoutId}`, {}, [item({ img: 'a.png', content: { link: '' } })])
  // With 25 widgets and 10 to a page, the layout ends with its third page.
  const all = page(2, [...Array.from({ length: 24 }, () => link(2)), link(2)])
  const part = (from: number, to: number) => ({ ...all, widgets: all.widgets?.slice(from, to) })
  const more = async (result: unknown) => {
    store.loadMore()
    await settle()
    await request().succeed(result)
  }
  await openTaggedPage()
  press.layout(2)
  await request().succeed(part(0, 10))
  await more(part(10, 20))
  press.layout(3)
  expect(store.forceUpdateIdentify).toBe(false)
  await request().succeed(page(3, [link(3), widget('MYLANCOIN', '澜币')]))
  expect(store.forceUpdateIdentify, 'its coins are up to date only with the identity').toBe(true)
  press.layout(2)
  // Layout 3 was open in between, yet layout 2 goes on with page 3, as the list of requests below
  // confirms.
  await more(part(20, 25))
  expect(requests.map(({ query }) => [query.layoutId, query.pageNum, query.pageSize])).toEqual([
    [2, 1, 10],
    [2, 2, 10],
    [3, 1, 10],
    [2, 3, 10]
  ])
  // The first row is the tag bar of the page itself.
  expect(store.widgetList.slice(1).map(({ key }) => key)).toEqual(all.widgets?.map(({ id }) => id))
  expect(store.widgetCanLoadMore).toBe(false)
  // The flag directs the question to the linked layout that is chosen. Without it the page's own
  // widgets answer.
  expect(store.getWidgetObj(2002, true)).toMatchObject({ widgetName: '图2' })
  expect([store.getWidgetObj(1002), store.getWidgetObj(3002, true)]).toMatchObject([{ id: 1002 }, {}])
})

test('recommendations grow by 20 until there are none, and a failed page is asked for again', async () => {
  await openTaggedPage()
  await press.recommendations()
  // The user id is sent as null when there is none, not left out.
  expect(request().query).toEqual({ limit: 20, num: 0, businessType: 8, plateForm: 2, userId: null })
  await request().succeed(goods(20))
  for (const answer of [
    () => request().fail(),
    () => request().succeed(null),
    () => request().succeed(goods(12)),
    () => request().succeed(goods(0))
  ]) {
    store.loadMore()
    await settle()
    await answer()
  }
  // Offset 20 is asked for three times: the connection fails, then the result is empty, then 12
  // products come. That short page leads on to 40, and the empty one there ends the list.
  expect(requests.map(({ query }) => query.num)).toEqual([0, 20, 20, 20, 40])
  expect([itemCount(), store.widgetCanLoadMore]).toEqual([32, false])
})

test('a widget that is drawn again does not take the place of the chosen tag', async () => {
  await openTaggedPage()
  await press.recommendations()
  await request().succeed(goods(20))
  press.layout(2)
  // Called without the flag, as a widget of the page does when it is drawn, while layout 2 is
  // chosen and still loading.
  store.initRecommend()
  await request().succeed(page(2, brands()))
  expect(shown()).toEqual([1, 2])
})

test('a tag bar that is gone after a refresh takes its list along', async () => {
  await openTaggedPage()
  press.layout(2)
  await request().succeed(page(2, brands()))
  store.refreshList()
  press.layout(3)
  // The refreshed page has no tag bar. Layout 3 was pressed during the refresh and answers
  // afterwards, but there is no longer a tag that it could belong to.
  await request(-2).succeed(page(1, brands()))
  await request().succeed(page(3, brands()))
  expect(shown()).toEqual([1])
  store.initRecommend()
  await settle()
  await request().succeed(goods(3))
  expect(itemCount()).toBe(3)
})

// The last two columns belong together: 20 of 20 articles end the list, while a total of null
// leaves it open. An empty list of labels counts as none and asks for recommended articles.
test.each<[string, object, Query, number | null, boolean]>([
  ['with labels', { labelIds: [5] }, { labelIds: [5], pageNum: 1, pageSize: 20 }, 20, false],
  ['without labels', { labelIds: [] }, { pageNum: 1, pageSize: 20 }, null, true]
])('a tag %s opens its articles', async (_name, attrs, query, totalCount, hasMore) => {
  store.fetchWidget({ layoutId: 1 })
  const tag = item({ parTitle: '文章', config: '2', style: '3', ...attrs })
  await request().succeed(page(1, [widget('TAG_BAR', '标签', {}, [tag])]))
  store.setTabExtendsType('content')
  store.initContentList(1002)
  expect(request().query).toEqual(query)
  await request().succeed(articles(20, totalCount))
  expect(store.widgetList.at(-1)).toMatchObject({ desc: 'content', wrapperStyle: 3, firstLoadDone: true })
  expect([itemCount(), store.widgetCanLoadMore]).toEqual([20, hasMore])
})

test('a content widget takes all that is loaded below its page, and starts anew with a refresh', async () => {
  const content = widget('CONTENT', '文章', { art_ids: [7, 8] }, [item()])
  // The layout announces 99 widgets but its content widget has no end, so loading more must go to
  // the articles and not to a second page of the layout.
  const reply = page(1, [content], { totalCount: 99 })
  store.fetchWidget({ layoutId: 1 })
  await request().succeed(reply)
  store.initContentList()
  // A widget may ask twice. The first page is already under way, so the second call sends nothing.
  store.initContentList()
  expect(request().query).toEqual({ ids: [7, 8], pageNum: 1, pageSize: 20 })
  await request().refuse()
  for (const count of [20, 5]) {
    store.loadMore()
    await settle()
    await request().succeed(articles(count, 25))
  }
  store.loadMore()
  await settle()
  // The layout, the refused first page of articles, the same page again and the second one. With
  // 25 of 25 loaded, the last wish for more sends nothing.
  expect(requests.map(({ query }) => query.pageNum)).toEqual([1, 1, 1, 2])
  expect([itemCount(), store.widgetCanLoadMore]).toEqual([25, false])
  expect(store.widgetList[0]).toMatchObject({ key: 1001, firstLoadDone: true })

  store.refreshList()
  await request().succeed(reply)
  expect(store.widgetList[0]).toMatchObject({ refreshFlag: 1 })
  store.initContentList()
  await request().fail()
  // The 25 articles are those of the old list, while the wish for more already goes to the new
  // one, which still lacks its first page.
  expect([itemCount(), store.widgetCanLoadMore], 'the articles stay until the new ones are there').toEqual([25, true])
  store.loadMore()
  await settle()
  await request().succeed(articles(3, 3))
  expect(itemCount()).toBe(3)
})

test('the refresh header follows the device widget, but not the one of a layout that has gone', async () => {
  const answers: ((success: boolean | 0, count?: number) => void)[] = []
  vi.spyOn(NativeInterface, 'getUserDeviceCount').mockImplementation((callback) => void answers.push(callback as never))
  const setRefreshInfo = (hasDevice: boolean) => ({ bgColorArr: [hasDevice ? 'mine' : 'none'] })
  deliver({ deviceWidgetStore: { setDeviceWidgetConfig: vi.fn(), onAdHide: vi.fn(), setRefreshInfo } })
  const device = widget('DEVICE', '设备')
  // Waits first, because the store of the device widget is loaded asynchronously before it can
  // supply the colours.
  const colors = () => settle().then(() => store.refreshInfo.bgColorArr)
  store.fetchWidget({ layoutId: 1 })
  await request().succeed(page(1, [device]))
  answers[0]?.(true, 2)
  expect(await colors()).toEqual(['mine'])
  store.deviceWidgetAdHide()
  // False means that the device gave no count, so the colours stay. The 0 sent next through the
  // same callback does count as an answer and switches them.
  answers[1]?.(false)
  expect(await colors()).toEqual(['mine'])
  answers[1]?.(0)
  expect(await colors()).toEqual(['none'])

  store.resetEquipmentPageRefreshInfo()
  store.fetchWidget({ layoutId: 2 })
  // Whatever was asked for the device of layout 1 must not colour the header of layout 2.
  answers[2]?.(true, 2)
  expect(await colors()).toBeUndefined()
})
