/*
 * Builds the sample widgets that consist mainly of pictures with links: banners, category entries,
 * picture blocks, linked rooms and tags. Small helpers such as `banner`, `twoRowProduct` and
 * `linkedPicture` fix the fields that sibling items share, so the tables below hold just what
 * differs. The `categories` table feeds two widgets. All of it is evaluated on import except
 * `anchors`, which a caller runs with the sections of its own layout.
 */
import type { Art } from '../../drawings/picture'
import { drawing } from '../drawing'
import { goods } from '../goods'
import { group, item, toAction, toLayout, toProduct, widget } from '../layoutRecords'

/**
 * Each banner brings its own gradient, so the colours sit on the item and not on the widget.
 */
const banner = (art: Art, words: string, tone: number, colors: string[], content: object) =>
  item({ img: drawing(art, 710, 304, words, tone), bk_gradient_color: colors, content })

export const banners = widget('BANNER', '首页轮播', {}, [
  banner('home', '全屋焕新季|以旧换新 至高补贴2000元', 0, ['#A9DDE2', '#E3F6F7'], toLayout(9002, '全屋焕新季')),
  banner('washer', '洗烘成套买|下单即赠护理剂', 1, ['#F6C3A6', '#FDEEE6'], toProduct(goods.washer, '洗烘成套买')),
  banner('aircon', '微风空调节|0元安装 10年质保', 2, ['#B4C8F1', '#EAF0FC'], toProduct(goods.aircon, '微风空调节'))
])

/**
 * `as const` keeps each row a tuple with a literal art name; without it the parts would widen to
 * `string | number` and no longer fit the parameters of `drawing` and `toCategory`. The id has two
 * uses: link target and last argument of `drawing`. The order matters too, since `categoryCard`
 * takes the first eight.
 */
const categories = [
  ['fridge', '冰箱冷柜', 1],
  ['washer', '洗衣干衣', 2],
  ['aircon', '空调', 3],
  ['tv', '电视影音', 4],
  ['heater', '热水器', 5],
  ['hood', '厨房大电', 6],
  ['cooker', '厨房小电', 7],
  ['vacuum', '清洁电器', 8],
  ['lock', '智能家居', 9],
  ['purifier', '环境电器', 10]
] as const

/**
 * The link carries the id as a string, so 3 becomes '3', and the name travels with it.
 */
const toCategory = (name: string, id: number) => ({ type: 'category', link: String(id), name })

export const entries = widget(
  'NAVIGATION',
  '金刚区',
  { style: '5', titleColor: '#2C2C2C', bk_gradient_color: ['#ffffff', '#f6f7f8'] },
  [
    group(
      ...categories.map(([art, name, id]) =>
        item({ img: drawing(art, 92, 92, '', id), content: toCategory(name, id), module_name: '首页入口' })
      )
    )
  ]
)

export const brands = widget('BRAND_ENDORSEMENT', '品牌背书')

/**
 * The empty object fills the parameter slot of `toAction`, so that the title can be passed third.
 */
export const slimBanners = widget('LAYOUT_BANNER', '腰封轮播', { style: '2' }, [
  item({ img: drawing('coupon', 710, 200, '领券中心|天天有神券', 1), content: toAction(108002, {}, '领券中心') }),
  item({ img: drawing('gift', 710, 200, '会员日|每月18日双倍澜币', 3), content: toAction(113000, {}, '会员日') })
])

/**
 * Two pictures of 348 take 696 of the 710 that the wide banners above measure, which leaves 14
 * between them.
 */
export const picturePair = widget('PICTURE', '会场双图', {}, [
  item({
    img: drawing('dishwasher', 348, 220, '厨房焕新|满3000减300', 4),
    content: toLayout(9002),
    module_name: '厨房会场'
  }),
  item({
    img: drawing('vacuum', 348, 220, '懒人清洁|第二件半价', 5),
    content: toProduct(goods.vacuum),
    module_name: '清洁会场'
  })
])

/**
 * The price goes into `parTitle` and the old price into `subTitle`. Both are ready texts with the
 * currency sign, not read from `goods`, so a changed price there has to be repeated in the calls
 * below.
 */
const twoRowProduct = (img: string, price: string, oldPrice: string, content: object) =>
  item({
    img,
    parTitle: price,
    productParTitleColor: '#EE3333',
    subTitle: oldPrice,
    productSubTitleColor: '#999999',
    isLine: true,
    content
  })

