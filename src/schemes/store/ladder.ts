import { MathUtil } from '../../foundation/util/MathUtil'
import { readable } from '../../foundation/util/unreadable'
import type { LadderDiscount } from './schemeReplies'

/** From fen to yuan. */
export const readLadder = (steps?: LadderDiscount[] | null) =>
  (steps ?? []).map((step) => ({
    ...step,
    amountLimit: MathUtil.divide(step.amountLimit, 100),
    amountDiscount: MathUtil.divide(step.amountDiscount, 100)
  }))

interface LadderProgress {
  items: number
  /** What the goods cost after all discounts, the ladder's too. */
  totalPrice: number
  /** What the ladder has taken off. */
  packageDiscount: number
}

/** What is missing for the next step of a rising ladder. Empty where there is nothing to say. */
export function ladderText(ladder: LadderDiscount[], { items, totalPrice, packageDiscount }: LadderProgress) {
  if (items === 0 || ladder.length === 0) return ''
  const isCurrent = ({ amountDiscount }: LadderDiscount, index: number) =>
    packageDiscount > (ladder[index - 1]?.amountDiscount ?? 0) && packageDiscount <= amountDiscount
  const current = ladder.map(isCurrent).lastIndexOf(true)
  const earned = ladder[current]?.amountDiscount ?? 0
  const next = ladder[current + 1]
  if (!next) return readable`您已享受套购活动最高优惠，已减${earned}元`

  const moreItems = items < next.number ? readable`再买${next.number - items}件` : ''
  const moreMoney =
    MathUtil.add(totalPrice, packageDiscount) < next.amountLimit ? readable`凑单至${next.amountLimit}元` : ''
  const gain = MathUtil.subtract(next.amountDiscount, earned)
  return (moreItems || moreMoney) && gain > 0
    ? readable`${moreItems}${moreMoney}，即可${earned > 0 ? '再' : ''}减${gain}元`
    : ''
}
