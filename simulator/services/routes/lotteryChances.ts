import { api, portable } from '../catalog'
import { type Route, serve, signedIn, succeed } from '../route'
import { DEVICE_LOTTERY, deviceDrawsOf } from '../shop/lotteryChances'

export const routes: Route[] = [
  serve(portable.LOTTERY_CHANCE_LIST, (request) => {
    const { count: chanceCount } = deviceDrawsOf(signedIn(request))
    return succeed({ chanceCount, chanceList: chanceCount ? [{ ...DEVICE_LOTTERY, chanceCount }] : [] })
  }),
  serve(api.LOTTERY_CHANCE, (request) => {
    const draws = deviceDrawsOf(signedIn(request))
    if (!draws.isNews) return succeed(null)
    draws.isNews = false
    return succeed({ ...DEVICE_LOTTERY, taskId: 8110 })
  })
]
