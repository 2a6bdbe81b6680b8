import { layout } from '../layoutRecords'
import { seckill } from '../widgets/campaigns'
import { banners, picturePair, tags } from '../widgets/pictures'

/** A short page that grows below its tag bar: by recommended products, another layout, or content. */
export default layout({
  layoutId: 9002,
  tabName: '主会场',
  widgets: [banners, picturePair, seckill, tags]
})
