/*
 * Loads one product of the group-purchase promotion and keeps it together with the group size that
 * is currently chosen. A load hands the reply to the handler, stores the view model that comes
 * back, and then applies the shopper's choice again on top of it. The extra pictures come by a
 * separate request whose failure leaves the product untouched.
 */
import { actionBound, observableRef, runInAction } from 'mobx'
import { injected } from '../../../foundation/inject/points'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { httpClient } from '../../../foundation/net/httpClient'
import { outcomeOf } from '../../../foundation/net/outcome'
import { PortableApiCatalog } from '../../../foundation/net/PortableApiCatalog'
import type { Query, RequestOptions } from '../../../foundation/types'
import type { Id } from '../../../foundation/util/ids'
import { readInteger } from '../../../foundation/util/time'
import { GroupReplyStore } from '../GroupReplyStore'
import type { GroupPurchaseCampaignOption } from '../groupRecords'
import type { GroupPurchaseProductDetailHandler, GroupPurchaseViewModel } from './GroupPurchaseProductDetailHandler'

export class GroupPurchaseProductDetailStore extends GroupReplyStore {
  /** Nothing until a load has succeeded. */
  @observableRef accessor product: GroupPurchaseViewModel | null = null
  @observableRef accessor productExtraImgsArr: string[] = []

  constructor(private readonly handler: GroupPurchaseProductDetailHandler) {
    super()
  }

  /**
   * Null before the first load, and also when the product carries no campaign.
   */
  get currentCampaign() {
    return this.product?.currentCampaign ?? null
  }

  /** The group size that the shopper has chosen stays, also one chosen while it loads. */
  fetchProductData(campaignId: Id, params?: Query, options?: RequestOptions) {
    this.getProductExtraDescImg()
    const call = httpClient.get(ApiCatalog.GROUP_PURCHASE_PRODUCT_DETAIL(readInteger(campaignId)), params, options)
    return this.load(
      outcomeOf(call),
      (reply) => {
        // Read when the reply is handled, not when the request starts, so a choice made in between
        // counts. On a first load it is undefined.
        const chosen = this.currentCampaign?.campaignId
        this.product = this.handler.handleGroupInit(reply)
        const option = this.product.grouponDefinitionList.find(({ campaignId }) => campaignId === chosen)
        // The product has to be assigned before this, as setNewCampaign copies it. With 7 chosen
        // and a reply that lists 5 and 7, the new record of 7 is set; if 7 is gone, the choice of
        // handleGroupInit stands.
        if (option) this.setNewCampaign(option)
      },
      options
    )
  }

  @actionBound setNewCampaign(option: GroupPurchaseCampaignOption) {
    // The handler may turn the option down, and then nothing changes. The product is replaced by a
    // copy, not altered, because observers follow its reference.
    if (this.product && this.handler.setCurrentCampaign(option))
      this.product = { ...this.product, currentCampaign: option }
  }

  private async getProductExtraDescImg() {
    const url = PortableApiCatalog.GET_PRODUCT_CONTENT_PICTURES
    const { result } = await outcomeOf(
      injected.http.fetch({ url, queryString: { admin: false }, others: { silent: true } })
    )
    // A failed request keeps the pictures of an earlier one. The code after an await runs outside
    // any action, hence runInAction.
    if (result)
      runInAction(() => {
        this.productExtraImgsArr = result.imgUrls ?? []
      })
  }
}
