/*
 * Shows the first rows of a campaign's open groups or of its lottery winners, with a link to more.
 * One getter decides between the two lists, and loading, renewing, drawing and the link all
 * consult it. Loads wait until interactions are over, and at most one is waiting at a time. The
 * windows opened from here read the same stores as the section, so a reload reaches both. The
 * campaign type decides whether a tap opens a window or leads to another page.
 */
import { observer } from 'mobx-react'
import type { ReactNode } from 'react'
import { type ReloadSchedule, whenChanged } from '../../../../foundation/stores/changes'
import { Colors } from '../../../../foundation/theme/Colors'
import { getPt } from '../../../../foundation/theme/Theme'
import { sameId } from '../../../../foundation/util/ids'
import { LoadingIcon } from '../../../../kit/status/LoadingIcon'
import { PageLifeComponent } from '../../../../shell/page/PageLifeComponent'
import { NavigationHelper } from '../../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../../shell/statistics/categoryConf'
import { reportClick } from '../../../../shell/statistics/statisticsReporter'
import arrow from '../../../../sources/icons/arrow-right.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../../toolkit'
import { runAfterInteractions } from '../../../../toolkit/interactions'
import type { ListRow } from '../../../../toolkit/List'
import { groupTypes } from '../../GroupPurchaseEnums'
import { goToMyGroupOrders } from '../../groupLinks'
import { looks } from '../../parts/looks'
import type { GroupPurchaseProductDetailHandler } from '../GroupPurchaseProductDetailHandler'
import { GroupPurchasePersonItem, GroupPurchasePersonModalItem, LotteryWinnerItem } from './rows'
import { CurrentGroupPurchaseListStore, LotteryWinnerListStore, type OngoingGroup, type WinnerRow } from './stores'
import { GroupListModal, SpecificGroupModal } from './windows'

interface GroupPurchaseGroupsSectionProps {
  isEnd: boolean
  /** People in open groups. */
  currentPersonCount: number
  grouponType: string | null
  campaignId: number
  groupLeft: string | null
  groupRight: string | null
  goJoinGroupPurchase: (groupId: number, campaignId: number) => void
  goCreateGroupPurchase: () => void
  handler: GroupPurchaseProductDetailHandler
  /** The schedule of its page. */
  schedule: ReloadSchedule
}

const { COMMON, SUPER, YIFEN } = groupTypes
/**
 * Limits the section only; the windows list all the rows that the store holds.
 */
const SHOWN_ROWS = 2

const groupKey = ({ groupId }: OngoingGroup) => String(groupId)
const winnerKey = ({ key }: WinnerRow) => key

const renderWinner = ({ item }: { item: WinnerRow }) => (
  <LotteryWinnerItem key={item.key} icon={item.userHeadImg} name={item.userName} prizeName={item.prizeName} />
)

const showWindow = (content: ReactNode) => showModal(content, { position: 'center' })

const Notice = ({ children }: { children: ReactNode }) => <View style={styles.notice}>{children}</View>
const notice = (text: string) => (
  <Notice>
    <Text style={looks.note}>{text}</Text>
  </Notice>
)

/** What is going on in a campaign: its open groups, or the winners once a lottery has ended. */
@observer
export class GroupPurchaseGroupsSection extends PageLifeComponent<GroupPurchaseGroupsSectionProps> {
  /**
   * Field initialisers run after the base constructor, so the props are already set here. The
   * store keeps this first handler for its whole life.
   */
  private readonly groups = new CurrentGroupPurchaseListStore(this.props.handler)
  private readonly winners = new LotteryWinnerListStore(this.props.handler)
  /**
   * The load that still waits for interactions to end, kept so that it can be cancelled.
   */
  private nextLoad?: { cancel: () => void }
  private stopFollowing?: () => void

  /**
   * Both conditions are needed: a running lottery still shows its groups, and other types have no
   * winners to show.
   */
  private get showsWinners() {
    return this.props.isEnd && this.props.grouponType === YIFEN
  }

  override componentDidMount() {
    super.componentDidMount()
    this.getList()
    // A change to a single group matters only if that group is listed with another number of
    // missing people. If group 8 is listed with lackNum 2, the test holds for 1 place left and
    // fails for 2, and it fails for a group that isn't listed.
    this.stopFollowing = whenChanged(['orders', 'groups'], this.props.schedule, this.getList, (id, placesLeft) =>
      this.groups.dataList.some(({ groupId, lackNum }) => sameId(groupId, id) && lackNum !== placesLeft)
    )
  }

  override componentWillUnmount() {
    super.componentWillUnmount()
    this.stopFollowing?.()
    // Without this a waiting load would still start after the section has gone.
    this.nextLoad?.cancel()
  }

  override pageOnOutdated() {
    return (this.showsWinners ? this.winners : this.groups).renewList()
  }

