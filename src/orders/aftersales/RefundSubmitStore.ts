/*
 * Keeps one refund application from loading to sending. The subject's refundOrderId splits both
 * ends: with it, load reads the amount of that refund and submit puts a change; without it, load
 * gathers the items still open and submit posts their ids. Both loads finish in show or fail,
 * which end the loading state. In between, the goods status determines the reasons on offer, so it
 * has to be settled before a reason is chosen.
 */
import { action, actionBound, observable, observableRef } from 'mobx'
import { failureText } from '../../checkout/failureText'
import { appConf } from '../../foundation/bridge/appConf'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { type Outcome, outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { outcomeOfChange } from '../../foundation/stores/changes'
import type { Id } from '../../foundation/util/ids'
import { toYuan } from '../../foundation/util/money'
import { StringUtil } from '../../foundation/util/StringUtil'
import type { ChoiceItem } from '../../kit/modal/CheckBoxPickerDialog'
import { Toast } from '../../shell/overlay/Toast'
import { askUserCode, userCodeAtPress } from './askUserCode'
import { type RefundGoodsEntry, refundableOf } from './refundGoods'
import { checkRefundableGoods, RETURN } from './refundRecords'
import { fixedGoodsStatus, needsPicture, reasonsFor } from './refundRules'

export interface RefundSubject {
  orderCode?: string
  /** The refund that is being changed; none for a new application. */
  refundOrderId?: string
  /** For one line of the order. Without it the application is for all that can be refunded. */
  skuId?: Id
  userApplyServiceType: number
  orderStatus?: number | null
  orderTypeEnum?: number
}

/** The order's code is the one that the refund service holds, which need not be the shop's. */
export type MadeRefund = { code: string; orderCode?: string }

declare global {
  interface ApiResults {
    SUBMIT_REFUND_REQUEST: MadeRefund[] | null
    SUBMIT_RESETREFUND_REQUEST: { code: string } | null
  }
}

/** The service's words for this refusal are a whole sentence. */
const SELF_EXPLAINING = 915

/**
 * Without a reply the words come from the error, otherwise from the service. Code 915 with words
 * shows them alone; another code with the words "X" reads "提交失败，X", and without words the toast
 * advises contacting customer service.
 */
function sayRefused({ kind, code, desc, error }: Outcome<unknown>) {
  const words = kind === 'noReply' ? failureText(error) : desc
  Toast.show(code === SELF_EXPLAINING && words ? words : `提交失败，${words || '请联系客服'}`)
}

/** One application for a refund while it is filled in. */
export class RefundSubmitStore extends BaseStore {
  /**
   * True from the start, so that the still empty id list isn't taken for an order with nothing to
   * refund before the first load.
   */
  @observable accessor isLoading = true
  @observableRef accessor refundItem: RefundGoodsEntry[] = []
  /** In yuan. */
  @observable accessor totalRefundPrice = 0
  @observableRef accessor logisticsReasonObj: ChoiceItem | undefined
  @observableRef accessor refunReasonObj: ChoiceItem | undefined
  /**
   * Not observable, since it is read only when submit gathers the entries; typing therefore causes
   * no redraw through it.
   */
  private text = ''
  /**
   * Sent with a new application. It stays empty for a change, which is identified by its refund
   * code instead.
   */
  @observableRef private accessor vmOrderSkuItemIdList: Id[] = []

  constructor(private readonly subject: RefundSubject) {
    super()
  }

  /** The goods status where it needn't be asked for. */
  get goodsStatusKey() {
    return fixedGoodsStatus(this.subject.userApplyServiceType, this.subject.orderStatus)
  }

  private get goodsStatus() {
    // A fixed status wins over a chosen one. The picker's key becomes a number here, and undefined
    // means that nothing is settled yet, so a status of 0 would still count as chosen.
    return this.goodsStatusKey ?? (this.logisticsReasonObj && Number(this.logisticsReasonObj.key))
  }

  get reasons() {
    return reasonsFor(this.subject.orderStatus, this.goodsStatus)
  }

  /** All of it belongs to refunds by now. */
  get hasNothingToRefund() {
    // A change has to be excepted because loadAmount leaves the id list empty even when all is
    // well.
    return !this.isLoading && !this.subject.refundOrderId && this.vmOrderSkuItemIdList.length === 0
  }

  /** What the shopper has yet to choose. */
  get missing() {
    if (this.goodsStatus === undefined) return '请选择货物状态'
    return this.refunReasonObj ? undefined : '请选择原因'
  }

  @actionBound chooseGoodsStatus(status: ChoiceItem) {
    this.logisticsReasonObj = status
    // The reasons depend on the status, so the earlier reason might not be on the new list. It is
    // dropped even if the same status is picked again.
    this.refunReasonObj = undefined
  }

  @actionBound chooseReason(reason: ChoiceItem) {
    this.refunReasonObj = reason
  }

  readonly describe = (text: string) => {
    this.text = StringUtil.filterEmoji(text)
  }

  /**
   * Also serves as the retry, hence the reset of the loading state and the error. The action
   * covers only this synchronous part; what follows an await changes state through show and fail,
   * which are actions themselves.
   */
  @actionBound load() {
    const { refundOrderId } = this.subject
    this.isLoading = true
    this._cleanError()
    return refundOrderId ? this.loadAmount(refundOrderId) : this.loadGoods()
  }

  private async loadAmount(refundOrderId: string) {
    const address = ApiCatalog.USER_REFUND_DETAILS(await askUserCode(), refundOrderId)
    const { result, error } = await outcomeOf(httpClient.get(address))
    if (result) this.show({ goods: [], itemIds: [], amount: toYuan(result.refundShouldAmount) })
    else this.fail(error)
  }

  private async loadGoods() {
    const { orderCode = 0, orderTypeEnum } = this.subject
    const query = { orderCode, orderType: orderTypeEnum ?? 0 }
    const options = { modalLoading: true, check: checkRefundableGoods }
    const { kind, result, error } = await outcomeOf(httpClient.get(ApiCatalog.GRT_REFUNDORDER_LIST, query, options))
    if (result) return this.show(refundableOf(result, this.subject.skuId))
    // A TypeError gets the general advice instead of words about the connection, as does any reply
    // that came but brought no usable result.
    const isOnTheWay = kind === 'noReply' && !(error instanceof TypeError)
    Toast.show(`查看退款失败，${(isOnTheWay && failureText(error)) || '接口返回错误，请联系客服'}`)
    this.fail(error)
  }

  /**
   * Set in one action, so that no observer sees isLoading false while the ids are still the old
   * ones, which could flash the empty notice.
   */
  @action private show({ goods, itemIds, amount }: ReturnType<typeof refundableOf>) {
    this.refundItem = goods
    this.vmOrderSkuItemIdList = itemIds
    this.totalRefundPrice = amount
    this.isLoading = false
  }

  @action private fail(error: unknown) {
    this.isLoading = false
    // A reply may lack both result and error; the substitute text makes sure that a failure is
    // still passed on.
    this._handleError(error ?? 'no result')
  }

  /** Answers with the refunds that stand for it now, or with nothing after a failure that has been shown. */
  async submit(uploadPictures: () => Promise<Id[] | undefined> | undefined): Promise<MadeRefund[] | undefined> {
    if (this.missing) return void Toast.show(this.missing)
    const { userApplyServiceType, refundOrderId } = this.subject
    // The lines can still be pressed while the pictures are on their way.
    const entered = {
      refundReason: Number(this.refunReasonObj?.key),
      refundDescription: this.text,
      userApplyServiceType,
      userApplyGoodsStatus: this.goodsStatus
    }
    // Taken before the upload is awaited, so that a change goes out under the user who pressed
    // even if the sign-in changes meanwhile.
    const userCode = userCodeAtPress()
    const fileIds = await uploadPictures()
    // Undefined means a failed upload, which has been shown already. An empty array means that no
    // pictures were added and goes on to the proof check.
    if (!fileIds) return undefined
    const needsProof = userApplyServiceType === RETURN && needsPicture(entered.refundReason)
    if (needsProof && fileIds.length === 0) return void Toast.show('请上传凭证')
    const body = { ...entered, refundReasonImgTempFileIdList: fileIds }
    return refundOrderId ? this.change(userCode, refundOrderId, body) : this.create(body)
  }

  private async change(userCode: string, refundOrderId: string, body: object) {
    const address = ApiCatalog.SUBMIT_RESETREFUND_REQUEST(userCode, refundOrderId)
    const outcome = await outcomeOfChange('orders', httpClient.put(address, null, body))
    if (!outcome.ok) return void sayRefused(outcome)
    // Without a code in the reply the refund keeps the one it had.
    return [{ code: outcome.result?.code ?? refundOrderId }]
  }

  private async create(entered: object) {
    const { orderCode = 0 } = this.subject
    const { vmOrderSkuItemIdList } = this
    const body = { sourceChannel: appConf.sourceChannel, ...entered, vmOrderSkuItemIdList, orderCode }
    const outcome = await outcomeOfChange('orders', httpClient.post(ApiCatalog.SUBMIT_REFUND_REQUEST, null, body))
    if (!outcome.ok) return void sayRefused(outcome)
    // The request has succeeded even if no list came back. An empty array tells the page so,
    // whereas undefined would keep the form open.
    return Array.isArray(outcome.result) ? outcome.result : []
  }
}
