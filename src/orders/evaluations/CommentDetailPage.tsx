/*
 * Loads the evaluations of one order line and lists them for reading: the first one, then the
 * appended ones, each with its replies beneath. The page holds no state of its own;
 * CommentFormStore loads the data with the handler it is given, and the observed render follows
 * the store's fields. Opening the page and retrying after a failure run the same load.
 */
import { observer } from 'mobx-react'
import { Fragment } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import type { Id } from '../../foundation/util/ids'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { LoadFailure } from '../../kit/status/LoadFailure'
import { MerchantReplyText } from '../../product/components/comments/MerchantReplyText'
import { BasePage } from '../../shell/page/BasePage'
import type { ReportPage } from '../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../shell/page/defineScene'
import noComments from '../../sources/states/no-comments.svg'
import { ScrollView, StyleSheet, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { OrderGoodsItem } from '../core/OrderGoodsItem'
import { CommentContentBox } from './CommentContentBox'
import { CommentDetailHandler } from './CommentDetailHandler'
import { CommentFormStore } from './CommentFormStore'

/**
 * Defined once outside the class, so each render passes the same object.
 */
const nothingWritten = { empty: () => ({ img: noComments }) }

/** What the buyer wrote about one line of an order, with the shop's replies. */
@observer
class CommentDetailPage extends BasePage<{ orderId?: Id; skuId?: Id }> {
  /**
   * The form page uses this store too, but with a handler that can submit; the one given here only
   * prepares records for display.
   */
  private readonly store = new CommentFormStore(new CommentDetailHandler())

  override onLoad() {
    super.onLoad()
    this.afterInteractions(this.load)
  }

  autoShowStatistics(report: ReportPage) {
    report({ order_id: this.props.orderId })
  }

  autoHideStatistics(report: ReportPage) {
    report({ order_id: this.props.orderId })
  }

  /**
   * An arrow field, because it is handed over as a bare function both on opening and as onRetry,
   * where a method would lose its this. The ids are read from the props at each call.
   */
  private readonly load = () => this.store.getCommentData(this.props.orderId, this.props.skuId)

  override renderPageContent() {
    return (
      <View style={styles.page}>
        <NavigationBar title="查看评价" loading={this.store.isLoading} noLine style={styles.white} />
        {this.renderEvaluations()}
      </View>
    )
  }

  private renderEvaluations() {
    const { firstComment, addComment, isLoading, errorMsg } = this.store
    // The failure is checked first, since a failed load may leave no first evaluation either and
    // would then pass for an empty one.
    if (errorMsg) return <LoadFailure onRetry={this.load} />
    // The comparison with false is strict: for any other value, undefined included, nothing is
    // drawn below the bar, so the empty state can't appear too early.
    if (!firstComment)
      return isLoading === false && <InvalidLayout status={statusType.EMPTY} contentConf={nothingWritten} />
    // Picture, name and specification of the goods come from the evaluation itself, as this page
    // loads no order line.
    const { skuImg, skuName, prodSpecification } = firstComment
    return (
      <ScrollView contentContainerStyle={styles.content}>
        <OrderGoodsItem img={skuImg} name={skuName} attrs={prodSpecification} style={styles.goods} />
        {[firstComment, ...addComment].map((comment) => (
          <Fragment key={`${comment.type}-${comment.id}`}>
            <CommentContentBox comment={comment} />
            {comment.replys?.map(({ id, content }, index) => (
              <MerchantReplyText
                key={id ?? index}
                content={content}
                indexs={index}
                textSize={26}
                style={styles.reply}
              />
            ))}
          </Fragment>
        ))}
      </ScrollView>
    )
  }
}

export default defineScene(CommentDetailPage)

/**
 * The bottom inset belongs to the scrolled content, so the last reply can be moved clear of the
 * screen's edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  white: { backgroundColor: Colors.white },
  content: { paddingHorizontal: getPt(32), paddingBottom: screen.bottomInset },
  goods: { paddingTop: getPt(24), paddingBottom: getPt(32) },
  reply: { paddingBottom: getPt(22) }
})
