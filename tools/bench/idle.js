// What the home page costs while nobody touches it.
import { rest, withPhone } from './phone.js'

const SLICE = 250
const SLICES = 80

/** Runs in the page. A carousel moves its pages by their style. */
function noteTurns() {
  window.moves = 0
  new MutationObserver((changes) => {
    if (changes.some(({ target }) => target.closest('[data-pager]'))) window.moves++
  }).observe(document, { attributeFilter: ['style'], subtree: true })
}

/** Seconds of processor time for each second in which no carousel turns, on a processor at full speed. */
export const measureIdle = ({ url, content }) =>
  withPhone(async (page, devtools) => {
    await page.goto(url)
    await page.locator(content).first().waitFor()
    await rest(page)
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 })
    await devtools.send('Performance.enable')
    await page.evaluate(noteTurns)

    const look = async () => {
      const { metrics } = await devtools.send('Performance.getMetrics')
      const { Timestamp, ProcessTime } = Object.fromEntries(metrics.map(({ name, value }) => [name, value]))
      return { time: Timestamp, used: ProcessTime, moves: await page.evaluate(() => window.moves) }
    }
    let [time, used] = [0, 0]
    let last = await look()
    for (let slice = 0; slice < SLICES; slice++) {
      await page.waitForTimeout(SLICE)
      const now = await look()
      if (now.moves === last.moves) {
        time += now.time - last.time
        used += now.used - last.used
      }
      last = now
    }
    if (!time) throw new Error('the carousels never rest')
    return used / time
  })
