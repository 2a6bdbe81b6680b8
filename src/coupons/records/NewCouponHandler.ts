/*
 * Turns the coupons a shopper can still use into cards, filtered by type and put in an order, and
 * decides where a card's button leads. The chosen tabs live as indexes in `uiObj.tabListObj`; each
 * change writes them there and answers the query for the next request. The reply comes back
 * through `getCurrCouponList`, which first moves the shared service time on, because `cardOf`
 * measures the end times against it.
 */
import { linkType } from '../../foundation/enums/CouponEnums'
import type { ActionInfo } from '../../foundation/types'
import { pictures } from '../../settings'
import type { CouponLinkRecord, CouponPage, CouponRecord, CouponViewItem } from './couponRecords'
import { cardFace, endsWithinADay, hasThreshold, largeTagOf, thresholdText } from './couponTexts'
import {
  HeldCouponHandler,
  heldDetails,
  isForAllGoods,
  isGift,
  isUnlimited,
  isUnused,
  productListLink
} from './HeldCouponHandler'

/** The keys are the service's codes. */
const typeList = [
  { key: 11, desc: '全部' },
  { key: 1106, desc: '满减券' },
  { key: 1104, desc: '直减券' },
  { key: 1112, desc: '赠品券' },
  { key: 1107, desc: '运费券' }
]

const sortType = [
  { key: 1, tag: '最近新到', type: 'common' },
  { key: 2, tag: '即将过期', type: 'common' },
  { key: 3, tag: '金额大小', type: 'common' }
]

export const tabKinds = { TYPE: 1, SORT: 2 } as const

type CouponQuery = { couponType?: number; sortType?: number }

export interface CouponSelection {
  selectedKey: [type: number, sort: number]
  params: CouponQuery
}

/**
 * A list holding just -1 counts here too, though such a coupon is for all goods, so `giftLink` and
 * `cardOf` also ask `isForAllGoods`.
 */
const excludesGoods = ({ excludeTargetId }: CouponRecord) => Boolean(excludeTargetId?.length)

function giftLink(coupon: CouponLinkRecord): ActionInfo {
  if (isForAllGoods(coupon)) return { actionID: linkType.LINK_TO_HOME_PAGE }
  const listsExcluded = excludesGoods(coupon)
  // Exclusions win over targets: with `excludeTargetId` [101, 102] the page lists those two under
  // a title with '不', with `targetSkuId` [5, 6] alone it lists 5 and 6 without it.
  return {
    actionID: linkType.LINK_TO_PRODUCTLIST,
    couponId: coupon.couponId,
    skuId: listsExcluded ? coupon.excludeTargetId : coupon.targetSkuId,
    title: `以下商品下单时${listsExcluded ? '不' : ''}可使用该赠品券兑换赠品`,
    headerName: '赠品券'
  }
}

/** The coupons that the shopper can still use, by type and in an order. */
export class NewCouponHandler extends HeldCouponHandler {
  /**
   * These are the keys at index 0 of both lists, and must match the indexes that `uiObj` starts
   * with.
   */
  readonly logicObj: { serviceTime?: number; requestParams: CouponQuery } = {
    requestParams: { couponType: 11, sortType: 1 }
  }
  readonly uiObj = { tabListObj: { selectedCouponArr: [0, 0], selectedSortArr: [0, 0], typeList, sortType } }

  /**
   * Takes indexes, not keys: `[1, 0]` selects 1106. An absent argument keeps the present index.
   * The answer is a clone, so a caller that changes it leaves the handler's state alone.
   */
  setInitSelectedKey(type?: number[], sort?: number[]) {
    const [typeIndex, sortIndex] = this.selectedKey
    this.logicObj.requestParams = this.resetSelectedKey([type?.[0] ?? typeIndex, sort?.[0] ?? sortIndex]).params
    return structuredClone({ requestParams: this.logicObj.requestParams, tabList: this.uiObj.tabListObj })
  }

  /** Answers nothing when nothing changes. Another type starts with the first order. */
  changeSelectedTab(index = 0, kind: number) {
    const [typeIndex, sortIndex] = this.selectedKey
    // Looking the index up turns away one beyond the list: with five types, index 5 answers
    // nothing.
    if (kind === tabKinds.TYPE && typeList[index] && index !== typeIndex) return this.resetSelectedKey([index, 0])
    if (kind === tabKinds.SORT && sortType[index] && index !== sortIndex)
      return this.resetSelectedKey([typeIndex, index])
    return undefined
  }

  resetSelectedKey([type, sort]: CouponSelection['selectedKey'] = [0, 0]): CouponSelection {
    // Assigned into the object, so that `typeList` and `sortType` stay beside the new indexes.
    Object.assign(this.uiObj.tabListObj, { selectedCouponArr: [type, 0], selectedSortArr: [sort, 0] })
    return { selectedKey: [type, sort], params: { couponType: typeList[type]?.key, sortType: sortType[sort]?.key } }
  }

  getCurrCouponList(page?: CouponPage | null, serviceTime?: number) {
    if (!page) return []
    // The lists of all tabs share the handler, and their replies may overtake each other.
    if (serviceTime) this.logicObj.serviceTime = Math.max(serviceTime, this.logicObj.serviceTime ?? 0)
    return this.handleCouponList(page)
  }

  cardsOfPage(page: CouponPage, serviceTime?: number) {
    return this.getCurrCouponList(page, serviceTime)
  }

  private get selectedKey(): CouponSelection['selectedKey'] {
    const { selectedCouponArr, selectedSortArr } = this.uiObj.tabListObj
    return [selectedCouponArr[0] ?? 0, selectedSortArr[0] ?? 0]
  }

  protected cardOf(coupon: CouponRecord): CouponViewItem {
    // Until a service time is known this is false, as the comparison runs on NaN.
    const endsSoon = endsWithinADay(coupon, this.logicObj.serviceTime)
    // Later keys win: `amountRules` replaces the one from `cardFace`, so a gift without a
    // threshold reads '任意金额可用' and not '无金额门槛'.
    return {
      ...cardFace(coupon),
      ...heldDetails(coupon),
      cmpnId: coupon.cmpnId,
      amountRules: isGift(coupon) && !hasThreshold(coupon) ? '任意金额可用' : thresholdText(coupon),
      largeTag: largeTagOf(coupon),
      couponTag: endsSoon ? pictures.couponEndsSoon : '',
      countDown: isUnused(coupon) && (endsSoon || isUnlimited(coupon)),
      btnDesc: isGift(coupon) && excludesGoods(coupon) && !isForAllGoods(coupon) ? '查看' : '使用'
    }
  }

  protected goodsLinkOf(coupon: CouponLinkRecord): ActionInfo {
    const { targetSkuId } = coupon
    // Comes before the gift check, so a gift for one SKU opens that product even when it also has
    // exclusions.
    if (targetSkuId?.length === 1) return { actionID: linkType.LINK_TO_DETAILS_PAGE, skuId: targetSkuId[0] }
    if (isGift(coupon)) return giftLink(coupon)
    return excludesGoods(coupon) ? { actionID: linkType.LINK_TO_HOME_PAGE } : productListLink(coupon)
  }
}
