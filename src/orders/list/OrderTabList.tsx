/*
 * Shows the orders of one status, or a request to sign in while nobody is. The outer component
 * watches the login and mounts `Orders` for the user at hand; that class owns the store, loads it
 * once after mounting and follows changes to orders until it unmounts. Refreshing by pull and by
 * the button of the empty state both go through `refresh`, and presses in the rows are handed up
 * to the page through the props.
 */
import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { type ReloadSchedule, whenChanged } from '../../foundation/stores/changes'
import { Colors } from '../../foundation/theme/Colors'
import { sameId } from '../../foundation/util/ids'
import { PagedListView } from '../../kit/lists/PagedListView'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { ListSkeleton } from '../../kit/status/ListSkeleton'
import { RefreshHeader } from '../../kit/status/RefreshHeader'
import { loginStore } from '../../shell/login/loginStore'
import noOrders from '../../sources/states/no-orders.svg'
import { StyleSheet } from '../../toolkit'
import { runAfterInteractions } from '../../toolkit/interactions'
import type { ListRow } from '../../toolkit/List'
import { RefreshLayout, type RefreshLayoutRef } from '../../toolkit/RefreshLayout'
import type { OperationType } from '../core/orderOperations'
import type { OrderRecord } from '../orderRecords'
import { OrderListRow, type OrderListRowProps } from './OrderListRow'
import { OrderListStore } from './OrderListStore'

interface OrderTabListProps extends Pick<OrderListRowProps, 'showPriceProtectPopup'> {
  tabLabel: string
  /** The status of its orders; null for all. */
  type: number | null
  /** The schedule of its page. */
  schedule: ReloadSchedule
  /** Tells when the first load begins and ends. */
  onLoading: (isLoading: boolean) => void
  onOrderOperationPress: (type: OperationType, order: OrderRecord) => void
}

const askToSignIn = {
  empty: () => ({ desc: '请先登录', btnDesc: '登录', onBtnPress: () => loginStore.checkLogin({ autoPull: true }) })
}

/** One status tab. Each user who signs in gets a list of their own. */
export const OrderTabList = observer(function OrderTabList(props: OrderTabListProps) {
  // Leaving here unmounts `Orders`, so signing out also drops the list that was loaded.
  if (!loginStore.isLogin)
    return <InvalidLayout status={statusType.EMPTY} contentConf={askToSignIn} style={styles.white} />
  // The user code as key makes React discard the old instance when another user signs in. A new
  // store is then built and filled, and no order of the previous user can remain in the list.
  return <Orders key={loginStore.userInfo?.userCode} {...props} />
})

const keyOf = ({ orderId }: OrderRecord) => String(orderId)

class Orders extends Component<OrderTabListProps> {
  /**
   * Belongs to this one mount: each tab pages through its own list, and no tab sees the orders of
   * another.
   */
  private readonly store = new OrderListStore()
  private readonly frame = createRef<RefreshLayoutRef>()
  private readonly header = createRef<RefreshHeader>()
  private waitingLoad?: { cancel(): void }
  private stopFollowing?: () => void

  override componentDidMount() {
    // The handle is kept because the tab may unmount before the load has begun.
    this.waitingLoad = runAfterInteractions(this.initData)
    const reload = () => this.store.reloadList()
    // The last function tells whether a change concerns this list: the order must be in it with a
    // status other than the reported one. An order held here as 1 and reported as 100 gives true;
    // one already held as 100, or one not loaded, gives false.
    this.stopFollowing = whenChanged(['orders'], this.props.schedule, reload, (code, status) =>
      this.store.dataList.some(({ orderCode, displayStatus }) => sameId(orderCode, code) && displayStatus !== status)
    )
  }

  /**
   * Cancels a first load that has not started and ends the subscription, so that neither reaches a
   * list that is gone. Both are optional, as they are set only on mounting.
   */
  override componentWillUnmount() {
    this.waitingLoad?.cancel()
    this.stopFollowing?.()
  }

  /**
   * Only this first load is announced to the page. Pulls and reloads leave the spinner in the
   * title bar alone.
   */
  private readonly initData = async () => {
    const { type, onLoading } = this.props
    onLoading(true)
    await this.store.fetchOrderList(type)
    onLoading(false)
  }

  private readonly refresh = () => this.store.refreshList()

  /**
   * The header is told to start before the request and to stop after it. Its `onFinish` then
   * releases the frame, so the two close one after the other. The refs are read again after the
   * wait, since the tab may have unmounted by then.
   */
  private readonly onPull = async () => {
    this.header.current?.startRefresh()
    await this.refresh()
    this.header.current?.stopRefresh()
  }

  /**
   * Reads the callbacks from the props at each call, while the function itself stays the same
   * between renders of the tab.
   */
  private readonly renderOrder = ({ item }: ListRow<OrderRecord>) => (
    <OrderListRow
      order={item}
      onOrderOperationPress={this.props.onOrderOperationPress}
      showPriceProtectPopup={this.props.showPriceProtectPopup}
    />
  )

  override render() {
    return (
      <RefreshLayout ref={this.frame} onRefresh={this.onPull}>
        <RefreshHeader headerFlag ref={this.header} onFinish={() => this.frame.current?.stopRefresh()} />
        <PagedListView
          list={this.store}
          renderItem={this.renderOrder}
          keyExtractor={keyOf}
          bounces={false}
          placeholder={<ListSkeleton />}
          empty={{ img: noOrders, desc: '没有相关订单', onBtnPress: this.refresh }}
          endText="没有更多订单了"
          statusProps={{ style: styles.white }}
        />
      </RefreshLayout>
    )
  }
}

const styles = StyleSheet.create({
  white: { backgroundColor: Colors.white }
})
