/*
 * Puts together the device tab from widgets made here and from shared ones for devices, membership
 * and recommendations. The helpers turn a drawing, a text and a link into items, and the order in
 * `widgets` is the order in the layout.
 */
import type { WidgetLink } from '../../../../src/foundation/types'
import type { Art } from '../../drawings/picture'
import { drawing } from '../drawing'
import { goods } from '../goods'
import { group, item, layout, product, toAction, toLayout, widget } from '../layoutRecords'
import { devices, recommendations } from '../widgets/media'
import { memberCard } from '../widgets/membership'

const help = (art: Art, name: string, content: WidgetLink) =>
  item({ img: drawing(art, 92, 92), content: { ...content, name }, module_name: name })

/**
 * Installation and repair open the same action and differ only in `index`, 0 and 1.
 */
const helps = widget('NAVIGATION', '设备服务', { style: '5', titleColor: '#2C2C2C' }, [
  group(
    help('manual', '说明书', toAction(120007)),
    help('home', '共享设备', toAction(125002)),
    help('install', '预约安装', toAction(116008, { index: 0 })),
    help('repair', '一键报修', toAction(116008, { index: 1 })),
    help('waterPurifier', '水质地图', toAction(125007))
  )
])

/**
 * The products sit in a `group`, one level below the widget.
 */
const supplies = widget(
  'PRODUCT',
  '设备耗材',
  { picsnum: '3', img: drawing('filter', 710, 120, '该换耗材啦|原厂正品 次日送达', 2) },
  [group(product(goods.filters), product(goods.brushes), product(goods.detergent))]
)

/**
 * All scenes lead to the same layout. The module name is the text before "|", such as 回家.
 */
const scene = (art: Art, words: string, tone: number) =>
  item({ img: drawing(art, 226, 300, words, tone), content: toLayout(12078), module_name: words.split('|')[0] })

const scenes = widget('PICTURE', '智能场景', {}, [
  scene('newHome', '回家|灯亮风起', 0),
  scene('kitchen', '下厨|烟灶联动', 4),
  scene('bedroom', '安睡|整夜恒温', 3)
])

/** The host's device tab: the user's home, and what goes with it. */
export default layout({
  layoutId: 1006,
  tabType: '6',
  tabName: '设备',
  widgets: [devices, helps, memberCard, supplies, scenes, recommendations]
})
