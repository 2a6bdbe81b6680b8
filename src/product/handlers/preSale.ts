import { CampaignTypeEnums } from '../../foundation/enums/CampaignTypeEnums'
import { toYuan } from '../../foundation/util/money'
import { timeText } from '../../foundation/util/timeText'
import type { PreSaleInfo, SkuCampaignInfo } from '../records'
import {
  buyNowActionBtn,
  buyNowBtn,
  buyNowRefreshDec,
  OrderGoodsPaymentStatus,
  PreCountdownDec,
  type PreProductStatus,
  preProductStatus
} from '../tables'
import type { PriceUiObj } from '../viewModels'
import { campaignsOf, isOfType } from './DetailsCampaignUtil'
import type { SkuFacts } from './product'

const { ORDINARY_GOODS, DEPOSIT, END_DEPOSIT_WITHOUT_BALANCE, BALANCE, END_BALANCE } = preProductStatus
const { REFRESH, JUMP_PAGE, ERROR_STATUS } = buyNowActionBtn

/** A SKU's pre-sale as it stood when the services last answered. */
export interface PreSale {
  campaign: SkuCampaignInfo
  /** None at the very instant between two phases. */
  phase?: PreProductStatus
  /** None until it has been fetched. */
  info?: PreSaleInfo
  /** The last request for it has failed. */
  isInfoMissed?: boolean
}

export interface BuyMessage {
  desc: string
  btnDesc: string
}

export interface BuyNowAction {
  actionType: (typeof buyNowActionBtn)[keyof typeof buyNowActionBtn]
  actionID?: number
  campaignId?: number
  message?: BuyMessage
  /** The order whose balance is to be paid. */
  orderCode?: string
  /** The tab of the order list. */
  index?: number
}

type Bounds = [depositFrom?: number, depositUntil?: number, balanceFrom?: number, balanceUntil?: number]

function phaseAt(time: number, bounds: Bounds): PreProductStatus | undefined {
  const [depositFrom, depositUntil, balanceFrom, balanceUntil] = bounds
  const isBetween = (from?: number, until?: number) => Number(from) < time && time < Number(until)
  if (isBetween(-Infinity, depositFrom)) return ORDINARY_GOODS
  if (isBetween(depositFrom, depositUntil)) return DEPOSIT
  if (isBetween(depositUntil, balanceFrom)) return END_DEPOSIT_WITHOUT_BALANCE
  if (isBetween(balanceFrom, balanceUntil)) return BALANCE
  return isBetween(balanceUntil, Infinity) ? END_BALANCE : undefined
}

/** Of several pre-sales, the one that begins first counts. */
export function preSaleOf({ sku, now, preSaleInfo: info, isPreSaleMissed }: SkuFacts): PreSale | undefined {
  const [campaign] = campaignsOf(sku)
    .filter((one) => isOfType(one, CampaignTypeEnums.PRE_SALE))
    .sort((a, b) => (a.beginTimeTs ?? 0) - (b.beginTimeTs ?? 0))
  if (!campaign) return undefined
  const { prePayBeginTimeTs, prePayEndTimeTs, finalPayBeginTimeTs, finalPayEndTimeTs } = campaign
  const phase = phaseAt(now, [prePayBeginTimeTs, prePayEndTimeTs, finalPayBeginTimeTs, finalPayEndTimeTs])
  return { campaign, phase, info, isInfoMissed: isPreSaleMissed }
}

const openBalances = (info?: PreSaleInfo) => Number.parseInt(String(info?.waitPayBalanceOrderCount), 10) || 0

/** Whether this shopper has a deposit or a balance to pay. Otherwise the SKU shows like any other. */
export const isPayable = ({ phase, info }: PreSale) =>
  phase === DEPOSIT || (phase === BALANCE && openBalances(info) > 0)

/** Deposits have a stock of their own, and a balance can be paid whatever is left. */
export function preSaleStock({ phase, info }: PreSale, stock: number) {
  if (!info) return stock
  return phase === DEPOSIT ? info.campaignStock : Math.max(stock || 0, 1)
}

