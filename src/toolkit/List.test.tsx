/*
 * Tests the list against a made-up layout: heights come from row numbers, tops from adding up what
 * lies before an element, and the mocked getBoundingClientRect answers with both. The show helper
 * draws a list, turns its scrollTop into a plain number that shifts those tops, and hands out ways
 * to scroll, redraw and grow rows. Timers are fake, so delayed work waits until a test lets frames
 * pass with scrollTo or rest.
 */
import { act, render } from '@testing-library/react'
import { createRef } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { List, type ListProps, type ListRef } from './List'

// Some browsers let the content jump when rows above it grow.
vi.hoisted(() => vi.stubGlobal('CSS', { supports: () => false }))

const FRAME = 600

/** Rows are 100 high, every tenth is 300. A test may give some other heights. */
const heights = new Map<number, number>()
/**
 * Ten rows in a run take 1200, which is two frames; the places and ranges in the tests rest on
 * that.
 */
const heightOf = (row: number) => heights.get(row) ?? (row % 10 === 9 ? 300 : 100)

/** Lays elements out as a browser would: rows and gaps below each other, moved by the scroller around them. */
function heightIn(element: Element): number {
  const { dataset, style, children } = element as HTMLElement
  if (dataset.row) return heightOf(Number(dataset.row))
  return style.height ? Number.parseFloat(style.height) : [...children].reduce((sum, child) => sum + heightIn(child), 0)
}

function topOf(element: Element): number {
  const { parentElement: parent } = element
  if (!parent || parent === document.body) return 0
  // Scrolling moves the children up: at place 450, with a first row of 400, the second row is at
  // -50.
  let top = topOf(parent) - parent.scrollTop
  for (const sibling of parent.children) {
    if (sibling === element) break
    top += heightIn(sibling)
  }
  return top
}

/** Tells the list that its rows may have changed their size. */
let resize = (_rows: { target: Element }[]) => {}

beforeEach(() => {
  heights.clear()
  vi.useFakeTimers()
  vi.stubGlobal(
    'ResizeObserver',
    class {
      constructor(tell: typeof resize) {
        resize = tell
      }
      observe() {}
      unobserve() {}
    }
  )
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(FRAME)
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    return { top: topOf(this), height: heightIn(this) } as DOMRect
  })
  return () => vi.useRealTimers()
})

const numbers = (count: number) => Array.from({ length: count }, (_none, index) => index)
const renderItem = ({ item }: { item: number }) => <i>{item}</i>

async function show(props: Partial<ListProps<number>> = {}) {
  const list = createRef<ListRef>()
  const draw = (more: Partial<ListProps<number>> = {}) => (
    <List ref={list} data={numbers(2000)} renderItem={renderItem} testID="list" {...props} {...more} />
  )
  const { container, rerender, getByTestId } = render(draw())
  const frame = () => act(() => vi.advanceTimersByTimeAsync(16))
  const rest = async () => {
    for (let count = 0; count < 40; count++) await frame()
  }
  const scroller = getByTestId('list')
  let place = 0
  // The scroll event comes 16 ms after the change, so one frame delivers it. The number is not
  // held to the content's height, so a test has to name a place that exists.
  Object.defineProperty(scroller, 'scrollTop', {
    get: () => place,
    set(next: number) {
      place = next
      setTimeout(() => scroller.dispatchEvent(new Event('scroll')), 16)
    }
  })
  await rest()
  return {
    list,
    rest,
    redraw: (more: Partial<ListProps<number>>) => rerender(draw(more)),
    drawn: () => [...container.querySelectorAll('i')].map(({ textContent }) => Number(textContent)),
    topOfItem: (item: number) => topOf(container.querySelector(`[data-row="${item}"]`) as Element),
    grow(row: number, height: number) {
      // The new height has to be stored first, since the list may measure as soon as it is told.
      heights.set(row, height)
      resize([{ target: container.querySelector(`[data-row="${row}"]`) as Element }])
    },
    scrollTo: (next: number) => {
      scroller.scrollTop = next
      return frame()
    }
  }
}

test('a list draws what is in view at once, more around it later, and nothing far away', async () => {
  const { drawn, scrollTo, rest } = await show({ windowSize: 3 })
  // Three screens leave one below the frame at the top: rows 0 to 9 fill those 1200 exactly.
  const ranges = [drawn()]
  // By the rows' real heights this place would be row 834. The expected rows near 1000 show that
  // rows not yet drawn count as about 100 each.
  await scrollTo(100_000)
  ranges.push(drawn())
  await rest()
  ranges.push(drawn())
  expect(ranges.map((rows) => [rows.at(0), rows.at(-1)])).toEqual([
    [0, 9],
    [998, 1003],
    [992, 1007]
  ])
})

