import { layout } from '../layoutRecords'
import { seckill } from '../widgets/campaigns'
import { banners, picturePair, tags } from '../widgets/pictures'

/** A short page that grows below its tag bar: by recommended products, another layout, or content. */
export default layout({
  layoutId: 9002,
  tabName: '主会场',
  shareInfo: { title: '焕新主会场' },
  fixedWidgetInfo: [{ type: 100, properties: { showCart: 'true' } }],
  widgets: [banners, picturePair, seckill, tags]
})
