/*
 * Turns the service's cart reply into the model that the page draws. Each provider's lines are
 * ordered, settled on a campaign and grouped by it, with pre-sale lines set apart in a list of
 * their own. The evaluator gives each campaign's sub-group its discount, which comes off the
 * selected amount before the delivery tip is chosen. For a page that wants flat rows, asList
 * unfolds the finished sub-groups.
 */
import { CampaignTypeEnums } from '../../../foundation/enums/CampaignTypeEnums'
import { MathUtil } from '../../../foundation/util/MathUtil'
import { NumberUtil } from '../../../foundation/util/NumberUtil'
import { readable } from '../../../foundation/util/unreadable'
import {
  type CartCampaignInfo,
  type CartDetailReply,
  type CartItem,
  type CartProviderInfo,
  type InvalidSkuInfo,
  itemsOf
} from '../cartReply'
import { amountOf, BUY_MORE, CartCampaignEvaluator } from './CartCampaignEvaluator'
import type { Platform } from './campaignTexts'
import { settleCampaign } from './lineCampaigns'
import {
  type CartGroup,
  type CartList,
  type CartListItem,
  type CartSubGroup,
  type CartViewModel,
  type InvalidCommodity,
  isSelected,
  type ValidCommodity
} from './viewModel'

const FREE_DELIVERY_FROM = 59

interface Setting {
  platform: Platform
  now: number
  isMember: boolean
}

interface PlacedLine {
  line: ValidCommodity
  campaign?: CartCampaignInfo
}

/**
 * A member sees the plus label on goods with a plus price, others on goods that make them a
 * member, and only those others get the upgrade message. The description is the first filled value
 * of the first specification.
 */
function validLine(item: CartItem, isMember: boolean): ValidCommodity {
  const { name, skuId, spuId, showPrice, price, stock, campaignIds, ...sku } = item.skuInfoBean
  return {
    type: 'commodity',
    name,
    skuId,
    spuId,
    showPrice,
    price,
    stock,
    campaignIds,
    // It may arrive as a text, and one more than "2" would be 21.
    quantity: Number(item.quantity),
    checked: item.selected,
    pic: sku.mainImg,
    desc: Object.values(sku.specificationMap?.[0] ?? {}).find(Boolean) ?? '',
    giftPrice: sku.giftPrice,
    showPlusLabel: Boolean(isMember ? sku.hasPlusPrice : sku.vipUpgradeProd),
    showPlusUpgradeMessage: !isMember && Boolean(sku.vipUpgradeProd),
    originData: item
  }
}

const invalidReasons: Record<number, string> = { 1: '无货', 2: '已下架', 3: '已售罄' }

function invalidLine(originData: InvalidSkuInfo): InvalidCommodity {
  const { name, skuId, spuId, price, mainImg: pic, status } = originData
  // A status that the table lacks, such as -1, reads "已失效".
  const texts = { desc: '此商品不能购买', picTips: invalidReasons[status] ?? '已失效' }
  return { type: 'commodity', isInvalid: true, name, skuId, spuId, price, pic, ...texts, originData }
}

function invalidGroup(skus: InvalidSkuInfo[]): CartGroup {
  const items: CartSubGroup[] = [{ type: 'group', items: skus.map(invalidLine) }]
  return { title: '失效列表', rightText: '清空', isInvalid: true, items }
}

/** The newest first. */
function placeLines(provider: CartProviderInfo, { now, isMember }: Setting): PlacedLine[] {
  const items = itemsOf(provider)
  // Only the first line is asked for a time; without one the service's order stays.
  if (items[0]?.updateTime) items.sort((a, b) => (b.updateTime ?? 0) - (a.updateTime ?? 0))
  return items.map((item) => {
    // This may rewrite the currentCampaigns of the item, which the line then carries as its
    // originData.
    const campaign = settleCampaign(item.skuInfoBean, provider.cartCampaignInfoBeans ?? [], now)
    return { line: { ...validLine(item, isMember), campaignId: campaign?.campaignId }, campaign }
  })
}

const isPreSale = ({ campaign }: PlacedLine) => campaign?.campaignType === CampaignTypeEnums.PRE_SALE

