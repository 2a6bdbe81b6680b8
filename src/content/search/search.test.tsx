/*
 * Checks the content and manual searches against simulated services. Some tests work on the stores
 * alone after startShop; the others render a whole page and act through its search box and
 * buttons. Services are told to hang, fail or answer differently before the step that depends on
 * it, and `world` gives back the requests that were sent.
 */
import { fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { allowWarning } from '../../../simulator/complaints'
import { renderScene, startShop, world } from '../../../simulator/renderScene'
import { portable } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { checkRecords } from '../../foundation/net/checks'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { StorageKeyEnums } from '../../foundation/storage/storageKeys'
import { ContentSearchResultStore } from './ContentSearchResultStore'
import { KeyedSearchHistoryStore } from './KeyedSearchHistoryStore'
import { SearchHomeStore } from './SearchHomeStore'

const NOT_FOUND = '没有找到你搜索的电子产品说明书'
const DAY = 24 * 60 * 60 * 1000

const type = (value: string) => fireEvent.change(screen.getByRole('searchbox'), { target: { value } })
const submit = () => fireEvent.keyDown(screen.getByRole('searchbox'), { key: 'Enter' })
const manualSearches = () => world.requests(portable.GET_INSTRUCTION_LIST).map(({ query }) => query.searchKeyWord)

test('each history keeps its own trimmed words, once each, for sixty days', async () => {
  await startShop()
  const read = async (storageKey: string) => {
    // A new store for each reading, so the words can't come from the fields of the one that added
    // them.
    const store = new KeyedSearchHistoryStore({ storageKey })
    await store.fetchHistory()
    return store.searchHistory
  }
  const storageKey = StorageKeyEnums.CONTENT_SEARCH_HISTORY
  const history = new KeyedSearchHistoryStore({ storageKey })
  // 冰箱 comes twice, first with spaces around it. Trimmed, both are one word, and the later one
  // moves it to the front: 冰箱, 空调.
  for (const word of [' 冰箱 ', '空调', '冰箱']) await history.addHistory(word)
  await vi.waitFor(async () => expect(await read(storageKey)).toEqual(['冰箱', '空调']))
  expect(await read(StorageKeyEnums.MY_SEARCH_HISTORY_INSTRUCTION)).toEqual([])
  vi.setSystemTime(Date.now() + 59 * DAY)
  expect(await read(storageKey)).toHaveLength(2)
  // 59 and 2 days make 61 since the last change, past the sixty. The reading on day 59 must not
  // have started the term anew.
  vi.setSystemTime(Date.now() + 2 * DAY)
  expect(await read(storageKey)).toEqual([])
})

test('a burst asks for its last word, and clearing drops the word that waits', async () => {
  await startShop()
  const options = { GET_LIST_URL: PortableApiCatalog.GET_INSTRUCTION_LIST, check: checkRecords }
  const [cleared, typed] = [new SearchHomeStore(options), new SearchHomeStore(options)]
  cleared.fetchSearchKeyList('空调')
  cleared.clearSearchKeyList()
  typed.fetchSearchKeyList('冰')
  typed.fetchSearchKeyList('冰箱')
  await vi.waitFor(() => expect(typed.dataList).not.toEqual([]))
  // Three words were typed and one is asked for: 空调 is cleared during its pause, and 冰 gives way
  // when 冰箱 restarts the timer.
  expect(manualSearches()).toEqual(['冰箱'])
})

test('"nothing found" waits for the reply, and a failure is not taken for it', async () => {
  const { press } = await renderScene('InstructionSearchPage')
  const answer = world.hang(portable.GET_INSTRUCTION_LIST)
  type('自行车')
  submit()
  // Looked for twice: right after the key is pressed, and again once the request is known to be
  // sent but still hangs.
  expect(screen.queryByText(NOT_FOUND)).toBeNull()
  await vi.waitFor(() => expect(manualSearches()).toEqual(['自行车']))
  expect(screen.queryByText(NOT_FOUND)).toBeNull()
  answer()
  await screen.findByText(NOT_FOUND)

  allowWarning(/BaseStoreError/)
  // Refuses a single request, so the retry below gets its manuals.
  world.refuse(portable.GET_INSTRUCTION_LIST, { once: true })
  type('冰箱')
  submit()
  await press('重新加载')
  await screen.findAllByTestId('manual')
})

test('a hot word searches again after the box was emptied, and stays out of the history', async () => {
  const { press } = await renderScene('InstructionSearchPage')
  for (const _round of [1, 2]) {
    vi.setSystemTime(Date.now() + 1000)
    await press('空调')
    await screen.findAllByTestId('manual')
    type('')
    // Checked without waiting: the results have to go in the same step that empties the box.
    expect(screen.queryByTestId('manual')).toBeNull()
  }
  expect(screen.queryByText('历史记录')).toBeNull()
})

test('the box wants two characters, the results take one, and their failure offers a retry', async () => {
  allowWarning(/BaseStoreError/)
  const { press } = await renderScene('ContentSearchPage', {
    prepare: () => world.fail(portable.GET_DISCOVERY_SEARCH_RESULT_LIST, { once: true })
  })
  type('冰')
  submit()
  await screen.findByText('请至少输入两个字符')
  // The service now suggests a word of one character. acceptWord would turn it down if it came
  // from the box, as 冰 was above, but a tapped suggestion is searched.
  world.replace(serve(portable.GET_CONTENT_ACTUAL_SEARCH_LIST, () => succeed(['锅'])))
  await press('锅')
  await press('重新加载')
  await screen.findByText('没有更多内容')
  const asked = world.requests(portable.GET_DISCOVERY_SEARCH_RESULT_LIST)
  // 锅 stands here twice, for the request that failed and for its retry. 冰 is missing because it
  // was never searched.
  expect(asked.map(({ query }) => query.searchKeyWord)).toEqual(['锅', '锅'])
})

test('results mark a topic’s state and a manual, and a gap does not end the list', async () => {
  // Three records and 17 gaps make 20, exactly a full page. If the gaps were dropped, the page
  // would count 3 and look like the last one.
  const records = [
    { id: 1, name: '话题', type: 9, status: 2 },
    { id: 2, name: '文章', type: 1, status: 2 },
    { id: 3, name: '冰箱', type: 10, labels: [{ id: 5, name: '厨房' }] },
    ...Array<null>(17).fill(null)
  ]
  await startShop({
    prepare: () => world.replace(serve(portable.GET_DISCOVERY_SEARCH_RESULT_LIST, () => succeed(records)))
  })
  const store = new ContentSearchResultStore()
  await store.fetchList('词')
  expect(store.dataList.slice(0, 3)).toMatchObject([
    { title: '【进行中】话题' },
    { title: '文章' },
    { tag: [{ id: -1, name: '说明书' }] }
  ])
  expect(store.canLoadMore).toBe(true)
})

test('a label that fails keeps a way out, and is named by its contents after the retry', async () => {
  allowWarning(/BaseStoreError/)
  const { press } = await renderScene('ContentLabelPage', {
    prepare: () => world.fail(portable.GET_CONTENT_LIST_BY_LABEL_IDS, { once: true })
  })
  await screen.findByTestId('status-httpError')
  // A check in itself: getByLabelText throws if the failed page has no way back.
  screen.getByLabelText('返回')
  await press('重新加载')
  await screen.findByText('厨房灵感')
})
