import { priceProtectStatus } from '../../../foundation/enums/ProductEnums'
import { Colors } from '../../../foundation/theme/Colors'
import { MathUtil } from '../../../foundation/util/MathUtil'
import { twoDecimals } from '../../../foundation/util/money'
import { DAY } from '../../../foundation/util/time'
import { timeText } from '../../../foundation/util/timeText'
import { readable } from '../../../foundation/util/unreadable'
import { checkoutOrderType } from '../../purchase'
import type { BaseInfo, OrderSku, PreviewBaseInfo, SkuInfo } from './records'

const { PRESALE, THIRD_CHARGE_ORDER, GROUP_BUY, SECKILL, BARGIN } = checkoutOrderType

/** Label and text, in the order in which they are drawn. A label without a text is left out. */
export type PriceLines = Record<string, string | false>

const yuan = (amount: number) => readable`¥${twoDecimals(amount)}`
/** An amount may arrive as a text. */
const fee = (amount = 0) => amount > 0 && yuan(amount)
const discount = (amount = 0) => amount > 0 && `-${fee(amount)}`
const delivery = (amount?: number) => fee(amount) || '免运费'

const minuteText = (time?: number | null) => timeText(time, 'YYYY.MM.DD hh:mm')
export const dayText = (time?: number | null) => timeText(time, 'YYYY-MM-DD')
export const sumText = (a?: number, b?: number) => twoDecimals(MathUtil.add(a ?? 0, b ?? 0))

export function orderLines(info: PreviewBaseInfo, { withAnnualFee }: { withAnnualFee: boolean }) {
  const isPreSale = info.orderTypeEnum === PRESALE
  const isThirdParty = info.orderTypeEnum === THIRD_CHARGE_ORDER
  return {
    orderPreviewInfo: {
      商品金额: !isThirdParty && fee(info.prodPrice),
      应付金额: isThirdParty && yuan(info.paymentPrice),
      运费: !isPreSale && delivery(info.deliveryFee),
      安装费: fee(info.installFee),
      会员年费: withAnnualFee && fee(info.annualMembershipFee)
    },
    discountList: {
      活动优惠: !isPreSale && !isThirdParty && discount(info.campaignDiscount),
      套购优惠: discount(info.packageDiscount)
    },
    giftGoodsDiscountList: { 赠品优惠: discount(info.giftGoodsDiscount) }
  }
}

export const balanceLines = (info: BaseInfo) => ({
  orderPreviewInfo: { 商品金额: fee(info.prodPrice), 运费: delivery(info.deliveryFee), 安装费: fee(info.installFee) },
  discountList: { 活动优惠: discount(info.campaignDiscount) },
  giftGoodsDiscountList: {}
})

export interface OrderSkuViewItem extends OrderSku {
  priceProtectTitle?: string
  priceProtectTitleColor?: string
  priceProtectTime?: string
  priceProtectDesc?: string
  /** Absent where the SKU has no price protection in this order. */
  priceProtectStatus?: number
}

type Protection = NonNullable<SkuInfo['priceProtectionInfo']>

function protectionTime({ priceProtectDays, priceProtectStartTime, priceProtectEndTime }: Protection) {
  if (priceProtectDays) return readable`支付后${priceProtectDays}天内有效`
  if (priceProtectStartTime && priceProtectEndTime)
    return `${minuteText(priceProtectStartTime)} - ${minuteText(priceProtectEndTime)}`
}

/** Bargains of any kind have no price protection, and a pre-sale gets it with the balance. */
export function skuViewsOf(skus: SkuInfo[], orderType: number | undefined, isBalance: boolean): OrderSkuViewItem[] {
  const isBargain = orderType === GROUP_BUY || orderType === SECKILL || orderType === BARGIN
  const isProtected = !isBargain && (orderType !== PRESALE || isBalance)
  return skus.map(({ priceProtectionInfo: protection, ...sku }) => {
    if (!protection || !isProtected) return sku
    const { status } = protection
    const isOpen = status === priceProtectStatus.WAIT_WORK || status === priceProtectStatus.WORKING
    return {
      ...sku,
      ...(isOpen && {
        priceProtectTitle: '价保期内商品降价，可申请补偿差价',
        priceProtectTitleColor: Colors.text.titleGray
      }),
      priceProtectTime: protectionTime(protection),
      priceProtectStatus: status,
      priceProtectDesc: protection.priceProtectDesc
    }
  })
}

/** How long all running reductions of these goods still last, in milliseconds from the server's `now`. */
export function shortestReductionOf(skus: OrderSku[], now = Infinity) {
  const left = skus.map((sku) => (sku.preferentialDiscount ? Number(sku.preferentialEndTime) - now : 0))
  return Math.min(...left.filter((time) => time > 0))
}

export const preSaleDataOf = (info: Partial<BaseInfo>, balanceAmount = 0) => ({
  campaignDiscount: info.campaignDiscount ?? 0,
  depositAmount: info.depositAmount ?? 0,
  balanceAmount,
  balancePayStartTime: minuteText(info.balancePayStartTime),
  balancePayEndTime: minuteText(info.balancePayEndTime)
})

export type PreSaleData = ReturnType<typeof preSaleDataOf>

/** A pre-sale can be sent from two days after its balance is due until 30 days from now. Null where that leaves no day. */
export function preSaleDaysOf({ orderTypeEnum, balancePayEndTime }: BaseInfo, now?: number) {
  if (orderTypeEnum !== PRESALE || !now || !balancePayEndTime) return null
  const [first, last] = [balancePayEndTime + 2 * DAY, now + 30 * DAY]
  return last > first ? { preSaleStartDate: dayText(first), preSaleEndDate: dayText(last) } : null
}
