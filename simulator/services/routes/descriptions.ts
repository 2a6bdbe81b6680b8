/*
 * Answers requests for a product's description, for drawn views of it and for the pictures shown
 * under descriptions. A product is found through its spuId or, failing that, its skuId, while the
 * drawn views take the skuId and the view name from the address.
 */
import { api, portable } from '../catalog'
import { drawProduct, type ProductView, productViews } from '../drawings/productViews'
import { Refusal, type Route, type ServiceRequest, serve, succeed } from '../route'
import { drawing } from '../samples/drawing'
import { descriptionOf } from '../samples/productPictures'
import { findSku, skuOf, skusOfProduct } from '../shop/goods'
import { svg } from './drawings'

function description({ query }: ServiceRequest) {
  // The first sku of the product wins; skuId counts only when spuId is missing or matches nothing.
  // With neither, the answer is an empty list rather than a refusal.
  const sku = skusOfProduct(query.spuId ?? '')[0] ?? findSku(query.skuId ?? '')
  return succeed(sku ? descriptionOf(sku) : [])
}

function picture({ query }: ServiceRequest, skuId = '', view = '') {
  // Object.hasOwn keeps inherited names such as "constructor" from passing as a view, which makes
  // the cast below hold.
  if (!Object.hasOwn(productViews, view)) throw new Refusal('图片不存在')
  const choice = { tone: Number(query.tone) || 0, point: Number(query.point) || 0 }
  return svg(drawProduct(skuOf(skuId), view as ProductView, choice))
}

/** They stand under the description of every product. */
const imgUrls = [drawing('warranty', 750, 260, '正品保障 全国联保|2000+线下门店，专人一对一售后')]

export const routes: Route[] = [
  serve(api.PRODUCT_DESCRIPTION, description),
  serve(portable.GET_PRODUCT_CONTENT_PICTURES, () => succeed({ imgUrls })),
  serve((skuId, view) => `/services/pictures/product/${skuId}/${view}.svg`, picture)
]
