/*
 * Works out what the product page shows of one SKU and what a press on the buy button leads to.
 * The constructor settles the pre-sale, the newcomer campaign, the view type and the stock once,
 * and the other methods read those instead of deciding again. `getUiObj` gathers the parts of the
 * page, while the purchase methods give the campaign, the validation and the next action. Facts
 * aren't updated in place: a newer reply means a new handler, which `getBuyNowBtn` can compare
 * with the one the shopper saw.
 */
import { CampaignTypeEnums } from '../../foundation/enums/CampaignTypeEnums'
import { productTypeConfig, virtualTypeConfig } from '../../foundation/enums/ProductEnums'
import { MathUtil } from '../../foundation/util/MathUtil'
import { readable } from '../../foundation/util/unreadable'
import type { SkuCampaignInfo } from '../records'
import { type PageViewType, pageViewType, preProductStatus } from '../tables'
import type {
  ActivityUiObj,
  BottomTipUiObj,
  ButtonConfig,
  PlusCardUiObj,
  PriceUiObj,
  PromotionUiObj,
  SizeDialogUiObj,
  SkuChoice,
  WelfareUiObj
} from '../viewModels'
import { campaignsOf, DetailsCampaignUtil, isOfType, NO_CAMPAIGN } from './DetailsCampaignUtil'
import { campaignLines, welfareLines } from './offers'
import {
  type BuyNowAction,
  decidePreSalePurchase,
  isPayable,
  type PreSale,
  preSaleButton,
  preSaleOf,
  preSalePrices,
  preSaleStock,
  toNewPhase,
  toSettlement
} from './preSale'
import { presentationOf } from './presentation'
import type { SkuFacts } from './product'

const { ORDINARY_GOODS, PRE_SALE_GOODS, STRAIGHT_DOWN_GOODS, NEW_PRICE_GOODS } = pageViewType

/** Below this the shopper is told how few are left. */
export const LOW_STOCK = 100

const campaignUtil = new DetailsCampaignUtil()

const firstPriceOf = (campaign?: SkuCampaignInfo) => campaign?.campaignDetails?.[0]?.price

/** One without a price would promise the goods for nothing. */
function newcomerCampaignOf({ product, sku }: SkuFacts) {
  // The negated comparison also turns away a missing price, because NaN isn't above 0.
  if (!product.minGiftSkuId || !(Number(product.minGiftPrice) > 0)) return undefined
  // If several campaigns qualify, the last one counts.
  return campaignsOf(sku).findLast(
    (campaign) => isOfType(campaign, CampaignTypeEnums.NEW_USER) && firstPriceOf(campaign) != null
  )
}

/** What the product page shows of one SKU to one shopper, and whether and how they can buy it. */
export class DetailsHandler {
  /** In whatever phase; `shownPreSale` only while there is something to pay. */
  readonly preSale?: PreSale
  /**
   * Found for whoever looks at the product. Whether the shopper is a newcomer is checked in
   * `getDetailViewType`.
   */
  readonly newcomerCampaign?: SkuCampaignInfo
  readonly detailsViewType: PageViewType
  readonly isVirtual: boolean
  readonly stock: number
  private readonly shownPreSale?: PreSale

  constructor(readonly facts: SkuFacts) {
    const { sku } = facts
    // The order matters from here on: the view type reads `shownPreSale` and `newcomerCampaign`,
    // and the stock reads `shownPreSale`. Computed earlier, it would miss them and take the SKU
    // for an ordinary one.
    this.preSale = preSaleOf(facts)
    this.shownPreSale = this.preSale && isPayable(this.preSale) ? this.preSale : undefined
    this.newcomerCampaign = newcomerCampaignOf(facts)
    this.detailsViewType = this.getDetailViewType()
    this.isVirtual = sku.type === productTypeConfig.VIRTUAL_PRODUCT
    this.stock = this.shownPreSale ? preSaleStock(this.shownPreSale, sku.stock) : sku.stock
  }

  /**
   * A payable pre-sale must allow coupons explicitly with 1. Otherwise only the newcomers' price
   * rules them out.
   */
  get allowCoupon() {
    if (this.shownPreSale) return this.shownPreSale.campaign.allowCoupon === 1
    return this.detailsViewType !== NEW_PRICE_GOODS
  }

