/*
 * Shows the goods belonging to a coupon, with search, sorting and a wide button to the cart. The
 * page translates the title bar's condition into the query of the store, which returns finished
 * rows. A pull also asks for the coupon's status, and an expired coupon changes the page's own
 * state.
 */
import { observer } from 'mobx-react'
import type { Id } from '../../foundation/util/ids'
import { CampaignInfoBanner } from '../../kit/bars/CampaignInfoBanner'
import { defineScene } from '../../shell/page/defineScene'
import { CouponProductGrid, type GridActions } from './CouponProductGrid'
import { CouponProductHandler } from './CouponProductHandler'
import { CouponProductListStore } from './CouponProductListStore'
import { ProductListPage } from './ProductListPage'
import type { CouponProductRow } from './productRows'

interface CouponProductListPageProps {
  couponId: Id
  skuId?: Id[]
  /** The line over the goods. */
  title?: string
  /** The title of the page. */
  headerName?: string
  couponTypeDesc?: string
}

const { orderByConf } = CouponProductHandler

/**
 * The store has already made the rows, so nothing is left to convert. It stands outside the class
 * to remain one and the same function for the grid.
 */
const asItIs = (row: CouponProductRow) => row

/** The goods that a coupon is for, or those that a gift coupon excludes. */
@observer
class CouponProductListPage extends ProductListPage<CouponProductListPageProps> {
  /**
   * Must come first: the store, the title bar's props and the state are all built from it.
   */
  private readonly handler = new CouponProductHandler()
  protected readonly store = new CouponProductListStore(this.handler)
  protected readonly statisticsValue = { coupon_id: this.props.couponId, type_id: this.props.couponTypeDesc }
  protected readonly titleBarProps = {
    title: this.props.headerName || '可用券商品',
    selectorList: this.handler.getInitUIObj().filterList
  }
  override state = {
    currentTitle: this.props.title ?? '',
    showGoToMyCartBtn: this.handler.getInitUIObj().showGoToMyCartBtn
  }

  protected loadList() {
    // Accepts a single id as well as a list, and gives an empty list when there is none.
    const skuIds = [this.props.skuId ?? []].flat()
    if (!this.condition) return this.store.fetchCouponProductList(skuIds)
    const { orderBy, name: skuName, ...rest } = this.condition
    // Any sort key other than the default is sent as the price field, so an unknown key never
    // reaches the service.
    const sortField = orderBy === orderByConf.DEFAULT ? orderBy : orderByConf.PRICE
    return this.store.fetchData(skuIds, { ...rest, sortField, skuName })
  }

  protected override refresh() {
    super.refresh()
    this.store.getCouponStatus(this.props.couponId, (isEnd, currentTitle) => {
      // A valid coupon keeps the title given by the opener. Once the bar is hidden, nothing here
      // brings it back.
      if (isEnd) this.setState({ showGoToMyCartBtn: false, currentTitle })
    })
  }

  protected addOnePiece(skuId: number) {
    this.store.addShoppingCart(skuId)
  }

  protected renderBanner() {
    return this.store.dataList.length > 0 && <CampaignInfoBanner desc={this.state.currentTitle} />
  }

  protected renderGoods(actions: GridActions) {
    return <CouponProductGrid {...actions} store={this.store} toRow={asItIs} />
  }

  protected renderBottomBar() {
    return this.state.showGoToMyCartBtn && this.renderCartBar({ isWide: true })
  }
}

export default defineScene(CouponProductListPage)
