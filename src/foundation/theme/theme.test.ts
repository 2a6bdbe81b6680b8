/*
 * Checks that design units become layout points in proportion to the screen's width, both directly
 * and in the font and navigation bar sizes derived from them.
 */
import { expect, test } from 'vitest'
import { screen } from '../../toolkit/screen'
import { FontSizes } from './FontSizes'
import { NavBarStyles } from './NavBarStyles'
import { Theme } from './Theme'

test('sizes follow a design that is 750 units wide', () => {
  expect([0, 100, 750].map(Theme.getUIPt)).toEqual([0, 50, screen.width])
  expect(FontSizes.f28).toBe(14)
  // The bar's 88 units make 44 points; the status bar's height is added without conversion.
  expect(NavBarStyles.General.TotalNavHeight).toBe(44 + screen.statusBarHeight)
})
