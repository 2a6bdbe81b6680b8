import { ButtonBand } from '../../../kit/modal/ButtonBand'
import { AddPopup, type AddProducts } from './AddPopup'

interface CommodityAddPopupProps {
  selectCommodityConfirm: AddProducts
  /** The category is off line, and the dialog stays closed. */
  deleteCategoryFunc: (categoryId: number) => void
}

/** Adds products to a category that is in the scheme. It opens once they have come. */
export class CommodityAddPopup extends AddPopup<CommodityAddPopupProps> {
  override async show(categoryId: number) {
    const outcome = await this.load(categoryId)
    if (outcome === 'published') super.show()
    if (outcome === 'offline') this.props.deleteCategoryFunc(categoryId)
  }

  protected override renderBody() {
    return (
      <>
        {this.renderProducts()}
        <ButtonBand buttons={[this.confirmButton(this.props.selectCommodityConfirm)]} />
      </>
    )
  }
}
