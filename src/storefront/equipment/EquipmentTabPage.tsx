import { observer } from 'mobx-react'
import { createRef } from 'react'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { parseHostRecord } from '../../foundation/bridge/parseHostRecord'
import { PAGE_TYPE } from '../../foundation/enums/Guide4LoginEnums'
import { pageParam } from '../../foundation/enums/ParentPageParam'
import { Colors } from '../../foundation/theme/Colors'
import { NavBarStyles } from '../../foundation/theme/NavBarStyles'
import { getPt } from '../../foundation/theme/Theme'
import { WidgetContainer } from '../../layout/container/WidgetContainer'
import { GuideAndGoTop } from '../../layout/page/GuideAndGoTop'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { defineScene } from '../../shell/page/defineScene'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { exposurePage } from '../../shell/statistics/exposure'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { Animated, type ScrollEvent, StyleSheet, View } from '../../toolkit'
import { deviceEvents } from '../../toolkit/events'
import { screen } from '../../toolkit/screen'
import { AD_FADE_TIME } from '../../widgets/device/DeviceAdOverlay'
// The first widget of this tab comes with the page, so that the others needn't make way for it later.
import '../../widgets/device/DeviceWidget'
import { deviceWidgetStore } from '../../widgets/device/deviceWidgetStore'
import { TabFrame } from '../tabs/TabFrame'
import { TabPage } from '../tabs/TabPage'
import { DeviceBackground } from './DeviceBackground'
import { EquipmentTopBar } from './EquipmentTopBar'
import { LotteryChanceAlert } from './LotteryChanceAlert'

const { TotalNavHeight } = NavBarStyles.General

/** What the layout service chooses the layout by. */
const TAB_TYPE = 6
const FOLLOWED_PULL = getPt(500) - TotalNavHeight
const FADED_AT = getPt(-128)
const LOTTERY_AFTER_PULL = 800

const toHundredths = (value: number) => Math.round(value * 100) / 100
const BAR_PERCENT = toHundredths((TotalNavHeight / screen.height) * 100) || 0

interface EquipmentTabState {
  /** Where the background begins in the list. Unset until the host has told how high its view is. */
  backgroundTop?: number
  affixNavViewPostion: number
  layoutId?: number
}

/** The user's home with its devices, and below it a layout. */
class EquipmentTabPage extends TabPage<EquipmentTabState> {
  override state: EquipmentTabState = { affixNavViewPostion: 0 }
  protected readonly refreshDelay = 500
  protected override readonly currentStatusBarStyle = 'light-content'
  private readonly top = new Animated.Value(0)
  private readonly adOpacity = new Animated.Value(1)
  private readonly container = createRef<WidgetContainer>()
  private readonly topBar = createRef<EquipmentTopBar>()
  private readonly lotteryAlert = createRef<LotteryChanceAlert>()
  private readonly guide = createRef<GuideAndGoTop>()
  private parentParam: Record<string, boolean> = {}
  private offset = 0

  override onLoad() {
    super.onLoad()
    const fadeAd = Animated.timing(this.adOpacity, { toValue: 0, duration: AD_FADE_TIME })
    const follow = ({ height }: { height: number }) => this.setState({ backgroundTop: height })
    this.schedule.keep(deviceEvents.addListener(EventNames.DEVICE_WIDGET_HEIGHT_CHANGED, follow))
    this.schedule.keep(deviceEvents.addListener(EventNames.DEVICE_WIDGET_AD_HIDE, fadeAd.start))
  }

  override onLaterShow() {
    super.onLaterShow()
    this.topBar.current?.setTopBarStyle()
    this.container.current?.refreshCouponRemainCount()
  }

  protected refresh() {
    this.refreshLotteryAlert()
    NativeInterface.getUnreadMessageCount((count) => this.topBar.current?.setUnreadMsg(count || 0))
    this.getUserIdentity(this.parentParam[pageParam.FORCE_FETCH_IDENTITY])
    this.topBar.current?.refreshFamily()
    deviceWidgetStore._getUserHasDevice()
    this.container.current?.resetRefreshInfo()
  }

