// Takes pictures of the phone, side by side in one file: node tools/look.js OUT.png [option ...] [step ...]
//
//   --scene DetailsPage,DetailsPage.soldOut   samples of simulator/scenes/, or any scene key; --params JSON adds to theirs
//   --host android,ios,fridge                 --version V; a scene may name its own host: FridgePage@fridge
//   --user 10001,-                            "-" is a visitor
//   --reply ok,hang,refuse,fail,empty,long    what the services answer at the addresses that match --at REGEX (all)
//   --page /phone.html#kit                    in place of a scene; "/" is the desk
//   --url http://localhost:5173               a running server, in place of a fresh one with fresh sample data
//   --height 600                              for the README: pictures of one height, without titles
//
// Each combination of the lists starts the phone anew, goes through the steps and gives a picture. A step is the text
// or label of a thing to press, "type:TEXT", "scroll:Y", "back", "wait:MS", "shot" for a picture on the way, or a reply
// from then on, like "refuse:REGEX".
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { parseArgs } from 'node:util'
import { build, createServer, preview } from 'vite'
import { launchBrowser } from './browser.js'
import { watchRequests } from './quiet.js'

const text = (value) => ({ type: 'string', default: value })
const { values: options, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    scene: text(''),
    params: text('{}'),
    host: text('android'),
    version: text(''),
    user: text(''),
    reply: text('ok'),
    at: text('.'),
    page: text('/phone.html'),
    url: text(''),
    wait: text('0'),
    height: text('')
  }
})
const [out = 'look.png', ...steps] = positionals
const sizes = { android: [375, 812], ios: [375, 812], fridge: [600, 960] }
const newest = { android: '5.19.0', ios: '5.19.0', fridge: '2.1.2' }
const isDesk = !options.page.startsWith('/phone')

const withoutItems = (key, value) => {
  if (Array.isArray(value)) return []
  return typeof value === 'number' && /^total/.test(key) ? 0 : value
}

