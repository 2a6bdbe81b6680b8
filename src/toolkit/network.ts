import { EventChannel } from './events'

export interface NetworkState {
  type: 'none' | 'wifi' | 'cellular' | 'unknown'
  effectiveType: '2g' | '3g' | '4g' | 'unknown'
}

interface BrowserConnection extends EventTarget {
  type?: string
  effectiveType?: string
}

const channel = new EventChannel()
const connection = () => (navigator as Navigator & { connection?: BrowserConnection }).connection

function read(): NetworkState {
  if (!navigator.onLine) return { type: 'none', effectiveType: 'unknown' }
  const { type, effectiveType } = connection() ?? {}
  return {
    // Most browsers don't say how they are connected; being online is what the shop asks about.
    type: type === 'cellular' ? 'cellular' : 'wifi',
    effectiveType: effectiveType === '2g' || effectiveType === '3g' ? effectiveType : '4g'
  }
}

let known = read()

/** The browser also tells of each new guess at the speed, which changes nothing here. */
function report() {
  const state = read()
  if (state.type === known.type && state.effectiveType === known.effectiveType) return
  known = state
  channel.emit('change', state)
}

window.addEventListener('online', report)
window.addEventListener('offline', report)
connection()?.addEventListener('change', report)

export const network = {
  read: async () => read(),
  /** Resolves as soon as there is a network. */
  async online() {
    while (!navigator.onLine) await new Promise((resolve) => window.addEventListener('online', resolve, { once: true }))
  },
  /** The listener hears the present state at once, then every change. */
  subscribe(listener: (state: NetworkState) => void) {
    const subscription = channel.addListener('change', listener)
    listener(read())
    return subscription
  }
}
