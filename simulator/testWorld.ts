import { patternOf, type RawReply, type Route, refuse } from './services/route'
import { calls, isAt, type Trouble, troubles } from './services/traffic'
import { clock } from './services/world'

type Endpoint = Parameters<typeof patternOf>[0]

interface Extent {
  /** Only the next request meets it. */
  once?: boolean
}

/** A gateway's error page: to the shop that is no reply. */
const NO_REPLY: RawReply = { status: 503, headers: {}, text: 'Service Unavailable' }

function disturb(at: Trouble['at'], meet: Trouble['meet'], { once }: Extent = {}) {
  const mend = () => {
    troubles.current = troubles.current.filter((other) => other !== trouble)
  }
  const trouble: Trouble = {
    at,
    meet(pass) {
      if (once) mend()
      return meet(pass)
    }
  }
  troubles.current.push(trouble)
  return mend
}

/**
 * A test's hold on the services, the same in unit and browser tests. Each disturbance answers with the way to end it.
 * The records are read and changed through the functions of `services/shop/`, as the services do.
 */
export const world = {
  clock,

  /** Answers with this route in place of the endpoint's own. */
  replace: (route: Route, extent?: Extent) => disturb(route, (pass) => pass(route), extent),

  refuse(endpoint: Endpoint, { code = 500, desc = '系统繁忙，请稍后再试', once = false } = {}) {
    return world.replace({ ...patternOf(endpoint), answer: () => refuse(code, desc) }, { once })
  },

  /** The request never reaches the service. */
  fail: (endpoint: Endpoint, extent?: Extent) => disturb(patternOf(endpoint), async () => NO_REPLY, extent),

  /** The service does its work, and the shop never learns of it. */
  loseReply: (endpoint: Endpoint, extent?: Extent) =>
    disturb(patternOf(endpoint), (pass) => pass().then(() => NO_REPLY), extent),

  /** The service does its work at once; its replies arrive when the disturbance is ended. */
  hang(endpoint: Endpoint, extent?: Extent) {
    let release = () => {}
    const released = new Promise<void>((resolve) => {
      release = resolve
    })
    const mend = disturb(patternOf(endpoint), async (pass) => (await Promise.all([pass(), released]))[0], extent)
    return () => {
      mend()
      release()
    }
  },

  /** What has been sent to an endpoint, the oldest first. */
  requests(endpoint: Endpoint) {
    const at = patternOf(endpoint)
    return calls.current.filter((call) => isAt(at, call)).map(({ request }) => request)
  },

  /** The paths that were asked and that no service answers. */
  unanswered: () => calls.current.filter(({ route }) => !route).map(({ request }) => request.path)
}
