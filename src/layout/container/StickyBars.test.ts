import { observable } from 'mobx'
import { beforeEach, expect, test, vi } from 'vitest'
import { layout, type widget } from '../../../simulator/services/samples/layoutRecords'
import { anchors, brands, tags } from '../../../simulator/services/samples/widgets/pictures'
import { productTabs } from '../../../simulator/services/samples/widgets/products'
import { statisticsReporter } from '../../shell/statistics/statisticsReporter'
import type { ListRef } from '../../toolkit/List'
import { screen } from '../../toolkit/screen'
import type { WidgetViewModel } from '../model/viewModels'
import '../model/builders/rarer'
import { WidgetHandler } from '../model/WidgetHandler'
import type { WidgetStore } from '../store/WidgetStore'
import { PageActions } from './PageActions'
import type { AnchorBarRef, TabProductRef, TagBarRef } from './renderer'
import { StickyBars } from './StickyBars'

const reported = vi.fn()

// The mock is shared by the tests, so the calls of the one before have to go first.
beforeEach(() => {
  reported.mockClear()
  vi.spyOn(statisticsReporter, 'report').mockImplementation(({ category, value }) => reported(category, value))
})

/** A page of these widgets, each 100 high. */
function openPage(...widgets: ReturnType<typeof widget>[]) {
  const handler = new WidgetHandler()
  // Not deep, so the view models stay as they were built, while bars can still observe widgets
  // that are added or removed.
  const widgetList = observable.array(handler.setWidgetList(layout({ layoutId: 7, widgets })), { deep: false })
  const opened = vi.fn()
  const store = {
    widgetList,
    getWidgetObj: (key: string) => handler.getWidgetLogicObj(key),
    getLayoutId: () => 7,
    setTabExtendsType: () => {},
    initRecommend: () => opened('recommendations'),
    initLinkLayout: (layoutId: number) => opened('layout', Number(layoutId)),
    initContentList: (key: number) => opened('content', key)
  } as unknown as WidgetStore
  const bars = new StickyBars(new PageActions(store, () => {}), {})

  let offset = 0
  const scrollToIndex = vi.fn()
  bars.list.current = {
    // With rows 100 high the row follows from the place alone: at offset 250 and distance 0 it is
    // row 2.
    rowAt: (distance: number) => Math.floor((offset + distance) / 100),
    scrollToIndex
  } as unknown as ListRef
  /** As a tag does, whose layout has the ids of the page's own. */
  const openBelow = (...linked: ReturnType<typeof widget>[]) => {
    const below = new WidgetHandler()
    const views = below.setWidgetList(layout({ layoutId: 7, widgets: linked }))
    widgetList.push(...views.map((view) => ({ ...view, linkLayoutId: 9001 })))
    // Both layouts may use the same key, so isLinked has to decide which handler is asked.
    store.getWidgetObj = (key, isLinked) => (isLinked ? below : handler).getWidgetLogicObj(key)
  }
  const scrollTo = (place: number) => {
    offset = place
    bars.follow()
  }
  const viewOf = <Desc extends WidgetViewModel['desc']>(desc: Desc) =>
    widgetList.find((view) => view.desc === desc) as Extract<WidgetViewModel, { desc: Desc }>
  return { bars, widgetList, openBelow, scrollTo, scrollToIndex, opened, viewOf }
}

test('a bar lies over the top of the page while its place is scrolled away and no header shows', () => {
  const { bars, scrollTo } = openPage(brands, productTabs, anchors(['楼层', 4, 5]), brands, brands)
  // Returns both bars together, which also shows that one gives way to the other.
  const stuckAt = (place: number) => {
    scrollTo(place)
    return [bars.stuckTags?.desc, bars.isAnchorBarStuck]
  }
  // The product tabs are row 1 and begin at 100, so 99 is still too early. At 200 the anchor bar's
  // own row reaches the top and takes over, and it stays for the rows after it.
  expect([0, 99, 100, 199, 200, 400].map(stuckAt)).toEqual([
    [undefined, false],
    [undefined, false],
    ['tabProduct', false],
    ['tabProduct', false],
    [undefined, true],
    [undefined, true]
  ])
  bars.showHeader(true)
  // The same two places had a bar over them before the header came.
  expect([100, 400].map(stuckAt)).toEqual([
    [undefined, false],
    [undefined, false]
  ])
})

test('the page learns which widget is the first one below its top bar, also when another takes its place', () => {
  const { bars, widgetList, scrollTo } = openPage(brands, tags, brands)
  const equipementPageWidgetChange = vi.fn()
  const covered = 50
  // The threshold is a percentage of the screen's height, worked out here so that it comes to 50.
  bars.options = { viewAreaCoveragePercentThreshold: (covered / screen.height) * 100, equipementPageWidgetChange }
  // 50 below the top, places 0 and 40 are still in row 0 (50 and 90), while 50 and 90 are in row 1
  // (100 and 140). Four scrolls thus make two calls.
  for (const place of [0, 40, 50, 90]) scrollTo(place)
  // Row 1 is now a different widget. The place is still 90 and the index still 1, but the page has
  // to be told.
  widgetList.splice(1, 1)
  bars.follow()
  expect(equipementPageWidgetChange.mock.calls).toEqual([
    [48, 0],
    [43, 1],
    [48, 1]
  ])
})

