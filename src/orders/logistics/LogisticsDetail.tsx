/*
 * Shows where one parcel is: its state and waybill, a strip of guarantees and its route. The props
 * go into the tracking handler first, the delivery number read back from it starts the fetch, and
 * the store leaves a finished view that the observed render picks up. The page and the store share
 * that one handler, so the props must be set before anything is loaded. Loading, failure and
 * content are told apart from just two fields of the store.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { ServiceGuaranteeStrip } from '../../kit/cards/ServiceGuaranteeStrip'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { CopyButton } from '../../kit/controls/CopyButton'
import { copyText } from '../../kit/controls/copyText'
import { callHotline } from '../../kit/modal/callHotline'
import { LoadFailure } from '../../kit/status/LoadFailure'
import { logisticsHotline } from '../../settings'
import { BasePage } from '../../shell/page/BasePage'
import type { ReportPage } from '../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../shell/page/defineScene'
import phone from '../../sources/icons/phone.svg'
import { Image, ScrollView, StyleSheet, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { card } from '../core/cardStyle'
import { LogisticsStore } from './LogisticsStore'
import { LogisticsInfoStatusCodeDes } from './logisticsRecords'
import { type LogisticsView, PackageTrackingHandler, type TrackedPackage } from './PackageTrackingHandler'
import { RouteCard } from './RouteCard'

/** The trace of one parcel. */
@observer
class LogisticsDetail extends BasePage<TrackedPackage & { orderCode?: string }> {
  /**
   * Declared before the store, whose initializer on the next line needs it.
   */
  private readonly handler = new PackageTrackingHandler()
  private readonly store = new LogisticsStore(this.handler)

  override onLoad() {
    super.onLoad()
    // Must come before `load`, which takes the delivery number from the handler and not from the
    // props.
    this.handler.setPropsInfo(this.props)
    this.load()
  }

  override onLaterShow() {
    super.onLaterShow()
    this.store.askAgain()
  }

  /**
   * Reads the order code when the report is made. The hide report below is the same function, so
   * both carry the same `order_id`; it has to be declared second, as fields are set in order.
   */
  readonly autoShowStatistics = (report: ReportPage) => report({ order_id: this.props.orderCode })
  readonly autoHideStatistics = this.autoShowStatistics

  /**
   * Serves the first load and the retry button alike. The delivery number is looked up only when
   * the interactions are over, just before the fetch. Being an arrow function, it can be handed to
   * `onRetry` without losing `this`.
   */
  private readonly load = () =>
    this.afterInteractions(() => this.store.fetchLogisticsData(this.handler.getQueryParams().deliveryNo))

  /**
   * Joins company and waybill number so that a missing one leaves no stray space: 'A' without a
   * number gives 'A ', trimmed to 'A'. The copy button appears if either delivery flag is set, but
   * the hotline needs `isDelivery`. What is copied is the number from the handler, not the text on
   * screen, which may carry more than the number.
   */
  private renderStatus({ expressStatus, companyText, mailText, isDelivery, isPropsDelivery }: LogisticsView) {
    return (
      <View style={[card, styles.status]}>
        <View style={styles.words}>
          <Text style={styles.state}>{LogisticsInfoStatusCodeDes[expressStatus]}</Text>
          <View style={styles.line}>
            <Text style={styles.waybill}>{[companyText, mailText].join(' ').trim()}</Text>
            {(isDelivery || isPropsDelivery) && (
              <CopyButton onPress={() => copyText(String(this.handler.getMailNo()))} />
            )}
          </View>
        </View>
        {isDelivery && (
          <CenterTouchable role="button" style={styles.call} onPress={() => callHotline(logisticsHotline)}>
            <Image source={phone} style={styles.phone} />
            <Text style={styles.callText}>物流客服</Text>
          </CenterTouchable>
        )}
      </View>
    )
  }

  private renderBody() {
    // Both fields are read during the render, which is what makes the observer draw again when the
    // store changes them.
    const { isLoading, view } = this.store
    // Compares with false on purpose: before the first fetch `isLoading` is undefined, and nothing
    // has failed yet. So undefined and true leave the body blank, and only a finished load without
    // a view shows the failure. Once there is a view, it stays on screen during later loads and
    // after a failed one.
    if (!view) return isLoading === false ? <LoadFailure onRetry={this.load} style={styles.white} /> : null
    return (
      <ScrollView contentContainerStyle={styles.cards}>
        {this.renderStatus(view)}
        <View style={[card, styles.guarantees]}>
          <ServiceGuaranteeStrip list={[4, 5, 6]} />
        </View>
        <RouteCard routes={view.routes} />
      </ScrollView>
    )
  }

  override renderPageContent() {
    // The title bar stands outside the body, so it is there in every state and carries the loading
    // sign while the body is still blank.
    return (
      <View style={styles.page}>
        <NavigationBar title="包裹跟踪" loading={this.store.isLoading} noLine style={styles.white} />
        {this.renderBody()}
      </View>
    )
  }
}

export default defineScene(LogisticsDetail, { own: ['deliveryNo'] })

/**
 * The cards end above the bottom inset of the screen, so the last one can be scrolled clear of it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white },
  cards: { paddingTop: getPt(20), paddingBottom: screen.bottomInset },
  status: { flexDirection: 'row', alignItems: 'center', gap: getPt(24), padding: getPt(32) },
  guarantees: { alignItems: 'center', paddingVertical: getPt(24) },
  words: { flex: 1, gap: getPt(12) },
  state: { fontSize: getPt(40), fontWeight: 'bold', color: Colors.brand },
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(16) },
  waybill: { flexShrink: 1, fontSize: FontSizes.f26, color: Colors.text.contentGrayLight },
  call: { gap: getPt(8) },
  phone: { width: getPt(48), height: getPt(48), tintColor: Colors.brand },
  callText: { fontSize: FontSizes.f22, color: Colors.text.contentGrayLight }
})
