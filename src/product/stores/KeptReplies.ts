import { observable, runInAction } from 'mobx'
import type { Id } from '../../foundation/util/ids'

/** Replies under what they were asked for, so that a late one never shows for something else. */
export class KeptReplies<Value> {
  private readonly kept = observable.map<string, { value: Value; question: number }>([], { deep: false })
  private questions = 0

  get(key?: Id) {
    return this.kept.get(String(key))?.value
  }

  /** Answers whether a value was kept. Without one, or behind the reply to a newer question, what was there stays. */
  async load(key: Id, ask: () => Promise<Value | null | undefined>) {
    const question = ++this.questions
    const value = await ask()
    if (value == null || question < (this.kept.get(String(key))?.question ?? 0)) return false
    runInAction(() => this.kept.set(String(key), { value, question }))
    return true
  }
}
