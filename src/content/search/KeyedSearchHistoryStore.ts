import { DAY } from '../../foundation/util/time'
import { SearchHistoryStore } from '../../storefront/search/searchHistoryStore'

const SIXTY_DAYS = 60 * DAY

/** A search's own history. It is forgotten sixty days after its last change. */
export class KeyedSearchHistoryStore extends SearchHistoryStore {
  constructor({ storageKey }: { storageKey: string }) {
    super(storageKey, SIXTY_DAYS)
  }

  protected override entryOf(word: string) {
    return word.trim()
  }
}
