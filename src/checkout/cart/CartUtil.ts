/*
 * Holds the cart as the service sent it and derives the views, the settlement list and the
 * campaign texts from it. `initData` must bring a reply before there is anything to show; after
 * that, the changing methods edit this copy, drop the cached flat list and send an event to the
 * listeners. Marks for deletion live apart in `EditMarks` and send their events through the same
 * listeners without touching the cache. Lines are found by sku id, groups by their place.
 */
import { sameId } from '../../foundation/util/ids'
import { serverNow } from '../../foundation/util/serverNow'
import type { PurchaseItem } from '../purchase'
import { type CampaignId, type CartDetailReply, type CartItem, itemsOf } from './cartReply'
import { asList, buildCart } from './model/buildCart'
import { piecesOf } from './model/CartCampaignEvaluator'
import { campaignRule, campaignTag, type DescribedCampaign, type Platform, platform } from './model/campaignTexts'
import type { CartEvent, CartListener } from './model/cartEvents'
import { EditMarks } from './model/EditMarks'
import { campaignCorrections, joinCampaign, newestCampaign } from './model/lineCampaigns'
import { type CartList, type CartViewModel, isSelected, type ValidCommodity } from './model/viewModel'

/** The mode that asks for sub-groups; every other one gives flat rows. */
export const GROUPED = 1

/**
 * Stands in the settlement for a campaign or an instance that a line doesn't have.
 */
const NONE = -1

const skuIdOf = ({ skuInfoBean }: CartItem) => skuInfoBean.skuId

/**
 * The current campaign decides; the first of `campaignIds` is used only when there is no current
 * one. A current campaign with an empty id therefore gives -1 and does not fall back to the list.
 */
function purchaseOf({ skuId, quantity, campaignIds, originData }: ValidCommodity) {
  const current = originData.skuInfoBean.currentCampaigns?.[0]
  const campaignId = (current ? current.id : campaignIds?.[0]) || NONE
  return { skuId, quantity, campaignId, instanceId: current?.instanceId || NONE } satisfies PurchaseItem
}

/** The last cart that the service has sent, with the changes that it has accepted since. It sends no request itself. */
class CartModel {
  readonly platform = platform
  readonly getNewestCmp = newestCampaign

  private currentPlatform: Platform = platform.WX_MINI
  private reply: CartDetailReply = {}
  /** Built when it is first needed after a change. */
  private cachedList?: CartList
  private listeners: CartListener[] = []
  private readonly marks = new EditMarks((event) => this.send(event))

  setPlatform(to: Platform = platform.WX_MINI) {
    this.currentPlatform = to
  }

  /**
   * Cloned because later changes write into the lines, which would otherwise alter the caller's
   * reply. No event is sent, so listeners don't learn of a new cart from here.
   */
  initData(reply: CartDetailReply) {
    this.reply = structuredClone(reply)
    this.cachedList = undefined
  }

  getData(mode: typeof GROUPED): CartViewModel
  getData(mode?: number): CartList
  getData(mode?: number) {
    // The grouped view is built anew on each call; only the flat list is cached.
    if (mode === GROUPED) return this.transDetail(this.reply, GROUPED)
    this.cachedList ??= this.transDetail(this.reply)
    return this.cachedList
  }

  transDetail(reply: CartDetailReply, mode: typeof GROUPED): CartViewModel
  transDetail(reply: CartDetailReply, mode?: number): CartList
  transDetail(reply: CartDetailReply, mode?: number) {
    const cart = buildCart(reply, this.currentPlatform, serverNow())
    return mode === GROUPED ? cart : asList(cart)
  }

  /** Answers the way to stop listening. */
  subscribe(listener: CartListener) {
    // A new array each time instead of a push, so a listener that subscribes or leaves during an
    // event doesn't disturb the loop in `send`, which goes on over the old one.
    this.listeners = [...this.listeners, listener]
    return () => {
      this.listeners = this.listeners.filter((other) => other !== listener)
    }
  }

  selectItem(skuId: number, selected = true) {
    const item = this.getTargetItem(skuId)
    // Replies keep the selection as 0 or 1. For an unknown sku nothing is written, but the event
    // still goes out.
    if (item) item.selected = Number(selected)
    return this.changed({ type: 'selectItem', skuIds: [skuId], selected })
  }

  /** Without a value it turns the provider's mark over. */
  tapSelectGroupAll(index: number, selected = !this.getData().groups[index]?.checked) {
    this.select(itemsOf(this.providers[index]), selected)
  }

  tapSelectAll(selected = !this.getData().selectedAll) {
    return this.select(this.items, selected)
  }

  setCount(skuId: number, quantity: number) {
    // The quantity is stored as given, without a look at the stock.
    const item = this.getTargetItem(skuId)
    if (item) item.quantity = quantity
    return this.changed({ type: 'setItemCount', skuId, quantity })
  }

  /** The line moves to the top of its provider. */
  setCurrentCampaigns(skuId: number, campaignId: CampaignId) {
    const item = this.getTargetItem(skuId)
    if (item) {
      // The new time is what moves the line up, and the campaign is joined with the same moment.
      item.updateTime = serverNow()
      joinCampaign(item.skuInfoBean, campaignId, item.updateTime)
    }
    return this.changed({ type: 'selectSkuCmp', skuId, campaignId })
  }

