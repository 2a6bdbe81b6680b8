import { action, actionBound, observable, observableRef } from 'mobx'
import { appConf } from '../../foundation/bridge/appConf'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { noteChange } from '../../foundation/stores/changes'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { Toast } from '../../shell/overlay/Toast'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { type PayOutcome, payThroughHost } from './hostPayment'
import type { PayMethodEntry, PayMethodGroup, PayOrderRequest } from './payRecords'
import { createPayOrder } from './payService'

export interface PayMethod extends PayMethodEntry {
  name: string
}

const appVariantOf = (group?: PayMethodGroup) => group?.payMethodResps?.[1]

/** A payment on a phone: the enabled methods, the shopper's choice, and the attempts to pay with it. */
export class PaymentStore {
  @observableRef accessor methods: PayMethod[] = []
  @observable accessor selected = 0
  isPaid = false
  /** Of the screen on which the shopper pays. */
  readonly screenKey = NavigationHelper.router?.top?.key
  private isReleased = false

  /** Answers whether the methods have arrived. Where there can be no payment at all, the page is left. */
  async getPayType() {
    const body = { channelType: appConf.isiOS ? 3 : 4 }
    const { kind, result, desc } = await outcomeOf(
      httpClient.post(ApiCatalog.GET_PAYTYPE, null, body, { keepGaps: true })
    )
    if (this.isReleased) return false
    if (kind === 'refusal') Toast.show(desc || '获取有效支付方式失败，请联系客服')
    else if (result && appVariantOf(result[0])) this.offer(result)
    else {
      myAlert('网络异常，获取有效支付方式失败，请重试或联系客服')
      // A screen that the shopper has opened meanwhile, such as the address list, stays.
      if (NavigationHelper.router?.top?.key === this.screenKey) NavigationHelper.pop()
    }
    return this.methods.length > 0
  }

  @actionBound onSelect(index: number) {
    this.selected = index
  }

  /** Answers nothing while an attempt runs, and after the one that has paid. */
  readonly pay = oneAtATime(async (order: Pick<PayOrderRequest, 'orderCode' | 'instanceId' | 'orderType'>) => {
    if (this.isPaid) return undefined
    const outcome = await this.attempt({ ...this.payParams, ...order })
    this.isPaid = outcome.kind === 'paid'
    // It may have been paid. What follows a payment that is certain tells the lists later.
    if (outcome.kind === 'unreadable') noteChange('orders')
    return outcome
  })

  /** The shopper has left: what is still on its way opens no payment app and closes no page. */
  release() {
    this.isReleased = true
  }

  private get payParams(): PayOrderRequest {
    const method = this.methods[this.selected]
    if (!method) return {}
    return { sourceChannel: appConf.sourceChannel, payType: method.payType, payCode: method.payMethodCode }
  }

  private async attempt(request: PayOrderRequest): Promise<PayOutcome> {
    const payOrder = await createPayOrder(request)
    return payOrder && !this.isReleased ? payThroughHost(request.payCode, payOrder) : { kind: 'notStarted' }
  }

  @action private offer(groups: PayMethodGroup[]) {
    this.methods = groups.flatMap((group) => {
      const entry = appVariantOf(group)
      return entry ? [{ ...entry, name: group.payTypeName }] : []
    })
  }
}
