import { couponStatus, couponType } from '../../../src/foundation/enums/CouponEnums'
import type { CouponKind } from '../samples/couponKinds'
import { clock } from '../world'
import { isRunning } from './campaigns'
import { coinsOf } from './coins'
import { audienceProblem, type Coupon, covers, unusedCouponsOf } from './coupons'
import { isMember, type Who } from './customers'
import { isMemberCard, isVirtual, reaches, type Sku, skuOf } from './goods'
import {
  amountOf,
  atListPrice,
  type Buyer,
  type Line,
  type PricedLine,
  priceLine,
  takeLadderDiscount,
  takeOff,
  takeQuantityDiscounts,
  takesCoupons
} from './linePrices'
import { minus, plus, sumOf, times } from './money'

export const FREE_DELIVERY_FROM = 59
export const DELIVERY_FEE = 6

export interface Choices {
  /** One each for goods, delivery and a gift. A bare kind tells what a coupon would do once it is received. */
  coupons?: (Coupon | CouponKind)[]
  useCoins?: boolean
  divisionCode?: string | null
  /** Another moment than now. */
  at?: number
}

/** Yuan. The goods and the fees, less the discounts, are `paymentPrice`. */
export interface Amounts {
  /** At list prices, with gifts and without the member card. */
  prodPrice: number
  deliveryFee: number
  installFee: number
  annualMembershipFee: number
  /** Reduced prices, newcomer prices, quantity discounts and the saving of a pre-sale. */
  campaignDiscount: number
  vipDiscount: number
  /** Of the ladder of a whole-house set. */
  packageDiscount: number
  couponDiscount: number
  discountDeliveryFee: number
  giftGoodsDiscount: number
  virtualCurrencyDiscount: number
  paymentPrice: number
  /** The two parts of `paymentPrice` in a pre-sale, else 0. */
  depositAmount: number
  balanceAmount: number
}

export interface Problem {
  kind: 'goods' | 'stock' | 'region' | 'campaign' | 'coupon'
  text: string
}

export interface Quote extends Amounts {
  lines: PricedLine[]
  gifts: Sku[]
  /** The lines after prices and campaigns: the total of a cart. */
  goodsAmount: number
  /** Coins that could be spent, whether they are or not. */
  usableCoins: number
  /** Why it can't be ordered. A coupon with a problem takes nothing off. */
  problems: Problem[]
}

function roleOf({ type }: CouponKind) {
  if (type === couponType.COUPON_DELIVERY_FEE) return 'delivery'
  return type === couponType.COUPON_GIFT || type === couponType.COUPON_GIFT2 ? 'gift' : 'goods'
}

/** The member card takes only a coupon that names it. */
function isFor(coupon: CouponKind, line: PricedLine) {
  const namesCard = isMemberCard(line.sku) && coupon.skuIds.includes(line.sku.skuId)
  return (roleOf(coupon) === 'delivery' || takesCoupons(line) || namesCard) && covers(coupon, line.sku.skuId)
}

/** Why a coupon can't be used on goods of this amount; `undefined` is none of its goods. */
export function couponProblem(coupon: Coupon | CouponKind, amount: number | undefined, { who, asMember }: Buyer) {
  if ('status' in coupon && coupon.status !== couponStatus.COUPON_UNUSE) return '优惠券已使用或已过期'
  if (amount === undefined) return '订单中没有该券适用的商品'
  if (amount < coupon.satisfyAmount) return '未达到优惠券的使用门槛'
  return audienceProblem(coupon, who, asMember)
}

function priceGoods(wanted: Line[], buyer: Buyer, coupon?: CouponKind) {
  const lines = wanted
    .map((line) => priceLine(line, buyer))
    .map((line) => (coupon && !coupon.stackable && isFor(coupon, line) ? atListPrice(line) : line))
  takeQuantityDiscounts(lines)
  return lines
}

/** The lines, and the coupons that hold for them by their role. */
function withCoupons(wanted: Line[], buyer: Buyer, coupons: CouponKind[]) {
  const problems: Problem[] = []
  const used: Partial<Record<ReturnType<typeof roleOf>, CouponKind>> = {}
  for (const coupon of coupons) {
    const covered = priceGoods(wanted, buyer, coupon).filter((line) => isFor(coupon, line))
    const text = used[roleOf(coupon)]
      ? '同类优惠券每单限用一张'
      : couponProblem(coupon, covered.length ? amountOf(covered) : undefined, buyer)
    if (text) problems.push({ kind: 'coupon', text })
    else used[roleOf(coupon)] = coupon
  }
  return { lines: priceGoods(wanted, buyer, used.goods), used, problems }
}

/** Each provider sends a parcel. Goods with a fee of their own, 0 too, stand outside the rule of the threshold. */
function deliveryFeeOf(lines: PricedLine[]) {
  const shipped = lines.filter(({ sku, campaign }) => !isVirtual(sku) && !campaign?.preSale)
  return sumOf([...new Set(shipped.map(({ sku }) => sku.provider))], (provider) => {
    const parcel = shipped.filter(({ sku }) => sku.provider === provider)
    const isCharged = amountOf(parcel) < FREE_DELIVERY_FROM && parcel.some(({ sku }) => sku.deliveryFee === undefined)
    const ownFees = sumOf(parcel, ({ sku, quantity }) => times(sku.deliveryFee ?? 0, quantity))
    return plus(isCharged ? DELIVERY_FEE : 0, ownFees)
  })
}

