/*
 * Draws the member centre and keeps it in step with the shopper's identity. initData is the hub:
 * loading, later shows, a retry, the end of a celebration and a new membership lead there, and it
 * decides what must be loaded again. The press handlers change the membership on the server and
 * leave it to identityStore to notice; two reactions carry the news back, one to the card in view,
 * one to initData. Status and package are shared through newPlusMemberStore, while the page's own
 * store and CentreDialogs last as long as the page.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { IdentityTypes, PlusMemberType } from '../../../foundation/enums/IdentityEnums'
import { oneAtATime } from '../../../foundation/stores/oneAtATime'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { LoadFailure } from '../../../kit/status/LoadFailure'
import { WidgetContainer } from '../../../layout/container/WidgetContainer'
import { MarketingPopup } from '../../../layout/popup/MarketingPopup'
import { pictures } from '../../../settings'
import { identityStore } from '../../../shell/identity/identityStore'
import { loginStore } from '../../../shell/login/loginStore'
import { Toast } from '../../../shell/overlay/Toast'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { exposurePage } from '../../../shell/statistics/exposure'
import { reportClick, reportEvent } from '../../../shell/statistics/statisticsReporter'
import { PlusKefuDialog } from '../../../storefront/mine/PlusKefuDialog'
import { Image, type ScrollViewRef, StyleSheet, statusBar, View } from '../../../toolkit'
import { DarkTitleBar } from '../../DarkTitleBar'
import { NewPlusMemberHandler } from '../NewPlusMemberHandler'
import { newPlusMemberStore } from '../newPlusMemberStore'
import { cardFigures, OpenCardBar } from '../OpenCardBar'
import { CentreContent } from './CentreContent'
import { CentreDialogs } from './CentreDialogs'
import { ExchangeCodeModal } from './ExchangeCodeModal'
import { type MemberCodeEntry, NewPlusMemberCenterStore } from './NewPlusMemberCenterStore'
import { OpenSuccessPlusModal } from './OpenSuccessPlusModal'
import { PlusInvitationModal } from './PlusInvitationModal'
import { ServiceEntry } from './ServiceEntry'

interface PlusMemberCenterProps {
  /** "1": the card has just been paid for. */
  successOpen?: string
}

const { PLUS_COMMON, HISTORY_PLUS_MEMBER, SERVER_PLUS_MEMBER, EXPERIENCE_PLUS_MEMBER } = PlusMemberType

/** Members without the year card are shown the way down to their layout, once, unless they have found it. */
const autoScroll = {
  statuses: [HISTORY_PLUS_MEMBER, SERVER_PLUS_MEMBER, EXPERIENCE_PLUS_MEMBER] as number[],
  delay: 3000,
  y: getPt(178)
}

const handler = new NewPlusMemberHandler()

/** The shopper's membership, and the three ways into it: purchase, code and invitation. */
class PlusMemberCenterPage extends BasePage<PlusMemberCenterProps> {
  private readonly store = new NewPlusMemberCenterStore()
  /**
   * Must stay below `store`: field initialisers run in order, and this one reads it.
   */
  private readonly dialogs = new CentreDialogs(this.store, this.schedule)
  private readonly container = createRef<WidgetContainer>()
  private readonly list = createRef<ScrollViewRef>()
  /** The status that the last answer gave. */
  private userStatus?: number
  /**
   * Sent as member_type with the page's events. It keeps the last known name when an answer brings
   * no detail.
   */
  private gradeName = '非会员'
  private isAutoScrollPending = true
  /**
   * Where the list stands now, as CentreContent last told; the delayed scroll reads it.
   */
  private offset = 0
  private closeInvitation?: () => void

  override onLoad() {
    super.onLoad()
    statusBar.setStyle('light-content')
    // Fires at once, so that a card is chosen before the first answer; otherwise it would wait for
    // the grade to change.
    this.schedule.keep(reaction(() => identityStore.userGradeType, this.store.showCard, { fireImmediately: true }))
    // Runs at both ends of a joining. showMember ignores the start, when isJoining has just become
    // true.
    this.schedule.keep(reaction(() => identityStore.isJoining, this.showMember))
    this.afterInteractions(() => this.initData({ reportsShow: true }))
    this.afterInteractions(() => this.takeSuccessOpen())
  }

  /**
   * The argument holds the former props. Only a change from empty to set counts, so clearing the
   * parameter celebrates nothing, nor does a render for another reason.
   */
  override componentDidUpdate({ successOpen }: PlusMemberCenterProps) {
    if (!successOpen) this.takeSuccessOpen()
  }

  override onLaterShow() {
    super.onLaterShow()
    statusBar.setStyle('light-content')
    this.initData({ reportsShow: true })
    // Does nothing while no layout is drawn, as the ref is then null.
    this.container.current?.refreshCouponRemainCount()
  }

  override reportPageHide() {
    this.report(categoryConf.PLUS_MEMBER_CENTER_HIDE, 'hide')
  }

