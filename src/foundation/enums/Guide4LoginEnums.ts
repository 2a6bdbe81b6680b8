/*
 * Ties each page that can show a guide bar to the bar's text, button and closing rule. PAGE_TYPE
 * has equal keys and values, so its values index GUIDE_OBJ directly.
 */
import { pictures } from '../../settings'

export const PAGE_TYPE = {
  DEVICE_PAGE: 'DEVICE_PAGE',
  SHOP_PAGE: 'SHOP_PAGE',
  SCHEME_PAGE: 'SCHEME_PAGE',
  COUPON_PAGE: 'COUPON_PAGE'
} as const

/**
 * A page added to PAGE_TYPE must also get an entry in GUIDE_OBJ, or it won't compile.
 */
export type GuidePageType = keyof typeof PAGE_TYPE

interface LoginGuide {
  text: string
  icon?: string
  btnText: string
  canClose: boolean
}

/** What the bar at the foot of a page invites to. */
export const GUIDE_OBJ: Readonly<Record<GuidePageType, LoginGuide>> = {
  DEVICE_PAGE: { text: '遇见澜朵，开启你的智能生活', btnText: '立即登录', canClose: false },
  SHOP_PAGE: {
    text: '初次相遇，送你一份专属礼物',
    icon: pictures.loginGift,
    btnText: '立即登录',
    canClose: false
  },
  SCHEME_PAGE: { text: '登录后才能查看优惠明细哦', btnText: '立即登录', canClose: false },
  COUPON_PAGE: { text: '开启消息通知，接收优惠券过期提醒', btnText: '去开启', canClose: true }
}
