/*
 * Plays whole navigation stories against a real AppRouter, with fake pages, fake timers and slides
 * that end on demand. Pages report their life steps and the statistics reporter its categories
 * into one list, `told`, so a test can check the order across both. A story usually starts a view,
 * opens or leaves screens through NavigationHelper, lets them arrive, and then compares the stack
 * and what was heard. The network state and the login interceptor outlive a single test, so a
 * story that changes them has to put them back itself.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { appConf } from '../../foundation/bridge/appConf'
import { EventNames } from '../../foundation/bridge/EventNames'
import { leaveShop } from '../../foundation/bridge/leaveShop'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { pressBackKey } from '../../toolkit/backKey'
import { deviceEvents, type Subscription } from '../../toolkit/events'
import { runAfterInteractions } from '../../toolkit/interactions'
import { ROOT_SHOWS } from '../../toolkit/roots'
import { loginStore } from '../login/loginStore'
import { BasePage } from '../page/BasePage'
import { defineScene } from '../page/defineScene'
import type { PageLifeEvent } from '../page/PageLifeComponent'
import MiddlePage from '../pages/MiddlePage'
import { statisticsReporter } from '../statistics/statisticsReporter'
import { AppRouter, type AppRouterProps } from './AppRouter'
import { NavigationHelper } from './NavigationHelper'
import type { SceneKey } from './sceneTable'

/** Every screen of these stories, but for the invisible ones. */
class Page extends BasePage<{ name?: string; onStep?: (step: string) => void }> {
  /**
   * The name is stored before the base class runs, because the PAGE_LIFE listener drops a time
   * stamp it can't find in the map. 'DetailsPage' is stored as 'Details'.
   */
  override onLoad() {
    pageNames.set(this.pageTimeStamp, this.props.routeKey?.split('Page')[0] ?? '')
    pages.push(this)
    super.onLoad()
  }

  /**
   * The base class goes first, so a step that throws here does so after the regular hiding is
   * done.
   */
  override onHide() {
    super.onHide()
    this.props.onStep?.('hide')
  }

  override onUnLoad() {
    super.onUnLoad()
    this.props.onStep?.('unload')
  }

  /**
   * May throw from `onStep` in the middle of rendering, which is how a broken screen is played.
   * Without a name the page draws no text.
   */
  override renderPageContent() {
    this.props.onStep?.('draw')
    return this.props.name
  }
}

/**
 * Hoisted because vi.mock factories are lifted above the ordinary declarations of the module.
 */
const network = vi.hoisted(() => ({ isCut: false, delay: 0 }))

// Every opening meets the network, as the first one of a screen does.
vi.mock('../../toolkit/loadOnce', () => ({ loadOnce: (load: () => unknown) => load() }))
vi.mock('./scenePages', () => {
  // The network state is read when a load begins. A test can therefore set the delay back to 0
  // after a short wait: the load under way keeps its long delay and the next one is quick.
  const page = async () => {
    if (network.isCut) throw new Error('no network')
    if (network.delay > 0) await new Promise((resolve) => setTimeout(resolve, network.delay))
    return { default: defineScene(Page) }
  }
  const names = ['EntryPage', 'HomePage', 'SpecialPage', 'DetailsPage', 'ShoppingCartPage']
  // MiddlePage is the real one, since it carries out the second half of a replacement where memory
  // is short.
  const middle = async () => ({ default: MiddlePage })
  return { scenePages: { ...Object.fromEntries(names.map((name) => [name, page])), MiddlePage: middle } }
})

const pageNames = new Map<number, string>()
let pages: Page[] = []
let told: string[] = []
/**
 * Empties the list as it reads it, so an expectation covers what came since the last call. A bare
 * `heard()` throws away the preparations of a story.
 */
const heard = () => told.splice(0).join(', ')
let slides: Animation[] = []
let pageLife: Subscription

