/*
 * Runs RefreshHeader on a false clock and reads from the text of the container which animation is
 * drawn. The mocked player writes the name of its source, so an empty text means that the bar
 * shows. Two tests follow the order of the steps, one the removal halfway, and the last the height
 * of the bar.
 */
import { act, render } from '@testing-library/react'
import { createRef, type Ref, useImperativeHandle } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { Animated } from '../../toolkit'
import type { VectorAnimationProps, VectorAnimationRef } from '../../toolkit/VectorAnimation'
import { RefreshHeader, type RefreshHeaderProps } from './RefreshHeader'

// The real player draws into a picture that has no size here.
vi.mock('../../toolkit/VectorAnimation', () => ({
  VectorAnimation: ({ source, loop, ref }: VectorAnimationProps & { ref: Ref<VectorAnimationRef> }) => {
    // The header calls both methods through its ref, so the mock must offer them even though they
    // do nothing.
    useImperativeHandle(ref, () => ({ play() {}, reset() {} }))
    return `${(source as { name: string }).name}${loop ? ' again and again' : ''}`
  }
}))

beforeEach(() => {
  vi.useFakeTimers()
  // Vitest runs the returned function after each test, which gives the real clock back.
  return () => vi.useRealTimers()
})
/**
 * The timers set state, so the clock moves inside `act` and the new drawing is ready when the
 * promise resolves.
 */
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))

const [before, during, after] = ['before', 'during', 'after'].map((name) => ({ name }))
const own = { animationBeforeRefresh: before, animationDuringRefresh: during, animationAfterRefresh: after }

function draw(props: RefreshHeaderProps) {
  const ref = createRef<RefreshHeader>()
  const [onStart, onFinish] = [vi.fn(), vi.fn()]
  const { container, unmount } = render(<RefreshHeader ref={ref} {...{ onStart, onFinish }} {...props} />)
  const header = ref.current as RefreshHeader
  const shown = () => container.textContent
  return {
    start: () => act(() => header.startRefresh()),
    stop: () => header.stopRefresh(),
    shown,
    unmount,
    onStart,
    onFinish
  }
}

test('each animation has its second, and the loading one goes on until the data are there', async () => {
  const { start, stop, shown, onStart, onFinish } = draw(own)
  // A stop before any start changes nothing, and the second start below is ignored: onStart is
  // heard once.
  stop()
  start()
  start()
  expect(shown()).toBe('before')
  await pass(1000)
  expect(shown()).toBe('during again and again')
  await pass(1500)
  // This is 2500 ms after the start, in the middle of the loading round from 2000 to 3000. The
  // closing animation therefore waits another 500 ms.
  stop()
  await pass(499)
  expect(shown()).toBe('during again and again')
  await pass(1)
  expect(shown()).toBe('after')
  expect(onFinish).not.toHaveBeenCalled()
  await pass(1000)
  expect(shown()).toBe('')
  expect([onStart, onFinish].map((heard) => heard.mock.calls.length)).toEqual([1, 1])
})

test('an owner may give the loading animation alone', async () => {
  // With no opening animation the loading one starts at once and onStart stays silent; with no
  // closing one, onFinish follows the round directly.
  const { start, stop, shown, onStart, onFinish } = draw({ animationDuringRefresh: during })
  start()
  stop()
  expect(shown()).toBe('during again and again')
  await pass(1000)
  expect([shown(), onStart.mock.calls.length, onFinish.mock.calls.length]).toEqual(['', 0, 1])
})

test('a header that goes away tells nobody that it has finished', async () => {
  const { start, stop, unmount, onFinish } = draw(own)
  start()
  stop()
  // The loading round from 1000 to 2000 is still running here, so a timer is pending when the
  // header goes.
  await pass(1500)
  unmount()
  await pass(5000)
  expect(onFinish).not.toHaveBeenCalled()
})

// The bar may take 80 of 100, so the first 20 of the pull show nothing: 50 gives 30, and 150 stays
// at 80.
test.each([
  [10, '0px'],
  [20, '0px'],
  [50, '30px'],
  [100, '80px'],
  [150, '80px']
])('pulled by %i of 100 the bar is %s high', (pulled, height) => {
  const currentPullHeight = new Animated.Value(pulled)
  const { container } = render(<RefreshHeader maxRefreshHeaderOffset={100} {...{ currentPullHeight }} />)
  const bar = container.firstElementChild?.firstElementChild as HTMLElement
  expect(bar.style.height).toBe(height)
})
