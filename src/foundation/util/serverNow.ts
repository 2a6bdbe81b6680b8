import { EventChannel } from '../../toolkit/events'

/** A moment on the phone's two clocks. */
export interface Moment {
  phone: number
  steady: number
}

export const thisMoment = (): Moment => ({ phone: Date.now(), steady: performance.now() })

/**
 * The steady clock may rest while the phone sleeps, and the phone's may be set back. One that is set ahead looks like a
 * sleep until the next reply.
 */
const timeSince = ({ phone, steady }: Moment) => Math.max(Date.now() - phone, performance.now() - steady)

type Clock = () => number

function clockFrom(server: number): Clock {
  const start = thisMoment()
  return () => Math.floor(server + timeSince(start))
}

/** Goes by the last server time that a reply told. */
let heard: Clock | undefined

export const isServerTimeKnown = () => heard !== undefined

/**
 * The server's time. What is valid, begun, over or due is decided by it, because a phone's own clock may be wrong. Before
 * the first reply it is the phone's.
 */
export const serverNow = () => (heard ? heard() : Date.now())

const corrections = new EventChannel()

/**
 * Calls the listener when a reply tells an earlier time than `serverNow`: the phone's clock was set ahead, or another
 * server's is. What has ended may have ended too early. The listener gets the slower clock.
 */
export const whenSetBack = (listener: (clock: Clock) => void) => corrections.addListener('setBack', listener)

/**
 * Takes the server's time from a reply. It was told at some time since the request left, and may have been on its way for
 * as long as the phone slept: what is known stays, unless the two contradict each other.
 */
export function noteServerTime(time: unknown, askedAt = thisMoment(), precision = 1) {
  // Seconds, texts and nonsense are no time.
  if (typeof time !== 'number' || !(time > 1e12)) return
  const late = serverNow() - time
  if (heard && late >= 0 && late < timeSince(askedAt) + precision) return
  heard = clockFrom(time)
  if (late > 0) corrections.emit('setBack', heard)
}
