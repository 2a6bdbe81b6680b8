import { action, actionBound, observable } from 'mobx'
import { appConf } from '../../foundation/bridge/appConf'
import { MathUtil } from '../../foundation/util/MathUtil'
import { readable } from '../../foundation/util/unreadable'
import { VerifyUtil } from '../../foundation/util/VerifyUtil'
import { Toast } from '../../shell/overlay/Toast'
import type { PriceProtectApplyRequest } from './applications'

export interface PriceProtectFormParams {
  skuId: number
  skuName: string
  imgUrl: string
  /** Yuan, for one piece. */
  paymentPrice: number
  quantity: number
  /** The order detail passes it along; the form reckons by the piece. */
  sumPrice?: number
  orderCode: string
  remark?: string
  receiptAccount?: string
  receiptAccountName?: string
}

export const NO_PICTURE = '需上传至少一张真实截图'

const RESET_DELAY = 300
const TO_ALIPAY = 21

/** What stays in the price field of an entry: a price with two decimals at most, the beginning of one, or nothing. */
export function normalisePrice(text: string) {
  if (Number(text) < 0) return ''
  const [whole = '', decimals] = text.replace(/[^\d.]/g, '').split('.')
  const kept = decimals === undefined ? whole : `${whole}.${decimals.slice(0, 2)}`
  return Number(kept) > 0 || /^0(\.0?)?$/.test(kept) ? kept : ''
}

/** An application for a difference while it is being filled in. */
export class PriceProtectForm {
  /** The price that one piece has now, as it stands in the field. Without a value until it is fetched or entered. */
  @observable accessor applyAmount: string | undefined
  @observable accessor receiptAccount: string
  @observable accessor receiptAccountName: string
  @observable accessor remark: string
  @observable accessor uploadImgLength = 0

  private resetTimer?: ReturnType<typeof setTimeout>

  constructor(private readonly bought: PriceProtectFormParams) {
    this.receiptAccount = bought.receiptAccount ?? ''
    this.receiptAccountName = bought.receiptAccountName ?? ''
    this.remark = bought.remark ?? ''
  }

  private get price() {
    return Number(this.applyAmount) || 0
  }

  /** What the shopper gets back for all pieces. */
  get compensation() {
    const { paymentPrice, quantity } = this.bought
    if (this.price <= 0 || this.price >= paymentPrice) return 0
    return MathUtil.multiply(MathUtil.subtract(paymentPrice, this.price), quantity)
  }

  get applyAmountText() {
    return this.applyAmount === undefined ? '' : readable`¥${this.compensation}`
  }

  get showBottomTip() {
    return this.applyAmount !== undefined && this.compensation === 0
  }

  /** The first thing that the shopper has to be told. A missing price is none: the strip speaks of that. */
  get fault() {
    if (this.price >= this.bought.paymentPrice) return '补偿总额需要大于0'
    if (VerifyUtil.isEmptyStr(this.receiptAccount)) return '收款账号不能为空~'
    if (VerifyUtil.isEmptyStr(this.receiptAccountName)) return '收款姓名不能为空~'
    if (VerifyUtil.isEmptyStr(this.remark)) return '申请说明不能为空~'
    return this.uploadImgLength === 0 ? NO_PICTURE : undefined
  }

  get canSumbit() {
    return this.compensation > 0 && !this.fault
  }

  get request(): Omit<PriceProtectApplyRequest, 'picIdList'> {
    const { orderCode, quantity, skuId } = this.bought
    const { receiptAccount, receiptAccountName, remark } = this
    return {
      ...{ orderCode, quantity, skuId, receiptAccount, receiptAccountName, remark },
      actualCampaignPrice: this.price,
      applyAmount: this.compensation,
      receiptType: TO_ALIPAY,
      sourceChannel: appConf.sourceChannel
    }
  }

  /** The shop's own price never replaces what the shopper has typed meanwhile. */
  @actionBound offerPrice(price: number) {
    if (this.applyAmount === undefined && Number(price) > 0) this.applyAmount = String(price)
  }

  @actionBound enterPrice(text: string) {
    this.cancelReset()
    const { paymentPrice } = this.bought
    const entered = normalisePrice(text)
    if (entered === '' || Number(entered) < paymentPrice) return this.change({ applyAmount: entered })
    Toast.show(readable`请输入0-${paymentPrice}之间的两位小数单价`)
    this.applyAmount = ''
    this.resetTimer = setTimeout(() => this.change({ applyAmount: String(paymentPrice) }), RESET_DELAY)
  }

  @action change(
    entries: Partial<
      Pick<PriceProtectForm, 'applyAmount' | 'receiptAccount' | 'receiptAccountName' | 'remark' | 'uploadImgLength'>
    >
  ) {
    Object.assign(this, entries)
  }

  cancelReset() {
    clearTimeout(this.resetTimer)
  }
}
