import { reportEventNew } from '../../foundation/bridge/hostAnalytics'
import { AdMarkUtil } from './AdMarkUtil'
import { CrmIdUtil } from './CrmIdUtil'

export { categoryConf as CatogoryEntry } from './categoryConf'

/** Without a value the event says null; a value that is undefined is left out of the report. */
type Value = [value?: unknown]

export class NewStatisticsEvent {
  readonly action: string
  readonly value: unknown

  constructor(
    readonly category: string | undefined,
    action?: string | null,
    _target?: unknown,
    ...value: Value
  ) {
    this.action = action || 'click'
    this.value = value.length ? value[0] : null
  }
}

let currentPage: string | undefined
let lastTime = 0

/** The analytics take two events of the same time for one. */
function nextTime() {
  const now = Date.now()
  lastTime = now === lastTime ? now + 1 : now
  return lastTime
}

/** What brought the shopper here: an advertisement, a campaign, both or neither. */
function marks() {
  const adMark = AdMarkUtil.getAdRandom()
  const crmId = CrmIdUtil.getCrmId()
  return [...(adMark ? [{ mark_type: 'shorturl', mark_id: adMark }] : []), ...(crmId ? [{ crmId }] : [])]
}

/** Reports under a key of `categoryConf` what is no press: "show", "pop", "close" … Without a key nothing is sent. */
export function reportEvent(key: string | undefined, action: string, ...value: Value) {
  if (key) statisticsReporter.report(new NewStatisticsEvent(key, action, null, ...value))
}

/** Reports a press: `reportClick(categoryConf.CART_DELETE, { sku_id })`. */
export const reportClick = (key?: string, ...value: Value) => reportEvent(key, 'click', ...value)

/** The one way out for the shop's statistics. */
export const statisticsReporter = {
  /** The statistics name of the page that shows. */
  setCurrentPage(page?: string) {
    currentPage = page
  },
  getCurrentPage: () => currentPage,

  simpleShowReport(page?: string, ...value: Value) {
    if (page) reportEvent(`show-tovramall-${page}`, 'show', ...value)
  },
  simpleHideReport(page?: string, _target?: unknown, ...value: Value) {
    if (page) reportEvent(`hide-tovramall-${page}`, 'hide', ...value)
  },
  simpleClickReport: (category?: string) => reportClick(category),

  report({ category, value, action }: NewStatisticsEvent) {
    const payload = {
      category,
      value,
      action_type: action,
      bu: 'Kelbo',
      act_time: nextTime(),
      mark_info: marks()
    }
    // Whatever is wrong with a statistic, the shopper's press goes on.
    try {
      console.debug(JSON.stringify(payload))
      reportEventNew(payload, true)
    } catch (error) {
      console.warn(error)
    }
  }
}
