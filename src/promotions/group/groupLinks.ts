import { popToMyGroupPurchaseOrder } from '../../checkout/payment/afterPayment'
import { noteChange } from '../../foundation/stores/changes'
import { NavigationHelper } from '../../shell/router/NavigationHelper'

/** Back to the shopper's group orders, which then load anew; or on to them where they aren't in the stack. */
export const goToMyGroupOrders = () => {
  noteChange('groups')
  popToMyGroupPurchaseOrder({ staysInStack: true })
}

export const openGroupProduct = (campaignId: number) => NavigationHelper.open('ProductDetail', { campaignId })
