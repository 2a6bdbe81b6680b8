/*
 * Plays presses and searches on the sorting title bar and on the covered search bar, then compares
 * what their callbacks were given. Fake timers replace the clock, so the waits between presses
 * take no real time.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { SearchBar } from './SearchBar'
import { SearchSortTitleBar } from './SearchSortTitleBar'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

const pass = (time: number) => act(() => vi.advanceTimersByTime(time))

/** Far enough apart that no press comes too soon. */
function press(name: string) {
  // The label is tried first, for buttons named only for accessibility; getByText throws if there
  // is no such text either.
  fireEvent.click(screen.queryByLabelText(name) ?? screen.getByText(name))
  pass(500)
}

function search(text: string) {
  fireEvent.change(screen.getByRole('searchbox'), { target: { value: text } })
  fireEvent.keyDown(screen.getByRole('searchbox'), { key: 'Enter' })
}

test('a searched text stays in force while its list is sorted, and a search ends the sorting', () => {
  const onOperation = vi.fn()
  render(<SearchSortTitleBar title="可用商品" onOperation={onOperation} />)
  press('价格')
  press('价格')
  press('最新')
  press('搜索')
  press('取消')
  press('搜索')
  search('冰箱')
  press('最新')
  press('价格')
  press('取消')
  const sorted = (orderBy: string, sortType: string) => ({ orderBy, sortType, isFilterClick: true })
  // Ten actions, seven reports: opening the search twice and cancelling it with nothing searched
  // stay silent. After the search the price starts at asc again, and the last cancel reports an
  // empty name to lift the search.
  expect(onOperation.mock.calls.map(([operation]) => operation)).toEqual([
    sorted('price', 'asc'),
    sorted('price', 'desc'),
    sorted('default', 'desc'),
    { name: '冰箱', isFilterClick: false },
    { name: '冰箱', ...sorted('default', 'desc') },
    { name: '冰箱', ...sorted('price', 'asc') },
    { name: '', isFilterClick: false }
  ])
})

test('the cover of a search bar gives way when its owner agrees, and the field takes the focus once', () => {
  const onCoverPress = vi.fn()
  const onSearch = vi.fn()
  render(<SearchBar showCover defaultValue="冰箱" onCoverPress={onCoverPress} onSearch={onSearch} />)
  press('搜索商品')
  expect(screen.queryByRole('searchbox')).toBeNull()

  // Until here onCoverPress answered undefined, which kept the cover. The default text is searched
  // in both rounds, but only the first finds the field focused.
  onCoverPress.mockReturnValue(true)
  const focused = [1, 2].map(() => {
    press('搜索商品')
    const hasFocus = screen.getByRole('searchbox').matches(':focus')
    fireEvent.keyDown(screen.getByRole('searchbox'), { key: 'Enter' })
    press('取消')
    return hasFocus
  })
  expect([focused, onSearch.mock.calls]).toEqual([
    [true, false],
    [['冰箱'], ['冰箱']]
  ])
})
