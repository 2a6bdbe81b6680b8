/**
 * Keeps the deal phases in one table, from which the type of their names and the lookups in both
 * directions are derived, so a new row reaches them all. The codes must keep their numeric order,
 * as screens compare them with `>=`.
 */
const phases = [
  [-100, 'UNKNOWN', '无法识别'],
  [-1, 'PAY_EXPIRED', '支付超时'],
  [-2, 'REJECTED', '审核不通过'],
  [-3, 'REFUNDING', '退单中'],
  [-4, 'DRAWBACK', '已退款'],
  [-5, 'RECEIVED_GOODS', '已收退'],
  [-6, 'CANCELED', '用户取消'],
  [-99, 'REFUNDED', '已退单'],
  [1, 'SUBMITED', '待支付'],
  [3, 'APPROVAL', '审核中'],
  [4, 'APPROVED', '审核通过'],
  [9, 'PAYED', '已支付'],
  [20, 'WAREHOURSE', '交付分仓发货'],
  [21, 'WAITING_DELIVER', '待发货'],
  [22, 'DELIVERED', '已发货'],
  [29, 'RECEIVED', '已签收'],
  [30, 'APPOINTING', '待预约'],
  [31, 'APPOINTED', '已预约'],
  [32, 'DISPATCHED', '已派单'],
  [100, 'FINISHIED', '已结单']
] as const

export type DealPhaseType = (typeof phases)[number][1]

export const UNKNOWN_PHASE = -100

const orderStatus: Record<number, { type: DealPhaseType; desc: string } | undefined> = Object.fromEntries(
  phases.map(([code, type, desc]) => [code, { type, desc }])
)

/** The deal phases by which the campaign service tells how an order stands. */
export const LegacyOrderEnums = {
  orderStatusTypes: Object.fromEntries(phases.map(([, type]) => [type, type])) as { [Type in DealPhaseType]: Type },
  orderStatus,
  // An unknown name gives -100, which is itself a row of the table; an unknown code gives
  // undefined in `getOrderStatusInfo`.
  getOrderStatusCode: (type: string): number => phases.find((phase) => phase[1] === type)?.[0] ?? UNKNOWN_PHASE,
  getOrderStatusInfo: (code: number) => orderStatus[code]
}
