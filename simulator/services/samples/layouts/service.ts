/*
 * Puts together the service tab, layout 1002. Helpers make the items for the icons, the booking
 * choices and the seasonal cards, and the layout lists the resulting widgets among some shared
 * with other pages. Most services are reached by action ids, which recur in several widgets:
 * 116009 for repairs, for example, stands in the icons, the booking and the season. A changed id
 * therefore has to be replaced in each of them.
 */
import type { WidgetLink } from '../../../../src/foundation/types'
import type { Art } from '../../drawings/picture'
import { drawing } from '../drawing'
import { goods } from '../goods'
import { group, item, layout, product, toAction, toLayout, toProduct, widget } from '../layoutRecords'
import { carePack, neighbourGroups } from '../widgets/campaigns'
import { video } from '../widgets/media'
import { memberCard } from '../widgets/membership'
import { themes } from './themes'

/**
 * The name is spread in after the link, so it replaces a name that the link already carries. It
 * also serves as the module name.
 */
const service = (art: Art, name: string, content: WidgetLink) =>
  item({ img: drawing(art, 92, 92), content: { ...content, name }, module_name: name })

/**
 * Eight services in one group. Trade-in is the one that leads to a layout; the other seven lead to
 * actions.
 */
const services = widget('NAVIGATION', '服务入口', { style: '4', titleColor: '#2C2C2C' }, [
  group(
    service('install', '预约安装', toAction(116001)),
    service('repair', '故障维修', toAction(116009)),
    service('clean', '家电清洗', toAction(116010)),
    service('renew', '以旧换新', toLayout(themes.tradeIn)),
    service('warranty', '延长保修', toAction(116011)),
    service('manual', '电子说明书', toAction(120007)),
    service('stores', '附近门店', toAction(125001)),
    service('advice', '在线客服', toAction(125008))
  )
])

const visits = widget('PICTURE', '上门服务', {}, [
  item({
    img: drawing('clean', 348, 200, '空调清洗|88元起', 5),
    content: toProduct(goods.aircon),
    module_name: '空调清洗'
  }),
  item({
    img: drawing('install', 348, 200, '送装一体|次日上门', 0),
    content: toLayout(themes.installation),
    module_name: '送装一体'
  })
])

const supplies = widget(
  'PRODUCT',
  '原厂耗材',
  { picsnum: '3', img: drawing('filter', 710, 120, '原厂耗材|到期提醒 一键换新', 2) },
  [group(product(goods.filters), product(goods.brushes), product(goods.detergent))]
)

const care = widget('LAYOUT_BANNER', '保养指南', { style: '2' }, [
  item({
    img: drawing('kitchen', 710, 260, '厨电养护|三步做完 少一次维修', 4),
    content: toLayout(themes.kitchenCare, '厨电养护')
  })
])

const upgrades = widget('PRODUCT', '换新推荐', { picsnum: '2' }, [
  group(product(goods.waterPurifier), product(goods.gasHeater), product(goods.fridge), product(goods.dishwasher))
])

/**
 * Makes two levels: the appliance is an item, and its services are child items passed as the
 * second argument. For the fridge this gives one item with two children, leading to 116009 and
 * 116011.
 */
const appliance = (art: Art, title: string, ...offers: [art: Art, title: string, actionID: number][]) =>
  item(
    { img: drawing(art, 180, 180), title },
    offers.map(([sign, name, actionID]) =>
      item({ img: drawing(sign, 150, 150), title: name, content: toAction(actionID) })
    )
  )

/**
 * The properties of the two levels sit apart, parInfo for the appliances and subInfo for their
 * services. Appliances may offer different numbers of services: four for the air conditioner, two
 * for the fridge.
 */
const booking = widget(
  'IMAGE_LINKAGE',
  '快速预约',
  {
    parInfo: { module_name: '快速预约', subTitle: '先选家电' },
    subInfo: { module_name: '再选服务', subTitle: '原厂工程师上门' },
    bk_gradient_color: ['#f6f7f8'],
    btnImg: drawing('install', 710, 120, '立即预约|选好服务 一键下单', 0)
  },
  [
    appliance(
      'aircon',
      '空调',
      ['install', '安装移机', 116001],
      ['clean', '深度清洗', 116010],
      ['repair', '故障维修', 116009],
      ['warranty', '延长保修', 116011]
    ),
    appliance(
      'washer',
      '洗衣机',
      ['clean', '内筒清洗', 116010],
      ['repair', '故障维修', 116009],
      ['warranty', '延长保修', 116011]
    ),
    appliance('fridge', '冰箱', ['repair', '故障维修', 116009], ['warranty', '延长保修', 116011]),
    appliance('hood', '油烟机', ['install', '上门安装', 116001], ['clean', '油污清洗', 116010])
  ]
)

/**
 * The title goes into the item and not onto the drawing, and the description is the same for each
 * card.
 */
const season = (art: Art, title: string, tone: number, actionID: number) =>
  item({ img: drawing(art, 280, 280, '', tone), title, desc: '在线预约 次日上门', content: toAction(actionID) })

const seasonal = widget(
  'FOCUS_CAROUSEL',
  '当季服务',
  { focusStyle: '2', parTitle: '当季服务', subTitle: '换季先保养', com_color: ['#D5F0F2', '#EAF7F8'] },
  [
    season('summer', '空调深度清洗', 2, 116010),
    season('laundryDay', '洗衣机除菌', 1, 116010),
    season('kitchen', '厨电焕新安装', 4, 116001),
    season('water', '净水器检修', 5, 116009)
  ]
)

/**
 * Has no items of its own: what it refers to is given by label_ids in its properties.
 */
const tips = widget('PLUS_VIP', '清洁妙招', {
  cardType: '2',
  style: '2',
  label_ids: [12],
  parTitle: '清洁妙招',
  subTitle: '跟着做就行',
  com_color: ['#DFF1DB', '#EFF8ED'],
  module_name: '清洁妙招'
})

/**
 * The articles are named by art_ids, while the widget still gets one item without any values, as
 * the other content widgets do.
 */
const guides = widget('CONTENT', '保养文章', { art_ids: [5104, 5106, 5111, 5118, 5122, 5124], style: '2' }, [item()])

/** The shop's second tab: help with what one has bought. */
export default layout({
  layoutId: 1002,
  tabType: '2',
  tabName: '澜朵服务',
  widgets: [
    services,
    visits,
    memberCard,
    booking,
    carePack,
    supplies,
    seasonal,
    neighbourGroups,
    video,
    care,
    upgrades,
    tips,
    guides
  ]
})
