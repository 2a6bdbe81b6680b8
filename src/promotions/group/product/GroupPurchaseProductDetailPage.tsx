/*
 * Shows one product in a group purchase and leads the shopper into opening or joining a group. The
 * store loads the product and the handler it shares with the page holds the current option, the
 * SKU and the share data. Opening passes an identity check and, with several sizes, a modal;
 * joining goes directly to the server's check. Both then meet in one guarded attempt that ends in
 * a message, the settlement or the queue. Since the shopper may leave during an await, the page
 * checks that it is still on top before acting on an answer.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { appConf } from '../../../foundation/bridge/appConf'
import { whenChanged } from '../../../foundation/stores/changes'
import { oneAtATime } from '../../../foundation/stores/oneAtATime'
import type { RequestOptions } from '../../../foundation/types'
import type { Id } from '../../../foundation/util/ids'
import { readInteger } from '../../../foundation/util/time'
import { goBack } from '../../../kit/bars/goBack'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { ProductExtraImgsDesc } from '../../../kit/images/ProductExtraImgsDesc'
import { shareAction } from '../../../kit/modal/ShareUtil'
import { DataErrorLayouts } from '../../../kit/status/DataErrorLayouts'
import { InvalidLayout, statusType } from '../../../kit/status/InvalidLayout'
import { LoadFailure } from '../../../kit/status/LoadFailure'
import { factsFor } from '../../../shell/identity/audience'
import { identityStore } from '../../../shell/identity/identityStore'
import { loginStore } from '../../../shell/login/loginStore'
import { Toast } from '../../../shell/overlay/Toast'
import { BasePage } from '../../../shell/page/BasePage'
import type { ReportPage } from '../../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../../shell/page/defineScene'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { exposureContainer, exposurePage } from '../../../shell/statistics/exposure'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import { ScrollView, View } from '../../../toolkit'
import { audiences } from '../GroupPurchaseEnums'
import { ShareButton } from '../parts/buttons'
import { looks } from '../parts/looks'
import { askToJoin, askToOpen } from './admission'
import { GroupPurchaseAttrsModal } from './GroupPurchaseAttrsModal'
import { GroupPurchaseBottomBar } from './GroupPurchaseBottomBar'
import { GroupPurchaseDescTabs } from './GroupPurchaseDescTabs'
import { GroupPurchaseProductDetailHandler, type GroupPurchaseViewModel } from './GroupPurchaseProductDetailHandler'
import { GroupPurchaseProductDetailStore } from './GroupPurchaseProductDetailStore'
import { GroupPurchaseGroupsSection } from './groups/GroupPurchaseGroupsSection'
import { ProductHead } from './ProductHead'
import { campaignStatusConfig, createCodeConfig, joinCodeConfig } from './tables'

/** The place that a shopper asks for. Without a group it is the first of a new one. */
interface Place {
  campaignId: number
  groupId?: number
}

/**
 * Made once at module level. Wrapping during render would create a new component type each time
 * and remount the whole scroll content.
 */
const TrackedScrollView = exposureContainer(ScrollView)

/** A product in a group purchase, with all its group sizes: here groups are opened and joined. */
class GroupPurchaseProductDetailPage extends BasePage<{ campaignId?: Id }> {
  private readonly handler = new GroupPurchaseProductDetailHandler()
  /**
   * The store must get this very handler, because orders and sharing read from it directly and not
   * from the store.
   */
  private readonly store = new GroupPurchaseProductDetailStore(this.handler)
  private readonly attrsModal = createRef<GroupPurchaseAttrsModal>()

  private get campaignId() {
    return this.props.campaignId ?? 0
  }

  private get statisticsValue() {
    return { act_id: this.campaignId }
  }

  override onLoad() {
    super.onLoad()
    this.afterInteractions(() => {
      // Comes before the load, as the handler picks the opened campaign while it reads the reply.
      // The route may pass the id as text, hence readInteger.
      this.handler.setCampaignId(readInteger(this.campaignId))
      this.refreshData()
      this.getUserIdentity()
    })
    // Loads the product again after orders or groups have changed, for instance when a purchase
    // altered the number of people taking part.
    whenChanged(['orders', 'groups'], this.schedule, this.refreshData)
  }

  override onLaterShow() {
    super.onLaterShow()
    // The identity can have changed while another page was on top, such as the membership page
    // opened from here.
    this.getUserIdentity()
  }

