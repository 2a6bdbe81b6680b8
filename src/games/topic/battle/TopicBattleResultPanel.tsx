/*
 * Shows an ended battle's outcome for one user, with a button that leads onwards. The texts, the
 * action and the choice between lottery and winners come ready from playerViewOf; this panel adds
 * pictures by playerStatus, reports the click and hands the action to the parent, which does the
 * jump.
 */
import { memo } from 'react'
import { playerStatusEnum } from '../../../foundation/enums/TopicBattleEnums'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import type { ActionInfo } from '../../../foundation/types'
import type { Id } from '../../../foundation/util/ids'
import { sameByJson } from '../../../foundation/util/values'
import { GradientButton } from '../../../kit/controls/GradientButton'
import { pictures } from '../../../settings'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import { Image, StyleSheet, Text, View } from '../../../toolkit'
import type { TopicBattlePlayerView } from './battleViews'

interface TopicBattleResultPanelProps {
  articleId?: Id
  /**
   * The status, text and action must come from the same view, as the panel doesn't check them
   * against each other.
   */
  playerInfo: TopicBattlePlayerView
  onBtnPress: (action: ActionInfo) => void
}

/** The pictures around the verdict. */
const looks: Record<number, { before?: string; after?: string } | undefined> = {
  [playerStatusEnum.NOT_COMMENT]: { before: pictures.topicFaceSmiling },
  [playerStatusEnum.LOSE]: { before: pictures.topicFaceCrying },
  [playerStatusEnum.END]: { before: pictures.topicFaceCrying },
  [playerStatusEnum.WIN_HAS_CHANCE]: { after: pictures.topicReward },
  [playerStatusEnum.WIN_HAS_USE_CHANCE]: { after: pictures.topicReward }
}

/** What an ended battle has brought the user, and the way to the lottery or to its winners. */
export const TopicBattleResultPanel = memo(function TopicBattleResultPanel(props: TopicBattleResultPanelProps) {
  const { articleId: topic_id, playerInfo, onBtnPress } = props
  const { playerStatus, descText, buttonText, campaignJumpConfig: action, goToLottery } = playerInfo
  // A status without an entry, such as NOT_IN, falls back to an empty object and shows no picture.
  const { before, after } = looks[playerStatus] ?? {}
  // The click is reported before the jump and even where no jump follows. That happens when
  // goToLottery is true but the jump record couldn't be read: campaignJumpConfig is then
  // undefined, and onBtnPress isn't called.
  const press = () => {
    if (goToLottery) reportClick(categoryConf.CLICK_TOPIC_ACT_LOTTERY_BTN, { topic_id, jump_instruction: action })
    else reportClick(categoryConf.CLICK_TOPIC_ACT_WINNING_LIST, { topic_id })
    if (action) onBtnPress(action)
  }
  // For NOT_IN the white card is left out. The views made in battleViews carry no descText with
  // that status, so the button then stands alone on the page's ground.
  return (
    <View style={[styles.panel, playerStatus !== playerStatusEnum.NOT_IN && styles.card]}>
      {descText && (
        <View style={styles.verdict}>
          {before && <Image source={before} style={styles.picture} />}
          <Text style={styles.text}>{descText}</Text>
          {after && <Image source={after} style={styles.picture} />}
        </View>
      )}
      <GradientButton desc={buttonText} onPress={press} />
    </View>
  )
}, sameByJson)

const styles = StyleSheet.create({
  panel: { gap: getPt(24), paddingHorizontal: getPt(32) },
  card: { paddingVertical: getPt(32), borderRadius: getPt(16), backgroundColor: Colors.white },
  verdict: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: getPt(12) },
  picture: { width: getPt(52), height: getPt(52) },
  text: { fontSize: FontSizes.f30, fontWeight: 'bold', color: Colors.text.titleGray }
})
