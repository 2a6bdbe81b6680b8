import { action, observable } from 'mobx'
import type { Outcome } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { latestGuard } from '../../foundation/stores/latest'
import type { RequestOptions } from '../../foundation/types'

/** A store that holds one reply. A failure leaves what it holds; a reply that can't be read counts as one. */
export class GroupReplyStore extends BaseStore {
  @observable accessor isLoading = false
  private readonly begin = latestGuard()

  /** Answers whether the reply was taken. After a silent call it keeps no error either. */
  @action protected async load<Envelope>(
    call: Promise<Outcome<Envelope>>,
    take: (reply: Envelope) => void,
    options?: RequestOptions
  ) {
    const isLatest = this.begin()
    this.isLoading = true
    const outcome = await call
    return isLatest() && this.finish(outcome, take, options)
  }

  @action private finish<Envelope>(
    outcome: Outcome<Envelope>,
    take: (reply: Envelope) => void,
    options?: RequestOptions
  ) {
    this.isLoading = false
    try {
      if (!outcome.ok) throw outcome.error
      take(outcome.envelope)
      this._cleanError()
      return true
    } catch (error) {
      if (!options?.silent) this._handleError(error)
      return false
    }
  }
}