test('a tag opens what grows below the page, which begins right under the copy', () => {
  const { bars, scrollTo, scrollToIndex, opened, viewOf } = openPage(brands, tags, brands)
  const view = viewOf('tagBar')
  // The 1 is the row of the tags, to which the list is sent back further down.
  const { onItemPress } = bars.tagBarProps(view, 1)
  const copy = { triggerPress: vi.fn() }
  bars.tagBarCopy.current = copy as unknown as TagBarRef
  const press = (index: number) => {
    const tag = view.itemList[index]
    if (tag) onItemPress(index, tag)
  }

  press(0)
  press(1)
  expect(opened.mock.calls).toEqual([['recommendations'], ['layout', 9001]])
  expect(reported).toHaveBeenLastCalledWith('click-tovramall-index-navlabel', {
    featurepage_id: 7,
    label_name: '全屋焕新'
  })
  expect(scrollToIndex, 'the bar is in view').not.toHaveBeenCalled()

  // At 250 row 2 is at the top and the tags in row 1 are scrolled away, so from here on a press
  // also has to move the page.
  scrollTo(250)
  press(3)
  expect(opened).toHaveBeenLastCalledWith('content', view.itemList[3]?.key)
  expect(copy.triggerPress).toHaveBeenCalledWith(3)
  expect(scrollToIndex).toHaveBeenCalledWith({ index: 1, viewOffset: -1, animated: false })
})

test('a press in the copy reaches the widget whose tags it shows', () => {
  // Comes before the presses, so that the delay of their reports runs on the fake clock.
  vi.useFakeTimers()
  const { bars, scrollTo, viewOf } = openPage(brands, productTabs, brands)
  const view = viewOf('tabProduct')
  const { ref, onTabItemPress } = bars.tabProductProps(view)
  // The wrapper counts the presses and still passes them on, so the chosen tab really changes.
  const tabPress = vi.fn(onTabItemPress)
  if (typeof ref === 'function') ref({ tabPress } as TabProductRef)
  // The middle of row 1, where the copy shows the product tabs.
  scrollTo(150)
  for (const index of [1, 0, 1]) {
    const tab = view.itemList[index]
    if (tab) bars.pressTagBarCopy(index, tab)
  }
  // The choice follows at once, with no time passed; only the report waits.
  expect([tabPress.mock.calls.length, bars.chosenIn(view)]).toEqual([3, 1])
  vi.advanceTimersByTime(500)
  expect(reported.mock.calls, 'only the last of a hasty row counts').toMatchObject([
    ['click-tovramall-widget-tab-navlabel', { babel_name: view.itemList[1]?.title }]
  ])
  vi.useRealTimers()
})

test.each([
  ['', 0],
  [' in a layout that a tag has opened', 3]
])('the anchor bar leads to its sections and follows them%s', (_name, first) => {
  // The numbers count widgets from 1, with the anchor bar itself as the first: 4 means index 3,
  // and 9 lies beyond the five widgets.
  const sections = anchors(['甲', 2, 3], ['乙', 4, 4], ['丙', 9, 9])
  const widgets = [sections, brands, brands, brands, brands]
  const { bars, scrollTo, scrollToIndex, viewOf, openBelow } = first
    ? openPage(tags, brands, brands)
    : openPage(...widgets)
  // Puts the same five widgets below three others, so the expected rows move by 3 and the places
  // by 300.
  if (first) openBelow(...widgets)
  const chosen: number[] = []
  const bar = { setSticked: () => {}, setIndex: (index: number) => chosen.push(index) } as unknown as AnchorBarRef
  const { ref } = bars.anchorBarProps()
  if (typeof ref === 'function') ref(bar)
  // The height has to be known before a section is opened: the expected viewOffset of 42 is 2 less
  // than these 44.
  bars.measureAnchorBar({ nativeEvent: { layout: { height: 44 } } } as Parameters<typeof bars.measureAnchorBar>[0])

  const { itemList } = viewOf('anchorBar')
  for (const index of [1, 2]) bars.openSection(0, index, itemList)
  expect(scrollToIndex.mock.calls, 'the third section lies beyond the end').toEqual([
    [{ index: first + 3, viewOffset: 42, animated: true }]
  ])
  // Row 3 begins at 300. A point 46 below the top, 2 more than the bar's height, is at 299 for
  // place 253 and at 300 for 254, so these two lie on either side of the change.
  for (const place of [0, 100, 253, 254, 400]) scrollTo(100 * first + place)
  expect(chosen).toEqual([0, 0, 1])
})
