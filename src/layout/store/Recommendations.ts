/*
 * Loads products 20 at a time and shows them as one row whose item list grows. Login is asked
 * before each request for the user's id, while the kind of recommendation is settled once and kept
 * for later pages. Page numbers, retries and the loading state come from GrowingList.
 */
import { computed } from 'mobx'
import { BusinessType } from '../../foundation/enums/GuessLikeTypeEnums'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { loginStore } from '../../shell/login/loginStore'
import type { RecommendRecord, WidgetViewModel } from '../model/viewModels'
import { type Extension, GrowingList } from './GrowingList'
import { rowBase } from './rowBase'

declare global {
  interface ApiResults {
    GET_RECOMMEND_PAGINATION: { prodSkuRecommendResps?: RecommendRecord[] }
  }
}

const PAGE_SIZE = 20
/** The service's number of this shop. */
const PLATFORM = 2

/** Visitors, and users who have switched personal recommendations off, see what everybody sees. */
export async function getGuessLikeBusinessType() {
  // Without an answer the comparison is undefined with 1, which gives the impersonal kind.
  const answer = await loginStore.checkLogin({ quiet: true })
  return answer?.userInfo.personalization === 1 ? BusinessType.HOME : BusinessType.SHUT_RECOMMEND
}

/** The endless list of products that the shopper may like. */
export class Recommendations
  extends GrowingList<RecommendRecord, { prodSkuRecommendResps?: RecommendRecord[] }>
  implements Extension
{
  private readonly row = rowBase('GUESSLIKE')
  /** All pages are of one kind. */
  private businessType?: number

  @computed get rows(): WidgetViewModel[] | undefined {
    return this.items && [{ ...this.row, desc: 'guesslike', itemList: this.items }]
  }

  protected async ask(pageNum: number) {
    this.businessType ??= await getGuessLikeBusinessType()
    const answer = await loginStore.checkLogin({ quiet: true })
    // The offset counts products by full pages: page 3 starts at (3 - 1) * 20 = 40, even if page 2
    // was short.
    return httpClient.get(ApiCatalog.GET_RECOMMEND_PAGINATION, {
      limit: PAGE_SIZE,
      num: (pageNum - 1) * PAGE_SIZE,
      businessType: this.businessType,
      plateForm: PLATFORM,
      userId: answer?.userInfo.userId ?? null
    })
  }

  protected read({ prodSkuRecommendResps: items }: { prodSkuRecommendResps?: RecommendRecord[] }) {
    // A short page does not end the list, an empty one does. Anything but an array is a failed
    // page.
    return Array.isArray(items) ? { items, hasMore: items.length > 0 } : undefined
  }
}
