/*
 * Fits a recommended product, already priced for the shopper, to the common product card. It
 * chooses no price itself and just passes on what the handler decided.
 */
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { StyleSheet } from '../../toolkit'
import { ProductCard } from '../products/ProductCard'
import type { GuessLikeItem } from './GuessLikeHandler'

interface RecommendListItemProps {
  item?: GuessLikeItem
  onItemPress?: (skuId: number) => void
}

/** A recommended product in one of two columns. */
export function RecommendListItem({ item, onItemPress }: RecommendListItemProps) {
  if (!item) return null
  // A deductPrice of 50 gives the text 澜币可抵50元, while 0 or a missing one gives an empty text.
  // Without onItemPress the card gets no press handler at all.
  return (
    <ProductCard
      numberOfRow={2}
      imgSize={getPt(350)}
      style={styles.card}
      source={item.mainImg}
      bgImg={item.bgImg}
      title={item.name}
      desc={item.desc}
      price={item.price}
      pricePlus={item.plusPrice}
      plusText={item.deductPrice ? readable`澜币可抵${item.deductPrice}元` : ''}
      tags={item.tagList}
      sales={item.salesVolume}
      stock={item.stock}
      hasHandPriceLabel={item.hasEstimatedPrice}
      showSource={item.showSource}
      onPress={onItemPress && (() => onItemPress(item.skuId))}
    />
  )
}

const styles = StyleSheet.create({ card: { marginBottom: getPt(10) } })
