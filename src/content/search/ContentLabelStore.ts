/*
 * Loads pages of contents through the list adapter, by label or as recommendations, and turns the
 * raw records into content items. The label's title is computed from the loaded items, so it is
 * undefined until one of them carries the label.
 */
import { computed, observable } from 'mobx'
import { checkRecords } from '../../foundation/net/checks'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { PortableBaseListStore } from '../../foundation/stores/PortableBaseListStore'
import { PortableListAdapter } from '../../foundation/stores/PortableListAdapter'
import { type Id, sameId } from '../../foundation/util/ids'
import { readContent } from '../../layout/model/contentItems'
import type { ContentItem } from '../../layout/model/viewModels'

const PAGE_SIZE = 10

/** The contents that carry one label, or the recommended ones. */
export class ContentLabelStore extends PortableBaseListStore<ContentItem> {
  override readonly listAdapter = new PortableListAdapter<ContentItem>(this)
  /**
   * Never set back to false here, so it stays true through later reloads.
   */
  @observable accessor firstLoadDone = false

  constructor(readonly labelId?: Id | null) {
    super()
  }

  /** No service names a label: its contents do. */
  @computed get labelTitle() {
    // Items whose `tag` is not an array add no labels.
    const labels = this.dataList.flatMap(({ tag }) => (Array.isArray(tag) ? tag : []))
    return labels.find(({ id }) => sameId(id, this.labelId))?.name
  }

  readonly fetchList = () => {
    const { labelId } = this
    const url = labelId
      ? PortableApiCatalog.GET_CONTENT_LIST_BY_LABEL_IDS
      : PortableApiCatalog.GET_CONTENT_LIST_BY_RECOMMEND
    // Without a label the body is still sent, as `labelIds: [null]`.
    return this.listAdapter.fetchDataListByPost(url, PAGE_SIZE, null, { labelIds: [labelId ?? null] }, ({ result }) => {
      const records = result?.list ?? []
      checkRecords(records)
      this.firstLoadDone = true
      // Empty records are dropped after the check, so the result can be shorter than the page that
      // was answered.
      return records.flatMap((record) => (record ? readContent(record) : []))
    })
  }
}
