import type { MobBaseRes } from '../../foundation/types'

/** One configured widget, item, group or tab. Every attribute arrives as text. */
export interface WidgetRecord {
  id: number
  widgetType: number
  widgetName?: string
  attrs?: Record<string, string | null | undefined>
  children?: WidgetRecord[]
}

/** Configuration of the page around the widgets: 99 header, 100 operation bar, 101 floating icon. */
export interface FixedWidget {
  type?: number
  properties?: Record<string, string | undefined> | null
}

/** One page of a layout, as the layout service sends it. */
export interface LayoutReply {
  layoutId?: number
  widgets?: WidgetRecord[]
  fixedWidgetInfo?: FixedWidget[] | null
  shareInfo?: {
    isShare?: string
    title?: string
    description?: string
    shareImg?: string
    placardShareImg?: string
  }
  tabName?: string
  popupId?: number
  systemTimeStamp?: number
  /** Device time at which the first page arrived. The shop adds it, and the stored copy keeps it. */
  localTime?: number
  totalCount?: number
}

export interface LayoutEnvelope {
  mobBaseRes: MobBaseRes<LayoutReply | undefined>
}

declare global {
  interface ApiResults {
    GET_WIDGET_CONFIG: LayoutReply
  }
}
