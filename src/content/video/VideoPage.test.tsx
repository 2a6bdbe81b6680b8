/*
 * Uses the video feed as a viewer would and checks which video has the player, what is on screen,
 * what is reported and where a press leads. Most tests begin with openFeed, which renders the
 * page, waits for the first player and then puts a fake clock in place. After that, media events
 * and the passing of time come from the test, through helpers such as playTo, tap and pass. Two
 * tests render the page without it, and the last works on the products' store alone.
 */
import { act, fireEvent, screen, within } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { allowWarning } from '../../../simulator/complaints'
import type { Host } from '../../../simulator/host/Host'
import { renderScene, startShop, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { goods } from '../../../simulator/services/samples/goods'
import { tasks } from '../../../simulator/services/samples/tasks'
import { BrowseTaskBox } from '../../coupons/special/BrowseTaskBox'
import { appConf } from '../../foundation/bridge/appConf'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { nativeShareManager } from '../../foundation/bridge/nativeShareManager'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { identityStore } from '../../shell/identity/identityStore'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { deviceEvents } from '../../toolkit/events'
import { VideoProductsStore } from './products/VideoProductsStore'

// Vitest lifts this above the imports, so the page already gets the component that draws nothing.
vi.mock('../../toolkit/VectorAnimation', () => ({ VectorAnimation: () => null, prepareVectorAnimation() {} }))

beforeEach(() => {
  // No media is really played: a start succeeds at once and a load does nothing. Events such as
  // `ended` have to be fired by the tests.
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue()
  vi.spyOn(HTMLMediaElement.prototype, 'load').mockReturnValue()
})

/**
 * A video element has no text, so the empty string matches and the selector does the choosing. The
 * result is null without a player, in spite of the cast, and two players at once would make the
 * query throw.
 */
const video = () => screen.queryByText('', { selector: 'video[src]' }) as HTMLVideoElement
const playing = () => /([\w-]+)\.mp4/.exec(video()?.src)?.[1]
/** The screen in view: its neighbours have the same buttons. */
const inView = () => within(video().closest('[style*="top:"]') as HTMLElement)
/**
 * The async form lets promises settle between timers, so that a timer started by a reply is
 * reached as well. `act` applies the React updates that follow.
 */
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))
const click = async (element: Element) => await act(async () => fireEvent.click(element))

async function tap(times = 1) {
  for (let count = 0; count < times; count++) fireEvent.click(video())
  // The taps of one call share the same instant of the fake clock, so two of them are a double
  // tap. The 400 ms keep them apart from those of the next call.
  await pass(400)
}

function playTo(currentTime: number) {
  const element = video()
  // Own properties hide the getters of the prototype. The element then passes for one that is
  // playing, with a readyState of 4, above the 3 of HAVE_FUTURE_DATA.
  const moving = { paused: false, readyState: 4, HAVE_FUTURE_DATA: 3 }
  for (const [name, value] of Object.entries(moving)) Object.defineProperty(element, name, { value })
  fireEvent.playing(Object.assign(element, { currentTime }))
  return element
}

/** From then on the test moves the clock. */
async function openFeed(options?: Parameters<typeof renderScene<'VideoPage'>>[1]) {
  // Set before the page renders, so that reports made while it opens are caught too.
  const report = vi.spyOn(statisticsReporter, 'report')
  const shop = await renderScene('VideoPage', options)
  await vi.waitFor(() => expect(video()).not.toBeNull())
  // A timer stays on the clock it was started with. Countdowns begin after this line, so `pass`
  // can drive them.
  vi.useFakeTimers()
  fireEvent.loadedData(video())
  // Read from the spy at each call: the values of one category so far, in the order of their
  // reports.
  const reported = (key: string) =>
    report.mock.calls.flatMap(([{ category, value }]) => (category === key ? [value] : []))
  return { ...shop, reported }
}

