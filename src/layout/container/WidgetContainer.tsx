/*
 * Loads a layout into a WidgetStore and draws its widgets, or a status view while there are none.
 * The store, the PageActions and the StickyBars are created once per page and shared by the list,
 * the header and the copies of the bars. Props lead to requests, the store's observables lead to
 * new drawings, and two MobX reactions carry loading state and page details back to the
 * surrounding page through callbacks. Page life events renew data, repeat the delayed requests,
 * and switch the router intercept on and off.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react'
import { createRef, type ReactElement, type ReactNode } from 'react'
import type { WidgetLink } from '../../foundation/types'
import { BannerRefreshHeader } from '../../kit/status/BannerRefreshHeader'
import type { RefreshHeaderProps } from '../../kit/status/RefreshHeader'
import { identityStore } from '../../shell/identity/identityStore'
import { PageLifeComponent } from '../../shell/page/PageLifeComponent'
import { AppRouter } from '../../shell/router/AppRouter'
import { type ScrollEvent, type StyleProp, View, type ViewStyle } from '../../toolkit'
import { ErrorBoundary } from '../../toolkit/ErrorBoundary'
import { runAfterInteractions } from '../../toolkit/interactions'
import type { ListProps } from '../../toolkit/List'
import { RefreshLayout, type RefreshLayoutProps, type RefreshLayoutRef } from '../../toolkit/RefreshLayout'
import type { FloatIconInfo, OperationInfo, ShareInfo, WidgetViewModel } from '../model/viewModels'
import type { WidgetHandler } from '../model/WidgetHandler'
import { WidgetStore } from '../store/WidgetStore'
import { PageActions } from './PageActions'
import { PageFooter, type PageFooterProps } from './PageFooter'
import { PageStatus } from './PageStatus'
import { StickyBars, type StickyBarsOptions } from './StickyBars'
import { StickyCopies } from './StickyCopies'
import { WidgetList } from './WidgetList'
import type { GetItemStyle } from './WidgetRow'

/** What the layout tells the page around it whenever it has changed. */
interface PageReports {
  setTitle?: (title: string) => void
  /**
   * Called together with `setTitle`, and only when the share title isn't empty.
   */
  setShareObj?: (share: ShareInfo) => void
  /**
   * Called only when the layout has both the picture and the link.
   */
  setSlogan?: (slogan: { image: string; link: WidgetLink }) => void
  setTabName?: (name: string) => void
  setFeaturePageId?: (layoutId: number) => void
  /**
   * Called on each report, with parameters that the store works out at that moment.
   */
  getParentParam?: (parameters: Record<string, boolean>) => void
  setOperationInfo?: (info: OperationInfo) => void
  setFloatIconInfo?: (info: FloatIconInfo) => void
}

/**
 * It includes StickyBarsOptions because the props object as a whole is handed to StickyBars as its
 * options.
 */
export interface WidgetContainerProps
  extends PageReports,
    StickyBarsOptions,
    Pick<PageFooterProps, 'endTextColor'>,
    Pick<RefreshHeaderProps, 'animationTheme'>,
    Pick<ListProps<WidgetViewModel>, 'contentContainerStyle' | 'testID'> {
  /** Without one the service chooses the layout, by the kind of tab page. */
  layoutId?: number
  tabType?: number
  isPreview?: boolean
  widgetHandler?: WidgetHandler
  /** Without it the page has no refresh header, no footer and no bars over its top. */
  refreshEnable?: boolean
  maxRefreshHeaderOffset?: number
  /** Height of the page's own bar, which lies over the top of the layout. */
  refreshContentOffset?: number
  refreshBarHeightPercent?: number
  onRefreshHeaderOffsetChange?: RefreshLayoutProps['onRefreshHeaderOffsetChange']
  onWidgetRefresh?: () => void
  setLoading?: (isLoading: boolean) => void
  /**
   * Called after the delay that follows mounting and each later show, with the popup the store
   * knows by then; an id of 0 counts as none.
   */
  activatePopup?: (popupId: number) => void
  /** A widget asks for the page to be shared. */
  imgShare?: () => void
  onScroll?: (event: ScrollEvent) => void
  fixAffixSty?: StyleProp<ViewStyle>
  listHeaderComponent?: ReactElement | null
  listHeaderComponentStyle?: StyleProp<ViewStyle>
  /** The list's header also stands over skeleton, empty view and error view. */
  keepsHeader?: boolean
  /** Takes the place of the list's header once there is a device widget. */
  renderDeviceBg?: () => ReactNode
  /** Keep the function the same: a new one draws all widgets anew. */
  getItemStyle?: GetItemStyle
  /** The page counts up whenever the shopper comes back to it. */
  routerBackRefreshCount?: number
  style?: StyleProp<ViewStyle>
  /** Style of skeleton, empty view and error view, in place of `style`. */
  statusStyle?: StyleProp<ViewStyle>
}

