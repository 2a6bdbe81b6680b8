import { actionBound, observableRef } from 'mobx'
import { injected } from '../../foundation/inject/points'
import { StorageKeyEnums } from '../../foundation/storage/storageKeys'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import { readJson } from '../../foundation/util/values'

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
    this.reading ??= this.getCacheInfo().then(this.join, this.giveUp)
    return this.reading
  }

  readonly addHistory = async (word: string) => {
    await this.fetchHistory()
    const entry = this.entryOf(word)
    this.keep([entry, ...this.searchHistory.filter((other) => other !== entry)])
  }

  readonly cleanHistory = async () => {
    await this.fetchHistory()
    this.reading ??= Promise.resolve()
    this.keep([])
  }

  protected entryOf(word: string) {
    return word
  }

  @actionBound private show(words: string[]) {
    this.searchHistory = words
  }

  /** Words that were searched before the device answered are newer. */
  private readonly join = (words: string[]) => this.show([...new Set([...this.searchHistory, ...words])])

  private readonly giveUp = (error: unknown) => {
    console.warn(error)
    this.reading = undefined
  }

  /** What the device hasn't told isn't written over: it may answer the next time. */
  private keep(words: string[]) {
    this.show(words)
    if (this.reading) this.setCacheInfo(words).catch(console.warn)
  }

  /** A damaged record is no history, and the next word writes over it. */
  private async getCacheInfo() {
    const text = await injected.storage.get<string>({
      key: this.key,
      invalidFunc: () => undefined,
      returnInvalid: false,
      mustRead: true
    })
    const words = readJson(text)
    return Array.isArray(words) ? words.filter((word) => typeof word === 'string') : []
  }

  private async setCacheInfo(words: string[]) {
    await injected.storage.set({ key: this.key, content: JSON.stringify(words), during: this.lifetime })
  }
}

export const searchHistoryStore = new SearchHistoryStore()
