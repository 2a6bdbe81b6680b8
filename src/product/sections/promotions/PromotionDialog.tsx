/*
 * Shows the offers for a SKU in a sheet that its owner opens and closes through show() and hide().
 * One scrolling list carries it all: the estimate, reduction and activities are its header, the
 * coupons its rows, and a note or loading sign its footer. Reaching the end asks the owner for
 * more coupons, but a timer started by show() holds that back at first. The data stays with the
 * owner and comes in as props.
 */
import { CouponCardItem } from '../../../coupons/card/CouponCardItem'
import { couponControls } from '../../../coupons/card/CouponControl'
import type { CouponViewItem } from '../../../coupons/records/couponRecords'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { BaseModal } from '../../../kit/modal/BaseModal'
import { LoadingFooter } from '../../../kit/status/LoadingFooter'
import { StyleSheet, Text } from '../../../toolkit'
import { List, type ListRow } from '../../../toolkit/List'
import { Sheet } from '../../components/Sheet'
import type { FormulaItem } from '../../viewModels'
import { Activities, type ActivitiesProps } from './Activities'
import { Estimate } from './Estimate'
import { OfferBlock } from './OfferBlock'
import { ReductionCard, type ReductionCardProps } from './ReductionCard'

/**
 * Takes in the props of Activities and ReductionCard, so the dialog can spread its own into both.
 */
export interface PromotionDialogProps extends ActivitiesProps, ReductionCardProps {
  estimatedPrice?: number | null
  estimatedText?: string
  formulaList?: FormulaItem[] | null
  /** Whether the special price is one of the offers. */
  couponShow?: boolean
  showActivity?: boolean
  /** The recommended ones, then the shopper's own. */
  coupons?: readonly CouponViewItem[]
  isLoadingMore?: boolean
  onLoadMore?: () => void
  /** `isEnd`: its countdown has run out. */
  handleCoupon?: (coupon: CouponViewItem, isEnd?: boolean) => void
}

/** A short list is at its end as soon as it is drawn, which is no wish for more. */
const SETTLING_TIME = 1000

/** All offers for the SKU. */
export class PromotionDialog extends BaseModal<PromotionDialogProps> {
  /**
   * A plain field, not state: it is read when the list reports its end, and changing it needs no
   * redraw.
   */
  private mayLoadMore = false
  private timer?: ReturnType<typeof setTimeout>

  override componentWillUnmount() {
    clearTimeout(this.timer)
  }

  /**
   * A second call while open starts the wait anew, and clearing the old timer keeps it from ending
   * the new wait early.
   */
  override show() {
    super.show()
    clearTimeout(this.timer)
    this.timer = setTimeout(() => {
      this.mayLoadMore = true
    }, SETTLING_TIME)
  }

  /**
   * Stopping the timer matters as much as resetting the flag: left running, it would set the flag
   * after closing, and the next opening would start without its wait.
   */
  override hide(isBackgroundPress = false) {
    clearTimeout(this.timer)
    this.mayLoadMore = false
    super.hide(isBackgroundPress)
  }

  /**
   * Bound to the instance, as it is handed on as a callback.
   */
  private readonly close = () => this.hide()

  private readonly loadMore = () => {
    if (this.mayLoadMore) this.props.onLoadMore?.()
  }

  /**
   * The estimate needs a price, which may be 0, and at least one term; the reduction card appears
   * only along with it. The coupons' block has a title but no children, because the coupons follow
   * as the list's rows.
   */
  private renderOffers() {
    const { estimatedPrice, estimatedText = '', formulaList, couponShow, showActivity = true, coupons } = this.props
    return (
      <>
        {estimatedPrice != null && formulaList?.length ? (
          <>
            <Estimate text={estimatedText} price={estimatedPrice} formulaList={formulaList} />
            {couponShow && (
              <OfferBlock title="单品满减">
                <ReductionCard {...this.props} />
              </OfferBlock>
            )}
          </>
        ) : null}
        {showActivity && <Activities {...this.props} onLeave={this.close} />}
        {coupons?.length ? <OfferBlock title="可用优惠券" aside="（满足条件后可用于当前商品）" /> : null}
      </>
    )
  }

  /**
   * Reads handleCoupon from the props at the time of the press, so a new callback reaches rows
   * already drawn.
   */
  private readonly renderCoupon = ({ item }: ListRow<CouponViewItem>) => (
    <CouponCardItem
      coupon={item}
      type={couponControls.RECEIVE}
      showDesc={false}
      handleCoupon={(coupon, isEnd) => this.props.handleCoupon?.(coupon, isEnd)}
      style={styles.coupon}
    />
  )

  override renderModalContent() {
    const { coupons = [], isLoadingMore } = this.props
    const note = <Text style={styles.note}>以上优惠仅为初步预估，不代表最终价格，实际以订单结算为准~</Text>
    return (
      <Sheet title="澜朵优惠" onClose={this.close}>
        <List
          data={coupons}
          renderItem={this.renderCoupon}
          keyExtractor={({ key }) => String(key)}
          contentContainerStyle={styles.content}
          ListHeaderComponent={this.renderOffers()}
          ListFooterComponent={isLoadingMore ? <LoadingFooter /> : note}
          onEndReachedThreshold={0.3}
          onEndReached={this.loadMore}
        />
      </Sheet>
    )
  }
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: getPt(32) },
  coupon: { marginBottom: getPt(20) },
  note: { paddingVertical: getPt(28), fontSize: getPt(22), textAlign: 'center', color: Colors.text.tipsGrayLight }
})
