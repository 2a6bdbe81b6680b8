/*
 * Checks the visibility rule alone, on a table of places, and then the whole path from a scroll
 * event through rest, measuring and gathering to the text that the host's module receives. The
 * test page nests a list of contents in a list of products, and `tops` says where each item
 * stands. The page test is one sequence: its steps build on the passes counted before them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { EventNames } from '../../foundation/bridge/EventNames'
import { ScrollView, Text } from '../../toolkit'
import { device } from '../../toolkit/device'
import { deviceEvents } from '../../toolkit/events'
import { NativeModules } from '../../toolkit/hostModules'
import { BasePage } from '../page/BasePage'
import { EXPOSURE_KEY, exposureContainer, exposureItem, exposurePage } from './exposure'
import { exposureReporter } from './exposureReporter'

const reportEventV2 = vi.fn()
/**
 * Takes the calls out while reading them, so each check sees only what came since the last one.
 */
const reported = () =>
  reportEventV2.mock.calls.splice(0).map(([text]) => {
    const { category, action_type, value } = JSON.parse(text)
    return { category, action_type, value }
  })

const { os } = device

beforeEach(() => {
  vi.useFakeTimers()
  NativeModules.RADivuzuridORO = { reportEventV2 }
  vi.spyOn(console, 'debug').mockImplementation(() => {})
})
afterEach(() => {
  // The device and the reporter are shared by the tests here, so what the table changes is put
  // back.
  device.os = os
  exposureReporter.bottomInset = 0
  vi.useRealTimers()
})

// A screen of 812 points, whose bars cover the first 72.
test.each<[string, typeof os, number | undefined, number, boolean]>([
  ['without a place', 'android', undefined, 100, false],
  ['without a height', 'android', 100, 0, false],
  ['in the middle', 'android', 400, 100, true],
  ['that begins at the bars', 'android', 72, 100, true],
  ['half under the bars', 'android', 22, 100, true],
  ['more than half under the bars', 'android', 21, 100, false],
  ['at the very top', 'android', 0, 100, true],
  ['above the screen', 'android', -40, 100, false],
  ['above the screen, but long', 'android', -40, 300, true],
  ['half past the end', 'android', 762, 100, true],
  ['more than half past the end', 'android', 763, 100, false],
  ['half past the end, where the host has a bar of 34 too', 'ios', 762, 100, false],
  ['well over that bar', 'ios', 700, 100, true]
])('an item %s (%s, top %s, height %s) is seen: %s', (_name, system, itemTop, itemHeight, expected) => {
  device.os = system
  exposureReporter.bottomInset = 34
  // An item of 100 at 22 shows 100 - (72 - 22) = 50 and just counts; at 21 it shows 49. At 762 it
  // shows 812 - 762 = 50, from which iOS takes another 34.
  expect(exposureReporter.getVisibleItem({ itemTop, itemHeight })).toBe(expected)
})

const tops: Record<string, number> = {}
const Card = exposureItem(({ name }: { name: string }) => <Text>{name}</Text>)
const Scroller = exposureContainer(ScrollView)

/** Three items may be all that is drawn of a long list. */
const cards = (names: string[], type: keyof typeof EXPOSURE_KEY, itemLength = names.length) =>
  names.map((name) => {
    const reportDatumFunc = () => ({ reportItem: { id: name }, columns: 2 })
    return <Card key={name} name={name} statisticsConfig={{ type, itemLength, reportDatumFunc }} />
  })

const Page = exposurePage(
  class extends BasePage {
    override renderPageContent() {
      return (
        <Scroller testID="page">
          {cards(['a', 'b', 'c'], EXPOSURE_KEY.PRODUCT, 40)}
          <Scroller>{cards(['article'], EXPOSURE_KEY.CONTENT)}</Scroller>
        </Scroller>
      )
    }
  }
)

/** Lets the page stand still at a place where these items are in view. */
async function rest(...inView: string[]) {
  for (const name of ['a', 'b', 'c', 'article']) tops[name] = inView.includes(name) ? 300 : 2000
  fireEvent.scroll(screen.getByTestId('page'))
  await act(() => vi.advanceTimersByTimeAsync(1200))
}

test('what was seen is reported together, once for each item, after every second rest or when the page hides', async () => {
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    return { left: 0, top: tops[this.textContent ?? ''] ?? 0, width: 300, height: 100 } as DOMRect
  })
  const props = { categoryNew: 'me', identifier: 'view-1' }
  // The outer list claims 40 items but draws three, so its pass is over after min(40, 3) = 3
  // measurements.
  render(<Page {...props} />)

  await rest('a')
  fireEvent.scroll(screen.getByTestId('page'))
  // After 900 ms the list has not come to rest. A second pass here would already have sent a
  // report with 'a' alone.
  await act(() => vi.advanceTimersByTimeAsync(900))
  expect(reported()).toEqual([])
  await rest('a', 'b')
  const common = { page_name: 'show-tovramall-me', columns: 2 }
  expect(reported()).toEqual([
    {
      category: 'expose_rodizedez_widget_products',
      action_type: 'expose',
      value: { ...common, sku_list: [{ id: 'a' }, { id: 'b' }] }
    }
  ])

  // The inner list gets no scroll event; it measures because the outer one's rest is passed on.
  // This is only the first pass with something new since the report, so the article waits for the
  // hide.
  await rest('article')
  expect(reported()).toEqual([])
  const hide = () => deviceEvents.emit(EventNames.RN_VIEW_WILL_DISAPPEAR, { identifier: 'view-1' })
  hide()
  expect(reported()).toEqual([
    {
      category: 'expose_rodizedez_widget_contents',
      action_type: 'expose',
      value: { ...common, content_list: [{ id: 'article' }] }
    }
  ])
  // The first hide has set the counter of finished passes back to zero, so nothing is left to
  // send.
  hide()
  expect(reported()).toEqual([])
})
