import { CampaignTypeEnums } from '../../../src/foundation/enums/CampaignTypeEnums'
import type { SeckillModuleProduct } from '../../../src/widgets/seckill/WidgetHandlerSecKill'
import { portable } from '../catalog'
import { idsIn, type Route, serve, succeed } from '../route'
import { type Campaign, campaigns, findCampaign, isRunning } from '../shop/campaigns'
import { skuOf } from '../shop/goods'

/** The shop has one seckill venue: all that runs. */
const VENUE_ID = 6200
const SCARCE = 100

const campaignsOf = (ids: string[]) => ids.flatMap((id) => findCampaign(id) ?? [])
const skuIn = ({ skuIds }: Campaign) => skuOf(skuIds[0] ?? 0)
const piecesLeft = ({ quota }: Campaign) => (quota ? quota.count - quota.sold : 0)

const venue = () =>
  campaigns.current.filter((one) => one.type === CampaignTypeEnums.SECKILL && isRunning(one) && piecesLeft(one) > 0)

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

function productOf(campaign: Campaign): SeckillModuleProduct {
  const { skuId, name, img, price } = skuIn(campaign)
  const allCount = campaign.quota?.count ?? 0
  return {
    skuId,
    campaignId: campaign.campaignId,
    productName: name,
    imgUrl: img,
    seckillPrice: campaign.price ?? price,
    originalPrice: price,
    allCount,
    showStock: Number(allCount <= SCARCE)
  }
}

/** Group purchases and seckills, as the widgets show them. */
export const routes: Route[] = [
  serve(portable.GET_GROUP_ITEM_STATUS, (request) => succeed(campaignsOf(idsIn(request, 'defIds')).map(groupStatusOf))),
  serve(portable.GET_DEF_DETAILS, (request) => succeed(campaignsOf(idsIn(request, 'defIds')).map(detailOf))),
  serve(portable.SECKILL_PRODUCT_BY_IDS, (request) =>
    succeed(campaignsOf(idsIn(request, 'campaignIds')).map(productOf))
  ),
  serve(portable.SECKILL_VENUES_LIST, () => succeed(venue().length ? [{ clusterId: VENUE_ID }] : [])),
  serve(portable.SECKILL_VENUES_PRODUCT_LIST, ({ query }) =>
    succeed(Number(query.clusterId) === VENUE_ID ? venue().map(productOf) : [])
  )
]
