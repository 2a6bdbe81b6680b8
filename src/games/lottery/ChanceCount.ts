import { ReplyOrder } from '../../foundation/stores/latest'
import type { RequestOptions } from '../../foundation/types'
import type { Id } from '../../foundation/util/ids'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { lotteryService } from './lotteryService'

/**
 * Reads a shopper's chances, and knows whether the last count still holds. A press that trusted an old 0 would sell a
 * chance to someone who has one.
 */
export class ChanceCount {
  /** Whose count holds. */
  private userCode?: string
  private readonly replies = new ReplyOrder()

  /** `show` gets no count for a visitor. */
  constructor(private readonly show: (count?: number) => void) {}

  get isCurrent() {
    return this.userCode !== undefined && this.userCode === loginStore.userInfo?.userCode
  }

  /** A failure leaves what shows. */
  async read(defId: Id, others?: RequestOptions) {
    const mayShow = this.replies.ask()
    const login = await loginStore.checkLogin()
    const reply = login?.isLogin ? await lotteryService.restTimes(defId, others) : undefined
    if (reply?.ok === false || !mayShow()) return
    this.userCode = reply && login?.userInfo.userCode
    this.show(reply && Number(reply.result ?? 0))
  }

  /** Answers whether a chance was bought. Where the receipt is missing, the coins may have been paid all the same. */
  async buy(defId: Id, taskId: Id) {
    const { ok } = await this.change(lotteryService.buyChance(defId, taskId))
    if (ok) return true
    this.read(defId)
    identityStore.getPlusMemberType(true)
    return false
  }

  /** For a purchase or a draw: whatever its reply says, the count may have changed. */
  async change<Reply>(call: Promise<Reply>) {
    const reply = await call
    this.userCode = undefined
    this.replies.dropAll()
    return reply
  }
}
