// How long a page takes until its first content is drawn, and what it has loaded by then.
import { withPhone } from './phone.js'

const RUNS = 5

/** Runs in the page: notes what it has loaded when its first content comes, and when that is drawn. */
function watch(content) {
  const observer = new MutationObserver(() => {
    if (!document.querySelector(content)) return
    observer.disconnect()
    const files = performance.getEntriesByType('resource').map(({ name }) => new URL(name).pathname.slice(1))
    const note = (time) => {
      window.start = { time, files }
    }
    requestAnimationFrame(() => requestAnimationFrame(note))
  })
  observer.observe(document, { childList: true, subtree: true })
}

async function load(page, url) {
  await page.goto(url)
  const start = await page.waitForFunction(() => window.start)
  return start.jsonValue()
}

/** A first visit, and a second one that finds what the first has stored. */
const visitTwice = ({ url, content, weights }) =>
  withPhone(async (page) => {
    await page.addInitScript(watch, content)
    const first = await load(page, url)
    // What is stored is written after the page has come to rest.
    await page.waitForTimeout(2000)
    const again = await load(page, url)
    const weight = first.files.reduce((sum, file) => sum + (weights.get(file) ?? 0), 0)
    return { first: first.time, again: again.time, weight: weight / 1000 }
  })

/** The quickest of several runs: other work on the machine can only slow a start down. */
export async function measureStart(served) {
  const runs = []
  while (runs.length < RUNS) runs.push(await visitTwice(served))
  const least = (key) => Math.min(...runs.map((run) => run[key]))
  return { first: least('first'), again: least('again'), weight: least('weight') }
}
