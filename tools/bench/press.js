// How long it takes from a press on a product of the home page until the next screen is painted, and its product.
import { withPhone } from './phone.js'
import { notePaintOf } from './start.js'

const VIEW = '[data-view="RodizEdez"]'

/** Runs in the page. The event's own time counts what the press had to wait for. */
function noteRelease() {
  window.addEventListener('pointerup', ({ timeStamp }) => Object.assign(window, { released: timeStamp }), true)
}

export const measurePress = ({ url, content }) =>
  withPhone(async (page) => {
    await page.goto(url)
    const price = page.locator(content).getByText('¥').first()
    await price.scrollIntoViewIfNeeded()
    const { x, y, width, height } = await price.boundingBox()
    // The shopper looks at the page first.
    await page.waitForTimeout(3000)
    await page.evaluate(noteRelease)
    await page.evaluate(notePaintOf, { selector: `${VIEW} [aria-label="返回"]`, name: 'screenPainted' })
    await page.evaluate(notePaintOf, { selector: VIEW, text: '¥', name: 'productPainted' })
    // A locator's own tap would run its checks in the page, between the release and the click.
    await page.touchscreen.tap(x + width / 2, y + height / 2)
    return page.evaluate(async () => ({
      press: (await window.screenPainted) - window.released,
      product: (await window.productPainted) - window.released
    }))
  })
