/*
 * Builds the sample widgets that show products, from grids and tabs to rankings, activities and
 * member offers. Products come from the shared `goods` table through `product`, so a change to a
 * good reaches each widget that lists it. Some lists are bundled by `group` into a single child
 * and others are handed over flat; keep the form of each widget when adding to it.
 */
import { drawing } from '../drawing'
import { goods } from '../goods'
import { group, item, product, toAction, toLayout, widget } from '../layoutRecords'

export const productGrid = widget(
  'PRODUCT',
  '爆款清单',
  {
    picsnum: '2',
    img: drawing('gift', 710, 160, '爆款清单|大家都在买', 1),
    btnDesc: '马上抢',
    show_more_link: toLayout(9002)
  },
  [
    group(
      product(goods.fridge),
      product(goods.slimFridge),
      product(goods.washer),
      product(goods.miniWasher),
      product(goods.freezer)
    )
  ]
)

/**
 * The outer items are the tabs, and each filled tab holds one group of products. The last one has
 * no children, so a reader of this widget must cope with an empty tab.
 */
export const productTabs = widget('TAB_PRODUCT', '分类好物', { picsnum: '3' }, [
  item({ parTitle: '大家电', subTitle: '以旧换新', module_name: '大家电' }, [
    group(product(goods.aircon), product(goods.standAircon), product(goods.tv), product(goods.dryer))
  ]),
  item({ parTitle: '厨房', subTitle: '满额立减', module_name: '厨房', bk_gradient_color: ['#FDF5DC'] }, [
    group(product(goods.oven), product(goods.hood), product(goods.dishwasher), product(goods.cooker))
  ]),
  item({ parTitle: '即将上新', subTitle: '敬请期待', module_name: '上新' })
])

export const ranking = widget('TOP_RANK', '热销榜', { show_more_link: toAction(102008, { layoutId: 9002 }) }, [
  group(product(goods.aircon), product(goods.cooker), product(goods.speaker), product(goods.washer))
])

/**
 * The title is used three times: as heading, as module name and as the title of the layout link.
 * The products become direct children, without a `group`, and their type follows whatever `item`
 * returns.
 */
const activity = (title: string, subTitle: string, ...products: ReturnType<typeof item>[]) =>
  item({ parTitle: title, subTitle, priceTag: '到手', module_name: title, content: toLayout(9002, title) }, products)

export const activities = widget('ACTIVITY', '频道入口', {}, [
  group(
    activity('限时直降', '每天10点更新', product(goods.heater), product(goods.tv)),
    activity('成套购', '一站配齐更省心', product(goods.washer), product(goods.dryer)),
    activity('品质小家电', '小身材大能量', product(goods.humidifier), product(goods.cooker)),
    activity('智能安防', '出门在外也安心', product(goods.lock), product(goods.camera))
  )
])

/**
 * The products are direct children here, not wrapped in a `group` as in `ranking`.
 */
export const reductions = widget(
  'DYNAMIC_VIEW',
  '降价提醒',
  { img: drawing('flash', 56, 28), module_name: '降价提醒' },
  [product(goods.heater), product(goods.vacuum), product(goods.purifier), product(goods.lock)]
)

export const focus = widget(
  'FOCUS_CAROUSEL',
  '本周焦点',
  {
    parTitle: '本周焦点',
    subTitle: '新品抢先看',
    desc: '更多',
    com_color: ['#E3F6F7', '#FFFFFF'],
    module_name: '本周焦点',
    goodsRemark: 'plusMember',
    content: toLayout(9002)
  },
  [product(goods.vacuum), product(goods.oven), product(goods.dishwasher), product(goods.lock)]
)

/**
 * Shares its type PLUS_VIP with `memberGoods`, so the type alone doesn't tell them apart; `style`
 * is '2' here and '3' there. The children are pictures with their own links instead of products,
 * and two of them open a SKU by its id.
 */
export const memberMarket = widget(
  'PLUS_VIP',
  '会员超市',
  {
    cardType: '3',
    style: '2',
    parTitle: '会员超市',
    subTitle: 'PLUS专享价',
    desc: '去逛逛',
    subTitleColor: '',
    com_color: ['#FFF7E5'],
    module_name: '会员超市',
    content: toAction(113000)
  },
  [
    item({
      img: drawing('gift', 306, 306, '开卡礼', 4),
      title: '开卡即赠',
      desc: '满额礼包',
      content: toAction(113000)
    }),
    item({
      img: drawing('fridge', 306, 306, '会员价', 0),
      title: '云境冰箱',
      content: toAction(102016, { skuId: goods.fridge.skuId })
    }),
    item({
      img: drawing('speaker', 306, 306, '澜币换', 2),
      title: '小声音箱',
      content: toAction(102016, { skuId: goods.speaker.skuId })
    })
  ]
)

/**
 * The arrow function matters: passing `product` straight to `map` would also hand it the index and
 * the whole array as further arguments.
 */
export const memberGoods = widget(
  'PLUS_VIP',
  '会员好价',
  {
    style: '3',
    parTitle: '会员超市',
    subTitle: '会员专享 天天低价',
    desc: '去逛逛',
    com_color: ['#FFE9BD', '#FFF7E5'],
    goodsRemark: 'plusMember',
    module_name: '会员好价',
    content: toAction(113000)
  },
  [goods.vacuum, goods.aircon, goods.washer, goods.oven, goods.purifier, goods.speaker].map((good) => product(good))
)
