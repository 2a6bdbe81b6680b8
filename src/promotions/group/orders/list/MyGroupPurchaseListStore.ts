/*
 * Loads the orders of one status page by page. The list adapter sends the request with that
 * status, and the handler turns the result of a reply into the rows the list draws.
 */
import { PortableApiCatalog } from '../../../../foundation/net/PortableApiCatalog'
import { PortableBaseListStore } from '../../../../foundation/stores/PortableBaseListStore'
import { PortableListAdapter } from '../../../../foundation/stores/PortableListAdapter'
import type { GroupPurchaseListsHandler, GroupPurchaseOrderRow, OrderFilter } from './GroupPurchaseListsHandler'

const PAGE_SIZE = 10

/** The orders of one tab. */
export class MyGroupPurchaseListStore extends PortableBaseListStore<GroupPurchaseOrderRow> {
  override readonly listAdapter = new PortableListAdapter<GroupPurchaseOrderRow>(this)

  constructor(
    private readonly handler: GroupPurchaseListsHandler,
    private readonly userGroupStatus: OrderFilter
  ) {
    super()
  }

  /**
   * Returns the adapter's promise, which the page awaits to know when the first load of its tabs
   * is over.
   */
  fetchList() {
    const { userGroupStatus, handler } = this
    return this.listAdapter.fetchDataList(
      PortableApiCatalog.MY_GROUP_PURCHASE_LIST,
      PAGE_SIZE,
      { userGroupStatus },
      ({ result }) => handler.getPurchaseLists(result)
    )
  }
}
