/*
 * Works out what seckill campaigns look like at a given time and turns product replies into card
 * records. `lookOf` places a record before, in or after its sale and picks a look from
 * `copyWriter`; `getSeckillDataList` adds the price cut, and `getTickLook` takes over for the
 * seconds of a countdown. These functions hold no state, so the caller has to pass the time and
 * ask again when it moves on.
 */
import { Colors } from '../../foundation/theme/Colors'
import type { Id } from '../../foundation/util/ids'
import { MathUtil } from '../../foundation/util/MathUtil'
import { pad2 } from '../../foundation/util/time'
import { readable } from '../../foundation/util/unreadable'
import type { SecKillView } from '../../layout/model/viewModels'
import { pictures } from '../../settings'

export interface SecKillDefDetail extends Partial<SecKillView['contentObj'][string]> {
  defId?: Id
  salePrice?: number
  seckillPrice?: number
  /**
   * In milliseconds, on the same clock as the `now` it is compared with.
   */
  currStartTime: number
  /** Without one the sale has no end. */
  currEndTime?: number | null
  /**
   * Missing or unreadable as a number, it counts as sold out once the sale has started.
   */
  remainStock?: number
}

export interface SeckillModuleProduct {
  skuId: number
  campaignId: number
  productName?: string
  imgUrl?: string
  seckillPrice: number
  originalPrice?: number
  allCount?: number
  /** 1: the quantity on offer is shown. */
  showStock?: number
  /** One of targetUser. */
  targetUserScope?: number
}

export const activitySeckillState = { BEGIN: 1, NOTSTARTED: 2, HASGONE: 3, END: 4 } as const
const { BEGIN, NOTSTARTED, HASGONE, END } = activitySeckillState
type SeckillState = (typeof activitySeckillState)[keyof typeof activitySeckillState]

export const targetUser = { ALL: 1, NEW: 2, ZODA: 3 } as const

/**
 * ALL has no entry, and a product for everybody therefore gets no tag.
 */
export const userTagStyleConf: Record<number, { text: string; textColor: string; bgColor: string[] }> = {
  [targetUser.NEW]: { text: '新人专享', textColor: '#EE3333', bgColor: ['#FFE5E5', '#FFE5E5'] },
  [targetUser.ZODA]: { text: 'PLUS专享', textColor: '#F1C8AF', bgColor: ['#242527', '#3A3C3F'] }
}

/** What an item shows of its state. */
interface SeckillLook {
  state: SeckillState
  buttonValue: string
  buttonImg: string
  btnColor: string
  /** In the ribbon, or behind `shadeValue`. */
  iconImg: string
  /**
   * The item draws a ribbon only when this and `imgTitle` are both set.
   */
  iconColor?: string[]
  imgTitle?: string
  titleValue?: string
  shadeValue?: string
}

/**
 * The same text goes on the button and over the picture.
 */
const over = (state: SeckillState, text: string): SeckillLook => ({
  state,
  buttonValue: text,
  buttonImg: pictures.seckillEnded,
  btnColor: Colors.color_C8C8C8,
  iconImg: pictures.seckillShade,
  shadeValue: text
})

/**
 * These objects are shared by all items and some are returned as they are, so spread them into a
 * new one rather than change them. NOTSTARTED has no title of its own; the countdown or the number
 * of days adds it.
 */
const copyWriter: Record<SeckillState, SeckillLook> = {
  [END]: over(END, '已结束'),
  [HASGONE]: over(HASGONE, '已抢完'),
  [NOTSTARTED]: {
    state: NOTSTARTED,
    buttonValue: '去看看',
    buttonImg: pictures.seckillWaiting,
    btnColor: Colors.color_D73C39,
    iconImg: pictures.seckillGreenLightning,
    iconColor: [Colors.color_5FD1DB, Colors.brand]
  },
  [BEGIN]: {
    state: BEGIN,
    buttonValue: '立即抢购',
    buttonImg: pictures.seckillRunning,
    btnColor: Colors.color_D73C39,
    iconImg: pictures.seckillRedLightning,
    iconColor: [Colors.color_FF7070, Colors.color_f84C4C],
    imgTitle: '火热抢购中'
  }
}

const SECOND = 1000
const HOUR = 3600 * SECOND
const LONGEST_COUNTDOWN_HOURS = 72
const MOST_PRODUCTS = 8

/**
 * `now` is cut down to its full second. With a start at 5000, both 4000 and 4999 leave 1000, so
 * the text does not depend on where in the second it is drawn.
 */
const timeToStart = ({ currStartTime }: SecKillDefDetail, now: number) => currStartTime - (now - (now % SECOND))

