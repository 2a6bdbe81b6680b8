/*
 * Words the terms of service of a product for its card, the popup behind the card and the delivery
 * address. The terms choose one of two constant suppliers, whose texts are then mapped into the
 * shapes the page draws. Freight and price protection are worked out from the terms themselves and
 * added to the supplier's texts. The handler keeps no state, so its methods can be called in any
 * order.
 */
import { serverNow } from '../../foundation/util/serverNow'
import { TimeFormatUtil } from '../../foundation/util/TimeFormatUtil'
import { readable } from '../../foundation/util/unreadable'
import { pictures } from '../../settings'
import type { ServiceTerms } from '../records'
import { desKey } from '../tables'
import type { BusinessCardUiObj, BusinessDialogUiObj, GuaranteeEntry, TaggedNote } from '../viewModels'

/**
 * A title with its explanation. Both suppliers hold such pairs, and icons are added only when a
 * view object is built.
 */
type Pledge = [title: string, des: string]

const installed = '指定商品可享：专人配送上门；提供专业级安装服务，详情咨询客服'
const byAppointment = '指定商品可享：专人致电预约，灵活确认送装时间，自由自在，详情咨询客服'
const protection = '价保期内商品降价，可申请补偿差价'
const genuine: Pledge = ['正品保障', '平台严厉杜绝假冒伪劣产品，假货包赔']
const quick: Pledge = ['快速达', '发货后预计1-5天送达，偏远地区除外，实际以物流时效为准']

/**
 * Everything that differs between the two suppliers. `look` is spread into the card as it is,
 * while the two lists it leaves out are built per call.
 */
interface Supplier {
  look: Omit<BusinessCardUiObj, 'desList' | 'cardUiBottomDesList'>
  badge: string
  tick: string
  shipping: Pledge
  quality: Pledge
  cardNotes: Pledge[]
  worryFree: Pledge[]
  deliveryNotes: Pledge[]
}

const theShop: Supplier = {
  look: {
    cardTitle: '2000+线下门店·专业质检·服务百万家庭',
    titleImage: pictures.selfOperatedTitle,
    titleColor: '#28BECA',
    titleLeftText: '澜朵直营',
    titleLeftBgColor: '#26BAC8'
  },
  badge: pictures.selfOperatedBadge,
  tick: pictures.tickGreen,
  shipping: ['自营发货&售后', '该商品由澜朵官方自营发货，并提供专人一对一售后服务，保证售后无忧'],
  quality: ['专业质检', '该商品已通过澜朵官方专业质量检测，符合各项检测标准方可发货'],
  cardNotes: [
    ['送装无忧', installed],
    ['预约送装', byAppointment]
  ],
  worryFree: [
    genuine,
    ['极速发货', '提供定制预发货服务，最快当天发货，实际以仓库时效为准'],
    quick,
    ['送装无忧', installed],
    ['预约送货', byAppointment]
  ],
  deliveryNotes: [['极速发货', '提供预发货服务，最快当天发货，实际以仓库时效为准'], quick]
}

const aBrand: Supplier = {
  look: {
    cardTitle: '1000+商家优选·质量保障·平台提供担保',
    titleImage: pictures.brandSupplyTitle,
    titleColor: '#EE3333',
    titleLeftText: '品牌直供',
    titleLeftBgColor: '#FF7070'
  },
  badge: pictures.brandSupplyBadge,
  tick: pictures.tickRed,
  shipping: ['品牌方发货&售后', '该商品由品牌商家发货，并提供专人一对一售后服务，保证售后无忧'],
  quality: ['质量保障', '该商家已通过澜朵官方严格的资质审核，品牌授权信息完整可信，符合平台要求方可上架销售'],
  cardNotes: [],
  worryFree: [genuine, quick],
  deliveryNotes: [quick]
}

const headerList = [
  { id: 'headerList1', imgUrl: pictures.promiseBrand, textList: ['实力品牌', '知名企业'] },
  { id: 'headerList2', imgUrl: pictures.promiseFamilies, textList: ['服务', '百万家庭'] },
  { id: 'headerList3', imgUrl: pictures.promiseGoods, textList: ['10000+', '优选商品'] },
  { id: 'headerList4', imgUrl: pictures.promiseService, textList: ['全程无忧', '服务'] }
]

/**
 * The title may come as a number or a string, so 1 and '1' both give the shop. Whatever else
 * comes, even nothing, gives the brand.
 */
