/*
 * Turns the facts of an order into what a screen shows for its status. `withFindings` first
 * derives the questions that the tables ask, such as whether it is a pre-sale; then the table for
 * the list or the detail is built from them and the entry for `displayStatus` is picked. A
 * recharge has its entry or its buttons replaced, and `offered` drops the buttons that this order
 * may not have. Nothing is kept between calls.
 */
import { checkoutOrderType } from '../../checkout/purchase'
import { PRE_SALE_ORDER_TIP, orderStatusTypes as status, thirdOrderStatus } from '../../foundation/enums/OrderEnums'
import { Colors } from '../../foundation/theme/Colors'
import deleteIcon from '../../sources/icons/delete.svg'
import done from '../../sources/orders/done.svg'
import finishedStamp from '../../sources/orders/finished-stamp.svg'
import inTransit from '../../sources/orders/in-transit.svg'
import invalid from '../../sources/orders/invalid.svg'
import shipping from '../../sources/orders/shipping.svg'
import toPay from '../../sources/orders/to-pay.svg'
import type { OrderRecord } from '../orderRecords'
import { OrderTypeUtil } from './OrderTypeUtil'
import { getBottomFromType, type OperationType, type OrderOperation, orderOperations } from './orderOperations'

/**
 * The values of `evaluateStatus`, each of which leads to its own button in `evaluations`.
 */
const commentStatusTypes = { WAIT_COMMENT: 0, HAS_COMMENT: 1, CLOSE_COMMENT: 2 } as const
export const configType = { ORDER_LIST: 1, ORDER_DETAIL: 2 } as const

/** In a status line these stand for the time that is left, and for why the order was closed. */
export const COUNT_DOWN = `\${countDown}`
/**
 * The backslash stops the interpolation, so the constant is the placeholder text itself, to be
 * replaced when the line is drawn.
 */
export const REASON = `\${reason}`

/** What decides how a status looks. */
interface StatusFacts
  extends Partial<
    Pick<OrderRecord, 'displayStatus' | 'evaluateStatus' | 'orderTypeEnum' | 'presaleOrderTip' | 'thirdOrderInfo'>
  > {
  /**
   * Withholds REFUND and REMIND_DELIVERY.
   */
  hasRefundingSku?: boolean
  /**
   * Withholds REFUND and BUY_AGAIN, on both screens.
   */
  isVirtualOrder?: boolean
}

/** It is empty for a status that the shop doesn't know. */
interface StatusConf {
  status?: number
  statusDesc?: string
  statusIcon?: string
  /**
   * Absent, not empty, for a status without an entry, so readers need a fallback.
   */
  operButtons?: OrderOperation[]
}

interface OrderListConf extends StatusConf {
  deleteIcon?: string
  statusStyle?: { color: string }
  /**
   * Set only in the two statuses with a balance due, and true there only for a pre-sale.
   */
  showPreSaleTime?: boolean
}

export interface OrderDetailConf extends StatusConf {
  /**
   * Empty except while the balance of a pre-sale can't be paid yet.
   */
  appendStatusDesc?: string
  statusDetailConf?: {
    /** The status line. */
    desc: string
    /** The line in the head, while a balance is due. */
    appendDesc?: string
    /**
     * False only for ORDER_UNKNOWN, whose line has no time or reason to fill in.
     */
    needTimeStamp?: boolean
  }
}

/**
 * A table may name a button that the order turns out not to have, such as `evaluate`; `offered`
 * removes the gaps.
 */
type Buttons = (OrderOperation | undefined)[]
type ListEntry = Omit<OrderListConf, 'operButtons'> & { buttons: Buttons }
interface DetailEntry extends Pick<OrderDetailConf, 'statusDesc' | 'statusIcon' | 'appendStatusDesc'> {
  buttons: Buttons
  desc: string
  appendDesc?: string
}

