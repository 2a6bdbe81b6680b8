import { drawing } from './drawing'

/** One product of the sample shop. Prices in yuan. */
export interface Good {
  skuId: number
  spuId: number
  name: string
  desc: string
  img: string
  price: number
  sold: number
  stock: number
  /** Price after a discount, and what the discount is called. */
  reduced?: number
  reduction?: string
  /** Price for ZODA members. */
  plusPrice?: number
  /** What loyalty coins pay of it. */
  coins?: number
  /** Price for who has never bought. */
  newcomerPrice?: number
  campaign?: string
}

type Extras = Partial<Omit<Good, 'skuId' | 'spuId' | 'name' | 'desc' | 'img' | 'price'>>

let count = 0

function good(art: string, name: string, desc: string, price: number, extras: Extras = {}): Good {
  count += 1
  const img = drawing(art, 400, 400, '', count)
  return { skuId: 300100 + count, spuId: 200100 + count, name, desc, img, price, sold: 860, stock: 120, ...extras }
}

export const goods = {
  fridge: good('fridge', '澜朵 云境 520升 十字对开门冰箱', '干湿分储 一级能效 超薄嵌入', 4999, {
    reduced: 4599,
    reduction: '焕新立减',
    plusPrice: 4499,
    sold: 123456
  }),
  slimFridge: good('fridge', '澜朵 小宅 218升 三门冰箱', '风冷无霜 45厘米窄身', 1699, { coins: 50, sold: 18230 }),
  freezer: good('fridge', '澜朵 极鲜 立式冷柜 180升', '零下40度深冷 三重除菌', 2399, { stock: 0 }),
  washer: good('washer', '澜朵 轻澜 10公斤 直驱滚筒洗衣机', '智能投放 除菌除螨', 2999, {
    reduced: 2699,
    reduction: '直降',
    coins: 100,
    sold: 65210
  }),
  dryer: good('washer', '澜朵 暖阳 10公斤 热泵干衣机', '低温柔烘 不伤羊毛', 3899, { plusPrice: 3599, sold: 20418 }),
  miniWasher: good('washer', '澜朵 贝贝 3公斤 母婴洗衣机', '95度高温煮洗', 1099, { newcomerPrice: 899, sold: 9021 }),
  aircon: good('aircon', '澜朵 微风 1.5匹 新一级壁挂空调', '无风感 56度自清洁', 2599, {
    reduced: 2299,
    reduction: '满减',
    plusPrice: 2199,
    sold: 230118
  }),
  standAircon: good('aircon', '澜朵 微风 3匹 柜式空调', '客厅速冷 语音控制', 5899, { coins: 200, sold: 7810 }),
  tv: good('tv', '澜朵 视野 65英寸 4K量子点电视', '144赫兹高刷 远场语音', 3299, {
    reduced: 2999,
    reduction: '限时优惠'
  }),
  vacuum: good('vacuum', '澜朵 小扫 X3 自清洁扫拖机器人', '热水洗布 自动集尘', 2799, {
    reduced: 2499,
    reduction: '新品立减',
    plusPrice: 2399,
    campaign: '晒单有礼',
    sold: 45067
  }),
  purifier: good('purifier', '澜朵 清岚 除甲醛空气净化器', '数显甲醛 睡眠静音', 1599, { coins: 80, sold: 15630 }),
  humidifier: good('purifier', '澜朵 晨露 无雾加湿器 5升', '上加水 紫外除菌', 399, { newcomerPrice: 299, sold: 30245 }),
  cooker: good('cooker', '澜朵 谷香 IH电饭煲 4升', '球釜大火力 预约煮饭', 499, {
    reduced: 429,
    reduction: '会场满减',
    newcomerPrice: 399,
    sold: 112034
  }),
  oven: good('oven', '澜朵 焙香 蒸烤炸一体机 50升', '上下独立控温 搪瓷内胆', 2199, { coins: 100, sold: 12044 }),
  hood: good('hood', '澜朵 净厨 侧吸油烟机 21立方', '挥手开关 免拆洗', 1899, { plusPrice: 1799, sold: 8230 }),
  heater: good('heater', '澜朵 沁泉 60升 速热电热水器', '镁棒免更换 三倍增容', 1299, {
    reduced: 1199,
    reduction: '直降',
    sold: 54120
  }),
  dishwasher: good('dishwasher', '澜朵 洁宴 15套 嵌入式洗碗机', '洗消烘存一体 分层洗', 3999, {
    plusPrice: 3699,
    campaign: '免费改柜',
    sold: 16002
  }),
  lock: good('lock', '澜朵 守护 人脸识别智能门锁', '可视猫眼 上门安装', 1499, { reduced: 1299, reduction: '焕新立减' }),
  speaker: good('speaker', '澜朵 小声 全屋智能音箱', '一句话控制全家电器', 299, { newcomerPrice: 199, sold: 88120 })
} satisfies Record<string, Good>
