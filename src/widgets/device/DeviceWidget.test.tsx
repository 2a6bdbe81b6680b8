/*
 * Draws the device widget with a mocked host view, and checks it as the host reports heights and
 * as time passes. drawWidget sets up the fake host and timers, and returns the means to send
 * heights and to read what the widget passed on, announced and reported. One test follows the
 * change between map and cards; the other closes the ad by its count and by its button.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import type { ComponentProps } from 'react'
import { afterEach, expect, onTestFinished, test, vi } from 'vitest'
import { installHost } from '../../../simulator/testHost'
import { EventNames } from '../../foundation/bridge/EventNames'
import { deviceEvents } from '../../toolkit/events'
import { type DeviceHomeViewProps, NativeModules } from '../../toolkit/hostModules'
import { DeviceWidget } from './DeviceWidget'
import { deviceWidgetStore } from './deviceWidgetStore'

afterEach(() => vi.useRealTimers())

function drawWidget() {
  vi.useFakeTimers()
  vi.spyOn(console, 'debug').mockReturnValue()
  const { reports } = installHost()
  // Draws nothing, but records the props of each render, from which given reads the latest style
  // and callback.
  const hostView = vi.fn((_props: DeviceHomeViewProps) => null)
  NativeModules.DeviceHomeView = hostView
  const heights: number[] = []
  const heard = deviceEvents.addListener<{ height: number }>(EventNames.DEVICE_WIDGET_HEIGHT_CHANGED, ({ height }) =>
    heights.push(height)
  )
  onTestFinished(() => heard.remove())
  const onAdHide = vi.fn()
  const props = { layoutId: 6, adImg: 'ad.svg', onAdHide } as unknown as ComponentProps<typeof DeviceWidget>
  render(<DeviceWidget {...props} />)
  const given = () => hostView.mock.lastCall?.[0]
  const report = (homeMapHeight: number, deviceCardHeight: number) =>
    act(() => given()?.onDeviceHomeViewHeightChange({ homeMapHeight, deviceCardHeight }))
  return { report, given, heights, onAdHide, reports }
}

/**
 * act lets React draw the state changes made by the timers before the next check.
 */
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds))

test('cards take the place of map and ad, and the page hears where its background belongs', () => {
  const { report, given, heights } = drawWidget()
  // 320 is heard as 319, the map less the Android point. The second report also adds up to 320 and
  // is ignored; otherwise its card height of 20 would count as a device.
  report(320, 0)
  report(300, 20)
  expect([heights, deviceWidgetStore.hasDevice]).toEqual([[319], false])

  pass(3000)
  report(320, 280)
  // The host view is 320 + 280 = 600 high and pulled up by the map's 320, which leaves the cards
  // in sight.
  expect(given()?.style).toMatchObject({ height: 600, marginTop: -320 })
  expect([heights, deviceWidgetStore.hasDevice, screen.queryByLabelText('广告')]).toEqual([[319, 0], true, null])

  report(320, 0)
  expect([heights, deviceWidgetStore.hasDevice]).toEqual([[319, 0, 319], false])
  // The count stood at 4 before the cards came. The ad is mounted anew with the map, so it starts
  // from 7 again.
  screen.getByText('关闭7')
})

test.each([
  ['by itself', 7000, 0],
  ['by its button', 4000, 1]
])('the ad closes once, %s', (_name, after, presses) => {
  const { onAdHide, reports } = drawWidget()
  pass(after - 1)
  expect(onAdHide).not.toHaveBeenCalled()
  pass(1)
  if (presses) fireEvent.click(screen.getByText('关闭3'))
  // Half of the fade has passed, so the button is still there for a press that must have no
  // effect.
  pass(500)
  fireEvent.click(screen.getByText(presses ? '关闭3' : '关闭0'))
  // Long enough for the rest of the count and another fade, so a second closing would show up in
  // the number of calls.
  pass(9000)
  expect([onAdHide.mock.calls.length, screen.queryByLabelText('广告')]).toEqual([1, null])
  expect(reports.filter(({ category }) => category.endsWith('ad-close'))).toHaveLength(presses)
})
