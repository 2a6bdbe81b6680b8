/*
 * Answers for an order's packages, the track of one waybill, the goods behind service SKUs and the
 * progress of a work order. Everything about an order is looked up from the signed-in customer, so
 * another customer's waybill or service id counts as unknown. The code keeps no state: each answer
 * is worked out afresh from the shop's orders, parcels and work orders.
 */
import { orderStatusTypes } from '../../../src/foundation/enums/OrderEnums'
import { virtualTypeConfig } from '../../../src/foundation/enums/ProductEnums'
import { stringify } from '../../../src/foundation/util/time'
import type { PackageRecord, ServiceGoodsRecord, WorkOrderReply } from '../../../src/orders/logistics/logisticsRecords'
import { api, portable } from '../catalog'
import { Refusal, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { findSku, type Id } from '../shop/goods'
import { type Order, orderOf, ordersOf } from '../shop/orders'
import { parcelsOf, routeOf, workOrdersOf, workStepOf } from '../shop/parcels'

function packagesOf(order: Order): PackageRecord[] {
  // One status serves the whole order, so parcels and work orders of a closed order both read as
  // cancelled.
  const status = order.status === orderStatusTypes.ORDER_CLOSE ? '已取消' : '正常'
  const parcels = parcelsOf(order).map((parcel) => ({
    status,
    expressId: parcel.expressId,
    deliveryNo: parcel.waybill,
    deliveryCompanyName: parcel.carrier,
    latestTrackLog: routeOf(order, parcel)[0]?.text ?? '等待仓库发货',
    omsSkuPackageInfoResList: parcel.contents.map(({ sku, quantity }) => ({
      skuId: sku.skuId,
      skuImgURL: sku.img,
      quantity
    }))
  }))
  // A work order becomes a package without waybill, carrier or track. It stands for one piece,
  // which its itemId identifies.
  const services = workOrdersOf(order).map(({ sku, itemId }) => ({
    status,
    omsSkuPackageInfoResList: [{ skuId: sku.skuId, skuImgURL: sku.img, quantity: 1, itemIdList: [itemId] }]
  }))
  return [...parcels, ...services]
}

function trace(request: ServiceRequest) {
  const { expressNo } = request.query
  for (const order of ordersOf(signedIn(request))) {
    // The waybill must be set before it is compared. Otherwise a parcel that has none yet would
    // match a request without expressNo, as undefined equals undefined.
    const parcel = parcelsOf(order).find(({ waybill }) => waybill && waybill === expressNo)
    if (!parcel) continue
    const route = routeOf(order, parcel)
    // The first step of the route gives the current status, just as packagesOf takes its text for
    // the latest log, so the route has to run from newest to oldest. An empty route leaves the
    // code undefined.
    return succeed({
      expressNo,
      deliveryCompanyName: parcel.carrier,
      tovraLogisticsStatusCode: route[0]?.code,
      traceInfoBOList: route.map(({ time, text }) => ({ operatedTime: stringify(time), operatedDesc: text }))
    })
  }
  throw new Refusal('运单不存在')
}

function serviceGoods(skuId: Id): ServiceGoodsRecord[] {
  const sku = findSku(skuId)
  // An empty list lets flatMap drop an unknown id while the other SKUs are still answered.
  if (!sku) return []
  const vpBean =
    sku.subType === virtualTypeConfig.WARRANTY_CARD ? { warrantyCardBean: { vpWarrantyCardDuration: 24 } } : {}
  return [
    {
      id: sku.skuId,
      type: sku.type,
      subtype: sku.subType,
      vpBean,
      mainImg: sku.img,
      name: sku.name,
      barCode: `6900000${sku.skuId}`
    }
  ]
}

function workOrder(request: ServiceRequest): WorkOrderReply {
  const work = ordersOf(signedIn(request))
    .flatMap(workOrdersOf)
    .find(({ itemId }) => itemId === request.query.service_id)
  // Without a matching work order, or with one that has no step yet, the reply is still code 0 but
  // its data is empty.
  const flag = work && workStepOf(work)
  return { code: 0, data: flag ? [{ flag }] : [] }
}

export const routes: Route[] = [
  serve(api.GET_EXPRESS_INFO_NEW, (request) =>
    succeed(packagesOf(orderOf(signedIn(request), request.query.thirdOrderNo ?? '')))
  ),
  serve(portable.GET_LOGISTICS_DETAIL, trace),
  serve(api.REQUEST_SKU_ITEM, ({ body }) => succeed(body.skuIds.flatMap(serviceGoods))),
  serve(api.CTC_ORDER_LIST, workOrder)
]
