/*
 * Lists the products of a video in a bottom sheet, from which one can be opened or all put into
 * the cart. A call of show prices the list through the store and opens the sheet only if the video
 * is still in view. A trip to the cart sets needRecoverFlag, which keeps the closing from being
 * reported and lets showByRecover open the sheet again with the offer still in the store.
 */
import { observer } from 'mobx-react'
import { Component, createRef } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import type { Id } from '../../../foundation/util/ids'
import { readable } from '../../../foundation/util/unreadable'
import { AccentGradient } from '../../../kit/cards/AccentGradient'
import { CenterTouchable } from '../../../kit/controls/CenterTouchable'
import { TitledBottomModal } from '../../../kit/modal/TitledBottomModal'
import type { RecommendRecord } from '../../../layout/model/viewModels'
import { RouterMapper } from '../../../shell/action/RouterMapper'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import cart from '../../../sources/icons/cart.svg'
import { Image, ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { gentleChange } from '../../../toolkit/animated'
import { runAfterInteractions } from '../../../toolkit/interactions'
import { screen } from '../../../toolkit/screen'
import { ofVideo } from '../videoReports'
import { ProductLine } from './ProductLine'
import { VideoProductsStore } from './VideoProductsStore'

interface ProductListDialogProps {
  /** The prices take a moment, in which the viewer may leave the video. */
  isInView: (contentId: Id) => boolean
  /**
   * Called just before the sheet opens for a new list, but not when it is recovered after the
   * cart.
   */
  showHandle: () => void
  /** 1 by the cross, 2 in any other way. It isn't called on the way to the cart. */
  closeHandle: (location: 1 | 2) => void
  /**
   * Gets the record as it was received, not the priced item that the row shows.
   */
  onItemPress: (product: RecommendRecord) => void
}

const SHOPPING_CART = 102007

/** The products of a video. One press puts them all into the cart. */
@observer
export class ProductListDialog extends Component<ProductListDialogProps> {
  /**
   * Lives as long as the dialog, so the counts of earlier videos are kept when another list is
   * shown.
   */
  private readonly store = new VideoProductsStore()
  private readonly sheet = createRef<TitledBottomModal>()
  private needRecoverFlag = false

  async show(list: RecommendRecord[], contentId: Id) {
    const hasProducts = await this.store.take(list, contentId)
    // The view is checked after the wait, since the answer may have changed during it.
    if (!hasProducts || !this.props.isInView(contentId)) return
    this.props.showHandle()
    this.sheet.current?.show()
  }

  /** Opens again if it was left for the cart. */
  showByRecover() {
    if (!this.needRecoverFlag) return
    // Cleared before the sheet opens, so that its next closing is reported again and a second call
    // does nothing.
    this.needRecoverFlag = false
    runAfterInteractions(() => this.sheet.current?.show())
  }

  private readonly onDismiss = ({ isBackgroundPress }: { isBackgroundPress: boolean }) => {
    if (!this.needRecoverFlag) this.props.closeHandle(isBackgroundPress ? 2 : 1)
  }

  private pressLine(index: number) {
    // The index comes from productList but is used on originDataList, so both must keep the same
    // order and length.
    const product = this.store.offer?.originDataList[index]
    this.sheet.current?.hide(true)
    if (product) this.props.onItemPress(product)
  }

  private readonly goToCart = () => {
    // Set before the sheet is hidden, because onDismiss reads it to tell this closing from the
    // viewer's own.
    this.needRecoverFlag = true
    this.sheet.current?.hide()
    reportClick(categoryConf.CLICK_CONTENT_PROLIST_DIALOG_CART, ofVideo(this.store.offer?.contentId))
    RouterMapper.jump({ actionID: SHOPPING_CART })
  }

  /**
   * The badge counts what was added from this video, not what the cart holds: sending three
   * products twice shows +6.
   */
  private renderCartEntry(count: number) {
    return (
      <TouchableOpacity role="button" style={styles.cart} onPress={this.goToCart}>
        <Image source={cart} style={styles.cartIcon} />
        <Text style={styles.cartLabel}>购物车</Text>
        <Text style={styles.badge}>{readable`+${count}`}</Text>
      </TouchableOpacity>
    )
  }

  private readonly renderContent = () => {
    // addAll can be taken off the store because it is an arrow function bound to it. The cart
    // entry appears once totalCount is above 0, which takes a successful request.
    const { offer, totalCount, addAll } = this.store
    return (
      <>
        <ScrollView bounces={false} style={styles.list}>
          {offer?.productList.map((product, index) => (
            <ProductLine key={index} product={product} onPress={() => this.pressLine(index)} />
          ))}
        </ScrollView>
        <View style={styles.footer}>
          <View style={[styles.cartPlace, totalCount > 0 && styles.openCartPlace]}>
            {totalCount > 0 && this.renderCartEntry(totalCount)}
          </View>
          <AccentGradient style={styles.add}>
            <CenterTouchable throttleDisabled role="button" activeOpacity={0.8} style={styles.filling} onPress={addAll}>
              <Text style={styles.addLabel}>一键加购</Text>
            </CenterTouchable>
          </AccentGradient>
        </View>
      </>
    )
  }

  override render() {
    return (
      <TitledBottomModal
        ref={this.sheet}
        title={`相关商品（${this.store.offer?.productList.length ?? 0}）`}
        renderContent={this.renderContent}
        onDismiss={this.onDismiss}
      />
    )
  }
}

/**
 * Shared by the entry and the place that opens for it, so that the entry fits when the place is
 * fully open.
 */
const CART_WIDTH = getPt(82)

/**
 * The place for the cart grows from 0 to CART_WIDTH, and the add button, which takes the rest of
 * the row, shrinks by as much. The list's greatest height is worked out once, when the module
 * loads.
 */
const styles = StyleSheet.create({
  list: { maxHeight: screen.height - getPt(524) },
  footer: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: getPt(33), paddingVertical: getPt(16) },
  cartPlace: { width: 0, ...gentleChange('width', 200, 'ease-out') },
  openCartPlace: { width: CART_WIDTH },
  cart: { alignItems: 'center', width: CART_WIDTH, marginLeft: getPt(-14) },
  cartIcon: { width: getPt(48), height: getPt(48) },
  cartLabel: { fontSize: FontSizes.f20, color: Colors.text.titleGray },
  badge: {
    position: 'absolute',
    top: getPt(-12),
    left: getPt(44),
    paddingHorizontal: getPt(8),
    borderRadius: getPt(14),
    fontSize: FontSizes.f20,
    lineHeight: getPt(28),
    color: Colors.white,
    backgroundColor: '#FA4457'
  },
  add: { flex: 1, height: getPt(88), borderRadius: getPt(44) },
  filling: { flex: 1 },
  addLabel: { fontSize: FontSizes.f30, fontWeight: '500', color: Colors.white }
})
