/*
 * Keeps the observable state of an order at checkout, filled from three kinds of reply: the init,
 * a later preview, and the balance of a pre-sale. Init and balance store the order type and decide
 * on the address; a later preview does neither and relies on what an earlier reply stored. Amounts
 * of the init and of previews go through one shared path, which also works out how long they hold.
 * Texts and price lines come ready from the builders in previewTexts and are copied into the
 * fields here.
 */
import { action, observable, observableRef, observableStruct } from 'mobx'
import { productTypeConfig } from '../../../foundation/enums/ProductEnums'
import { serverNow } from '../../../foundation/util/serverNow'
import {
  balanceLines,
  type OrderSkuViewItem,
  orderLines,
  type PriceLines,
  preSaleDataOf,
  preSaleDaysOf,
  shortestReductionOf,
  skuViewsOf,
  sumText
} from './previewTexts'
import {
  type BalanceResult,
  type BaseInfo,
  type OrderPreviewReply,
  type PreviewBaseInfo,
  type PreviewResult,
  RESTRICTED_AREA
} from './records'

/**
 * The reply with its result known to be present. Callers must rule out a null result first,
 * because the methods here read it unchecked.
 */
type Answered = OrderPreviewReply & { result: PreviewResult }

/** The order as the order service last described it. The shop computes no amount of its own. */
export class PreviewedOrder {
  @observable accessor orderTypeEnum: number | undefined
  /** 1: a ZODA member. */
  @observable accessor userIdentity = -1
  /**
   * Compared by structure, so a preview that brings equal goods again notifies no observer. The
   * same holds for the price lines below.
   */
  @observableStruct accessor orderSkuList: OrderSkuViewItem[] = []
  @observable accessor hasPriceProtectService = false

  @observableStruct accessor orderPreviewInfo: PriceLines = {}
  @observableStruct accessor discountList: PriceLines = {}
  @observableStruct accessor giftGoodsDiscountList: PriceLines = {}
  @observable accessor baseInfoPaymentPrice = 0
  /**
   * Null until amounts have come, which keeps "not known yet" apart from a price of 0.
   */
  @observable accessor prodPrice: number | null = null
  @observable accessor actualCouponDiscount = '0.00'
  @observable accessor vipDiscount: number | null = null
  /** The coins that could be spent. One coin pays one yuan. */
  @observable accessor virtualCurrencyAmount = -1

  @observable accessor showAddress = false
  @observable accessor isVirtual = false
  @observable accessor addressDoc = ''
  /** The address lies where these goods aren't sold. */
  @observable accessor exceptionCode = false
  @observable accessor exceptionMsg: string | null = null

  @observable accessor delayDeliveryBeginTime: number | undefined
  @observable accessor delayDeliveryEndTime: number | undefined
  @observable accessor delayDeliverCurrentTime: number | undefined
  /**
   * Replaced as a whole and observed by reference: changing a property inside it would notify
   * nobody.
   */
  @observableRef accessor preSaleData = preSaleDataOf({})
  @observableRef accessor preSaleDays: ReturnType<typeof preSaleDaysOf> = null

  /** The server's time at the last preview. */
  @observable accessor serviceTime: number | undefined

  /**
   * These are plain fields, so a change to them alone redraws nothing.
   */
  orderCanSubmit = true
  submitTips = ''
  saler: unknown = null
  private pricesHoldUntil = Infinity

  /** A reduction that is part of the amounts has run out since they came. */
  get hasLapsed() {
    // Without a running reduction the limit is Infinity, and this stays false.
    return serverNow() >= this.pricesHoldUntil
  }

  /** An init without an address says nothing about the area, unless it reports a restriction. */
  @action showInit(reply: Answered, { hadAddress }: { hadAddress: boolean }) {
    const { baseInfo } = reply.result
    this.saler = reply.saler
    this.addressDoc = reply.result.addressDoc ?? ''
    this.showConditions(reply)
    if (hadAddress || reply.exceptionCode === RESTRICTED_AREA) this.showRestriction(reply)
    // A reply without base info leaves the goods, amounts and order type as they were.
    if (!baseInfo) return
    // Has to precede showAmounts, because handleSkuList decides on price protection by the stored
    // type.
    this.orderTypeEnum = baseInfo.orderTypeEnum
    this.handleAddressDisplay(baseInfo, reply.result.showAddress)
    this.showAmounts(baseInfo, { now: reply.now, withAnnualFee: false })
    this.preSaleData = preSaleDataOf(baseInfo, baseInfo.balanceAmount)
    this.preSaleDays = preSaleDaysOf(baseInfo, reply.now)
  }

