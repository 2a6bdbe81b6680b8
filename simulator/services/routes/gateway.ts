/*
 * Tells the simulated time, accepts alarms without acting on them, and outdates the token named in
 * the address, so that an expired sign-in can be brought about on demand.
 */
import { api, portable } from '../catalog'
import { type Route, serve, succeed } from '../route'
import { outdateToken } from '../tokens'
import { clock } from '../world'

export const routes: Route[] = [
  serve(api.GET_TIMESTAMP, () => succeed(clock.now())),
  serve(portable.SET_ALARM, () => succeed()),
  serve(
    (token) => `/services/tokens/${token}/outdate`,
    (_request, token = '') => {
      outdateToken(token)
      return succeed()
    }
  )
]
