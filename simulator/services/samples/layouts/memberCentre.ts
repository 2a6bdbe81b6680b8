/*
 * Builds the pages of the member centre: one for shoppers who are offered the card, one for
 * members, one that explains the levels, and one for each privilege or opening gift. Ids and texts
 * of the privileges come from privileges.ts, so an entry added there gets its page without a
 * change here.
 */
import { drawing } from '../drawing'
import { type Good, goods } from '../goods'
import { group, item, layout, product, toAction, widget } from '../layoutRecords'
import { centreLayouts, openingGifts, privileges } from '../privileges'

const LEVELS_EXPLAINED = 10100

/**
 * Each picture is a pair of an image and an optional link. A pair without a link yields an item
 * whose content is undefined, as on the page that explains the levels.
 */
const pictures = (name: string, ...some: [img: string, content?: object][]) =>
  widget(
    'PICTURE',
    name,
    {},
    some.map(([img, content]) => item({ img, content, module_name: name }))
  )

const shelf = (words: string, some: Good[]) =>
  widget('PRODUCT', '会员好物', { picsnum: '2', img: drawing('flash', 710, 120, words, 4), btnDesc: '去看看' }, [
    group(...some.map((good) => product(good)))
  ])

const entries = pictures(
  '会员入口',
  [drawing('warranty', 348, 200, '会员等级|成长值与权益', 2), toAction(111002)],
  [drawing('coins', 348, 200, '签到领币|1澜币抵1元', 4), toAction(113002)]
)

const favourites = [goods.washer, goods.vacuum, goods.dishwasher, goods.waterPurifier, goods.cooker, goods.airFryer]

/**
 * The tone runs through 0 to 5 and starts again, so the seventh page, at place 6, has tone 0 like
 * the first. The shelf takes the first four favourites, so their order above decides which ones
 * appear.
 */
const privilegePages = [...privileges, ...openingGifts].map(({ layoutId, name, line, art }, place) =>
  layout({
    layoutId,
    widgets: [
      pictures(name, [drawing(art, 710, 304, `${name}|${line}`, place % 6)]),
      shelf('会员都在买|人气家电', favourites.slice(0, 4))
    ]
  })
)

/**
 * The offer and member pages share their entries and favourites; the words on the shelf are what
 * differs.
 */
export default [
  layout({ layoutId: centreLayouts.offer, widgets: [entries, shelf('开卡享会员价|买一件就回本', favourites)] }),
  layout({ layoutId: centreLayouts.member, widgets: [entries, shelf('PLUS专享|会员价已生效', favourites)] }),
  layout({
    layoutId: LEVELS_EXPLAINED,
    shareInfo: { title: '会员说明' },
    widgets: [
      pictures('普通会员', [drawing('home', 710, 240, '普通会员|注册即享价格保护与生日礼', 2)]),
      pictures('澜朵会员', [drawing('coins', 710, 240, '澜朵会员|绑定设备 购物返澜币', 0)]),
      pictures('PLUS会员', [drawing('gift', 710, 240, 'PLUS会员|开通年卡 尊享8大权益', 4)])
    ]
  }),
  ...privilegePages
]
