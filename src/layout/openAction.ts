import type { ActionInfo } from '../foundation/types'
import { RouterMapper } from '../shell/action/RouterMapper'
import { readRecord } from './model/attributes'

/** Opens what a popup or a button was configured with: the JSON text of an action. Answers whether it is one. */
export function openAction(text?: string) {
  const action = readRecord<ActionInfo>(text)
  if (!action?.actionID) return false
  RouterMapper.jump(action)
  return true
}
