/*
 * Checks which rows of a wrapped list draw their pictures, first at start and then after reports
 * of visible rows. `Picture` prints its row number only while visible, so the container's text is
 * the list of drawn rows.
 */
import { act, render } from '@testing-library/react'
import { expect, test } from 'vitest'
import type { ListProps } from '../../toolkit/List'
import { imageWrapper, PerformanceFlatList, type PictureVisibility } from './PerformanceFlatList'

const Picture = imageWrapper<{ row: number }>(({ row, imageVisible }: { row: number } & PictureVisibility) =>
  imageVisible ? `${row} ` : null
)

function PlainList({ data, renderItem }: ListProps<number>) {
  return data.map((item, index) => <div key={item}>{renderItem({ item, index })}</div>)
}

test('rows load their pictures at start, ahead of the visible ones and a little behind them', () => {
  const tools = new PerformanceFlatList<number>()
  const ImageList = tools.imageFlatlistWrapper(PlainList, {
    initNumber: 3,
    prepareNumber: 2,
    stickNumber: 1,
    // Row 9 lies outside both expected ranges and is drawn only through this callback.
    stickNumberIntercepter: (row) => row === 9
  })
  const { container } = render(
    <>
      <ImageList data={[0, 1, 2, 3, 4, 5, 6, 7, 8, 9]} renderItem={({ item }) => <Picture row={item} />} />
      <Picture row={100} />
    </>
  )
  const seen = [container.textContent]
  for (const rows of [[4, 5], []]) {
    act(() => tools.imageFlatlistOnViewableItemsChanged({ viewableItems: rows.map((index) => ({ index })) }))
    seen.push(container.textContent)
  }
  // At start the range ends at 3 - 1 - 2 = 0, plus 2 ahead gives rows 0 to 2. Rows 4 and 5 give 4
  // - 1 = 3 to 5 + 2 = 7. The empty report changes nothing, and 100 stands outside the list.
  expect(seen).toEqual(['0 1 2 9 100 ', '3 4 5 6 7 9 100 ', '3 4 5 6 7 9 100 '])
})
