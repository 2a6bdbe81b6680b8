import { action, actionBound, observable, observableRef } from 'mobx'
import { appConf } from '../../foundation/bridge/appConf'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { noteChange } from '../../foundation/stores/changes'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { Toast } from '../../shell/overlay/Toast'
import { type PayingPlace, payingPlace } from './afterPayment'
import { type PayOutcome, payThroughHost } from './hostPayment'
import type { PayMethodEntry, PayMethodGroup, PayOrderRequest } from './payRecords'
import { createPayOrder } from './payService'

export interface PayMethod extends PayMethodEntry {
  name: string
}

type OrderToPay = Pick<PayOrderRequest, 'orderCode' | 'instanceId' | 'orderType'>

interface Payment {
  busiCode: string
  place: PayingPlace
}

const PAID: PayOutcome = { kind: 'paid' }
const NOT_STARTED: PayOutcome = { kind: 'notStarted' }

const appVariantOf = (group?: PayMethodGroup) => group?.payMethodResps?.[1]

/** A payment on a phone: the enabled methods, the shopper's choice, and the attempts to pay with it. */
export class PaymentStore {
  @observableRef accessor methods: PayMethod[] = []
  @observable accessor selected = 0
  @observableRef private accessor loading: Promise<void> | undefined
  private isPaid = false
  isReleased = false

  get isLoading() {
    return Boolean(this.loading)
  }

  /** Asks once for all who wait for the methods. */
  @actionBound getPayType() {
    this.loading ??= this.load()
    return this.loading
  }

  @actionBound onSelect(index: number) {
    this.selected = index
  }

  /** Answers nothing while an attempt runs. `onPaid` is called once, and may be so long after the answer. */
  readonly pay = oneAtATime(async (order: OrderToPay, onPaid: (payment: Payment) => void) => {
    if (this.isPaid) return PAID
    const place = payingPlace()
    if (this.methods.length === 0) await this.getPayType()
    const method = this.methods[this.selected]
    if (!method) return NOT_STARTED
    const { payType, payMethodCode: payCode } = method
    const payOrder = await createPayOrder({ sourceChannel: appConf.sourceChannel, payType, payCode, ...order })
    if (!payOrder || this.isReleased) return NOT_STARTED
    const outcome = await payThroughHost(payCode, payOrder, () => {
      if (this.isPaid) return
      this.isPaid = true
      onPaid({ busiCode: payOrder.busiCode, place })
    })
    // It may have been paid. What follows a payment that is certain tells the lists later.
    if (outcome.kind === 'unreadable') noteChange('orders')
    return outcome.kind === 'paid' || !this.isReleased ? outcome : NOT_STARTED
  })

  /** The shopper has left: what is still on its way says nothing and opens no payment app. */
  release() {
    this.isReleased = true
  }

  private async load() {
    const body = { channelType: appConf.isiOS ? 3 : 4 }
    const { kind, result, desc } = await outcomeOf(
      httpClient.post(ApiCatalog.GET_PAYTYPE, null, body, { keepGaps: true, silent: true })
    )
    this.offer(result && appVariantOf(result[0]) ? result : [])
    if (this.isReleased || this.methods.length > 0) return
    if (kind === 'refusal') Toast.show(desc || '获取有效支付方式失败，请联系客服')
    else Toast.show('网络异常，获取有效支付方式失败，请重试或联系客服')
  }

  @action private offer(groups: PayMethodGroup[]) {
    this.loading = undefined
    this.methods = groups.flatMap((group) => {
      const entry = appVariantOf(group)
      return entry ? [{ ...entry, name: group.payTypeName }] : []
    })
  }
}
