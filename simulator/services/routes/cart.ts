/*
 * Shows the cart, prices it and changes it. The reading handlers work out prices and campaigns
 * anew from the cart lines on each request, for the customer's membership and the time of that
 * moment. The handlers that alter the cart are wrapped in changing, which restores the earlier
 * lines when one of them throws, so they can go line by line without cleaning up after themselves.
 */
import type {
  CartCampaignChange,
  CartCampaignInfo,
  CartDetailReply,
  CartItem,
  CartProviderInfo,
  InvalidSkuInfo
} from '../../../src/checkout/cart/cartReply'
import { api } from '../catalog'
import { Refusal, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { providers } from '../samples/goods'
import { type Campaign, campaignsFor } from '../shop/campaigns'
import {
  addToCart,
  type CartLine,
  canBeBought,
  cartOf,
  changeCartLine,
  chooseCampaign,
  piecesInCart,
  removeFromCart
} from '../shop/cart'
import { isMember, type Who } from '../shop/customers'
import { isMemberCard, skuOf } from '../shop/goods'
import { type Line, priceLine } from '../shop/linePrices'
import { plus, sumOf } from '../shop/money'
import { priceLines } from '../shop/pricing'
import { clock } from '../world'

const priced = (who: Who, line: CartLine) => priceLine(line, { who, asMember: isMember(who), at: clock.now() })

function cartItem(who: Who, line: CartLine): CartItem {
  const { sku, unitPrice, campaign } = priced(who, line)
  // A choice that has run out is still named: the shop has to put it right.
  const current = line.campaignId ?? campaign?.campaignId
  // campaignIds lists what the customer can choose from now, while currentCampaigns holds at most
  // the one that applies or was chosen. The second can therefore name a campaign missing from the
  // first.
  return {
    quantity: line.quantity,
    selected: Number(line.selected),
    updateTime: line.updateTime,
    skuInfoBean: {
      skuId: sku.skuId,
      spuId: sku.spuId,
      name: sku.name,
      showPrice: unitPrice,
      price: unitPrice,
      giftPrice: sku.newcomerPrice,
      mainImg: sku.img,
      specificationMap: [sku.specs],
      campaignIds: campaignsFor(who, sku.skuId).map(({ campaignId }) => campaignId),
      currentCampaigns: current ? [{ id: current, instanceId: null, createdTime: line.updateTime }] : [],
      stock: sku.stock,
      hasPlusPrice: sku.plusPrice !== undefined,
      vipUpgradeProd: isMemberCard(sku)
    }
  }
}

function campaignInfo({ campaignId, type, name, beginTime, steps = [] }: Campaign): CartCampaignInfo {
  // The same tiers fill both lists of the reply. A campaign without steps gets two empty lists.
  const tiers = steps.map(({ count, factor }) => ({ satisyCount: count, discount: factor }))
  return {
    campaignId,
    campaignType: type,
    campaignName: name,
    createdTime: beginTime,
    campaignPromotions: tiers,
    campaignDetails: tiers
  }
}

function providerInfo(who: Who, provider: string): CartProviderInfo[] {
  // cartDetail collects the lines left out here with the same canBeBought, so no line shows up
  // both as a cart item and as invalid.
  const lines = cartOf(who).filter((line) => canBeBought(line) && skuOf(line.skuId).provider === provider)
  // The empty array lets flatMap in cartDetail skip a provider that has nothing to show.
  if (!lines.length) return []
  // Two lines in the same campaign should yield it once. The Set compares objects by identity, so
  // this holds as long as campaignsFor hands out the same object for both.
  const open = new Set(lines.flatMap(({ skuId }) => campaignsFor(who, skuId)))
  const cartItems = lines.map((line) => cartItem(who, line))
  return [{ provider, cartItems, cartCampaignInfoBeans: [...open].map(campaignInfo) }]
}

function invalidSku(line: CartLine): InvalidSkuInfo {
  const { skuId, spuId, name, price, img, isOffShelf } = skuOf(line.skuId)
  // Status 2 is for a good taken off the shelf, 3 for whatever else keeps it from being bought.
  return { skuId, spuId, name, price, mainImg: img, status: isOffShelf ? 2 : 3 }
}

function cartDetail(who: Who): CartDetailReply {
  const invalid = cartOf(who).filter((line) => !canBeBought(line))
  return {
    cartInfos: Object.values(providers).flatMap((provider) => providerInfo(who, provider)),
    invalidProdInfo: invalid.length ? { invalidSkuList: invalid.map(invalidSku) } : undefined,
    userIdentify: Number(isMember(who))
  }
}

/** `price` adds up the lines as the cart shows them. Delivery and coupons come at the settlement. */
function previewPrice(request: ServiceRequest) {
  const { lines, goodsAmount } = priceLines(signedIn(request), request.body.skuList)
  const discount = sumOf(lines, ({ stepDiscount }) => stepDiscount)
  // goodsAmount already has the step discount taken off, so it is added back for the price before
  // it: 180 to pay with a discount of 20 gives a price of 200.
  return succeed({ price: plus(goodsAmount, discount), discount, paymentPrice: goodsAmount })
}

function campaignLines(request: ServiceRequest) {
  const who = signedIn(request)
  // Pricing has to come before the campaign filter, because a line belongs here by the campaign
  // that pricing applied to it, not by the choice stored in it.
  const lines = cartOf(who)
    .filter(canBeBought)
    .map((line) => ({ ...priced(who, line), selected: Number(line.selected) }))
    .filter(({ campaign }) => campaign?.campaignId === Number(request.query.campaignId))
  return succeed(
    lines.map(({ selected, quantity, sku, unitPrice }) => ({
      selected,
      quantity,
      skuInfoBean: { skuId: sku.skuId, preferentialPrice: unitPrice, priceUnitYuan: sku.price }
    }))
  )
}

function addWithCampaign(who: Who, { query: { skuId = '', quantity, defId } }: ServiceRequest) {
  // A missing or unreadable defId becomes NaN, which equals no id, so the request is refused
  // before the cart is touched.
  const campaign = campaignsFor(who, skuId).find(({ campaignId }) => campaignId === Number(defId))
  if (!campaign) throw new Refusal('活动未开始或已结束')
  // If choosing the campaign then throws, changing takes these pieces out again.
  addToCart(who, skuId, Number(quantity))
  chooseCampaign(who, skuId, campaign.campaignId)
}

function setSelection(who: Who, { query, body }: ServiceRequest) {
  // Any operator other than '1', a missing one included, deselects the lines.
  for (const skuId of body as number[]) changeCartLine(who, skuId, { selected: query.operator === '1' })
}

function setCampaigns(who: Who, { body }: ServiceRequest) {
  // A campaignId of 0, null or unreadable text is passed on as undefined, so neither 0 nor NaN can
  // be taken for an id.
  for (const { skuId, campaignId } of body as CartCampaignChange[])
    chooseCampaign(who, skuId, Number(campaignId) || undefined)
}

function addAll(who: Who, { body }: ServiceRequest) {
  // When the third of five goods is refused, the two before it are taken out again by changing.
  for (const { skuId, quantity } of body as Line[]) addToCart(who, skuId, Number(quantity))
}

/** A change is made whole or not at all, and answers with its code alone. */
const changing =
  (change: (who: Who, request: ServiceRequest, ...ids: string[]) => void) =>
  (request: ServiceRequest, ...ids: string[]) => {
    const who = signedIn(request)
    const cart = cartOf(who)
    // The copy is deep, since a change may alter a line in place. A copy of the array alone would
    // share those lines and bring back their altered values.
    const before = structuredClone(cart)
    try {
      change(who, request, ...ids)
    } catch (error) {
      // Refills the array that cartOf handed out. Assigning a new array to the variable would
      // leave the customer's cart as the failed change left it.
      cart.splice(0, cart.length, ...before)
      throw error
    }
    return succeed(null)
  }

/**
 * A new route that alters the cart needs changing around it, or a failure halfway leaves some
 * lines changed. Deletion takes the list of ids in queryLists and falls back to the single skuId
 * of the query.
 */
export const routes: Route[] = [
  serve(api.GET_CART_AMOUNT, (request) => succeed(piecesInCart(signedIn(request)))),
  serve(api.GET_CART_DETAIL, (request) => succeed(cartDetail(signedIn(request)))),
  serve(api.PREVIEW_PRICE, previewPrice),
  serve(api.GET_CART_CAMPAIGN_ITEM, campaignLines),
  serve(
    (skuId) => api.ADD_SHOPPING_CAR('', skuId),
    changing((who, { query }, skuId = '') => addToCart(who, skuId, Number(query.quantity)))
  ),
  serve(api.ADD_CART_WITH_CAMPAIGN, changing(addWithCampaign)),
  serve(api.BUY_AGAIN, changing(addAll)),
  serve(api.SET_CART_ITEM_SELECTION, changing(setSelection)),
  serve(
    api.SET_CART_ITEM_QUANTITY,
    changing((who, { query }, skuId = '') => changeCartLine(who, skuId, { quantity: Number(query.quantity) }))
  ),
  serve(api.SET_CAMPAIGNS, changing(setCampaigns)),
  serve(
    api.DELETE_CART_ITEM,
    changing((who, { query, queryLists }) => removeFromCart(who, queryLists.skuId ?? [query.skuId ?? '']))
  )
]
