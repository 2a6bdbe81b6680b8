/*
 * Runs the ticker of people who exchange a right: the feed asks the service for participants by
 * campaign and status, and ParticipantInfo draws it. The effect starts the feed once it is drawn,
 * and clears it on unmount or before another campaign's feed begins.
 */
import { useEffect, useMemo } from 'react'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { checkRecords } from '../../foundation/net/checks'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import type { Id } from '../../foundation/util/ids'
import { ParticipantFeed } from '../../product/campaign/ticker/ParticipantFeed'
import { ParticipantInfo } from '../../product/campaign/ticker/ParticipantInfo'
import type { Participant } from '../../product/campaign/ticker/ParticipantInfoHandler'
import type { AnimatedValue } from '../../toolkit'

declare global {
  interface ApiResults {
    DIFFERENT_RIGHT_USERLIST: Participant[] | null
  }
}

const feedOf = (campaignId: Id) =>
  new ParticipantFeed({
    winnerSuffix: ' 兑换了该商品',
    ask: (status) =>
      outcomeOf(httpClient.get(ApiCatalog.DIFFERENT_RIGHT_USERLIST, { campaignId, status }, { check: checkRecords }))
  })

/** Shows who is exchanging a right, and who has. It runs for as long as it is drawn. */
export function ExchangeParticipantTicker({ campaignId, scrollY }: { campaignId: Id; scrollY: AnimatedValue }) {
  // Keeps one feed per campaign between renders. A new one at each render would rerun the effect
  // and restart the feed every time.
  const feed = useMemo(() => feedOf(campaignId), [campaignId])
  useEffect(() => {
    feed.initData()
    return () => feed.clearAction()
  }, [feed])
  return <ParticipantInfo feed={feed} viewerLabel="正在兑换该商品" scrollY={scrollY} />
}
