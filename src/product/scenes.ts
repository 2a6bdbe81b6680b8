/*
 * Maps the scene name to a dynamic import, so the page module loads on first use.
 */
import type { ScenePages } from '../shell/router/sceneTable'

export const scenes = {
  DetailsPage: () => import('./details/DetailsPage')
} satisfies ScenePages
