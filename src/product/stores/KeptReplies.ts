import { action, observable } from 'mobx'
import { ReplyOrder } from '../../foundation/stores/latest'
import type { Id } from '../../foundation/util/ids'

/** Replies under what they were asked for, so that a late one never shows for something else. */
export class KeptReplies<Value> {
  private readonly kept = observable.map<string, Value>([], { deep: false })
  private readonly orders = new Map<string, ReplyOrder>()

  get(key?: Id) {
    return this.kept.get(String(key))
  }

  @action put(key: Id, value?: Value | null) {
    if (value == null) this.kept.delete(String(key))
    else this.kept.set(String(key), value)
  }

  /** Answers whether a value was kept. After a failure, or behind the reply to a newer question, what was there stays. */
  async load(key: Id, ask: () => Promise<Value | null | undefined>) {
    const mayKeep = this.orderOf(String(key)).ask()
    const value = await ask()
    if (value === undefined || !mayKeep()) return false
    this.put(key, value)
    return value !== null
  }

  private orderOf(key: string) {
    const order = this.orders.get(key) ?? new ReplyOrder()
    this.orders.set(key, order)
    return order
  }
}
