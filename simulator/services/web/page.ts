/*
 * Supplies the frame and the building blocks of the shop's web pages. webPage wraps a body with
 * the style, the bridge script and two helpers, send and hear; these stand before the body because
 * its scripts call them while the page is still being parsed. sends and follows turn messages into
 * button attributes, so a press runs through send, and hear passes on only what comes from the
 * parent window.
 */
import type { RawReply } from '../route'
import type { Sku } from '../shop/goods'

/**
 * The footer is fixed over the page, so main keeps 112px free at its end; otherwise the last lines
 * would lie under the buttons.
 */
const style = `
  * { box-sizing: border-box }
  @media (min-width: 560px) { html { zoom: 1.6 } }
  body { margin: 0; font: 15px/1.8 "PingFang SC", "Noto Sans CJK SC", "Microsoft YaHei", sans-serif; color: #2c2c2c; background: #fff }
  main { padding: 16px 16px 112px }
  h1 { margin: 0 0 8px; font-size: 21px; line-height: 1.45 }
  h2 { margin: 24px 0 4px; font-size: 17px }
  p { margin: 8px 0; color: #4a4a4a }
  small { color: #999 }
  a { color: #1aa5b0; text-decoration: none }
  img { display: block; width: 100% }
  button { padding: 0 16px; border: 1px solid #28beca; border-radius: 20px; font: inherit; line-height: 38px; color: #1aa5b0; background: #fff }
  button.main { color: #fff; background: #28beca }
  button.tag { padding: 0 10px; border: 0; font-size: 12px; line-height: 24px; background: #eef9fa }
  button.product { display: flex; gap: 12px; align-items: center; width: 100%; margin: 16px 0; padding: 10px; border: 0; border-radius: 10px; line-height: 1.5; text-align: left; color: inherit; background: #f6f7f8 }
  .product img { flex: none; width: 72px; height: 72px; border-radius: 6px }
  .product b { display: block; color: #f5483b }
  footer { position: fixed; inset: auto 0 0; display: flex; gap: 12px; padding: 10px 16px 30px; border-top: 1px solid #eee; background: #fff }
  footer button { flex: 1 }`

/** A web page as the shop's web servers send it. */
export const webPage = (title: string, body: string): RawReply => ({
  status: 200,
  headers: { 'content-type': 'text/html; charset=utf-8' },
  text: `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title><style>${style}</style><script src="${BRIDGE}"></script>
<script>
  const send = (message) => WebViewBridge.send(JSON.stringify(message))
  const hear = (listener) => addEventListener('message', ({ source, data }) => source === parent && listener(JSON.parse(data)))
</script>${body}</html>`
})

/**
 * webPage can use this constant from above its declaration because it reads it only when called,
 * after the module has loaded.
 */
export const BRIDGE = '/services/prod/web/bridge.js'
/**
 * partnerLink joins this path to the port of the request: localhost:3000 leads to
 * partner.localhost:3000, and a host without a port to port 80.
 */
export const PARTNER = '/services/prod/web/partner.html'

/** An attribute that sends these messages to the shop at a press. */
export const sends = (...messages: object[]) =>
  `onclick="${JSON.stringify(messages).replaceAll('&', '&amp;').replaceAll('"', '&quot;')}.forEach(send)"`

/**
 * href holds JSON text, not an object: { actionID: 120008 } becomes the string
 * {"actionID":120008}, which sends then encodes again as part of the message.
 */
export const follows = (link: object) => ({ type: 'singleAction', href: JSON.stringify(link) })

/** The same server under another name is another origin to the browser. */
export const partnerLink = (host = '', text: string) =>
  `<a href="//partner.localhost:${host.split(':')[1] ?? 80}${PARTNER}">${text}</a>`

export const productCard = ({ img, name, price }: Sku, press: string) =>
  `<button class="product" ${press}><img src="${img}" alt=""><span>${name}<b>¥${price}</b></span></button>`
