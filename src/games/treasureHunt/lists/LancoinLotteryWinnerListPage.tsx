/*
 * Shows the winners of the hunt named by the `campaignId` prop, in three columns on a card below a
 * header picture. The page asks its store for the list after opening, and the card then shows a
 * failure with a retry, a note that nobody has won, or the names. The first load and the retry
 * share one function, and both page reports carry the same id.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import type { Id } from '../../../foundation/util/ids'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { BaseImage } from '../../../kit/images/BaseImage'
import { InvalidLayout, statusType } from '../../../kit/status/InvalidLayout'
import { LoadFailure } from '../../../kit/status/LoadFailure'
import { pictures } from '../../../settings'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportEvent } from '../../../shell/statistics/statisticsReporter'
import { ScrollView, StyleSheet, statusBar, Text, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import { LancoinLotteryWinnerListStore } from './LancoinLotteryWinnerListStore'

/**
 * Replaces the layout's text for the empty status. Standing outside the class, it stays the same
 * object on each render.
 */
const noWinners = { empty: () => ({ desc: '暂无中奖' }) }

/** Who has won the hunt for one product. */
@observer
class LancoinLotteryWinnerListPage extends BasePage<{ campaignId?: Id }> {
  private readonly store = new LancoinLotteryWinnerListStore()

  override onLoad() {
    super.onLoad()
    // Put off until running interactions are over, so that loading doesn't compete with the page's
    // opening. `load` is a field declared further down, but it is set by the time onLoad runs.
    this.afterInteractions(this.load)
  }

  override onShow() {
    super.onShow()
    // Set on each show rather than once on load, because a page opened in between may have changed
    // the status bar. The light text suits the dark background.
    statusBar.setStyle('light-content')
  }

  override reportPageShow() {
    reportEvent(categoryConf.SHOW_TREASURE_HUNT_WINNER_DETAILS, 'show', { act_id: this.props.campaignId })
  }

  /**
   * An arrow function, so it keeps its `this` when handed on as a callback. It reads the prop at
   * each call.
   */
  private readonly load = () => this.store.getList(this.props.campaignId)

  override reportPageHide() {
    reportEvent(categoryConf.HIDE_TREASURE_HUNT_WINNER_DETAILS, 'hide', { act_id: this.props.campaignId })
  }

  private renderWinners() {
    const { list, isLoading, errorMsg } = this.store
    // Tested before the empty list, since a failed load may leave no names either and would then
    // be shown as a hunt without winners.
    if (errorMsg) return <LoadFailure contentContainerStyle={styles.status} onRetry={this.load} />
    // Only an explicit false counts as finished. Until then an empty list draws a bare grid, while
    // the navigation bar shows the loading.
    if (isLoading === false && list.length === 0)
      return <InvalidLayout status={statusType.EMPTY} contentConf={noWinners} contentContainerStyle={styles.status} />
    // The index in the key keeps entries apart if a userId is missing or wins twice.
    return (
      <View style={styles.grid}>
        {list.map(({ userId, nickName }, index) => (
          <Text key={`${index} ${userId}`} numberOfLines={1} style={styles.winner}>
            {nickName}
          </Text>
        ))}
      </View>
    )
  }

  /**
   * The header picture scrolls away with the names, while the navigation bar stays outside the
   * scroll view.
   */
  override renderPageContent() {
    return (
      <View style={styles.page}>
        <NavigationBar theme="dark" iconType="white" noLine loading={this.store.isLoading} />
        <ScrollView contentContainerStyle={styles.content}>
          <BaseImage source={pictures.huntWinnersHeader} style={styles.header} />
          <View style={styles.card}>{this.renderWinners()}</View>
        </ScrollView>
      </View>
    )
  }
}

export default defineScene(LancoinLotteryWinnerListPage)

/**
 * Three names at 33.33% take 99.99% of the row, so rounding up to 33.34% would push the third onto
 * the next line. `flexGrow` on the content and the card stretches the card to the bottom of the
 * screen when there are few winners, and the bottom inset is added to the padding so that the last
 * names can scroll clear of it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.black },
  content: { flexGrow: 1, paddingBottom: getPt(32) + screen.bottomInset },
  header: { width: getPt(750), height: getPt(360) },
  card: {
    flexGrow: 1,
    marginHorizontal: getPt(32),
    borderRadius: getPt(24),
    overflow: 'hidden',
    backgroundColor: Colors.color_FFFCF4
  },
  status: { paddingTop: getPt(120) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: getPt(24) },
  winner: {
    width: '33.33%',
    paddingHorizontal: getPt(12),
    fontSize: FontSizes.f28,
    lineHeight: getPt(80),
    textAlign: 'center',
    color: Colors.color_5C4129
  }
})
