import { readBottomPadding } from '../../foundation/bridge/bottomPadding'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { device } from '../../toolkit/device'
import { deviceEvents } from '../../toolkit/events'
import { screen } from '../../toolkit/screen'
import { categoryConf } from './categoryConf'
import { NewStatisticsEvent, statisticsReporter } from './statisticsReporter'

/** The kinds of items whose appearance is reported. */
export const EXPOSURE_KEY = { PRODUCT: 'PRODUCT', GUESS_LIKE: 'GUESS_LIKE', CONTENT: 'CONTENT' } as const

export type ExposureKey = keyof typeof EXPOSURE_KEY

/** What is told of a seen item: `reportItem` joins the list of its kind, the other fields go beside that list. */
export interface ExposureDatum {
  reportItem?: unknown
  [extra: string]: unknown
}

/** Where an item stands in the window. */
interface ItemPlace {
  itemTop?: number
  itemHeight: number
}

/** An item that has measured itself after its list came to rest. */
interface MeasuredItem {
  type: ExposureKey
  /** How many tracked items its list has. */
  itemLength: number
  datum?: ExposureDatum | null
  place: ItemPlace
  containerKey: string
  pageKey?: string
}

/** The items of a list measure themselves one by one. The pass is over when all have. */
interface Pass {
  /** Drawn now. A long list draws only those near the screen. */
  items: number
  count: number
  hasData: boolean
}

class ExposureBucket {
  /** By the key of the list. */
  readonly cache = new Map<string, Pass>()
  /** JSON texts of the items that were seen and not yet reported: seen twice is told once. */
  readonly reportList = new Set<string>()
  reportExtraData: object = {}

  constructor(
    readonly category: string,
    readonly dataKey: string
  ) {}

  add({ reportItem, ...extra }: ExposureDatum) {
    this.reportList.add(JSON.stringify(reportItem ?? null))
    this.reportExtraData = extra
  }

  /** Gives what is to be reported, and forgets it. */
  empty() {
    const items = [...this.reportList].map((text) => JSON.parse(text))
    const value = { ...this.reportExtraData, [this.dataKey]: items }
    this.reportList.clear()
    this.reportExtraData = {}
    return items.length > 0 ? value : undefined
  }
}

/** The name under which a page's seen items are reported. */
export const pageKeyOf = (name?: string) =>
  name && (name.includes('_') ? `show_rodizedez_${name}` : `show-tovramall-${name}`)

/** Gathers what the shopper has seen in lists that came to rest, and reports it together. */
class ExposureReporter {
  /** What the host's own bar covers at the bottom. */
  bottomInset = 0
  private readonly topInset = NavBarStyles.General.TotalNavHeight
  /** Finished passes whose items are not reported yet. */
  private requestCount = 0
  private readonly buckets: Record<ExposureKey, ExposureBucket> = {
    PRODUCT: new ExposureBucket(categoryConf.EXPOSE_WIDGET_PRODUCTS, 'sku_list'),
    GUESS_LIKE: new ExposureBucket(categoryConf.EXPOSE_WIDGET_LIKE_GOODS, 'sku_list'),
    CONTENT: new ExposureBucket(categoryConf.EXPOSE_WIDGET_CONTENTS, 'content_list')
  }

  constructor(private readonly report: (event: NewStatisticsEvent) => void) {}

  /** An item has been drawn. What was counted before no longer holds. The answer takes it out again. */
  addItem(type: ExposureKey, containerKey: string) {
    const { cache } = this.buckets[type]
    const pass = cache.get(containerKey) ?? { items: 0, count: 0, hasData: false }
    cache.set(containerKey, Object.assign(pass, { items: pass.items + 1, count: 0, hasData: false }))
    return () => {
      pass.items--
      if (pass.items === 0) cache.delete(containerKey)
    }
  }

  takeItem({ type, itemLength, datum, place, containerKey, pageKey }: MeasuredItem) {
    const bucket = this.buckets[type]
    const pass = bucket.cache.get(containerKey)
    if (!pass) return
    if (datum && Object.keys(datum).length > 0 && this.getVisibleItem(place)) {
      bucket.add(datum)
      pass.hasData = true
    }
    pass.count++
    if (pass.count < Math.min(itemLength, pass.items)) return
    const { hasData } = pass
    Object.assign(pass, { count: 0, hasData: false })
    if (hasData) this.reportData(pageKey)
  }

  /** Whether at least half of an item can be seen below the navigation bar. */
  getVisibleItem({ itemTop, itemHeight }: ItemPlace) {
    if (itemTop === undefined || itemHeight <= 0) return false
    return this.visibleHeight(itemTop, itemHeight) / itemHeight >= 0.5
  }

  /** Every second pass with something new is worth a report. */
  reportData(pageKey?: string) {
    this.requestCount++
    if (this.requestCount === 2) this.reportAction(pageKey)
  }

  reportAction(pageKey?: string) {
    if (this.requestCount === 0) return
    this.requestCount = 0
    this.parseExposureData(pageKey)
  }

  parseExposureData(pageKey?: string) {
    for (const bucket of Object.values(this.buckets)) {
      const seen = bucket.empty()
      if (seen) this.report(new NewStatisticsEvent(bucket.category, 'expose', null, { page_name: pageKey, ...seen }))
    }
  }

  private visibleHeight(top: number, height: number) {
    const { topInset, bottomInset } = this
    if (top < 0) return height + top - topInset
    if (top > topInset) {
      const reachesPastTheEnd = top < screen.height && top + height > screen.height
      return screen.height - top - (device.os === 'ios' && reachesPastTheEnd ? bottomInset : 0)
    }
    return top > 0 && top < topInset ? height - (topInset - top) : height
  }
}

export const exposureReporter = new ExposureReporter(statisticsReporter.report)

deviceEvents.addListener<string | undefined>(EventNames.EXPOSURE_ACTION, (pageName) =>
  exposureReporter.reportAction(pageKeyOf(pageName))
)

readBottomPadding().then(
  (height) => {
    exposureReporter.bottomInset = height
  },
  () => {}
)
