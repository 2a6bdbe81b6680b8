/*
 * Holds the codes of coupons and the colours of their cards. A style name from styleConf is the
 * key into styleConfObj, which gives the complete look of a card. The looks of members' and spent
 * cards are built from two shared partial looks, so a colour changed there reaches each card that
 * spreads it.
 */
import { Colors } from '../theme/Colors'
/**
 * The codes are strings, so a strict comparison with the number 1104 fails.
 */
export const couponType = {
  COUPON_DISCOUNT: '1104',
  COUPON_SATISFY_DISCOUNT: '1106',
  COUPON_DELIVERY_FEE: '1107',
  COUPON_GIFT: '1109',
  COUPON_UNLIMITED: '1110',
  COUPON_GIFT2: '1112'
} as const

/**
 * COUPON_GIFT has no entry, so looking up '1109' gives undefined, which the Record type doesn't
 * show.
 */
export const couponTypeDesc: Record<string, string> = {
  [couponType.COUPON_DISCOUNT]: '直减券',
  [couponType.COUPON_SATISFY_DISCOUNT]: '满减券',
  [couponType.COUPON_DELIVERY_FEE]: '免邮券',
  [couponType.COUPON_UNLIMITED]: '无门槛券',
  [couponType.COUPON_GIFT2]: '赠品券'
}

/**
 * An unused coupon is 0 and therefore falsy; compare with the constant instead of testing for
 * truth.
 */
export const couponStatus = {
  COUPON_UNUSE: 0,
  COUPON_USE: 1,
  COUPON_OVERDUE: -1
} as const

/** Who may use a coupon. */
export const couponUserIdentity = {
  UNKNOWN: '-100',
  ALL: '1',
  NO_CONSUMPTION: '2',
  PLUS_CONSUMPTION: '3'
} as const

/**
 * A separate scale from couponStatus: 1 means not started here but used there.
 */
export const recommendCouponStatus = {
  NOTSTART: 1,
  START: 2
} as const

/** Action ids: where the button of a coupon leads. */
export const linkType = {
  LINK_TO_HOME_PAGE: 100008,
  LINK_TO_CATEGORY: 107000,
  LINK_TO_DETAILS_PAGE: 102001,
  LINK_TO_PRODUCTLIST: 108004,
  LINK_TO_INFINITE_DETAILS_PAGE: 103005
} as const

/** The looks of a coupon card. */
export const styleConf = {
  UN_USE_DELIVERY: 'unuseDelivery',
  UN_USE_NORMAL: 'unuseNormal',
  NORMAL: 'normal',
  UN_USE_DELIVERY_PLUS: 'unuseDelivery_plus',
  UN_USE_NORMAL_PLUS: 'unuseNormal_plus',
  NORMAL_PLUS: 'normal_plus'
} as const

/**
 * The union of the values, such as 'unuseNormal_plus', not of the upper-case keys.
 */
type CouponStyle = (typeof styleConf)[keyof typeof styleConf]

export interface CouponLook {
  itemStyle: { borderColor: string; backgroundColor?: string }
  /** A members' card is filled with a gradient between these. */
  itemPlusStyle?: [string, string]
  /** Amount, rule and button. */
  couponTxtStyle: { color: string; borderColor: string }
  /** The badge with the coupon's type. */
  couponTypeStyle: { backgroundColor: string }
  couponNameStyle: { color: string }
  couponDisableStyle?: { color: string }
  newTagStyle?: { backgroundColor: string }
}

/**
 * Has no couponTypeStyle, so each look that spreads this must add one. With satisfies the compiler
 * still knows which fields are present; a plain Partial annotation would make them optional, and
 * the spreads below would no longer form a CouponLook.
 */
const forMembers = {
  itemStyle: { borderColor: '#FFD4B9' },
  itemPlusStyle: ['#F9E4D8', '#FFF0E5'],
  couponTxtStyle: { color: '#A15849', borderColor: '#2C2C2C' },
  couponNameStyle: { color: '#2C2C2C' }
} satisfies Partial<CouponLook>

/**
 * Lacks itemStyle, which normal and normal_plus each add.
 */
const spent = {
  couponTxtStyle: { color: '#C8C8C8', borderColor: '#C8C8C8' },
  couponTypeStyle: { backgroundColor: '#C8C8C8' },
  couponNameStyle: { color: '#666666' }
} satisfies Partial<CouponLook>

/**
 * The Record type demands one entry for each value of styleConf, so a new style doesn't compile
 * without its look. Spreading copies only the top level: both unused members' looks hold the same
 * itemStyle object, and changing it at run time would change both.
 */
export const styleConfObj: Readonly<Record<CouponStyle, CouponLook>> = {
  unuseDelivery: {
    itemStyle: { borderColor: '#D0EFF1', backgroundColor: '#F1F9F9' },
    couponTxtStyle: { color: Colors.brand, borderColor: Colors.brand },
    couponTypeStyle: { backgroundColor: Colors.brand },
    couponNameStyle: { color: '#2C2C2C' },
    newTagStyle: { backgroundColor: '#DBF6F8' }
  },
  unuseNormal: {
    itemStyle: { borderColor: '#FEE5E5', backgroundColor: '#FEF8F6' },
    couponTxtStyle: { color: '#EE3333', borderColor: '#EE3333' },
    couponTypeStyle: { backgroundColor: '#EE3333' },
    couponNameStyle: { color: '#2C2C2C' },
    couponDisableStyle: { color: '#F9AEAE' },
    newTagStyle: { backgroundColor: 'rgba(200, 200, 200, 0.35)' }
  },
  normal: {
    ...spent,
    itemStyle: { borderColor: '#F1F0F0', backgroundColor: '#FBFBFB' },
    newTagStyle: { backgroundColor: '#F1F0F0' }
  },
  unuseDelivery_plus: { ...forMembers, couponTypeStyle: { backgroundColor: Colors.brand } },
  unuseNormal_plus: {
    ...forMembers,
    couponTypeStyle: { backgroundColor: '#EE3333' },
    couponDisableStyle: { color: '#ABABAB' }
  },
  normal_plus: { ...spent, itemStyle: { borderColor: '#F1F0F0' } }
}
