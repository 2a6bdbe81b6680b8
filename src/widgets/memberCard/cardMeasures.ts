import { figureText } from '../../foundation/util/unreadable'

/** Sizes are design units. */

/** Width of what is inside the card. */
const INNER_WIDTH = 670

const MOST_COINS_SHOWN = 100000

/** Without a balance it isn't known yet. */
export function coinsText(points?: number) {
  if (points === undefined) return '--'
  return points > MOST_COINS_SHOWN ? '10万+' : figureText(points)
}

export function cardHeight(rights: number, hasTip: boolean) {
  if (rights === 0) return 403
  return (rights <= 2 ? 678 : 710) - (hasTip ? 0 : 16)
}

/** One or two rights have their words beside the icon. Five or more don't fit, and scroll. */
export function rightsRow(rights: number) {
  if (rights <= 2) return { liesAcross: true, height: 160, width: INNER_WIDTH / rights - 24 / rights }
  return { liesAcross: false, height: 192, width: rights < 5 ? INNER_WIDTH / rights : 132 }
}
