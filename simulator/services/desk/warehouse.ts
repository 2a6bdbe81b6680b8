/*
 * Desk steps that move an order along: the warehouse prepares and ships it, a courier delivers it,
 * and an engineer works off its work orders. Which ones appear follows from the order's status,
 * its group and its parcels.
 */
import { orderStatusTypes as status } from '../../../src/foundation/enums/OrderEnums'
import type { DeskStep } from '../deskSteps'
import type { Who } from '../shop/customers'
import { isHeldByGroup } from '../shop/groups'
import { prepareOrder, shipOrder } from '../shop/orderSteps'
import { type Order, ordersOf } from '../shop/orders'
import { deliverParcels, isOnItsWay, nextWorkStep, takeWorkStep, workOrdersOf } from '../shop/parcels'

function stepsOf(order: Order): DeskStep[] {
  const subject = `${order.orderCode} ${order.lines[0]?.sku.name}`
  // An order held by its group mustn't leave the warehouse yet, though its status already says so.
  const isWaiting = order.status === status.ORDER_WAIT_DELIVERY && !isHeldByGroup(order)
  // Shipping is open from both states, so preparing can be skipped.
  const possible = [
    [isWaiting, '仓库', '出库', prepareOrder],
    [isWaiting || order.status === status.ORDER_PREPARING, '仓库', '发货', shipOrder],
    [isOnItsWay(order), '快递员', '送达', deliverParcels]
  ] as const
  return possible.flatMap(([can, actor, action, take]) =>
    can ? { actor, subject, action, run: () => take(order) } : []
  )
}

const workStepsOf = (order: Order) =>
  workOrdersOf(order).flatMap((work): DeskStep[] => {
    // No next step means that the work order has nothing left to do.
    const action = nextWorkStep(work)
    const subject = `${work.itemId} ${work.sku.name}`
    return action ? [{ actor: '工程师', subject, action, run: () => takeWorkStep(work) }] : []
  })

export const steps = (who: Who) => [...ordersOf(who).flatMap(stepsOf), ...ordersOf(who).flatMap(workStepsOf)]
