import { actionBound, observable, observableRef, runInAction } from 'mobx'
import { appConf } from '../../foundation/bridge/appConf'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkAmounts } from '../../foundation/net/checkAmounts'
import { checkCount } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { ReplyOrder } from '../../foundation/stores/latest'
import type { ServerReply } from '../../foundation/types'
import { loginStore } from '../../shell/login/loginStore'
import type { PurchaseItem } from '../purchase'
import { CartUtil, GROUPED } from './CartUtil'
import { ChangeQueue } from './ChangeQueue'
import {
  type CampaignId,
  type CartCampaignChange,
  type CartDetailReply,
  itemsOf,
  type PreviewPriceReply
} from './cartReply'
import type { CartEditState } from './model/EditMarks'
import { type CartViewModel, isSelected } from './model/viewModel'

const NOTHING_TO_PAY: PreviewPriceReply = { price: 0, discount: 0, paymentPrice: 0 }

/** A cart that can't be built must not take the place of the one that is drawn. */
function checkCart(reply: CartDetailReply) {
  checkAmounts(reply)
  for (const { quantity } of (reply.cartInfos ?? []).flatMap(itemsOf)) checkCount(quantity)
  CartUtil.transDetail(structuredClone(reply), GROUPED)
}

/** The cart of one page. A change shows once the service has accepted it; each answers whether it has. */
export class ShoppingCartStore extends BaseStore {
  @observableRef accessor cartListObj: CartViewModel | null = null
  @observableRef accessor cartListEditObj: CartEditState = { all: false, group: {} }
  /** What the selected lines come to, as the service has reckoned it. */
  @observableRef accessor total = NOTHING_TO_PAY
  /** The first load has ended, however. */
  @observable accessor isInit = false
  @observable private accessor loads = 0

  /** Counts the users who have gone. What was begun under another number is none of this user's business. */
  private departures = 0
  private readonly changes = new ChangeQueue()
  private acceptedChanges = 0
  private readonly carts = new ReplyOrder()
  private readonly prices = new ReplyOrder()

  constructor() {
    super()
    CartUtil.setPlatform(CartUtil.platform.APP)
  }

  get isLoading() {
    return this.loads > 0
  }

  get groups() {
    return this.cartListObj?.groups ?? []
  }

  get hasValidItem() {
    return this.groups.some(({ isInvalid }) => !isInvalid)
  }

  /** The providers of whom something is selected. */
  get selectedGroups() {
    return this.groups.filter((group) => group.items.some(({ items }) => items.some(isSelected)))
  }

  get hasEditSku() {
    return Object.values(this.cartListEditObj.group).some(({ sku }) => Object.values(sku).includes(true))
  }

  /** A failure leaves the cart that is drawn. */
  async getCart() {
    const { departures } = this
    runInAction(() => this.loads++)
    await this.load()
    if (departures !== this.departures) return
    runInAction(() => {
      this.loads--
      // While another load runs, a failed or dropped one must not make the cart look empty.
      this.isInit ||= !this.isLoading || this.cartListObj !== null
    })
  }

  /** The user has gone: what was theirs goes too, also changes that wait and replies that are on their way. */
  @actionBound clear() {
    this.departures++
    this.changes.abandon()
    this.carts.dropAll()
    this.loads = 0
    this.isInit = false
    this.cartListObj = null
    CartUtil.initData({})
    this.initEditObj()
    this.getPreviewPrice()
  }

  setAllSelection(selected: boolean) {
    return this.changes.add(() => this.select(CartUtil.getAllValidSkus(), selected))
  }

  setGroupSelection(index: number, selected: boolean) {
    // By the time its turn comes the provider may have another place, and fewer lines.
    const skuIds = CartUtil.getGroupSkus(index)
    const remaining = () => skuIds.filter((skuId) => CartUtil.getTargetItem(skuId))
    return this.changes.add(() => this.select(remaining(), selected))
  }

  setProductSelection(skuId: number, selected: boolean) {
    return this.changes.add(() => this.select([skuId], selected))
  }

  /** It selects the line too. */
  setProductQuantity(skuId: number, quantity: number) {
    return this.changes.add(async () => {
      if (!(await this.send(httpClient.put(ApiCatalog.SET_CART_ITEM_QUANTITY(skuId), { quantity })))) return false
      CartUtil.setCount(skuId, quantity)
      const isTicked = await this.select([skuId], true)
      if (!isTicked) this.showCart()
      return isTicked
    }, `quantity of ${skuId}`)
  }

  setProductCampaign(skuId: number, campaignId: CampaignId) {
    return this.changes.add(() => this.setCampaigns([{ skuId, campaignId }]))
  }

  removeItem(skuId: number) {
    return this.remove([skuId])
  }

  removeEditItem() {
    return this.remove(CartUtil.getEditSKus())
  }

