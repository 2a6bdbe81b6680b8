/*
 * Shows how a payment ended and goes on asking while the pay service is undecided. Loading takes a
 * first reading through the store; if no reply came, the shopper is asked whether to retry, and
 * while the payment is pending further silent readings follow after the delays in LATER. The
 * store's view feeds the head, the bar title and the statistics value. One dialog serves both the
 * retry question and the offer to turn on messages, so a new reading first hides whatever it
 * shows. Apart from that, one scroll offset drives the bar's colours.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { NativeInterface } from '../../../foundation/bridge/NativeInterface'
import { wantsMessages } from '../../../foundation/bridge/parseHostRecord'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { TopImagePageContainer } from '../../../kit/bars/TopImagePageContainer'
import { MyMessageDialog } from '../../../kit/modal/MyMessageDialog'
import { pictures } from '../../../settings'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { exposureContainer, exposurePage } from '../../../shell/statistics/exposure'
import { WaitingPageReport } from '../../../shell/statistics/WaitingPageReport'
import { AdvertiseBanner } from '../../../storefront/ads/AdvertiseBanner'
import { AD_TYPE } from '../../../storefront/ads/adSlots'
import { Animated, type ScrollEvent, ScrollView, StyleSheet, statusBar, View } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import { LATER } from '../hostPayment'
import { RESULT_UNREACHABLE } from '../payService'
import { PaymentResultStore } from './PaymentResultStore'
import { HEAD_SHIFT, ResultHead, SafetyNotice } from './ResultSections'

interface PaymentResultPageProps {
  orderCode: string
  /** The pay service's own code for the payment. */
  busiCode: string
  /** Yuan, where the payment knew it. */
  paymentPrice?: number | string
}

const Scroller = exposureContainer(ScrollView)

const TITLE_FROM = getPt(36)
/**
 * Clamping holds the end colours outside the range: pulled below 0 the bar stays as at the top,
 * and beyond getPt(72) it stays white with black content.
 */
const fade = (outputRange: string[]) => ({ inputRange: [0, getPt(72)], outputRange, extrapolate: 'clamp' as const })

/** Where a payment of an ordinary order ends. It says "paid" only once the pay service has. */
class PaymentResultPage extends BasePage<PaymentResultPageProps, { isScrolled: boolean }> {
  override state = { isScrolled: false }

  private readonly store = new PaymentResultStore(this.props.orderCode, this.props.paymentPrice)
  private readonly dialog = createRef<MyMessageDialog>()
  /**
   * Must stand before the two interpolations, because field initializers run in order and both
   * read it.
   */
  private readonly offset = new Animated.Value(0)
  private readonly barGround = this.offset.interpolate(fade(['rgba(255, 255, 255, 0)', Colors.white]))
  private readonly barColor = this.offset.interpolate(fade([Colors.white, Colors.black]))
  /**
   * Takes a function, not a value, since resultType is still empty when the page is constructed.
   */
  private readonly pageReport = new WaitingPageReport(() => this.reportedValue)
  readonly autoShowStatistics = this.pageReport.onShow
  readonly autoHideStatistics = this.pageReport.onHide
  /**
   * True after a reading that brought no result, whether refused or unanswered. A pending payment
   * counts as read and is left to follow().
   */
  private isUnread = false

  override onLoad() {
    super.onLoad()
    statusBar.setTranslucent(true)
    statusBar.setStyle('light-content')
    this.initData()
  }

  override onLaterShow() {
    super.onLaterShow()
    if (this.isUnread) this.initData()
  }

  /**
   * Undefined until a first result has been read, so no empty result_type is handed to the report.
   */
  private get reportedValue() {
    const { resultType } = this.store.view
    return resultType ? { order_id: this.props.orderCode, result_type: resultType } : undefined
  }

  private readonly initData = async () => {
    // Cleared before the request, so that a show during it doesn't start a second one.
    this.isUnread = false
    this.dialog.current?.hide()
    const answer = await this.store.getPayResult(this.props.busiCode)
    this.isUnread = answer !== 'read'
    // Not awaited: the page counts as loaded for the statistics while the question is still open.
    if (answer === 'unreachable') this.offerRetry()
    this.pageReport.onLoaded()
    this.follow(LATER)
  }

