/*
 * Turns the winners and the visitors of a lottery into short lines with a key, a picture and a
 * text. Missing names and pictures become empty strings, so a sparse record still gives a line.
 */
import type { ResultPage } from '../../foundation/net/results'
import type { Id } from '../../foundation/util/ids'
import { readable } from '../../foundation/util/unreadable'
import type { InvolvedUser, LotteryWinningRecord } from './lotteryRecords'
import { getPrizeShowName } from './prizes'

/** One line about another shopper. */
export interface BarrageItem {
  key?: Id
  img: string
  des: string
}

/** The lines that pass over a lottery. */
export class LotteryBarrageHandler {
  static _getPrizeShowName = getPrizeShowName

  /**
   * A record without a prize comes back as undefined, which `?? []` turns into nothing for
   * `flatMap` to add: three records, one without a prize, give two lines. A null result gives an
   * empty list.
   */
  static handleBarrageInfo(result?: ResultPage<LotteryWinningRecord> | null): BarrageItem[] {
    return (result?.list ?? []).flatMap((record) => LotteryBarrageHandler._handleBarrageListItem(record) ?? [])
  }

  static _handleBarrageListItem({ winningRecordId, userName, userHeadImg, prizeInfo }: LotteryWinningRecord) {
    if (!prizeInfo) return undefined
    const des = readable`${userName ?? ''}抽到了${getPrizeShowName(prizeInfo.prizeName)}`
    return { key: winningRecordId, img: userHeadImg || '', des }
  }

  static handleBrowsers(users: InvolvedUser[]): BarrageItem[] {
    return users.map(({ userId, headImg, nickname }) => ({
      key: userId,
      img: headImg || '',
      des: readable`${nickname ?? ''}正在浏览`
    }))
  }
}
