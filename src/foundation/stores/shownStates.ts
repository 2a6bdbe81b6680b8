import type { Id } from '../util/ids'
import { noteChange, type Topic } from './changes'

type State = string | number

const shown = new Map<string, State>()

/** For a list: keeps how a thing stands in the reply that it shows. Answers whether a screen has shown it otherwise. */
export function keepState(topic: Topic, id: Id, state?: State) {
  const key = `${topic} ${id}`
  const before = shown.get(key)
  if (state === undefined) return false
  shown.set(key, state)
  return before !== undefined && before !== state
}

/** For the screen of one thing, which may be the first to see what the service has changed by itself. */
export function noteState(topic: Topic, id: Id, state?: State) {
  if (keepState(topic, id, state)) noteChange(topic)
}
