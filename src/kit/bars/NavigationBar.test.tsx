/*
 * Checks how overlapping loads share one indicator, where a press on the back button leads, and
 * what a screen can call on the bar through a reference. A fresh mock of the global overlay
 * function surrounds each test, and spies on the ways out record the calls, so the tests compare
 * call counts.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import * as host from '../../foundation/bridge/callHost'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { Text } from '../../toolkit'
import { NavigationBar } from './NavigationBar'

// The bar calls this as a bare global, so it has to exist before a press; a new mock for each test
// starts its count at zero.
beforeEach(() => vi.stubGlobal('hideGlobalLoading', vi.fn()))
afterEach(() => vi.unstubAllGlobals())

test('the load indicator shows while any of several loads runs', () => {
  const bar = createRef<NavigationBar>()
  // Without the back button its arrow can't be counted among the images.
  const { container } = render(<NavigationBar ref={bar} title="订单" needLeftButton={false} />)
  // Each pair is an argument for setLoading and the number of images then expected. The count
  // behind them runs 0, 1, 2, 1, 0: the first false can't push it below zero, and undefined counts
  // as a load that ended.
  const steps: [boolean | undefined, number][] = [
    [false, 0],
    [true, 1],
    [true, 1],
    [undefined, 1],
    [false, 0]
  ]
  const shown = steps.map(([loading]) => {
    act(() => bar.current?.setLoading(loading))
    return container.querySelectorAll('img').length
  })
  expect(shown).toEqual(steps.map(([, indicators]) => indicators))
})

test.each([
  ['closes the shop view on a phone', false, 'closeRN'],
  ['returns to the shop home on the refrigerator', true, 'backToShopHome']
] as const)('back from the first screen %s', (_name, isFridge, operation) => {
  vi.spyOn(host, 'isFridge', 'get').mockReturnValue(isFridge)
  const leave = vi.spyOn(NativeInterface, operation).mockReturnValue(undefined)
  render(<NavigationBar title="订单" />)
  fireEvent.click(screen.getByLabelText('返回'))
  expect(leave).toHaveBeenCalledTimes(1)
  expect(hideGlobalLoading).toHaveBeenCalledWith(true)
})

test('an action of the screen takes the place of going back, and the loading overlay goes all the same', () => {
  const pop = vi.spyOn(NavigationHelper, 'pop')
  const onLeftPress = vi.fn()
  render(<NavigationBar onLeftPress={onLeftPress} leftButton={undefined} titleView={<Text>搜索</Text>} />)
  fireEvent.click(screen.getByLabelText('返回'))
  expect([onLeftPress.mock.calls.length, pop.mock.calls.length]).toEqual([1, 0])
  expect(hideGlobalLoading).toHaveBeenCalledWith(true)
})

test('a screen with a left side of its own can call the whole press, or only the way back', () => {
  const pop = vi.spyOn(NavigationHelper, 'pop').mockReturnValue(undefined)
  const [bar, onLeftPress] = [createRef<NavigationBar>(), vi.fn()]
  render(<NavigationBar ref={bar} leftButton={() => <Text>关闭</Text>} onLeftPress={onLeftPress} />)
  const calls = () => [vi.mocked(hideGlobalLoading), onLeftPress, pop].map(({ mock }) => mock.calls.length)
  bar.current?.onPressLeft()
  expect(calls()).toEqual([1, 1, 0])
  // The way back alone adds one pop, while the overlay and onLeftPress keep their counts.
  bar.current?._defaultPressLeft()
  expect(calls()).toEqual([1, 1, 1])
})
