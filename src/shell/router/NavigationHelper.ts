import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { runAfterInteractions } from '../../toolkit/interactions'
import { isCovered } from '../frontView'
import type { SceneRouter } from './SceneRouter'
import type { SceneArguments, SceneParams } from './sceneParams'
import type { SceneKey } from './sceneTable'

interface PagePlace {
  /** The host's identifier of the shop view. */
  identifier?: string
  /** The entry of the stack there. What stands in none has nothing over it but other views. */
  routeKey?: string
}

/** How pages open and leave screens. */
export class NavigationHelper {
  /** The router of the shop view in front. */
  static router?: SceneRouter

  /** Whether the shopper sees what stands at this place: on top of its stack, in the view in front. */
  static isOnTop({ identifier, routeKey }: PagePlace) {
    return !isCovered(identifier) && (!routeKey || NavigationHelper.router?.top?.key === routeKey)
  }

  /** Opens a screen. `type` "replace" in the parameters puts it in the place of the top screen, "reset" of all. */
  static open<Key extends SceneKey>(sceneKey: Key, ...[params]: SceneArguments<Key>) {
    NavigationHelper.router?.open(sceneKey, { ...(params as object | undefined) })
  }

  /** Gives the top screen further parameters. */
  static refresh(params: object) {
    NavigationHelper.router?.refresh(params)
  }

  /** Back to a screen of the stack. */
  static popTo<Key extends SceneKey>(
    sceneKey: Key,
    refresh?: Partial<SceneParams<Key>> | null,
    afterPop?: () => void,
    notInStack?: () => void
  ) {
    const { router } = NavigationHelper
    const routes = router?.navigation.routes ?? []
    if (!routes.some((route) => route.routeName === sceneKey)) notInStack?.()
    else if (routes.length === 1) {
      if (refresh) NavigationHelper.refresh(refresh)
    } else {
      router?.popTo(sceneKey)
      afterPop?.()
      if (refresh) runAfterInteractions(() => NavigationHelper.refresh(refresh))
    }
  }

  /**
   * Leaves the top screen. On the first one the shop view closes, unless the caller knows better. A further screen
   * whose code is still loading counts as the top one.
   */
  static pop(beforePop?: () => void, onFirstScreen?: () => void) {
    const { router } = NavigationHelper
    if (router?.cancelPush()) return
    if (router && router.navigation.routes.length > 1) {
      beforePop?.()
      router.pop()
    } else if (onFirstScreen) onFirstScreen()
    else NativeInterface.closeRN()
  }

  /** For a page that needs the iPhone's left edge for itself, while a finger drags something there for example. */
  static pauseSwipeBack(isPaused: boolean) {
    NavigationHelper.router?.pauseSwipeBack(isPaused)
  }
}
