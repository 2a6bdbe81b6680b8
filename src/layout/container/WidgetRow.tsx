import { observer } from 'mobx-react'
import type { ComponentType } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import type { StyleProp, ViewStyle } from '../../toolkit'
import type { WidgetViewModel } from '../model/viewModels'
import { widgetTypeConfig } from '../model/widgetTypes'
import { observedRenderer } from './observedRenderer'
import type { PageActions } from './PageActions'
import type { WidgetType } from './renderer'
import { renderers } from './renderers'
import { type WidgetFrame, WidgetWrapper } from './WidgetWrapper'
import { type Row, widgetBindings } from './widgetBindings'

export type GetItemStyle = (view: WidgetViewModel, row: number, rowCount: number) => StyleProp<ViewStyle>

interface WidgetRowProps extends Omit<Row, 'view'> {
  view: WidgetViewModel
  getItemStyle?: GetItemStyle
}

const typeNames = new Map<number, string>(Object.entries(widgetTypeConfig).map(([name, type]) => [type, name]))

const flush = { paddingTop: 0, paddingHorizontal: 0 }

/** How far the widgets keep from the edges of the page and from the widget above; the others have the usual distances. */
const distances: Partial<Record<WidgetType, ViewStyle>> = {
  BANNER: flush,
  LAYOUT_BANNER: flush,
  BRAND_ENDORSEMENT: flush,
  NAVIGATION: flush,
  CATEGORY: flush,
  TAG_BAR: flush,
  ANCHOR_BAR: flush,
  TAB_PRODUCT: flush,
  COUPON_PACK: flush,
  COUPON_TIMING: flush,
  PLUS_USER_CARD: flush,
  MYLANCOIN: flush,
  LOTTERY_DRAW: flush,
  EGG_MACHINE: flush,
  LANCOIN_LOTTERY: flush,
  TASK: flush,
  PRODUCT: { paddingTop: 0 },
  GUESSLIKE: { paddingTop: getPt(10) }
}

/** They keep their distances themselves. */
const compact = new Set<WidgetType>(['CONTENT', 'DEVICE', 'LAN_COIN_EXCHANGE', 'EQUITY_EXCHANGE'])

/** The page's own look of a row doesn't reach them. */
const unstyled = new Set<WidgetType>(['SECKILL_PRODUCT', 'IMAGE_LINKAGE', 'TWO_ROW_IMAGES'])

function frameOf(type: WidgetType, view: WidgetViewModel, itemStyle: StyleProp<ViewStyle>): WidgetFrame {
  return {
    wrapBackgroundColorList: view.wrapBackgroundColorList,
    // The games draw the picture behind them themselves.
    bgImg: view.desc === 'MYLANCOIN' ? view.bgImg : undefined,
    isCompact: compact.has(type) || ('isCompact' in view && view.isCompact),
    wrapStyle: unstyled.has(type) ? undefined : [distances[type], itemStyle]
  }
}

/** What every renderer gets of its widget. */
export function commonProps<View extends WidgetViewModel>(widget: View, listIndex: number, page: PageActions) {
  const { key, type, desc, canItemPress, canMorePress, isEmpty, ...view } = widget
  return { ...view, listKey: key, listIndex, layoutId: page.store.layoutId }
}

/** One widget of a page, drawn by the renderer of its type. Without a renderer it only keeps its place. */
export const WidgetRow = observer(function WidgetRow({ getItemStyle, ...row }: WidgetRowProps) {
  const { view, index, bars } = row
  const page = row.page.of(view)
  const itemStyle = getItemStyle?.(view, index, page.store.widgetList.length)
  const type = typeNames.get(view.type) as WidgetType
  // The tags would open what the stored copy doesn't know.
  const isWaiting = type === 'TAG_BAR' && page.store.isStorageDatum
  const Renderer =
    view.isEmpty || isWaiting
      ? undefined
      : (observedRenderer(renderers[type]) as ComponentType<Record<string, unknown>> | undefined)
  if (!Renderer) return <WidgetWrapper visibleType={view.visibleType} wrapStyle={[flush, itemStyle]} />
  const bind = widgetBindings[type] as unknown as (row: WidgetRowProps) => object
  return (
    <WidgetWrapper
      {...frameOf(type, view, itemStyle)}
      visibleType={view.visibleType}
      onLayout={type === 'ANCHOR_BAR' ? bars.measureAnchorBar : undefined}
    >
      <Renderer {...commonProps(view, index, page)} {...bind({ ...row, page })} />
    </WidgetWrapper>
  )
})
