/*
 * Renders BaseImage and reads the resulting img elements: their box, their address and whether
 * they are there at all. Loads, failures, network reports and page events are fired by hand, as no
 * real picture is fetched. Some tests change fields of the shared appConf, which are put back
 * after each test so that the next one starts from the same device.
 */
import { act, fireEvent, render } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { appConf } from '../../foundation/bridge/appConf'
import { EventNames } from '../../foundation/bridge/EventNames'
import { PageLifeEnums, PageTimeStampContext } from '../../shell/page/PageLifeComponent'
import defaultPicture from '../../sources/states/image-default.svg'
import { StyleSheet } from '../../toolkit'
import { deviceEvents } from '../../toolkit/events'
import { type NetworkState, network } from '../../toolkit/network'
import { BaseImage, type BaseImageProps } from './BaseImage'

const picture = 'https://pictures.example/fridge.jpg'

/**
 * Gives back a finder, not the element, because a remount replaces the img and an old reference
 * would go stale.
 */
function draw(props: BaseImageProps) {
  const { container } = render(<BaseImage {...props} />)
  return () => container.querySelector('img') as HTMLImageElement
}

const boxOf = ({ style }: HTMLImageElement) => [style.width, style.height, style.aspectRatio]

/**
 * The natural size has to stand on the element before the event, since it is read when the load is
 * handled. Being configurable, it can be set again on the same element.
 */
function load(image: HTMLImageElement, naturalWidth: number, naturalHeight: number) {
  Object.defineProperties(image, {
    naturalWidth: { value: naturalWidth, configurable: true },
    naturalHeight: { value: naturalHeight, configurable: true }
  })
  fireEvent.load(image)
}

const styles = StyleSheet.create({ full: { width: '100%', height: '100%' } })

// The phone is 375 points wide: a point is two design units.
test.each<[string, Omit<BaseImageProps, 'source'>, string, string[]]>([
  ['hints wider than the design', {}, '?width=1500&height=600', ['375px', '150px', '']],
  ['hints and a height', { style: { height: 100 } }, '?width=300&height=200', ['150px', '100px', '']],
  ['hints and a width', { style: { width: 100 } }, '?width=300&height=200', ['100px', '66.666667px', '']],
  ['hints and a width in percent', { style: { width: '50%' } }, '?width=300&height=200', ['50%', '', '1.5 / 1']],
  ['both sides in percent', { style: [styles.full] }, '?width=300&height=200', ['100%', '100%', '']],
  ['a size', { size: 40 }, '?width=300&height=200', ['40px', '40px', '']],
  ['nonsense hints', { style: { height: 100 } }, '?width=abc&height=200', ['100px', '100px', '']]
])('the box of a picture with %s', (_name, props, query, expected) => {
  // Hints of 300 by 200 are 150 by 100 points. 1500 by 600 would be 750 by 300 and is scaled down
  // to the phone's 375 by 150. With one side given the other follows the ratio, 100 / 1.5 = 66.67;
  // unusable hints leave a square.
  expect(boxOf(draw({ ...props, source: picture + query })())).toEqual(expected)
})

test('a picture of unknown size takes its own once it is loaded, and so does the next one', () => {
  const { container, rerender } = render(<BaseImage source={picture} />)
  const image = () => container.querySelector('img') as HTMLImageElement
  load(image(), 100, 50)
  expect(boxOf(image())).toEqual(['100px', '50px', ''])
  rerender(<BaseImage source={{ uri: `${picture}?2` }} />)
  // A new address drops the size measured for the old one, so the next picture isn't squeezed into
  // a foreign box.
  expect(boxOf(image())[0]).not.toBe('100px')
  load(image(), 100, 50)
  expect(boxOf(image())).toEqual(['100px', '50px', ''])
})

test.each([
  ['', '?h=50&thumb=1&w=100'],
  ['?v=2', '?v=2&h=50&thumb=1&w=100']
])('a thumbnail of an address with the query "%s"', (query, expected) => {
  // Both sides are numbers, so the size is settled and the thumbnail is asked for at once. An
  // existing query is kept in front.
  const image = draw({ source: picture + query, needCompose: true, style: { width: 100, height: 50 } })
  expect(image().getAttribute('src')).toBe(picture + expected)
})

test('a packaged picture is drawn as it is, also when its drawing names a web address', () => {
  // Only an address that starts with http counts as one from the network. Here it stands inside
  // the data, so no thumbnail query is added and no width is set.
  const drawing = "data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg'/>"
  const image = draw({ source: drawing, needCompose: true })
  expect([image().getAttribute('src'), image().style.width]).toEqual([drawing, ''])
})

test('an empty address shows the default picture only on request', () => {
  expect(draw({ source: { uri: '' }, needDefault: true })().src).toBe(defaultPicture)
  // Without a source and without the request for a default, an empty view is drawn.
  expect(draw({})()).toBeNull()
})

test('the default picture holds the place of one that has not loaded', () => {
  const { container } = render(<BaseImage needDefault size={40} source={picture} />)
  const shown = () => [...container.querySelectorAll('img')].map(({ src }) => src)
  // A failure doesn't count as loaded: the default picture stays until a load succeeds.
  fireEvent.error(container.querySelector(`[src="${picture}"]`) as Element)
  expect(shown()).toEqual([defaultPicture, picture])
  fireEvent.load(container.querySelector(`[src="${picture}"]`) as Element)
  expect(shown()).toEqual([picture])
})

/**
 * Read once, before a test can change it.
 */
const { networkType } = appConf.network
afterEach(() => {
  appConf.network.networkType = networkType
  appConf.isLowMemoryDevice = false
})

test('a picture that failed without a network loads again once when it returns', () => {
  const remove = vi.fn()
  const subscribe = vi.spyOn(network, 'subscribe').mockReturnValue({ remove })
  const onError = vi.fn()
  const image = draw({ source: picture, onError })
  const failed = image()
  fireEvent.error(failed)
  // With a network the failure has another cause, and waiting for its return would be pointless.
  expect(subscribe).not.toHaveBeenCalled()

  appConf.network.networkType = 'none'
  // The second failure finds a subscription already waiting. The owner still hears of all three.
  fireEvent.error(failed)
  fireEvent.error(failed)
  expect([onError.mock.calls.length, subscribe.mock.calls.length]).toEqual([3, 1])
  const report = (type: NetworkState['type']) =>
    act(() => subscribe.mock.calls[0]?.[0]({ type, effectiveType: 'unknown' }))
  // An unknown network counts as offline, so the same element stays.
  report('unknown')
  expect(image()).toBe(failed)
  // Hiding and showing the picture mounts a new img, which makes it load again. The subscription
  // is dropped first, so later reports don't repeat this.
  report('wifi')
  expect(image()).not.toBe(failed)
  expect(remove).toHaveBeenCalledTimes(1)
})

test('a hidden page gives up its pictures where memory is short', () => {
  appConf.isLowMemoryDevice = true
  const { container } = render(
    <PageTimeStampContext.Provider value={7}>
      <BaseImage source={picture} size={40} />
    </PageTimeStampContext.Provider>
  )
  // The events run in the order of the array, and the pictures are counted after each: none while
  // hidden, one after the return.
  const pictures = [PageLifeEnums.ON_HIDE, PageLifeEnums.ON_SHOW].map((type) => {
    act(() => deviceEvents.emit(EventNames.PAGE_LIFE, { time: 7, type }))
    return container.querySelectorAll('img').length
  })
  expect(pictures).toEqual([0, 1])
})
