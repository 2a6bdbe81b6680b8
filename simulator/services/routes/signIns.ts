/*
 * Serves the daily sign-in of the coin zone: the page with its strip of days, the sign-in itself,
 * the month's record, the reminder setting and a guide page. Sign-ins and their coins are kept by
 * the shop module, and the strip is computed anew for each request. Only the reminder setting is
 * held here, one for each customer.
 */
import type { SignRewardInfo } from '../../../src/membership/coins/zone/signDays'
import { coinRules } from '../../../src/membership/widgets/coinRules'
import { serviceAddresses } from '../../../src/settings'
import { api, portable } from '../catalog'
import { type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { toAction } from '../samples/layoutRecords'
import { COIN_ZONE_LAYOUT, SIGN_IN_GIFT_LAYOUT } from '../samples/layouts/coinZone'
import { perCustomer } from '../shop/customers'
import { coinsOfSignIn, daysLeftInMonth, GIFT_DAY, hasSignedToday, signIn, signInsOf } from '../shop/signIns'
import { webPage } from '../web/page'
import { clock } from '../world'

const STRIP_LENGTH = 7

/**
 * The page receives its jump targets as JSON text, so they are turned into strings once.
 */
const toWheel = JSON.stringify(toAction(103002))
const toGift = JSON.stringify(toAction(102008, { layoutId: SIGN_IN_GIFT_LAYOUT }))

const signRuleDesc = [
  '1. 每天进入澜币中心即自动签到，每次获得1澜币。',
  '2. 签到天数按自然月累计，中途漏签不清零，每月1日重新计算。',
  '3. 当月第3次签到澜币翻倍；第7次签到获得5澜币，并可领取惊喜礼包。',
  '4. 每月最后一天签到，可参与大转盘抽奖。',
  '5. 1澜币可抵1元。澜币于每年1月1日和7月1日清理，请及时使用。'
]

/**
 * Reads give -1 until the customer chooses a setting.
 */
const reminderOf = perCustomer(() => ({ setting: -1 }))

/** The sign-ins around today's, as far as the month reaches. */
function stripOf(signedDays: number, today: number): SignRewardInfo[] {
  // The highest count still reachable if the shopper signs in on every remaining day.
  const lastPossible = today + daysLeftInMonth(clock.now())
  // The strip looks up to three sign-ins ahead but not past the month. For today = 5 with 20 days
  // left, end is min(25, max(7, 8)) = 8 and the strip shows 2 to 8. For today = 1 with 2 days left
  // it shows only 1 to 3.
  const end = Math.min(lastPossible, Math.max(STRIP_LENGTH, today + 3))
  const length = Math.min(end, STRIP_LENGTH)
  return Array.from({ length }, (_, place) => {
    const count = end - length + 1 + place
    // The wheel of the last day takes precedence over the gift if both fall on one count.
    const lastDayOfMonth = count === lastPossible
    return {
      cumulativeDays: count,
      points: coinsOfSignIn(count),
      result: count <= signedDays,
      past: count < today,
      lastDayOfMonth,
      actionURL: lastDayOfMonth ? toWheel : count === GIFT_DAY ? toGift : undefined
    }
  })
}

function signPage(request: ServiceRequest) {
  const user = signedIn(request)
  // A plain count of sign-ins; nothing here checks that the days are consecutive.
  const continueDays = signInsOf(user).length
  const signed = hasSignedToday(user)
  // Before today's sign-in, today is the next count: 5 sign-ins make it 6, afterwards it stays 5.
  // The beaten percentage grows with the count, 60 for 3 sign-ins and 94 for 31.
  const page = {
    continueDays,
    signed,
    signRewardInfoResps: stripOf(continueDays, signed ? continueDays : continueDays + 1),
    beatPercentage: Math.round((100 * continueDays) / (continueDays + 2)),
    layoutId: COIN_ZONE_LAYOUT,
    signRuleDesc
  }
  return succeed(page, { currentTime: clock.now() })
}

function signedMonth(request: ServiceRequest) {
  const list = signInsOf(signedIn(request)).map(({ date, points }) => ({
    date,
    points,
    result: true,
    lastDayOfMonth: daysLeftInMonth(date) === 0
  }))
  return succeed({ list, totalSignPoints: list.reduce((sum, { points }) => sum + points, 0) })
}

function guidePage() {
  const sections = coinRules.map(({ title, text }) => `<h3>${title}</h3><p>${text.join('</p><p>')}</p>`)
  return webPage('澜币指南', `<main>${sections.join('')}</main>`)
}

/**
 * A second sign-in on one day is answered as a success with result false and a remark, not as a
 * refusal.
 */
export const routes: Route[] = [
  serve(portable.GET_SIGN_PAGE_INFO, signPage),
  serve(portable.USER_SIGNIN, (request) =>
    succeed(signIn(signedIn(request)) ? { result: true } : { result: false, remark: '今天已经签到过了' })
  ),
  serve(portable.GET_MONTH_SIGN_INFO, signedMonth),
  serve(api.GET_SIGNIN_REMINDER, (request) => succeed(reminderOf(signedIn(request)).setting)),
  serve(api.SET_SIGNIN_REMINDER, (request) => {
    reminderOf(signedIn(request)).setting = Number(request.query.setting)
    return succeed()
  }),
  serve(`${serviceAddresses.PROD.SHARE_DOMAIN}act/campaign/dist/collectionPage`, guidePage)
]
