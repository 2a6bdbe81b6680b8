/*
 * Shows a seckill campaign and leads the shopper on to the gate, an unpaid order, the membership
 * page or the address list. Loading, showing again, signing in and the end of a countdown lead to
 * `refreshData`, which fetches into SecKillStore; the observer redraws from there. A press on the
 * button first passes `wasSignedIn` and `hasRightButton`, both of which may wait for the server.
 * Hiding or unloading stops the ticker and the retry timer, and answers arriving later must not
 * start them again.
 */
import { observer } from 'mobx-react'
import { middleType } from '../../../checkout/purchase'
import type { SettlementProps } from '../../../checkout/settlement/settlementProps'
import { EventNames } from '../../../foundation/bridge/EventNames'
import { oneAtATime } from '../../../foundation/stores/oneAtATime'
import type { LoginResult } from '../../../foundation/types'
import type { Id } from '../../../foundation/util/ids'
import { serverNow } from '../../../foundation/util/serverNow'
import { shareAction } from '../../../kit/modal/ShareUtil'
import { addressStore } from '../../../orders/address/addressStore'
import { askAboutProduct } from '../../../product/campaign/askAboutProduct'
import { CampaignFrame } from '../../../product/campaign/CampaignFrame'
import { CampaignPlaceholder } from '../../../product/campaign/CampaignPlaceholder'
import { ParticipantInfo } from '../../../product/campaign/ticker/ParticipantInfo'
import { ScreenFringeSpacer } from '../../../product/components/ScreenFringeSpacer'
import { productStaffGroupId } from '../../../settings'
import { identityStore } from '../../../shell/identity/identityStore'
import { loginStore } from '../../../shell/login/loginStore'
import { BasePage } from '../../../shell/page/BasePage'
import type { ReportPage } from '../../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../../shell/page/defineScene'
import { PageLifeEnums } from '../../../shell/page/PageLifeComponent'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { prefetchScenes } from '../../../shell/router/prefetchScenes'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../../shell/statistics/statisticsReporter'
import { Animated } from '../../../toolkit'
import { deviceEvents } from '../../../toolkit/events'
import { actStatus, buttonType } from '../tables'
import { participantsOf } from './participants'
import { SecKillBottomBar } from './SecKillBottomBar'
import { SecKillStatusHeader } from './SecKillStatusHeader'
import { SecKillStore } from './SecKillStore'
import { SecKillDetailSections } from './sections/SecKillDetailSections'
import { SecKillTitle } from './sections/SecKillTitle'

/**
 * Milliseconds, multiplied by the number of unanswered requests: the first retry is due after
 * 3000, the next after 6000 if both requests still hang, then after 9000.
 */
const ASK_AGAIN_AFTER = 3000

/** One product of a flash sale. Every change of its state comes from the server: the page only knows when to ask. */
@observer
class SecKillDetailPage extends BasePage<{ campaignId?: Id }> {
  override readonly reloadsAtShow = true
  private readonly store = new SecKillStore()
  private readonly scrollY = new Animated.Value(0)
  /**
   * The status is passed as a function because there is no campaign yet at this point, and because
   * it changes with later replies. The getter reads `store`, which must be initialised above.
   */
  private readonly participants = participantsOf(this.props.campaignId ?? '', () => this.status)
  private retryTimer?: ReturnType<typeof setTimeout>
  /**
   * Counts campaign requests in flight, including those overtaken by a retry.
   */
  private unanswered = 0

  override onLoad() {
    super.onLoad()
    this.refreshData()
    const login = deviceEvents.addListener<LoginResult>(EventNames.CHECK_LOGIN_STATE_RESULT, ({ result }) => {
      // A page covered by another one skips this, as it reloads anyway when it shows again.
      if (result === EventNames.LOGIN_STATE_CHANGE_TO_LOGIN) this.refreshIfOnTop()
    })
    this.schedule.keep(login)
    // When the sale opens there is no time to lose.
    this.schedule.keep(prefetchScenes(['SeckillMiddlePage', 'GroupPurchaseOrderPreview']))
  }

  override onLaterShow() {
    super.onLaterShow()
    this.refreshData()
  }

  override onHide() {
    super.onHide()
    // Without this the page would go on asking behind whatever covers it.
    this.rest()
  }

  override onUnLoad() {
    super.onUnLoad()
    this.rest()
  }

  autoShowStatistics(report: ReportPage) {
    report(this.campaign)
  }

  autoHideStatistics() {
    reportEvent(categoryConf.SECKILL_PRODUCT_DETAIL_HIDE, 'hide', this.campaign)
  }

  private get campaign() {
    return { act_id: this.props.campaignId }
  }

  /**
   * Undefined until a campaign has been loaded.
   */
  private get status(): number | undefined {
    return this.store.uiObj?.campaignObj.actStatus
  }

