/*
 * Sets up the feed of a seckill's participants, which asks the service for those of a given
 * status. The campaign's status is passed as a function, so the feed can read it afresh whenever
 * it needs it.
 */
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { checkRecords } from '../../../foundation/net/checks'
import { httpClient } from '../../../foundation/net/httpClient'
import { outcomeOf } from '../../../foundation/net/outcome'
import type { Id } from '../../../foundation/util/ids'
import { ParticipantFeed } from '../../../product/campaign/ticker/ParticipantFeed'
import type { Participant } from '../../../product/campaign/ticker/ParticipantInfoHandler'
import { actStatus } from '../tables'

declare global {
  interface ApiResults {
    SEC_KILL_USER: Participant[] | null
  }
}

/** Who looks at a seckill, and who has won it. */
export const participantsOf = (campaignId: Id, statusNow: () => number | undefined) =>
  new ParticipantFeed({
    ask: (status) =>
      outcomeOf(httpClient.get(ApiCatalog.SEC_KILL_USER(campaignId), { status }, { check: checkRecords })),
    winnerSuffix: ' 秒中了该商品',
    // An unknown status counts as not begun, so there can be no winners before a status has
    // loaded.
    canHaveWinners: () => (statusNow() ?? actStatus.NO_BEGIN) !== actStatus.NO_BEGIN,
    waitsForWinners: true
  })
