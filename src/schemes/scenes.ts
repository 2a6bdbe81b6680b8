/*
 * Lets each scheme page load only when its scene is asked for.
 */
import type { ScenePages } from '../shell/router/sceneTable'

export const scenes = {
  PurchaseSchemePage: () => import('./page/PurchaseSchemePage'),
  MyPurchaseSchemePage: () => import('./mine/MyPurchaseSchemePage')
} satisfies ScenePages
