/*
 * Leads from the order detail to a new refund, to existing refunds and to online service. A
 * refund, for one line or the whole order, goes through `apply`, which asks the service for
 * permission and then opens the choice of refund type. Everything is read from the
 * `OrderDetailStore` at the time of the tap. After waiting for a reply, the code goes on to
 * another page only if the order's screen is still on top.
 */
import { failureText } from '../../checkout/failureText'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { refundSupportType } from '../../foundation/enums/RefundEnums'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkRecords } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { sameId } from '../../foundation/util/ids'
import { ask } from '../../kit/modal/ask'
import { orderStaffGroupId } from '../../settings'
import { Toast } from '../../shell/overlay/Toast'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { askUserCode } from '../aftersales/askUserCode'
import { filterBy } from '../aftersales/RefundListStore'
import { checkRefund, linesOf, type RefundPage } from '../aftersales/refundRecords'
import { joinSpecs } from '../core/joinSpecs'
import { hostTakesCard } from '../core/serviceCard'
import type { OrderSkuRecord } from '../orderRecords'
import type { OrderDetailStore } from './OrderDetailStore'

declare global {
  // Adds the type of this reply to the shared table of results; null counts as a refusal in
  // `refundValidate`.
  interface ApiResults {
    REFUND_VALIDATE: boolean | null
  }
}

/**
 * Renames a line's fields to what the refund pages take. Specifications 红 and 大 become the one
 * text `红 大 `, given both as `attrs` and as a list of one.
 */
function refundLineOf({ skuId, name, imgUrl, specifications, quantity, type }: OrderSkuRecord) {
  const attrs = joinSpecs(specifications)
  return {
    skuId,
    skuName: name,
    img: imgUrl,
    productUrl: imgUrl,
    attrs,
    specification: [attrs],
    quantity,
    orderState: type
  }
}

/**
 * A missing list passes as an empty one.
 */
function check({ list }: RefundPage) {
  checkRecords(list ?? [])
  list?.forEach(checkRefund)
}

/** The ways from an order to its refunds and to the customer service. */
export class AfterSalesEntry {
  constructor(private readonly store: OrderDetailStore) {}

  readonly onlineService = () => {
    const { order, orderSkuList, equalitySkuList } = this.store
    // The service is shown one line of the order, the first; an order with only `equalitySkuList`
    // lines uses the first of those.
    const line = orderSkuList[0] ?? equalitySkuList[0]
    if (!line) return Toast.show('订单异常')
    const note = String(order.baseInfo?.orderCode)
    // Sent along only where `hostTakesCard` agrees. Otherwise the service opens with just the
    // line's type and the staff group.
    const card = { note, thumbImageUrl: line.imgUrl, title: line.name, actionID: '102005' }
    NativeInterface.openQYOrderDetails({
      orderState: String(line.type),
      staffGroupId: orderStaffGroupId,
      ...(hostTakesCard(note) && card)
    })
  }

  /** For one line. */
  async refund(line: OrderSkuRecord) {
    // `skuId` goes along only for a single line; `refundAction` leaves it out.
    if (this.store.order.refundSupport !== refundSupportType.NOT_ALLOWED)
      return this.apply([line], { skuId: line.skuId })
    const reason = '该订单已超过可申请售后的时间，\n您可联系在线客服协商处理'
    if (await ask(reason, { title: '无法申请售后', yes: '联系客服' })) this.onlineService()
  }

  /** For the whole order. Only the service decides whether it is too late for that. */
  readonly refundAction = () => this.apply(this.store.orderSkuList, {})

  /** Opens the line's refund, or the order's refunds where it has not exactly one. */
  readonly goCheckRefund = oneAtATime(async (orderCode: string, skuId: number) => {
    // Only the first 20 refunds of the order are searched for the line.
    const query = { pageNum: 1, pageSize: 20, ...filterBy(orderCode) }
    const address = ApiCatalog.USER_REFUND_LIST(await askUserCode())
    const { kind, result, error } = await outcomeOf(httpClient.get(address, query, { check }))
    // The reason for the failure is given only when there was no reply; other failures get the
    // general text.
    if (!result)
      return Toast.show(`查看退款失败，${(kind === 'noReply' && failureText(error)) || '接口返回错误，请联系客服'}`)
    // Two codes are enough to tell one match from several. With one match its refund opens; with
    // none or two the list does. An item is matched by `orderSkuId` if it has one, otherwise by
    // `skuId`.
    const [refundOrderId, another] = (result.list ?? []).flatMap((refund) =>
      linesOf(refund)
        .filter((item) => sameId(item.orderSkuId || item.skuId, skuId))
        .map(() => refund.code)
    )
    if (!this.store.isOnTop()) return
    if (refundOrderId && !another) NavigationHelper.open('RefundDetailPage', { refundOrderId })
    else NavigationHelper.open('RefundListPage', { orderCode })
  })

  /**
   * Both `refund` and `refundAction` run through this one wrapped function. It may stand below
   * them because they look it up only when called.
   */
  private readonly apply = oneAtATime(async (lines: OrderSkuRecord[], more: { skuId?: number }) => {
    const { orderCode = '', displayStatus: orderStatus, orderTypeEnum } = this.store.order.baseInfo ?? {}
    // Returns without a word, because `refundValidate` has already shown its message. The check
    // for the top screen has to follow the wait.
    if (!(await this.refundValidate(orderCode)) || !this.store.isOnTop()) return
    const item = {
      orderCode,
      orderDetailCode: orderCode,
      orderStatus,
      orderTypeEnum,
      ...more,
      skuList: lines.map(refundLineOf)
    }
    NavigationHelper.open('RefundTypeSelectPage', { item })
  })

  /**
   * Gives true only for a truthy reply. No reply and a clear refusal have different messages, so
   * the shopper can tell a failed request from an order that doesn't qualify.
   */
  private async refundValidate(orderCode: string) {
    const { ok, kind, result } = await outcomeOf(httpClient.get(ApiCatalog.REFUND_VALIDATE, { orderCode }))
    if (kind === 'noReply') Toast.show('申请售后失败')
    else if (ok && !result) Toast.show('该订单不符合申请退款条件')
    return Boolean(result)
  }
}
