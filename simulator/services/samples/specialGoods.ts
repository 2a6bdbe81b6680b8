import { productTypeConfig, virtualTypeConfig } from '../../../src/foundation/enums/ProductEnums'
import type { FinishName } from '../drawings/paint'
import { drawing } from './drawing'
import { colourNames, type Good, good, goods, providers } from './goods'

/** A further SKU of a product. It has the first one's offers only where they are named. */
function variant(first: Good, finish: FinishName, price: number, extras: Partial<Good> = {}): Good {
  const { spuId, name, desc, provider, installFee, unreached, protectDays, feedbackCoins, art } = first
  const made = good([art, finish], name, desc, price, { provider, installFee, unreached, protectDays, feedbackCoins })
  const specs = { ...first.specs, 颜色: colourNames[finish], ...extras.specs }
  return { ...made, ...extras, spuId, specs }
}

function virtual(name: string, desc: string, price: number, subType: number, img: string, term: string): Good {
  const facts = { type: productTypeConfig.VIRTUAL_PRODUCT, subType, img, specs: { 规格: term }, stock: 9999 }
  return good(['smartScreen', 'pearl'], name, desc, price, facts)
}

/** What the shop has beside the shelves of `goods`: every case that a page has to tell apart. */
export const specialGoods = {
  offShelf: good(['fan', 'cream'], '澜朵 拂晓 落地扇 经典款', '三档风速 摇头定时', 199, { isOffShelf: true }),
  lastPieces: good(['kettle', 'rose'], '澜朵 山泉 便携电热杯 限量色', '300毫升 出差随身', 129, { stock: 2 }),
  /** Below the limit of free delivery, and at a price that shows careless arithmetic. */
  descaler: good(['detergent', 'mint'], '澜朵 洗衣机槽清洁剂 500毫升', '除垢除味 每月一次', 19.9, {
    provider: providers.partner,
    specs: { 规格: '500毫升' }
  }),

  // One for each phase of a pre-sale; `shop/campaigns.ts` has the dates.
  preSaleComing: good(['projector', 'graphite'], '澜朵 拾光 4K 激光投影仪', '三色激光 白天也清晰', 5999),
  preSaleDeposit: good(['frenchFridge', 'champagne'], '澜朵 云境 Ultra 630升 全嵌冰箱', '自动制冰 双系统', 8999),
  preSaleWaiting: good(['floorWasher', 'graphite'], '澜朵 净地 Pro 蒸汽洗地机', '高温蒸汽 双侧贴边', 2999),
  preSaleBalance: good(['oven', 'cream'], '澜朵 焙香 Pro 微蒸烤一体机', '一机多用 智能菜谱', 3299),
  preSaleOver: good(['purifier', 'sky'], '澜朵 清岚 Air 加湿净化一体机', '无雾加湿 四季可用', 2199),

  cleaning: virtual(
    '澜朵 空调深度清洗服务',
    '工程师上门 高温蒸汽除菌',
    129,
    virtualTypeConfig.SERVICE,
    drawing('clean', 400, 400),
    '挂机1台'
  ),
  warranty: virtual(
    '澜朵 大家电延保卡',
    '整机延保 免上门费',
    99,
    virtualTypeConfig.WARRANTY_CARD,
    drawing('warranty', 400, 400),
    '延保2年'
  ),
  memberCard: virtual(
    'ZODA会员年卡',
    '会员专享价 全年可用',
    199,
    virtualTypeConfig.MEMBER_CARD,
    drawing('gift', 400, 400, '', 4),
    '12个月'
  ),

  silverFridge: variant(goods.fridge, 'silver', 5199, { reduced: 4799, reduction: '焕新立减', plusPrice: 4699 }),
  soldOutFridge: variant(goods.fridge, 'graphite', 5299, { stock: 0 }),
  largeCooker: variant(goods.cooker, 'cream', 599, {
    name: '澜朵 谷香 IH电饭煲 5升',
    specs: { 容量: '5升' },
    newcomerPrice: 499
  }),
  mintCooker: variant(goods.cooker, 'mint', 499, { reduced: 429, reduction: '会场满减' }),
  roseKettle: variant(goods.kettle, 'rose', 209),
  creamKettle: variant(goods.kettle, 'cream', 209, { stock: 5 })
} satisfies Record<string, Good>