test('items whose ids are missing or repeated are rows of their own', async () => {
  const { drawn } = await show({ data: numbers(3), keyExtractor: () => 'undefined' })
  expect(drawn()).toEqual([0, 1, 2])
})

test.each([
  ['at once', false, 0],
  ['gliding', true, 40]
])('a list goes exactly to a row that was never drawn, %s', async (_name, animated, viewOffset) => {
  const { list, topOfItem, rest } = await show()
  act(() => list.current?.scrollToIndex({ index: 1234, animated, viewOffset }))
  await rest()
  // The row's top must end at the offset itself, so an estimate for the undrawn rows before it is
  // not enough.
  expect(topOfItem(1234)).toBe(viewOffset)
  expect(list.current?.rowAt(viewOffset)).toBe(1234)
})

test('a first row that fills late is in view, and a row above the view that grows moves nothing there', async () => {
  heights.set(0, 0)
  const { grow, scrollTo, topOfItem } = await show()
  grow(0, 400)
  expect(topOfItem(0)).toBe(0)
  await scrollTo(450)
  grow(0, 700)
  // Row 0 was 400 high at place 450, so row 1 stood at -50. To keep it there while row 0 grows by
  // 300, the list has to move the place to 750.
  expect(topOfItem(1)).toBe(-50)
})

test('a list asks for more once near its end, and again at the very end, or when it has grown or was left', async () => {
  const onEndReached = vi.fn()
  const { scrollTo, rest, redraw } = await show({ data: numbers(30), onEndReached, onEndReachedThreshold: 0.5 })
  // Taking the calls out empties the record, so a count covers what came since the one before.
  const asked = () => onEndReached.mock.calls.splice(0).length
  const steps = [asked()]
  // 30 rows are 3600 high, so 3000 is the very end and the threshold lies at 2700. 2900 asks, 3000
  // asks again, 2950 does not; going to 0 leaves the zone, so 2900 asks anew.
  for (const place of [2600, 2900, 3000, 2950, 3000, 0, 2900]) {
    await scrollTo(place)
    await rest()
    steps.push(asked())
  }
  for (const count of [31, 0, 31]) {
    redraw({ data: numbers(count) })
    await rest()
    steps.push(asked())
  }
  expect(steps).toEqual([0, 0, 1, 1, 0, 1, 0, 1, 1, 0, 1])
})

test('a list that is hidden keeps what it has drawn, while there is such a row', async () => {
  const { scrollTo, redraw, drawn, rest } = await show()
  await scrollTo(100_000)
  const before = drawn()
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(0)
  const seen = []
  // Rows near 1000 still exist among 1500 and stay drawn. Among 20 they don't, and the list falls
  // back to its first ten.
  for (const count of [1500, 20]) {
    redraw({ data: numbers(count) })
    await rest()
    seen.push(drawn())
  }
  expect(seen).toEqual([expect.arrayContaining(before), numbers(10)])
})

test('a list tells what comes into view, and keeps what shall stay drawn', async () => {
  const onViewableItemsChanged = vi.fn()
  const { scrollTo, drawn, rest } = await show({
    windowSize: 1,
    onViewableItemsChanged,
    keepMounted: (item) => item === 2
  })
  await scrollTo(50_000)
  await rest()
  const reports = onViewableItemsChanged.mock.calls.map(([rows]) => rows.map(({ index }: { index: number }) => index))
  // Six rows of 100 fill the first view. Later the kept row 2 is drawn first without being in
  // view, so it is left out of the comparison.
  expect([reports.at(0), reports.at(-1)]).toEqual([numbers(6), drawn().slice(1)])
  expect(drawn()[0]).toBe(2)
})

test('a list inside a page draws what the page shows of it, in columns', async () => {
  const { scrollTo, drawn, rest } = await show({
    data: [0],
    renderItem: () => (
      <>
        <div style={{ height: 900 }} />
        <List followPage data={numbers(2000)} numColumns={2} windowSize={1} renderItem={renderItem} />
      </>
    )
  })
  // The inner list begins at 900, below the frame of 600. Scrolled to its top, the frame holds six
  // rows of two items.
  expect(drawn()).toEqual([])
  await scrollTo(900)
  await rest()
  expect(drawn()).toEqual(numbers(12))
})
