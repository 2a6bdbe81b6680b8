/*
 * Renders the navigation grid, the picture row and the category card on their own and checks how
 * they split into rows and what a press hands over. Only the statistics reporter is replaced.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { CategoryWidget, recombinationArr } from './CategoryWidget'
import { NavigationWidget } from './NavigationWidget'
import { PictureWidget } from './PictureWidget'

/**
 * The space after each name keeps the numbers apart in a row's joined text, as in "5 6 ". Queries
 * by text trim it, so "5" still finds its entry.
 */
const entries = (count: number) =>
  Array.from({ length: count }, (_, key) => ({ key, img: `${key}.png`, name: `${key} `, moduleName: '' }))

// An empty style falls back to five columns, so seven entries make rows of five and two. Unknown
// counts such as "3" give no rows at all.
test.each([
  ['', 7, ['0 1 2 3 4 ', '5 6 ']],
  ['4', 5, ['0 1 2 3 ', '4 ']],
  ['3', 5, []],
  ['0', 5, []]
])('rows of "%s" entries', (listsTyle, count, expected) => {
  const { container } = render(<NavigationWidget itemList={entries(count)} listsTyle={listsTyle} />)
  const rows = [...(container.firstElementChild?.children ?? [])]
  expect(rows.map((row) => row.textContent)).toEqual(expected)
})

test('an entry tells its place in its row, a picture how many share the row', () => {
  const itemList = entries(6)
  const [pressEntry, pressPicture] = [vi.fn(), vi.fn()]
  render(<NavigationWidget itemList={itemList} listsTyle="4" onItemPress={pressEntry} />)
  fireEvent.click(screen.getByText('5'))
  // The search is limited to this container because the navigation grid, which has pictures too,
  // is still mounted.
  const { container } = render(<PictureWidget itemList={itemList} onItemPress={pressPicture} />)
  const pictures = [...container.querySelectorAll('img')]
  fireEvent.click(pictures[2] as HTMLElement)
  expect(pictures).toHaveLength(4)
  // Entry 5 in rows of four stands in the second row at column 5 - 4 = 1. The third picture
  // reports index 2 and a count of 4, though six were given.
  expect([pressEntry.mock.calls, pressPicture.mock.calls]).toEqual([[[1, itemList[5]]], [[2, itemList[2], 4]]])
})

const category = (id: number, module_name?: string) => ({ id, widgetType: 1000, attrs: { img: 'a.png', module_name } })

test.each([
  [0, 0],
  [1, 4],
  [4, 4],
  [5, 8]
])('a card of %i categories has %i cells', (count, cells) => {
  const records = Array.from({ length: count }, (_, id) => category(id))
  expect(recombinationArr(records)).toHaveLength(cells)
})

test('categories open and report what they are called, as long as someone takes the press', () => {
  const report = vi.spyOn(statisticsReporter, 'report').mockReturnValue()
  const [onItemPress, onHeaderItemPress] = [vi.fn(), vi.fn()]
  const itemList = [category(7, '洗衣机烘干机'), category(8, '厨房大电冰箱柜')]
  const card = { itemList, titleName: '分类', rightShow: true, moduleName: '卡片', layoutId: 3 }
  const { rerender } = render(<CategoryWidget {...card} {...{ onItemPress, onHeaderItemPress }} />)
  fireEvent.click(screen.getByText('厨房大电冰箱'))
  fireEvent.click(screen.getByText('全部'))
  const refuse = () => {
    throw new Error('no such link')
  }
  // Now the entry's handler throws and the header has none. Neither press may add a report, so the
  // two from before remain the only ones.
  rerender(<CategoryWidget {...card} onItemPress={refuse} />)
  fireEvent.click(screen.getByText('洗衣机烘干机'))
  fireEvent.click(screen.getByText('全部'))
  const place = { featurepage_id: 3, module_name: '卡片' }
  // The header's handler is called without arguments, hence the empty list.
  expect([onItemPress.mock.calls, onHeaderItemPress.mock.calls]).toEqual([[[8]], [[]]])
  expect(report.mock.calls.map(([{ category, value }]) => [category, value])).toEqual([
    ['click-tovramall-widget-productcate', { ...place, box_name: '厨房大电冰箱柜' }],
    ['click-tovramall-widget-productcate-more', place]
  ])
})
