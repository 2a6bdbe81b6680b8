/*
 * Lists the coin offers and campaigns of the promotion sheet as lines to press. A coin line hands
 * its kind to the owner's callback, while a campaign looks up its page by type and opens it with
 * the campaign's id. Both kinds of press go through one wrapper, which then tells the owner to
 * leave.
 */
import { CampaignTypeEnums } from '../../../foundation/enums/CampaignTypeEnums'
import { readable } from '../../../foundation/util/unreadable'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { TouchableOpacity } from '../../../toolkit'
import { NoteLine } from '../../components/NoteLine'
import type { CampaignEntry } from '../../viewModels'
import { DeductionTag, FeedbackLine } from './coins'
import { OfferBlock } from './OfferBlock'

/**
 * Tells goPlusMemberCenter which of the two coin lines was pressed.
 */
export const coinLine = { FEEDBACK: 1, DEDUCTION: 2 } as const

export interface ActivitiesProps {
  promotionList?: CampaignEntry[]
  feedbackCoins?: number
  deductionPrice?: number
  goPlusMemberCenter?: (kind: (typeof coinLine)[keyof typeof coinLine]) => void
}

/**
 * A type without an entry opens no page, though pressing its line still calls onLeave.
 */
const listPages: Record<string, 'BargainByQuantityListPage' | 'RebateByPriceListPage' | undefined> = {
  [CampaignTypeEnums.FULL_FOLD]: 'BargainByQuantityListPage',
  [CampaignTypeEnums.FULL_RETURN]: 'RebateByPriceListPage',
  [CampaignTypeEnums.FULL_RETURN_RECEIVED]: 'RebateByPriceListPage'
}

/**
 * Gift campaigns get no arrow. The wide string type lets includes() take whatever campaignType
 * holds.
 */
const gifts: string[] = [CampaignTypeEnums.BUY_COUNT_GIFT, CampaignTypeEnums.BUY_MONEY_GIFT]

function openCampaign({ campaignType, campaignId }: CampaignEntry) {
  const page = listPages[campaignType]
  if (page) NavigationHelper.open(page, { campaignId })
}

/** Coins and campaigns, each a line to press. `onLeave` follows every press. */
export function Activities(props: ActivitiesProps & { onLeave: () => void }) {
  const { promotionList = [], feedbackCoins, deductionPrice, goPlusMemberCenter, onLeave } = props
  // Coins of 0 count as none. Without this exit the block's title would stand over nothing.
  if (!feedbackCoins && !deductionPrice && promotionList.length === 0) return null
  // Builds a press handler that runs the action before onLeave, so the page is asked for first and
  // the sheet closes afterwards.
  const leavingAfter = (action: () => void) => () => {
    action()
    onLeave()
  }
  return (
    <OfferBlock title="活动">
      {feedbackCoins ? (
        <TouchableOpacity onPress={leavingAfter(() => goPlusMemberCenter?.(coinLine.FEEDBACK))}>
          <FeedbackLine coins={feedbackCoins} />
        </TouchableOpacity>
      ) : null}
      {deductionPrice ? (
        <TouchableOpacity onPress={leavingAfter(() => goPlusMemberCenter?.(coinLine.DEDUCTION))}>
          <NoteLine
            hasArrow
            tag={<DeductionTag amount={deductionPrice} />}
            text={readable`澜币当钱花，最多可抵${deductionPrice}元`}
          />
        </TouchableOpacity>
      ) : null}
      {promotionList.map((entry) => (
        <TouchableOpacity key={entry.campaignId} onPress={leavingAfter(() => openCampaign(entry))}>
          <NoteLine
            tag={entry.tag}
            text={entry.desc}
            lines={2}
            hasArrow={Boolean(entry.campaignType) && !gifts.includes(entry.campaignType)}
          />
        </TouchableOpacity>
      ))}
    </OfferBlock>
  )
}
