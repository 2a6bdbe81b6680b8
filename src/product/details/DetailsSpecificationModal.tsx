/*
 * Draws the sheet for choosing a SKU and a count, and passes each choice up through callbacks. SKU
 * and count come in as props; the sheet itself holds just the wanted button and a count that is
 * still being typed. That typed count is handed over when the field is left, when the sheet hides,
 * or before a purchase is submitted. A confirm therefore closes the sheet first and reports the
 * operation afterwards.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { sameId } from '../../foundation/util/ids'
import { readable } from '../../foundation/util/unreadable'
import { GradientButton } from '../../kit/controls/GradientButton'
import { BaseModal } from '../../kit/modal/BaseModal'
import { CloseButton } from '../../kit/modal/CloseButton'
import { PanelOnKeyboard } from '../../kit/modal/PanelOnKeyboard'
import { Toast } from '../../shell/overlay/Toast'
import { ScrollView, StyleSheet, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { LOW_STOCK } from '../handlers/DetailsHandler'
import { type OperationType, operationType } from '../tables'
import type { SizeDialogUiObj, SkuChoice } from '../viewModels'
import { plainButtons } from './buttonLooks'
import { SkuChoices } from './SkuChoices'
import { SkuCountField } from './SkuCountField'
import { SkuHeader, type SkuOffer } from './SkuHeader'

/**
 * Taken out once, as both values are compared and passed on below.
 */
const { ADD_TO_CART, BUY_NOW } = operationType

/** The keyboard may cover this much of the sheet: the buttons, and the room under the count. */
const COVERED = getPt(180)

interface Props extends SkuOffer, SizeDialogUiObj {
  skuList: SkuChoice[]
  skuId?: number
  count: number
  canChooseCount: boolean
  /** With a reason why it can't be bought, `buttonText` stands in place of the buttons. */
  disabledText?: string
  /**
   * The label of that lone button. `disabledText` merely switches to it and isn't drawn by the
   * code here.
   */
  buttonText?: string
  updateSelectedSkuItem: (skuId: number) => void
  updateCount: (count: number) => void
  submitOperationFun: (type: OperationType) => void
  openImageViewer: (index: number) => void
}

interface State {
  /** The only button. Without one there are both. */
  bottomType?: OperationType
  /** A count in the field that the page doesn't know yet. */
  typed?: number
}

/** The sheet in which a SKU and a count are chosen. Both belong to the page: it draws them and reports the presses. */
export class DetailsSpecificationModal extends BaseModal<Props, State> {
  /**
   * Sets `bottomType` on each opening, also to undefined. Otherwise a sheet opened for one button
   * would keep it the next time, when both are wanted.
   */
  override show(bottomType?: OperationType) {
    this.setState({ bottomType })
    super.show()
  }

  /**
   * Hands over a half-finished entry before closing, so the count isn't lost when the shopper
   * closes the sheet without leaving the field.
   */
  override hide(isBackgroundPress?: boolean) {
    this.takeOverTyped()
    super.hide(isBackgroundPress)
  }

  /**
   * Undefined when no entry of `skuList` matches the page's SKU. The callers read that as no
   * stock, no header and no purchase.
   */
  private get selectedSku() {
    return this.props.skuList.find(({ skuId }) => sameId(skuId, this.props.skuId))
  }

  /**
   * Caps the count at the stock: 8 with a stock of 5 reports 5. With no stock or no SKU nothing is
   * reported and the page keeps its count. The typed value is cleared in each case, so the field
   * shows the page's count again.
   */
  private readonly takeOver = (count: number) => {
    const stock = this.selectedSku?.stock ?? 0
    this.setState({ typed: undefined })
    if (stock > 0) this.props.updateCount(Math.min(count, stock))
  }

  private readonly takeOverTyped = () => {
    // Compares with undefined, not by truth, so a typed 0 is handed over too. Once `typed` is
    // cleared, a further call does nothing.
    if (this.state.typed !== undefined) this.takeOver(this.state.typed)
  }