/** Popup and identity wait until the page has come to rest. */
const REFRESH_DELAY = 180

/**
 * Counts across all containers, so that two pages open at once, such as widgetContainer_1 and
 * widgetContainer_2, don't remove each other's intercept.
 */
let containerCount = 0

/** A page that the shop's editors have put together from widgets. */
@observer
export class WidgetContainer extends PageLifeComponent<WidgetContainerProps> {
  /**
   * Field order matters here: the page needs the store, and the bars need the page. The handler is
   * read once, so a different `widgetHandler` given later has no effect.
   */
  private readonly widgetStore = new WidgetStore(this.props.widgetHandler)
  /**
   * The arrow reads the prop at the time of the call, so a newer `imgShare` is used without a new
   * PageActions.
   */
  private readonly page = new PageActions(this.widgetStore, () => this.props.imgShare?.())
  private readonly bars = new StickyBars(this.page, this.props)
  private readonly refreshLayout = createRef<RefreshLayoutRef>()
  private readonly refreshHeader = createRef<InstanceType<typeof BannerRefreshHeader>>()
  private readonly componentKey = `widgetContainer_${++containerCount}`
  private reactions: (() => void)[] = []
  private refreshTimer?: ReturnType<typeof setTimeout>

  /**
   * The reactions are set up before `getData`, so that the start of the first load is already
   * reported. The one for the page details also runs at once, with what the store holds before any
   * reply.
   */
  override componentDidMount() {
    super.componentDidMount()
    this.reactions = [
      reaction(() => this.widgetStore.widgetLoading, this.followLoading),
      reaction(this.readParts, this.updateParentUI, { fireImmediately: true })
    ]
    AppRouter.pushIntercept(this.componentKey)
    this.getData()
    this.requestRefreshableInformation()
  }

  override componentDidUpdate({ layoutId }: WidgetContainerProps) {
    // The bars keep a plain reference to the props and aren't told of changes, so each update has
    // to hand them the new object.
    this.bars.options = this.props
    // A link without an id gives NaN. It would differ from itself, and the page would load without end.
    if (!Object.is(layoutId, this.props.layoutId)) this.getData()
  }

  /**
   * A pending timer would still ask for the identity and open a popup after the page is gone, and
   * a running reaction would go on calling the parent.
   */
  override componentWillUnmount() {
    super.componentWillUnmount()
    AppRouter.cleanPushIntercept(this.componentKey)
    clearTimeout(this.refreshTimer)
    for (const stop of this.reactions) stop()
    this.widgetStore.remove()
  }

  override pageOnShow() {
    super.pageOnShow()
    AppRouter.pushIntercept(this.componentKey)
  }

  /**
   * Coming back doesn't request the layout itself here; it has the store ask again and restarts
   * the delayed requests.
   */
  override pageOnLaterShow() {
    super.pageOnLaterShow()
    this.widgetStore.askAgain()
    this.requestRefreshableInformation()
  }

  /**
   * The result goes back to the caller: whether the load brought something new, as the store
   * reports it.
   */
  override pageOnOutdated() {
    return this.followLoad(this.widgetStore.renewList())
  }

  override pageOnHide() {
    super.pageOnHide()
    AppRouter.cleanPushIntercept(this.componentKey)
  }

  override pageOnUnLoad() {
    super.pageOnUnLoad()
    AppRouter.cleanPushIntercept(this.componentKey)
  }

