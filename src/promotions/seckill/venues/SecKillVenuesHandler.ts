/*
 * Turns the service's slots and products into what the venue page draws, and keeps the results on
 * the instance. `getVenueObj` comes first: it stores each slot's header, where `getVenueList`
 * looks up the status if the caller gives none. Wording and colours come from the tables here,
 * chosen by status, audience and stock. `resetData` empties all three results before a fresh
 * start.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { readable } from '../../../foundation/util/unreadable'
import { pictures } from '../../../settings'
import { userTag } from '../tables'

/**
 * Not the numbers of `actStatus`: BEGIN is 2 here and 1 there, so the two must not be mixed.
 */
export const SecKillVenuesStatus = { NO_BEGIN: 1, BEGIN: 2, END: 4 } as const
export const SecKillGoodsCrowd = userTag

/** One time slot, as the service sends it. */
export interface SecKillVenueCluster {
  clusterId: number
  /** Both are texts for the tab. */
  beginTime: string
  clusterStatusName: string
  /** One of SecKillVenuesStatus. */
  status: number
  beginTimeStamp: number
  endTimeStamp: number
  nowTimeStamp: number
}

export interface SecKillVenueProduct {
  campaignId: number
  skuId: number
  productName?: string
  sellPoint?: string
  imgUrl?: string
  seckillPrice: number
  originalPrice?: number
  /** The pieces that are left. */
  productCount?: number
  /** The share that is sold, 0 to 100. */
  seckillPercentage?: number
  interestNum?: number
  /** One of SecKillGoodsCrowd. */
  targetUserScope?: number
}

export type VenueTab = Pick<SecKillVenueCluster, 'beginTime' | 'clusterStatusName' | 'clusterId'>

/**
 * Without the tab's fields, `clusterId` among them: a header is known only by its key in the
 * record.
 */
export interface SlotHeader extends Omit<SecKillVenueCluster, keyof VenueTab> {
  countDownDes: string
}

interface VenueButton {
  text?: string
  textColor?: string
  bgImg?: string
  priceColor?: string
}

export interface VenueUserTag {
  text?: string
  /** From left to right. */
  bgColor?: string[]
  textColor?: string
  icon?: string
}

export interface SecKillVenueRow extends Omit<SecKillVenueProduct, 'productCount' | 'interestNum' | 'targetUserScope'> {
  interestDesc: string
  isSoldOut: boolean
  userTagObj: VenueUserTag
  btnObj: VenueButton
}

/**
 * `ZODA` has no text, because it is laid over the button of a status and keeps that button's
 * wording.
 */
const SecKillGoodsBtnStyleConf = {
  NO_BEGIN: { text: '去看看', textColor: Colors.color_D73C39, bgImg: pictures.venueButtonWaiting },
  BEGIN: { text: '立即抢购', textColor: Colors.color_D73C39, bgImg: pictures.seckillRunning },
  ZODA: { textColor: Colors.color_5C4129, bgImg: pictures.venueButtonMember, priceColor: Colors.color_F1C8AF },
  SELL_OUT: { text: '已售罄', textColor: Colors.color_C8C8C8, bgImg: pictures.seckillEnded }
}

export const userTagStyleConf: Record<number, VenueUserTag | undefined> = {
  [userTag.NEW_USER]: {
    text: '新人专享',
    bgColor: ['#FF7070', '#F84C4C'],
    textColor: Colors.white,
    icon: pictures.venueTagNewcomer
  },
  [userTag.MEMBER]: {
    text: 'PLUS专享',
    bgColor: ['#3A3C3F', '#242527'],
    textColor: Colors.color_F1C8AF,
    icon: pictures.venueTagMember
  }
}

const { NO_BEGIN, BEGIN, END } = SecKillVenuesStatus

/**
 * An ended slot has no entry, and so gets an empty text.
 */
const countDownTexts: Record<number, string | undefined> = { [NO_BEGIN]: '离本场开始', [BEGIN]: '离本场结束' }

