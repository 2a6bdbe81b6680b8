/*
 * Shows an order's parcels as cards, with cards for its service work orders below them, or goes
 * straight on to the trace when the store finds nothing to choose from. `load` fills the store,
 * and the body is drawn from the store's loading, error and package state. A press on a parcel
 * opens its trace, a press on a work order's button launches the mini-program. Each time the app
 * becomes active, the work orders alone are asked for again.
 */
import { observer } from 'mobx-react'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { LoadFailure } from '../../kit/status/LoadFailure'
import { BasePage } from '../../shell/page/BasePage'
import type { ReportPage } from '../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { prefetchScenes } from '../../shell/router/prefetchScenes'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { ScrollView, StyleSheet, View } from '../../toolkit'
import { appState } from '../../toolkit/appState'
import { screen } from '../../toolkit/screen'
import { NoticeStrip } from '../core/NoticeStrip'
import {
  OrderTrackingHandler,
  type PackageEntry,
  type ServiceWorkOrderEntry,
  type TrackedOrder
} from './OrderTrackingHandler'
import { PackageListStore } from './PackageListStore'
import { PhysicalGoodsItem, ServiceGoodsItem } from './packageCards'

/** The parcels and work orders of an order. Where there is nothing to choose from, it gives way to the trace. */
@observer
class PackageListPage extends BasePage<TrackedOrder & { orderId?: number | string }> {
  /**
   * Must stand before `store`: field initialisers run from top to bottom, and the store is built
   * with this handler.
   */
  private readonly handler = new OrderTrackingHandler()
  private readonly store = new PackageListStore(this.handler)

  override onLoad() {
    super.onLoad()
    // The shopper may come back from booking a visit in the mini-program.
    this.schedule.keep(appState.addListener((state) => state === 'active' && this.store.getServiceList()))
    this.afterInteractions(this.load)
    // Both the automatic redirect and a press on a parcel lead to this scene.
    this.schedule.keep(prefetchScenes(['LogisticsDetail']))
  }

  /**
   * `orderId` is optional in the props; without it nothing is reported on showing.
   */
  autoShowStatistics(report: ReportPage) {
    if (this.props.orderId) this.autoHideStatistics(report)
  }

  autoHideStatistics(report: ReportPage) {
    report({ order_id: this.props.orderId })
  }

  /**
   * An arrow field, so that `this` holds when it is handed over bare to `afterInteractions` and
   * `onRetry`. After a failed first request `packages` is still undefined, which the strict
   * comparison with false tells apart from a decision to leave.
   */
  private readonly load = async () => {
    await this.store.fetchPackageList(this.props.orderCode)
    const { packages } = this.store
    if (packages?.shouldStayPage === false)
      this.schedule.whenShown(() => this.goToLogisticsDetail(packages.packageList[0], { type: 'replace' }))
  }

  /**
   * Without a parcel, as when the redirect finds an empty list, the three parcel fields are
   * undefined and the trace gets the order's data alone. Spreading an undefined `place` adds
   * nothing.
   */
  private goToLogisticsDetail(parcel?: PackageEntry, place?: { type: 'replace' }) {
    const { orderCode, createdTime, payTime } = this.props
    const { expressId, deliveryNo, deliveryCompanyName } = parcel ?? {}
    NavigationHelper.open('LogisticsDetail', {
      expressId,
      deliveryNo,
      deliveryCompanyName,
      orderCode,
      createdTime,
      payTime,
      ...place
    })
  }

  private serviceAction(entry: ServiceWorkOrderEntry) {
    reportClick(entry.conf.clickKey, { item_id: entry.itemId })
    NativeInterface.launchMiniProgram(this.handler.buildCTCRouterUrl(entry, this.props))
  }

  /**
   * Loading is checked first because a retry leaves the old error in the store until a request
   * succeeds; otherwise the failure view would stay up during the retry.
   */
  private renderBody() {
    const { isLoading, errorMsg, packages, workOrders } = this.store
    if (isLoading) return null
    if (errorMsg) return <LoadFailure onRetry={this.load} style={styles.white} />
    // Stays blank while the redirect to the trace is pending, so no cards flash up.
    if (!packages?.shouldStayPage) return null
    // The comparison of `sendCount` with 0 gives a boolean, so a count of 0 draws nothing instead
    // of a bare 0.
    return (
      <>
        {packages.sendCount > 0 && <NoticeStrip>{readable`${packages.sendCount}个包裹已发出`}</NoticeStrip>}
        <ScrollView contentContainerStyle={styles.cards}>
          {packages.packageList.map((entry, index) => (
            <PhysicalGoodsItem
              key={entry.key}
              packageItem={entry}
              index={index}
              goToLogisticsDetail={() => this.goToLogisticsDetail(entry)}
            />
          ))}
          {workOrders.map((entry) => (
            <ServiceGoodsItem key={entry.key} packageItem={entry} serviceAction={() => this.serviceAction(entry)} />
          ))}
        </ScrollView>
      </>
    )
  }

  override renderPageContent() {
    return (
      <View style={styles.page}>
        <NavigationBar title="包裹列表" loading={this.store.isLoading} noLine style={styles.white} />
        {this.renderBody()}
      </View>
    )
  }
}

export default defineScene(PackageListPage)

/**
 * Initialised after the class has been defined, so the class may read `styles` only while
 * rendering. `screen.bottomInset` is read once, when the module loads.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white },
  cards: { paddingTop: getPt(20), paddingBottom: screen.bottomInset }
})
