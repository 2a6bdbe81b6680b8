import { observable, runInAction } from 'mobx'
import type { Id } from '../../foundation/util/ids'

/** Replies under what they were asked for, so that a late one never shows for something else. */
export class KeptReplies<Value> {
  private readonly values = observable.map<string, Value>([], { deep: false })
  private readonly latest = new Map<string, object>()

  get(key?: Id) {
    return this.values.get(String(key))
  }

  /** Answers whether a value was kept. Without one, or after a newer question, what was there stays. */
  async load(key: Id, ask: () => Promise<Value | null | undefined>) {
    const question = {}
    this.latest.set(String(key), question)
    const value = await ask()
    if (value == null || this.latest.get(String(key)) !== question) return false
    runInAction(() => this.values.set(String(key), value))
    return true
  }
}