  /**
   * Stops what is scheduled but not a request under way; `loadCampaign` checks the page's life
   * itself once its answer is there.
   */
  private rest() {
    this.participants.clearAction()
    clearTimeout(this.retryTimer)
  }

  /**
   * The three run side by side and none is awaited, so slow addresses or a slow identity don't
   * hold up the campaign.
   */
  private readonly refreshData = () => {
    this.setButtonUiObj()
    addressStore.fetchList()
    this.loadCampaign()
  }

  /**
   * The service is busiest in the second when a sale opens, and a failure or no answer then would leave the button dead.
   * So the page goes on asking, without a toast each time.
   */
  private async loadCampaign({ silent = false } = {}) {
    // Raised before the timer is set, so that the delay already counts this request.
    this.unanswered++
    // Set before waiting for the answer: a request that never comes back would otherwise stop the
    // retries.
    this.goOnAsking()
    const isLoaded = await this.store.fetchData(this.props.campaignId ?? '', { silent })
    // Lowered before the check of the page's life. Were it skipped for a hidden page, the later
    // delays would stay too long.
    this.unanswered--
    // The page may have been left during the request. `rest` has run by then, and going on would
    // start the ticker and the timer behind another page.
    if (this.prePageLife === PageLifeEnums.ON_HIDE || this.prePageLife === PageLifeEnums.ON_UN_LOAD) return
    if (isLoaded) this.participants.initData()
    // Runs after a failure too. If the answer shows the sale as started, this clears the pending
    // retry; otherwise it sets a new one by the lowered count.
    this.goOnAsking()
  }

  private goOnAsking() {
    // Clearing first keeps it to one timer, whichever of the two calls in `loadCampaign` came
    // last.
    clearTimeout(this.retryTimer)
    // The clock compared is the server's, since the phone's may be off.
    if (!this.store.hasMissedStart(serverNow())) return
    // Each request without an answer holds a connection, of which a browser has few: the next one waits longer.
    const delay = ASK_AGAIN_AFTER * Math.max(this.unanswered, 1)
    this.retryTimer = setTimeout(() => this.loadCampaign({ silent: true }), delay)
  }

  /** A covered page reloads when it shows again. */
  private readonly refreshIfOnTop = () => {
    if (this.isOnTop) this.refreshData()
  }

  /** The button shows by what is known already. A press asks for what isn't. */
  private async setButtonUiObj() {
    // Reads the identity at each call, so the second call picks up what the requests in between
    // have brought.
    const show = () =>
      this.store.setButtonUiObj({ isNewUser: identityStore.isNewbie, isMember: identityStore.isPlusMember })
    show()
    await Promise.all([identityStore.getPlusMemberType(true), identityStore.getNewbieType()])
    show()
  }

  /** Who signs in only now has to look again: the page reloads, and may offer something else. */
  private async wasSignedIn() {
    const answer = await loginStore.checkLogin({ autoPull: true })
    // `isOnTop` is checked after the wait, because the shopper may have gone elsewhere meanwhile
    // and nothing should open over that.
    return answer?.isLogin && answer.result !== EventNames.LOGIN_STATE_CHANGE_TO_LOGIN && this.isOnTop
  }

  /**
   * Built anew at each reading, so it carries the address and the campaign facts of the moment of
   * the press.
   */
  private get settlement(): SettlementProps {
    const { logicObj, currentAddress } = this.store
    return {
      purchaseList: logicObj?.orderObj ? [logicObj.orderObj] : [],
      isStaticInstanceId: true,
      title: '提交订单',
      fromCart: 0,
      initialAddress: currentAddress,
      idx: logicObj?.campaignObj.idx,
      hasSubmitQualification: logicObj?.campaignObj.hasSubmitQualification,
      qualificationExpiredTime: logicObj?.campaignObj.qualificationExpiredTime,
      campaignId: this.props.campaignId,
      middlePageType: middleType.SECKILL
    }
  }

  /** Answers whether the button says what holds for the shopper. One that changes at a press is for the next press. */
  private async hasRightButton() {
    // Asks for the facts this sale's audience depends on. Without an answer, or with the page
    // covered by now, the press ends here.
    const shopper = await identityStore.known(...this.store.audienceFacts)
    if (!shopper || !this.isOnTop) return false
    // Has to be read before the next line replaces the button. In a sale for members, an unknown
    // membership shows BUY; if the shopper turns out to be none, the type becomes ONLY_MEMBER, the
    // answer is false, and the next press opens the membership page.
    const type = this.store.uiObj?.buttonObj.type
    this.store.setButtonUiObj({ isNewUser: shopper.isNewbie, isMember: shopper.isPlusMember })
    return this.store.uiObj?.buttonObj.type === type
  }