const { CANCEL, REFUND, CONFIRM_RECEIVED, LOGISTICS, DELETE, CALL_ASSISTANCE } = orderOperations
/**
 * The highlight goes on a copy, so the shared entry in `orderOperations` stays plain for other
 * uses.
 */
const primary = (type: OperationType) => getBottomFromType(orderOperations[type], { highlight: true })

const evaluations: Record<number, OrderOperation | undefined> = {
  [commentStatusTypes.WAIT_COMMENT]: orderOperations.COMMENT,
  [commentStatusTypes.HAS_COMMENT]: orderOperations.COMMENT_AGAIN,
  [commentStatusTypes.CLOSE_COMMENT]: orderOperations.COMMENT_DETAIL
}

/**
 * Derives everything the tables and `offered` ask about, so that those only read flags. The
 * original facts stay in the result because the later steps need `displayStatus` and
 * `thirdOrderInfo`.
 */
function withFindings(facts: StatusFacts) {
  // No evaluation has the key -1, so an order without `evaluateStatus` gets no button for it. With
  // 1 it gets COMMENT_AGAIN.
  const evaluation = evaluations[facts.evaluateStatus ?? -1]
  return {
    ...facts,
    evaluate: evaluation && getBottomFromType(evaluation, { highlight: false }),
    isPreSale: facts.orderTypeEnum === checkoutOrderType.PRESALE,
    isRecharge: OrderTypeUtil.isRecharge(facts),
    isBalanceNotOpen: facts.presaleOrderTip === PRE_SALE_ORDER_TIP.BALANCE_AMOUNT_WAIT_PAY_NO_START,
    isDepositRefunded: facts.presaleOrderTip === PRE_SALE_ORDER_TIP.BALANCE_AMOUNT_N0_PAY_REFUND_SUCCESS
  }
}

type Findings = ReturnType<typeof withFindings>

const red = { color: Colors.priceRed }
const grey = { color: Colors.text.tipsGrayLight }

/**
 * Built anew for each order, as titles, colours and buttons depend on the findings. The
 * `undefined` in the result type makes the caller handle a status that has no entry. The order of
 * `buttons` is the order in which they are offered.
 */
function listEntries({ evaluate, isPreSale }: Findings): Record<number, ListEntry | undefined> {
  const buyAgain = primary('BUY_AGAIN')
  // Shared by the two balance statuses. An order that has such a status without being a pre-sale
  // gets neither the red nor the pre-sale time.
  const balance = { statusStyle: isPreSale ? red : undefined, showPreSaleTime: isPreSale }
  return {
    [status.ORDER_UNKNOWN]: { statusDesc: '无法识别', statusStyle: grey, buttons: [evaluate] },
    [status.ORDER_CLOSE]: { statusDesc: '交易关闭', deleteIcon, statusStyle: grey, buttons: [evaluate, buyAgain] },
    [status.ORDER_WAIT_PAY]: {
      statusDesc: isPreSale ? '待支付定金' : '待支付',
      statusStyle: red,
      buttons: [evaluate, primary('PAY')]
    },
    [status.ORDER_WAIT_DELIVERY]: { statusDesc: '待发货', buttons: [evaluate] },
    [status.ORDER_PREPARING]: { statusDesc: '出库中', buttons: [evaluate] },
    [status.ORDER_WAIT_CONFIRM]: { statusDesc: '待收货', buttons: [LOGISTICS, CONFIRM_RECEIVED] },
    [status.ORDER_DONE]: {
      statusDesc: '',
      statusIcon: finishedStamp,
      deleteIcon,
      buttons: [LOGISTICS, evaluate, buyAgain]
    },
    [status.ORDER_DEPOSIT_PAID]: { statusDesc: '待支付尾款', ...balance, buttons: [primary('PRE_SALE_PAY')] },
    [status.ORDER_BALANCE_TO_BE_PAID]: { statusDesc: '尾款已确认, 待支付', ...balance, buttons: [primary('PAY')] },
    [status.ORDER_TRADEDEADLINE]: { statusDesc: '交易截止', deleteIcon, statusStyle: grey, buttons: [buyAgain] }
  }
}

