import { action, observableRef } from 'mobx'
import { BaseStore } from '../foundation/stores/BaseStore'
import { latestGuard } from '../foundation/stores/latest'
import { pause } from '../foundation/util/pause'
import { serverNow } from '../foundation/util/serverNow'
import { TimeUtil } from '../foundation/util/TimeUtil'
import type { Stamped } from '../layout/store/widgetStores'

const BATCH_SIZE = 50
const PAUSE = 100

/** Without records the batch has failed. */
export interface Batch<Item> {
  records?: [id: number, record: Omit<Item, 'stampedAt'>][]
  error?: unknown
}

/** Loads a record for each id of a page, one batch at a time, and stamps all anew when the app comes back to the front. */
export abstract class BatchedRecordsStore<Item extends Stamped> extends BaseStore {
  @observableRef protected accessor records: ReadonlyMap<number, Item> = new Map()

  private waitingIds: number[] = []
  private missedIds: number[] = []
  private isFetching = false
  private readonly begin = latestGuard()
  private readonly foreground = TimeUtil.addListener(TimeUtil.keys.SHOWN_ONLY, () => this.stamp([...this.records]))

  /** Its page has gone. */
  remove() {
    this.foreground.remove()
    this.waitingIds = []
  }

  override askAgain() {
    super.askAgain()
    this.concatIds(this.missedIds.splice(0))
  }

  protected abstract fetchBatch(ids: number[]): Promise<Batch<Item>>

  /** The records stay, and a reply that is on its way still counts. */
  protected setIds(ids?: number[]) {
    this.begin()
    this.waitingIds = []
    this.missedIds = []
    this.isFetching = false
    this.concatIds(ids)
  }

  protected concatIds(ids?: number[]) {
    if (!ids?.length) return
    this.waitingIds.push(...ids)
    if (!this.isFetching) void this.fetchWaiting()
  }

  @action protected write(records: [number, Item][]) {
    this.records = new Map([...this.records, ...records])
  }

  private async fetchWaiting() {
    const isLatest = this.begin()
    this.isFetching = true
    while (this.waitingIds.length) {
      const ids = this.waitingIds.splice(0, BATCH_SIZE)
      const { records, error } = await this.fetchBatch(ids)
      if (records) {
        this._cleanError()
        this.stamp(records)
      } else {
        this._handleError(error)
        if (isLatest()) this.missedIds.push(...ids)
      }
      await pause(PAUSE)
      if (!isLatest()) return
    }
    this.isFetching = false
  }

  private stamp(records: NonNullable<Batch<Item>['records']>) {
    const stampedAt = serverNow()
    this.write(records.map(([id, record]) => [id, { ...record, stampedAt } as Item]))
  }
}
