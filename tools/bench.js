// Measures the production build in Chromium on a slow processor, beside a page that shows nothing but one text.
import './ready.js'

const { serveBarePage, serveShop } = await import('./bench/pages.js')
const { measureStart } = await import('./bench/start.js')
const { measureScrolling } = await import('./bench/scroll.js')
const { measureMemory } = await import('./bench/memory.js')

const bare = await serveBarePage()
const shop = await serveShop()
const bareStart = await measureStart(bare)
const start = await measureStart(shop)
const scrolling = await measureScrolling(shop)
const memory = await measureMemory(shop)
await Promise.all([bare.close(), shop.close()])

/** What it is, its unit, the shop's figure, the bare page's, and the most that the shop may have. */
const figures = [
  ['scripts before the first screen, gzip', 'KB', start.weight, bareStart.weight, 200],
  ['first widget on the first visit', 'ms', start.first, bareStart.first],
  ['first widget from the stored copy', 'ms', start.again, bareStart.again, bareStart.again * 1.3],
  ['frames over 50 ms while flinging', '', scrolling.longFrames],
  ['longest frame while flinging', 'ms', scrolling.longest, undefined, 200],
  ['blank area while flinging', '%', scrolling.blank, undefined, 1],
  ['memory after 10 pages', 'MB', memory.after10],
  // What the engine itself keeps of its work differs a little from time to time.
  ['memory after 50 pages', 'MB', memory.after50, undefined, memory.after10 * 1.05]
]

const written = (value, unit) => (value === undefined ? '' : `${Number(value.toPrecision(3))} ${unit}`.trim())
const line = (name, cells) => console.log(name.padEnd(38) + cells.map((cell) => cell.padStart(11)).join(''))
console.log()
line('', ['shop', 'bare page', 'at most'])
for (const [name, unit, ...values] of figures) {
  const cells = values.map((value) => written(value, unit))
  line(name, cells)
}

const missed = figures.filter(([, , value, , most]) => value > most)
for (const [name, unit, value, , most] of missed)
  console.log(`✗ ${name}: ${written(value, unit)}, where ${written(most, unit)} is the most`)
process.exit(missed.length ? 1 : 0)
