import { actionBound, computed, observableRef } from 'mobx'
import type { Extension } from './GrowingList'

interface Opened {
  list: Extension
  /** The list of the same tag from before a pull. It stands in where the new one fails. */
  before?: Extension
  isExpired?: boolean
}

/** The lists that tags and widgets have opened below a layout, and which of them shows. */
export class Extensions {
  @observableRef private accessor current: Opened | undefined
  @observableRef private accessor previous: Extension | undefined
  private readonly opened = new Map<number | string, Opened>()

  get chosen() {
    return this.current?.list
  }

  /** The list chosen before stays until the first page of the chosen one is there, or has failed. */
  @computed get shown() {
    const { chosen } = this
    if (chosen?.rows) return chosen
    return chosen?.hasFailed ? this.current?.before : this.previous
  }

  /** Whatever has been loaded of a list shows again at once. */
  @actionBound choose(key: number | string, open: () => Extension) {
    const known = this.opened.get(key)
    const before = known?.list.rows ? known.list : known?.before
    const next = known && !known.isExpired ? known : { list: open(), before }
    this.opened.set(key, next)
    this.previous = this.shown
    this.current = next
    return next.list.rows ? undefined : next.list.loadMore()
  }

  /** What is opened from now on loads anew, apart from long lists if so wanted. What shows stays until then. */
  expire({ keepsLong }: { keepsLong: boolean }) {
    for (const one of this.opened.values()) one.isExpired = !(keepsLong && one.list.isLong)
  }

  @actionBound reset() {
    this.opened.clear()
    this.current = undefined
    this.previous = undefined
  }
}