  private report(category: string, action: string) {
    reportEvent(category, action, { member_type: this.gradeName })
  }

  private takeSuccessOpen() {
    if (!this.props.successOpen) return
    // Left at "1", the parameter would hide a second purchase from componentDidUpdate, which acts
    // only if the former value was empty.
    this.schedule.whenShown(() => NavigationHelper.refresh({ successOpen: undefined }))
    this.dialogs.celebratePurchase()
  }

  private async initData({ force = false, reportsShow = false } = {}) {
    const answer = await this.store.queryUserInfoStatus(force)
    // Without an answer nothing is reported or changed, and userStatus stays, so the next show
    // tries again.
    if (!answer) return
    const { status, detail } = answer
    // Deliberately not awaited: the promise itself is handed to the dialogs, so a slow customer
    // service holds up neither rights nor package.
    const contact = this.store.findContact()
    this.gradeName = detail?.gradeName || this.gradeName
    // Comes after gradeName is set, so the event carries the name from this answer.
    if (reportsShow) this.report(categoryConf.PLUS_MEMBER_CENTER_SHOW, 'show')
    // A page that doesn't show now asks again at its next show.
    const isInvited = newPlusMemberStore.userStatus === IdentityTypes.TOBE_PLUS && !identityStore.isJoining
    // isJoining keeps the letter from coming back for an upgrade that was accepted but whose
    // membership is still on its way.
    if (isInvited && this.isOnTop) this.showUpgradeDialog()
    const isComplete = !this.store.showSkeleton && newPlusMemberStore.hasTodaysPackage
    // Nothing is loaded again if the status is the same, the skeleton is gone and the package is
    // today's. A shopper who returns the next day with the same status passes, because the package
    // is then out of date.
    if (status === this.userStatus && !force && isComplete) return
    // May be set before the loads below have succeeded: if one fails, isComplete stays false and
    // the next show still gets past the return above.
    this.userStatus = status
    this.dialogs.openPlusKefuModal(contact)
    // The package is asked for only once the rights have come, and the scroll starts only when
    // both are there.
    if ((await this.store.getRightsList()) && (await this.store.getPlusPackage())) this.startAutoScroll(status)
  }

  /** Once a membership has come. A page that doesn't show now asks at its next show. */
  private readonly showMember = () => {
    if (!identityStore.isPlusMember || identityStore.isJoining || !this.isOnTop) return
    // The letter goes first, since the membership it offers has come. There may be none, hence the
    // optional call.
    this.closeInvitation?.()
    this.initData()
  }

  /**
   * `force` goes into the query and also past the early return of initData, which an unchanged
   * status could otherwise take.
   */
  private readonly errInit = () => this.initData({ force: true })

  private startAutoScroll(status: number) {
    if (!this.isAutoScrollPending || !autoScroll.statuses.includes(status)) return
    // Used up when the scroll is planned, not when it happens, so later loads can't plan a second
    // one.
    this.isAutoScrollPending = false
    this.schedule.after(autoScroll.delay, () => {
      // Checked after the delay: a shopper who has scrolled to the target or past it meanwhile
      // isn't pulled back.
      if (this.offset < autoScroll.y) this.list.current?.scrollTo({ y: autoScroll.y, animated: true })
    })
  }

  private readonly followScroll = (offset: number) => {
    this.offset = offset
  }

  private readonly openPlus = oneAtATime(async (category: string) => {
    if (!(await loginStore.checkLogin({ autoPull: true }))?.isLogin) return
    this.report(category, 'click')
    const offer = await this.store.getCardOnSale()
    // The offer may take a while to come, and a shopper who has left the page by then must not be
    // thrown into an order.
    if (!offer || !this.isOnTop) return
    const { skuId, memberShipYearPrivileges, memberShipPrivileges } = offer
    // The package can lack its SKU even now, and the order can't be opened without one.
    if (!skuId) return Toast.show('暂时无法开卡，请稍后再试')
    const value = cardFigures.giftsWorth
    NavigationHelper.open('PlusOrderPreviewPage', { skuId, memberShipYearPrivileges, memberShipPrivileges, value })
  })

  private readonly openExchangePlusLayout = async () => {
    if ((await loginStore.checkLogin({ autoPull: true }))?.isLogin) this.dialogs.openExchange()
  }

  /**
   * There are three outcomes. Without a reply the dialog stays open with the code in it, unless
   * the membership turns up; a refusal closes it and gives the reason; a success closes it and
   * celebrates.
   */
  private readonly onSubmit = async (entry: MemberCodeEntry) => {
    reportClick(categoryConf.PLUS_CENTER_EXCHANGE_POP)
    const { kind, ok, result, desc } = await this.store.activateMemberByCode(entry)
    if (kind === 'noReply') {
      // The code may have been redeemed all the same.
      if (await identityStore.awaitMembership()) this.dialogs.closeExchange()
      return
    }
    this.dialogs.closeExchange()
    if (!ok) return this.refuse(desc ?? '')
    this.dialogs.celebrate(result?.packageResps ?? [], readable`成功兑换PLUS${result?.membershipName ?? ''}`)
    // Not awaited, so the celebration shows at once; the page learns of the arrival through the
    // reaction on isJoining.
    identityStore.awaitMembership()
  }

