/*
 * Checks how video records are read and how VideoPageStore pages, repeats, recovers and keeps
 * likes, against a simulated shop. `offer` serves a number of videos through the recommendation
 * request, `newStore` makes a store that may fetch, and `idsOf` turns its list into a string that
 * is easy to compare. The store is driven directly, without a page around it.
 */
import { expect, test, vi } from 'vitest'
import { allowWarning } from '../../../simulator/complaints'
import { startShop, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { serve, succeedWithPage } from '../../../simulator/services/route'
import { videoHosts } from '../../settings'
import { keyValueStore } from '../../toolkit/keyValueStore'
import { _num2ShowStr, readVideos, videoAddresses } from './VideoItem'
import { VideoPageStore } from './VideoPageStore'

const { bucket, cdn } = videoHosts
const LIST = api.GET_VIDEO_LIST_BY_RECOMMEND

// From 10000 on, a number is shown in units of 10000 with one decimal: 10500 is 1.05 and reads
// 1.1w, while 99999 rounds to 10w without a trailing .0. A string is passed through as it is, even
// above that limit.
test.each([
  [9999, '9999'],
  [10000, '1w'],
  [10500, '1.1w'],
  [99999, '10w'],
  ['12345', '12345'],
  [undefined, '0']
])('a count of %s reads %s', (count, shown) => expect(_num2ShowStr(count)).toBe(shown))

// An upload in the bucket plays from the CDN under /flow, and one already there keeps its address.
// Their covers lie in a `cover` folder outside /flow; for another host the cover is expected
// beside the video.
test.each([
  [`${bucket}/art/a.mp4`, `${cdn}/flow/art/a.mp4`, `${cdn}/art/cover/a_cover_0.jpg`],
  [`${cdn}/flow/art/a.mp4`, `${cdn}/flow/art/a.mp4`, `${cdn}/art/cover/a_cover_0.jpg`],
  ['https://other.example/art/a.mp4', 'https://other.example/art/a.mp4', 'https://other.example/art/a_cover_0.jpg']
])('%s plays from %s', (uploaded, videoUrl, imgUrl) => expect(videoAddresses(uploaded)).toEqual({ videoUrl, imgUrl }))

test('records that can’t be played are dropped, and nonsense in the others reads as nothing', () => {
  const odd = { id: 3, videoUrl: 'a.mp4', name: {}, videoTime: 'long', labels: 'x', skuIds: 7, doLike: true }
  const [video, ...rest] = readVideos([null, { id: 2 }, odd as never], [], 1000)
  video?.setLike(false)
  expect(rest).toEqual([])
  // The key is made of the time 1000, the id 3 and the index 2 in the records as they came, before
  // the first two were dropped. Taking back a like where no count was given leaves 0, not -1.
  expect(video).toMatchObject({ key: '1000_3_2', videoDes: '', videoTime: 0, labels: [], skuIds: [], goodNum: '0' })
})

function offer(count: number) {
  const records = Array.from({ length: count }, (_, index) => ({ id: index + 1, videoUrl: `${index}.mp4` }))
  return world.replace(serve(LIST, (request) => succeedWithPage(records, request)))
}

function newStore() {
  const store = new VideoPageStore()
  // fetchVideoList does nothing without an articleId.
  store.setArticleId(1)
  return store
}

const idsOf = (store: VideoPageStore) => store.videoList?.map(({ id }) => id).join(' ')

// Four fetches each. For 7 videos, two requests bring 5 and 2; the third fetch repeats 1 to 5, and
// the fourth goes on with 6 7 1 2 3.
test.each([
  [0, '', 1],
  [3, '1 2 3 1 2 3 1 2 3 1 2 3 1 2 3 1', 1],
  [7, '1 2 3 4 5 6 7 1 2 3 4 5 6 7 1 2 3', 2]
])('a feed of %i comes round again', async (count, order, requests) => {
  await startShop()
  offer(count)
  const store = newStore()
  for (let landing = 0; landing < 4; landing++) await store.fetchVideoList()
  expect(idsOf(store)).toBe(order)
  expect(world.requests(LIST)).toHaveLength(requests)
})

test('one page is asked for at a time, and one that failed is asked for again', async () => {
  allowWarning(/BaseStoreError/)
  await startShop()
  offer(12)
  const store = newStore()
  // In the first round nothing is held, so the failure shows as an error; in the second the five
  // videos stay and no error is set.
  for (const held of [undefined, '1 2 3 4 5']) {
    world.fail(LIST, { once: true })
    await store.fetchVideoList()
    expect([idsOf(store), Boolean(store.errorMsg)]).toEqual([held, !held])
    await Promise.all([store.fetchVideoList(), store.fetchVideoList()])
  }
  expect(idsOf(store)).toBe('1 2 3 4 5 6 7 8 9 10')
  // Each page appears twice, once failed and once answered. The two simultaneous calls add one
  // request between them, not two.
  expect(world.requests(LIST).map(({ body }) => body.pageNum)).toEqual([1, 1, 2, 2])
})

test('the feed starts over when the total changes', async () => {
  await startShop()
  const withdraw = offer(12)
  const store = newStore()
  await store.fetchVideoList()
  withdraw()
  offer(2)
  const onEvent = vi.fn()
  // Position 4 is the last of the five held, so this starts the delayed fetch that finds 2 in
  // place of 12.
  store.onSwiperChange(4, onEvent)
  await vi.waitFor(() => expect(idsOf(store)).toBe('1 2'))
  expect([store.currentIndex, onEvent.mock.calls]).toEqual([0, [['total_change']]])
})

test('a visitor’s likes stay on the device until the last is taken back', async () => {
  await startShop({ user: null })
  offer(3)
  const first = newStore()
  // No list has been fetched in this store, so the likes must reach the device without a matching
  // video in memory.
  await Promise.all([first.refreshCollect(true, 1), first.refreshCollect(true, 3), first.reportShare(1)])
  const later = newStore()
  await later.fetchVideoList()
  expect(later.videoList?.map(({ doLike }) => doLike)).toEqual([true, false, true])
  await Promise.all([later.refreshCollect(false, 1), later.refreshCollect(false, 3)])
  // Taking back the last like removes the stored key itself and does not leave an empty record
  // behind.
  await vi.waitFor(async () => expect(await keyValueStore.keys()).not.toContain('userVideoCollect'))
  expect([...world.requests(api.VIDEO_COLLECT), ...world.requests(api.VIDEO_SHARE)]).toEqual([])
})
