// Whether pages that were closed leave anything behind.
import { withPhone } from './phone.js'

const action = JSON.stringify({ actionID: 102008, layoutId: 9001 })

/** The engine compiles ever more of the code that runs often, 15 KB a page at first, and counts that into the heap. */
const ONLY_INTERPRETED = ['--js-flags=--no-turbofan --no-maglev --no-sparkplug']

async function usedMemory(devtools) {
  // What was logged is kept for as long as we listen.
  await devtools.send('Runtime.discardConsoleEntries')
  await devtools.send('HeapProfiler.collectGarbage')
  const { usedSize } = await devtools.send('Runtime.getHeapUsage')
  return usedSize / 1e6
}

/** Megabytes in use after the tenth page and after the last. */
export const measureMemory = ({ url, content }) =>
  withPhone(async (page, devtools) => {
    await page.goto(url)
    await page.locator(content).first().waitFor()
    const screen = page.locator('[data-view="RodizEdez"]')
    let after10 = 0
    for (let opened = 1; opened <= 50; opened++) {
      await page.evaluate((text) => window.host.runAction(text), action)
      await screen.getByText(/\S/).first().waitFor()
      await page.evaluate(() => window.host.pressBack())
      await screen.waitFor({ state: 'detached' })
      if (opened === 10) after10 = await usedMemory(devtools)
    }
    return { after10, after50: await usedMemory(devtools) }
  }, ONLY_INTERPRETED)
