/*
 * Fetches the applications page by page and turns each record into the item that its card shows.
 * The adapter writes its results back into this store, whose status and rows the page observes.
 */
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import type { ResultPage } from '../../foundation/net/results'
import { BaseListStore } from '../../foundation/stores/BaseListStore'
import { ListAdapter } from '../../foundation/stores/ListAdapter'
import { loginStore } from '../../shell/login/loginStore'
import type { PriceProtectApplyRecord } from './applications'
import { applyItemOf, type PriceProtectApplyItem } from './applyItems'

/**
 * The reply may be null, hence the optional chaining in `refreshList`.
 */
declare global {
  interface ApiResults {
    ORDER_PRICE_PROTECT_APPLY_LIST: ResultPage<PriceProtectApplyRecord> | null
  }
}

const PAGE_SIZE = 10

/** The shopper's applications for a difference. */
export class PriceProtectListStore extends BaseListStore<PriceProtectApplyItem> {
  override readonly listAdapter = new ListAdapter<PriceProtectApplyItem>(this)

  /** Loads the first page. A visitor meets the host's login page instead. */
  override async refreshList() {
    // Leaves before the adapter is touched, so a visitor's first attempt keeps the status `idle`.
    // No answer from `checkLogin` counts as signed out.
    if (!(await loginStore.checkLogin({ autoPull: true }))?.isLogin) return
    await this.listAdapter.fetchDataList(
      ApiCatalog.ORDER_PRICE_PROTECT_APPLY_LIST,
      PAGE_SIZE,
      null,
      ({ result }) => result?.list?.map(applyItemOf),
      { modalLoading: true }
    )
  }
}
