/*
 * Checks the two handlers on plain records, without a page, a store or a request. The trace
 * handler is taken through its three waybill cases; the order handler is tried first on parcels,
 * then on work orders. Expected texts and addresses are written out in full, so a changed word,
 * order or parameter shows up here.
 */
import { expect, test } from 'vitest'
import { OrderTrackingHandler } from './OrderTrackingHandler'
import { PackageTrackingHandler } from './PackageTrackingHandler'

/**
 * Serves both as the facts known to the page and as the delivery fields of a parcel.
 */
const known = { deliveryNo: '9', deliveryCompanyName: '云帆' }
const trace = { expressNo: '123', deliveryCompanyName: 'A', traceInfoBOList: [{ operatedDesc: '到达' }] }

// 40 is a delivery code, so the carrier's data wins; 90 isn't, so the known data and the hint
// appear. The last case lacks a company name and falls through to the placeholder. Only that case
// has a `createdTime`, and so an entry for the order itself.
test.each([
  [known, { ...trace, tovraLogisticsStatusCode: 40 }, 'A 123', '到达|支付成功'],
  [known, { ...trace, tovraLogisticsStatusCode: 90 }, '云帆 9', '到达|物流追踪请使用快递100自助查阅|支付成功'],
  [{ deliveryNo: '9', createdTime: 1 }, {}, ' 物流处理中，暂无订单信息', '支付成功，等待仓库发货|订单提交成功']
])('%j with the trace %j', (props, reply, waybill, remarks) => {
  const handler = new PackageTrackingHandler()
  handler.setPropsInfo({ payTime: 2, ...props })
  const { companyText, mailText, routes } = handler.handleLogisticData(reply)
  expect([`${companyText} ${mailText}`, routes.map(({ remark }) => remark).join('|')]).toEqual([waybill, remarks])
})

const handler = new OrderTrackingHandler()
const plain = { omsSkuPackageInfoResList: [{ skuId: 1 }] }
const mixed = { omsSkuPackageInfoResList: [{ skuId: 1 }, { skuId: 2, itemIdList: [30, 4] }] }

// Objects are compared only in the fields given, but arrays must agree in length: `packageList:
// []` demands that there be no parcel card. The ids 30 and 4 are expected as 4 and 30, whereas
// sorting them as text would put 30 first.
test.each([
  [[], { shouldStayPage: false, packageList: [] }],
  [[plain], { shouldStayPage: false, packageList: [{ deliveryText: '暂无物流信息' }] }],
  [
    [plain, { ...plain, ...known }],
    { shouldStayPage: true, sendCount: 1, packageList: [{}, { deliveryText: '云帆：9' }] }
  ],
  [[mixed], { shouldStayPage: true, packageList: [], skuIds: [2], workItems: [{ itemId: 4 }, { itemId: 30 }] }]
])('the packages %j', (parcels, view) => {
  expect(handler.handlePackageData(parcels)).toMatchObject(view)
})

/**
 * The text after `actionID=`. `createdTime` is empty because the test passes none, 12 is the
 * card's duration and 4 the work order's id.
 */
const warranty =
  '116004&orderCode=LD7&createdTime=&payTime=2&productName=延保 卡&extendedPeriod=12&extended_warranty_card=4&from_APP=true'

// An unknown step counts as waiting, and a cancelled parcel outweighs the step '预约'. An undefined
// action means that the entry has no button.
test.each([
  [
    1,
    { flag: '没听说过' },
    '待服务',
    '116005&orderCode=LD7&createdTime=&payTime=2&productName=延保 卡&form_type=qingxi&product_69_code=69&service_id=4&from_APP=true'
  ],
  [1, { flag: '上门打卡' }, '服务中', '116007'],
  [2, {}, '待服务', warranty],
  [2, { flag: '回访' }, '已完成', '116006&id=2'],
  [1, { flag: '配件申请' }, '服务已过期', undefined],
  [1, { flag: 'error' }, '工单异常', undefined],
  [1, { flag: '预约', expressStatus: '已取消' }, '订单关闭', undefined],
  [3, {}, undefined, undefined]
])('a work order of kind %d at %j is %s', (subtype, item, statusText, action) => {
  const goods = {
    id: 2,
    type: 2,
    subtype,
    name: '延保 卡',
    barCode: '69',
    vpBean: { warrantyCardBean: { vpWarrantyCardDuration: 12 } }
  }
  const [entry] = handler.handleServiceObj([{ itemId: 4, skuId: 2, ...item }], [goods])
  // The address is built only for an entry with a button, just as the page does it.
  const path = entry?.conf.buttonText && handler.buildCTCRouterUrl(entry, { orderCode: 'LD7', payTime: 2 })
  expect([entry?.conf.statusText, path?.split('actionID=')[1]]).toEqual([statusText, action])
})
