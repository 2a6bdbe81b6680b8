import type { ActionInfo } from '../types'

/**
 * What the bridge needs of the router and the action routing, which both stand on the bridge themselves. The shell fills
 * the slot when they load.
 */
interface Navigation {
  /** Whether the next screen must not open, because a login was asked for and refused. */
  checkPushIntercept(): Promise<boolean>
  jump(action: ActionInfo): void
  /** Back to a scene of the stack, refreshed with the parameters; else the fallback runs. */
  popTo(sceneKey: string, refresh?: object, notInStack?: () => void): void
  /** `type` "replace" or "reset" in the parameters takes the place of the top screen or of all. */
  open(sceneKey: string, params?: object): void
}

export const navigation: { current?: Navigation } = {}
