const descs = {
  PAY: '去支付',
  DELAY_DELIVERY: '延迟发货',
  CANCEL: '取消订单',
  REFUND: '申请退款',
  CONFIRM_RECEIVED: '确认收货',
  LOGISTICS: '查看物流',
  COMMENT: '立即评价',
  COMMENT_AGAIN: '追加评价',
  COMMENT_DETAIL: '查看评价',
  BUY_AGAIN: '再次购买',
  REMIND_DELIVERY: '提醒发货',
  DELETE: '删除订单',
  CALL_ASSISTANCE: '电话客服',
  PRE_SALE_PAY: '去支付'
}

export type OperationType = keyof typeof descs

/** Something that a shopper can do with an order, as a button. */
export interface OrderOperation {
  readonly type: OperationType
  readonly desc: string
  readonly highlight?: boolean
}

export const orderOperations = Object.fromEntries(
  Object.entries(descs).map(([type, desc]) => [type, { type, desc }])
) as Record<OperationType, OrderOperation>

/** The table's own entry, or with `highlight` a copy of it. */
export function getBottomFromType({ type }: OrderOperation, options: { highlight?: boolean } = {}): OrderOperation {
  return 'highlight' in options ? { ...orderOperations[type], highlight: options.highlight } : orderOperations[type]
}

export class OperationOrderSkuObj {
  constructor(
    readonly skuId: number,
    readonly quantity: number,
    readonly skuName: string,
    readonly img: string,
    readonly attrs: string,
    readonly price: number,
    /** One of `goodsTypes`. */
    readonly type: number
  ) {}
}

/** What an operation needs of its order. */
export class OperationOrderObj {
  constructor(
    readonly orderCode: string,
    readonly orderSkuInfoList: OperationOrderSkuObj[],
    readonly createdTime?: number,
    readonly payTime?: number
  ) {}
}
