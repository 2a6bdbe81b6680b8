import { observer } from 'mobx-react'
import { createRef } from 'react'
import { EventNames } from '../../../foundation/bridge/EventNames'
import { oneAtATime } from '../../../foundation/stores/oneAtATime'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import type { Id } from '../../../foundation/util/ids'
import { readable } from '../../../foundation/util/unreadable'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { GradientButton } from '../../../kit/controls/GradientButton'
import { MyMessageDialog } from '../../../kit/modal/MyMessageDialog'
import { LoadFailure } from '../../../kit/status/LoadFailure'
import { pictures } from '../../../settings'
import { factsFor } from '../../../shell/identity/audience'
import { identityStore } from '../../../shell/identity/identityStore'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportEvent } from '../../../shell/statistics/statisticsReporter'
import { Image, ScrollView, StyleSheet, View } from '../../../toolkit'
import { deviceEvents } from '../../../toolkit/events'
import { screen } from '../../../toolkit/screen'
import { TextSection } from '../../TextSection'
import { obstacleTo } from './exchangeRules'
import { LanCoinExchangeStore } from './LanCoinExchangeStore'
import { PlusOnlyHintModal } from './PlusOnlyHintModal'

interface CreditsExchangeProps {
  couponDefId?: Id
  title?: string
  /** Who may take the prize: one of couponUserIdentity. */
  applyUser?: string
  img?: string
  /** The layout whose widget led here. */
  layoutId?: Id
}

/** What the statistic of "我知道了" says the shopper has been told. */
const told = { SUCCESS: 1, SHORTFALL: 2, NEWCOMERS_ONLY: 3 } as const
/** How the coin zone's statistics know this page. */
const ZONE_SOURCE = 4

/** Spends coins on one coupon. */
@observer
class CreditsExchangePage extends BasePage<CreditsExchangeProps> {
  private readonly lanCoinExchangeStore = new LanCoinExchangeStore()
  private readonly dialog = createRef<MyMessageDialog>()
  private readonly plusHint = createRef<PlusOnlyHintModal>()

  override onLoad() {
    super.onLoad()
    this.refreshIdentity(true)
    this.onFetchDetail()
    this.schedule.keep(deviceEvents.addListener(EventNames.RN_VIEW_DID_APPEAR, () => this.refreshIdentity()))
  }

  override onLaterShow() {
    super.onLaterShow()
    this.refreshIdentity(true)
  }

  override onOutdated() {
    this.onFetchDetail()
  }

  private readonly onFetchDetail = () =>
    this.afterInteractions(() => this.lanCoinExchangeStore.fetchData(this.props.couponDefId ?? ''))

  /** The balance comes with the membership, and is new only when that is forced. */
  private async refreshIdentity(force = false) {
    await identityStore.getPlusMemberType(force)
    await identityStore.getNewbieType()
  }

  private reportBuryingPoint(key: string, value?: object, action = 'click') {
    const { layoutId, couponDefId } = this.props
    reportEvent(key, action, { featurepage_id: layoutId, prize_type: 1, prize_id: couponDefId, ...value })
  }

  override reportPageShow() {
    this.reportBuryingPoint(categoryConf.SHOW_LAN_COIN_EXCHANGE_DETAIL, {}, 'show')
  }

  override reportPageHide() {
    this.reportBuryingPoint(categoryConf.HIDE_LAN_COIN_EXCHANGE_DETAIL, {}, 'hide')
  }

  private readonly hidePlusModalBurying = () =>
    this.reportBuryingPoint(categoryConf.CLOSE_LAN_COIN_EXCHANGE_PRIZE_OPEN_PLUS, {}, 'close')

  /** Every button closes its dialog and is reported. */
  private button(title: string, key: string, { type, run }: { type?: number; run?: () => void } = {}) {
    const onPress = () => {
      this.dialog.current?.hide()
      this.reportBuryingPoint(key, { type })
      run?.()
    }
    return { title, onPress }
  }

  private acknowledge(type: number, run?: () => void) {
    return this.button('我知道了', categoryConf.CLICK_LAN_COIN_EXCHANGE_PRIZE_KNOW, { type, run })
  }

  private readonly onButtonPress = () => {
    this.reportBuryingPoint(categoryConf.CLICK_LAN_COIN_EXCHANGE_DETAIL)
    this.dialog.current?.show(undefined, readable`确定花${this.lanCoinExchangeStore.redeemPoint}币兑换？`, undefined, [
      this.button('我再想想', categoryConf.CLICK_LAN_COIN_EXCHANGE_PRIZE_THINK),
      this.button('确定兑换', categoryConf.CLICK_LAN_COIN_EXCHANGE_PRIZE_CONFIRM, { run: this.exchange })
    ])
    this.reportBuryingPoint(categoryConf.POP_LAN_COIN_EXCHANGE_PRIZE_CONFIRM, {}, 'pop')
  }

