/*
 * Joins the parts of the scheme screen and decides when each one acts. The store holds the scheme,
 * SchemeActions and SchemeSaving carry out what is pressed, and SchemeDialogs keeps the refs of
 * the popups that this page renders. A load runs from onLoad, a login change or a retry into
 * afterLoad, which settles the status bar, the first show report and the guide. The back key and
 * the back button both go through the saving part, and the swipe back is paused while there are
 * unsaved changes.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { EventNames } from '../../foundation/bridge/EventNames'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import type { LoginResult } from '../../foundation/types'
import { MyMessageDialog } from '../../kit/modal/MyMessageDialog'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { LoadFailure } from '../../kit/status/LoadFailure'
import { GuideAndGoTop } from '../../layout/page/GuideAndGoTop'
import { pictures } from '../../settings'
import { loginStore } from '../../shell/login/loginStore'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { Image, StyleSheet, statusBar, TouchableOpacity, View } from '../../toolkit'
import { deviceEvents } from '../../toolkit/events'
import { screen } from '../../toolkit/screen'
import { PurchaseSchemeStore, type SchemeOptions } from '../store/PurchaseSchemeStore'
import type { SchemeSku } from '../store/SchemeSkuUtil'
import { CategoryAddPopup } from './add/CategoryAddPopup'
import { CommodityAddPopup } from './add/CommodityAddPopup'
import { PurchaseSchemeSelectProductStore } from './add/PurchaseSchemeSelectProductStore'
import { CategoryLayout } from './CategoryLayout'
import { SchemeGuideOverlay } from './guide/SchemeGuideOverlay'
import { SchemeActions } from './SchemeActions'
import { LADDER_HEIGHT, SchemeBottomBar } from './SchemeBottomBar'
import { SchemeDialogs } from './SchemeDialogs'
import { SchemeSaving } from './SchemeSaving'
import { SchemeTitleBar } from './SchemeTitleBar'
import { SpaceLayout } from './SpaceLayout'
import { CheckSelectedPopup } from './sheets/CheckSelectedPopup'
import { SaveSchemeDialog } from './sheets/SaveSchemeDialog'
import { SchemeDescriptionPopup } from './sheets/SchemeDescriptionPopup'

const AFTER_LOAD = 200
const RECOVER_DELAY = 50

const deleted = { empty: () => ({ desc: '方案已被删除' }) }

/** An official set or a user's scheme: its goods to edit, what they cost together, and the ways to keep and buy them. */
@observer
class PurchaseSchemePage extends BasePage<SchemeOptions> {
  /**
   * The order of these fields counts: actions and saving receive the store and the dialogs, which
   * must exist by then. They get isOnTop as a function, so that it is read at the time of use and
   * not once at the start.
   */
  private readonly store = new PurchaseSchemeStore()
  private readonly products = new PurchaseSchemeSelectProductStore()
  private readonly dialogs = new SchemeDialogs()
  private readonly actions = new SchemeActions(this.store, this.dialogs, () => this.isOnTop)
  private readonly saving = new SchemeSaving(this.store, this.dialogs, () => this.isOnTop)
  private readonly byCategory = createRef<CategoryLayout>()
  private readonly bySpace = createRef<SpaceLayout>()
  private readonly goTop = createRef<GuideAndGoTop>()
  private readonly guide = createRef<SchemeGuideOverlay>()
  /**
   * Set by the first report that had a title, so a load after that does not count as another show.
   */
  private isShowReported = false
  /** Brings back the dialog from which the shopper went to a product. */
  private recoverDialog?: () => void

  override onLoad() {
    super.onLoad()
    // True tells that the key has been dealt with; whether the page closes is for returnAction to
    // decide.
    this.onBackKey(() => {
      this.saving.returnAction()
      return true
    })
    // A reaction runs on changes and not at the start, so a scheme that opens unchanged pauses
    // nothing.
    this.schedule.keep(reaction(() => this.store.isSchemeEdit(), this.guardSwipeBack))
    // Any login result but an unchanged state loads the scheme again.
    const logins = deviceEvents.addListener<LoginResult>(EventNames.CHECK_LOGIN_STATE_RESULT, ({ result }) => {
      if (result !== EventNames.LOGIN_STATE_NO_CHANGE) this.reloadData()
    })
    this.schedule.keep(logins)
    const { sId, pId } = this.props
    this.store.getInitDetail({ sId, pId }).then(this.afterLoad)
  }

