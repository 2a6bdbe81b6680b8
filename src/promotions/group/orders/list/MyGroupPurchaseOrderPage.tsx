/*
 * Shows the group orders in tabs, with one store per tab and one handler that all of them share.
 * After the opening transition the tabs load together, and the title bar shows progress until they
 * are through. Later changes to orders or groups reload the tabs if a listed row is affected.
 */
import { whenChanged } from '../../../../foundation/stores/changes'
import { NavigationBar } from '../../../../kit/bars/NavigationBar'
import { UnderlineTabView } from '../../../../kit/controls/UnderlineTabView'
import { BasePage } from '../../../../shell/page/BasePage'
import { defineScene } from '../../../../shell/page/defineScene'
import { View } from '../../../../toolkit'
import { looks } from '../../parts/looks'
import { GroupPurchaseListsHandler } from './GroupPurchaseListsHandler'
import { GroupPurchaseOrderList } from './GroupPurchaseOrderList'
import { MyGroupPurchaseListStore } from './MyGroupPurchaseListStore'

/** The shopper's group orders, in tabs by how their place in the group stands. */
class MyGroupPurchaseOrderPage extends BasePage<{ initialIndex?: number }, { isFirstLoad: boolean }> {
  override state = { isFirstLoad: true }

  private readonly handler = new GroupPurchaseListsHandler()
  /**
   * Class fields are set in the order they are written, so the handler has to stand above the tabs
   * that are built from it.
   */
  private readonly tabs = this.handler
    .getTabConf()
    .map(({ label, status }) => ({ label, store: new MyGroupPurchaseListStore(this.handler, status) }))

  override onLoad() {
    super.onLoad()
    this.afterInteractions(async () => {
      await Promise.all(this.tabs.map(({ store }) => store.fetchList()))
      this.setState({ isFirstLoad: false })
    })
    // Reloads all the tabs and not just the one with the outdated row, because an order whose
    // status changed can leave one tab and turn up in another.
    const reload = () => this.tabs.forEach(({ store }) => void store.reloadList())
    whenChanged(['orders', 'groups'], this.schedule, reload, (id, found) =>
      this.tabs.some(({ store }) => store.dataList.some(({ key }) => this.handler.isOutdated(key, id, found)))
    )
  }

  override renderPageContent() {
    // A missing or non-numeric initialIndex becomes NaN and then 0, so the first tab opens. A text
    // such as '2' opens the third.
    return (
      <View style={looks.page}>
        <NavigationBar title="我的拼团订单" noLine loading={this.state.isFirstLoad} style={looks.white} />
        <UnderlineTabView locked initialPage={Number(this.props.initialIndex) || 0}>
          {this.tabs.map(({ label, store }) => (
            <GroupPurchaseOrderList key={label} tabLabel={label} store={store} handler={this.handler} />
          ))}
        </UnderlineTabView>
      </View>
    )
  }
}

export default defineScene(MyGroupPurchaseOrderPage)
