/*
 * Draws the shopper's cart with its title bar, list, bottom bar and popups, and turns presses into
 * calls on a store that belongs to this page alone. Showing the page, pulling the list, retrying
 * and a change of login lead to `getCartData`, which checks the login before it loads. Changes go
 * through the store, whose new state redraws the page. The rows of the list reach the page through
 * `owner`. Settling first waits for open changes, then checks the selection and hands it to the
 * next screen.
 */
import { Observer, observer } from 'mobx-react'
import { createRef } from 'react'
import { AutoCouponPopup } from '../../coupons/auto/AutoCouponPopup'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { parseHostRecord } from '../../foundation/bridge/parseHostRecord'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import type { LoginResult } from '../../foundation/types'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { ask } from '../../kit/modal/ask'
import { RefreshHeader } from '../../kit/status/RefreshHeader'
import { GoToTop } from '../../layout/page/GoToTop'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { defineScene } from '../../shell/page/defineScene'
import { prefetchScenes } from '../../shell/router/prefetchScenes'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { exposureContainer, exposurePage } from '../../shell/statistics/exposure'
import { reportClick, statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { TabPage } from '../../storefront/tabs/TabPage'
import {
  type ScrollEvent,
  ScrollView,
  type ScrollViewRef,
  StyleSheet,
  Text,
  TouchableOpacity,
  View
} from '../../toolkit'
import { deviceEvents } from '../../toolkit/events'
import { keyboard } from '../../toolkit/keyboard'
import { RefreshLayout, type RefreshLayoutRef } from '../../toolkit/RefreshLayout'
import { BOTTOM_BAR_HEIGHT, CartBottomBar } from './CartBottomBar'
import { CartContent } from './CartContent'
import { CartPromotionModal } from './CartPromotionModal'
import type { CartGroupOwner } from './CartProviderGroup'
import { openSettlement } from './cartNavigation'
import type { CampaignId } from './cartReply'
import { ShoppingCartStore } from './ShoppingCartStore'

interface ShoppingCartPageProps {
  hideBackIcon?: boolean
}

interface ShoppingCartPageState {
  /**
   * What the shopper asked for. Whether the mode is really on also depends on the cart, so read
   * `isEditMode` instead.
   */
  wantsEditMode: boolean
  /** What the device or the host's tab bar covers. */
  paddingBottom: number
}

const NOTHING_SELECTED = '请至少选择一款商品'
const DELIVERY_FEE_RULE = '澜朵科技商品，单笔订单满59元免运费（以活动优惠后的金额为准，不含运费），部分地区除外'

const List = exposureContainer(ScrollView)

/** The shopper's cart: a screen, a tab of the host, or a tab of the refrigerator's home. */
class ShoppingCartPage extends TabPage<ShoppingCartPageState, ShoppingCartPageProps> {
  override state = { wantsEditMode: false, paddingBottom: iphoneXAdaptorHeight }

  override readonly reloadsAtShow = true
  protected readonly refreshDelay = 0
  private readonly store = new ShoppingCartStore()
  private readonly list = createRef<ScrollViewRef>()
  private readonly refreshLayout = createRef<RefreshLayoutRef>()
  private readonly refreshHeader = createRef<RefreshHeader>()
  private readonly goToTopButton = createRef<GoToTop>()
  private readonly promotionModal = createRef<CartPromotionModal>()
  /**
   * Filled after the first load and then kept, so later loads don't start the prefetching again.
   */
  private stopPrefetching?: () => void

  /** "完成" goes with the last valid line, so the mode has to go too. */
  private get isEditMode() {
    return this.state.wantsEditMode && this.store.hasValidItem
  }

  override onLoad() {
    super.onLoad()
    this.schedule.keep(deviceEvents.addListener(EventNames.CHECK_LOGIN_STATE_RESULT, this.followLogin))
    // The field is still empty at this point, so a function that looks it up later is kept rather
    // than its value.
    this.schedule.keep(() => this.stopPrefetching?.())
  }

  override onTabRouterShow() {
    if (this.props.categoryNew) statisticsReporter.setCurrentPage(this.props.categoryNew)
    super.onTabRouterShow()
  }

  /**
   * The parts run side by side and none is waited for, so a slow answer about membership or
   * padding doesn't hold up the cart.
   */
  protected refresh() {
    this.getCartData()
    identityStore.getPlusMemberType()
    if (!this.isPureRN) this.readPadding()
  }

  /** Only a change counts: loading the cart checks the login, and every check is announced. */
  private readonly followLogin = ({ result }: LoginResult) => {
    // Without this return, the check in `getCartData` would come back here, clear the cart and ask
    // for a load, which checks the login again.
    if (result === EventNames.LOGIN_STATE_NO_CHANGE) return
    // The old user's cart has to go before anything new is asked for, and also when the page is
    // hidden. Clearing also makes the store ignore replies that are still on their way to that
    // user.
    this.store.clear()
    this.setState({ wantsEditMode: false })
    // A hidden page needs no load now, since it reloads when it is shown.
    if (this.isOnTop) this.requestRefreshableInformation()
  }

  private readonly getCartData = async () => {
    const login = await loginStore.checkLogin()
    // No answer about the login counts as signed out: the cart is emptied and nothing is
    // requested.
    if (!login?.isLogin) return this.store.clear()
    await new Promise<void>((resolve) => this.afterInteractions(resolve))
    await this.store.getCart()
    // Reached after a failed load too, because `getCart` keeps the error in the store instead of
    // throwing it.
    this.stopPrefetching ??= prefetchScenes(['GroupPurchaseOrderPreview'])
  }

  private async readPadding() {
    // A failed call or a record without a numeric `bottom` leaves the padding as it is. A 0 is a
    // valid answer and is taken over.
    const paddingBottom = parseHostRecord(await NativeInterface.getNativePadding().catch(() => null))?.bottom
    if (typeof paddingBottom === 'number') this.setState({ paddingBottom })
  }

  private readonly onPull = async () => {
    this.refreshHeader.current?.startRefresh()
    await this.getCartData()
    // Stopping goes in two steps: the header ends its refresh first, and its `onFinish` then
    // releases the layout around it.
    this.refreshHeader.current?.stopRefresh()
  }

  private readonly onScroll = ({ nativeEvent }: ScrollEvent) =>
    this.goToTopButton.current?.handleScroll(nativeEvent.contentOffset.y)

  private readonly goToTop = () => {
    this.list.current?.scrollTo({ y: 0, animated: true })
    reportClick(categoryConf.CLICK_CAR_TOP)
  }

  private readonly toggleEditMode = () => {
    // Marks from an earlier round must not survive, or a later press on delete would take lines
    // the shopper no longer has in mind.
    this.store.initEditObj()
    this.setState({ wantsEditMode: !this.isEditMode })
  }

  /**
   * The same tick box has two meanings. In edit mode it only sets local marks for deletion;
   * otherwise it queues a change of selection that the service has to accept.
   */
  private readonly selectAll = (isOn: boolean) =>
    this.isEditMode ? this.store.editAll(isOn) : this.store.setAllSelection(isOn)

  private readonly deleteMarked = async () => {
    if (!this.store.hasEditSku) return Toast.show(NOTHING_SELECTED)
    if (!(await ask('确定删除所选商品', { yes: '删除' }))) return
    // The marked lines are read right here, before the removal takes its place in the queue, so
    // leaving the mode can't alter what is deleted. The lines stay visible until the service has
    // accepted.
    this.store.removeEditItem()
    this.setState({ wantsEditMode: false })
  }

  /** A quantity that is still being typed or sent belongs to the order. */
  private readonly settle = oneAtATime(async () => {
    const { store } = this
    // Has to come before the wait: closing the keyboard takes the focus from a quantity field, and
    // leaving the field is what puts the typed quantity in the queue.
    keyboard.dismiss()
    // Stops when a change that was under way has been refused, since the cart then isn't what the
    // shopper wanted, and also when they have moved to another screen during the wait.
    if (!(await store.settled()) || !this.isOnTop) return
    // Read only after the wait. Before it, a quantity just typed as 3 could still be listed as 1.
    const purchaseList = store.getSkuList()
    if (store.selectedGroups.length > 1) return Toast.show('所选商家不能同时结算，请分开下单')
    if (!purchaseList.length) return Toast.show(NOTHING_SELECTED)
    if (!store.checkNewCampaignSkuList()) return this.owner.onNewcomerLimit()
    const goods_info = purchaseList.map(({ skuId, quantity }) => ({ skuid: skuId, quantity }))
    // The click is reported after all the checks, so it counts only attempts that really go on to
    // the settlement.
    reportClick(categoryConf.CART_TOPAY, { goods_info })
    openSettlement(purchaseList)
  })

  private readonly closePromotions = () => this.promotionModal.current?.hide()

  private readonly changePromotion = (skuId: number, campaignId: CampaignId) => {
    // Not waited for: the modal closes at once, and the line shows its new campaign when the
    // service has accepted it. A refusal leaves the old one.
    this.store.setProductCampaign(skuId, campaignId)
    this.closePromotions()
  }

  private readonly clearInvalid = async () => {
    if (await ask('确定清空失效商品', { yes: '删除' })) this.store.removeInvalid()
  }

  /**
   * Fields are set from top to bottom, and `store` and `clearInvalid` are read at once, so both
   * have to be declared above this one. The arrow functions look up the rest when they are called.
   */
  private readonly owner: CartGroupOwner = {
    store: this.store,
    onNewcomerLimit: () => ask('新人专享商品只能选择一件哦', { yes: '返回修改', no: null }),
    onDeliveryFeeHint: () => ask(DELIVERY_FEE_RULE, { title: '运费说明', yes: '我知道了', no: null }),
    onClearInvalid: this.clearInvalid,
    // A line without campaign ids opens the modal with an empty list.
    onChangeCampaign: (line) =>
      this.promotionModal.current?.show({ ...line, campaigns: this.store.getPromotions(line.campaignIds ?? []) })
  }

  private renderTitleBar() {
    const { store, settle } = this
    // The host or the surrounding page has its own way back, so the button shows only when the
    // page runs without the host and wasn't told to hide it.
    const needLeftButton = this.isPureRN && !this.props.hideBackIcon
    const editButton = store.hasValidItem && (
      <TouchableOpacity throttleDisabled hitSlop={editReach} onPress={this.toggleEditMode}>
        <Text style={styles.edit}>{this.isEditMode ? '完成' : '编辑'}</Text>
      </TouchableOpacity>
    )
    // A press on the way to the settlement shows here alone, and draws nothing else anew.
    return (
      <Observer>
        {() => (
          <NavigationBar
            title="购物车"
            noLine
            loading={store.isLoading || settle.isRunning}
            needLeftButton={needLeftButton}
            rightButton={editButton}
            style={styles.titleBar}
          />
        )}
      </Observer>
    )
  }

  private renderBottomBar() {
    const { store, isEditMode } = this
    return (
      <CartBottomBar
        total={store.total}
        isEditMode={isEditMode}
        canSelect={store.hasValidItem}
        isAllSelected={isEditMode ? store.cartListEditObj.all : Boolean(store.cartListObj?.selectedAll)}
        onSelectAll={this.selectAll}
        onSettle={this.settle}
        onDelete={this.deleteMarked}
      />
    )
  }

  override renderPageContent() {
    const { paddingBottom } = this.state
    const { isLogin } = loginStore
    // Before the first load has ended, and for an empty cart, there is no bar. The popup at the
    // end then keeps clear of the padding only, not of the bar's height as well.
    const hasBottomBar = isLogin && this.store.isInit && this.store.groups.length > 0
    return (
      <View style={[styles.page, { paddingBottom }]}>
        {this.renderTitleBar()}
        <RefreshLayout ref={this.refreshLayout} disabled={!isLogin} onRefresh={this.onPull}>
          <RefreshHeader
            ref={this.refreshHeader}
            headerFlag
            onFinish={() => this.refreshLayout.current?.stopRefresh()}
          />
          <List ref={this.list} contentContainerStyle={styles.content} onScroll={this.onScroll}>
            <CartContent owner={this.owner} isEditMode={this.isEditMode} onRetry={this.getCartData} />
          </List>
        </RefreshLayout>
        {hasBottomBar && this.renderBottomBar()}
        {hasBottomBar && <View style={[styles.foot, { height: paddingBottom }]} />}
        <GoToTop ref={this.goToTopButton} style={{ bottom: paddingBottom + getPt(152) }} goToTop={this.goToTop} />
        <CartPromotionModal ref={this.promotionModal} onClose={this.closePromotions} onConfirm={this.changePromotion} />
        <AutoCouponPopup
          page={this.props.categoryNew ?? ''}
          style={{ marginBottom: paddingBottom + (hasBottomBar ? BOTTOM_BAR_HEIGHT : 0) }}
        />
      </View>
    )
  }
}

/**
 * The pages around the cart call `onTabRouterShow` and `onTabRouterHide` through a ref, so the
 * wrappers have to let a ref through to the instance.
 */
export default defineScene(observer(exposurePage(ShoppingCartPage)))

/**
 * Enlarges the small text's touch area, further up and to the left than to the right and down. It
 * is read only while drawing, so it may stand below the class.
 */
const editReach = { top: getPt(50), left: getPt(50), right: getPt(24), bottom: getPt(24) }

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  titleBar: { backgroundColor: Colors.background },
  edit: { fontSize: FontSizes.f30, color: Colors.black },
  content: { flexGrow: 1, paddingTop: getPt(8) },
  // The bar's white goes on to the edge of the screen.
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: Colors.white }
})
