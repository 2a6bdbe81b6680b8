import { Refusal } from '../route'
import { type Good, goods } from '../samples/goods'
import { specialGoods } from '../samples/specialGoods'
import { clock, HOUR } from '../world'
import { campaignsFor } from './campaigns'
import { perCustomer, shoppers, type Who } from './customers'
import { type Id, skuOf } from './goods'

/** One line for each SKU. `priceLines` takes them as they are. */
export interface CartLine {
  skuId: number
  quantity: number
  selected: boolean
  /** The promotion that the customer has chosen, if any. */
  campaignId?: number
  updateTime: number
}

const samples: Record<string, [good: Good, quantity: number, selected: boolean][]> = {
  [shoppers.member.userId]: [
    [goods.fridge, 1, true],
    [goods.detergent, 2, true],
    [goods.washer, 1, false],
    [goods.blender, 1, false],
    [specialGoods.preSaleDeposit, 1, false],
    [goods.freezer, 1, false],
    [specialGoods.offShelf, 1, false]
  ],
  [shoppers.regular.userId]: [
    [goods.heater, 1, true],
    [specialGoods.descaler, 1, true]
  ]
}

/** The newest first, with the lines that can no longer be bought. */
export const cartOf = perCustomer(({ userId }): CartLine[] =>
  (samples[userId] ?? []).map(([{ skuId }, quantity, selected], index) => ({
    skuId,
    quantity,
    selected,
    updateTime: clock.fromStart(-(index + 1) * HOUR)
  }))
)

export function canBeBought({ skuId }: CartLine) {
  const { isOffShelf, stock } = skuOf(skuId)
  return !isOffShelf && stock > 0
}

/** The number on every cart icon. */
export const piecesInCart = (who: Who) =>
  cartOf(who)
    .filter(canBeBought)
    .reduce((sum, { quantity }) => sum + quantity, 0)

const findLine = (who: Who, skuId: Id) => cartOf(who).find((line) => line.skuId === Number(skuId))

function lineOf(who: Who, skuId: Id) {
  const line = findLine(who, skuId)
  if (!line) throw new Refusal('商品已不在购物车中')
  return line
}

function checkQuantity(skuId: Id, quantity: number, held: number) {
  const { isOffShelf, stock } = skuOf(skuId)
  if (!Number.isInteger(quantity) || quantity < 1) throw new Refusal('商品数量有误')
  if (isOffShelf) throw new Refusal('商品已下架')
  // A line that holds more than is left can still be made smaller.
  if (quantity > stock && quantity > held) throw new Refusal('库存不足')
}

export function addToCart(who: Who, skuId: Id, more = 1) {
  const held = findLine(who, skuId)
  checkQuantity(skuId, more, 0)
  const quantity = (held?.quantity ?? 0) + more
  checkQuantity(skuId, quantity, 0)
  removeFromCart(who, [skuId])
  cartOf(who).unshift({ ...held, skuId: Number(skuId), quantity, selected: true, updateTime: clock.now() })
}

/** The line keeps its place. */
export function changeCartLine(who: Who, skuId: Id, change: Partial<Omit<CartLine, 'skuId' | 'updateTime'>>) {
  const line = lineOf(who, skuId)
  if (change.quantity !== undefined) checkQuantity(skuId, change.quantity, line.quantity)
  Object.assign(line, change)
}

/** The line goes to the top, as it does on the shopper's screen. */
export function chooseCampaign(who: Who, skuId: Id, campaignId?: number) {
  const isOpen = campaignsFor(who, skuId).some((campaign) => campaign.campaignId === campaignId)
  if (campaignId !== undefined && !isOpen) throw new Refusal('活动未开始或已结束')
  const cart = cartOf(who)
  const line = lineOf(who, skuId)
  Object.assign(line, { campaignId, updateTime: clock.now() })
  cart.unshift(...cart.splice(cart.indexOf(line), 1))
}

export function removeFromCart(who: Who, skuIds: Id[]) {
  const cart = cartOf(who)
  cart.splice(0, cart.length, ...cart.filter(({ skuId }) => !skuIds.map(Number).includes(skuId)))
}
