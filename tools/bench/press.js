// How long it takes from a press on a product of the home page until the next screen is painted.
import { withPhone } from './phone.js'
import { notePaintOf } from './start.js'

/** Runs in the page. The event's own time counts what the press had to wait for. */
function noteRelease() {
  window.addEventListener('pointerup', ({ timeStamp }) => Object.assign(window, { released: timeStamp }), true)
}

export const measurePress = ({ url, content }) =>
  withPhone(async (page) => {
    await page.goto(url)
    const price = page.locator(content).getByText('¥').first()
    await price.scrollIntoViewIfNeeded()
    // The shopper looks at the page first.
    await page.waitForTimeout(3000)
    await page.evaluate(noteRelease)
    await page.evaluate(notePaintOf, { selector: '[data-view="RodizEdez"]', needsText: true })
    await price.tap()
    return (await page.waitForFunction(async () => (await window.painted) - window.released)).jsonValue()
  })
