/*
 * Joins addresses to the web pages that the app opens in the simulator: the bridge script,
 * articles, manuals, the wheel and a partner's site. Apart from the partner's page and the
 * script's answer, the responses are built by the web modules, and the table at the end ties each
 * to its address.
 */
import { bridgeScript } from '../../../src/content/web/bridgeScript'
import { contentAddress, serviceAddresses } from '../../../src/settings'
import { type Route, serve } from '../route'
import { listedSkus } from '../shop/goods'
import { articlePage } from '../web/articlePage'
import { manualPage } from '../web/manualPage'
import { MANUAL_PDF, manualPdf } from '../web/manualPdf'
import { BRIDGE, follows, PARTNER, sends, webPage } from '../web/page'
import { wheelPage, wheelRulesPage } from '../web/wheelPage'

/**
 * Must keep its closing slash, since the file names of both wheel pages are appended directly.
 */
const WHEEL = `${serviceAddresses.PROD.SHARE_DOMAIN}act/bigWheel/dist/`

/** A stranger's page that knows both of the shop's protocols, tries them, and shows all that it is told. */
function partnerPage() {
  // The first listed product is the one that the button tries to open.
  const skuId = listedSkus()[0]?.skuId
  const tries = sends({ actionID: 102016, skuId }, follows({ actionID: 102016, skuId }), { type: 'goback' })
  return webPage(
    '家电评测网',
    `<main style="padding-top: 104px"><h1>家电评测网</h1><p>这是商城以外的网站。商城不会告诉它你是谁，也不会听它的指挥。</p>
<button ${tries}>试着打开商品</button><pre id="heard" style="white-space: pre-wrap"></pre></main>
<script>hear((message) => document.querySelector('#heard').append(JSON.stringify(message)))</script>`
  )
}

export const routes: Route[] = [
  serve(BRIDGE, () => ({ status: 200, headers: { 'content-type': 'text/javascript' }, text: bridgeScript })),
  serve(`${contentAddress.production}content`, articlePage),
  serve(`${contentAddress.production}instructions`, manualPage),
  serve(`${WHEEL}index.html`, wheelPage),
  serve(`${WHEEL}rules.html`, wheelRulesPage),
  serve(PARTNER, partnerPage),
  serve(MANUAL_PDF, manualPdf)
]
