/*
 * Holds the rules for offering the card with an order, and what choosing it adds: a purchase line,
 * a coupon and a saving. The shared state is logicObj: handlePlusMemberDiscountInfo fills it from
 * a reply, checkOrCancelOpenCard flips its status, and the methods that build the coupon and the
 * card's line read it. A reply therefore has to be handled before a tick can add the card. The
 * campaign and product checks depend on their arguments alone.
 */
import { CampaignTypeEnums as campaignType } from '../../../foundation/enums/CampaignTypeEnums'
import { productTypeConfig, virtualTypeConfig } from '../../../foundation/enums/ProductEnums'
import { MathUtil } from '../../../foundation/util/MathUtil'
import { checkoutOrderType, type PurchaseItem } from '../../purchase'
import { type CouponChoice, NONE } from './lines'
import type { MemberDiscountReply, OfferSku, PlusRightsItem, PreviewBaseInfo } from './records'

/** The offer to buy the ZODA card together with the order. */
export const memberOpenCardStatusConfig = { UN_SHOW: 0, SHOW_UN_SELECT: 1, SHOW_SELECTED: 2 } as const

/** Whether the order uses the shopper's own coupons, or the one that comes with the card. */
export const selectCouponTypeConfig = { COMMON: 1, MEMBER: 2 } as const

const { UN_SHOW, SHOW_UN_SELECT, SHOW_SELECTED } = memberOpenCardStatusConfig

/** Amounts in yuan. */
export interface PlusOfferInfo
  extends Pick<MemberDiscountReply, 'plusDisCount' | 'couponAmount' | 'availableCoins' | 'reduceAmount'> {
  memberCardPrice: number | null
  giftList: OfferSku[]
  rightsList: PlusRightsItem[]
  showMemberOpenCardStatus: number
}

type CampaignTypes = Record<string, string | number>
type Purchase = { purchaseList?: PurchaseItem[] }
type Discounts = Pick<PreviewBaseInfo, 'vipDiscount' | 'couponDiscount' | 'virtualCurrencyDiscount'>

const typesWithoutOffer: string[] = [
  campaignType.BARGAIN,
  campaignType.BARGAIN_FOR_FREE,
  campaignType.BARGAIN_FOR_REDUCE,
  campaignType.GROUP_PURCHASE_LOTTERY,
  campaignType.GROUP_PURCHASE,
  campaignType.SUPER_GROUPON,
  campaignType.SECKILLING,
  campaignType.SECKILL,
  campaignType.COUPON_SECKILL
]

const isCard = ({ type }: OfferSku) => type === virtualTypeConfig.MEMBER_CARD

/** The rules of opening the ZODA card with an order. */
export class CheckoutMemberHandler {
  /**
   * A plain object that no observer follows. Whoever shows the status has to copy it after each
   * change, as MemberOffer does.
   */
  logicObj = {
    showMemberOpenCardStatus: UN_SHOW as number,
    couponDefId: null as number | null,
    memberCard: null as OfferSku | null
  }

  checkIsPlusMember(userIdentity?: number) {
    return userIdentity === 1
  }

  checkIsUnLimit<Data>(couponData?: Data | null): couponData is Data {
    return Boolean(couponData)
  }

  checkHasRealProduct(skus?: { type: number }[] | null) {
    const { REAL_PRODUCT, COMBINED_PRODUCT } = productTypeConfig
    return (skus ?? []).some(({ type }) => type === REAL_PRODUCT || type === COMBINED_PRODUCT)
  }

  /** Whether a bargain, a group purchase or a seckill is among them. */
  checkCampaignTypes(types: CampaignTypes) {
    // Types may be strings or numbers, so they are compared as strings.
    return Object.values(types).some((type) => typesWithoutOffer.includes(String(type)))
  }

  checkHasNewProduct(types: CampaignTypes) {
    return Object.values(types).some((type) => String(type) === campaignType.NEW_USER)
  }

  /**
   * An undefined isNewbie counts as new, because the default applies.
   */
  checkIsNew(isNewbie = true, isExempt = false) {
    return isNewbie && !isExempt
  }

