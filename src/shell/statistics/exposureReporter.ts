import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { parseHostRecord } from '../../foundation/bridge/parseHostRecord'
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
export interface ItemPlace {
  itemTop?: number
  itemHeight: number
}

/** An item that has measured itself after its list came to rest. */
export interface MeasuredItem {
  type: ExposureKey
  /** How many tracked items its list has: the pass is over when so many have measured themselves. */
  itemLength: number
  datum?: ExposureDatum | null
  place: ItemPlace
  containerKey: string
  pageKey?: string
}

class ExposureBucket {
  /** The running pass of each list, by the list's key. */
  readonly cache = new Map<string, { count: number; hasData: boolean }>()
  /** JSON texts of the items that were seen and not yet reported: seen twice is told once. */
  readonly reportList = new Set<string>()
  reportExtraData: object = {}

  constructor(
    readonly category: string,
    readonly dataKey: string
  ) {}

  startPass(containerKey: string) {
    const pass = { count: 0, hasData: false }
    this.cache.set(containerKey, pass)
    return pass
  }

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
export class ExposureReporter {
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

  /** A further item changes the list, so that what was counted of it no longer holds. */
  startPass(type: ExposureKey, containerKey: string) {
    this.buckets[type].startPass(containerKey)
  }

  takeItem({ type, itemLength, datum, place, containerKey, pageKey }: MeasuredItem) {
    const bucket = this.buckets[type]
    const pass = bucket.cache.get(containerKey) ?? bucket.startPass(containerKey)
    if (datum && Object.keys(datum).length > 0 && this.getVisibleItem(place)) {
      bucket.add(datum)
      pass.hasData = true
    }
    if (pass.count++ !== itemLength - 1) return
    bucket.startPass(containerKey)
    if (pass.hasData) this.reportData(pageKey)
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

NativeInterface.getNativePadding()
  .then((answer) => {
    exposureReporter.bottomInset = parseHostRecord<{ bottom?: number }>(answer)?.bottom || 0
  })
  .catch(() => {})
