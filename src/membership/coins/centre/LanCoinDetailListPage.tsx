/*
 * Shows the coin movements under three tabs: all, income and spending. Each tab gets its own
 * store, made with the page and handed to the list of that tab, and the bar reads the same stores
 * to show that something is loading. Nothing is drawn until the interactions at the start are
 * over. Leaving the page emits a device event that carries its name.
 */
import { observer } from 'mobx-react'
import { EventNames } from '../../../foundation/bridge/EventNames'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { UnderlineTabView } from '../../../kit/controls/UnderlineTabView'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { deviceEvents } from '../../../toolkit/events'
import { openCoinGuide } from '../coinGuide'
import { type CoinTab, LanCoinDetailList } from './LanCoinDetailList'
import { LanCoinDetailListStore } from './LanCoinDetailListStore'

/**
 * `type` travels to the list as a prop and is its React key too, so the three values must stay
 * distinct.
 */
const LanCoinListTabArr = [
  { tabLabel: '全部', type: 0 },
  { tabLabel: '收入', type: 1 },
  { tabLabel: '支出', type: -1 }
]

/** The list of coin movements that belongs to the older centre. `index` is the tab that shows first. */
@observer
class LanCoinDetailListPage extends BasePage<{ index?: number | string }, { isInitEnd: boolean }> {
  override state = { isInitEnd: false }

  /**
   * Made once for the page, so that a new render hands out the same stores instead of empty ones.
   */
  private readonly tabs = LanCoinListTabArr.map((tab): CoinTab => ({ ...tab, store: new LanCoinDetailListStore() }))

  override onLoad() {
    super.onLoad()
    this.afterInteractions(() => this.setState({ isInitEnd: true }))
  }

  override onUnLoad() {
    super.onUnLoad()
    deviceEvents.emit(EventNames.COMPONENT_WILL_UNMUONT, { page: 'LanCoinDetailListPage', params: {} })
  }

  /**
   * `index` may be a number or text: '1' becomes 1, while a missing or unreadable one becomes NaN
   * and falls back to 0.
   */
  override renderPageContent() {
    if (!this.state.isInitEnd) return null
    return (
      <View style={styles.page}>
        <NavigationBar
          title="澜币明细"
          loading={this.tabs.some(({ store }) => store.isLoading)}
          noLine
          style={styles.white}
          rightButton={
            <TouchableOpacity hitSlop={getPt(24)} onPress={openCoinGuide}>
              <Text style={styles.guide}>指南</Text>
            </TouchableOpacity>
          }
        />
        <UnderlineTabView initialPage={Number(this.props.index) || 0}>
          {this.tabs.map((tab) => (
            <LanCoinDetailList key={tab.type} {...tab} />
          ))}
        </UnderlineTabView>
      </View>
    )
  }
}

export default defineScene(LanCoinDetailListPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white },
  guide: { marginRight: getPt(8), fontSize: FontSizes.f28, color: Colors.text.titleGray }
})
