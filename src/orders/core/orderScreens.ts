/*
 * Holds one record each for the order list and the order detail, so that code which carries out an
 * operation can serve both screens by taking the record as a parameter. A record tells which
 * handler to ask for a hint, which lines and which price of the order to use, and under which keys
 * to report clicks.
 */
import { placeKey } from '../../foundation/enums/ProductEnums'
import { categoryConf } from '../../shell/statistics/categoryConf'
import type { OrderRecord } from '../orderRecords'
import { OrderDetailStoreHandler } from './OrderDetailStoreHandler'
import { OrderListStoreHandler } from './OrderListStoreHandler'
import type { OperationHint } from './operationHints'
import type { OperationType } from './orderOperations'

/** Where the operations of list and detail differ. */
export interface OrderScreen {
  /**
   * Only the hint is asked for here, so any object with this one method will do.
   */
  handler: { showHintBeforeOperation(type: OperationType, order: OrderRecord): OperationHint }
  lines: 'orderSkuInfoList' | 'skuInfoList'
  /** What a line costs in the offer to buy it again. */
  price: 'paymentPrice' | 'originalPrice'
  /**
   * Both screens put the button that backs out first and the one that confirms second; keep that
   * order when changing the titles.
   */
  reasonButtons: { title: string }[]
  /** An operation that stands here without a key is reported without one. */
  clickKeys: Partial<Record<OperationType, string | undefined>>
  priceProtect: { placeKey: number; clickKey: string }
}

/**
 * `satisfies` checks each record against `OrderScreen` but keeps its exact type, so `list` and
 * `detail` stay known keys. The handlers are made once, when the module loads, and are shared by
 * all users of the table. PRE_SALE_PAY is listed with `undefined` in `list` and is not listed in
 * `detail`: reading the value gives `undefined` both times, and only a test for the property
 * itself tells them apart.
 */
export const orderScreens = {
  list: {
    handler: new OrderListStoreHandler(),
    lines: 'orderSkuInfoList',
    price: 'paymentPrice',
    reasonButtons: [{ title: '我再想想' }, { title: '确认取消' }],
    clickKeys: {
      CANCEL: categoryConf.ORDER_CANCEL,
      PAY: categoryConf.ORDER_PAY,
      PRE_SALE_PAY: undefined,
      LOGISTICS: categoryConf.ORDER_LOGIS,
      REMIND_DELIVERY: categoryConf.ORDER_REMIND,
      BUY_AGAIN: categoryConf.ORDER_BUYAGIAN,
      CONFIRM_RECEIVED: categoryConf.ORDER_RECEIPT,
      DELETE: categoryConf.ORDER_DELETE,
      COMMENT: categoryConf.ORDER_EVALUATE,
      COMMENT_AGAIN: categoryConf.ORDER_EVALUATE,
      COMMENT_DETAIL: categoryConf.ORDER_EVALUATE
    },
    priceProtect: { placeKey: placeKey.ORDER_LIST, clickKey: categoryConf.CLICK_PRICE_PROTECTION_ME }
  },
  detail: {
    handler: new OrderDetailStoreHandler(),
    lines: 'skuInfoList',
    price: 'originalPrice',
    reasonButtons: [{ title: '取消' }, { title: '确认' }],
    clickKeys: {
      CANCEL: categoryConf.ORDER_DEL_CANCEL,
      PAY: categoryConf.ORDER_DEL_PAY,
      LOGISTICS: categoryConf.ORDER_DEL_LOGIS,
      REMIND_DELIVERY: categoryConf.ORDER_DEL_REMIND,
      BUY_AGAIN: categoryConf.ORDER_DEL_BUYAGAIN,
      CONFIRM_RECEIVED: categoryConf.ORDER_DEL_RECEIPT,
      DELETE: categoryConf.ORDER_DEL_DELETE,
      CALL_ASSISTANCE: categoryConf.ORDER_DEL_SERVICE,
      REFUND: categoryConf.ORDER_DEL_REFUND,
      COMMENT: categoryConf.ORDER_DEL_EVALUATE,
      COMMENT_AGAIN: categoryConf.ORDER_DEL_EVALUATE,
      COMMENT_DETAIL: categoryConf.ORDER_DEL_EVALUATE
    },
    priceProtect: { placeKey: placeKey.ORDER_DETAIL, clickKey: categoryConf.CLICK_PRICE_PROTECTION_ME_ORDER }
  }
} satisfies Record<string, OrderScreen>