  /** It has a pre-sale, even in a phase in which it shows like any other. */
  get isPreProduct() {
    return Boolean(this.preSale)
  }

  /** The pre-sale's own record is still to come. */
  get isFetchPreData() {
    return this.isPreProduct && !this.facts.preSaleInfo
  }

  /**
   * `presentationOf` gets the pre-sale's record only while there is something to pay, so its
   * pictures don't show in other phases.
   */
  getUiObj() {
    return {
      ...presentationOf(this.facts, this.shownPreSale?.info),
      priceUiObj: this.getPriceObj(),
      promotionUiObj: this.getPromotionUiObj(),
      activityUiObj: this.getCmps(),
      welfareUiObj: this.getWelfareDesc(),
      plusCardUiObj: this.getPlusCard(),
      sizeDialogUiObj: this.getSizeDialogUiObj(),
      buttonConfig: this.getButtonStatusByProduct(),
      bottomTipUiObj: this.getBottomTip()
    }
  }

  /**
   * The stock is the handler's, not the SKU's, so a payable pre-sale shows its own.
   */
  getSkuChoice(): SkuChoice {
    const { skuId, specification, specificationImg, price, salesNum } = this.facts.sku
    return { skuId, specification, specificationImg, price, salesNum, stock: this.stock }
  }

  /** What the coupon plan is asked about. */
  getCheckQueryPlanOptions(count: number) {
    const { sku, now } = this.facts
    const { oriPrice, balance, preferentialPrice } = this.getPriceObj()
    // Not for a coupon that is known already: the service might then name none.
    const attendReduce = this.detailsViewType === STRAIGHT_DOWN_GOODS && this.hasSpecialPrice
    // Once the special price has begun, the query carries the original price again. With 900
    // instead of 1000 from 10 on, a query at 5 carries 900 and one at 50 carries 1000.
    const isReducePrice = attendReduce && now < Number(sku.preferentialStartTime)
    const price = this.shownPreSale ? balance : isReducePrice ? preferentialPrice : oriPrice
    const shouldQuery = this.detailsViewType !== NEW_PRICE_GOODS
    return { shouldQuery, skuId: sku.skuId, count, price, attendReduce, isReducePrice }
  }

  /** Why this many can't be bought; empty if they can. */
  getPurchaseValidation(quantity: number) {
    // Written as a negation so that NaN from an unreadable input fails here like 0 does.
    if (!(quantity >= 1)) return '数量未输入或输入错误！'
    return this.stock < quantity ? '库存不足' : ''
  }

  /**
   * Follows the order of the view types: a payable pre-sale, then the newcomers' price, then the
   * best discount for the quantity. `NO_CAMPAIGN` becomes undefined, so callers don't pass -1 on
   * as an ID.
   */
  getCampaignId(quantity = 1) {
    if (this.shownPreSale) return this.shownPreSale.campaign.campaignId
    if (this.detailsViewType === NEW_PRICE_GOODS) return this.newcomerCampaign?.campaignId
    const { campaignId } = campaignUtil.getSpecialOffer(this.facts.sku, quantity)
    return campaignId === NO_CAMPAIGN ? undefined : campaignId
  }

  /** `shown` is the SKU as the shopper saw it at the press. A newer reply may have come since. */
  getBuyNowBtn(serviceTime: number | undefined, quantity: number, shown: DetailsHandler = this): BuyNowAction {
    const { DEPOSIT, END_DEPOSIT_WITHOUT_BALANCE } = preProductStatus
    const campaignId = this.getCampaignId(quantity)
    // The phase the shopper saw goes before the one known now. Without it, someone who saw a
    // deposit could be sent on at the full price.
    const { phase } = shown.preSale ?? this.preSale ?? {}
    // The service may have added or dropped the pre-sale since.
    if (!shown.preSale && phase === DEPOSIT) return toNewPhase(DEPOSIT)
    // Here the pre-sale has gone. Whoever saw its deposit phase is told that it is over, and
    // others buy normally.
    if (!this.preSale) return phase === DEPOSIT ? toNewPhase(END_DEPOSIT_WITHOUT_BALANCE) : toSettlement(campaignId)
    // Combines the newest record with the phase seen, so that the press time can show whether that
    // phase has passed.
    return decidePreSalePurchase({ ...this.preSale, phase }, serviceTime, campaignId)
  }

