// The simulated services draw their pictures as SVG, which a browser parses on the page's own thread. A content server
// sends bitmaps, so the bench does too.
import { launchBrowser } from '../browser.js'

const FOLDER = '/services/pictures/'
const AS_DRAWN = 'x-as-drawn'

/** Runs in the painter's page. A picture has the size that its address names. */
async function paint(address) {
  const picture = new Image()
  picture.src = address
  await picture.decode()
  const query = new URL(picture.src).searchParams
  const canvas = document.createElement('canvas')
  canvas.width = Number(query.get('width')) || picture.naturalWidth
  canvas.height = Number(query.get('height')) || picture.naturalHeight
  canvas.getContext('2d').drawImage(picture, 0, 0, canvas.width, canvas.height)
  return canvas.toDataURL('image/webp', 0.8).split(',')[1]
}

/** A plugin for the preview server. Each picture is painted once, by a browser that isn't the measured one. */
export async function openPainter() {
  const browser = await launchBrowser()
  const page = await browser.newPage({ extraHTTPHeaders: { [AS_DRAWN]: 'yes' } })
  const bitmaps = new Map()
  let arrival

  async function bitmapOf({ url, headers }) {
    // A canvas hands out only what came from its page's own server.
    arrival ??= page.goto(`http://${headers.host}/first-screen.json`)
    await arrival
    if (!bitmaps.has(url)) bitmaps.set(url, page.evaluate(paint, url))
    return Buffer.from(await bitmaps.get(url), 'base64')
  }

  function serve(request, response, next) {
    if (!request.url.startsWith(FOLDER) || request.headers[AS_DRAWN]) return next()
    const headers = { 'content-type': 'image/webp', 'cache-control': 'max-age=3600' }
    bitmapOf(request).then((bitmap) => response.writeHead(200, headers).end(bitmap), next)
  }

  const plugin = {
    name: 'bitmaps',
    enforce: 'pre',
    configurePreviewServer(server) {
      server.middlewares.use(serve)
    }
  }
  return { plugin, close: () => browser.close() }
}