test('six seconds after its end the next video comes, also when the overlay was tapped away', async () => {
  const { reported } = await openFeed()
  fireEvent.ended(video())
  // EndOfPlay ticks once a second. Five ticks take the count from 5 to 0, and the sixth finds the
  // 0 and moves the feed on.
  await pass(5000)
  // The badge has no press of its own, so the click rises to the layer around it, which hides the
  // overlay and leaves the seconds running.
  await click(screen.getByText('0s'))
  expect([screen.queryByText('重播'), playing()]).toEqual([null, 'cat-floor'])
  await pass(1000)
  expect(playing()).toBe('oven-dinner')
  expect(reported(categoryConf.EXPOSE_VIDEO_DETAILS)).toMatchObject(
    [3, 3, 2].map((play_type) => ({ video_details: { play_type } }))
  )
})

test.each<[string, object, () => Promise<unknown>]>([
  ['who replays', {}, () => click(screen.getByText('重播'))],
  ['who taps to watch again', {}, () => click(screen.getByText('5s')).then(() => tap())],
  ['who has opened the share sheet', {}, () => click(inView().getByLabelText('分享'))],
  ['an editor’s preview', { isPreview: true }, async () => {}]
])('%s stays with the video that has ended', async (_name, params, react) => {
  const { reported } = await openFeed({ params })
  fireEvent.ended(video())
  await react()
  // One second more than the feed would need to move on.
  await pass(7000)
  expect([screen.queryByText('重播'), playing()]).toEqual([null, 'cat-floor'])
  // The same three reports are wanted in all four rows, even for the preview, where nobody reacts.
  expect(reported(categoryConf.CLICK_VIDEO_DETAILS_PLAY)).toMatchObject([{ type: 1 }, { type: 2 }, { type: 1 }])
})

test('a hidden page has no player and no countdown, and comes back on the same video', async () => {
  const { opened } = await openFeed()
  fireEvent.ended(video())
  act(() => NavigationHelper.open('ContentSearchPage', {}))
  await opened('ContentSearchPage')
  // A countdown that outlived the hiding would have run out by now, and the page would come back
  // on the next video.
  await pass(7000)
  expect(video()).toBeNull()
  act(() => NavigationHelper.pop())
  await vi.waitFor(() => expect(video()).not.toBeNull())
  expect([screen.queryByText('重播'), playing()]).toEqual([null, 'cat-floor'])
})

test.each<[string, () => unknown]>([
  ['a pause', () => tap()],
  ['the end', () => fireEvent.ended(video())],
  ['a broken video', () => fireEvent.error(video())],
  ['another video’s start', () => act(async () => deviceEvents.emit(EventNames.VIDEO_PLAY, { videoId: 1 }))],
  ['another screen', () => act(async () => NavigationHelper.open('ContentSearchPage', {}))]
])('%s stops the browse task', async (_name, interrupt) => {
  // The test has no hold on the page's box, so it watches the prototype. The spies must be there
  // before the feed opens, because the start comes with the opening.
  const start = vi.spyOn(BrowseTaskBox.prototype, 'goToStart')
  const stop = vi.spyOn(BrowseTaskBox.prototype, 'goToStop')
  await openFeed({ params: tasks.watchVideo })
  // Makes sure that the task runs and has not stopped by itself, so that the stop below is owed to
  // the interruption.
  expect([start.mock.calls.length, stop.mock.calls.length]).toEqual([1, 0])
  expect(screen.queryByText('去看看')).toBeNull()
  await interrupt()
  await vi.waitFor(() => expect(stop).toHaveBeenCalled())
})

test.each<[string, () => unknown]>([
  ['breaks', () => fireEvent.error(video())],
  ['gives way', () => act(() => deviceEvents.emit(EventNames.VIDEO_PLAY, {}))]
])('a slow video that %s shows the play button, and goes on where it was', async (_name, interrupt) => {
  await openFeed()
  const element = playTo(4)
  fireEvent.waiting(element)
  // The loading picture is due 400 ms after the video began to wait: absent at 399, there at 400.
  await pass(399)
  expect(screen.queryByAltText('正在加载')).toBeNull()
  await pass(1)
  screen.getByAltText('正在加载')
  interrupt()
  expect(screen.queryByAltText('正在加载')).toBeNull()
  await click(screen.getByLabelText('播放'))
  // Loaded again, the element stands at 0, and the page has to bring it back to second 4.
  fireEvent.loadedData(Object.assign(element, { currentTime: 0 }))
  expect([element.currentTime, screen.queryByLabelText('播放')]).toEqual([4, null])
})

