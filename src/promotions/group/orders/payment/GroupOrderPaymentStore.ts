/*
 * Loads one order and keeps it in three parts for the payment page: the record, its products and
 * the texts of its amounts. Before the first load the products and amounts hold placeholders, so
 * the page has its full layout. A reply is checked and its amounts are worked out before anything
 * is stored.
 */
import { observableRef } from 'mobx'
import { ApiCatalog } from '../../../../foundation/net/ApiCatalog'
import { checkRecord } from '../../../../foundation/net/checks'
import { httpClient } from '../../../../foundation/net/httpClient'
import { outcomeOf } from '../../../../foundation/net/outcome'
import type { RequestOptions } from '../../../../foundation/types'
import { MathUtil } from '../../../../foundation/util/MathUtil'
import { twoDecimals } from '../../../../foundation/util/money'
import { readable } from '../../../../foundation/util/unreadable'
import type { OrderRecord } from '../../../../orders/orderRecords'
import { GroupReplyStore } from '../../GroupReplyStore'
import type { ShownSku } from '../orderRows'

const UNKNOWN = '--'

/**
 * Takes the texts by position, so amountRowsOf must list them in this order. Called without an
 * argument, it gives each label the placeholder.
 */
const amountRows = ([count, deliveryFee, goods, discount, payment]: string[] = []) => ({
  '商品件数：': count ?? UNKNOWN,
  '运费/安装费：': deliveryFee ?? UNKNOWN,
  '订单合计：': goods ?? UNKNOWN,
  '优惠金额：': discount ?? UNKNOWN,
  '实际支付：': payment ?? UNKNOWN
})

/** Also of amounts that arrive as texts. */
const sum = (values: number[]) => values.reduce((total, value) => MathUtil.add(total, value), 0)

/** Throws at an order that lacks its lines or one of its amounts. */
export function amountRowsOf({ skuInfoList, deliveryFee, discount, paymentPrice }: Partial<OrderRecord>) {
  // Comparing with == null catches null and undefined but lets 0 pass, so free delivery or no
  // discount is a valid amount.
  if (!skuInfoList || deliveryFee == null || discount == null || paymentPrice == null)
    throw new TypeError('The order lacks its lines or an amount')
  // Count and total are added up over the lines: quantities of 2 and 1 give 3 pieces. Delivery
  // fee, discount and payment are taken from the order as they are.
  return amountRows([
    readable`x ${sum(skuInfoList.map(({ quantity }) => quantity))}件`,
    readable`+ ¥${twoDecimals(deliveryFee)}`,
    readable`¥${twoDecimals(sum(skuInfoList.map(({ sumPrice }) => sumPrice)))}`,
    readable`- ¥${twoDecimals(discount)}`,
    readable`¥${twoDecimals(paymentPrice)}`
  ])
}

export class GroupOrderPaymentStore extends GroupReplyStore {
  @observableRef accessor order: OrderRecord | null = null
  /**
   * One made-up product, so that a row is drawn before the reply.
   */
  @observableRef accessor orderSkuList: ShownSku[] = [
    { name: UNKNOWN, imgUrl: '', specifications: [UNKNOWN], originalPrice: 0, quantity: 1 }
  ]
  @observableRef accessor orderPreviewInfo = amountRows()

  get orderAddress() {
    // Renames the order's fields to those of the address block. Without an order there is no
    // address, and the page leaves the block out.
    if (!this.order) return null
    const { linkmanName: name, linkmanPhone: phone, address, division: divisionCode, fullDivisionName } = this.order
    return { name, phone, address, divisionCode, fullDivisionName }
  }

  async fetchList(orderCode: string, options?: RequestOptions) {
    // A call during a running load sends nothing and gives false.
    if (this.isLoading) return false
    return this.load(
      outcomeOf(httpClient.get(ApiCatalog.ORDER_DETAIL(orderCode), null, { check: checkRecord, ...options })),
      ({ result }) => {
        if (!result?.baseInfo) throw new TypeError('No order')
        // May throw, so it comes before the order is replaced. The three fields then keep their
        // earlier values and still belong together.
        this.orderPreviewInfo = amountRowsOf(result.baseInfo)
        this.order = result.baseInfo
        this.orderSkuList = result.baseInfo.skuInfoList ?? []
      },
      options
    )
  }
}
