/*
 * Drives the player as its owner and a user would: by methods on its ref, by clicks, and by media
 * events fired on the video element. The test page can't play anything, so play and load are
 * replaced and draw sets the properties a playing video would have. Results are read from the
 * component's state, and time passes through pass alone.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { appConf } from '../../foundation/bridge/appConf'
import { EventNames } from '../../foundation/bridge/EventNames'
import { Toast } from '../../shell/overlay/Toast'
import { statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { deviceEvents } from '../../toolkit/events'
import { VideoPlayer, type VideoPlayerProps } from './VideoPlayer'

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue()
  vi.spyOn(HTMLMediaElement.prototype, 'load').mockReturnValue()
  vi.spyOn(Toast, 'show').mockReturnValue()
  return () => vi.useRealTimers()
})

const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))

function draw(props: VideoPlayerProps = {}) {
  const ref = createRef<VideoPlayer>()
  const { container, baseElement } = render(<VideoPlayer ref={ref} videoUrl="house.mp4" {...props} />)
  const player = () => ref.current as VideoPlayer
  // Searches the whole page, as a full screen video need not lie in the container. It takes the
  // first video found, which matters when two players are drawn.
  const video = () => baseElement.querySelector('video') as HTMLVideoElement
  return {
    state: () => player().state,
    call: (operate: (player: VideoPlayer) => void) => act(() => operate(player())),
    video,
    /** The video has come this far. */
    reach(currentTime: number) {
      Object.assign(video(), { currentTime })
      const playing = { paused: false, readyState: 4, HAVE_FUTURE_DATA: 3, duration: 12 }
      // These are read-only on a media element and have to be defined on the instance. They can't
      // be changed afterwards, but defining the same values again is allowed, so reach may be
      // called repeatedly.
      for (const [name, value] of Object.entries(playing)) Object.defineProperty(video(), name, { value })
      fireEvent.playing(video())
    },
    async tap(times = 1) {
      // Chosen before the loop, so both clicks of a double tap meet the same element.
      const area = player().state.fullScreen ? video().parentElement : container.firstElementChild
      for (let tap = 0; tap < times; tap++) fireEvent.click(area as Element)
      await pass(300)
    }
  }
}

test('one video plays at a time, also without ids, and one that gives way keeps its place and reports nothing', async () => {
  const onPause = vi.fn()
  const [first, second] = [draw({ onPause }), draw()]
  first.call((player) => player.play())
  first.reach(3)
  second.call((player) => player.play())
  expect(first.state()).toMatchObject({ paused: true, releaseVideo: true, showVideoCover: true, currentTime: 3 })
  expect(second.state()).toMatchObject({ paused: false, releaseVideo: false })

  // An event without an id makes the playing video give way too.
  act(() => deviceEvents.emit(EventNames.VIDEO_PLAY, {}))
  expect(second.state()).toMatchObject({ paused: true, releaseVideo: true })
  // Pausing one that has given way already must stay silent.
  first.call((player) => player.paused())
  expect(onPause).not.toHaveBeenCalled()
})

// The time is cut to whole seconds: 2900 ms give 2, and 900 ms give 0, which isn't reported.
test.each([
  ['whole seconds of a product', { skuId: '5001' }, 2900, [{ spu_id: '', sku_id: '5001', play_time: 2 }]],
  ['nothing for less than a second', { skuId: '5001' }, 900, []],
  ['nothing without a product', {}, 2900, []]
])('the time watched: %s', async (_name, product, watched, reported) => {
  const report = vi.spyOn(statisticsReporter, 'report').mockReturnValue()
  const onPause = vi.fn()
  const player = draw({ videoId: 7, onPause, ...product })
  player.call((it) => it.play())
  player.reach(2)
  await pass(watched)
  player.call((it) => it.paused())
  expect(report.mock.calls.map(([event]) => event.value)).toEqual(reported)
  // The owner hears of the pause in all three cases; stopTime is the position in the video, not
  // the time watched.
  expect(onPause).toHaveBeenCalledExactlyOnceWith({ id: 7, stopTime: 2 })
})

// The first tap plays in the box and the second fills the screen. A double tap pauses, and then
// the controls stay beyond their usual 3 seconds until a tap hides them.
test('taps play, fill the screen, show the controls for a while and pause', async () => {
  const player = draw()
  await player.tap()
  expect(player.state()).toMatchObject({ paused: false, fullScreen: false })
  await player.tap()
  expect(player.state()).toMatchObject({ fullScreen: true, showVideControl: true })
  await pass(3000)
  expect(player.state().showVideControl).toBe(false)

  await player.tap(2)
  await pass(5000)
  expect(player.state()).toMatchObject({ paused: true, showVideControl: true })
  await player.tap()
  expect(player.state()).toMatchObject({ paused: true, showVideControl: false })
})

test('a finger on the slider holds the position, until it lets go or the video ends under it', async () => {
  const player = draw({ auto: true })
  await player.tap()
  player.reach(0)
  fireEvent.loadedData(player.video())
  const slide = () => fireEvent.input(screen.getByLabelText('播放进度'), { target: { value: '5' } })
  slide()
  // The video goes on to 4 while the slider is held, yet the state keeps 0 and the controls don't
  // hide.
  player.reach(4)
  await pass(5000)
  expect(player.state()).toMatchObject({ currentTime: 0, showVideControl: true })

  fireEvent.ended(player.video())
  expect(player.state()).toMatchObject({ isPlayingEnd: true, paused: true, showVideControl: false })
  fireEvent.click(screen.getByText('重新播放'))
  await pass(0)
  // The position follows the video again, so the end has released the hold although the finger was
  // never lifted.
  player.reach(1)
  expect(player.state()).toMatchObject({ isPlayingEnd: false, currentTime: 1 })
})

test('each play-through warns once of the data it uses', async () => {
  const player = draw({ auto: true })
  const warnings = () => vi.mocked(Toast.show).mock.calls.length
  appConf.network.networkType = 'wifi'
  player.reach(1)
  expect(warnings()).toBe(0)
  // Two reports of playing on mobile data give one warning. The end closes the play-through, so
  // the next play warns again.
  appConf.network.networkType = 'cellular'
  player.reach(2)
  player.reach(3)
  expect(warnings()).toBe(1)
  fireEvent.ended(player.video())
  player.call((it) => it.play())
  player.reach(1)
  expect(warnings()).toBe(2)
})

test('a video that fails goes back to its cover, and can be tried again', () => {
  const player = draw({ auto: true })
  fireEvent.loadStart(player.video())
  expect(player.state().isLoadingVideo).toBe(true)
  fireEvent.error(player.video())
  expect(player.state()).toMatchObject({ isLoadingVideo: false, paused: true, releaseVideo: true })
  // The failure removed the video, and playing has to bring its element back.
  player.call((it) => it.play())
  expect(player.video()).not.toBeNull()
})
