/*
 * Lists the shopper's wins in the campaign named by the page's props. Once loaded, the page checks
 * the login and then lets its store fetch that campaign's records. The same store drives the paged
 * list and the loading mark, and is handed to the rows so that they share one open fold-out.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import type { Id } from '../../foundation/util/ids'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { PagedListView } from '../../kit/lists/PagedListView'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { BasePage } from '../../shell/page/BasePage'
import type { ReportPage } from '../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../shell/page/defineScene'
import { StyleSheet, View } from '../../toolkit'
import type { ListRow } from '../../toolkit/List'
import { LotteryRecordItem } from './LotteryRecordItem'
import { LotteryRecordListStore, type Win } from './LotteryRecordListStore'

interface LotteryRecordListPageProps {
  campaignId?: Id
  /** For a shopper who comes from a win, to read how it is claimed. */
  expandTheFirst?: boolean
  hideBackIcon?: boolean
}

/**
 * The index keeps keys apart even where ids are absent or repeated: two wins without an id become
 * "0-undefined" and "1-undefined".
 */
const keyOf = (win: Win, index: number) => `${index}-${win.winningRecordId}`

/** The shopper's wins in one lottery. */
@observer
class LotteryRecordListPage extends BasePage<LotteryRecordListPageProps> {
  /**
   * The prop is read once, when the page is created; a later change of it does not reach the
   * store.
   */
  private readonly store = new LotteryRecordListStore(this.props.expandTheFirst)

  override onLoad() {
    super.onLoad()
    this.getList()
  }

  autoShowStatistics(report: ReportPage) {
    // Without a campaign id no report is sent, neither at show nor, through the next method, at
    // hide.
    if (this.props.campaignId) report({ act_id: this.props.campaignId })
  }

  autoHideStatistics(report: ReportPage) {
    this.autoShowStatistics(report)
  }

  private async getList() {
    const login = await loginStore.checkLogin({ autoPull: true })
    // Without a login the page stops here, before the campaign id is looked at, so no toast
    // appears either.
    if (!login?.isLogin) return
    const { campaignId } = this.props
    if (campaignId) this.afterInteractions(() => this.store.fetchList(campaignId))
    else Toast.show('活动id异常')
  }

  /**
   * A field and not a method, so the list gets the same function at each render.
   */
  private readonly renderWin = ({ item }: ListRow<Win>) => (
    <LotteryRecordItem win={item} store={this.store} campaignId={this.props.campaignId} />
  )

  override renderPageContent() {
    return (
      <View style={styles.page}>
        <NavigationBar
          title="我的中奖纪录"
          loading={Boolean(this.store.isLoading)}
          needLeftButton={!this.props.hideBackIcon}
          noLine
          style={styles.bar}
        />
        <PagedListView
          list={this.store}
          renderItem={this.renderWin}
          keyExtractor={keyOf}
          empty={{ desc: '暂无记录' }}
          endText="没有更多内容"
        />
      </View>
    )
  }
}

export default defineScene(LotteryRecordListPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  bar: { backgroundColor: Colors.white }
})