  override onOutdated() {
    return this.load({ silent: true })
  }

  autoShowStatistics(report: ReportPage) {
    report(this.statisticsValue)
  }

  autoHideStatistics(report: ReportPage) {
    report(this.statisticsValue)
  }

  private load(options?: RequestOptions) {
    return this.store.fetchProductData(this.campaignId, { sourceChannel: appConf.sourceChannel }, options)
  }

  /**
   * A field and not a method, so it can be passed as a callback without losing this and stays the
   * same function between renders.
   */
  private readonly refreshData = () => this.load()

  private getUserIdentity() {
    identityStore.getPlusMemberType(true)
    identityStore.getNewbieType()
  }

  /** Whether the shopper may open a group. One who may not is told so, or led to the membership. */
  private async checkUserIdentityCreate() {
    const audience = this.store.product?.chiefTargetUserGroup
    const isForMembers = audience === audiences.MEMBERS
    // Login comes first for members' groups, because membership is judged per account. For other
    // audiences this step is skipped.
    if (isForMembers && !(await loginStore.checkLogin({ autoPull: true }))?.isLogin) return false
    const shopper = await identityStore.known(...factsFor(audience))
    // Ends silently when the facts could not be had or the shopper has moved on during the wait; a
    // message would then appear over another page.
    if (!shopper || !this.isOnTop) return false
    if (audience === audiences.NEWCOMERS && !shopper.isNewbie) {
      Toast.show('该团仅限新用户参与，您已经不是新用户!')
      return false
    }
    if (isForMembers && !shopper.isPlusMember) {
      NavigationHelper.open('PlusMemberCenterPage')
      return false
    }
    return true
  }

  private readonly onGroupPurchase = async () => {
    if (!(await this.checkUserIdentityCreate())) return
    // One option leaves nothing to choose, so the attempt starts at once. With two or more, the
    // modal opens and its own button carries on.
    if ((this.store.product?.grouponDefinitionList.length ?? 0) > 1) this.attrsModal.current?.show()
    else this.goCreatGroupPurchase()
  }

  private readonly onGroupPurchaseFromModal = async () => {
    // Checks again, since the identity may have changed while the modal was open.
    if (await this.checkUserIdentityCreate()) this.goCreatGroupPurchase()
  }

  private goCreatGroupPurchase() {
    const campaignId = this.handler.getCurrentCampaignId()
    // Returns before the report, so a press during a running attempt is not counted as another
    // purchase click.
    if (campaignId === undefined || this.askFor.isRunning) return
    reportClick(categoryConf.PINTUAN_BUY, { act_id: campaignId })
    this.askFor({ campaignId })
  }

  /**
   * Takes the campaign from the group and not from the current option. No audience check happens
   * on the page here; the answer to askToJoin decides.
   */
  private readonly goJoinGroupPurchase = (groupId: number, campaignId: number) => this.askFor({ campaignId, groupId })

  /**
   * A group id, compared with undefined, tells joining from opening. An alert leaves the modal
   * open, while the other answers close the joining one before the page moves on. The answer retry
   * ends the attempt without a word.
   */
  private readonly askFor = oneAtATime(async (place: Place) => {
    const { campaignId, groupId } = place
    const admission = await (groupId === undefined ? askToOpen(campaignId) : askToJoin(groupId))
    if (!this.isOnTop || admission.next === 'retry') return
    if (admission.next === 'alert') return myAlert(admission.message)
    if (groupId !== undefined) hideModal()
    if (admission.next === 'settlement') this.goToOrderPreview(place)
    if (admission.next === 'queue') this.goQueue(place)
  })

  private goQueue(place: Place) {
    const onQueueEnd = (isTurn: boolean) => {
      // The end of the queue can be reported while this page is not on top, and then it leads
      // nowhere.
      if (isTurn && this.isOnTop) this.goToOrderPreview(place)
    }
    NavigationHelper.open('Queue', { onQueueEnd })
  }

  private goToOrderPreview({ campaignId, groupId }: Place) {
    const skuId = this.handler.getProductSkuId()
    // Checked before the modal is hidden, so a product without a SKU leaves the choice open under
    // the message.
    if (skuId === null) return myAlert((groupId === undefined ? createCodeConfig : joinCodeConfig).OTHER)
    // Who has paid comes back to the product, not to the choice.
    this.attrsModal.current?.hide()
    // A new group has no id yet: it goes as -1 in the list and as null beside it.
    const purchaseList = [{ skuId, quantity: 1, campaignId, instanceId: groupId ?? -1 }]
    NavigationHelper.open('GroupPurchaseOrderPreview', { purchaseList, campaignId, instanceId: groupId ?? null })
  }

