/*
 * Serves sample layouts page by page, picking one by id or tab type from the layout modules that
 * the glob loads at start.
 */
import { api } from '../catalog'
import { type Route, refuse, type ServiceRequest, serve, succeed } from '../route'
import type { SampleLayout } from '../samples/layoutRecords'
import { clock } from '../world'

const files = import.meta.glob<SampleLayout | SampleLayout[]>('../samples/layouts/*.ts', {
  eager: true,
  import: 'default'
})
export const layouts = Object.values(files).flat()

export function layoutPage({ query }: Pick<ServiceRequest, 'query'>) {
  const { layoutId, tabType = '' } = query
  // A layoutId in the query wins and tabType is then ignored. Query values are text, so the id is
  // compared as text.
  const layout = layouts.find((one) => (layoutId ? String(one.layoutId) === layoutId : one.tabType === tabType))
  if (!layout) return refuse(404, '页面已下线')
  const size = Number(query.pageSize) || 50
  // Pages count from 1: pageNum 3 with pageSize 20 starts at 40. Missing, zero or unreadable
  // numbers fall back to page 1 and 50 widgets.
  const start = ((Number(query.pageNum) || 1) - 1) * size
  const widgets = layout.widgets.slice(start, start + size)
  return succeed({ ...layout, widgets, totalCount: layout.widgets.length, systemTimeStamp: clock.now() })
}

export const routes: Route[] = [serve(api.GET_WIDGET_CONFIG, layoutPage)]
