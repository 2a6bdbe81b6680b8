import type { Id } from '../../foundation/util/ids'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { prizeTypeConfig } from './LotteryEnums'

export const openCoinZone = () => RouterMapper.jump({ actionID: 113002 })

export const openRecords = (parameters: { campaignId?: Id | null; expandTheFirst?: boolean }) =>
  RouterMapper.jump({ actionID: 121001, ...parameters })

interface PrizePlaces {
  campaignId?: Id | null
  /** Each lottery has its own page for coins. */
  openCoins: () => void
}

/** Leads to where a prize can be seen. One more chance leads nowhere. */
export function openPrize(prizeType: number | undefined, { campaignId, openCoins }: PrizePlaces) {
  if (prizeType === prizeTypeConfig.COUPON) RouterMapper.jump({ actionID: 108002 })
  else if (prizeType === prizeTypeConfig.SYSTEM_POINTS) openCoins()
  else if (prizeType === prizeTypeConfig.REDEEN_CODE) openRecords({ campaignId, expandTheFirst: true })
}
