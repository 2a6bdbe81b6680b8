// How long a page takes until its first content is drawn, and what it has loaded by then.
import { withPhone } from './phone.js'

const RUNS = 5

/** Runs in the page: notes the first frame after one that held the content. */
function watch(content) {
  const look = () =>
    requestAnimationFrame((now) => {
      if (window.hasContent) window.drawnAt = now
      else {
        window.hasContent = document.querySelector(content)?.clientHeight > 0
        look()
      }
    })
  look()
}

async function load(page, url) {
  await page.goto(url)
  await page.waitForFunction(() => window.drawnAt)
  return page.evaluate(() => ({
    time: window.drawnAt,
    files: performance
      .getEntriesByType('resource')
      .filter(({ responseEnd }) => responseEnd <= window.drawnAt)
      .map(({ name }) => new URL(name).pathname.slice(1))
  }))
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

/** The middle of several runs, as other work on the machine disturbs some of them. */
export async function measureStart(served) {
  const runs = []
  while (runs.length < RUNS) runs.push(await visitTwice(served))
  const middle = (key) => runs.map((run) => run[key]).sort((one, other) => one - other)[RUNS >> 1]
  return { first: middle('first'), again: middle('again'), weight: middle('weight') }
}
