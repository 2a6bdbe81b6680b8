import { BehaviorList } from '../../foundation/enums/LogReportEnums'
import { noteChange } from '../../foundation/stores/changes'
import { Toast } from '../../shell/overlay/Toast'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { adAttributionReporter } from '../../shell/statistics/adAttributionReporter'
import { openOverlay } from '../../toolkit/overlay'
import { checkoutOrderType } from '../purchase'
import type { PayHandOff } from './payRecords'

interface PaidOrder {
  orderCode: string
  busiCode: string
  isGroup: boolean
  /** The group, where it is known. */
  instanceId?: PayHandOff['instanceId']
  /** Of the screen on which it was paid. */
  screenKey?: string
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

/** The screen on which the order was paid gives way. Another one that has come over it meanwhile stays. */
export function openPaidOrder({ orderCode, busiCode, isGroup, instanceId, screenKey }: PaidOrder) {
  noteChange('orders')
  const routes = NavigationHelper.router?.navigation.routes ?? []
  const paidOn = routes.find(({ key }) => key === screenKey)
  if (!paidOn) return
  const isCovered = paidOn !== routes.at(-1)
  // The refrigerator's home, which has the orders as a tab, must stay: without it the way back would close the shop.
  const isHome = paidOn.routeName === 'FridgePage'
  if (isHome && isCovered) return
  const place = { type: 'replace', replaces: screenKey } as const
  if (!isGroup) NavigationHelper.open('PaymentResultPage', { ...(!isHome && place), orderCode, busiCode })
  else if (instanceId) NavigationHelper.open('GroupPurchaseDetail', { ...place, groupId: instanceId })
  else if (isCovered) NavigationHelper.open('MyGroupPurchaseOrder', place)
  else popToMyGroupPurchaseOrder()
}

/** After the pause, in which the screen takes neither touches nor the back key. */
export function openPaidOrderSoon(order: PaidOrder, { showsLoading = false } = {}) {
  // The loading overlay leaves the title bar free.
  const uncover = openOverlay(null, () => {})
  if (showsLoading) showGlobalLoading(false)
  setTimeout(() => {
    uncover()
    if (showsLoading) hideGlobalLoading()
    openPaidOrder(order)
  }, PAUSE)
}

/** The host has reported the payment. `stays` keeps the screen after an ordinary order. */
export function finishHostPayment(order: PaidOrder, { stays = false } = {}) {
  const { isGroup, instanceId } = order
  Toast.show('支付成功')
  if (!isGroup) adAttributionReporter.handleLogReport(BehaviorList.REPORT_SUC_PAY)
  if (isGroup || !stays) openPaidOrderSoon(order, { showsLoading: !isGroup || Boolean(instanceId) })
  else setTimeout(() => noteChange('orders'), PAUSE)
}
