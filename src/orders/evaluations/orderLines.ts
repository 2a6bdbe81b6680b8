import type { OrderRecord } from '../orderRecords'

/** What can be evaluated of an order: its goods, then its member rights. */
export const linesOf = (order?: OrderRecord) => [...(order?.skuInfoList ?? []), ...(order?.equalitySkuList ?? [])]
