/*
 * Drives the check box, wheel and date pickers through their refs and visible texts, on a fake
 * clock, and checks what `onPress` and `onDateChange` receive. The helpers mount a dialog, open it
 * through `act` and hand back its spies; `press`, `turn` and `wait` then play the shopper. Time
 * matters throughout, because a wheel settles and a button may answer only after timers have run.
 * For the wheel and date dialogs the first argument of `onPress` is 0 for 取消 and 1 for 确认, and the
 * second is the value.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { type ComponentProps, createRef } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { CheckBoxPickerDialog } from './CheckBoxPickerDialog'
import { DatePickerDialog } from './DatePickerDialog'
import { WheelPickDialog } from './WheelPickDialog'

beforeEach(() => {
  vi.useFakeTimers()
  // The clock starts at the same instant in each test, and advancing the fake timers moves `Date`
  // along with it.
  vi.setSystemTime(1_000_000)
})
afterEach(() => vi.useRealTimers())

const press = (text: string) => fireEvent.click(screen.getByText(text))
/**
 * Timers may set state, so they run inside `act`; the next assertion then sees the finished
 * render.
 */
const wait = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds))
const ROW_HEIGHT = 44

/** Moves a wheel under the finger; it comes to rest 120 ms later. */
function turn(wheel: number, row: number) {
  // Wheels are counted in document order. In the date dialog 0 is the year, 1 the month and 2 the
  // day. Row 2 stands at an offset of 2 * 44 = 88.
  const column = screen.getAllByRole('spinbutton')[wheel] as HTMLElement
  column.scrollTop = row * ROW_HEIGHT
  fireEvent.scroll(column)
}

const fruits = [
  { key: 1, value: '苹果' },
  { key: 2, value: '梨' },
  { key: 3, value: '桃' }
]
const [apple, pear, peach] = fruits

function openCheckBoxes(props: Partial<ComponentProps<typeof CheckBoxPickerDialog>>) {
  const dialog = createRef<CheckBoxPickerDialog>()
  const onPress = vi.fn()
  render(<CheckBoxPickerDialog ref={dialog} data={fruits} onPress={onPress} {...props} />)
  const show = (keys?: number | number[]) => act(() => dialog.current?.show(keys))
  show()
  return {
    show,
    hide: () => act(() => dialog.current?.hide()),
    // Confirms and lets a delayed answer arrive before reading it. Only the latest call counts, so
    // one test can confirm several times; without a call the result is undefined.
    chosen: () => {
      press('确认')
      wait(500)
      return onPress.mock.lastCall?.[1]
    }
  }
}

// A single choice stays when its row is pressed again, while with `multiselect` a second press
// takes the row out. 桃, 苹果, 梨, 苹果 therefore leaves peach and pear, in the order of the presses and
// not of the data.
test.each([
  ['one, the last pressed', {}, ['苹果', '桃', '桃'], [peach]],
  ['several in the order of their presses', { multiselect: true }, ['桃', '苹果', '梨', '苹果'], [peach, pear]],
  ['none', { multiselect: true }, ['桃', '桃'], []]
])('rows are checked: %s', (_name, props, presses, chosen) => {
  const dialog = openCheckBoxes(props)
  for (const row of presses) {
    press(row)
    wait(500)
  }
  expect(dialog.chosen()).toEqual(chosen)
})

test('a selection ends with the dialog unless it is remembered, and known keys replace it', () => {
  // Two defaults meet a dialog that holds a single choice, and the last of them wins.
  const forgetful = openCheckBoxes({ defaultSelected: [apple, pear] as typeof fruits })
  expect(forgetful.chosen()).toEqual([pear])
  forgetful.hide()
  // No row has the key 9. The outcome is an empty selection: neither the defaults nor the earlier
  // choice come back.
  forgetful.show(9)
  expect(forgetful.chosen()).toEqual([])
  forgetful.show([3, 9])
  expect(forgetful.chosen()).toEqual([peach])
  // Both dialogs share one document, and `getByText` throws when it finds two matches, so the
  // first must be closed before the second is used.
  forgetful.hide()

  const mindful = openCheckBoxes({ remember: true })
  press('梨')
  mindful.hide()
  mindful.show()
  expect(mindful.chosen()).toEqual([pear])
})

