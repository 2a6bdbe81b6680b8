/*
 * Looks up the campaigns whose ids a widget sends and shapes them for group purchases or seckills.
 * The three routes share the lookup and differ in the parameter they read and the shape they
 * return.
 */
import { portable } from '../catalog'
import { idsIn, type Route, serve, succeed } from '../route'
import { type Campaign, findCampaign } from '../shop/campaigns'
import { skuOf } from '../shop/goods'
import { piecesLeft } from '../shop/seckills'
import { seckillProductOf } from './seckills'

/**
 * Unknown ids vanish, because flatMap flattens the empty array: three ids with one unknown give
 * two campaigns. Replies can be shorter than the request.
 */
const campaignsOf = (ids: string[]) => ids.flatMap((id) => findCampaign(id) ?? [])
/**
 * The first SKU stands for the whole campaign when its usual price is shown.
 */
const skuIn = ({ skuIds }: Campaign) => skuOf(skuIds[0] ?? 0)

/**
 * A campaign without a quota has no joinedCounts.
 */
const groupStatusOf = ({ campaignId, beginTime, endTime, quota }: Campaign) => ({
  campaignId,
  beginTime,
  endTime,
  joinedCounts: quota?.sold
})

const detailOf = (campaign: Campaign) => ({
  defId: campaign.campaignId,
  salePrice: skuIn(campaign).price,
  seckillPrice: campaign.price,
  currStartTime: campaign.beginTime,
  currEndTime: campaign.endTime,
  remainStock: piecesLeft(campaign)
})

/** Group purchases and seckills, as the widgets show them. */
export const routes: Route[] = [
  serve(portable.GET_GROUP_ITEM_STATUS, (request) => succeed(campaignsOf(idsIn(request, 'defIds')).map(groupStatusOf))),
  serve(portable.GET_DEF_DETAILS, (request) => succeed(campaignsOf(idsIn(request, 'defIds')).map(detailOf))),
  serve(portable.SECKILL_PRODUCT_BY_IDS, (request) =>
    succeed(campaignsOf(idsIn(request, 'campaignIds')).map(seckillProductOf))
  )
]
