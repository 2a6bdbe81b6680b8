/*
 * Drives the swiper with a faked network and fake timers, to check when its video opens, plays,
 * warns and goes away. `draw` renders it on a given connection and hands out `tell`, with which a
 * test changes that connection. The delayed start of the video happens only in `settle`, so a test
 * can act before it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { Toast } from '../../shell/overlay/Toast'
import { type NetworkState, network } from '../../toolkit/network'
import { ProductMediaSwiper, type ProductMediaSwiperProps } from './ProductMediaSwiper'

beforeEach(() => {
  vi.useFakeTimers()
  // Test DOMs such as jsdom play no media, so both methods are replaced; `play` must return a
  // promise, as the real one does.
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue()
  vi.spyOn(HTMLMediaElement.prototype, 'load').mockReturnValue()
  vi.spyOn(Toast, 'show').mockReturnValue()
  return () => vi.useRealTimers()
})

const items = ['a.png', 'b.png'].map((img, key) => ({ key, img }))
/**
 * Moves the clock by nothing: what is already due runs, promises included, and `act` has React
 * apply the results.
 */
const settle = () => act(() => vi.advanceTimersByTimeAsync(0))

function draw(type: NetworkState['type'], given: ProductMediaSwiperProps = {}) {
  let tell = (_type: NetworkState['type']) => {}
  vi.spyOn(network, 'subscribe').mockImplementation((listener) => {
    tell = (next) => listener({ type: next, effectiveType: '4g' })
    // The listener is told at once, while `subscribe` still runs and the swiper has no
    // subscription in hand yet.
    tell(type)
    return { remove() {} }
  })
  const ref = createRef<ProductMediaSwiper>()
  const swiper = (props: ProductMediaSwiperProps) => (
    <ProductMediaSwiper ref={ref} items={items} videoUrl="tour.mp4" duration={95} {...props} />
  )
  const { container, rerender } = render(swiper(given))
  const video = () => container.querySelector('video')
  // `tell` is read after the render has subscribed, so it is the working function and not the
  // empty one above.
  return { ref, tell, video, change: (props: ProductMediaSwiperProps) => rerender(swiper(props)) }
}

test('on WiFi the video stands first and plays, pictures keep their numbers, and its end brings the badge back', async () => {
  const onItemPress = vi.fn()
  const { video } = draw('wifi', { onItemPress })
  await settle()
  expect(HTMLMediaElement.prototype.play).toHaveBeenCalled()
  expect(screen.queryByLabelText('播放视频')).toBeNull()
  expect(Toast.show).not.toHaveBeenCalled()
  fireEvent.click(screen.getByLabelText('商品图片1'))
  expect(onItemPress).toHaveBeenCalledWith({ item: items[0], index: 0 })

  // The end removes the video's page, and the badge returns with the length: 95 seconds are 1
  // minute and 35 seconds.
  fireEvent.ended(video() as HTMLVideoElement)
  expect(video()).toBeNull()
  screen.getByText(`01'35"`)
})

test('on a mobile network nothing loads before the press, which warns', async () => {
  const { video } = draw('cellular')
  await settle()
  expect(video()).toBeNull()
  fireEvent.click(screen.getByLabelText('播放视频'))
  expect(video()).not.toBeNull()
  expect(Toast.show).toHaveBeenCalledExactlyOnceWith('当前正在使用非WiFi播放, 注意流量消耗哦')
})

test('losing WiFi warns only while it plays, and a pause before the start holds', async () => {
  const { ref, tell } = draw('wifi')
  // Nothing has settled yet, but the player already counts as playing, so the loss of WiFi warns.
  tell('cellular')
  expect(Toast.show).toHaveBeenCalledOnce()
  // This must also cancel the start that still waits. Otherwise `settle` would play the video, and
  // 'unknown' would raise a second warning.
  act(() => ref.current?.pausedVideo())
  await settle()
  tell('unknown')
  expect(Toast.show).toHaveBeenCalledOnce()
})

test('goods without a video take the playing one away', async () => {
  const { video, change } = draw('wifi')
  await settle()
  // The explicit undefined is spread last and so overrides 'tour.mp4'.
  change({ videoUrl: undefined })
  expect(video()).toBeNull()
  // The page count is hidden while the video shows; its return, with 2 pages, proves that only the
  // pictures are left.
  screen.getByText('/2')
})
