/*
 * Maps each distribution scene's name to a function that imports its page module, so this table
 * loads no page until the function is called. `satisfies` checks the table against `ScenePages`
 * and still keeps the exact keys in its type.
 */
import type { ScenePages } from '../shell/router/sceneTable'

/**
 * The keys are the names that callers pass to `NavigationHelper.open`, so renaming one means
 * changing those calls too.
 */
export const scenes = {
  DistributionCenterPage: () => import('./centre/DistributionCenterPage'),
  FansListPage: () => import('./fans/FansListPage'),
  PromotionOrderListPage: () => import('./orders/PromotionOrderListPage'),
  PromotionOrderDetail: () => import('./orders/PromotionOrderDetail'),
  MywalletPage: () => import('./wallet/MywalletPage'),
  WithDrawalPage: () => import('./wallet/withdrawal/WithDrawalPage'),
  WithDrawalRecordPage: () => import('./wallet/records/WithDrawalRecordPage'),
  IncomeListPage: () => import('./wallet/records/IncomeListPage'),
  AuthenticationFormPage: () => import('./authentication/AuthenticationFormPage'),
  AuthenticationResultPage: () => import('./authentication/AuthenticationResultPage'),
  InviteFriendsPage: () => import('./invite/InviteFriendsPage')
} satisfies ScenePages
