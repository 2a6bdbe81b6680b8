// How long it takes from a press until the next screen is painted: from the home page to a product and to the cart, and
// from there to the settlement.
import { rest, withPhone } from './phone.js'
import { notePaintOf } from './start.js'

const VIEW = '[data-view="RodizEdez"]'
const SCREEN = { selector: `${VIEW} [aria-label="返回"]` }

/** Runs in the page. The event's own time counts what the press had to wait for. */
function noteRelease() {
  window.addEventListener('pointerup', ({ timeStamp }) => Object.assign(window, { released: timeStamp }), true)
}

/** The shopper has looked at the page first. Answers when each of the signs was painted, counted from the release. */
async function press(page, target, ...signs) {
  await rest(page)
  const { x, y, width, height } = await target.boundingBox()
  await page.evaluate(noteRelease)
  for (const [index, sign] of signs.entries()) await page.evaluate(notePaintOf, { ...sign, name: `painted${index}` })
  // A locator's own tap would run its checks in the page, between the release and the click.
  await page.touchscreen.tap(x + width / 2, y + height / 2)
  return page.evaluate(async (count) => {
    // A press that leads nowhere ends the measurement.
    const givingUp = setTimeout(() => location.reload(), 30_000)
    const painted = await Promise.all(Array.from({ length: count }, (_, index) => window[`painted${index}`]))
    clearTimeout(givingUp)
    return painted.map((time) => time - window.released)
  }, signs.length)
}

const openHome = (page, { url, content }) => page.goto(url).then(() => page.locator(content).first().waitFor())

const toProduct = (shop) =>
  withPhone(async (page) => {
    await openHome(page, shop)
    const price = page.locator(shop.content).getByText('¥').first()
    await price.scrollIntoViewIfNeeded()
    const [product, productContent] = await press(page, price, SCREEN, { selector: VIEW, text: '¥' })
    return { product, productContent }
  })

const toSettlement = (shop) =>
  withPhone(async (page) => {
    await openHome(page, shop)
    const [cart] = await press(page, page.getByLabel('购物车').first(), SCREEN)
    // The goods of two merchants can't be settled together. The cart remembers the choice for the next round.
    const otherShop = page.getByRole('checkbox', { name: '澜朵生活馆' })
    if (await otherShop.isChecked()) await otherShop.tap()
    const [settlement] = await press(page, page.getByText('去结算'), { selector: VIEW, text: '填写订单' })
    return { cart, settlement }
  })

export const measurePress = async (shop) => ({ ...(await toProduct(shop)), ...(await toSettlement(shop)) })
