/*
 * Checks the life that BasePage makes out of router calls, host view events and app states, as a
 * component inside the page hears it. Follower writes each step into `told`, and `heard` returns
 * the steps since the last look and empties the list, so each expectation covers only what
 * happened in between. No router runs: `putOnTop` says which page is in front, and it must be
 * called before the event that makes a page check this. Later tests add the status bar and the
 * renewal of old pages, with a clock that they move themselves.
 */
import { render } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { TimeUtil } from '../../foundation/util/TimeUtil'
import { reportAppState } from '../../toolkit/appState'
import { deviceEvents } from '../../toolkit/events'
import { network } from '../../toolkit/network'
import { statusBar } from '../../toolkit/StatusBar'
import { NavigationHelper } from '../router/NavigationHelper'
import { BasePage } from './BasePage'
import { PageLifeComponent } from './PageLifeComponent'

let told: string[] = []
let canLoad = true
const heard = () => told.splice(0).join(', ')
const nextTurn = () => new Promise((resolve) => setTimeout(resolve))

/** Follows its page as a video or a countdown does. */
class Follower extends PageLifeComponent<{ name: string }> {
  override pageOnLoad() {
    told.push(`${this.props.name} loads`)
  }
  override pageOnShow() {
    told.push(`${this.props.name} shows`)
  }
  override pageOnLaterShow() {
    told.push(`${this.props.name} is back`)
  }
  override pageOnHide() {
    told.push(`${this.props.name} hides`)
  }
  override pageOnUnLoad() {
    told.push(`${this.props.name} goes`)
  }
  /**
   * The answer goes back to the page as the result of a load: false keeps the page outdated, so it
   * asks again.
   */
  override pageOnOutdated() {
    told.push(`${this.props.name} is old`)
    return canLoad
  }
}

class Page extends BasePage<{ name: string }> {
  override renderPageContent() {
    return <Follower name={this.props.name} />
  }
}

const putOnTop = (key: string) => Object.assign(NavigationHelper, { router: { top: { key } } })

/**
 * The page is put on top before it is rendered, because it checks on mounting whether it may show.
 * Pages given one routeKey count as on top together, as tabs inside one page do.
 */
const open = (name: string, identifier?: string, routeKey = name) => {
  const held: { page?: Page } = {}
  const hold = (page: Page | null) => {
    // React passes null when the page unmounts; the instance is kept so that tests can still use
    // it.
    if (page) held.page = page
  }
  putOnTop(routeKey)
  const { unmount } = render(<Page ref={hold} {...{ name, identifier, routeKey }} />)
  return { page: held.page as Page, close: unmount }
}

const cover = (identifier: string) => deviceEvents.emit(EventNames.RN_VIEW_WILL_DISAPPEAR, { identifier })
const uncover = (identifier: string) => deviceEvents.emit(EventNames.RN_VIEW_DID_APPEAR, { identifier })

// Globals and the status bar outlast a test, so each starts from the same state. A page reads the
// pure RN flag when it is constructed, so a test that wants the other value sets it before `open`.
beforeEach(() => {
  uncover('view-1')
  told = []
  canLoad = true
  TimeUtil.injectTimestampFunc(async () => Date.now())
  Object.assign(globalThis, { currentPageName: undefined, statusBarSet: undefined })
  NativeInterface.setPureRN(true)
  statusBar.setStyle('dark-content')
})

test('a page of a host tab follows its own view and the app', () => {
  NativeInterface.setPureRN(false)
  const home = open('home', 'view-1')
  expect(heard()).toBe('home loads, home shows')
  cover('view-1')
  const cart = open('cart', 'view-2')
  expect(heard()).toBe('home hides, cart loads, cart shows')
  reportAppState('background')
  reportAppState('active')
  expect(heard()).toBe('cart hides, cart shows, cart is back')
  cover('view-2')
  putOnTop('home')
  uncover('view-1')
  // Repeated on purpose: home is already showing, so the second event must not count as another
  // return.
  uncover('view-1')
  expect(heard()).toBe('cart hides, home shows, home is back')
  // Unmounting leads straight to onUnLoad, so home goes without a hide although it is in sight.
  cart.close()
  home.close()
  expect(heard()).toBe('cart goes, home goes')
})

test('in a stack only the page on top follows the host, though all share its view', () => {
  const list = open('list', 'view-1')
  const details = open('details', 'view-1')
  list.page.onRouterGo()
  // The second call finds the page hidden already and adds no second hide.
  list.page.onRouterGo()
  expect(heard()).toBe('list loads, list shows, details loads, details shows, list hides')
  cover('view-1')
  uncover('view-1')
  expect(heard()).toBe('details hides, details shows, details is back')
  details.close()
  putOnTop('list')
  list.page.onRouterBack()
  expect(heard()).toBe('details goes, list shows, list is back')
})

test('pages that stand as tabs inside another page follow it and the app, but no view of the host', () => {
  const { page: home } = open('home', undefined, 'fridge')
  const { page: cart } = open('cart', undefined, 'fridge')
  // Both tabs showed on mounting, since they share the key on top. From here only the chosen tab
  // tells them apart, which is why the app's return wakes home and not cart.
  cart.onTabRouterHide()
  home.onTabRouterShow()
  heard()
  // These pages have no identifier, so the event matches neither and leaves no trace in what is
  // heard.
  cover('view-1')
  reportAppState('background')
  reportAppState('active')
  expect(heard()).toBe('home hides, home shows, home is back')
  home.onTabRouterHide()
  cart.onTabRouterShow()
  expect(heard()).toBe('home hides, cart shows, cart is back')
})

