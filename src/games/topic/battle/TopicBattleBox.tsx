/*
 * Lays out the main box of a battle from its status, the user's side and the view prepared by
 * campaignViewOf. Together these choose between buttons for taking a side and the bar of shares.
 * No state is held here: a press goes out through onTakeSide, and the box changes once the parent
 * passes a new side. While the battle is going, a gradient bar below the card invites the user to
 * vote or, with a side taken, to bring in friends.
 */
import { memo } from 'react'
import { sideEnum, topicCampaignStatus } from '../../../foundation/enums/TopicBattleEnums'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { sameByJson } from '../../../foundation/util/values'
import { CountDownDigits } from '../../../kit/countdown/CountDownDigits'
import { pictures } from '../../../settings'
import friend from '../../../sources/icons/share-friend.svg'
import moments from '../../../sources/icons/share-timeline.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { Gradient } from '../../../toolkit/Gradient'
import type { TopicBattleCampaignView } from './battleViews'
import { SideButtons, SideShares, type SideSharesProps } from './sides'

interface FunctionBarProps {
  side: number
  /** False on the refrigerator, which shares nothing. */
  isApp?: boolean
  onShareFriend: () => void
  onShareLineComment: () => void
}

interface TopicBattleBoxProps extends FunctionBarProps, Omit<SideSharesProps, 'prosTitle' | 'consTitle'> {
  /**
   * Null renders nothing at all, so the parent can mount the box before it has a campaign.
   */
  campaignBaseInfo: TopicBattleCampaignView | null
  topicContentStatus: number
  joinNum: number
  /**
   * Passed to the buttons only while the status is GOING, so before the start a press can't reach
   * it.
   */
  onTakeSide: (side: number) => void
  onTimerEnd: () => void
}

const { NOT_START, GOING, END } = topicCampaignStatus

/** The question, its countdown and the two sides. */
export const TopicBattleBox = memo(function TopicBattleBox(props: TopicBattleBoxProps) {
  const { campaignBaseInfo: battle, topicContentStatus: status, side, joinNum, onTakeSide, onTimerEnd } = props
  if (!battle) return null
  const { prosTitle, consTitle } = battle
  // An ended battle shows the shares even to a user who took no side, and so does a battle still
  // going once a side is taken. The buttons need both conditions: not ended, and side equal to
  // NOT. The countdown has one endTime for two purposes, because campaignViewOf fills it with the
  // beginning before the start and with the end afterwards; the label next to it must follow the
  // same status test.
  return (
    <View style={styles.box}>
      <View style={styles.card}>
        {status === END && <Image source={pictures.topicEnded} accessibilityLabel="已结束" style={styles.ended} />}
        <Text role="heading" style={[styles.question, status === END && styles.besideBadge]}>
          {battle.contentTitle}
        </Text>
        <View style={styles.details}>
          {battle.showCountDown && (
            <View style={styles.countDown}>
              <Text style={styles.detail}>{status === NOT_START ? '距开始剩' : '距结束剩'}</Text>
              <CountDownDigits
                endTime={battle.endTime}
                textColor={Colors.white}
                borderColor={Colors.text.titleGray}
                onTimerEnd={onTimerEnd}
              />
            </View>
          )}
          {battle.showJoinNum && (
            <Text style={styles.detail}>
              {status === END ? readable`总计${joinNum}人参与PK` : readable`${joinNum}人已参与`}
            </Text>
          )}
        </View>
        {status !== END && side === sideEnum.NOT ? (
          <SideButtons {...{ prosTitle, consTitle }} onPress={status === GOING ? onTakeSide : undefined} />
        ) : (
          <SideShares {...props} {...{ prosTitle, consTitle }} />
        )}
      </View>
      {status === GOING && <FunctionBar {...props} />}
    </View>
  )
}, sameByJson)

/**
 * Needs no status of its own, since the box mounts it only for a battle that is GOING. Sharing
 * requires a taken side as well as isApp; with isApp false the invitation stays but ends in an
 * exclamation mark, as no icons follow it.
 */
function FunctionBar({ side, isApp = true, onShareFriend, onShareLineComment }: FunctionBarProps) {
  const hasSide = side !== sideEnum.NOT
  return (
    <Gradient
      colors={[Colors.color_5FD1DB, Colors.brand]}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 1, y: 0.5 }}
      style={styles.bar}
    >
      <Text style={styles.invitation}>
        {hasSide ? `邀请好友站队，提高获胜概率${isApp ? ':：' : '！'}` : '点击红蓝方提交【站队论点】赢抽奖机会 ~'}
      </Text>
      {hasSide && isApp && (
        <>
          <ShareIcon icon={friend} label="分享给微信好友" onPress={onShareFriend} />
          <ShareIcon icon={moments} label="分享到朋友圈" onPress={onShareLineComment} />
        </>
      )}
    </Gradient>
  )
}

/**
 * The picture is 50 wide with a padding of 3 around it, which makes 56; the ring's radius of 28 is
 * half of that and keeps it a circle. The hitSlop adds 12 on each side for the finger without
 * changing the layout.
 */
const ShareIcon = ({ icon, label, onPress }: { icon: string; label: string; onPress: () => void }) => (
  <TouchableOpacity accessibilityLabel={label} hitSlop={getPt(12)} style={styles.ring} onPress={onPress}>
    <Image source={icon} style={styles.icon} />
  </TouchableOpacity>
)

/**
 * The box clips its children, which gives the gradient bar the rounded lower corners although it
 * has no radius itself. The ended badge is absolute and takes no room, so the question needs the
 * besideBadge margin to keep its text away from that corner.
 */
const styles = StyleSheet.create({
  box: { borderRadius: getPt(16), overflow: 'hidden', backgroundColor: Colors.white },
  card: { padding: getPt(32) },
  ended: { position: 'absolute', top: 0, right: 0, width: getPt(100), height: getPt(100) },
  question: { fontSize: FontSizes.f38, lineHeight: getPt(54), fontWeight: 'bold', color: Colors.text.titleGray },
  besideBadge: { marginRight: getPt(40) },
  details: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: getPt(16),
    marginBottom: getPt(40)
  },
  countDown: { flexDirection: 'row', alignItems: 'center', gap: getPt(12) },
  detail: { fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: getPt(24), height: getPt(88) },
  invitation: { fontSize: FontSizes.f26, fontWeight: '500', color: Colors.white },
  ring: { padding: getPt(3), borderRadius: getPt(28), backgroundColor: Colors.white },
  icon: { width: getPt(50), height: getPt(50) }
})
