/*
 * Shows the lotteries in which the shopper still has draws and leads from a row to its campaign.
 * The first load, later shows and the retry button share `getList`, which checks the login before
 * the store fetches. The observed store then decides what `renderList` draws: nothing while
 * loading, a status layout for an error or an empty list, or the rows. A press on a row's button
 * is reported and then followed through the link mapper.
 */
import { observer } from 'mobx-react'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import type { WidgetLink } from '../../foundation/types'
import { readable } from '../../foundation/util/unreadable'
import { readJson } from '../../foundation/util/values'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { GradientButton } from '../../kit/controls/GradientButton'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { LoadingFooter } from '../../kit/status/LoadingFooter'
import { WidgetActionMapper } from '../../shell/action/WidgetActionMapper'
import { loginStore } from '../../shell/login/loginStore'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../shell/statistics/statisticsReporter'
import { type LotteryChance, LotteryChanceListStore } from '../../storefront/mine/LotteryChanceListStore'
import { ScrollView, StyleSheet, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'

/**
 * The press belongs to the button alone; the rest of the card does not react. A long campaign name
 * is cut to one line.
 */
const ChanceRow = ({ chance, onPress }: { chance: LotteryChance; onPress: () => void }) => (
  <View style={styles.card}>
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.name}>
        {chance.campaignName}
      </Text>
      <Text style={styles.count}>{readable`剩余${chance.chanceCount}次抽奖机会`}</Text>
    </View>
    <GradientButton desc="去抽奖" colorArr={['#FF7070', '#F84C4C']} containerStyle={styles.button} onPress={onPress} />
  </View>
)

/** Every lottery in which the shopper has draws left. */
@observer
class LotteryChanceListPage extends BasePage<{ hideBackIcon?: boolean }> {
  override readonly reloadsAtShow = true
  private readonly store = new LotteryChanceListStore()
  private readonly links = new WidgetActionMapper()

  override onLoad() {
    super.onLoad()
    this.getList()
  }

  /**
   * Draws may have been spent or gained on another screen, so the counts are fetched again when
   * the page comes back.
   */
  override onLaterShow() {
    super.onLaterShow()
    this.getList()
  }

  override reportPageShow() {
    reportEvent(categoryConf.SHOW_LOTTERY_CHANCE_LIST, 'show')
  }

  override reportPageHide() {
    reportEvent(categoryConf.HIDE_LOTTERY_CHANCE_LIST, 'hide')
  }

  /** Coming back from the login page is a show too, which must not send a visitor there again. */
  private readonly getList = oneAtATime(async () => {
    // `oneAtATime` wraps the login check as well as the fetch, because a load at show may come
    // while an earlier one still waits for the login. Without a login the store is left untouched.
    const login = await loginStore.checkLogin({ autoPull: true })
    if (login?.isLogin) this.afterInteractions(() => this.store.fetchData())
  })

  /**
   * `url` holds the link as JSON text, which is parsed just before the jump. A row without one
   * does nothing and reports no click.
   */
  private openCampaign({ campaignId, url }: LotteryChance) {
    if (!url) return
    reportClick(categoryConf.LOTTERY_CHANCE_LIST_BUTTON, { act_id: campaignId })
    this.links.jump(readJson<WidgetLink>(url))
  }

  private renderList() {
    const { isLoading, errorMsg, list } = this.store
    // Compared with false on purpose: an `isLoading` that is still undefined before the first load
    // also draws nothing, so the empty layout does not flash up early.
    if (isLoading !== false) return null
    // An error goes before the list, so rows left from an earlier load give way to the error
    // layout with its retry.
    if (errorMsg || !list?.length)
      return (
        <InvalidLayout
          status={errorMsg ? statusType.HTTP_ERROR : statusType.EMPTY}
          contentConf={{
            // The retry takes the whole way through `getList`, so the login is checked again
            // before the fetch.
            httpError: () => ({ onBtnPress: () => this.getList() }),
            empty: () => ({ desc: '暂无抽奖机会' })
          }}
        />
      )
    // Rows whose count has dropped to 0 are left out here: counts of 3, 0 and 1 give two cards.
    // The campaign id is the row's key, so a row keeps its identity when a reload changes its
    // count.
    return (
      <ScrollView contentContainerStyle={styles.rows}>
        {list
          .filter(({ chanceCount }) => chanceCount > 0)
          .map((chance) => (
            <ChanceRow key={chance.campaignId} chance={chance} onPress={() => this.openCampaign(chance)} />
          ))}
        <LoadingFooter showLoading={false} desc="暂无更多内容" />
      </ScrollView>
    )
  }

  override renderPageContent() {
    return (
      <View style={styles.page}>
        <NavigationBar
          title="我的抽奖机会"
          loading={Boolean(this.store.isLoading)}
          needLeftButton={!this.props.hideBackIcon}
          noLine
          style={styles.bar}
        />
        {this.renderList()}
      </View>
    )
  }
}

export default defineScene(LotteryChanceListPage)

/**
 * Declared below the components that use it, which works because they read it when they render,
 * after the module has run.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  bar: { backgroundColor: Colors.white },
  rows: { paddingBottom: screen.bottomInset },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(24),
    marginTop: getPt(20),
    marginHorizontal: getPt(20),
    padding: getPt(32),
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  texts: { flex: 1, gap: getPt(12) },
  name: { fontSize: FontSizes.f30, fontWeight: '500', color: Colors.text.titleGray },
  count: { fontSize: FontSizes.f24, color: Colors.text.tipsGrayLight },
  button: { minWidth: getPt(160), height: getPt(60), borderRadius: getPt(30) }
})
