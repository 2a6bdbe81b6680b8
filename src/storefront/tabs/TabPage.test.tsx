/*
 * Follows a minimal TabPage through showing, hiding and unmounting under fake timers. Reports and
 * refreshes go into one list, so their order is checked too.
 */
import { render } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { deviceEvents } from '../../toolkit/events'
import { TabPage } from './TabPage'

let told: unknown[] = []
/**
 * Empties the list as it reads it, so each check sees just what happened since the last one.
 */
const heard = () => told.splice(0)

class Page extends TabPage {
  protected readonly refreshDelay = 800
  protected refresh() {
    told.push('refreshed')
  }
}

const cover = () => deviceEvents.emit(EventNames.RN_VIEW_WILL_DISAPPEAR, { identifier: 'view-1' })
const uncover = () => deviceEvents.emit(EventNames.RN_VIEW_DID_APPEAR, { identifier: 'view-1' })

beforeEach(() => {
  told = []
  vi.useFakeTimers()
  vi.spyOn(statisticsReporter, 'report').mockImplementation(({ category, value }) => told.push([category, value]))
  // Vitest runs the returned function after each test.
  return () => vi.useRealTimers()
})

const show = ['show-tovramall-tab-index', { index: 1 }]
const hide = ['hide-tovramall-tab-index', { index: 1 }]

test('a tab of the host reports itself, and refreshes once it has been in view for a moment', () => {
  NativeInterface.setPureRN(false)
  const { unmount } = render(<Page identifier="view-1" categoryNew="tab-index" index={1} />)
  // One millisecond short of the delay: the page has reported itself but not refreshed.
  vi.advanceTimersByTime(799)
  expect(heard()).toEqual([show])
  cover()
  vi.advanceTimersByTime(800)
  expect(heard()).toEqual([hide])
  uncover()
  // Hiding after 500 ms drops the waiting refresh and showing starts a new 800 ms, so one refresh
  // comes, not two.
  vi.advanceTimersByTime(500)
  cover()
  uncover()
  vi.advanceTimersByTime(2000)
  expect(heard()).toEqual([show, hide, show, 'refreshed'])
  cover()
  uncover()
  // Unmounting drops the waiting refresh as well, and adds no report.
  unmount()
  vi.advanceTimersByTime(2000)
  expect(heard()).toEqual([hide, show])
})

test('on a stack of its own the router reports it, except among the tabs of the refrigerator', () => {
  NativeInterface.setPureRN(true)
  const held: { page?: Page } = {}
  const hold = (page: Page | null) => {
    // React calls the ref with null on unmounting; the page that was caught first is kept.
    held.page ??= page ?? undefined
  }
  // Without an index the reports carry null instead of a place.
  render(<Page ref={hold} categoryNew="tab-index" />)
  expect(heard()).toEqual([])
  held.page?.onTabRouterHide()
  held.page?.onTabRouterShow()
  expect(heard()).toEqual([
    ['hide-tovramall-tab-index', null],
    ['show-tovramall-tab-index', null]
  ])
})
