/*
 * Maps each countdown page name to a loader, so a page's module is imported only on demand.
 */
import type { ScenePages } from '../shell/router/sceneTable'

export const scenes = {
  CountdownDayPage: () => import('./pages/list/CountdownDayPage'),
  CountdownDayFormPage: () => import('./pages/form/CountdownDayFormPage'),
  CountdownDayDetailsPage: () => import('./pages/details/CountdownDayDetailsPage')
} satisfies ScenePages
