import { action, observable, observableRef } from 'mobx'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { httpClient } from '../../../foundation/net/httpClient'
import { outcomeOf } from '../../../foundation/net/outcome'
import type { Id } from '../../../foundation/util/ids'
import type { RecommendRecord } from '../../../layout/model/viewModels'
import { identityStore } from '../../../shell/identity/identityStore'
import { loginStore } from '../../../shell/login/loginStore'
import { Toast } from '../../../shell/overlay/Toast'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import { GuessLikeHandler, type GuessLikeItem } from '../../../widgets/guessLike/GuessLikeHandler'
import { ofVideo } from '../videoReports'

/** The products of one video: as they were received, and priced for the viewer. */
interface Offer {
  contentId: Id
  originDataList: RecommendRecord[]
  productList: GuessLikeItem[]
}

/** Presses that follow each other sooner are one wish. */
const ADD_AFTER = 500

/** What the products dialog shows, and how much of each video has gone into the cart. */
export class VideoProductsStore {
  @observableRef accessor offer: Offer | undefined
  private readonly shoppingCarCountCache = observable.map<Id, number>()
  /** It outlives the dialog and the page: a viewer who leaves right after the press has still asked for the products. */
  private addTimer?: ReturnType<typeof setTimeout>

  get totalCount() {
    return (this.offer && this.shoppingCarCountCache.get(this.offer.contentId)) ?? 0
  }

  /** Answers whether there is something to show. */
  async take(originDataList: RecommendRecord[], contentId: Id) {
    // Whom the services can't tell sees the products all the same.
    const { isNewbie, isPlusMember } = (await identityStore.known('membership', 'newbie')) ?? identityStore
    const productList = new GuessLikeHandler().handleGuessLikeList(originDataList, isNewbie, isPlusMember)
    if (productList) this.show({ contentId, originDataList, productList })
    return Boolean(productList)
  }

  readonly addAll = async () => {
    const { offer } = this
    if (!(await loginStore.signIn()) || !offer) return
    clearTimeout(this.addTimer)
    this.addTimer = setTimeout(() => this.send(offer), ADD_AFTER)
  }

  private async send({ contentId, originDataList }: Offer) {
    reportClick(categoryConf.CLICK_CONTENT_PROLIST_DIALOG_ADDCART, { ...ofVideo(contentId), sku_list: originDataList })
    const lines = originDataList.map(({ skuId }) => ({ skuId, quantity: 1 }))
    const { ok } = await outcomeOf(httpClient.post(ApiCatalog.BUY_AGAIN(), {}, lines))
    if (!ok) return
    Toast.show('加入购物车成功')
    this.count(contentId, lines.length)
  }

  @action private show(offer: Offer) {
    this.offer = offer
  }

  @action private count(contentId: Id, added: number) {
    this.shoppingCarCountCache.set(contentId, (this.shoppingCarCountCache.get(contentId) ?? 0) + added)
  }
}
