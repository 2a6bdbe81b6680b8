import { goodsTypeDesc, goodsTypes } from '../../foundation/enums/OrderEnums'
import { productTypeConfig } from '../../foundation/enums/ProductEnums'
import { type Id, sameId } from '../../foundation/util/ids'
import { entryPath } from '../../shell/action/miniProgramPaths'
import type { ThumbnailItem } from '../core/GoodsThumbnails'
import type { PackageRecord, ServiceGoodsRecord } from './logisticsRecords'
import { type ServiceButtonConf, STATUS_KEY, serviceButtonConf, workStateOf } from './workOrders'

export interface PackageEntry
  extends Pick<PackageRecord, 'expressId' | 'deliveryNo' | 'deliveryCompanyName' | 'latestTrackLog'> {
  key: string
  skuList: ThumbnailItem[]
  deliveryText: string
}

/** One piece of a service, for which there is a work order. */
export interface WorkItem {
  itemId: Id
  skuId: Id
  /** The status of its package. */
  expressStatus?: string
  /** The step that its work order has reached. */
  flag?: string
}

export interface ServiceWorkOrderEntry {
  key: string
  itemId: Id
  goods: ServiceGoodsRecord
  goodsType: number
  goodsDesc?: string
  mainTitle: string
  /** One of `STATUS_KEY`. */
  status: number
  conf: ServiceButtonConf
}

export interface TrackedOrder {
  orderCode?: string
  createdTime?: number
  payTime?: number
}

const linesOf = (parcel: PackageRecord) => parcel.omsSkuPackageInfoResList ?? []
const serviceLinesOf = (parcel: PackageRecord) => linesOf(parcel).filter(({ itemIdList }) => itemIdList)

function packageEntryOf(parcel: PackageRecord, place: number): PackageEntry {
  const { expressId, deliveryNo, deliveryCompanyName, latestTrackLog } = parcel
  return {
    ...{ expressId, deliveryNo, deliveryCompanyName, latestTrackLog },
    key: `${expressId}${place}`,
    skuList: linesOf(parcel).map(({ skuImgURL, quantity }) => ({ image: skuImgURL, count: quantity })),
    deliveryText: deliveryCompanyName && deliveryNo ? `${deliveryCompanyName}：${deliveryNo}` : '暂无物流信息'
  }
}

/** Each id once. As the keys of a record, ids that are whole numbers come first and in rising order. */
function workItemsOf(parcels: PackageRecord[]) {
  const items: Record<Id, WorkItem> = {}
  for (const parcel of parcels)
    for (const { skuId, itemIdList } of serviceLinesOf(parcel))
      for (const itemId of itemIdList ?? []) items[itemId] = { itemId, skuId, expressStatus: parcel.status }
  return Object.values(items)
}

/** Turns the packages of an order into cards for parcels and cards for work orders. */
export class OrderTrackingHandler {
  /** A package with a service in it gets no card of its own. */
  handlePackageData(parcels: PackageRecord[]) {
    const packageList = parcels.flatMap((parcel, place) =>
      serviceLinesOf(parcel).length > 0 ? [] : packageEntryOf(parcel, place)
    )
    const workItems = workItemsOf(parcels)
    return {
      packageList,
      workItems,
      skuIds: parcels.flatMap(serviceLinesOf).map(({ skuId }) => skuId),
      sendCount: packageList.filter(({ deliveryCompanyName }) => deliveryCompanyName).length,
      shouldStayPage: parcels.length > 1 || workItems.length > 0
    }
  }

  handleServiceObj(items: WorkItem[], knownGoods: ServiceGoodsRecord[]): ServiceWorkOrderEntry[] {
    return items.flatMap(({ itemId, skuId, flag, expressStatus }, place) => {
      const goods = knownGoods.filter(({ id }) => sameId(id, skuId)).at(-1)
      if (goods?.type !== productTypeConfig.VIRTUAL_PRODUCT) return []
      const goodsType = goods.type * 10 + Number(goods.subtype)
      const status = workStateOf(flag, expressStatus)
      return {
        ...{ itemId, goods, goodsType, status },
        key: `${goods.barCode}${place + 1}`,
        mainTitle: `服务${place + 1}`,
        goodsDesc: goodsTypeDesc[goodsType],
        conf: serviceButtonConf(goodsType, status)
      }
    })
  }

  /** Where the work order goes on in the mini-program. */
  buildCTCRouterUrl(
    { goods, goodsType, status, itemId }: ServiceWorkOrderEntry,
    { orderCode, createdTime, payTime }: TrackedOrder
  ) {
    const isService = goodsType === goodsTypes.SERVICE
    if (status !== STATUS_KEY.ForService) return isService ? entryPath(116007) : entryPath(116006, { id: goods.id })
    const order = { orderCode, createdTime: createdTime ?? '', payTime: payTime ?? '', productName: goods.name }
    const service = { form_type: 'qingxi', product_69_code: goods.barCode, service_id: itemId }
    const extendedPeriod = goods.vpBean?.warrantyCardBean?.vpWarrantyCardDuration ?? 0
    return isService
      ? entryPath(116005, { ...order, ...service, from_APP: true })
      : entryPath(116004, { ...order, extendedPeriod, extended_warranty_card: itemId, from_APP: true })
  }
}
