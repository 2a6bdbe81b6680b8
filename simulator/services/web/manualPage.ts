/*
 * Shows the manual of one product as a web page, with the same chapters as its PDF and buttons
 * that send messages to the shop. Chapters and button attributes don't depend on the product, so
 * they are built once at load.
 */
import type { ServiceRequest } from '../route'
import { findSku } from '../shop/goods'
import { MANUAL_PDF, manualChapters } from './manualPdf'
import { follows, partnerLink, productCard, sends, webPage } from './page'

const chapters = manualChapters.map(({ title, lines }) => `<h2>${title}</h2><p>${lines.join('<br>')}</p>`).join('')

/**
 * The address is percent-encoded to travel as a value inside the message.
 */
const toPdf = sends({ type: 'clickReadPdf' }, { type: 'toPdf', pdfLink: encodeURIComponent(MANUAL_PDF) })
const toSearch = sends(follows({ actionID: 120008 }))
const toService = sends({ type: 'toService' }, follows({ actionID: 125008 }))
const toBooking = sends({ type: 'toSubscribe' }, follows({ actionID: 116008 }))

export function manualPage({ query, headers }: ServiceRequest) {
  // A missing skuId is looked up as an empty string; when no product is found, the page offers
  // only the search.
  const sku = findSku(query.skuId ?? '')
  if (!sku)
    return webPage('电子说明书', `<main><p>暂无该产品的说明书</p><button ${toSearch}>查找其他说明书</button></main>`)
  return webPage(
    sku.name,
    `<main style="padding-top: 0">${productCard(sku, sends(follows({ type: 'product', link: String(sku.skuId) })))}
<button ${toPdf}>查看PDF版</button> <button ${toSearch}>查找其他说明书</button>${chapters}
<p>${partnerLink(headers.host, '第三方能效检测报告')}</p></main>
<footer><button ${toService}>联系客服</button><button class="main" ${toBooking}>预约服务</button></footer>
<script>send(${JSON.stringify({ type: 'setSkuName', skuName: sku.name })})</script>`
  )
}
