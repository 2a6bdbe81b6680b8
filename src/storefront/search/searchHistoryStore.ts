import { actionBound, observableRef } from 'mobx'
import { injected } from '../../foundation/inject/points'
import { StorageKeyEnums } from '../../foundation/storage/storageKeys'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'

const key = StorageKeyEnums.PERMANENT.MY_SEARCH_HISTORY

/** The words that were searched on this device, whoever was signed in. */
export class SearchHistoryStore extends PortableBaseStore {
  /** The newest first, each once. */
  @observableRef accessor searchHistory: string[] = []
  /** The device is read once: from then on this list is the newer one. */
  private reading?: Promise<void>

  readonly fetchHistory = () => {
    this.reading ??= this.getCacheInfo().then(this.show)
    return this.reading
  }

  readonly addHistory = async (word: string) => {
    await this.fetchHistory()
    this.keep([word, ...this.searchHistory.filter((other) => other !== word)])
  }

  readonly cleanHistory = async () => {
    await this.fetchHistory()
    this.keep([])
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
      const text = await injected.storage.get<string>({ key, invalidFunc: () => undefined, returnInvalid: false })
      const words: unknown = JSON.parse(text || '[]')
      return Array.isArray(words) ? words.filter((word) => typeof word === 'string') : []
    } catch (error) {
      console.warn(error)
      return []
    }
  }

  private async setCacheInfo(words: string[]) {
    await injected.storage.set({ key, content: JSON.stringify(words), during: null })
  }
}

export const searchHistoryStore = new SearchHistoryStore()
