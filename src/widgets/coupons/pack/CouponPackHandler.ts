/*
 * Turns the service's answers about a coupon pack into what the widget draws and what is kept of a
 * claimed pack. setInitLogicObj has to come first, since coupons are matched against the
 * configured items and those without a match drop out. Then a fresh reply or a stored copy fills
 * storeList, and updateCouponPackUI writes the held counts into it. The requests themselves are
 * made by CouponPackWidgetStore.
 */
import { splitAmount, thresholdText } from '../../../coupons/records/couponTexts'
import { couponType } from '../../../foundation/enums/CouponEnums'
import { sameId } from '../../../foundation/util/ids'
import type { CouponPackView } from '../../../layout/model/viewModels'
import { pictures } from '../../../settings'
import type { HeldCoupons } from '../heldCoupons'
import type { CouponPackInfoReply, PackCouponDefinition } from '../packInfo'

interface CouponFace {
  /** The key of the item that configures the coupon and has its link. */
  key: number
  couponId: number
  leftCouponAmount: string
  rightCouponAmount: string
  couponName?: string
}

export interface CouponPackCoupon extends CouponFace {
  /** A seal. */
  statusImg: string
  canPress: boolean
}

interface StoredCoupon extends CouponFace {
  /** How many the user holds; empty until that is known. */
  status: number | ''
}

export interface CouponPackStoredInfo {
  couponDefList: StoredCoupon[]
  ruleList: string[]
}

/**
 * An unknown count converts to 0, so it is as little held as 0 or -1.
 */
const isHeld = ({ status }: StoredCoupon) => Number(status) > 0

function faceOf({ couponAmount, satisfyAmount, type, couponName }: PackCouponDefinition) {
  const { integer, decimals = '' } = splitAmount(couponAmount)
  return {
    leftCouponAmount: integer,
    rightCouponAmount: decimals,
    couponName: sameId(type, couponType.COUPON_DELIVERY_FEE) ? couponName : thresholdText({ satisfyAmount })
  }
}

/** The coupons of one pack widget, always in the order of its configuration. */
export class CouponPackHandler {
  static readonly _statusImg = { COMMON: '', RECEIVED: pictures.couponReceived, DONE: pictures.couponSoldOut }

  private items: CouponPackView['itemList'] = []
  private couponPackId?: number
  private storeList: StoredCoupon[] = []
  private ruleList: string[] = []

  setInitLogicObj(itemList?: CouponPackView['itemList'], couponPackId?: number) {
    // An incomplete configuration, also an id of 0, leaves the former one in force.
    if (!itemList || !couponPackId) return
    this.items = itemList
    this.couponPackId = couponPackId
  }

  /**
   * The key says nothing of the page, so widgets with the same pack share one stored copy.
   */
  getCurrentCouponPackKey() {
    return `couponPack_${this.couponPackId}`
  }

  getConfigurationCouponList() {
    return this.items.map(({ couponId }) => couponId).join(',')
  }

  /** The ids of the coupons that are shown. */
  getCouponReceivedParams() {
    return [...new Set(this.storeList.map(({ couponId }) => couponId))].join(',') || null
  }

  getCouponPackUiObj(reply?: CouponPackInfoReply | null) {
    const { couponDefList, hasRecived, ruleList } = reply ?? {}
    // Without a list or the claimed flag there is nothing to draw, and the former lists stay.
    if (!Array.isArray(couponDefList) || hasRecived == null) return null
    // Going through the items, not the reply, gives the configured order. An item without a
    // definition yields nothing.
    const faces = this.items.flatMap(({ key, couponId }) =>
      couponDefList
        .filter((definition) => sameId(definition?.couponDefId, couponId))
        .map((definition) => ({ key, couponId, ...faceOf(definition) }))
    )
    this.storeList = faces.map((face) => ({ ...face, status: '' }))
    this.ruleList = ruleList ?? []
    return {
      coupons: faces.map((face): CouponPackCoupon => ({ ...face, statusImg: '', canPress: true })),
      ruleList: this.ruleList,
      hasReceived: hasRecived,
      storeInfo: hasRecived ? this.copy() : null
    }
  }

  getStoreCouponPackUiObj(stored?: CouponPackStoredInfo | null) {
    if (!Array.isArray(stored?.couponDefList)) return null
    this.storeList = this.configured(stored.couponDefList)
    this.ruleList = stored.ruleList
    return { coupons: this.getNeedShowCoupons(this.storeList), ruleList: this.ruleList, hasReceived: true }
  }

  /**
   * Only a coupon with a positive count can be pressed, so one whose count is still unknown is
   * drawn but disabled.
   */
  getNeedShowCoupons(list: StoredCoupon[]): CouponPackCoupon[] {
    const { COMMON, RECEIVED, DONE } = CouponPackHandler._statusImg
    return this.configured(list).map((coupon) => {
      const { status, ...face } = coupon
      const missing = status === 0 ? DONE : COMMON
      return { ...face, statusImg: isHeld(coupon) ? RECEIVED : missing, canPress: isHeld(coupon) }
    })
  }

  /** The coupons to draw, if the user holds every one of them. */
  checkCouponsStatus(list?: StoredCoupon[]) {
    // `every` is true of an empty list, so a stored copy that matches no item gives [] and not
    // null. That is why the claim tests the length.
    return list && this.configured(list).every(isHeld) ? this.getNeedShowCoupons(list) : null
  }

  updateCouponPackUI(held?: HeldCoupons | null) {
    if (!held) return null
    // An id that the answer lacks keeps its count: { 7: 2 } sets coupon 7 to 2 and leaves coupon 8
    // as it was.
    this.storeList = this.storeList.map((coupon) => ({ ...coupon, status: held[coupon.couponId] ?? coupon.status }))
    return { coupons: this.getNeedShowCoupons(this.storeList), storeInfo: this.copy() }
  }

  /** A stored copy may come from a widget of another page, whose keys open nothing here. */
  private configured(list: StoredCoupon[]) {
    return this.items.flatMap(({ key, couponId }) => {
      const coupon = list.find((one) => sameId(one.couponId, couponId))
      return coupon ? { ...coupon, key } : []
    })
  }

  private copy(): CouponPackStoredInfo {
    // A deep copy, so the stored pack shares no objects with this handler.
    return structuredClone({ couponDefList: this.storeList, ruleList: this.ruleList })
  }
}
