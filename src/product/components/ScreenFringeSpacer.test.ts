/*
 * Checks `hasNotch` around its limits: on Android 812 / 375 is about 2.17 and passes, while 750 /
 * 375 is exactly 2 and fails.
 */
import { expect, test } from 'vitest'
import { hasNotch } from './ScreenFringeSpacer'

test.each([
  ['ios', 44, 667, true],
  ['ios', 20, 812, false],
  ['android', 28, 812, true],
  ['android', 28, 750, false],
  ['android', 20, 812, false]
] as const)('%s with a status bar of %i on 375 × %i has a notch: %s', (os, statusBarHeight, height, expected) => {
  expect(hasNotch(os, { statusBarHeight, width: 375, height })).toBe(expected)
})