const supplierOf = ({ goodsTitle }: ServiceTerms) => (String(goodsTitle) === '1' ? theShop : aBrand)
const toNote = ([iconText, desc]: Pledge): TaggedNote => ({ iconText, desc })
const withGreyTick = (title: string): GuaranteeEntry => ({ title, icon: pictures.tickGrey })

/**
 * Zero means free and a positive fee is quoted, for example 15 as '15元运费'. A missing or negative
 * fee falls through to the offer with a minimum order.
 */
function getFreightType({ deliveryFee }: ServiceTerms): Pledge {
  if (deliveryFee === 0) return ['一件包邮', '该商品已享受一件包邮，若与其他商品一起下单，运费以提交订单时为准']
  if (deliveryFee && deliveryFee > 0)
    return [readable`${deliveryFee}元运费`, '该商品需收取一定运费（以提交订单时为准）']
  return ['满59元包邮', '订单满足条件即可包邮，未满足时需收取一定运费（以提交订单时为准)']
}

function isProtected({ protectDays, protectStartTime, protectEndTime }: ServiceTerms, serviceTime?: number) {
  // A number of days counts from payment, so no clock is needed and a window beside it is ignored.
  if (protectDays) return true
  if (!protectStartTime || !protectEndTime) return false
  // This compares strings, which follows time only while both sides are zero-padded in the same
  // pattern: '2021-06-30 10:00:01' is above '2021-06-30 10:00:00'. The end itself is already
  // outside. A service time of 0 or none falls back to `serverNow`.
  return protectEndTime > TimeFormatUtil.formatTime(serviceTime || serverNow(), 'YYYY-MM-DD hh:mm:ss')
}

/** How long the price is protected, as its popup says it. */
export function protectionTimeOf({ protectDays, protectStartTime, protectEndTime }: ServiceTerms) {
  if (protectDays) return readable`支付后${protectDays}天内有效`
  if (!protectStartTime || !protectEndTime) return undefined
  // Cuts the seconds off, so '2021-06-01 10:00:00' becomes '2021-06-01 10:00'.
  return `${protectStartTime.slice(0, -3)} - ${protectEndTime.slice(0, -3)}`
}

/** Who ships a product, for which fee and with which guarantees. */
export class DetailsBusinessCardHandler {
  getInitData(terms: ServiceTerms, serviceTime?: number) {
    const { look, badge, tick, shipping, quality, cardNotes, worryFree } = supplierOf(terms)
    const freight = getFreightType(terms)
    const cardUiObj: BusinessCardUiObj = {
      ...look,
      desList: [shipping[0], freight[0], '一对一售后'].map(withGreyTick),
      cardUiBottomDesList: cardNotes.map(toNote)
    }
    // `headerList` is the same array for each call, so callers must not change it. The other two
    // lists are built anew.
    const dialogUiObj: BusinessDialogUiObj = {
      title: '澜朵商城无忧购',
      headerList,
      businessImage: badge,
      desList: [shipping, quality, freight].map(([title, des]) => ({ title, des, icon: tick })),
      freeBuyImage: pictures.worryFreeTitle,
      freeBuyDesList: worryFree.map(([title, des]) => ({ title, des, icon: pictures.tickYellow }))
    }
    // Protection goes first in both lists. `unshift` is harmless to the supplier constants because
    // `map` made these arrays just above.
    if (isProtected(terms, serviceTime)) {
      const key = desKey.PRICE_PROTECT
      cardUiObj.cardUiBottomDesList.unshift({ iconText: '价格保护', desc: protection, key })
      dialogUiObj.freeBuyDesList.unshift({ title: '价格保护服务', des: protection, icon: pictures.tickYellow, key })
    }
    return { cardUiObj, dialogUiObj }
  }

  /** The notes under the delivery address. */
  getSendToDesList(terms: ServiceTerms) {
    return supplierOf(terms).deliveryNotes.map(toNote)
  }

  /** The guarantees in the sheet of delivery addresses. */
  getSendToDialogDesList(terms: ServiceTerms, serviceTime?: number) {
    const { look, worryFree } = supplierOf(terms)
    const protections = isProtected(terms, serviceTime) ? ['价格保护'] : []
    // The order is supplier, then protection if it applies, then the supplier's own guarantees.
    return [look.titleLeftText, ...protections, ...worryFree.map(([title]) => title)].map(withGreyTick)
  }
}
