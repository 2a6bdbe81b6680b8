import { clock } from '../world'
import { bookCoins, ledgerOf, SIGN_IN } from './coins'
import type { Who } from './customers'

const DOUBLING_DAY = 3
export const GIFT_DAY = 7

/** What the month's first, second … sign-in brings. */
export const coinsOfSignIn = (count: number) => (count === DOUBLING_DAY ? 2 : count === GIFT_DAY ? 5 : 1)

export function daysLeftInMonth(time: number) {
  const day = new Date(time)
  return new Date(day.getFullYear(), day.getMonth() + 1, 0).getDate() - day.getDate()
}

const midnight = () => new Date(clock.now()).setHours(0, 0, 0, 0)

/** Those of this month, the oldest first. The ledger is their only record. */
export function signInsOf(who: Who) {
  const firstDay = new Date(midnight()).setDate(1)
  return ledgerOf(who)
    .filter(({ name, date }) => name === SIGN_IN && date >= firstDay && date <= clock.now())
    .reverse()
}

export const hasSignedToday = (who: Who) => signInsOf(who).some(({ date }) => date >= midnight())

/** Answers whether it was the day's first. */
export function signIn(who: Who) {
  if (hasSignedToday(who)) return false
  bookCoins(who, { name: SIGN_IN, points: coinsOfSignIn(signInsOf(who).length + 1) })
  return true
}
