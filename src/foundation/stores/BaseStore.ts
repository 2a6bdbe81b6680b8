import { actionBound, observable, observableRef } from 'mobx'

/** The base of every store: it keeps the last failure. */
export class BaseStore {
  /** A stored copy is on the screen until the server answers. */
  @observable accessor isStorageDatum = false
  @observableRef accessor errorMsg: unknown = null
  readonly errorLogger: unknown[] = []

  @actionBound _handleError(error: unknown) {
    console.warn('BaseStoreError', error)
    this.errorMsg = (error as { msg?: unknown } | null | undefined)?.msg || error
    this.errorLogger.push(this.errorMsg)
  }

  @actionBound _cleanError() {
    this.errorMsg = null
    this.errorLogger.push('ok')
  }
}
