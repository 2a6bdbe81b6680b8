/*
 * Opens a customer service page from three calls that differ only in its title. The shop's JSON
 * text is parsed once, at the call, and its details become the page's facts.
 */
import type { HostMethods } from '../../../src/toolkit/hostModules'
import appIcon from '../appIcon.svg'
import type { Host } from '../Host'

/** Online customer service. The shop sends along what the user was looking at. */
export function serviceCalls(host: Host) {
  const open = (title: string) => (_identifier: string | undefined, text: string) => {
    // Text that isn't JSON throws here, before a page opens.
    const info = JSON.parse(text)
    // A missing price stays undefined instead of reading `¥undefined`, while 99 becomes `¥99`. The
    // row is shown only when there is a title.
    const subject = {
      label: info.title,
      text: info.price && `¥${info.price}`,
      picture: info.thumbImageUrl
    }
    host.pages.open(() => ({
      title,
      rows: [
        { label: '客服小朵', text: '您好，请问有什么可以帮您？', picture: appIcon },
        ...(info.title ? [subject] : [])
      ],
      facts: {
        商品编号: info.skuId,
        订单编号: info.note,
        订单状态: info.orderState,
        售后单号: info.workOrder,
        客服组: info.staffGroupId
      },
      note: '真实应用会在这里打开客服会话，并把以上资料发给客服。'
    }))
  }

  return {
    openQYAfterSales: open('在线客服'),
    openQYShopDetails: open('商品客服'),
    openQYOrderDetails: open('订单客服')
  } satisfies Partial<HostMethods>
}