export function preSalePrices({ campaign, phase, info }: PreSale): Partial<PriceUiObj> {
  return {
    deposit: info ? info.deposit : toYuan(campaign.deposit),
    balance: info?.balance,
    promotion: info ? info.promotion : toYuan(campaign.discount),
    preRules: info?.desc,
    endTime: phase === DEPOSIT ? campaign.prePayEndTimeTs : campaign.finalPayEndTimeTs,
    countDownDesc: phase === undefined ? undefined : PreCountdownDec[phase],
    preStartTime: timeText(campaign.finalPayBeginTimeTs, 'MM-DD hh:mm'),
    preEndTime: timeText(campaign.finalPayEndTimeTs, 'MM-DD hh:mm')
  }
}

/** The bar waits for the pre-sale's record, unless that doesn't come: the press then asks again. */
export function preSaleButton({ campaign, phase, info, isInfoMissed }: PreSale) {
  if (!info && !isInfoMissed) return { isShow: false }
  if (!info) return { totalOrder: undefined, buttonText: '立即预定', price: toYuan(campaign.deposit) }
  const totalOrder = info.totalOrder || 0
  return phase === BALANCE
    ? { totalOrder, buttonText: '立即支付', preDec: '尾款', price: info.balance || 0 }
    : { totalOrder, buttonText: '立即预定', preDec: '定金', price: info.deposit || 0 }
}

const messageOfNewPhase: Partial<Record<PreProductStatus, BuyMessage>> = {
  [DEPOSIT]: buyNowRefreshDec.NOTSTART,
  [END_DEPOSIT_WITHOUT_BALANCE]: buyNowRefreshDec.BALANCE_START,
  [BALANCE]: buyNowRefreshDec.BALANCE_START,
  [END_BALANCE]: buyNowRefreshDec.BALANCE_END
}

const refusal = (desc: string): BuyNowAction => ({ actionType: ERROR_STATUS, message: { desc, btnDesc: '我知道了' } })

/** The phase on show is over: the shopper reads what has come in its place, and the product is loaded again. */
export const toNewPhase = (now?: PreProductStatus): BuyNowAction => ({
  actionType: REFRESH,
  actionID: buyNowBtn.ORDER_CONFIRMATION,
  message: now === undefined ? undefined : messageOfNewPhase[now]
})

export const toSettlement = (campaignId?: number): BuyNowAction => ({
  actionType: JUMP_PAGE,
  actionID: buyNowBtn.ORDER_CONFIRMATION,
  campaignId
})

function toBalance(info: PreSaleInfo, campaignId?: number): BuyNowAction {
  const open = openBalances(info)
  if (open === 0) return toSettlement()
  // The list also names the shopper's reservations that are paid in full.
  const { HAVE_TO_PAY_DEPOSIT } = OrderGoodsPaymentStatus
  const due = info.participantPreSaleList?.find(({ status }) => status === HAVE_TO_PAY_DEPOSIT)
  if (open === 1 && due?.orderCode) return { ...toSettlement(campaignId), orderCode: due.orderCode }
  return { actionType: JUMP_PAGE, actionID: buyNowBtn.ORDER_LIST, campaignId, index: 1 }
}

/** No timer moves the page on, so the phase on show is compared with the service's time at the press. */
export function decidePreSalePurchase(
  { phase, info, isInfoMissed }: PreSale,
  serviceTime?: number,
  campaignId?: number
): BuyNowAction {
  if (!info || isInfoMissed) return refusal('活动异常，请联系客服')
  if (!serviceTime) return refusal('服务器异常，请联系客服')
  const now = phaseAt(serviceTime, [info.depositST, info.depositET, info.balanceST, info.balanceET])
  if (now !== phase) return toNewPhase(now)
  if (now === undefined) return { actionType: JUMP_PAGE }
  return now === BALANCE ? toBalance(info, campaignId) : toSettlement(campaignId)
}
