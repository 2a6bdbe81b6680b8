import { act, fireEvent, render } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import type { PagerProps } from '../../toolkit/Pager'
import { BaseSwiper, type BaseSwiperProps } from './BaseSwiper'
import { CardCarousel, type CardCarouselProps } from './CardCarousel'
import { ImageSwiper } from './ImageSwiper'

// Pages have no size here, so a finger could not turn them.
const pager = vi.hoisted(() => ({ props: {} as PagerProps }))
// Vitest moves this call above the imports, which is why pager has to come from vi.hoisted.
vi.mock('../../toolkit/Pager', () => ({
  Pager: (props: PagerProps) => {
    pager.props = props
    return props.children
  }
}))
/**
 * Looks the handler up at each call, so it gets the one from the latest render.
 */
const turnTo = (page: number) => act(() => pager.props.onPageSelected?.(page))

beforeEach(() => {
  vi.useFakeTimers()
  // Vitest runs a function returned from beforeEach after the test.
  return () => vi.useRealTimers()
})

const pages = ['a', 'b', 'c'].map((key) => <b key={key} />)

// An interval of 0 counts as not given and becomes 5000, while autoplay off gives the pager 0.
test.each<[string, BaseSwiperProps, Partial<PagerProps>]>([
  ['nothing given', {}, { autoplay: 0, loop: false }],
  ['no interval', { autoplay: true, loop: true }, { autoplay: 5000, loop: true }],
  ['an interval of 0', { autoplay: true, interval: 0 }, { autoplay: 5000 }],
  ['an interval', { autoplay: true, interval: 3500 }, { autoplay: 3500 }],
  ['a loop that is only like true', { loop: 'true' as never }, { loop: false }]
])('a swiper with %s', (_name, props, expected) => {
  render(<BaseSwiper {...props}>{pages}</BaseSwiper>)
  expect(pager.props).toMatchObject(expected)
})

// The pages hold no text, so all that is found belongs to the indicator. A single element is not
// an array, which makes the total 0.
test.each<[string, BaseSwiperProps, string]>([
  ['a page number', { indicatorProps: { type: 'page' } }, '2/3'],
  ['none', { indicatorProps: { type: 'page' }, showIndicator: false }, ''],
  ['none for a page that is not in a list', { indicatorProps: { type: 'page' }, children: pages[0] }, '']
])('the indicator: %s', (_name, props, text) => {
  const { container } = render(<BaseSwiper {...props}>{props.children ?? pages}</BaseSwiper>)
  turnTo(1)
  expect(container.textContent).toBe(text)
})

test('a scroll bar has a segment for each page, and slides to the chosen one', async () => {
  const { container } = render(<BaseSwiper>{pages}</BaseSwiper>)
  turnTo(2)
  await act(() => vi.advanceTimersByTimeAsync(400))
  // The replaced pager adds no element of its own, so the pages and the track are siblings and the
  // track comes last.
  const track = container.firstElementChild?.lastElementChild as HTMLElement
  // A segment is 12 px here: three make 36, and page 2 begins at 24.
  expect([track.style.width, (track.firstElementChild as HTMLElement).style.left]).toEqual(['36px', '24px'])
})

test('a press on a picture names it', () => {
  const onItemPress = vi.fn()
  const items = ['a', 'b'].map((key) => ({ key, img: `${key}.png` }))
  const { container } = render(<ImageSwiper items={items} onItemPress={onItemPress} />)
  fireEvent.click(container.querySelectorAll('img')[1] as HTMLElement)
  expect(onItemPress).toHaveBeenCalledExactlyOnceWith({ item: items[1], index: 1 })
})

function drawCards(props: CardCarouselProps<string>) {
  const onSnapToItem = vi.fn()
  const { container } = render(
    <CardCarousel itemWidth={280} sliderWidth={710} itemContent={({ item }) => item} {...{ onSnapToItem }} {...props} />
  )
  return { container, onSnapToItem }
}

test.each([
  ['two cards fill the round', ['a', 'b'], true, 'abab'],
  ['one card has no round', ['a'], true, 'a'],
  ['no loop', ['a', 'b'], false, 'ab'],
  ['no cards', [], true, '']
])('a carousel: %s', (_name, carouselData, loop, text) => {
  expect(drawCards({ carouselData, loop }).container.textContent).toBe(text)
})

test('a carousel reports the record in front, in whichever round, and begins to turn after its delay', async () => {
  const { onSnapToItem } = drawCards({ carouselData: ['a', 'b', 'c'], autoplay: true })
  // Three cards come in two rounds, so page 4 is the second card of the second round.
  turnTo(4)
  expect(onSnapToItem).toHaveBeenCalledExactlyOnceWith({ item: 'b', index: 1 })
  expect(pager.props.autoplay).toBe(0)
  await act(() => vi.advanceTimersByTimeAsync(1000))
  expect(pager.props.autoplay).toBe(3000)
})
