import type { ScenePages } from '../shell/router/sceneTable'

export const scenes = {
  CouponListPage: () => import('./lists/CouponListPage'),
  NewCouponListPage: () => import('./lists/NewCouponListPage')
} satisfies ScenePages
