import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'

/** Measures how long a video was watched. */
export class PlayTimeMeter {
  private startedAt?: number

  /** A second start drops the time before it. */
  start() {
    this.startedAt = Date.now()
  }

  /** Whole seconds since the start; nothing when it doesn't run. */
  stop() {
    const { startedAt } = this
    this.startedAt = undefined
    return startedAt === undefined ? undefined : Math.floor((Date.now() - startedAt) / 1000)
  }
}

export function reportPlayTime(spuId: string, skuId: string, seconds: number) {
  const watched = { spu_id: spuId, sku_id: skuId, play_time: seconds }
  reportClick(categoryConf.DETAIL_PLAY_VIDEO, watched)
}
