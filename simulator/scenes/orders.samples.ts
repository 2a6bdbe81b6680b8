/*
 * Openings of the orders, their parcels and the delivery addresses. An order's state isn't given
 * in the params: it follows from the order's place in the sample data, which the code is derived
 * from.
 */
import type { SceneSample } from './samples'

/**
 * order(4) is LD8801000104.
 */
const order = (place: number) => ({ orderCode: `LD${8_801_000_100 + place}` })

/**
 * Each place has to hold an order in the state whose text is given. The entry without a name is
 * the scene's plain sample.
 */
const details: [name: string | undefined, place: number, shows: string][] = [
  [undefined, 4, '待收货'],
  ['unpaid', 0, '取消订单'],
  ['paid', 1, '赠品'],
  ['preparing', 2, '出库中'],
  ['done', 6, '已完成'],
  ['closed', 8, '关闭原因：超时未支付'],
  ['virtual', 7, '服务商品售后服务请联系在线客服'],
  ['memberRights', 15, '会员权益已发放'],
  ['deposit', 11, '应付定金'],
  ['balanceNotOpen', 3, '待付款尾款'],
  ['balance', 5, '尾款预估'],
  ['balanceConfirmed', 9, '应付尾款'],
  ['balanceMissed', 10, '交易截止']
]

/**
 * The address list shows user 10001's number 13800010001 masked, which holds in renderScene
 * because a sample without a user falls back to 10001.
 */
export const samples: SceneSample[] = [
  { scene: 'OrderListPage', user: '10001', shows: '待支付定金' },
  { scene: 'OrderListPage', name: 'none', user: '10003', shows: '没有相关订单', isEmpty: true },
  { scene: 'OrderListPage', name: 'visitor', user: null, shows: '请先登录', isEmpty: true },
  ...details.map(
    ([name, place, shows]): SceneSample => ({
      scene: 'CommonOrderDetailPage',
      name,
      user: '10001',
      params: order(place),
      shows
    })
  ),
  { scene: 'PackageListPage', user: '10001', params: order(12), shows: '发起预约' },
  { scene: 'PackageListPage', name: 'serviceDone', user: '10001', params: order(14), shows: '查看详情' },
  { scene: 'LogisticsDetail', user: '10001', params: { ...order(6), deliveryNo: '7510001060026' }, shows: '已签收' },
  { scene: 'AddressManagerPage', shows: '138****0001' },
  {
    scene: 'AddressManagerPage',
    name: 'choose',
    params: { choseAddress: true, selectedId: 100011 },
    shows: '选择收货地址'
  },
  { scene: 'AddressManagerPage', name: 'none', user: '10003', shows: '暂无收货地址', isEmpty: true },
  { scene: 'AddOrEditAddressPage', shows: '省份/城市/区县' }
]
