import type { WidgetLink } from '../../../src/foundation/types'
import type { LayoutReply, WidgetRecord } from '../../../src/layout/model/layoutReply'
import { widgetTypeConfig } from '../../../src/layout/model/widgetTypes'
import type { Good } from './goods'

/** A widget or an item before its layout gives it an id. */
interface Draft {
  widgetType: number
  widgetName?: string
  attrs: Record<string, string>
  children: Draft[]
}

type Attrs = Record<string, unknown>

const ITEM = 1000

/** The layout editor stores every value as text, and records and lists as JSON. */
function asTexts(attrs: Attrs) {
  const set = Object.entries(attrs).filter(([, value]) => value !== undefined)
  return Object.fromEntries(set.map(([key, value]) => [key, typeof value === 'string' ? value : JSON.stringify(value)]))
}

export const widget = (
  type: keyof typeof widgetTypeConfig,
  widgetName: string,
  attrs: Attrs = {},
  children: Draft[] = []
): Draft => ({ widgetType: widgetTypeConfig[type], widgetName, attrs: asTexts(attrs), children })

export const item = (attrs: Attrs = {}, children: Draft[] = []): Draft => ({
  widgetType: ITEM,
  attrs: asTexts(attrs),
  children
})

/** Most lists hold their items one level deeper. */
export const group = (...items: Draft[]) => item({}, items)

/** A product as the editor copies it into a layout. */
export const product = (good: Good, more: Attrs = {}) =>
  item({
    sku_id: good.skuId,
    spu_id: good.spuId,
    prod_name: good.name,
    desc: good.desc,
    img: good.img,
    priceUnitYuan: good.price,
    preferentialPrice: good.reduced,
    preferentialDesc: good.reduction,
    plusPrice: good.plusPrice,
    deductPrice: good.coins,
    exclusivePrice: good.newcomerPrice,
    campTag: good.campaign,
    salesNum: good.sold,
    stock: good.stock,
    prod_real_price: good.reduced ?? good.price,
    market_price: good.price,
    prod_show_price: good.price,
    product_show_platform: 'app',
    ...more
  })

export const toProduct = (good: Good, name?: string): WidgetLink => ({
  type: 'product',
  link: String(good.skuId),
  name
})

export const toLayout = (layoutId: number, name?: string): WidgetLink => ({
  type: 'project',
  link: String(layoutId),
  name
})

export const toAction = (actionID: number, parameters: object = {}, name?: string): WidgetLink => ({
  type: 'picture',
  link: JSON.stringify({ actionID, ...parameters }),
  name
})

export interface SampleLayout extends LayoutReply {
  layoutId: number
  /** The tab page that shows it, as the pages name their tabs. The home page names none. */
  tabType?: string
  widgets: WidgetRecord[]
}

/** Gives every widget and item its id. */
export function layout({ widgets, ...page }: Omit<SampleLayout, 'widgets'> & { widgets: Draft[] }): SampleLayout {
  let id = page.layoutId * 1000
  const number = (draft: Draft): WidgetRecord => {
    id += 1
    return { id, ...draft, children: draft.children.map(number) }
  }
  return { ...page, widgets: widgets.map(number) }
}
