import { isSet } from '../../../foundation/util/values'
import type { PurchaseCampaignInfo, PurchaseItem } from '../../purchase'

export const NONE = -1

/** What names a coupon on the lines. Without both ids it stands for "no coupon of this kind". */
export interface CouponChoice {
  id?: number
  cmpnId?: number | null
  type?: string
  couponAmount?: number | string
}

type Named = CouponChoice & { id: number; cmpnId: number }
type EntryType = NonNullable<PurchaseCampaignInfo['instanceType']>

const isNamed = (coupon: CouponChoice): coupon is Named => isSet(coupon.id) && isSet(coupon.cmpnId)

/** The coupon that comes with the member card: nobody holds it yet. */
export const isCardCoupon = ({ id }: CouponChoice) => id === NONE

export const idsOf = (coupons: CouponChoice[]) => coupons.filter(isNamed).map(({ id }) => id)

const entriesOf = (coupons: CouponChoice[], instanceType: EntryType): PurchaseCampaignInfo[] =>
  coupons.filter(isNamed).map(({ id, cmpnId }) => ({ instanceType, campaignId: cmpnId, instanceId: id }))

/** Gives each line its own campaign as an entry, unless the first line shows that this has been done. */
export function withOwnCampaigns(lines: PurchaseItem[]): PurchaseItem[] {
  if (lines[0]?.campaignInfoList) return lines
  return lines.map((line) => {
    const { campaignId, instanceId } = line
    if (!campaignId && !instanceId) return line
    return { ...line, campaignInfoList: [{ campaignId: campaignId || NONE, instanceId: instanceId || NONE }] }
  })
}

/** These coupons on every line, in place of all others and of the gift. A line takes the ids of its first entry. */
export function withCoupons(lines: PurchaseItem[], coupons: CouponChoice[]): PurchaseItem[] {
  return lines.map((line) => {
    const own = (line.campaignInfoList ?? []).filter((entry) => !entry.instanceType && entry.campaignId !== NONE)
    const campaignInfoList = [...own, ...entriesOf(coupons, 'COUPON')]
    const { campaignId = NONE, instanceId = NONE } = campaignInfoList[0] ?? {}
    return { ...line, campaignId, instanceId, campaignInfoList }
  })
}

export function withGiftCoupons(lines: PurchaseItem[], coupons: CouponChoice[]): PurchaseItem[] {
  return lines.map((line) => {
    const others = (line.campaignInfoList ?? []).filter(({ instanceType }) => instanceType !== 'GIFTCOUPON')
    return { ...line, campaignInfoList: [...others, ...entriesOf(coupons, 'GIFTCOUPON')] }
  })
}

interface TargetedCoupon {
  id: number
  targetSkuId?: number[] | null
  excludeTargetId?: number[] | null
}

/** One coupon for the lines' instance ids, none (null), or an empty list where the coupons travel as entries. */
export type CouponArgument = TargetedCoupon | [] | null

export function withInstanceIds(lines: PurchaseItem[], coupon: CouponArgument): PurchaseItem[] {
  if (!coupon) return lines.map((line) => ({ ...line, instanceId: NONE }))
  if (Array.isArray(coupon)) return lines
  const { id, targetSkuId, excludeTargetId } = coupon
  if (!targetSkuId || !excludeTargetId) return lines
  return lines.map((line) => {
    if (line.campaignId && line.campaignId !== NONE) return line
    if (excludeTargetId.includes(line.skuId)) return { ...line, instanceId: NONE }
    return !targetSkuId.length || targetSkuId.includes(line.skuId) ? { ...line, instanceId: id } : line
  })
}

/** The order service is used to a lone null where the coupons travel as entries. */
export function couponIdsOf(coupon: CouponArgument) {
  if (!coupon) return []
  return [Array.isArray(coupon) ? null : coupon.id]
}

export const withLockedStock = (lines: PurchaseItem[], instanceId: number): PurchaseItem[] =>
  lines.map((line) => ({
    ...line,
    instanceId,
    campaignInfoList: line.campaignInfoList?.map((entry) => ({ ...entry, instanceId }))
  }))

/** The goods as the statistics name them. */
export const getBuryingGoodsInfo = (lines: Pick<PurchaseItem, 'skuId' | 'quantity'>[]) =>
  lines.map(({ skuId, quantity }) => ({ skuid: skuId, quantity }))
