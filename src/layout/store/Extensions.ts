import { actionBound, computed, observableRef } from 'mobx'
import type { Extension } from './GrowingList'

/** The lists that tags and widgets have opened below a layout, and which of them shows. */
export class Extensions {
  @observableRef accessor chosen: Extension | undefined
  @observableRef private accessor previous: Extension | undefined
  private readonly opened = new Map<number | string, Extension>()

  /** The list chosen before stays until the first page of the chosen one is there. */
  @computed get shown() {
    return this.chosen?.rows ? this.chosen : this.previous
  }

  /** Whatever has been loaded of a list shows again at once. */
  @actionBound choose(key: number | string, open: () => Extension) {
    const extension = this.opened.get(key) ?? open()
    this.opened.set(key, extension)
    this.previous = this.shown
    this.chosen = extension
    return extension.rows ? undefined : extension.loadMore()
  }

  /** What is opened from now on loads anew, apart from long lists if so wanted. What shows stays until then. */
  expire({ keepsLong }: { keepsLong: boolean }) {
    for (const [key, { isLong }] of this.opened) if (!(keepsLong && isLong)) this.opened.delete(key)
  }

  @actionBound reset() {
    this.opened.clear()
    this.chosen = undefined
    this.previous = undefined
  }
}
