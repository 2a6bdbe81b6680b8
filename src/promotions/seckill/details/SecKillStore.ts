/*
 * Holds the state of a seckill's detail page. `fetchData` asks for the campaign, has the handler
 * turn it into `uiObj` for the views and `logicObj` for decisions, and then starts the loads of
 * description, advertisements and extra pictures. The shopper's identity may arrive before or
 * after the campaign, and the button is worked out as soon as both are there. The handler keeps
 * the working copy, and the store publishes it to MobX by assigning it to its observables.
 */
import { action, actionBound, observable, observableRef, runInAction } from 'mobx'
import { injected } from '../../../foundation/inject/points'
import { checkRecords, checkTexts } from '../../../foundation/net/checks'
import { outcomeOf } from '../../../foundation/net/outcome'
import { PortableApiCatalog } from '../../../foundation/net/PortableApiCatalog'
import { latestGuard, ReplyOrder } from '../../../foundation/stores/latest'
import { PortableBaseStore } from '../../../foundation/stores/PortableBaseStore'
import type { Id } from '../../../foundation/util/ids'
import { DeliveryChoice, type DeliveryTarget } from '../../../product/campaign/DeliveryChoice'
import type { AdSlotReply, DescriptionTab } from '../../../product/records'
import { productServices } from '../../../product/stores/productServices'
import { factsFor } from '../../../shell/identity/audience'
import type { SecKillCampaign } from './records'
import {
  SecKillDetailHandler,
  type SecKillLogicObj,
  type SecKillUiObj,
  type ShopperIdentity
} from './SecKillDetailHandler'

declare global {
  interface PortableApiResults {
    SECKILL_INITDATA: SecKillCampaign | null
    PRODUCT_DESCRIPTION: DescriptionTab[] | null
  }
}

/**
 * Runs as the request's `check`. Missing lists pass as empty ones, but a reply without a
 * `campaignId` throws.
 */
function checkCampaign({ campaignId, commodity, rules }: SecKillCampaign) {
  if (!campaignId) throw new TypeError('No campaign')
  checkTexts(commodity?.imgList ?? [])
  checkTexts(rules ?? [])
}

export class SecKillStore extends PortableBaseStore {
  @observable accessor isLoading: boolean | undefined = undefined
  /** Both are unset until a campaign has loaded. */
  @observableRef accessor uiObj: SecKillUiObj | undefined = undefined
  /**
   * Held by reference: observers hear of a new object, not of a change inside the old one.
   */
  @observableRef accessor logicObj: SecKillLogicObj | undefined = undefined
  @observableRef accessor adInfo: AdSlotReply[] | undefined = undefined
  @observableRef accessor productExtraImgsArr: string[] = []

  private readonly handler = new SecKillDetailHandler()
  private readonly delivery = new DeliveryChoice()
  private readonly begin = latestGuard()
  private readonly order = new ReplyOrder()
  private identity?: ShopperIdentity

  /** What has to be known of the shopper before the sale can be theirs. */
  get audienceFacts() {
    return factsFor(this.handler.activityData?.targetUserScope)
  }

  get isSoldOut() {
    // Only a stock of exactly 0 counts: an unknown stock does not read as sold out.
    return this.uiObj?.product.stock === 0
  }

  get currentAddress() {
    return this.delivery.current
  }

  /** The campaign still reads "not begun", though by now it has. */
  hasMissedStart(now: number) {
    // A missing time becomes NaN, which makes both comparisons false. With a `startTime` of 1000
    // and a reply taken at 900, the answer is true from `now` 1000 on, until a reply with a
    // `currentTime` of 1000 or more replaces it.
    const { currentTime = NaN, startTime = NaN } = this.logicObj?.campaignObj ?? {}
    return currentTime < startTime && now >= startTime
  }

  /**
   * An arrow function, so that the delivery section can take it as a bare callback.
   */
  readonly updateAddress = (address: DeliveryTarget) => this.delivery.choose(address)

  /** Answers whether it has brought the campaign. What stands around the product loads behind it, and fails alone. */
  async fetchData(campaignId: Id, { silent = false } = {}) {
    // Both are taken before the wait, so that they record the order of asking, not of answering.
    const [isLatest, mayShow] = [this.begin(), this.order.ask()]
    this.setLoading(true)
    const url = PortableApiCatalog.SECKILL_INITDATA(campaignId)
    const others = { check: checkCampaign, silent }
    const { result, error, envelope } = await outcomeOf(injected.http.fetch({ url, others }))
    // The page may have asked once more because this reply was slow: it is welcome all the same, but no failure is.
    if (!mayShow(Boolean(result)) || !(result || isLatest())) return false
    this.setLoading(false)
    if (!result) {
      this._handleError(error ?? envelope)
      return false
    }
    this.show(result)
    // These come after `show`, because the first two read the product from the handler. They are
    // not awaited, so the answer does not depend on them.
    this.getProductDescription()
    this.initAdvertisingInfo()
    this.getProductExtraDescImg()
    return true
  }

  /** The button waits for the first campaign, and follows each later one at once. */
  @actionBound setButtonUiObj(identity: ShopperIdentity) {
    // Kept even when there is no campaign yet, so that `show` can apply it once one arrives, and
    // again after each reload.
    this.identity = identity
    if (!this.handler.activityData) return
    this.handler.getButtonObj(identity)
    this.uiObj = this.handler.uiObj
  }

  @action private show(campaign: SecKillCampaign) {
    this._cleanError()
    this.uiObj = this.handler.getUIObj(campaign)
    // `getLogicObj` is given no campaign, so `getUIObj` has to take it in first. Both are assigned
    // within one action, so observers do not see the new one beside the old.
    this.logicObj = this.handler.getLogicObj()
    if (this.identity) this.setButtonUiObj(this.identity)
  }

  private async getProductDescription() {
    const { skuId, spuId } = this.handler.uiObj.product
    if (!skuId) return
    const { ok, kind, result, error } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.PRODUCT_DESCRIPTION,
        queryString: { skuId, spuId, plateForm: 2 },
        others: { check: checkRecords }
      })
    )
    if (kind === 'noReply') injected.hint.toast('网络异常，请重试或联系客服')
    if (!ok) return this._handleError(error)
    const imgs = result?.[0]?.imgs
    // Only the first record's pictures are used. Without any, the tabs stay as they were.
    if (!Array.isArray(imgs) || imgs.length === 0) return
    this.handler.getSecKillListTab(imgs)
    // Code after an `await` runs outside any action, so the write needs one of its own.
    runInAction(() => {
      this.uiObj = this.handler.uiObj
    })
  }

  private async initAdvertisingInfo() {
    const { skuId } = this.handler.uiObj.product
    if (!skuId) return
    const { result, error, envelope } = await productServices.ads(skuId)
    if (!result) return this._handleError(error ?? envelope)
    runInAction(() => {
      this.adInfo = result
    })
  }

  private async getProductExtraDescImg() {
    const { result } = await productServices.extraPictures()
    // A failure here is dropped without an error, unlike that of the advertisements.
    if (!result) return
    runInAction(() => {
      this.productExtraImgsArr = result.imgUrls ?? []
    })
  }

  @action private setLoading(isLoading: boolean) {
    this.isLoading = isLoading
  }
}
