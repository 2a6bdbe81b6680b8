/*
 * Puts a title bar over tabs with one coupon list each. A single handler names the tabs, is told
 * which one is selected and is shared by the lists. Each list gets the page's reload schedule and
 * a way to ask whether the page is still on top, and reports its loading back to the title bar.
 */
import { createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { UnderlineTabView } from '../../kit/controls/UnderlineTabView'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, View } from '../../toolkit'
import { CouponHandler } from '../records/CouponHandler'
import { CouponListView } from './CouponListView'

interface CouponListPageProps {
  /** The tab to begin with: 0 used, 1 expired. */
  index?: number
  hideBackIcon?: boolean
}

/** The shopper's used and expired coupons. */
class CouponListPage extends BasePage<CouponListPageProps> {
  /**
   * Shared by the lists on purpose: what one of them does to the handler is seen by the other.
   */
  private readonly handler = new CouponHandler()
  private readonly titleBar = createRef<NavigationBar>()

  /**
   * An arrow function, as it is handed over without its object. The handler learns of the tab
   * before the click is reported.
   */
  private readonly onTabPress = (index: number) => {
    this.handler.setSelectedTab(index)
    reportClick(categoryConf.COUPON_SWITCH)
  }

  /**
   * `Number(...) || 0` also takes an index that came as text: '1' gives 1, while a missing or
   * unreadable one gives 0. `isOnTop` is passed as a function, because its value at render time
   * would be outdated when a reply arrives.
   */
  override renderPageContent() {
    return (
      <View style={styles.page}>
        <NavigationBar
          ref={this.titleBar}
          title="优惠券"
          needLeftButton={!this.props.hideBackIcon}
          noLine
          style={styles.white}
        />
        <UnderlineTabView initialPage={Number(this.props.index) || 0} onTabPress={this.onTabPress}>
          {this.handler.getTabList().list.map(({ key, desc }) => (
            <CouponListView
              key={key}
              tabLabel={desc}
              type={key}
              handler={this.handler}
              isOnTop={() => this.isOnTop}
              schedule={this.schedule}
              onLoading={(isLoading) => this.titleBar.current?.setLoading(isLoading)}
            />
          ))}
        </UnderlineTabView>
      </View>
    )
  }
}

export default defineScene(CouponListPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  white: { backgroundColor: Colors.white }
})
