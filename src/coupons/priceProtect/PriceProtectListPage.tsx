/*
 * Shows the shopper's applications as a paged list under a membership banner. Loading, a later
 * return to the page and a pull all end in the store's `refreshList`, which does nothing for a
 * visitor who stays signed out; the `idle` status that remains is how a return to the page knows
 * that it has to load. The pull gesture runs through two refs, from the layout to the header and
 * back, so that the header can finish before the layout closes.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { PagedListView } from '../../kit/lists/PagedListView'
import { RefreshHeader } from '../../kit/status/RefreshHeader'
import { pictures, shopStaffGroupId } from '../../settings'
import { loginStore } from '../../shell/login/loginStore'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { Image, ScrollView, StyleSheet, View } from '../../toolkit'
import type { ListRow } from '../../toolkit/List'
import { RefreshLayout, type RefreshLayoutRef } from '../../toolkit/RefreshLayout'
import { screen } from '../../toolkit/screen'
import { ApplicationCard } from './ApplicationCard'
import type { PriceProtectApplyItem } from './applyItems'
import { PriceProtectPlusBanner } from './PriceProtectExplanation'
import { PriceProtectListStore } from './PriceProtectListStore'

/**
 * This function and `keyOf` live outside the class, so the list gets the same ones on each render.
 */
const renderItem = ({ item }: ListRow<PriceProtectApplyItem>) => <ApplicationCard item={item} />
/**
 * Keys must differ within the list, so this relies on no two applications sharing a `code`.
 */
const keyOf = ({ code }: PriceProtectApplyItem) => String(code)
const openMemberCentre = () => NavigationHelper.open('PlusMemberCenterPage')
/**
 * Names just the staff group: unlike on the application form, there is no single order to hand
 * over.
 */
const openService = () => NativeInterface.openQYShopDetails({ staffGroupId: shopStaffGroupId })

const Banner = () => (
  <View style={styles.banner}>
    <PriceProtectPlusBanner onJoin={openMemberCentre} />
  </View>
)

/** What has become of the shopper's applications for a difference. */
@observer
class PriceProtectListPage extends BasePage {
  private readonly store = new PriceProtectListStore()
  /**
   * `frame` is the layout that takes the pull, `header` the indicator inside it. Each has to be
   * told separately that the refresh is over.
   */
  private readonly frame = createRef<RefreshLayoutRef>()
  private readonly header = createRef<RefreshHeader>()

  override onLoad() {
    super.onLoad()
    this.store.refreshList()
  }

  override onLaterShow() {
    super.onLaterShow()
    // Only a visitor, who may have signed in by now, has never had a list.
    if (this.store.status === 'idle') this.store.refreshList()
    else loginStore.checkLogin({ autoPull: true })
  }

  /**
   * Stops the header and not the layout; the header's `onFinish` then stops the layout through
   * `frame`. A visitor's `refreshList` returns early, and the header is stopped all the same.
   */
  private readonly onPull = async () => {
    this.header.current?.startRefresh()
    await this.store.refreshList()
    this.header.current?.stopRefresh()
  }

  override renderPageContent() {
    // The service button waits until `isLoading` is exactly false or rows are there. A first load
    // therefore hides it, while a refresh over 10 rows already loaded keeps it in place.
    const { isLoading, dataList } = this.store
    return (
      <View style={styles.page}>
        <NavigationBar title="申请记录" loading={isLoading} noLine style={styles.white} />
        <RefreshLayout ref={this.frame} onRefresh={this.onPull}>
          <RefreshHeader headerFlag ref={this.header} onFinish={() => this.frame.current?.stopRefresh()} />
          <PagedListView
            list={this.store}
            renderItem={renderItem}
            keyExtractor={keyOf}
            ListHeaderComponent={<Banner />}
            // A visitor who has declined to sign in stays here, and may pull to be asked again.
            placeholder={
              <ScrollView>
                <Banner />
              </ScrollView>
            }
            empty={{ desc: '暂无申请记录' }}
            endText="没有更多记录了"
            statusProps={{ style: styles.white }}
          />
        </RefreshLayout>
        {(isLoading === false || dataList.length > 0) && (
          <CenterTouchable role="button" accessibilityLabel="联系客服" style={styles.service} onPress={openService}>
            <Image source={pictures.customerService} style={styles.serviceIcon} />
          </CenterTouchable>
        )}
      </View>
    )
  }
}

export default defineScene(PriceProtectListPage)

/**
 * The service button floats over the list, lifted by the bottom inset. Its radius of 48 is half of
 * its 96 sides, which makes it a circle.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white },
  banner: { marginHorizontal: getPt(24) },
  service: {
    position: 'absolute',
    right: getPt(24),
    bottom: getPt(24) + screen.bottomInset,
    width: getPt(96),
    height: getPt(96),
    borderRadius: getPt(48),
    backgroundColor: Colors.white,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.12)'
  },
  serviceIcon: { width: getPt(52), height: getPt(52) }
})
