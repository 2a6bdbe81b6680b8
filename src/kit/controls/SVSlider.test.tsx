/*
 * Checks what the slider reports and shows under simulated touches and clicks. Drags begin with a
 * finger at 0 on the thumb, and the slider turns the distance moved into a value by the widths in
 * `track`. Some tests wrap the slider in an owner that stores what is reported; the last two keep
 * the owner's value fixed or change it themselves, to see when it counts.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { Text } from '../../toolkit'
import { SVSlider, type SVSliderProps } from './SVSlider'

const onValueChange = vi.fn()
const onSlidingComplete = vi.fn()

/** Takes over what is reported, as owners do. */
function Held({ value: first = 0, ...props }: SVSliderProps) {
  const [value, setValue] = useState(first)
  return (
    <SVSlider
      icon={<Text>thumb</Text>}
      {...props}
      value={value}
      onValueChange={(next) => {
        setValue(next)
        onValueChange(next)
      }}
      onSlidingComplete={onSlidingComplete}
    />
  )
}

/**
 * The thumb is as wide as the height, so 400 points are left for a range of 14: a drag of 100
 * means 3.5, which rounds to 4 steps. Range labels are off so that a search for a digit finds just
 * the thumb.
 */
const track = { width: 500, height: 100, minValue: 16, maxValue: 30, showRangeValues: false }

/** Puts a finger on the thumb and moves it; gives what lets go. */
function drag(label: string, ...distances: number[]) {
  // Looked up once, because the text changes during the drag and the label would no longer find
  // it.
  const target = screen.getByText(label)
  const finger = (pageX: number) => ({ identifier: 0, target, pageX, pageY: 0, force: 1 })
  const at = (pageX: number) => ({ touches: [finger(pageX)], changedTouches: [finger(pageX)] })
  fireEvent.touchStart(target, at(0))
  for (const distance of distances) fireEvent.touchMove(target, at(distance))
  return () => fireEvent.touchEnd(target, { touches: [], changedTouches: [finger(distances.at(-1) ?? 0)] })
}

test.each<[string, SVSliderProps, number, number]>([
  ['to the nearest step', { value: 16 }, 100, 20],
  ['no farther than the range', { value: 16 }, -100, 16],
  ['in steps from where it was', { value: 16.5 }, 30, 17.5],
  ['half a step to the right', { value: 20, maxValue: 24 }, -75, 19],
  ['without steps', { value: 16, step: 0, decimalPlaces: 2 }, 10, 16.35],
  ['up where it is half a place between two', { value: 16.4, step: 0.05 }, 1, 16.5],
  ['nowhere in a range of one value', { value: 16, maxValue: 16 }, 100, 16],
  ['nowhere on a track without room', { value: 20, width: 100 }, 100, 20]
])('a drag moves the value %s', (_name, props, distance, value) => {
  render(<Held {...track} {...props} />)
  // Two moves show that distances count from the start of the drag. From 16 they give 18 and then
  // 20; added up they would give 22.
  drag('thumb', distance / 2, distance)()
  expect(onValueChange.mock.lastCall).toEqual([value])
  expect(onSlidingComplete.mock.lastCall).toEqual([value])
})

test.each([
  ['增加', 0.2, 0.3],
  ['增加', 0.95, 1],
  ['增加', 1, undefined],
  ['减少', 0.05, 0],
  ['减少', 0, undefined]
])('the button %s at %d', (label, value, next) => {
  // The mock is shared between tests, and here the full list of calls is compared, not just the
  // last one.
  onSlidingComplete.mockClear()
  render(<Held showTouchButton value={value} step={0.1} decimalPlaces={1} />)
  fireEvent.click(screen.getByLabelText(label))
  expect(onSlidingComplete.mock.calls).toEqual(next === undefined ? [] : [[next]])
})

test('a new value of the owner waits until the finger lets go', () => {
  const slider = (props: SVSliderProps) => <SVSlider {...track} showValue {...props} />
  const { rerender } = render(slider({ value: 20 }))
  const thumb = () => screen.getByText(/\d/).textContent
  const release = drag('20', 100)
  rerender(slider({ value: 18 }))
  expect(thumb()).toBe('24')
  // This owner never took over the 24, so its own 18 shows once the drag is over.
  release()
  expect(thumb()).toBe('18')
})

test('a slider that is switched off in mid-drag keeps still and lets go', () => {
  const onChange = vi.fn()
  const slider = (props: SVSliderProps) => (
    <SVSlider {...track} showValue value={20} onValueChange={onChange} {...props} />
  )
  const { rerender } = render(slider({}))
  const release = drag('20', 100)
  rerender(slider({ disabled: true }))
  release()
  // The one call comes from the move before the switch; the release adds none.
  expect(onChange).toHaveBeenCalledTimes(1)
  expect(screen.getByText(/\d/).textContent).toBe('20')
})
