/*
 * Fills one very long page by repeating a section of shared widgets after a single banner.
 */
import { layout } from '../layoutRecords'
import * as campaigns from '../widgets/campaigns'
import * as media from '../widgets/media'
import * as pictures from '../widgets/pictures'
import * as products from '../widgets/products'

/**
 * These 12 widgets repeat by place % 12. The last place, 298, gives 10 and so ends on
 * categoryCard. Repeats are the same objects, not copies.
 */
const section = [
  pictures.slimBanners,
  pictures.entries,
  pictures.picturePair,
  products.productGrid,
  products.ranking,
  pictures.brands,
  products.focus,
  pictures.pictureBlock,
  campaigns.countDown,
  products.activities,
  pictures.categoryCard,
  media.video
]

/** 300 widgets: a page that has to stay smooth. */
export default layout({
  layoutId: 9003,
  tabName: '逛到底',
  widgets: [
    pictures.banners,
    ...Array.from({ length: 299 }, (_none, place) => section[place % section.length] ?? pictures.brands)
  ]
})
