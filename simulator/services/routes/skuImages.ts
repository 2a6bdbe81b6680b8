/*
 * Returns picture, name and specification text for a list of SKU ids, leaving out ids that no SKU
 * has.
 */
import { api } from '../catalog'
import { type Route, serve, succeed } from '../route'
import { findSku, type Id } from '../shop/goods'

function skuImage(skuId: Id) {
  const sku = findSku(skuId)
  if (!sku) return []
  return [{ id: sku.skuId, mainImg: sku.img, specification: Object.values(sku.specs).join(' '), name: sku.name }]
}

export const routes: Route[] = [serve(api.REQUEST_SKU_IMAGE, ({ body }) => succeed(body.skuIds.flatMap(skuImage)))]