/**
 * The children are of two kinds: the first is a whole LAYOUT_BANNER widget with items of its own,
 * the others are plain items with product pictures as their children. Code that walks this list
 * can't treat the first like the rest.
 */
export const pictureBlock = widget(
  'TWO_ROW_IMAGES',
  '一拖二',
  { module_name: '今日推荐', bk_gradient_color: ['#f6f7f8'] },
  [
    {
      ...widget('LAYOUT_BANNER', '左侧轮播', {}, [
        item({
          img: drawing('fridge', 344, 552, '云境冰箱|超薄嵌入', 0),
          content: toProduct(goods.fridge, '云境冰箱')
        }),
        item({ img: drawing('tv', 344, 552, '视野电视|在家看大片', 3), content: toProduct(goods.tv, '视野电视') })
      ])
    },
    item({ parTitle: '每日秒杀', parTitleColor: '#2C2C2C', subTitle: '抢到就是赚到', content: toLayout(9002) }, [
      twoRowProduct(goods.cooker.img, '¥429', '¥499', toProduct(goods.cooker)),
      twoRowProduct(goods.heater.img, '¥1199', '¥1299', toProduct(goods.heater))
    ]),
    item({ parTitle: '新人专区', parTitleColor: '#2C2C2C', subTitle: '首单更优惠', content: toAction(108002) }, [
      twoRowProduct(drawing('speaker', 316, 144, '小声音箱|首单立减100', 2), '¥199', '¥299', toProduct(goods.speaker))
    ])
  ]
)

const linkedPicture = (art: Art, title: string, content: object) =>
  item({ img: drawing(art, 200, 200), title, titleColor: '#666666', content })

/**
 * Two levels: each item is a room, and its children are the linked pictures for that room.
 * `parInfo` heads the rooms and `subInfo` the pictures.
 */
export const linkedPictures = widget(
  'IMAGE_LINKAGE',
  '场景搭配',
  {
    bk_gradient_color: ['#f6f7f8'],
    parInfo: { module_name: '选一个房间', subTitle: '看看怎么搭', img: drawing('home', 710, 360, ' ', 0) },
    subInfo: { module_name: '搭配推荐', subTitle: '点图片去看看' }
  },
  [
    item({ img: drawing('kitchen', 200, 200, '', 4), title: '厨房' }, [
      linkedPicture('hood', '净厨油烟机', toProduct(goods.hood)),
      linkedPicture('dishwasher', '洁宴洗碗机', toProduct(goods.dishwasher))
    ]),
    // The editor lets a room without products through.
    item({ img: drawing('home', 200, 200, '书房', 2), title: '书房' }),
    item({ img: drawing('laundryDay', 200, 200, '', 1), title: '阳台' }, [
      linkedPicture('washer', '轻澜洗衣机', toProduct(goods.washer))
    ])
  ]
)

/**
 * Takes the first eight of the ten categories, so ids 9 and 10 appear among `entries` alone. Both
 * widgets use `toCategory`, hence the same category has the same target in each.
 */
export const categoryCard = widget(
  'CATEGORY',
  '分类卡片',
  { name: '逛逛分类', module_name: '分类卡片', content: toAction(107000, { catalogId: 1 }) },
  [
    group(
      ...categories
        .slice(0, 8)
        .map(([art, name, id]) =>
          item({ img: drawing(art, 156, 184, '', id), module_name: name, content: toCategory(name, id) })
        )
    )
  ]
)

/**
 * The four tags differ on purpose in shape: one without a target, one with a layout, one whose
 * `link` is written out as JSON text with its action id, and one with article labels.
 */
export const tags = widget('TAG_BAR', '底部标签', {}, [
  item({ parTitle: '猜你喜欢', subTitle: '为你精选' }),
  item({ parTitle: '全屋焕新', subTitle: '满额立减', content: toLayout(9001) }),
  item({
    parTitle: '以旧换新',
    subTitle: '免费拆旧',
    content: { link: JSON.stringify({ actionID: 102008, layoutId: 9001 }) }
  }),
  item({ parTitle: '生活灵感', subTitle: '好文好物', config: '2', labelIds: [12, 13], style: '3' })
])

/** Entries of an anchor bar: title, first and last widget of the layout, counted from 1. */
export const anchors = (...sections: [title: string, startNum: number, endNum: number][]) =>
  widget(
    'ANCHOR_BAR',
    '楼层导航',
    { titleDefaultColor: '#666666', titleSelectedColor: '#ffffff', tagSelectedColor: '#28BECA' },
    sections.map(([title, startNum, endNum]) => item({ title, startNum, endNum }))
  )