  /** A group goes with its last line. */
  removeItem(skuId: number) {
    // Undefined for an invalid sku, in which case the providers keep all their lines and only the
    // invalid list below gets shorter. One call thus serves both kinds.
    const removed = this.getTargetItem(skuId)
    this.reply.cartInfos = this.providers
      .map((provider) => ({ ...provider, cartItems: itemsOf(provider).filter((item) => item !== removed) }))
      .filter(({ cartItems }) => cartItems.length > 0)
    const invalidSkuList = this.invalidSkus.filter((sku) => sku.skuId !== skuId)
    this.reply.invalidProdInfo = invalidSkuList.length ? { invalidSkuList } : undefined
    this.changed({ type: 'removeItems', skuIds: [skuId] })
  }

  clearInvalid() {
    // Read before the list is dropped, or the event would name no skus.
    const skuIds = this.getInvalidSkus()
    this.reply.invalidProdInfo = undefined
    this.changed({ type: 'removeItems', skuIds })
  }

  getTargetItem(skuId: number) {
    return this.items.find((item) => skuIdOf(item) === skuId)
  }

  getAllValidSkus() {
    return this.items.map(skuIdOf)
  }

  getGroupSkus(index: number) {
    return itemsOf(this.providers[index]).map(skuIdOf)
  }

  getInvalidSkus() {
    return this.invalidSkus.map(({ skuId }) => skuId)
  }

  /** Whether the cart is a ZODA member's. */
  getUserIdentify() {
    return this.reply.userIdentify === 1
  }

  getFixCampaignArr() {
    return this.providers.flatMap(campaignCorrections)
  }

  getPromotions(ids: CampaignId[]) {
    // Providers may share a campaign, so the same id can be found several times. The filter below
    // keeps the first find: if two providers both have campaign 2, asking for 2 answers one entry.
    const found = this.providers.flatMap(({ cartCampaignInfoBeans }) =>
      ids.flatMap((id) => cartCampaignInfoBeans?.find(({ campaignId }) => sameId(campaignId, id)) ?? [])
    )
    return found.filter((one) => one === found.find(({ campaignId }) => sameId(campaignId, one.campaignId)))
  }

  /** The selected lines, as the settlement takes them. */
  getSkuList() {
    // In the order of the displayed rows, not that of the reply.
    return this.selectedLines.map(purchaseOf)
  }

  /** A newcomer gets one piece at the newcomers' price. */
  checkNewCampaignSkuList() {
    // Pieces are added up over all newcomer lines, so two lines of one piece fail just as one line
    // of two does. No such line gives 0 and passes.
    return piecesOf(this.selectedLines.filter(({ isNew }) => isNew)) <= 1
  }

  campaignTypeToText(type: number | string) {
    return campaignTag(type, this.currentPlatform)
  }

  cmpDesc(campaign: DescribedCampaign) {
    const { campaignId, campaignType, campaignName } = campaign
    const desc = campaignRule(campaign, this.currentPlatform)
    return { tag: this.campaignTypeToText(campaignType), desc, campaignId, campaignType, campaignName }
  }

  initEditObj() {
    this.marks.reset(this.providers.map((provider) => itemsOf(provider).map(skuIdOf)))
  }

  getEditObj() {
    return this.marks.state
  }

  editAll(isMarked: boolean) {
    this.marks.markAll(isMarked)
  }

  editGroup(index: number, isMarked: boolean) {
    this.marks.markGroup(index, isMarked)
  }

  editSku(index: number, skuId: number, isMarked: boolean) {
    this.marks.markSku(index, skuId, isMarked)
  }

  getEditSKus() {
    return this.marks.markedSkus
  }

  /** Marks stand under a provider's place, which another may have taken since. Each goes where its line is now. */
  realignEditObj() {
    // Must be read before `initEditObj`, which starts the marks afresh. Skus that have left the
    // cart since are not found below and lose their marks.
    const marked = this.getEditSKus()
    this.initEditObj()
    for (const index of this.providers.keys())
      for (const skuId of this.getGroupSkus(index)) if (marked.includes(skuId)) this.editSku(index, skuId, true)
  }

  private get providers() {
    return this.reply.cartInfos ?? []
  }

  private get items() {
    return this.providers.flatMap(itemsOf)
  }

  private get invalidSkus() {
    return this.reply.invalidProdInfo?.invalidSkuList ?? []
  }

  private get selectedLines() {
    // The flat list also has title and divider rows; `isSelected` leaves only chosen lines.
    return this.getData().groups.flatMap(({ items }) => items.filter(isSelected))
  }

  private select(items: CartItem[], isOn: boolean) {
    const selected = Number(isOn)
    // Writes all lines first and then sends a single event for them, so listeners don't see a
    // half-changed selection.
    for (const item of items) item.selected = selected
    return this.changed({ type: 'selectItem', skuIds: items.map(skuIdOf), selected })
  }

  /**
   * The cache goes before the event, so that a listener which asks for the list at once gets the
   * new one.
   */
  private changed(event: CartEvent) {
    this.cachedList = undefined
    this.send(event)
    return true
  }

  private send(event: CartEvent) {
    // Each listener gets its own copy and can't change what the next one hears.
    for (const listener of this.listeners) listener(structuredClone(event))
  }
}

export const CartUtil = new CartModel()
