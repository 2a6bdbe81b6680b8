import { drawing } from '../drawing'
import { goods } from '../goods'
import { group, layout, product, widget } from '../layoutRecords'

const bestSellers = [goods.aircon, goods.topLoader, goods.airFryer, goods.fridge, goods.cooker, goods.floorWasher]

/** Behind the picture of the older category page, which names this id itself. */
export default layout({
  layoutId: 6770,
  tabName: '热销好物',
  shareInfo: { title: '热销好物' },
  widgets: [
    widget('PRODUCT', '热销好物', { picsnum: '2', img: drawing('gift', 710, 120, '热销好物|大家都在买', 0) }, [
      group(...bestSellers.map((good) => product(good)))
    ])
  ]
})
