import type { SceneSample } from './samples'

export const samples: SceneSample[] = [
  { scene: 'NewCouponListPage', shows: '满1000元可用' },
  { scene: 'NewCouponListPage', name: 'none', user: '10003', shows: '没有相关优惠券', isEmpty: true },
  { scene: 'CouponListPage', shows: '满1000元可用' },
  { scene: 'CouponListPage', name: 'expired', params: { index: 1 } }
]
