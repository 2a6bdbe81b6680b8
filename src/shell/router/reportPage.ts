import type { RoutedPage } from '../page/BaseRouteWrapper'
import { pageOf } from '../page/defineScene'
import { reportEvent, statisticsReporter } from '../statistics/statisticsReporter'

/** Reports the show or hide of a screen under its statistics name. A page may give the value, or report nothing. */
export function reportPage(change: 'show' | 'hide', scene?: RoutedPage, name?: string) {
  if (!scene || !name) return
  const page = pageOf(scene) ?? scene
  const report = (value: unknown) => reportEvent(`${change}-tovramall-${name}`, change, value)
  if (change === 'show') {
    if (page.autoShowStatistics) page.autoShowStatistics(report)
    else statisticsReporter.simpleShowReport(name)
  } else if (page.autoHideStatistics) page.autoHideStatistics(report)
  else statisticsReporter.simpleHideReport(name)
}
