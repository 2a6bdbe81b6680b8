/*
 * Base of the dialogs that add products to a category: it supplies the sheet, the list to tick and
 * the confirm button, while a subclass arranges them in `renderBody`. `load` remembers the
 * category and fetches its products into the store, where the ticks are kept too; confirming hands
 * both to the caller and closes. There are two ways to close: `hide` forgets the choice, and
 * `openProduct` steps aside without losing it.
 */
import type { ReactNode } from 'react'
import { BaseModal } from '../../../kit/modal/BaseModal'
import { BottomPanel } from '../../../kit/modal/BottomPanel'
import { downToEdge } from '../../../kit/modal/ButtonBand'
import { PanelHead } from '../../../kit/modal/PanelHead'
import { screen } from '../../../toolkit/screen'
import type { SchemeSku } from '../../store/SchemeSkuUtil'
import type { SchemeCategory } from '../../store/schemeLists'
import { CommodityAddModule } from './CommodityAddModule'
import type { PurchaseSchemeSelectProductStore } from './PurchaseSchemeSelectProductStore'

interface AddPopupProps {
  purchaseSchemeSelectProductStore: PurchaseSchemeSelectProductStore
  /** The categories that the page shows. */
  categorySelectedList: SchemeCategory[]
  /** The dialog has stepped aside; `recover` brings it back as it was. */
  onSkuItemPress: (skuId: number, recover: () => void) => void
}

/** Takes the ticked products of a category. */
export type AddProducts = (categoryId: number, items: SchemeSku[]) => void

const NO_CATEGORY = -1

/**
 * Worked out once, when the module loads: on a screen 800 high the sheet is 520.
 */
const sheet = { ...downToEdge, height: screen.height * 0.65 }

/** What the two dialogs for adding share: the sheet, and the products of one category to tick. */
export abstract class AddPopup<Props = object, State = object> extends BaseModal<AddPopupProps & Props, State> {
  /**
   * Spreading the base's defaults keeps the others, as a static `defaultProps` replaces the
   * inherited one as a whole.
   */
  static override defaultProps = { ...BaseModal.defaultProps, canBackgroundDismiss: false }
  private categorySelectId = NO_CATEGORY

  protected abstract renderBody(): ReactNode

  /** Closing forgets what was chosen. */
  override hide() {
    this.reset()
    super.hide()
  }

  protected reset() {
    this.categorySelectId = NO_CATEGORY
    this.products.reset()
  }

  private get products() {
    return this.props.purchaseSchemeSelectProductStore
  }

  /**
   * The category is set before the fetch, so confirming refers to the one asked for last. The
   * fetch is returned for a subclass to wait on.
   */
  protected load(categoryId: number) {
    this.categorySelectId = categoryId
    return this.products.fetchProductList(categoryId, this.props.categorySelectedList)
  }

  protected confirmButton(add: AddProducts) {
    // The list is read when the button is built, so a subclass has to call this while rendering
    // for the button to follow the ticks.
    const { selectProductList } = this.products
    const onPress = () => {
      // Has to come before `hide`, which resets the category to `NO_CATEGORY` and clears the
      // store.
      add(this.categorySelectId, selectProductList)
      this.hide()
    }
    return { title: '确定', disabled: selectProductList.length === 0, onPress }
  }

  /**
   * Goes to `super.hide` and not `this.hide`, which would clear the ticks. With three products
   * ticked, opening a fourth and coming back through `recover` shows the same three.
   */
  private readonly openProduct = (skuId: number) => {
    this.props.onSkuItemPress(skuId, () => super.show())
    super.hide()
  }

  protected renderProducts() {
    const { addProductList, updateSku } = this.products
    return (
      <CommodityAddModule addProductList={addProductList} onSkuItemPress={this.openProduct} onUpdateSku={updateSku} />
    )
  }

  override renderModalContent() {
    return (
      <BottomPanel style={sheet}>
        <PanelHead title="添加商品" onClose={() => this.hide()} />
        {this.renderBody()}
      </BottomPanel>
    )
  }
}
