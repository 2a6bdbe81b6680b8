import { CampaignTypeEnums } from '../../../foundation/enums/CampaignTypeEnums'
import { sameId } from '../../../foundation/util/ids'
import {
  type CampaignId,
  type CartCampaignChange,
  type CartCampaignInfo,
  type CartProviderInfo,
  type CartSkuInfo,
  itemsOf
} from '../cartReply'

const isAmong = (ids: CampaignId[], wanted: CampaignId) => ids.some((id) => sameId(id, wanted))

export function newestCampaign(campaigns: CartCampaignInfo[], ids: CampaignId[]) {
  return campaigns.filter(({ campaignId }) => isAmong(ids, campaignId)).sort((a, b) => b.createdTime - a.createdTime)[0]
}

/** Makes a campaign the line's own. */
export function joinCampaign(sku: CartSkuInfo, id: CampaignId, now: number) {
  const joined = { createdTime: now, id, instanceId: '', skuId: '', skuName: '', skuNum: '' } as const
  sku.currentCampaigns = [joined, ...(sku.currentCampaigns?.slice(1) ?? [])]
}

/** The campaign that a line stands under. One whose own choice has run out is moved to the newest that is open to it. */
export function settleCampaign(sku: CartSkuInfo, campaigns: CartCampaignInfo[], now: number) {
  const find = (id: CampaignId) => campaigns.find(({ campaignId }) => sameId(campaignId, id))
  const open = sku.campaignIds ?? []
  const joined = sku.currentCampaigns ?? []
  const preSale = joined.filter(({ id }) => find(id)?.campaignType === CampaignTypeEnums.PRE_SALE).at(-1)
  const current = preSale ?? joined[0]
  if (current && isAmong(open, current.id)) return find(current.id)
  const newest = newestCampaign(campaigns, open)
  if (current && newest) joinCampaign(sku, newest.campaignId, now)
  return newest
}

/** What the service has to be told about lines whose campaign is missing or has run out. */
export function campaignCorrections(provider: CartProviderInfo): CartCampaignChange[] {
  return itemsOf(provider).flatMap(({ skuInfoBean: { skuId, campaignIds, currentCampaigns } }) => {
    const current = currentCampaigns?.[0]
    if (!campaignIds?.length) return current ? [{ skuId, campaignId: '' }] : []
    if (current && isAmong(campaignIds, current.id)) return []
    const newest = newestCampaign(provider.cartCampaignInfoBeans ?? [], campaignIds)
    return newest && newest.campaignType !== CampaignTypeEnums.NEW_USER
      ? [{ skuId, campaignId: newest.campaignId }]
      : []
  })
}