const buttonsByStatus: Record<number, VenueButton | undefined> = {
  [NO_BEGIN]: SecKillGoodsBtnStyleConf.NO_BEGIN,
  [BEGIN]: SecKillGoodsBtnStyleConf.BEGIN,
  [END]: SecKillGoodsBtnStyleConf.NO_BEGIN
}

/** Turns a venue's slots into tabs and headers, and a slot's products into rows. */
export class SecKillVenuesHandler {
  venueTimeTabObj: VenueTab[] = []
  /** The header of each slot, and its rows: both by `clusterId`. */
  venueTimeListHeaderObj: Record<number, SlotHeader | undefined> = {}
  venueListObj: Record<number, SecKillVenueRow[] | undefined> = {}

  /**
   * Tabs are appended while headers are overwritten by `clusterId`. Sending the same two slots
   * twice without `resetData` gives four tabs but still two headers. An empty reply answers
   * undefined and changes nothing.
   */
  getVenueObj(slots: SecKillVenueCluster[] | null | undefined) {
    if (!Array.isArray(slots) || slots.length === 0) return undefined
    for (const { clusterId, beginTime, clusterStatusName, ...header } of slots) {
      const countDownDes = countDownTexts[header.status] ?? ''
      // A new array each time, so a list handed out earlier does not grow.
      this.venueTimeTabObj = [...this.venueTimeTabObj, { beginTime, clusterStatusName, clusterId }]
      this.venueTimeListHeaderObj[clusterId] = { ...header, countDownDes }
    }
    return this.venueTimeTabObj
  }

  /**
   * A `clusterId` of 0 counts as missing. Without products the answer is undefined, and rows
   * stored earlier for the slot stay.
   */
  getVenueList(products: SecKillVenueProduct[] | null | undefined, clusterId?: number, status?: number) {
    if (!Array.isArray(products) || products.length === 0 || !clusterId) return undefined
    // A status of 0 also falls back to the slot's header. If that is missing too, `_getBtnObj`
    // takes the slot as begun.
    const slotStatus = status || this._getVenueObjById(clusterId)?.status
    // The three raw fields are taken out here and reach the row only as text, flag, tag and
    // button. An unknown `productCount` does not count as sold out.
    const rows = products.map(({ productCount, interestNum, targetUserScope, ...shown }) => ({
      ...shown,
      interestDesc: readable`${interestNum ?? 0}人感兴趣`,
      isSoldOut: productCount === 0,
      userTagObj: this._getUserTagObj(targetUserScope),
      btnObj: this._getBtnObj(slotStatus, targetUserScope, productCount === 0)
    }))
    // Replaces the slot's rows and does not add to them.
    this.venueListObj[clusterId] = rows
    return rows
  }

  _getVenueObjById(clusterId?: number) {
    return clusterId ? this.venueTimeListHeaderObj[clusterId] : undefined
  }

  _getUserTagObj(crowd: number = userTag.ALL_USER) {
    // Everyone, and an unknown audience, gets an empty tag, so a row can read its fields without a
    // check.
    return userTagStyleConf[crowd] ?? {}
  }

  _getBtnObj(status: number = BEGIN, crowd: number = userTag.ALL_USER, isSoldOut = false): VenueButton {
    // Sold out comes before status and audience, so members see the same button here as others.
    if (isSoldOut) return SecKillGoodsBtnStyleConf.SELL_OUT
    // The later spread wins. For status 2 and audience 3 the text stays '立即抢购', while text colour
    // and picture become the members' and a price colour is added. An unknown status gives a
    // button without text.
    return { ...buttonsByStatus[status], ...(crowd === userTag.MEMBER && SecKillGoodsBtnStyleConf.ZODA) }
  }

  /**
   * Assigns new containers and does not empty the old ones, so lists already handed out stay
   * whole.
   */
  resetData() {
    this.venueTimeTabObj = []
    this.venueTimeListHeaderObj = {}
    this.venueListObj = {}
  }
}