  /**
   * Needs both a member and a member's price. It then sets the special price aside, even if that
   * were lower.
   */
  private get paysMemberPrice() {
    return Boolean(this.facts.identity?.isPlus && this.facts.sku.plusPrice)
  }

  private get hasSpecialPrice() {
    return Boolean(this.facts.sku.preferentialPrice) && !this.paysMemberPrice
  }

  /** Pre-sale and newcomer prices allow no other offer beside them. */
  private get hasFixedPrice() {
    return this.detailsViewType === PRE_SALE_GOODS || this.detailsViewType === NEW_PRICE_GOODS
  }

  /**
   * Campaign prices are in hundredths, so 79990 becomes 799.9.
   */
  private get newPrice() {
    if (this.detailsViewType !== NEW_PRICE_GOODS) return undefined
    return MathUtil.divide(firstPriceOf(this.newcomerCampaign), 100)
  }

  /**
   * The order is the priority: a payable pre-sale, the newcomers' price, a coupon or special
   * price, then the plain price. A coupon alone is enough for the reduced view, even for a member.
   */
  private getDetailViewType() {
    const { identity, coupon } = this.facts
    if (this.shownPreSale) return PRE_SALE_GOODS
    if (this.newcomerCampaign && identity?.isNew) return NEW_PRICE_GOODS
    return coupon || this.hasSpecialPrice ? STRAIGHT_DOWN_GOODS : ORDINARY_GOODS
  }

  private getPriceObj(): PriceUiObj {
    const { product, sku, identity } = this.facts
    const plain = { oriPrice: sku.price, salesNum: sku.salesNum, serviceTime: product.timeStamp }
    if (this.shownPreSale) return { ...plain, startTime: product.timeStamp, ...preSalePrices(this.shownPreSale) }
    if (this.detailsViewType === NEW_PRICE_GOODS) return { ...plain, newPrice: this.newPrice }
    // This is false for an ordinary SKU, and spreading false adds nothing.
    const reduction = this.detailsViewType === STRAIGHT_DOWN_GOODS && this.getReduction()
    // While the shopper is unknown the member's price is left out.
    return { ...plain, plusPrice: identity && sku.plusPrice, ...reduction }
  }

  /** The countdown belongs to what decides the price: the special price, or the coupon. */
  private getReduction(): Partial<PriceUiObj> {
    const { sku, coupon } = this.facts
    const { preferentialPrice, preferentialDesc, preferentialStartTime, preferentialEndTime } = sku
    const special = preferentialPrice
      ? { preferentialPrice, preferentialDesc, startTime: preferentialStartTime, endTime: preferentialEndTime }
      : undefined
    // The coupon sets the countdown if there is no special price, if a member's price replaces
    // that, or if the two can't be combined. With a special price until 90 and a coupon until 2, a
    // combinable coupon leaves 90 and another one gives 2.
    const couponDecides = coupon && (!special || this.paysMemberPrice || !coupon.compatibleCoupon)
    const ofCoupon = couponDecides && { startTime: coupon.beginTime, endTime: coupon.endTime }
    // The coupon's times are spread last so that they replace those of the special price.
    return { countDownDesc: '距活动结束', ...special, ...ofCoupon }
  }

  private getPromotionUiObj(): PromotionUiObj {
    const { price, preferentialPrice, preferentialDesc, deductionPrice, plusType } = this.facts.sku
    const common = { price: Math.trunc(price), preferentialDesc, plusType, allowCoupon: this.allowCoupon }
    if (this.hasFixedPrice) return { ...common, deductionPrice: 0 }
    // The amount saved, for example 100 for 1000 reduced to 900.
    const reductPrice = preferentialPrice ? MathUtil.subtract(price, preferentialPrice) : undefined
    return { ...common, deductionPrice, reductPrice }
  }

  private getCmps(): ActivityUiObj {
    const { sku } = this.facts
    if (this.hasFixedPrice) return { isShow: false }
    return { isShow: true, cmps: campaignLines(sku), feedbackCoins: sku.feedbackCoins }
  }

