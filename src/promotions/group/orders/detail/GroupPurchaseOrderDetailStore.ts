/*
 * Loads one order, merges each reply into the view held so far, and tells other screens what it
 * found. The view must be set before the two notes, as both read from it.
 */
import { observableRef } from 'mobx'
import { ApiCatalog } from '../../../../foundation/net/ApiCatalog'
import { httpClient } from '../../../../foundation/net/httpClient'
import { outcomeOf } from '../../../../foundation/net/outcome'
import { noteState } from '../../../../foundation/stores/changes'
import type { Id } from '../../../../foundation/util/ids'
import { GroupReplyStore } from '../../GroupReplyStore'
import { noteGroup } from '../../noteGroup'
import { LegacyOrderEnums } from '../LegacyOrderEnums'
import { type GroupOrderView, readGroupOrder } from './orderView'

const { getOrderStatusCode, orderStatusTypes } = LegacyOrderEnums
export const UNPAID = getOrderStatusCode(orderStatusTypes.SUBMITED)

export class GroupPurchaseOrderDetailStore extends GroupReplyStore {
  /** Nothing until a load has succeeded. */
  @observableRef accessor order: GroupOrderView | null = null

  /** Answers whether it has loaded the order. */
  fetchOrderData(groupId: Id, orderCode: Id) {
    const call = httpClient.get(ApiCatalog.GROUP_PURCHASE_ORDER_DETAIL_BY_USER(groupId, orderCode))
    return this.load(outcomeOf(call), (reply) => {
      this.order = readGroupOrder(reply, this.order)
      noteGroup(groupId, this.order)
      // Uses the same 'groups' topic as the note on the group, but under the order code. Phase 9
      // sends false, by which a card that still says unpaid is known to be outdated.
      noteState('groups', orderCode, this.order.orderDealStatus === UNPAID)
    })
  }
}
