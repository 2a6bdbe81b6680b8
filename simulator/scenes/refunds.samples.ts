/*
 * Samples of the refund pages, from choosing a type to the list of refunds. An order line is
 * derived from a good by `lineOf`, and the fixed order and refund codes pick the record whose
 * state a page has to show.
 */
import { type Good, goods } from '../services/samples/goods'
import type { SceneSample } from './samples'

/**
 * Reshapes a good into an order line of one piece. The `skuId` doubles as the line's `id`, and the
 * specs lose their keys: { colour: 'white', size: 'L' } becomes ['white', 'L'].
 */
const lineOf = ({ skuId, name, img, specs }: Good) => ({
  id: skuId,
  skuId,
  skuName: name,
  productUrl: img,
  specification: Object.values(specs),
  quantity: 1
})

const orderCode = 'LD8801000106'
const received = { orderCode, orderDetailCode: orderCode, orderStatus: 100, skuList: [lineOf(goods.aircon)] }

/**
 * Each further sample of a scene needs a `name`, as ids must differ. The logistics sample uses the
 * same refund code as `sendBack`.
 */
export const samples: SceneSample[] = [
  { scene: 'RefundTypeSelectPage', params: { item: received }, shows: '我要退货退款' },
  { scene: 'RefundSubmitPage', params: { orderCode, orderStatus: 100, userApplyServiceType: 9 }, shows: '货物状态' },
  {
    scene: 'RefundSubmitPage',
    name: 'unshipped',
    params: { orderCode: 'LD8801000101', orderStatus: 9, userApplyServiceType: 9 },
    shows: '退款原因'
  },
  { scene: 'RefundDetailPage', params: { refundOrderId: 'RF260000001' }, shows: '请等待商家处理' },
  { scene: 'RefundDetailPage', name: 'sendBack', params: { refundOrderId: 'RF260000002' }, shows: '填写物流' },
  { scene: 'RefundDetailPage', name: 'closed', params: { refundOrderId: 'RF260000003' }, shows: '退款关闭' },
  { scene: 'RefundDetailPage', name: 'paid', params: { refundOrderId: 'RF260000004' }, shows: '提交申请' },
  {
    scene: 'RefundLogisticsPage',
    params: { serviceOrderCode: 'RF260000002', purchaseList: [goods.cooker, goods.kettle].map(lineOf) },
    shows: '请填写物流公司名称'
  },
  { scene: 'RefundListPage', shows: '待买家退回' },
  { scene: 'RefundListPage', name: 'none', user: '10003', shows: '没有相关订单', isEmpty: true }
]
