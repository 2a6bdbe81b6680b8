/*
 * Loads one group through its store and shows its status, members, product, rules and
 * recommendations, above three fixed links. It loads on opening, after a change to orders, when
 * the countdown ends and on retry, and silently when the page is outdated; each of these goes
 * through `load`. The campaign id arrives with the group, so the page report is told of every
 * successful load, and clicks read the id from the store when they happen.
 */
import { observer } from 'mobx-react'
import { NativeInterface } from '../../../foundation/bridge/NativeInterface'
import { SHARE_DOMAIN } from '../../../foundation/net/hostAddresses'
import { withQuery } from '../../../foundation/net/query'
import { whenChanged } from '../../../foundation/stores/changes'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import type { RequestOptions } from '../../../foundation/types'
import type { Id } from '../../../foundation/util/ids'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import { shareAction } from '../../../kit/modal/ShareUtil'
import { LoadFailure } from '../../../kit/status/LoadFailure'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import { WaitingPageReport } from '../../../shell/statistics/WaitingPageReport'
import arrow from '../../../sources/icons/arrow-right.svg'
import { Image, ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import { groupPurchaseStatus, groupPurchaseStatusType } from '../GroupPurchaseEnums'
import { goToMyGroupOrders, openGroupProduct } from '../groupLinks'
import { BAR_HEIGHT, ShareButton } from '../parts/buttons'
import { GroupMemberList } from '../parts/GroupMemberList'
import { GroupRuleNotice } from '../parts/GroupRuleNotice'
import { looks } from '../parts/looks'
import { GroupPurchaseDetailStore } from './GroupPurchaseDetailStore'
import { GroupStatusBox } from './GroupStatusBox'
import type { GroupView } from './groupView'
import { Recommendations } from './Recommendations'

/**
 * These are drawn with or without a group. The last one also notes a change to groups, so that the
 * list it leads to loads anew.
 */
const links = [
  { title: '商城首页', clickKey: categoryConf.SHAREPT_TO_INDEX, open: () => NativeInterface.backToShopHome() },
  { title: '更多拼团', clickKey: categoryConf.SHAREPT_MORE, open: () => NavigationHelper.pop() },
  { title: '我的拼团', clickKey: categoryConf.SHAREPT_MY, open: goToMyGroupOrders }
]

/** One group, as its members and the friends whom they invite see it. */
@observer
class GroupPurchaseDetailPage extends BasePage<{ groupId?: Id }> {
  private readonly store = new GroupPurchaseDetailStore()
  /**
   * A function, because the campaign is unknown when the page is created. It gives no parameters
   * while `campaignId` is 0.
   */
  private readonly pageReport = new WaitingPageReport(() => (this.campaignId ? { act_id: this.campaignId } : undefined))
  /**
   * Must stay below `pageReport`: fields are set in order, and this one reads it at once.
   */
  readonly autoShowStatistics = this.pageReport.onShow
  readonly autoHideStatistics = this.pageReport.onHide

  private get campaignId() {
    // 0 stands for a campaign not known yet.
    return this.store.group?.campaignId ?? 0
  }

  override onLoad() {
    super.onLoad()
    this.getData()
    whenChanged(['orders'], this.schedule, this.getData)
  }

  override onOutdated() {
    // Hands the outcome of the load back to the caller.
    return this.load({ silent: true })
  }

  /**
   * An arrow field, so that it keeps `this` when the countdown, the retry button and `whenChanged`
   * call it.
   */
  private readonly getData = () => this.afterInteractions(() => this.load())

  private async load(options?: RequestOptions) {
    // False as well when another load is still running, as the store then drops this call. A page
    // opened without a group id asks for 0.
    const hasGroup = await this.store.fetchGroupPurchaseData(this.props.groupId ?? 0, options)
    // Only after a success, when the store can supply the campaign id. A failed first load
    // therefore leaves the show unreported until a retry succeeds.
    if (hasGroup) this.pageReport.onLoaded()
    return hasGroup
  }

  private report(clickKey: string) {
    // The links can be pressed before the group has arrived; such a click carries `act_id` 0.
    reportClick(clickKey, { act_id: this.campaignId })
  }

  private readonly share = () => {
    const shareObj = this.store.group?.shareObj
    // Without share data nothing is opened, and no invitation is reported either.
    if (!shareObj) return
    this.report(categoryConf.SHAREPT_INVITE)
    // Both values end up in the path of the shared card: group 8202 gives
    // `&actionID=101003&groupId=8202`.
    shareAction(shareObj, { actionID: 101003, groupId: this.props.groupId ?? 0 })
  }

  private readonly openLottery = () => {
    // The lottery page expects the lottery's id under the name `campaignId`; it isn't the campaign
    // of this group.
    const query = { campaignId: this.store.group?.lotteryId }
    const sourceUrl = withQuery(`${SHARE_DOMAIN}act/campaign/dist/lotteryIndex`, query)
    NavigationHelper.open('WebViewPage', { title: '澜朵商城福袋抽奖活动', sourceUrl })
  }

  private readonly openProduct = () => {
    this.report(categoryConf.SHAREPT_DETAILS)
    // Takes the campaign rather than the product, since each group size of a product is a campaign
    // of its own.
    openGroupProduct(this.campaignId)
  }

  private renderGroup(group: GroupView) {
    return (
      <ScrollView>
        <View style={looks.white}>
          <GroupStatusBox group={group} onTimeEnd={this.getData} onShare={this.share} onLottery={this.openLottery} />
          <GroupMemberList groupMemberList={group.groupMemberList} groupRemainNumber={group.groupRemainNumber} />
          <TouchableOpacity style={[looks.line, styles.product]} onPress={this.openProduct}>
            <Text style={[looks.label, styles.productLabel]}>商品名称</Text>
            <Text numberOfLines={1} style={looks.note}>
              {group.productName}
            </Text>
            <Image source={arrow} resizeMode="contain" style={looks.arrow} />
          </TouchableOpacity>
          <GroupRuleNotice ruleList={group.groupRule} showRule clickCb={() => this.report(categoryConf.SHAREPT_RULE)} />
        </View>
        <Recommendations list={group.recommendList} />
      </ScrollView>
    )
  }

  private readonly renderLink = ({ title, clickKey, open }: (typeof links)[number]) => {
    const press = () => {
      // Reported first, as `open` may leave this page.
      this.report(clickKey)
      open()
    }
    return (
      <CenterTouchable key={title} role="button" style={styles.link} onPress={press}>
        <Text style={looks.label}>{title}</Text>
      </CenterTouchable>
    )
  }

  override renderPageContent() {
    // A loaded group wins over an error, so a failed reload keeps showing the old one. The failure
    // notice appears only where no load has ever succeeded, and the first load shows neither.
    const { group, errorMsg, isLoading } = this.store
    // Sharing needs share data and a group that is still open. `?.` lets a status missing from the
    // table count as not open.
    const canShare =
      group?.shareObj && groupPurchaseStatus[group.groupStatus]?.type === groupPurchaseStatusType.GOING_ON
    return (
      <View style={looks.page}>
        <NavigationBar
          title="拼团详情"
          loading={isLoading}
          rightButton={canShare && <ShareButton onPress={this.share} />}
          style={looks.white}
        />
        {group ? this.renderGroup(group) : errorMsg ? <LoadFailure onRetry={this.getData} /> : null}
        <View style={styles.links}>{links.map(this.renderLink)}</View>
      </View>
    )
  }
}

export default defineScene(GroupPurchaseDetailPage)

/**
 * The automatic top margin of `links` pushes them to the bottom of the page even while nothing
 * stands above them, and their bottom padding clears the screen's inset.
 */
const styles = StyleSheet.create({
  product: { gap: getPt(8) },
  productLabel: { flexGrow: 1, marginRight: getPt(32) },
  links: {
    flexDirection: 'row',
    marginTop: 'auto',
    paddingBottom: screen.bottomInset,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.divider.dividerGray,
    backgroundColor: Colors.white
  },
  link: { flex: 1, height: BAR_HEIGHT }
})