  /**
   * Makes up for what was skipped while the page was covered: the guard does nothing unless the
   * page is on top.
   */
  override onLaterShow() {
    super.onLaterShow()
    this.reportShow()
    this.guardSwipeBack()
  }

  override onRouterBack() {
    super.onRouterBack()
    this.setStatusBar()
    // Taken out before it runs, so that one trip to a product brings the dialog back once. It
    // waits for interactions to end and then for RECOVER_DELAY.
    const recover = this.recoverDialog
    this.recoverDialog = undefined
    if (recover) this.afterInteractions(() => this.schedule.after(RECOVER_DELAY, recover))
  }

  override reportPageHide() {
    this.report(categoryConf.HIDE_SET_MEAL, 'hide')
  }

  override onUnLoad() {
    super.onUnLoad()
    this.store.close()
  }

  /** The iPhone's swipe would leave without the question about saving. */
  private readonly guardSwipeBack = () => {
    // The pause belongs to the router and not to this page, so a covered page must leave it alone.
    if (this.isOnTop) NavigationHelper.pauseSwipeBack(this.store.isSchemeEdit())
  }

  private readonly reloadData = () => this.store.reloadData().then(this.afterLoad)

  /**
   * A successful load settles after AFTER_LOAD and once the page is shown. A failed one only
   * corrects the status bar and leaves the show unreported, so that a later retry can report it.
   */
  private readonly afterLoad = (isLoaded: boolean) => {
    const settle = () => {
      this.setStatusBar()
      if (!this.isShowReported) this.reportShow()
      this.guide.current?.show(this.store.bySpace ? 'SPACE' : 'CATEGORY')
    }
    if (isLoaded) this.schedule.after(AFTER_LOAD, () => this.schedule.whenShown(settle))
    else if (this.isOnTop) this.setStatusBar()
  }

  /** The colour of the title, where it lies over the banner. Without a picture behind it white could not be read. */
  private get overBanner() {
    // Undefined stands for a title that does not lie over a banner: the layout by category, an
    // error or a deleted scheme.
    const { bySpace, showError, schemeDelete, set } = this.store
    if (!bySpace || showError || schemeDelete) return undefined
    return this.store.getIsNavBarBlack() || set.swiperList.length === 0 ? 'black' : 'white'
  }

  private setStatusBar() {
    // Only the layout by space sets the style here. Any title colour other than white, undefined
    // included, gets dark content.
    if (this.store.bySpace) statusBar.setStyle(this.overBanner === 'white' ? 'light-content' : 'dark-content')
  }

  private reportShow() {
    // Without a title, report sends nothing either; the flag then stays false for the load to
    // come.
    if (this.store.title) this.isShowReported = true
    this.report(categoryConf.SHOW_SET_MEAL, 'show')
  }

  private report(key: string, action: string) {
    const { title, bySpace } = this.store
    if (!title) return
    // Official set 12 shown by category gives type 1 and display_type 1; a user's scheme shown by
    // space gives 2 and 2.
    const type = this.store.getIsOfficial() ? 1 : 2
    reportEvent(key, action, { meal_id: this.store.getSetsId(), type, meal_name: title, display_type: bySpace ? 2 : 1 })
  }

  private readonly onScroll = (offset: number) => this.goTop.current?.setScrollY(offset)
  private readonly goToTop = () => (this.bySpace.current ?? this.byCategory.current)?.goToTop()
  private readonly toLogin = () => loginStore.checkLogin({ autoPull: true })

  private readonly onPopupItemPress = (skuId: number, recover: () => void) => {
    // Kept before the press is passed on, so that it is there when the router comes back from the
    // product.
    this.recoverDialog = recover
    this.actions.onSkuItemPress(skuId)
  }

  private readonly selectCategoryConfirm = (categoryId: number, items: SchemeSku[]) => {
    this.actions.selectCategoryConfirm(categoryId, items)
    // In the layout by category this ref is empty and nothing scrolls.
    this.bySpace.current?.goToEnd()
  }