  /** The pay service may hear of a payment later than the shop. */
  private follow([wait, ...others]: number[]) {
    // Tested before the waits, so that a success found by the last reading still leads to the
    // message offer. With waits [a, b] there are up to two more readings, and the call with an
    // empty list ends the chain.
    if (this.store.view.resultType === 'success') return this.callMessageInform()
    if (!wait || !this.store.isWaiting) return
    this.schedule.after(wait, async () => {
      // The answer is ignored on purpose: without a result the store keeps isWaiting as it was,
      // and the next wait is still tried.
      await this.store.getPayResult(this.props.busiCode, { silent: true })
      this.follow(others)
    })
  }

  private async offerRetry() {
    // Three outcomes: true reads again, false opens the order, and undefined, as when the dialog
    // isn't mounted, leaves the page as it is.
    const wantsRetry = await this.dialog.current?.ask(RESULT_UNREACHABLE, { yes: '重试', no: '查看订单' })
    if (wantsRetry) this.initData()
    else if (wantsRetry === false) this.gotoOrderDetailPage()
  }

  private callMessageInform() {
    NativeInterface.getMessageCenterSettingParam(async (settings) => {
      // Only a definite false leads to the question; an unknown setting doesn't bother the
      // shopper.
      if (wantsMessages(settings, 'serviceMessage') !== false) return
      const isWanted = await this.dialog.current?.ask('打开消息通知，可接收发货通知', {
        title: '你已完成支付',
        icon: pictures.subscribeMessages,
        yes: '去开启',
        no: '暂不开启'
      })
      if (isWanted) NativeInterface.goToMessageCenterSetting()
    })
  }

  private readonly gotoOrderDetailPage = () =>
    NavigationHelper.open('CommonOrderDetailPage', { type: 'replace', orderCode: this.props.orderCode })

  private readonly scrollEvt = ({ nativeEvent }: ScrollEvent) => {
    const { y } = nativeEvent.contentOffset
    const isScrolled = y >= TITLE_FROM
    // Set on each event, before the early return, or the bar's colours would stand still between
    // two crossings of TITLE_FROM. The state changes only at a crossing, which spares a render per
    // scroll event.
    this.offset.setValue(y)
    if (isScrolled === this.state.isScrolled) return
    statusBar.setStyle(isScrolled ? 'dark-content' : 'light-content')
    this.setState({ isScrolled })
  }

  override renderPageContent() {
    const { view } = this.store
    return (
      <View style={styles.page}>
        <Scroller bounces={false} contentContainerStyle={styles.content} onScroll={this.scrollEvt}>
          <View style={styles.ground}>
            <TopImagePageContainer extraHeight={HEAD_SHIFT + getPt(60)} />
          </View>
          <ResultHead view={view} onOrder={this.gotoOrderDetailPage} onHome={() => NativeInterface.backToShopHome()} />
          <AdvertiseBanner adType={AD_TYPE.PAY}>
            <SafetyNotice view={view} />
          </AdvertiseBanner>
        </Scroller>
        <NavigationBar
          title={this.state.isScrolled ? view.payStatusText : ''}
          noLine
          theme={this.barColor}
          style={[styles.bar, { backgroundColor: this.barGround }]}
        />
        <MyMessageDialog ref={this.dialog} iconSize={getPt(120)} iconStyle={styles.icon} titleStyle={styles.title} />
      </View>
    )
  }
}

export default defineScene(observer(exposurePage(PaymentResultPage)), { own: ['orderCode'] })

/**
 * Ground is drawn first and out of the flow, so it lies behind the head and scrolls with it; bar
 * comes after the scroller and stays above it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  content: { paddingBottom: screen.bottomInset + getPt(20) },
  ground: { position: 'absolute', top: 0, left: 0, right: 0 },
  bar: { position: 'absolute', top: 0, left: 0 },
  icon: { marginTop: getPt(56), marginBottom: getPt(24) },
  title: { marginTop: 0 }
})
