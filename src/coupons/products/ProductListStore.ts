import { actionBound, observable } from 'mobx'
import { BehaviorList } from '../../foundation/enums/LogReportEnums'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkRecords } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import type { ResultPage } from '../../foundation/net/results'
import { BaseListStore } from '../../foundation/stores/BaseListStore'
import { ListAdapter } from '../../foundation/stores/ListAdapter'
import type { ServerReply } from '../../foundation/types'
import type { SortOperation } from '../../kit/bars/SearchSortTitleBar'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { adAttributionReporter } from '../../shell/statistics/adAttributionReporter'
import { CAMPAIGN_STATUS, type CampaignProduct } from './productRows'

export const pageOptions = { check: ({ list }: ResultPage<unknown>) => checkRecords(list ?? []) }

/** Goods page by page, of which the shopper puts single pieces into the cart. */
export abstract class ProductListStore<Item> extends BaseListStore<Item> {
  override readonly listAdapter = new ListAdapter<Item>(this)
  abstract readonly pageSize: number
  /** The page that the shopper has scrolled to. */
  @observable accessor currentPage = 1
  @observable accessor totalPage = 0

  @actionBound setCurrentPageFromScroll(page: number) {
    if (page <= this.totalPage) this.currentPage = page
  }

  protected sendOnePiece(skuId: number) {
    return httpClient.put(ApiCatalog.ADD_SHOPPING_CAR(loginStore.userInfo?.userCode, skuId), { quantity: 1 })
  }

  /** Tells the shopper how the call has ended, and answers whether the piece is in the cart. */
  protected async followAdding(call: Promise<ServerReply>, success: string) {
    const { ok, kind, error } = await outcomeOf(call)
    if (ok) {
      this._cleanError()
      Toast.show(success)
      adAttributionReporter.handleLogReport(BehaviorList.REPORT_ADD_SHOPPINGCAR)
    } else {
      Toast.show(kind === 'refusal' ? '添加失败，请重试或联系客服！' : '网络异常，请重试或联系客服！')
      this._handleError(error)
    }
    return ok
  }
}

export type CampaignCondition = Partial<SortOperation>

export const NEWEST_FIRST: CampaignCondition = { orderBy: 'default', sortType: 'desc' }

/** Every page of a campaign's goods also tells how the campaign stands. */
export interface CampaignInfo {
  /** One of CAMPAIGN_STATUS. */
  status: number
  result: ResultPage<CampaignProduct> | null
}

export abstract class CampaignProductStore extends ProductListStore<CampaignProduct> {
  readonly pageSize = 20
  @observable accessor campaignStatus: number = CAMPAIGN_STATUS.WAITING
  private isSearch = false

  protected noteRequest({ name }: CampaignCondition) {
    this.isSearch = Boolean(name)
  }

  /** For a list picker, which is an action. */
  protected takePage({ status, result }: CampaignInfo) {
    this.campaignStatus = status
    if (result?.list?.length) this.totalPage = result.totalPageNum ?? 0
    else if (this.dataList.length === 0 && !this.isSearch) Toast.show('活动已结束或该活动没有商品')
    return result?.list
  }
}
