import type { Id } from '../../foundation/util/ids'
import { readable } from '../../foundation/util/unreadable'

export interface ExpressCompanyRecord {
  id: number
  deliveryCompany: string
}

interface ReturnShipment {
  /** What names the goods lines. */
  lineIds: Id[]
  companyId?: Id
  companyName?: Id
  waybill: string
  phone: string
  desc: string
  pictureIds: Id[]
}

/** The service's two lists differ in one letter: "Image" holds the goods lines, "Imag" the pictures. */
export const expressInfoOf = (shipment: ReturnShipment) => ({
  refundGoodImageIdList: shipment.lineIds,
  refundGoodRemark: readable`联系人${shipment.phone}, 说明：${shipment.desc}`,
  skuItemExpressInfoList: shipment.lineIds.map((id) => ({
    id,
    refundExpressCompanyId: shipment.companyId,
    refundExpressCompanyName: shipment.companyName,
    refundExpressSn: shipment.waybill
  })),
  refundGoodImagIdList: shipment.pictureIds
})

export type RefundExpressInfo = { userCode: string; serviceOrderCode: string } & ReturnType<typeof expressInfoOf>
