/*
 * Shows the evaluations of one product below a title bar. The box gets the product's props as they
 * came and reports its loading through a callback. The page keeps that flag in its state, from
 * which the bar takes it.
 */
import { Colors } from '../../foundation/theme/Colors'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { ProductCommentBox, type ProductCommentBoxProps } from '../../product/components/comments/ProductCommentBox'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { StyleSheet, View } from '../../toolkit'

type Props = Pick<ProductCommentBoxProps, 'spuId' | 'number' | 'evaluateds'>

/** All evaluations of a product. */
class CommentListsPage extends BasePage<Props, { isLoading: boolean }> {
  override state = { isLoading: false }

  /**
   * As a field it stays the same function through every render, so the box doesn't get a new
   * callback when the flag changes.
   */
  private readonly onLoading = (isLoading: boolean) => this.setState({ isLoading })

  override renderPageContent() {
    const { spuId, number, evaluateds } = this.props
    return (
      <View style={styles.page}>
        <NavigationBar title="评价" loading={this.state.isLoading} noLine style={styles.white} />
        <ProductCommentBox {...{ spuId, number, evaluateds }} onLoading={this.onLoading} />
      </View>
    )
  }
}

export default defineScene(CommentListsPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  white: { backgroundColor: Colors.white }
})