/** The newcomers' campaign, the other campaigns that have a tag, and last the plain lines. */
function subGroupsOf(placed: PlacedLine[], platform: Platform): CartSubGroup[] {
  // Campaigns are compared as objects, which works because settleCampaign answers with an element
  // of the provider's own list. Calling it with undefined finds the lines without a campaign.
  const linesOf = (wanted?: CartCampaignInfo) =>
    placed.filter(({ campaign }) => campaign === wanted).map(({ line }) => line)
  const groups = [...new Set(placed.flatMap(({ campaign }) => campaign ?? []))].map((campaingn): CartSubGroup => {
    const group = { campaingn, items: linesOf(campaingn) }
    return { type: 'group', ...group, ...CartCampaignEvaluator(group, platform) }
  })
  // Tagged groups come from an evaluator and so have isNew set; on the others Number(undefined)
  // would spoil the sort. Groups that compare equal keep the order in which their first lines
  // appear.
  const tagged = groups.filter(({ tag }) => tag).sort((a, b) => Number(b.isNew) - Number(a.isNew))
  const untagged = groups.filter(({ tag }) => !tag).reverse()
  // The plain group is added even when it is empty. Lines of untagged campaigns lose their
  // sub-group here but keep their campaignId.
  return [...tagged, { type: 'group', items: [...linesOf(undefined), ...untagged.flatMap(({ items }) => items)] }]
}

function deliveryTip(amount: number) {
  // An amount of 49.5 is 9.5 short, and exactly 59 is already free.
  if (amount >= FREE_DELIVERY_FROM) return '已免运费'
  if (amount <= 0) return `满${FREE_DELIVERY_FROM}元免运费`
  return readable`还差${NumberUtil.retainDecimal(MathUtil.subtract(FREE_DELIVERY_FROM, amount), 1)}元免运费`
}

function buildProvider(info: CartProviderInfo, setting: Setting) {
  const placed = placeLines(info, setting)
  const items = subGroupsOf(
    placed.filter((one) => !isPreSale(one)),
    setting.platform
  )
  // Pre-sale lines are in no sub-group, yet they count here, both for the amount and for whether
  // the provider is checked.
  const selected = placed.map(({ line }) => line).filter(isSelected)
  // Selected goods of 70 with a group discount of 15 leave 55, so the tip asks for 4 more. The
  // plain group has no discount and takes off 0.
  const amount = items.reduce(
    (left, { groupDiscount = 0 }) => MathUtil.subtract(left, groupDiscount),
    amountOf(selected, 'price')
  )
  const group: CartGroup = {
    title: info.provider,
    items,
    titleHasChecker: true,
    tips: deliveryTip(amount),
    rightText: selected.length && amount < FREE_DELIVERY_FROM ? BUY_MORE : '',
    checked: selected.length === placed.length
  }
  return { group, preSale: placed.filter(isPreSale).map(({ line }) => line) }
}

/** It works on a copy: campaigns that it puts right are so only in what it answers. */
export function buildCart(reply: CartDetailReply, platform: Platform, now: number): CartViewModel {
  const { cartInfos, invalidProdInfo, userIdentify } = structuredClone(reply)
  const providers = (cartInfos ?? []).map((info) =>
    buildProvider(info, { platform, now, isMember: userIdentify === 1 })
  )
  const groups = providers.map(({ group }) => group)
  // An empty cart needs the length check, because every holds for an empty list. The group of
  // invalid lines has no say in selectedAll.
  return {
    groups: invalidProdInfo ? [...groups, invalidGroup(invalidProdInfo.invalidSkuList ?? [])] : groups,
    selectedAll: groups.length > 0 && groups.every(({ checked }) => checked),
    preSaleList: providers.flatMap(({ preSale }) => preSale),
    hasInvalid: Boolean(invalidProdInfo)
  }
}

/**
 * The newcomers' group gets no title row; its lines carry isNew instead, and the closing line
 * still follows. The plain group has no name and yields its goods alone. Gifts not yet earned are
 * passed on too, with hide set.
 */
function rowsOf({ name, rightText, campaingn, tag, isNew, items, gifts = [] }: CartSubGroup): CartListItem[] {
  return [
    ...(name && !isNew ? [{ type: 'title', name, rightText, campaingn, tag, isNew } as const] : []),
    ...items.map((line) => ({ ...line, isNew })),
    ...gifts.map((gift) => ({ ...gift, type: 'smallItem', desc: readable`x${gift.quantity}` }) as const),
    ...(name ? [{ type: 'line' } as const] : [])
  ]
}

export const asList = (cart: CartViewModel): CartList => ({
  ...cart,
  groups: cart.groups.map((group) => ({ ...group, items: group.items.flatMap(rowsOf) }))
})