test('a wheel hands over what it shows, also while it turns, and the dialog closes', () => {
  const dialog = createRef<WheelPickDialog>()
  const onPress = vi.fn()
  render(<WheelPickDialog ref={dialog} data={fruits} onPress={onPress} />)
  // The argument is a key, not an index: 2 opens on pear, which lies at index 1. 取消 hands over the
  // value as well, with 0 in front.
  act(() => dialog.current?.showWithValue(2))
  press('取消')
  act(() => dialog.current?.showWithValue(9))
  // No time passes between the turn and 确认, so the answer has to come from the wheel's present
  // offset. The plain `show()` that follows still stands on peach.
  turn(0, 2)
  press('确认')
  act(() => dialog.current?.show())
  press('确认')
  expect(onPress.mock.calls).toEqual([
    [0, pear],
    [1, peach],
    [1, peach]
  ])
  expect(screen.queryByText('确认')).toBeNull()
})

/**
 * Months count from 0: the range runs from 15 March 2023 to 10 May 2024, and the dialog opens on
 * 31 December 2023.
 */
function openDates(begin = new Date(2023, 2, 15), end = new Date(2024, 4, 10), init = new Date(2023, 11, 31)) {
  const dialog = createRef<DatePickerDialog>()
  const onPress = vi.fn()
  const onDateChange = vi.fn()
  const { unmount } = render(<DatePickerDialog ref={dialog} onPress={onPress} onDateChange={onDateChange} />)
  act(() => dialog.current?.show(begin, end, init))
  return { onPress, onDateChange, unmount }
}

test('a year without the month and day goes to the nearest that it has', () => {
  const { onDateChange } = openDates()
  // Row 1 of the years is 2024. 31 December 2024 lies past the end of the range, so month and day
  // both fall back to 10 May.
  turn(0, 1)
  wait(120)
  expect(screen.getAllByRole('spinbutton').map((wheel) => wheel.getAttribute('aria-valuetext'))).toEqual([
    '2024年',
    '05月',
    '10日'
  ])
  // Three wheels end up on new values, yet the change is told once, with the final date.
  expect(onDateChange.mock.calls).toEqual([[new Date(2024, 4, 10)]])
})

// Limiting the month alone would not do: 1 July would then open on 1 June, but the nearest day in
// the range is 30 June.
test.each([
  ['before the first', new Date(2027, 2, 31), new Date(2027, 3, 1)],
  ['after the last', new Date(2027, 6, 1), new Date(2027, 5, 30)]
])('a day %s in another month opens on the nearest that can be chosen', (_name, init, nearest) => {
  const { onPress } = openDates(new Date(2027, 3, 1), new Date(2027, 5, 30), init)
  press('确认')
  expect(onPress.mock.calls).toEqual([[1, nearest]])
})

test('a button that comes soon after a change answers 300 ms later, whatever changes meanwhile', () => {
  const { onPress, onDateChange } = openDates()
  turn(2, 0)
  wait(120)
  wait(100)
  press('确认')
  // The day wheel moves again while the answer waits. Row 4 is the 5th, and the answer carries
  // that day, not the 1st that showed when the button was pressed.
  turn(2, 4)
  wait(299)
  expect(onPress).not.toHaveBeenCalled()
  wait(1)
  expect(onPress.mock.calls).toEqual([[1, new Date(2023, 11, 5)]])
  // Two turns have been made by now, but just one change has been told.
  expect(onDateChange).toHaveBeenCalledTimes(1)

  // After a longer pause the button answers at once: nothing advances the clock between the press
  // and the check.
  wait(400)
  press('取消')
  expect(onPress.mock.lastCall).toEqual([0, new Date(2023, 11, 5)])
})

test('an answer that still waits ends with its screen', () => {
  const { onPress, unmount } = openDates()
  turn(2, 0)
  wait(120)
  press('确认')
  // Unmounting comes before the 300 ms are over, and the 1000 ms that follow would give a
  // surviving timer ample time to fire.
  unmount()
  wait(1000)
  expect(onPress).not.toHaveBeenCalled()
})
