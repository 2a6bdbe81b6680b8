/*
 * Keeps the shopper's spent coupons in one list per state and builds their cards. setSelectedTab
 * chooses the state, and each page that arrives afterwards goes through concatList into the list
 * of that state. The selected key is therefore shared by all steps: a page must be handed over
 * while its own tab is still selected. The base class turns records into cards through cardOf and
 * remembers them for the links.
 */
import { couponStatus, linkType } from '../../foundation/enums/CouponEnums'
import type { ActionInfo } from '../../foundation/types'
import { pictures } from '../../settings'
import type { CouponLinkRecord, CouponPage, CouponRecord, CouponViewItem } from './couponRecords'
import { audienceTags, cardFace } from './couponTexts'
import {
  HeldCouponHandler,
  heldDetails,
  isForAllGoods,
  isUnlimited,
  isUnused,
  productListLink
} from './HeldCouponHandler'

const { COUPON_UNUSE, COUPON_USE, COUPON_OVERDUE } = couponStatus

const stateTabs = [
  { key: COUPON_USE, desc: '已使用' },
  { key: COUPON_OVERDUE, desc: '已过期' }
]

/**
 * A state without an entry gives an empty couponTag in cardOf.
 */
const stamps: Record<number, string> = { [COUPON_USE]: pictures.couponUsed, [COUPON_OVERDUE]: pictures.couponExpired }

const greyTags = { newcomer: pictures.couponNewcomerGrey, member: pictures.couponMemberGrey }

/** The history: coupons that were used or have expired. */
export class CouponHandler extends HeldCouponHandler {
  readonly uiObj = {
    /** The key is a state; the one at the start has no tab. */
    tabListObj: { selectedKey: COUPON_UNUSE as number, list: stateTabs },
    showExchangeBox: true,
    currentList: [] as CouponViewItem[]
  }
  /** The cards so far, by state. */
  readonly couponListObj: Record<number, CouponViewItem[]> = { [COUPON_USE]: [], [COUPON_OVERDUE]: [] }
  nowPage?: number

  getTabList() {
    return this.uiObj.tabListObj
  }

  /**
   * An index without a tab changes nothing and yields an undefined key and list. A valid one also
   * hides the exchange box, which no later selection brings back.
   */
  setSelectedTab(index = 0) {
    const state = stateTabs[index]?.key
    if (state !== undefined) {
      this.uiObj.tabListObj.selectedKey = state
      this.uiObj.showExchangeBox = false
    }
    const currentList = state === undefined ? undefined : this.couponListObj[state]
    return { showExchangeBox: this.uiObj.showExchangeBox, selectedKey: state, currentList }
  }

  getCurrCouponList(page?: CouponPage | null, onlyNew = false) {
    if (!page) return []
    // This runs even when only the new cards are wanted, since it also brings uiObj.currentList up
    // to date.
    const cards = this.concatList(page)
    return onlyNew ? cards : this.uiObj.currentList
  }

  concatList(page: CouponPage) {
    this.nowPage = page.nowPage
    const cards = this.handleCouponList(page)
    const earlier = this.couponListObj[this.uiObj.tabListObj.selectedKey]
    // Page 1 starts the list afresh, so a refresh doesn't double the cards; later pages are
    // appended, 10 cards and 10 more making 20. If the selected state has no list, the cards are
    // only returned.
    if (earlier) this.keep(page.nowPage === 1 ? cards : [...earlier, ...cards])
    return cards
  }

  cardsOfPage(page: CouponPage) {
    return this.getCurrCouponList(page, true)
  }

  override resetList() {
    this.keep([])
  }

  /**
   * Both places must refer to the same array, or the tab and the current list would drift apart.
   */
  private keep(cards: CouponViewItem[]) {
    this.couponListObj[this.uiObj.tabListObj.selectedKey] = cards
    this.uiObj.currentList = cards
  }

  protected cardOf(coupon: CouponRecord): CouponViewItem {
    return {
      ...cardFace(coupon, { isSpent: !isUnused(coupon) }),
      ...heldDetails(coupon),
      ...audienceTags(coupon, greyTags),
      couponTag: stamps[coupon.status ?? COUPON_UNUSE] ?? '',
      countDown: isUnused(coupon) && isUnlimited(coupon),
      hasUsed: true
    }
  }

  protected goodsLinkOf(coupon: CouponLinkRecord): ActionInfo {
    return isForAllGoods(coupon) ? { actionID: linkType.LINK_TO_CATEGORY } : productListLink(coupon)
  }
}