  private showUpgradeDialog() {
    this.closeInvitation = showModal(<PlusInvitationModal onPress={this.activeMember} />, { position: 'bottom' })
    reportClick(categoryConf.PLUS_CENTER_BETA_POP)
  }

  /**
   * The store answers true for granted, false for not entitled and undefined for no reply. In the
   * last case the letter stays open for another press, and showMember closes it if the membership
   * arrives after all.
   */
  private readonly activeMember = oneAtATime(async () => {
    reportClick(categoryConf.PLUS_CENTER_BETA_POP_GET)
    const isGranted = await this.store.activeMember()
    if (isGranted === undefined) return void identityStore.awaitMembership()
    this.closeInvitation?.()
    if (!isGranted) return this.refuse('抱歉，你暂不符合本次活动资格')
    Toast.show('升级成功')
    identityStore.awaitMembership()
  })

  /** The membership may have been granted by an earlier press, whose reply was lost. */
  private refuse(reason: string) {
    Toast.show(reason)
    // showMember checks isPlusMember itself, so a shopper who was rightly refused sees nothing but
    // the toast.
    identityStore.getPlusMemberType(true, this.showMember)
  }

  private readonly afterSuccessModal = () => {
    this.dialogs.endCelebration()
    this.initData({ force: true })
  }

  private renderBody() {
    const { store, dialogs } = this
    const { errorMsg, userPlusStatus, plusPackage } = newPlusMemberStore
    // Comes before the skeleton: a first load that failed would otherwise show the skeleton
    // without a way to retry.
    if (errorMsg) return <LoadFailure onRetry={this.errInit} style={styles.white} />
    if (store.showSkeleton) {
      return (
        <View style={styles.white}>
          <Image source={pictures.memberCentreSkeleton} style={styles.skeleton} />
        </View>
      )
    }
    // Undefined for a status that has no layout; the centre is then drawn without the widgets.
    const layoutId = handler.getUserLayoutId(userPlusStatus, store.plusMemberTypes)
    // The identity learns of a new membership before this page has loaded anew.
    const hasJoined = identityStore.isPlusMember && identityStore.plusMemberLevel !== null
    // Two sources decide on the bar. Just after joining, userPlusStatus is still PLUS_COMMON from
    // the last load, and hasJoined alone keeps the offer off the screen.
    return (
      <>
        <CentreContent
          store={store}
          listRef={this.list}
          onScroll={this.followScroll}
          onOpenPlusPress={() => this.openPlus(categoryConf.PLUS_CENTER_ONEUPGRAPLUS)}
        >
          {layoutId ? (
            <WidgetContainer
              ref={this.container}
              layoutId={layoutId}
              refreshEnable={false}
              activatePopup={dialogs.activatePopup}
            />
          ) : null}
        </CentreContent>
        {userPlusStatus === PLUS_COMMON && !hasJoined && (
          <OpenCardBar plusPackage={plusPackage} onPress={() => this.openPlus(categoryConf.PLUS_CENTER_UPGRAPLUS)} />
        )}
      </>
    )
  }

  /**
   * The dialogs stand beside the body, not in it, so they and their refs stay mounted while the
   * body changes between failure, skeleton and content.
   */
  override renderPageContent() {
    const { store, dialogs } = this
    const { userPlusDetail } = newPlusMemberStore
    return (
      <View style={styles.page}>
        <DarkTitleBar
          title="会员中心"
          loading={store.isLoading}
          button={{ text: '兑换', onPress: this.openExchangePlusLayout }}
        />
        {this.renderBody()}
        {store.showPlusKefuIcon && (
          <ServiceEntry nickName={userPlusDetail.nickName} onPress={() => dialogs.goToAddSerivceWechat('icon')} />
        )}
        <ExchangeCodeModal ref={dialogs.exchange} onSubmit={this.onSubmit} onClose={dialogs.closeExchange} />
        <OpenSuccessPlusModal
          ref={dialogs.success}
          closeSuccessPlusModal={dialogs.closeSuccessPlusModal}
          onDismiss={this.afterSuccessModal}
        />
        <PlusKefuDialog
          ref={dialogs.service}
          userPlusDetail={userPlusDetail}
          closePlusKefuModal={dialogs.closePlusKefuModal}
          goToAddPlusKefu={() => dialogs.goToAddSerivceWechat('dialog')}
          onDismiss={dialogs.reportServiceClosed}
        />
        <MarketingPopup ref={dialogs.popup} />
      </View>
    )
  }
}

/**
 * observer is what redraws the page when the stores read during rendering change.
 */
export default defineScene(observer(exposurePage(PlusMemberCenterPage)))

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.black },
  white: { flex: 1, overflow: 'hidden', backgroundColor: Colors.white },
  skeleton: { width: '100%', height: getPt(1156) }
})
