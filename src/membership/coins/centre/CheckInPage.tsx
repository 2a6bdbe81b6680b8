/*
 * Shows the coupons in a list under CheckInHeader, with a title bar laid over it. The coupons are
 * fetched for visitors too, the coin total just for a user who is signed in. The list's scroll
 * event moves the shared offset, and the bar fades by it.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { FadingTitleBar, followScroll } from '../../../kit/bars/FadingTitleBar'
import { loginStore } from '../../../shell/login/loginStore'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import { Animated, StyleSheet, statusBar, View } from '../../../toolkit'
import { List, type ListRow } from '../../../toolkit/List'
import { screen } from '../../../toolkit/screen'
import { lanCoinStore } from '../lanCoinStore'
import { CheckInHeader } from './CheckInHeader'
import { LanCoinCouponCard } from './LanCoinCouponCard'
import { type LanCoinCouponRow, LanCoinCouponStore } from './LanCoinCouponStore'

/**
 * The exchange needs a user, so a press by someone who does not sign in has no effect.
 */
async function openExchange({ couponName, couponDefId }: LanCoinCouponRow) {
  const login = await loginStore.checkLogin({ autoPull: true })
  if (login?.isLogin) NavigationHelper.open('CreditsExchangePage', { title: couponName, couponDefId })
}

/**
 * Observes the store by itself, because a further page changes which row is last: index 9 has
 * round lower corners while there are 10 rows and must lose them when there are 20.
 */
const Coupon = observer(({ item, index, store }: ListRow<LanCoinCouponRow> & { store: LanCoinCouponStore }) => (
  <LanCoinCouponCard
    coupon={item}
    isFirst={index === 0}
    isLast={index === store.dataList.length - 1}
    onButtonPress={() => openExchange(item)}
  />
))

/** The older coin centre: the total, and the coupons that it can buy. */
@observer
class CheckInPage extends BasePage {
  private readonly coupons = new LanCoinCouponStore()
  private readonly offset = new Animated.Value(0)
  private readonly scrollEvt = followScroll(this.offset)

  override onLoad() {
    super.onLoad()
    statusBar.setTranslucent(true)
    statusBar.setStyle('light-content')
    // The total waits for the outcome of the login; the coupons below do not.
    loginStore.checkLogin({ autoPull: true, callBack: ({ isLogin }) => isLogin && this.getData() })
    this.afterInteractions(() => this.coupons.fetchCouponList())
  }

  /**
   * Coins may have been spent since the page was left, so the total is asked for again.
   */
  override onLaterShow() {
    super.onLaterShow()
    // A visitor has just been asked to sign in.
    if (loginStore.isLogin) this.getData()
    this.coupons.askAgain()
  }

  private getData() {
    this.afterInteractions(() => lanCoinStore.fetchTotalLanCoin())
  }

  /**
   * A field keeps the function the same from render to render, so the list sees no new renderItem.
   */
  private readonly renderCoupon = (row: ListRow<LanCoinCouponRow>) => <Coupon {...row} store={this.coupons} />

  /**
   * The store is read here, inside the observed render, so the header and the bar follow it. The
   * bar shows loading just for an empty list; later pages load without that sign.
   */
  override renderPageContent() {
    const { dataList, isLoading } = this.coupons
    return (
      <View style={styles.page}>
        <List
          data={dataList}
          renderItem={this.renderCoupon}
          ListHeaderComponent={<CheckInHeader hasCoupons={dataList.length > 0} />}
          bounces={false}
          contentContainerStyle={styles.rows}
          onScroll={this.scrollEvt}
          onEndReachedThreshold={0.3}
          onEndReached={() => this.coupons.loadMore()}
        />
        <FadingTitleBar
          offset={this.offset}
          title="澜币中心"
          isTitleLate
          loading={isLoading && dataList.length === 0}
        />
      </View>
    )
  }
}

export default defineScene(CheckInPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  rows: { paddingBottom: getPt(20) + screen.bottomInset }
})
