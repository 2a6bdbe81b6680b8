/*
 * Checks from which host version on the bold brand font is offered, and that only Android gets an
 * explicit normal weight.
 */
import { afterEach, expect, test } from 'vitest'
import { appConf } from '../../foundation/bridge/appConf'
import { BrandFonts } from './BrandFonts'

const { version, isAndroid } = appConf
afterEach(() => void Object.assign(appConf, { version, isAndroid }))

test.each([
  ['4.10.0', true, 'normal'],
  ['4.11.2', false, undefined],
  ['4.9.9', true, 'none'],
  [undefined, true, 'none']
])('the bold brand font in host %s', (hostVersion, onAndroid, weight) => {
  // The getter reads appConf on each access, so this must come first. As plain text "4.9.9" would
  // sort after "4.10.0".
  Object.assign(appConf, { version: hostVersion, isAndroid: onAndroid })
  const style = BrandFonts.TovraBold
  expect(style ? style.fontWeight : 'none').toBe(weight)
})
