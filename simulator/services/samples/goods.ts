/*
 * Defines the products that a world starts with and the function that makes them. `good` joins a
 * drawing, a text and a price with common defaults, and the extras of a product replace those
 * defaults. Ids come from a counter shared by all calls in the module, so they depend on the order
 * in which products are made. Moving or inserting an entry renumbers the ones after it, and
 * changes whatever is derived from their ids, such as the sample evaluations.
 */
import { productTypeConfig } from '../../../src/foundation/enums/ProductEnums'
import type { ApplianceName } from '../drawings/appliances'
import type { FinishName } from '../drawings/paint'
import { photo } from './drawing'

/**
 * Names as the records hold them. `good` takes `own` unless the extras say otherwise, and `supply`
 * takes `partner`.
 */
export const providers = { own: '澜朵自营', partner: '澜朵生活馆' }

/** One SKU as a world starts with it; `shop/goods.ts` has it as it is now. Prices in yuan. */
export interface Good {
  /**
   * From `good` it is always the `spuId` plus 100000, since both use the same count.
   */
  skuId: number
  /**
   * Evaluations are counted, worded and dated by this number, so a new value gives the product
   * other reviews.
   */
  spuId: number
  name: string
  /**
   * Selling points with blanks between them. The first one is quoted in evaluations, so it has to
   * make sense inside a sentence: the fridge's is 干湿分储.
   */
  desc: string
  /**
   * Made from `art` and `finish` by `good`. Whoever changes one of those in the extras has to give
   * a fitting picture too.
   */
  img: string
  /** The drawing behind its pictures, which also tells what kind of appliance it is. */
  art: ApplianceName
  /**
   * Colours the drawing and, unless `specs` is given, also names the colour in the specification.
   */
  finish: FinishName
  /** What tells it from the product's other SKUs, by name. */
  specs: Record<string, string>
  /**
   * One of the values of `providers`.
   */
  provider: string
  /** One of productTypeConfig, and for virtual goods one of virtualTypeConfig. */
  type: number
  subType?: number
  /**
   * The full price, before any reduction. Layouts copy it as the market price, and as the real
   * price too when `reduced` is missing.
   */
  price: number
  sold: number
  /**
   * Zero is a real value here, as for the freezer, which starts sold out.
   */
  stock: number
  /** Price after a discount, and what the discount is called. */
  reduced?: number
  /**
   * Goes with `reduced`; `cut` sets the two together.
   */
  reduction?: string
  /** Price for ZODA members. */
  plusPrice?: number
  /** What loyalty coins pay of it. */
  coins?: number
  /** Price for who has never bought. */
  newcomerPrice?: number
  /** The tag on its card. */
  campaign?: string
  /** Coins for each piece, once it has been received. */
  feedbackCoins?: number
  /** For each piece. Without a fee of its own, the shop's threshold decides about delivery. */
  deliveryFee?: number
  installFee?: number
  /** Where it isn't delivered: the first digits of division codes. */
  unreached?: string[]
  /** Days of price protection after payment. */
  protectDays?: number
  isOffShelf?: boolean
}

/**
 * Leaves out what `good` takes as arguments of its own and the two ids, so that extras can't
 * overwrite the numbering.
 */
type Extras = Partial<Omit<Good, 'skuId' | 'spuId' | 'name' | 'desc' | 'price'>>
/**
 * A pair in this order: what is drawn, then its colour.
 */
type Look = [art: ApplianceName, finish: FinishName]

/**
 * The record type asks for every finish, so a new one in the drawings doesn't compile until it has
 * a name here.
 */
export const colourNames: Record<FinishName, string> = {
  pearl: '珍珠白',
  silver: '星河银',
  graphite: '石墨灰',
  mint: '薄荷绿',
  cream: '奶油白',
  sky: '晴空蓝',
  rose: '樱花粉',
  champagne: '香槟金',
  jade: '松石绿',
  cyan: '湖水青'
}

/**
 * Lives as long as the module and is never set back, so no two calls of `good` share an id.
 */
let count = 0

