/*
 * Turns a sample draft into renderer props by sending it through the same kind of `WidgetHandler`
 * model as a layout record.
 */
import type { WidgetView } from '../../src/layout/model/viewModels'
import '../../src/layout/model/builders/rarer'
import { WidgetHandler } from '../../src/layout/model/WidgetHandler'
import { layout, type widget } from '../services/samples/layoutRecords'

/** What the page of a widget hands to its renderer. */
export function viewOf<Desc extends WidgetView['desc']>(desc: Desc, draft: ReturnType<typeof widget>) {
  const [view] = new WidgetHandler().setWidgetList(layout({ layoutId: 7001, widgets: [draft] }))
  // Also catches an empty result, where `view` is undefined.
  if (view?.desc !== desc) throw new TypeError(`The sample is no ${desc}`)
  // React keeps `key` for itself and does not pass it on as a prop, so it travels as `listKey`.
  const { key, type, ...fields } = view as Extract<typeof view, { desc: Desc }>
  return { ...fields, listKey: key, listIndex: 0 }
}
