/*
 * Feeds the customer's own page: order counts, usable coupons, member entries, the personal
 * contact and the birthday. Most answers are read from the shop for the signed-in customer, while
 * the birthday and warranty requests that come from the host's pages name the customer in the
 * body. The one thing changed from here is the birthday.
 */
import { couponType } from '../../../src/foundation/enums/CouponEnums'
import { orderStatusTypes } from '../../../src/foundation/enums/OrderEnums'
import { plusCustomerService } from '../../../src/foundation/enums/PlusEnums'
import { formatTimeStampToDate, readTime } from '../../../src/foundation/util/time'
import { portable } from '../catalog'
import { type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { drawing } from '../samples/drawing'
import { BIRTHDAY_GIFT_LAYOUT, birthdayOf, changeBirthday } from '../shop/birthdays'
import { unusedCouponsOf } from '../shop/coupons'
import { customerOf, isMember, type Who } from '../shop/customers'
import { ordersInTab } from '../shop/orders'
import { isSent, isToSend, isWaiting, refundsOf } from '../shop/refunds'
import { clock } from '../world'

const { ORDER_WAIT_PAY, ORDER_WAIT_DELIVERY, ORDER_WAIT_CONFIRM, ORDER_REFUND_AFTER } = orderStatusTypes

function orderSummary(request: ServiceRequest) {
  const who = signedIn(request)
  // These statuses also serve as tab ids, so each count matches the list that opens under the tab.
  const tabs = [ORDER_WAIT_PAY, ORDER_WAIT_DELIVERY, ORDER_WAIT_CONFIRM]
  // Counts refunds that still need something to happen: those waiting, those whose goods are to be
  // sent back and those already sent. Any other refund is left out, so the badge drops once a
  // refund leaves these three states.
  const running = refundsOf(who).filter((refund) => isWaiting(refund) || isToSend(refund) || isSent(refund))
  return succeed([
    ...tabs.map((status) => ({ status, count: ordersInTab(who, status).length })),
    { status: ORDER_REFUND_AFTER, count: running.length }
  ])
}

/** Without the gifts of the old kind, which the shop can't show. */
const couponCount = (who: Who) => unusedCouponsOf(who).filter(({ type }) => type !== couponType.COUPON_GIFT).length

/**
 * The same for every customer. Entries that share an actionId differ by their layoutId, so the two
 * belong together when an entry is changed.
 */
const memberSettings = [
  { mainTitle: '生日礼包', actionId: 102008, layoutId: BIRTHDAY_GIFT_LAYOUT },
  {
    mainTitle: '赚澜币',
    subtitle: '连签3天翻倍赚',
    actionId: 113002,
    imgUrl: '/content/earn-coins.svg',
    bgColor: '#3C3C40'
  },
  {
    mainTitle: '澜币兑换',
    subtitle: '好券好物随心换',
    actionId: 102008,
    layoutId: 10869,
    imgUrl: '/content/spend-coins.svg',
    bgColor: '#363639'
  }
]

function ownContact(request: ServiceRequest) {
  // Someone who isn't a member gets the status alone, without the contact's name or code.
  if (!isMember(signedIn(request))) return succeed({ status: plusCustomerService.NO_QUALIFICATION })
  return succeed({ status: plusCustomerService.HAVE_NOT_ADD, name: '管家小澜', codeUrl: drawing('advice', 300, 300) })
}

/** For the host's profile pages, which write a date as "1992-06-18". A request that brings one changes it. */
function profileBirthday({ body: { userId, birthday } }: ServiceRequest) {
  // The change comes before the read, so the reply to a request with a new date already carries
  // that date. Without a birthday in the body the stored one is left alone.
  if (birthday) changeBirthday({ userId }, readTime(birthday))
  const date = birthdayOf({ userId })
  // A customer without a birthday gets an empty text rather than a formatted date.
  return succeed(date ? formatTimeStampToDate(date) : '')
}

/**
 * Two replies differ in shape from the rest: the coupon count sends just the mobBaseRes part of
 * the usual answer, and the warranty tips build their own code and data, where Number turns
 * hasBought into 1 or 0.
 */
export const routes: Route[] = [
  serve(portable.GET_MEMBERSETTING_MINE, () => succeed(memberSettings)),
  serve(portable.GET_ORDERSUMMARY_MINE, orderSummary),
  serve(portable.GET_COUPONCOUNT_MINE, (request) => succeed(couponCount(signedIn(request))).mobBaseRes),
  serve(portable.PLUS_KEFU_INFO, ownContact),
  serve(portable.WARRANTY_CARD_ADVICE_TIPS, ({ body }) => ({
    code: 0,
    data: { myProductsNews: Number(customerOf({ userId: body.customer_id }).hasBought), orderComplainsNews: 0 }
  })),
  serve('/services/profile/birthday', profileBirthday),
  serve(portable.CHECK_INFO_MODIFY, () => succeed(true)),
  serve(portable.USER_BASE_INFO, (request) =>
    succeed({ birthday: birthdayOf(signedIn(request))?.getTime() }, { serverTimestamp: clock.now() })
  )
]
