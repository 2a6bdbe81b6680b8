import { couponStatus, type styleConf } from '../../foundation/enums/CouponEnums'
import type { ResultPage } from '../../foundation/net/results'

/** A coupon, or the definition of one, as the coupon services send it. Amounts are yuan, times milliseconds. */
export interface CouponRecord {
  /** The shopper's own coupon. A definition has none. */
  couponId?: number
  code?: string
  /** The campaign: a coupon is received by this id. */
  cmpnId?: number
  /** One of `couponType`. */
  type?: string
  couponAmount?: number | string
  /** The threshold; 0 is none. */
  satisfyAmount?: number
  /** One of `couponStatus`. */
  status?: number
  name?: string
  des?: string
  beginTime?: number
  /** Without one the coupon has no end. */
  endTime?: number | null
  targetSkuId?: number[] | null
  /** With -1 among them the coupon is for all goods. */
  excludeTargetId?: number[] | null
  skuMainImg?: string
  giftSkuMainImg?: string | null
  /** Who may use it (one of `couponUserIdentity`), and what the others are told. */
  applyUser?: string
  applyFail?: string
  /** The same for receiving it. */
  receiveUser?: string
  receiveFail?: string
  /** How many of the definition are left. */
  couponDefAvailableCount?: number
}

export interface CouponPage extends ResultPage<CouponRecord> {
  nowPage?: number
}

/** How a coupon stands at this moment. */
export interface CouponStatusRecord {
  id: number
  status: number
  /** Without one the coupon has no end. */
  endTime?: number | null
}

export const hasExpired = ({ status, endTime }: CouponStatusRecord, now: number) =>
  status === couponStatus.COUPON_OVERDUE || now > (endTime ?? Infinity)

export type CouponStyleType = (typeof styleConf)[keyof typeof styleConf]

/** What `CouponCardItem` draws. Each handler sets what its screen needs. */
export interface CouponViewItem
  extends Pick<
    CouponRecord,
    | 'couponId'
    | 'cmpnId'
    | 'type'
    | 'name'
    | 'endTime'
    | 'skuMainImg'
    | 'giftSkuMainImg'
    | 'receiveUser'
    | 'receiveFail'
    | 'targetSkuId'
    | 'excludeTargetId'
  > {
  id?: number
  key?: string
  couponAmount?: number
  /** `decimals` begins with the point. */
  couponAmountObj?: { integer: string; decimals?: string }
  amountRules?: string
  couponTypeDesc?: string
  limitTimeDesc?: string
  /** The text that unfolds. */
  des?: string
  /** Pictures at the top left. The members' one also turns the card gold. */
  newTag?: string | false
  plusTag?: string | false
  largeTag?: string | false
  /** The stamp at the top right. */
  couponTag?: string
  showUseBtn?: boolean
  btnDesc?: string
  /** A countdown takes the place of `limitTimeDesc`. */
  countDown?: boolean
  styleType: CouponStyleType
  /** It stands in the history. */
  hasUsed?: boolean
  stock?: number
  /** All are taken. */
  robClear?: boolean
  /** It can't be received any more. */
  disabled?: boolean
  stackable?: boolean
}

/** What a list keeps of a coupon, to decide later where its button leads. */
export interface CouponLinkRecord
  extends Pick<
    CouponRecord,
    | 'couponId'
    | 'targetSkuId'
    | 'excludeTargetId'
    | 'satisfyAmount'
    | 'couponAmount'
    | 'type'
    | 'code'
    | 'beginTime'
    | 'endTime'
    | 'applyUser'
    | 'applyFail'
    | 'receiveUser'
    | 'receiveFail'
  > {
  couponName?: string
  couponDesc?: string
}

/** What the product page of an unlimited coupon is told of one that the shopper holds. */
export interface CouponData {
  /** Without one the coupon has no end. */
  couponInvalidTime?: number | null
  skuId: number
  instanceId?: number
  received: boolean
  couponDefId?: string
  couponAmount?: number | string
  couponName?: string
  couponDesc?: string
}
