import type { WidgetLink } from '../../../../src/foundation/types'
import type { Art } from '../../drawings/picture'
import { drawing } from '../drawing'
import { goods } from '../goods'
import { group, item, layout, product, toAction, toLayout, toProduct, widget } from '../layoutRecords'

const service = (art: Art, name: string, content: WidgetLink) =>
  item({ img: drawing(art, 92, 92), content: { ...content, name }, module_name: name })

const services = widget('NAVIGATION', '服务入口', { style: '4', titleColor: '#2C2C2C' }, [
  group(
    service('install', '预约安装', toAction(116001)),
    service('repair', '故障维修', toAction(116009)),
    service('clean', '家电清洗', toAction(116010)),
    service('renew', '以旧换新', toLayout(9002)),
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
    content: toLayout(9002),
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
  item({ img: drawing('kitchen', 710, 260, '厨电养护|三步做完 少一次维修', 4), content: toLayout(9002, '厨电养护') })
])

const upgrades = widget('PRODUCT', '换新推荐', { picsnum: '2' }, [
  group(product(goods.waterPurifier), product(goods.gasHeater), product(goods.fridge), product(goods.dishwasher))
])

/** The shop's second tab: help with what one has bought. */
export default layout({
  layoutId: 1002,
  tabType: '2',
  tabName: '澜朵服务',
  widgets: [services, visits, supplies, care, upgrades]
})
