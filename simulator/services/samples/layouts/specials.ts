/*
 * Builds the campaign pages: the kitchen venue, the cleaning day, the area for the unlimited
 * balance, and the newcomers' page. Helpers give them alike pictures, shelves, title bars and
 * sharing data. The pages are linked to each other: the kitchen leads to the cleaning day with a
 * task to browse, and to the unlimited area with a sample plan. The newcomers' id is exported
 * because the home page links to it.
 */
import type { FixedWidget } from '../../../../src/layout/model/layoutReply'
import type { Art } from '../../drawings/picture'
import { SAMPLE_PLAN } from '../../shop/unlimitedBalance'
import { drawing } from '../drawing'
import { type Good, goods } from '../goods'
import { group, item, layout, product, toAction, toProduct, widget } from '../layoutRecords'
import { tasks } from '../tasks'
import { coupons } from '../widgets/campaigns'

/**
 * The ids stand apart from the layouts because the kitchen page links to two pages that are built
 * after it; reading a const before its declaration has run would throw. The home page repeats 9281
 * as a plain number.
 */
const KITCHEN = 9281
const CLEANING = 9282
const UNLIMITED_AREA = 9283

/**
 * The same words are drawn in two sizes, 560 by 700 and 500 by 400. For the kitchen both carry
 * '厨房焕新|满3000减300'.
 */
const shared = (art: Art, title: string, description: string, tone: number) => ({
  isShare: '1',
  title,
  description,
  shareImg: drawing(art, 560, 700, `${title}|${description}`, tone),
  placardShareImg: drawing(art, 500, 400, `${title}|${description}`, tone)
})

/**
 * The given properties come after showCart, so a page can override it with its own value.
 */
const titleBar = (properties: FixedWidget['properties']) => ({
  type: 100,
  properties: { showCart: 'true', ...properties }
})

/**
 * Without content the picture has no link, as at the top of the newcomers' page.
 */
const picture = (name: string, img: string, content?: object) =>
  widget('PICTURE', name, {}, [item({ img, content, module_name: name })])

/**
 * The part before the bar names the widget, and the whole text is drawn on its head. '厨房大电|送装一体
 * 免费拆旧' with 2 columns gives the name '厨房大电' and picsnum '2'. Splitting always yields a first
 * part, so the fallback serves the type checker.
 */
const shelf = (art: Art, words: string, tone: number, columns: number, some: Good[]) =>
  widget(
    'PRODUCT',
    words.split('|')[0] ?? '',
    { picsnum: String(columns), img: drawing(art, 710, 120, words, tone), btnDesc: '马上抢' },
    [group(...some.map((good) => product(good)))]
  )

/** Its title bar goes from one colour to another. */
const kitchen = layout({
  layoutId: KITCHEN,
  shareInfo: shared('kitchen', '厨房焕新', '满3000减300', 4),
  fixedWidgetInfo: [
    titleBar({
      initialBackgroundColor: '#C99A3C',
      targetBackgroundColor: '#ffffff',
      initialIconColor: '#ffffff',
      targetIconColor: '#000000',
      showSuspensionButton: 'true',
      imgUrl: drawing('coupon', 100, 100, '', 1),
      buttonName: '我的券',
      content: JSON.stringify(toAction(108002))
    })
  ],
  widgets: [
    picture('厨房焕新', drawing('kitchen', 710, 304, '厨房焕新|烟灶洗烤 满3000减300', 4), toProduct(goods.dishwasher)),
    coupons,
    widget('PICTURE', '会场福利', {}, [
      item({
        img: drawing('coins', 348, 200, '逛会场|10秒领10澜币', 5),
        content: toAction(102008, { layoutId: CLEANING, ...tasks.browseVenue }),
        module_name: '逛会场领澜币'
      }),
      item({
        img: drawing('coupon', 348, 200, '畅思专区|余额兑无门槛券', 1),
        content: toAction(103004, { layoutId: UNLIMITED_AREA, planId: SAMPLE_PLAN }),
        module_name: '畅思专区'
      })
    ]),
    shelf('hood', '厨房大电|送装一体 免费拆旧', 4, 2, [goods.hood, goods.hob, goods.dishwasher, goods.oven]),
    shelf('cooker', '厨房小电|两件95折', 1, 3, [
      ...[goods.microwave, goods.airFryer, goods.blender],
      ...[goods.cooker, goods.kettle, goods.coffeeMachine]
    ]),
    shelf('water', '好水到家|净水热水 一次配齐', 2, 1, [goods.waterPurifier, goods.gasHeater, goods.waterDispenser])
  ]
})

/** Its title bar has pictures. */
const cleaning = layout({
  layoutId: CLEANING,
  shareInfo: shared('cleaning', '懒人清洁日', '扫拖洗烘 一台包办', 5),
  fixedWidgetInfo: [
    titleBar({
      initialBackgroundImg: drawing('leaves', 750, 500),
      targetBackgroundImg: drawing('leaves', 750, 196),
      initialBackgroundColor: '#3F8F55',
      initialIconColor: '#ffffff',
      targetIconColor: '#ffffff'
    })
  ],
  widgets: [
    picture('懒人清洁日', drawing('cleaning', 710, 304, '懒人清洁日|扫拖洗烘 一台包办', 5), toProduct(goods.vacuum)),
    shelf('vacuum', '地面交给它|扫拖洗地 解放双手', 5, 2, [
      ...[goods.vacuum, goods.mintVacuum],
      ...[goods.floorWasher, goods.stickVacuum]
    ]),
    picture(
      '耗材囤货季',
      drawing('gift', 710, 200, '耗材囤货季|2件9折 3件85折|去凑单', 1),
      toAction(106000, { campaignId: 5101 })
    ),
    shelf('washer', '衣物也省心|满2000返100元券', 0, 2, [goods.washer, goods.dryer, goods.washTower, goods.topLoader])
  ]
})

/**
 * Reached from the kitchen venue through action 103004, which also carries the plan. Unlike the
 * two venues it has neither sharing data nor a title bar.
 */
const unlimitedArea = layout({
  layoutId: UNLIMITED_AREA,
  widgets: [
    picture('余额当钱花', drawing('coupon', 710, 200, '余额当钱花|无门槛券 一件也能用', 1), toAction(108002)),
    shelf('gift', '畅思好物|人气小家电', 1, 2, [goods.speaker, goods.cooker, goods.kettle, goods.humidifier]),
    shelf('purifier', '焕新耗材|常换常新', 4, 3, [goods.filters, goods.brushes, goods.detergent])
  ]
})

/** The shop itself knows its id: a newcomer's gift on a product's page leads here. */
export const NEWCOMERS = 10825

const newcomers = layout({
  layoutId: NEWCOMERS,
  widgets: [
    picture('新人专享', drawing('gift', 710, 260, '新人专享|首单低至5折起', 1)),
    shelf('cooker', '首单好物|新人价仅此一次', 1, 2, [goods.cooker, goods.kettle, goods.speaker, goods.humidifier])
  ]
})

/**
 * A layout built above is exported as a page only if it stands in this list.
 */
export default [newcomers, kitchen, cleaning, unlimitedArea]