  /**
   * An arrow function in a field, because it is handed on as a bare callback to the change
   * listener and to the countdowns.
   */
  private readonly getList = () => {
    // Several calls in quick succession, as when two countdowns end together, leave one load
    // waiting instead of two.
    this.nextLoad?.cancel()
    this.nextLoad = runAfterInteractions(() => {
      // Read when the load starts and not when it is asked for, so a campaign chosen while it
      // waits is the one that gets loaded.
      const { campaignId, grouponType } = this.props
      if (this.showsWinners) this.winners.fetchList(campaignId)
      else this.groups.fetchList(campaignId, { campaignType: grouponType, groupStatus: 0, limitSize: 10 })
    })
  }

  private readonly onMore = () => {
    const { grouponType, campaignId } = this.props
    if (grouponType === COMMON) {
      // Starts a fresh load, while the window opens at once over the rows that are already there.
      this.getList()
      showWindow(
        <GroupListModal title="正在拼团" listStore={this.groups} renderRow={this.renderRow} keyOf={groupKey} />
      )
    } else if (this.showsWinners) {
      this.getList()
      showWindow(
        <GroupListModal title="中奖名单" listStore={this.winners} renderRow={renderWinner} keyOf={winnerKey} />
      )
    } else if (grouponType === SUPER || grouponType === YIFEN) goToMyGroupOrders()
    // Reported for every campaign type, also for one that opens nothing.
    reportClick(categoryConf.PINTUAN_MY, { act_id: campaignId })
  }

  /**
   * The campaign comes from the row and not from the props: the shopper may have picked another
   * size since the list was loaded, and the group belongs to the campaign that it was loaded for.
   */
  private openGroup({ groupId, campaignId }: OngoingGroup) {
    const { grouponType } = this.props
    const join = () => this.props.goJoinGroupPurchase(groupId, campaignId)
    if (grouponType === COMMON)
      showWindow(<SpecificGroupModal key={groupId} groupId={groupId} onGroupPurchaseJoin={join} />)
    else if (grouponType === SUPER || grouponType === YIFEN) NavigationHelper.open('GroupPurchaseDetail', { groupId })
  }

  /**
   * Both kinds of row, in the section and in the window, take their props from here, so they act
   * alike. When a countdown runs out the list is loaded again, which lets closed groups drop out.
   */
  private rowOf(group: OngoingGroup) {
    return {
      icon: group.creatorHeadImg,
      name: group.creatorName,
      lackPerson: group.lackNum,
      endTime: group.endTime,
      onTimeCountEnd: this.getList,
      onButtonPress: () => this.openGroup(group)
    }
  }

  private readonly renderRow = ({ item }: ListRow<OngoingGroup>) => (
    <GroupPurchasePersonModalItem {...this.rowOf(item)} />
  )

  private renderNoGroups() {
    const { status } = this.groups
    // Idle counts as loading, since the first load waits for interactions and the invitation would
    // otherwise flash up before it. With any other status an empty list brings the invitation to
    // open a group.
    if (status === 'idle' || status === 'loading')
      return (
        <Notice>
          <LoadingIcon />
        </Notice>
      )
    return (
      <Notice>
        <Text style={looks.note}>还没有拼团，赶紧</Text>
        <TouchableOpacity role="link" hitSlop={getPt(30)} onPress={this.props.goCreateGroupPurchase}>
          <Text style={[looks.note, styles.link]}>发起拼团</Text>
        </TouchableOpacity>
        <Text style={looks.note}>吧！</Text>
      </Notice>
    )
  }

  private renderContent() {
    const { isEnd, grouponType, currentPersonCount } = this.props
    const isCommon = grouponType === COMMON
    // The order of these tests matters. An ended lottery also has isEnd set, so the notice on the
    // next line would hide its winners if it came first.
    if (this.showsWinners) return this.winners.dataList.slice(0, SHOWN_ROWS).map((item) => renderWinner({ item }))
    if (isEnd) return notice('活动已结束')
    if (isCommon && this.groups.dataList.length === 0) return this.renderNoGroups()
    // Other types go by the person count of the campaign and not by the list, so this notice can
    // show before the list has been loaded.
    if (!isCommon && currentPersonCount === 0) return notice('等你来拼~~~')
    return this.groups.dataList
      .slice(0, SHOWN_ROWS)
      .map((group) => (
        <GroupPurchasePersonItem
          key={groupKey(group)}
          {...this.rowOf(group)}
          buttonText={isCommon ? '去拼团' : '查看团'}
        />
      ))
  }

  override render() {
    // Without a groupRight text there is no link, and so no way to the windows or the orders from
    // the head.
    const { groupLeft, groupRight } = this.props
    return (
      <View style={looks.block}>
        <View style={[looks.line, looks.ruled]}>
          <Text style={looks.label}>{groupLeft}</Text>
          {groupRight ? (
            <TouchableOpacity role="button" activeOpacity={0.6} style={styles.more} onPress={this.onMore}>
              <Text style={looks.note}>{groupRight}</Text>
              <Image source={arrow} resizeMode="contain" style={looks.arrow} />
            </TouchableOpacity>
          ) : null}
        </View>
        {this.renderContent()}
      </View>
    )
  }
}

const styles = StyleSheet.create({
  more: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: getPt(8) },
  notice: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: getPt(200) },
  link: { color: Colors.priceRed }
})