  /**
   * Waits a frame and looks up the list only then, so a call just before the list is mounted can
   * still reach it.
   */
  goToTop(animated = false) {
    requestAnimationFrame(() => this.bars.list.current?.scrollToOffset({ offset: 0, animated }))
  }

  /** The shopper may have exchanged coins for the coupon that was pressed last. */
  refreshCouponRemainCount() {
    const { couponDefId } = this.widgetStore
    if (couponDefId) this.widgetStore.fetchLanCoinRemainData([couponDefId])
  }

  resetRefreshInfo() {
    this.widgetStore.resetEquipmentPageRefreshInfo()
  }

  getUserIdentity() {
    runAfterInteractions(() => {
      identityStore.getNewbieType()
      identityStore.getPlusMemberType(this.widgetStore.forceUpdateIdentify)
    })
  }

  /** Shows the copy of the last time until the service answers. */
  private readonly getData = () => {
    // Resetting first sets the first index to -1, so `slice(0, 0)` finds no reached widget and no
    // bar of the old layout stays stuck while the new one loads.
    const { layoutId, tabType, isPreview } = this.props
    this.bars.reset()
    this.widgetStore.fetchWidget({ layoutId, tabType, isPreview, useStorage: true })
  }

  /**
   * A second call within the delay replaces the first, so identity and popup are handled once. The
   * popup id is read when the timer fires, which lets a stored copy supply it in the meantime.
   */
  private requestRefreshableInformation() {
    clearTimeout(this.refreshTimer)
    this.refreshTimer = setTimeout(() => {
      this.getUserIdentity()
      const { popupId } = this.widgetStore
      if (popupId) this.props.activatePopup?.(popupId)
    }, REFRESH_DELAY)
  }

  /** Later widgets may change the parameters of the page. */
  private readonly readParts = () => {
    // `dataList` isn't used by `updateParentUI`, but reading it here makes the reaction run when
    // widgets are added, and so `getParentParam` is reported afresh. The result is a new object
    // each time, so a change in one part repeats the reports for the others too.
    const { dataList, layoutId, tabName, headerInfoObj, shareObj, operationInfo, floatIconObj } = this.widgetStore
    return { dataList, layoutId, tabName, headerInfoObj, shareObj, operationInfo, floatIconObj }
  }

  /**
   * Empty titles, names and ids are held back, so the parent keeps what it had. Operation and
   * float icon info are passed on even when unchanged, so those callbacks must bear repeated
   * values.
   */
  private readonly updateParentUI = (parts: ReturnType<WidgetContainer['readParts']>) => {
    const { props } = this
    const { sloganImg: image, content: link } = parts.headerInfoObj
    const { title } = parts.shareObj
    if (image && link) props.setSlogan?.({ image, link })
    if (title) {
      props.setShareObj?.(parts.shareObj)
      props.setTitle?.(title)
    }
    if (parts.tabName) props.setTabName?.(parts.tabName)
    if (parts.layoutId) props.setFeaturePageId?.(parts.layoutId)
    props.getParentParam?.(this.widgetStore.getParentParam())
    props.setOperationInfo?.(parts.operationInfo)
    props.setFloatIconInfo?.(parts.floatIconObj)
  }

  /**
   * Undefined means that no load has begun, so the parent hears nothing yet. The end of any load
   * stops the header, whether or not a pull had started it.
   */
  private readonly followLoading = (isLoading?: boolean) => {
    if (isLoading === undefined) return
    if (!isLoading) this.refreshHeader.current?.stopRefresh()
    this.props.setLoading?.(isLoading)
  }

  /**
   * The header starts here and stops when `followLoading` sees the load end. It then calls
   * `onFinish`, and `closeHeader` lets the layout spring back. `onWidgetRefresh` is called right
   * away, without waiting for the data.
   */
  private readonly refresh = () => {
    this.refreshHeader.current?.startRefresh()
    this.followLoad(this.widgetStore.refreshList())
    this.props.onWidgetRefresh?.()
  }

