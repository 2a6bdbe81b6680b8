/*
 * Draws one battle and turns the user's presses into store calls, statistics and page jumps. The
 * main request goes first, and its success callback starts the arguments, the user's own state,
 * the share texts and the subscription check. Rendering follows the store: a skeleton, a failure
 * or a gone view takes the place of the scrolling list, while the title bar, both sheets and the
 * share helper stay mounted beside it. Sheets and sharing are driven through refs, and the scroll
 * position travels through one animated value.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { isFridge } from '../../foundation/bridge/callHost'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { topicCampaignStatus } from '../../foundation/enums/TopicBattleEnums'
import { Colors } from '../../foundation/theme/Colors'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import type { Id } from '../../foundation/util/ids'
import { followScroll } from '../../kit/bars/FadingTitleBar'
import { LoadFailure } from '../../kit/status/LoadFailure'
import { pictures } from '../../settings'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { loginStore } from '../../shell/login/loginStore'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { Animated, Image, StyleSheet, View } from '../../toolkit'
import { List } from '../../toolkit/List'
import { areCampaignMessagesOff } from '../campaignMessages'
import { TopicArgumentColumns } from './arguments/TopicArgumentColumns'
import { BattleHeader, DrawReminder } from './battle/BattleHeader'
import { BattleShare } from './battle/BattleShare'
import { BattleTitleBar } from './battle/BattleTitleBar'
import { TopicBattleRuleModal, TopicBattleStandInModal } from './battle/sheets'
import { TopicBattleBox } from './battle/TopicBattleBox'
import { TopicBattleResultPanel } from './battle/TopicBattleResultPanel'
import { TopicBattleStore } from './TopicBattleStore'
import { TopicGoneView } from './TopicGoneView'

interface TopicBattlePageProps {
  /**
   * Without an id the store shows the battle as deleted and sends no request for it.
   */
  articleId?: Id
  /** An editor looks at a battle that is not published. */
  isPreview?: boolean
}

const ARGUMENT_PAGE = 120005
/** A countdown ends up to a second before the service has moved on. */
const RELOAD_DELAY = 1000
/**
 * The list has a single row that holds both argument columns. Keeping the array outside the class
 * hands the list the same data at each render.
 */
const ONE_ROW = ['arguments']

/** How statistics number the ways to close a sheet, and the ways to the argument page. */
const closedBy = { icon: 1, background: 2, button: 3 }
const writtenFrom = { sheet: 1, addBox: 2 }

/** A question with two answers: the shopper takes a side, argues for it, and reads the result. */
@observer
class TopicBattlePage extends BasePage<TopicBattlePageProps, { showSubscriptionSwitch: boolean }> {
  /**
   * Starts as false, so the reminder has no press handler until the check has answered that
   * messages are off.
   */
  override state = { showSubscriptionSwitch: false }

  private readonly topicBattleStore = new TopicBattleStore()
  /**
   * Written by the list's scroll handler and read by the title bar, which sits outside the list.
   */
  private readonly offset = new Animated.Value(0)
  private readonly ruleSheet = createRef<TopicBattleRuleModal>()
  private readonly sideSheet = createRef<TopicBattleStandInModal>()
  private readonly share = createRef<BattleShare>()

  override onLoad() {
    super.onLoad()
    // Must come before the first load, because the store takes a missing id for a deleted battle.
    this.topicBattleStore.setArticleId(this.props.articleId)
    // followUser answers a stop function, which is handed to the page's schedule.
    this.schedule.keep(this.topicBattleStore.followUser())
    this.fetchAllData()
  }

  /**
   * Coming back reloads just the user's part, since a side or an argument may have changed on
   * another page. The campaign and its counts stay as they were loaded.
   */
  override async onLaterShow() {
    super.onLaterShow()
    const login = await loginStore.checkLogin()
    if (!login?.isLogin) return
    this.topicBattleStore.fetchPlayerInfo()
    this.checkIfNeedOpenSwitch()
  }

  override reportPageShow() {
    this.report(categoryConf.SHOW_TOPIC_ACT, 'show')
  }

  override reportPageHide() {
    this.report(categoryConf.HIDE_TOPIC_ACT, 'hide')
  }