  @action showPreview(reply: Answered) {
    this.orderCanSubmit = reply.submitAble === 1
    // An empty list joins to an empty text, so it gets the general message just as missing tips
    // do.
    this.submitTips = reply.tips?.join('\r\n') || '无法提交订单，请联系客服'
    this.serviceTime = reply.now
    this.showConditions(reply)
    this.showRestriction(reply)
    if (reply.result.baseInfo) this.showAmounts(reply.result.baseInfo, { now: reply.now, withAnnualFee: true })
  }

  @action showBalance({ baseInfo, showAddress, addressDoc }: BalanceResult) {
    this.orderTypeEnum = baseInfo.orderTypeEnum
    this.addressDoc = addressDoc ?? ''
    this.handleAddressDisplay(baseInfo, showAddress)
    this.handleSkuList(baseInfo, { isBalance: true })
    // The keys of balanceLines are field names of this class, so each assignment runs the
    // observable setter. Renaming a field means renaming the key there too.
    Object.assign(this, balanceLines(baseInfo))
    this.baseInfoPaymentPrice = Number(baseInfo.paymentPrice)
    this.actualCouponDiscount = sumText(baseInfo.deliveryFeeDiscount, baseInfo.couponDiscount)
    this.preSaleData = preSaleDataOf(baseInfo, baseInfo.estimateBalanceAmount)
  }

  private showConditions({ userIdentity, virtualCurrencyAmount, result }: Answered) {
    this.userIdentity = userIdentity ?? -1
    this.virtualCurrencyAmount = virtualCurrencyAmount ?? -1
    this.delayDeliveryBeginTime = result.delayBeginTime ?? undefined
    this.delayDeliveryEndTime = result.delayEndTime ?? undefined
    this.delayDeliverCurrentTime = result.delayDeliverTime ?? undefined
  }

  private showRestriction({ exceptionCode, exceptionMsg }: Answered) {
    // Any other code clears both fields, so a message that belongs to a different exception is not
    // kept.
    this.exceptionCode = exceptionCode === RESTRICTED_AREA
    this.exceptionMsg = this.exceptionCode ? (exceptionMsg ?? null) : null
  }

  private showAmounts(info: PreviewBaseInfo, { now, withAnnualFee }: { now?: number; withAnnualFee: boolean }) {
    this.handleSkuList(info, { isBalance: false })
    // The time left is measured from the reply's own time and then added to the present server
    // time. A reduction that ends at 10000 in a reply of 4000 has 6000 left; if serverNow() gives
    // 4050, the amounts hold until 10050. Without `now` nothing counts as running, and the limit
    // is Infinity.
    this.pricesHoldUntil = serverNow() + shortestReductionOf(this.orderSkuList, now)
    Object.assign(this, orderLines(info, { withAnnualFee }))
    this.prodPrice = info.prodPrice
    this.baseInfoPaymentPrice = Number(info.paymentPrice)
    // Number(null) would be 0, so a missing discount is kept as null.
    this.vipDiscount = info.vipDiscount == null ? null : Number(info.vipDiscount)
    this.actualCouponDiscount = sumText(info.discountDeliveryFee, info.couponDiscount)
  }

  private handleSkuList({ skuInfoList }: BaseInfo, { isBalance }: { isBalance: boolean }) {
    this.orderSkuList = skuViewsOf(skuInfoList ?? [], this.orderTypeEnum, isBalance)
    // Once true it stays true, even if later goods have no protection.
    this.hasPriceProtectService ||= this.orderSkuList.some((sku) => sku.priceProtectStatus !== undefined)
  }

  private handleAddressDisplay({ skuInfoList }: BaseInfo, virtualNeedsAddress = false) {
    // One virtual product shows the address only on the service's request; two products, virtual
    // or not, always show it. An empty list hides the address and leaves isVirtual as it was.
    const [first, ...others] = skuInfoList ?? []
    if (first) this.isVirtual = !others.length && first.type === productTypeConfig.VIRTUAL_PRODUCT
    this.showAddress = first !== undefined && (!this.isVirtual || virtualNeedsAddress)
  }
}
