/** The last server time that a reply told, and the phone's two clocks at that moment. */
let heard: { server: number; phone: number; steady: number } | undefined

/**
 * The server's time. What is valid, begun, over or due is decided by it, because a phone's own clock may be wrong. Before
 * the first reply it is the phone's.
 */
export function serverNow() {
  if (!heard) return Date.now()
  // The steady clock may rest while the phone sleeps, and the phone's may be set back. One that is set ahead looks like
  // a sleep until the next reply.
  const passed = Math.max(Date.now() - heard.phone, performance.now() - heard.steady)
  return Math.floor(heard.server + passed)
}

/**
 * Takes the server's time from a reply to what was asked at `askedAt`. One that left in between agrees with what is known:
 * it may have been on its way for as long as the phone slept.
 */
export function noteServerTime(time: unknown, askedAt = serverNow()) {
  // Seconds, texts and nonsense are no time.
  if (typeof time !== 'number' || !(time > 1e12)) return
  if (heard && time >= askedAt && time <= serverNow()) return
  heard = { server: time, phone: Date.now(), steady: performance.now() }
}
