/*
 * Holds the latest reply about a campaign in two shapes, `uiObj` for drawing and `logicObj` for
 * ordering. `getUIObj` fills both and works out the status of the sale; `getButtonObj` then
 * combines that status with the stored reply and the shopper's identity. The description pictures
 * arrive separately through `getSecKillListTab`. `getUIObj` has to come before `getButtonObj`,
 * which throws without a campaign, and a new reply changes the button after another call of
 * `getButtonObj`.
 */
import type { PurchaseItem } from '../../../checkout/purchase'
import { productDescContentType } from '../../../foundation/enums/ProductEnums'
import type { DescriptionTab } from '../../../product/records'
import { actStatus, buttonType, secKillTabType, userTag } from '../tables'
import type { SecKillCampaign, SecKillProduct } from './records'

export interface SecKillButton {
  /** One of buttonType. */
  type?: number
  disabled: boolean
  text?: string
  /** A tag over the button. */
  subText?: string
  /** Toasted at every press. */
  hint?: string
  /** A strip above the bar. */
  tips?: string
  hasPay: boolean
  qualificationExpiredTime?: number
  currentTime?: number
}

export interface SecKillTab extends DescriptionTab {
  key: number
  select: boolean
}

export interface ShopperIdentity {
  isNewUser: boolean
  /** Undefined where it can't be known: a press on the button then asks again. */
  isMember?: boolean
}

export interface SecKillUiObj {
  campaignObj: Partial<Pick<SecKillCampaign, 'campaignId' | 'campaignName' | 'interestNum'>> & {
    actStatus?: number
    targetUserTag?: { type: number; text: string }
    /** Another round has been before: the wait for this one is counted down. */
    showBeginTime: boolean
  }
  product: SecKillProduct
  buttonObj: SecKillButton
  /**
   * The order matters: `getUIObj`, `getSecKillListTab` and `getRuleTabObj` find the tabs by
   * position.
   */
  secKillListTab: [pictures: SecKillTab, rules: SecKillTab]
  shareObj: { title?: string; desc?: string; img?: string } & Pick<SecKillProduct, 'price' | 'originalPrice'>
}

export interface SecKillLogicObj {
  campaignObj: Partial<
    Omit<SecKillCampaign, 'campaignName' | 'commodity' | 'interestNum' | 'rules' | 'shareInfo' | 'targetUserScope'>
  > & { actStatus?: number }
  orderObj?: PurchaseItem & Pick<SecKillCampaign, 'orderCode'>
}

/**
 * The base under every button: whatever an entry of the table leaves out stays disabled and
 * without a payment countdown.
 */
const NO_BUTTON: SecKillButton = { disabled: true, hasPay: false }

/**
 * WILL_BEGIN, SELLOUT and END don't mention `disabled` and so keep the base's true. ONLY_NEW is
 * enabled although it sells nothing, so that its press still reaches the page, which may sign the
 * shopper in and look at the identity again.
 */
const buttons: Record<number, Partial<SecKillButton>> = {
  [buttonType.ONLY_NEW]: { text: '立即抢购', hint: '仅限新用户参与，请看看其他商品～', disabled: false },
  [buttonType.ONLY_MEMBER]: { text: '开通PLUS会员', subText: '仅PLUS会员专享，开通立即抢购', disabled: false },
  [buttonType.WILL_BEGIN]: { text: '即将开抢', hint: '活动预热,敬请期待' },
  [buttonType.BUY]: { text: '立即抢购', disabled: false },
  [buttonType.SELLOUT]: { text: '已售罄' },
  [buttonType.UN_PAY]: { text: '待付款', tips: '秒杀资格只保留5分钟，请尽快完成支付', disabled: false, hasPay: true },
  [buttonType.END]: { text: '秒杀已结束' }
}

/**
 * Scopes without an entry get no tag.
 */
const tagTexts: Record<number, string | undefined> = { [userTag.NEW_USER]: '新人专享', [userTag.MEMBER]: '会员专享' }

function typeDuringSale({ commodity, hasSubmitQualification }: SecKillCampaign) {
  const isHeld = hasSubmitQualification === 1 || hasSubmitQualification === 2
  // A missing stock becomes NaN, which fails both comparisons below: the type is then UN_PAY for a
  // held qualification and undefined otherwise.
  const stock = Number(commodity?.stock)
  // Comes before the qualification: with a stock of 0, even a shopper who holds one sees SELLOUT.
  if (stock <= 0) return buttonType.SELLOUT
  if (isHeld) return buttonType.UN_PAY
  return stock > 0 ? buttonType.BUY : undefined
}

/** Whom the campaign is for comes before its time. */
function typeOf(campaign: SecKillCampaign, status: number | undefined, { isNewUser, isMember }: ShopperIdentity) {
  if (campaign.targetUserScope === userTag.NEW_USER && !isNewUser) return buttonType.ONLY_NEW
  // Compares with false on purpose: an unknown membership passes, and the button goes by time and
  // stock until a press settles the question.
  if (campaign.targetUserScope === userTag.MEMBER && isMember === false) return buttonType.ONLY_MEMBER
  if (status === actStatus.NO_BEGIN) return buttonType.WILL_BEGIN
  if (status === actStatus.BEGIN) return typeDuringSale(campaign)
  // Without a known status there is no type either, and the button stays disabled.
  return status === actStatus.END ? buttonType.END : undefined
}

