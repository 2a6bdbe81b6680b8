/*
 * Fetches the detail of one order and hands the caller the outcome of the request.
 */
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import type { RequestOptions } from '../../foundation/types'
import type { Id } from '../../foundation/util/ids'
import type { OrderDetailReply } from '../orderRecords'
import { checkOrder } from './checkOrder'

/**
 * Only `baseInfo` is checked. A `check` in the caller's `options` replaces this one, as it is
 * spread later.
 */
const check = ({ baseInfo }: OrderDetailReply) => checkOrder(baseInfo)

/** One order as it is now. */
export const askOrder = (orderCode: Id, options?: RequestOptions) =>
  outcomeOf(httpClient.get(ApiCatalog.GET_ORDER_DETAIL(orderCode), null, { check, ...options }))