test('a page gets its status bar back from the pages and host pages that covered it', () => {
  const list = open('list', 'view-1')
  globalThis.currentPageName = 'list'
  statusBar.setStyle('light-content')
  const details = open('details', 'view-1')
  expect(statusBar.style).toBe('dark-content')
  // By now the bar is already dark for details, so the style at hiding is of no use. The light one
  // comes from `statusBarSet`, where details stored it under list when it began.
  list.page.onRouterGo()
  details.close()
  putOnTop('list')
  list.page.onRouterBack()
  expect(statusBar.style).toBe('light-content')

  // A host page stores nothing in `statusBarSet`, so this time the style that the page noted at
  // hiding is put back.
  cover('view-1')
  statusBar.setStyle('dark-content')
  uncover('view-1')
  expect(statusBar.style).toBe('light-content')
})

test('a page that begins late keeps no status bar of the page before it', () => {
  // The name is list's own before list mounts, so the light bar is its predecessor's and must not
  // be stored under list. Otherwise details would find an entry there and keep it, and list would
  // come back light.
  globalThis.currentPageName = 'list'
  statusBar.setStyle('light-content')
  const list = open('list', 'view-1')
  const details = open('details', 'view-1')
  list.page.onRouterGo()
  details.close()
  putOnTop('list')
  list.page.onRouterBack()
  expect(statusBar.style).toBe('dark-content')
})

// A page is old after an hour or on another date in Beijing. 07:59:30 there is 23:59:30 UTC, so
// one minute crosses midnight in UTC but not in Beijing, and nothing is loaded.
test.each([
  ['59 minutes on the same day', '12:00', 59, false],
  ['an hour', '12:00', 61, true],
  ['a minute over midnight in Beijing', '23:59:30', 1, true],
  ['a minute over midnight in London', '07:59:30', 1, false]
])('a page that is back after %s', async (_name, time, minutes, isOld) => {
  vi.setSystemTime(`2099-05-01T${time}+08:00`)
  const { page } = open('home')
  page.onRouterGo()
  vi.setSystemTime(Date.now() + minutes * 60_000)
  heard()
  page.onRouterBack()
  // The renewal first awaits the network and the services' time, so its step comes after the two
  // that `onRouterBack` causes at once.
  await nextTurn()
  expect(heard()).toBe(`home shows, home is back${isOld ? ', home is old' : ''}`)
})

test('a page that is old loads once there is a network and the shopper sees it', async () => {
  let connect = () => {}
  const online = new Promise<void>((resolve) => {
    connect = resolve
  })
  vi.spyOn(network, 'online').mockReturnValue(online)
  const { page } = open('home')
  const returnAfterHours = () => {
    page.onRouterGo()
    vi.setSystemTime(Date.now() + 7_200_000)
    page.onRouterBack()
  }
  // The first return starts a renewal that waits for the network; the second finds it under way
  // and starts no other, so one load follows in the end.
  returnAfterHours()
  returnAfterHours()
  putOnTop('details')
  page.onRouterGo()
  heard()
  // The network is there but the page is covered, so the renewal goes on to wait for the next
  // show.
  connect()
  await nextTurn()
  expect(heard()).toBe('')
  putOnTop('home')
  page.onRouterBack()
  await vi.waitFor(() => expect(told).toContain('home is old'))
  expect(heard()).toBe('home shows, home is back, home is old')
})

test('what an old page can’t load is asked for again, after longer and longer pauses and at each show', async () => {
  vi.useFakeTimers()
  canLoad = false
  // Only the first request for the time fails. The retry after 5 seconds gets it and loads, and
  // the next follows 10 seconds later, at 15: none within 4 seconds, then one in each of the next
  // two spans of 10.
  TimeUtil.injectTimestampFunc(vi.fn(async () => Date.now()).mockRejectedValueOnce(new Error('no reply')))
  const { page } = open('home')
  const loadsWithin = async (seconds: number) => {
    told = []
    await vi.advanceTimersByTimeAsync(seconds * 1000)
    return told.filter((step) => step === 'home is old').length
  }
  page.onRouterGo()
  vi.setSystemTime(Date.now() + 7_200_000)
  page.onRouterBack()
  // Without the services' time nothing is loaded.
  expect([await loadsWithin(4), await loadsWithin(10), await loadsWithin(10)]).toEqual([0, 1, 1])
  page.onRouterGo()
  expect(await loadsWithin(100)).toBe(0)
  // A show asks at once and starts again from the shortest pause: one load now, one after 5
  // seconds, and the next only 10 seconds after that.
  page.onRouterBack()
  expect([await loadsWithin(4), await loadsWithin(4)]).toEqual([1, 1])
  canLoad = true
  expect([await loadsWithin(20), await loadsWithin(100)]).toEqual([1, 0])
  // The last load succeeded and no time passes while the page is hidden, so this return finds
  // nothing outdated.
  page.onRouterGo()
  page.onRouterBack()
  expect(await loadsWithin(100)).toBe(0)
})

test('a page that begins anew below another one forgets the status bar of its predecessor', () => {
  const cover = (list: Page) => {
    globalThis.currentPageName = 'list'
    const details = open('details', 'view-1')
    list.onRouterGo()
    details.close()
    // With details as the current name, the next list counts as a new page, and its start has to
    // delete the light style stored under its name. Left there, that style would not be
    // overwritten by the dark one, and list would come back light.
    globalThis.currentPageName = 'details'
  }
  const last = open('list', 'view-1')
  statusBar.setStyle('light-content')
  cover(last.page)
  last.close()
  const next = open('list', 'view-1')
  cover(next.page)
  globalThis.currentPageName = 'list'
  putOnTop('list')
  next.page.onRouterBack()
  expect(statusBar.style).toBe('dark-content')
})
