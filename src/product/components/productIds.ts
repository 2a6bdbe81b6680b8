import type { Id } from '../../foundation/util/ids'

/** The product that a section belongs to, for its statistics. */
export interface ProductIds {
  skuId?: Id | null
  spuId?: Id | null
}

export const reportedIds = ({ skuId, spuId }: ProductIds) => ({ sku_id: skuId, spu_id: spuId })
