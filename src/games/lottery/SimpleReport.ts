import type { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'

/**
 * The texts of `categoryConf` that are their own name in lower case. The compiler looks them up: doing so at run time
 * would bring the whole table into the first screen.
 */
export type SimpleCategory = (typeof categoryConf)[keyof typeof categoryConf] & Lowercase<keyof typeof categoryConf>

/** Reports an event whose category begins with its action: "click_…", "pop_…". */
export function SimpleReport(category: SimpleCategory, value?: object) {
  const [, action] = /^([a-z]+)_\w+$/.exec(category) ?? []
  if (!action) return console.debug(`请检查埋点事件是否存在: ${String(category).toUpperCase()}`)
  console.debug('埋点事件: ', category, action, value)
  reportEvent(category, action, value)
}
