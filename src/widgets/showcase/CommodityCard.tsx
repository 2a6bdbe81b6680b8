import { getPt } from '../../foundation/theme/Theme'
import type { CommodityItem } from '../../layout/model/viewModels'
import { ProductCard, type ProductCardProps } from '../products/ProductCard'

interface CommodityCardProps extends Pick<ProductCardProps, 'style'> {
  type: 'focus' | 'market'
  product: CommodityItem
  /** Side of the picture, in design units. */
  side: number
  onPress?: () => void
}

/** A product of a showcase, with the one price that makes it special. */
export function CommodityCard({ product, side, ...card }: CommodityCardProps) {
  const { image, name, needMovePriceUI, showPlusTag, productType, priceRow1, priceRow2 } = product
  const prices = { needMovePriceUI, showPlusTag, productType, priceRow1, priceRow2 }
  return <ProductCard {...card} {...prices} imgSize={getPt(side)} source={image} title={name} />
}
