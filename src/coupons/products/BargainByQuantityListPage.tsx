/*
 * Shows the goods of a quantity discount with a bar that adds up the pieces in the cart.
 * ProductListPage drives it: the goods load through `loadList`, while the cart lines load
 * separately at each show and each pull. Both end up in the store, whose observables redraw the
 * banner, the goods and the bar.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import type { Id } from '../../foundation/util/ids'
import { CampaignInfoBanner } from '../../kit/bars/CampaignInfoBanner'
import { Price } from '../../kit/cards/Price'
import { loginStore } from '../../shell/login/loginStore'
import { defineScene } from '../../shell/page/defineScene'
import { StyleSheet, Text, View } from '../../toolkit'
import { BargainByQuantityStore } from './BargainByQuantityStore'
import { CampaignProductList, type GridActions } from './CouponProductGrid'
import { DiscountListHandler } from './DiscountListHandler'
import { ProductListPage } from './ProductListPage'
import { NEWEST_FIRST } from './ProductListStore'

/** The goods that get cheaper by the piece, and what those in the cart have earned so far. */
@observer
class BargainByQuantityListPage extends ProductListPage<{ campaignId?: Id }> {
  /**
   * The fields below read this one and `store` while they are initialised, so the order must stay.
   */
  private readonly campaignId = this.props.campaignId ?? 0
  protected readonly store = new BargainByQuantityStore(new DiscountListHandler())
  protected readonly statisticsValue = { act_id: this.campaignId }
  protected readonly titleBarProps = { title: '满折活动', selectorList: this.store.getNavObj() }

  /** At later shows too: the cart or a product's page may have changed the lines. */
  override onShow() {
    super.onShow()
    this.afterInteractions(() => this.loadCartLines())
  }

  protected loadList() {
    // There is no condition until the shopper first sorts or searches.
    this.store.fetchData(this.campaignId, this.condition ?? NEWEST_FIRST)
  }

  private async loadCartLines() {
    const login = await loginStore.checkLogin()
    // Without a login no cart is asked for. If none was loaded before, the subtotal stays 0 with
    // no text beside it.
    if (login?.isLogin) this.store.fetchCartCampaignItem(this.campaignId)
  }

  protected override refresh() {
    super.refresh()
    // The reload button calls `loadList` alone, so of the two only a pull renews the cart lines as
    // well.
    this.loadCartLines()
  }

  protected addOnePiece(skuId: number) {
    this.store.addShoppingCart(this.campaignId, skuId)
  }

  protected renderBanner() {
    const { discountDesc, isInvalid } = this.store
    return discountDesc ? <CampaignInfoBanner desc={discountDesc} disabled={isInvalid} /> : null
  }

  protected renderGoods(actions: GridActions) {
    // An invalid campaign keeps its goods on show, but their cart buttons lose their action.
    return <CampaignProductList {...actions} store={this.store} isEnd={this.store.isInvalid} />
  }

  protected renderBottomBar() {
    // With no goods listed the whole bar goes, the way to the cart included.
    if (this.store.dataList.length === 0) return null
    const { sum, discountText } = this.store.bottomBar
    const beside = (
      <View style={styles.subtotal}>
        <Price label={<Text style={styles.label}>小计：</Text>} value={sum} size={34} signSize={24} />
        {discountText ? <Text style={styles.saving}>{discountText}</Text> : null}
      </View>
    )
    return this.renderCartBar({ beside })
  }
}

export default defineScene(BargainByQuantityListPage)

const styles = StyleSheet.create({
  subtotal: { flex: 1, gap: getPt(4) },
  label: { fontSize: FontSizes.f28, fontWeight: 'normal', color: Colors.text.titleGray },
  saving: { fontSize: FontSizes.f22, color: Colors.text.tipsGray }
})
