/*
 * Ties the scene names of the membership area to the modules of their pages. Each entry is a
 * function around a dynamic import, so a page is requested only when its function is called, not
 * when this table is read.
 */
import type { ScenePages } from '../shell/router/sceneTable'

/**
 * `satisfies` checks the table against `ScenePages` but keeps its exact keys and page types.
 */
export const scenes = {
  GrowthValueListPage: () => import('./grades/GrowthValueListPage'),
  LevelDescriptionPage: () => import('./grades/LevelDescriptionPage'),
  MemberRightsPage: () => import('./grades/MemberRightsPage'),
  RightsDescriptionPage: () => import('./grades/RightsDescriptionPage'),
  MembershipPrivilegesPage: () => import('./plus/MembershipPrivilegesPage'),
  PlusMemberCenterPage: () => import('./plus/centre/PlusMemberCenterPage'),

  LanCoinZonePage: () => import('./coins/zone/LanCoinZonePage'),
  TovraCoinListPage: () => import('./coins/lists/TovraCoinListPage'),
  CreditsExchangePage: () => import('./coins/exchange/CreditsExchangePage'),
  DifferentIndustryPage: () => import('./rights/DifferentIndustryPage'),
  CheckInPage: () => import('./coins/centre/CheckInPage'),
  LanCoinDetailListPage: () => import('./coins/centre/LanCoinDetailListPage')
} satisfies ScenePages
