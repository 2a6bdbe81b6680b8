import { NavigationBar } from '../../../../kit/bars/NavigationBar'
import { UnderlineTabView } from '../../../../kit/controls/UnderlineTabView'
import { whenOrdersChange } from '../../../../orders/core/orderChanges'
import { BasePage } from '../../../../shell/page/BasePage'
import { defineScene } from '../../../../shell/page/defineScene'
import { NavigationHelper } from '../../../../shell/router/NavigationHelper'
import { View } from '../../../../toolkit'
import { looks } from '../../parts/looks'
import { GroupPurchaseListsHandler } from './GroupPurchaseListsHandler'
import { GroupPurchaseOrderList } from './GroupPurchaseOrderList'
import { MyGroupPurchaseListStore } from './MyGroupPurchaseListStore'

interface MyGroupPurchaseOrderPageProps {
  initialIndex?: number
  /** Set by a screen that comes back here: the tab that shows loads anew. */
  callRefresh?: boolean
}

/** The shopper's group orders, in tabs by how their place in the group stands. */
class MyGroupPurchaseOrderPage extends BasePage<MyGroupPurchaseOrderPageProps, { isFirstLoad: boolean }> {
  override state = { isFirstLoad: true }

  private readonly handler = new GroupPurchaseListsHandler()
  private readonly tabs = this.handler
    .getTabConf()
    .map(({ label, status }) => ({ label, store: new MyGroupPurchaseListStore(this.handler, status) }))
  private readonly initialIndex = Number(this.props.initialIndex) || 0
  private currentIndex = this.initialIndex

  override onLoad() {
    super.onLoad()
    this.afterInteractions(async () => {
      await Promise.all(this.tabs.map(({ store }) => store.fetchList()))
      this.setState({ isFirstLoad: false })
    })
    this.schedule.keep(whenOrdersChange(() => this.tabs.forEach(({ store }) => void store.reloadList())))
  }

  override componentDidUpdate(before: MyGroupPurchaseOrderPageProps) {
    if (!this.props.callRefresh || before.callRefresh) return
    this.tabs[this.currentIndex]?.store.fetchList()
    // Taken back, so that the next return is heard too.
    NavigationHelper.refresh({ callRefresh: false })
  }

  private readonly onTabPress = (index: number) => {
    this.currentIndex = index
  }

  override renderPageContent() {
    return (
      <View style={looks.page}>
        <NavigationBar title="我的拼团订单" noLine loading={this.state.isFirstLoad} style={looks.white} />
        <UnderlineTabView locked initialPage={this.initialIndex} onTabPress={this.onTabPress}>
          {this.tabs.map(({ label, store }) => (
            <GroupPurchaseOrderList key={label} tabLabel={label} store={store} handler={this.handler} />
          ))}
        </UnderlineTabView>
      </View>
    )
  }
}

export default defineScene(MyGroupPurchaseOrderPage)
