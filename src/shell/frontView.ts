import { EventNames } from '../foundation/bridge/EventNames'
import { deviceEvents } from '../toolkit/events'
import { ROOT_SHOWS } from '../toolkit/roots'

interface ShopView {
  identifier?: string
  takeOver: () => void
  giveWay?: () => void
}

/** What the host tells when a view comes or goes. */
export interface HostViewEvent {
  identifier?: string
}

/** Those that live, the one in front last. */
let views: ShopView[] = []
/** Views that lie under something else. A shopper may leave a view before it has drawn anything. */
const covered = new Set<string | undefined>()

/** What stands in no view of the host is never covered by it. */
export const isCovered = (identifier?: string) => identifier !== undefined && covered.has(identifier)

export const forgetView = (identifier?: string) => void covered.delete(identifier)

function bringToFront(view: ShopView) {
  views = [...views.filter((other) => other !== view), view]
  view.takeOver()
}

/**
 * Several shop views live in one run, but there is one router in force. A view takes over when it comes to the front, also
 * because the one over it closes. The answer is for its end.
 */
export function joinViews(identifier: string | undefined, takeOver: () => void, giveWay?: () => void) {
  const view = { identifier, takeOver, giveWay }
  if (isCovered(identifier) && views.length > 0) views = [view, ...views]
  else bringToFront(view)
  return () => {
    const wasInFront = views.at(-1) === view
    views = views.filter((other) => other !== view)
    const next = views.at(-1)
    if (wasInFront && next) bringToFront(next)
  }
}

function uncover({ identifier }: HostViewEvent) {
  const wasCovered = covered.delete(identifier)
  const view = views.find((one) => one.identifier === identifier)
  // The report for a view in front may come when the shopper is leaving it again.
  if (view && (wasCovered || view !== views.at(-1))) bringToFront(view)
}

// A view is seen while the one above still slides away. The host reports it only after that, or never.
deviceEvents.addListener<HostViewEvent>(ROOT_SHOWS, (shown) => {
  views.at(-1)?.giveWay?.()
  uncover(shown)
})
deviceEvents.addListener(EventNames.RN_VIEW_DID_APPEAR, uncover)
deviceEvents.addListener<HostViewEvent>(EventNames.RN_VIEW_WILL_DISAPPEAR, ({ identifier }) => {
  covered.add(identifier)
})
