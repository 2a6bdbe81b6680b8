import type { AddressRecord } from '../../orders/address/addressTypes'
import type { PurchaseItem } from '../purchase'
import type { UnlimitedCoupon } from './store/GroupPurchaseOrderPreviewStore'

/** What a purchase brings to the settlement. */
export interface SettlementProps {
  purchaseList?: PurchaseItem[]
  /** A pre-sale order whose balance is to be paid. The lines don't count then. */
  orderCode?: string
  campaignId?: number | string | null
  /** The group of a group purchase. */
  instanceId?: number | null
  /** The lines keep their own instance ids. */
  isStaticInstanceId?: boolean
  /** 1: the order takes its lines out of the cart. */
  fromCart?: number
  initialAddress?: Partial<AddressRecord> | null
  couponData?: UnlimitedCoupon
  /** The form starts with the coins and the coupon with which the amount was estimated that has led here. */
  isEstimated?: boolean
  /** One of middleType. */
  middlePageType?: string | null
  /** The slot of a seckill. */
  idx?: number | null
  /** 1: the seckill has been won, or the stock locked, already. */
  hasSubmitQualification?: number
  /** When a seckill that has been won already is lost again. */
  qualificationExpiredTime?: number
  /** A partner's right: one of virtualTypeConfig, the coins that it takes, and where it goes. */
  productType?: number | null
  plusPoints?: number | null
  rechargeAccount?: number | string | null
  /** Called when the page goes. */
  onCommonBack?: () => void
  /** Callers send these two, and the page has no use for them. */
  title?: string
  productPrice?: number | string
}
