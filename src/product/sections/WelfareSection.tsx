/*
 * Lists the welfare entries of a product in one labelled row, or nothing when there are none. A
 * press reports the click first, under a key chosen by the entry's campaign type, and then follows
 * the entry's jumpObj if it names an action.
 */
import { RouterMapper } from '../../shell/action/RouterMapper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { TouchableOpacity } from '../../toolkit'
import { InfoRow } from '../components/InfoRow'
import { NoteLine } from '../components/NoteLine'
import { type ProductIds, reportedIds } from '../components/productIds'
import { welfareType } from '../tables'
import type { WelfareEntry } from '../viewModels'

interface WelfareSectionProps extends ProductIds {
  welfareList?: WelfareEntry[] | null
}

/**
 * A type missing here yields undefined, which goes to reportClick as it is; the jump does not
 * depend on this table.
 */
const clickKeys: Record<number, string | undefined> = {
  [welfareType.NEW_GIFT]: categoryConf.PRODUCTDETAIL_GIFTPACK,
  [welfareType.SECONDS_KILL]: categoryConf.DETAIL_PRODUCT_WELFARE_SECKILL,
  [welfareType.SPELL_GROUP]: categoryConf.DETAIL_PRODUCT_WELFARE_COLLAGE,
  [welfareType.BARGAIN]: categoryConf.DETAIL_PRODUCT_WELFARE_BARGAIN
}

/** Other ways to get the product, and the newcomers' gift. */
export function WelfareSection({ welfareList, ...ids }: WelfareSectionProps) {
  if (!welfareList?.length) return null
  const open = ({ campaignType, campaignId, jumpObj }: WelfareEntry) => {
    // For the newcomers' gift act_id is the layout id of the jump target; for other types it is
    // the campaign id.
    const act_id = campaignType === welfareType.NEW_GIFT ? jumpObj.layoutId : campaignId
    reportClick(clickKeys[campaignType], { ...reportedIds(ids), act_id })
    // Pulled out and checked so that the jump gets an actionID that is certainly set. Without one
    // the press is reported and nothing opens.
    const { actionID } = jumpObj
    if (actionID) RouterMapper.jump({ ...jumpObj, actionID })
  }
  return (
    <InfoRow label="福利">
      {welfareList.map((entry) => (
        <TouchableOpacity key={`${entry.campaignType} ${entry.campaignId}`} onPress={() => open(entry)}>
          <NoteLine hasArrow tag={entry.tag} tagIcon={entry.iconUrl} text={entry.desc} textColor={entry.textColor} />
        </TouchableOpacity>
      ))}
    </InfoRow>
  )
}
