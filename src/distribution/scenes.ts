import type { ScenePages } from '../shell/router/sceneTable'

export const scenes = {
  FansListPage: () => import('./fans/FansListPage')
} satisfies ScenePages
