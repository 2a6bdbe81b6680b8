import { UserInfoType } from '../../foundation/enums/UserProfileEnums'
import { injected } from '../../foundation/inject/points'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { StorageKeyEnums } from '../../foundation/storage/storageKeys'
import { TimeUtil } from '../../foundation/util/TimeUtil'
import { formatTimeStampToDate } from '../../foundation/util/time'

declare global {
  interface PortableApiResults {
    /** Whether the user may still change it. */
    CHECK_INFO_MODIFY: boolean
    USER_BASE_INFO: { birthday?: number | string | null } | null
  }
}

const { USER_BIRTHDAY, USER_HAS_MODIFY_BIRTHDAY, MINE_PLUS_BIRTHDAY_GIFT_NEW_TIP } = StorageKeyEnums.PERMANENT

const recall = <Value>(name: string, userId: string) =>
  injected.storage.get<Value>({ key: [name, userId], invalidFunc: () => undefined })

const remember = (name: string, userId: string, content: unknown) =>
  injected.storage.set({ key: [name, userId], content, during: null }).catch(console.warn)

/** The date is "1990-07-15". */
const isInTheBirthdayMonth = (date: string, now: number) => Number(date.split('-')[1]) === new Date(now).getMonth() + 1

/** A birthday can be changed once. From then on it is kept on the device. */
async function isBirthdayFinal(userId: string) {
  if (await recall(USER_HAS_MODIFY_BIRTHDAY, userId)) return true
  const queryString = { userId, infoType: UserInfoType.BIRTHDAY }
  const { result } = await outcomeOf(injected.http.fetch({ url: PortableApiCatalog.CHECK_INFO_MODIFY, queryString }))
  if (result === false) await remember(USER_HAS_MODIFY_BIRTHDAY, userId, true)
  return result === false
}

/** By the server's clock. Nothing where the birthday or the time can't be had. */
export async function hasBirthdayThisMonth(userId: string) {
  const isFinal = await isBirthdayFinal(userId)
  const stored = isFinal && (await recall<string>(USER_BIRTHDAY, userId))
  if (stored) {
    const now = await TimeUtil.getServerTimestamp().catch(() => undefined)
    return now ? isInTheBirthdayMonth(stored, now) : undefined
  }
  const { result, envelope } = await outcomeOf(injected.http.fetch({ url: PortableApiCatalog.USER_BASE_INFO }))
  if (!result?.birthday || !envelope?.serverTimestamp) return undefined
  const date = formatTimeStampToDate(result.birthday)
  if (isFinal) remember(USER_BIRTHDAY, userId, date)
  return isInTheBirthdayMonth(date, envelope.serverTimestamp)
}

/** The tip about the birthday gift stands until its user has pressed it once. */
export const isGiftTipNew = async (userId: string) => !(await recall(MINE_PLUS_BIRTHDAY_GIFT_NEW_TIP, userId))

export const dismissGiftTip = (userId: string) => remember(MINE_PLUS_BIRTHDAY_GIFT_NEW_TIP, userId, true)
