import { api, portable } from '../catalog'
import { type Route, serve, succeed } from '../route'
import { outdateToken } from '../tokens'

export const routes: Route[] = [
  serve(api.GET_TIMESTAMP, () => succeed(Date.now())),
  serve(portable.SET_ALARM, () => succeed()),
  serve(
    (token) => `/services/tokens/${token}/outdate`,
    (_request, token = '') => {
      outdateToken(token)
      return succeed()
    }
  )
]
