/*
 * Lets a shopper exchange coins for one coupon: it loads price and terms, asks for a confirmation,
 * looks for obstacles, sends the claim and tells how it ended. Price and texts live in the page's
 * own store, while the balance and the standing of the shopper come from the shared identityStore.
 * A press runs from onButtonPress through the dialog to `exchange`, which stops at an obstacle or
 * leaves the claim to the store. What is shown and answered is reported to the statistics along
 * the way.
 */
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
import { MyMessageDialog, type Question } from '../../../kit/modal/MyMessageDialog'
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
  /**
   * Belongs to this page alone, so price and error of one coupon don't show up on the page of
   * another.
   */
  private readonly lanCoinExchangeStore = new LanCoinExchangeStore()
  private readonly dialog = createRef<MyMessageDialog>()
  private readonly plusHint = createRef<PlusOnlyHintModal>()

  override onLoad() {
    super.onLoad()
    this.refreshIdentity(true)
    this.onFetchDetail()
    // This refresh isn't forced, so it may leave the balance as it was. The one in onLaterShow
    // fetches it anew.
    this.schedule.keep(deviceEvents.addListener(EventNames.RN_VIEW_DID_APPEAR, () => this.refreshIdentity()))
  }

  override onLaterShow() {
    super.onLaterShow()
    this.refreshIdentity(true)
  }

  /**
   * Reloads behind the visible page: a new price replaces the old one, and a failure leaves the
   * old one standing.
   */
  override onOutdated() {
    return this.lanCoinExchangeStore.fetchData(this.props.couponDefId ?? '', { silent: true })
  }

  /**
   * Serves the first load and the retry button alike. It isn't silent, so the button is away while
   * it runs and a failure is shown.
   */
  private readonly onFetchDetail = () =>
    this.afterInteractions(() => this.lanCoinExchangeStore.fetchData(this.props.couponDefId ?? ''))

  /** The balance comes with the membership, and is new only when that is forced. */
  private async refreshIdentity(force = false) {
    // The second question waits for the first, and isn't asked if the first one throws.
    await identityStore.getPlusMemberType(force)
    await identityStore.getNewbieType()
  }

  /**
   * `value` is spread last, so it adds to the common fields or overrides them. For layout 7, {
   * type: 2 } gives featurepage_id 7, prize_type 1, the coupon's id and type 2.
   */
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

  /**
   * Also runs when openMembership hides the hint, so a press on its button is reported as a click
   * and as a close.
   */
  private readonly hidePlusModalBurying = () =>
    this.reportBuryingPoint(categoryConf.CLOSE_LAN_COIN_EXCHANGE_PRIZE_OPEN_PLUS, {}, 'close')

  private readonly onButtonPress = async () => {
    this.reportBuryingPoint(categoryConf.CLICK_LAN_COIN_EXCHANGE_DETAIL)
    this.reportBuryingPoint(categoryConf.POP_LAN_COIN_EXCHANGE_PRIZE_CONFIRM, {}, 'pop')
    const message = readable`确定花${this.lanCoinExchangeStore.redeemPoint}币兑换？`
    // The answer has three values: yes, no, and undefined, for instance when no dialog is mounted.
    // Undefined neither exchanges nor counts as a refusal, hence the comparison with false below.
    const answer = await this.dialog.current?.ask(message, { yes: '确定兑换', no: '我再想想' })
    if (answer) {
      this.reportBuryingPoint(categoryConf.CLICK_LAN_COIN_EXCHANGE_PRIZE_CONFIRM)
      this.exchange()
    } else if (answer === false) this.reportBuryingPoint(categoryConf.CLICK_LAN_COIN_EXCHANGE_PRIZE_THINK)
  }

  /** Tells how the exchange stands, and what can be done about it. `key` reports that. */
  private async tell(message: string, type: number, { key, ...offer }: Question & { key: string }) {
    // `no` comes after the spread offer, so the declining button reads the same whatever the
    // caller passes.
    const answer = await this.dialog.current?.ask(message, { ...offer, no: '我知道了' })
    if (answer) this.reportBuryingPoint(key)
    else if (answer === false) this.reportBuryingPoint(categoryConf.CLICK_LAN_COIN_EXCHANGE_PRIZE_KNOW, { type })
    // Handed on as it is, because showSuccess must tell a plain no from no answer.
    return answer
  }

  /**
   * The store gets this function too, as exchangeAgain, so a deliberate second claim passes
   * through the same checks with the balance known by then.
   */
  private readonly exchange = oneAtATime(async (): Promise<void> => {
    const { lanCoinExchangeStore: store } = this
    const { applyUser, couponDefId = '' } = this.props
    // Waits for the membership, which brings the balance, and for whatever else this audience is
    // judged by. Without it there is nothing to judge, so the exchange ends with no message.
    const shopper = await identityStore.known('membership', ...factsFor(applyUser))
    if (!shopper) return
    // Audience comes before coins. With a price of 100, applyUser '3' and 40 coins, a shopper who
    // is no member gets the membership hint, and a member hears that 60 coins are missing.
    const obstacle = obstacleTo({ applyUser, redeemPoint: store.redeemPoint }, shopper)
    // Not awaited, here and for the shortfall: the exchange is over while its message is still
    // open.
    if (obstacle?.kind === 'newcomersOnly') return void this.showNewcomersOnly()
    if (obstacle?.kind === 'membersOnly') return this.plusHint.current?.show()
    if (obstacle?.kind === 'tooFewCoins') return void this.showShortfall(obstacle.shortfall)
    // The store calls onSuccess without waiting for it, so the balance below is refreshed while
    // the success message may still be open.
    await store.submitExchange(couponDefId, { onSuccess: this.showSuccess, exchangeAgain: this.exchange })
    // A claim whose answer was lost may have cost its coins too.
    identityStore.getPlusMemberType(true)
  })

  private async showNewcomersOnly() {
    const offer = { yes: '看看其他', key: categoryConf.CLICK_LAN_COIN_EXCHANGE_PRIZE_LOOK_OTHER }
    if (await this.tell('该奖品仅限新用户才可兑换，请看看其他兑换奖品', told.NEWCOMERS_ONLY, offer))
      NavigationHelper.pop()
  }

  /**
   * `shortfall` is what is missing, not the price: 18 coins asked and 2 owned makes 16.
   */
  private async showShortfall(shortfall: number) {
    const offer = { yes: '我要攒澜币', key: categoryConf.CLICK_LAN_COIN_EXCHANGE_PRIZE_SAVE }
    if (await this.tell(readable`你还需要${shortfall}个澜币才可兑换`, told.SHORTFALL, offer))
      NavigationHelper.open('LanCoinZonePage', { source: ZONE_SOURCE })
  }

  /**
   * Both buttons lead away, one to the coupons and the other back. Without an answer the shopper
   * stays on this page.
   */
  private readonly showSuccess = async () => {
    const offer = { title: '兑换成功', yes: '立即查看', key: categoryConf.CLICK_LAN_COIN_EXCHANGE_PRIZE_LOOK }
    const wantsToSee = await this.tell('可在我的-优惠券中查看', told.SUCCESS, offer)
    if (wantsToSee) NavigationHelper.open('NewCouponListPage')
    else if (wantsToSee === false) NavigationHelper.pop()
  }

  /**
   * The click is reported before the hint is hidden, because hiding it reports the close.
   */
  private readonly openMembership = () => {
    NavigationHelper.open('PlusMemberCenterPage')
    this.reportBuryingPoint(categoryConf.CLICK_LAN_COIN_EXCHANGE_PRIZE_OPEN_PLUS)
    this.plusHint.current?.hide()
  }

  private renderBody() {
    const { errorMsg, isInitData, isLoading, exChangeTips } = this.lanCoinExchangeStore
    // The error comes first, even over a loaded coupon. A claim without a reply sets it as well,
    // so the failure screen takes the coupon's place, and its retry loads the detail again and
    // clears the error.
    if (errorMsg) return <LoadFailure onRetry={this.onFetchDetail} />
    // Seen only until the first load has ended. A later load keeps the texts and removes just the
    // button, inside a bar of fixed height, so that nothing jumps.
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

  /**
   * The dialog and the hint stand beside the body, not in it, so their refs survive when the body
   * changes to the skeleton or the failure screen.
   */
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