  private readonly exchange = oneAtATime(async (): Promise<void> => {
    const { lanCoinExchangeStore: store } = this
    const { applyUser, couponDefId = '' } = this.props
    const shopper = await identityStore.known('membership', ...factsFor(applyUser))
    if (!shopper) return
    const obstacle = obstacleTo({ applyUser, redeemPoint: store.redeemPoint }, shopper)
    if (obstacle?.kind === 'newcomersOnly') return this.showNewcomersOnly()
    if (obstacle?.kind === 'membersOnly') return this.plusHint.current?.show()
    if (obstacle?.kind === 'tooFewCoins') return this.showShortfall(obstacle.shortfall)
    await store.submitExchange(couponDefId, { onSuccess: this.showSuccess, exchangeAgain: this.exchange })
    // A claim whose answer was lost may have cost its coins too.
    identityStore.getPlusMemberType(true)
  })

  private showNewcomersOnly() {
    this.dialog.current?.show(undefined, '该奖品仅限新用户才可兑换，请看看其他兑换奖品', undefined, [
      this.acknowledge(told.NEWCOMERS_ONLY),
      this.button('看看其他', categoryConf.CLICK_LAN_COIN_EXCHANGE_PRIZE_LOOK_OTHER, { run: NavigationHelper.pop })
    ])
  }

  private showShortfall(shortfall: number) {
    const run = () => NavigationHelper.open('LanCoinZonePage', { source: ZONE_SOURCE })
    this.dialog.current?.show(undefined, readable`你还需要${shortfall}个澜币才可兑换`, undefined, [
      this.acknowledge(told.SHORTFALL),
      this.button('我要攒澜币', categoryConf.CLICK_LAN_COIN_EXCHANGE_PRIZE_SAVE, { run })
    ])
  }

  private readonly showSuccess = () => {
    const run = () => NavigationHelper.open('NewCouponListPage')
    this.dialog.current?.show('兑换成功', '可在我的-优惠券中查看', undefined, [
      this.acknowledge(told.SUCCESS, NavigationHelper.pop),
      this.button('立即查看', categoryConf.CLICK_LAN_COIN_EXCHANGE_PRIZE_LOOK, { run })
    ])
  }

  private readonly openMembership = () => {
    NavigationHelper.open('PlusMemberCenterPage')
    this.reportBuryingPoint(categoryConf.CLICK_LAN_COIN_EXCHANGE_PRIZE_OPEN_PLUS)
    this.plusHint.current?.hide()
  }

  private renderBody() {
    const { errorMsg, isInitData, isLoading, exChangeTips } = this.lanCoinExchangeStore
    if (errorMsg) return <LoadFailure onRetry={this.onFetchDetail} />
    if (!isInitData) return <Image source={pictures.coinExchangeSkeleton} style={styles.skeleton} />
    return (
      <>
        <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.fill}>
          <Image source={this.props.img || pictures.coinPrize} resizeMode="cover" style={styles.prize} />
          {exChangeTips.map(({ type, key, value }) => (
            <TextSection key={type} heading={key} paragraphs={value} />
          ))}
        </ScrollView>
        <View style={styles.bar}>{!isLoading && <GradientButton desc="立即兑换" onPress={this.onButtonPress} />}</View>
      </>
    )
  }

  override renderPageContent() {
    return (
      <View style={styles.page}>
        <NavigationBar
          noLine
          title={this.props.title}
          loading={this.lanCoinExchangeStore.isLoading}
          style={styles.white}
        />
        {this.renderBody()}
        <MyMessageDialog ref={this.dialog} canBackgroundDismiss />
        <PlusOnlyHintModal ref={this.plusHint} onPress={this.openMembership} onDismiss={this.hidePlusModalBurying} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', paddingBottom: screen.bottomInset, backgroundColor: Colors.white },
  white: { backgroundColor: Colors.white },
  fill: { flex: 1 },
  skeleton: { width: getPt(750), height: getPt(1438) },
  prize: { width: getPt(750), height: getPt(750), marginBottom: getPt(16) },
  bar: { justifyContent: 'center', height: getPt(132), paddingHorizontal: getPt(24) }
})

export default defineScene(CreditsExchangePage)