  private readonly refreshLotteryAlert = () => this.lotteryAlert.current?.checkChance()
  private readonly equipementPageWidgetRefresh = () => this.refreshAfter(LOTTERY_AFTER_PULL, this.refreshLotteryAlert)
  private readonly equipementPageWidgetChange = (type: number, index: number) =>
    this.topBar.current?.setTabType(type, index)

  private readonly onScroll = ({ nativeEvent }: ScrollEvent) => {
    const { y } = nativeEvent.contentOffset
    this.offset = y
    this.top.setValue(y)
    this.topBar.current?.getScrollViewChange(y)
    this.guide.current?.setScrollY(y)
  }

  /** Who scrolls on while the page refreshes keeps the bar. */
  private readonly onRefreshHeaderOffsetChange = (pulled: number) => {
    if (this.offset <= 0 && pulled < FOLLOWED_PULL) this.top.setValue(-pulled)
  }

  private readonly setFeaturePageId = (layoutId: number) => {
    this.guide.current?.setLayoutId(layoutId)
    this.setState({ layoutId })
  }

  private readonly getParentParam = (parameters: Record<string, boolean>) => {
    this.parentParam = parameters
  }

  private readonly topBarheightChange = async (height: number) => {
    const padding = parseHostRecord(await NativeInterface.getNativePadding().catch(() => null))
    if (!padding) return
    const covered = getPt(height) + getPt(112)
    this.setState({ affixNavViewPostion: toHundredths(covered / (screen.height - (padding.bottom ?? 0))) })
  }

  private readonly goToTop = () => {
    this.container.current?.goToTop(true)
    reportClick(categoryConf.CLICK_ACCESSORIES_TOP, { featurepage_id: this.state.layoutId ?? 'undefined' })
  }

  private readonly renderDeviceBg = () => <DeviceBackground adOpacity={this.adOpacity} />

  override renderPageContent() {
    const { layoutId, backgroundTop, affixNavViewPostion } = this.state
    const { hasDevice } = deviceWidgetStore
    const isHomeDrawn = backgroundTop !== undefined
    return (
      <TabFrame>
        <EquipmentTopBar
          ref={this.topBar}
          offsetY={this.top}
          refreshY={FADED_AT}
          layoutId={layoutId}
          points={identityStore.coins}
          headImg={loginStore.userInfo?.headImg}
          userGradeName={identityStore.userGradeName}
          topBarheightChange={this.topBarheightChange}
        />
        {!hasDevice && !isHomeDrawn && <View style={styles.barGround} />}
        <WidgetContainer
          ref={this.container}
          tabType={TAB_TYPE}
          animationTheme="light"
          refreshBarHeightPercent={1}
          onScroll={this.onScroll}
          onRefreshHeaderOffsetChange={this.onRefreshHeaderOffsetChange}
          onWidgetRefresh={this.equipementPageWidgetRefresh}
          equipementPageWidgetChange={this.equipementPageWidgetChange}
          renderDeviceBg={isHomeDrawn ? this.renderDeviceBg : undefined}
          listHeaderComponentStyle={[styles.background, { top: backgroundTop }]}
          setFeaturePageId={this.setFeaturePageId}
          getParentParam={this.getParentParam}
          viewAreaCoveragePercentThreshold={BAR_PERCENT}
          fixAffixSty={!hasDevice && isHomeDrawn && styles.belowBar}
          affixNavViewPostion={affixNavViewPostion}
        />
        <LotteryChanceAlert ref={this.lotteryAlert} />
        <GuideAndGoTop
          ref={this.guide}
          pageType={PAGE_TYPE.DEVICE_PAGE}
          isLogin={loginStore.isLogin}
          goToTop={this.goToTop}
        />
      </TabFrame>
    )
  }
}

const styles = StyleSheet.create({
  background: { position: 'absolute', left: 0, right: 0 },
  belowBar: { marginTop: TotalNavHeight },
  /** The bar's white signs would be lost on anything but the home: a skeleton, a failure, other widgets. */
  barGround: { height: TotalNavHeight, backgroundColor: Colors.color_5D7DA1 }
})

export default defineScene(observer(exposurePage(EquipmentTabPage)))
