// Builds the shop and the page that it is compared with, and serves each inside the simulated host.
import { readFileSync } from 'node:fs'
import { build, preview } from 'vite'
import { openPainter } from './bitmaps.js'

const HOME = '[data-view="RodizEdez_Home"]'

/** Puts one text in the place of the shop. The gallery and the opener of scenes would bring the shop back in. */
const withoutShop = {
  name: 'bare-page',
  enforce: 'pre',
  load(id) {
    if (id.endsWith('/src/index.ts')) return "import '../tools/bench/bare'"
    if (/\/simulator\/(gallery\/|scenes\/openScene)/.test(id)) return 'export {}'
  }
}

/** Popups and coupons on offer would catch presses and flings, each at a moment of its own. */
const offers = /\/popup\/def\/|\/online\/def\/sku\/coupon\//

const withoutPopups = {
  name: 'no-popups',
  enforce: 'pre',
  configurePreviewServer(server) {
    server.middlewares.use((request, response, next) => {
      if (!offers.test(request.url)) return next()
      response.writeHead(200, { 'content-type': 'application/json' })
      response.end(JSON.stringify({ mobBaseRes: { code: 100, result: null } }))
    })
  }
}

async function servePage(name, plugins) {
  const settings = { logLevel: 'warn', plugins, build: { outDir: `.cache/bench/${name}`, emptyOutDir: true } }
  await build(settings)
  const { files } = JSON.parse(readFileSync(`${settings.build.outDir}/first-screen.json`, 'utf8'))
  const server = await preview({ ...settings, preview: { port: 0, strictPort: false } })
  return {
    url: `${server.resolvedUrls.local[0]}phone.html`,
    weight: Object.values(files).reduce((sum, bytes) => sum + bytes / 1000, 0),
    close: () => server.close()
  }
}

/** `content` finds the first thing that a page shows. */
export async function servePages() {
  const painter = await openPainter()
  const bare = { ...(await servePage('bare', [withoutShop])), content: `${HOME} [data-testid="bare"]` }
  const shop = { ...(await servePage('shop', [painter.plugin, withoutPopups])), content: `${HOME} [data-row]` }
  return { bare, shop, close: () => Promise.all([painter.close(), bare.close(), shop.close()]) }
}
