/*
 * Holds the ids of the theme pages and builds the pages themselves. The home and service tabs
 * import the ids to link to them, while the default export supplies the layouts. Each page goes
 * through theme(), which adds the sharing title and the title bar, and is filled with pictures,
 * shelves and a few shared widgets.
 */
import type { Art } from '../../drawings/picture'
import { drawing } from '../drawing'
import { type Good, goods } from '../goods'
import { group, item, layout, product, toAction, widget } from '../layoutRecords'
import { articles, video } from '../widgets/media'

/** Pages around one thought, behind the pictures of the home and the service tab. */
export const themes = {
  tradeIn: 9211,
  sleep: 9212,
  water: 9213,
  livingRoom: 9214,
  balcony: 9215,
  kitchenCare: 9216,
  brand: 9217,
  installation: 9218
}

/**
 * The width is fixed at 710 and the height varies. The widget's name is cut from the words:
 * '以旧换新|旧机当天估价 新机直接抵扣' is drawn in full but named '以旧换新'. The content may be left out for a
 * picture that leads nowhere.
 */
const picture = (art: Art, height: number, words: string, tone: number, content?: object) =>
  widget('PICTURE', words.split('|')[0] ?? '', {}, [item({ img: drawing(art, 710, height, words, tone), content })])

/**
 * Columns are given as a number but sent as text, so 3 becomes '3'.
 */
const shelf = (name: string, columns: number, ...some: Good[]) =>
  widget('PRODUCT', name, { picsnum: String(columns) }, [group(...some.map((good) => product(good)))])

/**
 * The type of the widgets is taken from layout's own parameter, so it follows when that changes.
 */
function theme(layoutId: number, title: string, ...widgets: Parameters<typeof layout>[0]['widgets']) {
  // Made anew on each call, so no two pages share one bar object.
  const bar = { type: 100, properties: { showCart: 'true' } }
  return layout({ layoutId, shareInfo: { title }, fixedWidgetInfo: [bar], widgets })
}

/**
 * Each of the eight ids above has exactly one page here. A new id needs a page as well: the test
 * of the links reports a linked layout that the shop cannot find.
 */
export default [
  theme(
    themes.tradeIn,
    '以旧换新',
    picture('renew', 304, '以旧换新|旧机当天估价 新机直接抵扣', 1),
    picture('install', 200, '上门取旧|送新机时一起带走 不收拆机费', 0),
    shelf('换新推荐', 2, goods.fridge, goods.washer, goods.aircon, goods.tv, goods.heater, goods.hood)
  ),
  theme(
    themes.sleep,
    '睡个好觉',
    picture('bedroom', 304, '睡个好觉|静音家电 低至21分贝', 3),
    shelf('整夜安静', 2, goods.familyAircon, goods.purifier, goods.humidifier, goods.fan),
    shelf('一句话关灯', 3, goods.speaker, goods.smartScreen, goods.wallPanel)
  ),
  theme(
    themes.water,
    '好水好生活',
    picture('water', 304, '好水好生活|净水换新 免费上门', 5),
    shelf('喝得放心', 2, goods.waterPurifier, goods.waterDispenser, goods.kettle, goods.filters),
    shelf('洗得舒服', 3, goods.gasHeater, goods.heater, goods.blueHeater)
  ),
  theme(
    themes.livingRoom,
    '客厅',
    picture('newHome', 304, '客厅|大屏时光 全家一起看', 0),
    shelf('大屏影音', 2, goods.largeTv, goods.tv, goods.projector, goods.soundbar),
    shelf('舒适空气', 2, goods.standAircon, goods.blueAircon)
  ),
  theme(
    themes.balcony,
    '阳台',
    picture('laundryDay', 304, '阳台|洗烘一体 不看天气', 1),
    shelf('洗烘搭档', 2, goods.washTower, goods.graphiteWasher, goods.dryer, goods.topLoader),
    shelf('洗护用品', 1, goods.detergent)
  ),
  theme(
    themes.kitchenCare,
    '厨电养护',
    picture('kitchen', 304, '厨电养护|三步做完 少一次维修', 4),
    widget('CONTENT', '跟着做', { art_ids: [5112, 5107, 5121, 5119], style: '1' }, [item()]),
    picture('clean', 200, '油烟机清洗|原厂工程师上门|去预约', 5, toAction(116010))
  ),
  theme(themes.brand, '品牌故事', video, picture('home', 240, '澜朵|把家照顾好 是一件日常小事', 2), articles),
  theme(
    themes.installation,
    '送装一体',
    picture('install', 304, '送装一体|次日上门 一次装好', 0),
    shelf('大件也省心', 2, goods.aircon, goods.waterPurifier, goods.dishwasher, goods.gasHeater)
  )
]