  private readonly goMiddlePage = oneAtATime(async () => {
    // The order matters: identity is asked for after the login has been settled, as it belongs to
    // whoever is signed in.
    if (!(await this.wasSignedIn()) || !(await this.hasRightButton())) return
    const orderCode = this.store.logicObj?.orderObj?.orderCode
    // Types without a case, such as ONLY_NEW, open nothing; the bar has shown their hint already.
    switch (this.store.uiObj?.buttonObj.type) {
      case buttonType.BUY:
        reportClick(categoryConf.SECKILL_BUY, this.campaign)
        // This scene takes the settlement wrapped in `item`, whereas the order preview below takes
        // its fields directly.
        return NavigationHelper.open('SeckillMiddlePage', { item: this.settlement })
      case buttonType.UN_PAY:
        // With an order code the order exists and is shown itself. A qualification without one
        // still has to become an order, and skips the gate.
        if (orderCode) return NavigationHelper.open('CommonOrderDetailPage', { orderCode })
        return NavigationHelper.open('GroupPurchaseOrderPreview', this.settlement)
      case buttonType.ONLY_MEMBER:
        return NavigationHelper.open('PlusMemberCenterPage')
    }
  })

  private readonly toAddAddress = oneAtATime(async () => {
    reportClick(categoryConf.SECKILL_EDITADDRESS, this.campaign)
    if (!(await this.wasSignedIn())) return
    // The choice comes back through `onSelectAddress` into the store, from where `settlement`
    // reads it.
    NavigationHelper.open('AddressManagerPage', {
      choseAddress: true,
      fromSeckill: true,
      selectedId: this.store.currentAddress?.id,
      onSelectAddress: this.store.updateAddress
    })
  })

  private readonly onlineService = oneAtATime(() => {
    // Before the first campaign the card's fields are undefined, and the question goes out without
    // a product.
    const { skuId, price, skuName, imgList } = this.store.uiObj?.product ?? {}
    const card = { skuId, price, title: skuName, thumbImageUrl: imgList?.[0] }
    return askAboutProduct({ ...card, staffGroupId: productStaffGroupId })
  })

  private readonly share = () => {
    const { title, desc, img } = this.store.uiObj?.shareObj ?? {}
    reportClick(categoryConf.SECKILL_SHARE, this.campaign)
    // The same action that `AdLinkMapper` builds for the type `seckill`, here with the campaign id
    // as the page received it.
    const action = { actionID: 105000, campaignId: this.props.campaignId }
    shareAction({ shareTitle: title, shareDesc: desc, shareImg: img }, action)
  }

  private renderHeader() {
    const { uiObj, isLoading, isSoldOut } = this.store
    // Viewers are said to be buying while the sale runs and has stock, and to be looking in all
    // other cases.
    const viewerLabel = this.status === actStatus.BEGIN && !isSoldOut ? '正在秒杀该商品' : '正在浏览该商品'
    return (
      <>
        <ScreenFringeSpacer />
        <SecKillTitle scrollY={this.scrollY} title={uiObj?.product.skuName} loading={isLoading} share={this.share} />
        <ParticipantInfo feed={this.participants} viewerLabel={viewerLabel} scrollY={this.scrollY} />
      </>
    )
  }

  override renderPageContent() {
    const { uiObj, logicObj, isLoading, errorMsg, productExtraImgsArr } = this.store
    // `hasFailed` is false during loading, so pressing retry takes the failure away until the new
    // answer is in.
    if (!uiObj || !logicObj)
      return <CampaignPlaceholder hasFailed={!isLoading && Boolean(errorMsg)} onRetry={this.refreshData} />
    const { product, campaignObj, buttonObj } = uiObj
    const { imgList, videoUrl, videoTime, skuId, spuId } = product
    const { currentTime, beginTime, startTime, endTime } = logicObj.campaignObj
    // Shared by the countdowns of the header and the bar. Reaching zero changes nothing locally:
    // it asks the server, and a covered page leaves that to its next showing.
    const onTimerEnd = this.refreshIfOnTop
    return (
      <CampaignFrame
        header={this.renderHeader()}
        media={{ items: imgList?.map((url) => ({ url })) ?? [], videoUrl, videoTime, skuId, spuId }}
        scrollY={this.scrollY}
        extraImgs={productExtraImgsArr}
        footer={
          <SecKillBottomBar
            {...buttonObj}
            onTimerEnd={onTimerEnd}
            goBtn={this.goMiddlePage}
            onlineService={this.onlineService}
          />
        }
      >
        <SecKillStatusHeader
          {...{ beginTime, startTime, endTime, onTimerEnd }}
          serviceTime={currentTime}
          activityStatus={campaignObj.actStatus}
          showBeginTime={campaignObj.showBeginTime}
          interestNum={campaignObj.interestNum}
          targetUser={campaignObj.targetUserTag?.type}
          price={product.price}
          originPrice={product.originalPrice}
        />
        <SecKillDetailSections store={this.store} campaignId={this.props.campaignId} toAddAddress={this.toAddAddress} />
      </CampaignFrame>
    )
  }
}

export default defineScene(SecKillDetailPage)
