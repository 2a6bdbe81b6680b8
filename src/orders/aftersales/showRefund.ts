import { NavigationHelper } from '../../shell/router/NavigationHelper'

/** Leaves a form for the refund's detail: the one that it came from, which then reloads, or a new one in its place. */
export function showRefund(refundOrderId: string) {
  const replace = () => NavigationHelper.open('RefundDetailPage', { refundOrderId, type: 'replace' })
  NavigationHelper.popTo('RefundDetailPage', null, undefined, replace)
}