  private getWelfareDesc(): WelfareUiObj {
    const { welfare = [], identity } = this.facts
    const welfareList = welfareLines(welfare, Boolean(identity?.isNew))
    // A payable pre-sale hides the list but still fills it. The newcomers' price, unlike
    // elsewhere, doesn't hide it.
    return { isShow: !this.shownPreSale && welfareList.length > 0, welfareList }
  }

  private getPlusCard(): PlusCardUiObj {
    const { plusCard, identity } = this.facts
    const { isVirtual } = this
    if (!plusCard) return { isVirtual, isShow: false }
    // A shopper not known yet counts as no member and is offered the card.
    return {
      isVirtual,
      isShow: !isVirtual && !identity?.isPlus,
      benefitsImgs: [...(plusCard.memberShipPrivilegesBags ?? []), ...(plusCard.memberShipPrivileges ?? [])],
      plusCardPrice: plusCard.plusPrice ?? 0,
      plusReduceAmount: plusCard.reduceAmount ?? 0
    }
  }

  private getSizeDialogUiObj(): SizeDialogUiObj {
    const { plusPrice, subType } = this.facts.sku
    // A member card can be neither bought nor put in the cart from here.
    const buyEnable = subType !== virtualTypeConfig.MEMBER_CARD
    return {
      newPrice: this.newPrice,
      plusPrice: this.hasFixedPrice ? undefined : plusPrice,
      addCartEnable: buyEnable && !this.shownPreSale,
      buyEnable,
      isShowAdd: !this.isVirtual && !this.shownPreSale
    }
  }

  private getButtonStatusByProduct(): ButtonConfig {
    const { sku, identity } = this.facts
    // Takes the handler's stock, so a pre-sale that has run out reads as sold out though the SKU
    // itself has pieces left.
    const { buttonText = '立即购买', disabledText } = campaignUtil.getStatus({ status: sku.status, stock: this.stock })
    const hasMemberOffer = Boolean(sku.plusPrice || sku.deductionPrice) && this.detailsViewType !== NEW_PRICE_GOODS
    // The button waits until the shopper is known. The pre-sale's fields come last and override
    // those above, which lets a balance be paid when the stock is 0.
    return {
      isShow: Boolean(identity),
      buttonText,
      disabledText,
      disabledAdd: Boolean(disabledText),
      disabledBuy: Boolean(disabledText),
      isShowAdd: !this.isVirtual && !this.shownPreSale,
      showPlusUI: Boolean(identity?.isPlus) && hasMemberOffer,
      totalOrder: 0,
      price: 0,
      preDec: '定金',
      ...(this.shownPreSale && preSaleButton(this.shownPreSale))
    }
  }

  private getBottomTip(): BottomTipUiObj {
    const { plusCard, identity } = this.facts
    const { stock } = this
    // Members have the saving already and fixed prices exclude it, so both give 0 and drop the
    // hint.
    const saving = this.hasFixedPrice || identity?.isPlus ? 0 : (plusCard?.reduceAmount ?? 0)
    const offers = [this.describeCoupon(), saving > 0 && '会员预计立减'].filter(Boolean).join(',')
    // Counts from 1 to 99 get the warning in front of the offers, such as '仅剩99件! '. At 0 the tip
    // is hidden altogether.
    const dec = (stock > 0 && stock < LOW_STOCK ? readable`仅剩${stock}件! ` : '') + offers
    return { isShowTip: stock > 0 && dec !== '', dec, reduceAmountDes: saving > 0 ? saving : undefined }
  }

  private describeCoupon() {
    const { coupon, preSaleInfo } = this.facts
    // A pre-sale record that forbids coupons silences this even in phases in which the SKU shows
    // like an ordinary one.
    if (!coupon?.couponAmount || this.hasFixedPrice || (preSaleInfo && !preSaleInfo.allowCoupon)) return ''
    const { couponAmount, satisfyAmount } = coupon
    // A minimum of 300 and an amount of 20 read '满300减20券'. A minimum of 0 or none gives the
    // wording without a threshold.
    return satisfyAmount
      ? readable`本商品可用满${satisfyAmount}减${couponAmount}券`
      : readable`本商品可用${couponAmount}无门槛`
  }
}

export type DetailsUiObj = ReturnType<DetailsHandler['getUiObj']>