  private report(key: string, action = 'click', value?: object) {
    // The extra values are spread last, so a topic_id among them would replace the page's own.
    reportEvent(key, action, { topic_id: this.props.articleId, ...value })
  }

  private get side() {
    return this.topicBattleStore.playerInfo.side
  }

  /**
   * Serves the first load, the retry and the end of a countdown. The store skips the callback when
   * the load failed, was overtaken by a newer one or found the battle deleted, so the follow-up
   * requests don't start then.
   */
  private readonly fetchAllData = () => {
    const store = this.topicBattleStore
    store.fetchMainData(this.props.isPreview, () => {
      if (!isFridge) store.fetchShareInfo()
      store.fetchCommentList()
      store.fetchPlayerInfo()
      this.checkIfNeedOpenSwitch()
      this.share.current?.getMiniShareInfo()
    })
  }

  /** The list comes back scrolled to its top. */
  private readonly retry = () => {
    // While the failure view stands there is no list to send scroll events, so the value would
    // keep its last position and the title bar would be drawn for a scrolled page.
    this.offset.setValue(0)
    this.fetchAllData()
  }

  private async checkIfNeedOpenSwitch() {
    const showSubscriptionSwitch = await areCampaignMessagesOff()
    // The comparison spares a render when the answer is the same as before.
    if (showSubscriptionSwitch !== this.state.showSubscriptionSwitch) this.setState({ showSubscriptionSwitch })
  }

  private readonly onRemindPress = () => {
    this.report(categoryConf.CLICK_TOPIC_ACT_SUBSCRIBE_NEWS)
    NativeInterface.goToMessageCenterSetting()
  }

  /**
   * Loads the whole battle again, because the new status decides the emoji, the reminder and
   * whether the result panel appears.
   */
  private readonly onTimerEnd = () => this.schedule.after(RELOAD_DELAY, this.fetchAllData)

  /**
   * The store calls back after it has reloaded the player, so the sheet's report already reads the
   * new side. An empty answer reports result_id 2 and opens no sheet; a failed request doesn't
   * reach this callback at all.
   */
  private readonly onTakeSide = (side: number) =>
    this.topicBattleStore.takeSide(side, (isTaken) => {
      if (isTaken) this.showSideSheet()
      this.report(categoryConf.CLICK_TOPIC_ACT_TEAM, 'click', { type_id: side, result_id: isTaken ? 1 : 2 })
    })

  private readonly showSideSheet = () => {
    this.sideSheet.current?.show()
    this.report(categoryConf.POP_TOPIC_ACT_TEAM_DIALOG, 'pop', { type_id: this.side })
  }

  /**
   * The button leads straight to the argument page. Closing by icon or background instead offers
   * the message settings when messages are off.
   */
  private async onSideSheetLeft(place: number) {
    this.report(categoryConf.CLOSE_TOPIC_ACT_TEAM_DIALOG, 'close', { type_id: this.side, loc_id: place })
    if (place === closedBy.button) return this.goToArgumentPage(writtenFrom.sheet)
    // The check takes time, so isOnTop is asked after it: a user who has moved on meanwhile must
    // not be pulled into the settings.
    if ((await areCampaignMessagesOff()) && this.isOnTop) NativeInterface.goToMessageCenterSetting()
  }

  private goToArgumentPage(place: number) {
    this.report(categoryConf.CLICK_TOPIC_ACT_ARGUMENT_BTN, 'click', { loc_id: place })
    RouterMapper.jump({ actionID: ARGUMENT_PAGE, articleId: this.props.articleId, side: this.side, noImage: isFridge })
  }

  private readonly showRules = () => {
    this.report(categoryConf.CLICK_TOPIC_ACT_RULE)
    this.ruleSheet.current?.show()
    this.report(categoryConf.POP_TOPIC_ACT_RULE_DIALOG, 'pop')
  }

  /**
   * This sheet has no button of its own to report, so a background press gives 2 and any other way
   * of closing gives 1.
   */
  private readonly onRulesClosed = ({ isBackgroundPress }: { isBackgroundPress: boolean }) =>
    this.report(categoryConf.CLOSE_TOPIC_ACT_RULE_DIALOG, 'close', {
      loc_id: isBackgroundPress ? closedBy.background : closedBy.icon
    })

