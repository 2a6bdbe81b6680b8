import { observable, reaction, runInAction } from 'mobx'
import { runAfterInteractions } from '../../toolkit/interactions'
import { type AnyReply, outcomeOf } from '../net/outcome'

/** What more than one screen shows. An order may also use up a coupon or give it back, and open or fill a group. */
export type Topic = 'orders' | 'coupons' | 'groups' | 'wallet'

/** What is needed of a page's `schedule`. */
export interface ReloadSchedule {
  keep(stop: () => void): unknown
  whenShown(run: () => void): void
}

const changes = observable.map<Topic, number>()

export const noteChange = (topic: Topic) => runInAction(() => changes.set(topic, (changes.get(topic) ?? 0) + 1))

/** `outcomeOf` for a request that changes something: it may have done so even if its reply was lost. */
export async function outcomeOfChange<Reply extends AnyReply>(topic: Topic, call: Promise<Reply | null | undefined>) {
  const outcome = await outcomeOf(call)
  if (outcome.kind !== 'refusal') noteChange(topic)
  return outcome
}

/**
 * Reloads a page, or a part of it, after changes: at once while the page is on top, else when it shows again, and then
 * once for all of them. It ends with the page; the answer ends it earlier.
 */
export function whenChanged(topics: Topic[], schedule: ReloadSchedule, reload: () => void) {
  let isDue = false
  let isOver = false
  const reloadWhenShown = () => {
    if (isDue) return
    isDue = true
    // Whoever made the change may be about to open another screen.
    runAfterInteractions(() =>
      schedule.whenShown(() => {
        isDue = false
        if (!isOver) reload()
      })
    )
  }
  const stop = reaction(() => topics.map((topic) => changes.get(topic)).join(), reloadWhenShown)
  schedule.keep(stop)
  return () => {
    isOver = true
    stop()
  }
}
