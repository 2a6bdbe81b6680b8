import { BehaviorList } from '../../foundation/enums/LogReportEnums'
import { noteChange } from '../../foundation/stores/changes'
import { isNextUser, loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import type { SceneParams } from '../../shell/router/sceneParams'
import type { SceneKey } from '../../shell/router/sceneTable'
import { adAttributionReporter } from '../../shell/statistics/adAttributionReporter'
import { EventChannel } from '../../toolkit/events'
import { openOverlay } from '../../toolkit/overlay'
import { checkoutOrderType } from '../purchase'
import type { PayHandOff } from './payRecords'

interface PaidOrder extends Pick<PayHandOff, 'orderCode' | 'instanceId' | 'paymentPrice'> {
  busiCode: string
  isGroup: boolean
  place: PayingPlace
}

let attempts = 0

/** Where an attempt to pay begins, and by whom. */
export const payingPlace = () => {
  const { router } = NavigationHelper
  return { attempt: ++attempts, router, screenKey: router?.top?.key, user: loginStore.userInfo }
}

export type PayingPlace = ReturnType<typeof payingPlace>

const paidOrders = new EventChannel()

/** For what lets the shopper pay an order: that may happen by another attempt, on another screen. */
export const whenPaid = (orderCode: string, run: () => void) => paidOrders.addListener(orderCode, run)

/** By the code of an order: the last attempt that had begun when it was paid. */
const settled = new Map<string, number>()

/**
 * A payment app that was silent may answer for all attempts at once, and another user may have signed in. The balance of a
 * pre-sale, which has the order code of its deposit, is paid by a later attempt.
 */
function isNews({ orderCode, place }: PaidOrder) {
  if (isNextUser(place.user, loginStore.userInfo) || place.attempt <= (settled.get(orderCode) ?? 0)) return false
  settled.set(orderCode, attempts)
  paidOrders.emit(orderCode)
  return true
}

/** Gives the services time to learn of the payment. */
const PAUSE = 2000

/** Seckill orders have a campaign too: it speaks for a group only where the order's type isn't known. */
export const isGroupPayment = ({ orderType, campaignId }: Pick<PayHandOff, 'orderType' | 'campaignId'>) =>
  orderType == null ? Boolean(campaignId) : orderType === checkoutOrderType.GROUP_BUY

/** Back to the shopper's group orders. Where they aren't in the stack they take this screen's place, unless it stays. */
export function popToMyGroupPurchaseOrder({ staysInStack = false } = {}) {
  const open = () => NavigationHelper.open('MyGroupPurchaseOrder', staysInStack ? {} : { type: 'replace' })
  NavigationHelper.popTo('MyGroupPurchaseOrder', null, undefined, open)
}

/**
 * The refrigerator's home, which has the orders as a tab. It must stay: without it the way back would close the shop.
 */
const isHome = (route?: { routeName: string }) => route?.routeName === 'FridgePage'

/** To all of the shopper's orders: a list in the stack may show only others. */
export function openOrders(isGroup: boolean) {
  if (isGroup) popToMyGroupPurchaseOrder()
  else if (!isHome(NavigationHelper.router?.top)) NavigationHelper.open('OrderListPage', { type: 'replace' })
}

/**
 * The screen on which the order was paid gives way. The shopper may be on another one by then, or even in another view:
 * the result lies over the first, and waits in the view of the payment for the second.
 */
function openPaidOrder({ orderCode, busiCode, paymentPrice, isGroup, instanceId, place }: PaidOrder) {
  noteChange('orders')
  const { router, screenKey, user } = place
  if (!router || isNextUser(user, loginStore.userInfo)) return
  const paidOn = router.navigation.routes.find(({ key }) => key === screenKey)
  const way = paidOn && !isHome(paidOn) && { type: 'replace', replaces: screenKey, comesToTop: true }
  const open = <Key extends SceneKey>(scene: Key, params: Partial<SceneParams<Key>>) =>
    router.open(scene, { ...(params as object), ...way })
  if (!isGroup) open('PaymentResultPage', { orderCode, busiCode, paymentPrice })
  else if (instanceId) open('GroupPurchaseDetail', { groupId: instanceId })
  else if (paidOn === NavigationHelper.router?.top) popToMyGroupPurchaseOrder()
  else open('MyGroupPurchaseOrder', {})
}

/** After the pause, in which the screen takes neither touches nor the back key. */
function openPaidOrderSoon(order: PaidOrder, { showsLoading = false } = {}) {
  // The loading overlay leaves the title bar free.
  const uncover = openOverlay(null, () => {})
  const endLoading = showsLoading ? showGlobalLoading(false) : undefined
  setTimeout(() => {
    uncover()
    endLoading?.()
    openPaidOrder(order)
  }, PAUSE)
}

/** The host has reported the payment. `stays` keeps the screen after an ordinary order. */
export function finishHostPayment(order: PaidOrder, { stays = false } = {}) {
  if (!isNews(order)) return
  const { isGroup, instanceId } = order
  Toast.show('支付成功')
  if (!isGroup) adAttributionReporter.handleLogReport(BehaviorList.REPORT_SUC_PAY)
  if (isGroup || !stays) openPaidOrderSoon(order, { showsLoading: !isGroup || Boolean(instanceId) })
  else setTimeout(() => noteChange('orders'), PAUSE)
}

/** The pay service has reported that a code was paid. */
export function finishCodePayment(order: PaidOrder) {
  if (!isNews(order)) return
  if (order.isGroup) openPaidOrderSoon(order)
  else openPaidOrder(order)
}

/** For an order of which nothing is due any more, though no payment of the shop has told so. */
export function openSettledOrder(orderCode: string, { router, screenKey }: PayingPlace) {
  // An attempt whose result comes now would lead to it once more.
  settled.set(orderCode, attempts)
  paidOrders.emit(orderCode)
  router?.open('CommonOrderDetailPage', { orderCode, type: 'replace', replaces: screenKey })
}