  /**
   * Without a SKU the sheet stays open for the choice. Otherwise `hide` must come before the
   * submit: it hands over the typed count, and the operation would else start with the old one.
   */
  private confirm(type: OperationType) {
    if (!this.selectedSku) return Toast.show('请选择对应的商品规格')
    this.hide()
    this.props.submitOperationFun(type)
  }

  /**
   * The stock notice shows from 1 up to just below `LOW_STOCK`; a stock of 0 gets none. The field
   * prefers the typed count over the page's. Typing stays in this sheet's state, while a step goes
   * to `takeOver` at once and replaces whatever was typed.
   */
  private renderCount() {
    const { canChooseCount, count } = this.props
    const stock = this.selectedSku?.stock ?? 0
    return (
      <>
        <View style={styles.titleRow}>
          <Text style={styles.title}>{canChooseCount ? '数量' : '数量 x1'}</Text>
          {stock > 0 && stock < LOW_STOCK && <Text style={styles.few}>{readable`仅剩${stock}件`}</Text>}
        </View>
        {canChooseCount && (
          <SkuCountField
            count={this.state.typed ?? count}
            stock={stock}
            onType={(typed) => this.setState({ typed })}
            onLeave={this.takeOverTyped}
            onStep={this.takeOver}
          />
        )}
      </>
    )
  }

  /**
   * Opened for `ADD_TO_CART`, the sheet has that button alone, in the look of the buy button.
   * Opened for `BUY_NOW`, it has only the buy button. Opened without a type, it has the buy
   * button, and the cart button beside it if `isShowAdd` allows.
   */
  private renderButtons() {
    const { disabledText, buttonText, isShowAdd, addCartEnable, buyEnable } = this.props
    const { bottomType } = this.state
    if (disabledText) return <GradientButton desc={buttonText} enable={false} containerStyle={styles.button} />
    return (
      <>
        {(bottomType ? bottomType === ADD_TO_CART : isShowAdd) && (
          <GradientButton
            {...(bottomType ? plainButtons.buy : plainButtons.add)}
            desc="加入购物车"
            enable={addCartEnable}
            containerStyle={styles.button}
            onPress={() => this.confirm(ADD_TO_CART)}
          />
        )}
        {bottomType !== ADD_TO_CART && (
          <GradientButton
            desc="立即购买"
            enable={buyEnable}
            containerStyle={styles.button}
            onPress={() => this.confirm(BUY_NOW)}
          />
        )}
      </>
    )
  }

  /**
   * A picture is named by its SKU's position in `skuList`, so the pictures behind
   * `openImageViewer` must stand in the same order.
   */
  override renderModalContent() {
    const { skuList, updateSelectedSkuItem, openImageViewer } = this.props
    const sku = this.selectedSku
    return (
      <PanelOnKeyboard hiddenFoot={COVERED} leavesField>
        {sku && <SkuHeader {...this.props} sku={sku} onPicturePress={() => openImageViewer(skuList.indexOf(sku))} />}
        <ScrollView keyboardShouldPersistTaps="always" style={styles.middle} contentContainerStyle={styles.choices}>
          <View style={styles.titleRow}>
            <Text style={styles.title}>规格</Text>
          </View>
          <SkuChoices skuList={skuList} selected={sku} onChoose={updateSelectedSkuItem} />
          {this.renderCount()}
        </ScrollView>
        <View style={styles.buttons}>{this.renderButtons()}</View>
        <CloseButton onPress={() => this.hide()} />
      </PanelOnKeyboard>
    )
  }
}

/**
 * The list of choices scrolls within a capped height, which keeps room on the screen for the
 * header above it and the buttons below.
 */
const styles = StyleSheet.create({
  middle: { maxHeight: screen.height - getPt(500) - screen.bottomInset },
  choices: { paddingHorizontal: getPt(32), paddingBottom: getPt(170) },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(16),
    marginTop: getPt(40),
    marginBottom: getPt(20)
  },
  title: { fontSize: FontSizes.f28, fontWeight: '500', color: Colors.text.titleGray },
  few: { fontSize: FontSizes.f24, color: Colors.priceRed },
  buttons: { flexDirection: 'row', gap: getPt(16), paddingHorizontal: getPt(32), paddingVertical: getPt(16) },
  button: { flex: 1 }
})
