import type { HostMethods, HostPayResult, HostRecord } from '../../../src/toolkit/hostModules'
import { http } from '../../../src/toolkit/http'
import type { Host } from '../Host'
import type { ClosePage, HostPage } from '../HostPages'

type PayCallback = (result: HostRecord<HostPayResult>) => void

/** Moves the money for what the shop handed over. Answers why it couldn't, or nothing. */
async function transfer(ticket: string): Promise<string | undefined> {
  try {
    const { text } = await http.send({ method: 'POST', url: '/services/wallet/pay', body: JSON.stringify({ ticket }) })
    const { code, desc } = JSON.parse(text).mobBaseRes
    return code === 100 ? undefined : desc
  } catch {
    return '网络连接失败'
  }
}

const codeOnScreen = () => document.querySelector('[data-qr-code]')?.getAttribute('data-qr-code')

/** A phone scans the code on the refrigerator's screen and pays it. */
export async function scanCode(ticket = codeOnScreen()) {
  return ticket ? transfer(ticket) : '屏幕上没有二维码'
}

interface Payment {
  title: string
  /** How this app says "paid". */
  paid: string
  /** By which the wallet knows the pay order. */
  ticket: string
  facts: HostPage['facts']
}

/** The payment apps, with a button for each way in which a payment ends. */
export function payCalls(host: Host) {
  const pay = ({ title, paid, ticket, facts }: Payment, callback: PayCallback) => {
    const answer =
      (errNo: string, errMsg = '') =>
      () =>
        callback(host.record({ errNo, errMsg }))
    const payUp = async () => {
      const problem = await transfer(ticket)
      answer(problem ? '-1' : paid, problem)()
    }
    const sheet = (close: ClosePage): HostPage => ({
      title,
      isSheet: true,
      head: { title: '向澜朵商城付款' },
      facts,
      note: '真实手机会打开支付应用。请选择这次支付的结果。',
      buttons: [
        { label: '支付成功', main: true, press: () => close(payUp) },
        { label: '支付失败', press: () => close(answer('-1', '支付失败')) },
        { label: '取消支付', press: () => close(answer('-2')) },
        { label: '直接切回商城', press: () => close() }
      ]
    })
    host.pages.open(sheet, answer('-2'))
  }

  return {
    aliPay: (_identifier, order, callback) =>
      pay({ title: '支付宝', paid: '9000', ticket: order, facts: { 订单信息: order } }, callback),
    wechatPay: (_identifier, partnerId, prepayId, _nonce, _timestamp, _package, _sign, callback) =>
      pay(
        { title: '微信支付', paid: '0', ticket: prepayId, facts: { 商户号: partnerId, 支付单号: prepayId } },
        callback
      )
  } satisfies Partial<HostMethods>
}
