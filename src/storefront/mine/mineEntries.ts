/*
 * Holds the entries of the order, after-sales and tools cards as plain data: picture, title,
 * statistic and what a press leads to. Lists that need no input are built once, when the module
 * loads; those that depend on the coupon number or on the service news are functions that build a
 * new array at each call. The press itself is carried out by iconJump, which reports categoryKey
 * and then follows jumpConfig. The picture table is imported as a type only, which checks the icon
 * names without loading the pictures from here.
 */
import { platformDetector } from '../../foundation/bridge/platformDetector'
import { orderStatusTypes } from '../../foundation/enums/OrderEnums'
import type { ActionInfo } from '../../foundation/types'
import { categoryConf } from '../../shell/statistics/categoryConf'
import type { _getOrderCard } from './entryIcons'

/** How an entry of the after-sales card marks its count. */
export const DOT_STYLE = { ONLY_DOT: 'only-dot', TEXT: 'text', NUMBER: 'number' } as const

/** One pressable entry of a card. */
export interface MineEntry {
  icon: keyof typeof _getOrderCard
  title: string
  /** The statistic of a press, and its value. */
  categoryKey: string
  /**
   * Sent along with categoryKey; iconJump sends null when it is absent.
   */
  pointEventParams?: object
  /**
   * Without it iconJump reports the press and goes nowhere, as with plusService, which carries
   * func instead.
   */
  jumpConfig?: ActionInfo
  /** What the page does instead of a jump. */
  func?: 'openPlusKefuModal'
  /**
   * The lists below keep such an entry, so leaving it out is up to the code that draws them.
   */
  hidden?: boolean
  /** The status of the orders that it counts. */
  type?: number
  /** A number beside the title of a link. */
  number?: number
  /** The number on the picture. */
  count?: number | '99+'
  dotStyle?: (typeof DOT_STYLE)[keyof typeof DOT_STYLE]
  /** What the mark says in place of the count. */
  countText?: string
}

/**
 * Fills the common fields; callers spread the result and add the optional ones, as in {
 * ...entry(...), hidden }.
 */
const entry = (icon: MineEntry['icon'], title: string, categoryKey: string, jumpConfig?: ActionInfo): MineEntry => ({
  icon,
  title,
  categoryKey,
  jumpConfig
})

/**
 * The index is not the place in the list: allOrder stands last in orderEntries but sends 0, and
 * the three before refund send 1, 2 and 3.
 */
const toOrders = (index: number) => ({ actionID: 102006, index, mark: 'me' })
/**
 * Read once as the module loads, and the functions below use this stored answer too.
 */
const isMiniProgram = platformDetector.platform === platformDetector.platformType.MINI

/**
 * These objects are shared by all who import the list, so a count written into one of them would
 * show up everywhere. The last entry has no type, as it stands for no single status.
 */
export const orderEntries: MineEntry[] = [
  {
    ...entry('forPayment', '待付款', categoryConf.CLICK_ME_ORDER_NOPAY, toOrders(1)),
    type: orderStatusTypes.ORDER_WAIT_PAY
  },
  {
    ...entry('toSendGoods', '待发货', categoryConf.CLICK_ME_ORDER_UNFILLED, toOrders(2)),
    type: orderStatusTypes.ORDER_WAIT_DELIVERY
  },
  {
    ...entry('receiving', '待收货', categoryConf.CLICK_ME_ORDER_DELIVERY, toOrders(3)),
    type: orderStatusTypes.ORDER_WAIT_CONFIRM
  },
  {
    ...entry('refund', '退款/售后', categoryConf.CLICK_ME_ORDER_REFUND, { actionID: 104000 }),
    type: orderStatusTypes.ORDER_REFUND_AFTER
  },
  entry('allOrder', '全部订单', categoryConf.CLICK_ME_ORDER_ALL, toOrders(0))
]

/**
 * The number is fixed into the array when it is built, so a new coupon number needs a new call.
 */
export const orderLinks = (couponNumber: number): MineEntry[] => [
  { ...entry('coupon', '优惠券', categoryConf.CLICK_ME_ORDER_COUPON, { actionID: 108002 }), number: couponNumber },
  entry('spellGroup', '拼团订单', categoryConf.CLICK_ME_ORDER_PINTUAN, { actionID: 101001 }),
  { ...entry('invoice', '发票管理', categoryConf.CLICK_ME_INVOICE, { actionID: 110000 }), hidden: isMiniProgram }
]