/** Whole coins for each line: as many as its SKU allows, while the balance lasts. */
function coinsFor(lines: PricedLine[], who?: Who) {
  let left = who ? coinsOf(who) : 0
  return lines.map(({ sku, quantity, paid, campaign }) => {
    const coins = campaign?.preSale ? 0 : Math.min(left, (sku.coins ?? 0) * quantity, Math.floor(paid))
    left -= coins
    return coins
  })
}

function lineProblem(line: PricedLine, all: PricedLine[], at: number, divisionCode?: string | null): Problem[] {
  const { sku, quantity, campaign } = line
  const pieces = sumOf(all, (other) => (other.sku === sku ? other.quantity : 0))
  const checks: [boolean | undefined, Problem['kind'], string][] = [
    [!Number.isInteger(quantity) || quantity < 1, 'goods', '商品数量有误'],
    [sku.isOffShelf, 'goods', `${sku.name} 已下架`],
    [pieces > sku.stock, 'stock', `${sku.name} 库存不足`],
    [!reaches(sku, divisionCode), 'region', `${sku.name} 暂不支持配送至该地区`],
    [campaign && !isRunning(campaign, at), 'campaign', '活动未开始或已结束'],
    [campaign?.preSale && all.length > 1, 'campaign', '预售商品需单独下单']
  ]
  const [, kind, text] = checks.find(([fails]) => fails) ?? []
  return kind && text ? [{ kind, text }] : []
}

/**
 * The one place where prices are made: for a product's page, the cart, the settlement and the order. It changes nothing.
 * Who buys the member card with other goods gets the member's prices at once. `who` is undefined for a visitor.
 */
export function priceLines(who: Who | undefined, wanted: Line[], choices: Choices = {}): Quote {
  const { coupons = [], useCoins, divisionCode, at = clock.now() } = choices
  const asMember = isMember(who) || wanted.some(({ skuId }) => isMemberCard(skuOf(skuId)))
  const { lines, used, problems } = withCoupons(wanted, { who, asMember, at }, coupons)
  const wares = lines.filter(({ sku }) => !isMemberCard(sku))

  const packageDiscount = takeLadderDiscount(lines, wanted, at)
  const covered = lines.filter((line) => used.goods && isFor(used.goods, line))
  const couponDiscount = takeOff(covered, used.goods?.couponAmount ?? 0)
  const coins = coinsFor(lines, who)
  const usableCoins = plus(...coins)
  if (useCoins) for (const [index, line] of lines.entries()) takeOff([line], coins[index] ?? 0)

  const gifts = used.gift?.giftSkuId ? [skuOf(used.gift.giftSkuId)] : []
  const giftGoodsDiscount = sumOf(gifts, ({ price }) => price)
  const listPrice = sumOf(wares, ({ sku, quantity }) => times(sku.price, quantity))
  const vipDiscount = sumOf(wares, (line) => line.vipDiscount)
  const deliveryFee = deliveryFeeOf(lines)
  const discountDeliveryFee = Math.min(deliveryFee, used.delivery?.couponAmount ?? 0)
  const installFee = sumOf(lines, ({ sku, quantity }) => times(sku.installFee ?? 0, quantity))
  const paymentPrice = minus(plus(...lines.map(({ paid }) => paid), deliveryFee, installFee), discountDeliveryFee)
  const depositAmount = sumOf(lines, ({ campaign, quantity }) => times(campaign?.preSale?.deposit ?? 0, quantity))

  return {
    lines,
    gifts,
    goodsAmount: amountOf(lines),
    usableCoins,
    problems: [...lines.flatMap((line) => lineProblem(line, lines, at, divisionCode)), ...problems],
    prodPrice: plus(listPrice, giftGoodsDiscount),
    deliveryFee,
    installFee,
    annualMembershipFee: minus(amountOf(lines), amountOf(wares)),
    campaignDiscount: minus(listPrice, vipDiscount, amountOf(wares)),
    vipDiscount,
    packageDiscount,
    couponDiscount,
    discountDeliveryFee,
    giftGoodsDiscount,
    virtualCurrencyDiscount: useCoins ? usableCoins : 0,
    paymentPrice,
    depositAmount,
    balanceAmount: depositAmount && minus(paymentPrice, depositAmount)
  }
}

/** The customer's coupons that would do something for these lines, the one that leaves least to pay first. */
export function usableCoupons(who: Who, wanted: Line[]) {
  return unusedCouponsOf(who)
    .map((coupon) => ({ coupon, quote: priceLines(who, wanted, { coupons: [coupon] }) }))
    .filter(({ quote }) => quote.couponDiscount || quote.discountDeliveryFee || quote.gifts.length)
    .sort((a, b) => a.quote.paymentPrice - b.quote.paymentPrice)
    .map(({ coupon }) => coupon)
}
