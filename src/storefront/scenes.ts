import type { ScenePages } from '../shell/router/sceneTable'

export const scenes = {
  HomePage: () => import('./home/HomeTabPage'),
  ServicePage: () => import('./service/ServiceTabPage')
} satisfies ScenePages
