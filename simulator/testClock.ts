import { beforeEach } from 'vitest'

const RealDate = Date
const toMorning = new Date().setHours(10, 0, 0, 0) - Date.now()
const now = () => RealDate.now() + toMorning

/**
 * Tests begin at ten in the morning, whenever they run: late in the evening a reminder for today is over, and at midnight
 * the shop loads anew what is open.
 */
const MorningDate = new Proxy(RealDate, {
  construct: (_, parts) => Reflect.construct(RealDate, parts.length ? parts : [now()]),
  get: (target, key) => (key === 'now' ? now : Reflect.get(target, key))
})

globalThis.Date = MorningDate
// A test that has set a time of its own leaves the real one behind.
beforeEach(() => {
  if (Date === RealDate) globalThis.Date = MorningDate
})
