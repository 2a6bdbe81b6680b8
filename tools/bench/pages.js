// Builds the shop and the page that it is compared with, and serves both.
import { gzipSync } from 'node:zlib'
import { build, preview } from 'vite'

const isHost = (id) => id.includes('/simulator/')

/** `content` finds the first thing that the page shows. Scripts of nothing but the simulated host weigh nothing. */
async function servePage(name, input, content) {
  const outDir = `.cache/bench/${name}`
  const { output } = await build({ logLevel: 'warn', build: { outDir, emptyOutDir: true, rolldownOptions: { input } } })
  const scripts = output.filter(({ type, moduleIds }) => type === 'chunk' && !moduleIds.every(isHost))
  const weights = new Map(scripts.map(({ fileName, code }) => [fileName, gzipSync(code).length]))
  const server = await preview({ logLevel: 'warn', build: { outDir }, preview: { port: 0, strictPort: false } })
  return { url: server.resolvedUrls.local[0] + input, content, weights, close: () => server.close() }
}

export const serveShop = () => servePage('shop', 'phone.html', '[data-view="RodizEdez_Home"] [data-row]')
export const serveBarePage = () => servePage('bare', 'tools/bench/bare.html', '#bare div')
