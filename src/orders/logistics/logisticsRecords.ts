/*
 * Describes the replies that the logistics code reads, and gives the carrier's status codes their
 * names, their texts and the group that counts as handed over. Many fields are optional or
 * nullable, so their readers need fallbacks.
 */
import type { Id } from '../../foundation/util/ids'

export const LogisticsInfoStatusCode = {
  Code_10: 10,
  Code_20: 20,
  Code_30: 30,
  Code_40: 40,
  Code_50: 50,
  Code_60: 60,
  Code_70: 70,
  Code_80: 80,
  Code_90: 90,
  Code_100: 100,
  Code_010: -10,
  Code_09: -9
} as const

const { Code_10, Code_20, Code_30, Code_40, Code_50, Code_60, Code_70, Code_80, Code_90, Code_100, Code_010, Code_09 } =
  LogisticsInfoStatusCode

/**
 * A code outside the table gives undefined, which the type makes callers deal with. Three codes
 * share the text '待更新'.
 */
export const LogisticsInfoStatusCodeDes: Record<number, string | undefined> = {
  [Code_10]: '揽收中',
  [Code_20]: '运输中',
  [Code_30]: '派件中',
  [Code_40]: '已签收',
  [Code_50]: '退回',
  [Code_60]: '退签',
  [Code_70]: '转投',
  [Code_80]: '疑难',
  [Code_90]: '待更新',
  [Code_100]: '已取消',
  [Code_010]: '待更新',
  [Code_09]: '待更新'
}

/** The carrier has the parcel, or has had it. */
export const DeliveryCodeArr: number[] = [Code_10, Code_20, Code_30, Code_40, Code_50, Code_60, Code_70, Code_80]

export interface LogisticsTrace {
  expressNo?: string
  deliveryCompanyName?: string
  /**
   * The trace handler reads null or absent as -10, so such a parcel doesn't count as handed over.
   */
  tovraLogisticsStatusCode?: number | null
  /** The latest first. */
  traceInfoBOList?: { operatedTime?: string; operatedDesc?: string }[] | null
}

interface PackageSkuRecord {
  skuId: Id
  skuImgURL?: string
  quantity?: number
  /** Only services have it: one id for each work order. */
  itemIdList?: Id[] | null
}

export interface PackageRecord {
  expressId?: Id
  deliveryNo?: string
  deliveryCompanyName?: string
  latestTrackLog?: string
  status?: string
  /**
   * Null and absent both pass the store's check as an empty list.
   */
  omsSkuPackageInfoResList?: PackageSkuRecord[] | null
}

export interface ServiceGoodsRecord {
  id: Id
  /** One of `productTypeConfig`, and of `virtualTypeConfig`. */
  type: number
  subtype?: number
  vpBean?: { warrantyCardBean?: { vpWarrantyCardDuration?: number } | null } | null
  mainImg?: string
  name?: string
  barCode?: string
}

/** This service has no envelope, and 0 is its success. */
export interface WorkOrderReply {
  code?: number
  /**
   * The store reads only the first entry's `flag`. An empty or null list under code 0 is a valid
   * answer: there is no step yet.
   */
  data?: { flag?: string }[] | null
}

/**
 * Interfaces of the same name merge, so these entries join those declared elsewhere. The null in
 * each type obliges callers to handle a reply without data.
 */
declare global {
  interface ApiResults {
    GET_EXPRESS_INFO_NEW: PackageRecord[] | null
    REQUEST_SKU_ITEM: ServiceGoodsRecord[] | null
  }
  interface PortableApiResults {
    GET_LOGISTICS_DETAIL: LogisticsTrace | null
  }
}
