/*
 * Sorts the goods onto the shop's shelves. Each kind carries a test, mostly on the good's art, and
 * kindOf takes the first kind whose test passes. Small builders turn the table of names and arts
 * into categories with ids, so the order within a category matters for both the ids and the
 * search.
 */
import type { ApplianceName } from '../drawings/appliances'
import type { Art } from '../drawings/picture'
import type { Good } from './goods'

/** A second-level category. */
export interface Kind {
  id: number
  name: string
  holds: (good: Good) => boolean
}

export interface Category {
  id: number
  name: string
  /** Drawing and words of its advertisement. */
  ad: [art: Art, words: string]
  kinds: Kind[]
}

/**
 * A kind before it has an id; category adds that from the rule's place in the list.
 */
type Rule = [name: string, holds: Kind['holds']]

/**
 * Goods with a subType fail here even if their art fits, so they end up in the last kind of the
 * last category, which tests for nothing else.
 */
const drawn =
  (...arts: ApplianceName[]) =>
  (good: Good) =>
    good.subType === undefined && arts.includes(good.art)

const kind = (name: string, ...arts: ApplianceName[]): Rule => [name, drawn(...arts)]

/**
 * Kind ids come from the category and the place: the second kind of category 8 gets 8 * 1000 + 1 +
 * 1 = 8002. Adding a kind anywhere but at the end renumbers those after it.
 */
const category = (id: number, name: string, ad: Category['ad'], rules: Rule[]): Category => ({
  id,
  name,
  ad,
  kinds: rules.map(([kindName, holds], index) => ({ id: id * 1000 + index + 1, name: kindName, holds }))
})

/** The shelves of the shop. The icons of the home page name the first ten by their ids. */
export const categories = [
  category(
    1,
    '冰箱冷柜',
    ['fridge', '云境冰箱|超薄嵌入 焕新立减'],
    [
      kind('多门冰箱', 'fridge', 'frenchFridge'),
      kind('对开门冰箱', 'doubleFridge'),
      kind('三门冰箱', 'threeDoorFridge'),
      kind('冷柜', 'freezer'),
      kind('酒柜', 'wineCabinet')
    ]
  ),
  category(
    2,
    '洗衣干衣',
    ['washTower', '洗烘成套买|下单即赠护理剂'],
    [
      kind('滚筒洗衣机', 'washer'),
      kind('洗烘套装', 'washTower'),
      kind('干衣机', 'dryer'),
      kind('波轮洗衣机', 'topLoader'),
      kind('迷你洗衣机', 'miniWasher')
    ]
  ),
  category(
    3,
    '空调',
    ['aircon', '微风空调节|0元安装 10年质保'],
    [kind('壁挂空调', 'aircon'), kind('柜式空调', 'standAircon')]
  ),
  category(
    4,
    '电视影音',
    ['tv', '视野电视|在家看大片'],
    [kind('电视', 'tv'), kind('投影仪', 'projector'), kind('回音壁', 'soundbar')]
  ),
  category(
    5,
    '热水器',
    ['gasHeater', '零冷水|打开就是热水'],
    [kind('电热水器', 'heater'), kind('燃气热水器', 'gasHeater')]
  ),
  category(
    6,
    '厨房大电',
    ['dishwasher', '厨房焕新|洗碗机免费改柜'],
    [
      kind('洗碗机', 'dishwasher'),
      kind('油烟机', 'hood'),
      kind('燃气灶', 'hob'),
      kind('蒸烤箱', 'oven'),
      kind('消毒柜', 'sterilizer')
    ]
  ),
  category(
    7,
    '厨房小电',
    ['cooker', '好好吃饭|小家电 多件多折'],
    [
      kind('电饭煲', 'cooker'),
      kind('空气炸锅', 'airFryer'),
      kind('微波炉', 'microwave'),
      kind('电水壶', 'kettle'),
      kind('破壁机', 'blender'),
      kind('咖啡机', 'coffeeMachine')
    ]
  ),
  category(
    8,
    '清洁电器',
    ['vacuum', '懒人清洁|扫拖洗烘 一台包办'],
    [kind('扫拖机器人', 'vacuum', 'robot'), kind('洗地机', 'floorWasher'), kind('吸尘器', 'stickVacuum')]
  ),
  category(
    9,
    '智能家居',
    ['lock', '安心到家|智能门锁 上门安装'],
    [
      kind('智能门锁', 'lock'),
      kind('智能音箱', 'speaker', 'smartScreen'),
      kind('摄像机', 'camera'),
      kind('中控面板', 'wallPanel')
    ]
  ),
  category(
    10,
    '环境电器',
    ['purifier', '清新好空气|除醛 加湿 除湿'],
    [
      kind('空气净化器', 'purifier'),
      kind('加湿器', 'humidifier'),
      kind('除湿机', 'dehumidifier'),
      kind('电风扇', 'fan')
    ]
  ),
  category(
    11,
    '净水饮水',
    ['waterPurifier', '好水好生活|净水换新 免费上门'],
    [kind('净水器', 'waterPurifier'), kind('净饮机', 'waterDispenser')]
  ),
  category(
    12,
    '耗材服务',
    ['filter', '耗材囤货季|原厂正品 多件多折'],
    [
      kind('滤芯配件', 'filter', 'brushes'),
      kind('洗护用品', 'detergent'),
      ['清洗延保', (good) => good.subType !== undefined]
    ]
  )
]

/**
 * Keeps the order of the shelves, on which find depends when more than one kind holds a good.
 */
export const kinds = categories.flatMap((one) => one.kinds)

/**
 * Gives undefined for a good that no kind holds, such as one with a new art that isn't in the
 * table yet.
 */
export const kindOf = (good: Good) => kinds.find(({ holds }) => holds(good))

/** "云境" of "澜朵 云境 520升 十字对开门冰箱". Not every good belongs to a series. */
export const seriesOf = ({ name }: Good) => /^\S+ (\S{2}) /.exec(name)?.[1]

/** The stores show the dearer appliances. */
export const isInStores = ({ price }: Good) => price >= 3000
