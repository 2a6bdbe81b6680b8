/*
 * Fetches the card offer for an order and keeps what the screen shows of it. A load passes from
 * the shopper and the goods to the campaigns, then to the discount request, and a reply that a
 * newer load has overtaken is dropped. The handler has its own status, from which the order's card
 * line is built, while the observable fields serve the screen, so a change of the tick has to
 * reach both.
 */
import { action, observable, observableRef } from 'mobx'
import { appConf } from '../../../foundation/bridge/appConf'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { httpClient } from '../../../foundation/net/httpClient'
import { outcomeOf } from '../../../foundation/net/outcome'
import { latestGuard } from '../../../foundation/stores/latest'
import { identityStore } from '../../../shell/identity/identityStore'
import { loginStore } from '../../../shell/login/loginStore'
import type { PurchaseItem } from '../../purchase'
import { CheckoutMemberHandler, memberOpenCardStatusConfig, type PlusOfferInfo } from './CheckoutMemberHandler'
import type { PreviewedOrder } from './PreviewedOrder'
import type { MemberDiscountReply } from './records'

const { UN_SHOW, SHOW_SELECTED } = memberOpenCardStatusConfig

/**
 * Reads the reply through on a throwaway handler, so that checking it leaves the live handler's
 * card and tick alone.
 */
const check = (reply: MemberDiscountReply) => new CheckoutMemberHandler().handlePlusMemberDiscountInfo(reply)

/** The offer of the ZODA card to a shopper who isn't a member. It is never chosen by itself. */
export class MemberOffer {
  readonly handler = new CheckoutMemberHandler()
  @observable accessor showMemberOpenCardStatus: number = UN_SHOW
  @observableRef accessor info: Partial<Omit<PlusOfferInfo, 'showMemberOpenCardStatus'>> = {}
  /** What the chosen card saves on this order. */
  @observable accessor memberDiscount: number | null = null
  private readonly begin = latestGuard()

  get isShown() {
    return this.showMemberOpenCardStatus !== UN_SHOW
  }

  get isChosen() {
    return this.showMemberOpenCardStatus === SHOW_SELECTED
  }

  @action toggle() {
    this.showMemberOpenCardStatus = this.handler.checkOrCancelOpenCard()
  }

  /** Fetches the offer where this order may have one. A failure only leaves it out. */
  async load(purchaseList: PurchaseItem[], order: PreviewedOrder) {
    const { handler } = this
    // Taken before the early returns, so a load that withdraws also overtakes an older one still
    // waiting.
    const isLatest = this.begin()
    const isMember = handler.checkIsPlusMember(order.userIdentity) || !identityStore.mayBuyCard
    if (isMember || !handler.checkHasRealProduct(order.orderSkuList)) return this.withdraw()
    if (!(await this.campaignsAllowOffer(purchaseList))) return
    const reply = await this.fetchMemberDiscountInfo(purchaseList)
    if (reply && isLatest()) this.show(reply, order)
  }

  private async campaignsAllowOffer(purchaseList: PurchaseItem[]) {
    const { handler } = this
    const defIds = handler.getCampaignIdStr({ purchaseList })
    // No campaign among the lines: nothing to ask, nothing against the offer.
    if (!defIds) return true
    const { result } = await outcomeOf(httpClient.get(ApiCatalog.QUERY_CAMPAIGN_TYPE, { defIds }))
    if (!result || handler.checkCampaignTypes(result)) return false
    // The newbie question is asked only if a new-user campaign is among the lines; it then rules
    // out the offer for a new shopper.
    return !handler.checkHasNewProduct(result) || !handler.checkIsNew(await identityStore.getNewbieType())
  }

  private async fetchMemberDiscountInfo(purchaseList: PurchaseItem[]) {
    const skuPurchaseBeans = this.handler.getMemberDiscountInfoParams({ purchaseList })
    if (!skuPurchaseBeans.length) return undefined
    const login = await loginStore.checkLogin()
    const body = { skuPurchaseBeans, sourceChannel: appConf.sourceChannel, token: login?.userInfo.token }
    return (await outcomeOf(httpClient.post(ApiCatalog.GET_MEMBER_DISCOUNT_INFO, null, body, { check }))).result
  }

  /** A form that starts anew keeps a card that is chosen. */
  @action private show(reply: MemberDiscountReply, { orderTypeEnum }: PreviewedOrder) {
    // Has to be read first: handling the reply sets the handler back to unselected, and the status
    // is overwritten below.
    const wasChosen = this.isChosen
    const { showMemberOpenCardStatus, ...info } = this.handler.handlePlusMemberDiscountInfo(reply, orderTypeEnum)
    this.info = info
    this.showMemberOpenCardStatus = showMemberOpenCardStatus
    // Brings handler and screen back to SHOW_SELECTED together. For a pre-sale the new status is
    // UN_SHOW, so the choice lapses.
    if (wasChosen && this.isShown) this.toggle()
  }

  /** Who has become a member elsewhere meanwhile would pay for the card twice. */
  @action private withdraw() {
    // The toggle takes the tick from the handler as well. Hiding the offer alone would leave the
    // card's line in the next request.
    if (this.isChosen) this.toggle()
    this.showMemberOpenCardStatus = UN_SHOW
  }
}
