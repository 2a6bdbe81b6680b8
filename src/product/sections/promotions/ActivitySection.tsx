import { InfoRow } from '../../components/InfoRow'
import { NoteLine } from '../../components/NoteLine'
import type { CampaignEntry } from '../../viewModels'
import { FeedbackLine } from './coins'

export interface ActivitySectionProps {
  cmps?: CampaignEntry[]
  feedbackCoins?: number
  onShowPromotionSection?: (tab: 'activity') => void
}

/** The campaigns that the SKU takes part in. */
export function ActivitySection({ cmps = [], feedbackCoins, onShowPromotionSection }: ActivitySectionProps) {
  if (!feedbackCoins && cmps.length === 0) return null
  return (
    <InfoRow label="活动" hasArrow={!feedbackCoins} onPress={() => onShowPromotionSection?.('activity')}>
      {feedbackCoins ? <FeedbackLine coins={feedbackCoins} /> : null}
      {cmps.map(({ campaignId, tag, desc }) => (
        <NoteLine key={campaignId} tag={tag} text={desc} />
      ))}
    </InfoRow>
  )
}
