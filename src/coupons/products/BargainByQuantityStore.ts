/*
 * Holds the state of a quantity discount: the page of goods, the discount steps and the cart lines
 * that count towards them. The list reply passes through `listPicker`, which lets the handler work
 * out the texts and then publishes them as observables. Cart lines come from a request of their
 * own, repeated after each successful adding. `bottomBar` joins the two sources, whichever arrives
 * first.
 */
import { actionBound, observable, observableRef, runInAction } from 'mobx'
import { appConf } from '../../foundation/bridge/appConf'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkRecords } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import type { BesideCode } from '../../foundation/net/results'
import { latestGuard } from '../../foundation/stores/latest'
import type { Id } from '../../foundation/util/ids'
import type { CampaignCartLine, DiscountCampaign, DiscountListHandler, DiscountStep } from './DiscountListHandler'
import { type CampaignCondition, type CampaignInfo, CampaignProductStore, pageOptions } from './ProductListStore'

declare global {
  interface ApiResults {
    GET_BARGAIN_LIST: BesideCode<CampaignInfo & DiscountCampaign>
    GET_CART_CAMPAIGN_ITEM: CampaignCartLine[] | null
  }
}

/** The goods of a quantity discount, and those of them that lie in the cart. */
export class BargainByQuantityStore extends CampaignProductStore {
  @observableRef accessor discountSettings: DiscountStep[] = []
  @observable accessor isInvalid = false
  @observable accessor discountDesc = ''
  /**
   * Undefined means not loaded yet, while an empty array means that nothing lies in the cart and
   * makes `bottomBar` invite to buy.
   */
  @observableRef private accessor cartLines: CampaignCartLine[] | undefined
  private readonly begin = latestGuard()

  constructor(private readonly handler: DiscountListHandler) {
    super()
  }

  /** Says nothing until both the steps and the cart are known. */
  get bottomBar() {
    // The handler calculates with its own plain copy of the steps, which MobX can't follow.
    // Reading `discountSettings` here is what redraws the bar when the steps change.
    const { cartLines, discountSettings } = this
    return cartLines && discountSettings.length
      ? this.handler.getBottomBarInfo(cartLines)
      : { sum: 0, discountText: '' }
  }

  getNavObj() {
    const { list, selectedNav, selectedSort } = this.handler.getNavList()
    return list.map(({ name, text }, index) => ({
      tag: text,
      key: name,
      defaultDirection: index === selectedNav ? selectedSort : undefined
    }))
  }

  fetchData(campaignId: Id, condition: CampaignCondition) {
    this.noteRequest(condition)
    const url = ApiCatalog.GET_BARGAIN_LIST(campaignId)
    return this.listAdapter.fetchDataList(url, this.pageSize, condition, this.listPicker, pageOptions)
  }

  async addShoppingCart(campaignId: Id, skuId: number) {
    const piece = { defId: campaignId, skuId, quantity: 1, sourceChannel: appConf.sourceChannel }
    const call = httpClient.post(ApiCatalog.ADD_CART_WITH_CAMPAIGN, piece, piece)
    // The subtotal is not raised locally: the cart is fetched again, and only if the adding
    // succeeded.
    if (await this.followAdding(call, '添加购物车成功')) await this.fetchCartCampaignItem(campaignId)
  }

  async fetchCartCampaignItem(campaignId: Id) {
    const isLatest = this.begin()
    const { result, error, envelope } = await outcomeOf(
      httpClient.get(ApiCatalog.GET_CART_CAMPAIGN_ITEM, { campaignId }, { check: checkRecords })
    )
    // A show, a pull and an adding can overlap. An older reply is dropped before its error is
    // looked at, so it neither overwrites newer lines nor reports a failure.
    if (!isLatest()) return
    // A reply of null counts as a failure too, and the lines known so far stay.
    if (!result) return this._handleError(error ?? envelope)
    runInAction(() => {
      this.cartLines = result
    })
  }

  @actionBound private listPicker(reply: CampaignInfo & DiscountCampaign) {
    const steps = reply.discountSettings ?? []
    checkRecords(steps)
    // This also hands the steps to the handler, so it must run before `discountSettings` changes
    // and `bottomBar` is calculated anew.
    const { discountDesc, isInvalid } = this.handler.getUIObj(reply)
    this.discountDesc = discountDesc
    this.isInvalid = isInvalid
    this.discountSettings = steps
    return this.takePage(reply)
  }
}
