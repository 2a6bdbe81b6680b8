/*
 * Openings of the campaign pages, the coupon lists and the product lists that belong to a coupon
 * or a campaign. SpecialPage appears several times, since its layoutId decides which page the
 * services deliver.
 */
import type { SceneSample } from './samples'

/**
 * A user of null signs the host out before the scene opens, whereas a missing user changes nobody.
 * The skuId list runs from 300101 to 300125: 25 products, index 0 to 24. Both
 * UnlimitedActivityAreaPage samples have the same params and differ in the user alone.
 */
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
  {
    scene: 'CouponProductListPage',
    params: {
      couponId: 1000102,
      skuId: Array.from({ length: 25 }, (_, index) => 300101 + index),
      title: '以下商品可使用满1000减80的优惠券'
    },
    shows: '满1000减80'
  },
  { scene: 'BargainByQuantityListPage', params: { campaignId: 5101 }, shows: '小计' },
  { scene: 'RebateByPriceListPage', params: { campaignId: 5201 }, shows: '满2000元返100元优惠券' },
  { scene: 'UnlimitedActivityAreaPage', params: { layoutId: 9283, planId: 6588 }, shows: '￥258' },
  { scene: 'UnlimitedActivityAreaPage', name: 'plan', params: { layoutId: 9283, planId: 6588 }, user: '10002' },
  { scene: 'PointsDetailPage', shows: '发放计划：6588' },
  { scene: 'PointsDetailPage', name: 'none', user: '10003', shows: '暂无收入明细', isEmpty: true },
  { scene: 'NewCouponListPage', shows: '满1000元可用' },
  { scene: 'NewCouponListPage', name: 'none', user: '10003', shows: '没有相关优惠券', isEmpty: true },
  { scene: 'CouponListPage', shows: '满1000元可用' },
  { scene: 'CouponListPage', name: 'expired', params: { index: 1 } }
]
