/*
 * Fetches what a search word finds, twenty records to a page, and turns the records into the items
 * that lists show. A reply goes through checkRecords first and then, record by record, through
 * readResult, which leans on the reader of hot contents and changes only the tag of a manual.
 */
import { articleType } from '../../foundation/enums/ArticleTypeEnums'
import { checkRecords } from '../../foundation/net/checks'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { PortableBaseListStore } from '../../foundation/stores/PortableBaseListStore'
import { PortableListAdapter } from '../../foundation/stores/PortableListAdapter'
import { type HotContentItem, type HotContentRecord, readHotContent } from '../../storefront/discovery/HotSearchStore'

declare global {
  interface PortableApiResults {
    GET_DISCOVERY_SEARCH_RESULT_LIST: (HotContentRecord | null)[] | null
  }
}

const PAGE_SIZE = 20

/** A manual's only label leads to all manuals. */
function readResult(record: HotContentRecord): HotContentItem {
  const item = readHotContent(record)
  return record.type === articleType.INSTRUCTIONS ? { ...item, tag: [{ id: -1, name: '说明书' }] } : item
}

export class ContentSearchResultStore extends PortableBaseListStore<HotContentItem | null> {
  override readonly listAdapter = new PortableListAdapter<HotContentItem | null>(this, 'currentPage')

  fetchList(searchKeyWord: string) {
    return this.listAdapter.fetchDataList(
      PortableApiCatalog.GET_DISCOVERY_SEARCH_RESULT_LIST,
      PAGE_SIZE,
      { searchKeyWord },
      ({ result }) => {
        checkRecords(result ?? [])
        // Null has two meanings here: a null record stays in the list as a gap, and a null result
        // gives undefined. Neither reaches readResult, which needs a record to read.
        return result?.map((record) => record && readResult(record))
      },
      // The reply has no total: a page that lost its gaps would pass for the last.
      { keepGaps: true }
    )
  }
}
