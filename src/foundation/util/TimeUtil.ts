import { appState } from '../../toolkit/appState'
import type { RequestOptions } from '../types'
import { stringifyData } from './time'

type ShownListener = (serverTime: number, localTime: number) => void

const subscriptions = new Set<{ listener: ShownListener }>()
let readServerTime = (_options?: RequestOptions): Promise<number> =>
  Promise.reject(new Error('The server time has no source yet'))

/** The server's clock. The start-up installs its source. */
export class TimeUtil {
  static readonly keys = { SHOWN_ONLY: 'SHOWN_ONLY' } as const

  static injectTimestampFunc(source: typeof readServerTime) {
    readServerTime = source
  }

  /** The listener hears a fresh server time, and the phone's time at that moment, whenever the app comes back to the front. */
  static addListener(_key: typeof TimeUtil.keys.SHOWN_ONLY, listener: ShownListener) {
    const subscription = { listener }
    subscriptions.add(subscription)
    return { remove: () => void subscriptions.delete(subscription) }
  }

  static async getServerTimestamp(options?: RequestOptions) {
    return readServerTime(options)
  }

  static stringifyData = stringifyData
}

// Also without a listener: the reply corrects `serverNow`, which takes a phone's clock that was set ahead for a sleep.
appState.addListener(async (state) => {
  if (state !== 'active') return
  const serverTime = await TimeUtil.getServerTimestamp({ silent: true }).catch(() => undefined)
  if (serverTime === undefined) return
  const localTime = Date.now()
  for (const { listener } of [...subscriptions]) listener(serverTime, localTime)
})
