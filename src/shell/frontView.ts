import { EventNames } from '../foundation/bridge/EventNames'
import { deviceEvents } from '../toolkit/events'

interface Share {
  identifier?: string
  install: () => void
}

/** Living shop views by page identifier, the one in front last. */
let order: (string | undefined)[] = []
let shares: Share[] = []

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
  bringToFront(identifier)
  return () => {
    shares = shares.filter((other) => other !== share)
    if (shares.some((other) => other.identifier === identifier)) return
    const wasInFront = order.at(-1) === identifier
    order = order.filter((other) => other !== identifier)
    if (wasInFront && order.length > 0) bringToFront(order.at(-1))
  }
}

deviceEvents.addListener<{ identifier?: string }>(EventNames.RN_VIEW_DID_APPEAR, ({ identifier }) => {
  if (order.includes(identifier)) bringToFront(identifier)
})
