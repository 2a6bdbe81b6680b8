/*
 * Loads one article's details and reduces them to the title and share fields that its screen
 * needs. A fetch first empties the state, then asks the server, and ends with either a readable
 * article or the failure flag. Both observables are written together by one private action, so an
 * observer sees them change as a pair.
 */
import { action, observable, observableRef } from 'mobx'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import type { Id } from '../../foundation/util/ids'
import { textOf } from '../../foundation/util/readers'
import { Toast } from '../../shell/overlay/Toast'

interface ArticleDetail {
  contentTitle?: string
  shareInfo?: { title?: string; description?: string; shareImg?: string } | null
  contentInfo?: { head_image?: string[] | null; article_cover?: string } | null
}

declare global {
  interface ApiResults {
    ARTICLE: ArticleDetail | null
  }
}

/** What the editor has written for a share comes first. */
function readArticle({ contentTitle, shareInfo, contentInfo }: ArticleDetail) {
  // The first head picture is the one that counts; a missing or non-array list gives an empty
  // string and so hasHeadImg false.
  const headImg = Array.isArray(contentInfo?.head_image) ? textOf(contentInfo.head_image[0]) : ''
  return {
    title: textOf(contentTitle),
    hasHeadImg: headImg !== '',
    shareTitle: textOf(shareInfo?.title) || textOf(contentTitle),
    shareDesc: textOf(shareInfo?.description),
    shareImg: textOf(shareInfo?.shareImg) || textOf(contentInfo?.article_cover) || headImg
  }
}

/** What the shop needs to know around an article's web page. */
export class ArticleStore extends BaseStore {
  /**
   * Undefined with hasFailed false means loading or not asked for yet; undefined with hasFailed
   * true means that the last fetch gave nothing usable.
   */
  @observableRef accessor article: ReturnType<typeof readArticle> | undefined
  @observable accessor hasFailed = false

  async fetchArticle(contentId?: Id) {
    this.show(undefined, false)
    const { kind, result } = await outcomeOf(httpClient.get(ApiCatalog.ARTICLE, { contentId, isShare: true }))
    // An answer without contentInfo is treated as a failure too, even if the request itself went
    // through. The toast below is left out for a refusal, but hasFailed is set in both cases.
    if (result?.contentInfo) return this.show(readArticle(result), false)
    if (kind !== 'refusal') Toast.show('网络请求失败, 请重试')
    this.show(undefined, true)
  }

  @action private show(article: ArticleStore['article'], hasFailed: boolean) {
    this.article = article
    this.hasFailed = hasFailed
  }
}
