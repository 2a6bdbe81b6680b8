import { statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { deviceEvents } from '../../toolkit/events'
import { EventNames } from './EventNames'

/** Before the host takes the screen: videos stop, and the page counts as left. */
export function leaveShop() {
  deviceEvents.emit(EventNames.VIDEO_PLAY, {})
  const page = statisticsReporter.getCurrentPage()
  if (!page) return
  statisticsReporter.simpleHideReport(page)
  // Without a current page the router won't report a second hide when the view closes.
  statisticsReporter.setCurrentPage()
}
