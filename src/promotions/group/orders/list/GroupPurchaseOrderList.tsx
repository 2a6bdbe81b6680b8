/*
 * Draws one tab of group orders as a paged list, each row a card above a bar of buttons. A row
 * holds what is shown, plus a key. On a press the key is handed to the handler, which gives back
 * the order entry, and the operation that belongs to the press then opens a screen with it.
 * Loading stays with the store.
 */
import { useCallback } from 'react'
import { PagedListView } from '../../../../kit/lists/PagedListView'
import { NavigationHelper } from '../../../../shell/router/NavigationHelper'
import { View } from '../../../../toolkit'
import type { ListRow } from '../../../../toolkit/List'
import type {
  GroupPurchaseListsHandler,
  GroupPurchaseOrderRow,
  OrderEntry,
  OrderOperation
} from './GroupPurchaseListsHandler'
import { GroupPurchaseOrderButtonBar, GroupPurchaseOrderCard } from './GroupPurchaseOrderCard'
import type { MyGroupPurchaseListStore } from './MyGroupPurchaseListStore'

interface GroupPurchaseOrderListProps {
  /** Read by the tab view around it. */
  tabLabel: string
  store: MyGroupPurchaseListStore
  handler: GroupPurchaseListsHandler
}

const openOrder = ({ groupId, orderCode }: OrderEntry) =>
  NavigationHelper.open('GroupPurchaseOrderDetail', { groupId, orderCode })

/**
 * The Record type asks for an entry per OrderOperation, so a new kind of button doesn't compile
 * until it has an action here.
 */
const operations: Record<OrderOperation, (order: OrderEntry) => void> = {
  PAY: openOrder,
  LOGISTICS: ({ orderCode, createdTime }) =>
    NavigationHelper.open('PackageListPage', { orderCode, payTime: createdTime ?? undefined }),
  INVITEFRIEND: ({ groupId }) => NavigationHelper.open('GroupPurchaseDetail', { groupId })
}

const keyOf = ({ key }: GroupPurchaseOrderRow) => key

/** The orders of one tab. */
export function GroupPurchaseOrderList({ store, handler }: GroupPurchaseOrderListProps) {
  // Keeps its identity while the handler stays the same, so a redraw doesn't give the list a new
  // renderer.
  const renderOrder = useCallback(
    ({ item }: ListRow<GroupPurchaseOrderRow>) => {
      const run = (operation: (order: OrderEntry) => void) => {
        // Looked up at the press, not while drawing. If the handler has no entry for the key, the
        // press does nothing.
        const order = handler.getLogicObj(item.key)
        if (order) operation(order)
      }
      return (
        <View testID="group-order">
          <GroupPurchaseOrderCard row={item} onPress={() => run(openOrder)} />
          <GroupPurchaseOrderButtonBar buttonList={item.buttonList} onPress={(type) => run(operations[type])} />
        </View>
      )
    },
    [handler]
  )
  return (
    <PagedListView
      list={store}
      renderItem={renderOrder}
      keyExtractor={keyOf}
      pull="spinner"
      empty={{ desc: '无订单记录' }}
      endText="没有更多订单了"
    />
  )
}
