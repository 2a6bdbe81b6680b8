import { runAfterInteractions } from '../../toolkit/interactions'
import { type AnyReply, outcomeOf } from '../net/outcome'
import type { Id } from '../util/ids'

/** What more than one screen shows. An order may also use up a coupon or give it back, and open or fill a group. */
export type Topic = 'orders' | 'coupons' | 'groups' | 'wallet' | 'countdownDays'

/** What is needed of a page's `schedule`. */
export interface ReloadSchedule {
  keep(stop: () => void): unknown
  whenShown(run: () => void): void
}

type State = string | number | boolean

interface Follower {
  topics: Topic[]
  reload: () => void
  showsOtherwise: (id: Id, state: State) => boolean
}

const followers = new Set<Follower>()

export function noteChange(topic: Topic) {
  for (const { topics, reload } of followers) if (topics.includes(topic)) reload()
}

/**
 * For the screen of one thing, which may be the first to see what the service has changed by itself: a change, if a list
 * shows the thing otherwise.
 */
export function noteState(topic: Topic, id: Id, state?: State) {
  if (state === undefined) return
  const isNews = [...followers].some(
    ({ topics, showsOtherwise }) => topics.includes(topic) && showsOtherwise(id, state)
  )
  if (isNews) noteChange(topic)
}

/** `outcomeOf` for a request that changes something: it may have done so even if its reply was lost. */
export async function outcomeOfChange<Reply extends AnyReply>(topic: Topic, call: Promise<Reply | null | undefined>) {
  const outcome = await outcomeOf(call)
  if (outcome.kind !== 'refusal') noteChange(topic)
  return outcome
}

/**
 * Reloads a page, or a part of it, after changes: at once while the page is on top, else when it shows again, and then
 * once for all of them. It ends with the page; the answer ends it earlier. A list tells with `showsOtherwise` whether
 * it shows the thing of this id, and not in this state.
 */
export function whenChanged(
  topics: Topic[],
  schedule: ReloadSchedule,
  reload: () => void,
  showsOtherwise: Follower['showsOtherwise'] = () => false
) {
  let isDue = false
  const follower: Follower = {
    topics,
    reload() {
      if (isDue) return
      isDue = true
      // Whoever made the change may be about to open another screen.
      runAfterInteractions(() =>
        schedule.whenShown(() => {
          isDue = false
          if (followers.has(follower)) reload()
        })
      )
    },
    // A screen that notes a state may follow the topic itself: without this its reload would go on for ever.
    showsOtherwise: (id, state) => !isDue && showsOtherwise(id, state)
  }
  followers.add(follower)
  const stop = () => void followers.delete(follower)
  schedule.keep(stop)
  return stop
}