/**
 * Makes one product and uses up one number. The fridge is the first call, so it gets SKU 300101
 * and SPU 200101, and the slim fridge after it gets 300102 and 200102. Calling this again for the
 * same product would make a different one; use the entry in `goods` instead.
 */
export function good([art, finish]: Look, name: string, desc: string, price: number, extras: Extras = {}): Good {
  // Counted before use, so the numbers begin at 1.
  count += 1
  // The extras come last and win over the defaults. They replace whole fields and don't merge: the
  // cooker, which adds a capacity to its `specs`, has to repeat its colour there, or it would lose
  // it.
  return {
    skuId: 300100 + count,
    spuId: 200100 + count,
    name,
    desc,
    img: photo(art, finish),
    art,
    finish,
    specs: { 颜色: colourNames[finish] },
    provider: providers.own,
    type: productTypeConfig.REAL_PRODUCT,
    price,
    sold: 860,
    stock: 120,
    ...extras
  }
}

/** No lorry takes these to Tibet or Xinjiang. */
const large = { unreached: ['54', '65'], protectDays: 30, feedbackCoins: 40 }
/**
 * For consumables, which are told apart by pack size. Its `specs` take the place of the default
 * colour, so the filters have 两支装 as their only specification.
 */
const supply = (size: string) => ({ provider: providers.partner, specs: { 规格: size } })

/**
 * `cut(2699)` for the washer gives a reduced price of 2699 with the label 直降, while its `price`
 * stays 2999. The argument is the new price, not the amount taken off.
 */
const cut = (reduced: number, reduction = '直降') => ({ reduced, reduction })

/**
 * The order of the entries fixes their ids, because the calls run from top to bottom; a new
 * product at the end leaves the ids above it alone. Wherever a product has both a reduced price
 * and a member price, the member price is the lower one: 4599 and 4499 for the fridge. The
 * filters' `deliveryFee` of 0 is a fee of its own, unlike a missing one, which leaves delivery to
 * the shop's threshold. `satisfies` checks each entry but keeps the keys, so a misspelt
 * `goods.fridge` doesn't compile.
 */