/** Turns a seckill campaign into what its product page draws, and decides the buy button. */
export class SecKillDetailHandler {
  activityData?: SecKillCampaign
  logicObj: SecKillLogicObj = { campaignObj: {} }
  /** Replaced at every change, so that a store can observe it. */
  uiObj: SecKillUiObj = {
    campaignObj: { actStatus: actStatus.END, showBeginTime: false },
    product: {},
    buttonObj: NO_BUTTON,
    secKillListTab: [
      {
        key: secKillTabType.SECKILL_DETAIL,
        tabName: '商品详情',
        select: true,
        imgs: [],
        contentType: productDescContentType.PICTURE
      },
      {
        key: secKillTabType.SECKILL_STRATEGY,
        tabName: '秒杀攻略',
        select: false,
        list: [],
        contentType: productDescContentType.TEXT
      }
    ],
    shareObj: {}
  }

  /** The button stays as it was until `getButtonObj`. */
  getUIObj(campaign?: SecKillCampaign | null) {
    // An empty reply leaves the former state untouched.
    if (!campaign) return undefined
    // The fields named here are shown or handled one by one; `facts` is the remainder, which goes
    // whole into `logicObj`.
    const { campaignName, commodity, interestNum, rules, shareInfo, targetUserScope, ...facts } = campaign
    const { campaignId, instanceId, orderCode, currentTime, beginTime, startTime, endTime } = facts
    const status = this.getActivityStatus(currentTime, startTime, endTime)
    const [picturesTab, rulesTab] = this.uiObj.secKillListTab
    this.activityData = campaign
    // Without a `skuId` there is no order object, and the page's settlement then has an empty
    // purchase list.
    this.logicObj = {
      campaignObj: { ...facts, actStatus: status },
      orderObj: commodity?.skuId
        ? { skuId: commodity.skuId, quantity: 1, campaignId, instanceId, orderCode }
        : undefined
    }
    // The old state is spread first, so whatever `productAndShare` leaves out keeps its former
    // value, as does the button. `showBeginTime` asks for an earlier round: with a start at 100
    // and the time at 50, a `beginTime` of 10 gives true, while 100 or a missing one, taken as
    // Infinity, gives false.
    this.uiObj = {
      ...this.uiObj,
      ...this.productAndShare(commodity, shareInfo),
      secKillListTab: [picturesTab, { ...rulesTab, list: Array.isArray(rules) ? rules : [] }],
      campaignObj: {
        ...{ campaignName, campaignId, interestNum },
        actStatus: status,
        targetUserTag: this.getTargetUserTag(targetUserScope),
        showBeginTime: status === actStatus.NO_BEGIN && (beginTime ?? Infinity) < Number(startTime)
      }
    }
    return this.uiObj
  }

  getButtonObj({
    activityData = this.activityData,
    ...identity
  }: ShopperIdentity & { activityData?: SecKillCampaign }) {
    if (!activityData) throw '活动数据出错'
    const { qualificationExpiredTime, currentTime } = activityData
    // The status is the one stored by the last `getUIObj`, even if another `activityData` is
    // passed in.
    const type = typeOf(activityData, this.logicObj.campaignObj.actStatus, identity)
    // `-1` replaces an undefined type in the lookup; where the table has no entry, the spread adds
    // nothing and NO_BUTTON holds.
    const buttonObj = { ...NO_BUTTON, ...buttons[type ?? -1], type, qualificationExpiredTime, currentTime }
    this.uiObj = { ...this.uiObj, buttonObj }
    return buttonObj
  }

  /** Both ends belong to the sale. */
  getActivityStatus(currentTime?: number, startTime?: number, endTime?: number | null) {
    // A missing `endTime` means a sale without end. A missing current time becomes NaN, fails
    // every comparison and gives undefined. With a sale from 100 to 200, 99 is NO_BEGIN, 100 and
    // 200 are BEGIN, and 201 is END.
    const [now, start, end] = [currentTime ?? NaN, startTime ?? NaN, endTime ?? Infinity]
    if (now < start) return actStatus.NO_BEGIN
    if (start <= now && now <= end) return actStatus.BEGIN
    return now > end ? actStatus.END : undefined
  }

  getTargetUserTag(type: number = userTag.ALL_USER) {
    const text = tagTexts[type]
    return text ? { type, text } : undefined
  }

  /**
   * Replaces the pictures and keeps the rules, just as `getUIObj` replaces the rules and keeps the
   * pictures. The two replies may therefore arrive in either order.
   */
  getSecKillListTab(imgs: string[]) {
    const [picturesTab, rulesTab] = this.uiObj.secKillListTab
    this.uiObj = { ...this.uiObj, secKillListTab: [{ ...picturesTab, imgs }, rulesTab] }
    return this.uiObj.secKillListTab
  }

  /**
   * These getters read at the time of the call. Since the state objects are replaced and not
   * changed, a result kept from earlier doesn't follow later replies.
   */
  getShareObj = () => this.uiObj.shareObj
  getLogicObj = () => this.logicObj
  getOrderObj = () => this.logicObj.orderObj
  getCampaignObj = () => this.logicObj.campaignObj
  getRuleTabObj = () => this.uiObj.secKillListTab[1].list

  /** A product without pictures changes neither. */
  private productAndShare(product: SecKillCampaign['commodity'], share: SecKillCampaign['shareInfo']) {
    if (!product?.imgList?.length) return {}
    // Without share data the result has no `shareObj` key at all, so the earlier one stays, along
    // with the prices it was made with.
    if (!share) return { product }
    const { price, originalPrice } = product
    return {
      product,
      shareObj: { title: share.shareTitle, desc: share.shareDesc, img: share.shareImg, price, originalPrice }
    }
  }
}
