/*
 * Holds the state of a return shipment form, loads the carriers and sends the finished form.
 * Getters derive the dialog options, the phone to show and whether the required fields are filled.
 * submit checks the formats, builds the body, sends it and answers with a code that the caller can
 * navigate by; undefined means that it went no further.
 */
import { action, actionBound, observable, observableRef } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkRecords } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { outcomeOfChange } from '../../foundation/stores/changes'
import { FormCheckUtil } from '../../foundation/util/FormCheckUtil'
import type { Id } from '../../foundation/util/ids'
import { StringUtil } from '../../foundation/util/StringUtil'
import type { ChoiceItem } from '../../kit/modal/CheckBoxPickerDialog'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { addressStore } from '../address/addressStore'
import { askUserCode, userCodeAtPress } from './askUserCode'
import { type ExpressCompanyRecord, expressInfoOf, type RefundExpressInfo } from './returnShipment'

declare global {
  interface ApiResults {
    GET_EXPRESS: ExpressCompanyRecord[] | null
    POST_REFUND_EXPRESS_INFO: { code: string } | null
  }
}

/** How the goods of one refund go back, while it is filled in. */
export class RefundLogisticsStore extends BaseStore {
  @observableRef accessor expressList: ExpressCompanyRecord[] = []
  @observableRef accessor selectedExpress: ChoiceItem | undefined
  @observable accessor logisticsCode = ''
  /**
   * Undefined means that nothing has been typed yet, while an empty string means that the user has
   * cleared the field.
   */
  @observable private accessor typedPhone: string | undefined
  /**
   * Not observable, as no getter here reads it and the remark field keeps its own text.
   */
  private desc = ''

  get expressDialogList(): ChoiceItem[] {
    return this.expressList.map(({ id, deliveryCompany }) => ({ key: id, value: deliveryCompany }))
  }

  /** The shopper's own number until they type another, or none. */
  get phone() {
    // The ?? lets a cleared field stay empty, where || would bring the suggested number back at
    // once. Inside the brackets || is right, since an empty mobile should give way to the phone of
    // the default address.
    return this.typedPhone ?? (loginStore.userInfo?.mobile || addressStore.defaultAddress?.phone || '')
  }

  get isComplete() {
    return Boolean(this.logisticsCode && this.phone && this.selectedExpress)
  }

  async fetchExpressList() {
    const query = { userCode: await askUserCode() }
    const call = httpClient.get(ApiCatalog.GET_EXPRESS, query, { check: checkRecords })
    const { ok, result, error } = await outcomeOf(call)
    if (ok) this.offer(result)
    else this._handleError(error)
  }

  @action private offer(companies: ExpressCompanyRecord[] | null) {
    this._cleanError()
    // An empty answer keeps the companies that are already there, so a repeated fetch cannot take
    // the options away.
    if (companies?.length) this.expressList = companies
  }

  @actionBound updateLogisticsCode(text: string) {
    this.logisticsCode = text
  }

  @actionBound updatePhone(text: string) {
    this.typedPhone = text
  }

  readonly updateDesc = (text: string) => {
    this.desc = StringUtil.filterEmoji(text)
  }

  @action updateSelectedExpress(companyId: Id) {
    // A key that matches no company leaves the earlier choice in place. The comparison is strict,
    // so the id has to be of the type that the list carries.
    this.selectedExpress = this.expressDialogList.find(({ key }) => key === companyId) ?? this.selectedExpress
  }

  /** Answers with the refund's code, or with nothing after a fault that has been shown. */
  async submit(serviceOrderCode: string, lineIds: Id[], pictureIds: Id[]) {
    const userCode = userCodeAtPress()
    // Read once before the request, so edits made while it is under way do not change what is
    // sent.
    const { phone, logisticsCode: waybill, desc, selectedExpress } = this
    if (!FormCheckUtil.isPhoneValidate(phone, null, true)) return undefined
    if (!FormCheckUtil.isNumAndChar(waybill, null, true)) return void myAlert('请输出正确的物流单号')
    const company = { companyId: selectedExpress?.key, companyName: selectedExpress?.value }
    const shipment = expressInfoOf({ ...company, lineIds, waybill, phone, desc, pictureIds })
    const body: RefundExpressInfo = { userCode, serviceOrderCode, ...shipment }
    const address = ApiCatalog.POST_REFUND_EXPRESS_INFO(userCode, serviceOrderCode)
    const { ok, result, error } = await outcomeOfChange('orders', httpClient.put(address, null, body))
    // Returns undefined, which the caller takes as no code, so it does not navigate.
    if (!ok) return void this._handleError(error)
    this._cleanError()
    Toast.show('操作成功！')
    // A successful answer may carry no result. The code that was passed in then stands in, so that
    // success still yields a code.
    return result?.code ?? serviceOrderCode
  }
}
