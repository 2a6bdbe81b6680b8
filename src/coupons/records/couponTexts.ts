/*
 * Makes the texts, tags and style of a coupon's card from its record. `cardFace` gathers what the
 * screens share, and the handlers spread it and override single fields. The functions keep no
 * state; the present time and whether the coupon is spent are passed in.
 */
import { couponType, couponTypeDesc, couponUserIdentity, styleConf } from '../../foundation/enums/CouponEnums'
import { DAY } from '../../foundation/util/time'
import { timeText } from '../../foundation/util/timeText'
import { readable } from '../../foundation/util/unreadable'
import { pictures } from '../../settings'
import type { CouponRecord, CouponStyleType } from './couponRecords'

const LARGE_AMOUNT = 100

const MINUTE = 'YYYY.MM.DD hh:mm'

/**
 * Without an end the text is open, as in '2030.06.01 09:05起'; without either time it is empty.
 */
function validityText({ beginTime, endTime }: CouponRecord) {
  if (endTime) return `${timeText(beginTime, MINUTE)} - ${timeText(endTime, MINUTE)}`
  return beginTime ? `${timeText(beginTime, MINUTE)}起` : ''
}

/**
 * '12.50' gives '12' and '.50', while 10 has no `decimals` at all. Anything but text or a number
 * becomes an empty integer part.
 */
export function splitAmount(amount: unknown) {
  const text = typeof amount === 'string' || typeof amount === 'number' ? String(amount) : ''
  const point = text.indexOf('.')
  return point < 0 ? { integer: text } : { integer: text.slice(0, point), decimals: text.slice(point) }
}

export const hasThreshold = ({ satisfyAmount }: CouponRecord) => Number(satisfyAmount) > 0

export const thresholdText = (coupon: CouponRecord) =>
  hasThreshold(coupon) ? readable`满${coupon.satisfyAmount}元可用` : '无金额门槛'

/** "满99减10" */
export const reductionText = ({ satisfyAmount, couponAmount }: CouponRecord) =>
  readable`满${satisfyAmount}减${couponAmount}`

/**
 * A missing amount becomes NaN and gets no tag; exactly 100 does.
 */
export const largeTagOf = ({ couponAmount }: CouponRecord) => Number(couponAmount) >= LARGE_AMOUNT && '大额神券'

/**
 * Exactly one day left still counts, an end that equals `now` does not. Without an end or a time
 * the result is false, never an error.
 */
export function endsWithinADay({ endTime }: CouponRecord, now?: number) {
  const left = Number(endTime) - Number(now)
  return left > 0 && left <= DAY
}

/**
 * Being spent hides the delivery style, but the members' suffix stays: a spent members' coupon is
 * 'normal_plus'.
 */
function styleOf({ type, applyUser }: CouponRecord, isSpent: boolean): CouponStyleType {
  const unused = type === couponType.COUPON_DELIVERY_FEE ? styleConf.UN_USE_DELIVERY : styleConf.UN_USE_NORMAL
  const style = isSpent ? styleConf.NORMAL : unused
  return applyUser === couponUserIdentity.PLUS_CONSUMPTION ? `${style}_plus` : style
}

const colourTags = { newcomer: pictures.couponNewcomer, member: pictures.couponMember }

export const audienceTags = ({ applyUser }: CouponRecord, { newcomer, member } = colourTags) => ({
  newTag: applyUser === couponUserIdentity.NO_CONSUMPTION && newcomer,
  plusTag: applyUser === couponUserIdentity.PLUS_CONSUMPTION && member
})

/** What a coupon's card says on every screen. */
export const cardFace = (coupon: CouponRecord, { isSpent = false } = {}) => ({
  couponId: coupon.couponId,
  name: coupon.name,
  endTime: coupon.endTime,
  couponAmountObj: splitAmount(coupon.couponAmount),
  amountRules: thresholdText(coupon),
  couponTypeDesc: couponTypeDesc[coupon.type ?? ''] ?? '',
  limitTimeDesc: validityText(coupon),
  styleType: styleOf(coupon, isSpent),
  ...audienceTags(coupon)
})
