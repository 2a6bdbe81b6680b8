/*
 * Shows one state of the shopper's coupons as a paged list, or a request to sign in. Loads go
 * through `load`, which needs a signed-in shopper and request parameters; they start after
 * mounting, on sign-in, or when the page calls `_getCouponLists`. Changes to orders or coupons
 * reload the list by the page's schedule. Using a coupon runs through `handleCoupon`, the store's
 * status request and `follow`, which opens the coupon's target or explains that it is gone. The
 * handler comes from the page and may be shared with other lists.
 */
import { reaction } from 'mobx'
import { Observer, observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { couponStatus } from '../../foundation/enums/CouponEnums'
import { noteChange, type ReloadSchedule, whenChanged } from '../../foundation/stores/changes'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import type { ActionInfo, Query } from '../../foundation/types'
import { PagedListView } from '../../kit/lists/PagedListView'
import { MyMessageDialog } from '../../kit/modal/MyMessageDialog'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { RefreshHeader } from '../../kit/status/RefreshHeader'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { factsFor } from '../../shell/identity/audience'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import noCoupons from '../../sources/states/no-coupons.svg'
import { type StyleProp, StyleSheet, View, type ViewStyle } from '../../toolkit'
import { runAfterInteractions } from '../../toolkit/interactions'
import type { ListRow } from '../../toolkit/List'
import { RefreshLayout, type RefreshLayoutRef } from '../../toolkit/RefreshLayout'
import { CouponCardItem } from '../card/CouponCardItem'
import { audienceRefusal } from '../records/audience'
import type { CouponViewItem } from '../records/couponRecords'
import type { HeldCouponHandler } from '../records/HeldCouponHandler'
import { CouponListStore } from './CouponListStore'

interface CouponListViewProps {
  handler: HeldCouponHandler
  /** One of `couponStatus`. */
  type?: number
  /** Whether the shopper is still on the list's page. */
  isOnTop: () => boolean
  /** The schedule of that page. */
  schedule: ReloadSchedule
  onLoading?: (isLoading: boolean) => void
  /** The list waits until its page calls `_getCouponLists`. */
  controlByOutside?: boolean
  /** What the empty view calls the coupons. */
  desc?: string
  disabledRefresh?: boolean
  /** Read by the tab view around the list. */
  tabLabel?: string
  style?: StyleProp<ViewStyle>
}

/**
 * Must agree with the order of the tabs on `CouponListPage`, which takes them as `index`.
 */
const historyTabs = { USED: 0, EXPIRED: 1 }

/**
 * Rows are told apart by the coupon's id, so it has to be unique within a list.
 */
const keyOf = ({ couponId }: CouponViewItem) => String(couponId)

/** The shopper's coupons of one state. */
@observer
export class CouponListView extends Component<CouponListViewProps> {
  /**
   * Created once with the handler of the first render; a different `handler` prop later on would
   * not reach the store.
   */
  private readonly store = new CouponListStore(this.props.handler)
  private readonly dialog = createRef<MyMessageDialog>()
  private readonly refresher = createRef<RefreshLayoutRef>()
  private readonly refreshHeader = createRef<RefreshHeader>()
  /**
   * Undefined means that nobody has asked yet, and `load` then does nothing. An empty object
   * counts as a request without extra parameters, so a list that its page doesn't control starts
   * by itself.
   */
  private currentRequestParams: Query | undefined = this.props.controlByOutside ? undefined : {}
  /**
   * The card that is open now, with the function that folds it again.
   */
  private unfolded?: { tag: number; toggle: () => void }
  /**
   * Whatever has to end with the component: reactions, the change listener and the first load if
   * it is still waiting.
   */
  private stops: (() => void)[] = []

  /**
   * The reactions run on a change, not at once. The first load waits for interactions to end and
   * is dropped if `isLoading` has a value by then, which means that a load was already started,
   * for example by the page or a sign-in.
   */
  override componentDidMount() {
    this.stops = [
      reaction(
        () => Boolean(this.store.isLoading),
        (isLoading) => this.props.onLoading?.(isLoading)
      ),
      // Whoever signs in gets their own coupons, be it by this list's button or elsewhere.
      reaction(
        () => loginStore.userInfo?.userCode,
        () => {
          // Cleared first, so that the coupons of the shopper before don't stand there while the
          // new ones load. After a sign-out the list stays empty, as `load` then returns without a
          // request.
          this.clearList()
          this.load()
        }
      ),
      whenChanged(['orders', 'coupons'], this.props.schedule, () => this.store.reloadList()),
      runAfterInteractions(() => this.store.isLoading === undefined && this.load()).cancel
    ]
  }

  override componentWillUnmount() {
    for (const stop of this.stops) stop()
  }

  /** The load starts in the same step, so that a list which was just cleared never reads as empty. */
  _getCouponLists(params: Query) {
    this.currentRequestParams = params
    this.load()
  }

  /**
   * Empties the list without asking for a new one; a page that changes its order can follow with
   * `_getCouponLists`.
   */
  clearList() {
    this.store.listAdapter.clearDataList()
  }

  exchangeCoupon: CouponListStore['exchangeCoupon'] = (code, callback) => this.store.exchangeCoupon(code, callback)

  readonly refreshList = () => this.store.refreshList()

  /**
   * Uses the parameters asked for last, so a reload after sign-in or after a spent coupon keeps
   * the chosen order. Without a `type` it asks for unused coupons.
   */
  private load() {
    const { type = couponStatus.COUPON_UNUSE } = this.props
    if (loginStore.isLogin && this.currentRequestParams) this.store.fetchCouponList(type, this.currentRequestParams)
  }

  /**
   * The header is stopped when the refresh has ended, and its `onFinish` then releases the layout
   * around it. Both steps are needed to end a pull.
   */
  private readonly pull = async () => {
    this.refreshHeader.current?.startRefresh()
    await this.refreshList()
    this.refreshHeader.current?.stopRefresh()
  }

  /**
   * Called with the card that was pressed, which is never toggled from here. With A open, a press
   * on B stores B and folds A. A second press on B stores nothing and toggles nothing; a B still
   * stored would be toggled by the next press on A.
   */
  private readonly keepOneUnfolded = (tag: number, toggle: () => void) => {
    const before = this.unfolded
    this.unfolded = before?.tag === tag ? undefined : { tag, toggle }
    if (this.unfolded) before?.toggle()
  }

  /**
   * The checks go from cheap to costly: an ended coupon is refused at once, then the audience is
   * compared, and the status is requested last. A refused coupon thus costs no status request.
   * `known` is awaited because membership may still be loading; if it yields nothing, the press
   * ends silently. The description is added to the link for the jump.
   */
  private readonly handleCoupon = async ({ couponId = 0, couponTypeDesc }: CouponViewItem, isEnd: boolean) => {
    if (isEnd) return Toast.show('该优惠券已过期，请刷新重试')
    const { applyUser, applyFail } = this.props.handler.getLogicObj(couponId) ?? {}
    reportClick(categoryConf.COUPON_USE, { coupon_id: couponId, type_id: couponTypeDesc })
    const shopper = await identityStore.known(...factsFor(applyUser))
    if (!shopper) return
    const refusal = audienceRefusal(applyUser, applyFail, shopper)
    if (refusal) return Toast.show(refusal)
    this.store.getCouponStatus(couponId, (link, isUsed) => this.follow(link && { ...link, couponTypeDesc }, isUsed))
  }

  /**
   * `isOnTop` goes along because the status may arrive after the shopper has left; the jump can
   * then be dropped. Without a link, `isUsed` selects both the words and the history tab.
   */
  private follow(link?: ActionInfo, isUsed?: boolean) {
    if (link) RouterMapper.jump(link, undefined, undefined, undefined, this.props.isOnTop)
    else if (isUsed) this.sayGone('该优惠券已使用', historyTabs.USED)
    else this.sayGone('你来晚啦，该优惠券已过期', historyTabs.EXPIRED)
  }

  /**
   * "Yes" resets the handler and loads this list again; "no" leads to the history. Any other
   * outcome, such as a dialog that isn't there, gives undefined and does neither, hence the strict
   * comparison with false.
   */
  private async sayGone(text: string, index: number) {
    const isKnown = await this.dialog.current?.ask(text, { yes: '我知道了', no: '去查看' })
    if (isKnown) {
      this.props.handler.resetList()
      this.load()
    } else if (isKnown === false) {
      // It still stands in this list, and maybe in others.
      noteChange('coupons')
      NavigationHelper.open('CouponListPage', { index })
    }
  }

  /**
   * The list calls this outside the component's own render, so `Observer` is needed for a row to
   * follow changes in its coupon.
   */
  private readonly renderCoupon = ({ item }: ListRow<CouponViewItem>) => (
    <Observer>
      {() => (
        <CouponCardItem
          coupon={item}
          nowCouponType={item.type}
          leftImgSrc={item.giftSkuMainImg}
          handleCoupon={this.handleCoupon}
          onCheck={this.keepOneUnfolded}
          style={styles.card}
        />
      )}
    </Observer>
  )

  /**
   * Both views offer the same sign-in. Nothing is loaded from here: the reaction to the new
   * `userCode` does that.
   */
  private renderLogin() {
    const onBtnPress = () => loginStore.checkLogin({ autoPull: true })
    return (
      <InvalidLayout
        status={this.store.listError ? statusType.HTTP_ERROR : statusType.EMPTY}
        contentConf={{
          empty: () => ({ img: noCoupons, desc: '请先登录', btnDesc: '登录', onBtnPress }),
          httpError: () => ({ onBtnPress })
        }}
        contentContainerStyle={styles.status}
      />
    )
  }

  /**
   * The header and the layout hold on to each other by refs: `pull` starts and stops the header,
   * and the header's end stops the layout.
   */
  private renderList() {
    const { desc = '优惠券', disabledRefresh } = this.props
    return (
      <RefreshLayout ref={this.refresher} disabled={disabledRefresh} onRefresh={this.pull}>
        <RefreshHeader ref={this.refreshHeader} headerFlag onFinish={() => this.refresher.current?.stopRefresh()} />
        <PagedListView
          list={this.store}
          renderItem={this.renderCoupon}
          keyExtractor={keyOf}
          empty={{ img: noCoupons, desc: `没有相关${desc}` }}
          endText="没有更多优惠券了"
          statusProps={{ contentContainerStyle: styles.status }}
        />
      </RefreshLayout>
    )
  }

  /**
   * The dialog stands outside the choice between list and sign-in, so its ref holds in both cases.
   */
  override render() {
    return (
      <View style={[styles.list, this.props.style]}>
        {loginStore.isLogin ? this.renderList() : this.renderLogin()}
        <MyMessageDialog ref={this.dialog} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: Colors.white },
  card: { marginTop: getPt(20), marginHorizontal: getPt(24) },
  status: { paddingTop: getPt(160) }
})
