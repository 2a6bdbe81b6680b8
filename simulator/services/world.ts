/**
 * A world is everything that the services remember, with its own time. `npm start` has one; every test gets a new one.
 */

const fresh = () => ({ start: Date.now(), ahead: 0, samples: new Map<unknown, unknown>() })

let world = fresh()

export function newWorld() {
  world = fresh()
}

/** What requests change. It is made when a world first asks for it, so any file may declare its own. */
export function sample<Data>(make: () => Data) {
  return {
    get current() {
      if (!world.samples.has(this)) world.samples.set(this, make())
      return world.samples.get(this) as Data
    },
    set current(data: Data) {
      world.samples.set(this, data)
    }
  }
}

export const MINUTE = 60 * 1000
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR

const watchers: ((now: number) => void)[] = []

/** For records that change by themselves. It runs before every request, and when the clock is moved. */
export function whenTimePasses(catchUp: (now: number) => void) {
  watchers.push(catchUp)
}

export function letTimePass() {
  for (const catchUp of watchers) catchUp(clock.now())
}

/** The services' time, in milliseconds since the epoch. It runs like the real one, and a test can move it. */
export const clock = {
  now: () => Date.now() + world.ahead,
  /** For the dates of samples, which stay where they are when the clock is moved. */
  fromStart: (distance: number) => world.start + distance,
  advance(distance: number) {
    world.ahead += distance
    letTimePass()
  },
  set(time: number) {
    world.ahead = time - Date.now()
    letTimePass()
  }
}
