import { couponType, couponUserIdentity } from '../../../foundation/enums/CouponEnums'
import type { Id } from '../../../foundation/util/ids'
import { MathUtil } from '../../../foundation/util/MathUtil'
import { NumberUtil } from '../../../foundation/util/NumberUtil'
import { readable } from '../../../foundation/util/unreadable'

/** A coupon that coins can buy. Amounts in yuan. */
export interface CouponExchangeDetail {
  /** The price in coins. */
  redeemPoint: number
  type?: string
  couponAmount?: number
  satisfyAmount?: number
  includeSkuIds?: Id[] | null
  usageDesc?: string | string[] | null
}

export interface ExchangeTipSection {
  type: number
  /** The heading. */
  key: string
  /** The paragraphs. */
  value: string[]
}

const terms = [
  '1、活动期间内，符合条件的会员可参与兑换；',
  '2、兑换后均以优惠券形式发放，每个订单限用1张优惠券，使用范围和时效以优惠券显示为准；',
  '3、优惠券不支持退还，兑换扣除的澜币不予退还；',
  '4、优惠券数量有限，先到先得，兑完即止。'
]

const steps = [
  '1、点击“兑换”按钮成功扣除澜币完成兑换，优惠券将直接充值到当前使用的澜朵商城账户中；',
  '2、兑换成功后，可在“我的优惠券”中查看并使用。'
]

/** Only for a coupon of one single product does the service have words of its own. */
function productText({ type, couponAmount, satisfyAmount, includeSkuIds, usageDesc }: CouponExchangeDetail) {
  if (includeSkuIds?.length === 1) return [usageDesc].flat().filter((text) => typeof text === 'string')
  return String(type) === couponType.COUPON_SATISFY_DISCOUNT
    ? [readable`本商品为澜朵商城${couponAmount}元优惠券，订单满${satisfyAmount}元可用。`]
    : [readable`本商品为澜朵商城${couponAmount}元无门槛券，指定部分商品使用。`]
}

export const tipsOf = (detail: CouponExchangeDetail): ExchangeTipSection[] => [
  { type: 1, key: '商品简介', value: productText(detail) },
  { type: 2, key: '兑换信息', value: terms },
  { type: 3, key: '兑换流程', value: steps }
]

export interface Prize {
  /** One of couponUserIdentity. */
  applyUser?: string
  redeemPoint: number
}

interface Exchanger {
  isNewbie: boolean
  isPlusMember: boolean
  /** The balance. */
  coins: number
}

type Obstacle = { kind: 'newcomersOnly' | 'membersOnly' } | { kind: 'tooFewCoins'; shortfall: number }

/** The first reason why this shopper can't have the prize. */
export function obstacleTo({ applyUser, redeemPoint }: Prize, shopper: Exchanger): Obstacle | undefined {
  const audience = String(applyUser)
  if (audience === couponUserIdentity.NO_CONSUMPTION && !shopper.isNewbie) return { kind: 'newcomersOnly' }
  if (audience === couponUserIdentity.PLUS_CONSUMPTION && !shopper.isPlusMember) return { kind: 'membersOnly' }
  const shortfall = MathUtil.subtract(redeemPoint, shopper.coins)
  return shortfall > 0 ? { kind: 'tooFewCoins', shortfall: NumberUtil.retainDecimal(shortfall, 1) } : undefined
}
