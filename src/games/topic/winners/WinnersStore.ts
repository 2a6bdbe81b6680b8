/*
 * Loads a battle's result and its paged winners with two independent requests, and turns both into
 * plain view objects. The result request sets the outcome, the gone flag or the failure flag; the
 * inherited list machinery keeps the rows and their status. The page reads hasFailed, which joins
 * the two sources. fetchAllData has to run first, as it supplies the ids and starts both.
 */
import { action, observable, observableRef } from 'mobx'
import { battleResultEnums } from '../../../foundation/enums/TopicBattleEnums'
import { injected } from '../../../foundation/inject/points'
import { checkPage, checkRecord } from '../../../foundation/net/checks'
import { outcomeOf } from '../../../foundation/net/outcome'
import { PortableApiCatalog } from '../../../foundation/net/PortableApiCatalog'
import { latestGuard } from '../../../foundation/stores/latest'
import { PortableBaseListStore } from '../../../foundation/stores/PortableBaseListStore'
import { PortableListAdapter } from '../../../foundation/stores/PortableListAdapter'
import type { Id } from '../../../foundation/util/ids'
import { countOf, textOf } from '../../../foundation/util/readers'
import { timeText } from '../../../foundation/util/timeText'
import { readable } from '../../../foundation/util/unreadable'
import type { TopicBattleResult, TopicBattleWinner } from '../records'

/**
 * Both types follow from the mapping functions, so a field added there is known to the views at
 * once.
 */
export type Winner = ReturnType<typeof winnerOf>
export type BattleOutcome = ReturnType<typeof outcomeViewOf>

const PAGE_SIZE = 10

const winnerOf = (winner: TopicBattleWinner) => ({
  userId: winner.userId,
  userName: textOf(winner.userName),
  userHeadImg: textOf(winner.userHeadImg),
  isOwn: Boolean(winner.isOwn),
  prizeName: textOf(winner.prizeInfo?.prizeName),
  winTime: timeText(countOf(winner.winTime), 'YYYY-MM-DD hh:mm:ss')
})

/**
 * The text names blue for any side but PROS, so for BOTH it would be wrong to show it; the banner
 * leaves it out in that case.
 */
function outcomeViewOf(result: TopicBattleResult) {
  const winSide = countOf(result.winSide)
  return {
    contentTitle: textOf(result.contentTitle),
    winSide,
    winNum: countOf(result.winNum),
    resultText: readable`恭喜${winSide === battleResultEnums.PROS ? '红' : '蓝'}队"${textOf(result.winView)}"获胜！`
  }
}

/** Which side has won a battle, and who has won what in its lottery. */
export class WinnersStore extends PortableBaseListStore<Winner> {
  override readonly listAdapter = new PortableListAdapter<Winner>(this)
  @observableRef accessor outcome: BattleOutcome | undefined
  /** There is no result to show. It stays so. */
  @observable accessor contentGone = false
  @observable private accessor hasResultFailed = false

  private readonly begin = latestGuard()

  /** Winners that are there already stay when a later page fails. */
  get hasFailed() {
    // A failed result hides the whole page, even if winners have come. A failed list counts only
    // while it has no rows.
    return this.hasResultFailed || (this.status === 'error' && this.dataList.length === 0)
  }

  @action fetchAllData(topicId?: Id, campaignId?: Id) {
    if (topicId && campaignId) {
      // Neither call is awaited, so the list doesn't wait for the result and either may finish
      // first.
      this.fetchResult(topicId, campaignId)
      this.fetchList(campaignId)
    } else this.contentGone = true
  }

  @action private async fetchResult(topicId: Id, campaignId: Id) {
    // Taken before the await, so that an answer can be dropped if it is no longer the latest when
    // it comes.
    const isLatest = this.begin()
    this.hasResultFailed = false
    const call = injected.http.fetch({
      url: PortableApiCatalog.GET_TOPIC_WIN,
      queryString: { topicId, campaignId },
      others: { check: checkRecord }
    })
    const { ok, result } = await outcomeOf(call)
    // What follows an await runs outside the action, so the state is changed in show, an action of
    // its own.
    if (isLatest()) this.show(ok, result)
  }

  private fetchList(campaignId: Id) {
    this.listAdapter.fetchDataList(
      PortableApiCatalog.GET_WIN_RECORDS,
      PAGE_SIZE,
      { campaignId },
      ({ result }) => result?.list?.map(winnerOf),
      { check: checkPage }
    )
  }

  @action private show(isRead: boolean, result?: TopicBattleResult | null) {
    this.hasResultFailed = !isRead
    // With a side above 0 the outcome is shown. A successful read with no result, or with side 0,
    // means gone; a failed one leaves contentGone alone, so that a retry remains possible.
    if (result && countOf(result.winSide) > 0) this.outcome = outcomeViewOf(result)
    else if (isRead) this.contentGone = true
  }
}
