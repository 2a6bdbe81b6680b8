import type { ActionInfo, WidgetLink } from '../../foundation/types'
import { readJson } from '../../foundation/util/values'

function readRecord(text: unknown) {
  const value = readJson(text)
  return typeof value === 'object' && !Array.isArray(value) ? (value as Record<string, unknown>) : undefined
}

/**
 * Where an editor's jump record leads: a JSON text whose `link` is the JSON text of an action or a link. Answers nothing
 * for nonsense. With `orItself`, a record without `link` is its own target.
 */
export function readJumpRecord<Target extends ActionInfo | WidgetLink = ActionInfo>(
  text: unknown,
  { orItself = false } = {}
) {
  const record = readRecord(text)
  if (record?.link) return readRecord(record.link) as Target | undefined
  return orItself ? (record as Target | undefined) : undefined
}
