import type { DetailsUiObj } from '../handlers/DetailsHandler'
import type { ProductPageStores } from '../stores/ProductPageStores'

/** What every part of the product's view is drawn from. */
export interface PartProps {
  stores: ProductPageStores
  /** What the SKU on show looks like to this shopper. */
  uiObj: DetailsUiObj
}

/** Where the sheet of offers was opened: at the price (1), at the row of tags (2), or at the activities. */
export type OpenOffers = (from: 1 | 2 | 'activity') => void
