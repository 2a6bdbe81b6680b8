/*
 * Prices the goods of a scheme by asking the order service, and turns the reply into the texts of
 * the page. Each `calculate` cancels the one before, waits out the debounce and then sends two
 * requests, for the coupons and for the price. One guard is shared by all rounds, and only the
 * latest may publish its texts. A visitor, a refused request or an unusable price ends in the
 * unknown texts.
 */
import { action, observable, observableRef } from 'mobx'
import { firstStackable } from '../../checkout/settlement/store/OrderCoupons'
import type { PreviewBaseInfo } from '../../checkout/settlement/store/records'
import { injected } from '../../foundation/inject/points'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { latestGuard } from '../../foundation/stores/latest'
import { MathUtil } from '../../foundation/util/MathUtil'
import { readable } from '../../foundation/util/unreadable'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { ladderText } from './ladder'
import { pricedLines } from './orderLines'
import { itemsIn, type SchemeSku } from './SchemeSkuUtil'
import type { LadderDiscount } from './schemeReplies'

/** A burst of presses on plus or minus is priced once. */
const DEBOUNCE = 500

export const NO_PRICE = '--'

export interface PriceTexts {
  totalPrice: number | typeof NO_PRICE
  discountPrice: string
  ladderDes: string
}

interface Basket {
  skus: SchemeSku[]
  campaignId?: number
  ladderList: LadderDiscount[]
}

const unknown: PriceTexts = { totalPrice: NO_PRICE, discountPrice: '', ladderDes: '' }
/**
 * An empty basket has a known price of 0, unlike `unknown`, where no price could be had.
 */
const nothingChosen: PriceTexts = { totalPrice: 0, discountPrice: '快去选购商品参加套购活动吧', ladderDes: '' }

function textsOf(info: PreviewBaseInfo, { skus, ladderList }: Basket): PriceTexts {
  // The total is for the goods alone: 1000 to pay with 50 for delivery and 100 for installation
  // shows 850.
  const totalPrice = MathUtil.subtract(info.paymentPrice, MathUtil.add(info.deliveryFee ?? 0, info.installFee ?? 0))
  // Null is checked by itself, because arithmetic in JavaScript can turn it into 0 and pass it off
  // as a price.
  if (info.paymentPrice === null || !Number.isFinite(totalPrice)) return unknown
  const packageDiscount = Number(info.packageDiscount) || 0
  // Missing, unreadable or zero, a discount leaves the text empty.
  const discount = Number(info.discount)
  return {
    totalPrice,
    discountPrice: discount ? readable`预计优惠减: ¥${discount}` : '',
    ladderDes: ladderText(ladderList, { items: itemsIn(skus), totalPrice, packageDiscount })
  }
}

/** What the order service would charge for a scheme. */
export class SchemeEstimate {
  @observableRef accessor texts = unknown
  @observable accessor isCalculating = false
  private readonly begin = latestGuard()
  private timer?: ReturnType<typeof setTimeout>

  /** Replies that are on their way are for other goods, and count no more. */
  calculate(basket: Basket) {
    this.stop()
    // Taken after `stop`, which moves the guard on as well. The other way round this round would
    // be out of date from the start.
    const isLatest = this.begin()
    this.timer = setTimeout(async () => {
      // The old texts stay up while the new ones are worked out.
      this.show(this.texts, true)
      const texts = await this.ask(basket, isLatest)
      // An overtaken round doesn't clear `isCalculating` either, since that now belongs to the
      // newer one.
      if (isLatest()) this.show(texts, false)
    }, DEBOUNCE)
  }

  stop() {
    // Clearing the timer stops a round that is still waiting; moving the guard on stops one that
    // has already sent a request.
    clearTimeout(this.timer)
    this.begin()
  }

  @action private show(texts: PriceTexts, isCalculating: boolean) {
    this.texts = texts
    this.isCalculating = isCalculating
  }

  /** The first request tells the coupons, the second the price with one of them. */
  private async ask(basket: Basket, isWanted: () => boolean) {
    const { skus, campaignId } = basket
    const login = await loginStore.checkLogin()
    // Comes before the look at the basket, so a visitor gets the unknown price even with nothing
    // chosen.
    if (!login?.isLogin) return unknown
    if (skus.length === 0) return nothingChosen
    // The price depends on it, and the page may have opened without an answer.
    await identityStore.getPlusMemberType()

    const put = <Url extends string>(url: Url, order: object) => {
      const body = { identity: identityStore.plusMemberType, ...order }
      const queryString = { token: login.userInfo.token }
      return outcomeOf(injected.http.fetch({ url, method: 'put', queryString, body, others: { autoDataInBody: true } }))
    }
    const init = await put(PortableApiCatalog.PURCHASE_SCHEME_ORDER_INIT, { purchases: pricedLines(skus, campaignId) })
    // An overtaken round spares the second request. What it answers here is not shown, as
    // `calculate` checks the guard again.
    if (!init.ok || !isWanted()) return unknown
    // The same lines once more, now with the first stackable coupon, if there is one.
    const purchases = pricedLines(skus, campaignId, firstStackable(init.envelope.coupons ?? [])?.id)
    const preview = await put(PortableApiCatalog.ORDER_PREVIEW, { purchases, useVirtualCurrency: true })
    const info = preview.ok ? preview.envelope.result?.baseInfo : undefined
    return info ? textsOf(info, basket) : unknown
  }
}
