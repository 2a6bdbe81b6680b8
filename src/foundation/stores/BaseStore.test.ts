/*
 * Wallet logs its calls in `asked`, so the test sees which failed methods BaseStore calls again.
 * Two failures of `account` leave one entry in the set, and a retry that fails is remembered anew
 * until a success takes it out.
 */
import { expect, test, vi } from 'vitest'
import { BaseStore } from './BaseStore'

class Wallet extends BaseStore {
  readonly asked: string[] = []

  account(isAnswered = false) {
    this.asked.push('account')
    if (isAnswered) this._cleanError(this.account)
    else this._handleError('offline', this.account)
  }
  status() {
    this.asked.push('status')
    this._handleError('offline', this.status)
  }
}

test('what has failed is asked for once at each show, unless it has come meanwhile', () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const wallet = new Wallet()
  wallet.account()
  wallet.account()
  wallet.status()
  wallet.asked.length = 0
  wallet.askAgain()
  expect(wallet.asked).toEqual(['account', 'status'])
  wallet.account(true)
  wallet.asked.length = 0
  wallet.askAgain()
  expect(wallet.asked).toEqual(['status'])
})