  removeInvalid() {
    return this.remove(CartUtil.getInvalidSkus())
  }

  /** Waits for the changes that are under way, and answers whether the cart is as the shopper wanted it. */
  settled() {
    return this.changes.settled()
  }

  initEditObj() {
    CartUtil.initEditObj()
    this.showMarks()
  }

  editAll(isMarked: boolean) {
    CartUtil.editAll(isMarked)
    this.showMarks()
  }

  editGroup(index: number, isMarked: boolean) {
    CartUtil.editGroup(index, isMarked)
    this.showMarks()
  }

  editSku(index: number, skuId: number, isMarked: boolean) {
    CartUtil.editSku(index, skuId, isMarked)
    this.showMarks()
  }

  getSkuList() {
    return this.cartListObj ? CartUtil.getSkuList() : []
  }

  getPromotions(ids: CampaignId[]) {
    return this.cartListObj ? CartUtil.getPromotions(ids) : []
  }

  checkNewCampaignSkuList() {
    return CartUtil.checkNewCampaignSkuList()
  }

  private async load(): Promise<void> {
    const mayApply = this.carts.ask()
    const changesBefore = this.acceptedChanges
    const { ok, result, error } = await outcomeOf(
      httpClient.get(ApiCatalog.GET_CART_DETAIL, null, { check: checkCart })
    )
    if (!ok) return this._handleError(error)
    if (!mayApply()) return
    // It may show the cart as it was before a change that has been accepted meanwhile.
    if (changesBefore !== this.acceptedChanges) return this.load()
    this._cleanError()
    await this.take(result ?? {})
  }

  private async take(reply: CartDetailReply) {
    CartUtil.initData(reply)
    const corrections = CartUtil.getFixCampaignArr()
    const isCorrected = corrections.length > 0 && (await this.changes.add(() => this.setCampaigns(corrections)))
    if (!isCorrected) this.showCart()
  }

  private async send(request: Promise<ServerReply>) {
    const { departures } = this
    const { ok, error } = await outcomeOf(request)
    if (departures !== this.departures) return false
    if (ok) {
      this.acceptedChanges++
      this._cleanError()
    } else this._handleError(error)
    return ok
  }

  private sendSelection(skuIds: number[], selected: boolean) {
    return this.send(httpClient.put(ApiCatalog.SET_CART_ITEM_SELECTION, { operator: Number(selected) }, skuIds))
  }

  private async select(skuIds: number[], selected: boolean) {
    if (!(await this.sendSelection(skuIds, selected))) return false
    for (const skuId of skuIds) CartUtil.selectItem(skuId, selected)
    this.showCart()
    return true
  }

  /** It selects the lines too, and shows that before the service has heard of it. */
  private async setCampaigns(changes: CartCampaignChange[]) {
    const userCode = loginStore.userInfo?.userCode
    if (!userCode) {
      this._handleError(new Error('nobody is signed in'))
      return false
    }
    const body = changes.map((change) => ({ ...change, sourceChannel: appConf.sourceChannel, userCode }))
    if (!(await this.send(httpClient.put(ApiCatalog.SET_CAMPAIGNS, null, body)))) return false
    for (const { skuId, campaignId } of changes) {
      CartUtil.setCurrentCampaigns(skuId, campaignId)
      CartUtil.selectItem(skuId)
    }
    const skuIds = changes.map(({ skuId }) => skuId)
    this.changes.add(() => this.sendSelection(skuIds, true))
    this.showCart()
    return true
  }

  private remove(skuIds: number[]) {
    return this.changes.add(async () => {
      if (!(await this.send(httpClient.delete(ApiCatalog.DELETE_CART_ITEM, { skuId: skuIds })))) return false
      for (const skuId of skuIds) CartUtil.removeItem(skuId)
      this.showCart()
      return true
    })
  }

  @actionBound private showCart() {
    this.cartListObj = CartUtil.getData(GROUPED)
    CartUtil.realignEditObj()
    this.showMarks()
    this.getPreviewPrice()
  }

  @actionBound private showMarks() {
    this.cartListEditObj = structuredClone(CartUtil.getEditObj())
  }

  /** A failure leaves the last total. */
  private async getPreviewPrice() {
    const mayApply = this.prices.ask()
    const skuList = this.getSkuList()
    const total = skuList.length ? await this.fetchPrice(skuList) : NOTHING_TO_PAY
    if (!total || !mayApply()) return
    runInAction(() => {
      this.total = total
    })
  }

  private async fetchPrice(skuList: PurchaseItem[]) {
    const body = { isPlusMember: CartUtil.getUserIdentify(), skuList }
    const { ok, result, error } = await outcomeOf(
      httpClient.post(ApiCatalog.PREVIEW_PRICE, null, body, { check: checkAmounts })
    )
    if (ok) this._cleanError()
    else this._handleError(error)
    return result
  }
}