  private readonly shareFriend = () => this.share.current?.shareFriend()
  private readonly shareLineComment = () => this.share.current?.shareLineComment()

  private renderHeader() {
    const store = this.topicBattleStore
    const { campaignBaseInfo, topicContentStatus, joinNum, prosPercentage, consPercentage, prosEmoji, consEmoji } =
      store
    // Shown in the app to a user with a side while the battle runs. Without a handler the reminder
    // is still drawn, as messages are already on.
    const reminder = !isFridge && store.isFighting && (
      <DrawReminder onRemindPress={this.state.showSubscriptionSwitch ? this.onRemindPress : undefined} />
    )
    return (
      <BattleHeader mainImg={campaignBaseInfo?.mainImg} reminder={reminder} onRulesPress={this.showRules}>
        <TopicBattleBox
          {...{ campaignBaseInfo, topicContentStatus, joinNum, prosPercentage, consPercentage, prosEmoji, consEmoji }}
          side={this.side}
          isApp={!isFridge}
          onTakeSide={this.onTakeSide}
          onShareFriend={this.shareFriend}
          onShareLineComment={this.shareLineComment}
          onTimerEnd={this.onTimerEnd}
        />
        {topicContentStatus === topicCampaignStatus.END && (
          <TopicBattleResultPanel
            articleId={this.props.articleId}
            playerInfo={store.playerInfo}
            onBtnPress={(action) => RouterMapper.jump(action)}
          />
        )}
      </BattleHeader>
    )
  }

  private readonly renderColumns = () => (
    <TopicArgumentColumns
      topicBattleStore={this.topicBattleStore}
      onAddComment={() => this.goToArgumentPage(writtenFrom.addBox)}
    />
  )

  /** What stands in the battle's place, if anything does. */
  private renderStandIn() {
    // The order matters. The skeleton wins until the first load has ended, and a deleted battle
    // wins over an error, as a retry would not bring it back. A failed reload also replaces a
    // battle that was already on screen.
    const { showSkeleton, contentDelete, errorMsg } = this.topicBattleStore
    if (showSkeleton) return <Image source={pictures.topicSkeleton} style={styles.skeleton} />
    if (!contentDelete && !errorMsg) return undefined
    return (
      <View style={styles.status}>
        {contentDelete ? <TopicGoneView leadsToDiscovery={!isFridge} /> : <LoadFailure onRetry={this.retry} />}
      </View>
    )
  }

  override renderPageContent() {
    const { campaignBaseInfo, isMainLoading, rule, shareInfo, loadMoreCommentList } = this.topicBattleStore
    const standIn = this.renderStandIn()
    return (
      <View style={styles.page}>
        <BattleTitleBar
          title={campaignBaseInfo?.contentTitle}
          loading={isMainLoading}
          offset={this.offset}
          isOverPicture={!standIn}
        />
        {standIn ?? (
          <List
            data={ONE_ROW}
            renderItem={this.renderColumns}
            ListHeaderComponent={this.renderHeader()}
            bounces={false}
            onScroll={followScroll(this.offset)}
            onEndReachedThreshold={0.8}
            onEndReached={loadMoreCommentList}
          />
        )}
        <TopicBattleRuleModal ref={this.ruleSheet} rule={rule} onDismiss={this.onRulesClosed} />
        <TopicBattleStandInModal
          ref={this.sideSheet}
          onWritePress={() => this.onSideSheetLeft(closedBy.button)}
          onClosePress={() => this.onSideSheetLeft(closedBy.icon)}
          onDismiss={({ isBackgroundPress }) => isBackgroundPress && this.onSideSheetLeft(closedBy.background)}
        />
        <BattleShare ref={this.share} articleId={this.props.articleId} shareInfo={shareInfo} />
      </View>
    )
  }
}

export default defineScene(TopicBattlePage)

/**
 * The class above reads these styles when it renders, after the module has run, so they may be
 * defined below it. The status view's top padding keeps its content clear of the title bar.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Colors.white },
  skeleton: { width: getPt(750), height: getPt(1624) },
  status: { flex: 1, paddingTop: NavBarStyles.General.TotalNavHeight }
})
