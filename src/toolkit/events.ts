export interface Subscription {
  remove(): void
}

type Listener = (payload: never) => void

/** Publish and subscribe. Listeners are called in the order of subscription, over a snapshot: one that leaves during an event still hears it. */
export class EventChannel {
  private readonly listeners = new Map<string, Listener[]>()

  addListener<Payload>(name: string, listener: (payload: Payload) => void): Subscription {
    this.listeners.set(name, [...(this.listeners.get(name) ?? []), listener])
    let subscribed = true
    return {
      remove: () => {
        if (!subscribed) return
        subscribed = false
        const rest = [...(this.listeners.get(name) ?? [])]
        rest.splice(rest.indexOf(listener), 1)
        // Some names belong to one page and are never used again.
        if (rest.length > 0) this.listeners.set(name, rest)
        else this.listeners.delete(name)
      }
    }
  }

  emit(name: string, payload?: unknown) {
    for (const listener of this.listeners.get(name) ?? []) {
      try {
        listener(payload as never)
      } catch (error) {
        // All views share the channel: a page that fails must not keep the event from the others.
        console.error(error)
      }
    }
  }
}

/** The app-wide channel: the host's events and the shop's own. */
export const deviceEvents = new EventChannel()
