import { ListAdapter } from '../../foundation/stores/ListAdapter'
import type { Query, RequestOptions, ServerReply } from '../../foundation/types'
import { lacksBuilders, loadRarerBuilders } from '../model/builders/loadBuilders'
import type { LayoutEnvelope } from '../model/layoutReply'
import type { WidgetViewModel } from '../model/viewModels'

/** Loads a layout page by page. A page is handed on when the builders of its widgets are there too. */
export class LayoutAdapter extends ListAdapter<WidgetViewModel> {
  /** Gets a page that has to wait for builders. */
  onWaiting?: (reply: LayoutEnvelope) => void
  /** How the last good page has left the list, and how a failure leaves it again. */
  private settled?: { pageNum: number; canLoadMore: boolean }

  /** Loads the layout anew. When that fails all its pages stay, also those of a stored copy. */
  pull() {
    const { pageNum, canLoadMore } = this
    if (this.dataList.length) this.settled ??= { pageNum, canLoadMore }
    return this.refreshDataList()
  }

  /** Another layout follows. */
  clear() {
    this.settled = undefined
    this.clearDataList()
  }

  protected override async send(url: string, paging: Query, options?: RequestOptions) {
    const { onWaiting } = this
    const reply = await super.send(url, paging, options)
    const page = reply as LayoutEnvelope | undefined
    if (page?.mobBaseRes && lacksBuilders(page.mobBaseRes.result)) {
      if (!options?.silent) onWaiting?.(page)
      await loadRarerBuilders()
    }
    return reply
  }

  protected override show(reply: ServerReply | undefined) {
    super.show(reply)
    const { errorMsg, pageNum, canLoadMore } = this
    if (!errorMsg) this.settled = { pageNum, canLoadMore }
  }

  protected override fail(error: unknown, netWorkFail: boolean) {
    const { dataList } = this
    super.fail(error, netWorkFail)
    if (this.settled) Object.assign(this, this.settled, { dataList })
  }
}