test.each([
  ['Android', 4],
  ['an iPhone', 4.5]
])('on %s a paused video goes on at second %f', async (system, position) => {
  await openFeed()
  vi.spyOn(appConf, 'isAndroid', 'get').mockReturnValue(system === 'Android')
  const element = playTo(4)
  await tap()
  // The element has moved on half a second since it was last reported as playing. Android goes
  // back to 4; elsewhere the element's own 4.5 stands.
  element.currentTime = 4.5
  await click(screen.getByLabelText('播放'))
  expect(element.currentTime).toBe(position)
})

test('immersion that was chosen outlasts a drag on the bar, and a swipe makes the video plain again', async () => {
  const { reported } = await openFeed()
  const box = inView()
  // A fired event has no active pointer, and a browser's own setPointerCapture throws for that.
  // The bar gets one that does nothing.
  const bar = Object.assign(box.getByLabelText('播放进度'), { setPointerCapture() {} })
  const isImmersed = () => !box.queryByLabelText('分享')
  async function touchBar() {
    fireEvent.pointerDown(bar)
    expect(isImmersed()).toBe(true)
    fireEvent.pointerUp(bar)
    await pass(300)
  }
  await touchBar()
  expect(isImmersed()).toBe(false)
  await click(box.getByLabelText('清屏'))
  await touchBar()
  expect(isImmersed()).toBe(true)
  // Each touch of the bar gives 1 and then 2, and the button between them gives a 1. The second
  // touch reports its pair although the screen stays immersed throughout.
  expect(reported(categoryConf.CLICK_VIDEO_DETAILS_ENGROSSED)).toMatchObject([1, 2, 1, 1, 2].map((type) => ({ type })))
  fireEvent.ended(video())
  await pass(6000)
  // `box` was taken while the first video was in view, so the second value speaks of the screen
  // that was left, not of the one now playing.
  expect([playing(), isImmersed()]).toEqual(['oven-dinner', false])
})

test('the label that the viewer came from leads back', async () => {
  // The opening names the label as the text '11', while the label's own id is the number 11. They
  // have to count as the same.
  await openFeed({ params: { articleId: 5105, fromLabelPageId: '11' } })
  const jump = vi.spyOn(RouterMapper, 'jump')
  const close = vi.spyOn(NativeInterface, 'closeRN').mockReturnValue()
  await click(inView().getByText('厨房灵感'))
  expect([close.mock.calls.length, jump.mock.calls.length]).toEqual([1, 0])
})

test.each<[string, number, (host: Host) => unknown]>([
  ['the cross', 1, () => click(screen.getByLabelText('关闭'))],
  ['the back key', 2, (host) => act(async () => host.pressBack())],
  ['a product', 2, () => click(screen.getByText(goods.vacuum.name))]
])('the products hold their video until %s closes them with origin %i', async (_name, location, close) => {
  const { reported, host } = await openFeed()
  vi.spyOn(RouterMapper, 'jump').mockReturnValue()
  await click(inView().getByLabelText('相关商品'))
  await vi.waitFor(() => screen.getByText('相关商品（3）'))
  fireEvent.ended(video())
  await pass(6000)
  // Six seconds would have brought the next video if the open products did not hold this one.
  expect(playing()).toBe('cat-floor')
  await close(host)
  // Compares the whole list, so a closing that is reported twice fails as well.
  expect(reported(categoryConf.CONTENT_CLOSE_PROLIST_DIALOG)).toEqual([{ location, content_id: 5102, type: 2 }])
})

test('products whose prices come after the feed has moved on stay away', async () => {
  await openFeed()
  const known = vi.spyOn(identityStore, 'known')
  // The answer takes 7 seconds and the feed moves on after 6, so it arrives one second too late.
  // The 8 seconds below cover both.
  known.mockImplementationOnce(() => new Promise((resolve) => setTimeout(resolve, 7000)))
  await click(inView().getByLabelText('相关商品'))
  await vi.waitFor(() => expect(known).toHaveBeenCalled())
  fireEvent.ended(video())
  await pass(8000)
  expect([playing(), screen.queryByText('一键加购')]).toEqual(['oven-dinner', null])
})

