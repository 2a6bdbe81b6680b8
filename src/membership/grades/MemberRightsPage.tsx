/*
 * Puts the grade card and the grid of rights under a dark title bar and loads both through one
 * store. Since the store keeps its last data when a load fails, the error layout appears beside
 * the content and doesn't replace it. The bar's button leads to the grade rules.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { DataErrorLayouts } from '../../kit/status/DataErrorLayouts'
import { pictures } from '../../settings'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { Image, ScrollView, StyleSheet, statusBar, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { DarkTitleBar } from '../DarkTitleBar'
import { MemberGradeCard } from './MemberGradeCard'
import { MemberRightsStore } from './MemberRightsStore'
import { RightsGrid } from './RightsGrid'

function gradeRule() {
  reportClick(categoryConf.PRIVILEGE_RULES)
  NavigationHelper.open('LevelDescriptionPage')
}

/** The shopper's grade, the way to the next one, and what the grade gives. */
@observer
class MemberRightsPage extends BasePage {
  private readonly store = new MemberRightsStore()

  override onLoad() {
    super.onLoad()
    statusBar.setStyle('light-content')
    // Can be handed over bare because `refreshData` is an arrow function bound to the page. The
    // error layout receives the same function, so a retry repeats the whole load.
    this.afterInteractions(this.refreshData)
  }

  private readonly refreshData = () => this.store.fetchAllData()

  override renderPageContent() {
    // These have to be read during rendering: `observer` redraws the page only for what it saw
    // being read here. Before the first load they give grade 0, no rights and a card without
    // content.
    const { isLoading, dataError, card, grade, rightsList } = this.store
    return (
      <View style={styles.page}>
        <DarkTitleBar title="会员权益" loading={isLoading} button={{ text: '等级规则', onPress: gradeRule }} />
        {dataError && <DataErrorLayouts refreshData={this.refreshData} />}
        <ScrollView bounces={false} contentContainerStyle={styles.content}>
          <Image source={pictures.gradeHeader} style={styles.header} />
          <MemberGradeCard {...card} />
          <RightsGrid grade={grade} rightsList={rightsList} />
        </ScrollView>
      </View>
    )
  }
}

export default defineScene(MemberRightsPage)

/**
 * The header's height of 346 and the card's margin of -290 belong together: the card begins 56
 * below the top of the picture.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  content: { alignItems: 'center', paddingBottom: screen.bottomInset },
  header: { width: '100%', height: getPt(346) }
})
