/*
 * Puts the coin balance above the list of movements and feeds both from one store. Once the
 * opening interactions are over, the balance and the first page of the list are requested side by
 * side, and neither waits for the other. Their failures stay apart: a lost balance raises the
 * error bar here, while TovraCoinList deals with a failed list.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../../foundation/theme/Colors'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { DataErrorLayouts } from '../../../kit/status/DataErrorLayouts'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { StyleSheet, statusBar, View } from '../../../toolkit'
import { GrowthValueHeader } from '../../grades/GrowthValueHeader'
import { TovraCoinList } from './TovraCoinList'
import { TovraCoinListStore } from './TovraCoinListStore'

/** The shopper's coins, and what earned and spent them. */
@observer
class TovraCoinListPage extends BasePage {
  /**
   * Belongs to this page instance, so a page opened anew starts with the full filter and an unread
   * balance.
   */
  private readonly store = new TovraCoinListStore()

  override onLoad() {
    super.onLoad()
    statusBar.setStyle('dark-content')
    this.afterInteractions(() => {
      this.refreshData()
      this.store.fetchTovraCoinList()
    })
  }

  /**
   * An arrow property, because DataErrorLayouts gets it without its object. A retry from there
   * asks for the balance alone and leaves the list as it is.
   */
  private readonly refreshData = () => this.store.fetchTovraCoinInfo()

  override renderPageContent() {
    // These come from two requests: `dataError` and `tovraCoin` from the balance, `status` and
    // `outDateDec` from the list. The expiry warning can therefore show while the balance is still
    // undefined.
    const { status, dataError, tovraCoin, outDateDec } = this.store
    return (
      <View style={styles.page}>
        <NavigationBar loading={status === 'loading'} noLine />
        {dataError && <DataErrorLayouts refreshData={this.refreshData} />}
        <View style={styles.fill}>
          <GrowthValueHeader
            title="我的澜币"
            showInfoIcon={false}
            value={tovraCoin}
            outDate={Boolean(outDateDec)}
            outDateDec={outDateDec}
          />
          <TovraCoinList store={this.store} />
        </View>
      </View>
    )
  }
}

export default defineScene(TovraCoinListPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  fill: { flex: 1 }
})
