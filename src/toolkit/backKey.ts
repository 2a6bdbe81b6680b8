/**
 * The system's back key. One press goes to the modal or overlay on top, then to the page on top, then to the router;
 * the first listener that answers true ends it. Several shop views live in one run: only the showing one hears the key.
 */
type BackKeyLevel = 'overlay' | 'page' | 'router'

interface Listener {
  run: () => boolean
  level: BackKeyLevel
  owner?: string
}

let listeners: Listener[] = []
let showingRoot: string | undefined
const topPages = new Map<string | undefined, string | undefined>()

/** The one whose listeners hear a press: the page on top, and above and below all pages the showing view. */
const findOwner = (level: BackKeyLevel) => (level === 'page' ? getTopPage() : showingRoot)

/** A page hears the key through `BasePage.onBackKey`, which names it as the owner. */
export function onBackKey(run: () => boolean, level: BackKeyLevel = 'page', owner = findOwner(level)) {
  const listener: Listener = { run, level, owner }
  listeners = [listener, ...listeners]
  return () => {
    listeners = listeners.filter((other) => other !== listener)
  }
}

/** The router says which page is on top of its root before it draws it, so that the page's listeners belong to it. */
export function setTopPage(root: string | undefined, page: string | undefined) {
  topPages.set(root, page)
}

export const getTopPage = (root = showingRoot) => topPages.get(root)

export function setShowingRoot(root: string | undefined) {
  showingRoot = root
}

export const getShowingRoot = () => showingRoot

export function forgetRoot(root: string) {
  topPages.delete(root)
  if (showingRoot === root) showingRoot = undefined
}

export function pressBackKey() {
  const order: BackKeyLevel[] = ['overlay', 'page', 'router']
  return order.some((level) =>
    listeners
      .filter((listener) => listener.level === level && listener.owner === findOwner(level))
      .some((listener) => listener.run())
  )
}
