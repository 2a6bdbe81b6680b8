/*
 * Openings of the distribution screens: fans, promoted orders, wallet, withdrawal and
 * authentication. Several scenes appear twice because their content depends on who is signed in.
 */
import { promotedOrder } from '../services/samples/promotedOrders'
import type { SceneSample } from './samples'

/**
 * Months count from 0 in Date.UTC, so this is 18 May 2026, 06:30 UTC. The order is built once, and
 * params are copied one level deep: each opening hands over this same object.
 */
const orderData = promotedOrder(1, '已发货', Date.UTC(2026, 4, 18, 6, 30))

export const samples: SceneSample[] = [
  { scene: 'DistributionCenterPage', shows: '分销工具' },
  { scene: 'FansListPage', shows: '贡献收益' },
  { scene: 'FansListPage', name: 'none', user: '10002', shows: '暂无粉丝', isEmpty: true },
  { scene: 'PromotionOrderListPage', shows: '预估收益：' },
  { scene: 'PromotionOrderDetail', params: { orderData }, shows: '实付款' },
  { scene: 'MywalletPage', shows: '提现到银行卡' },
  { scene: 'MywalletPage', name: 'rejected', user: '10003', shows: '实名认证未通过' },
  { scene: 'WithDrawalPage', params: { profitAmount: 860.5 }, shows: '申请提现' },
  { scene: 'WithDrawalRecordPage', shows: '交易成功' },
  { scene: 'IncomeListPage', shows: '粉丝消费返佣' },
  { scene: 'AuthenticationFormPage', user: '10002', shows: '身份证正反面' },
  { scene: 'AuthenticationResultPage', shows: '您的实名认证审核已通过！' },
  { scene: 'AuthenticationResultPage', name: 'rejected', user: '10003', shows: '重新认证' },
  { scene: 'InviteFriendsPage', shows: '扫描二维码直接邀请' }
]
