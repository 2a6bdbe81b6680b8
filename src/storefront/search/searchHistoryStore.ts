import { actionBound, observableRef } from 'mobx'
import { injected } from '../../foundation/inject/points'
import { StorageKeyEnums } from '../../foundation/storage/storageKeys'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'

/** The words that were searched on this device, whoever was signed in. */
export class SearchHistoryStore extends PortableBaseStore {
  /** The newest first, each once. */
  @observableRef accessor searchHistory: string[] = []
  /** The device is read once: from then on this list is the newer one. */
  private reading?: Promise<void>

  /** Without a lifetime the words are kept for ever. */
  constructor(
    private readonly key: string = StorageKeyEnums.PERMANENT.MY_SEARCH_HISTORY,
    private readonly lifetime: number | null = null
  ) {
    super()
  }

  readonly fetchHistory = () => {
    this.reading ??= this.getCacheInfo().then(this.show)
    return this.reading
  }

  readonly addHistory = async (word: string) => {
    await this.fetchHistory()
    const entry = this.entryOf(word)
    this.keep([entry, ...this.searchHistory.filter((other) => other !== entry)])
  }

  readonly cleanHistory = async () => {
    await this.fetchHistory()
    this.keep([])
  }

  protected entryOf(word: string) {
    return word
  }

  @actionBound private show(words: string[]) {
    this.searchHistory = words
  }

  private keep(words: string[]) {
    this.show(words)
    this.setCacheInfo(words).catch(console.warn)
  }

  /** A record that can't be read is no history, and the next word writes over it. */
  private async getCacheInfo() {
    try {
      const text = await injected.storage.get<string>({
        key: this.key,
        invalidFunc: () => undefined,
        returnInvalid: false
      })
      const words: unknown = JSON.parse(text || '[]')
      return Array.isArray(words) ? words.filter((word) => typeof word === 'string') : []
    } catch (error) {
      console.warn(error)
      return []
    }
  }

  private async setCacheInfo(words: string[]) {
    await injected.storage.set({ key: this.key, content: JSON.stringify(words), during: this.lifetime })
  }
}

export const searchHistoryStore = new SearchHistoryStore()
