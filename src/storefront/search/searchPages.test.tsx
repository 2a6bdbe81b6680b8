/*
 * Drives the search home page and the result page as a shopper would, by pressing, typing and
 * going back, against simulated services. The tests judge by the text on screen and by the
 * requests and reports recorded on the way. Several hold back or refuse one answer to see how the
 * pages cope with late and failed replies.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { portable } from '../../../simulator/services/catalog'
import { goods } from '../../../simulator/services/samples/goods'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { searchHistoryStore } from './searchHistoryStore'

const searches = () => world.requests(portable.SEARCH_PRODUCT)
/**
 * Gives an empty list while no card is drawn, where a getAll query would throw.
 */
const cards = () => screen.queryAllByTestId('spu').map((card) => card.textContent)
/**
 * With no cards the first is undefined and the check throws, so waitFor tries again until results
 * arrive.
 */
const expectFirst = ({ name }: { name: string }) => vi.waitFor(() => expect(cards()[0]).toContain(name))
const submit = () => fireEvent.keyDown(screen.getByRole('searchbox'), { key: 'Enter' })

/** A button ignores a second press that follows at once. */
const later = () => vi.setSystemTime(Date.now() + 1000)

test('an empty box searches the word that it suggests, and the history is deleted only after a question', async () => {
  const { press, opened, top, reports } = await renderScene('SearchHomePage', { params: { placeholder: '酒柜' } })
  submit()
  await opened('SearchResultPage')
  expect(top().params).toMatchObject({ keyword: '酒柜' })
  await expectFirst(goods.wineCabinet)
  await press('返回')
  await opened('SearchHomePage')
  await press('清空历史')
  await screen.findByText('确定清空历史搜索吗？')
  // The suggested word was recorded like a typed one, and it is still there while the question is
  // open.
  expect(searchHistoryStore.searchHistory).toEqual(['酒柜'])
  await press('删除')
  await vi.waitFor(() => expect(screen.queryByText('历史记录')).toBeNull())
  // The button reports what stood in the box, which was empty, while the result page reports the
  // word that was really searched.
  expect(reports.map(({ category, value }) => [category, value])).toEqual(
    expect.arrayContaining([
      [categoryConf.SEARCH_SEARCH_BUTTON, { keyword: '' }],
      ['show-tovramall-search-result', { keyword: '酒柜' }],
      [categoryConf.SEARCH_CLEAR_HISTORY, null]
    ])
  )
})

test('a word that was picked waits in the box, and can be cleared there', async () => {
  const { press, opened } = await renderScene('SearchHomePage')
  await press('洗碗机')
  await opened('SearchResultPage')
  await press('返回')
  await opened('SearchHomePage')
  const box = await screen.findByRole<HTMLInputElement>('searchbox')
  expect(box.value).toBe('洗碗机')
  await press('清除')
  expect(box.value).toBe('')
})

test('without a word nothing is searched', async () => {
  const { top } = await renderScene('SearchHomePage', { params: { placeholder: undefined } })
  submit()
  await screen.findByText('请输入搜索关键词')
  expect(top().scene).toBe('SearchHomePage')
})

test('each order is asked for once, and the one chosen last wins over a slow one', async () => {
  const { press } = await renderScene('SearchResultPage')
  await expectFirst(goods.fridge)
  await press('综合')
  // Holds back the answer to the ascending price order alone; the descending one, asked for next,
  // is answered first.
  const release = world.hang(portable.SEARCH_PRODUCT, { once: true })
  await press('价格')
  await vi.waitFor(() => expect(searches()).toHaveLength(2))
  later()
  await press('价格')
  await vi.waitFor(() => expect(cards()[0]).toContain('¥8999'))
  // The ascending answer arrives now, after the descending results are already on screen.
  await act(async () => release())
  await press('销量')
  later()
  await press('销量')
  await press('综合')
  await expectFirst(goods.fridge)
  // Five requests for seven choices, counting the first load: pressing 综合 while it is already the
  // order asks for nothing, nor does a second press of 销量. 价格 turns its direction round instead.
  await vi.waitFor(() =>
    expect(searches().map(({ query }) => `${query.sortFiled} ${query.sortType}`)).toEqual([
      'general asc',
      'minPrice asc',
      'minPrice desc',
      'saleNum desc',
      'general desc'
    ])
  )
})

test('the filter counts the latest choice, and opens again on what was confirmed', async () => {
  const { press, host } = await renderScene('SearchResultPage')
  const chosen = () => screen.queryAllByRole('checkbox', { checked: true }).map((option) => option.textContent)
  await expectFirst(goods.fridge)
  await press('筛选')
  await screen.findByText('(7件商品)')
  // The count for the first option hangs while the count for both options comes in. Released
  // afterwards, the older answer must not replace (1件商品).
  const release = world.hang(portable.SEARCH_PRODUCT, { once: true })
  await press('多门冰箱')
  await press('可抵扣澜币')
  await screen.findByText('(1件商品)')
  await act(async () => release())
  // Only the digits of the entry count, so 5k0.00 becomes 5000. With 200 as the highest price the
  // range is upside down, and the confirmed request carries it as 200 to 5000.
  fireEvent.change(screen.getByLabelText('最低价'), { target: { value: '5k0.00' } })
  fireEvent.change(screen.getByLabelText('最高价'), { target: { value: '200' } })
  // Looks at once, without waiting: typing prices has not taken the count away.
  screen.getByText('(1件商品)')
  await press('确定')
  await expectFirst(goods.mintFridge)
  expect(searches().at(-1)?.body).toEqual({
    minPrice: 200,
    maxPrice: 5000,
    hasLanCoin: 1,
    productAttrs: [{ attrName: '品类', attrValue: ['多门冰箱'] }],
    currentPage: 1,
    rowsPerPage: 35
  })

  later()
  await press('筛选')
  await press('重置')
  expect(chosen()).toEqual([])
  // Leaves the panel by the back button, so the reset is never confirmed and the next opening
  // shows the earlier choice.
  act(() => host.pressBack())
  later()
  await press('筛选')
  expect(chosen()).toEqual(['可抵扣澜币', '多门冰箱'])
  expect(screen.getByLabelText<HTMLInputElement>('最高价').value).toBe('5000')
  // The panel was opened three times, yet this request went out once.
  expect(world.requests(portable.PRODELASTIC_SEARCH)).toHaveLength(1)
})

test('a failed search is no empty result, and can be repeated', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { press } = await renderScene('SearchResultPage', {
    params: { keyword: '自行车' },
    // The refusal must be in place before the page sends its first search. It holds once, so the
    // repeated search gets a real, empty answer.
    prepare: () => world.refuse(portable.SEARCH_PRODUCT, { once: true })
  })
  await screen.findByText('加载失败，请重新加载')
  await press('重新加载')
  await screen.findByText('没有您需要搜索的内容~')
})
