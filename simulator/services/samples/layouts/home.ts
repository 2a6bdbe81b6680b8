/*
 * Puts together the home page, layout 1001, from widgets made here and widgets shared with other
 * pages. Small helpers turn pictures, words and links into items, the items fill widgets, and the
 * layout at the end lists those widgets next to its fixed ones. Links go out by id: to the themes,
 * the games page, the newcomers' page and the feeds, so a page that changes its id has to be
 * followed here unless the id is imported.
 */
import type { WidgetLink } from '../../../../src/foundation/types'
import type { Art } from '../../drawings/picture'
import { drawing } from '../drawing'
import { goods } from '../goods'
import { group, item, layout, product, toAction, toLayout, toProduct, widget } from '../layoutRecords'
import { GAMES_PAGE } from '../lotteries'
import { coupons, groupStrip, seckillVenue } from '../widgets/campaigns'
import { brands, entries, pictureBlock } from '../widgets/pictures'
import { activities, focus, memberGoods, ranking } from '../widgets/products'
import { feeds } from './homeFeeds'
import { NEWCOMERS } from './specials'
import { themes } from './themes'

/** The ground of the page's head takes the colour of the banner in view; white words have to be read on it. */
const banner = (art: Art, words: string, tone: number, color: string, content: WidgetLink) =>
  item({ img: drawing(art, 710, 304, words, tone), bk_gradient_color: [color], content })

/**
 * Page 9281 is the kitchen venue of specials.ts. Its id is not exported there, so it is written
 * out here and again among the rooms below; a new id has to be entered in each place.
 */
const banners = widget('BANNER', '首页轮播', {}, [
  banner('newHome', '全屋焕新季|以旧换新 至高补贴2000元|立即抢购', 0, '#2FA5B1', toLayout(9001, '全屋焕新季')),
  banner('laundryDay', '洗烘成套买|下单即赠护理剂|去看看', 1, '#DD805A', toProduct(goods.washTower, '洗烘成套买')),
  banner('summer', '微风空调节|0元安装 10年质保|马上抢', 2, '#5E88CF', toProduct(goods.aircon, '微风空调节')),
  banner('kitchen', '厨房焕新|满3000减300|逛逛会场', 4, '#C99A3C', toLayout(9281, '厨房焕新')),
  banner('cleaning', '懒人清洁日|扫拖洗烘 一台包办|去看看', 5, '#5DA268', toProduct(goods.mintVacuum, '懒人清洁日'))
])

const offers = widget('PICTURE', '今日活动', {}, [
  item({
    img: drawing('renew', 348, 200, '以旧换新|当天估价', 1),
    content: toLayout(themes.tradeIn),
    module_name: '以旧换新'
  }),
  item({
    img: drawing('coupon', 348, 200, '领券中心|满减神券', 4),
    content: toAction(108002),
    module_name: '领券中心'
  })
])

const games = widget('PICTURE', '天天抽好礼', {}, [
  item({
    img: drawing('gift', 710, 200, '天天抽好礼|转盘 扭蛋 澜币寻宝|去试试手气', 1),
    content: toLayout(GAMES_PAGE, '天天抽好礼'),
    module_name: '天天抽好礼'
  })
])

/**
 * The link for more leads to 9002, the id that taggedPage.ts gives its layout. The six products
 * form one group, with picsnum '3' sent as text, not as a number.
 */
const bargains = widget(
  'PRODUCT',
  '今日特惠',
  { picsnum: '3', img: drawing('flash', 710, 120, '今日特惠|每天10点更新', 1), show_more_link: toLayout(9002) },
  [
    group(
      product(goods.fridge),
      product(goods.vacuum),
      product(goods.airFryer),
      product(goods.washer),
      product(goods.tv),
      product(goods.cooker)
    )
  ]
)

const stories = widget('LAYOUT_BANNER', '生活提案', { style: '2' }, [
  item({
    img: drawing('bedroom', 710, 260, '睡个好觉|静音家电 低至21分贝', 3),
    content: toLayout(themes.sleep, '睡个好觉')
  }),
  item({
    img: drawing('water', 710, 260, '好水好生活|净水换新 免费上门', 5),
    content: toLayout(themes.water, '好水好生活')
  })
])

const newcomers = widget(
  'PRODUCT',
  '新品首发',
  { picsnum: '1', img: drawing('gift', 710, 120, '新品首发|晒单有礼', 2), btnDesc: '抢先购' },
  [group(product(goods.mintVacuum), product(goods.frenchFridge), product(goods.coffeeMachine))]
)

/**
 * The part of the words before the first bar also becomes the module name: '厨房|下厨省心' is drawn
 * whole, while module_name gets '厨房'.
 */
const room = (art: Art, words: string, tone: number, content: WidgetLink) =>
  item({ img: drawing(art, 226, 300, words, tone), content, module_name: words.split('|')[0] })

const rooms = widget('PICTURE', '按房间逛', {}, [
  room('kitchen', '厨房|下厨省心', 4, toLayout(9281)),
  room('newHome', '客厅|大屏时光', 0, toLayout(themes.livingRoom)),
  room('laundryDay', '阳台|洗烘一体', 1, toLayout(themes.balcony))
])

/**
 * Takes a finished feed layout and reads its id, so a tag cannot drift from the page that it
 * opens: feeds.cooling gives a link to 1012.
 */
const tag = (title: string, subTitle: string, { layoutId }: { layoutId: number }) =>
  item({ parTitle: title, subTitle, content: toLayout(layoutId) })

const tags = widget('TAG_BAR', '分类推荐', {}, [
  // A tag without a link shows what the shopper may like.
  item({ parTitle: '精选', subTitle: '为你推荐' }),
  tag('冰洗', '大家电', feeds.cooling),
  tag('空调电视', '客厅卧室', feeds.living),
  tag('厨卫', '焕新厨房', feeds.kitchen),
  tag('清洁智能', '懒人必备', feeds.smart)
])

/**
 * Links inside the properties of fixed widgets are stored as JSON text, unlike the links of items,
 * which stay objects. The test of the links parses such text to find them. In the widget of type
 * 101 new users and tourists share one target, the newcomers' page, while old users get an action
 * of their own.
 */
export default layout({
  layoutId: 1001,
  tabType: '',
  tabName: '首页',
  popupId: 4101,
  fixedWidgetInfo: [
    {
      type: 99,
      properties: {
        sloganImg: '/services/pictures/wordmark.svg?width=360&height=64',
        content: JSON.stringify(toLayout(themes.brand, '品牌故事'))
      }
    },
    {
      type: 101,
      properties: {
        newUserImg: drawing('gift', 144, 144),
        oldUserImg: drawing('coins', 144, 144),
        touristImg: drawing('gift', 144, 144),
        newUserJumpConfig: JSON.stringify(toAction(102008, { layoutId: NEWCOMERS })),
        oldUserJumpConfig: JSON.stringify(toAction(103000)),
        touristJumpConfig: JSON.stringify(toAction(102008, { layoutId: NEWCOMERS }))
      }
    }
  ],
  widgets: [
    banners,
    brands,
    entries,
    offers,
    bargains,
    seckillVenue,
    activities,
    coupons,
    pictureBlock,
    ranking,
    groupStrip,
    games,
    stories,
    focus,
    newcomers,
    memberGoods,
    rooms,
    tags
  ]
})
