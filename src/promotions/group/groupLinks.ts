import { popToMyGroupPurchaseOrder } from '../../checkout/payment/afterPayment'
import { encodeQuery } from '../../foundation/net/query'
import { noteChange } from '../../foundation/stores/changes'
import type { ActionInfo } from '../../foundation/types'
import { type ShareInfo, ShareUtil } from '../../kit/modal/ShareUtil'
import { NavigationHelper } from '../../shell/router/NavigationHelper'

/** Back to the shopper's group orders, which then load anew; or on to them where they aren't in the stack. */
export const goToMyGroupOrders = () => {
  noteChange('groups')
  popToMyGroupPurchaseOrder({ staysInStack: true })
}

export const openGroupProduct = (campaignId: number) => NavigationHelper.open('ProductDetail', { campaignId })

/** Shares a card that runs this action in the mini-program. */
export const shareCard = (info: ShareInfo | null, action: ActionInfo) =>
  ShareUtil.share(info, '/pages/entryPage/entryPage', encodeQuery(action))
