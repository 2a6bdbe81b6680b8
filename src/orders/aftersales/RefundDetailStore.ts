/*
 * Loads one refund by its code and derives from it what a detail view shows: state, goods,
 * amounts, end time and labelled facts. fetchData keeps the code at once, asks for the user code
 * and then for the record, and hands a result to show. That puts it into the one reference which
 * the computed getters read, directly or through each other. Until a first result is there they
 * fall back to an unknown state, no goods and an amount of 0.
 */
import { action, computed, observable, observableRef } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { noteState } from '../../foundation/stores/changes'
import { latestGuard } from '../../foundation/stores/latest'
import { toYuan, twoDecimals } from '../../foundation/util/money'
import { TimeFormatter } from '../../foundation/util/TimeFormatter'
import { readable } from '../../foundation/util/unreadable'
import { askUserCode } from './askUserCode'
import { goodsEntryOf, totalCountOf } from './refundGoods'
import { checkRefund, dealPhases, linesOf, RETURN, type RefundRecord, serviceTypeOf } from './refundRecords'
import { refundItemStatus, unknownState } from './refundStates'
import { skuImgStore } from './skuImgStore'

const PAID = 5

const timeText = (time?: number) => (time ? TimeFormatter.stringify(time) : undefined)

/** One refund, and what its detail shows of it. */
export class RefundDetailStore extends BaseStore {
  @observableRef accessor refund: RefundRecord | undefined
  /** The code that was asked for. */
  @observable accessor refundOrderCode = ''

  private readonly begin = latestGuard()

  @action async fetchData(code: string) {
    // Taken before the first await, so that calls count in the order they were made and a late
    // answer to an older one is dropped below.
    const isLatest = this.begin()
    this.refundOrderCode = code
    const address = ApiCatalog.USER_REFUND_DETAILS(await askUserCode(), code)
    const { result, error } = await outcomeOf(httpClient.get(address, null, { check: checkRefund }))
    if (!isLatest()) return
    if (result) this.show(result)
    else this._handleError(error ?? 'no result')
  }

  /**
   * An action of its own, since fetchData calls it after an await, where its own action no longer
   * covers changes to observables.
   */
  @action private show(refund: RefundRecord) {
    this._cleanError()
    this.refund = refund
    noteState('orders', refund.code, refund.dealPhase)
    skuImgStore.requestSkuImg(linesOf(refund).map(({ skuId }) => skuId))
  }

  @computed get state() {
    return this.refund ? refundItemStatus(this.refund) : unknownState
  }

  @computed get goods() {
    return this.refund ? linesOf(this.refund).map(goodsEntryOf) : []
  }

  /** In fen. */
  @computed get totalRefundPrice() {
    // Zero falls through like a missing value: a serviceTotalFree of 0 with a refundShouldAmount
    // of 1250 gives 1250.
    return this.refund?.serviceTotalFree || this.refund?.refundShouldAmount || 0
  }

  @computed get amountText() {
    return twoDecimals(toYuan(this.totalRefundPrice))
  }

  @computed get showTotalRefundPrice() {
    return this.refund?.dealPhase === dealPhases.REFUNDED || this.refund?.refundPayStatus === PAID
  }

  /** When it was paid or closed, if it was and the service says when. */
  @computed get endTime() {
    if (this.state.succeedImage) return timeText(this.refund?.refundSucPaytime)
    return this.state.closeRefund ? timeText(this.refund?.cancelTime) : undefined
  }

  /** The facts that there are, under their labels. */
  @computed get refundOrderInfo() {
    const { refund } = this
    const facts = Object.entries({
      '退款原因：': refund?.refundReasonDesc || '无',
      '退款金额：': readable`¥${this.amountText}`,
      '申请件数：': refund && serviceTypeOf(refund) === RETURN ? totalCountOf(this.goods) : undefined,
      '退款时间: ': timeText(refund?.createdTime),
      '退款编号：': this.refundOrderCode
    })
    // Facts without a value get no row, and neither does a count of 0. The others keep the order
    // written above, as a Map iterates in the order of insertion.
    return new Map(facts.filter(([, value]) => value))
  }
}
