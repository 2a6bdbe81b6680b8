import { EventNames } from '../foundation/bridge/EventNames'
import { deviceEvents } from '../toolkit/events'

interface Share {
  identifier?: string
  install: () => void
}

interface HostViewEvent {
  identifier?: string
}

/** Living shop views by page identifier, the one in front last. */
let order: (string | undefined)[] = []
let shares: Share[] = []
/** Views that lie under something else. A shopper may leave a view before it has drawn anything. */
const covered = new Set<string | undefined>()

/** What stands in no view of the host is never covered by it. */
export const isCovered = (identifier?: string) => identifier !== undefined && covered.has(identifier)

export const forgetView = (identifier?: string) => void covered.delete(identifier)

function bringToFront(identifier: string | undefined) {
  order = [...order.filter((other) => other !== identifier), identifier]
  for (const share of shares) if (share.identifier === identifier) share.install()
}

/**
 * Several shop views live in one run, but there is one `showModal`, one loading overlay, one active router. Whoever
 * offers such a thing installs it here: it is in force while its view is the one in front, and comes back when a view
 * over it closes. The answer releases it.
 */
export function installWithView(identifier: string | undefined, install: () => void) {
  const share: Share = { identifier, install }
  shares = [...shares, share]
  const isBehind = isCovered(identifier) && order.length > 0 && order.at(-1) !== identifier
  if (!isBehind) bringToFront(identifier)
  else if (!order.includes(identifier)) order = [identifier, ...order]
  return () => {
    shares = shares.filter((other) => other !== share)
    if (shares.some((other) => other.identifier === identifier)) return
    const wasInFront = order.at(-1) === identifier
    order = order.filter((other) => other !== identifier)
    if (wasInFront && order.length > 0) bringToFront(order.at(-1))
  }
}

deviceEvents.addListener<HostViewEvent>(EventNames.RN_VIEW_DID_APPEAR, ({ identifier }) => {
  covered.delete(identifier)
  if (order.includes(identifier)) bringToFront(identifier)
})
deviceEvents.addListener<HostViewEvent>(EventNames.RN_VIEW_WILL_DISAPPEAR, ({ identifier }) => {
  covered.add(identifier)
})
