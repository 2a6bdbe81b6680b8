/*
 * Derives from an order the parcels it is sent in, the route of such a parcel, and the work owed
 * for its services. Parcels and work orders are worked out afresh on every call. What is stored is
 * the moment of delivery by order id and the last step of work by item id. `deliverParcels`
 * records that moment, which takes the order out of `isOnItsWay` and puts the signature on its
 * route.
 */
import { orderStatusTypes as status } from '../../../src/foundation/enums/OrderEnums'
import { virtualTypeConfig } from '../../../src/foundation/enums/ProductEnums'
import { type Good, providers } from '../samples/goods'
import { clock, DAY, HOUR, sample } from '../world'
import { isVirtual } from './goods'
import type { Order } from './orders'

export interface Parcel {
  expressId: number
  /** Neither is known until the order is shipped. */
  waybill?: string
  carrier?: string
  contents: { sku: Good; quantity: number }[]
}

/** One piece of a service that has been paid for. */
export interface WorkOrder {
  itemId: string
  sku: Good
  order: Order
}

/** Each provider packs its own goods. */
export function parcelsOf(order: Order): Parcel[] {
  if (order.payments.length === 0) return []
  // Gifts travel as single pieces beside the bought goods. Virtual goods are dropped, so an order
  // of nothing else has no parcels.
  const goods = [...order.lines, ...order.gifts.map((sku) => ({ sku, quantity: 1 }))].filter(
    ({ sku }) => !isVirtual(sku)
  )
  // Providers are numbered as they first appear. With two of them, order 1234 has the parcels
  // 12340 and 12341.
  return [...new Set(goods.map(({ sku }) => sku.provider))].map((provider, place) => ({
    expressId: order.orderId * 10 + place,
    contents: goods.filter(({ sku }) => sku.provider === provider),
    ...(order.shippedTime !== undefined && {
      waybill: `75${order.orderId}${place}026`,
      carrier: provider === providers.own ? '澜朵物流' : '云帆速递'
    })
  }))
}

/** When the courier brought an order's parcels, by its id. */
const deliveries = sample((): Record<number, number | undefined> => ({}))

export const isOnItsWay = (order: Order) =>
  order.status === status.ORDER_WAIT_CONFIRM && deliveries.current[order.orderId] === undefined

export function deliverParcels(order: Order) {
  deliveries.current[order.orderId] = clock.now()
}

/** Where a parcel has been, the latest first, each with the carrier's status code. */
export function routeOf(order: Order, { carrier }: Parcel) {
  const { shippedTime, receiver } = order
  if (shippedTime === undefined) return []
  // A delivery by the courier counts before the customer's own confirmation. With neither, the
  // parcel is still moving.
  const deliveredTime = deliveries.current[order.orderId] ?? order.receivedTime
  const city = receiver?.fullDivisionName.split(' ')[1]
  const stop = (after: number, code: number, text: string) => ({ time: shippedTime + after, code, text })
  // Stops later than the delivery, or than now, are cut. A parcel delivered 30 hours after
  // shipping keeps the stops at 0, 5 and 27 hours and loses the one at 44.
  const passed = [
    stop(0, 10, `【佛山市】${carrier}已揽收，正在发往佛山转运中心`),
    stop(5 * HOUR, 20, `【佛山市】快件已离开佛山转运中心，下一站${city}`),
    stop(27 * HOUR, 20, `【${city}】快件已到达${city}分拨中心`),
    stop(44 * HOUR, 30, `【${city}】派件员周师傅正在为您派送，请保持电话畅通`)
  ].filter(({ time }) => time <= (deliveredTime ?? clock.now()))
  if (deliveredTime) passed.push({ time: deliveredTime, code: 40, text: `【${city}】快件已签收，签收人：本人` })
  return passed.reverse()
}

const needsWork = ({ subType }: Good) =>
  subType === virtualTypeConfig.SERVICE || subType === virtualTypeConfig.WARRANTY_CARD

/**
 * One for each piece, so that pieces advance separately. Two pieces on the second line of order
 * 1234 get the ids 123410 and 123411. An unpaid order has none.
 */
export const workOrdersOf = (order: Order): WorkOrder[] =>
  order.lines.flatMap(({ sku, quantity }, place) =>
    Array.from({ length: needsWork(sku) && order.payments.length > 0 ? quantity : 0 }, (_, piece) => ({
      itemId: `${order.orderId}${place}${piece}`,
      sku,
      order
    }))
  )

/**
 * The order matters: the next step is the entry after the current one, so 完工 follows 预约, and
 * nothing follows the last.
 */
const workSteps = ['', '预约', '完工', '已完结']

const stepsTaken = sample((): Record<string, string | undefined> => ({}))

/** Empty until the customer books it. The work of the old samples is done. */
export const workStepOf = ({ itemId, order }: WorkOrder) =>
  stepsTaken.current[itemId] ?? (order.createdTime < clock.fromStart(-20 * DAY) ? '已完结' : '')

export const nextWorkStep = (work: WorkOrder) =>
  work.order.status === status.ORDER_CLOSE ? undefined : workSteps[workSteps.indexOf(workStepOf(work)) + 1]

export function takeWorkStep(work: WorkOrder) {
  stepsTaken.current[work.itemId] = nextWorkStep(work)
}
