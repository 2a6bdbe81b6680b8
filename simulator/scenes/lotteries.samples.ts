/*
 * Openings of the lottery pages and of the lists of records and chances. The games share
 * SpecialPage, and its layoutId selects their state: open, coming, ended or exclusive.
 */
import type { SceneSample } from './samples'

/**
 * The campaignId is a string here. Record 8202 is the empty list for the same user, whereas the
 * empty chances need user 10002.
 */
export const samples: SceneSample[] = [
  { scene: 'SpecialPage', name: 'games', params: { layoutId: 9290 }, shows: '剩余抽奖机会3次' },
  { scene: 'SpecialPage', name: 'comingLotteries', params: { layoutId: 9291 }, user: null, shows: '活动即将开始' },
  { scene: 'SpecialPage', name: 'endedLotteries', params: { layoutId: 9292 }, shows: '活动已结束' },
  { scene: 'SpecialPage', name: 'exclusiveLotteries', params: { layoutId: 9293 }, shows: '剩余抽奖机会1次' },
  { scene: 'LotteryRecordListPage', params: { campaignId: '8201', expandTheFirst: true }, shows: '兑奖码' },
  { scene: 'LotteryRecordListPage', name: 'none', params: { campaignId: '8202' }, shows: '暂无记录', isEmpty: true },
  { scene: 'LotteryChanceListPage', shows: '剩余3次抽奖机会' },
  { scene: 'LotteryChanceListPage', name: 'none', user: '10002', shows: '暂无抽奖机会', isEmpty: true }
]
