/*
 * Shows the goods of one campaign as a scene on top of ProductListPage. loadList hands the
 * campaign and the chosen order, or NEWEST_FIRST when there is none, to the store, whose reply
 * brings the rows together with the campaign's status and rule. Because the page is an observer,
 * the banner, the grid and the cart bar follow that reply without further calls. When the
 * countdown ends, loadList runs again, and the new status decides what is shown.
 */
import { observer } from 'mobx-react'
import type { Id } from '../../foundation/util/ids'
import { CampaignInfoBanner } from '../../kit/bars/CampaignInfoBanner'
import { CountdownTimer } from '../../kit/countdown/CountdownTimer'
import { defineScene } from '../../shell/page/defineScene'
import { CampaignProductList, type GridActions } from './CouponProductGrid'
import { ProductListPage } from './ProductListPage'
import { NEWEST_FIRST } from './ProductListStore'
import { CAMPAIGN_STATUS, isOver } from './productRows'
import { RebateByPriceStore } from './RebateByPriceStore'

/** The goods for which a coupon comes back. The page asks anew when the campaign's time has run out. */
@observer
class RebateByPriceListPage extends ProductListPage<{ campaignId?: Id }> {
  private readonly campaignId = this.props.campaignId ?? 0
  protected readonly store = new RebateByPriceStore()
  protected readonly statisticsValue = { act_id: this.campaignId }
  protected readonly titleBarProps = { title: '满返活动' }

  protected loadList() {
    this.store.fetchData(this.campaignId, this.condition ?? NEWEST_FIRST)
  }

  protected addOnePiece(skuId: number) {
    this.store.addShoppingCart(skuId)
  }

  protected renderBanner() {
    const { campaignStatus, campaignRuleObj: rule, discountSettingText } = this.store
    const banner = <CampaignInfoBanner desc={discountSettingText} lines={2} disabled={isOver(campaignStatus)} />
    // The timer needs a VALID campaign with an end later than the currentTime of the same reply. A
    // missing or zero endTime, or one already reached, gets the plain banner.
    if (campaignStatus !== CAMPAIGN_STATUS.VALID || !rule?.endTime || rule.endTime <= rule.currentTime) return banner
    return <CountdownTimer endTime={rule.endTime} onInterval={() => banner} onTimeEnd={() => this.loadList()} />
  }

  protected renderGoods(actions: GridActions) {
    return <CampaignProductList {...actions} store={this.store} isEnd={isOver(this.store.campaignStatus)} />
  }

  protected renderBottomBar() {
    return this.store.dataList.length > 0 && this.renderCartBar()
  }
}

export default defineScene(RebateByPriceListPage)
