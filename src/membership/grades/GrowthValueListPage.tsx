/*
 * Shows the growth value above the list of the events that changed it. Both come from one store
 * but are loaded by separate requests, so either can fail or arrive without the other. The header
 * reads `growthValue`, while `ValueList` is handed the whole store and draws the entries through
 * `renderEntry`. A transparent touch area over the header's title opens the grade rules.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { TimeFormatter } from '../../foundation/util/TimeFormatter'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { DataErrorLayouts } from '../../kit/status/DataErrorLayouts'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import growthIcon from '../../sources/membership/growth.svg'
import { Image, StyleSheet, statusBar, Text, TouchableOpacity, View } from '../../toolkit'
import type { ListRow } from '../../toolkit/List'
import { GrowthValueHeader } from './GrowthValueHeader'
import { GrowthValueListStore } from './GrowthValueListStore'
import type { GrowthValueDetail } from './growthService'
import { signedAmount, ValueList, valueCardTop } from './ValueList'

/**
 * The first entry also gets `valueCardTop`, which shapes the upper end of the list. Only amounts
 * above zero take the gain colour; zero and losses keep that of the name.
 */
const renderEntry = ({ item, index }: ListRow<GrowthValueDetail>) => (
  <View style={[styles.entry, index === 0 && valueCardTop]}>
    <Image source={growthIcon} style={styles.icon} />
    <View style={styles.line}>
      <View style={styles.fill}>
        <Text numberOfLines={2} style={styles.name}>
          {item.eventName}
        </Text>
        <Text style={styles.time}>{TimeFormatter.stringify(item.eventTime)}</Text>
      </View>
      <Text style={[styles.name, item.growthValue > 0 && styles.gain]}>{signedAmount(item.growthValue)}</Text>
    </View>
  </View>
)

const gradeRule = () => NavigationHelper.open('LevelDescriptionPage')

/** The shopper's growth value, and how it came about. */
@observer
class GrowthValueListPage extends BasePage {
  /**
   * Made with the page, so each opened page starts with an empty list and an unknown value.
   */
  private readonly growthValueListStore = new GrowthValueListStore()

  override onLoad() {
    super.onLoad()
    statusBar.setStyle('dark-content')
    // The two loads start together and neither waits for the other.
    this.afterInteractions(() => {
      this.refreshData()
      this.growthValueListStore.fetchGrowthValueList()
    })
  }

  /**
   * An arrow function in a field, because it is passed on as a bare callback and would lose `this`
   * as a plain method. It reads the growth value again and leaves the list alone, matching
   * `dataError`, which speaks of that value only.
   */
  private readonly refreshData = () => this.growthValueListStore.fetchGrowthValueInfo()

  override renderPageContent() {
    const store = this.growthValueListStore
    // `status` is the list's, so the title and the loading sign don't follow the request for the
    // growth value.
    const isLoading = store.status === 'loading'
    // The touch area comes last among its siblings to lie above both header and list; placed
    // earlier, the list could take its presses.
    return (
      <View style={styles.page}>
        <NavigationBar title={isLoading ? '成长值明细' : ''} loading={isLoading} noLine />
        {store.dataError && <DataErrorLayouts refreshData={this.refreshData} />}
        <View style={styles.fill}>
          <GrowthValueHeader title="成长值" value={store.growthValue} />
          <ValueList list={store} renderItem={renderEntry} emptyText="暂无成长值明细" />
          <TouchableOpacity accessibilityLabel="等级规则" style={styles.overTitle} onPress={gradeRule} />
        </View>
      </View>
    )
  }
}

export default defineScene(GrowthValueListPage)

/**
 * `overTitle` covers the title line of `GrowthValueHeader`: the same top of 30, left of 58 and
 * height of 40.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  fill: { flex: 1 },
  overTitle: { position: 'absolute', top: getPt(30), left: getPt(58), width: getPt(130), height: getPt(40) },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(24),
    paddingHorizontal: getPt(32),
    backgroundColor: Colors.white
  },
  icon: { width: getPt(52), height: getPt(52) },
  line: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(24),
    paddingVertical: getPt(30),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.lineBorder
  },
  name: { fontSize: FontSizes.f28, color: Colors.text.titleGray },
  gain: { color: Colors.color_CE8333 },
  time: { marginTop: getPt(8), fontSize: FontSizes.f24, color: Colors.text.tipsGray }
})