export const goods = {
  fridge: good(['fridge', 'pearl'], '澜朵 云境 520升 十字对开门冰箱', '干湿分储 一级能效 超薄嵌入', 4999, {
    ...cut(4599, '焕新立减'),
    plusPrice: 4499,
    sold: 123456,
    ...large
  }),
  slimFridge: good(['threeDoorFridge', 'silver'], '澜朵 小宅 218升 三门冰箱', '风冷无霜 54厘米窄身', 1699, {
    coins: 50,
    sold: 18230
  }),
  freezer: good(['freezer', 'mint'], '澜朵 极鲜 立式冷柜 180升', '零下40度深冷 三重除菌', 2399, { stock: 0 }),
  washer: good(['washer', 'pearl'], '澜朵 轻澜 10公斤 直驱滚筒洗衣机', '智能投放 除菌除螨', 2999, {
    ...cut(2699),
    coins: 100,
    sold: 65210,
    ...large
  }),
  dryer: good(['dryer', 'pearl'], '澜朵 暖阳 10公斤 热泵干衣机', '低温柔烘 不伤羊毛', 3899, {
    plusPrice: 3599,
    sold: 20418
  }),
  miniWasher: good(['miniWasher', 'rose'], '澜朵 贝贝 3公斤 母婴洗衣机', '95度高温煮洗', 1099, {
    newcomerPrice: 899,
    sold: 9021
  }),
  aircon: good(['aircon', 'pearl'], '澜朵 微风 1.5匹 新一级壁挂空调', '无风感 56度自清洁', 2599, {
    ...cut(2299, '满减'),
    plusPrice: 2199,
    sold: 230118,
    protectDays: 15
  }),
  standAircon: good(['standAircon', 'pearl'], '澜朵 微风 3匹 柜式空调', '客厅速冷 语音控制', 5899, {
    coins: 200,
    sold: 7810,
    ...large,
    installFee: 120
  }),
  tv: good(['tv', 'graphite'], '澜朵 视野 65英寸 4K量子点电视', '144赫兹高刷 远场语音', 3299, cut(2999, '限时优惠')),
  vacuum: good(['vacuum', 'pearl'], '澜朵 小扫 X3 自清洁扫拖机器人', '热水洗布 自动集尘', 2799, {
    ...cut(2499, '新品立减'),
    plusPrice: 2399,
    campaign: '晒单有礼',
    sold: 45067
  }),
  purifier: good(['purifier', 'pearl'], '澜朵 清岚 除甲醛空气净化器', '数显甲醛 睡眠静音', 1599, {
    coins: 80,
    sold: 15630
  }),
  humidifier: good(['humidifier', 'mint'], '澜朵 晨露 无雾加湿器 5升', '上加水 紫外除菌', 399, {
    newcomerPrice: 299,
    sold: 30245
  }),
  cooker: good(['cooker', 'cream'], '澜朵 谷香 IH电饭煲 4升', '球釜大火力 预约煮饭', 499, {
    ...cut(429, '会场满减'),
    newcomerPrice: 399,
    sold: 112034,
    specs: { 颜色: colourNames.cream, 容量: '4升' }
  }),
  oven: good(['oven', 'graphite'], '澜朵 焙香 蒸烤炸一体机 50升', '上下独立控温 搪瓷内胆', 2199, {
    coins: 100,
    sold: 12044
  }),
  hood: good(['hood', 'graphite'], '澜朵 净厨 侧吸油烟机 21立方', '挥手开关 免拆洗', 1899, {
    plusPrice: 1799,
    sold: 8230
  }),
  heater: good(['heater', 'pearl'], '澜朵 沁泉 60升 速热电热水器', '镁棒免更换 三倍增容', 1299, {
    ...cut(1199),
    sold: 54120
  }),
  dishwasher: good(['dishwasher', 'silver'], '澜朵 洁宴 15套 嵌入式洗碗机', '洗消烘存一体 分层洗', 3999, {
    plusPrice: 3699,
    campaign: '免费改柜',
    sold: 16002
  }),
  lock: good(['lock', 'graphite'], '澜朵 守护 人脸识别智能门锁', '可视猫眼 上门安装', 1499, cut(1299, '焕新立减')),
  speaker: good(['speaker', 'pearl'], '澜朵 小声 全屋智能音箱', '一句话控制全家电器', 299, {
    newcomerPrice: 199,
    sold: 88120
  }),

  frenchFridge: good(['frenchFridge', 'graphite'], '澜朵 云境 Pro 605升 法式多门冰箱', '彩屏菜谱 零嵌底散热', 7999, {
    ...cut(7299, '焕新立减'),
    plusPrice: 6999,
    campaign: '送旧机回收',
    sold: 8640,
    ...large
  }),
  doubleFridge: good(['doubleFridge', 'silver'], '澜朵 丰年 452升 对开门冰箱', '双变频 大冷冻室', 2799, {
    ...cut(2599),
    sold: 40120
  }),
  mintFridge: good(['fridge', 'mint'], '澜朵 云境 460升 薄荷绿四门冰箱', '60厘米超薄 平嵌橱柜', 4299, {
    plusPrice: 3999,
    coins: 150,
    sold: 6312
  }),
  twoPersonFridge: good(['threeDoorFridge', 'cream'], '澜朵 小宅 205升 奶油色三门冰箱', '租房优选 35分贝静音', 1399, {
    newcomerPrice: 1199,
    sold: 25870
  }),
  wineCabinet: good(['wineCabinet', 'graphite'], '澜朵 藏香 48支 恒温酒柜', '压缩机制冷 防紫外线', 2999, {
    sold: 1204,
    deliveryFee: 80
  }),
  washTower: good(['washTower', 'pearl'], '澜朵 轻澜 洗烘套装 10+10公斤', '一键联动 洗完即烘', 6999, {
    ...cut(6199, '成套立减'),
    plusPrice: 5999,
    campaign: '送叠放架',
    sold: 21560,
    ...large
  }),
  graphiteWasher: good(['washer', 'graphite'], '澜朵 轻澜 Pro 12公斤 洗烘一体机', '超薄机身 蒸汽护理', 4299, {
    ...cut(3899, '焕新立减'),
    coins: 150,
    sold: 33801
  }),
  topLoader: good(['topLoader', 'silver'], '澜朵 速净 8公斤 波轮洗衣机', '15分钟快洗 桶自洁', 899, {
    ...cut(799),
    sold: 156023
  }),
  silverDryer: good(['dryer', 'silver'], '澜朵 暖阳 7公斤 小型热泵干衣机', '壁挂安装 宠物除毛', 2499, {
    newcomerPrice: 2299,
    sold: 4460
  }),
  familyAircon: good(['aircon', 'cream'], '澜朵 童风 1匹 儿童房空调', '避人吹 21分贝', 2399, {
    ...cut(2099, '满减'),
    sold: 19870
  }),
  blueAircon: good(['aircon', 'sky'], '澜朵 微风 Air 2匹 客厅壁挂空调', '新风增氧 语音开关', 3999, {
    plusPrice: 3699,
    sold: 12044
  }),
  roseAircon: good(['standAircon', 'champagne'], '澜朵 云立 3匹 新风柜机', '双向新风 柔风自清洁', 7999, {
    ...cut(7499, '满减'),
    coins: 300,
    sold: 3025
  }),
  fan: good(['fan', 'pearl'], '澜朵 拂晓 直流变频循环扇', '100档风速 遥控摇头', 399, {
    newcomerPrice: 329,
    sold: 77105
  }),
  dehumidifier: good(['dehumidifier', 'pearl'], '澜朵 干爽 22升 除湿机', '回南天干衣 满水自停', 1099, {
    ...cut(999),
    sold: 9930
  }),
  largeTv: good(['tv', 'graphite'], '澜朵 视野 Max 85英寸 MiniLED电视', '1000级分区 影院音响', 7999, {
    ...cut(7499, '限时优惠'),
    plusPrice: 7299,
    sold: 5210
  }),
  soundbar: good(['soundbar', 'graphite'], '澜朵 临场 2.1声道 回音壁', '无线低音炮 全景声', 1299, {
    coins: 60,
    sold: 4102
  }),
  projector: good(['projector', 'cream'], '澜朵 拾光 1080P 家用投影仪', '自动对焦 侧投不歪', 1999, {
    ...cut(1799, '新品立减'),
    sold: 15804
  }),
  robot: good(['robot', 'graphite'], '澜朵 小扫 mini 超薄扫地机器人', '8厘米机身 钻进床底', 1099, {
    newcomerPrice: 899,
    sold: 36210
  }),
  mintVacuum: good(['vacuum', 'mint'], '澜朵 小扫 X3 Pro 热水自清洁机器人', '机械臂擦边 60度热水洗布', 3699, {
    ...cut(3299, '新品立减'),
    campaign: '赠全年耗材',
    sold: 11876
  }),
  stickVacuum: good(['stickVacuum', 'sky'], '澜朵 轻羽 无线吸尘器', '1.2公斤轻巧 60分钟续航', 999, {
    ...cut(899),
    coins: 30,
    sold: 42307
  }),
  floorWasher: good(['floorWasher', 'pearl'], '澜朵 净地 双滚刷洗地机', '180度躺平 热风烘干', 2299, {
    ...cut(1999, '限时优惠'),
    plusPrice: 1899,
    sold: 58214
  }),
  waterPurifier: good(['waterPurifier', 'pearl'], '澜朵 清源 800G 厨下净水器', '母婴级净化 五年滤芯', 2199, {
    ...cut(1999, '含安装'),
    plusPrice: 1899,
    sold: 31450
  }),
  waterDispenser: good(['waterDispenser', 'pearl'], '澜朵 清源 免安装台式净饮机', '3秒速热 六段水温', 1299, {
    newcomerPrice: 1099,
    sold: 22018
  }),
  gasHeater: good(['gasHeater', 'pearl'], '澜朵 沁泉 16升 零冷水燃气热水器', '不等冷水 水量伺服', 2499, {
    ...cut(2299),
    coins: 100,
    sold: 18733
  }),
  blueHeater: good(['heater', 'sky'], '澜朵 沁泉 80升 双胆电热水器', '扁桶省空间 手机预约', 1899, {
    plusPrice: 1799,
    sold: 9120
  }),
  hob: good(['hob', 'graphite'], '澜朵 净厨 5.2千瓦 定时燃气灶', '一级能效 熄火保护', 999, {
    ...cut(899),
    sold: 27340
  }),
  sterilizer: good(['sterilizer', 'graphite'], '澜朵 洁宴 110升 嵌入式消毒柜', '紫外加高温 二星级消毒', 1599, {
    sold: 5980
  }),
  jadeDishwasher: good(['dishwasher', 'jade'], '澜朵 洁宴 10套 水槽旁洗碗机', '小厨房可装 热风烘干', 2999, {
    newcomerPrice: 2699,
    sold: 8811
  }),
  microwave: good(['microwave', 'mint'], '澜朵 焙香 23升 变频微波炉', '解冻不夹生 一键热饭', 499, {
    ...cut(449),
    sold: 61022
  }),
  airFryer: good(['airFryer', 'cream'], '澜朵 焙香 5升 可视空气炸锅', '免翻面 少油更脆', 369, {
    newcomerPrice: 299,
    sold: 134508
  }),
  kettle: good(['kettle', 'jade'], '澜朵 山泉 1.5升 恒温电水壶', '四档保温 双层防烫', 199, {
    newcomerPrice: 149,
    sold: 98011
  }),
  blender: good(['blender', 'pearl'], '澜朵 鲜磨 静音破壁机', '隔音罩 热饮冷饮都行', 599, {
    ...cut(549, '会场满减'),
    sold: 17290
  }),
  coffeeMachine: good(['coffeeMachine', 'champagne'], '澜朵 晨光 全自动咖啡机', '一键拿铁 奶路自清洁', 2699, {
    coins: 120,
    sold: 6650
  }),
  jadeCooker: good(['cooker', 'jade'], '澜朵 谷香 mini 1.6升 电饭煲', '一人食 25分钟快煮', 259, {
    newcomerPrice: 219,
    sold: 45870
  }),
  graphitePurifier: good(['purifier', 'champagne'], '澜朵 清岚 Pets 宠物空气净化器', '吸浮毛 去异味', 1899, {
    ...cut(1699, '新品立减'),
    sold: 7304
  }),
  smartScreen: good(['smartScreen', 'pearl'], '澜朵 小声 8英寸 智慧屏音箱', '看菜谱 视频通话', 599, {
    coins: 30,
    sold: 12900
  }),
  camera: good(['camera', 'pearl'], '澜朵 守护 云台摄像机', '夜视全彩 双向通话', 199, {
    newcomerPrice: 149,
    sold: 54012
  }),
  wallPanel: good(['wallPanel', 'graphite'], '澜朵 全屋智能 中控面板', '灯光窗帘空调一屏管', 899, {
    ...cut(799, '全屋立减'),
    sold: 3471
  }),
  champagneLock: good(['lock', 'champagne'], '澜朵 守护 Air 指纹智能门锁', '半年续航 开锁0.3秒', 899, {
    newcomerPrice: 799,
    sold: 28100
  }),

  filters: good(['filter', 'pearl'], '澜朵 清源 净水器滤芯 两支装', '原厂正品 扫码激活', 399, {
    ...cut(349, '换芯季'),
    sold: 86140,
    ...supply('两支装'),
    deliveryFee: 0
  }),
  brushes: good(['brushes', 'pearl'], '澜朵 小扫 耗材包 滚刷边刷拖布', '够用一年 一包换齐', 169, {
    coins: 10,
    sold: 40217,
    ...supply('一年装')
  }),
  detergent: good(['detergent', 'sky'], '澜朵 智能投放 专用洗衣液 2公斤', '低泡易漂 机洗护色', 59, {
    newcomerPrice: 39,
    sold: 203118,
    ...supply('2公斤')
  })
} satisfies Record<string, Good>