  private readonly onCommonBuy = () => {
    reportClick(categoryConf.PINTUAN_BUYONE, this.statisticsValue)
    // A null SKU becomes undefined, so the parameter counts as not given.
    NavigationHelper.open('DetailsPage', { skuId: this.handler.getProductSkuId() ?? undefined })
  }

  private readonly onHome = () => {
    goBack()
    reportClick(categoryConf.PINTUAN_TO_INDEX, this.statisticsValue)
  }

  private readonly share = () => {
    reportClick(categoryConf.PINTUAN_SHARE, this.statisticsValue)
    shareAction(this.handler.getShareInfo(), { actionID: 101002, campaignId: this.campaignId })
  }

  /**
   * The campaignId is that of the current option, so the groups and the tab clicks follow the
   * chosen size and not the one the page was opened with.
   */
  private renderProduct(product: GroupPurchaseViewModel, campaignId: number) {
    return (
      <TrackedScrollView bounces={false}>
        <ProductHead product={product} />
        <GroupPurchaseGroupsSection
          isEnd={product.campaignStatus === campaignStatusConfig.HAS_END}
          grouponType={product.campaignType}
          campaignId={campaignId}
          currentPersonCount={product.spellingPersonCount}
          groupLeft={product.groupLeft}
          groupRight={product.groupRight}
          goJoinGroupPurchase={this.goJoinGroupPurchase}
          goCreateGroupPurchase={this.onGroupPurchase}
          handler={this.handler}
          schedule={this.schedule}
        />
        <GroupPurchaseDescTabs rule={product.rule} campaignId={campaignId} handler={this.handler} />
        <ProductExtraImgsDesc productExtraImgsArr={this.store.productExtraImgsArr} />
      </TrackedScrollView>
    )
  }

  private renderBody() {
    const { product, currentCampaign, errorMsg } = this.store
    // Comes before the error, so a failed reload keeps the product visible. The full failure view
    // appears when there is nothing to draw, and a product without a campaign gets the empty view.
    if (product && currentCampaign) return this.renderProduct(product, currentCampaign.campaignId)
    if (errorMsg) return <LoadFailure onRetry={this.refreshData} />
    return product && <InvalidLayout status={statusType.EMPTY} />
  }

  private renderControls(product: GroupPurchaseViewModel) {
    return (
      <>
        {this.store.errorMsg ? <DataErrorLayouts refreshData={this.refreshData} /> : null}
        <GroupPurchaseBottomBar
          campaignStatus={product.campaignStatus}
          beginTime={product.beginTime ?? 0}
          commonPrice={product.originalPrice}
          groupPurchasePrice={product.lowestPrice}
          {...product.bottomGroupButton}
          needsMembership={product.chiefTargetUserGroup === audiences.MEMBERS && identityStore.isPlusMember === false}
          onTimeEnd={this.refreshData}
          onGroupPurchase={this.onGroupPurchase}
          onCommonBuy={this.onCommonBuy}
          onHome={this.onHome}
        />
        <GroupPurchaseAttrsModal
          ref={this.attrsModal}
          campaignList={product.grouponDefinitionList}
          currentCampaign={product.currentCampaign}
          mainImg={product.mainImg[0]}
          deliveryFeeStr={product.productDeliveryFeeStr}
          onCampaignPress={this.store.setNewCampaign}
          onPayPress={this.onGroupPurchaseFromModal}
        />
      </>
    )
  }

  override renderPageContent() {
    // The bar shows loading until the first product arrives; later reloads leave it alone.
    const { product, isLoading } = this.store
    return (
      <View style={looks.page}>
        <NavigationBar
          title="澜朵商城·拼团"
          noLine
          loading={isLoading && !product}
          rightButton={<ShareButton onPress={this.share} />}
          style={looks.white}
        />
        {this.renderBody()}
        {product?.currentCampaign && this.renderControls(product)}
      </View>
    )
  }
}

/**
 * The observer is the outer wrapper around the tracked page, and the scene is defined from the
 * result.
 */
export default defineScene(observer(exposurePage(GroupPurchaseProductDetailPage)))
