import { appConf } from '../../foundation/bridge/appConf'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import type { Id } from '../../foundation/util/ids'

export interface PackCouponDefinition {
  couponDefId: Id
  couponName?: string
  couponAmount?: number
  satisfyAmount?: number
  /** One of couponType. */
  type?: string
  /** When a coupon of the hour can be claimed. */
  beginTimeStamp?: number
  endTimeStamp?: number
}

export interface CouponPackInfoReply {
  couponDefList?: PackCouponDefinition[] | null
  /** The user has claimed the pack. The service spells it so. */
  hasRecived?: boolean | null
  ruleList?: string[] | null
}

declare global {
  interface ApiResults {
    GET_COUPON_PACK_INFO: CouponPackInfoReply | null
  }
}

export const fetchPackInfo = (packId: Id = '', defIds?: string) =>
  outcomeOf(httpClient.get(ApiCatalog.GET_COUPON_PACK_INFO(packId), { did: appConf.did, defIds }))