function lookOf(data: SecKillDefDetail, now: number): SeckillLook & { isTicking?: boolean } {
  const left = timeToStart(data, now)
  // Zero belongs here: the second of the start still counts as before the sale.
  if (left >= 0) {
    const hours = Math.trunc(left / HOUR)
    // Whole hours are compared, so 72.5 hours give 72 and still count down, while 73 hours give
    // "3天后开抢".
    if (hours > LONGEST_COUNTDOWN_HOURS)
      return { ...copyWriter[NOTSTARTED], imgTitle: readable`${Math.trunc(hours / 24)}天后开抢` }
    return { ...(left ? countingDown(left) : copyWriter[NOTSTARTED]), isTicking: true }
  }
  // Stock is looked at before the end, so a campaign that is both sold out and over shows as sold
  // out.
  if (!(Number(data.remainStock) > 0)) return copyWriter[HASGONE]
  // The end second itself still belongs to the sale, and a null end becomes Infinity, which no
  // time passes.
  return copyWriter[now - (now % SECOND) > (data.currEndTime ?? Infinity) ? END : BEGIN]
}

const countingDown = (left: number): SeckillLook => ({
  ...copyWriter[NOTSTARTED],
  imgTitle: WidgetHandlerSecKill.formatDate(left),
  titleValue: '后开抢'
})

export type SeckillProductItem = NonNullable<ReturnType<typeof WidgetHandlerSecKill.handleSeckillProductData>>[number]

/** What the two seckill widgets show of their campaigns. `now` is the device's time. */
export class WidgetHandlerSecKill {
  /** The layout's name and picture take the place of the service's. */
  static getNewList(contentObj: SecKillView['contentObj'], list: SecKillDefDetail[]): SecKillDefDetail[] {
    // The spread order decides: keys of the layout's entry win, and a record without an entry is
    // copied unchanged.
    return list.map((record) => ({ ...record, ...contentObj[record.defId ?? ''] }))
  }

  static getSeckillDataList(data: SecKillDefDetail, now: number) {
    const { salePrice, seckillPrice } = data
    // MathUtil keeps float tails out, which would otherwise show in the price and lengthen the
    // string measured below.
    const straightCut = salePrice && seckillPrice ? MathUtil.subtract(salePrice, seckillPrice) : 0
    // Five characters or more need the smaller font: "500.9" gets 18, "1500" gets 22.
    return { straightCut, straightCutFont: String(straightCut).length > 4 ? 18 : 22, ...lookOf(data, now) }
  }

  /** The look at a tick of the countdown. At its end the campaign runs, whatever its stock was. */
  static getTickLook(data: SecKillDefDetail, now: number) {
    const left = timeToStart(data, now)
    // The last second already shows the running look, so the lowest countdown is 00:00:02.
    return left > SECOND ? countingDown(left) : copyWriter[BEGIN]
  }

  /** "72:30:01": a full minute is written with one second. */
  static formatDate(milliseconds: number) {
    const seconds = Math.trunc(milliseconds / SECOND)
    // 72.5 hours are 261000 seconds: 72 hours, 4350 minutes of which 30 remain, and 0 seconds
    // written as 01. Hours do not wrap at 24.
    return [Math.trunc(seconds / 3600), Math.trunc(seconds / 60) % 60, seconds % 60 || 1].map(pad2).join(':')
  }

  /** In tenths of the list price, rounded up: 7.5 for three quarters. */
  static _calculateDiscount(price: number, oriPrice?: number) {
    // 1499 of 1999 is 74.98 percent, rounded up to 75 and shown as 7.5. A missing or zero list
    // price has no discount, which also avoids a division by zero.
    return oriPrice ? Math.ceil(MathUtil.divide(MathUtil.multiply(price, 100), oriPrice)) / 10 : undefined
  }

  static _getUserTag(targetUserScope: number = targetUser.ALL) {
    return userTagStyleConf[targetUserScope]
  }

  static handleSeckillProductData(list?: SeckillModuleProduct[] | null) {
    // Undefined instead of an empty array lets the store tell "no products" from a list.
    if (!Array.isArray(list) || !list.length) return undefined
    // Cut to eight first, so `sort` runs from 1 to 8 at most.
    return list.slice(0, MOST_PRODUCTS).map((product, index) => ({
      skuId: product.skuId,
      sort: index + 1,
      limit: product.showStock === 1 ? product.allCount : undefined,
      campaignId: product.campaignId,
      imgUrl: product.imgUrl,
      oriPrice: product.originalPrice,
      name: product.productName,
      price: product.seckillPrice,
      discount: WidgetHandlerSecKill._calculateDiscount(product.seckillPrice, product.originalPrice),
      userTagObj: WidgetHandlerSecKill._getUserTag(product.targetUserScope)
    }))
  }
}
