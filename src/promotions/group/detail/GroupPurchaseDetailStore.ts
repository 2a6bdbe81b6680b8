/*
 * Holds the group for the detail page, merging each successful reply into what is already there,
 * so that a partial or failed reload doesn't empty the page.
 */
import { observableRef } from 'mobx'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { httpClient } from '../../../foundation/net/httpClient'
import { outcomeOf } from '../../../foundation/net/outcome'
import type { RequestOptions } from '../../../foundation/types'
import type { Id } from '../../../foundation/util/ids'
import { GroupReplyStore } from '../GroupReplyStore'
import { noteGroup } from '../noteGroup'
import { type GroupView, readGroup } from './groupView'

export class GroupPurchaseDetailStore extends GroupReplyStore {
  /** Nothing until a load has succeeded. */
  @observableRef accessor group: GroupView | null = null

  /** Answers whether it has loaded the group. */
  async fetchGroupPurchaseData(groupId: Id, options?: RequestOptions) {
    // One load at a time: a call during another is dropped, not queued.
    if (this.isLoading) return false
    return this.load(
      outcomeOf(httpClient.get(ApiCatalog.GROUP_PURCHASE_DETAIL(groupId), null, options)),
      (reply) => {
        // `readGroup` builds a new object, which a reference observable needs in order to notify.
        this.group = readGroup(reply, this.group)
        noteGroup(groupId, this.group)
      },
      options
    )
  }
}
