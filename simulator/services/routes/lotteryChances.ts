/*
 * Tells how many draws a customer has left, for one lottery or for those with chances, and
 * announces new turntable chances. Counts come from the shop on each request; the announcement
 * flag is the one thing changed here.
 */
import { api, portable } from '../catalog'
import { type Route, serve, signedIn, succeed } from '../route'
import { toLayout } from '../samples/layoutRecords'
import { lotteries, type SampleLottery, TURNTABLE } from '../samples/lotteries'
import { chancesOf, deviceDrawsOf, lotteryOf } from '../shop/lotteryChances'

/**
 * The url holds a layout as JSON text, not a web address.
 */
const entryOf = ({ defId, name, layoutId }: SampleLottery) => ({
  campaignId: defId,
  campaignName: name,
  url: JSON.stringify(toLayout(layoutId, name))
})

export const routes: Route[] = [
  serve(api.GET_LOTTERY_REST_TIMES, (request) => succeed(chancesOf(signedIn(request), request.query.defId))),
  serve(portable.LOTTERY_CHANCE_LIST, (request) => {
    const who = signedIn(request)
    const chanceList = lotteries
      .map((lottery) => ({ ...entryOf(lottery), chanceCount: chancesOf(who, lottery.defId) }))
      .filter(({ chanceCount }) => chanceCount > 0)
    return succeed({ chanceList, chanceCount: chanceList.reduce((sum, { chanceCount }) => sum + chanceCount, 0) })
  }),
  serve(api.LOTTERY_CHANCE, (request) => {
    const draws = deviceDrawsOf(signedIn(request))
    if (!draws.isNews) return succeed(null)
    // Clearing the flag makes the announcement appear once. Later requests get null until the flag
    // is set again.
    draws.isNews = false
    return succeed({ ...entryOf(lotteryOf(TURNTABLE)), taskId: 8110 })
  })
]
