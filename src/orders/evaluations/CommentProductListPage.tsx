/*
 * Lists the lines of one order and opens the evaluation screen that fits the state of the pressed
 * line. The store loads the lines and the page, as an observer, renders again when they change.
 * The handler turns them into rows and, after a press, into the parameters of the next screen.
 * Rows and presses are tied together by index, so both have to work on the same list.
 */
import { observer } from 'mobx-react'
import { evaluateState } from '../../foundation/enums/OrderEnums'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import type { Id } from '../../foundation/util/ids'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { LoadFailure } from '../../kit/status/LoadFailure'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { ScrollView, StyleSheet, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { joinSpecs } from '../core/joinSpecs'
import { OrderGoodsItem } from '../core/OrderGoodsItem'
import { CommentProductListHandler, type EvaluableItem } from './CommentProductListHandler'
import { CommentProductListStore } from './CommentProductListStore'

interface Props {
  orderCode?: string
  orderId?: Id
  /** The opener's copy of the lines. It is old after the first evaluation, so the page loads its own. */
  skuInfoData?: EvaluableItem[]
}

/** The lines of an order, each with the way to its evaluation. */
@observer
class CommentProductListPage extends BasePage<Props> {
  override readonly reloadsAtShow = true
  private readonly store = new CommentProductListStore()
  private readonly handler = new CommentProductListHandler()

  override onShow() {
    super.onShow()
    this.load()
  }

  /**
   * Serves both the showing of the page and the retry button, so a retry asks for the same order
   * again.
   */
  private readonly load = () => this.afterInteractions(() => this.store.fetchOrderData(this.props.orderCode ?? ''))

  private openLine(index: number, state?: number) {
    // An id from the opener wins. Without one, the id that came with the loaded order is used.
    const { orderCode = '', orderId = this.store.orderId ?? '' } = this.props
    // The handler looks the line up by index in what it was last given, so it needs the store's
    // current list before getCommentData runs.
    this.handler.initData({ orderCode, orderId, skuInfoData: this.store.orderSkuList })
    const target = this.handler.getCommentData(index, state)
    NavigationHelper.open(state === evaluateState.SEEEVALUATION ? 'CommentDetailPage' : 'CommentFormPage', target)
  }

  override renderPageContent() {
    const { isLoading } = this.store
    return (
      <View style={styles.page}>
        <NavigationBar title="评价晒单" loading={isLoading} noLine style={styles.white} />
        {isLoading === false && this.renderLines()}
      </View>
    )
  }

  private renderLines() {
    const { orderSkuList, errorMsg } = this.store
    // A refused load sets no message and keeps the old lines, so they stay on show. If there were
    // none, the empty list leads to the retry view.
    if (errorMsg || orderSkuList.length === 0) return <LoadFailure onRetry={this.load} style={styles.white} />
    // The key includes the index because goods and member rights are joined into one list, where a
    // skuId alone may not be unique.
    return (
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.lines}>
        {this.handler.initListData(orderSkuList).map((line, index) => (
          <OrderGoodsItem
            key={`${line.skuId}-${index}`}
            img={line.imgUrl}
            name={line.name}
            attrs={joinSpecs(line.specifications)}
            btnDesc={line.btnDesc}
            btnColor={line.evaluateStatus === evaluateState.IMMEDIATEEVALUATION ? Colors.brand : undefined}
            onBtnPress={() => this.openLine(index, line.evaluateStatus)}
            style={styles.line}
          />
        ))}
      </ScrollView>
    )
  }
}

export default defineScene(CommentProductListPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white },
  lines: { gap: getPt(20), padding: getPt(24), paddingBottom: getPt(24) + screen.bottomInset },
  line: { padding: getPt(24), borderRadius: getPt(16), backgroundColor: Colors.white }
})
