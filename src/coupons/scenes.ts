/*
 * Maps the name of each coupon scene to a function that imports its page, so importing this table
 * alone loads none of them.
 */
import type { ScenePages } from '../shell/router/sceneTable'

/**
 * `satisfies` checks the entries against `ScenePages` while the type keeps these exact names,
 * which an annotation could lose.
 */
export const scenes = {
  SpecialPage: () => import('./special/SpecialPage'),
  CouponProductListPage: () => import('./products/CouponProductListPage'),
  BargainByQuantityListPage: () => import('./products/BargainByQuantityListPage'),
  RebateByPriceListPage: () => import('./products/RebateByPriceListPage'),
  CouponDetailsPage: () => import('./unlimited/details/CouponDetailsPage'),
  PointsDetailPage: () => import('./unlimited/PointsDetailPage'),
  UnlimitedActivityAreaPage: () => import('./unlimited/UnlimitedActivityAreaPage'),
  PriceProtectListPage: () => import('./priceProtect/PriceProtectListPage'),
  PriceProtectListFromPage: () => import('./priceProtect/PriceProtectListFromPage'),
  CouponListPage: () => import('./lists/CouponListPage'),
  NewCouponListPage: () => import('./lists/NewCouponListPage')
} satisfies ScenePages