/**
 * The counterpart of `listEntries` for the detail: each entry also needs a status line, `desc`,
 * which may still contain a placeholder.
 */
function detailEntries({
  evaluate,
  isBalanceNotOpen,
  isDepositRefunded
}: Findings): Record<number, DetailEntry | undefined> {
  const timeToPay = `待付款 剩余${COUNT_DOWN}`
  // Shared by closed and finished orders. `offered` thins it out: a closed pre-sale that was not
  // evaluated keeps only DELETE and CALL_ASSISTANCE.
  const afterwards = [DELETE, CALL_ASSISTANCE, evaluate, primary('BUY_AGAIN')]
  const inWarehouse = {
    statusIcon: shipping,
    buttons: [REFUND, CALL_ASSISTANCE, evaluate],
    desc: '订单支付成功，等待仓库发货'
  }
  // Must be spread before the entry's own fields. While the balance is not open,
  // ORDER_DEPOSIT_PAID overrides the title and empties `appendDesc`, so no countdown shows;
  // otherwise the spread `false` adds nothing.
  const balance = { statusDesc: '', statusIcon: toPay, desc: '定金支付成功，等待支付尾款', appendDesc: timeToPay }
  return {
    [status.ORDER_UNKNOWN]: { statusDesc: '无法识别', statusIcon: invalid, buttons: [evaluate], desc: '无法识别' },
    [status.ORDER_CLOSE]: {
      statusDesc: '交易关闭',
      statusIcon: invalid,
      buttons: afterwards,
      desc: isDepositRefunded ? '订单未支付尾款, 定金已退回' : `关闭原因：${REASON}`
    },
    [status.ORDER_WAIT_PAY]: {
      statusDesc: '',
      statusIcon: toPay,
      buttons: [CANCEL, CALL_ASSISTANCE, evaluate, primary('PAY')],
      desc: timeToPay
    },
    [status.ORDER_WAIT_DELIVERY]: { statusDesc: '待发货', ...inWarehouse },
    [status.ORDER_PREPARING]: { statusDesc: '出库中', ...inWarehouse },
    [status.ORDER_WAIT_CONFIRM]: {
      statusDesc: '待收货',
      statusIcon: inTransit,
      buttons: [CALL_ASSISTANCE, CONFIRM_RECEIVED],
      desc: `商家已发货，还剩${COUNT_DOWN}自动确认，请尽快收货`
    },
    [status.ORDER_DONE]: {
      statusDesc: '已完成',
      statusIcon: done,
      buttons: afterwards,
      desc: '感谢您在澜朵商城购物，欢迎您再次光临'
    },
    [status.ORDER_DEPOSIT_PAID]: {
      ...balance,
      ...(isBalanceNotOpen && { statusDesc: '待付款尾款', appendStatusDesc: ' (未到付款时间)', appendDesc: '' }),
      buttons: [CALL_ASSISTANCE, primary('PRE_SALE_PAY')]
    },
    [status.ORDER_BALANCE_TO_BE_PAID]: { ...balance, buttons: [CALL_ASSISTANCE, primary('PAY')] },
    [status.ORDER_TRADEDEADLINE]: {
      statusDesc: '交易截止',
      statusIcon: invalid,
      buttons: [CALL_ASSISTANCE],
      desc: '订单未支付尾款，定金退回中'
    }
  }
}

/**
 * Only these two states have a text of their own. Any other state, or none, reads as a recharge in
 * progress.
 */
const rechargeTroubles: Record<string, string | undefined> = {
  [thirdOrderStatus.PROCESS_BY_HAND]: '订单支付成功，充值过程有点小问题，建议联系在线客服反馈处理',
  [thirdOrderStatus.FAILURE]: '订单充值失败，请申请售后退款'
}

