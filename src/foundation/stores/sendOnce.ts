import { loginStore } from '../../shell/login/loginStore'
import type { Outcome } from '../net/outcome'
import { StorageUtilKeys } from '../storage/storageKeys'
import { storageUtil } from '../storage/storageUtil'
import { askInBox } from '../util/askInBox'
import { HOUR } from '../util/time'

/** By then the order or the coins show in their lists, and who buys the same again does so on purpose. */
const LIFETIME = HOUR / 2

interface SecondTry<Ended> {
  message: string
  /** Where the shopper sees whether it was done. */
  look: { text: string; open: () => void }
  again: { text: string; send: () => void }
  /** Whether the reply says what has become of it. */
  isClear?: (outcome: Ended) => boolean
}

const isStored = (key: string[]) =>
  storageUtil.load(key).then(
    () => true,
    () => false
  )

/**
 * Sends what costs the shopper an order or coins. Until a clear answer has come it may have been done, and who wants one
 * of the same things again is asked first: also from a page that was opened anew, and after a restart. Answers nothing
 * where the question stands in place of the request.
 */
export async function sendOnce<Ended extends Outcome<unknown>>(
  things: string[],
  send: () => Promise<Ended>,
  { message, look, again, isClear = ({ kind }) => kind !== 'noReply' }: SecondTry<Ended>
) {
  const userCode = loginStore.userInfo?.userCode
  const doubts = things.map((thing) => [StorageUtilKeys.MAYBE_DONE, userCode ?? '', thing])
  const forget = () => {
    for (const doubt of doubts) storageUtil.remove(doubt)
  }
  const isDoubtful = (await Promise.all(doubts.map(isStored))).includes(true)
  // What one shopper wants isn't paid for by the next.
  if (loginStore.userInfo?.userCode !== userCode) return undefined
  if (isDoubtful) {
    askInBox(myAlert, message, { yes: look.text, no: again.text }).then((wantsToLook) => {
      if (wantsToLook) return look.open()
      forget()
      again.send()
    })
    return undefined
  }
  for (const doubt of doubts) storageUtil.save(doubt, true, LIFETIME)
  const outcome = await send()
  if (isClear(outcome)) forget()
  return outcome
}
