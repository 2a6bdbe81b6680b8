import type { RawReply, Route, ServiceRequest } from './route'
import { sample } from './world'

/** Stands between the shop and one endpoint. `pass` lets the service do its work. */
export interface Trouble {
  at: Pick<Route, 'name' | 'path'>
  meet: (pass: (instead?: Route) => Promise<RawReply>) => Promise<RawReply>
}

/** What a test has put in the way. The latest at an endpoint counts. */
export const troubles = sample((): Trouble[] => [])

export interface Call {
  request: ServiceRequest
  /** The name of the route that took it. */
  route?: string
}

const KEPT_CALLS = 2000

export const calls = sample((): Call[] => [])

export function noteCall(call: Call) {
  if (calls.current.push(call) > KEPT_CALLS) calls.current.shift()
}

/** A path with ids also fits the literal paths beside it, so the route's name decides where there is one. */
export const isAt = ({ name, path }: Trouble['at'], { request, route }: Call) =>
  route ? route === name : path.test(request.path)