/**
 * Adapts a detail entry to a recharge, which has no goods to ship or to send back.
 */
function asRecharge(entry: DetailEntry, { displayStatus, thirdOrderInfo }: Findings): DetailEntry {
  // Before payment a recharge is like any other order and keeps CANCEL and PAY.
  if (displayStatus === status.ORDER_WAIT_PAY) return entry
  const descs: Record<number, string | undefined> = {
    [status.ORDER_WAIT_DELIVERY]:
      rechargeTroubles[thirdOrderInfo?.thirdOrderStatus ?? ''] ?? '订单支付成功，充值处理中',
    [status.ORDER_DONE]: '充值已完成，欢迎你再次光临'
  }
  // Statuses without a recharge text keep the ordinary line, but their buttons shrink to
  // CALL_ASSISTANCE as well.
  return { ...entry, desc: descs[Number(displayStatus)] ?? entry.desc, buttons: [CALL_ASSISTANCE] }
}

/**
 * The last step for both screens: takes the wished buttons and keeps, in their order, those this
 * order may have.
 */
function offered(buttons: Buttons, order: Findings, isDetail: boolean) {
  // A type that is not listed here is never withheld. Some rules depend on the screen:
  // COMMENT_DETAIL shows only in the detail, and a pre-sale loses BUY_AGAIN only there.
  const isWithheld: Partial<Record<OperationType, boolean>> = {
    COMMENT_DETAIL: !isDetail,
    REFUND: order.hasRefundingSku || order.isVirtualOrder,
    REMIND_DELIVERY: order.hasRefundingSku,
    BUY_AGAIN: order.isVirtualOrder || (order.isPreSale && isDetail),
    PRE_SALE_PAY: order.isPreSale && order.isBalanceNotOpen
  }
  // The empty array vanishes in `flatMap`, which removes gaps and withheld buttons in one pass.
  return buttons.flatMap((button) => (button && !isWithheld[button.type] ? button : []))
}

function listConf(order: Findings): OrderListConf {
  // A missing status becomes `NaN`, which is no key of the table, so it ends in the same empty
  // result as an unknown one, such as -4.
  const entry = listEntries(order)[order.displayStatus ?? Number.NaN]
  if (!entry) return {}
  const { buttons, ...look } = entry
  // In the list a recharge has no buttons at all, not even PAY; its operations stand in the
  // detail.
  return { ...look, status: order.displayStatus, operButtons: order.isRecharge ? [] : offered(buttons, order, false) }
}

function detailConf(order: Findings): OrderDetailConf {
  const entry = detailEntries(order)[order.displayStatus ?? Number.NaN]
  if (!entry) return {}
  // The recharge rules come before `offered`, so the withholding applies to whichever buttons are
  // left. The texts are split off here because they belong in `statusDetailConf`, not beside the
  // title.
  const { buttons, desc, appendDesc, ...look } = order.isRecharge ? asRecharge(entry, order) : entry
  // The empty `appendStatusDesc` comes first so that an entry with its own can override it.
  return {
    appendStatusDesc: '',
    ...look,
    status: order.displayStatus,
    operButtons: offered(buttons, order, true),
    statusDetailConf: { desc, appendDesc, needTimeStamp: order.displayStatus !== status.ORDER_UNKNOWN }
  }
}

/** What the list or the detail shows for an order's status, and which buttons it offers. */
export function orderStatusConfig(facts: StatusFacts, type: typeof configType.ORDER_LIST): OrderListConf
export function orderStatusConfig(facts: StatusFacts, type: typeof configType.ORDER_DETAIL): OrderDetailConf
/**
 * Callers see only the two signatures above, so the value they pass for `type` also settles which
 * kind of result they get.
 */
export function orderStatusConfig(facts: StatusFacts, type: 1 | 2) {
  return (type === configType.ORDER_LIST ? listConf : detailConf)(withFindings(facts))
}
