import { actionBound, observable, observableRef } from 'mobx'

/** The base of every store: it keeps the last failure, and what has to be asked for again. */
export class BaseStore {
  /** A stored copy is on the screen until the server answers. */
  @observable accessor isStorageDatum = false
  @observableRef accessor errorMsg: unknown = null
  readonly errorLogger: unknown[] = []
  private readonly failedLoads = new Set<() => unknown>()

  /** With `load`, the method that has failed, the screen's part that it brings is asked for again. */
  @actionBound _handleError(error: unknown, load?: () => unknown) {
    console.warn('BaseStoreError', error)
    this.errorMsg = (error as { msg?: unknown } | null | undefined)?.msg || error
    this.errorLogger.push(this.errorMsg)
    if (load) this.missed(load)
  }

  /** For a failure that isn't one of the whole screen. */
  protected missed(load: () => unknown) {
    this.failedLoads.add(load)
  }

  /** A screen calls it whenever it shows again. Only what has failed loads once more. */
  askAgain() {
    const loads = [...this.failedLoads]
    this.failedLoads.clear()
    for (const load of loads) load.call(this)
  }

  /** With `load`, what that brings is there now, whoever has asked for it. */
  @actionBound _cleanError(load?: () => unknown) {
    if (load) this.failedLoads.delete(load)
    this.errorMsg = null
    this.errorLogger.push('ok')
  }
}
