import { setTimeout as pause } from 'node:timers/promises'

/**
 * Longer than a page waits between a reply and the request that follows from it, and than the browser waits for the
 * second half of a double tap, which the shop keeps from a window that has just opened.
 */
const LULL = 450

/** Follows a page's requests from now on. */
export function watchRequests(page) {
  const open = new Set()
  let lastChange = Date.now()
  const forget = (request) => {
    open.delete(request)
    lastChange = Date.now()
  }
  // A film loads for as long as it plays.
  page.on('request', (request) => request.resourceType() === 'media' || open.add(request))
  page.on('requestfinished', forget)
  page.on('requestfailed', forget)
  return {
    /** For a request that is meant to hang. */
    forget,
    /** Resolves when the page has stopped asking, with the addresses that it still waits for if it never does. */
    async quiet(patience = 15_000) {
      lastChange = Date.now()
      const end = lastChange + patience
      while ((open.size > 0 || Date.now() - lastChange < LULL) && Date.now() < end) await pause(25)
      return [...open].map((request) => request.url())
    }
  }
}
