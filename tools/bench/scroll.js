// How a page of 300 widgets looks while a finger flings through it.
import { withPhone } from './phone.js'

const LONG_LAYOUT = '9003'
const FLINGS = 20
const fling = { x: 180, y: 600, yDistance: -3000, speed: 6000, gestureSourceType: 'mouse' }

/** Runs in the page: notes long frames, and how much of the list showed nothing for how long. */
function watch() {
  window.seen = { frames: [], blank: 0, time: 0 }
  new PerformanceObserver((list) => {
    window.seen.frames.push(...list.getEntries().map(({ duration }) => duration))
  }).observe({ type: 'long-animation-frame' })

  const blankShare = (scroller) => {
    const frame = scroller.getBoundingClientRect()
    const covered = Array.from(scroller.querySelectorAll('[data-row]:not([data-row] *)'), (row) => {
      const { top, bottom } = row.getBoundingClientRect()
      return Math.max(0, Math.min(bottom, frame.bottom) - Math.max(top, frame.top))
    })
    return 1 - covered.reduce((sum, height) => sum + height, 0) / frame.height
  }
  let last = performance.now()
  // The browser scrolls on its own. Here the list hasn't heard of it yet, so this is what the shopper has seen so far.
  const look = ({ target }) => {
    const now = performance.now()
    window.seen.blank += blankShare(target) * (now - last)
    window.seen.time += now - last
    last = now
  }
  window.addEventListener('scroll', look, { capture: true, passive: true })
}

export const measureScrolling = ({ url, content }) =>
  withPhone(async (page, devtools) => {
    await page.route('**/showHomePageRefactor*', (route) =>
      route.continue({ url: `${route.request().url()}&layoutId=${LONG_LAYOUT}` })
    )
    await page.goto(url)
    await page.locator(content).first().waitFor()
    await page.waitForTimeout(3000)
    await page.evaluate(watch)
    for (let count = 0; count < FLINGS; count++) await devtools.send('Input.synthesizeScrollGesture', fling)
    const { frames, blank, time } = await page.evaluate(() => window.seen)
    if (!time) throw new Error('the flings moved nothing')
    return { longFrames: frames.length, longest: Math.max(0, ...frames), blank: (blank / time) * 100 }
  })
