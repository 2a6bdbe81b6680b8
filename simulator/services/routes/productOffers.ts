/*
 * Supplies the extras around a product: running campaigns, matching articles, advertisements and a
 * distributor's profit. Each answer is computed from the shared samples and the current campaigns,
 * and nothing here changes them. Only the profit needs a signed-in customer.
 */
import { CampaignTypeEnums } from '../../../src/foundation/enums/CampaignTypeEnums'
import type { AdItem, ArticleEntry } from '../../../src/product/records'
import { advertisingCategories } from '../../../src/product/tables'
import { api } from '../catalog'
import { type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { articles } from '../samples/articles'
import { drawing } from '../samples/drawing'
import { goods } from '../samples/goods'
import { campaigns, isRunning } from '../shop/campaigns'
import { shoppers } from '../shop/customers'
import { isVirtual, type Sku, skuOf } from '../shop/goods'
import { savedAt } from '../shop/money'

/**
 * Also the list of campaign types that count as welfare: a type without a name here is left out of
 * the answer.
 */
const welfareNames: Record<string, string> = {
  [CampaignTypeEnums.SECKILL]: '秒杀',
  [CampaignTypeEnums.SUPER_GROUPON]: '拼团',
  [CampaignTypeEnums.BARGAIN_FOR_FREE]: '砍价'
}

const welfareOf = ({ skuId }: Sku) =>
  campaigns.current.flatMap((one) => {
    // The type is undefined for other campaigns, which makes isOn falsy. The empty array then
    // vanishes in flatMap, so no gaps are left.
    const campaignTypeDes = welfareNames[one.type]
    const isOn = campaignTypeDes && one.skuIds.includes(skuId) && isRunning(one)
    return isOn ? { campaignId: one.campaignId, campaignType: Number(one.type), campaignTypeDes } : []
  })

/** Those whose cover shows its kind of appliance. */
const articlesOf = ({ art }: Sku) =>
  articles.filter(({ imgUrl }) => imgUrl?.includes(`drawing-${art}.`)) as ArticleEntry[]

/**
 * Encoded twice: link is itself JSON text inside the JSON of content, so a reader has to parse
 * both layers.
 */
const jumpTo = (action: object) => ({ content: JSON.stringify({ link: JSON.stringify(action) }) })

const ads: Record<number, AdItem> = {
  [advertisingCategories.TEXT_ADS]: {
    id: 9101,
    adTitle: '洗烘成套',
    adContent: '焕新季 洗烘套装成套立减800元，再送叠放架',
    appJumpUrl: jumpTo({ actionID: 102016, skuId: goods.washTower.skuId })
  },
  [advertisingCategories.PIC_ADS]: {
    id: 9102,
    adTitle: '扫拖新品',
    adContent: drawing('vacuum', 750, 240, '地面交给小扫|新品立减300元', 1),
    appJumpUrl: jumpTo({ actionID: 102016, skuId: goods.vacuum.skuId })
  }
}

/** Advertisements stand on the pages of the dearer appliances, but not on those that they lead to. */
function adsFor({ body }: ServiceRequest) {
  // The answer keeps one entry for each position, in the order asked. A position without an
  // advertisement gets an empty adResult instead of being dropped.
  const positions: { adType: number; adParam: { skuId: number } }[] = body.adPosition
  return positions.map(({ adType, adParam }) => {
    const sku = skuOf(adParam.skuId)
    const isAdvertised = [goods.washTower.skuId, goods.vacuum.skuId].includes(sku.skuId)
    // The limit is inclusive: a price of 2000 qualifies and 1999 does not. An adType that is
    // missing from the table gives undefined and so no advertisement.
    const ad = sku.price >= 2000 && !isAdvertised && ads[adType]
    return { adType, adResult: ad ? [ad] : [] }
  })
}

/** A distributor earns two percent. */
function profitsFor(request: ServiceRequest) {
  // Of the sample customers only the member is a distributor. Others get an empty list, not a
  // refusal.
  if (signedIn(request).userId !== shoppers.member.userId) return []
  const skus: Sku[] = request.body.skuIds.map(skuOf)
  // 0.98 is the factor that remains after the two percent; the profit is the part taken off.
  // Virtual goods earn nothing and are missing from the answer.
  return skus.filter((sku) => !isVirtual(sku)).map(({ skuId, price }) => ({ skuId, profit: savedAt(price, 0.98) }))
}

export const routes: Route[] = [
  serve(api.WELFARE_LIST, (_request, skuId = '') => succeed(welfareOf(skuOf(skuId)))),
  serve(api.GET_ARTICLE_INFO, ({ query }) => succeed(articlesOf(skuOf(query.skuId ?? '')))),
  serve(api.GET_ADVERTISING_LIST, (request) => succeed(adsFor(request))),
  serve(api.GET_PROFIT_DATA, (request) => succeed(profitsFor(request)))
]
