import { CampaignTypeEnums } from '../../../src/foundation/enums/CampaignTypeEnums'
import { type Campaign, campaignsFor, findCampaign, isRunning } from './campaigns'
import type { Who } from './customers'
import { type Id, isMemberCard, reducedPriceOf, type Sku, skuOf } from './goods'
import { minus, savedAt, shareOut, sumOf, times } from './money'

export interface Line {
  skuId: Id
  quantity: number
  /** A line that names none of its SKU's campaigns gets the first of `campaignsFor`. */
  campaignId?: Id | null
}

export interface PricedLine {
  sku: Sku
  quantity: number
  campaign?: Campaign
  /** What one piece costs this customer: the newcomer's, the member's or the reduced price. */
  unitPrice: number
  /** The line's share of its campaign's quantity discount. */
  stepDiscount: number
  /** What being a member saves on the line, beyond a reduced price. */
  vipDiscount: number
  /** The line after prices and campaigns. */
  amount: number
  /** After its share of coupon and coins too: what a refund gives back. */
  paid: number
}

export interface Buyer {
  who?: Who
  asMember: boolean
  at: number
}

function campaignOf({ skuId, campaignId }: Line, { who, at }: Buyer) {
  const named = findCampaign(campaignId)
  // These stay with the line when they are over, so that it is refused and not quietly sold at another price.
  const isBinding = named?.preSale || named?.price !== undefined
  if (isBinding && named?.skuIds.includes(Number(skuId))) return named
  const open = campaignsFor(who, skuId, at)
  return open.find((one) => one === named) ?? open[0]
}

/** The price of a campaign that allows no other reduction. */
function fixedPrice(sku: Sku, campaign?: Campaign) {
  if (campaign?.preSale) return minus(sku.price, campaign.preSale.saving)
  return campaign?.type === CampaignTypeEnums.NEW_USER ? sku.newcomerPrice : campaign?.price
}

export const takesCoupons = ({ sku, campaign }: PricedLine) =>
  !isMemberCard(sku) && fixedPrice(sku, campaign) === undefined

function priced(sku: Sku, quantity: number, unitPrice: number, more: Partial<PricedLine> = {}): PricedLine {
  const amount = times(unitPrice, quantity)
  return { sku, quantity, unitPrice, stepDiscount: 0, vipDiscount: 0, amount, paid: amount, ...more }
}

export const atListPrice = ({ sku, quantity }: PricedLine) => priced(sku, quantity, sku.price)

export function priceLine(line: Line, buyer: Buyer) {
  const sku = skuOf(line.skuId)
  const quantity = Number(line.quantity)
  const campaign = campaignOf(line, buyer)
  const fixed = fixedPrice(sku, campaign)
  if (fixed !== undefined) return priced(sku, quantity, fixed, { campaign })
  const forAll = reducedPriceOf(sku, buyer.at) ?? sku.price
  const unitPrice = buyer.asMember ? Math.min(sku.plusPrice ?? forAll, forAll) : forAll
  return priced(sku, quantity, unitPrice, { campaign, vipDiscount: times(minus(forAll, unitPrice), quantity) })
}

export function takeQuantityDiscounts(lines: PricedLine[]) {
  for (const campaign of new Set(lines.map((line) => line.campaign))) {
    const joined = lines.filter((line) => line.campaign === campaign)
    const pieces = sumOf(joined, ({ quantity }) => quantity)
    const step = campaign?.steps?.filter(({ count }) => pieces >= count).at(-1)
    if (!step) continue
    takeOff(joined, savedAt(amountOf(joined), step.factor))
    for (const line of joined) Object.assign(line, { stepDiscount: minus(line.amount, line.paid), amount: line.paid })
  }
}

/** A set's ladder comes on top of the lines' own campaigns. Coupons and coins don't lower the step that is reached. */
export function takeLadderDiscount(lines: PricedLine[], wanted: Line[], at: number) {
  const named = wanted.map(({ campaignId }) => findCampaign(campaignId))
  const set = named.find((campaign) => campaign?.ladder && isRunning(campaign, at))
  const joined = lines.filter((_line, index) => set && named[index] === set)
  const pieces = sumOf(joined, ({ quantity }) => quantity)
  const step = set?.ladder?.filter(({ count, amount }) => pieces >= count && amountOf(joined) >= amount).at(-1)
  return takeOff(joined, step?.saving ?? 0)
}

export const amountOf = (lines: PricedLine[]) => sumOf(lines, ({ amount }) => amount)

/** Shares a discount out among lines, and answers how much of it they could take. */
export function takeOff(lines: PricedLine[], discount: number) {
  const left = lines.map(({ paid }) => paid)
  const taken = Math.min(
    discount,
    sumOf(left, (paid) => paid)
  )
  const shares = shareOut(taken, left)
  for (const [index, line] of lines.entries()) line.paid = minus(line.paid, shares[index] ?? 0)
  return taken
}
