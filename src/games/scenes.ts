/*
 * Maps scene names to functions that import their pages, so a page's module is loaded when its
 * function is called. `satisfies` checks the table's shape while keeping the exact scene names in
 * its type.
 */
import type { ScenePages } from '../shell/router/sceneTable'

export const scenes = {
  LotteryRecordListPage: () => import('./records/LotteryRecordListPage'),
  LotteryChanceListPage: () => import('./records/LotteryChanceListPage'),
  LancoinLotteryActivityListPage: () => import('./treasureHunt/lists/LancoinLotteryActivityListPage'),
  LancoinLotteryWinnerListPage: () => import('./treasureHunt/lists/LancoinLotteryWinnerListPage'),
  TopicBattlePage: () => import('./topic/TopicBattlePage'),
  TopicBattleCommentPage: () => import('./topic/arguments/TopicBattleCommentPage'),
  TopicBattleRewardsListPage: () => import('./topic/winners/TopicBattleRewardsListPage')
} satisfies ScenePages
