import { productDescContentType, virtualTypeConfig } from '../../../src/foundation/enums/ProductEnums'
import type { Art } from '../drawings/picture'
import { type ProductView, productViews } from '../drawings/productViews'
import { drawing } from './drawing'
import type { Good } from './goods'

/** Virtual goods have no appliance to show. */
const signs: Record<number, Art | undefined> = {
  [virtualTypeConfig.SERVICE]: 'clean',
  [virtualTypeConfig.WARRANTY_CARD]: 'warranty',
  [virtualTypeConfig.MEMBER_CARD]: 'gift'
}

const signOf = ({ subType = 0 }: Good) => signs[subType]

/** The fridge, first of all goods, gets the shop's own tone. */
const toneOf = ({ spuId }: Good) => (spuId + 5) % 6

/** Address of a picture of the product, with its size as the content server writes it. */
export const viewOf = (good: Good, view: ProductView, { tone = toneOf(good), point = 0 } = {}) =>
  `/services/pictures/product/${good.skuId}/${view}.svg?width=750&height=${productViews[view].height}&tone=${tone}&point=${point}`

const poster = (good: Good, sign: Art) => drawing(sign, 750, 750, `${good.name}|${good.desc}`, toneOf(good))

export function headPicturesOf(good: Good) {
  const sign = signOf(good)
  if (sign) return [good.img, poster(good, sign)]
  return [good.img, viewOf(good, 'room'), viewOf(good, 'closeUp'), viewOf(good, 'measures')]
}

/** The picture of the card that a friend gets, and that of the poster. */
export const marketingPicturesOf = (good: Good) => [good.img, signOf(good) ? good.img : viewOf(good, 'room')]

export function descriptionPicturesOf(good: Good) {
  const sign = signOf(good)
  if (sign) return [poster(good, sign), drawing('newHome', 750, 420, '全国联保|2000+门店 就在身边', toneOf(good))]
  const points = good.desc.split(' ').map((_words, point) => viewOf(good, 'sellingPoint', { point }))
  return [viewOf(good, 'cover'), ...points]
}

const afterSales = [
  '自签收之日起7天内，商品及包装完好的，可申请无理由退货。',
  '15天内出现性能故障的，可选择换货或维修；保修期内的维修免收上门费。',
  '需要安装的商品，工程师会在送达后24小时内与您预约时间。',
  '订单完成后，可在订单详情中申请电子发票。'
]

const termsOfUse = [
  '本商品为虚拟商品，付款后发放至下单账号，无需物流配送。',
  '请在有效期内使用；已使用或已生效的，不支持退款。',
  '如有疑问，请联系在线客服。'
]

/** The tabs under a product's page. */
export function descriptionOf(good: Good) {
  const { PICTURE, TEXT } = productDescContentType
  const details = { tabName: '商品详情', contentType: PICTURE, imgs: descriptionPicturesOf(good) }
  const more = signOf(good)
    ? [{ tabName: '使用须知', contentType: TEXT, list: termsOfUse }]
    : [
        { tabName: '规格参数', contentType: PICTURE, imgs: [viewOf(good, 'dataSheet'), viewOf(good, 'measures')] },
        { tabName: '售后服务', contentType: TEXT, list: afterSales }
      ]
  return [details, ...more].map((tab, index) => ({ ...tab, albumnId: good.spuId * 10 + index }))
}
