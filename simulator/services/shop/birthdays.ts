import { clock } from '../world'
import { isMember, perCustomer, shoppers, type Who } from './customers'

export const BIRTHDAY_GIFT_LAYOUT = 9251

/** The member's falls in the month in which the world begins, but not on its first day. */
function sampleBirthday({ userId }: Who) {
  const start = new Date(clock.fromStart(0))
  if (userId === shoppers.member.userId) return new Date(1992, start.getMonth(), start.getDate() === 18 ? 8 : 18)
  return userId === shoppers.regular.userId ? new Date(1988, 2, 9) : undefined
}

const changes = perCustomer((): { birthday?: Date } => ({}))

export const birthdayOf = (who: Who) => changes(who).birthday ?? sampleBirthday(who)

export function changeBirthday(who: Who, birthday: Date) {
  changes(who).birthday = birthday
}

const greetedYears = perCustomer(() => new Set<number>())

/** A member is congratulated once, on the day itself. */
export function takeBirthdayGreeting(who: Who) {
  const today = new Date(clock.now())
  const birthday = birthdayOf(who)
  const isToday = birthday?.getMonth() === today.getMonth() && birthday.getDate() === today.getDate()
  if (!isToday || !isMember(who) || greetedYears(who).has(today.getFullYear())) return false
  greetedYears(who).add(today.getFullYear())
  return true
}
