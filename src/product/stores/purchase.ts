import type { PurchaseItem } from '../../checkout/purchase'
import { BehaviorList } from '../../foundation/enums/LogReportEnums'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import type { ActionInfo } from '../../foundation/types'
import { TimeUtil } from '../../foundation/util/TimeUtil'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { adAttributionReporter } from '../../shell/statistics/adAttributionReporter'
import type { DetailsHandler } from '../handlers/DetailsHandler'
import type { BuyMessage } from '../handlers/preSale'
import { buyNowActionBtn, buyNowBtn, pageViewType } from '../tables'
import type { DetailsStore } from './DetailsStore'
import { NETWORK_FAILURE } from './productServices'

/** How a press on buy now goes on: to another screen, or with a message, after which the product may need a reload. */
interface BuyStep {
  action?: ActionInfo
  message?: BuyMessage
  needsReload?: boolean
}

/** The handler of the SKU on show, if the chosen count of it can be bought. Else the shopper reads why not. */
function validated({ detailsHandler, count, uiObj }: DetailsStore) {
  const problem = detailsHandler?.getPurchaseValidation(count) || uiObj?.buttonConfig.disabledText
  if (problem) Toast.show(problem)
  return problem ? undefined : detailsHandler
}

function sendToCart(handler: DetailsHandler, quantity: number) {
  const { skuId } = handler.facts.sku
  if (handler.detailsViewType === pageViewType.NEW_PRICE_GOODS)
    return httpClient.post(ApiCatalog.ADD_CART_WITH_CAMPAIGN, { defId: handler.getCampaignId(), skuId, quantity })
  return httpClient.put(ApiCatalog.ADD_SHOPPING_CAR(loginStore.userInfo?.userCode, skuId), { quantity })
}

/** Answers whether the SKU on show is in the cart now. */
export async function addToCart(store: DetailsStore) {
  const handler = validated(store)
  if (!handler) return false
  const { ok, kind, error } = await outcomeOf(sendToCart(handler, store.count))
  if (ok) {
    Toast.show('已添加至购物车')
    adAttributionReporter.handleLogReport(BehaviorList.REPORT_ADD_SHOPPINGCAR)
  } else store._handleError(error)
  if (kind === 'noReply') Toast.show(NETWORK_FAILURE)
  return ok
}

/** `shown` is the SKU as it stood there at the press. */
export async function buyNow(store: DetailsStore, shown = store.detailsHandler): Promise<BuyStep> {
  const handler = validated(store)
  if (!handler) return {}
  const { count: quantity, currentAddress: initialAddress } = store
  let serviceTime: number | undefined
  try {
    if (handler.isPreProduct) serviceTime = await TimeUtil.getServerTimestamp()
  } catch {
    // The client has said so already.
    return {}
  }
  const { actionType, actionID, message, campaignId, ...target } = handler.getBuyNowBtn(serviceTime, quantity, shown)
  if (actionType !== buyNowActionBtn.JUMP_PAGE) return { message, needsReload: actionType === buyNowActionBtn.REFRESH }
  if (!actionID) return {}
  if (actionID !== buyNowBtn.ORDER_CONFIRMATION) return { action: { actionID, ...target } }
  const purchaseList: PurchaseItem[] = [{ skuId: handler.facts.sku.skuId, quantity, campaignId, instanceId: -1 }]
  return { action: { actionID, purchaseList, isStaticInstanceId: true, fromCart: 0, initialAddress, ...target } }
}
