/*
 * Feeds a `TopBarTitle` with scrolls and first widgets in turn, and checks only the kind of title
 * at the end, since direction and earlier offsets decide it.
 */
import { expect, test } from 'vitest'
import { getPt } from '../../foundation/theme/Theme'
import { widgetTypeConfig as types } from '../../layout/model/widgetTypes'
import { TopBarTabType, TopBarTitle } from './TopBarTitle'

const { FAMILY, USER, OTHER } = TopBarTabType
const card = [types.PLUS_USER_CARD, 2, true] as const
const picture = [types.PICTURE, 3, true] as const

/** A number is a scroll to that offset in design units, a list another first widget. */
type Step = number | readonly [type: number, index: number, isLogin: boolean]

// The card arriving at 600 needs 90 units more: 686 is 86 on and keeps the family, 692 is 92 on
// and shows the user. Turning back to 590 sets the mark to 0, so 594 is enough.
test.each<[string, Step[], number]>([
  ['the entries below the devices', [picture, [types.NAVIGATION, 1, true]], FAMILY],
  ['entries further down', [[types.NAVIGATION, 4, true]], OTHER],
  ['the card before any scroll', [card], FAMILY],
  ['the card just reached from above', [600, card, 686], FAMILY],
  ['the card scrolled on', [600, card, 692], USER],
  ['the card reached from below', [1400, picture, 1200, card], USER],
  ['the card after a turn', [600, card, 590, 594], USER],
  ['what follows the card', [600, card, picture, 900], OTHER],
  ['the card of a visitor', [600, [types.PLUS_USER_CARD, 2, false], 900], OTHER]
])('the title for %s', (_name, steps, expected) => {
  const title = new TopBarTitle()
  for (const step of steps)
    if (typeof step === 'number') title.followScroll(getPt(step))
    else title.followFirstWidget(...step)
  expect(title.tabType).toBe(expected)
})
