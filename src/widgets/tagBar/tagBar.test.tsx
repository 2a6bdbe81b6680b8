/*
 * Draws the tag bar with a mocked press handler, then compares the indexes it has reported, in
 * order, and the one tab that is selected. Every case starts from draw, whose redraw stands for a
 * reload, since it hands new props to the mounted bar. The bar on the page also reports without a
 * press, on mounting and after some reloads, while the copy drawn with tagBarAbsolute must stay
 * silent until it is pressed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { expect, test, vi } from 'vitest'
import { statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { TagBarWidget, type TagBarWidgetProps } from './TagBarWidget'

const tags = (count: number) => Array.from({ length: count }, (_, key) => ({ key, title: `标签${key}` }))

/**
 * The ref is read once, which is enough because rerender keeps the same instance. Props left out
 * of a redraw, such as defaultCurrent, are gone.
 */
function draw(props: TagBarWidgetProps) {
  const ref = createRef<TagBarWidget>()
  const onItemPress = vi.fn()
  const { rerender } = render(<TagBarWidget {...props} {...{ ref, onItemPress }} />)
  return {
    bar: ref.current as TagBarWidget,
    redraw: (changed: TagBarWidgetProps) => rerender(<TagBarWidget {...changed} {...{ ref, onItemPress }} />),
    reported: () => onItemPress.mock.calls.map(([index]) => index),
    // getByRole throws unless exactly one tab is selected, so this also guards against two.
    chosen: () => screen.getByRole('tab', { selected: true }).textContent
  }
}

test('the bar on the page reports its first tag, and every other that is chosen', () => {
  const { bar, redraw, reported, chosen } = draw({ itemList: tags(5), defaultCurrent: 9 })
  fireEvent.click(screen.getByText('标签3'))
  fireEvent.click(screen.getByText('标签3'))
  act(() => bar.triggerPress(4))
  redraw({ itemList: tags(2) })
  act(() => bar.triggle())
  // Index 9 is out of range and falls back to 0; the second click on 3 adds nothing; 4 no longer
  // exists among two tags, which gives 0, and triggle reports 0 once more.
  expect([reported(), chosen()]).toEqual([[0, 3, 4, 0, 0], '标签0'])
})

// Reversing four tags moves key 1 to index 2, hence the reports 1, 2. Removing it puts key 2 at
// index 1, so the same index is reported again.
test.each([
  ['has moved, and stays chosen', tags(4).reverse(), [1, 2], '标签1'],
  ['has given its place to another, which is opened', tags(4).toSpliced(1, 1), [1, 1], '标签2'],
  ['opens something else', tags(4).map((tag) => ({ ...tag, linkLayoutId: 5 })), [1, 1], '标签1'],
  ['is the same, and is left alone', tags(5), [1], '标签1']
])('after a reload the chosen tag %s', (_name, itemList, reports, title) => {
  const { redraw, reported, chosen } = draw({ itemList: tags(4), defaultCurrent: 1 })
  redraw({ itemList })
  expect([reported(), chosen()]).toEqual([reports, title])
})

test('the copy shows the tags of whichever widget is on top, and reports only what is pressed on it', () => {
  const { bar, redraw, reported, chosen } = draw({ itemList: tags(3), tagBarAbsolute: true })
  const styleObj = { color: '#000', selectColor: '#f00', subTitleColor: '', selectSubTitleColor: '', tabColor: '' }
  act(() =>
    bar.resetData(
      {
        itemList: [
          { key: 7, title: '冰箱' },
          { key: 8, title: '空调' }
        ],
        styleObj
      },
      1
    )
  )
  redraw({ itemList: tags(3), tagBarAbsolute: true })
  expect([reported(), chosen()]).toEqual([[], '空调'])
  fireEvent.click(screen.getByText('冰箱'))
  // The report is the position in the list, not the key, which is 7 here.
  expect(reported()).toEqual([0])
})

test('only a copy with many tags offers them all at once', () => {
  draw({ itemList: tags(6) })
  draw({ itemList: tags(5), tagBarAbsolute: true })
  expect(screen.queryByLabelText('全部标签')).toBeNull()
})

// The finders are functions because this table is built before anything is drawn.
test.each([
  ['a tag', () => screen.getAllByText('标签6').at(-1), 1, [6]],
  ['the button', () => screen.getByLabelText('收起'), 2, []]
])('all tags at once, closed by %s', (_name, find, loc, chosen) => {
  const report = vi.spyOn(statisticsReporter, 'report').mockReturnValue()
  const { reported } = draw({ itemList: tags(7), tagBarAbsolute: true, layoutId: 3 })
  fireEvent.click(screen.getByLabelText('全部标签'))
  fireEvent.click(find() as HTMLElement)
  expect([reported(), screen.queryByLabelText('收起')]).toEqual([chosen, null])
  expect(report.mock.calls.map(([{ category, action, value }]) => [category, action, value])).toEqual([
    ['click_rodizedez_index_navlabel_more', 'click', { featurepage_id: 3 }],
    ['pop_rodizedez_navlabel_dialog', 'pop', { featurepage_id: 3 }],
    ['close_rodizedez_navlabel_dialog', 'close', { featurepage_id: 3, loc }]
  ])
})
