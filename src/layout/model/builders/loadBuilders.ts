import type { LayoutReply } from '../layoutReply'
import { widgetTypeConfig } from '../widgetTypes'
import { builders } from '.'

const knownTypes = new Set<number>(Object.values(widgetTypeConfig))

/** Whether a page of a layout names a widget whose builder has not been loaded yet. */
export const lacksBuilders = (page?: LayoutReply | null) =>
  Array.isArray(page?.widgets) &&
  page.widgets.some((record) => knownTypes.has(record?.widgetType) && !builders[record.widgetType])

/** Never rejects: without them their widgets stay empty, and the next page that names one tries again. */
export const loadRarerBuilders = () => import('./rarer').catch(console.warn)
