import type { ActionInfo, WidgetLink } from '../../../foundation/types'
import { type Attributes, readAttributes, readRecord } from '../attributes'
import type { WidgetRecord } from '../layoutReply'
import type {
  ContentSource,
  RefreshInfo,
  WidgetBase,
  WidgetLogicEntry,
  WidgetMarks,
  WidgetView,
  WidgetViewModel
} from '../viewModels'

export interface WidgetToBuild {
  record: WidgetRecord
  attrs: Attributes
  base: WidgetBase
  /** Position in the page of records being analysed, which is `page`. */
  position: number
  page: WidgetRecord[]
}

/** Positions of widgets in the whole layout, both ends included. */
export interface AnchorRange {
  startNum: number
  endNum: number
  startNumKey?: number
  endNumKey?: number
}

/** What builders read of their layout, and what they leave there for the page and for later presses. */
export interface LayoutContext {
  readonly layoutId: number
  /** A tag has opened it below another layout. */
  readonly isLinked: boolean
  readonly widgetUIList: WidgetViewModel[]
  readonly widgetLogicObj: Record<string, WidgetLogicEntry> & { serviceTime?: number; localTime?: number }
  readonly widgetOtherUIObj: { refreshInfo: RefreshInfo }
  readonly ceilingComponentConf: Record<string, AnchorRange>
  readonly couponUnlimitedSkuIds: number[]
  readonly groupPurchaseCampaignIds: number[]
  readonly linkContentUIObject: Record<string, ContentSource | undefined>
  readonly parentPageParams: Record<string, boolean>
  contentUIObject: Partial<ContentSource>
  hasAffixWidget: boolean
  hasAnchorBarWidget: boolean
  hasProductTabAffixWidget: boolean
}

/** The fields of one kind of widget, with the common ones that it sets itself. */
export type Built<View extends WidgetView> = View & WidgetMarks & Partial<Pick<WidgetBase, 'wrapBackgroundColorList'>>

/** Answers nothing for a widget that lacks what its type needs. */
export type Builder<View extends WidgetView = WidgetView> = (
  widget: WidgetToBuild,
  layout: LayoutContext
) => Built<View> | undefined

export interface Item<Source extends string = never> {
  record: WidgetRecord
  attrs: Attributes & { [Key in Source]: NonNullable<Attributes[Key]> }
  /** Position among all records walked, those without an item included. */
  index: number
}

export const childrenOf = (record: WidgetRecord) => (record.children ?? []).filter(Boolean)
export const grandchildrenOf = (record: WidgetRecord) => childrenOf(record).flatMap(childrenOf)

export const itemsOf = (records: WidgetRecord[]): Item[] =>
  records.map((record, index) => ({ record, attrs: readAttributes(record.attrs), index }))

/** The records that have the attribute of which an item is made. */
export const itemsWith = <Source extends string>(source: Source, records: WidgetRecord[]) =>
  itemsOf(records).filter((item): item is Item<Source> => Boolean(item.attrs[source]))

export const someLink = (items: Item[]) => items.some(({ attrs }) => attrs.content)

/** The logic entry of an item, for its press and its statistic. */
export function addItemEntry(
  layout: LayoutContext,
  { record: parent, position }: WidgetToBuild,
  { record, attrs, index }: Item,
  more?: WidgetLogicEntry
) {
  layout.widgetLogicObj[record.id] = {
    id: record.id,
    parentId: parent.id,
    index,
    parentIndex: position,
    widgetType: record.widgetType,
    parentWidgetType: parent.widgetType,
    content: attrs.content,
    widgetName: parent.widgetName,
    ...more
  }
}

/** The logic entry of the widget itself, for its header or its "more". */
export function addWidgetEntry(
  layout: LayoutContext,
  { record, position }: WidgetToBuild,
  content: WidgetLogicEntry['content'],
  more?: WidgetLogicEntry
) {
  const { id, widgetType, widgetName } = record
  layout.widgetLogicObj[id] = { id, index: position, widgetType, content, widgetName, ...more }
}

/** Links the "more" of the widget, and tells whether it has one. */
export function addMoreLink(layout: LayoutContext, widget: WidgetToBuild) {
  const text = widget.attrs.show_more_link
  if (text) addWidgetEntry(layout, widget, readRecord(text) ?? { type: 'miniProgramePage', link: text })
  return Boolean(text)
}

/** A key for what has no id of its own. Neither another widget nor a later reading of the layout gets the same. */
export function makeKey(prefix: string, { record, position }: WidgetToBuild, layout: LayoutContext) {
  return `${prefix}${layout.widgetUIList.length + position}_${record.id}_${layout.widgetLogicObj.localTime}`
}

export const linkTo = (type: string, id?: number): WidgetLink | undefined =>
  id ? { type, link: String(id) } : undefined

/** Actions that widgets lead to by themselves. */
export const actionIds = {
  product: 102016,
  layoutPage: 102008,
  coinExchange: 103006,
  seckillProduct: 105000,
  couponList: 108002
} as const

export const actionLink = (action: ActionInfo): WidgetLink => ({ link: JSON.stringify(action) })