/** Texts as long as editors and shoppers may write them. One that holds a record or an address stays as it is. */
const stretched = (_, value) =>
  typeof value === 'string' && /^[^[{/]*\p{Script=Han}/u.test(value) ? value.repeat(4) : value

const changed = async (route, change) => route.fulfill({ json: JSON.parse(await (await route.fetch()).text(), change) })

const replies = {
  ok: (route) => route.continue(),
  hang: (route, requests) => requests.forget(route.request()),
  refuse: (route) => route.fulfill({ json: { mobBaseRes: { code: 500, desc: '系统繁忙，请稍后再试', result: null } } }),
  fail: (route) => route.abort(),
  empty: (route) => changed(route, withoutItems),
  long: (route) => changed(route, stretched)
}

/** Runs in the phone. */
function hasScreen() {
  const view = document.querySelector('.shop-view[data-state="front"]')
  return (view?.textContent || view?.querySelector('img, iframe')) && !window.currentPageName?.startsWith('EntryPage')
}

async function openPhone(browser, { scene, host, user, reply }) {
  const [width, height] = isDesk ? [1000, 900] : sizes[host]
  const page = await browser.newPage({
    viewport: { width, height },
    deviceScaleFactor: 2,
    hasTouch: !isDesk,
    timezoneId: 'Asia/Shanghai',
    locale: 'zh-CN'
  })
  page.on('pageerror', (error) => console.log('page error:', error.message))
  page.on('response', (response) => response.status() === 404 && console.log('unanswered:', response.url()))
  page.on('console', (message) => {
    const isComplaint = ['error', 'warning'].includes(message.type()) && !/^Failed to load res/.test(message.text())
    if (isComplaint) console.log(`${message.type()}: ${message.text()}`)
  })
  const requests = watchRequests(page)
  const answer = (kind, pattern) =>
    page.route(
      ({ pathname }) => pathname.startsWith('/services/') && new RegExp(pattern, 'i').test(pathname),
      (route) => (route.request().resourceType() === 'xhr' ? replies[kind](route, requests) : route.fallback())
    )
  if (reply !== 'ok') await answer(reply, options.at)
  // No file that is saved meanwhile reloads the page.
  await page.routeWebSocket(/./, () => {})

  const settings = { kind: host, version: options.version || newest[host], userId: user === '-' ? '' : user || '10001' }
  await page.addInitScript((stored) => localStorage.setItem('host', stored), JSON.stringify(settings))
  const changes = new URLSearchParams({ params: options.params, ...(user && { user }) })
  await page.goto(new URL(options.page + (scene && `#scene/${scene}?${changes}`), address).href, { timeout: 90_000 })
  // The shop's start has pauses in which nothing is asked.
  if (!isDesk) await page.waitForFunction(hasScreen).catch(() => console.log('no screen has opened'))
  await requests.quiet()
  await page.waitForTimeout(Number(options.wait))
  return { page, requests, answer }
}

async function take(step, { page, requests, answer }) {
  const [, kind, rest] = /^(\w+):(.*)$/s.exec(step) ?? []
  const { width, height } = page.viewportSize()
  if (step === 'back') await page.keyboard.press('Escape')
  else if (kind in replies) await answer(kind, rest)
  else if (kind === 'type') await page.keyboard.type(rest)
  else if (kind === 'scroll') {
    await page.mouse.move(width / 2, height / 2)
    await page.mouse.wheel(0, Number(rest))
  } else if (kind === 'wait') await page.waitForTimeout(Number(rest))
  else {
    const target = page.getByText(step, { exact: true }).or(page.getByLabel(step, { exact: true }))
    await target.locator('visible=true').last().click({ timeout: 5000 })
  }
  // A slide takes this long.
  await page.waitForTimeout(250)
  await requests.quiet()
}

/** A step that can't be taken ends the run with a picture of what was there instead. */
async function picturesOf(browser, run) {
  if (!options.url) await fetch(new URL('/services/reset', address))
  const phone = await openPhone(browser, run)
  const { page } = phone
  const title = Object.values(run).join(' ')
  const pictures = []
  const shoot = async () => pictures.push({ title, width: page.viewportSize().width, png: await page.screenshot() })
  try {
    for (const step of steps) await (step === 'shot' ? shoot() : take(step, phone))
  } catch (error) {
    console.log(`${title}: ${error.message}`)
    process.exitCode = 1
  }
  await shoot()
  await page.unrouteAll({ behavior: 'ignoreErrors' })
  await page.close()
  return pictures
}

async function writeSheet(browser, pictures) {
  const { height } = options
  const scale = height || pictures.length > 2 ? 1.25 : 2
  const page = await browser.newPage({ viewport: { width: 2000, height: 900 }, deviceScaleFactor: scale })
  const figures = pictures.map(({ title, width, png }) => {
    const size = height ? `height="${height}"` : `width="${width}"`
    return `<div>${height ? '' : `${title}<br>`}<img ${size} src="data:image/png;base64,${png.toString('base64')}"></div>`
  })
  const style = 'display:inline-flex;flex-wrap:wrap;gap:8px;padding:4px;background:#444;color:#fff;font:12px sans-serif'
  await page.setContent(`<main style="${style}">${figures.join('')}</main>`)
  await page.locator('main').screenshot({ path: out })
}

/** A build loads far quicker. But any broken file stops it, while the sources serve as long as the phone needs none. */
async function startServer() {
  const outDir = mkdtempSync(join(tmpdir(), 'shop-look-'))
  process.on('exit', () => rmSync(outDir, { recursive: true, force: true }))
  const config = { logLevel: 'silent', build: { outDir, minify: false }, preview: { port: 0 } }
  try {
    await build(config)
    return await preview(config)
  } catch (error) {
    console.log(`${error.message}\nGoing on with the sources.`)
    process.env.NODE_ENV = 'development'
    return (await createServer({ server: { port: 0, watch: null }, logLevel: 'error' })).listen()
  }
}

const runs = ['scene', 'host', 'user', 'reply']
  .reduce((all, key) => all.flatMap((run) => options[key].split(',').map((value) => ({ ...run, [key]: value }))), [{}])
  .map(({ scene, host, ...run }) => {
    const [id, ownHost = host] = scene.split('@')
    return { scene: id, host: ownHost, ...run }
  })
const server = options.url ? undefined : await startServer()
const address = options.url || server.resolvedUrls.local[0]
const browser = await launchBrowser()
try {
  const pictures = []
  for (const run of runs) pictures.push(...(await picturesOf(browser, run)))
  await writeSheet(browser, pictures)
  console.log(out)
} finally {
  await browser.close()
  await server?.close()
}