beforeEach(() => {
  vi.useFakeTimers()
  // AppRouter calls these two as globals when the back key is pressed or a tab comes to the front,
  // and would throw without them.
  vi.stubGlobal('hideModal', vi.fn())
  vi.stubGlobal('hideGlobalLoading', vi.fn())
  // Such a slide doesn't end by itself. It waits in `slides` until `arrive` calls its onfinish, so
  // a test can look at the moment when two screens are both in view.
  vi.spyOn(Element.prototype, 'animate').mockImplementation(() => {
    const slide = { onfinish: null, cancel() {} } as unknown as Animation
    slides.push(slide)
    return slide
  })
  // Records the category without its suffix and sends nothing.
  vi.spyOn(statisticsReporter, 'report').mockImplementation(({ category }) => {
    told.push(String(category).replace('-tovramall', ''))
  })
  pageLife = deviceEvents.addListener<PageLifeEvent>(EventNames.PAGE_LIFE, ({ time, type }) => {
    // The stand-in for a screen that didn't load has no story of its own.
    if (pageNames.has(time)) told.push(`${pageNames.get(time)} ${type}`)
  })
  pages = []
  told = []
  slides = []
})

// The views are unmounted while the stubs and fake timers still stand: closing one view can bring
// a tab behind it to the front, which calls hideGlobalLoading. Timers left over run out before the
// real clock returns.
afterEach(() => {
  pageLife.remove()
  Object.assign(appConf, { isLowMemoryDevice: false, isiOS: false })
  cleanup()
  vi.runAllTimers()
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

/**
 * The async variant also lets promises settle between timers, which the loading of a page needs.
 * 20 ms is enough for a load without delay, and too short for the loading mark.
 */
const wait = () => act(() => vi.advanceTimersByTimeAsync(20))

/** Lets the screens that slide arrive. */
async function arrive() {
  // The page has to be loaded before there is a slide to finish, and what follows the end of the
  // slide needs a turn of its own.
  await wait()
  act(() => {
    // Taking the slides out of the list keeps a later call from finishing them a second time.
    for (const slide of slides.splice(0)) slide.onfinish?.({} as AnimationPlaybackEvent)
  })
  await wait()
}

async function open(sceneKey: SceneKey, params?: object) {
  NavigationHelper.open(sceneKey, params)
  await arrive()
}

/**
 * Reads the router in force, so with several views mounted the answer is about the one in front.
 */
const stack = () => NavigationHelper.router?.navigation.routes.map(({ routeName }) => routeName).join(' ')
const topParams = () => NavigationHelper.router?.top?.params

/**
 * Given props replace the default as a whole: a call that passes just `app` starts a view without
 * an identifier.
 */
async function start(props: AppRouterProps = { identifier: 'view-1' }) {
  const { unmount } = render(<AppRouter {...props} />)
  await wait()
  return unmount
}

test('screens replace, cover and uncover each other', async () => {
  const close = await start()
  expect(heard()).toBe('Entry onLoad, Entry onShow')

  await open('HomePage', { type: 'replace' })
  expect(stack()).toBe('HomePage')
  // A replaced page unloads without an onHide of its own, and does so after its successor has
  // shown.
  expect(heard()).toBe('Home onLoad, Home onShow, show-tab-index, Entry onUnLoad')

  NavigationHelper.open<SceneKey>('DetailsPage')
  await wait()
  // The new page loads, shows and is reported while it still slides. The one below gets its onHide
  // when the slide has ended.
  expect(heard()).toBe('Details onLoad, Details onShow, hide-tab-index, show-productdetails')
  await arrive()
  expect(heard()).toBe('Home onHide')

  pressBackKey()
  await arrive()
  expect(stack()).toBe('HomePage')
  expect(heard()).toBe('hide-productdetails, show-tab-index, Details onUnLoad, Home onShow, Home onLaterShow')
  close()
})

test('a screen gets records and functions as they are, and an impatient second press opens nothing more', async () => {
  await start()
  const params = { onChosen: () => {}, address: { id: 7 } }
  NavigationHelper.open<SceneKey>('SpecialPage', params)
  // The same screen with the very same parameters counts as a repeated press. The next test is the
  // counterpart, where layoutId 1 and 2 differ and both openings count.
  NavigationHelper.open<SceneKey>('SpecialPage', params)
  await arrive()
  expect(stack()).toBe('EntryPage SpecialPage')
  // `toBe` compares identity, so a copied or serialized parameter would fail here.
  expect(topParams()?.onChosen).toBe(params.onChosen)
  expect(topParams()?.address).toBe(params.address)
})

test('two openings of one screen with other parameters both take effect', async () => {
  await start()
  for (const layoutId of [1, 2]) NavigationHelper.open<SceneKey>('SpecialPage', { layoutId })
  await arrive()
  // The leading undefined belongs to the entry page, which was opened without a layoutId.
  expect(NavigationHelper.router?.navigation.routes.map(({ params }) => params.layoutId)).toEqual([undefined, 1, 2])
})

// With enough memory the second product page is pushed as usual. When memory is short,
// beforeOpening refuses the push and a timeout puts MiddlePage in place of the top screen, which
// then gives way to the new product page.
test.each([
  ['lies over it', false, 'EntryPage SpecialPage DetailsPage DetailsPage'],
  ['takes its place where memory is short', true, 'EntryPage SpecialPage DetailsPage']
])('a product page opened from another one %s, and knows where it was opened', async (_name, isLow, expected) => {
  appConf.isLowMemoryDevice = isLow
  await start()
  await open('SpecialPage', { layoutId: 88 })
  await open('DetailsPage', { spuId: 1 })
  // Both values are written by beforeOpening from the screen on top: its route name, and the
  // layoutId 88 because that screen is a SpecialPage.
  expect(topParams()).toMatchObject({ __metaLastPage: 'SpecialPage', __metaLayoutId: 88 })
  await open('DetailsPage', { spuId: 2 })
  // The way through MiddlePage takes two replacements, hence one more round.
  await arrive()
  expect(stack()).toBe(expected)
  // The origin was noted at the refused push, when the first product page was still on top, and
  // travels along in the copied parameters.
  expect(topParams()).toMatchObject({ spuId: 2, __metaLastPage: 'DetailsPage' })
})

test('popTo returns to the newest screen of a kind and refreshes it, or says that there is none', async () => {
  const [popped, missing] = [vi.fn(), vi.fn()]
  await start()
  // The page sought is already on top, so it gets the new parameters but nothing is popped and
  // that callback stays silent.
  NavigationHelper.popTo<SceneKey>('EntryPage', { callRefresh: 1 }, popped, missing)
  expect(topParams()).toMatchObject({ callRefresh: 1 })
  expect(popped).not.toHaveBeenCalled()

  for (const layoutId of [1, 2]) await open('SpecialPage', { layoutId })
  await open('DetailsPage')
  NavigationHelper.popTo('ShoppingCartPage', undefined, popped, missing)
  expect(missing).toHaveBeenCalledOnce()
  NavigationHelper.popTo<SceneKey>('SpecialPage', { callRefresh: 2 }, popped, missing)
  expect(popped).toHaveBeenCalledOnce()
  await arrive()
  expect(stack()).toBe('EntryPage SpecialPage SpecialPage')
  // The refresh is merged into the existing parameters: layoutId 2 survives and tells that the
  // newer of the two pages was chosen.
  expect(topParams()).toMatchObject({ layoutId: 2, callRefresh: 2 })
})

test('back leaves the first screen to its caller, else to the host', async () => {
  const closeView = vi.spyOn(NativeInterface, 'closeRN').mockReturnValue(undefined)
  const leave = vi.fn()
  await start()
  // A callback for the empty stack takes the place of closing the view. The back key passes none,
  // so there the host is asked to close.
  NavigationHelper.pop(undefined, leave)
  expect([leave.mock.calls.length, closeView.mock.calls.length]).toEqual([1, 0])
  pressBackKey()
  expect(closeView).toHaveBeenCalledOnce()
})

test('on an iPhone the host’s swipe closes the view from its first page only, and not while that needs the edge', async () => {
  appConf.isiOS = true
  const set = vi.spyOn(NativeInterface, 'interactivePopGesture').mockReturnValue(undefined)
  await start()
  await open('HomePage', { type: 'replace' })
  await open('DetailsPage')
  await open('ShoppingCartPage')
  NavigationHelper.popTo('HomePage')
  await arrive()
  for (const isPaused of [true, false]) act(() => NavigationHelper.pauseSwipeBack(isPaused))
  // The five calls stand for HomePage as first page, DetailsPage above it, the return, the pause
  // and its end. ShoppingCartPage adds none, because followGesture tells the host about changes
  // and not about a repeated false.
  expect(set.mock.calls.flat()).toEqual([true, false, true, false, true])
})

test('over a page that demands it, a screen opens only after a login', async () => {
  // Used up in order: the first question refuses SpecialPage, the second lets DetailsPage through.
  // The two openings between and after them must not ask at all.
  const answers = [false, true]
  const ask = vi
    .spyOn(loginStore, 'checkLogin')
    .mockImplementation((() =>
      Promise.resolve({ isLogin: answers.shift(), userInfo: {}, result: 'NO_CHANGE' })) as never)
  await start()
  AppRouter.pushIntercept('list')
  await open('SpecialPage')
  expect(stack()).toBe('EntryPage')
  // The flag is spent by the next opening, which is why DetailsPage is checked again.
  AppRouter.ignoreOnce()
  await open('SpecialPage')
  expect(stack()).toBe('EntryPage SpecialPage')
  expect(ask).toHaveBeenCalledOnce()
  await open('DetailsPage')
  // The set of keys is static and shared by all routers, so a key left in it would also hold up
  // the tests that follow.
  AppRouter.cleanPushIntercept('list')
  await open('ShoppingCartPage')
  expect(stack()).toBe('EntryPage SpecialPage DetailsPage ShoppingCartPage')
  expect(ask).toHaveBeenCalledTimes(2)
})

test('a view that the shopper has left changes nothing for the one in front', async () => {
  await start({ app: 'RodizEdez_Home', identifier: 'tab' })
  await start({ identifier: 'left' })
  // Kept from the time when this view was in front; NavigationHelper.router points to the tab
  // after the two events below.
  const { router } = NavigationHelper
  deviceEvents.emit(EventNames.RN_VIEW_WILL_DISAPPEAR, { identifier: 'left' })
  deviceEvents.emit(EventNames.RN_VIEW_DID_APPEAR, { identifier: 'tab' })
  heard()
  router?.open('DetailsPage', { type: 'replace' })
  await arrive()
  // The replacement takes place in the stack, yet DetailsPage neither loads nor shows until its
  // view returns.
  expect(heard()).toBe('Entry onUnLoad')
  expect(statisticsReporter.getCurrentPage()).toBeUndefined()
  deviceEvents.emit(EventNames.RN_VIEW_WILL_DISAPPEAR, { identifier: 'tab' })
  deviceEvents.emit(EventNames.RN_VIEW_DID_APPEAR, { identifier: 'left' })
  // On taking over, the router wakes its top page and, since the key differs from the last one it
  // reported, makes up for the page change.
  expect(heard()).toBe('Home onHide, Details onLoad, Details onShow, show-productdetails')
  NavigationHelper.open('ShoppingCartPage')
  await arrive()
  expect(heard()).toBe(
    'ShoppingCart onLoad, ShoppingCart onShow, hide-productdetails, show-shoppingcart, Details onHide'
  )
})

test('the router in force is that of the view in front, and a closed view reports its last page as hidden', async () => {
  // The bridge has to follow the router in force: the identifier names the view in front, and the
  // second value is false for a tab and true for a stack.
  const bridge = () => [NativeInterface.getIdentifier(), NativeInterface.getPureRN()]
  await start({ app: 'RodizEdez_Home', identifier: 'tab', tabIndex: 0 })
  expect([stack(), topParams()?.index, ...bridge()]).toEqual(['HomePage', 1, 'tab', false])
  const close = await start({ identifier: 'view-2' })
  await open('DetailsPage', { type: 'replace' })
  expect([stack(), ...bridge()]).toEqual(['DetailsPage', 'view-2', true])
  heard()
  close()
  expect(heard()).toBe('hide-productdetails, Details onUnLoad')
  // Closing the view hands over to the tab behind it without any event from the host.
  expect([stack(), ...bridge()]).toEqual(['HomePage', 'tab', false])
})

test('the hide of a view that closes is reported once, also by a host that doesn’t tell of it', async () => {
  const close = await start()
  await open('DetailsPage', { type: 'replace' })
  heard()
  // Both steps could report the hide. Once statistics knows no current page, viewWillDisappear
  // marks the view as left and unmounting skips its own report.
  leaveShop()
  close()
  expect(heard()).toBe('hide-productdetails, Details onUnLoad')
})

test('a host that doesn’t tell of its views shows a tab again, which is in force before the view over it has closed', async () => {
  // With two tabs waiting, the result can't come from mere order: 'tab' was started first and must
  // win over 'other tab' because the event names it.
  for (const identifier of ['tab', 'other tab']) await start({ app: 'RodizEdez_Home', identifier })
  const close = await start({ identifier: 'view' })
  await open('DetailsPage', { type: 'replace' })
  heard()
  leaveShop()
  deviceEvents.emit(ROOT_SHOWS, { identifier: 'tab' })
  close()
  expect(NativeInterface.getIdentifier()).toBe('tab')
  expect(heard()).toBe('hide-productdetails, Home onLoad, Home onShow, Details onUnLoad')
})

test('a view that is left while it still slides in reports its page as hidden once', async () => {
  const close = await start({ identifier: 'sliding' })
  await open('DetailsPage', { type: 'replace' })
  heard()
  leaveShop()
  // The appearance is told late, after the shopper has already left. It must not lead to a second
  // hide report when the view then disappears and closes.
  deviceEvents.emit(EventNames.RN_VIEW_DID_APPEAR, { identifier: 'sliding' })
  deviceEvents.emit(EventNames.RN_VIEW_WILL_DISAPPEAR, { identifier: 'sliding' })
  close()
  expect(heard()).toBe('hide-productdetails, Details onHide, Details onUnLoad')
})

test('a tab is ready as soon as it stands, a stack once a screen has taken the place of its entry', async () => {
  const isReady = vi.fn()
  await start({ app: 'RodizEdez_Home', onRouterInited: isReady })
  expect(isReady).toHaveBeenCalledOnce()
  await start({ onRouterInited: isReady })
  // The entry page alone doesn't make a stack ready, so the count is still that of the tab.
  expect(isReady).toHaveBeenCalledOnce()
  await open('HomePage', { type: 'replace' })
  await open('DetailsPage')
  // One call more for the first replacement and none for DetailsPage, as a router announces itself
  // once.
  expect(isReady).toHaveBeenCalledTimes(2)
})

test('a screen that could not be loaded says so, and comes on a press', async () => {
  vi.spyOn(console, 'warn').mockReturnValue(undefined)
  await start()
  await open('SpecialPage', { layoutId: 88 })
  network.isCut = true
  await open('DetailsPage', { spuId: 1 })
  // Has to happen before the press, which starts a new load at once.
  network.isCut = false
  heard()
  fireEvent.click(screen.getByText('重新加载'))
  await arrive()
  expect(heard()).toBe('Details onLoad, Details onShow, show-productdetails')
  expect(stack()).toBe('EntryPage SpecialPage DetailsPage')
  // The retry keeps the place in the stack and the parameters of the failed opening, including the
  // origin noted then.
  expect(topParams()).toMatchObject({ spuId: 1, __metaLastPage: 'SpecialPage' })
})

test('whoever goes back while a screen is being replaced keeps the one below', async () => {
  await start()
  await open('SpecialPage')
  await open('ShoppingCartPage')
  NavigationHelper.open<SceneKey>('DetailsPage', { type: 'replace' })
  // Comes in the same turn, before DetailsPage has loaded. The page to be replaced goes and its
  // successor is dropped with it, so SpecialPage ends on top.
  NavigationHelper.pop()
  await arrive()
  expect(stack()).toBe('EntryPage SpecialPage')
})

test('whoever gives up a screen on its way still gets the one that takes the place of the entry', async () => {
  await start()
  network.delay = 5000
  NavigationHelper.open<SceneKey>('DetailsPage')
  await wait()
  network.delay = 0
  NavigationHelper.open<SceneKey>('HomePage', { type: 'replace' })
  // Gives up DetailsPage, which is still 5 seconds away, but leaves the replacement of the entry
  // alone.
  pressBackKey()
  await arrive()
  expect(stack()).toBe('HomePage')
})

test('a page gives way below the screen that has come over it, and its successor begins when it is seen', async () => {
  await start()
  const entry = NavigationHelper.router?.top?.key
  await open('DetailsPage')
  heard()
  // `replaces` names a page by its key, here the one below the top, instead of the top itself.
  await open('HomePage', { type: 'replace', replaces: entry })
  // HomePage already stands in the stack but is covered, so none of its own steps have been heard
  // yet.
  expect([stack(), heard()]).toEqual(['HomePage DetailsPage', 'Entry onUnLoad'])
  pressBackKey()
  await wait()
  expect(heard()).toBe('Home onLoad, Home onShow, hide-productdetails, show-tab-index')
  await arrive()
  expect(heard()).toBe('Details onUnLoad')
})

test('going back gives up no successor of a page that stays', async () => {
  await start()
  const entry = NavigationHelper.router?.top?.key
  await open('DetailsPage')
  network.delay = 500
  NavigationHelper.open<SceneKey>('HomePage', { type: 'replace', replaces: entry })
  await wait()
  pressBackKey()
  await arrive()
  // The replacement was still loading when back was pressed. Its remaining time has to pass before
  // the stack changes.
  await act(() => vi.advanceTimersByTimeAsync(500))
  expect(stack()).toBe('HomePage')
  network.delay = 0
})

test('a screen that takes long to load says that it is on its way', async () => {
  await start()
  network.delay = 1000
  NavigationHelper.open<SceneKey>('DetailsPage')
  await wait()
  network.delay = 0
  expect(screen.queryByRole('status')).toBeNull()
  // At about 320 ms the mark is there, while at 20 ms it was not: quick loads pass without a
  // flicker.
  await act(() => vi.advanceTimersByTimeAsync(300))
  screen.getByRole('status')
  await act(() => vi.advanceTimersByTimeAsync(1000))
  expect(screen.queryByRole('status')).toBeNull()
  expect(stack()).toBe('EntryPage DetailsPage')
})

test('a view whose first screen takes long to load says so too', async () => {
  network.delay = 2000
  await start()
  expect(screen.queryByRole('status')).toBeNull()
  // The first screen is checked at about 1 second for its mark and again after 2, when the load
  // has ended.
  await act(() => vi.advanceTimersByTimeAsync(1000))
  screen.getByRole('status')
  await act(() => vi.advanceTimersByTimeAsync(1000))
  network.delay = 0
  expect([stack(), screen.queryByRole('status')]).toEqual(['EntryPage', null])
})

test('a view that closes while its next screen still loads holds nothing up', async () => {
  const close = await start()
  NavigationHelper.open<SceneKey>('DetailsPage')
  close()
  await wait()
  const run = vi.fn()
  // Would wait forever if the opening cut short by the close still counted as a running
  // interaction.
  runAfterInteractions(run)
  await wait()
  expect(run).toHaveBeenCalledOnce()
})

test('after a login check the page on top hears that it appears', async () => {
  const appeared: unknown[] = []
  const subscription = deviceEvents.addListener(EventNames.PAGE_WILL_APPEAR, (event) => appeared.push(event))
  await start()
  await open('DetailsPage')
  deviceEvents.emit(EventNames.CHECK_LOGIN_STATE_RESULT, {})
  // A single event means that the openings themselves sent none. Despite its name, topRouteName
  // carries the key of the stack entry and not the route name.
  expect(appeared).toEqual([{ topRouteName: NavigationHelper.router?.top?.key }])
  subscription.remove()
})

// Each row gives the screens opened beforehand, the way back, and the stack that must be left.
test.each<[string, SceneKey[], () => void, string]>([
  ['the back key on the first page', [], pressBackKey, 'EntryPage'],
  ['the back key', ['SpecialPage'], pressBackKey, 'EntryPage SpecialPage'],
  ['a return further down', ['SpecialPage'], () => NavigationHelper.popTo('EntryPage'), 'EntryPage']
])('%s gives up a screen that still loads, and the next one does not wait for it', async (_name, below, back, left) => {
  const closeView = vi.spyOn(NativeInterface, 'closeRN').mockReturnValue(undefined)
  await start()
  for (const sceneKey of below) await open(sceneKey)
  network.delay = 5000
  NavigationHelper.open<SceneKey>('DetailsPage')
  // Long enough for the loading mark to be up, so the test also proves that giving up the screen
  // takes the mark away.
  await act(() => vi.advanceTimersByTimeAsync(400))
  network.delay = 0
  act(() => back())
  await arrive()
  // No call to the host even on the first page: this press is used up by the screen on its way.
  expect([stack(), screen.queryByRole('status'), closeView.mock.calls]).toEqual([left, null, []])
  await open('ShoppingCartPage')
  expect(stack()).toBe(`${left} ShoppingCartPage`)
  // Lets the abandoned load finish, which must not bring DetailsPage back.
  await act(() => vi.advanceTimersByTimeAsync(5000))
  expect(stack()).toBe(`${left} ShoppingCartPage`)
})

test.each(['reset', 'replace'])(
  'a page that comes by a %s and is covered in the same turn hides, and shows later',
  async (type) => {
    await start()
    heard()
    // Both openings share one act without a wait between them, so DetailsPage is asked for before
    // HomePage has loaded.
    await act(async () => {
      NavigationHelper.open<SceneKey>('HomePage', { type })
      NavigationHelper.open<SceneKey>('DetailsPage')
      await vi.advanceTimersByTimeAsync(20)
    })
    await arrive()
    expect(heard()).toBe(
      'Home onLoad, Home onShow, show-tab-index, Entry onUnLoad, ' +
        'Details onLoad, Details onShow, hide-tab-index, show-productdetails, Home onHide'
    )
    pressBackKey()
    await arrive()
    expect(heard()).toContain('Home onLaterShow')
  }
)

// Opening a page after the return lets ShoppingCartPage show briefly and hide again. A second
// return passes it by, and HomePage is the next one reported.
test.each([
  ['an opening', () => NavigationHelper.open('HomePage'), 'show-shoppingcart hide-shoppingcart show-tab-index'],
  ['another return', () => NavigationHelper.pop(), 'show-tab-index']
])('a return and %s in one turn report the hide of the page that was left', async (_name, next, reports) => {
  await start()
  for (const sceneKey of ['HomePage', 'ShoppingCartPage', 'DetailsPage'] as const) await open(sceneKey)
  heard()
  await act(async () => {
    NavigationHelper.pop()
    next()
    await vi.advanceTimersByTimeAsync(20)
  })
  await arrive()
  // Keeps the statistics lines, which begin with show- or hide-, and leaves out life steps such as
  // 'Home onShow'.
  expect(told.filter((line) => /^(show|hide)-/.test(line)).join(' ')).toBe(`hide-productdetails ${reports}`)
  // Whatever the path, a page whose last step was a show must be on top, and the other way round.
  expect(pages.filter((page) => page.prePageLife.endsWith('Show'))).toEqual(pages.filter((page) => page.isOnTop))
})

test('a page is on top until the moment when another screen or the host covers it, or it is left', async () => {
  const onTop = () => pages.filter((page) => page.isOnTop).map((page) => pageNames.get(page.pageTimeStamp))
  await start()
  NavigationHelper.open<SceneKey>('DetailsPage')
  await wait()
  // Being on top changes as soon as the new page shows, before its slide has ended. The return at
  // the end is likewise checked without an arrival.
  expect(onTop()).toEqual(['Details'])
  await arrive()
  deviceEvents.emit(EventNames.RN_VIEW_WILL_DISAPPEAR, { identifier: 'view-1' })
  expect(onTop()).toEqual([])
  deviceEvents.emit(EventNames.RN_VIEW_DID_APPEAR, { identifier: 'view-1' })
  expect(onTop()).toEqual(['Details'])
  act(() => NavigationHelper.pop())
  expect(onTop()).toEqual(['Entry'])
})

/** Parameters of a page that throws at one of its steps until it is mended. */
function breakAt(brokenStep: string) {
  // One error object serves the whole story, so `isReported` can find exactly this one among the
  // logged arguments. The spy also keeps the log quiet.
  const error = new Error(`failed at ${brokenStep}`)
  const log = vi.spyOn(console, 'error').mockReturnValue(undefined)
  // `onStep` looks at this object at every step, so setting isMended later heals a page that
  // already holds the parameters.
  const fault = { isMended: false, isReported: () => log.mock.calls.flat().includes(error) }
  const onStep = (step: string) => {
    if (step === brokenStep && !fault.isMended) throw error
  }
  return { fault, params: { name: '商品', onStep } }
}

test('a screen that throws says so under the plain bar, can be left, and comes on a retry', async () => {
  const { fault, params } = breakAt('draw')
  await start()
  await open('HomePage', { name: '首页' })
  await open('DetailsPage', params)
  expect(fault.isReported()).toBe(true)
  // The page below is still drawn, so the error stayed within its own screen.
  screen.getByText('首页')
  heard()
  fireEvent.click(screen.getByLabelText('返回'))
  await arrive()
  // The failed page had been reported as shown, so its hide is due as well.
  expect(heard()).toBe('hide-productdetails, show-tab-index, Home onShow, Home onLaterShow')

  await open('DetailsPage', params)
  // Mended before the press, because the retry draws the page again right away.
  fault.isMended = true
  fireEvent.click(screen.getByText('重新加载'))
  screen.getByText('商品')
  expect(pages.at(-1)?.isOnTop).toBe(true)
})

test('a page that throws as it goes leaves the screens below standing', async () => {
  const { fault, params } = breakAt('unload')
  await start()
  await open('HomePage', { name: '首页' })
  await open('DetailsPage', params)
  pressBackKey()
  await arrive()
  // The error comes up while the stack is removing the page, and must not tear down the rest of
  // the tree.
  screen.getByText('首页')
  expect(fault.isReported()).toBe(true)
})

test('a page that throws as its view is covered keeps that event from nobody else', async () => {
  const { fault, params } = breakAt('hide')
  await start({ identifier: 'failing' })
  await open('DetailsPage', params)
  const listener = vi.fn()
  // Added after the router's own listener, so an error that escaped from the hiding page would
  // keep the event from reaching it.
  const subscription = deviceEvents.addListener(EventNames.RN_VIEW_WILL_DISAPPEAR, listener)
  deviceEvents.emit(EventNames.RN_VIEW_WILL_DISAPPEAR, { identifier: 'failing' })
  subscription.remove()
  expect([fault.isReported(), listener.mock.calls.length]).toEqual([true, 1])
})
