/*
 * Serves a paged feed of recommended goods, made from the listed skus three times over so that
 * scrolling lasts longer than the catalogue. Nothing is remembered between requests: the feed is
 * rebuilt, then cut.
 */
import type { RecommendRecord } from '../../../src/layout/model/viewModels'
import { api } from '../catalog'
import { type Route, type ServiceRequest, serve, succeed } from '../route'
import { listedSkus, reducedPriceOf, type Sku } from '../shop/goods'

export const recommend = (good: Sku): RecommendRecord => ({
  skuId: good.skuId,
  name: good.name,
  desc: good.desc,
  mainImg: good.img,
  showPrice: good.price,
  exclusivePrice: good.newcomerPrice,
  preferentialPrice: reducedPriceOf(good),
  preferentialDesc: good.reduction,
  plusPrice: good.plusPrice,
  deductPrice: good.coins,
  campTag: good.campaign,
  salesNum: good.sold,
  stock: good.stock,
  source: 'sample'
})

/** A short catalogue comes round again. */
const feed = () => Array.from({ length: 3 }, () => listedSkus().map(recommend)).flat()

function page({ query }: ServiceRequest) {
  const start = Number(query.num) || 0
  // num is an offset, not a page number: num 20 with limit 10 gives entries 20 to 29. Past the end
  // the list is empty, and a missing or zero limit means 20.
  return succeed({ prodSkuRecommendResps: feed().slice(start, start + (Number(query.limit) || 20)) })
}

export const routes: Route[] = [serve(api.GET_RECOMMEND_PAGINATION, page)]
