/*
 * Samples of the treasure hunts: the campaign page, the list of activities, and winner lists with
 * and without winners.
 */
import type { SceneSample } from './samples'

export const samples: SceneSample[] = [
  { scene: 'SpecialPage', name: 'hunts', params: { layoutId: 9360 }, shows: '离结束还剩下' },
  { scene: 'LancoinLotteryActivityListPage', shows: '联系客服兑奖' },
  { scene: 'LancoinLotteryWinnerListPage', params: { campaignId: 83040 }, shows: '李雨桐' },
  {
    scene: 'LancoinLotteryWinnerListPage',
    name: 'none',
    params: { campaignId: 83041 },
    shows: '暂无中奖',
    isEmpty: true
  }
]