  /** What stands in the place of the scheme, if anything does. */
  private renderState() {
    // The first that applies wins: loading hides an error, and an error hides the deleted state.
    // Undefined means that the scheme itself can be drawn.
    const { showSkeleton, showError, schemeDelete } = this.store
    if (showSkeleton) return <Image source={pictures.schemeSkeleton} style={styles.skeleton} />
    if (showError) return <LoadFailure onRetry={this.reloadData} />
    return schemeDelete ? <InvalidLayout status={statusType.EMPTY} contentConf={deleted} /> : undefined
  }

  private renderScheme() {
    const { store, actions, onScroll } = this
    const { texts, isCalculating } = store.estimate
    // The ladder text adds LADDER_HEIGHT to the bottom bar, so both floating buttons rise by as
    // much. Their own offsets, 356 and 224, keep the service button above the other.
    const lift = screen.bottomInset + (texts.ladderDes ? LADDER_HEIGHT : 0)
    return (
      <>
        {store.bySpace ? (
          <SpaceLayout ref={this.bySpace} {...{ store, actions, onScroll }} />
        ) : (
          <CategoryLayout ref={this.byCategory} {...{ store, actions, onScroll }} />
        )}
        <SchemeBottomBar
          {...texts}
          totalValid={store.totalValid}
          isCalculating={isCalculating}
          checkSelected={actions.checkSelected}
          saveScheme={this.saving.saveTap}
          goToPay={actions.goToPay}
        />
        <TouchableOpacity
          accessibilityLabel="在线客服"
          style={[styles.service, { bottom: lift + getPt(356) }]}
          onPress={actions.onlineService}
        >
          <Image source={pictures.customerService} style={styles.serviceIcon} />
        </TouchableOpacity>
        <GuideAndGoTop
          ref={this.goTop}
          pageType="SCHEME_PAGE"
          isLogin={loginStore.isLogin}
          thresholdValue={350}
          style={{ bottom: lift + getPt(224) }}
          goToTop={this.goToTop}
          goToLoginFunc={this.toLogin}
        />
      </>
    )
  }

  private renderDialogs() {
    const { store, actions, dialogs } = this
    const adding = {
      purchaseSchemeSelectProductStore: this.products,
      categorySelectedList: store.categoryList,
      onSkuItemPress: this.onPopupItemPress
    }
    // In the layout by space the two adding popups need a chosen space; until then their refs are
    // empty.
    return (
      <>
        {(!store.bySpace || store.selectedSpace) && (
          <>
            <CategoryAddPopup
              ref={dialogs.categoryAdd}
              {...adding}
              addCategoryList={store.addCategoryList}
              selectCategoryConfirm={this.selectCategoryConfirm}
            />
            <CommodityAddPopup
              ref={dialogs.commodityAdd}
              {...adding}
              deleteCategoryFunc={actions.deleteCategoryFunc}
              selectCommodityConfirm={actions.selectCommodityConfirm}
            />
          </>
        )}
        <CheckSelectedPopup ref={dialogs.selected} />
        <SchemeDescriptionPopup ref={dialogs.description} />
        <SaveSchemeDialog ref={dialogs.name} />
        <MyMessageDialog ref={dialogs.message} canBackgroundDismiss={false} />
      </>
    )
  }

  override renderPageContent() {
    const { title, showSkeleton } = this.store
    // Worked out once for two uses: whatever replaces the scheme also takes away the share button,
    // while the dialogs and the guide are rendered in any case.
    const state = this.renderState()
    return (
      <>
        <View style={styles.page}>
          <SchemeTitleBar
            title={title}
            loading={showSkeleton}
            overBanner={this.overBanner}
            onBack={this.saving.returnAction}
            onShare={state ? undefined : this.saving.shareTap}
          />
          {state ?? this.renderScheme()}
        </View>
        {this.renderDialogs()}
        <SchemeGuideOverlay ref={this.guide} />
      </>
    )
  }
}

export default defineScene(PurchaseSchemePage)

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Colors.background },
  skeleton: { position: 'absolute', top: getPt(282), width: screen.width, height: getPt(1290) },
  service: { position: 'absolute', right: getPt(20) },
  serviceIcon: { width: getPt(88), height: getPt(88) }
})
