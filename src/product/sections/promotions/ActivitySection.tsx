/*
 * Draws the product page's row of campaigns, with the coins to be earned above them, and asks for
 * the activity tab when pressed.
 */
import { InfoRow } from '../../components/InfoRow'
import { NoteLine } from '../../components/NoteLine'
import type { CampaignEntry } from '../../viewModels'
import { FeedbackLine } from './coins'

interface ActivitySectionProps {
  cmps?: CampaignEntry[]
  feedbackCoins?: number
  onShowPromotionSection?: (tab: 'activity') => void
}

/**
 * The row uses this test on itself, so whoever else asks gets the answer that decides its drawing.
 */
export const hasActivities = ({ cmps, feedbackCoins }: ActivitySectionProps) => Boolean(feedbackCoins || cmps?.length)

/** The campaigns that the SKU takes part in. */
export function ActivitySection({ cmps = [], feedbackCoins, onShowPromotionSection }: ActivitySectionProps) {
  if (!hasActivities({ cmps, feedbackCoins })) return null
  // FeedbackLine brings its own arrow, so the row leaves its one out when coins are shown.
  return (
    <InfoRow label="活动" hasArrow={!feedbackCoins} onPress={() => onShowPromotionSection?.('activity')}>
      {feedbackCoins ? <FeedbackLine coins={feedbackCoins} /> : null}
      {cmps.map(({ campaignId, tag, desc }) => (
        <NoteLine key={campaignId} tag={tag} text={desc} />
      ))}
    </InfoRow>
  )
}