test('a start that the browser refuses leaves the play button', async () => {
  // NotAllowedError is what browsers give for a start that they do not permit, such as one without
  // a gesture of the user.
  vi.mocked(HTMLMediaElement.prototype.play).mockRejectedValueOnce(new DOMException('', 'NotAllowedError'))
  await renderScene('VideoPage')
  await screen.findByLabelText('播放')
})

test('a double tap only ever likes; the overlay takes a like back, and sends a card', async () => {
  const shareCard = vi.spyOn(nativeShareManager, 'shareCard').mockReturnValue()
  const { reported } = await openFeed({ params: { articleId: 5112 } })
  fireEvent.ended(video())
  // The video begins with 9999 likes. One more makes 10000, shown as "1w", and taking it back
  // shows 9999 again.
  for (const count of ['1w', '9999']) {
    await click(screen.getByText('赞一下'))
    inView().getByText(count)
    await pass(500)
  }
  await click(screen.getByText('分享给好友'))
  await click(screen.getByText('重播'))
  await tap(2)
  // The video is already liked by now, so this double tap must change nothing: three reports are
  // expected below, not four.
  await tap(2)
  expect(reported(categoryConf.CLICK_VIDEO_DETAILS_LIKE)).toMatchObject([
    { type: 1, from: 2 },
    { type: 2, from: 2 },
    { type: 1, from: 1 }
  ])
  expect(shareCard.mock.calls).toMatchObject([
    [{ title: '油烟机不拆也能洗干净', path: expect.stringMatching(/actionID=120002&articleId=5112&source=3$/) }]
  ])
})

// With video 5109 the button for products leads straight to a product page, whereas the feed's
// first video opens a list of three.
test.each([
  [5109, '相关商品', { actionID: 102016, skuId: goods.cooker.skuId, contentId: 5109 }],
  [5105, '查看活动', { actionID: 102016, skuId: goods.oven.skuId, contentId: 5105 }],
  [5105, '厨房灵感', { actionID: 120003, labelId: 11, contentType: 1, contentId: 5105 }],
  [5105, '去看看', { actionID: 102008, layoutId: 9402 }]
])('on video %i, %s leads on', async (articleId, name, action) => {
  await openFeed({ params: { articleId } })
  const jump = vi.spyOn(RouterMapper, 'jump').mockReturnValue()
  // Some of these names are visible text and others only the label of a button. If neither is
  // found, getByLabelText throws.
  await click(inView().queryByText(name) ?? inView().getByLabelText(name))
  await vi.waitFor(() => expect(jump.mock.calls).toEqual([[action]]))
})

test('a feed that fails offers a retry, which asks by its labels rather than its ids', async () => {
  allowWarning(/BaseStoreError/)
  const { press } = await renderScene('VideoPage', {
    params: { labelIds: [12], ids: [5105] },
    // Only the request by labels fails. That a retry is offered at all shows that the labels were
    // asked for, although `ids` are given too.
    prepare: () => world.fail(api.GET_VIDEO_LIST_BY_LABEL_IDS, { once: true })
  })
  await press('重新加载')
  await screen.findByText('油烟机不拆也能洗干净')
})

test('quick presses add once, a late reply counts for its own video, and a failed add for none', async () => {
  await startShop()
  const store = new VideoProductsStore()
  const products = [{ skuId: goods.kettle.skuId }, { skuId: goods.cooker.skuId }]
  await store.take(products, 1)
  await Promise.all([store.addAll(), store.addAll()])
  // The products now belong to video 2, so what was added for video 1 must leave its count at 0.
  await store.take(products, 2)
  await screen.findByText('加入购物车成功')
  expect(store.totalCount).toBe(0)

  await store.take(products, 1)
  world.fail(api.BUY_AGAIN)
  await store.addAll()
  await screen.findByText('网络异常，请重试或联系客服')
  // Back on video 1 the count is the 2 of the first add, and the failed one brings nothing. The
  // two requests are one for both quick presses and one for the failure.
  expect([store.totalCount, world.requests(api.BUY_AGAIN).length]).toEqual([2, 2])
})
