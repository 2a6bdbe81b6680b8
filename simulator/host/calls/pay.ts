import type { HostMethods, HostPayResult, HostRecord } from '../../../src/toolkit/hostModules'
import type { Host } from '../Host'
import type { ClosePage, HostPage } from '../HostPages'

type PayCallback = (result: HostRecord<HostPayResult>) => void

/** The payment apps, with a button for each way in which a payment ends. */
export function payCalls(host: Host) {
  const pay = (title: string, paid: string, facts: HostPage['facts'], callback: PayCallback) => {
    const answer =
      (errNo: string, errMsg = '') =>
      () =>
        callback(host.record({ errNo, errMsg }))
    const sheet = (close: ClosePage): HostPage => ({
      title,
      isSheet: true,
      head: { title: '向澜朵商城付款' },
      facts,
      note: '真实手机会打开支付应用。请选择这次支付的结果。',
      buttons: [
        { label: '支付成功', main: true, press: () => close(answer(paid)) },
        { label: '支付失败', press: () => close(answer('-1', '支付失败')) },
        { label: '取消支付', press: () => close(answer('-2')) }
      ]
    })
    host.pages.open(sheet, answer('-2'))
  }

  return {
    aliPay: (_identifier, order, callback) => pay('支付宝', '9000', { 订单信息: order }, callback),
    wechatPay: (_identifier, partnerId, prepayId, _nonce, _timestamp, _package, _sign, callback) =>
      pay('微信支付', '0', { 商户号: partnerId, 支付单号: prepayId }, callback)
  } satisfies Partial<HostMethods>
}
