import { ListAdapter } from '../../foundation/stores/ListAdapter'
import type { Query } from '../../foundation/types'
import { lacksBuilders, loadRarerBuilders } from '../model/builders/loadBuilders'
import type { LayoutEnvelope } from '../model/layoutReply'
import type { WidgetViewModel } from '../model/viewModels'

/** Loads a layout page by page. A page is handed on when the builders of its widgets are there too. */
export class LayoutAdapter extends ListAdapter<WidgetViewModel> {
  /** Gets a page that has to wait for builders. */
  onWaiting?: (reply: LayoutEnvelope) => void

  protected override async send(url: string, paging: Query) {
    const { onWaiting } = this
    const reply = await super.send(url, paging)
    const page = reply as LayoutEnvelope | undefined
    if (page?.mobBaseRes && lacksBuilders(page.mobBaseRes.result)) {
      onWaiting?.(page)
      await loadRarerBuilders()
    }
    return reply
  }
}
