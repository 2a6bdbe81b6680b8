import type { SceneSample } from './samples'

export const samples: SceneSample[] = [
  { scene: 'SpecialPage', params: { layoutId: 9281 }, shows: '厨房焕新' },
  { scene: 'SpecialPage', name: 'plain', params: { layoutId: 9002, isPreview: true }, user: null, shows: '请勿分享' },
  { scene: 'SpecialPage', name: 'everyWidget', params: { layoutId: 9001 }, shows: '秒杀拼团' },
  {
    scene: 'SpecialPage',
    name: 'task',
    params: { layoutId: 9282, taskId: 8102, taskType: 5, prizeType: 2, prizeCount: 10 },
    shows: '再浏览10s'
  },
  { scene: 'NewCouponListPage', shows: '满1000元可用' },
  { scene: 'NewCouponListPage', name: 'none', user: '10003', shows: '没有相关优惠券', isEmpty: true },
  { scene: 'CouponListPage', shows: '满1000元可用' },
  { scene: 'CouponListPage', name: 'expired', params: { index: 1 } }
]
