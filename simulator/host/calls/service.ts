import type { HostMethods } from '../../../src/toolkit/hostModules'
import type { Host } from '../Host'

/** Online customer service. The shop sends along what the user was looking at. */
export function serviceCalls(host: Host) {
  const open = (title: string) => (_identifier: string | undefined, info: string) => {
    const { thumbImageUrl, ...facts } = JSON.parse(info)
    host.pages.open(() => ({
      title,
      note: '您好，请问有什么可以帮您？（真实应用会在这里打开客服会话，并带上以下资料。）',
      picture: thumbImageUrl,
      facts
    }))
  }

  return {
    openQYAfterSales: open('在线客服'),
    openQYShopDetails: open('商品客服'),
    openQYOrderDetails: open('订单客服')
  } satisfies Partial<HostMethods>
}
