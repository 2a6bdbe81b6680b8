import type { ScenePages } from '../shell/router/sceneTable'

export const scenes = {
  SpecialPage: () => import('./special/SpecialPage'),
  CouponListPage: () => import('./lists/CouponListPage'),
  NewCouponListPage: () => import('./lists/NewCouponListPage')
} satisfies ScenePages
