/*
 * Plays one sequence of focus, scroll and keyboard events to a KeyboardRoom, with and without
 * Android, and compares the scroll positions it asks for.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { appConf } from '../../foundation/bridge/appConf'
import type { ScrollEvent } from '../../toolkit'
import { KeyboardRoom } from './KeyboardRoom'

test.each([
  [false, [[178], [258]]],
  [true, []]
])('covered fields are scrolled above the keyboard, unless Android does it (%s)', (isAndroid, scrolls) => {
  appConf.isAndroid = isAndroid
  onTestFinished(() => void Object.assign(appConf, { isAndroid: true }))
  const scrollTo = vi.fn()
  const room = new KeyboardRoom(scrollTo)
  room.onScroll({ nativeEvent: { contentOffset: { y: 40 } } } as ScrollEvent)
  room.onFocus(600, 50)
  // The visible part ends at 512, so the field ending at 650 is covered by 138: 40 + 138 = 178.
  room.keyboardDidShowHandler({ height: 300, screenY: 512 })
  room.onFocus(100, 50)

  // The keyboard flickers while the focus moves on, and still covers the next field.
  room.onMoveOn()
  room.keyboardDidHideHandler()
  // Covered by 700 - 512 = 188, plus the offset 40 and a margin of 30, this gives 258.
  room.onFocus(650, 50)
  expect(scrollTo.mock.calls).toEqual(scrolls)
})