/**
 * The three differ only by index, which runs 0, 2, 3 here. It belongs to the jump, so adding or
 * moving an entry must not renumber the others.
 */
export const serviceLinks: MineEntry[] = [
  entry('serviceOrder', '服务订单', categoryConf.CLICK_ME_ALL_SERVICE_ORDER, { actionID: 116007, index: 0 }),
  entry('inService', '服务中', categoryConf.CLICK_ME_TO_BE_SERVED_ORDER, { actionID: 116007, index: 2 }),
  entry('serviceEvaluation', '服务评价', categoryConf.CLICK_ME_COMMENT_ORDER, { actionID: 116007, index: 3 })
]

/** How many things are new at the customer service. */
export interface ServiceNews {
  /**
   * An absent number is handed on as an absent count, not turned into 0.
   */
  myProductsNews?: number
  orderComplainsNews?: number
}

/**
 * The fourth entry is one of two, so the list has five entries either way. With offersOwnContact
 * it is plusService, which has a func and no jump; otherwise it is onlineService, which jumps like
 * the rest.
 */
export const serviceEntries = (news: ServiceNews, offersOwnContact: boolean): MineEntry[] => [
  {
    ...entry('myProduct', '我的产品', categoryConf.CLICK_ME_MYPRODUCT, { actionID: 116012 }),
    pointEventParams: { source: isMiniProgram ? 2 : 1 },
    count: news.myProductsNews,
    countText: '保修卡',
    dotStyle: DOT_STYLE.TEXT
  },
  entry('preIntall', '预约安装', categoryConf.CLICK_ME_PREINTALL, { actionID: 116008, index: 0 }),
  {
    ...entry('repair', '预约维修', categoryConf.CLICK_ME_REPAIR, { actionID: 116008, index: 1 }),
    count: news.orderComplainsNews
  },
  offersOwnContact
    ? { ...entry('plusService', '专属客服', categoryConf.CLICK_ME_PLUSSERVICE), func: 'openPlusKefuModal' }
    : entry('onlineService', '在线客服', categoryConf.CLICK_ME_ONLINESERVICE, { actionID: 125008, index: 0 }),
  entry('allService', '全部服务', categoryConf.CLICK_ME_ALLSERVICE, { actionID: 116001 })
]

/**
 * Off iOS the last entry is still in the list, marked as hidden.
 */
export const toolsList: MineEntry[] = [
  entry('wholeHousePurchase', '全屋套购', categoryConf.CLICK_ME_WHOLE_HOUSE_PURCHASE, {
    actionID: 102008,
    layoutId: 12078
  }),
  entry('productDescription', '产品说明', categoryConf.CLICK_ME_PRODUCT_DESCRIPTION, { actionID: 120007 }),
  entry('thirdParty', '第三方平台', categoryConf.CLICK_ME_THIRDPL, { actionID: 125005 }),
  entry('waterQuality', '水质数据馆', categoryConf.CLICK_ME_WATERDATA, { actionID: 125007 }),
  entry('nearDoor', '附近门店', categoryConf.CLICK_ME_STOREMANAGE, { actionID: 125001 }),
  entry('facetime', '家庭通话', categoryConf.CLICK_ME_HOMECALL, { actionID: 125003 }),
  entry('countDown', '倒数日', categoryConf.CLICK_ME_COUNTDOWN, { actionID: 108007 }),
  entry('messageBoard', '留言板', categoryConf.CLICK_ME_MSG_BOARD, { actionID: 125004 }),
  entry('sharedDevice', '共享设备', categoryConf.CLICK_ME_SHAREDEV, { actionID: 125002 }),
  entry('expandCenter', '推广中心', categoryConf.CLICK_ME_PROMOTION, { actionID: 111000 }),
  {
    ...entry('appleWidget', '苹果小组件', categoryConf.CLICK_ME_APPLEWIDGET, { actionID: 125006 }),
    hidden: !platformDetector.isIOS
  }
]
