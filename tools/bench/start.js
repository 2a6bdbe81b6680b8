// How long a page takes until its first content is painted.
import { withPhone } from './phone.js'

/** Runs in the page. A message posted from a frame's callback arrives when that frame has been painted. */
export function notePaintOf({ selector, text = '', name = 'painted' }) {
  window[name] = new Promise((resolve) => {
    const observer = new MutationObserver(() => {
      if (!document.querySelector(selector)?.textContent.includes(text)) return
      observer.disconnect()
      const { port1, port2 } = new MessageChannel()
      port1.onmessage = () => resolve(performance.now())
      requestAnimationFrame(() => port2.postMessage(''))
    })
    observer.observe(document, { childList: true, subtree: true })
  })
}

async function load(page, url) {
  await page.goto(url)
  return (await page.waitForFunction(() => window.painted)).jsonValue()
}

/** A first visit, and a second one that finds what the first has stored. */
export const measureStart = ({ url, content }) =>
  withPhone(async (page) => {
    await page.addInitScript(notePaintOf, { selector: content })
    const first = await load(page, url)
    // What is stored is written after the page has come to rest.
    await page.waitForTimeout(2000)
    return { first, again: await load(page, url) }
  })
