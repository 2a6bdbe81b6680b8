import { type Id, sameId } from '../../foundation/util/ids'
import { NavigationHelper } from '../../shell/router/NavigationHelper'

/** Leaves a form for the refund's detail: the one that it came from, which then reloads, or a new one in its place. */
export function showRefund(refundOrderId: string) {
  const routes = NavigationHelper.router?.navigation.routes ?? []
  const detail = routes.findLast(({ routeName }) => routeName === 'RefundDetailPage')
  // An order's goods may have had another refund, whose detail can lie below the form.
  if (sameId(detail?.params.refundOrderId as Id | undefined, refundOrderId)) NavigationHelper.popTo('RefundDetailPage')
  else NavigationHelper.open('RefundDetailPage', { refundOrderId, type: 'replace' })
}