  /**
   * Campaign ids of 7, -1, null and 9 give '7,9'; repeated ids stay. An empty string means that no
   * line belongs to a campaign.
   */
  getCampaignIdStr({ purchaseList = [] }: Purchase) {
    return purchaseList
      .map(({ campaignId }) => campaignId)
      .filter((id) => Number(id) > 0)
      .join(',')
  }

  getMemberDiscountInfoParams({ purchaseList = [] }: Purchase) {
    return purchaseList.map(({ skuId, quantity }) => ({ skuId, quantity }))
  }

  /** Nobody holds the card's coupon yet, so it has no id. */
  getMemberCouponParams(): CouponChoice {
    return { cmpnId: this.logicObj.couponDefId, id: NONE }
  }

  getBuyAnnualMembership() {
    return this.logicObj.showMemberOpenCardStatus === SHOW_SELECTED
  }

  /**
   * Anything but SHOW_SELECTED turns into SHOW_SELECTED, UN_SHOW included, so call it only while
   * the card is on offer or chosen.
   */
  checkOrCancelOpenCard() {
    this.logicObj.showMemberOpenCardStatus = this.getBuyAnnualMembership() ? SHOW_UN_SELECT : SHOW_SELECTED
    return this.logicObj.showMemberOpenCardStatus
  }

  /**
   * The member discount counts in any case, the coupon only if it is the card's, the coins only if
   * ticked. With 10, 5 and 3, that makes 18 with both, and 10 with the shopper's own coupon and no
   * coins. Missing amounts count as 0.
   */
  countMemberDiscount(couponMode: number, useMemberCoin: boolean, discounts: Discounts) {
    const coupon = couponMode === selectCouponTypeConfig.MEMBER ? discounts.couponDiscount : 0
    const coins = useMemberCoin ? discounts.virtualCurrencyDiscount : 0
    return MathUtil.add(MathUtil.add(discounts.vipDiscount ?? 0, coupon ?? 0), coins ?? 0)
  }

  /**
   * Needs both the tick and a card in the last reply; otherwise the list is empty and can be
   * spread into the order's lines as it is.
   */
  getVirtualProductPurchases(): PurchaseItem[] {
    const { memberCard } = this.logicObj
    return memberCard && this.getBuyAnnualMembership() ? [{ skuId: memberCard.skuId, quantity: 1 }] : []
  }

  /**
   * Replaces logicObj as a whole, so a card chosen before is no longer chosen afterwards; a caller
   * that wants to keep the choice must toggle again. A pre-sale gets UN_SHOW, any other or absent
   * order type SHOW_UN_SELECT.
   */
  handlePlusMemberDiscountInfo(reply: MemberDiscountReply, orderType?: number): PlusOfferInfo {
    const { plusDisCount, couponAmount, availableCoins, reduceAmount } = reply
    const skus = reply.skus ?? []
    // If the reply names several cards, the last one counts. None of them is listed as a gift.
    const memberCard = skus.filter(isCard).at(-1) ?? null
    const rights = [...(reply.memberShipPrivilegesBags ?? []), ...(reply.memberShipPrivileges ?? [])]
    const showMemberOpenCardStatus = orderType === checkoutOrderType.PRESALE ? UN_SHOW : SHOW_UN_SELECT
    this.logicObj = { couponDefId: reply.couponDefId ?? null, memberCard, showMemberOpenCardStatus }
    return {
      plusDisCount,
      couponAmount,
      availableCoins,
      reduceAmount,
      memberCardPrice: memberCard?.price ?? null,
      giftList: skus.filter((sku) => !isCard(sku)),
      rightsList: rights.map(({ icon, subscriptUrl, resourceMainName }) => ({ icon, subscriptUrl, resourceMainName })),
      showMemberOpenCardStatus
    }
  }

  /**
   * Only a real number passes, 0 included. The string '1', undefined and NaN all become NONE.
   */
  getIdentityParam(level: unknown) {
    return typeof level === 'number' && !Number.isNaN(level) ? level : NONE
  }
}
