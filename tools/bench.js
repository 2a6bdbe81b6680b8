// Measures the production build in Chromium on a slow processor, beside a page that shows nothing but one text inside
// the same host: npm run bench [-- ROUNDS]
import './ready.js'

const { servePages } = await import('./bench/pages.js')
const { measureStart } = await import('./bench/start.js')
const { measurePress } = await import('./bench/press.js')
const { measureScrolling } = await import('./bench/scroll.js')
const { measureMemory } = await import('./bench/memory.js')
const { measureIdle } = await import('./bench/idle.js')

const ROUNDS = Number(process.argv[2]) || 5

const { bare, shop, close } = await servePages()

const starts = []
const rounds = []

/** In turns, so that a busy moment of the machine meets both pages alike. A start is short, and wavers the most. */
async function round() {
  for (let count = 0; count < 3; count++) {
    const { first: bareFirst, again: bareAgain } = await measureStart(bare)
    starts.push({ bareFirst, bareAgain, ...(await measureStart(shop)) })
  }
  rounds.push({ ...(await measurePress(shop)), ...(await measureScrolling(shop)) })
}

console.log('One round that is not counted: the pictures are painted in it.')
await round()
starts.length = rounds.length = 0
while (rounds.length < ROUNDS) {
  console.log(`Round ${rounds.length + 1} of ${ROUNDS}`)
  await round()
}
const memory = await measureMemory(shop)
const [idle, bareIdle] = [await measureIdle(shop), await measureIdle(bare)]
await close()

const median = (key, list = rounds) => list.map((one) => one[key]).sort((a, b) => a - b)[Math.floor(list.length / 2)]
const [first, again, bareFirst, bareAgain] = ['first', 'again', 'bareFirst', 'bareAgain'].map((key) =>
  median(key, starts)
)

/** What it is, its unit, the shop's figure, the bare page's, and the most that the shop may have. */
const figures = [
  // Its limit is checked by weight.js.
  ['scripts before the first screen, gzip', 'KB', shop.weight, bare.weight],
  ['first widget on the first visit', 'ms', first, bareFirst],
  ['first widget from the stored copy', 'ms', again, bareAgain, bareAgain * 3],
  ['from a press to the product page', 'ms', median('product'), undefined, 300],
  ['from that press to the product itself', 'ms', median('productContent')],
  ['from a press to the cart', 'ms', median('cart'), undefined, 300],
  ['from a press to the settlement', 'ms', median('settlement'), undefined, 300],
  ['frames over 50 ms while flinging', '', median('longFrames')],
  ['longest frame while flinging', 'ms', median('longest'), undefined, 200],
  ['blank area while flinging', '%', median('blank'), undefined, 1],
  ['idle home page, processor per second', 's', idle, bareIdle, 0.05],
  ['memory after 10 pages', 'MB', memory.after10],
  // The platform's own caches, such as that of colours, are still filling.
  ['memory after 50 pages', 'MB', memory.after50, undefined, memory.after10 * 1.02]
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
