/*
 * Openings of the group purchase screens, in the states that a campaign, a group or an order can
 * be in. The three helpers fix the scene and its kind of id; the state follows from the id in the
 * sample data.
 */
import type { SceneSample } from './samples'

/**
 * Signs in 10001 unless told otherwise; membersOnly takes 10002, who is offered the membership.
 */
const product = (name: string | undefined, campaignId: number, shows: string, user = '10001'): SceneSample => ({
  scene: 'ProductDetail',
  ...{ name, user, shows, params: { campaignId } }
})

const group = (name: string | undefined, groupId: number, shows: string): SceneSample => ({
  scene: 'GroupPurchaseDetail',
  ...{ name, user: '10001', shows, params: { groupId } }
})

/**
 * The order code ends in the group's id: group 8202 has order LD8801008202.
 */
const order = (name: string | undefined, groupId: number, shows: string): SceneSample => ({
  scene: 'GroupPurchaseOrderDetail',
  ...{ name, user: '10001', shows, params: { groupId, orderCode: `LD880100${groupId}` } }
})

/**
 * The OrderDetail sample writes its code out, and it has to stay that of group 8201, the unpaid
 * one.
 */
export const samples: SceneSample[] = [
  product(undefined, 6101, '去拼团'),
  product('super', 6102, '查看团'),
  product('coming', 6103, '还没有拼团，赶紧'),
  product('ended', 6104, '拼团结束'),
  product('membersOnly', 6105, '开通PlUS会员', '10002'),
  product('winners', 6108, '中奖名单'),
  group(undefined, 8202, '一定要邀请好友参加拼团才能成功哦！'),
  group('lottery', 8203, '马上参加抽奖 >'),
  group('failed', 8204, '拼团失败'),
  order(undefined, 8202, '拼团中，还差2人'),
  order('unpaid', 8201, '待支付，离成功开团只差一步'),
  order('shipped', 8205, '拼团成功，已发货'),
  {
    scene: 'OrderDetail',
    user: '10001',
    params: { orderCode: 'LD8801008201', groupId: 8201, campaignId: 6105 },
    shows: '待支付'
  },
  { scene: 'MyGroupPurchaseOrder', user: '10001', shows: '邀请好友拼团' },
  { scene: 'MyGroupPurchaseOrder', name: 'none', user: '10003', shows: '无订单记录', isEmpty: true },
  { scene: 'Queue', user: '10001', shows: '请耐心等待' }
]
