/*
 * Plays a touch through the browser's debugging protocol, from the start point along a straight
 * line by the given distance.
 */
import type { Page } from 'playwright-core'

/** A real finger: the browser itself decides whether it scrolls. */
export async function drag(page: Page, from: { x: number; y: number }, by: { x?: number; y?: number }) {
  const session = await page.context().newCDPSession(page)
  await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [from] })
  // The tenth sum is 0.9999999999999999, so rounding still leaves ten moves.
  for (let step = 0.1; step <= 1; step += 0.1) {
    const finger = { x: from.x + (by.x ?? 0) * step, y: from.y + (by.y ?? 0) * step }
    await session.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [finger] })
    await page.waitForTimeout(16)
  }
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}
