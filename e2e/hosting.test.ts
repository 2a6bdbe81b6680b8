/*
 * Serves the built shop with Vite's preview server and looks at it as a host would. The sample
 * page from the docs must run it without page errors or 404 answers. The other tests read the
 * build's files directly, for script endings, licences and texts that belong to the simulator.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { type PreviewServer, preview } from 'vite'
import { afterAll, beforeAll, expect, test } from 'vitest'

/** The shop alone, as `npm run build` writes it. */
const BUILD = process.env.SHOP ?? 'dist'

let server: PreviewServer

// Port 0 lets the system choose a free port, so the address has to be read from `resolvedUrls`
// later.
beforeAll(async () => {
  server = await preview({
    configFile: 'vite.shop.ts',
    build: { outDir: BUILD },
    preview: { port: 0 },
    logLevel: 'warn'
  })
})
// `server` is still undefined here if the start has failed.
afterAll(() => server?.close())

test('the page in docs/hosting.md shows the shop, which opens a product and goes back', async () => {
  // Takes the first html block of the document; the `s` flag lets the dot run over line ends.
  // Without such a block `sample` is undefined, and the wait for the product fails.
  const [, sample] = /```html\n(.*?)```/s.exec(readFileSync('docs/hosting.md', 'utf8')) ?? []
  const page = await browser.newPage({ viewport: { width: 375, height: 812 }, hasTouch: true })
  const complaints: string[] = []
  page.on('pageerror', (error) => complaints.push(error.message))
  page.on('response', (reply) => reply.status() === 404 && complaints.push(`nothing answers ${reply.url()}`))
  await page.route('**/host.html', (route) => route.fulfill({ contentType: 'text/html', body: sample }))
  await page.goto(`${server.resolvedUrls?.local[0]}host.html`)

  const product = page.getByText('十字对开门冰箱').first()
  await product.click()
  await page.getByText('立即购买').waitFor()
  // Given as a string, the import is left to the browser, and the test's own tooling doesn't try
  // to resolve it.
  await page.evaluate("import('/shop.js').then(({ pressBackKey }) => pressBackKey())")
  await page.getByText('立即购买').waitFor({ state: 'detached' })
  expect(await product.isVisible()).toBe(true)
  expect(complaints).toEqual([])
})

/** All Chinese phrases in the files of some folders. A build shortens names, but not texts. */
function phrasesIn(...folders: string[]) {
  const entries = folders.flatMap((folder) => readdirSync(folder, { recursive: true, withFileTypes: true }))
  const files = entries.filter((entry) => entry.isFile())
  const texts = files.map(({ parentPath, name }) => readFileSync(join(parentPath, name), 'utf8'))
  // Punctuation, digits and Latin letters end a phrase, and runs under five characters are
  // dropped: "还有2人，请耐心等待" yields just "请耐心等待". Without a match the set is empty.
  return new Set(texts.join('\n').match(/[\u4e00-\u9fff]{5,}/g))
}

test('the build holds no script whose ending common web servers don’t know, and names the licences of its parts', () => {
  const files = readdirSync(BUILD, { recursive: true, encoding: 'utf8' })
  expect(files.filter((file) => file.endsWith('.mjs'))).toEqual([])
  expect(readFileSync(join(BUILD, 'licenses.md'), 'utf8')).toContain('pdfjs-dist')
})

test('nothing of the simulator is in the shop’s build', () => {
  const shop = phrasesIn('src', 'public')
  const strange = [...phrasesIn('simulator')].filter((phrase) => !shop.has(phrase))
  // Guards the check below, which would pass with nothing to compare if the folders were read
  // wrongly.
  expect(strange.length).toBeGreaterThan(500)
  const built = phrasesIn(BUILD)
  expect(strange.filter((phrase) => built.has(phrase))).toEqual([])
})
