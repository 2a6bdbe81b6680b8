/*
 * Shows how a topic battle ended and who won in its lottery. Loading the page makes its store ask
 * for the result and the first winners; the render methods then read the store's observables and
 * choose between the gone view, a failure with a retry, and the list. The result banner is the
 * list's header, so it scrolls with the rows, and reaching the end asks the store for more.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import type { Id } from '../../../foundation/util/ids'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { ImageFlatList } from '../../../kit/images/ImageFlatList'
import { LoadFailure } from '../../../kit/status/LoadFailure'
import { LoadingFooter } from '../../../kit/status/LoadingFooter'
import { pictures } from '../../../settings'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportEvent } from '../../../shell/statistics/statisticsReporter'
import { Image, StatusBar, StyleSheet, Text, View } from '../../../toolkit'
import type { ListRow } from '../../../toolkit/List'
import { screen } from '../../../toolkit/screen'
import { TopicGoneView } from '../TopicGoneView'
import { ResultBanner } from './ResultBanner'
import { WinnerRow } from './WinnerRow'
import { type Winner, WinnersStore } from './WinnersStore'

/**
 * Both ids are optional here, and the store treats a missing one as a battle that is gone.
 */
interface TopicBattleRewardsListPageProps {
  articleId?: Id
  /** The battle's lottery. */
  campaignId?: Id
}

/**
 * Kept outside the class, so that the list gets the same function on each render.
 */
const renderWinner = ({ item }: ListRow<Winner>) => <WinnerRow winner={item} />
/** One user may have won twice. */
const keyOf = ({ userId }: Winner, index: number) => `${userId}_${index}`

const NoWinners = () => (
  <View style={styles.empty}>
    <Image source={pictures.topicNoWinners} style={styles.emptyPicture} />
    <Text style={styles.emptyText}>暂无中奖名单，参与话题发布论点才可抽奖哟</Text>
  </View>
)

/** How a battle has ended, and who has won in its lottery. */
@observer
class TopicBattleRewardsListPage extends BasePage<TopicBattleRewardsListPageProps> {
  /**
   * One store per page instance, so two open pages don't share results.
   */
  private readonly store = new WinnersStore()

  override onLoad() {
    super.onLoad()
    this.fetchAllData()
  }

  override reportPageShow() {
    this.report(categoryConf.SHOW_TOPIC_ACT_WINNING_LIST, 'show')
  }

  override reportPageHide() {
    this.report(categoryConf.HIDE_TOPIC_ACT_WINNING_LIST, 'hide')
  }

  private report(key: string, action: string) {
    reportEvent(key, action, { topic_id: this.props.articleId })
  }

  /**
   * An arrow field keeps its `this` when it is handed to LoadFailure as onRetry. A retry asks for
   * the result and the list again, whichever of them failed.
   */
  private readonly fetchAllData = () => this.store.fetchAllData(this.props.articleId, this.props.campaignId)

  private renderBody() {
    const { contentGone, hasFailed, outcome, dataList, status, isLoading } = this.store
    // Gone is tested before failed: a retry could not bring such a battle back, so none is offered
    // even if the list has failed too.
    if (contentGone) return <TopicGoneView />
    if (hasFailed) return <LoadFailure onRetry={this.fetchAllData} />
    // The empty text waits for the status 'empty'. Without that test it would also stand there
    // while the first page is still loading. The banner doesn't depend on the rows, so it appears
    // above an empty list as well.
    return (
      <ImageFlatList
        listKey="topic_winners"
        data={dataList}
        renderItem={renderWinner}
        keyExtractor={keyOf}
        ListHeaderComponent={<ResultBanner outcome={outcome} />}
        ListEmptyComponent={status === 'empty' ? NoWinners : null}
        ListFooterComponent={isLoading ? <LoadingFooter /> : null}
        bounces={false}
        onEndReachedThreshold={1.5}
        onEndReached={() => this.store.loadMore()}
        contentContainerStyle={styles.rows}
      />
    )
  }

  /**
   * The bar stays above each of the three bodies, so the user can leave a failed page. Its title
   * is undefined until the outcome is there.
   */
  override renderPageContent() {
    return (
      <View style={styles.page}>
        <StatusBar barStyle="light-content" />
        <NavigationBar title={this.store.outcome?.contentTitle} hasWideTitle theme="dark" noLine style={styles.bar} />
        {this.renderBody()}
      </View>
    )
  }
}

export default defineScene(TopicBattleRewardsListPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  bar: { backgroundColor: Colors.brand },
  rows: { paddingBottom: screen.bottomInset },
  empty: { alignItems: 'center', paddingTop: getPt(60) },
  emptyPicture: { width: getPt(332), height: getPt(332) },
  emptyText: { fontSize: FontSizes.f26, color: Colors.text.tipsGray }
})
