/*
 * Builds the waybill texts, the route entries and the status flags of a trace from the carrier's
 * reply and the facts that the package list already had. `setPropsInfo` has to run before
 * `handleLogisticData`, which reads those facts from `logicObj` and leaves the carrier's number
 * there for `getMailNo`.
 */
import type { Id } from '../../foundation/util/ids'
import { stringify } from '../../foundation/util/time'
import { VerifyUtil } from '../../foundation/util/VerifyUtil'
import { DeliveryCodeArr, LogisticsInfoStatusCode, type LogisticsTrace } from './logisticsRecords'

/** What the package list knows of a parcel and its order. */
export interface TrackedPackage {
  deliveryNo?: string
  expressId?: Id
  deliveryCompanyName?: string
  createdTime?: number
  payTime?: number
}

export interface LogisticsRouteEntry {
  remark?: string
  time?: string
}

/**
 * Gives a list of one or none, so that the caller can spread it and an entry without a valid time
 * disappears.
 */
const ownEntry = (remark: string, time?: number) =>
  VerifyUtil.isValid(time) ? [{ remark, time: stringify(time) }] : []

/** Joins the carrier's trace with what the shop knows itself. */
export class PackageTrackingHandler {
  logicObj: TrackedPackage & { mailNo?: string } = {}

  /**
   * Replaces the whole object, so the `mailNo` of an earlier trace is dropped as well.
   */
  setPropsInfo({ deliveryNo, expressId, createdTime, payTime, deliveryCompanyName }: TrackedPackage) {
    this.logicObj = { deliveryNo, expressId, createdTime, payTime, deliveryCompanyName }
  }

  getQueryParams() {
    const { deliveryNo, expressId } = this.logicObj
    return { deliveryNo, expressId }
  }

  /**
   * `||` lets an empty carrier number fall back to the known one, too.
   */
  getMailNo() {
    return this.logicObj.mailNo || this.logicObj.deliveryNo
  }

  handleLogisticData(trace: LogisticsTrace) {
    const { deliveryNo, deliveryCompanyName, createdTime, payTime } = this.logicObj
    // A null or absent code becomes -10, which isn't among the delivery codes.
    const expressStatus = trace.tovraLogisticsStatusCode ?? LogisticsInfoStatusCode.Code_010
    const isDelivery = DeliveryCodeArr.includes(expressStatus)
    // It has been shipped, but the carrier tells nothing yet.
    const isPropsDelivery = !isDelivery && Boolean(deliveryCompanyName && deliveryNo)
    const passed = (trace.traceInfoBOList ?? []).map(({ operatedDesc, operatedTime }) => ({
      remark: operatedDesc,
      time: operatedTime
    }))
    // Latest first, as the route is drawn: the carrier's entries, the hint, the payment, the
    // order. Only with neither entries nor hint does the payment text add that the warehouse has
    // yet to ship.
    const routes: LogisticsRouteEntry[] = [
      ...passed,
      ...(isPropsDelivery ? [{ remark: '物流追踪请使用快递100自助查阅', time: '' }] : []),
      ...ownEntry(isPropsDelivery || passed.length > 0 ? '支付成功' : '支付成功，等待仓库发货', payTime),
      ...ownEntry('订单提交成功', createdTime)
    ]
    // With code 40 the carrier's own name and number are used. With 90 the known company and
    // number step in if both are there; otherwise the company is empty and a placeholder takes the
    // number's place.
    const [companyText, mailText] = isDelivery
      ? [trace.deliveryCompanyName, trace.expressNo]
      : isPropsDelivery
        ? [deliveryCompanyName, deliveryNo]
        : ['', '物流处理中，暂无订单信息']
    this.logicObj.mailNo = trace.expressNo
    return { companyText, mailText, routes, expressStatus, isDelivery, isPropsDelivery }
  }
}

export type LogisticsView = ReturnType<PackageTrackingHandler['handleLogisticData']>
