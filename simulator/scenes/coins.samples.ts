/*
 * Openings of the coin screens. Samples without a user leave whoever is signed in, or 10001 in
 * renderScene; the empty lists name 10003, who has no entries to show.
 */
import type { SceneSample } from './samples'

export const samples: SceneSample[] = [
  { scene: 'LanCoinZonePage', shows: '澜币当钱花' },
  { scene: 'TovraCoinListPage', shows: '完成任务' },
  { scene: 'TovraCoinListPage', name: 'none', user: '10003', shows: '暂无澜币明细', isEmpty: true },
  { scene: 'CheckInPage', shows: '会员专属福利' },
  { scene: 'LanCoinDetailListPage', shows: '完成任务' },
  { scene: 'LanCoinDetailListPage', name: 'none', user: '10003', shows: '无积分记录', isEmpty: true },
  { scene: 'SpecialPage', name: 'myCoins', params: { layoutId: 9351 }, shows: '1澜币抵1元' }
]
