import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { checkOrder } from '../core/checkOrder'
import type { OrderDetailReply, OrderRecord } from '../orderRecords'

const check = (result: OrderDetailReply) => checkOrder(result.baseInfo)

export const askOrder = (orderCode: string) =>
  outcomeOf(httpClient.get(ApiCatalog.GET_ORDER_DETAIL(orderCode), null, { check }))

/** What can be evaluated of an order: its goods, then its member rights. */
export const linesOf = (order?: OrderRecord) => [...(order?.skuInfoList ?? []), ...(order?.equalitySkuList ?? [])]