  /**
   * The device widget refreshes alongside the load, whatever its outcome. Tags are opened again
   * only after a load that brought something new, since it removed what they had added below the
   * page.
   */
  private async followLoad(loading: Promise<boolean>) {
    runAfterInteractions(() => this.page.device?.refreshData())
    const isNew = await loading
    if (isNew) runAfterInteractions(() => this.bars.reopenTag())
    return isNew
  }

  private readonly closeHeader = () => this.refreshLayout.current?.stopRefresh()

  override render() {
    const { widgetStore: store } = this
    // Two cases lead to the status view: no widgets at all, or a layout that throws while being
    // drawn. The second passes `isBroken`, because the store still has widgets then.
    if (!store.widgetList.length) return this.renderStatus()
    // Every first page brings a new head, also when its widgets are the same.
    return (
      <ErrorBoundary resetKey={store.headerInfoObj} fallback={() => this.renderStatus(true)}>
        {this.renderLayout()}
      </ErrorBoundary>
    )
  }

  private renderStatus(isBroken?: boolean) {
    const { layoutId, keepsHeader, style, statusStyle = style } = this.props
    // An id that is missing, 0 or NaN makes this a tab page. Retrying uses `getData`, so it takes
    // the same path as the first load, stored copy included.
    const status = { store: this.widgetStore, isTab: !layoutId, isBroken, style: statusStyle, onRetry: this.getData }
    return (
      <>
        {keepsHeader && this.renderListHeader()}
        <PageStatus {...status} isBelowHeader={keepsHeader} />
      </>
    )
  }

  private renderLayout() {
    const { widgetStore: store, page, bars } = this
    const { refreshEnable = true, style, ...props } = this.props
    // With `refreshEnable` off, the `false` children still hold their places, so the list keeps
    // its position among them and isn't mounted anew when the prop changes.
    return (
      <RefreshLayout
        ref={this.refreshLayout}
        disabled={!refreshEnable}
        maxRefreshHeaderOffset={props.maxRefreshHeaderOffset}
        refreshContentOffset={props.refreshContentOffset}
        onRefreshHeaderOffsetChange={props.onRefreshHeaderOffsetChange}
        onRefresh={this.refresh}
        style={style}
      >
        {refreshEnable && this.renderRefreshHeader()}
        <WidgetList
          page={page}
          bars={bars}
          getItemStyle={props.getItemStyle}
          routerBackRefreshCount={props.routerBackRefreshCount}
          onScroll={props.onScroll}
          ListHeaderComponent={this.renderListHeader()}
          ListFooterComponent={
            refreshEnable ? <PageFooter store={store} endTextColor={this.props.endTextColor} /> : null
          }
          contentContainerStyle={props.contentContainerStyle}
          testID={props.testID}
        />
        {refreshEnable && (
          <StickyCopies page={page} bars={bars} tabIndex={props.tabIndex} fixAffixSty={props.fixAffixSty} />
        )}
      </RefreshLayout>
    )
  }

  /**
   * The layout's own picture wins over the one from the operation info, and an empty string counts
   * as none. For colours, `refreshInfo` comes first; otherwise a single colour such as 'red'
   * becomes ['red'], and an empty one gives undefined.
   */
  private renderRefreshHeader() {
    const { animationTheme, refreshBarHeightPercent } = this.props
    const { headerInfoObj, operationInfo, refreshInfo } = this.widgetStore
    const { initialBackgroundColor: color } = operationInfo
    return (
      <BannerRefreshHeader
        ref={this.refreshHeader}
        headerFlag
        animationTheme={animationTheme}
        barHeightPercent={refreshBarHeightPercent}
        headerBgImg={headerInfoObj.statusBgImg || operationInfo.initialBackgroundImg}
        bgColorArr={refreshInfo.bgColorArr ?? (color ? [color] : undefined)}
        animtor={this.page.bgColorAnimate}
        onFinish={this.closeHeader}
      />
    )
  }

  private renderListHeader() {
    const { listHeaderComponent, listHeaderComponentStyle, renderDeviceBg } = this.props
    // Gives null rather than an empty View when there is nothing to show, so the header's style
    // takes up no room.
    const header = this.page.hasDeviceWidget && renderDeviceBg ? renderDeviceBg() : listHeaderComponent
    return header ? <View style={listHeaderComponentStyle}>{header}</View> : null
  }
}
