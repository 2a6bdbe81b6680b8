/*
 * Drives the endless video screen with real touch input and reads the state of the video element
 * itself. Neighbouring videos are in the document as well, so the helpers look only outside inert
 * parts. The single test is one long journey: swiping ends on the video that the later steps
 * pause, like, shop from and share, so their order matters.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { api } from '../simulator/services/catalog'
import { goods } from '../simulator/services/samples/goods'
import { videos } from '../simulator/services/samples/videos'
import { drag } from './drag'
import { openScene, quiet, world } from './phone'

/** The neighbours of the video in view are drawn too. */
const inView = ':not([inert] *)'
const text = (page: Page, words: string | RegExp) =>
  page.getByText(words, { exact: true }).and(page.locator(inView)).filter({ visible: true }).last()
const button = (page: Page, label: string) => page.locator(`[aria-label="${label}"]${inView}`).last()
const player = (page: Page) => page.locator(`video${inView}`)

/**
 * A video that waits for data isn't paused either, so it counts as playing only when readyState is
 * above 2, with data to go on.
 */
const stateOf = (page: Page) =>
  player(page).evaluate(({ currentSrc, paused, readyState, currentTime }: HTMLVideoElement) => ({
    file: currentSrc.split('/').at(-1),
    plays: !paused && readyState > 2,
    currentTime
  }))

/**
 * Positions go on past the end while the list starts over: with 5 videos, position 5 expects the
 * file of video 0.
 */
const plays = (page: Page, position: number) =>
  expect
    .poll(() => stateOf(page))
    .toMatchObject({ file: videos[position % videos.length]?.videoUrl?.split('/').at(-1), plays: true })

async function swipeTo(page: Page, position: number) {
  // What follows the last video held comes a moment after the landing on it.
  await page.locator(`[inert][style*="top: ${position * 100}%"]`).waitFor({ state: 'attached' })
  await drag(page, { x: 150, y: 450 }, { y: -300 })
  await plays(page, position)
}

/** Sent in one go: a busy machine would else leave too much time between the two. */
async function doubleTap(page: Page, point: { x: number; y: number }) {
  // Raw touch events need a session of Chromium's own protocol.
  const session = await page.context().newCDPSession(page)
  const tap = () => [
    session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [point] }),
    session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  ]
  // The four messages leave in the order start, end, start, end, without waiting for a reply in
  // between.
  await Promise.all([...tap(), ...tap()])
}

test('a shopper swipes past the end, pauses, seeks, likes, fills the cart and shares a poster', async () => {
  const page = await openScene('VideoPage', { kind: 'ios', userId: '10003' })
  await text(page, '展开').waitFor()
  await quiet(page)
  // The last round stands at videos.length, which is the first video again.
  for (let position = 1; position <= videos.length; position++) await swipeTo(page, position)
  expect(world.requests(api.GET_VIDEO_LIST_BY_RECOMMEND).map(({ body }) => body.pageNum)).toEqual([1, 2])
  // However far the swiping went, only three players are kept.
  expect(await page.locator('video').count()).toBe(3)

  await player(page).tap({ force: true, position: { x: 150, y: 250 } })
  await button(page, '播放').waitFor()
  // To the middle, and upwards as if to the next video: the bar keeps the finger.
  const bar = await button(page, '播放进度').evaluate((strip) => strip.getBoundingClientRect().top)
  // The second point is a distance: 40 + 147.5 ends at 187.5. The upward 300 would be a swipe if
  // the bar let go.
  await drag(page, { x: 40, y: bar + 20 }, { x: 147.5, y: -300 })
  await expect
    .poll(() => stateOf(page))
    .toEqual({ file: 'cat-floor.mp4', plays: false, currentTime: expect.closeTo(6, 0) })

  await button(page, '点赞').waitFor()
  await doubleTap(page, { x: 150, y: 250 })
  await button(page, '取消点赞').waitFor()
  // The lengths must match too, so a double tap that sent two requests would fail here.
  await expect.poll(() => world.requests(api.VIDEO_COLLECT)).toMatchObject([{ body: { id: 5102, triggerLocation: 1 } }])

  await button(page, '相关商品').tap()
  await text(page, '相关商品（3）').waitFor()
  await text(page, '一键加购').tap()
  await text(page, '+3').tap()
  await text(page, '一键加购').waitFor({ state: 'detached' })
  for (const { name } of [goods.vacuum, goods.stickVacuum, goods.floorWasher]) await text(page, name).waitFor()
  await quiet(page)
  await button(page, '返回').tap()
  // The panel must still be open, with its count, after the visit to the other screen.
  await text(page, '+3').waitFor()
  await button(page, '关闭').tap()

  await button(page, '分享').tap()
  await page.getByAltText('小程序码').waitFor()
  expect(world.requests(api.GET_MINI_CODE).at(-1)?.body.scene).toBe(
    'sharedBy=U10003&sharedUserId=10003&sourceChannel=2&actionID=120002&articleId=5102&source=3'
  )
  await text(page, '微信朋友圈').tap()
  await text(page, /videoContent\?articleId=5102&sourceChannel=1$/).waitFor()
  await text(page, '发送').tap()
  await text(page, '分享成功！').waitFor()
})
